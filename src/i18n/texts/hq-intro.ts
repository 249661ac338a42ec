/*
 * Provides the texts for founding a company, told as a series of slides, and for the entry to a
 * single round. The slides go from the player's past and starting money through how a building is
 * financed, the cycle from plot to profit and the rivals, to naming the company. The rows follow
 * that reading order, each in Russian, English, Chinese, German and Japanese. Amounts and time
 * spans that can vary come in through {0}, while other numbers are part of the wording.
 */
import { rows } from './row.ts';

/**
 * {0} means something different from row to row. After the team of three it is the starting money,
 * in the slide about rivals it is the time until the ranking, and in the single round it is money
 * again. In '{0} / {1}' it is a position and a total, so 2 and 6 give '2 / 6'. The time span has
 * to arrive with its unit, because 'You have {0}.' adds none: 10 alone would read as 'You have
 * 10.'
 */
export default rows(
  // Founding a company, slide by slide
  ['Как всё начиналось', 'How it began', '故事的开始', 'Wie alles begann', 'テラニア、現代'],
  ['{0} / {1}', '{0} / {1}', '{0} / {1}', '{0} / {1}', '{0} / {1}'],

  ['Пора строить своё', 'Time to build your own', '该盖自己的楼了', '„Das kann ich besser.“', '今度は自分で建てる'],
  [
    'Вы девять лет работали инженером стройконтроля на чужих стройках. Видели всё: бетон на морозе, потерянные акты, дольщиков с фонариками на приёмке.',
    "You spent nine years as a site supervisor on other people's projects. You've seen it all: concrete poured in freezing weather, lost certificates, buyers with flashlights at the inspection.",
    '九年来，你一直在别人的工地上做监理工程师。你见过各种情况：大冷天浇的混凝土、弄丢的验收单、打着手电来验房的购房者。',
    'Neun Jahre lang hast du fremde Baustellen überwacht. Du hast alles gesehen: Beton bei Frost, verlorene Protokolle, Käufer mit Taschenlampen bei der Abnahme.',
    '9年間、よその現場で施工監理をしてきました。凍える日のコンクリート、なくなった検査記録、懐中電灯を手に内覧に来る購入者。何でも見てきました。',
  ],
  [
    'Теперь у вас свой офис, команда из трёх человек и {0}. Ошибки тоже будут ваши.',
    'Now you have an office of your own, a team of three and {0}. The mistakes will be yours, too.',
    '现在，你有了自己的办公室、一支三人团队和{0}。以后犯的错，也都算你自己的。',
    'Jetzt hast du ein eigenes Büro, ein Team von drei Leuten und {0}. Auch die Fehler sind ab heute deine.',
    '今は自分のオフィスと3人のチーム、そして{0}があります。これからは失敗も自分のものです。',
  ],

  [
    'Деньги придут с ключами',
    'The money comes with the keys',
    '交了房，才见钱',
    'Das Geld kommt mit den Schlüsseln',
    'お金が入るのは引き渡しの日',
  ],
  [
    'Своих денег хватит на участок и проект. Стройку оплатит банк под проценты, а деньги покупателей лежат на эскроу, пока дом не сдан.',
    "Your own money covers the plot and the design. The bank pays for construction, at interest, and the buyers' money stays in escrow until the building is handed over.",
    '自己的钱够买地、做设计。施工靠银行贷款，要付利息；购房者的钱在交房之前都锁在托管账户里。',
    'Dein eigenes Geld reicht für Grundstück und Entwurf. Den Bau bezahlt die Bank gegen Zinsen, und das Geld der Käufer liegt bis zur Übergabe auf dem Treuhandkonto.',
    '自己資金で賄えるのは用地と設計まで。工事費は銀行から利息付きで借り、購入者のお金は引き渡しまでエスクローに預けられます。',
  ],
  [
    'Поэтому каждый лишний месяц стоит процентов. А на чём вы сэкономили, расскажут жильцы.',
    'So every extra month costs interest. And the residents will tell you where you cut corners.',
    '所以每拖一个月，就多付一个月的利息。至于你在哪里省了钱，住户会说出来的。',
    'Jeder zusätzliche Monat kostet also Zinsen. Und woran du gespart hast, erzählen die Bewohner.',
    'だから、1か月延びるごとに利息がかさみます。どこで手を抜いたかは、住人が語ってくれます。',
  ],

  ['От участка до прибыли', 'From plot to profit', '从地块到利润', 'Vom Grundstück zum Gewinn', '用地から利益まで'],
  ['выиграть торги', 'win the auction', '拍卖胜出', 'Auktion gewinnen', '落札する'],
  ['дом и бюджет', 'building and budget', '楼栋与预算', 'Gebäude und Budget', '建物と予算'],
  ['Работы', 'Build', '施工', 'Bau', '工事'],
  ['месяц за месяцем', 'month by month', '逐月推进', 'Monat für Monat', '月ごとに進む'],
  ['Ключи', 'Keys', '钥匙', 'Schlüssel', '鍵'],
  ['жильцы въезжают', 'buyers move in', '购房者入住', 'Käufer ziehen ein', '購入者が入居'],
  ['в новый дом', 'for the next one', '投入下一栋', 'fürs nächste Gebäude', '次の建物へ'],
  [
    'Каждый дом проходит этот круг. Прибыль идёт на людей, офис и софт, и следующий дом выходит лучше.',
    'Every building goes through this cycle. The profit goes into people, the office and software, and the next building comes out better.',
    '每栋楼都要走完这一圈。利润用来招人、换办公室、买软件，下一栋楼就会更好。',
    'Jedes Gebäude durchläuft diesen Kreis. Der Gewinn fließt in Leute, Büro und Software, und das nächste Gebäude wird besser.',
    'どの建物もこの輪をひと回りします。利益は人とオフィスとソフトウェアに回り、次の建物はもっと良くなります。',
  ],

  [
    'Соперники не ждут',
    "Your rivals aren't waiting",
    '对手不会等你',
    'Die Konkurrenz wartet nicht',
    'ライバルは待ってくれない',
  ],
  [
    'Семь компаний торгуются за те же участки, нанимают лучших и строят в тех же городах. Пока вы думаете, они сдают дома.',
    "Seven companies bid for the same plots, hire the best people and build in the same cities. While you're thinking, they're handing over buildings.",
    '七家公司争抢同样的地块，招走最好的人，在同样的城市盖楼。你还在考虑，他们已经在交房了。',
    'Sieben Firmen bieten auf dieselben Grundstücke, holen sich die besten Leute und bauen in denselben Städten. Während du überlegst, übergeben sie Gebäude.',
    '7社が同じ用地に入札し、優秀な人材を雇い、同じ都市で建てています。考えている間にも、次々と引き渡していきます。',
  ],
  [
    'У вас {0}. Потом девелоперов страны расставят по стоимости: считаются деньги, дома и репутация.',
    "You have {0}. Then the country's developers are ranked by value, and money, buildings and reputation all count.",
    '你有{0}时间。到那时，全国的开发商将按公司价值排名：看资金、看楼栋，也看声誉。',
    'Du hast {0} Zeit. Dann werden die Wohnungsentwickler des Landes nach Firmenwert geordnet: Es zählen Geld, Gebäude und Ruf.',
    '持ち時間は{0}。その後、国中のデベロッパーが会社価値で順位づけされます。ものを言うのは資金、建物、評判です。',
  ],

  ['Название компании', 'Company name', '公司名称', 'Name der Firma', '会社名'],
  [
    'Подсказки будут появляться поверх экранов. Закрываете их сами, а вернуть можно через «?».',
    'Tips will pop up over the screens. Close them when you\'re done; "?" brings them back.',
    '提示会浮现在画面上。看完自己关掉，想再看就点“?”。',
    'Tipps erscheinen direkt im Spiel. Du schließt sie selbst und holst sie über „?“ zurück.',
    'ヒントは画面に重ねて表示されます。自分で閉じることができ、「?」でまた見られます。',
  ],
  ['Дальше', 'Next', '下一步', 'Weiter', '次へ'],
  ['Пропустить', 'Skip', '跳过', 'Überspringen', 'スキップ'],
  ['Основать компанию', 'Start the company', '创办公司', 'Firma gründen', '会社を設立'],
  ['Загрузить сохранение', 'Load a saved game', '载入存档', 'Spielstand laden', 'セーブを読み込む'],
  [
    'Игра сохраняется в этом браузере после каждого действия.',
    'The game saves itself in this browser after everything you do.',
    '每次操作后，游戏都会自动保存在这个浏览器里。',
    'Deine Firma wird automatisch in diesem Browser gespeichert.',
    'ゲームは操作のたびに、このブラウザに保存されます。',
  ],

  // The way into a single round
  [
    'Один раунд · 3 соперника · 10–15 минут',
    'Single round · 3 rivals · 10–15 minutes',
    '单局游戏 · 3个对手 · 10–15分钟',
    'Einzelrunde · 3 Konkurrenten · 10–15 Minuten',
    '1ラウンド · ライバル3社 · 10〜15分',
  ],
  [
    'Одна попытка, один дом',
    'One try, one building',
    '一次机会，一栋楼',
    'Grundstück kaufen, Haus bauen, Konkurrenz beim Gewinn schlagen',
    '家を建てるチャンスは1回だけ',
  ],
  [
    'У вас {0}. На торгах три участка: купите один, постройте дом и заработайте больше, чем соперники.',
    'You have {0}. Three plots are up for auction: buy one, build on it and make more profit than your rivals.',
    '你有{0}。拍卖会上有三个地块：买一块，盖起楼来，利润要胜过对手。',
    'Du hast {0} und einen einzigen Versuch. Drei Grundstücke kommen unter den Hammer.',
    '手元資金は{0}。オークションには3区画が出ます。1つ買って建物を建て、ライバルより多くの利益を出しましょう。',
  ],
  ['Начать раунд', 'Start the round', '开始本局', 'Runde starten', 'ラウンド開始'],
);
