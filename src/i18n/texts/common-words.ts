/*
 * Holds words shared by several screens: names, date and money patterns, counted nouns, and button
 * or label texts. Each row gives Russian, English, Chinese, German and Japanese in that order.
 * Most cells are plain strings, but the counted nouns carry several forms of a word, and how they
 * do so depends on the language.
 */
import { rows } from './row.ts';

/**
 * Russian counted nouns pack three forms into one string split by |, for counts like 1, 2 and 5:
 * 21 takes город, 22 города, 11 городов. English and German list singular and plural, even when
 * equal, as in Gebäude. Chinese and Japanese need one form but place the number themselves through
 * {n}, so 3 gives 3座城市. In the regulation row the verb changes too, so it belongs inside the
 * forms.
 */
export default rows(
  ['Террания', 'Terrania', '泰拉尼亚', 'Terrania', 'テラニア'],
  ['терры', 'terras', '泰拉', 'Terra', 'テラ'],
  ['Morvane', 'Morvane', 'Morvane', 'Morvane', 'モルヴェイン'],
  ['Логотип Morvane', 'Morvane logo', 'Morvane标志', 'Morvane Logo', 'モルヴェインのロゴ'],
  [
    '{company}, {date}, капитал {cash}',
    '{company}, {date}, capital {cash}',
    '{company}，{date}，资本{cash}',
    '{company}, {date}, Kapital {cash}',
    '{company}、{date}、資金 {cash}',
  ],

  // dates, counts, money
  ['год {y}, мес. {m}', 'year {y}, mo. {m}', '第{y}年{m}月', 'Jahr {y}, Mon. {m}', '{y}年目 {m}か月'],
  ['{0} мес.', '{0} mo.', '{0}个月', '{0} Mon.', '{0}か月'],
  ['{0} из {1}', '{0} of {1}', '{0}/{1}', '{0} von {1}', '{1}中{0}'],
  ['{0}-е место из {1}', '#{0} of {1}', '第{0}/{1}名', 'Platz {0} von {1}', '{1}社中{0}位'],
  ['млн Ŧ', 'ŦM', '百万Ŧ', 'Mio. Ŧ', '百万Ŧ'],
  [' млн Ŧ', ' M Ŧ', ' 百万Ŧ', ' Mio. Ŧ', ' 百万Ŧ'],
  ['{0}%', '{0}%', '{0}%', '{0} %', '{0}%'],
  ['{0} млн Ŧ', 'Ŧ{0}M', '{0}百万Ŧ', '{0} Mio. Ŧ', '{0}百万Ŧ'],

  // counted words
  ['город|города|городов', ['city', 'cities'], '{n}座城市', ['Stadt', 'Städte'], '{n}都市'],
  ['участок|участка|участков', ['plot', 'plots'], '{n}个地块', ['Grundstück', 'Grundstücke'], '{n}区画'],
  ['этаж|этажа|этажей', ['floor', 'floors'], '{n}层', ['Geschoss', 'Geschosse'], '{n}階'],
  ['дом|дома|домов', ['building', 'buildings'], '{n}栋楼', ['Gebäude', 'Gebäude'], '{n}棟'],
  ['месяц|месяца|месяцев', ['month', 'months'], '{n}个月', ['Monat', 'Monate'], '{n}か月'],
  ['год|года|лет', ['year', 'years'], '{n}年', ['Jahr', 'Jahre'], '{n}年'],
  ['раз|раза|раз', ['time', 'times'], '{n}次', ['Mal', 'Mal'], '{n}回'],
  ['человек|человека|человек', ['person', 'people'], '{n}人', ['Person', 'Personen'], '{n}人'],
  ['звезда|звезды|звёзд', ['star', 'stars'], '{n}位明星', ['Star', 'Stars'], '{n}人のスター'],
  ['дефект|дефекта|дефектов', ['defect', 'defects'], '{n}处缺陷', ['Mangel', 'Mängel'], '{n}件の不具合'],
  [
    'норма появится|нормы появятся|норм появится',
    ['regulation will appear', 'regulations will appear'],
    '{n}项规范即将出台',
    ['Vorschrift kommt', 'Vorschriften kommen'],
    '{n}件の規制が導入予定',
  ],

  // buttons and short labels of several screens
  ['Закрыть', 'Close', '关闭', 'Schließen', '閉じる'],
  ['Назад', 'Back', '返回', 'Zurück', '戻る'],
  ['Все', 'All', '全部', 'Alle', 'すべて'],
  ['скоро', 'coming soon', '即将推出', 'demnächst', '近日公開'],
  ['Вы', 'You', '你', 'Du', 'あなた'],
  ['Ваша компания', 'Your company', '你的公司', 'Deine Firma', 'あなたの会社'],
  ['Уровень компании', 'Company level', '公司等级', 'Firmenstufe', '会社のレベル'],
  ['Участок', 'Plot', '地块', 'Grundstück', '用地'],
  ['Дом', 'Building', '楼栋', 'Gebäude', '建物'],
  ['ЖК', 'Complex', '楼盘', 'Wohnanlage', '住宅団地'],
  ['Девелопер', 'Developer', '开发商', 'Wohnungsentwickler', 'デベロッパー'],
  ['ГП', 'GC', '总包', 'GU', 'ゼネコン'],
  ['Софт', 'Software', '软件', 'Software', 'ソフトウェア'],
  ['Офис', 'Office', '办公室', 'Büro', 'オフィス'],
  ['Выручка', 'Revenue', '收入', 'Einnahmen', '売上'],
  ['Прибыль', 'Profit', '利润', 'Gewinn', '利益'],
  ['Срок', 'Time', '用时', 'Dauer', '期間'],
  ['Оценка', 'Score', '评分', 'Note', '評価'],
);
