/*
 * Turns events in the life of a company into the texts of a news article: a rival's purchase,
 * bankruptcy or lost employee, and the player's plots, finished houses and last sold flats. The
 * exported functions take the world and the facts of the event, choose whole sentence templates by
 * those facts, and fill them through the translation helpers. The world is handed on to the
 * picking helpers together with a string key built from a prefix and an id, a name or a headline.
 * Nothing is posted here: the caller gets the article back, and two functions return just some of
 * its fields, so the caller has to supply the rest.
 */
import { companyName, withArticle } from '../../i18n/company-names.ts';
import { formatAmount, formatNumber } from '../../i18n/formats.ts';
import { joinSentences, sentenceGap } from '../../i18n/joining.ts';
import { markers } from '../../i18n/markers.ts';
import { isWoman } from '../../i18n/names.ts';
import { plural, translate } from '../../i18n/translate.ts';
import type { StaffMember } from '../records/company.ts';
import type { Article, Release } from '../records/news.ts';
import type { Rival } from '../records/rival.ts';
import type { World } from '../records/world.ts';
import { chiefOf } from '../tables/rivals.ts';
import { expertPick, expertQuote, quote, seededPick, sourcePick, wordingPick } from './wording.ts';

/**
 * Companies bear names of every gender. In Russian the verb agrees with a noun that stands before the name;
 * the other languages show the name alone.
 */
const asDeveloper = (company: string) => translate('девелопер {0}', [withArticle(company)]);

// Rivals: land, bankruptcy, people

const winnersSay = [
  'Хорошая земля не ждёт',
  'Рука поднялась сама, пришлось покупать',
  'Мы всё посчитали, а потом назвали сумму побольше',
  'Участок скромный, планы — нет',
];

/**
 * What was bought and for how much. The headline uses the plot and the price, the body the city
 * and the price.
 */
interface Deal {
  plot: string;
  city: string;
  /** Millions. */
  price: number;
}

/** The house that the rival begins there at once, or the one that it finishes first. */
type Plans = { jk: string; queues: number } | { finishing: string };

/**
 * Supplies the last sentences of the deal's body. They depend on whether the rival can start on
 * the plot now or has another house to finish.
 */
function plansFor(plans: Plans): string {
  // The presence of the key tells the two shapes of the union apart, so an object must never carry
  // `finishing` unless the plot has to wait.
  if ('finishing' in plans) {
    return translate('Участок постоит за забором, пока компания достраивает {0}.', [plans.finishing]);
  }
  const { jk, queues } = plans;
  // The number of stages is worth a sentence from two upwards: with `queues` 3 the promise of
  // three stages follows, with 1 an empty string stands in its place.
  return joinSentences(
    translate('На участке появится {0}.', [jk]),
    queues > 1
      ? translate('Обещают {0}, и первую почти вовремя.', [plural(queues, 'очередь', 'очереди', 'очередей')])
      : '',
  );
}

/** A rival has outbid the player. */
export function rivalDealNews(
  world: World,
  { id, name, full }: Pick<Rival, 'id' | 'name' | 'full'>,
  { plot, city, price }: Deal,
  plans: Plans,
): Article {
  // Looked up by the short name, while the text itself shows the full one. The chief's name also
  // decides the gender of the verb before it.
  const chief = chiefOf(name);
  const amount = formatAmount(price);
  return {
    text: translate('{0} увёл участок {1} за {2} млн Ŧ', [
      translate('Девелопер {0}', [withArticle(full, 'Die')]),
      plot,
      amount,
    ]),
    body: translate(
      'Торги в г. {0} закончились быстро: {1} поднял ставку до {2} млн Ŧ, и зал затих. «{3}», — {4} журналистам {5}, генеральный директор компании. {6}',
      [
        city,
        asDeveloper(full),
        amount,
        translate(seededPick(world, `rwq${id}`, winnersSay)),
        isWoman(chief) ? translate('сказала') : translate('сказал'),
        chief,
        plansFor(plans),
      ],
    ),
    impact: joinSentences(
      translate('На ближайших торгах одной ставкой меньше: {0} уходит строить.', [companyName(name)]),
      'finishing' in plans ? translate('Пока этот участок ждёт, {0} новых не берёт.', [companyName(name)]) : '',
    ),
    src: sourcePick(world, `rw${id}`),
  };
}

