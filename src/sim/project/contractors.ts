import { toHundredths } from '../../base/numbers.ts';
import { makeRng, type Rng } from '../../base/random.ts';
import { markers } from '../../i18n/markers.ts';
import { translate } from '../../i18n/translate.ts';
import type { Offer } from '../records/plan.ts';

type Trait = Offer['trait'];

interface Character {
  name: string;
  /** Factor on the defects of the house. */
  defect: number;
  /** Chance that half a month is lost, each month. */
  delay: number;
  /** Above 0: comes back for more money. */
  extra: number;
}

/** What contractors are really like. The order decides which draw gives which. */
export const contractorTraits: Readonly<Record<Trait, Character>> = {
  saver: { name: 'экономит на материалах', defect: 1.8, delay: 0, extra: 0 },
  late: { name: 'срывает сроки', defect: 1.1, delay: 0.25, extra: 0 },
  greedy: { name: 'просит доплату', defect: 1, delay: 0, extra: 0.35 },
  solid: { name: 'надёжный', defect: 0.7, delay: 0, extra: 0 },
};

const traits = Object.keys(contractorTraits) as Trait[];

interface Contractor extends Pick<Offer, 'name' | 'months' | 'subRisk' | 'subs'> {
  /** What such a contractor mostly turns out to be. */
  usually?: Trait;
}

/** From the cheapest to the dearest. */
export const contractors: readonly Contractor[] = [
  { name: 'ГП «Эконом»', months: 1.05, subRisk: 1.6, subs: 'наёмные бригады, кто был свободен', usually: 'saver' },
  { name: 'ГП «Стандарт»', months: 1, subRisk: 1, subs: 'свои бригады плюс наёмные' },
  {
    name: 'ГП «Гарант»',
    months: 0.92,
    subRisk: 0.5,
    subs: 'только свои бригады, работают вместе годами',
    usually: 'solid',
  },
];

/** "Standard" instead of "GC Standard". */
export const contractorName = ({ name }: Pick<Offer, 'name'>): string => name.replace(markers.contractorName(), '');

const usualChance = 0.6;
const priceSpread = 0.05;

const drawTrait = ({ usually }: Contractor, rng: Rng): Trait =>
  usually && rng() < usualChance ? usually : rng.pick(traits);

/** The same offers from people whom nobody knows: what they are like is drawn anew. */
const asStrangers = (offers: readonly Offer[], rng: Rng): Offer[] =>
  offers.map((offer, i) => ({ ...offer, trait: drawTrait(contractors[i] as Contractor, rng) }));

/** For trial runs: what contractors are like comes out on the site, so a forecast must not know it either. */
export const strangersOf =
  (offers: readonly Offer[]) =>
  (run: number): Offer[] =>
    asStrangers(offers, makeRng(17 + 101 * run));

/** The three general contractors that offer to build a house. */
export function contractorOffers(rng: Rng): Offer[] {
  const prices = contractors.map(() => toHundredths(1 + (rng() - 0.5) * priceSpread));
  prices.sort((a, b) => a - b);
  return contractors.map((contractor, i) => ({
    name: translate(contractor.name),
    priceMult: prices[i] as number,
    months: contractor.months,
    subRisk: contractor.subRisk,
    subs: translate(contractor.subs),
    trait: drawTrait(contractor, rng),
  }));
}
