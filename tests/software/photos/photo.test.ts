/*
 * Draws photos of the building site as SVG text and checks the text itself, mostly with regular
 * expressions. Most tests run over the same forty fixed numbers, so a failure can be repeated.
 * frameOf reads back the window, tint and hour, and the tests compare these between kinds, widths
 * and states of repair. The later tests also draw bare scenes from a seed, without the frame, to
 * check details that depend on chance.
 */
import { expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { inLanguage } from '../../../src/i18n/language.ts';
import { stageNames } from '../../../src/sim/stages.ts';
import { DEFECT_KIND } from '../../../src/software/chat/defect-kinds.ts';
import { PHOTO_KINDS, photoDrawings } from '../../../src/software/photos/kinds.ts';
import { photoSvg } from '../../../src/software/photos/photo.ts';

/**
 * The numbers run from 1 in steps of 24977 up to 974104, which spreads the samples without any
 * randomness in the test.
 */
const numbers = Array.from({ length: 40 }, (_, i) => 24977 * i + 1);
const countOf = (text: string, part: string) => text.split(part).length - 1;

/** What stands beside the scene: its window, the tint and the hour. */
function frameOf(photo: string) {
  // The leading comma skips the whole match. Without a match the list is empty and all four values
  // are undefined, in spite of the cast.
  const [, left, top, scaleX, scaleY] = (
    /<g transform="translate\((\S+) (\S+)\) scale\((\S+) (\S+)\)/.exec(photo) ?? []
  ).map(Number) as [number, number, number, number, number];
  // The tint is only recognised as a rectangle directly before the caption's text; without one the
  // opacity is undefined.
  const opacity = /height="90" fill="#\w+" opacity="([\d.]+)"\/><text/.exec(photo)?.[1];
  const [, day, month, hour] = (/>(\d\d)\.(\d\d) (\d+):\d\d</.exec(photo) ?? []).map(Number);
  return { left, top, scaleX, scaleY, opacity, day, month, hour };
}

test('every subject has a caption of its own, and every stage its subjects', () => {
  const captions = PHOTO_KINDS.map(({ caption }) => caption);
  expect(captions.filter((caption, i) => captions.indexOf(caption) !== i)).toEqual([]);
  // Lists the stages that no photo kind names, so a new stage without a subject shows up here by
  // name.
  expect(stageNames.filter((name) => !PHOTO_KINDS.some(({ stage }) => stage === name))).toEqual([]);
});

test.each(PHOTO_KINDS.map(({ id }) => id))('%s fills the frame, whatever its number', (kind) => {
  for (const number of numbers) {
    const photo = photoSvg(number, kind);
    // Very small numbers are printed by JavaScript with an exponent, such as 1e-7, and that form
    // is refused as well.
    expect(photo).not.toMatch(/NaN|undefined|Infinity|e-\d/);
    // Every colour that is named is defined.
    const named = [...photo.matchAll(/url\(#(\w+)\)/g)].map(([, id]) => id);
    expect(named.every((id) => photo.includes(`id="${id}"`))).toBe(true);
    const { left, top, scaleX, scaleY } = frameOf(photo);
    // A mirrored scene has a negative scale and starts at its right edge. With left 125 and scaleX
    // -1.1 the other edge is at 125 - 132 = -7, and only after sorting do -7 and 125 count as
    // start and end.
    const [start, end] = [left, left + 120 * scaleX].sort((a, b) => a - b) as [number, number];
    expect(start <= 0 && end >= 120 && top <= 0 && top + 90 * scaleY >= 90).toBe(true);
  }
});

test('a known date stands on the photo and changes nothing else', () => {
  const [photo, dated] = [photoSvg(4711, 'brigade'), photoSvg(4711, 'brigade', 120, { month: 10, day: 7 })];
  expect(frameOf(dated).month).toBe(10);
  // Both dates become the same mark, and the lookahead leaves the hour in place, so everything
  // except day and month is compared.
  expect(dated.replace('07.10 ', '??')).toBe(photo.replace(/\d\d\.\d\d (?=\d+:\d\d<)/, '??'));
});

test('a photo is the same for ever, at any width', () => {
  const [small, large] = [photoSvg(4711, 'brigade', 40), photoSvg(4711, 'brigade', 425)];
  // The height is three quarters of the width: 425 gives 318.75, written as 318.8, and 40 gives
  // 30.
  expect(large).toContain('width="425" height="318.8"');
  expect(small.replace('width="40" height="30"', 'width="425" height="318.8"')).toBe(large);
});

// The number is brought to an unsigned 32-bit integer: -1 wraps to the largest one, fractions are
// cut off and NaN becomes 0. The last two numbers lie past the end of the list, so the choice has
// to wrap. "constructor" is a name that plain objects inherit, and it must still count as unknown.
test.each([
  [-1, 'mixer', 2 ** 32 - 1, 'mixer'],
  [2 ** 32 + 5, 'mixer', 5, 'mixer'],
  [12.9, 'mixer', 12, 'mixer'],
  [Number.NaN, 'mixer', 0, 'mixer'],
  // The number chooses where the kind is unknown.
  [PHOTO_KINDS.length + 1, '', PHOTO_KINDS.length + 1, 'pit_puddle'],
  [2 * PHOTO_KINDS.length, 'constructor', 2 * PHOTO_KINDS.length, 'pit_excavator'],
])('number %f and kind "%s" are photo %i of %s', (number, kind, n, shown) => {
  const photo = photoSvg(number, kind);
  expect(photo).toBe(photoSvg(n, shown));
  // The ids carry the number and the place of the kind. Ids are shared by a whole page, so two
  // different photos beside each other must not use the same ones.
  expect(photo).toContain(`id="sc${n}_${PHOTO_KINDS.findIndex(({ id }) => id === shown)}k"`);
});

test('weather and night decide tint and hour', () => {
  const frames = (kind: string) => numbers.map((number) => frameOf(photoSvg(number, kind)));
  // An hour that could not be read becomes 0 and fails the range below.
  for (const { opacity, hour = 0 } of frames('rain_site')) {
    expect(opacity).toBeUndefined();
    expect(hour >= 9 && hour <= 16).toBe(true);
  }
  for (const frame of frames('night_site')) expect(frame).toMatchObject({ opacity: '0.3', hour: 22 });
  const seen = frames('mixer').map(({ opacity, hour }) => (opacity ? `${opacity} ${hour}` : 'plain'));
  // The equality works both ways: no other tint or hour may occur, and forty numbers must be
  // enough to meet all three.
  expect(new Set(seen)).toEqual(new Set(['plain', '0.14 7', '0.14 18']));
});

test('letters are never reversed, and stand in the language of the player', () => {
  // A negative scaleX means a mirrored scene. The helmet proves that mirroring does occur among
  // these numbers, so its absence from the documents means something.
  const isMirrored = (kind: string) => numbers.some((number) => (frameOf(photoSvg(number, kind)).scaleX ?? 0) < 0);
  expect([isMirrored('docs_stack'), isMirrored('helmet')]).toEqual([false, true]);
  expect(inLanguage('ru', () => photoSvg(1, 'docs_stack'))).toContain('>АКТ</text>');
  expect(inLanguage('zh', () => photoSvg(1, 'docs_stack'))).toContain('>验收单</text>');
});

// Drawings whose chance has limits

const sceneOf = (kind: string, seed: number, bad = true) =>
  photoDrawings[kind]?.({ r: makeRng(seed), tod: 0, defs: '', id: 'x', bad }) ?? '';

test('the ring finds the fault', () => {
  for (const number of numbers) {
    const scene = sceneOf('crack', number);
    // The crack's last point lies at y 88, and the ring is centred 4 to the left of it: a crack
    // ending at x 64 needs a ring at 60.
    const [, end] = /L(\S+) 88"/.exec(scene) ?? [];
    const [, ring] = /<ellipse cx="(\S+)" cy="55"/.exec(scene) ?? [];
    expect(Number(ring)).toBeCloseTo(Number(end) - 4);
  }
  expect(sceneOf('level_check', 3)).toContain('#e8322a');
  const upright = sceneOf('level_check', 3, false);
  expect(upright).toContain('rotate(0 59 80)');
  expect(upright).not.toContain('#e8322a');
});

// Several defects may share a photo kind; the set tests each kind once.
test.each([...new Set(Object.values(DEFECT_KIND))])('once %s is repaired, the same spot has no fault', (kind) => {
  const surfaceOf = (photo: string) => /<g [^>]*><rect [^>]*fill="([^"]+)"/.exec(photo)?.[1];
  for (const number of numbers) {
    const [found, mended] = [false, true].map((isMended) => photoSvg(number, kind, 120, { isMended })) as [
      string,
      string,
    ];
    // Window, tint, date and hour as well as the first surface must agree, or the repair would
    // seem to be in another place.
    expect([frameOf(mended), surfaceOf(mended)]).toEqual([frameOf(found), surfaceOf(found)]);
    expect(mended).not.toContain('#e8322a');
    // Counting "<" counts tags, so a repair may take drawing away but not add to it.
    expect(countOf(mended, '<')).toBeLessThanOrEqual(countOf(found, '<'));
  }
});

test('panels are missing only where the fitters still work', () => {
  const rows = numbers.map((number) => {
    const scene = sceneOf('facade_panels', number);
    return [14.6, 33.6, 52.6, 71.6].map((y) => countOf(scene, `y="${y}" width="18.8"`));
  });
  // A full row has six panels. The rows at 52.6 and 71.6 must be full for every number, while at
  // least one number has to leave a gap in the two above.
  expect(rows.every(([, , third, fourth]) => third === 6 && fourth === 6)).toBe(true);
  expect(rows.some(([first = 6, second = 6]) => first + second < 12)).toBe(true);
});
