/*
 * Supplies the wording of the developer league screen in five languages and exports whatever rows
 * builds from it. Each array is one text, in the fixed order Russian, English, Chinese, German,
 * Japanese, so a swapped or dropped entry would put a language in the wrong column. The texts are
 * templates: numbered slots such as {0} stand for values that code elsewhere supplies. Some are
 * whole sentences, while others are fragments meant to sit inside another text, like the phrases
 * telling since when places have moved. The groups run from a developer's current activity through
 * the leaders and the player's own position to the table and the delivered buildings.
 */
import { rows } from './row.ts';

/**
 * Slot numbers name values, not positions, so a translation may reorder them but must not renumber
 * them: with {0} = 3 and {1} = 12, English gives "You're #3 of 12" and Japanese "12社中3位です". Money
 * slots take a number already in millions, so 40 reads "Ŧ40M" or "40百万Ŧ". The place count has
 * three Russian forms split by bars, one/many pairs for English and German, and a single form with
 * {n} for Chinese and Japanese. Leading spaces are part of a fragment, because it gets attached to
 * preceding text. Class names must match in all five languages. The 7 and 40 in the score tip are
 * literal text.
 */
export default rows(
  ['Лига девелоперов', 'Developer league', '开发商联赛', 'Entwicklerliga', 'デベロッパーリーグ'],
  [
    '<b class="lval num {0}">{1}<small> млн Ŧ</small></b>',
    '<b class="lval num {0}">Ŧ{1}<small>M</small></b>',
    '<b class="lval num {0}">{1}<small> 百万Ŧ</small></b>',
    '<b class="lval num {0}">{1}<small> Mio. Ŧ</small></b>',
    '<b class="lval num {0}">{1}<small>百万Ŧ</small></b>',
  ],

  // what a developer is doing
  ['вне игры', 'out of the game', '已出局', 'aus dem Spiel', '脱落'],
  ['без проекта', 'no project', '暂无项目', 'kein Projekt', 'プロジェクトなし'],
  ['{0}, {1}: {2}%', '{0}, {1}: {2}%', '{1}，{0}：{2}%', '{0}, {1}: {2} %', '{1}、{0}：{2}%'],

  // the first three
  [
    '{0}{1} <b class="pnm">{2}</b>{3}<span class="plv">ур. {4}{5}</span>',
    '{0}{1} <b class="pnm">{2}</b>{3}<span class="plv">lvl {4}{5}</span>',
    '{0}{1} <b class="pnm">{2}</b>{3}<span class="plv">{4}级{5}</span>',
    '{0}{1} <b class="pnm">{2}</b>{3}<span class="plv">St. {4}{5}</span>',
    '{0}{1} <b class="pnm">{2}</b>{3}<span class="plv">Lv {4}{5}</span>',
  ],
  [
    '<span class="crown" title="Лидер лиги">👑</span>',
    '<span class="crown" title="League leader">👑</span>',
    '<span class="crown" title="联赛第一">👑</span>',
    '<span class="crown" title="Führt die Liga an">👑</span>',
    '<span class="crown" title="リーグ首位">👑</span>',
  ],
  [' · <b>вы</b>', ' · <b>you</b>', ' · <b>你</b>', ' · <b>du</b>', ' · <b>あなた</b>'],

  // the player's way to the next place
  [
    'Вы на {0}-м месте из {1}',
    "You're #{0} of {1}",
    '你排名第{0}，共{1}家',
    'Du bist auf Platz {0} von {1}',
    '{1}社中{0}位です',
  ],
  ['До {0}-го места', 'To rank #{0}', '距第{0}名', 'Bis Platz {0}', '{0}位まで'],
  ['Вы лидер: отрыв', "You're the leader · lead", '你领先', 'Dein Vorsprung', '2位との差'],
  [
    'Вы в лиге одни',
    "You're alone in the league",
    '联赛里只有你',
    'Du bist allein in der Liga',
    'リーグにはあなただけです',
  ],
  [
    'Путь до следующего места',
    'Progress to the next rank',
    '距下一名的进度',
    'Weg zum nächsten Platz',
    '次の順位までの道のり',
  ],
  ['Первое место', 'First place', '第一名', 'Erster Platz', '首位'],
  [
    'Вы: <b class="num">{0}</b> млн Ŧ',
    'You: <b class="num">Ŧ{0}M</b>',
    '你：<b class="num">{0}</b>百万Ŧ',
    'Du: <b class="num">{0}</b> Mio. Ŧ',
    'あなた：<b class="num">{0}</b>百万Ŧ',
  ],
  [
    '→ {0}: <b class="num">{1}</b> млн Ŧ',
    '→ {0}: <b class="num">Ŧ{1}M</b>',
    '→ {0}：<b class="num">{1}</b>百万Ŧ',
    '→ {0}: <b class="num">{1}</b> Mio. Ŧ',
    '→ {0}：<b class="num">{1}</b>百万Ŧ',
  ],
  [
    '· следом {0}: <b class="num">{1}</b> млн Ŧ',
    '· next is {0}: <b class="num">Ŧ{1}M</b>',
    '· 其后是{0}：<b class="num">{1}</b>百万Ŧ',
    '· dahinter {0}: <b class="num">{1}</b> Mio. Ŧ',
    '· 次は{0}：<b class="num">{1}</b>百万Ŧ',
  ],
  [
    'Ваша компания выбыла: места делят остальные.',
    'Your company is out. The ranking is up to the others now.',
    '你的公司已经出局，名次由其他公司争夺。',
    'Deine Firma ist ausgeschieden. Um die Plätze kämpfen die anderen.',
    'あなたの会社は脱落しました。順位は他社が争います。',
  ],
  [
    'Купите участок на карте и постройте дом: стоимость вырастет, когда вы его сдадите.',
    'Buy a plot on the map and build: the value grows when you hand the building over.',
    '在地图上买块地盖楼：楼栋交付后，公司价值就会提升。',
    'Kauf auf der Karte ein Grundstück und bau: Der Firmenwert steigt, sobald du das Gebäude übergibst.',
    'マップで用地を買って建てましょう。建物を引き渡すと、会社の価値が上がります。',
  ],
  [
    'Сдайте {0} с оценкой выше 7: каждый балл оценки даёт +40 млн Ŧ.',
    'Deliver {0} with a score above 7: every point adds Ŧ40M.',
    '交付{0}时评分要高于7：每多1分，公司价值+40百万Ŧ。',
    'Übergib {0} mit einer Note über 7: Jeder Notenpunkt bringt 40 Mio. Ŧ.',
    '{0}を評価7より上で引き渡しましょう。評価1点ごとに40百万Ŧ増えます。',
  ],
  [
    'Достройте {0}: готово {1}%. Сданный дом добавит стоимости.',
    'Finish {0} ({1}%): sales and the score of the delivered building will lift you higher.',
    '把{0}建完：已完成{1}%。交付的楼栋会提升公司价值。',
    'Bau {0} fertig: {1} % sind geschafft. Ein übergebenes Gebäude steigert den Firmenwert.',
    '{0}を完成させましょう。進み具合は{1}%です。引き渡すと、会社の価値が上がります。',
  ],

  // the table
  [
    ' <span class="lme">вы</span>',
    ' <span class="lme">you</span>',
    ' <span class="lme">你</span>',
    ' <span class="lme">du</span>',
    ' <span class="lme">あなた</span>',
  ],
  [
    '<span class="llv" title="Уровень компании">ур. {0}</span>{1}{2}',
    '<span class="llv" title="Company level">lvl {0}</span>{1}{2}',
    '<span class="llv" title="公司等级">{0}级</span>{1}{2}',
    '<span class="llv" title="Firmenstufe">St. {0}</span>{1}{2}',
    '<span class="llv" title="会社のレベル">Lv {0}</span>{1}{2}',
  ],
  [
    '<span title="{1}">{0}</span>',
    '<span title="{1}">{0}</span>',
    '<span title="{1}">{0}</span>',
    '<span title="{1}">{0}</span>',
    '<span title="{1}">{0}</span>',
  ],
  ['сдвиг за месяц', 'change this month', '一个月的变化', 'Veränderung in einem Monat', '1か月の変動'],
  ['сдвиг', 'change', '变化', 'Veränderung', '変動'],

  // since when places have moved; both follow "Up by 2"
  ['с прошлого месяца', 'since last month', '（较上月）', 'seit letztem Monat', '先月から'],
  ['с прошлого раза ({0})', 'since {0}', '（较{0}）', 'seit {0}', '{0}から'],
  ['строчку|строчки|строчек', ['place', 'places'], '{n}名', ['Platz', 'Plätze'], '{n}つ'],
  [
    '<span class="lmv" title="Новый участник лиги">new</span>',
    '<span class="lmv" title="New in the league">new</span>',
    '<span class="lmv" title="联赛新成员">新</span>',
    '<span class="lmv" title="Neu in der Liga">neu</span>',
    '<span class="lmv" title="リーグの新顔">新</span>',
  ],
  [
    '<span class="lmv" title="То же место {0}">=</span>',
    '<span class="lmv" title="Same place {0}">=</span>',
    '<span class="lmv" title="名次未变{0}">=</span>',
    '<span class="lmv" title="Gleicher Platz {0}">=</span>',
    '<span class="lmv" title="{0}順位に変動なし">=</span>',
  ],
  [
    '<span class="lmv up" title="Поднялись на {0} {1}">▲{2}</span>',
    '<span class="lmv up" title="Up by {0} {1}">▲{2}</span>',
    '<span class="lmv up" title="上升{0}{1}">▲{2}</span>',
    '<span class="lmv up" title="Um {0} gestiegen {1}">▲{2}</span>',
    '<span class="lmv up" title="{1}{0}上昇">▲{2}</span>',
  ],
  [
    '<span class="lmv dn" title="Опустились на {0} {1}">▼{2}</span>',
    '<span class="lmv dn" title="Down by {0} {1}">▼{2}</span>',
    '<span class="lmv dn" title="下降{0}{1}">▼{2}</span>',
    '<span class="lmv dn" title="Um {0} gefallen {1}">▼{2}</span>',
    '<span class="lmv dn" title="{1}{0}下降">▼{2}</span>',
  ],
  [
    'Стоимость компании: деньги, будущие продажи, сданные дома по их оценкам и репутация.',
    'A company is worth its money, the sales to come, the buildings it has delivered (by score) and its reputation.',
    '公司价值由资金、未来的销售额、已交付楼栋的评分和声誉组成。',
    'Der Firmenwert: Geld, künftige Verkäufe, übergebene Gebäude nach ihrer Note und der Ruf.',
    '会社の価値は、資金、これからの売上、引き渡した建物の評価、評判で決まります。',
  ],
  [
    'Стрелки показывают сдвиг {0}.',
    'The arrows show changes {0}.',
    '箭头表示名次变化{0}。',
    'Die Pfeile zeigen Veränderungen {0}.',
    '矢印は{0}の変動です。',
  ],

  // houses handed over
  [
    '<b>Сданные дома</b> <span class="muted">{0}</span>',
    '<b>Delivered buildings</b> <span class="muted">{0}</span>',
    '<b>已交付楼栋</b> <span class="muted">{0}</span>',
    '<b>Übergebene Gebäude</b> <span class="muted">{0}</span>',
    '<b>引き渡した建物</b> <span class="muted">{0}</span>',
  ],
  ['Когда', 'When', '时间', 'Wann', '時期'],
  ['Город', 'City', '城市', 'Stadt', '都市'],
  [
    'Ещё никто не сдал ни одного дома. Первый появится здесь.',
    'Nobody has delivered a building yet. The first one will appear here.',
    '还没有人交付过楼栋。第一栋会出现在这里。',
    'Noch hat niemand ein Gebäude übergeben. Das erste steht dann hier.',
    'まだ誰も建物を引き渡していません。最初の1棟がここに載ります。',
  ],
);
