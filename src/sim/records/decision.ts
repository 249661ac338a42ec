import type { Rng } from '../../base/random.ts';
import type { Dept, Project } from './project.ts';

export type OptionKind = 'pay' | 'save' | 'trick' | 'game';

/** Saved, for the question that waits for the player: from it and the house the question is made again. */
export interface AskedQuestion {
  id: string;
  q?: number; // gate: its queue, from 0
  o?: number; // inspection order: the answer that it goes back to
  v?: '' | 'ok' | 'caught'; // and how that went, as in `fuQ`
}

export interface Decision {
  id: string;
  text: string;
  options?: string[];
  optionsFor?(project: Project): string[]; // where their wording depends on the project
  kinds?: OptionKind[];
  odds?: (string | null)[]; // hint on the chance, for each option
  outlook?(project: Project): (string | undefined)[]; // what an option brings, where a preview would tell too much or too little
  apply?(project: Project, rng: Rng, option: number): string | undefined; // missing: handover question, boost offer
  when?(project: Project): boolean;
  weight?(project: Project): number;
  situation?: boolean; // also gates and inspection orders
  game?: 'crane' | 'defects' | 'acts';
  fns?: (((project: Project, rng: Rng) => string | undefined) | null)[];
  gate?: number; // 2, 4 or 5: the stage that has just begun; the one before is inspected
  ownShare?(project: Project): number; // defects that the player's own people would find
  followup?: boolean; // inspection order
  src?: string; // card that it goes back to
  asked?: AskedQuestion; // where the id alone doesn't tell it
}
/** The player's rule answers nothing, so the question waits in `pending`. */
export type DecisionRule = (project: Project, decision: Decision) => number | undefined;

/** Offer to hurry the frame; waits in `pending` like any question. */
export interface BoostOffer extends Decision {
  boost: 'rivals' | 'late' | 'free';
  stage: string;
  rival: { name: string; pr: number } | false; // pr in percent
  finishAt: number; // month, rounded up
  months: number; // work left in the stage
}

export interface FollowUp {
  p: number | ((project: Project) => number);
  in?: [number, number]; // months ahead, [1, 3]
  text?: string;
  fx?(project: Project, rng: Rng): string;
  order?: { who: string; what: string; fine: number }; // then neither text nor fx
  hint?: string;
}
export interface Card {
  id?: string; // its key; the card of the gates has none
  title?: string;
  who?: string;
  scene?: string;
  stake?: string;
  adv?: AdviceMap | ((project: Project) => AdviceMap);
  fu?: (FollowUp | { ok: FollowUp | null; caught: FollowUp | null } | null)[]; // by option
  dept?: Dept; // whose best member signs
  pick?(project: Project): number;
}
export type AdviceMap = Partial<Record<Dept, [option: number, text: string]>>; // its order is the order of the tips

export interface TrickTerms {
  gain?: number;
  delay0?: number;
  caught: number; // chance
  fine: number;
  delay?: number;
  rep?: number; // when caught
  defects?: number;
  rating?: number;
  ok?: string; // when not
  who?: string;
}
/** What the question dialog shows beside the options. */
export interface AdvisorCard {
  who: string;
  scene: string;
  stake: string;
  tips: { dept: Dept; who: string; o: number; text: string; sure: boolean }[]; // three at most
  noStaff: boolean;
  cons: ({ main: string; risk: string; fu: string } | null)[] | null; // by option
  gap: number;
}
