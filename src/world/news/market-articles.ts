/*
 * Writes the articles about the housing market: its opening, booms and crises ahead and on the
 * day, shifts of the key rate, mortgages and material costs, and new software. Each exported news
 * function returns an article and leaves the posting to its caller. Where an effect is worked out
 * in money, the sums come from reference figures, taken either from the player's house under way
 * or from a stock example. The world and a key made for the event go to the helpers that pick
 * wordings, quotes and sources.
 */
import { roundHalfUp, toHundredths } from '../../base/numbers.ts';
import { withArticle } from '../../i18n/company-names.ts';
import { formatAmount, formatNumber, formatPercent } from '../../i18n/formats.ts';
import { joinNames, joinSentences, sentenceGap } from '../../i18n/joining.ts';
import { currentLanguage } from '../../i18n/language.ts';
import { translate } from '../../i18n/translate.ts';
import type { Project } from '../../sim/records/project.ts';
import type { Article } from '../records/news.ts';
import type { MarketPhase, World } from '../records/world.ts';
import type { MarketShift, PhaseRow } from '../tables/economy.ts';
import type { Subject } from '../tables/news-voices.ts';
import { expertPick, expertQuote, seededPick, sourcePick, wordingPick } from './wording.ts';

// A house to count with

interface ReferenceFigures {
  /**
   * Name of the player's house. It is missing in the stock figures, and centralBankNews takes its
   * presence as the sign that the sums are about a real house.
   */
  jk?: string;
  /** Millions. */
  loan: number;
  /**
   * Revenue from the flats, in millions like the loan.
   */
  value: number;
  /**
   * Construction estimate, in millions; the shift in material costs is applied to it.
   */
  build: number;
  /**
   * Length of construction, over which rateNews adds up the monthly interest.
   */
  months: number;
}

/**
 * Round figures read better in a sentence: 434 becomes 430, and 435 becomes 440.
 */
const toTens = (value: number) => roundHalfUp(value / 10) * 10;

/** The player's house under way, or one like most others. */
export function referenceProject(project?: Project | null): ReferenceFigures {
  // A finished house no longer serves as an example, so it gets the same stock figures as no house
  // at all.
  if (!project || project.done) return { loan: 300, value: 800, build: 500, months: 24 };
  // The fallbacks repeat the stock figures above, so keep the two in step. They apply to undefined
  // only.
  const { jk, debt, planCost, buildCost = 500, workMonths = 24 } = project;
  // With a debt of 40 and a planned cost of 600 the loan is the larger of 40 and 360, so 360. With
  // no debt and a cost of 70 it would be 42, rounded to 40, and the floor raises it to 50. The
  // value falls back from the current one to the planned one and then to 800, and the term is
  // never below 12 months.
  return {
    jk,
    // Most of the loan is drawn later than the news comes.
    loan: Math.max(50, toTens(Math.max(debt, 0.6 * planCost))),
    value: toTens(project.value ?? project.planValue ?? 800),
    build: toTens(buildCost),
    months: Math.max(12, roundHalfUp(workMonths)),
  };
}

// The first day

const openings = [
  '{0} открывает рынок жилья. Заявки на торги подали {1} и один новичок, о котором пока известно только название.',
  '{0} раздаёт разрешения на стройку. В очереди стоят {1}, а за ними компания без единого дома и без единого сомнения.',
  '{0} вывесила карту свободных участков. К обеду перед ней стояли {1} и ещё кто-то с рулеткой.',
];

/** `cities` and `plots` are counts with their words; `rivals` are full names. */
export function marketOpeningNews(
  world: World,
  country: string,
  cities: string,
  plots: string,
  rivals: readonly string[],
): Article {
  // The counts arrive as finished phrases because their words have to agree with the numbers. Each
  // rival's name gets its article before the names are joined, not the list as a whole.
  return {
    text: translate('Рынок жилья открыт: {0}, {1} на торгах', [cities, plots]),
    body: joinSentences(
      wordingPick(world, 'start', openings, [country, joinNames(rivals.map((name) => withArticle(name)))]),
      expertQuote(world, 'start', 'opening'),
    ),
    impact: translate(
      'Начните с недорогого участка: первый дом прощает ошибки, а репутация открывает метро и дорогие локации.',
    ),
    src: sourcePick(world, 'start'),
  };
}

// Boom and crisis: half a year ahead

interface Forecast {
  /**
   * {0} is the number of months left until the change.
   */
  headlines: readonly string[];
  /**
   * {0} is the name of an expert; a lead that has no such place simply ignores it.
   */
  leads: readonly string[];
  /** Missing where the lead quotes somebody itself. */
  subject?: Subject;
  /**
   * {0} is the number of months again, for the texts that mention it.
   */
  impact: string;
}

