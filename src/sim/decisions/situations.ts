/*
 * Builds the table of troubles on site, each a Decision with a condition on the project and
 * several answers. makeSituation splits the answers into arrays that share one index, and change
 * and trick turn plain terms into effects that run when an answer is picked. An effect alters the
 * very project it is given, so a preview has to hand it a copy, and it returns the line that tells
 * the result. Money and months are booked without the surcharge that the engine adds later, while
 * the texts already name them with it.
 */
import { roundHalfUp } from '../../base/numbers.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { addDelay, rateHit, spend } from '../project/ledger.ts';
import type { Decision, OptionKind, TrickTerms } from '../records/decision.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { situationSeverity } from './kinds.ts';
import { buildCostShare, coldWindow, progressWindow, searchOutlook } from './measures.ts';
import { realCost } from './real-cost.ts';
import { trickOutcome } from './trick-outcome.ts';

/** Does something to the project it is given, and tells what, in the language of the game. */
type Effect = NonNullable<NonNullable<Decision['fns']>[number]>;

/** An answer; a mini-game has no effect of its own. The outlook is for effects that a preview must not tell. */
type OptionRow = readonly [label: string, kind: OptionKind, effect: Effect | null, outlook?: () => string];

/**
 * Turns rows, which are easy to read in the table, into the parallel arrays that a Decision holds.
 * The place of a row is the number of the option everywhere, so moving a row moves its label,
 * kind, effect and outlook together. A row of kind 'game' goes with the last argument, which names
 * the mini-game. Label and text stay untranslated here.
 */
function makeSituation(
  id: string,
  text: string,
  when: (project: Project) => boolean,
  options: readonly OptionRow[],
  game?: Decision['game'],
): Decision {
  // Taken out once because both fns and apply need it; a mini-game leaves null at its place, so
  // that the numbers of the other options don't shift.
  const effects = options.map(([, , effect]) => effect);
  return {
    id,
    text,
    when,
    situation: true,
    options: options.map(([label]) => label),
    kinds: options.map(([, kind]) => kind),
    fns: effects,
    // Gives undefined for answers without an outlook, and the dialog then tries those on a copy of
    // the project. A text returned here replaces that trial. The texts are made at each call and
    // not when the table is built, so translate runs when the dialog needs them.
    outlook: () => options.map(([, , , outlook]) => outlook?.()),
    // For a mini-game the effect is null: the call does nothing to the project and returns
    // undefined in place of a result.
    apply: (project, rng, option) => effects[option]?.(project, rng),
    ...(game && { game }),
  };
}

/** What an answer changes, before the surcharge of situations. */
interface Change {
  /** Millions spent; negative: saved. */
  money?: number;
  /** Spent as well, as a share of the construction cost. */
  share?: number;
  /**
   * Negative: won. The second crane has −0.4, and its result writes the minus itself.
   */
  months?: number;
  /**
   * Hidden defects to add, as a count. The sums behind a result cover money and months alone, so a
   * result that should hint at defects must do so in its own words.
   */
  defects?: number;
  /**
   * Negative: the residents' rating falls. The sign is the other way round in the terms of a
   * trick, where 0.15 is a loss.
   */
  rating?: number;
}

/** What has come to money and months since then, with the surcharge that the engine adds afterwards. */
function changeSince(
  before: Pick<Project, 'spent' | 'delay'>,
  { spent, delay }: Project,
): [money: number, months: number] {
  // Measures what was really booked instead of trusting the terms, so a ledger that books a delay
  // differently from what was asked is still told correctly. A label in the table gives the scale:
  // a share of 0.015 is announced as 2.25%, a severity of 1.5, at which 4 million booked are told
  // as 6. Such a label has its number written out and must be changed along with the severity.
  return [situationSeverity * (spent - before.spent), situationSeverity * (delay - before.delay)];
}

