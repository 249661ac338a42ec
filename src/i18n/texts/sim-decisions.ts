/*
 * Holds the wording for decisions, their costs and their consequences in Russian, English,
 * Chinese, German and Japanese, one row per text with the languages in that order. The whole table
 * goes through rows in a single call when the module loads, and the result is the default export.
 * Many rows are complete sentences or button labels, while others are fragments meant to sit
 * inside another row's numbered slot, so a log line can be built from several rows. Nothing is
 * calculated here: amounts, percentages and names come in through the slots, except where a figure
 * is written straight into the text.
 */
import { rows } from './row.ts';

/**
 * Column order carries the language, so a swapped string shows up in the wrong one. Slot numbers
 * must match across a row, though their position may move with the grammar. Signs are part of the
 * text, so a slot after − needs a magnitude: -3 would read "−-3". Edge spaces and punctuation
 * matter in fragments: "fine Ŧ{1}M{2}, reputation −{3}" has no separator before {2}, so 5, ", +2
 * mo." and 3 give "fine Ŧ5M, +2 mo., reputation −3", and an empty {2} leaves no stray comma. Fixed
 * figures, such as the Ŧ1M legal costs or reputation −5, must be changed in all five columns.
 */
export default rows(
  // kinds of options
  ['Потратиться', 'Spend money', '花钱', 'Bezahlen', 'お金を使う'],
  ['Сэкономить', 'Save money', '省钱', 'Sparen', '節約する'],
  ['Схитрить', 'Cut corners', '耍花招', 'Tricksen', 'ごまかす'],
  ['Разобраться самому', 'Handle it yourself', '亲自处理', 'Selbst lösen', '自分で片づける'],

  // who decided
  ['приглашённый {0}', 'an outside {0}', '外聘{0}', 'die externe {0}', '外部の{0}'],
  [
    '🗂 {0} решил без вас: {1}',
    '🗂 {0} decided without you: {1}',
    '🗂 {0}没等你就决定了：{1}',
    '🗂 {0} hat ohne dich entschieden: {1}',
    '🗂 {0}があなた抜きで決めました：{1}',
  ],
  [
    '🗂 {0} решила без вас: {1}',
    '🗂 {0} decided without you: {1}',
    '🗂 {0}没等你就决定了：{1}',
    '🗂 {0} hat ohne dich entschieden: {1}',
    '🗂 {0}があなた抜きで決めました：{1}',
  ],

  // changes of a project
  ['+{0} млн Ŧ', '+Ŧ{0}M', '+{0}百万Ŧ', '+{0} Mio. Ŧ', '+{0}百万Ŧ'],
  ['−{0} млн Ŧ', '−Ŧ{0}M', '−{0}百万Ŧ', '−{0} Mio. Ŧ', '−{0}百万Ŧ'],
  ['+{0} мес.', '+{0} mo.', '+{0}个月', '+{0} Mon.', '+{0}か月'],
  ['−{0} мес.', '−{0} mo.', '−{0}个月', '−{0} Mon.', '−{0}か月'],
  [', +{0} мес.', ', +{0} mo.', '，+{0}个月', ', +{0} Mon.', '、+{0}か月'],
  ['расходы {0} млн Ŧ', 'Ŧ{0}M spent', '花费{0}百万Ŧ', '{0} Mio. Ŧ Kosten', '費用{0}百万Ŧ'],
  ['вернулось {0} млн Ŧ', 'Ŧ{0}M came back', '收回{0}百万Ŧ', '{0} Mio. Ŧ zurück', '{0}百万Ŧ戻りました'],
  ['+1 скрытый дефект', 'hidden defects +1', '隐藏缺陷 +1', 'verborgene Mängel +1', '隠れた不具合 +1'],
  ['+{0} скрытых дефекта', 'hidden defects +{0}', '隐藏缺陷 +{0}', 'verborgene Mängel +{0}', '隠れた不具合 +{0}'],
  ['оценка жильцов +{0}', 'rating +{0}', '评分 +{0}', 'Bewertung +{0}', '評価 +{0}'],
  ['оценка жильцов −{0}', 'rating −{0}', '评分 −{0}', 'Bewertung −{0}', '評価 −{0}'],
  ['брак +{0}', 'defects +{0}', '缺陷 +{0}', 'Mängel +{0}', '不具合 +{0}'],
  ['брак −{0}', 'defects −{0}', '缺陷 −{0}', 'Mängel −{0}', '不具合 −{0}'],
  ['акт потерян', 'a certificate is lost', '丢失一份验收单', 'ein Protokoll ist weg', '検査記録が1件紛失'],
  [
    'акт восстановлен',
    'a certificate is restored',
    '补回一份验收单',
    'ein Protokoll ist wieder da',
    '検査記録を1件復元',
  ],

  // what an answer really cost, behind its result in the log
  ['; всего {0}', '; in all, {0}', '；总共{0}', '; insgesamt {0}', '（計{0}）'],
  ['{0}, {1}', '{0}, {1}', '{0}，{1}', '{0}, {1}', '{0}、{1}'],
  ['потрачено {0} млн Ŧ', 'Ŧ{0}M spent', '花费{0}百万Ŧ', '{0} Mio. Ŧ ausgegeben', '{0}百万Ŧの支出'],
  ['сэкономлено {0} млн Ŧ', 'Ŧ{0}M saved', '省下{0}百万Ŧ', '{0} Mio. Ŧ gespart', '{0}百万Ŧの節約'],
  ['потеряно {0} мес.', '{0} mo. lost', '耽误{0}个月', '{0} Mon. verloren', '{0}か月の遅延'],
  ['выиграно {0} мес.', '{0} mo. gained', '抢回{0}个月', '{0} Mon. gewonnen', '{0}か月の短縮'],

  // tricks
  ['ГСН', 'the state inspection', '质监站', 'die Bauaufsicht', '行政検査'],
  [
    'сэкономили {0} млн Ŧ, но ',
    'saved Ŧ{0}M, but ',
    '刚省下{0}百万Ŧ，',
    '{0} Mio. Ŧ gespart, aber ',
    '{0}百万Ŧ浮いたものの、',
  ],
  [
    '{0}свой стройконтроль заметил и заставил переделать',
    '{0}our own site supervision noticed and had it redone',
    '{0}被自家工程监理发现，只好重做',
    '{0}die eigene Bauüberwachung hat es gemerkt und neu machen lassen',
    '{0}自社の施工監理が気づき、やり直しになりました',
  ],
  [
    'попались: {0}, штраф {1} млн Ŧ{2}, репутация −{3}',
    'caught by {0}; fine Ŧ{1}M{2}, reputation −{3}',
    '被抓，出手的是{0}；罚款{1}百万Ŧ{2}，声誉 −{3}',
    'erwischt hat uns {0}; Strafe {1} Mio. Ŧ{2}, Ruf −{3}',
    '{0}により発覚、罰金{1}百万Ŧ{2}、評判 −{3}',
  ],
  ['никто не заметил', 'nobody noticed', '没人发现', 'niemand hat es gemerkt', '誰も気づきませんでした'],

  // inspectors who come back
  [
    'через 1–3 мес. возможна проверка ({0}) с предписанием',
    'in 1–3 mo. {0} may come by with an order',
    '1–3个月后{0}可能上门检查，开整改通知',
    'in 1–3 Mon. ist eine Kontrolle durch {0} möglich, mit Auflagen',
    '1〜3か月後、{0}が来て、是正命令を出すかもしれません',
  ],
  [
    'Проверка вернулась к делу «{0}» ({1}): {2}',
    'On the "{0}" case, {1} is back: {2}',
    '“{0}”那件事，{1}又来查了：{2}',
    'Zum Fall „{0}“ meldet sich {1}: {2}',
    '「{0}」の件で、{1}が再び来ました：{2}',
  ],
  [
    'Заплатить штраф ({0} млн Ŧ)',
    'Pay the fine (Ŧ{0}M)',
    '交罚款（{0}百万Ŧ）',
    'Die Strafe zahlen ({0} Mio. Ŧ)',
    '罰金を払う（{0}百万Ŧ）',
  ],
  [
    'Оспорить через юристов',
    'Contest it through lawyers',
    '请律师申诉',
    'Mit Anwälten anfechten',
    '弁護士を立てて争う',
  ],
  [
    'Положить предписание под стопку бумаг',
    'Slip the order under a pile of papers',
    '把整改通知压到文件堆最底下',
    'Die Auflage unter den Papierstapel schieben',
    '是正命令を書類の山の下に入れる',
  ],
  [
    '≈{0}% отменят',
    '≈{0}% chance of winning',
    '≈{0}%的可能会撤销',
    '≈{0} % Chance auf Aufhebung',
    '≈{0}%の確率で取り消し',
  ],
  [
    '≈50% повторная проверка',
    '≈50% chance of a reinspection',
    '≈50%的可能会复查',
    '≈50 % Risiko einer Nachkontrolle',
    '≈50%の確率で再検査',
  ],
  [
    'штраф {0} млн Ŧ уплачен, нарушение убрали',
    'violation corrected, fine Ŧ{0}M',
    '违规处已改好，罚款{0}百万Ŧ',
    'Verstoß beseitigt, Strafe {0} Mio. Ŧ',
    '違反は解消、罰金は{0}百万Ŧ',
  ],
  [
    'суд отменил предписание, юристы 1 млн Ŧ',
    'order overturned by the court, legal costs Ŧ1M',
    '法院撤销了整改通知，律师费1百万Ŧ',
    'Auflage vom Gericht aufgehoben, Anwaltskosten 1 Mio. Ŧ',
    '裁判所が是正命令を取り消し、弁護士費用は1百万Ŧ',
  ],
  [
    'суд проигран: {0} млн Ŧ, +{1} мес., репутация −2',
    'court case lost, Ŧ{0}M, +{1} mo., reputation −2',
    '官司输了，{0}百万Ŧ，+{1}个月，声誉 −2',
    'Prozess verloren, {0} Mio. Ŧ, +{1} Mon., Ruf −2',
    '敗訴、{0}百万Ŧ、+{1}か月、評判 −2',
  ],
  [
    'попались на повторной проверке: штраф {0} млн Ŧ, репутация −5',
    'caught at the reinspection; fine Ŧ{0}M, reputation −5',
    '复查时被抓，罚款{0}百万Ŧ，声誉 −5',
    'bei der Nachkontrolle erwischt, Strafe {0} Mio. Ŧ, Ruf −5',
    '再検査で発覚、罰金{0}百万Ŧ、評判 −5',
  ],
  [
    'инспектор сменил работу, а нарушение осталось в доме',
    'the inspector found another job, and the violation stayed in the building',
    '检查员换了工作，违规处留在了楼里',
    'der Prüfer hat jetzt eine andere Stelle, der Verstoß steckt weiter im Gebäude',
    '検査官は転職し、違反は建物に残りました',
  ],

  // what an option would do
  [
    '≈{0}% скрытых дефектов найдут и исправят, по {1} млн Ŧ за каждый',
    '≈{0}% of the hidden defects are found and fixed, Ŧ{1}M each',
    '≈{0}%的隐藏缺陷会被查出并整改，每处{1}百万Ŧ',
    '≈{0} % der verborgenen Mängel werden gefunden und behoben, je {1} Mio. Ŧ',
    '隠れた不具合の≈{0}%を見つけて是正、1件につき{1}百万Ŧ',
  ],
  ['без прямых затрат', 'no direct cost', '没有直接花费', 'keine direkten Kosten', '直接の費用なし'],
  [
    'может выйти иначе: {0}',
    'may turn out otherwise: {0}',
    '也可能是：{0}',
    'kann auch anders ausgehen: {0}',
    '別の結果もありえます：{0}',
  ],
  [
    'риск попасться {0}%: {1}, штраф {2} млн Ŧ{3}, репутация −{4}',
    '{0}% risk of being caught by {1}; fine Ŧ{2}M{3}, reputation −{4}',
    '有{0}%的风险被抓，出手的是{1}；罚款{2}百万Ŧ{3}，声誉 −{4}',
    'mit {0} % Risiko erwischt uns {1}; Strafe {2} Mio. Ŧ{3}, Ruf −{4}',
    '{0}%の確率で{1}により発覚し、罰金{2}百万Ŧ{3}、評判 −{4}',
  ],
  [', оценка жильцов −{0}', ', rating −{0}', '，评分 −{0}', ', Bewertung −{0}', '、評価 −{0}'],
  [
    'мини-игра: результат зависит от вас',
    'mini-game: the result is up to you',
    '小游戏：结果看你自己',
    'Minispiel: Das Ergebnis hängt von dir ab',
    'ミニゲーム：結果はあなたしだいです',
  ],
  [
    'situations: предпросмотр не удался',
    'situations: preview failed',
    'situations: 预览失败',
    'situations: Vorschau fehlgeschlagen',
    'situations: プレビューに失敗しました',
  ],

  // an inspector brings the question
  ['Инспектор на проходной', 'The inspector at the gate', '门岗前的检查员', 'Der Prüfer am Tor', '門の前の検査官'],
  [
    'Хитрость не забылась: надзор пришёл с проверкой по старому решению.',
    "The shortcut wasn't forgotten. The inspectors are here about an old decision.",
    '当初的花招没人忘记，监管部门为那个旧决定上门来查了。',
    'Der Trick ist nicht vergessen: Die Aufsicht prüft eine alte Entscheidung.',
    'あのごまかしは忘れられていませんでした。以前の判断を調べに、検査官が来ています。',
  ],
  [
    'Штраф, сроки и репутация.',
    'A fine, the deadline and your reputation.',
    '罚款、工期和声誉。',
    'Strafe, Fristen und Ruf.',
    '罰金と工期と評判。',
  ],
);
