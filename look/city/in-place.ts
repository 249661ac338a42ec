/*
 * Shows a kind of block where it really stands, with its neighbours, once for each city that has
 * it. Every city is laid out first on a scratch canvas just to find the block; the picture builds
 * its scene again on its own context.
 */
import { blockPitch, isoPoint } from '../../src/render/city/kit/projection.ts';
import { cityTable } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { cityScene, paintCity } from './city-picture.ts';

const size = { width: 436, height: 330 };
const scale = 1.6;

/** Blocks of the kinds that `--only` names, among their neighbours: one in each city that has them. */
export default function draw(host: HTMLElement, look: Look) {
  const scratch = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
  const pictures: Record<string, (ctx: CanvasRenderingContext2D) => void> = {};
  for (const city of cityTable) {
    // Turning the pairs round leaves one cell for each kind: when a city has several, the last one
    // wins.
    const kinds = new Map([...cityScene(scratch, city, look).blockKinds].map(([cell, kind]) => [kind, cell]));
    for (const [kind, cell] of kinds) {
      if (look.only !== kind) continue;
      // Cell keys have the form column:row, so '3:1' gives c = 3 and r = 1.
      const [c = 0, r = 0] = cell.split(':').map(Number);
      pictures[`${kind} in ${city.id}, ${city.style}`] = (ctx) => {
        const scene = cityScene(ctx, city, look);
        // Half a unit is added to reach the middle of the block from its corner.
        const middle = isoPoint(scene, blockPitch * c + 0.5, blockPitch * r + 0.5, 12);
        paintCity(scene, size.width, size.height, { middle, scale });
      };
    }
  }
  if (Object.keys(pictures).length === 0) throw new Error(`No city has a block "${look.only}": --only port`);
  tiles(host, look, size, pictures);
}
