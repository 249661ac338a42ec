/*
 * Collects the wording for the company office: its rooms and people, previewing and moving to
 * another level, and the items that can be put into the rooms. Each array is one text in Russian,
 * English, Chinese, German and Japanese, and rows makes the default export from the list. Paying
 * and rent-free offices have separate texts, so a rent of zero need not appear as an amount. The
 * same holds for a preview, which has its own level line and a link back to the player's office.
 */
import { rows } from './row.ts';

/**
 * Seats and rooms are count nouns with forms per language: Russian needs three, as in 1 место, 3
 * места, 5 мест, English and German need two, and Chinese and Japanese keep one form that holds
 * the number itself at {n}. Dropping {n} there would lose the count. The 7 in "level {0} of 7" and
 * the two upgrades per item are written into the texts, so a change to those limits means editing
 * all five languages. Amounts are in millions: a rent of 2 reads "Ŧ2M/mo". The Russian verb for a
 * finished move is fixed in the feminine, agreeing with компания.
 */
export default rows(
  // the rooms
  ['место|места|мест', ['seat', 'seats'], '{n}个座位', ['Platz', 'Plätze'], '{n}席'],
  ['комната|комнаты|комнат', ['room', 'rooms'], '{n}个房间', ['Raum', 'Räume'], '{n}部屋'],
  [
    'уровень {0} из 7 · аренда {1} млн Ŧ/мес',
    'level {0} of 7 · rent Ŧ{1}M/mo',
    '{0}级，共7级 · 租金每月{1}百万Ŧ',
    'Stufe {0} von 7 · Miete {1} Mio. Ŧ/Mon.',
    'レベル{0}/7 · 賃料 月{1}百万Ŧ',
  ],
  [
    'уровень {0} из 7 · без аренды',
    'level {0} of 7 · no rent',
    '{0}级，共7级 · 免租金',
    'Stufe {0} von 7 · keine Miete',
    'レベル{0}/7 · 賃料なし',
  ],
  [
    'Нажмите на человека, чтобы узнать о нём больше.',
    'Tap a person to open their card.',
    '点击某个人，了解更多情况。',
    'Tippe eine Person an, um mehr über sie zu erfahren.',
    '人を押すと、詳しいことがわかります。',
  ],
  [
    'предпросмотр · уровень {0} из 7',
    'preview · level {0} of 7',
    '预览 · {0}级，共7级',
    'Vorschau · Stufe {0} von 7',
    'プレビュー · レベル{0}/7',
  ],
  ['↩ мой офис', '↩ my office', '↩ 我的办公室', '↩ mein Büro', '↩ 自分のオフィス'],
  [
    'Так ваша компания будет жить здесь. {0}: {1}, {2}.',
    'This is how your company would live here. {0}: {1}, {2}.',
    '你的公司搬来后就是这样。{0}：{1}，{2}。',
    'So würde deine Firma hier wohnen. {0}: {1}, {2}.',
    'ここに移ると、会社はこうなります。{0}：{1}、{2}。',
  ],
  ['ваш дом', 'your building', '你的楼栋', 'dein Gebäude', 'あなたの建物'],
  ['Команда строит: {0}', 'The team is building {0}', '团队正在建{0}', 'Das Team baut: {0}', 'チームが建設中：{0}'],

  // moving
  ['Переезд', 'Move', '搬迁', 'Umzug', '移転'],
  [
    'В офисе побольше помещается больше людей, а дома можно строить выше. Уровни можно пропускать.',
    'A bigger office seats more people and lets you build higher. You can skip levels.',
    '更大的办公室能坐更多人，楼也能盖得更高。可以跳级搬迁。',
    'In ein größeres Büro passen mehr Leute, und du darfst höher bauen. Stufen lassen sich überspringen.',
    '大きなオフィスには人が多く入り、建物も高くできます。レベルは飛ばせます。',
  ],
  ['ваш офис', 'yours', '你的办公室', 'dein Büro', '現在地'],
  ['{0} млн Ŧ/мес', 'Ŧ{0}M/mo', '每月{0}百万Ŧ', '{0} Mio. Ŧ/Mon.', '月{0}百万Ŧ'],
  ['без аренды', 'no rent', '免租金', 'keine Miete', '賃料なし'],
  ['заглянуть', 'peek', '看看', 'ansehen', '見る'],
  ['👁 смотрите', '👁 viewing', '👁 正在看', '👁 zu sehen', '👁 表示中'],
  ['Заглянуть: {0}', 'Take a look: {0}', '看看：{0}', 'Ansehen: {0}', '見る：{0}'],
  [
    'Заглянуть, не переезжая',
    'Take a look without moving',
    '不搬迁，先看看',
    'Ansehen, ohne umzuziehen',
    '移転せずに見てみる',
  ],
  ['Переехать · {0} млн Ŧ', 'Move · Ŧ{0}M', '搬迁 · {0}百万Ŧ', 'Umziehen · {0} Mio. Ŧ', '移転 · {0}百万Ŧ'],
  [
    '{0} переехала: {1}.',
    '{0} has moved: {1}.',
    '{0}搬迁了：{1}。',
    '{0} ist umgezogen: {1}.',
    '{0}が移転しました：{1}。',
  ],

  // what can be put into the rooms
  ['Интерьер {0}/{1}', 'Interior {0}/{1}', '内部设施{0}/{1}', 'Einrichtung {0}/{1}', '設備 {0}/{1}'],
  ['Интерьер: {0} из {1}', 'Interior: {0} of {1}', '内部设施：{0}/{1}', 'Einrichtung: {0} von {1}', '設備：{1}中{0}'],
  [
    'Каждая вещь занимает комнату, и её можно дважды улучшить.',
    'Each item takes up a room and can be upgraded twice.',
    '每项设施占一个房间，可以升级两次。',
    'Jeder Gegenstand braucht einen Raum und lässt sich zweimal verbessern.',
    'どの設備も1部屋を使い、2回まで改良できます。',
  ],
  ['максимум', 'top level', '已满级', 'Maximum', '最高レベル'],
  ['нет места', 'no room left', '没有空房间', 'kein Platz', '空きなし'],
  [
    'сейчас уровень {0}, здесь следующий',
    'level {0} now; this is the next one',
    '现在{0}级，这里是下一级',
    'jetzt Stufe {0}, dies ist die nächste',
    '現在レベル{0}。これは次のレベルです',
  ],
  ['Купить', 'Buy', '购买', 'Kaufen', '購入'],
  ['Улучшить', 'Upgrade', '升级', 'Verbessern', '改良'],
  ['{0} · {1} млн Ŧ', '{0} · Ŧ{1}M', '{0} · {1}百万Ŧ', '{0} · {1} Mio. Ŧ', '{0} · {1}百万Ŧ'],
);