/** The result names money and months as {0} and {1}, or the only one of them as {0}; else they follow behind it. */
const change =
  ({ money = 0, share = 0, months = 0, defects = 0, rating = 0 }: Change, result: string): Effect =>
  (project) => {
    // Copied before anything is booked: the project is changed in place, and afterwards there
    // would be nothing left to compare with.
    const { spent, delay } = project;
    // Both kinds of cost add up to one amount in millions. With a construction cost of 1000, a
    // share of 0.006 and no fixed money give 6.
    const amount = money + buildCostShare(project, share);
    // Tests for zero, not for a positive amount: a saving is a negative amount and has to reach
    // the ledger too, like the −2 for keeping the wrong insulation.
    if (amount) spend(project, amount, 'situations');
    if (months) addDelay(project, months, 'situations');
    project.hiddenDefects += defects;
    // Ratings appear in neither form of the result below; the wording has to carry them, as with
    // the shareholders who are pleased or not.
    if (rating) rateHit(project, rating);

    // Must come after both bookings and before the result is put together. The engine's surcharge
    // is not in the project yet, which is why changeSince multiplies by it.
    const changes = changeSince({ spent, delay }, project);
    // The untranslated result decides, so a translation can't switch the form. Without {0} the
    // sums are put behind the text, and realCost leaves out what is below 0.05: the answer with
    // the lawn and one slide changes the rating alone and gets no addition.
    if (!result.includes('{0}')) return translate(result) + realCost(...changes);
    // Keeps a sum where the terms asked for one, which decides what {0} means. Waiting for the
    // planned delivery has months 0.6 and no money, so money drops out and {0} is the months. With
    // money 1 and months 0.4, {0} is the money and {1} the months. A result with {0} should name
    // both if both change, since nothing is added behind it.
    const sizes = changes.filter((_, i) => [amount, months][i]);
    // The sign is left to the wording: money −2 fills "сэкономили {0}" with a positive number, and
    // "−{1} мес." brings its own minus.
    return translate(
      result,
      sizes.map((size) => oneDecimal(Math.abs(size))),
    );
  };

/** Whoever is caught hears of the fine. What else a trick has brought follows behind its result. */
const trick =
  (terms: TrickTerms | ((project: Project) => TrickTerms)): Effect =>
  (project, rng) => {
    // The count of times caught is kept as well, since the returned text alone doesn't tell how
    // the trick ended.
    const { spent, delay, caught } = project;
    // Terms that depend on the construction cost are worked out only now, for this project. At a
    // cost of 1000, the extra works booked after the fact gain 4 million and risk a fine of 12.
    const known = typeof terms === 'function' ? terms(project) : terms;
    // The severity is handed over separately, while the terms themselves stay without the
    // surcharge.
    const result = trickOutcome(project, rng, known, situationSeverity);
    // An unchanged count means that nobody was caught, and the sums are added. If 3 million were
    // saved, a severity of 1.5 makes it 4.5 in the text. After a fine the result stands alone, so
    // that the same money isn't told twice.
    return project.caught === caught ? result + realCost(...changeSince({ spent, delay }, project)) : result;
  };

/**
 * The price of opening the wall in millions, and the share of hidden defects that it reveals. The
 * effect and the outlook both read these, so what is promised and what happens stay in step.
 */
const brickwork = { cost: 3, share: 0.6 };

/** Most of the hidden defects come to light and are put right at the price of an early repair. */
function openBrickwork(project: Project): string {
  // Rounded to whole defects: of 7 hidden ones 4.2 become 4, of a single one 0.6 becomes 1, and of
  // none it stays 0. For whole counts the result is never more than there are, so the subtraction
  // below can't go under zero.
  const found = roundHalfUp(brickwork.share * project.hiddenDefects);
  const repairs = found * CFG.fixEarly;
  // Opening the wall costs the same whether or not anything is found. The repairs are booked
  // apart, under the heading for early fixes.
  spend(project, brickwork.cost, 'situations');
  spend(project, repairs, 'fixEarly');
  // What is found moves from hidden to fixed, so the sum of both stays the same.
  project.hiddenDefects -= found;
  project.fixedDefects += found;
  // Names the opening and the repairs together, with the surcharge. With 4 found that is the
  // severity times 3 plus four early repairs; with none it is the severity times 3.
  const paid = oneDecimal(situationSeverity * (brickwork.cost + repairs));
  // This text gives away the number of defects, which the player may learn only by searching. That
  // is why the answer has an outlook in the table, and the dialog shows it without running this
  // effect.
  return found > 0
    ? translate('+{0} млн Ŧ, вскрыли и устранили {1}', [paid, found])
    : translate('+{0} млн Ŧ, вскрыли, дефектов нет', [paid]);
}

