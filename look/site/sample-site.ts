import { lerp } from '../../src/base/numbers.ts';
import { releaseQueues } from '../../src/sim/month/queue-release.ts';
import type { Plan } from '../../src/sim/records/plan.ts';
import type { Project } from '../../src/sim/records/project.ts';
import { stageShares } from '../../src/sim/stages.ts';
import { sampleHouse } from '../../tests/sim/sample-house.ts';

export type SiteStage = 'pit' | 'found' | 'frame' | 'walls' | 'facade' | 'land' | 'punch' | 'done';
export const siteStages: SiteStage[] = ['pit', 'found', 'frame', 'walls', 'facade', 'land', 'punch', 'done'];

/** A house of nine storeys whose frame is half finished, unless told otherwise. */
export interface SiteWish {
  /** The one that the game names. Walls and facade begin to rise long before the frame is complete. */
  stage?: SiteStage;
  /** How much of its time has passed, 0 to 1: of the frame, the share that stands. */
  share?: number;
  /** Floors, facade (`style`), shape (`arch`), `crown`, `balc`, number of queues (`phases`), … */
  plan?: Partial<Plan>;
  /** Which queue is so far; those before it are further. */
  queue?: number;
  city?: string;
}

/** The progress after so much of a stage's time. */
function progressAt(house: Project, stage: number, share: number, queue: number): number {
  const phase = house.phases.length > 1 ? house.phases[queue] : undefined;
  const startOf = (index: number) => {
    let [low, high] = [0, 1];
    for (let n = 0; n < 50; n++) {
      const middle = (low + high) / 2;
      if (stageShares(house, middle, phase).i < index) low = middle;
      else high = middle;
    }
    return stage === 0 && index === 0 ? 0 : high;
  };
  const built = lerp(startOf(stage), stage === 5 ? 1 : startOf(stage + 1), share);
  return phase ? phase.s + built * phase.len : built;
}

/** A real house of the simulation, as far as wished. */
export function sampleSite({ stage = 'frame', share = 0.5, plan, queue = 0, city = 'novo' }: SiteWish = {}): Project {
  const wish: Partial<Plan> = { floors: 9, style: 'brick', ...plan };
  const house = sampleHouse({ plot: { id: 5, x: 1, y: 1, owner: 'p', maxFloors: 25, city }, plan: wish });
  // Also what the house's class may not have.
  Object.assign(house.plan, wish);
  house.jk = 'Сосновый';
  house.month = 12;
  if (stage === 'done' || stage === 'punch') {
    Object.assign(house, { progress: 1, done: stage === 'done', phase: stage === 'done' ? 'occupancy' : 'punch' });
  } else {
    house.progress = progressAt(house, siteStages.indexOf(stage), share, queue);
  }
  releaseQueues(house);
  return house;
}
