import { shadeColor } from '../../../base/colors.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors, treeColors } from '../../common/town-colors.ts';
import { drawStrokes, type Stroke } from '../kit/figures/strokes.ts';
import { pushTree } from '../kit/figures/trees.ts';
import { insetRect } from '../kit/footprints.ts';
import { laneColor, nightShade, openGround, waterColor } from '../kit/palette.ts';
import { isoPoint, roadWidth } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillGround, fillPoly, isoBox } from '../kit/shapes.ts';
import { lakeBridges } from '../layout/lake.ts';
import { cornerSigns, placeIn, quarterOf } from '../layout/lake-places.ts';
import { drawLakeDecorations } from './lake-decorations.ts';

const shoreSand: Pair = ['#e6d6a8', townColors.sand[1]];
/** Snow and ice are nearly one colour: without this edge there is no lake to see. */
const snowyShore: Pair = ['#a9c4d6', '#7f8ea3'];
const bridgeSide: Pair = ['#8c8578', '#1b2030'];

/** The water's edge, or a ring farther in, as pixels of the map. */
const ring = (scene: CityMapScene, scale: number) => scene.lakeOutline(scale).map(({ x, y }) => isoPoint(scene, x, y));

/** Meadow between the shore and the streets around, with a tree in every corner that is no beach. */
function drawBank(scene: CityMapScene) {
  const { lakeBox, citySeed, palette } = scene;
  const bank = insetRect([lakeBox.x0, lakeBox.y0, lakeBox.x1, lakeBox.y1], 0.1);
  fillGround(scene, bank, palette.grass2);
  const [x0, y0, x1, y1] = insetRect(bank, 0.16);
  const beach = quarterOf(scene, 'beach');
  cornerSigns.forEach(([sx, sy], j) => {
    if (beach?.sx === sx && beach.sy === sy) return;
    pushTree(scene, sx < 0 ? x0 : x1, sy < 0 ? y0 : y1, 0.8, citySeed + j);
  });
}

/** The lake with all that stands still in it, straight onto the canvas. */
export function drawLake(scene: CityMapScene) {
  const { byNight, dark } = scene;
  drawBank(scene);
  const water = scene.snowy() ? byNight(townColors.ice) : waterColor(scene);
  fillPoly(scene, ring(scene, 1), openGround(scene, shoreSand, snowyShore));
  fillPoly(scene, ring(scene, 0.9), water);
  fillPoly(scene, ring(scene, 0.62), shadeColor(water, dark ? 1.1 : 1.07));
  drawLakeDecorations(scene);
  drawReeds(scene);

  isoBox(scene, jettyOf(scene), 0, 1.2, nightShade(scene, townColors.wood), { tk: 1.1 });
  drawBridges(scene);
}

/** From the shore on the left towards the middle; where a bridge lies there, in a quarter that nothing else has taken. */
function jettyOf(scene: CityMapScene): Rect {
  const left = { sx: -1, sy: 0 };
  const place = lakeBridges(scene).y === null ? left : (quarterOf(scene, undefined) ?? left);
  const { x, y } = placeIn(scene, place, 2, 0.97);
  const end = x - 0.4 * scene.lakeBox.hx * place.sx;
  return [Math.min(x, end), y - 0.06, Math.max(x, end), y + 0.06];
}

/** Twelve tufts of two or three blades. Like the trees they stand at rest: the picture is the same whenever painted. */
function drawReeds(scene: CityMapScene) {
  const edge = ring(scene, 0.9);
  const blades = Array.from({ length: 26 }, (_, i): Stroke => {
    const { x, y } = cycle(edge, 3 * i);
    const blade = i + Math.floor(i / 12);
    return [x, y, x + Math.sin(i) + 2 * ((blade % 3) - 1), y - 6 - (blade % 4)];
  });
  drawStrokes(scene.ctx, blades, scene.byNight(scene.snowy() ? treeColors.bareTwig : townColors.reed), 1);
}

/** A street over the water, along one axis; `crossing` is the middle of the other one, if both are there. */
interface Deck {
  from: number;
  to: number;
  crossing: number | null;
  rect(from: number, to: number, side: number): Rect;
  at(along: number, side: number, z: number): Point;
}

function decksOf(scene: CityMapScene): Deck[] {
  const { x0, y0, x1, y1 } = scene.lakeBox;
  const { x, y } = lakeBridges(scene);
  const decks: Deck[] = [];
  if (x !== null) {
    decks.push({
      from: y0,
      to: y1,
      crossing: y,
      rect: (from, to, side) => [x - side, from, x + side, to],
      at: (along, side, z) => isoPoint(scene, x + side, along, z),
    });
  }
  if (y !== null) {
    decks.push({
      from: x0,
      to: x1,
      crossing: x,
      rect: (from, to, side) => [from, y - side, to, y + side],
      at: (along, side, z) => isoPoint(scene, along, y + side, z),
    });
  }
  return decks;
}

/** Decks with lanes, and railings that end where one deck meets the other. */
function drawBridges(scene: CityMapScene) {
  const { ctx, palette, byNight } = scene;
  const half = roadWidth / 2;
  const decks = decksOf(scene);
  // The sides of the slabs, seen over the water only.
  for (const { from, to, rect } of decks) {
    fillGround(scene, rect(from + 0.2, to - 0.2, half), byNight(bridgeSide), -2.5);
  }
  for (const { from, to, rect } of decks) fillGround(scene, rect(from, to, half), palette.asphalt);

  for (const { from, to, crossing, at } of decks) {
    const pieces =
      crossing === null
        ? ([[from, to]] as const)
        : ([
            [from, crossing - half],
            [crossing + half, to],
          ] as const);
    for (const [start, end] of pieces) {
      ctx.setLineDash([5, 6]);
      drawLine(scene, at(start, 0, 0), at(end, 0, 0), laneColor(scene), 1);
      ctx.setLineDash([]);
      for (const side of [-half, half]) {
        drawLine(scene, at(start, side, 2), at(end, side, 2), byNight(townColors.bridgeRail), 1);
      }
    }
  }
}
