/*
 * Checks the lettering over the city map without a browser: labels above plots, the prices and
 * names they show, and the short messages that rise from a building site. The functions under test
 * draw on a scene whose context records what is painted, and the assertions read texts, their
 * order and their boxes from those marks. The boxes in `taken` link one label to the next, so the
 * order of the calls decides who gets room. The messages run on a clock that stands at `now`, and
 * a test moves time by the number it hands over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { CityMapScene, CityMapState, Popup } from '../../../../src/render/city/kit/scene.ts';
import { drawPlotProps } from '../../../../src/render/city/sites/plot-props.ts';
import { drawLabelBox, type Label, type Lettering } from '../../../../src/render/city/view/labels.ts';
import { drawMapOverlay } from '../../../../src/render/city/view/overlay.ts';
import { emptyPlotLabel } from '../../../../src/render/city/view/plot-houses.ts';
import { drawPopups, emit } from '../../../../src/render/city/view/popups.ts';
import type { Plot } from '../../../../src/sim/records/plan.ts';
import type { Developer, Project } from '../../../../src/sim/records/project.ts';
import type { RecordingContext } from '../../recording-context.ts';
import { testScene } from '../painting.ts';

/**
 * Gives the texts in the order they were painted, which is how the tests below prove who was drawn
 * first. Marks without a text, such as boxes, drop out.
 */
const textsOf = (scene: CityMapScene) =>
  (scene.ctx as RecordingContext).marks.flatMap(({ text }) => (text === undefined ? [] : [text]));

// --- labels: a sign is 7.2 wide in the title, 6 in the second line, and the box 16 wider ---

const lettering = (scale = 1): Lettering => ({ scale, taken: [] });
/**
 * Without other values a label stands in the middle of free space, so a test names just what it is
 * about.
 */
const label = (more: Partial<Label>): Label => ({ x: 380, y: 290, title: 'Заря', ...more });

// The order of the calls matters, as a label looks at the boxes taken before it. Бор at 265 loses
// its second line to the box at 290, Лес at 300 finds no room at all, and even the player's own
// label at 240 has to give up its second line. The refused one leaves no box, hence three and not
// four.
test('labels that meet: the later one drops its second line, or goes', () => {
  const scene = testScene();
  const place = lettering();
  expect(drawLabelBox(scene, place, label({ second: 'Котлован' }))).toBe(true);
  expect(drawLabelBox(scene, place, label({ y: 265, title: 'Бор', second: 'Стены' }))).toBe(true);
  expect(drawLabelBox(scene, place, label({ y: 300, title: 'Лес', second: 'Фасад' }))).toBe(false);
  expect(drawLabelBox(scene, place, label({ y: 240, title: 'Мы', second: 'Сдан', isMine: true }))).toBe(true);
  expect(textsOf(scene)).toEqual(['Заря', 'Котлован', 'Бор', 'Мы']);
  expect(place.taken).toHaveLength(3);
});

// Заря is 4 × 7.2 + 16 = 44.8 wide. Centred on −10 it would span −32.4 to 12.4, so it is pushed in
// until it starts at 4 and ends at 48.8. A label whose point lies a little further out is dropped
// instead of pushed.
test.each([
  ['a little beyond the left edge', { x: -10 }, [4, 279, expect.closeTo(48.8, 9), 301]],
  ['far beyond the left edge', { x: -14 }, undefined],
  ['on the lower edge', { y: 585 }, [expect.any(Number), 556, expect.any(Number), 578]],
  ['on the upper edge', { y: -5 }, [expect.any(Number), 2, expect.any(Number), 24]],
  ['far above', { y: -11 }, undefined],
])('a label %s', (_, place, box) => {
  const taken = lettering();
  expect(drawLabelBox(testScene(), taken, label(place))).toBe(box !== undefined);
  // A label that is not drawn must not claim a place either: then the list is empty and its first
  // entry undefined.
  expect(taken.taken[0]).toEqual(box);
});

// The same margins hold against `frameSeen` as against the canvas: 4 at the side (150 + 4 = 154),
// 2 above (180 + 2 = 182) and 2 below (400 − 2 = 398).
test('where the page cuts the picture off, labels keep to the rest', () => {
  const boxAt = (place: Partial<Label>) => {
    const taken = lettering();
    drawLabelBox(Object.assign(testScene(), { frameSeen: [150, 180, 610, 400] }), taken, label(place));
    // Rounded because half the width is 22.4, so that a label centred on 380 begins at 357.6.
    return taken.taken[0]?.map(Math.round);
  };
  expect([{ x: 140 }, { y: 175 }, { y: 405 }].map(boxAt)).toEqual([
    [154, 279, 199, 301],
    [358, 182, 402, 204],
    [358, 376, 402, 398],
  ]);
  // Here the points lie 50, 20 and 20 outside the part that is seen, too far for a label to be
  // pushed in.
  expect([{ x: 100 }, { y: 160 }, { y: 420 }].map(boxAt)).toEqual([undefined, undefined, undefined]);
});

