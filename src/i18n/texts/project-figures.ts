/*
 * Supplies the money panel of a project, the labels for the building's stats and team, and one
 * sales label. Unlike plain wording, several texts are HTML templates: the tags, classes and
 * inline styles are repeated in all five languages, and only the words between them and the title
 * attributes differ. A change to the markup therefore has to be made five times, or the panel will
 * look different in one language. The numbered placeholders keep their meaning across a row even
 * where their surroundings change. The compiler sees only strings, so a broken tag or a lost
 * placeholder passes unnoticed.
 */
import { rows } from './row.ts';

/**
 * Where a text spells out millions, its placeholder takes the bare number: 12 gives "Ŧ12M" in
 * English and "12 Mio. Ŧ" in German. Texts such as "+{0} last month" name no unit, so the value
 * must bring it. In the bar, {0}, {1} and {2} follow "width:" directly and need a CSS unit: 30%,
 * 20% and 50% fill it with own money, loan and money still to spend. The forecast pieces start
 * with their own comma, so they can be joined or left out freely: "value {0}" plus ", handover
 * ≈{0}" needs no separator between them.
 */
export default rows(
  // money
  [
    '<span class="label">Свои деньги</span><b>{0}</b><small>осталось из {1} млн Ŧ</small>',
    '<span class="label">Own money</span><b>{0}</b><small>left of Ŧ{1}M</small>',
    '<span class="label">自有资金</span><b>{0}</b><small>原有{1}百万Ŧ</small>',
    '<span class="label">Eigenmittel</span><b>{0}</b><small>übrig von {1} Mio. Ŧ</small>',
    '<span class="label">自己資金</span><b>{0}</b><small>残り（当初{1}百万Ŧ）</small>',
  ],
  [
    '<span class="label">Кредит</span><b>{0}</b><small>{1}</small>',
    '<span class="label">Loan</span><b>{0}</b><small>{1}</small>',
    '<span class="label">贷款</span><b>{0}</b><small>{1}</small>',
    '<span class="label">Kredit</span><b>{0}</b><small>{1}</small>',
    '<span class="label">融資</span><b>{0}</b><small>{1}</small>',
  ],
  ['{0}%, {1} млн Ŧ/мес', '{0}%, Ŧ{1}M/mo', '{0}%，每月{1}百万Ŧ', '{0} %, {1} Mio. Ŧ/Mon.', '{0}%、月{1}百万Ŧ'],
  ['не нужен, ставка {0}%', 'not needed, rate {0}%', '未使用，利率{0}%', 'nicht nötig, Zins {0} %', '不要、金利{0}%'],
  [
    '<span class="label">Потрачено</span><b>{0}</b><small>{1}</small>',
    '<span class="label">Spent</span><b>{0}</b><small>{1}</small>',
    '<span class="label">已花费</span><b>{0}</b><small>{1}</small>',
    '<span class="label">Ausgegeben</span><b>{0}</b><small>{1}</small>',
    '<span class="label">支出</span><b>{0}</b><small>{1}</small>',
  ],
  ['+{0} за месяц', '+{0} last month', '上月 +{0}', '+{0} im letzten Monat', '先月 +{0}'],
  ['всего с начала', 'since the start', '开工以来', 'seit Beginn', '着工から'],
  ['Прогноз прибыли', 'Profit forecast', '预计利润', 'Gewinnprognose', '利益予測'],
  ['дом сдан, это итог', 'handed over, final', '已交付，最终结果', 'übergeben, Endstand', '引き渡し済み、確定'],
  ['дом {0}', 'value {0}', '楼栋{0}', 'Wert {0}', '価値{0}'],
  [', штраф за срыв ≈{0}', ', late penalty ≈{0}', '，逾期罚款≈{0}', ', Strafe ≈{0}', '、遅延違約金≈{0}'],
  [', передача ≈{0}', ', handover ≈{0}', '，交付≈{0}', ', Übergabe ≈{0}', '、引き渡し≈{0}'],
  [', на дефекты ≈{0}', ', defects ≈{0}', '，缺陷≈{0}', ', Mängel ≈{0}', '、不具合≈{0}'],
  [
    'Дом: за сколько продадут квартиры. Передача: проценты банку, пока выдают ключи. Дефекты: переделки и брак, которого пока никто не видел. В прогнозе всё это уже учтено.',
    "Value: what the apartments will sell for. Handover: bank interest until the last key is out. Defects: rework and faults that nobody has seen yet. It's all in the forecast already.",
    '楼栋：房子能卖多少钱。交付：发完钥匙之前付给银行的利息。缺陷：返工和还没人发现的问题。预计利润已经算上了这些。',
    'Wert: was der Verkauf der Wohnungen bringt. Übergabe: Zinsen an die Bank, bis der letzte Schlüssel ausgegeben ist. Mängel: Nacharbeit und Fehler, die noch niemand gesehen hat. In der Prognose ist das alles schon enthalten.',
    '価値：住戸の売上。引き渡し：鍵を渡し終えるまでの銀行利息。不具合：手戻りと、まだ誰も気づいていない問題。予測にはすべて含まれています。',
  ],
  [
    '<span style="width:{0};background:var(--accent)" title="Свои потрачено"></span> <span style="width:{1};background:var(--warn)" title="Из кредита"></span> <span class="rest" style="width:{2}" title="Ещё потратить"></span>',
    '<span style="width:{0};background:var(--accent)" title="Own money spent"></span> <span style="width:{1};background:var(--warn)" title="From the loan"></span> <span class="rest" style="width:{2}" title="Still to spend"></span>',
    '<span style="width:{0};background:var(--accent)" title="已花自有资金"></span> <span style="width:{1};background:var(--warn)" title="来自贷款"></span> <span class="rest" style="width:{2}" title="还要花"></span>',
    '<span style="width:{0};background:var(--accent)" title="Eigenes Geld ausgegeben"></span> <span style="width:{1};background:var(--warn)" title="Aus dem Kredit"></span> <span class="rest" style="width:{2}" title="Noch auszugeben"></span>',
    '<span style="width:{0};background:var(--accent)" title="自己資金からの支出"></span> <span style="width:{1};background:var(--warn)" title="融資から"></span> <span class="rest" style="width:{2}" title="これからの支出"></span>',
  ],
  [
    'Дом будет стоить {0} млн Ŧ',
    'The building will be worth Ŧ{0}M',
    '楼栋估值将达{0}百万Ŧ',
    'Das Gebäude wird {0} Mio. Ŧ wert sein',
    '建物の価値は{0}百万Ŧになる見込み',
  ],
  [
    '<span>потрачено</span><span>ещё потратить {0}</span><span>цена дома {1}</span>',
    '<span>spent</span><span>still to spend {0}</span><span>value {1}</span>',
    '<span>已花费</span><span>还要花{0}</span><span>楼栋估值{1}</span>',
    '<span>ausgegeben</span><span>noch nötig: {0}</span><span>Wert {1}</span>',
    '<span>支出済み</span><span>今後の支出{0}</span><span>価値{1}</span>',
  ],

  // the house by its scales
  ['Дом сейчас', 'Stats so far', '目前属性', 'Werte bisher', '現在のステータス'],
  ['цена', 'price', '价格', 'Preis', '価格'],
  ['команды нет', 'no team', '没有团队', 'kein Team', 'チームなし'],
  [', на учёбе: {0}', ', {0} in training', '，{0}人在培训', ', {0} in Schulung', '、{0}人が研修中'],
  ['На что налегает команда', 'Team focus', '团队的重点', 'Worauf das Team achtet', 'チームの重点'],

  // sales
  ['реклама +{0}', 'ads +{0}', '广告 +{0}', 'Werbung +{0}', '広告 +{0}'],
);
