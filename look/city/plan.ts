/*
 * Draws a flat plan of each chosen city, seen straight from above, to show how the layout fell
 * out. The scene supplies streets, blocks, lake and shoppers in map units, and drawPlan turns
 * these into pixels with one scale for both axes. Later shapes cover earlier ones, so roads come
 * first, then blocks with their names, then the shore, the bridges and the shoppers.
 */
import type { BlockKind } from '../../src/render/city/kit/kinds.ts';
import { blockPitch } from '../../src/render/city/kit/projection.ts';
import type { CityMapScene } from '../../src/render/city/kit/scene.ts';
import { cellKey } from '../../src/render/city/layout/blocks.ts';
import { lakeBridges } from '../../src/render/city/layout/lake.ts';
import type { Point } from '../../src/render/common/canvas.ts';
import { cityTable } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { cityScene } from './city-picture.ts';

/** Kinds by colour; all others are houses of the region. */
const groups: [color: string, kinds: BlockKind[]][] = [
  ['#e9a23b', ['low']],
  ['#c07f45', ['block']],
  ['#96582f', ['tower']],
  ['#5aa552', ['park', 'grove', 'alley', 'pond', 'garden', 'zen', 'oasis', 'picnic', 'chaikhana', 'biergarten']],
  ['#5aa552', ['pavilion', 'plaza', 'baseball']],
  ['#8fcf4f', ['playground', 'sport', 'ballcourt', 'skate']],
  ['#e8dc72', ['square', 'fountain', 'monument', 'clock', 'stage']],
  ['#8d97a3', ['parking', 'ykeaPark']],
  ['#4f8ff0', ['school', 'hospital', 'mall', 'gas']],
  ['#c35bd0', ['store', 'perenos', 'ykea']],
  ['#f0443a', ['landmark', 'stadium', 'wheel', 'factory', 'headframe', 'port', 'torii', 'farm', 'castle', 'windmill']],
  ['#f0443a', ['turbines', 'beach', 'pumpjack', 'chorsu', 'minaret', 'cotton', 'orchard', 'pasture', 'terraces']],
  ['#f0443a', ['vineyard']],
];
const houses = '#f2c6a0';
/**
 * Turns the rows round into one lookup from kind to colour. A kind listed twice would take the
 * colour of its last row; one listed nowhere counts as a house.
 */
const colorOf = new Map(groups.flatMap(([color, kinds]) => kinds.map((kind) => [kind, color] as const)));

function drawPlan(ctx: CanvasRenderingContext2D, scene: CityMapScene, width: number, height: number) {
  const { minX, minY, maxX, maxY } = scene.cityBounds;
  const around = 2.5;
  // The smaller ratio wins, so that the whole city fits with a margin of 2.5 units on every side.
  // Bounds 10 units wide and high on a tile of 436 pixels give 436 / 15, about 29 pixels to the
  // unit.
  const scale = Math.min(width / (maxX - minX + 2 * around), height / (maxY - minY + 2 * around));
  const place = (x: number, y: number): Point => ({ x: (x - minX + around) * scale, y: (y - minY + around) * scale });
  const box = (x0: number, y0: number, x1: number, y1: number, color: string) => {
    const { x, y } = place(x0, y0);
    ctx.fillStyle = color;
    // Only the corner needs the offset of place; in a width or height it would cancel out.
    ctx.fillRect(x, y, (x1 - x0) * scale, (y1 - y0) * scale);
  };
  const line = (points: readonly Point[], color: string, thickness: number) => {
    ctx.strokeStyle = color;
    ctx.lineWidth = thickness * scale;
    ctx.beginPath();
    // The first lineTo after beginPath only sets the starting point, so no moveTo is needed.
    for (const { x, y } of points.map((point) => place(point.x, point.y))) ctx.lineTo(x, y);
    ctx.stroke();
  };

  const road = '#70777f';
  for (const [i, x] of scene.streetLinesX.entries()) {
    // Runs are matched to street lines by index, and a line without runs draws nothing. The line
    // is the middle of a road 0.2 units wide.
    for (const { lo, hi } of scene.streetRunsX[i] ?? []) box(x - 0.1, lo, x + 0.1, hi, road);
  }
  for (const [i, y] of scene.streetLinesY.entries()) {
    for (const { lo, hi } of scene.streetRunsY[i] ?? []) box(lo, y - 0.1, hi, y + 0.1, road);
  }
  const { ringRoad, lakeBox } = scene;
  if (ringRoad) {
    // One point more than N, with the index wrapped, brings the line back to its start and closes
    // the ring.
    const ring = Array.from({ length: ringRoad.N + 1 }, (_, i) => ringRoad.pt(i % ringRoad.N, 0));
    line(ring, road, 0.34);
    for (const [axis, at, from, to] of ringRoad.stubs) {
      if (axis === 'x') box(at - 0.1, from, at + 0.1, to, road);
      else box(from, at - 0.1, to, at + 0.1, road);
    }
  }

  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  // Full names need more than 25 pixels to the unit. On a tile of 436 pixels that means bounds
  // under about 12.4 units; larger cities get two letters for each block.
  const isLarge = scale > 25;
  ctx.font = `${isLarge ? 9 : 6}px "Golos Text"`;
  for (const { c, r } of scene.blockList) {
    const [x, y] = [c * blockPitch, r * blockPitch];
    const kind = scene.blockKinds.get(cellKey(c, r)) as BlockKind;
    box(x, y, x + 1, y + 1, colorOf.get(kind) ?? houses);
    const { x: textX, y: textY } = place(x + 0.5, y + 0.5);
    // A store cell shows its brand instead of its kind, while the colour still follows the kind.
    // The last argument of fillText squeezes a long name into the block.
    const name = scene.storeCells.get(cellKey(c, r))?.b ?? kind;
    ctx.fillStyle = '#17191d';
    ctx.fillText(isLarge ? name : name.slice(0, 2), textX, textY, 0.96 * scale);
  }

  const shore = scene.lakeOutline(1);
  line([...shore, shore[0] as Point], '#3fa7dc', 0.25);
  const bridges = lakeBridges(scene);
  // Compared with null, because 0 is a valid place for a bridge.
  if (bridges.x !== null) box(bridges.x - 0.17, lakeBox.y0, bridges.x + 0.17, lakeBox.y1, road);
  if (bridges.y !== null) box(lakeBox.x0, bridges.y - 0.17, lakeBox.x1, bridges.y + 0.17, road);
  for (const { dx, dy } of scene.shoppers) box(dx - 0.06, dy - 0.06, dx + 0.06, dy + 0.06, '#ffffff');
}

/** What stands where: streets, blocks by kind, the lake with its bridges. The plots are left empty. */
export default function draw(host: HTMLElement, look: Look) {
  // An empty filter matches every id. When exactly one city is left, its tile grows to 1200
  // pixels, which leaves room for full names.
  const cities = cityTable.filter(({ id }) => id.includes(look.only));
  const size = cities.length === 1 ? { width: 1200, height: 1200 } : { width: 436, height: 436 };
  const plans = cities.map((city) => {
    const draw = (ctx: CanvasRenderingContext2D) => drawPlan(ctx, cityScene(ctx, city, look), size.width, size.height);
    return [`${city.id} ${city.style} ${city.size}`, draw] as const;
  });
  tiles(host, look, size, Object.fromEntries(plans));
}
