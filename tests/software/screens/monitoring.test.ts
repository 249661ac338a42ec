/*
 * Checks the monitoring screens and the site chat in the looks of several products. contextOf puts
 * a feed of made-up remarks into a sample project, and shown selects a tab and returns the
 * rendered text. Tab and floor are kept in the shared screenFilters, which the markup reads while
 * rendering; they have to be set first and are reset after each test. The chat tests pass messages
 * straight to chatFeed, and the reports for them come from chatBurst with a fixed seed.
 */
import { afterEach, expect, test } from 'vitest';
import { sampleOf } from '../../../look/software/sample-context.ts';
import { makeRng } from '../../../src/base/random.ts';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import { translate } from '../../../src/i18n/translate.ts';
import { chatBurst } from '../../../src/software/chat/conversation.ts';
import type { ScreenContext } from '../../../src/software/kit/context.ts';
import { screenFilters } from '../../../src/software/kit/frame.ts';
import { monitoringMarkup } from '../../../src/software/screens/monitoring.ts';
import { chatFeed } from '../../../src/software/screens/site-chat.ts';
import type { ChatMessage, PhotoItem } from '../../../src/world/records/company.ts';
import { feedOf, remark } from '../remarks.ts';

/**
 * Ids start at 1 and rise with age, the last remark being the newest, while change receives the
 * index from 0.
 */
const remarks = (count: number, change: (i: number) => Partial<PhotoItem> = () => ({})) =>
  Array.from({ length: count }, (_, i) => remark(i + 1, change(i)));

function contextOf(key: string, items: PhotoItem[] = [], change: Partial<ScreenContext> = {}): ScreenContext {
  const context = sampleOf('middle', 'mobile', key);
  // The month is fixed at 10 so that remarks can be placed before or in the present month. The
  // change comes last and may replace any of this, even G as a whole.
  return { ...context, p: { ...context.p, month: 10 }, G: { ...context.G, ph: feedOf(items) }, ...change };
}

const shown = (tab: string, context: ScreenContext): string => {
  // Sets only the tab; a floor chosen by the test before the call stays in force.
  screenFilters.mon = tab;
  return monitoringMarkup(context).text;
};
const countOf = (text: string, part: string | RegExp) => text.split(part).length - 1;

afterEach(() => {
  Object.assign(screenFilters, { mon: 'chat', floor: null });
});

// The phone

test('without a feed every look stands, empty', () => {
  const words = ['Здесь пока тихо', 'Фото пока нет', 'Замечаний пока нет', 'стройконтроль ещё не обходил этажи'];
  // The index ties each product to the words at the same place in the list above.
  for (const [i, key] of ['chat', 'foto', 'kontur', 'orvix'].entries()) {
    const text = shown('app', { ...contextOf(key), G: {} });
    expect(text).toContain(words[i]);
    expect(text).not.toMatch(/undefined|NaN/);
  }
});

test('a tab that nobody knows is the chat', () => {
  // "constructor" exists on every plain object, so a simple lookup by name would find something
  // that is no tab.
  expect(shown('constructor', contextOf('orvix'))).toBe(shown('chat', contextOf('orvix')));
});

test('the tab of remarks counts what is not fixed', () => {
  // Returns the number on the tab, or undefined if there is none. Disputed remarks still count,
  // and with everything fixed the number vanishes instead of showing 0.
  const badge = (st: PhotoItem['st'][]) =>
    shown(
      'chat',
      contextOf(
        'kontur',
        remarks(st.length, (i) => ({ st: st[i] })),
      ),
    ).match(/Замечания <b>(\d+)/)?.[1];
  expect([badge(['open', 'disp', 'done']), badge(['done', 'done'])]).toEqual(['2', undefined]);
});

test('the photo app shows the last dozen by month, newest first, and counts them all', () => {
  // Thirteen remarks, ten of month 4 and three of month 7. The twelve newest are shown, so month 7
  // has 3 and month 4 only 9, while the total still says 13.
  const text = shown(
    'app',
    contextOf(
      'foto',
      remarks(13, (i) => ({ m: i < 10 ? 4 : 7 })),
    ),
  );
  expect([...text.matchAll(/№ (\d+)/g)].map(([, number]) => Number(number))).toEqual([
    ...[2013, 2012, 2011, 2010, 2009, 2008, 2007, 2006, 2005, 2004, 2003, 2002],
  ]);
  expect([...text.matchAll(/<\/b>(\d+)<\/div>/g)].map(([, count]) => count)).toEqual(['3', '9']);
  expect(text).toContain('13 фото');
});

