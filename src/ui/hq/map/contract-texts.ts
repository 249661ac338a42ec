/*
 * Supplies the wording for contract work: the stages of a contract by its kind, lines for small
 * events on the way, and the name to display. Both lookups go through ownRow and have a fallback
 * for a kind without a row: a general set of stages, or the name stored in the offer. Stages and
 * names are translated when asked for, while the log lines are exported as source strings.
 */
import { ownRow } from '../../../base/lookup.ts';
import { translate } from '../../../i18n/translate.ts';
import type { GigOffer } from '../../../world/records/company.ts';
import { gigTable } from '../../../world/side-contracts.ts';

/**
 * A tuple, so that a row with more or fewer than four stages does not compile.
 */
type Stages = readonly [string, string, string, string];

/** What the team does, a quarter of the contract each. */
const stageTable: Readonly<Record<keyof typeof gigTable, Stages>> = {
  supervision: [
    'Обход площадки и журналы работ',
    'Приёмка скрытых работ',
    'Предписания и повторные проверки',
    'Итоговый отчёт',
  ],
  expertise: [
    'Загрузка модели заказчика',
    'Поиск коллизий по разделам',
    'Спор с проектировщиком',
    'Заключение перед экспертизой',
  ],
  idaudit: ['Опись имеющихся актов', 'Поиск потерянных подписей', 'Восстановление недостающего', 'Комплект ИД к вводу'],
  agency: ['Изучение ЖК и шахматки', 'Реклама и первые звонки', 'Показы и брони', 'Сделки и отчёт по комиссии'],
  techclient: ['Приём дел у инвестора', 'График и бюджет стройки', 'Еженедельные планёрки', 'Отчёт инвестору'],
  landdeal: ['Выписки и границы участка', 'Сети и ограничения', 'Переговоры по договору', 'Заключение для покупателя'],
  finmodel: ['Исходные данные проекта', 'Модель продаж и эскроу', 'Стресс-тесты ставки', 'Защита модели в банке'],
};

const otherStages: Stages = ['Знакомство с задачей', 'Работа по плану', 'Проверка результата', 'Сдача'];

/**
 * A kind unknown to the table still gets four stages, those of otherStages.
 */
export const contractStages = (kind: string): readonly string[] =>
  (ownRow(stageTable, kind) ?? otherStages).map((stage) => translate(stage));

/** What happens on the way. It decides nothing. */
export const contractLogLines = {
  good: [
    'Документы сошлись с первого раза',
    'Заказчик ответил в тот же день',
    'Коллега подсказал короткий путь',
    'Совещание закончилось раньше срока',
    'Ошибку нашли, пока она ничего не стоила',
  ],
  meh: [
    'Заказчик передумал и прислал правки',
    'Ждём документы от смежников',
    'Пропуск выписали на чужую фамилию',
    'Сервер заказчика ушёл на обед',
    'Совещание перенесли на после совещания',
  ],
} as const;

/** A running contract keeps the words of the language in which it was taken. */
export const contractName = ({ k, name }: Pick<GigOffer, 'k' | 'name'>): string => {
  // The name is looked up by k and translated anew; the stored one serves only where gigTable has
  // no such row.
  const gig = ownRow(gigTable, k);
  return gig ? translate(gig.name) : name;
};
