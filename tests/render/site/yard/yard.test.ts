/*
 * Checks the yard around the houses: stores, trees, hoarding, chute, second crane, shadows and
 * puddles. Hand-made queue entries stand for stages of building, and painters are run one at a
 * time on a test site. marksOf returns what a painter drew, and the tests pick out things by
 * colour or text. shadowsOf instead returns the stretch of ground along i that each shadow covers,
 * which shows whether something stands there and where.
 */
import { expect, test } from 'vitest';
import type { SiteWish } from '../../../../look/site/sample-site.ts';
import { translate } from '../../../../src/i18n/translate.ts';
import type { BuildingModel, QueueEntry } from '../../../../src/render/site/kit/model.ts';
import { castShadows } from '../../../../src/render/site/kit/shadows.ts';
import { siteColors } from '../../../../src/render/site/kit/site-colors.ts';
import { drawSecondCrane } from '../../../../src/render/site/machines/second-crane.ts';
import { addQueueShadows, drawStaticLayer } from '../../../../src/render/site/view/still-layer.ts';
import { drawSiteCabin } from '../../../../src/render/site/yard/cabins.ts';
import { drawChuteCanopy } from '../../../../src/render/site/yard/debris-chute.ts';
import { drawSiteFence } from '../../../../src/render/site/yard/hoarding.ts';
import { drawSiteYard, yardProgress } from '../../../../src/render/site/yard/layout.ts';
import { drawFrontStores } from '../../../../src/render/site/yard/stores.ts';
import type { StageRecord } from '../../../../src/sim/records/project.ts';
import { type TestSite, testSite } from '../painting.ts';

/**
 * By default the frame is complete and the walls have not begun. L is merged field by field, but
 * more is spread last, so an L inside it would replace the merged one.
 */
const queue = (L: Partial<StageRecord>, more: Partial<QueueEntry> = {}): QueueEntry => ({
  j: 0,
  fin: false,
  started: true,
  L: { pit: 1, found: 1, frame: 1, walls: 0, facade: 0, land: 0, i: 3, ...L },
  ...more,
});
const finished = queue({ walls: 1, facade: 1, land: 1, i: 6 }, { fin: true });
const waiting = queue({ pit: 0, found: 0, frame: 0, i: 0 }, { started: false });

/** What a painter leaves on a site whose house has these properties. */
function marksOf(paint: (scene: TestSite, model: BuildingModel) => void, house: Partial<BuildingModel> = {}) {
  const { scene, layout } = testSite();
  paint(scene, { ...layout.K, ...house });
  return scene.siteCtx.marks;
}

/** The shadows of whatever a painter puts on the ground: from, to along i. */
function shadowsOf(scene: TestSite, paint: () => void): [from: number, to: number][] {
  const {
    viewScale: s,
    viewOrigin: [ox, oy],
  } = scene;
  // Gives i for a point on the ground, since (x - ox) / s is i - j and (y - oy) / s is (i + j) /
  // 2. At scale 16, a point 32 to the right of the origin and 40 below it has i = 1 + 2.5 = 3.5.
  const along = ({ x, y }: { x: number; y: number }) => (x - ox) / s / 2 + (y - oy) / s;
  const found: [number, number][] = [];
  castShadows(scene, () => {
    paint();
    // The hulls are read inside the callback, right after the painter has added its own, so
    // nothing depends on what the list holds once castShadows returns.
    for (const hull of scene.shadowHulls) found.push([Math.min(...hull.map(along)), Math.max(...hull.map(along))]);
  });
  return found;
}

test('the yard follows the queue that is least far, shown or not', () => {
  const atFacade = queue({ facade: 0.5, i: 4 });
  expect(yardProgress([atFacade, waiting])).toEqual({ stage: 0, land: 0, hasFinished: false, hasStores: true });
  expect(yardProgress([finished, atFacade])).toEqual({ stage: 4, land: 0, hasFinished: true, hasStores: true });
  expect(yardProgress([finished, finished])).toEqual({ stage: 6, land: 1, hasFinished: true, hasStores: false });
});

test('trees come when the stores are gone, and the hoarding leaves with the last crew', () => {
  const look = (...list: QueueEntry[]) => {
    const marks = marksOf((scene, model) => drawSiteYard(scene, model, 30), { list });
    const trees = marks.some(({ color }) => color === siteColors.roundCrown[1]);
    return [trees, marks.some(({ text }) => text === translate('СТРОИМ ДОМ'))];
  };
  // The least advanced queue decides: one finished house brings no trees while the other is at
  // stage 3. At stage 5 the trees stand, but the hoarding stays until both are finished.
  expect(look(finished, queue({ i: 3 }))).toEqual([false, true]);
  expect(look(finished, queue({ land: 0.2, i: 5 }))).toEqual([true, true]);
  expect(look(finished, finished)).toEqual([true, false]);
});

