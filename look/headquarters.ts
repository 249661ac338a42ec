import { inLanguage } from '../src/i18n/language.ts';
import type { HqSection } from '../src/ui/common/session.ts';
import { newCareer } from '../src/world/new-career.ts';
import type { World } from '../src/world/records/world.ts';
import { writeCareer } from '../src/world/saving/write.ts';
import { playCareer } from '../tools/career/play.ts';
import { openGame } from './page.ts';
import type { Look } from './sheets.ts';

const seed = 7;
/** In the last year of the career. */
const lateMonth = 165;

const frames = async (count: number) => {
  for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame);
};

/** Goes into the career as a player would. `--only` names another section than the map. */
async function openHeadquarters(look: Look, save: string): Promise<void> {
  await openGame(look, { 'morvane.career': save });
  const { switchMode } = await import('../src/ui/common/modes.ts');
  switchMode('company');
  if (look.only) {
    const { screens } = await import('../src/ui/common/screens.ts');
    screens.showHeadquarters(look.only as HqSection);
  }
  // The city is painted in steps, and dialogs rise.
  await frames(45);
}

export async function newCompany(_: HTMLElement, look: Look): Promise<void> {
  const save = inLanguage(look.lang, () => writeCareer(newCareer(undefined, seed)));
  await openHeadquarters(look, save);
}

/** The same company between two houses, or with what `change` makes of it. */
function lateCareer(look: Look, change: Partial<World['player']> = {}): string {
  let save = '';
  const onMonth = (world: World) => {
    const { active, gigRun } = world.player;
    if (world.month > lateMonth || active || gigRun) return;
    const { player } = world;
    save = writeCareer({ ...world, player: { ...player, ...change } });
  };
  inLanguage(look.lang, () => playCareer(seed, { player: 'shrewd', onMonth }));
  return save;
}

export const lateCompany = (_: HTMLElement, look: Look): Promise<void> => openHeadquarters(look, lateCareer(look));

/** The results; with `--only bankrupt` the question before them. */
export function careerEnd(_: HTMLElement, look: Look): Promise<void> {
  const isBankrupt = look.only === 'bankrupt';
  const save = lateCareer(look, isBankrupt ? { over: true, bankrupt: true, cash: 64 } : { over: true });
  return openHeadquarters({ ...look, only: '' }, save);
}
