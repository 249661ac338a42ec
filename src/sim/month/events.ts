/*
 * Holds the table of random events from which the monthly roll draws, with the small helpers that
 * their rules share. The roll keeps the entries whose `when` does not refuse, weighs them by
 * `weight` (1 where there is none) and draws one; with options it is put as a question, without
 * them it is carried out as option 0. `apply` then changes the project in place and returns words
 * for the result, or undefined where there is nothing to add. Its draws come from the month's own
 * generator, so their number and order belong to the replay. A saved question finds its event
 * again by `id`.
 */
import { roundHalfUp, toTenths } from '../../base/numbers.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { plural, translate } from '../../i18n/translate.ts';
import { buildCostShare } from '../decisions/measures.ts';
import { namedCost, realCost } from '../decisions/real-cost.ts';
import { contractorTraits } from '../project/contractors.ts';
import { addDelay, approvalTime, rateHit, realDelay, spend } from '../project/ledger.ts';
import type { Decision } from '../records/decision.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { fx } from '../software/effects.ts';

/** Months before the contractor dares to ask for more again. */
const extraPayPause = 8;
/** Months in which a bad subcontractor's defects breed. */
const badSubMonths = 5;

/** What the rest of the construction will cost. */
const restOfBuild = (project: Project) => project.buildCost * (1 - project.progress);

/** A greedy contractor asks for half as much again, and takes a refusal worse. */
const greed = ({ gp }: Project) => (contractorTraits[gp.trait].extra > 0 ? 1.5 : 1);
/**
 * Shared by `options` and `optionsFor` of one event, so that the refusal reads the same in both.
 */
const refuseExtraPay = 'Показать ему договор';

/**
 * Both bounds are excluded: at a progress of exactly 0.3, `between(0.3, 0.9)` still refuses.
 */
const between = (from: number, to: number) => (project: Project) => project.progress > from && project.progress < to;

/** Time is lost. Answer and words name the plain time; where the company turns it into more or less, the result says so. */
function loseTime(project: Project, months: number, cause: string, words = ''): string {
  const real = realDelay(project, months, cause);
  addDelay(project, months, cause);
  // Compared as shown to the player, in tenths: a plain 0.7 that really becomes 0.72 adds nothing
  // to the words.
  if (toTenths(real) === toTenths(months)) return words;
  return words ? words + realCost(0, real) : namedCost(0, real);
}