// --- what the labels say ---

const plot = (id: number, more: Partial<Plot> = {}): Plot => ({
  id,
  x: id % 4,
  y: Math.floor(id / 4),
  loc: 'ordinary',
  startPrice: 300,
  maxFloors: 16,
  owner: null,
  ...more,
});
/**
 * The cast hides that most fields of a developer are absent, so a case has to supply those that
 * its label reads. The id is 'a' unless given, and several developers in one test share it unless
 * they are told apart.
 */
const developer = (on: Plot, more: Partial<Project>) => ({ id: 'a', name: 'Заря', plot: on, ...more }) as Developer;

/**
 * Plots get anchors 180 apart, wide enough for the labels used here not to push each other's
 * second lines away. A plot without an anchor would have no place for its label.
 */
function overlayTexts(state: Partial<CityMapState>) {
  const scene = testScene({ still: true });
  for (const { id } of state.map ?? []) scene.plotAnchors.set(id, { x: 100 + 180 * id, y: 290 });
  drawMapOverlay(scene, { map: [], devs: [], ...state }, 0, 0);
  return textsOf(scene);
}

const [first, second, third] = [plot(0), plot(1), plot(2)];
/**
 * 0.456 is shown rounded, as 46%.
 */
const house = developer(first, { progress: 0.456, jk: 'Липки', prepShare: 0.15, finishShare: 0.12 });

test.each<[string, Partial<CityMapState>, string[]]>([
  ['a house that rises', { building: true, devs: [house] }, ['Заря', 'Липки · Монолит · 46%']],
  ['a finished one', { building: true, devs: [developer(first, { done: true, jk: 'Бор' })] }, ['Заря', 'Бор']],
  [
    'without a name',
    { building: true, devs: [developer(first, { done: true, month: 19 })] },
    ['Заря', 'сдан за 19 мес.'],
  ],
  ['an owner before the building starts', { devs: [house] }, ['Заря']],
  ['a planned house', { preview: { plot: first, floors: 9, cls: 'comfort', phaseN: 1 } }, ['Ваш будущий дом']],
  ['an auction', { showPrices: true, lots: [first] }, ['от 300 млн Ŧ', 'до 16 этажей']],
  ['an auction without prices', { lots: [first] }, []],
  ['a plot that nobody offers', { showPrices: true, lots: [] }, []],
])('over a plot: %s', (_, state, texts) => {
  // The case is spread last, so it could replace the map of one plot.
  expect(overlayTexts({ map: [first], ...state })).toEqual(texts);
});

// With everybody finished, both labels show 25 months. While a third developer still builds, the
// neighbor's month of delay is left out, 25 − 1 = 24, but the player's own house keeps its 25.
test('a finished house has taken as many months as in the results; a neighbor none that the player has yet to see', () => {
  const month = { done: true, month: 25, delays: { id: 1 } };
  const [mine, neighbor] = [developer(first, month), developer(second, { ...month, id: 'b', name: 'Бор' })];
  const state = { map: [first, second, third], building: true, player: mine };
  const after = (months: number) => `сдан за ${months} мес.`;
  expect(overlayTexts({ ...state, devs: [mine, neighbor] })).toEqual(['Заря', after(25), 'Бор', after(25)]);
  const other = developer(third, { id: 'c', name: 'Лес', jk: 'Лес', progress: 0.9 });
  const texts = overlayTexts({ ...state, devs: [mine, neighbor, other] });
  expect(texts.slice(0, 4)).toEqual(['Заря', after(25), 'Бор', after(24)]);
});

// A price is 12 × 7.2 + 16 = 102.4 wide while the anchors are just 25 apart, so the labels must
// move to fit. All three prices survive, at the cost of the second line with the floors.
test('prices of plots that lie close together stand beside each other', () => {
  const lots = [first, second, third];
  const scene = testScene({ still: true });
  for (const { id } of lots) scene.plotAnchors.set(id, { x: 300 + 25 * id, y: 270 + 12 * (id % 2) });
  drawMapOverlay(scene, { map: lots, devs: [], showPrices: true, lots }, 0, 0);
  expect(textsOf(scene)).toEqual(lots.map(() => 'от 300 млн Ŧ'));
});