/**
 * The percentages here are plain text, not taken from a PhaseRow as in cycleSwitchNews. If the
 * terms of a phase change, this forecast and the one for a crisis have to be edited by hand.
 */
const boomForecast: Forecast = {
  headlines: ['Аналитики ждут бума через {0} мес.'],
  leads: [
    'Заявок на кредит у банков вдвое больше, чем клерков. На земельных торгах снова занимают места с вечера.',
    'Квартиры на стадии котлована третий месяц подряд продаются всё быстрее. К землемерам записываются в очередь.',
    'Кирпич бронируют на полгода вперёд, цены на землю обновляют дважды в день. Обычно так и начинается.',
  ],
  subject: 'boomAhead',
  impact:
    'Через {0} мес. новые участки подорожают на 20%, зато квартиры +4%, а кредит −1 п.п. Выгоднее всего начать дом уже в бум, но на участке, который выставили раньше: его цена не меняется.',
};

/**
 * There is no subject because the lead already quotes an expert by name; with one, the body would
 * hold two quotes.
 */
const crisisForecast: Forecast = {
  headlines: [
    'Аналитики: через {0} мес. рынок ждёт кризис',
    'Банки готовятся: кризис через {0} мес.',
    'До кризиса {0} мес., рынок жилья сдаёт назад',
  ],
  leads: [
    'Банки молча режут лимиты проектного финансирования, продажи на котловане проседают, в отделах продаж впервые за год скучают. «Это ещё не обвал, но зонтик пора доставать», — говорит {0}.',
  ],
  impact:
    'Проекты, начатые в кризис, получат ставку +1 п.п. и цены квартир −3%. Зато новые участки подешевеют на 30%: можно переждать и купить землю дёшево. Не берите лишний кредит на старте.',
};

/**
 * Shared by both ways back to normal, which differ in their leads and in what they advise.
 */
const backToNormal = ['Аналитики: через {0} мес. рынок вернётся в норму'];

/**
 * Also serves when the world has no market cycle recorded, since only a current crisis selects the
 * other text.
 */
const endOfBoom: Forecast = {
  headlines: backToNormal,
  leads: [
    'Очереди в отделах продаж укорачиваются, на торгах снова слышно ведущего. Рынок остывает.',
    'Землю перестали брать не глядя: на прошлых торгах кто-то попросил показать участок. Так бум и кончается.',
    'Банки снова дочитывают заявки, прежде чем одобрить. Застройщики называют это охлаждением, банки — чтением.',
  ],
  subject: 'calm',
  impact: 'Ещё {0} мес. можно начать проект на условиях бума: кредит дешевле, квартиры дороже. Потом подешевеет земля.',
};

const endOfCrisis: Forecast = {
  headlines: backToNormal,
  leads: [
    'В отделах продаж снова заваривают чай на двоих: пришёл покупатель. Банки подтверждают, что видели ещё нескольких.',
    'Замороженные стройки заказывают бетон, сторожа жалуются на шум. Цены уже месяц стоят на месте, и это хорошая новость.',
    'Банки достали из архива печать «Одобрено» и проверяют, не высохла ли она. Дно рынка, похоже, позади.',
  ],
  subject: 'calm',
  impact:
    'Ещё {0} мес. участки продаются по ценам кризиса. Потом земля подорожает, зато кредит станет дешевле, а квартиры дороже.',
};

/**
 * For a return to normal the text depends on the phase that is ending, so the world must still
 * hold that phase when the forecast is written. A boom or a crisis ahead is worded the same
 * whatever the present phase.
 */
function forecastOf(world: World, coming: MarketPhase): Forecast {
  if (coming === 'boom') return boomForecast;
  if (coming === 'crisis') return crisisForecast;
  return world.marketCycle?.phase === 'crisis' ? endOfCrisis : endOfBoom;
}

export function cycleForecastNews(world: World, coming: MarketPhase, monthsAhead: number): Article {
  const { headlines, leads, subject, impact } = forecastOf(world, coming);
  // A coming boom gives 'cwboom'. The lead, the expert and the source share this key, while the
  // headline is picked under a key of its own with 'head' at the end.
  const key = `cw${coming}`;
  // The name is handed over for every forecast, though only the crisis lead has a place for it.
  const lead = wordingPick(world, key, leads, [translate(expertPick(world, key).name)]);
  return {
    text: wordingPick(world, `${key}head`, headlines, [monthsAhead]),
    body: subject ? joinSentences(lead, expertQuote(world, key, subject)) : lead,
    impact: translate(impact, [monthsAhead]),
    src: sourcePick(world, key),
  };
}