/**
 * Restores one missing act, not all of them, at a fixed price. It needs no outlook: the trial on a
 * copy shows the money and the act.
 */
function restoreActs(project: Project): string {
  const cost = 6;
  spend(project, cost, 'situations');
  // The guard covers a field that is not set, where subtracting would give NaN, and a count of 0,
  // which would turn negative. The price is due in either case.
  if (project.idMissing) project.idMissing -= 1;
  return translate('+{0} млн Ŧ, акты восстановлены', [oneDecimal(situationSeverity * cost)]);
}

/**
 * The counterpart of restoreActs: it costs no money and no months now, but leaves one more gap in
 * the papers.
 */
function leaveActsLost(project: Project): string {
  // The count may not be set yet, and then the first loss makes it 1. Each further loss adds to
  // it, so several gaps can pile up.
  project.idMissing = (project.idMissing ?? 0) + 1;
  return translate('в папке ИД дыра на месте гидроизоляции');
}

/** What can go wrong on site. The order is that in which they are drawn from. */
export const situations: readonly Decision[] = [
  makeSituation(
    'rebar_short',
    'Неправильно посчитали арматуру: на перекрытие не хватает 12 тонн',
    progressWindow(0.15, 0.7),
    [
      ['Докупить срочно, с наценкой', 'pay', change({ share: 0.006 }, '+{0} млн Ŧ')],
      ['Ждать плановую машину', 'save', change({ months: 0.6 }, '+{0} мес.')],
      [
        'Заменить на меньший диаметр',
        'trick',
        trick({ gain: 3, caught: 0.35, fine: 12, delay: 0.5, rep: 4, defects: 4, who: 'ГСН со штангенциркулем' }),
      ],
    ],
  ),
  makeSituation(
    'concrete_short',
    'Ошиблись в объёме: бетона не хватило на захватку, миксеры уехали',
    progressWindow(0.12, 0.75),
    [
      ['Заказать с другого завода втридорога', 'pay', change({ money: 4 }, '+{0} млн Ŧ, долили до темноты')],
      ['Сделать рабочий шов', 'save', change({ months: 0.3, defects: 2 }, '+{0} мес., шов может дать трещины')],
      [
        'Развести остаток водой',
        'trick',
        trick({
          delay0: 0.2,
          caught: 0.4,
          fine: 10,
          delay: 0.7,
          rep: 5,
          defects: 5,
          who: 'лаборатория по кубам',
          ok: 'кубы прошли, но прочность под вопросом',
        }),
      ],
    ],
  ),
  makeSituation(
    'estimate_nets',
    'В смете забыли наружные сети: не хватает бюджета на подключение',
    progressWindow(0.3, 0.9),
    [
      // With the surcharge of situations.
      ['Найти деньги: +2,25% к стройке', 'pay', change({ share: 0.015 }, '+{0} млн Ŧ')],
      ['Забрать деньги у двора', 'save', change({ share: 0.005, rating: -0.3 }, 'двор беднее, дольщики недовольны')],
      [
        'Провести как доп. работы ГП задним числом',
        'trick',
        trick((project) => ({
          gain: buildCostShare(project, 0.004),
          caught: 0.3,
          fine: buildCostShare(project, 0.012),
          rep: 3,
          who: 'банк при сверке объёмов',
        })),
      ],
    ],
  ),
  makeSituation('insul_wrong', 'На фасад приехал горючий утеплитель вместо проектного', progressWindow(0.45, 0.95), [
    ['Вернуть и дождаться проектного', 'pay', change({ money: 1, months: 0.4 }, '+{0} млн Ŧ, +{1} мес.')],
    [
      'Оставить со скидкой, добавить рассечки',
      'save',
      change({ money: -2, defects: 3, rating: -0.15 }, 'сэкономили {0} млн Ŧ, фасад теперь слоёный'),
    ],
    [
      'Переклеить бирки и монтировать',
      'trick',
      trick({ gain: 4, caught: 0.35, fine: 18, delay: 1, rep: 7, defects: 3, who: 'пожарная экспертиза' }),
    ],
  ]),
  makeSituation(
    'windows_late',
    'Окна задерживаются на месяц, а на носу холода',
    coldWindow(0.5, 0.92, 'autumn', 'winter'),
    [
      ['Тепловой контур плёнкой и пушки', 'pay', change({ money: 3 }, '+{0} млн Ŧ, отделка идёт')],
      ['Ждать окна', 'save', change({ months: 0.7 }, '+{0} мес.')],
      [
        'Штукатурить в холод, без окон',
        'trick',
        trick({
          caught: 0.25,
          fine: 4,
          rep: 2,
          defects: 5,
          who: 'стройконтроль заказчика',
          ok: 'успели, но штукатурка может пойти трещинами',
        }),
      ],
    ],
  ),
  makeSituation(
    'crane_slow',
    'Монтаж перекрытий отстаёт: башенный кран простаивает из-за ветра и поломок',
    progressWindow(0.2, 0.8),
    [
      ['Арендовать второй кран', 'pay', change({ money: 5, months: -0.4 }, '+{0} млн Ŧ, −{1} мес.')],
      ['Ждать ремонта', 'save', change({ months: 0.5 }, '+{0} мес.')],
      [
        'Работать при ветре выше нормы',
        'trick',
        trick({
          delay0: 0.4,
          caught: 0.2,
          fine: 15,
          delay: 1.2,
          rep: 8,
          who: 'Ростехнадзор после инцидента с грузом',
          ok: 'нагнали график, повезло',
        }),
      ],
      ['Разобраться самому: мини-игра «Кран»', 'game', null],
    ],
    'crane',
  ),
  makeSituation(
    'hidden_brick',
    'Под утеплитель уходит кладка с пустыми швами',
    progressWindow(0.4, 0.9),
    [
      [
        'Вскрыть и проверить кладку',
        'pay',
        openBrickwork,
        () => searchOutlook(brickwork.cost, brickwork.share, situationSeverity),
      ],
      ['Поверить ГП на слово', 'save', change({ defects: 1 }, 'закрыли под честное слово ГП')],
      [
        'Закрыть стену до обхода стройконтроля',
        'trick',
        trick({
          delay0: 0.3,
          caught: 0.15,
          fine: 6,
          rep: 3,
          defects: 3,
          who: 'авторский надзор с эндоскопом',
          ok: 'стена ровная, а что внутри, знает каменщик',
        }),
      ],
      ['Найти брак своими глазами: мини-игра', 'game', null],
    ],
    'defects',
  ),
  makeSituation(
    'acts_lost',
    'Потерялись акты на скрытые работы по гидроизоляции фундамента',
    // Unlike the other windows this one leaves out its lower end.
    (project) => project.progress > 0.25 && project.progress < 0.95,
    [
      ['Вскрытие и повторная приёмка', 'pay', restoreActs],
      ['Оставить как есть', 'save', leaveActsLost],
      [
        'Нарисовать акты задним числом',
        'trick',
        trick({ caught: 0.35, fine: 10, rep: 4, who: 'ГСН при проверке ИД', ok: 'акты вышли лучше настоящих' }),
      ],
      ['Собрать акты самому: мини-игра', 'game', null],
    ],
    'acts',
  ),
  makeSituation('pit_flood', 'Ливень затопил котлован', progressWindow(0.02, 0.2), [
    ['Водопонижение и насосы', 'pay', change({ money: 3 }, '+{0} млн Ŧ, котлован сухой')],
    ['Ждать, пока уйдёт вода', 'save', change({ months: 0.5 }, '+{0} мес.')],
    [
      'Бетонировать подготовку по воде',
      'trick',
      trick({ caught: 0.2, fine: 5, rep: 2, defects: 4, who: 'технадзор', ok: 'залили, график не сорван' }),
    ],
  ]),
  makeSituation('migrants', 'В бригаде двадцать человек, а разрешений на работу два', progressWindow(0.1, 0.95), [
    ['Оформить бригаду', 'pay', change({ money: 2 }, '+{0} млн Ŧ, разрешений теперь двадцать')],
    ['Снять бригаду с объекта', 'save', change({ months: 0.5 }, '+{0} мес.')],
    [
      'Предупредить охрану и работать дальше',
      'trick',
      trick({ caught: 0.4, fine: 12, delay: 0.5, rep: 5, who: 'рейд миграционной службы' }),
    ],
  ]),
  makeSituation(
    'night_noise',
    'Соседи жалуются: в два часа ночи на площадке разгружали трубы',
    progressWindow(0.15, 0.85),
    [
      ['Поставить шумозащиту и выплатить компенсации', 'pay', change({ money: 1.5 }, '+{0} млн Ŧ, соседи спят')],
      ['Работать только днём', 'save', change({ months: 0.4 }, '+{0} мес.')],
      [
        'Назвать ночные работы аварийными',
        'trick',
        trick({ caught: 0.45, fine: 3, rep: 4, who: 'прокуратура с записью соседки', ok: 'жалобы утихли' }),
      ],
    ],
  ),
  makeSituation(
    'lifts_cheap',
    'Вместо проектных лифтов предлагают «аналог» на треть дешевле',
    progressWindow(0.55, 0.97),
    [
      ['Взять проектные, закрепив цену авансом', 'pay', change({ money: 2 }, '+{0} млн Ŧ, лифты те самые')],
      [
        'Согласовать «аналог»',
        'save',
        change({ money: -3, rating: -0.2 }, 'сэкономили {0} млн Ŧ, кабина задумывается на этажах'),
      ],
      [
        'Взять «аналог» и сменить шильдики',
        'trick',
        trick({ gain: 6, caught: 0.3, fine: 20, delay: 0.8, rep: 8, defects: 2, who: 'экспертиза при вводе лифтов' }),
      ],
    ],
  ),
  makeSituation('theft', 'С площадки пропадает кабель: за неделю четыре бухты', progressWindow(0.2, 0.95), [
    ['Поставить камеры и нормальный забор', 'pay', change({ money: 2 }, '+{0} млн Ŧ, пропажи прекратились')],
    [
      'Сэкономить на охране, а пропавшее докупить',
      'save',
      change({ share: 0.004 }, '+{0} млн Ŧ, кабель куплен второй раз'),
    ],
    [
      'Списать недостачу на ГП',
      'trick',
      trick({ gain: 1.5, caught: 0.5, fine: 2, delay: 0.5, rep: 1, who: 'ГП в ответ замедлился' }),
    ],
  ]),
  makeSituation(
    'yard_budget',
    'На двор не хватает бюджета: детская площадка и озеленение под угрозой',
    progressWindow(0.85, 1.01),
    [
      ['Сделать двор по проекту', 'pay', change({ share: 0.008, rating: 0.2 }, '+{0} млн Ŧ, дольщики довольны')],
      ['Оставить газон и одну горку', 'save', change({ rating: -0.3 }, 'на горку уже записываются')],
      [
        'Рулонный газон до приёмки',
        'trick',
        trick({
          caught: 0.5,
          fine: 3,
          rep: 4,
          rating: 0.15,
          who: 'комиссия, которая приподняла край газона',
          ok: 'приёмку прошли',
        }),
      ],
    ],
  ),
  makeSituation('soil', 'В котловане плывун, которого нет в изысканиях', progressWindow(0, 0.15), [
    ['Шпунтовое ограждение', 'pay', change({ share: 0.006 }, '+{0} млн Ŧ, шпунт держит')],
    ['Переделать проект фундамента', 'save', change({ months: 0.8 }, '+{0} мес.')],
    [
      'Копать дальше откосами',
      'trick',
      trick({
        caught: 0.3,
        fine: 10,
        delay: 1,
        rep: 5,
        defects: 2,
        who: 'технадзор у сползшего откоса',
        ok: 'пронесло',
      }),
    ],
  ]),
  makeSituation('facade_shade', 'Вторая партия фасадных кассет на полтона темнее первой', progressWindow(0.6, 0.97), [
    ['Заказать кассеты заново', 'pay', change({ money: 2.5 }, '+{0} млн Ŧ')],
    ['Поставить их на дворовый фасад', 'save', change({ rating: -0.1 }, 'со двора дом чуть темнее')],
    [
      'Смонтировать как есть',
      'trick',
      trick({
        delay0: 0.2,
        caught: 0.3,
        fine: 3,
        rep: 3,
        rating: 0.1,
        who: 'главный художник города',
        ok: 'разницу почти не видно',
      }),
    ],
  ]),
  makeSituation('shaft_tilt', 'Шахта лифта ушла от вертикали на четыре сантиметра', progressWindow(0.3, 0.8), [
    ['Срубить лишнее и выровнять стены', 'pay', change({ money: 3, months: 0.3 }, '+{0} млн Ŧ, +{1} мес.')],
    ['Согласовать отклонение с проектировщиком', 'save', change({ months: 0.5 }, '+{0} мес.')],
    [
      'Подогнать направляющие на месте',
      'trick',
      trick({
        caught: 0.3,
        fine: 8,
        delay: 0.5,
        rep: 4,
        defects: 3,
        who: 'лифтовая инспекция с отвесом',
        ok: 'кабина проходит, если не дышать',
      }),
    ],
  ]),
  makeSituation('heating_leak', 'На опрессовке потекли стыки отопления', progressWindow(0.7, 1.01), [
    ['Переварить все стыки стояков', 'pay', change({ money: 2.5 }, '+{0} млн Ŧ')],
    ['Починить только течи', 'save', change({ defects: 2 }, 'течи закрыли, остальные стыки ждут зимы')],
    [
      'Подписать акт без повторной опрессовки',
      'trick',
      trick({ caught: 0.35, fine: 6, rep: 5, defects: 4, who: 'управляющая компания при пробном пуске' }),
    ],
  ]),
  makeSituation('parking', 'Покупатели просят машиноместа, а место одно на две квартиры', progressWindow(0.5, 0.95), [
    ['Достроить парковку', 'pay', change({ share: 0.006, rating: 0.15 }, '+{0} млн Ŧ, дольщики довольны')],
    ['Отказать', 'save', change({ rating: -0.15 }, 'дольщики присматриваются к велосипедам')],
    [
      'Пообещать парковку в следующей очереди',
      'trick',
      trick({ caught: 0.4, fine: 2, rep: 4, who: 'дольщики, которые нашли генплан', ok: 'дольщики успокоились' }),
    ],
  ]),
  makeSituation('snow', 'Снегопад засыпал площадку и подъезды', coldWindow(0.05, 0.9, 'winter'), [
    ['Нанять технику для уборки', 'pay', change({ money: 1.2 }, '+{0} млн Ŧ, площадка чистая')],
    ['Разгребать своими силами', 'save', change({ months: 0.3 }, '+{0} мес.')],
    [
      'Вывезти снег в ближайший овраг',
      'trick',
      trick({
        caught: 0.35,
        fine: 2,
        rep: 3,
        who: 'экологи по следам самосвала',
        ok: 'до весны в овраг никто не заглянет',
      }),
    ],
  ]),
];
