import { rows } from './row.ts';

export default rows(
  ['Да', 'Yes', '是', 'Ja', 'はい'],
  ['Отмена', 'Cancel', '取消', 'Abbrechen', 'キャンセル'],

  // The prompt to turn a phone
  ['Поверните телефон', 'Turn your phone', '请把手机横过来', 'Dreh dein Handy', 'スマホを横向きに'],
  [
    'Игра сделана для горизонтального экрана: карта, штаб и стройка помещаются целиком.',
    'The game is made for a wide screen: the map, HQ and the site fit in whole.',
    '游戏适合横屏：地图、总部和工地都能完整显示。',
    'Das Spiel ist für das Querformat gemacht: Karte, Zentrale und Baustelle passen ganz hinein.',
    'このゲームは横画面向けです。マップ、本社、現場が全部収まります。',
  ],
  ['Повернуть и играть', 'Turn and play', '横屏开始', 'Drehen und spielen', '横向きで遊ぶ'],
  ['Играть вертикально', 'Play upright', '竖屏玩', 'Hochkant spielen', '縦向きで遊ぶ'],
);