// Boom and crisis: the day it happens

interface Switch {
  headlines: readonly string[];
  leads: readonly string[];
  /**
   * Required here, unlike in a forecast: the body on the day of the change always gets a quote
   * after its lead.
   */
  subject: Subject;
  impact: string;
}

/**
 * Every phase must have an entry, so the compiler asks for texts when one is added. The impacts of
 * boom and crisis take the figures by position: rate, loan, monthly interest, change in flat
 * prices, revenue, change in land prices. Plus and minus are written into the texts, so a boom has
 * to mean cheaper credit with dearer flats and land, and a crisis the reverse.
 */
const switches: Readonly<Record<MarketPhase, Switch>> = {
  norm: {
    headlines: ['Рынок вернулся в норму: ставки и цены снова в коридоре'],
    leads: [
      'Кредит снова дают на обычных условиях, землю продают по обычным ценам. Главной новостью дня стал новый лифт в здании биржи.',
      'Ставка, земля и квартиры третью неделю стоят там, где их оставили. Репортёры просятся в отдел спорта.',
      'Слово «стабильность» вернулось в отчёты, впервые за два года без иронии. Земля, кредит и квартиры стоят как обычно.',
    ],
    subject: 'calm',
    impact: 'Новые проекты стартуют на обычных условиях. Условия уже начатых проектов не меняются.',
  },
  boom: {
    headlines: [
      'На рынок жилья пришёл бум',
      'Бум: квартиры раскупают прямо с котлована',
      'Бум на рынке жилья: краны расписаны на год',
    ],
    leads: [
      'За неделю продано столько квартир, сколько обычно за месяц. Отделы продаж просят строителей добавить этажей.',
      'Банки снижают ставки наперегонки, продавцы земли к обеду переписывают ценники. Табличку «Продаётся» вешать некогда.',
      'Желающих на торгах больше, чем участков, и цену теперь называют стоя. Квартиры тоже дорожают, но вежливее.',
    ],
    subject: 'boom',
    impact:
      'Новые проекты: кредит −{0} п.п., при займе {1} млн Ŧ это минус {2} млн Ŧ процентов в месяц. Квартиры +{3}%, то есть ещё {4} млн Ŧ выручки. Новые участки дороже на {5}%.',
  },
  crisis: {
    headlines: [
      'На рынок жилья пришёл кризис',
      'Кризис: покупатели жилья взяли паузу',
      'Кризис на рынке жилья: в отделах продаж слышно часы',
    ],
    leads: [
      'Сделок за месяц вдвое меньше обычного. Отделы продаж обзванивают тех, кто год назад стоял в очереди, а те берут трубку через раз.',
      'Банки подняли ставки, покупатели ушли думать, краны стоят и тоже выглядят задумчиво.',
      'Участки, за которые год назад спорили до хрипоты, отдают на треть дешевле. На торги ходят за бесплатным кофе.',
    ],
    subject: 'crisis',
    impact:
      'Новые проекты: кредит +{0} п.п., при займе {1} млн Ŧ это ещё {2} млн Ŧ процентов в месяц. Квартиры −{3}%, то есть минус {4} млн Ŧ выручки. Зато новые участки дешевле на {5}%.',
  },
};

/**
 * The rate is a yearly fraction and the result is in the unit of the loan: 300 million at 0.01 is
 * 3 a year, or 0.25 a month. The sign is dropped because the texts say in words which way it goes.
 */
const monthlyInterest = (loan: number, rate: number) => (loan * Math.abs(rate)) / 12;

export function cycleSwitchNews(
  world: World,
  phase: MarketPhase,
  terms: PhaseRow,
  reference: ReferenceFigures,
): Article {
  const { headlines, leads, subject, impact } = switches[phase];
  const key = `cp${phase}`;
  // These are changes against the usual terms, as fractions, not full rates or prices.
  const { rate, value, land } = terms;
  // The order of the values has to match the numbered places in the impact texts. For flats, a
  // change of 0.04 on a reference value of 800 is shown as 4% and 32 million. In the normal phase
  // the impact has no places, and the figures go unused.
  return {
    text: wordingPick(world, `${key}head`, headlines),
    body: joinSentences(wordingPick(world, key, leads), expertQuote(world, key, subject)),
    impact: translate(impact, [
      formatPercent(Math.abs(rate)),
      formatAmount(reference.loan),
      formatNumber(monthlyInterest(reference.loan, rate), 1),
      formatPercent(Math.abs(value)),
      formatNumber(reference.value * Math.abs(value)),
      formatPercent(Math.abs(land)),
    ]),
    src: sourcePick(world, key),
  };
}

