/*
 * Checks the figures of quality control and the screens built on them. contextOf combines a sample
 * project with a feed of remarks and an empty history; qualityFigures derives due dates, rating,
 * share of fixes, checklist and history from it, and qualityMarkup shows them for each product.
 * Most tests vary one or two project fields and compare plain numbers. The filter in screenFilters
 * is shared with the markup, so it is set before rendering and reset after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { sampleOf } from '../../../look/software/sample-context.ts';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { stageNames, stageOf } from '../../../src/sim/stages.ts';
import type { ScreenContext } from '../../../src/software/kit/context.ts';
import { screenFilters } from '../../../src/software/kit/frame.ts';
import { qualityMarkup } from '../../../src/software/screens/quality.ts';
import {
  QC_STAGES,
  qualityFigures,
  qualityStage,
  STAGE_CHECKLISTS,
} from '../../../src/software/screens/quality-figures.ts';
import type { PhotoItem } from '../../../src/world/records/company.ts';
import { feedOf, remark } from '../remarks.ts';

const item = (id: number, m: number, st: PhotoItem['st'] = 'open'): PhotoItem => remark(id, { m, st });

function contextOf(key: string, items: PhotoItem[] = [], change: Partial<Project> = {}): ScreenContext {
  const context = sampleOf('middle', 'qc', key);
  // The empty history makes the figures rebuild it from the remarks, unless a test supplies its
  // own.
  return { ...context, p: { ...context.p, ...change }, G: { ...context.G, ph: feedOf(items) }, qc: { hist: [] } };
}

afterEach(() => {
  screenFilters.qc = 'all';
});

test('a remark falls due in the month after it was found, and a disputed one never does', () => {
  const items = [item(1, 5), item(2, 5, 'disp'), item(3, 6), item(4, 5, 'done')];
  const overdue = (month: number) => {
    const figures = qualityFigures(contextOf('kontur', items, { month }));
    return figures.items.filter(figures.overdue).map(({ id }) => id);
  };
  // A remark of month 5 may stay open through month 6 and is overdue from month 7, one of month 6
  // from month 8. Fixed and disputed ones never appear.
  expect([overdue(6), overdue(7), overdue(8)]).toEqual([[], [1], [1, 3]]);
});

// With nothing found there is no share of disputes to compute, and the rating stays at 4.8. If
// every defect found is disputed, it drops to 1.
test.each<[Partial<Project>, number, number]>([
  [{ foundDefects: 0, disputed: 0 }, 0, 4.8],
  [{ foundDefects: 10, disputed: 2 }, 3, 3.3],
  [{ foundDefects: 2, disputed: 2 }, 0, 1],
])('the contractor of %o with %i open remarks gets %f', (change, open, rating) => {
  const items = Array.from({ length: open }, (_, i) => item(i, 5));
  // The character is hidden here, so the rating has to come from the counts alone.
  expect(qualityFigures(contextOf('kontur', items, { gpRevealed: false, ...change })).rating).toBeCloseTo(rating);
});

test('a known character decides the rating, however few disputes there are', () => {
  const { gp } = contextOf('kontur').p;
  // Once the character is revealed its own rating applies, and the lack of disputes does not raise
  // it.
  const change = { gpRevealed: true, disputed: 0, gp: { ...gp, trait: 'late' as const } };
  expect(qualityFigures(contextOf('kontur', [], change))).toMatchObject({ rating: 2.8, tr: { rating: 2.8 } });
});

test('a defect counts once, however often it was found, and found or not once it is fixed', () => {
  const known = (foundDefects: number) => {
    // With 18 fixed and 2 hidden the house has 20 defects. 40 finds are cut to 20, and 3 are
    // raised to 18, since what is fixed must be known. The share of fixes is taken from that
    // number and so cannot pass 1.
    const { known, fixPct } = qualityFigures(
      contextOf('kontur', [], { foundDefects, fixedDefects: 18, hiddenDefects: 2 }),
    );
    return [known, fixPct];
  };
  expect([known(40), known(19), known(3)]).toEqual([
    [20, 0.9],
    [19, 18 / 19],
    [18, 1],
  ]);
});

test('each stage has its checklist, and rounds tick it off', () => {
  // The comparison covers the order too, so the checklists must be written in the order of the
  // stages.
  expect(Object.keys(STAGE_CHECKLISTS)).toEqual([...QC_STAGES]);
  const points = Object.values(STAGE_CHECKLISTS).flat();
  // A point may stand in only one checklist; repeated ones are listed by their text.
  expect(points.filter((point, i) => points.indexOf(point) !== i)).toEqual([]);
  // Puts the first letters of the states side by side, so that a whole checklist can be compared
  // as one word.
  const marks = (change: Partial<Project>, items: PhotoItem[] = []) =>
    qualityFigures(contextOf('kontur', items, change))
      .chk.map(({ st }) => st[0])
      .join('');
  const punch = [0, 1, 2, 3].map((punchMonths) => marks({ phase: 'punch', punchMonths }));
  // The months of the phase tick off 0, 1, 3 and then all 4 points, not one a month.
  expect(punch).toEqual(['wwww', 'owww', 'ooow', 'oooo']);
  const news = [item(1, 9)];
  // An open remark of the present month marks the first point not yet ticked. With all points
  // ticked there is nothing left to mark, and a fixed remark marks nothing.
  expect(marks({ phase: 'punch', punchMonths: 1, month: 9 }, news)).toBe('obww');
  expect(marks({ phase: 'punch', punchMonths: 3, month: 9 }, news)).toBe('oooo');
  expect(marks({ phase: 'punch', punchMonths: 1, month: 9 }, [item(1, 9, 'done')])).toBe('owww');
});

test('the stage is found behind the number of a queue, in every language', () => {
  // Two queues put a number before the stage's name, which has to be removed before the name can
  // be recognised.
  const context = sampleOf('middle', 'qc', 'kontur', { queues: 2 });
  const found = languages.map(({ id }) =>
    inLanguage(id, () => qualityStage({ ...context, stage: stageOf(context.p).stage ?? '' })),
  );
  // A set of one name means that every language led to the same stage.
  expect(new Set(found)).toEqual(new Set([stageNames[stageOf(context.p).i]]));
  expect(qualityStage({ ...context, p: { ...context.p, phase: 'occupancy' } })).toBe('Заселение');
});

test('the history is what was noted, or what the remarks tell', () => {
  const context = contextOf('orvix', [item(1, 9), item(2, 9, 'done'), item(3, 2)], { month: 10 });
  // Eight months are shown, ending with the present one, so the remark of month 2 falls outside.
  // Month 9 counts two found, one of them fixed, and quiet months appear with zeros.
  expect(qualityFigures(context).hist.map(({ m, found, fixed }) => [m, found, fixed])).toEqual([
    ...[3, 4, 5, 6, 7, 8].map((m) => [m, 0, 0]),
    [9, 2, 1],
    [10, 0, 0],
  ]);
  // Twelve noted months are cut to the last eight. The highest has 6 finds and sets the full
  // height, so the months with 3 stand at 50%.
  const hist = Array.from({ length: 12 }, (_, m) => ({ m, found: m === 11 ? 6 : 3, fixed: 1, disp: 0 }));
  expect(qualityFigures({ ...context, qc: { hist } }).hist).toEqual(hist.slice(-8));
  expect(qualityMarkup({ ...context, qc: { hist } }).text).toContain('height:50%');
});

test.each([
  [1, '1–2'],
  [3, '2–5'],
  [10, '7–14'],
])('with %i hidden defects the forecast is %s', (hiddenDefects, range) => {
  // The forecast gives a range around the hidden number, not the number itself: 3 lies within 2–5.
  expect(qualityMarkup(contextOf('orvix', [], { hiddenDefects })).text).toContain(`: ${range}<`);
});

test('an overdue remark colours its row, the first tile and the advice', () => {
  // Found in month 2 and still open in month 9, the remark is long past its due month.
  const { text } = qualityMarkup(contextOf('orvix', [item(1, 2)], { month: 9 }));
  expect(text).toContain('p3-row q4r od');
  expect(text).toMatch(/dsh-kpi bad"><span>Открыто/);
  expect(text).toContain('1 предписание просрочено: ГП «Гарант» тянет.');
});

test('without remarks each look says so', () => {
  const words = ['замечаний не записано', 'Замечаний пока нет', 'Пусто', 'дом чистый или обход ещё не начался'];
  const looks = ['none', 'sam', 'kontur', 'orvix'].map((key) => qualityMarkup(contextOf(key)).text);
  for (const [i, look] of looks.entries()) expect(look).toContain(words[i]);
  screenFilters.qc = 'disp';
  // The only remark is open, not disputed, so the filter leaves nothing although the feed is not
  // empty.
  expect(qualityMarkup(contextOf('kontur', [item(1, 2)])).text).toContain('Пусто');
});

test('German nouns keep their capital inside a line', () => {
  // The defect is stored in Russian and translated while rendering, so the same context can be
  // shown in both languages. Inside a line English starts it with a small letter, but a German
  // noun must not lose its capital.
  const context = inLanguage('de', () => contextOf('none', [remark(1, { d: 'Трещина в стяжке' })]));
  expect(inLanguage('de', () => qualityMarkup(context).text)).toContain('Riss im Estrich');
  expect(inLanguage('en', () => qualityMarkup(context).text)).toContain('cracked floor topping');
});
