/*
 * Looks back at a finished house and says which other decisions would have saved the most money.
 * Each rule judges the house by itself and gives either false or an amount in millions with its
 * text; the last function runs them all, drops the small amounts, sorts the rest and keeps the top
 * few. The amounts are separate estimates that may overlap, as interest counts both in the advice
 * on a delay and in the advice on the loan, so they must not be summed. Product names are adapted
 * to the company only at the very end.
 */
import { ownRow } from '../../../base/lookup.ts';
import { roundHalfUp, toTenths } from '../../../base/numbers.ts';
import { decimalComma, formatInt, oneDecimal } from '../../../i18n/formats.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { lateFixPrice } from '../../../sim/handover/valuation.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG, locationClasses } from '../../../sim/rules.ts';
import { session } from '../../common/session.ts';
import { isGoodForBusiness } from '../prep/estimate.ts';
import { lateFixes, type MoneyLine, monthlyFine } from './bills.ts';
import { mainCause } from './delay-causes.ts';
import { hasTop, withGenericNames } from './generic-products.ts';

/**
 * Applied after sorting, so what falls off the list is the advice that would have saved least.
 */
const mostAdvice = 4;
/** In millions: less than that is not worth a word. */
const leastSaving = 1;

/**
 * The rate is a yearly fraction: a debt of 600 at 0.2 costs 10 a month.
 */
const monthlyInterest = ({ debt, rate }: Pick<Project, 'debt' | 'rate'>) => (debt * rate) / 12;

/** What a piece of advice would have saved, in millions, and how it reads. Nothing where it doesn't fit the house. */
type Rule = (house: Project) => MoneyLine | false;

/** A good plot pays for a dear house; elsewhere the estimate said so from the start. */
const badPlan: Rule = (house) => {
  // Uses the figures of the plan, not the final result, so a house that went wrong only later gets
  // no such advice. The saving is the whole gap: a value of 900 against a cost of 950 makes 50.
  const { planValue, planCost, plan, plot } = house;
  const reason =
    plan.cls === 'business' && !isGoodForBusiness(plot)
      ? 'Бизнес-класс окупается у метро и у парка, здесь выгоднее комфорт.'
      : 'Итог сметы виден до старта: пока он в минусе, меняйте проект или торгуйтесь за землю.';
  return (
    planValue < planCost && [
      planCost - planValue,
      translate('Дом не сходился ещё на бумаге: оценка {0} млн Ŧ, затраты {1} млн Ŧ. {2}', [
        formatInt(planValue),
        formatInt(planCost),
        translate(reason),
      ]),
    ]
  );
};

/** Above the start price: so much more is usual, and so much is worth a word. */
const usualOverpay = 0.1;
const notableOverpay = 0.2;

/**
 * Paying 150 for a plot that started at 100, where a bid of 120 would have won, is 50% above the
 * start and a saving of 30. Without a known winning bid the usual 110 stands in for it, which
 * makes 40, and the text then leaves out what would have been enough.
 */
const dearPlot: Rule = ({ plot, plotPrice, enoughBid = 0, gotLeftover }) => {
  // Without a start price the price paid takes its place. The overpay is then zero and the rule
  // stays silent.
  const start = plot?.startPrice ?? plotPrice;
  const overpay = plotPrice - start;
  const percent = roundHalfUp((overpay / start) * 100);
  // Nobody gets a plot for less than it takes to win it.
  const enough = Math.max(enoughBid, (1 + usualOverpay) * start);
  const tip = session.round.world
    ? 'В «Инсайде» на торгах видно, кто сколько обычно ставит: ставьте чуть выше верха коридора тех, кто реально участвует, а не наугад.'
    : 'Квадратметр ставит до +20% только на спальные районы и промзону, Олимп до +45% только на метро и парки: там, где их нет, хватает +10–15%.';
  return (
    !gotLeftover &&
    overpay > notableOverpay * start && [
      plotPrice - enough,
      enoughBid > 0
        ? translate('За участок отдали {0} млн Ŧ, на {1}% больше стартовой цены, а хватило бы {2} млн Ŧ. {3}', [
            formatInt(plotPrice),
            percent,
            formatInt(enough),
            translate(tip),
          ])
        : translate('За участок отдали на {0}% больше стартовой цены. {1}', [percent, translate(tip)]),
    ]
  );
};

/**
 * Scales the value up to a location with a factor of 1: a house worth 800 at ×0.8 would have
 * brought 1000, so 200 were lost. A house without a plot counts as ordinary.
 */
const leftoverPlot: Rule = (house) => {
  const { name, mult } = locationClasses[house.plot?.loc ?? 'ordinary'];
  return (
    !!house.gotLeftover &&
    mult < 1 && [
      (house.value ?? 0) * (1 / mult - 1),
      translate(
        'Вы не выиграли ни одного лота и получили остаток: {0} (×{1}). В спальном районе тот же дом стоил бы дороже. Ставьте уверенно хотя бы на один лот.',
        [translate(name), decimalComma(mult)],
      ),
    ]
  );
};

