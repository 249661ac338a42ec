/*
 * Picks the short text that tells what a staff member is doing this month. Being away comes first;
 * otherwise the stage of the house and the member's department choose a phrase, which is
 * translated with the number of built storeys. Nothing is random or stored, so the same member and
 * the same state of the project give the same text at every redraw.
 */
import { ownRow } from '../../../base/lookup.ts';
import { translate } from '../../../i18n/translate.ts';
import { monthsAway } from '../../../sim/project/team.ts';
import type { Dept, Project } from '../../../sim/records/project.ts';
import { stageIndex } from '../../../sim/stages.ts';
import type { StaffMember } from '../../../world/records/company.ts';
import { builtStoreys } from '../site-data/stage-facts.ts';

/** What a department is busy with: from pit to landscaping, then with a finished house. {0} is the storey. */
const activityPhrases: Readonly<Record<Dept, readonly string[]>> = {
  pm: [
    'согласует ППР и забор с ГП',
    'считает миксеры на въезде',
    'торопит бригаду на {0} этаже',
    'стыкует кладку и инженерку',
    'торопит фасадчиков к сдаче',
    'принимает двор у ГП',
    'закрывает проект с ГП',
  ],
  design: [
    'уточняет отметки котлована',
    'рассчитывает фундаментную плиту',
    'ищет коллизии на {0} этаже',
    'сводит проёмы с вентиляцией',
    'рисует узлы фасада',
    'правит благоустройство под ТУ',
    'готовит исполнительную модель',
  ],
  qc: [
    'проверяет шпунт и отметки дна',
    'принимает арматуру плиты',
    'проверяет бетон на {0} этаже',
    'ищет пустоты в кладке',
    'проверяет крепёж фасада',
    'меряет уклоны дорожек',
    'разбирает замечания дольщиков',
  ],
  pto: [
    'оформляет акт на котлован',
    'подшивает паспорта на бетон',
    'готовит акты на {0} этаж',
    'ведёт журнал кладки',
    'собирает сертификаты на фасад',
    'сводит исполнительные схемы',
    'сдаёт архив по дому',
  ],
  sales: [
    'продаёт вид, которого ещё нет',
    'печатает планировки',
    'водит покупателей в касках',
    'обставляет шоу-рум',
    'снимает фасад для рекламы',
    'зовёт дольщиков на приёмку',
    'продаёт последние квартиры',
  ],
  legal: [
    'перечитывает договор на участок',
    'согласует договор с ГП',
    'отвечает на жалобы соседей',
    'проверяет допсоглашения ГП',
    'готовит договоры с дольщиками',
    'собирает бумаги на ввод',
    'закрывает споры по сдаче',
  ],
  fin: [
    'открывает кредитную линию',
    'сбивает цену на бетон',
    'пересчитывает ставку по кредиту',
    'сверяет акты с оплатой',
    'сводит бюджет по факту',
    'держит резерв на двор',
    'считает прибыль',
  ],
};

/**
 * Index of the last phrase in each department's list, and the upper limit for the lookup. Every
 * list needs seven phrases in stage order; a shorter one would leave late stages without text.
 */
const finished = 6;

/** Some people are a stage ahead of the others, always the same ones. */
const isAhead = (id: string) => (id.charCodeAt(id.length - 1) || 0) % 3 === 0;

/**
 * The text is already translated; the class is 'away' only during an absence and otherwise empty.
 */
interface Activity {
  text: string;
  class: '' | 'away';
}

/** What somebody of the company is doing for the house this month. */
export function staffActivity(
  { id, dept, busy }: Pick<StaffMember, 'id' | 'dept' | 'busy'>,
  project: Project,
): Activity {
  const away = monthsAway({ busy }, project.month);
  if (away > 0) return { text: translate('на учёбе, ещё {0} мес.', [away]), class: 'away' };
  const stage = project.done ? finished : stageIndex(project);
  // A department without a list of its own borrows the phrases of pm.
  const phrases = ownRow(activityPhrases, dept) ?? activityPhrases.pm;
  // An id ending in "3" has character code 51, which divides by three, so at stage 2 that person
  // gets phrase 3, while one ending in "4" stays at 2. The limit matters at the end: in a finished
  // house 6 + 1 would run past the list.
  const phrase = phrases[Math.min(finished, stage + (isAhead(id) ? 1 : 0))] as string;
  // Only the phrases at index 2 contain {0}; the others have no place for the storey number.
  return { text: translate(phrase, [builtStoreys(project)]), class: '' };
}