// The central bank, mortgages, materials

const rateHeadlines = {
  up: [
    'Центробанк поднял ключевую ставку',
    'Кредит подорожал: застройщики открывают сметы и закрывают глаза',
    'Регулятор ужесточил политику: деньги для стройки дорожают',
  ],
  down: [
    'Центробанк снизил ключевую ставку',
    'Кредит подешевел: застройщики вспомнили телефон банка',
    'Регулятор смягчил политику: девелоперы выдохнули',
  ],
};

/**
 * What the three kinds of article have in common, prepared once by centralBankNews. The two
 * opening phrases are either empty or end with their own gap, because they are set directly before
 * the first word of a sentence.
 */
interface EventStory {
  world: World;
  key: string;
  /** How many months new houses are built on these terms. */
  len: number;
  reference: ReferenceFigures;
  /**
   * Already translated. It is used where a quote is part of the text itself, namely for a rate cut
   * and for shrinking mortgages.
   */
  expert: string;
  /** Begins the body when the same thing happens again. */
  again: string;
  /** Begins the impact when the player has a house to count with. */
  example: string;
}

/** `newRate`: what a project that starts now pays a year. */
export function centralBankNews(
  world: World,
  { mod, len }: MarketShift,
  reference: ReferenceFigures,
  newRate: number,
  isRepeat: boolean,
): Article {
  // A shift is told as one story, about the first of these that it has, in this order.
  const { rate, value, build = 0 } = mod;
  // The size with its sign is part of the key: 0.01 gives 'me0.01' and -0.01 gives 'me-0.01', so a
  // rise and a cut differ, and the same shift coming again gets the same key.
  const key = `me${rate ?? value ?? build}`;
  const story: EventStory = {
    world,
    key,
    len,
    reference,
    expert: translate(expertPick(world, key).name),
    again: isRepeat ? translate('Снова. ') : '',
    example: reference.jk ? translate('Прикинем на примере {0}.', [reference.jk]) + sentenceGap() : '',
  };
  const src = sourcePick(world, key);
  // A change of zero counts as none and passes on to the next test.
  if (rate) return { ...rateNews(story, rate, newRate), src };
  if (value) return { ...mortgageNews(story, value), src };
  // Everything left is told as a story about materials; the repeat flag goes along because here
  // the headline changes as well as the beginning of the body.
  return { ...materialsNews(story, build, isRepeat), src };
}

/**
 * The source is the same for all three stories, so centralBankNews adds it.
 */
type Story = Omit<Article, 'src'>;

/**
 * `rate` is the change and gives the extra interest; `newRate` is the whole yearly rate that a new
 * project gets, and it is only quoted in the body.
 */
function rateNews(
  { world, key, len, reference, expert, again, example }: EventStory,
  rate: number,
  newRate: number,
): Story {
  const isUp = rate > 0;
  const { loan, months } = reference;
  const size = formatPercent(Math.abs(rate));
  // Rounded before it is multiplied, so that the total agrees with the monthly sum the reader
  // sees. A loan of 310 at 0.005 costs 0.129 a month, shown as 0.13; over 24 months that makes
  // 3.12, where the unrounded sum would give 3.1.
  const monthly = toHundredths(monthlyInterest(loan, rate));
  // A rise is put together from three pieces with a quote from expertQuote in the middle. A cut is
  // one text that contains its quote and needs only the expert's name, so the two list their
  // values differently.
  return {
    text: translate(seededPick(world, 'rt', isUp ? rateHeadlines.up : rateHeadlines.down)),
    body: isUp
      ? joinSentences(
          translate(
            '{0}Центробанк Террании поднял ключевую ставку на {1} п.п., и банки разослали новые условия в тот же час, хотя на письма обычно отвечают неделю.',
            [again, size],
          ),
          expertQuote(world, key, 'dearCredit'),
          translate('Проекты, начатые в ближайшие {0} мес., получат кредит примерно под {1}% годовых.', [
            len,
            formatPercent(newRate),
          ]),
        )
      : translate(
          '{0}Центробанк Террании снизил ключевую ставку на {1} п.п., и банки поспешили обновить предложения для застройщиков. «Окно открыто примерно на год. Кто успеет стартовать, сэкономит», — считает {2}. Ставка для новых проектов около {3}% годовых.',
          [again, size, expert, formatPercent(newRate)],
        ),
    impact: translate(
      '{0}Проект с кредитом {1} млн Ŧ, начатый в ближайшие {2} мес., заплатит {3} на ≈ {4} млн Ŧ в месяц, за {5} мес. стройки ≈ {6} млн Ŧ.',
      [
        example,
        formatAmount(loan),
        len,
        isUp ? translate('больше') : translate('меньше'),
        formatNumber(monthly, 2),
        months,
        formatNumber(monthly * months),
      ],
    ),
  };
}