/** What the plan alone says, and then what held the house up. */
function reasonsForDelay(house: Project): [plan: string, cause: string] {
  // Both terms are rounded before they are compared, so the sentence never claims a shortage
  // between two equal numbers, as with 24.4 months against 24.3.
  const needed = roundHalfUp(house.workMonths + 1 + CFG.occupancyMonths);
  const allowed = roundHalfUp(deadline(house));
  const text = 'Даже без задержек дому нужно {0} мес., а срок {1}: выручит меньшая этажность или быстрый ГП.';
  return [needed > allowed ? translate(text, [needed, allowed]) : '', mainCause(house)];
}

/**
 * The saving is the late months times fine and interest together: 3 months at 1.5 and 2 make 10.5.
 * The two reasons are spread into the last two places of the text, so either wording must keep
 * exactly two for them.
 */
const lateHouse: Rule = (house) => {
  const { overdue = 0 } = house;
  if (overdue === 0) return false;
  const interest = monthlyInterest(house);
  const fine = monthlyFine(house);
  const reasons = reasonsForDelay(house);
  // Interest that would read as 0.0 is left out of the text, though its small amount still counts
  // in the saving.
  const text =
    toTenths(interest) > 0
      ? translate('Срыв срока на {0} мес.: штраф {1} млн Ŧ и {2} млн Ŧ процентов за каждый месяц. {3} {4}', [
          overdue,
          decimalComma(fine),
          oneDecimal(interest),
          ...reasons,
        ])
      : translate('Срыв срока на {0} мес.: штраф {1} млн Ŧ за каждый месяц. {2} {3}', [
          overdue,
          decimalComma(fine),
          ...reasons,
        ]);
  // Either reason may be missing.
  return [overdue * (fine + interest), text.replaceAll('  ', ' ').trimEnd()];
};

/**
 * Only for a house that met its deadline. In a late one the lost papers can be named as the main
 * cause of the delay, and the same months would be charged twice.
 */
const lostActs: Rule = (house) => {
  const { overdue = 0, delays, costs } = house;
  const months = delays.id ?? 0;
  return (
    overdue === 0 &&
    months > 0 &&
    !hasTop(house, 'id') && [
      months * (CFG.idRestore + monthlyInterest(house)),
      translate('Готовый дом ждал актов ИД {0} мес., новые подписи стоили {1} млн Ŧ. Lumora ИД почти не теряет акты.', [
        oneDecimal(months),
        formatInt(costs.id ?? 0),
      ]),
    ]
  );
};

interface Supervision {
  /** Share of the defects of the handover that could have been found in time. */
  share: number;
  /**
   * Kept untranslated; the rule for late defects translates it when it is used.
   */
  text: string;
}

/**
 * Keyed by the product in the supervision slot of the plan. The weaker the supervision, the larger
 * the share it could have found. A product without a row here falls back to the general one below.
 */
const supervision: Readonly<Record<string, Supervision>> = {
  orvix: {
    share: 0.3,
    text: 'Даже с Lumora СК часть брака проходит: помогают ГП «Гарант» и независимая экспертиза в ситуациях на площадке.',
  },
  kontur: {
    share: 0.45,
    text: 'СтройКонтур СК пропускает часть брака. Lumora СК в связке с Lumora Мобайл нашёл бы больше и с фото, о которых ГП не спорит.',
  },
  sam: {
    share: 0.55,
    text: 'СтройСам СК проверяет по чек-листу: чего нет в списке, то доживает до ключей.',
  },
  none: {
    share: 0.7,
    text: 'Прораб с блокнотом замечает один дефект из десяти. Любой софт стройконтроля видит втрое больше.',
  },
};
const otherSupervision: Supervision = {
  share: 0.7,
  text: 'Лишний месяц стройконтроля перед сдачей дешевле: большая часть брака видна ещё до ключей.',
};

/** How many of the defects could have been fixed on the site: the only one, one of them, or a number. */
function lateDefectsWording(defects: number, catchable: number): string {
  // All the wordings get the same list of arguments, so the numbers of the places must stay as
  // they are. {3}, the number of catchable defects, appears only in the last one.
  if (defects === 1) {
    return 'Дольщики нашли {0}: {1} млн Ŧ на устранение и −{2}% к оценке дома. Его можно было устранить по предписанию за {4} млн Ŧ вместо {5}. {6}';
  }
  return catchable === 1
    ? 'Дольщики нашли {0}: {1} млн Ŧ на устранение и −{2}% к оценке дома. Один из них можно было устранить по предписанию за {4} млн Ŧ вместо {5}. {6}'
    : 'Дольщики нашли {0}: {1} млн Ŧ на устранение и −{2}% к оценке дома. Около {3} из них можно было устранить по предписанию за {4} млн Ŧ вместо {5}. {6}';
}

