/*
 * Supplies the words around the news: a short announcement, the tags that say whether an item
 * helps or harms the player, and the list with its filters and its empty state. Translations are
 * found by the Russian text of a row, and numbered placeholders take in a count, a country or an
 * explanation.
 */
import { rows } from './row.ts';

/**
 * 'в плюс' and 'В плюс' need separate rows because the lookup distinguishes capitals, even though
 * the Chinese and Japanese are the same in both.
 */
export default rows(
  // the toast
  ['Новости', 'News', '新闻', 'Nachrichten', 'ニュース'],
  ['Читать', 'Read', '阅读', 'Lesen', '読む'],
  ['Все новости', 'All news', '全部新闻', 'Alle Nachrichten', 'すべてのニュース'],
  ['ещё {0}', '{0} more', '还有{0}条', 'noch {0}', 'あと{0}件'],

  // what an item is to the player
  ['в плюс', 'in our favor', '利好', 'gut für uns', '追い風'],
  ['в минус', 'against us', '利空', 'schlecht für uns', '逆風'],
  ['система', 'notice', '系统', 'Info', 'お知らせ'],

  // the drawer
  ['Новости страны {0}', 'News of {0}', '{0}新闻', 'Nachrichten aus {0}', '{0}のニュース'],
  [
    'Какие новости показать',
    'Which news to show',
    '显示哪些新闻',
    'Welche Nachrichten zu sehen sind',
    '表示するニュース',
  ],
  ['В плюс', 'In our favor', '利好', 'Gut für uns', '追い風'],
  ['В минус', 'Against us', '利空', 'Schlecht für uns', '逆風'],
  ['Рынок', 'Market', '市场', 'Markt', '市場'],
  ['Дома', 'Buildings', '楼栋', 'Gebäude', '建物'],
  ['Соперники', 'Rivals', '对手', 'Konkurrenz', 'ライバル'],
  ['Сводки', 'Digests', '汇总', 'Rückblicke', 'まとめ'],
  ['Отзывы', 'Reviews', '评价', 'Bewertungen', 'レビュー'],
  [
    'Нажмите на заголовок: внутри подробности и что новость значит для вас.',
    'Open a headline to read the story and what it means for you.',
    '点击标题，查看详情和对你的影响。',
    'Tippe auf eine Schlagzeile: Dahinter steht, was sie für dich bedeutet.',
    '見出しを選ぶと、詳しい内容とあなたへの影響が読めます。',
  ],
  ['Что это значит: {0}', 'What it means: {0}', '这意味着：{0}', 'Was das heißt: {0}', 'つまり：{0}'],
  [
    'Таких новостей пока нет.',
    'Nothing of this kind yet.',
    '暂时没有这类新闻。',
    'Noch keine solchen Nachrichten.',
    'この種のニュースはまだありません。',
  ],
);