test.each([2, 3, 4, 5])('before %i houses, nothing lies where pumps and cranes need the ground', (phases) => {
  const { scene, layout } = testSite({ plan: { phases, floors: 6 } });
  const { K, totalX, gap } = layout;
  for (let stage = 0; stage < 6; stage++) {
    const stores = shadowsOf(scene, () => drawFrontStores(scene, K, totalX, stage));
    // Without this, a painter that put down nothing would pass the check of the gaps below.
    expect(stores.length).toBeGreaterThan(2);
    // Visits the house ends that lie before the end of the whole row. A shadow is in the way if it
    // overlaps the stretch from 2.5 to 9.4 beyond such an end: one from 1 to 2 beyond it is fine,
    // one from 2 to 3 is not.
    for (let end = K.Lx; end < totalX; end += K.Lx + gap) {
      // The shadow of a high thing reaches a little beyond it on either side.
      const inTheWay = stores.filter(([from, to]) => to > end + 2.5 && from < end + 9.4);
      expect(inTheWay, `stage ${stage}`).toEqual([]);
    }
  }
});

test('a fence carries a board only where there is room for it', () => {
  // Each board leaves two text marks, hence the half.
  const boards = (length: number) =>
    marksOf((scene) => drawSiteFence(scene, 'y', -8, length - 8, 0)).filter(({ kind }) => kind === 'text').length / 2;
  expect([11.5, 11.6, 26.5, 26.6].map(boards)).toEqual([0, 1, 1, 2]);
});

test('the chute grows with the walls, and leaves with the facade', () => {
  const height = (L: Partial<StageRecord>, floors = 9, more = {}) => {
    const marks = marksOf((scene, model) => drawChuteCanopy(scene, model, queue(L, more), 0), {
      floors,
      Lx: 20,
      Ly: 10,
    });
    const chute = marks.filter(({ color }) => color === siteColors.chute[1]);
    // The highest painted point gives the height. The ground below that corner lies at 200 + 8 *
    // 25.46 = 403.68 on the screen, so a top at 208.48 is 195.2 pixels up, or 12.2 units. Without
    // any chute marks the result is false, not 0.
    const top = Math.min(...chute.map(({ box }) => box?.[1] ?? 0));
    // The far corner of its top, at (15.26, 10.2), 16 pixels a unit.
    return chute.length > 0 && Math.round((200 + 8 * 25.46 - top) / 1.6) / 10;
  };
  expect([height({ walls: 0.03 }), height({ walls: 0.5 }), height({ walls: 1 }, 3)]).toEqual([5.8, 12.2, 9]);
  expect(height({ walls: 0.02 })).toBe(false);
  expect(height({ walls: 1, land: 0.16 })).toBe(false);
  expect(height({ walls: 1 }, 9, { fin: true })).toBe(false);
});

test('a second crane stands behind tall houses that are built in one go', () => {
  const stands = (floors: number, L: Partial<StageRecord>) =>
    marksOf((scene, model) => drawSecondCrane(scene, model, queue(L)), { floors }).length > 0;
  expect([stands(12, {}), stands(11, {})]).toEqual([true, false]);
  expect([stands(12, { found: 0.9 }), stands(12, { facade: 0.92 }), stands(12, { facade: 0.93 })]).toEqual([
    false,
    true,
    false,
  ]);
  const redLights = (phases: number) => {
    const house: SiteWish = { plan: { floors: 16, phases } };
    const { scene, layout } = testSite(house);
    drawSiteYard(scene, layout.K, layout.totalX);
    return scene.siteCtx.marks.filter(({ color }) => color === '#ff5040').length;
  };
  // Sixteen floors are above the limit of twelve in both cases, so the number of phases alone
  // makes the difference.
  expect([redLights(1), redLights(2)]).toEqual([3, 0]);
});

test('shadows fall from what stands', () => {
  const { scene, layout } = testSite();
  const house = (entry: QueueEntry) => shadowsOf(scene, () => addQueueShadows(scene, layout.K, entry, 0)).length;
  // House and crane; house alone.
  expect([waiting, queue({ found: 0.9, frame: 0 }), queue({}), queue({ facade: 0.97 }), finished].map(house)).toEqual([
    0, 0, 2, 1, 1,
  ]);
  // A cabin raised to 2.6, as on top of another, adds no shadow of its own to the ground.
  const cabin = (z: number) => shadowsOf(scene, () => drawSiteCabin(scene, 0, 0, 6, 2, z, '#4a6fa0')).length;
  expect([cabin(0), cabin(2.6)]).toEqual([1, 0]);
});

test('puddles are known afresh after each painting, and a finished site has none', () => {
  const puddles = (house: SiteWish, season: 'summer' | 'autumn') => {
    const { scene, layout } = testSite(house, { season });
    // Painted twice on purpose: if the second painting added to the list instead of starting it
    // afresh, summer would count 4 puddles instead of 2.
    drawStaticLayer(scene, layout);
    drawStaticLayer(scene, layout);
    return scene.sitePuddles.length;
  };
  expect([puddles({}, 'summer'), puddles({}, 'autumn'), puddles({ stage: 'done' }, 'autumn')]).toEqual([2, 5, 0]);
});
