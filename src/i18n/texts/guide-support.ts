/*
 * Supplies the wording for an invitation to follow the makers of the game and for a short text
 * about who they are, each row in Russian, English, Chinese, German and Japanese. The cells are
 * plain strings without placeholders.
 */
import { rows } from './row.ts';

/**
 * The rows for the website and the two kinds of email hold labels only; the destinations are not
 * part of the texts. The name Morvane stays in Latin letters in four columns and is written in
 * katakana in Japanese, as in common-words, so a change of name has to be made in both places.
 */
export default rows(
  // an invitation to follow the makers
  [
    'Новости и другие проекты',
    'News and other projects',
    '新闻和其他作品',
    'Neues und andere Projekte',
    'お知らせとほかの作品',
  ],
  ['Есть что отпраздновать!', 'Something to celebrate!', '值得庆祝一下！', 'Ein Grund zum Feiern!', 'お祝いですね！'],
  [
    'Понравилась игра? Следите за нашими новостями и другими проектами!',
    'Enjoying the game? Follow our news and our other projects!',
    '喜欢这个游戏吗？欢迎关注我们的新闻和其他作品！',
    'Gefällt dir das Spiel? Verfolge, was es bei uns Neues gibt und was wir sonst noch machen!',
    'ゲームは気に入りましたか？お知らせやほかの作品もぜひチェックしてください！',
  ],
  ['Вступить', 'Join', '加入', 'Beitreten', '参加'],
  [
    'Чат игроков · вопросы и идеи',
    'Player chat · questions and ideas',
    '玩家群 · 提问和建议',
    'Spielerchat · Fragen und Ideen',
    'プレイヤーチャット · 質問とアイデア',
  ],
  ['Сайт', 'Website', '网站', 'Website', 'サイト'],

  // who makes the game
  ['Кто делает Morvane', 'Who makes Morvane', '谁在做Morvane', 'Wer Morvane macht', 'モルヴェインを作る人たち'],
  [
    'Нас немного, и мы любим города, стройки и честные цифры. Мы сделали игру, в которой дом можно построить неудачно и сразу взяться за следующий.',
    'There are only a few of us. We love cities, construction sites and honest numbers, so we made a game where you can botch a building and move right on to the next one.',
    '我们人不多，都喜欢城市、工地和实实在在的数字。在我们的游戏里，楼盖砸了也没关系，马上就能盖下一栋。',
    'Wir sind nur wenige und lieben Städte, Baustellen und ehrliche Zahlen. In unserem Spiel darf ein Gebäude misslingen, und gleich danach kommt das nächste.',
    '私たちは都市と建設現場と正直な数字が好きな、小さなチームです。建物がうまくいかなくても、すぐ次に取りかかれるゲームを作りました。',
  ],
  ['Почта', 'Email', '邮箱', 'E-Mail', 'メール'],
  ['Запасная почта', 'Backup email', '备用邮箱', 'Ersatz-E-Mail', '予備のメール'],
);
