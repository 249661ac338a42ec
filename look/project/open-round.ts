import type { Moment, PlannedRound, Wish } from '../../tests/ui/project/rounds.ts';
import { frames, openGame } from '../page.ts';
import type { Draw, Look } from '../sheets.ts';

/** "single", "new" (a company of today), "queues 3", "month 14", "seed 5", "step 4": any of them, in any order. */
function wishOf({ only }: Look): Wish {
  const number = (name: string) => {
    const [, value] = only.match(new RegExp(`${name} (\\d+)`)) ?? [];
    return value ? { [name]: Number(value) } : {};
  };
  return {
    ...(only.includes('new') && { company: 'new' }),
    ...number('queues'),
    ...number('month'),
    ...number('seed'),
  };
}

/**
 * The running game on a real round: a house that is being planned, or built up to the given moment. `--only` says in
 * which kind of round. The clock is paused. The round comes back, for a sheet that opens something more on it.
 */
export async function openRound(look: Look, moment: Moment | 'planning', wish: Wish = {}): Promise<PlannedRound> {
  await openGame(look, { 'morvane.muted': '1' });
  const rounds = await import('../../tests/ui/project/rounds.ts');
  const { screens } = await import('../../src/ui/common/screens.ts');

  const wanted = { ...wish, ...wishOf(look) };
  const isSingle = look.only.includes('single');
  const plan = isSingle ? rounds.plannedSingle : rounds.plannedCareer;
  const build = isSingle ? rounds.singleRound : rounds.careerRound;
  const round = moment === 'planning' ? plan(wanted) : build(moment, wanted);
  document.body.dataset.mode = round.mode;
  round.paused = true;

  const [, step] = look.only.match(/step ([0234])/) ?? [];
  if (step) round.prepStep = Number(step) as typeof round.prepStep;

  if (moment === 'planning') screens.showPreparation();
  else if (moment === 'done') screens.showResult();
  else {
    screens.drawConstructionScreen();
    if (moment === 'question') screens.openDecisionDialog();
  }
  screens.buildHeaderBar();
  // The city is painted in steps, and dialogs rise.
  await frames(45);
  return round;
}

const sheet =
  (moment: Moment | 'planning', wish?: Wish): Draw =>
  async (_, look) =>
    void (await openRound(look, moment, wish));

export const preparation = sheet('planning');
export const construction = sheet('building');
export const result = sheet('done');