/**
 * `value` is the change in what flats bring in, as a fraction; above zero the programme grows,
 * below zero it shrinks.
 */
function mortgageNews({ world, key, len, reference, expert, again, example }: EventStory, value: number): Story {
  const isUp = value > 0;
  // The figures are passed without their sign, so the word and the plus or minus are chosen
  // separately. A change of 0.05 on a house worth 800 reads as 5% and +40 million.
  return {
    text: isUp
      ? translate('Государство расширило льготную ипотеку: очередь заняли с ночи')
      : translate('Льготную ипотеку сворачивают, покупатели просят не торопиться'),
    body: isUp
      ? joinSentences(
          translate(
            '{0}Льготную ипотеку теперь дают большему числу семей и на большие суммы. В отделах продаж закончились бахилы и терпение.',
            [again],
          ),
          expertQuote(world, key, 'mortgages'),
        )
      : translate(
          '{0}Льготная программа ипотеки сокращается: лимиты урезаны, условия жёстче. Отделы продаж переходят на рассрочки и скидки «только сегодня». «Год будет за покупателем», — говорит {1}.',
          [again, expert],
        ),
    impact: translate(
      '{0}Дома, начатые в ближайшие {1} мес., оцениваются на {2}% {3}: для ЖК на {4} млн Ŧ это {5}{6} млн Ŧ выручки.',
      [
        example,
        len,
        formatPercent(Math.abs(value)),
        isUp ? translate('дороже') : translate('дешевле'),
        formatAmount(reference.value),
        isUp ? '+' : '−',
        formatNumber(reference.value * Math.abs(value)),
      ],
    ),
  };
}

/**
 * Worded for rising costs only, and `build` is used with its sign, so it is expected to be above
 * zero. A rise of 0.1 on an estimate of 500 reads as 10% and 50 million more.
 */
function materialsNews(
  { world, key, len, reference, again, example }: EventStory,
  build: number,
  isRepeat: boolean,
): Story {
  return {
    text: isRepeat
      ? translate('Дефицит продолжается: бетон и арматура снова по записи')
      : translate('Дефицит на стройках: бетон и арматура по записи'),
    body: joinSentences(
      translate(
        '{0}Заводы отгружают бетон и сталь по очереди. Снабженцы узнают диспетчеров по голосу, а дни рождения их детей помнят наизусть.',
        [again],
      ),
      expertQuote(world, key, 'materials'),
    ),
    impact: translate(
      '{0}Дома, начатые в ближайшие {1} мес., обойдутся в постройке на {2}% дороже: при смете {3} млн Ŧ это ещё {4} млн Ŧ.',
      [example, len, formatPercent(build), formatAmount(reference.build), formatNumber(reference.build * build)],
    ),
  };
}

// The top vendor

const premieres = [
  'Презентация {0} длилась час. Слово «экосистема» прозвучало сорок раз, цена — один раз и очень тихо.',
  'На презентации {0} погас свет, и разработчики назвали это тёмной темой.',
  'Первые пользователи хвалят {0} и просят показать, где сохранить.',
];

/** The Russian headline has named the vendor already; the other languages show the product's full name alone. */
const asModule = (product: string) =>
  translate('модуль {0}', [currentLanguage() === 'ru' ? product.replace(/^Lumora /, '') : product]);

/** Levels are those of a company: the one that opens the product, and the player's. */
export function lumoraReleaseNews(world: World, product: string, level: number, companyLevel: number): Article {
  // Equal levels count as open: a product of level 3 is announced as available to a company of
  // level 3. The body names the product in full, while the Russian headline may shorten it. The
  // source is a fixed paper rather than a picked one.
  return {
    text: translate('Lumora выпустил {0}', [asModule(product)]),
    body: wordingPick(world, `lu${product}`, premieres, [product]),
    impact:
      level > companyLevel
        ? translate('Вам продукт откроется на уровне компании {0}: есть время накопить.', [level])
        : translate('Вам продукт уже открыт: посмотрите на него во вкладке «Софт».'),
    src: translate('Стройвестник'),
  };
}
