/*
 * Checks what residents say about a finished house by running residentReviews over many seeds and
 * gathering the texts, stars, tones and signatures that come out. The house helper builds a level
 * house and applies one change, so a text that appears or disappears can be put down to that
 * change. Fixed cases compare the gathered texts with the entries of reviewTexts, while a
 * generated series of houses checks the rules that hold whatever the house is like. The last tests
 * cover signatures, translations and the single quote that rivalReview takes for the news.
 */
import { expect, test } from 'vitest';
import { sum } from '../../../src/base/numbers.ts';
import { makeRng } from '../../../src/base/random.ts';
import { inLanguage } from '../../../src/i18n/language.ts';
import { facadeOptions, shapeOptions } from '../../../src/sim/project/design-options.ts';
import type { Location, Plan } from '../../../src/sim/records/plan.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { houseRating } from '../../../src/world/releases/house-score.ts';
import { reviewTexts } from '../../../src/world/releases/review-texts.ts';
import { residentReviews, rivalReview } from '../../../src/world/releases/reviews.ts';
import { plainPlot } from '../../sim/sample-house.ts';
import { finishedHouse } from './finished-house.ts';

/**
 * The two extra keys are taken out before the rest reaches finishedHouse: loc goes into the plot,
 * design is merged into the plan, and what remains overrides fields of the project.
 */
type Change = Partial<Project> & { loc?: Location; design?: Partial<Plan> };

/** As its residents see it: level scales, so that nothing but the change stands out. */
function house({ loc = 'ordinary', design, ...change }: Change = {}): Project {
  const stats = { q: 50, p: 50, c: 50, t: 50, d: 50 };
  // The change is spread last, so its fields replace the defaults whole. A case that gives stats
  // must therefore give all five scales, not just the one it is about.
  const found = finishedHouse({ stats, lateDefects: 0, overdue: 0, claims: 0, courts: 0, ...change });
  found.plot = plainPlot({ loc });
  // Without a design this changes nothing, since Object.assign skips undefined.
  Object.assign(found.plan, design);
  return found;
}

/**
 * Which texts turn up depends on the seed, so one run proves little about what can be said. Sixty
 * seeds, from 0 to 59 × 977 = 57643, make it likely that each fitting text shows up at least once.
 */
const seeds = Array.from({ length: 60 }, (_, i) => i * 977);
const reviewsOf = (project: Project) => seeds.map((seed) => inLanguage('ru', () => residentReviews(project, seed)));
const textsOf = (project: Project) => new Set(reviewsOf(project).flatMap((reviews) => reviews.map(({ text }) => text)));
/**
 * Whole strings are compared, so a text with a placeholder matches only once its value has been
 * filled in, as the veryLate check below does by hand.
 */
const isOneOf = (texts: readonly string[], said: Set<string>) => texts.some((text) => said.has(text));

test('nobody complains about a house without a fault', () => {
  const flawless = house({ loc: 'park' });
  for (const reviews of reviewsOf(flawless)) {
    expect(reviews).toHaveLength(5);
    // Comparing with an empty list, rather than checking a count, makes a failure print the
    // complaint itself.
    expect(reviews.filter(({ tone }) => tone === 'bad')).toEqual([]);
    expect(reviews.every(({ stars }) => stars >= 4)).toBe(true);
  }
  expect(isOneOf(reviewTexts.park, textsOf(flawless))).toBe(true);
});

test('the worst is told first, with one star', () => {
  const ruined = house({
    lateDefects: 9,
    overdue: 5,
    courts: 2,
    claims: 4,
    stats: { q: 50, p: 20, c: 20, t: 80, d: 80 },
  });
  // Pins the house below 2.5, the same bound under which the test over many houses no longer asks
  // the stars to average out to the rating.
  expect(houseRating(ruined)).toBeLessThan(2.5);
  for (const reviews of reviewsOf(ruined)) {
    const complaints = reviews.filter(({ tone }) => tone === 'bad');
    expect(complaints).toHaveLength(4);
    expect(complaints.filter(({ stars }) => stars === 1).length).toBeGreaterThanOrEqual(3);
  }
  // The placeholder takes the months of delay, here the 5 given as overdue.
  expect(textsOf(ruined)).toContain(reviewTexts.veryLate[0].replace('{0}', '5'));
});

