import type { Lang } from '../../src/i18n/language.ts';
import type { OptionKind } from '../../src/sim/records/decision.ts';
import type { HouseClass } from '../../src/sim/records/plan.ts';
import type { HqSection } from '../../src/ui/common/session.ts';
import type { Diary } from './kills.ts';
import type { Visit } from './visit.ts';

/** How somebody plays. */
export interface Habits {
  /** Reckons before paying, and grows the company between two houses. */
  isCareful: boolean;
  /** How questions are answered, the dearest kind first. */
  answers: readonly OptionKind[];
  /** How often something is pressed just to see what it does. */
  curiosity: number;
}

export const habits = {
  careful: { isCareful: true, answers: ['game', 'pay', 'save', 'trick'], curiosity: 0.25 },
  careless: { isCareful: false, answers: ['trick', 'save', 'game', 'pay'], curiosity: 0.35 },
} as const satisfies Record<string, Habits>;
export type Kind = keyof typeof habits;

/** What the house should be like, as far as the company is allowed to. */
export interface Wish {
  cls?: HouseClass;
  queues?: number;
}

/** Somebody at the game, with what one has in mind between two presses. */
export interface Player {
  visit: Visit;
  habits: Habits;
  mode: 'company' | 'single';
  wish: Wish;
  /** Sections of the headquarters to look into before the next house. */
  errands: HqSection[];
  /** Months to let pass before looking for land again. */
  rest: number;
  houses: number;
  /** The company's money as it was shown last while the house was being built. */
  cash?: number;
  isOver: boolean;
  /** Another one every two years; empty for a player who keeps to one. */
  languages: Lang[];
  /** Screens in the middle of which the page is still to be loaded anew. */
  reloads: Set<string>;
  /** For a player who saves every month by hand, because the browser may end at any time. */
  diary?: Diary;
}

export const errands: readonly HqSection[] = ['staff', 'office', 'skills', 'soft', 'regs', 'rating'];

export const newPlayer = (visit: Visit, kind: Kind, mode: Player['mode'], wish: Wish = {}): Player => ({
  ...{ visit, mode, wish, habits: habits[kind], errands: [...errands] },
  ...{ rest: 0, houses: 0, isOver: false, languages: [], reloads: new Set<string>() },
});

/** What ends something, or leads out of it: never pressed out of curiosity. */
const final = [
  '[data-lang], #anew, #newco, #giveup, #home, a[href], label',
  '#go, #next, #again, [data-next], #fwd, #dobid, #skip, #back, #wait, #handover, [data-gig], [data-pfire], .armed',
  '[data-tour-skip], #siteback',
].join(', ');

/** Presses anything within `place`, for no reason. */
export async function wander({ visit }: Player, place: string): Promise<void> {
  const controls = ['button', 'summary', '[data-city]', '[role=button]'].map((control) => `${place} ${control}`);
  await visit.pressAny(controls.join(', '), final);
}

export const isCurious = ({ visit, habits: { curiosity } }: Player): boolean => visit.rng() < curiosity;
