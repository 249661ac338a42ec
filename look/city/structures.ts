/*
 * Shows the building parts one by one, each on a simple body that gives it a realistic place.
 * onBox, onWalls and house wrap a drawing function or some options into a subject, and blockSheet
 * paints the subjects. All three fill the pavement at once but push the body into the draw list,
 * so the body is drawn after the ground. Part and body share one item, which keeps the part on top
 * of its body.
 */
import type { Block } from '../../src/render/city/kit/blocks.ts';
import { pushItem } from '../../src/render/city/kit/draw-list.ts';
import { type Edge, footprintEdges } from '../../src/render/city/kit/footprints.ts';
import { nightShade } from '../../src/render/city/kit/palette.ts';
import type { CityMapScene } from '../../src/render/city/kit/scene.ts';
import { fillCell, isoBox } from '../../src/render/city/kit/shapes.ts';
import {
  drawConeCap,
  drawDome,
  drawOnionDome,
  drawRibbedDome,
  drawSpire,
} from '../../src/render/city/kit/structures/domes.ts';
import { buildingBlock, type PlainBuilding } from '../../src/render/city/kit/structures/plain-building.ts';
import { drawObelisk, drawRoundTower, drawStar } from '../../src/render/city/kit/structures/towers.ts';
import { drawArch, framedWindow } from '../../src/render/city/kit/structures/windows.ts';
import type { Point } from '../../src/render/common/canvas.ts';
import { accentColors, townColors } from '../../src/render/common/town-colors.ts';
import type { Look } from '../sheets.ts';
import { blockSheet, type Subject } from './sheet.ts';

/**
 * Height of the box and also of the foot handed to the part; if the two differed, the part would
 * float or sink.
 */
const base = 12;

/** Something on the middle of a low box. */
const onBox = (draw: (scene: CityMapScene, foot: Point, block: Block) => void): Subject => ({
  paint: (scene, block) => {
    fillCell(scene, block.x, block.y, scene.palette.walk);
    pushItem(scene, block.x + block.y + 1, () => {
      isoBox(scene, block.rect(0.25, 0.25, 0.75, 0.75), 0, base, nightShade(scene, townColors.stone));
      draw(scene, block.point(0.5, 0.5, base), block);
    });
  },
});

/** Something on both walls of a plain house. */
const onWalls = (draw: (scene: CityMapScene, edge: Edge) => void): Subject => ({
  paint: (scene, block) => {
    fillCell(scene, block.x, block.y, scene.palette.walk);
    const rect = block.rect(0.2, 0.2, 0.8, 0.8);
    // Sorted by the sum of the rectangle's far corner, in contrast to onBox, which takes the
    // middle.
    pushItem(scene, rect[2] + rect[3], () => {
      isoBox(scene, rect, 0, 26, nightShade(scene, townColors.cream));
      for (const edge of footprintEdges(rect)) draw(scene, edge);
    });
  },
});

/**
 * The given options are spread last, so they replace the four floors or the colour; an empty
 * object shows the plain defaults.
 */
const house = (more: Partial<PlainBuilding>): Subject => ({
  paint: (scene, block) => {
    fillCell(scene, block.x, block.y, scene.palette.walk);
    const rect = block.rect(0.2, 0.2, 0.8, 0.8);
    const color = nightShade(scene, townColors.apricot);
    pushItem(scene, rect[2] + rect[3], () =>
      buildingBlock(scene, rect, { floors: 4, color, seed: block.seed, ...more }),
    );
  },
});

const arches = (round: boolean) =>
  onWalls((scene, edge) => {
    // Three openings 0.2 wide, at 0.1 to 0.3, 0.4 to 0.6 and 0.7 to 0.9, leave equal gaps of 0.1
    // along the wall. Their top at 20 stays below the wall's 26.
    for (const t of [0.1, 0.4, 0.7]) drawArch(scene, edge, t, t + 0.2, 0, 20, scene.byNight(townColors.arch), round);
  });

const tower = { height: 40, bottom: 12, top: 8, color: townColors.rubble };

/**
 * The keys become the names of the tiles, and the filter of the sheet searches them. Obelisk and
 * pyramid share one function that wants map coordinates and a height, so they ignore the foot; a
 * top of 0 makes the pyramid end in a point.
 */
const subjects: Record<string, Subject> = {
  spire: onBox((scene, foot) => drawSpire(scene, foot, 30, 11, nightShade(scene, townColors.slate))),
  'cone cap': onBox((scene, foot) => drawConeCap(scene, foot, 12, 18, townColors.tile)),
  dome: onBox((scene, foot) => drawDome(scene, foot, 14, townColors.turquoise)),
  'onion dome': onBox((scene, foot) => drawOnionDome(scene, foot, 12, '#3d6fd1')),
  'ribbed dome': onBox((scene, foot) => drawRibbedDome(scene, foot, 14, townColors.turquoise)),
  'round tower': onBox((scene, foot) => drawRoundTower(scene, foot, tower)),
  'round tower with rings and a cap': onBox((scene, foot) => {
    drawRoundTower(scene, foot, { ...tower, rings: [0.25, 0.5, 0.75], ringColor: townColors.trim });
    // The cap sits 40 above the foot because that is the height of the tower; change both
    // together. Upward is minus, as y grows downward on a canvas.
    drawConeCap(scene, { x: foot.x, y: foot.y - 40 }, 9, 14, townColors.slate);
  }),
  obelisk: onBox((scene, _, { x, y }) =>
    drawObelisk(scene, x + 0.5, y + 0.5, base, { height: 46, bottom: 0.07, top: 0.03, color: townColors.stone }),
  ),
  pyramid: onBox((scene, _, { x, y }) =>
    drawObelisk(scene, x + 0.5, y + 0.5, base, { height: 18, bottom: 0.25, top: 0, color: townColors.tile }),
  ),
  star: onBox((scene, { x, y }) => drawStar(scene, { x, y: y - 12 }, 10, accentColors[0])),
  'pointed arches': arches(false),
  'round arches': arches(true),
  'framed windows': onWalls((scene, edge) => {
    for (const t of [0.1, 0.4, 0.7]) framedWindow(scene, edge, t, t + 0.2, 8, 20, scene.byNight(townColors.frame));
  }),
  'plain building': house({}),
  'plain building with a shopfront, raised': house({ shopfront: true, z0: 6, roof: 'hip' }),
};

/** Domes, towers and openings, as landmarks and houses are made of them. */
export default (host: HTMLElement, look: Look) => blockSheet(host, look, subjects);
