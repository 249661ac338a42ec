import { rows } from './row.ts';

// The first day, small news of a month, and saved careers that cannot be read.
export default rows(
  ['ГК «Мой дом»', 'My Home Group', '我家地产集团', 'Mein-Haus-Gruppe', 'マイホームグループ'],

  [
    'Новый софт: {0} {1}',
    'New software: {0} {1}',
    '新软件：{0}{1}',
    'Neue Software: {0} {1}',
    '新しいソフトウェア：{0}{1}',
  ],
  ['(откроется на ур. {0})', '(opens at lvl {0})', '（{0}级解锁）', '(ab St. {0})', '（Lv {0}で解放）'],
  ['(можно внедрять)', '(ready to roll out)', '（可以上线）', '(ab sofort zu haben)', '（導入できます）'],
  [
    '{0} ({1}) вырос до уровня {2}, прибавка +{3}%: {4} млн Ŧ в месяц',
    '{0} ({1}) rose to level {2} and got a {3}% raise: Ŧ{4}M/mo',
    '{0}（{1}）升到{2}级，加薪{3}%：每月{4}百万Ŧ',
    '{0} ({1}) hat Stufe {2} erreicht, {3} % mehr Gehalt: {4} Mio. Ŧ/Mon.',
    '{0}（{1}）がレベル{2}に上がり、昇給{3}%：月{4}百万Ŧ',
  ],
  [
    '{0} ({1}) выросла до уровня {2}, прибавка +{3}%: {4} млн Ŧ в месяц',
    '{0} ({1}) rose to level {2} and got a {3}% raise: Ŧ{4}M/mo',
    '{0}（{1}）升到{2}级，加薪{3}%：每月{4}百万Ŧ',
    '{0} ({1}) hat Stufe {2} erreicht, {3} % mehr Gehalt: {4} Mio. Ŧ/Mon.',
    '{0}（{1}）がレベル{2}に上がり、昇給{3}%：月{4}百万Ŧ',
  ],

  // after "Не получилось загрузить: "
  [
    'это не сохранение Morvane или оно из другой версии игры',
    "this isn't a Morvane save, or it comes from another version of the game",
    '这不是Morvane的存档，或者来自游戏的其他版本',
    'kein Spielstand von Morvane oder einer aus einer anderen Version des Spiels',
    'モルヴェインのセーブでないか、別のバージョンのセーブです',
  ],
  [
    'файл пуст, обрывается или это не сохранение Morvane',
    "the file is empty or cut short, or it isn't a Morvane save",
    '文件是空的、不完整，或者不是Morvane的存档',
    'die Datei ist leer, unvollständig oder kein Spielstand von Morvane',
    'ファイルが空か、途中で切れているか、モルヴェインのセーブでないかのいずれかです',
  ],
  [
    'сохранение повреждено ({0})',
    'the save is damaged ({0})',
    '存档已损坏（{0}）',
    'Spielstand beschädigt ({0})',
    'セーブが壊れています（{0}）',
  ],
);
