/*
 * Paints seven blocks that draw visitors, from a stadium to a minaret. Flat ground is filled
 * first, and buildings are queued in one or more items whose keys set them from far to near. A
 * block is split into several items where something may have to come between its parts, as with
 * the far and near stands of the stadium. Within an item, parts are painted from back to front and
 * from the bottom up, so moving a call can change what is hidden. Moving parts take their angle
 * from turnOf.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import { lerp, roundHalfUp } from '../../../../base/numbers.ts';
import type { Rect } from '../../../common/canvas.ts';
import type { Pair } from '../../../common/theme.ts';
import { accentColors, snowyTurf, townColors } from '../../../common/town-colors.ts';
import { at, type Block, type BlockPainter } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { crowd } from '../../kit/figures/people.ts';
import { fillRounds } from '../../kit/figures/strokes.ts';
import { nightShade, openGround, sandColor } from '../../kit/palette.ts';
import { isoPoint, storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import {
  drawLine,
  fillCell,
  fillEllipse,
  fillGround,
  fillRect,
  groundEllipse,
  isoBox,
  strokeEllipse,
  upperHalf,
} from '../../kit/shapes.ts';
import { drawDome, drawRibbedDome, drawSpire } from '../../kit/structures/domes.ts';
import { parasol } from '../../kit/structures/motifs.ts';
import { stoneLantern } from '../../kit/structures/stone-lantern.ts';
import { drawRoundTower } from '../../kit/structures/towers.ts';
import { wallBand } from './masonry.ts';
import { onCircle, turnOf } from './turning.ts';

const standColors = ['#c8573f', '#3d6fd1', '#4fa88a'];
const pitch: Pair = ['#7cb45c', '#2f6a3e'];

const supporters = [accentColors[2], accentColors[5]];

/** Rows of seats, most of them taken: half come in yellow, half in white. */
function drawStand(scene: CityMapScene, stand: Rect, height: number, color: string) {
  const [x0, y0, x1, y1] = stand;
  isoBox(scene, stand, 0, height, color);
  // Seats follow the longer side, so one function serves stands in both directions.
  const isAlongX = x1 - x0 > y1 - y0;
  // A side of 0.88 gives 19.36, rounded to 19 seats in a row; the short far stand of 0.56 gets 12.
  const seats = roundHalfUp(22 * Math.max(x1 - x0, y1 - y0));
  // Takes shares of the stand's length and depth, and swaps the axes for stands that run along y.
  const place = (along: number, across: number) =>
    isAlongX
      ? isoPoint(scene, lerp(x0, x1, along), lerp(y0, y1, across), height)
      : isoPoint(scene, lerp(x0, x1, across), lerp(y0, y1, along), height);
  const rows = [0.25, 0.5, 0.75];
  for (const across of rows) drawLine(scene, place(0.02, across), place(0.98, across), shadeColor(color, 0.7), 1);
  // The hash sorts each seat into one of three groups: 0 and 1 are the two colours, and 2 stays
  // empty, about a third. Both passes compute the same hash for a seat, so none is painted twice.
  // The factor 40 keeps the rows apart as long as a row has no more than 40 seats.
  supporters.forEach((scarf, side) => {
    const heads = rows.flatMap((across, row) =>
      Array.from({ length: seats }, (_, i) => ({ i, row, ...place((i + 0.5) / seats, across) }))
        .filter(({ i }) => Math.floor(3 * seededHash(i + 40 * row, x0 + 7 * y0)) === side)
        .map(({ x, y }) => [x, y - 0.8, 0.8] as const),
    );
    fillRounds(scene.ctx, heads, scarf);
  });
}

