/*
 * Writes the articles of the game in five languages and searches the texts for signs of careless
 * assembly. The table of articles holds functions, which the language tests call inside inLanguage
 * with worlds of different seeds and months, passing the results to faultsOf. The tests after that
 * leave the default language, Russian, in place unless they switch it, and check single rules:
 * amounts of money, grammatical gender, who is quoted and which wording a score selects.
 */
import { describe, expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../../src/i18n/language.ts';
import { markers } from '../../../src/i18n/markers.ts';
import { translate } from '../../../src/i18n/translate.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import {
  houseHandedOverNews,
  plotWonArticle,
  poachingArticle,
  rivalBankruptNews,
  rivalDealNews,
  staffLeftNews,
  tailSoldNews,
} from '../../../src/world/news/company-articles.ts';
import {
  centralBankNews,
  cycleForecastNews,
  cycleSwitchNews,
  lumoraReleaseNews,
  marketOpeningNews,
  referenceProject,
} from '../../../src/world/news/market-articles.ts';
import {
  regAnnouncedNews,
  regInForceNews,
  regReachesYouNews,
  regWarningNews,
} from '../../../src/world/news/norm-articles.ts';
import type { Article } from '../../../src/world/records/news.ts';
import type { MarketPhase, World } from '../../../src/world/records/world.ts';
import { cityName, countryName } from '../../../src/world/tables/cities.ts';
import { marketEvents, marketPhases } from '../../../src/world/tables/economy.ts';
import { regulationTable } from '../../../src/world/tables/norms.ts';
import { sampleHouse } from '../../sim/sample-house.ts';
import { sampleWorld } from '../company/sample-company.ts';

/**
 * A function and not a constant, because translate answers in the language set at the time of the
 * call. A value made while the module loads would carry Russian names into the other languages.
 */
const rival = () => ({ id: 'boutique', name: translate('Береста'), full: translate('«Береста Групп»') });
const deal = () => ({ plot: '17', city: cityName('novo'), price: 120 });
const phases: readonly MarketPhase[] = ['norm', 'boom', 'crisis'];
const usual = referenceProject();
/**
 * The usual project has no name and this one has, so articles can be tried both with and without a
 * house to mention.
 */
const example = { ...usual, jk: 'Morva 1' };

/** Every kind of article in every situation. All names are in the language at hand. */
const articles: Record<string, (world: World) => Partial<Article>[]> = {
  'the market opens': (world) => [marketOpeningNews(world, countryName(), '21', '58', [rival().full, 'Morva'])],
  'a phase is forecast': (world) =>
    phases.flatMap((now) => {
      // The forecast receives only the coming phase and takes the present one from the world, so
      // it has to be set before each call. Three phases by three give nine articles.
      world.marketCycle = { phase: now, since: 0, until: 9, next: null };
      return phases.map((next) => cycleForecastNews(world, next, 6));
    }),
  'a phase begins': (world) => phases.map((phase) => cycleSwitchNews(world, phase, marketPhases[phase], example)),
  'terms change': (world) =>
    marketEvents.flatMap((event) => [
      centralBankNews(world, event, usual, 0.115, false),
      centralBankNews(world, event, example, 0.115, true),
    ]),
  'a norm': (world) =>
    regulationTable.flatMap((norm) => [
      regAnnouncedNews(world, norm, 6, '1 / 2'),
      regReachesYouNews(world, norm, 6, '1 / 2'),
      regWarningNews(world, norm, 2 / 3, '1'),
      regInForceNews(world, norm, true, '1'),
      regInForceNews(world, norm, false, '1'),
    ]),
  'a product': (world) => [lumoraReleaseNews(world, 'Lumora AI', 9, 8), lumoraReleaseNews(world, 'Lumora AI', 9, 9)],
  'a rival takes a plot': (world) => [
    rivalDealNews(world, rival(), deal(), { jk: 'Morva 2', queues: 1 }),
    rivalDealNews(world, rival(), deal(), { jk: 'Morva 2', queues: 3 }),
    rivalDealNews(world, rival(), deal(), { finishing: 'Morva 1' }),
  ],
  'a rival fails': (world) => [
    rivalBankruptNews(world, rival(), 'Morva 1'),
    rivalBankruptNews(world, rival(), 'Morva 1', 'Morva 3', '9'),
  ],
  people: (world) => [
    staffLeftNews(world, rival(), { id: 's1', name: translate('Анна'), lvl: 3 }, '1'),
    poachingArticle(world, true, 'Morva', translate('Анна'), rival().full, 12),
    poachingArticle(world, false, 'Morva', translate('Анна'), rival().full, 2),
  ],
  'a purchase': (world) => [plotWonArticle(world, 'Morva', '', cityName('novo')), plotWonArticle(world, 'Morva', '')],
  'a handover': (world) => [
    ...[8, 6, 4].map((score) =>
      houseHandedOverNews(world, 'Morva', 'Morva 1', cityName('novo'), { score, profit: 50 - score * 10, months: 27 }),
    ),
    tailSoldNews(world, 'Morva 1', 34, false),
    tailSoldNews(world, 'Morva 1', 34, true),
  ],
};