// Messages

test.each([
  [{ who: 'me', text: 'Да' }, /class="c1-msg me"[^>]*>Да</],
  [{ who: 'gp', text: 'Да' }, /<b>Прораб ГП<\/b>Да</],
  [{ who: 'gp', name: 'Технадзор', text: 'Да', time: '9:05' }, /<b>Технадзор<\/b>Да<small>9:05</],
  [{ who: 'tech', text: 'Внесено' }, /class="c1-tech"[^>]*>Внесено</],
  [['', 'Да'], /<b>Прораб ГП<\/b>Да</],
  ['Нет связи', /class="c1-sys"[^>]*>Нет связи</],
  [null, /class="c1-sys"[^>]*><\/div>/],
  [
    { who: 'gp', text: '<img src=x>', photo: { seed: 7, kind: '"><b>' } },
    /data-kind="&quot;&gt;&lt;b&gt;".*&lt;img src=x&gt;/,
  ],
])('the message %j is shown', (message, expected) => {
  // Besides objects the feed takes a pair of sender and text, a bare string and null. An empty
  // sender gets the default name, and null gives an empty system line. In the last row both the
  // text and the kind of the photo must arrive escaped.
  expect(chatFeed([message]).text).toMatch(expected);
});

test('a marked message brings a photo of a defect, always the same', () => {
  // The message has no photo of its own: kind and seed have to come from its text. A second
  // rendering below gives the same result, so no chance is involved.
  const text = chatFeed([{ who: 'gp', text: '[ФОТО] Трещина' }]).text;
  expect(text).toMatch(/data-seed="\d{2,}" data-kind="crack".*Трещина/s);
  expect(text).not.toContain('[ФОТО]');
  expect(text).toBe(chatFeed([{ who: 'gp', text: '[ФОТО] Трещина' }]).text);
});

test.each(languages.map(({ id }) => id))('in %s a repair is photographed where its defect was', (language) => {
  // Gives seed, kind and mended mark for each photo, the mark being empty for the defect and 1 for
  // its repair.
  const photosOf = (messages: readonly ChatMessage[]) =>
    [...chatFeed(messages).text.matchAll(/data-seed="(\d+)" data-kind="(\w+)".*?data-mended="(1?)"/g)].map((photo) =>
      photo.slice(1),
    );
  inLanguage(language, () => {
    const random = makeRng(7);
    const house = { stage: translate('Фасад'), mobile: 'orvix', defect: 'Непрокрас фасада', photoSeed: 4711 };
    const reports = Array.from({ length: 40 }, () => chatBurst(random, house));
    // A photo after the first message is taken as that of the repair. If none of the forty reports
    // had one, the empty list would fail the checks below.
    const repaired = reports.find((report) => report.some(({ photo }, i) => photo && i > 0)) ?? [];
    // Whatever the player speaks by now.
    for (const { id } of languages) {
      // The report was written in one language and is read in each of the others, so the photo
      // must not change with the language now in use.
      expect(inLanguage(id, () => photosOf(repaired))).toEqual([
        ['4711', 'facade_paint', ''],
        ['4711', 'facade_paint', '1'],
      ]);
    }
    // The oldest messages leave the chat one by one.
    expect(photosOf(repaired.slice(1))).toEqual([[expect.any(String), 'facade_panels', '1']]);
  });
});

// Remarks

test('lists show what has been fixed as it is now; the photo app keeps its photos as they were taken', () => {
  // The newest stand first, so the fixed remark with id 1 comes last in each list.
  const items = remarks(3, (i) => ({ fl: 2, st: (['done', 'open', 'disp'] as const)[i] }));
  const mended = (key: string) =>
    [...shown('app', contextOf(key, items)).matchAll(/data-mended="(1?)"/g)].map(([, isMended]) => isMended);
  expect([mended('foto'), mended('kontur'), mended('orvix')]).toEqual([
    ['', '', ''],
    ['', '', '1'],
    ['', '', '1'],
  ]);
});

test('the dashboard filters by floor only if it has a plan, and only by floors with remarks', () => {
  // Two remarks on each of nine floors.
  const items = remarks(18, (i) => ({ fl: 1 + (i % 9) }));
  const rows = (floor: number | null, feat?: string[]) => {
    screenFilters.floor = floor;
    const text = shown('app', contextOf('kontur', items, feat && { feat: { mobile: feat } }));
    // Returns the number of rows and of floor chips. Twelve of the eighteen rows are shown at
    // most; floor 4 leaves 2. Floor 12 has no remarks and counts as no choice, and without the
    // plan there are no chips and floor 4 is ignored.
    return [countOf(text, 'class="p3-row"'), countOf(text, 'data-dsh-f="floor:')];
  };
  // Nine floors: seven chips, and one for all.
  expect([rows(null), rows(4), rows(12), rows(4, ['photos'])]).toEqual([
    ...[
      [12, 8],
      [2, 8],
      [12, 8],
      [12, 0],
    ],
  ]);
});

