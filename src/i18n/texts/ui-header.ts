/*
 * Supplies short labels for game stages and general controls; writeFixedTexts asks for 'Главная'
 * and 'Правила и словарь' by these exact Russian words and puts them into aria-label, which a miss
 * would leave Russian.
 */
import { rows } from './row.ts';

export default rows(
  ['Аукцион', 'Auction', '拍卖', 'Auktion', 'オークション'],
  ['Подготовка', 'Planning', '筹备', 'Planung', '計画'],
  ['Стройка', 'Construction', '施工', 'Bau', '建設'],
  ['Итог', 'Results', '结果', 'Ergebnis', '結果'],
  ['Главная', 'Home', '主页', 'Start', 'ホーム'],
  ['Язык', 'Language', '语言', 'Sprache', '言語'],
  ['Правила и словарь', 'Rules and glossary', '规则与术语', 'Regeln und Glossar', 'ルールと用語集'],
  ['Включить звук', 'Turn sound on', '打开声音', 'Ton einschalten', '音を出す'],
  ['Выключить звук', 'Turn sound off', '关闭声音', 'Ton ausschalten', '音を消す'],
);
