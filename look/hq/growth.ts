import { html } from '../../src/base/markup.ts';
import { write } from '../../src/base/write.ts';
import { area } from '../../src/ui/common/areas.ts';
import { session } from '../../src/ui/common/session.ts';
import { renderRegsTab } from '../../src/ui/hq/tabs/norms.ts';
import { renderResearchTab } from '../../src/ui/hq/tabs/research.ts';
import { renderSoftwareTab } from '../../src/ui/hq/tabs/software.ts';
import { newCareer } from '../../src/world/new-career.ts';
import type { World } from '../../src/world/records/world.ts';
import { importCareer } from '../../src/world/saving/storage.ts';
import { writeCareer } from '../../src/world/saving/write.ts';
import { rebuildCatalogue } from '../../src/world/software-market/catalogue.ts';
import { playCareer } from '../../tools/career/play.ts';
import { showSkeleton } from '../page.ts';
import type { Look } from '../sheets.ts';

const sections = { skills: renderResearchTab, software: renderSoftwareTab, norms: renderRegsTab };

/** Between two houses, when the company knows and owns nearly everything. */
const lateMonth = 165;

function careerIn(month: number): World {
  let save: string | undefined;
  playCareer(7, {
    player: 'shrewd',
    onMonth(world) {
      if (world.month === month) save = writeCareer(world);
    },
  });
  if (!save) throw new Error(`The career ends before month ${month}.`);
  return importCareer(save);
}

/** What a company grows by: skills, software, norms. `--only "skills 60"` names the section and the month. */
export default function growth(_: HTMLElement, { only }: Look): void {
  showSkeleton();
  document.body.dataset.mode = 'company';
  const month = Number(only.match(/\d+/)?.[0] ?? lateMonth);
  const career = month > 0 ? careerIn(month) : newCareer('Juniper Homes', 7);
  session.career = career;
  rebuildCatalogue(career);
  const shown = Object.entries(sections).filter(([name]) => only.includes(name));
  const drawn = (shown.length > 0 ? shown : Object.entries(sections)).map(([, render]) => render());
  write(area('screen'), html`${drawn}`);
}