/** `newcomer` is the full name of the company that takes the free place, `style` what it is known for. */
export function rivalBankruptNews(
  world: World,
  { id, name }: Pick<Rival, 'id' | 'name'>,
  jk: string,
  newcomer?: string,
  style = '',
): Article {
  // Brings its own comma, so that the headline reads correctly with an empty string when nobody
  // takes the free place.
  const successor = newcomer ? translate(', на рынок выходит {0}', [withArticle(newcomer)]) : '';
  // The template sets {2} directly after a full stop, so the gap between the sentences has to come
  // with this text. Without a newcomer neither gap nor sentence appears, and `style` goes unused.
  const introduction = newcomer
    ? sentenceGap() + translate('На освободившееся место уже претендует {0} ({1}).', [withArticle(newcomer), style])
    : '';
  // One key for both the expert and the source of this article; the prefix keeps it apart from the
  // keys of other news about the same rival.
  const key = `bk${id}`;
  return {
    text: translate('{0} объявил о банкротстве{1}', [translate('Девелопер {0}', [companyName(name)]), successor]),
    body: translate(
      'Долги после {0} оказались больше, чем могла вынести компания. Дом всё же достроен и передан дольщикам, за этим проследили банк и ГСН. «Рынок прощает многое, но не кассовый разрыв», — комментирует {1}.{2}',
      [jk, translate(expertPick(world, key).name), introduction],
    ),
    impact: newcomer
      ? translate(
          'Один опытный соперник ушёл, пришёл новичок: на торгах станет немного свободнее, но новичок может переплачивать, чтобы заявить о себе.',
        )
      : translate('На торгах станет свободнее: одним участником меньше.'),
    src: sourcePick(world, key),
  };
}

/**
 * {0} is the company that loses the employee, {1} the employee. A new wording must keep these
 * places, as the values are passed in that order.
 */
const departures = [
  '{0} остаётся без звезды: {1} уходит',
  '{1} уходит из компании {0} и забирает кружку',
  '{1} хлопает дверью, в компании {0} проверяют петли',
];

/** `department` stands in the middle of a sentence. */
export function staffLeftNews(
  world: World,
  rival: Pick<Rival, 'name'>,
  { id, name, lvl }: Pick<StaffMember, 'id' | 'name' | 'lvl'>,
  department: string,
): Article {
  const key = `st${id}`;
  const company = companyName(rival.name);
  return {
    text: wordingPick(world, key, departures, [company, name]),
    body: translate(
      isWoman(name)
        ? '{0} ({1}, уровень {2}) покинула {3} после спора о бонусах. «Хорошие специалисты на рынке не залёживаются», — замечает HR-директор кадрового агентства «Прораб-Хантер».'
        : '{0} ({1}, уровень {2}) покинул {3} после спора о бонусах. «Хорошие специалисты на рынке не залёживаются», — замечает HR-директор кадрового агентства «Прораб-Хантер».',
      [name, department, lvl, translate('компанию {0}', [company])],
    ),
    impact: translate('Кандидат уже в вашем списке найма: сильный сотрудник каждый месяц стройки делает дом лучше.'),
    src: sourcePick(world, key),
  };
}

/**
 * {0} is the rival that loses the employee, {1} the company that gains one. Swapping them would
 * turn the story round.
 */
const successfulTransfers = [
  'Стол опустел за один день: {0} ищет замену, {1} уже заказывает визитки.',
  'Расходы поделили: за прощальный торт платит {0}, за всё остальное {1}.',
  '{0} просит вернуть пропуск и кружку. По поводу кружки {1} ведёт переговоры.',
];

/** Only the texts: the headline says who wanted whom. */
export function poachingArticle(
  world: World,
  success: boolean,
  company: string,
  member: string,
  rival: string,
  cost: number,
): Pick<Article, 'body' | 'impact'> {
  // The cost is named on success alone; the refusal says in general words that the money spent on
  // the talks is gone.
  if (success) {
    return {
      body: wordingPick(world, `po${member}`, successfulTransfers, [withArticle(rival), withArticle(company)]),
      impact: translate('Переход обошёлся в {0} млн Ŧ. В вашей команде теперь {1}.', [formatAmount(cost), member]),
    };
  }
  // The whole sentence exists twice, since the Russian verb follows the gender of the member. The
  // rival gets a noun before its name, so its own verb can stay masculine.
  return {
    body: translate(
      isWoman(member)
        ? '«Спасибо, но я остаюсь», — ответила {0}. По слухам, {1} поднял зарплату в тот же день.'
        : '«Спасибо, но я остаюсь», — ответил {0}. По слухам, {1} поднял зарплату в тот же день.',
      [member, asDeveloper(rival)],
    ),
    impact: translate(
      'Деньги за переговоры не вернутся. Через месяц можно позвать ещё раз или поискать среди кандидатов.',
    ),
  };
}

// The player: plots and houses

/** On a plot that the player has bought: whatever is known of city and price goes into the first sentence. */
export function plotWonArticle(
  world: World,
  company: string,
  headline: string,
  city?: string,
): Pick<Article, 'body' | 'impact' | 'src'> {
  // The price is read back out of the finished headline: the first group of the pattern, trimmed.
  // A headline that doesn't match gives undefined, and the article then does without a price.
  const price = markers.plotPrice().exec(headline)?.[1]?.trim();
  // The whole headline is part of the key, so purchases with different headlines have different
  // keys.
  const key = `lot${headline}`;
  return {
    body: joinSentences(purchase(withArticle(company, 'Die'), city, price), expertQuote(world, key, 'plot')),
    impact: translate(
      'Дальше подготовка: проектировщик, генподрядчик, софт и финансирование. Чем точнее план, тем меньше сюрпризов на площадке.',
    ),
    src: sourcePick(world, key),
  };
}

