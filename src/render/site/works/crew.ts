import type { SiteScene } from '../kit/scene.ts';

// Not painted yet.
export type CrewKind = 'res' | 'finish' | 'plaster' | 'mason' | 'tie' | 'slabRebar' | 'pour';

export interface Crew {
  kind: CrewKind;
  count: number;
  seed: number;
  /** Of the storey on which they work. */
  Lx: number;
  Ly: number;
}

/** People at work on a floor at height `h` of the house whose origin is (i0, 0). */
export function drawFloorCrew(_scene: SiteScene, _i0: number, _h: number, _crew: Crew): void {}
