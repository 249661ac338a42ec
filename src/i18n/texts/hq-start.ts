import { rows } from './row.ts';

export default rows(
  ['Morvane · главная', 'Morvane · home', 'Morvane · 主页', 'Morvane · Start', 'モルヴェイン · ホーム'],
  [
    'Купить участок, построить дом, обойти соперников по прибыли',
    'Buy a plot, build a house, beat your rivals on profit',
    '买下地块，盖起楼来，利润胜过对手',
    'Grundstück kaufen, Haus bauen, Konkurrenz beim Gewinn schlagen',
    '用地を買い、家を建て、利益でライバルに勝つ',
  ],
  ['Настройки', 'Settings', '设置', 'Einstellungen', '設定'],
  ['🔊 Звук включён', '🔊 Sound on', '🔊 声音已打开', '🔊 Ton an', '🔊 音あり'],
  ['🔇 Звук выключен', '🔇 Sound off', '🔇 声音已关闭', '🔇 Ton aus', '🔇 音なし'],
);