/**
 * Four complete sentences instead of one put together from pieces, so that each can be translated
 * as a whole. An empty city or price counts as unknown.
 */
function purchase(company: string, city?: string, price?: string): string {
  // Has to come first: the checks below look at one value each and would drop the other.
  if (city && price) {
    return translate('{0} уносит с торгов участок в г. {1} за {2} млн Ŧ, остальные уносят пальто.', [
      company,
      city,
      price,
    ]);
  }
  if (city) return translate('{0} уносит с торгов участок в г. {1}, остальные уносят пальто.', [company, city]);
  if (price) return translate('{0} уносит с торгов участок за {1} млн Ŧ, остальные уносят пальто.', [company, price]);
  return translate('{0} уносит с торгов участок, остальные уносят пальто.', [company]);
}

type Grade = 'good' | 'fair' | 'weak';

/**
 * Both limits belong to the better side: 7.5 is good, 7.4 and 5.5 are fair, 5.4 is weak. The
 * unrounded score counts, not the one formatted for the headline.
 */
const gradeOf = (score: number): Grade => {
  if (score >= 7.5) return 'good';
  return score < 5.5 ? 'weak' : 'fair';
};

const keysHandedOut: Readonly<Record<Grade, string>> = {
  good: 'Дольщики пришли за ключами с рулетками, а ушли с пустыми блокнотами.',
  fair: 'Дольщики нашли, к чему придраться, но на третьем пункте потеряли интерес.',
  weak: 'Ключи выдали, но в чатах дольщиков горячо: замечаний больше, чем хотелось бы.',
};

/**
 * The word carries the sign, so the amount is shown without it: −12 is reported as a loss of 12.
 * Exactly zero has its own sentence and must be caught first, or it would pass for a profit.
 */
function balance(profit: number): string {
  if (profit === 0) return translate('Дом вышел в ноль.');
  const amount = [formatAmount(Math.abs(profit))];
  return profit < 0 ? translate('Убыток {0} млн Ŧ.', amount) : translate('Прибыль {0} млн Ŧ.', amount);
}

const lessons: Readonly<Record<Grade, string>> = {
  good: 'Хорошая оценка поднимает репутацию, а репутация открывает участки у метро.',
  fair: 'До хорошей оценки не хватило немного: чего именно, видно в итогах стройки.',
  weak: 'Репутация такого не любит: следующему дому нужен контроль построже.',
};

export function houseHandedOverNews(
  world: World,
  company: string,
  jk: string,
  city: string,
  { score, profit, months }: Pick<Release, 'score' | 'profit' | 'months'>,
): Article {
  const grade = gradeOf(score);
  const key = `pl${jk}`;
  // Shared by both headlines, which therefore need the same order of places: company, house,
  // score. A profit of zero takes the one without a loss.
  const headline = [withArticle(company, 'Die'), jk, formatNumber(score, 1)];
  return {
    text:
      profit < 0
        ? translate('{0} сдаёт {1} с убытком, оценка {2} из 10', headline)
        : translate('{0} сдаёт {1}, оценка {2} из 10', headline),
    body: joinSentences(
      translate(keysHandedOut[grade]),
      translate('Стройка в г. {0} заняла {1} мес.', [city, months]),
      grade === 'good'
        ? quote(world, key, 'Так и должен выглядеть хороший квартал', expertPick(world, key).name)
        : expertQuote(world, key, grade === 'fair' ? 'fairHouse' : 'weakHouse'),
    ),
    impact: joinSentences(balance(profit), translate(lessons[grade])),
    src: sourcePick(world, key),
  };
}

/**
 * `total`: millions that the flats left over at the handover have brought in. While the company is `building`, they
 * wait until the new house is handed over.
 */
export function tailSoldNews(world: World, jk: string, total: number, building: boolean): Article {
  // Still an untranslated template here; the total is filled in below. `building` changes nothing
  // else in the article.
  const income = building
    ? 'После сдачи дом принёс ещё {0} млн Ŧ. Деньги за квартиры, проданные во время новой стройки, придут на счёт, когда вы её сдадите.'
    : 'После сдачи дом принёс ещё {0} млн Ŧ, деньги уже на счёте компании.';
  return {
    text: translate('{0}: продана последняя квартира', [jk]),
    body: translate('Отдел продаж снял с сайта последнюю планировку и, кажется, впервые ушёл домой вовремя.'),
    impact: translate(income, [formatAmount(total)]),
    src: sourcePick(world, `so${jk}`),
  };
}
