/*
 * Runs the steps of the layout in order; they share their results through the scene, which is
 * changed in place.
 */
import type { CityMapScene } from '../kit/scene.ts';
import { fillBlocks } from './blocks.ts';
import { layOutCoast } from './coast.ts';
import { measureEdge } from './edge.ts';
import { placeLake } from './lake.ts';
import { traceCity } from './outline.ts';
import { buildRingRoad } from './ring-road.ts';
import { openStores } from './stores.ts';
import { fillStreets, layOutStreets } from './streets.ts';

/** Settles where everything stands, from the city's own seed. Each step builds on those before it. */
export function layOutCity(scene: CityMapScene) {
  placeLake(scene);
  traceCity(scene);
  // Listing the blocks asks for both the lake and the outline.
  fillBlocks(scene);
  layOutStreets(scene);
  fillStreets(scene);
  scene.edgeDistance = measureEdge(scene);
  openStores(scene);
  scene.coast = scene.styleRow.island ? layOutCoast(scene) : null;
  // An island gets no ring road, even where its shape is 'ring'.
  scene.ringRoad = scene.cityShape === 'ring' && !scene.styleRow.island ? buildRingRoad(scene) : null;
}