// Both developers have the id 'a', so the id cannot tell which of them is the player.
test("the player's label comes first, and without a player nobody's does", () => {
  const devs = [developer(second, { name: 'Бор' }), developer(third, { name: 'Мы' })];
  const map = [first, second, third];
  expect(overlayTexts({ map, devs, player: devs[1] as Developer })).toEqual(['Мы', 'Бор']);
  expect(overlayTexts({ map, devs })).toEqual(['Бор', 'Мы']);
});

test('every house that the player has built is labelled as such, and the present one comes first', () => {
  // The two houses of the player share the id 'p' and the rival has 'a'. That is what still puts
  // Мы ahead in the last check, where the state holds no player.
  const before = developer(second, { id: 'p', name: 'Мы', done: true, jk: 'Бор' });
  const present = developer(third, { id: 'p', name: 'Вы', jk: 'Липки' });
  const rival = developer(first, { done: true, jk: 'Заря' });
  const state = { map: [first, second, third], building: true };
  expect(overlayTexts({ ...state, devs: [rival, before, present], player: present })).toEqual([
    ...['Вы', 'Липки'],
    ...['Мы', 'Бор'],
    ...['Заря', 'Заря'],
  ]);
  // At the end of a career nobody builds any more.
  expect(overlayTexts({ ...state, devs: [rival, before] })).toEqual(['Мы', 'Бор', 'Заря', 'Заря']);
});

// The height of a crane, if there is one, replaces the roof as the thing to keep clear of: the
// text must end above 278 without it and above 188 with a crane up to 200. At 8 there is no room
// above, so the label has to stand wholly left of 332 or right of 428.
test('a label leaves its house and the crane in sight: it stands above, and beside where the picture ends', () => {
  const boxOver = (y: number, craneTop?: number) => {
    const scene = testScene({ still: true });
    scene.plotAnchors.set(0, { x: 380, y, craneTop });
    drawMapOverlay(scene, { map: [first], devs: [house], player: house, building: true }, 0, 0);
    const text = (scene.ctx as RecordingContext).marks.find((mark) => mark.text === 'Заря');
    return text?.box ?? [0, 0, 0, 0];
  };
  expect(boxOver(290)[3]).toBeLessThan(290 - 12);
  expect(boxOver(290, 200)[3]).toBeLessThan(200 - 12);
  for (const [left, top, right] of [boxOver(8), boxOver(290, 8)] as const) {
    expect(top).toBeGreaterThan(0);
    expect(right < 380 - 48 || left > 380 + 48).toBe(true);
  }
});

test('a price leaves its plot in sight, and the chimney by which one knows the industry', () => {
  const lot = plot(0, { loc: 'industry' });
  const scene = testScene({ still: true });
  const { marks } = scene.ctx as RecordingContext;
  scene.plotAnchors.set(0, emptyPlotLabel(scene, lot));
  drawMapOverlay(scene, { map: [lot], devs: [], showPrices: true, lots: [lot] }, 0, 0);
  const label = marks.find(({ text }) => text === 'до 16 этажей')?.box;
  // Emptied in place because `marks` is the very array the context writes to. From here on it
  // holds the props alone, and the box of the label has been read before.
  marks.length = 0;
  drawPlotProps(scene, lot);
  for (const { f } of scene.drawList) f();
  expect(label?.[3]).toBeLessThan(Math.min(...marks.map(({ box }) => box?.[1] ?? 0)));
});

// --- messages ---

const now = 10_000;
// `emit` takes its starting time from this clock, so it has to stand still for the heights below
// to be exact.
beforeEach(() => {
  vi.spyOn(performance, 'now').mockReturnValue(now);
});
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Queues messages directly, without `emit`, so that start and sideways shift are known: they begin
 * at `now` with no shift.
 */
function messageScene(...queue: Partial<Popup>[]) {
  const scene = testScene();
  scene.plotAnchors.set(3, { x: 380, y: 290 });
  scene.popupQueue = queue.map((popup) => ({
    plotId: 3,
    text: 'этаж',
    kind: 'work',
    small: false,
    start: now,
    dx: 0,
    ...popup,
  }));
  return scene;
}

/** Middle heights of the messages on show, from the newest to the oldest. */
function heights(scene: CityMapScene, time: number, scale = 1) {
  const { marks } = scene.ctx as RecordingContext;
  // Forgets earlier drawings, so that a second call on the same scene reports its own messages
  // alone. The fresh lettering likewise carries over no taken boxes.
  marks.splice(0);
  drawPopups(scene, lettering(scale), [plot(3)], time);
  return marks.flatMap(({ kind, box }) => (kind === 'text' && box ? [(box[1] + box[3]) / 2 - 0.5] : []));
}

