/*
 * Checks the basic shapes of the site by the marks they leave: boxes, circles, texts, windows,
 * shadows, puddles and ruts. Most tests paint at 10 pixels a unit with the origin at (380, 200),
 * so the expected pixels can be worked out by hand. A place (i, j) then lies 10 * (i - j) to the
 * right and 5 * (i + j) down, and a unit of height is 10 pixels up. Shadows need a pass around the
 * painters, which collects outlines and afterwards restores the context.
 */
import { expect, test } from 'vitest';
import { rotatedBox } from '../../../../src/render/site/kit/boxes.ts';
import { fillTop } from '../../../../src/render/site/kit/faces.ts';
import { planeEllipse, planeText } from '../../../../src/render/site/kit/marks.ts';
import { isBoxOnCanvas, windowSpans } from '../../../../src/render/site/kit/projection.ts';
import { castShadows, convexHull, shadowRect } from '../../../../src/render/site/kit/shadows.ts';
import { texturedBox } from '../../../../src/render/site/kit/textured.ts';
import { drawPuddle, drawWheelRuts } from '../../../../src/render/site/yard/ground-marks.ts';
import { testSite } from '../painting.ts';

const site = (weather = {}) => testSite({}, { scale: 10, ...weather }).scene;
const rounded = (box?: readonly number[] | null) => box?.map(Math.round);

test('a turned box shows the sides that face the viewer, in the light of the left one', () => {
  const colors = (angle: number) => {
    const scene = site();
    rotatedBox(scene, 0, 0, 0, 2, 1, 1, angle, '#646464');
    return scene.siteCtx.marks.map(({ color }) => color);
  };
  // The base colour has 100 in each channel, so the sides are shaded by 0.72 and 0.88 and the top
  // by 1.05.
  const [right, left, top] = ['rgb(72,72,72)', 'rgb(88,88,88)', 'rgb(105,105,105)'];
  expect(colors(0)).toEqual([right, left, top, 'rgba(255,255,255,0.22)']);
  // Half a turn brings the opposite sides to the front. They must take the light of the direction
  // they now face, not keep a shade of their own.
  expect(colors(Math.PI)).toEqual(colors(0));
  // Sides that are seen edge-on are left out.
  expect(colors(Math.PI / 4)).toHaveLength(3);
});

test('circles lie on their plane', () => {
  const boxes = (['t', 'x', 'y'] as const).map((plane) => {
    const scene = site();
    planeEllipse(scene, plane, 0, 0, 0, 1, '#ffffff');
    return rounded(scene.siteCtx.painted);
  });
  // A circle of radius 1 on the ground spans 14.1 pixels to each side and 7.1 up and down. On an
  // upright plane it spans 10 and 11.2.
  expect(boxes).toEqual([
    [366, 193, 394, 207],
    [370, 189, 390, 211],
    [370, 189, 390, 211],
  ]);
});

test('a text that is too long is squeezed, a short one is not', () => {
  const width = (text: string) => {
    const scene = site();
    planeText(scene, 'y', 0, 0, 0, text, 1, '#ffffff', 3);
    const [x0 = 0, , x1 = 0] = scene.siteCtx.painted ?? [];
    return Math.round(x1 - x0);
  };
  // A letter takes 6 pixels here and the limit is 3 units, or 30 pixels. Five letters just fit,
  // and ten would need 60 and are squeezed to 30.
  expect([width('abcde'), width('abcdefghij'), width('ab')]).toEqual([30, 30, 12]);
});

test('every wall has windows', () => {
  expect(windowSpans(10)).toHaveLength(3);
  expect(windowSpans(2).map(([from, to]) => (to - from).toFixed(2))).toEqual(['0.44', '0.44']);
});

test('a box is worth painting as long as a corner of it shows', () => {
  const scene = site();
  const shows = (i: number, j: number, height = 3) => isBoxOnCanvas(scene, [i, j, i + 2, j + 2], 0, height);
  // The canvas reaches 38 units to either side of the origin, 20 up and 32 down.
  expect([shows(0, 0), shows(18, -18), shows(21, -21), shows(-21, 21)]).toEqual([true, true, false, false]);
  // Height counts at the lower rim: the far corner at 32 is lifted to 29 or 31 and shows, but 36 -
  // 3 = 33 is still below 32.
  expect([shows(-24, -24), shows(32, 32), shows(32, 32, 1), shows(36, 36)]).toEqual([false, true, true, false]);
});

