/*
 * Supplies the wording for selling apartments: the state of the sale, the price choice, the mix of
 * buyers and the advertising offers. Each row says one thing in five languages, always in the
 * order Russian, English, Chinese, German, Japanese, and the whole set goes through rows into the
 * default export. Texts with a changing value keep a {0} slot in all five languages, so word order
 * can differ while the value stays the same. Several rows are alternatives for one spot, such as a
 * building still going up, one already built with a final price, and one handed over.
 */
import { rows } from './row.ts';

/**
 * Units and signs belong to the text, so {0} must be a bare number: 150 in the usual price row
 * reads Ŧ150K/m² in English and 150 Tsd. Ŧ/m² in German, which means the price has to arrive in
 * thousands. Likewise 2 in the points row gives "points +2", and a negative value would show both
 * signs. The score row wraps its value in b tags, which must stay paired in every language and
 * need output that renders markup. The 3% advertising limit is typed into all five strings, so
 * changing the bonus means editing each one. "Just below" relies on advertising following the
 * buyers on screen.
 */
export default rows(
  ['Продажи {0}', 'Sales: {0}', '销售：{0}', 'Verkauf: {0}', '販売：{0}'],
  ['проекта', 'this project', '本项目', 'dieses Projekt', 'このプロジェクト'],
  [
    'дом сдан, квартиры продаются',
    'handed over, apartments still selling',
    '楼已交付，房子还在卖',
    'übergeben, Wohnungen im Verkauf',
    '引き渡し済み、住戸は販売中',
  ],
  [
    'дом построен, цена уже не меняется',
    'built, the price is final',
    '楼已建成，价格已定',
    'fertig gebaut, der Preis steht fest',
    '完成済み、価格は確定',
  ],
  [
    'квартиры продаются, пока дом строится',
    'apartments sell while the building goes up',
    '边盖楼边卖房',
    'Wohnungen verkaufen sich schon im Bau',
    '建設中から住戸を販売',
  ],

  // figures
  ['Цена м²', 'Price/m²', '每平方米价', 'Preis je m²', 'm²単価'],
  ['тыс. Ŧ', 'ŦK', '千Ŧ', 'Tsd. Ŧ', '千Ŧ'],
  ['покупатели довольны', 'buyers like it', '购房者满意', 'Käufer zufrieden', '購入者に好評'],
  ['есть куда расти', 'room to grow', '还能更好', 'Luft nach oben', '伸びしろあり'],
  ['при этой цене', 'at this price', '按此价格', 'zu diesem Preis', 'この価格で'],
  ['Реклама', 'Advertising', '广告', 'Werbung', '広告'],
  ['очки', 'points', '点', 'Punkte', 'ポイント'],

  // price
  [
    'Обычная цена здесь: {0} тыс. Ŧ/м²',
    'The usual price here: Ŧ{0}K/m²',
    '这里的常规价：每平方米{0}千Ŧ',
    'Üblicher Preis hier: {0} Tsd. Ŧ/m²',
    'ここの標準価格：{0}千Ŧ/m²',
  ],
  ['обычная', 'usual', '常规', 'üblich', '標準'],
  [
    'Оценка дома сейчас ≈ <b>{0}</b>: под кнопками видно, сколько принесёт каждая цена.',
    'The building is heading for a score of ≈ <b>{0}</b>. Each button shows what its price would bring in.',
    '楼栋预计评分≈<b>{0}</b>：按钮下方是每种价格带来的收入。',
    'Erwartete Note des Gebäudes ≈ <b>{0}</b>: Unter den Knöpfen steht, was jeder Preis einbringt.',
    '建物の予想評価は≈<b>{0}</b>。ボタンの下は、その価格で見込める売上です。',
  ],
  [
    'Считается средняя цена за всю стройку, поэтому поздняя правка меняет меньше. Упадёт оценка, и наценка принесёт меньше.',
    'What counts is the average price over the whole construction, so a late change matters less. If the score drops, a higher price brings in less, too.',
    '按整个施工期的平均价计算，所以改得越晚，影响越小。评分下降，加价带来的收入也会减少。',
    'Es zählt der Durchschnittspreis der ganzen Bauzeit, eine späte Änderung bewirkt also weniger. Sinkt die Note, bringt auch ein Aufschlag weniger ein.',
    '建設期間全体の平均価格で決まるため、遅い変更ほど効果は小さくなります。評価が下がると、値上げの効果も減ります。',
  ],
  [
    'Считается средняя цена за всё время стройки.',
    'What counts is the average price over the whole construction.',
    '按整个施工期的平均价计算。',
    'Es zählt der Durchschnittspreis der ganzen Bauzeit.',
    '売上は建設期間全体の平均価格で決まります。',
  ],

  // buyers
  ['Кто покупает', 'Who buys', '谁在买', 'Wer kauft', '誰が買うのか'],
  [
    'Реклама приводит золотых клиентов, репутация отпугивает сомнительных. Сама реклама чуть ниже.',
    "Advertising brings in gold clients. A good reputation scares shady ones away. You'll find advertising just below.",
    '广告带来黄金客户，好声誉吓退可疑客户。广告就在下面。',
    'Werbung bringt Goldkunden, ein guter Ruf schreckt Zwielichtige ab. Die Werbung steht gleich darunter.',
    '広告はゴールド顧客を呼び、評判は要注意の客を遠ざけます。広告はすぐ下にあります。',
  ],
  ['Доли покупателей', 'Buyers by kind', '各类购房者占比', 'Käufer nach Art', '購入者の内訳'],
  ['золотых', 'gold', '黄金客户', 'Gold', 'ゴールド'],
  [
    'Кто такие клиенты и что на них влияет',
    'What sways clients: reputation, advertising',
    '什么能打动客户：声誉和广告',
    'Was Kunden bewegt: Ruf und Werbung',
    '顧客の心を動かすもの：評判と広告',
  ],
  [
    'Золотые берут две-три квартиры сразу и не спорят, придирчивые приходят на осмотр с уровнем, сомнительные судятся на всякий случай. Чем выше репутация (сейчас {0}), тем меньше сомнительных.',
    'Gold clients take two or three apartments at once and never argue. Picky ones bring a level to the inspection. Shady ones sue just in case. The higher your reputation ({0} now), the fewer of them.',
    '黄金客户一次买两三套，从不争执；挑剔的客户带着水平尺来验房；可疑的客户先告了再说。声誉越高（现在{0}），可疑客户越少。',
    'Goldkunden nehmen zwei, drei Wohnungen auf einmal und streiten nicht, Pingelige kommen mit der Wasserwaage zur Abnahme, Zwielichtige klagen auf Verdacht. Je besser dein Ruf (jetzt {0}), desto weniger von ihnen.',
    'ゴールド顧客は2、3戸まとめて買い、文句を言いません。細かい客は水平器を持って内覧に来ます。要注意の客は念のため訴えます。評判が高いほど（現在{0}）、要注意の客は減ります。',
  ],

  // advertising
  [
    'Команда усиливает рекламу: ×{0}.',
    'Your team makes advertising stronger: ×{0}.',
    '团队让广告更有效：×{0}。',
    'Dein Team verstärkt die Werbung: ×{0}.',
    'チームが広告の効果を高めます：×{0}。',
  ],
  [
    'до +3% к оценке дома',
    "up to +3% on the building's value",
    '楼栋估值最多 +3%',
    'bis +3 % auf den Wert des Gebäudes',
    '建物の価値に最大+3%',
  ],
  ['очки +{0}', 'points +{0}', '点数 +{0}', 'Punkte +{0}', 'ポイント +{0}'],
  ['🔒 Нужен уровень {0}', '🔒 Needs level {0}', '🔒 需要{0}级', '🔒 Ab Stufe {0}', '🔒 レベル{0}が必要'],
  [
    'дом сдан, рекламировать поздно',
    'handed over, too late for ads',
    '楼已交付，不必再打广告',
    'übergeben, zu spät für Werbung',
    '引き渡し済み、広告は終了',
  ],
  [
    'откроется ближе к концу стройки',
    'opens toward the end of construction',
    '临近完工时开放',
    'erst gegen Ende des Baus möglich',
    '工事の終盤に解放',
  ],
  ['раз в {0} мес.', 'every {0} mo.', '每{0}个月一次', 'alle {0} Mon.', '{0}か月に1回'],
  ['снова через {0} мес.', 'again in {0} mo.', '{0}个月后可再次投放', 'wieder in {0} Mon.', '次は{0}か月後'],
);
