import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { type Rng, shuffle } from '../../base/random.ts';
import type { CitySize } from '../../sim/records/plan.ts';
import type { RegEntry } from '../records/world.ts';
import { type Norm, type NormEffects, regulationById, regulationTable } from '../tables/norms.ts';
import { type ComplianceContext, complianceShare } from './needs.ts';

/** The sum of all norms in force for a company. */
export interface RegEffects extends Required<NormEffects> {
  /** Norms in force and how far each is met. */
  list: { id: string; k: number }[];
}

/** The share of a norm's penalties that a company pays when it meets none of the needs. */
export const penaltyStrength = 0.5;

const firstAnnouncement = 3;
/** Months at the end of a career in which nothing new is announced. */
const quietEnd = 18;

/** When each norm is announced and comes into force: all of them, evenly spread over the months of a career. */
export function scheduleRegulations(rng: Rng, horizon: number): RegEntry[] {
  const norms = shuffle([...regulationTable], rng);
  const step = (horizon - quietEnd) / norms.length;
  return norms.map(({ id, grace }, i) => {
    const ann = roundHalfUp(firstAnnouncement + step * (i + 0.6 * rng()));
    return { id, ann, at: ann + grace };
  });
}

export const appliesIn = ({ scope }: Norm, size: CitySize | undefined): boolean =>
  !scope || !size || scope.includes(size);

const isFactor: Readonly<Record<keyof NormEffects, boolean>> = {
  build: false,
  months: false,
  rate: false,
  value: false,
  fine: false,
  claim: true,
  defect: true,
  id: true,
  event: true,
};

/** What an effect comes to at this strength: the share by which a factor raises something, or what is added. */
export function effectSize(key: keyof NormEffects, value: number, strength: number): number {
  if (isFactor[key]) return (value - 1) * strength;
  // Lost months count at half, saved ones in full.
  return value * strength * (key === 'months' && value > 0 ? 0.5 : 1);
}

function addEffects(sum: RegEffects, effects: NormEffects, strength: number): void {
  for (const [key, value] of Object.entries(effects) as [keyof NormEffects, number][]) {
    const size = effectSize(key, value, strength);
    if (isFactor[key]) sum[key] *= 1 + size;
    else sum[key] += size;
  }
}

/** What the norms in force do to a house that is started now, in a city of this size. */
export function regulationEffects(
  schedule: readonly RegEntry[],
  month: number,
  context: ComplianceContext,
  size?: CitySize,
): RegEffects {
  const sum: RegEffects = {
    build: 0,
    months: 0,
    rate: 0,
    value: 0,
    fine: 0,
    claim: 1,
    defect: 1,
    id: 1,
    event: 1,
    list: [],
  };
  for (const { id, at } of schedule) {
    const norm = ownRow(regulationById, id);
    if (at > month || !norm || !appliesIn(norm, size)) continue;
    const k = complianceShare(norm, context);
    addEffects(sum, norm.pen, (1 - k) * penaltyStrength);
    if (k === 1 && norm.bonus) addEffects(sum, norm.bonus, 1);
    sum.list.push({ id, k });
  }
  return sum;
}