test('one defect goes unmentioned, one month of delay does not', () => {
  // A single late defect falls between noDefects and fewDefects, so no text about defects may
  // appear. A single month of delay is already too much for onTime and too little for veryLate,
  // which leaves monthLate.
  const said = textsOf(house({ lateDefects: 1, overdue: 1 }));
  const { manyDefects, fewDefects, noDefects, veryLate, onTime, monthLate } = reviewTexts;
  expect(isOneOf([...manyDefects, ...fewDefects, ...noDefects, ...veryLate, ...onTime], said)).toBe(false);
  expect(isOneOf(monthLate, said)).toBe(true);
});

const { modest, panel, plainBusiness, plain, twoTone, handsome } = reviewTexts;

const beauty = (style: string): Change => ({ stats: { q: 50, p: 80, c: 50, t: 50, d: 50 }, design: { style } });

// Each row gives a change, texts of which at least one must appear over all seeds, and texts of
// which none may. The first two rows differ in the class alone: the same panels give a modest
// remark in the sample's own class and a panel complaint in a business house. The last two do the
// same for paper handover, which turns from paperHandover to lostPapers once 3 late defects and 2
// months of delay join it.
test.each<[string, Change, readonly string[], readonly string[]]>([
  ['panels are a remark in a simple house', { overdue: 2, design: { style: 'panel' } }, modest, panel],
  ['and a complaint in an expensive one', { overdue: 2, design: { style: 'panel', cls: 'business' } }, panel, modest],
  [
    'so is an ugly business house',
    { overdue: 2, stats: { q: 60, p: 20, c: 60, t: 60, d: 60 }, design: { cls: 'business', style: 'lamella' } },
    plainBusiness,
    plain,
  ],
  ['a beauty is praised for its two colours', beauty('duo'), twoTone, modest],
  ['unless it has only one', beauty('clinker'), handsome.slice(0, 1), twoTone.slice(0, 1)],
  ['glass is noticed even where it is no beauty', { design: { style: 'glass' } }, reviewTexts.glass, handsome],
  ['paper is forgiven', { tools: { handover: 'paper' } } as Change, reviewTexts.paperHandover, reviewTexts.lostPapers],
  [
    'until it hides defects',
    { overdue: 2, lateDefects: 3, tools: { handover: 'paper' } } as Change,
    reviewTexts.lostPapers,
    reviewTexts.paperHandover,
  ],
])('%s', (_, change, expected, unexpected) => {
  const said = textsOf(house(change));
  expect(isOneOf(expected, said)).toBe(true);
  expect(isOneOf(unexpected, said)).toBe(false);
});

/** Houses of every kind, from flawless to hopeless. */
function* manyHouses(): Generator<Project> {
  // The fixed seed makes the 300 houses the same in every run, so a failure can be repeated. The
  // draws follow the order of the fields below, and moving a field changes all the houses.
  const rng = makeRng(5);
  const locations: Location[] = ['metro', 'park', 'ordinary', 'industry'];
  for (let i = 0; i < 300; i++) {
    // Every call draws afresh, so the five scales of a house are independent of each other.
    const scale = () => rng.int(20, 90);
    yield house({
      loc: rng.pick(locations),
      lateDefects: rng.int(0, 8),
      overdue: rng.int(0, 5),
      claims: rng.int(0, 4),
      courts: rng.int(0, 1),
      punchFixed: rng.int(0, 12),
      stats: { q: scale(), p: scale(), c: scale(), t: scale(), d: scale() },
      design: {
        cls: rng.pick(['comfort', 'business']),
        style: rng.pick(Object.keys(facadeOptions)),
        arch: rng.pick(Object.keys(shapeOptions)),
      },
    });
  }
}