/** Four stands around a pitch, the nearer two lower, and two masts with floodlights. */
const stadium: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillCell(scene, x, y, scene.palette.walk);
  // All four stands share the one colour that the seed picks.
  const stand = (plan: Rect, height: number) =>
    drawStand(scene, plan, height, nightShade(scene, cycle(standColors, seed)));

  pushItem(scene, x + y + 0.2, () => {
    // Not on the nearest corner: there its mast would stand before the pitch.
    drawFloodlight(scene, block, 0.06, 0.06);
    drawFloodlight(scene, block, 0.94, 0.06);
    stand(rect(0.06, 0.06, 0.94, 0.22), 14);
    stand(rect(0.06, 0.22, 0.22, 0.78), 14);
    // Laid after the far stands and 1 pixel up; the lines below use the same height to stay on the
    // grass.
    fillGround(scene, rect(0.24, 0.24, 0.76, 0.76), openGround(scene, pitch, snowyTurf), 1);
    drawLine(scene, point(0.5, 0.24, 1), point(0.5, 0.76, 1), scene.palette.mark, 0.8);
    groundEllipse(scene, x + 0.5, y + 0.5, 0.08, 0.08, null, { z: 1, stroke: scene.palette.mark, width: 0.6 });
  });
  // The near stands need a late key to cover the edge of the pitch, and are 4 pixels lower so that
  // they hide less of it.
  pushItem(scene, x + y + 1.8, () => {
    stand(rect(0.78, 0.22, 0.94, 0.94), 10);
    stand(rect(0.06, 0.78, 0.78, 0.94), 10);
  });
};

function drawFloodlight(scene: CityMapScene, { point }: Block, a: number, b: number) {
  const top = point(a, b, 46);
  drawLine(scene, point(a, b), top, scene.byNight([townColors.steel[0], '#9aa3a9']), 1.2);
  // Lamp colour without a night shade, so the lights stay bright after dark.
  fillRect(scene, top.x - 3, top.y - 2, 6, 3, townColors.lamp);
}

const cabinColors = ['#d0452f', '#3d6fd1', '#f0b03c', '#2f8f6a', '#f0e6d4'];
const spoke: Pair = ['rgba(109,122,131,0.6)', 'rgba(200,210,220,0.5)'];

const wheel: BlockPainter = (scene, { x, y, point }) => {
  fillCell(scene, x, y, scene.palette.grass);
  const paint = () => {
    const hub = point(0.5, 0.5, 34);
    const [radius, cabins] = [26, 10];
    const legs = scene.byNight(['#6d7a83', townColors.steel[1]]);
    drawLine(scene, point(0.38, 0.5), hub, legs, 2);
    drawLine(scene, point(0.62, 0.5), hub, legs, 2);
    strokeEllipse(scene, hub, radius, radius, scene.byNight(townColors.steel), 1.6);
    for (let i = 0; i < cabins; i++) {
      // Ten cabins stand a tenth of a turn apart, all moved by the same angle.
      const place = onCircle(hub, radius, turnOf(scene, 9000) + (2 * Math.PI * i) / cabins);
      drawLine(scene, hub, place, scene.byNight(spoke), 0.7);
      // Hung from the rim and never rotated, so a cabin stays upright wherever it is. With five
      // colours for ten cabins, opposite ones match.
      fillRect(scene, place.x - 2.5, place.y, 5, 4, cycle(cabinColors, i));
    }
  };
  pushItem(scene, x + y + 1, paint, { dyn: true });
};

const gateRed = '#c8382b';
const rakedLine: Pair = ['#d6ceb5', '#5a5a50'];

