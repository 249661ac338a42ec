/*
 * Draws the board of flats for a house built here and takes the markup apart again into windows,
 * sections and legend counts. One helper fills a house with plain flats and changes single ones by
 * index, the other renders it in Russian and parses the result, so the patterns depend on the
 * exact markup. The index counts flats from the ground up, whereas the windows come top storey
 * first, and the tests go back and forth between the two orders.
 */
import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import type { Flat } from '../../../../src/sim/records/handover.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { type BoardChanges, flatsBoard } from '../../../../src/ui/project/panels/flats-board.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';

/** Nine storeys with four flats each, in as many buildings as there are queues. */
function movedIn(queues: number, handover: string, change: (flat: Flat, i: number) => Partial<Flat> = () => ({})) {
  const house = sampleHouse({ plan: { floors: 9, phases: queues } });
  house.plan.tools.handover = handover;
  const plain: Flat = { st: 'ok', defects: 0, buyer: 'normal' };
  // Nine storeys of four make 36 flats to a building. Each flat is an object of its own, and what
  // the callback returns wins over the plain fields.
  house.flats = Array.from({ length: 36 * queues }, (_, i) => ({ ...plain, ...change(plain, i) }));
  return house;
}

function board(house: Project, isMovingIn = false, changes?: BoardChanges) {
  const { text } = inLanguage('ru', () => flatsBoard(house, isMovingIn, changes));
  // The legend paragraph is the dividing line. The flats are looked for before it and the counts
  // after it, so a label in a window's title cannot be taken for a legend entry.
  const [sections = '', legend = ''] = text.split('<p class="row muted legend">');
  // Class, title, other attributes and content are caught in that order; a change in the order of
  // attributes would leave the list empty.
  const windows = [...sections.matchAll(/<i class="flat ([^"]*)" title="([^"]*)"([^>]*)>([^<]*)<\/i>/g)];
  return {
    sections: sections.split('<div class="flats">').length - 1,
    windows: windows.map(([, look = '', title = '', style = '', sign = '']) => ({ look, title, style, sign })),
    // Gives the digits as a string, or undefined when the legend has no such label.
    count: (label: string) => legend.match(new RegExp(`${label} <span class="num">(\\d+)`))?.[1],
    text,
  };
}

test('flats are counted through the house, and the top storey of each building comes first', () => {
  const { sections, windows, text } = board(movedIn(2, 'orvix'));
  expect([sections, windows.length]).toEqual([2, 72]);
  // Eight storeys of four lie below the top one, so its first flat is number 33. In the second
  // building 36 more are added, which gives 69.
  expect(windows.slice(0, 4).map(({ title }) => title.match(/кв\. (\d+)/)?.[1])).toEqual(['33', '34', '35', '36']);
  expect(windows[0]?.title).toBe('Секция 1 · кв. 33: принята, обычный');
  expect(windows[36]?.title).toBe('Секция 2 · кв. 69: принята, обычный');
  expect(text).toContain('Секция 2 <span class="num">37–72</span>');
  // With a single building the section is left out of the title.
  expect(board(movedIn(1, 'orvix')).windows[0]?.title).toBe('кв. 33: принята, обычный');
});

test('paper hides two certificates of three until the last key, but the legend counts what is true', () => {
  // Six flats in court, four waiting for keys and the remaining 26 accepted.
  const house = movedIn(1, 'paper', (_, i) => (i < 6 ? { st: 'court', defects: 2 } : i < 10 ? { st: 'wait' } : {}));
  const hidden = ({ windows }: ReturnType<typeof board>) => windows.filter(({ look }) => look === 'unknown');
  const during = board(house, true);
  // The 32 flats that have their keys can be hidden, and two thirds of them are about 21. The
  // range from 16 to 25 leaves room for how they are spread.
  expect(hidden(during).length).toBeGreaterThan(15);
  expect(hidden(during).length).toBeLessThan(26);
  // A hidden window must not give itself away through the number of defects in its title.
  expect(hidden(during).some(({ title }) => title.includes('дефектов'))).toBe(false);
  expect(during.windows.filter(({ look }) => look === 'wait')).toHaveLength(4);
  expect(['суд', 'ждёт ключей', 'принята'].map(during.count)).toEqual(['6', '4', '26']);
  expect(during.text).toContain('неизвестно');
  const after = board(house);
  expect(hidden(after)).toEqual([]);
  expect(after.text).not.toContain('неизвестно');
});

test('a window shows who lives there and what has happened', () => {
  const special: Record<number, Partial<Flat>> = {
    0: { buyer: 'gold2' },
    1: { buyer: 'shady', flood: true },
    2: { buyer: 'shady', flood: true, st: 'wait' },
    3: { st: 'claim', defects: 1 },
  };
  const house = movedIn(1, 'orvix', (_, i) => special[i] ?? {});
  // The ground storey, flats 0 to 3, is drawn last and so makes up the last four windows.
  const ground = () => board(house).windows.slice(-4);
  // A flat still waiting for its keys shows neither its buyer nor the flood, though both are set
  // for flat 2. The flooded flat that has been handed over shows them.
  expect(ground().map(({ look, sign }) => `${look} ${sign}`)).toEqual([
    'ok b-gold ★',
    'ok b-shady 💧',
    'wait !',
    'claim b-normal ⚖',
  ]);
  expect(ground()[1]?.title).toContain(', затопил соседей');
  expect(ground()[2]?.title).not.toContain('затопил');

  // Passed in, these say which state a flat comes from, which classes it gets on top and which
  // sign stands in place of its own. The classes bring their own leading space.
  const changes: BoardChanges = {
    from: (flat) => (flat === 3 ? 'wait' : undefined),
    cls: (flat) => (flat === 3 ? ' chg pulse' : ''),
    icon: (flat) => (flat === 3 ? '🔑' : undefined),
  };
  const changed = board(house, true, changes).windows.at(-1);
  // The key replaces the scales that flat 3 showed before, while its look still follows its
  // present state.
  expect(changed).toMatchObject({ look: 'claim b-normal chg pulse', sign: '🔑' });
  expect(changed?.style).toContain('--from: var(--wait)');
});
