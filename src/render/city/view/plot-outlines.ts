import type { Plot } from '../../../sim/records/plan.ts';
import type { DrawItem } from '../kit/draw-list.ts';
import { plotCorner } from '../kit/projection.ts';
import type { CityMapScene, CityMapState } from '../kit/scene.ts';
import { fillPoly, groundQuad } from '../kit/shapes.ts';

const isForSale = ({ lots }: CityMapState, { id, owner }: Plot) => !owner && lots?.some((lot) => lot.id === id);

function outline(scene: CityMapScene, plot: Plot, width: number) {
  const [x, y] = plotCorner(plot);
  fillPoly(scene, groundQuad(scene, [x + 0.02, y + 0.02, x + 0.98, y + 0.98]), null, scene.palette.accent, width);
}

/** Every plot that can be bought has an outline. */
export function outlinePlot(scene: CityMapScene, state: CityMapState, plot: Plot) {
  if (isForSale(state, plot)) outline(scene, plot, 1.4);
}

/** That of the chosen one pulses. Drawn in every frame: the picture of the city stays when the player chooses another. */
export function chosenOutline(scene: CityMapScene, state: CityMapState): DrawItem[] {
  const plot = state.map.find(({ id }) => id === state.highlight?.id);
  if (!plot || !isForSale(state, plot)) return [];
  const [x, y] = plotCorner(plot);
  const pulse = scene.reducedMotion ? 0 : 0.8 * Math.sin(scene.mapClock / 250);
  return [{ d: x + y, f: () => outline(scene, plot, 2.5 + pulse) }];
}