test('pins stand in their flats and carry the numbers of the list', () => {
  // Two remarks share floor 2, and flat 99 does not belong there: its pin must still land on the
  // plan.
  const items = [
    remark(5, { fl: 2, kv: 7, x: 0.7, y: 0.5 }),
    remark(6, { fl: 2, kv: 99, x: 0.2 }),
    remark(7, { fl: 9, kv: 33 }),
  ];
  screenFilters.floor = 2;
  const text = shown('app', contextOf('orvix', items));
  const places = [...text.matchAll(/class="pin \w+".*?left:([\d.]+)%;top:([\d.]+)px">(\d)/g)];
  expect(places.map((place) => place.slice(1))).toEqual([
    ['57.5', '34', '1'],
    ['85', '34', '2'],
  ]);
  // The list starts with the newest, so its numbers run backwards, yet remark 6 is number 2 on
  // both plan and list.
  expect([...text.matchAll(/class="pnum \w+">(\d)/g)].map(([, number]) => number)).toEqual(['2', '1']);
  // A floor without remarks gives way to that of the newest.
  screenFilters.floor = 5;
  expect(shown('app', contextOf('orvix', items))).toContain('План 9 этажа');
});

test.each([
  [4, 'warn', 'good'],
  [5, 'bad', 'warn'],
])('%i open remarks make the tile %s and the advice %s', (open, tile, advice) => {
  const text = shown('app', contextOf('orvix', remarks(open)));
  // The step from 4 to 5 open remarks moves both the tile and the advice, each by one degree.
  expect(text).toMatch(new RegExp(`dsh-kpi ${tile}"><span>Открыто</span><b>${open}<`));
  expect(text).toContain(`dsh-hint ${advice}`);
});

test('what was found before the frame has no flat, in any look', () => {
  const items = [remark(1, { fl: 1, kv: 2, m: 3 }), remark(2, { fl: 1, kv: 2, m: 9 })];
  // The frame begins in month 5. Both remarks name floor 1 and flat 2, but that of month 3 came
  // before any floor stood and must be placed below ground.
  const kspFact = { Монолит: { a: 5 } };
  for (const key of ['foto', 'kontur', 'orvix']) {
    const early = contextOf(key, items.slice(0, 1));
    const text = shown('app', { ...early, G: { ...early.G, kspFact } });
    expect(text, key).toContain('подземная');
    expect(text, key).not.toMatch(/эт\.\s1|кв\.|Этаж 1|<\/div>\s*0/);
    // With the remark of month 9 added, floor 1 has to appear, so the floor is hidden per remark
    // and not for the whole list.
    const later = contextOf(key, items);
    expect(shown('app', { ...later, G: { ...later.G, kspFact } }), key).toMatch(/эт\.\s1/);
  }
});

test('without a connection the queue is that of the month, five at most', () => {
  const offline = (count: number, feat?: string[]) => {
    const context = contextOf(
      'orvix',
      remarks(count, () => ({ m: 10 })),
      feat && { feat: { mobile: feat } },
    );
    // The feed is built anew by contextOf on each call, so changing it here does not reach other
    // tests.
    Object.assign(context.G.ph ?? {}, { offline: true });
    return shown('app', context).match(/x-live off">([^<]+)/)?.[1];
  };
  // The queue never shows less than 1 or more than 5, and without the feature for it only the lost
  // connection is named.
  expect([offline(0), offline(6), offline(6, ['photos'])]).toEqual([
    'офлайн · 1 в очереди',
    'офлайн · 5 в очереди',
    'нет связи',
  ]);
});

test('the schedule line speaks of floors once one stands', () => {
  const line = (moment: 'early' | 'middle') =>
    monitoringMarkup(sampleOf(moment, 'mobile', 'orvix', { tools: { ksp: 'orvix' } })).text.match(
      /x-fact">(.*?)<\/div>/,
    )?.[1];
  // The line below renders without shown, so the tab has to be chosen by hand.
  screenFilters.mon = 'app';
  expect(line('early')).toContain('этажей пока нет');
  expect(line('middle')).toMatch(/стоит <b>\d+ из \d+<\/b>/);
});
