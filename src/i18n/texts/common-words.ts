import { rows } from './row.ts';

export default rows(
  ['Терания', 'Terania', '泰拉尼亚', 'Terania', 'テラニア'],
  ['терры', 'terras', '泰拉', 'Terra', 'テラ'],
  ['Morvane', 'Morvane', 'Morvane', 'Morvane', 'モルヴェイン'],
  ['год {y}, мес. {m}', 'year {y}, mo. {m}', '第{y}年{m}月', 'Jahr {y}, Mon. {m}', '{y}年目 {m}か月'],
  ['город|города|городов', ['city', 'cities'], '{n}座城市', ['Stadt', 'Städte'], '{n}都市'],
  ['участок|участка|участков', ['plot', 'plots'], '{n}个地块', ['Grundstück', 'Grundstücke'], '{n}区画'],
  ['этаж|этажа|этажей', ['floor', 'floors'], '{n}层', ['Geschoss', 'Geschosse'], '{n}階'],
  ['дом|дома|домов', ['house', 'houses'], '{n}栋楼', ['Gebäude', 'Gebäude'], '{n}棟'],
  ['месяц|месяца|месяцев', ['month', 'months'], '{n}个月', ['Monat', 'Monate'], '{n}か月'],
  ['человек|человека|человек', ['person', 'people'], '{n}人', ['Person', 'Personen'], '{n}人'],
  ['звезда|звезды|звёзд', ['star', 'stars'], '{n}位明星', ['Star', 'Stars'], '{n}人のスター'],
  [
    'норма появится|нормы появятся|норм появится',
    ['regulation will appear', 'regulations will appear'],
    '{n}项规范即将出台',
    ['Vorschrift kommt', 'Vorschriften kommen'],
    '{n}件の規制が導入予定',
  ],
);
