import { cycle } from '../base/lookup.ts';
import { translate } from '../i18n/translate.ts';
import type { World } from './records/world.ts';

/** Residential complexes are named after these in turn, the player's and the rivals' alike. */
export const houseNameStems: readonly string[] = [
  'Северный',
  'Солнечный',
  'Речной берег',
  'Тихая гавань',
  'Яблоневый сад',
  'Сосновый бор',
  'Белые паруса',
  'Новые горизонты',
  'Лесная поляна',
  'Старая мельница',
  'Вишнёвый двор',
  'Семь ветров',
  'Зелёный остров',
  'Журавлиный',
  'Утренний',
  'Липовая аллея',
  'Свет',
  'Маяк',
  'Янтарный',
  'Южный склон',
  'Сердце города',
  'Каштановый',
  'Озёрный край',
  'Высокий берег',
  'Скандинавия',
  'Город-парк',
  'Прайм',
  'Зенит',
];

/** The second round of names is numbered from 2. */
export function houseName(place: number): string {
  const round = 1 + Math.floor(place / houseNameStems.length);
  const stem = translate(cycle(houseNameStems, place));
  return round === 1 ? translate('ЖК «{0}»', [stem]) : translate('ЖК «{0} {1}»', [stem, round]);
}

/** The name of the next residential complex, whoever builds it. */
export function nextHouseName(world: World): string {
  const name = houseName(world.jk);
  world.jk += 1;
  return name;
}