/** A red gate over raked gravel. Its lacquer shines by night too. */
const torii: BlockPainter = (scene, { x, y, rect, point }) => {
  fillCell(scene, x, y, openGround(scene, townColors.gravel));
  for (let i = 0; i < 4; i++) {
    const b = 0.55 + 0.08 * i;
    drawLine(scene, point(0.1, b), point(0.9, b), openGround(scene, rakedLine, snowyTurf), 0.8);
  }
  pushItem(scene, x + y + 0.8, () => {
    isoBox(scene, rect(0.3, 0.4, 0.35, 0.45), 0, 30, gateRed);
    isoBox(scene, rect(0.65, 0.4, 0.7, 0.45), 0, 30, gateRed);
    // The beams go on after the posts. This one lies at 23 to 25.5 pixels and reaches 0.03 past
    // the posts; the dark one rests on their tops at 30.
    isoBox(scene, rect(0.27, 0.4, 0.73, 0.45), 23, 2.5, gateRed);
    isoBox(scene, rect(0.22, 0.39, 0.78, 0.46), 30, 3, '#2b2b2b');
    // Lanterns come last, since they stand nearer than the gate.
    for (const lantern of [point(0.2, 0.7), point(0.75, 0.8)]) {
      const base = { x: lantern.x, y: lantern.y - 2 };
      fillEllipse(scene, base, 5, 3, '#8a8f94');
      stoneLantern(scene, base);
    }
  });
};

/** A square keep between four towers with pointed caps; a flag on the nearest. */
const castle: BlockPainter = (scene, { x, y, rect, point }) => {
  fillCell(scene, x, y, scene.palette.grass);
  pushItem(scene, x + y + 1.2, () => {
    const wall = nightShade(scene, '#cfc6b4');
    const cap = nightShade(scene, scene.styleRow.roofCol ?? townColors.tile);
    // Takes the far corner of a tower that is 0.12 wide, hence the 0.06 that centres the spire.
    const tower = (a: number, b: number) => {
      isoBox(scene, rect(a, b, a + 0.12, b + 0.12), 0, 30, shadeColor(wall, 0.95));
      drawSpire(scene, point(a + 0.06, b + 0.06, 30), 16, 7, cap);
    };
    // The far tower goes before the keep, which hides its foot; the other three follow, the
    // nearest last.
    tower(0.1, 0.1);
    isoBox(scene, rect(0.15, 0.15, 0.85, 0.85), 0, 16, wall);
    // Six blocks of 0.06 in steps of 0.12 leave gaps of the same width. They stand only on the
    // near edge of the keep, on its top at 16.
    for (let k = 0; k < 6; k++) isoBox(scene, rect(0.15 + 0.12 * k, 0.81, 0.21 + 0.12 * k, 0.85), 16, 3, wall);
    tower(0.78, 0.1);
    tower(0.1, 0.78);
    tower(0.78, 0.78);
    // The tip of the nearest spire: corner 0.78 plus half a tower is 0.84, and 30 + 16 makes 46.
    const top = point(0.84, 0.84, 46);
    const lift = Math.sin(turnOf(scene, 300));
    drawLine(scene, top, { x: top.x, y: top.y - 7 }, scene.byNight(townColors.steel), 0.8);
    fillRect(scene, top.x, top.y - 6 + lift, 7, 4, '#c0392b');
  });
};

const shallows: Pair = [townColors.water[0], '#1f4a66'];
const parasolColors = ['#d0452f', '#f0e6d4', '#e0a84a', '#2f8f6a'];

const beach: BlockPainter = (scene, block) => {
  const { x, y, seed, rect, point } = block;
  fillGround(scene, rect(0, 0, 1, 0.5), scene.byNight(shallows));
  fillGround(scene, rect(0, 0.5, 1, 1), sandColor(scene));
  if (!scene.reducedMotion) {
    // The line swings between 0.46 and 0.5, so the surf touches the edge of the sand but never
    // crosses it.
    const b = 0.48 + 0.02 * Math.sin(turnOf(scene, 900));
    drawLine(scene, point(0, b), point(1, b), scene.byNight(townColors.surf), 1.4);
  }
  for (let i = 0; i < 4; i++) {
    // Every second parasol stands 0.14 nearer, in a zigzag: number 1 is at 0.37 and 0.82.
    const [a, b] = at(0.15 + 0.22 * i, 0.68 + 0.14 * (i % 2));
    const color = cycle(parasolColors, i + seed);
    pushItem(scene, x + y + a + b, () =>
      parasol(scene, point(a, b), { height: 12, rx: 9, ry: 4, color, pole: scene.byNight(townColors.post) }),
    );
  }
  crowd(
    scene,
    block,
    3,
    (k) => [0.2 + 0.25 * k, 0.9],
    (k) => cycle(accentColors, k + seed),
  );
};