const languages: readonly Lang[] = ['ru', 'en', 'zh', 'de', 'ja'];

/** What gives away a text that was put together badly. */
const slips: Record<string, RegExp> = {
  'an empty place': /[{}]|undefined|null|NaN/,
  'a gap too many': /^\s|\s$|\s{2}|\s[.,:;]|[。，、：」”] /,
  'a stop too many': /[.。]{2}|。[，、]/,
  'no gap between sentences': /[\p{Ll}»“"][.!?][\p{Lu}«„]/u,
};

function faultsOf(article: Partial<Article>, language: Lang): string[] {
  const { body, impact } = article;
  // Both fields are required here although the type makes them optional. The early return reports
  // the whole article, since there is no text to search.
  if (!body || !impact) return [`body or impact is missing: ${JSON.stringify(article)}`];
  return Object.values(article).flatMap((text) => [
    ...Object.entries(slips).flatMap(([slip, pattern]) => (pattern.test(text) ? [`${slip}: ${text}`] : [])),
    ...(language !== 'ru' && /[а-яё]/i.test(text) ? [`Russian words: ${text}`] : []),
  ]);
}

/** Enough to meet every wording. */
const editions = Array.from({ length: 24 }, (_, i) => ({ seed: i, month: i }));

describe.each(languages)('%s', (language) => {
  test.each(Object.entries(articles))('%s', (_, write) => {
    inLanguage(language, () => {
      const all = editions.flatMap((edition) => write(sampleWorld({ company: 'Morva' }, edition)));
      // Faults are gathered over all editions before the comparison, so a failure lists every bad
      // text at once.
      expect(all.flatMap((article) => faultsOf(article, language))).toEqual([]);
    });
  });

  test('the price of a plot is read from its headline', () => {
    // Keyed by Lang, so a new language does not pass the type check until its headline is added.
    // The number is grouped differently from one language to another, and the reader has to cope
    // with each form.
    const bought: Record<Lang, string> = {
      ru: 'Morva купила участок 17 за 1 240 млн Ŧ',
      en: 'Morva has bought plot 17 for Ŧ1,240M',
      zh: 'Morva买下地块17，地价1,240百万Ŧ',
      de: 'Morva hat das Grundstück 17 für 1.240 Mio. Ŧ gekauft.',
      ja: 'Morvaが用地17を1,240百万Ŧで購入しました。',
    };
    inLanguage(language, () => {
      expect(plotWonArticle(sampleWorld(), 'Morva', bought[language]).body).toMatch(/1[ ,.]240/);
      // A headline without a price must not lead to an invented sum, so the currency sign may not
      // appear.
      expect(plotWonArticle(sampleWorld(), 'Morva', 'Morva').body).not.toContain('Ŧ');
    });
  });

  test('headlines carry the colour of their news', () => {
    inLanguage(language, () => {
      const world = sampleWorld();
      const { text } = rivalDealNews(world, rival(), deal(), { jk: 'Morva 2', queues: 1 });
      expect(text).toMatch(markers.plotSnatched());
      const house = (profit: number) =>
        houseHandedOverNews(world, 'Morva', 'Morva 1', cityName('novo'), { score: 7, profit, months: 20 }).text;
      expect(house(-1)).toMatch(markers.houseWithLoss());
      // A profit of exactly 0 is not a loss.
      expect(house(0)).not.toMatch(markers.houseWithLoss());
    });
  });
});

test('the same event reads the same however often it is told, and another one a month later', () => {
  const tell = (month: number) => {
    // Each telling gets a fresh world, because some of the writers change the one they are given.
    // Only the month differs between the last two, so the wording must depend on it as well as on
    // the seed.
    const world = sampleWorld({}, { month });
    return JSON.stringify(Object.values(articles).map((write) => write(world)));
  };
  expect(tell(20)).toBe(tell(20));
  expect(tell(20)).not.toBe(tell(21));
});

// Sums are rounded to tens: 94 becomes 90, 1204 becomes 1200 and 515 becomes 520. Months are
// rounded to whole ones, 25.4 to 25, but do not go below 12, so 8 becomes 12. The loan does not
// follow the debt drawn so far: 430 is expected with a debt of only 20. A finished house counts as
// no house and gives the default figures.
test.each<[string, Partial<Project> | null, ReturnType<typeof referenceProject>]>([
  ['no house', null, { loan: 300, value: 800, build: 500, months: 24 }],
  ['a finished house', { done: true }, { loan: 300, value: 800, build: 500, months: 24 }],
  [
    'a small house of eight months',
    { jk: 'А', debt: 12, planCost: 60, planValue: 94, buildCost: 45, workMonths: 8 },
    { jk: 'А', loan: 50, value: 90, build: 50, months: 12 },
  ],
  [
    'a house that has not drawn its loan yet',
    { jk: 'Б', debt: 20, planCost: 710, planValue: 1204, buildCost: 515, workMonths: 25.4 },
    { jk: 'Б', loan: 430, value: 1200, build: 520, months: 25 },
  ],
])('money is counted for %s', (_, fields, expected) => {
  // null passes through && unchanged, so the first case really calls the function with null.
  expect(referenceProject(fields && Object.assign(sampleHouse(), fields))).toEqual(expected);
});

test('a change of terms is told in money', () => {
  const world = sampleWorld();
  // The events are picked by position, so reordering marketEvents breaks the expectations below.
  const impactOf = (index: number) =>
    centralBankNews(world, marketEvents[index]!, { ...example, loan: 400 }, 0.12, false).impact;
  // One percentage point on a loan of 400 is 4 a year, or 0.33 a month, and 8 over 24 months. The
  // later lines work the same way: 4% of 800 is 32, and 4% of 500 is 20.
  expect(impactOf(0)).toMatch(/больше на ≈ 0,33 млн Ŧ в месяц, за 24 мес\. стройки ≈ 8 млн Ŧ/);
  expect(impactOf(1)).toMatch(/меньше на ≈ 0,33 млн Ŧ/);
  expect(impactOf(2)).toMatch(/на 4% дороже: для ЖК на 800 млн Ŧ это \+32 млн Ŧ/);
  expect(impactOf(3)).toMatch(/на 4% дешевле: для ЖК на 800 млн Ŧ это −32 млн Ŧ/);
  expect(impactOf(4)).toMatch(/на 4% дороже: при смете 500 млн Ŧ это ещё 20 млн Ŧ/);

  const { impact } = cycleSwitchNews(world, 'crisis', marketPhases.crisis, usual);
  // One point on 300 is 0.25 a month, printed as 0,3, and 3% of 800 is 24.
  expect(impact).toMatch(/кредит \+1 п\.п\., при займе 300 млн Ŧ это ещё 0,3 млн Ŧ .* −3%, то есть минус 24 млн Ŧ/);
});

// The verb has to agree with the person's gender. The second name shows that a first name ending
// in -а is not enough to make it feminine.
test.each([
  ['Мария Белова', 'покинула', 'ответила'],
  ['Никита Белов', 'покинул', 'ответил'],
  ['Павел Белов', 'покинул', 'ответил'],
])('%s: %s, %s', (name, left, answered) => {
  const world = sampleWorld();
  const { body } = staffLeftNews(world, rival(), { id: 's1', name, lvl: 3 }, 'юристы');
  expect(body).toContain(`${name} (юристы, уровень 3) ${left} компанию «Береста»`);
  expect(poachingArticle(world, false, 'Проба', name, 'Олимп', 2).body).toContain(`— ${answered} ${name}.`);
});

test.each([
  ['Береста', 'сказала журналистам Ольга Липницкая'],
  ['Новый квартал', 'сказал журналистам Илья Межников'],
  ['Неизвестные', 'сказал журналистам'],
])('%s speaks through its chief', (name, words) => {
  // The id is the same in all rows, so the chief can only be found through the name. An unknown
  // company still gets its quote, with the masculine verb and no name.
  const company = { id: 'x', name, full: name };
  expect(rivalDealNews(sampleWorld(), company, deal(), { jk: 'А', queues: 1 }).body).toContain(words);
});

// The limits 7.5 and 5.5 belong to the better band, and a tenth less already gives the next
// wording.
test.each([
  [7.5, 'с пустыми блокнотами'],
  [7.4, 'на третьем пункте'],
  [5.5, 'на третьем пункте'],
  [5.4, 'в чатах дольщиков горячо'],
])('a house with the score %f', (score, words) => {
  const release = { score, profit: 10, months: 20 };
  expect(houseHandedOverNews(sampleWorld(), 'Проба', 'А', 'Каменск', release).body).toContain(words);
});

test('German groups have their article, at the start of a sentence and within it', () => {
  inLanguage('de', () => {
    const { text, body } = rivalDealNews(sampleWorld(), rival(), deal(), { jk: 'Morva 2', queues: 1 });
    expect([text, body]).toEqual([
      expect.stringMatching(/^Die Birkenrinde-Gruppe /),
      expect.stringContaining(' die Birkenrinde-Gruppe '),
    ]);
    // A plain company name, unlike the group's, takes no article.
    expect(plotWonArticle(sampleWorld(), 'Morva', 'Morva').body).toMatch(/^Morva /);
  });
});