test('whatever the house, five people at most say different things, and their stars add up to its rating', () => {
  for (const project of manyHouses()) {
    const reviews = residentReviews(project, 17);
    const stars = reviews.map((review) => review.stars);
    // A set drops duplicates, so equal sizes mean that no text is said twice; the next line asks
    // the same of the signatures.
    expect(new Set(reviews.map(({ text }) => text)).size).toBe(reviews.length);
    expect(new Set(reviews.map(({ name }) => name)).size).toBe(reviews.length);
    expect(reviews.length).toBeLessThanOrEqual(5);
    expect(stars.every((one) => Number.isInteger(one) && one >= 1 && one <= 5)).toBe(true);
    // A hopeless house still has its praise, with four stars at least.
    const rating = houseRating(project);
    // Below 2.5 the average cannot follow the rating: four reviews with one star and one with four
    // stars already give 8 / 5 = 1.6. Above it, whole stars can still miss the rating a little,
    // hence the tolerance. An empty list would give NaN and fail here.
    if (rating >= 2.5) expect(Math.abs(sum(stars) / stars.length - rating)).toBeLessThan(0.55);
    // The same house and seed must give the same reviews, or the words of the residents would
    // change between two looks at them.
    expect(residentReviews(project, 17)).toEqual(reviews);
  }
});

test('people sign with the same flat in every house that has it', () => {
  // Collects every signature seen over all seeds. Sorting makes two collections comparable
  // whatever the order in which the signers turned up.
  const signers = (flats?: Project['flats']) =>
    [...new Set(reviewsOf(house({ flats })).flatMap((reviews) => reviews.map(({ name }) => name)))].sort();
  // The flats are empty objects, so nothing but their number can influence the signatures.
  const flatsOf = (count: number) => Array.from({ length: count }, () => ({})) as Project['flats'];
  const everywhere = signers();
  expect(everywhere).toHaveLength(10);
  expect(everywhere).toEqual(expect.arrayContaining(['Марина, кв. 47', 'Светлана, кв. 8']));
  // The highest flat checked above is 47, which a house of 64 still has, so nobody has to move. In
  // a house of 36 that signer gets flat 11, which is 47 − 36, and the filter leaves just this one
  // changed signature.
  expect(signers(flatsOf(64))).toEqual(everywhere);
  // The lowest house has nine floors of four flats.
  expect(signers(flatsOf(36)).filter((name) => !everywhere.includes(name))).toEqual(['Марина, кв. 11']);
});

test('the same people say the same in every language', () => {
  const project = house({ lateDefects: 5, overdue: 3 });
  const russian = inLanguage('ru', () => residentReviews(project, 17));
  for (const language of ['en', 'zh', 'de', 'ja'] as const) {
    const translated = inLanguage(language, () => residentReviews(project, 17));
    // Stars and tones must agree review by review. The texts are left out of this comparison
    // because they differ by language.
    expect(translated.map(({ stars, tone }) => [stars, tone])).toEqual(russian.map(({ stars, tone }) => [stars, tone]));
    // A Cyrillic letter would betray a text or a name left untranslated, and an opening brace a
    // placeholder that was never filled.
    expect(translated.map(({ text, name }) => text + name).join()).not.toMatch(/[а-яё{]/i);
  }
});

test("the news quote a rival's house after one draw of the month's generator", () => {
  const project = house();
  // Two generators with the same seed run in step: one is handed to rivalReview, the other replays
  // what it should have drawn.
  const [month, reference] = [makeRng(3), makeRng(3)];
  const quote = rivalReview(project, month);
  const seed = Math.floor(reference() * 1_000_000);
  expect(quote).toEqual(residentReviews(project, seed)[0]);
  // The next numbers agree only if the quote took exactly one draw. A second one would shift every
  // later event of the month.
  expect(month()).toBe(reference());
});