// A message lives 2600 ms from its start, not from the call. It begins 26 above the anchor (290 −
// 26 = 264) and has risen by 40 at half time. While it waits it stays queued but undrawn.
test('a message waits, rises, and is forgotten', () => {
  const scene = messageScene();
  scene.popupQueue = [];
  emit(scene, 3, '7 этаж', 'work', 1200);
  expect(heights(scene, now + 1199)).toEqual([]);
  expect(heights(scene, now + 1200)).toEqual([264]);
  expect(heights(scene, now + 1200 + 1300)).toEqual([224]);
  expect(scene.popupQueue).toHaveLength(1);
  expect(heights(scene, now + 1200 + 2601)).toEqual([]);
  expect(scene.popupQueue).toEqual([]);
});

// This kind lives 1800 ms, so 900 is its half time, and 279 is lower on the canvas than the 264
// where others begin.
test('a hidden defect sinks, and sooner', () => {
  const scene = messageScene({ kind: 'sink' });
  expect(heights(scene, now + 900)).toEqual([279]);
  heights(scene, now + 1801);
  expect(scene.popupQueue).toEqual([]);
});

// Neither message can be drawn: plot 9 is not on the map handed over, and plot 3 lies far off the
// canvas. Time alone must clear them, or they would fill the queue.
test('a message ends on time without ever being seen', () => {
  const scene = messageScene({ plotId: 9 }, { plotId: 3 });
  scene.plotAnchors.set(3, { x: 5000, y: 290 });
  expect(heights(scene, now + 100)).toEqual([]);
  expect(scene.popupQueue).toHaveLength(2);
  heights(scene, now + 2601);
  expect(scene.popupQueue).toEqual([]);
});

// One message stands 24 above the next, and 34.5 at a scale of 1.5.
test('the newest message keeps its place, the older ones stand on it', () => {
  expect(heights(messageScene({}, {}, {}), now)).toEqual([264, 240, 216]);
  expect(heights(messageScene({}, {}), now, 1.5)).toEqual([251, 216.5]);
});

// At its usual 264 the message would lie inside the taken box from 250 to 284, so it has to end
// above 250.
test('a message leaves the label over its house readable', () => {
  const scene = messageScene({});
  const place: Lettering = { scale: 1, taken: [[330, 250, 430, 284]] };
  const { marks } = scene.ctx as RecordingContext;
  drawPopups(scene, place, [plot(3)], now);
  expect(marks.find(({ kind }) => kind === 'text')?.box?.[3]).toBeLessThan(250);
});

test('a message over a house whose roof is cut off rises where it is seen', () => {
  const scene = messageScene({});
  scene.plotAnchors.set(3, { x: 380, y: 120 });
  // 120 − 26 = 94, which is above the 180 where the visible part begins in the next step.
  expect(heights(scene, now)).toEqual([94]);
  scene.frameSeen = [0, 180, 760, 400];
  // First the plot below it is in sight, then no longer.
  scene.cameraView.y = 400;
  expect(heights(scene, now)).toEqual([272]);
  scene.cameraView.y = 350;
  expect(heights(scene, now)).toEqual([34]);
});

// Drawing is not needed to make room: nothing calls `drawPopups` here, so `emit` itself has to
// throw out what is over.
test('a full queue takes no more, until its messages are over, also on a map that nobody sees', () => {
  const scene = messageScene();
  for (let i = 0; i < 100; i++) emit(scene, 3, `${i}`);
  expect(scene.popupQueue).toHaveLength(71);
  expect(scene.popupQueue.every(({ dx }) => dx >= -45 && dx < 45)).toBe(true);
  vi.spyOn(performance, 'now').mockReturnValue(now + 2601);
  emit(scene, 3, 'новое');
  expect(scene.popupQueue.map(({ text }) => text)).toEqual(['новое']);
});

test('opacity: whole for the first half, faint in the end, fainter for what is small', () => {
  const opacities = [0.5, 0.6, 0.9].flatMap((part) =>
    [false, true].map((small) => {
      const scene = messageScene({ small });
      let seen = 0;
      const { fillText } = scene.ctx;
      // The opacity is read at the moment the text is painted, since the context may have another
      // value once drawing has ended.
      scene.ctx.fillText = (...place) => {
        seen = scene.ctx.globalAlpha;
        fillText.apply(scene.ctx, place);
      };
      drawPopups(scene, lettering(), [plot(3)], now + part * 2600);
      return seen;
    }),
  );
  // The values fit 2.2 × (1 − part), capped at 1: at 0.6 that gives 0.88, at 0.9 it gives 0.22.
  // Small messages get 0.85 of it, so 0.88 becomes 0.748.
  expect(opacities).toEqual([1, 0.85, 0.88, 0.748, 0.22, 0.187].map((value) => expect.closeTo(value, 9)));
});
