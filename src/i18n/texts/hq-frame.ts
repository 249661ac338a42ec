import { rows } from './row.ts';

export default rows(
  // sections of the headquarters; the others are named where they are unlocked
  ['Карта', 'Map', '地图', 'Karte', '地図'],
  ['Люди', 'People', '员工', 'Leute', '社員'],
  ['Рейтинг', 'League', '联赛', 'Liga', 'リーグ'],
);