const lateDefects: Rule = (house) => {
  const { lateDefects: defects = 0, value = 0, quality = 1, plan } = house;
  const { share, text } = ownRow(supervision, plan.tools.qc) ?? otherSupervision;
  // Rounding can leave nothing to advise: one defect at a share of 0.3 gives 0, at 0.55 it gives
  // 1.
  const catchable = roundHalfUp(defects * share);
  const price = lateFixPrice(house);
  // In percent. A loss that rounds to zero is shown with one decimal instead, so 0.4 doesn't read
  // as no loss.
  const lost = (1 - quality) * 100;
  // Adds the dearer repairs to the lost value. Dividing by the quality restores the full value:
  // 950 at 0.95 was 1000, so 50 were lost, and a share of 0.3 makes 15 of them avoidable.
  return (
    catchable > 0 && [
      catchable * (price - CFG.fixEarly) + (value / quality) * (1 - quality) * share,
      translate(lateDefectsWording(defects, catchable), [
        plural(defects, 'дефект', 'дефекта', 'дефектов'),
        formatInt(lateFixes(house)),
        roundHalfUp(lost) || oneDecimal(lost),
        catchable,
        decimalComma(CFG.fixEarly),
        oneDecimal(price),
        translate(text),
      ]),
    ]
  );
};

const dearClashes = 8;

/**
 * The saving is half of the cost because the text promises about half; change the two together.
 */
const clashes: Rule = (house) => {
  const { collisions = 0 } = house.costs;
  return (
    collisions > dearClashes &&
    !hasTop(house, 'sod') && [
      collisions / 2,
      translate(
        'На коллизии ушло {0} млн Ŧ. Lumora СОД ловит примерно половину ещё в модели, где стереть стену ничего не стоит.',
        [formatInt(collisions)],
      ),
    ]
  );
};

const dearInterest = 60;

// The escrow money has paid most of the debt back by now: what it was at its highest explains the interest.
const interest: Rule = ({ interestPaid, rate, debt: left, debtPeak: debt = left }) =>
  interestPaid > dearInterest && [
    0.25 * interestPaid,
    translate(
      'Проценты банку {0} млн Ŧ: долг дорос до {1} млн Ŧ. Каждый месяц стройки стоит {2} млн Ŧ, поэтому каждый месяц запаса по сроку и без срывов ГП прямо экономит деньги.',
      [formatInt(interestPaid), formatInt(debt), oneDecimal(monthlyInterest({ debt, rate }))],
    ),
  ];

/**
 * Claims alone bring no advice, it takes at least one lawsuit. The amount includes the cost of the
 * claims even where the text doesn't mention them.
 */
const lawsuits: Rule = (house) => {
  const { claims = 0, courts = 0 } = house;
  const suits = plural(courts, 'иск', 'иска', 'исков');
  const text = () =>
    claims > 0 && !hasTop(house, 'handover')
      ? translate(
          'Дольщики подали {0} и {1}. Месяц-другой устранения замечаний на стройконтроле дешевле суда, а Lumora Передача снижает число конфликтов: замечания фиксируются с фото и сроками.',
          [suits, plural(claims, 'претензию', 'претензии', 'претензий')],
        )
      : translate('Дольщики подали {0}. Месяц-другой устранения замечаний на стройконтроле дешевле суда.', [suits]);
  return courts > 0 && [courts * CFG.lawsuitCost + claims * CFG.claimCost, text()];
};

/**
 * A flat estimate of four million, not worked out from the house.
 */
const brokenSystem: Rule = (house) =>
  house.plan.tools.sod === 'svoy' &&
  house.sodBroken && [
    4,
    translate(
      'Своя СОД легла посреди стройки, и бумаги снова пошли почтой. У купленной СОД есть тот, кто чинит её ночью.',
    ),
  ];

/**
 * The order matters only between equal amounts, which keep it when sorted.
 */
const rules: readonly Rule[] = [
  badPlan,
  dearPlot,
  leftoverPlot,
  lateHouse,
  lostActs,
  lateDefects,
  clashes,
  interest,
  lawsuits,
  brokenSystem,
];

/** What would have paid off most for this house, and how much. */
export function hindsightAdvice(house: Project): MoneyLine[] {
  return rules
    .flatMap((rule) => {
      // Also drops negative savings, which a rule may return, for instance when the bid thought
      // enough lies above the price paid.
      const line = rule(house);
      return line && line[0] > leastSaving ? [line] : [];
    })
    .sort(([a], [b]) => b - a)
    .slice(0, mostAdvice)
    .map(([amount, text]) => [amount, withGenericNames(text, house)]);
}
