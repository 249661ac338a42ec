import { roundHalfUp, sum } from '../../../base/numbers.ts';
import { decimalComma, formatInt, oneDecimal } from '../../../i18n/formats.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { lateFixPrice } from '../../../sim/handover/valuation.ts';
import { reworkShare } from '../../../sim/month/clashes.ts';
import { marketingFactor } from '../../../sim/project/flat-price.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG, firstProjectFactor } from '../../../sim/rules.ts';

/** Millions, lost when negative, and what they went on; in the player's language. */
export type MoneyLine = readonly [amount: number, text: string];

/** What the defects cost that came with the keys. Leaks that showed only later count as trouble of the move-in. */
export const lateFixes = (house: Project): number => (house.lateDefects ?? 0) * lateFixPrice(house);

/** What each month after the deadline costs this house in fines. */
export const monthlyFine = ({ first }: Pick<Project, 'first'>): number =>
  CFG.latePenalty * (first ? firstProjectFactor : 1);

/** An entry of the books: its amount as it was spent, so that a gain is negative, and what it was for. */
interface Bill {
  amount(house: Project): number;
  text(house: Project): string;
  /** What is not above it goes into the last line, with the small change. */
  least?: number;
  /** Stands there even when nothing was spent. */
  isAlways?: boolean;
}

const booked =
  (...categories: string[]) =>
  ({ costs }: Project): number =>
    sum(categories.map((category) => costs[category] ?? 0));

const times = (count: number) => plural(count, 'раз', 'раза', 'раз');
const monthsOf = (count: number) => plural(count, 'месяц', 'месяца', 'месяцев');

/** Tricks that nobody has noticed to this day. */
const unnoticed = ({ tricks = 0, caught = 0, cameOut = 0 }: Project) => Math.max(0, tricks - caught - cameOut);

function disputes({ claims = 0, courts = 0 }: Project): string {
  const parts = [
    claims > 0 && plural(claims, 'претензия', 'претензии', 'претензий'),
    courts > 0 && plural(courts, 'иск', 'иска', 'исков'),
  ];
  return joinNames(parts.filter((part) => part !== false));
}

/** Everything that a plan doesn't name: no two entries share a million. */
const bills: readonly Bill[] = [
  {
    amount: lateFixes,
    text: (house) =>
      translate('Дольщики нашли {0}. После ключей дефект стоит {1} млн Ŧ, на стройке хватило бы {2} млн Ŧ.', [
        plural(house.lateDefects ?? 0, 'дефект', 'дефекта', 'дефектов'),
        oneDecimal(lateFixPrice(house)),
        decimalComma(CFG.fixEarly),
      ]),
  },
  {
    amount: booked('penalty'),
    text: (house) =>
      translate('Срок сорван на {0} мес., штраф {1} млн Ŧ в месяц{2}.', [
        house.overdue,
        decimalComma(monthlyFine(house)),
        house.first ? translate(' (первый проект: вдвое меньше)') : '',
      ]),
  },
  {
    amount: booked('id'),
    text({ costs }) {
      const months = roundHalfUp((costs.id ?? 0) / CFG.idRestore);
      const line = translate('Не хватает актов ИД: готовый дом ждёт {0}, пока их подпишут заново', [monthsOf(months)]);
      return line + translate('. Это цена новых подписей, проценты за то же время посчитаны отдельно.');
    },
  },
  {
    amount: ({ surfaced = 0, buildCost }) => surfaced * reworkShare * buildCost,
    text: ({ surfaced = 0 }) =>
      translate('Коллизии всплыли уже на площадке ({0}): готовое ломали и строили заново.', [times(surfaced)]),
  },
  {
    amount: ({ interestPaid }) => interestPaid,
    text: ({ interestPaid, month }) =>
      interestPaid > 0
        ? translate('Проценты банку за {0} мес. стройки.', [month])
        : translate('Проценты банку: кредит не понадобился.'),
    isAlways: true,
  },
  {
    amount: booked('staff'),
    text: ({ month }) => translate('Зарплаты команды и аренда офиса за {0} мес. стройки.', [month]),
  },
  {
    amount: booked('regs'),
    text: () => translate('Новые нормы: доработки и штрафы за то, к чему компания не подготовилась.'),
  },
  {
    amount: booked('mkt'),
    text: (house) =>
      translate('Реклама. Благодаря ей квартиры продали на {0}% дороже.', [
        oneDecimal((marketingFactor(house) - 1) * 100),
      ]),
  },
  {
    amount: booked('fines', 'sanctions'),
    text: ({ caught = 0 }) =>
      caught > 0
        ? translate('Штрафы за хитрости: попались {0}.', [times(caught)])
        : translate('Инспекция вернулась к старым хитростям: штрафы и юристы.'),
  },
  {
    amount: booked('trickGain'),
    text: (house) =>
      unnoticed(house) > 0
        ? translate('Сэкономили на хитростях, которые прошли незаметно ({0}).', [
            plural(unnoticed(house), 'хитрость', 'хитрости', 'хитростей'),
          ])
        : translate('Сэкономили на хитростях, пока их не заметили.'),
  },
  {
    amount: booked('contractor'),
    text: () => translate('Доплаты и премии генподрядчику.'),
    least: 1,
  },
  {
    amount: booked('steel'),
    text: () => translate('Металл подорожал, пока дом строился.'),
    least: 1,
  },
  {
    amount: booked('gsnFix'),
    text: () => translate('Проверки ГСН: нарушения исправили за свой счёт.'),
    least: 1,
  },
  {
    amount: booked('fixEarly'),
    text: () => translate('Дефекты, которые нашли и устранили до ключей.'),
    least: 1,
  },
  {
    amount: booked('gates'),
    text: () => translate('Внешняя дефектовка на приёмке этапов (фундамент, каркас, фасад).'),
    least: 1,
  },
  {
    amount: booked('situations'),
    text({ sits = [] }) {
      const decisions = plural(sits.length, 'решение', 'решения', 'решений');
      return translate('Ситуации на площадке и то, чем они обернулись ({0}).', [decisions]);
    },
  },
  {
    amount: ({ claims = 0, courts = 0 }) => claims * CFG.claimCost + courts * CFG.lawsuitCost,
    text: (house) => translate('Споры с дольщиками: {0}.', [disputes(house)]),
  },
  {
    amount: booked('winterHeat'),
    text: ({ costs }) =>
      translate('Прогрев бетона зимой: {0} млн Ŧ. Зато монолит не встал до весны.', [formatInt(costs.winterHeat ?? 0)]),
    least: 1,
  },
];

/** What the plan was made of: no surprise, and so no line. */
export const plannedCost = booked('plot', 'design', 'tools', 'construction');

const isListed = ({ amount, least = 0, isAlways }: Bill, house: Project): boolean =>
  isAlways || Math.abs(amount(house)) > least;

/** What no entry above names: papers, lawyers, pumps, a flood or two. */
function smallChange({ flood }: Project): string {
  const floods = flood > 0 ? translate(', затопления') : '';
  return translate('Прочее: мелкие расходы стройки и хлопоты заселения{0}.', [floods]);
}

/** The books of a finished house: together with what was planned, these lines are all that was spent. */
export function bookedLines(house: Project): MoneyLine[] {
  const listed = bills.filter((bill) => isListed(bill, house));
  const lines = listed.map(({ amount, text }): MoneyLine => [-amount(house), text(house)]);
  const rest = house.spent - plannedCost(house) + sum(lines.map(([amount]) => amount));
  return roundHalfUp(Math.abs(rest)) > 0 ? [...lines, [-rest, smallChange(house)]] : lines;
}
