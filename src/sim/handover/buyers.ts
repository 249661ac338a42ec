import type { Buyer, Flat } from '../records/handover.ts';
import type { Project } from '../records/project.ts';

interface BuyerType {
  name: string;
  /** Factor on the chance of a claim over a defect. */
  claim: number;
  /** Chance that a claim goes to court. */
  court: number;
  /** Chance of meaning to complain without a defect. Nothing comes of it: with the keys there is none to show. */
  fake: number;
  text: string;
}

export const buyerTypes: Readonly<Record<Buyer, BuyerType>> = {
  gold: { name: 'Золотой клиент', claim: 0, court: 0, fake: 0, text: 'покупает 2–3 квартиры сразу и не спорит' },
  gold2: {
    name: 'Ещё квартира золотого клиента',
    claim: 0,
    court: 0,
    fake: 0,
    text: 'куплена заодно с соседней, ключи в том же конверте',
  },
  normal: { name: 'Обычный', claim: 1, court: 0.3, fake: 0.01, text: 'пишет претензию, если есть дефект' },
  picky: {
    name: 'Придирчивый',
    claim: 1.6,
    court: 0.4,
    fake: 0.04,
    text: 'приходит на осмотр со своим уровнем и фонариком',
  },
  shady: {
    name: 'Сомнительный',
    claim: 2,
    court: 0.6,
    fake: 0.25,
    text: 'судится на всякий случай, а гидроизоляцию считает заговором',
  },
};

/** Chance of a claim for each defect in a flat, before the buyer's temper. */
const chancePerDefect = 0.35;

type Sold = Pick<Flat, 'buyer' | 'defects'>;

/** Chance that a buyer makes a claim. `lateFix`: the handover software's factor on defects found late. */
export function claimChance({ buyer, defects }: Sold, lateFix: number): number {
  const { claim, fake } = buyerTypes[buyer];
  return defects > 0 ? chancePerDefect * defects * lateFix * claim : fake;
}

/** Chance that a buyer who makes one sues at once. */
export const courtChance = ({ buyer, defects }: Sold, lateFix: number): number =>
  buyerTypes[buyer].court * (defects > 0 ? lateFix : 1);

type BuyerMix = Record<Exclude<Buyer, 'gold2'>, number>;

const pickyShare = 0.22;

/** Who buys, in shares of the whole: advertising brings gold clients, a good name keeps the shady ones away. */
export function buyerMix({ mkt = 0, rep = 40 }: Partial<Pick<Project, 'mkt' | 'rep'>>): BuyerMix {
  const gold = 0.02 + Math.min(0.16, mkt * 0.006);
  const shady = Math.max(0.03, 0.24 - rep * 0.0022 - mkt * 0.003);
  return { gold, normal: 1 - gold - shady - pickyShare, picky: pickyShare, shady };
}