test('a hull has no corners on its edges', () => {
  const places = [0, 1, 2].flatMap((i) => [0, 1, 2].map((j) => [i, j] as const));
  // Of nine grid points the centre and the four midpoints drop out. The corners come in order
  // around the square, ready to be filled as a path.
  expect(convexHull(places)).toEqual([
    [0, 0],
    [2, 0],
    [2, 2],
    [0, 2],
  ]);
});

test('shadows are filled at once and under what casts them; a pass leaves nothing else', () => {
  const scene = site();
  shadowRect(scene, 0, 0, 1, 1, 0, 5);
  // Outside a pass no outline may be stored, or the next pass would fill it too.
  expect(scene.shadowHulls).toEqual([]);
  castShadows(scene, () => {
    texturedBox(scene, 0, 0, 2, 2, 0, 3, '#ffffff');
    texturedBox(scene, 1, 1, 3, 3, 0, 3, '#ffffff');
    texturedBox(scene, 9, 9, 10, 10, 0, 3, '#ffffff', { sh: false });
    fillTop(scene, 0, 0, 9, 9, 0, '#ffffff');
    drawPuddle(scene, 0, 0, 1, 1);
  });
  // Two overlapping boxes give a single fill; two translucent fills would darken the overlap
  // twice. The box with sh off, the flat top and the puddle add nothing.
  expect(scene.siteCtx.marks.map(({ kind, color }) => `${kind} ${color}`)).toEqual([
    'stroke rgba(6,9,22,0.135)',
    'fill rgba(6,9,22,0.3)',
  ]);
  expect(scene.sitePuddles).toEqual([]);

  const { siteCtx } = scene;
  const failing = () => {
    shadowRect(scene, 0, 0, 1, 1, 0, 5);
    throw new Error('a painter fails');
  };
  expect(() => castShadows(scene, failing)).toThrow('a painter fails');
  expect(scene.siteCtx).toBe(siteCtx);
  castShadows(scene, () => {});
  // An empty pass after the failed one adds no mark, so the outline collected before the error was
  // dropped.
  expect(scene.siteCtx.marks).toHaveLength(2);
});

test('a low box has no dark foot, one without a top no snow', () => {
  const gradients = (height: number, options = {}) => {
    const scene = site({ season: 'winter' });
    texturedBox(scene, 0, 0, 2, 2, 0, height, '#ffffff', options);
    return scene.siteCtx.marks.filter(({ color }) => color === 'gradient').length;
  };
  // The foot accounts for 2 gradients and vanishes with ao off or at a height of 0.25. The conc
  // texture brings 3 more.
  expect([gradients(0.25), gradients(3), gradients(3, { ao: false }), gradients(3, { tx: 'conc' })]).toEqual([
    0, 2, 0, 5,
  ]);
  const scene = site({ season: 'winter', day: true });
  texturedBox(scene, 0, 0, 2, 2, 0, 1, '#808080', { noTop: true });
  expect(scene.siteCtx.marks.some(({ color }) => color === '#eaf2fa')).toBe(false);
  texturedBox(scene, 0, 0, 2, 2, 0, 1, '#808080');
  const cap = scene.siteCtx.marks.find(({ color }) => color === '#eaf2fa');
  // Its far corner: on a box 2 long the snow lies 0.12 thick.
  expect(cap?.box?.[1]).toBeCloseTo(200 + 0.2 - 10 - 1.2);
});

test('the rain finds every puddle', () => {
  const scene = site();
  drawPuddle(scene, 2, 0, 1.5, 0.8, -3);
  // Stored as place, height and first radius; the second radius, 0.8, is not kept.
  expect(scene.sitePuddles).toEqual([[2, 0, -3, 1.5]]);
});

test('ruts run beside the path', () => {
  const scene = site();
  drawWheelRuts(
    scene,
    [
      [0, 0],
      [10, 0],
    ],
    1,
  );
  const [left, , right] = scene.siteCtx.marks.map(({ box }) => rounded(box));
  // The path begins at x = 380 and the ruts one unit to either side, at 390 and 370. Their boxes
  // start 2 pixels further left.
  expect([left?.[0], right?.[0]]).toEqual([388, 368]);
});
