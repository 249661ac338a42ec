import { ownRow } from '../../../base/lookup.ts';
import { oneDecimal } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import { isWithinReach } from '../../common/player-company.ts';
import { hasTop } from './generic-products.ts';

/** The mini-game comes with one situation: a house that never met it is not told to play. */
function lostActs(house: Project): string {
  const hadGame = house.sitSeen?.acts_lost;
  if (hasTop(house, 'id')) {
    return hadGame
      ? 'потерянные акты ИД: {0} мес. до ввода. Мини-игра «Собери акты» возвращает месяц.'
      : 'потерянные акты ИД: {0} мес. до ввода. Тут как повезёт, выручает только запас по сроку.';
  }
  return hadGame
    ? 'потерянные акты ИД: {0} мес. до ввода. Lumora ИД почти не теряет акты, мини-игра «Собери акты» возвращает месяц.'
    : 'потерянные акты ИД: {0} мес. до ввода. Lumora ИД почти не теряет акты.';
}

const sanctions = (months: string) =>
  translate('санкции за хитрости: {0} мес. Кто попался, теряет и деньги, и время.', [months]);

/** A young company reads of the kind of software, which the Russian preposition of a place doesn't suit. */
function slowApprovals(house: Project): string {
  if (hasTop(house, 'sod')) {
    return 'согласования изменений: {0} мес. Чем меньше правок в проекте, тем меньше ждать чужих подписей.';
  }
  return isWithinReach('sod')
    ? 'согласования изменений: {0} мес. В Lumora СОД изменения согласуются быстрее, чем по почте.'
    : 'согласования изменений: {0} мес. Через Lumora СОД изменения согласуются быстрее, чем по почте.';
}

/** What has held a house up, with the months, and what helps against it: only what the player decides. */
const causes: Readonly<Record<string, (months: string, house: Project) => string>> = {
  gp: (months, house) =>
    translate('простои ГП: {0} мес. Берите ГП, у которого срывы редки, а плохого субподрядчика меняйте сразу{1}.', [
      months,
      hasTop(house, 'qc') ? '' : translate(' (Lumora СК делает это быстрее)'),
    ]),
  collisions: (months) =>
    translate(
      'коллизии, которые нашлись уже в бетоне: {0} мес. Чем точнее чертежи и СОД, тем меньше их доходит до площадки.',
      [months],
    ),
  id: (months, house) => translate(lostActs(house), [months]),
  approve: (months, house) => translate(slowApprovals(house), [months]),
  supply: (months) =>
    translate(
      'сорванные поставки: {0} мес. Ждать или переплатить, решает РП: пока дом идёт по графику, стройка ждёт.',
      [months],
    ),
  weather: (months) =>
    translate('штормы: {0} мес. Их не отменить, нужен запас по сроку: меньше этажей или ускорение у ГП.', [months]),
  permits: (months) =>
    translate(
      'повторные согласования из-за ошибок в проекте и находок в котловане: {0} мес. Тут как повезёт, выручает только запас по сроку.',
      [months],
    ),
  legal: (months) => translate('суды с соседями: {0} мес. С сильными юристами иск не останавливает стройку.', [months]),
  situations: (months) =>
    translate('решения на площадке: {0} мес. Дешёвый вариант часто стоит времени, месяцы указаны прямо в нём.', [
      months,
    ]),
  sanctions,
  fines: sanctions,
  gsn: (months) =>
    translate('проверки ГСН: {0} мес. Инспектор задерживает тех, у кого в доме много скрытого брака.', [months]),
};

/** What has cost the house most months, as the end of a sentence on its delay. Empty where nothing has a name. */
export function mainCause(house: Project): string {
  const [cause, months] = Object.entries(house.delays)
    .filter(([key, lost]) => Object.hasOwn(causes, key) && lost > 0)
    .reduce((most, next) => (next[1] > most[1] ? next : most), ['', 0]);
  const text = ownRow(causes, cause)?.(oneDecimal(months), house);
  return text ? translate('Дольше всего держали {0}', [text]) : '';
}
