/*
 * Supplies the words for a company's rise to a new level: a comparison of then and now, a line
 * about rivals, and what has become available. Whole sentences carry numbered placeholders, which
 * fillPlaceholders replaces by position in the values, so a language may put them in another
 * order. Smaller pieces, such as the separator '; ' and the endings that begin with a comma, are
 * rows too, because punctuation differs between languages.
 */
import { rows } from './row.ts';

/**
 * The numbers must keep their meaning across a row: with the values 3, 4, 10, May, January the
 * Russian ends in May and then January, while the English names January first, as {4}. In the
 * rivals' sentences {2}{3} stand without a space, so the value for {3} has to bring its own comma,
 * or be empty. English writes Ŧ before the amount, and translate moves a sign in front of it: −5
 * in ', Ŧ{0}M in capital' gives ', −Ŧ5M in capital'.
 */
export default rows(
  ['Новый уровень компании', 'New company level', '公司升级了', 'Neue Firmenstufe', '会社がレベルアップ'],
  [
    'С уровня {0} на {1} из {2}. Сейчас: {3}. Тогда: {4}.',
    'From level {0} to {1} of {2}. "Then" was {4}, and "now" is {3}.',
    '从{0}级升到{1}级，最高{2}级。现在：{3}，当时：{4}。',
    'Von Stufe {0} auf {1} von {2}. Jetzt: {3}, damals: {4}.',
    'レベル{0}から{1}へ（最高{2}）。現在：{3}、前回：{4}。',
  ],

  // then and now
  ['Показатель', 'Measure', '指标', 'Kennzahl', '指標'],
  ['было', 'then', '当时', 'damals', '前回'],
  ['стало', 'now', '现在', 'jetzt', '現在'],
  ['Капитал, млн Ŧ', 'Capital, Ŧ M', '资本，百万Ŧ', 'Kapital, Mio. Ŧ', '資金（百万Ŧ）'],
  [
    'Выручка за всё время, млн Ŧ',
    'All-time revenue, Ŧ M',
    '累计收入，百万Ŧ',
    'Einnahmen bisher, Mio. Ŧ',
    '累計売上（百万Ŧ）',
  ],
  [
    'Прибыль за всё время, млн Ŧ',
    'All-time profit, Ŧ M',
    '累计利润，百万Ŧ',
    'Gewinn bisher, Mio. Ŧ',
    '累計利益（百万Ŧ）',
  ],
  ['Сдано домов', 'Buildings delivered', '已交付楼栋', 'Übergebene Gebäude', '引き渡した建物'],
  ['Средняя оценка домов', 'Average score', '平均评分', 'Durchschnittsnote', '平均評価'],
  ['Репутация', 'Reputation', '声誉', 'Ruf', '評判'],
  ['Сотрудников', 'Employees', '员工人数', 'Mitarbeiter', '従業員数'],
  ['Средний уровень людей', 'Average staff level', '员工平均等级', 'Durchschn. Mitarbeiterstufe', '社員の平均レベル'],
  ['Офис, уровень', 'Office level', '办公室等级', 'Bürostufe', 'オフィスのレベル'],
  ['Место в лиге', 'League rank', '联赛排名', 'Ligaplatz', 'リーグ順位'],
  [
    'Соперники: средний уровень {0} → {1}. Лидер лиги: {2}{3}.',
    'Rivals: average level {0} → {1}. League leader: {2}{3}.',
    '对手平均等级：{0} → {1}。联赛领先者：{2}{3}。',
    'Konkurrenz: im Schnitt Stufe {0} → {1}. An der Ligaspitze: {2}{3}.',
    'ライバルの平均レベル：{0} → {1}。リーグ首位：{2}{3}。',
  ],
  [
    'Соперники: средний уровень {0} → {1}. Следом за вами: {2}{3}.',
    'Rivals: average level {0} → {1}. Right behind you: {2}{3}.',
    '对手平均等级：{0} → {1}。紧随你之后：{2}{3}。',
    'Konkurrenz: im Schnitt Stufe {0} → {1}. Direkt hinter dir: {2}{3}.',
    'ライバルの平均レベル：{0} → {1}。すぐ後ろ：{2}{3}。',
  ],
  // In the league the same company has another figure: its value.
  [', {0} млн Ŧ', ', Ŧ{0}M in capital', '，资本{0}百万Ŧ', ', {0} Mio. Ŧ Kapital', '、資金{0}百万Ŧ'],
  [', капитал {0} млн Ŧ', ', Ŧ{0}M in capital', '，资本{0}百万Ŧ', ', {0} Mio. Ŧ Kapital', '、資金{0}百万Ŧ'],

  // what the level brings
  ['Теперь открыто', 'Now open', '现已开放', 'Neu für dich', '新しく解放'],
  [
    'На этом уровне ничего нового: всё главное у вас уже есть.',
    'Nothing new at this level: you already have everything that matters.',
    '这一级没有新内容：重要的你都有了。',
    'Auf dieser Stufe nichts Neues: Das Wichtigste hast du schon.',
    'このレベルに新しいものはありません。大事なものはもうそろっています。',
  ],
  ['; ', '; ', '；', '; ', '；'],
  ['Скоро: {0}', 'Soon: {0}', '即将开放：{0}', 'Bald: {0}', 'まもなく：{0}'],
  ['Играем дальше', 'On we go', '继续前进', 'Weiter geht’s', '次へ進む'],
);
