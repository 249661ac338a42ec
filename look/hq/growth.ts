/*
 * Draws company sections straight into the page skeleton, without starting the game. A sample
 * career goes into the shared session and the catalogue is rebuilt from it first, since the
 * renderers are called without arguments. What they return is then written into the screen area in
 * one go.
 */
import { html } from '../../src/base/markup.ts';
import { write } from '../../src/base/write.ts';
import { area } from '../../src/ui/common/areas.ts';
import { session } from '../../src/ui/common/session.ts';
import { renderRegsTab } from '../../src/ui/hq/tabs/norms.ts';
import { renderResearchTab } from '../../src/ui/hq/tabs/research.ts';
import { renderSoftwareTab } from '../../src/ui/hq/tabs/software.ts';
import { rebuildCatalogue } from '../../src/world/software-market/catalogue.ts';
import { showSkeleton } from '../page.ts';
import { lateMonth, sampleCareer } from '../sample-career.ts';
import type { Look } from '../sheets.ts';

const sections = { skills: renderResearchTab, software: renderSoftwareTab, norms: renderRegsTab };

/** What a company grows by: skills, software, norms. `--only "skills 60"` names the section and the month. */
export default function growth(_: HTMLElement, { only }: Look): void {
  showSkeleton();
  document.body.dataset.mode = 'company';
  // The first run of digits is the month: "skills 60" gives 60.
  const career = sampleCareer(Number(only.match(/\d+/)?.[0] ?? lateMonth));
  session.career = career;
  rebuildCatalogue(career);
  const shown = Object.entries(sections).filter(([name]) => only.includes(name));
  // An option that names no section, such as "60" or an empty one, draws all three.
  const drawn = (shown.length > 0 ? shown : Object.entries(sections)).map(([, render]) => render());
  write(area('screen'), html`${drawn}`);
}