/** What may happen in a month. The order decides which event a draw falls on. */
export const randomEvents: readonly Decision[] = [
  {
    id: 'metal_price',
    text: 'Арматура подорожала на 8%, поставщик третий год подряд называет это сезонным',
    // With a build cost of 1000 and a progress of 0.4 the rest is 600, and the rise costs 0.08 ×
    // 0.3 × 600 = 14.4. The later it comes, the less it hurts.
    apply(project) {
      if (project.steelLock) return translate('цену закрепили заранее, бюджет цел');
      // 8% more for the steel, which is three tenths of the rest.
      spend(project, 0.08 * 0.3 * restOfBuild(project), 'steel');
      return undefined;
    },
  },
  {
    id: 'supply',
    text: 'Завод увёз наш бетон на чужую стройку: насос ждёт, бригада играет в домино',
    options: ['Купить у соседнего завода (+6 млн Ŧ)', 'Ждать (≈0,7 мес.)'],
    // The 6 and the 0.7 are also written out in the option labels as plain text, so a change here
    // needs the same change there.
    apply(project, _rng, option) {
      if (option !== 0) return loseTime(project, 0.7, 'supply');
      spend(project, 6);
      return undefined;
    },
  },
  {
    id: 'speedup',
    text: 'ГП предлагает ускориться за доплату',
    when: between(0.3, 0.9),
    options: ['Доплатить 2% (−1 мес.)', 'Пусть строит, как строил'],
    // The delay may fall below zero. The month step gives back half a month at most at a time, so
    // from a delay of 0 the month bought arrives over two months.
    apply(project, _rng, option) {
      if (option !== 0) return undefined;
      spend(project, buildCostShare(project, 0.02), 'contractor');
      // A month bought is a whole month: nothing multiplies it.
      project.delay -= 1;
      return undefined;
    },
  },
  {
    id: 'dispute',
    text: 'ГП оспаривает замечания: «это не трещина, это рисунок штукатурки»',
    // Counts the finds to date, not those still open, so the event stays possible after everything
    // found has been mended.
    when: (project) => project.foundDefects > 0,
    options: ['Настоять (≈0,5 мес.)', 'Уступить и закрыть глаза'],
    apply(project, _rng, option) {
      if (option === 0) return loseTime(project, 0.5, 'gp');
      // Giving in is free today, but later rounds may find these two and charge for mending them.
      project.hiddenDefects += 2;
      return undefined;
    },
  },
  {
    id: 'bad_weather',
    text: 'Третий шторм за неделю: синоптики извинились, кран стоит',
    apply(project) {
      addDelay(project, 0.5, 'weather');
      return undefined;
    },
  },
  {
    id: 'key_rate',
    text: 'ЦБ поднял ключевую ставку',
    apply(project) {
      // Added rather than multiplied, so repeated rises simply add up.
      project.rate += 0.02;
      return undefined;
    },
  },
  {
    id: 'gsn',
    text: 'Приехал Госстройнадзор (ГСН), инспектор начал с подвала и попросил фонарь поярче',
    apply(project) {
      // Half of them without a draw, and a half is rounded up: a single hidden defect is found,
      // and of 7 the inspector finds 4.
      const found = roundHalfUp(project.hiddenDefects * 0.5);
      project.hiddenDefects -= found;
      project.fixedDefects += found;
      // Each costs one more than a defect that the company's own supervision finds.
      spend(project, found * (CFG.fixEarly + 1), 'gsnFix');
      // Time is lost from the fourth find on, which takes at least 7 hidden defects.
      if (found > 3) addDelay(project, 0.5, 'gsn');
      return found > 0
        ? translate('нашёл {0}, исправили за свой счёт', [plural(found, 'нарушение', 'нарушения', 'нарушений')])
        : translate('нарушений нет, инспектор ушёл разочарованным');
    },
  },
  {
    id: 'reapproval',
    text: 'Ошибка в проекте: пожарная лестница выходит в лифтовую шахту, узел согласуют заново',
    apply(project) {
      // A whole approval time, twice what a clash on site takes.
      addDelay(project, approvalTime(project), 'permits');
      spend(project, 4);
      return undefined;
    },
  },
  {
    id: 'gp_extra',
    text: 'ГП просит доплату: «когда считали смету, дом казался меньше»',
    // The -99 stands for never asked: in month 1 the difference is 100, so the pause holds back
    // only a repeated request.
    when: (project) => project.month - (project.gpExtraM ?? -99) >= extraPayPause,
    options: ['Доплатить 3%', refuseExtraPay],
    // Replaces `options` when the question is put; 4.5% is 3% × 1.5. The plain list must stay,
    // since a saved question is looked up only among events that have `options`.
    optionsFor: (project) => [greed(project) > 1 ? 'Доплатить 4,5%' : 'Доплатить 3%', refuseExtraPay],
    apply(project, rng, option) {
      // Noted before the answer is looked at, so a refusal starts the pause too.
      project.gpExtraM = project.month;
      if (option === 0) {
        spend(project, buildCostShare(project, 0.03) * greed(project), 'contractor');
        return undefined;
      }
      // Drawn only after a refusal. The contractor slows down with a chance of 0.5, or 0.75 if
      // greedy.
      if (rng() >= 0.5 * greed(project)) return undefined;
      addDelay(project, 1.5, 'gp');
      return translate('ГП замедлился');
    },
  },
  {
    id: 'bad_sub',
    text: 'ГП привёл недобросовестного субподрядчика: стены кладут на глаз, уровень забыли в машине',
    // `badSub` counts down the months that are left, so a second bad subcontractor cannot come
    // before the first is gone.
    when: (project) => between(0.1, 0.8)(project) && project.badSub === 0,
    weight: (project) => 1.2 * project.gp.subRisk * (project.gp.trait === 'saver' ? 1.5 : 1),
    options: ['Потребовать замену (≈0,5 мес.)', 'Оставить (дефектов станет больше)'],
    apply(project, _rng, option) {
      if (option !== 0) {
        // The month's defects are made before events are rolled, so the doubling starts next month
        // and lasts five months.
        project.badSub = badSubMonths;
        return translate('брака будет больше ближайшие месяцы');
      }
      const control = fx(project, 'qc');
      const isQuick = Boolean(control.subSwap) && project.month >= 1;
      const words = isQuick
        ? translate('{0} подобрал проверенную бригаду за неделю', [translate(control.name)])
        : translate('новую бригаду искали две недели');
      return loseTime(project, isQuick ? 0.25 : 0.5, 'gp', words);
    },
  },
  {
    id: 'crew_moved',
    text: 'ГП перебросил бригады на свой другой объект',
    when: between(0.15, 0.9),
    // Who is late everywhere is always putting out a fire somewhere else.
    weight: (project) => (project.gp.trait === 'late' ? 2 : 0.8),
    options: ['Вернуть их премией (1,5% цены стройки)', 'Ждать, пока вернутся (≈1 мес.)'],
    apply(project, _rng, option) {
      if (option !== 0) return loseTime(project, 1, 'gp');
      spend(project, buildCostShare(project, 0.015), 'contractor');
      return undefined;
    },
  },
  {
    id: 'sub_quit',
    text: 'Электрик-субподрядчик ушёл с объекта и унёс все удлинители',
    when: between(0.4, 0.95),
    weight: (project) => 0.8 * project.gp.subRisk,
    apply(project) {
      addDelay(project, 0.75, 'gp');
      return undefined;
    },
  },
  {
    id: 'sod_crash',
    text: 'Своя СОД легла: айтишник, который её писал, на рыбалке, пароль у него в голове',
    // The flag set below closes the event, so the crash does not repeat while it stands.
    when: (project) => project.plan.tools.sod === 'svoy' && !project.sodBroken,
    apply(project) {
      project.sodBroken = true;
      return undefined;
    },
  },
  {
    id: 'steel_lock',
    text: 'Металлобаза предлагает закрепить цену: «завтра такой уже не будет», как и вчера',
    when: (project) => project.progress < 0.5 && !project.steelLock,
    options: ['Зафиксировать (предоплата 1% остатка)', 'Покупать по цене дня'],
    apply(project, rng, option) {
      if (option === 0) {
        // With a rest of 600 the lock costs 6, against 14.4 for one price rise later.
        spend(project, 0.01 * restOfBuild(project), 'steel');
        project.steelLock = true;
        return translate('цена металла зафиксирована');
      }
      // A gamble with a 45% chance of overpaying, 21 on a rest of 600. `steelLock` stays unset, so
      // the offer may return.
      if (rng() >= 0.45) return translate('цена не сдвинулась, угадали');
      const overpaid = 0.035 * restOfBuild(project);
      spend(project, overpaid, 'steel');
      return translate('металл подорожал, переплата {0} млн Ŧ', [oneDecimal(overpaid)]);
    },
  },
  {
    id: 'neighbors',
    text: 'Жители соседних домов оспаривают разрешение на строительство в суде',
    when: (project) => project.progress < 0.4,
    options: ['Нанять сильных юристов (+3 млн Ŧ)', 'Ждать решения суда'],
    apply(project, rng, option) {
      if (option === 0) {
        spend(project, 3);
        return translate('иск отклонили на первом заседании');
      }
      if (rng() >= 0.5) return translate('иск отклонили и без нас');
      addDelay(project, 1, 'legal');
      // No option named a length of time, so the real one is always told, with no plain time to
      // compare it with.
      return translate('суд остановил работы, +{0} мес.', [oneDecimal(realDelay(project, 1, 'legal'))]);
    },
  },
  {
    id: 'tu_change',
    text: 'Водоканал поменял техусловия: наша труба теперь по другую сторону проспекта',
    when: between(0.2, 0.85),
    options: ['Сделать прокол под проспектом (+4 млн Ŧ)', 'Согласовать подключение заново (≈0,8 мес.)'],
    apply(project, _rng, option) {
      if (option !== 0) return loseTime(project, 0.8, 'approve');
      spend(project, 4);
      return undefined;
    },
  },
  {
    id: 'archeo',
    text: 'В котловане нашли черепки: археологи счастливы, экскаваторщик курит',
    when: (project) => project.progress < 0.12,
    options: ['Оплатить срочные раскопки (+3 млн Ŧ, ≈0,3 мес.)', 'Ждать городскую экспедицию (≈1 мес.)'],
    apply(project, _rng, option) {
      if (option === 0) spend(project, 3);
      // Both answers lose time; the money only shortens it.
      return loseTime(project, option === 0 ? 0.3 : 1, 'permits');
    },
  },
  {
    id: 'fast_month',
    text: 'Бригады обогнали график, прораб трижды пересчитал этажи и всё равно не верит',
    apply(project) {
      // Taken straight off the delay, without `addDelay`, so the 0.3 in the words is exact.
      project.delay -= 0.3;
      return translate('выиграли 0,3 мес.');
    },
  },
  {
    id: 'subsidy',
    text: 'Город дал субсидию на озеленение, деньги уже пришли, липы ещё в пути',
    weight: () => 0.6,
    apply(project) {
      // A negative expense: the subsidy comes in through the same ledger call as the costs.
      spend(project, -4);
      return translate('получили 4 млн Ŧ');
    },
  },
  {
    id: 'blogger',
    text: 'Над стройкой завис дрон: блогер снимает «что от нас скрывают за забором»',
    options: ['Пригласить на экскурсию (+1 млн Ŧ)', 'Не выходить к камере'],
    apply(project, rng, option) {
      if (option === 0) {
        spend(project, 1);
        project.mkt += 3;
        return translate('блогеру понравилась каска, о доме узнал весь город');
      }
      if (rng() >= 0.4) return translate('дрон сел на кран, ролик не вышел');
      rateHit(project, -0.1);
      return translate('ролик про лужу за забором набрал миллион, оценка жильцов −0,1');
    },
  },
  {
    id: 'good_press',
    text: 'Рядом открыли пекарню, теперь там очередь с утра, а район стал «тем самым»',
    weight: () => 0.6,
    apply(project) {
      // Compounds: two such months make 1.0201, not 1.02.
      project.valueMult *= 1.01;
      return translate('дом подорожал на 1%');
    },
  },
  {
    id: 'inspector',
    text: 'Сменился инспектор ГСН: новый строже смотрит исполнительную документацию',
    when: (project) => project.progress > 0.3,
    apply(project) {
      // The month step settles `idMissing` before any event is rolled, so it can be relied on
      // here.
      if (!project.idMissing) return translate('акты в порядке, он даже расстроился');
      addDelay(project, 0.3, 'gsn');
      return translate('нашёл пробелы в актах, +{0} мес.', [oneDecimal(realDelay(project, 0.3, 'gsn'))]);
    },
  },
];