/** A market under one great dome. */
const chorsu: BlockPainter = (scene, block) => {
  const { x, y, seed, point } = block;
  fillCell(scene, x, y, scene.palette.walk);
  pushItem(scene, x + y + 1, () => {
    // Equal widths at bottom and top make a straight drum instead of a tapering tower.
    drawRoundTower(scene, point(0.5, 0.5), { height: 16, bottom: 36, top: 36, color: townColors.adobe });
    const foot = point(0.5, 0.5);
    const arch = scene.byNight(townColors.arch);
    // Doors stand 12 pixels apart on a wall 36 pixels to either side, so k / 3 is the share of the
    // way out. The middle door is 16.2 below the centre, the outer ones 16.2 * 0.745, about 12.1.
    for (let k = -2; k <= 2; k++) {
      // They stand along the curve of the wall.
      const ground = foot.y + 16.2 * Math.sqrt(1 - (k / 3) ** 2);
      fillRect(scene, foot.x + 12 * k - 2.5, ground - 8, 5, 8, arch);
      // The half circle starts 0.1 pixels inside the door, so that no seam shows between them.
      fillEllipse(scene, { x: foot.x + 12 * k, y: ground - 7.9 }, 2.5, 2.5, arch, upperHalf);
    }
    // A little narrower than the drum, 33 to 36, which leaves a rim around the dome.
    drawRibbedDome(scene, point(0.5, 0.5, 16), 33, townColors.turquoise);
  });
  crowd(
    scene,
    block,
    6,
    (k) => [0.1 + 0.8 * seededHash(seed, k + 3), 0.9 + 0.06 * seededHash(seed, k + 4)],
    (k) => cycle(accentColors, k + seed),
  );
};

/** A tall tapering shaft in ringed brick, and the prayer hall behind it. */
const minaret: BlockPainter = (scene, { x, y, rect, point }) => {
  fillCell(scene, x, y, scene.palette.walk);
  pushItem(scene, x + y + 0.9, () => {
    const hall = rect(0.1, 0.12, 0.56, 0.52);
    const top = 3 * storeyHeight;
    isoBox(scene, hall, 0, top, nightShade(scene, townColors.adobe));
    // Covers the top 3 pixels of the walls, so it must follow the box.
    wallBand(scene, hall, top - 3, top, nightShade(scene, '#2aa3b8'));
    drawDome(scene, point(0.33, 0.32, top), 14, townColors.turquoise);
  });
  pushItem(scene, x + y + 1.4, () => {
    drawRoundTower(scene, point(0.72, 0.66), {
      height: 104,
      bottom: 11,
      top: 7,
      color: townColors.adobe,
      rings: [0.25, 0.5, 0.72, 0.9],
      ringColor: '#2aa3b8',
    });
    // The gallery sits on the shaft at 104 and is 6 high, which puts the small dome at 110. A new
    // height for the shaft has to be carried into both.
    isoBox(scene, rect(0.66, 0.6, 0.78, 0.72), 104, 6, nightShade(scene, '#d9b98a'));
    drawDome(scene, point(0.72, 0.66, 110), 6, townColors.turquoise);
  });
};

/** Places that people travel to. */
export const sightPainters: Record<
  'stadium' | 'wheel' | 'torii' | 'castle' | 'beach' | 'chorsu' | 'minaret',
  BlockPainter
> = {
  stadium,
  wheel,
  torii,
  castle,
  beach,
  chorsu,
  minaret,
};
