/*
 * Holds the wording for the map: the country view, a city, its plots, waiting and neighbors, and
 * finished buildings. Each array gives one text in Russian, English, Chinese, German and Japanese,
 * in that order, and rows turns the list into the default export. Situations that need different
 * grammar get separate texts instead of one template with an empty slot, such as a city with plots
 * for sale and one without, or a city with a named style and one without. Slots are numbered alike
 * in the five languages, so whoever fills a template passes the same values whatever the language
 * is.
 */
import { rows } from './row.ts';

/**
 * Factors and percentages are not interchangeable: a city price slot takes a factor, so 1.2 reads
 * "prices ×1.2", while the hot market text takes the extra share, so 15 reads "15% more", the same
 * as ×1.15. In "{0}, {1} for sale" the second value must bring its own noun, as the template has
 * none. Abbreviations such as "fl." and "mo." avoid choosing a plural form. The plot line ending
 * in "starts at" uses {1} and {2} but not {0}, and has no slot for the price, so renumbering it
 * would change which values appear. In "{0} fl.{1}" the second value must carry its own separator.
 */
export default rows(
  // the country
  ['Карта страны {0}', 'Map of {0}', '{0}地图', 'Karte von {0}', '{0}のマップ'],
  ['С', 'N', '北', 'N', '北'],
  ['100 км', '100 km', '100公里', '100 km', '100 km'],
  ['{0}, {1} в продаже', '{0}, {1} for sale', '{0}，在售{1}', '{0}, {1} zum Verkauf', '{0}、{1}売り出し中'],
  [
    '{0}, участков в продаже нет',
    '{0}, no plots for sale',
    '{0}，没有在售地块',
    '{0}, keine Grundstücke zum Verkauf',
    '{0}、売り出し中の用地なし',
  ],
  [
    'Цифра у города: сколько участков выставлено. Новые участки появляются по ходу игры, о них пишут в новостях.',
    'The number by a city shows how many plots are for sale. New plots appear as time goes on, and the news tells you about them.',
    '城市旁的数字是在售地块数。新地块会陆续出现，新闻里会有报道。',
    'Die Zahl an einer Stadt sagt, wie viele Grundstücke zum Verkauf stehen. Neue kommen mit der Zeit, die Nachrichten melden sie.',
    '都市の横の数字は、売り出し中の用地の数です。新しい用地は時とともに現れ、ニュースで知らされます。',
  ],
  [
    'Пока дом строится, участки можно только присматривать: торги откроются после сдачи.',
    'While your building goes up, you can only look at plots. Bidding opens after the handover.',
    '施工期间只能先看看地块，交付后才能竞拍。',
    'Solange dein Gebäude entsteht, kannst du dich nur umsehen. Bieten geht wieder nach der Übergabe.',
    '建設中は用地を眺めるだけです。入札は引き渡しの後に始まります。',
  ],

  // a city
  [
    '{0}, стиль {1}, цены ×{2}',
    '{0}, {1} style, prices ×{2}',
    '{0}，{1}，房价×{2}',
    '{0}, {1}, Preise ×{2}',
    '{0}、{1}、価格×{2}',
  ],
  ['{0}, цены ×{1}', '{0}, prices ×{1}', '{0}，房价×{1}', '{0}, Preise ×{1}', '{0}、価格×{1}'],
  ['Остров', 'Island', '岛屿', 'Insel', '島'],
  [
    '{0}: земля ×{1}, стройка ×{2}, материалы плывут паромом.',
    '{0}: land ×{1}, construction ×{2}. Materials come by ferry.',
    '{0}：土地×{1}，施工×{2}，材料靠渡轮运来。',
    '{0}: Land ×{1}, Bau ×{2}. Das Material kommt mit der Fähre.',
    '{0}：土地×{1}、建設×{2}。資材はフェリーで届きます。',
  ],
  [
    'Город разогрет: здесь сдано {0}, земля дороже на {1}%. В соседних городах участки дешевле.',
    'The market is hot here: {0} delivered, so land costs {1}% more. Plots in neighboring cities cost less.',
    '城市升温：这里已交付{0}，土地贵了{1}%。邻近城市的地块更便宜。',
    'Die Stadt ist aufgeheizt: {0} hier übergeben, Land ist {1} % teurer. In den Nachbarstädten kosten Grundstücke weniger.',
    '都市が過熱しています：引き渡し済み{0}、土地は{1}%高くなりました。近くの都市の用地は割安です。',
  ],

  // its plots
  [
    '{1} · до {2} эт. · старт',
    '{1} · up to {2} fl. · starts at',
    '{1} · 最高{2}层 · 起拍价',
    '{1} · bis {2} Gesch. · Start',
    '{1} · 最大{2}階 · 開始価格',
  ],
  ['{0} · до {1} эт.', '{0} · up to {1} fl.', '{0} · 最高{1}层', '{0} · bis {1} Gesch.', '{0} · 最大{1}階'],
  [
    'метро откроется с репутации {0}',
    'metro plots at reputation {0}',
    '声誉达到{0}开放地铁地块',
    'U-Bahn-Lagen ab Ruf {0}',
    '評判{0}で地下鉄前が解禁',
  ],
  [
    'до конца карьеры {0} мес.',
    'only {0} mo. of the career left',
    '生涯只剩{0}个月',
    'nur noch {0} Mon. Karriere',
    'キャリアは残り{0}か月',
  ],
  [
    'Из нынешнего офиса вы строите не выше {0} эт., даже где разрешено больше.',
    'From your present office you can build no higher than {0} floors, even where more are allowed.',
    '以现在的办公室，最多只能建{0}层，即使地块允许更高。',
    'Mit dem jetzigen Büro baust du höchstens {0} Geschosse hoch, auch wo mehr erlaubt ist.',
    '今のオフィスから建てられるのは{0}階までです。もっと高く建ててよい用地でも変わりません。',
  ],
  [
    'Сколько принесёт каждый участок, видно на торгах. Зайти туда можно и без ставки.',
    'The auction shows what every plot should earn. You can look without bidding.',
    '每块地能赚多少，竞拍页面上都能看到。进去看看不必出价。',
    'Was jedes Grundstück einbringt, steht bei der Auktion. Ansehen kostet kein Gebot.',
    '用地ごとの利益見込みは入札画面で確認できます。見るだけなら入札は不要です。',
  ],
  ['На торги', 'To the auction', '竞拍', 'Zur Auktion', '入札'],
  ['После сдачи', 'After handover', '交付后', 'Nach Übergabe', '引き渡し後'],
  [
    'Свободных участков здесь нет. О новых расскажут в новостях.',
    'No plots here right now. Check another city or wait for news.',
    '这里没有空闲地块。新地块会在新闻里公布。',
    'Hier ist kein Grundstück frei. Neue melden die Nachrichten.',
    'ここに空き用地はありません。新しい用地はニュースで知らされます。',
  ],
  [
    'Свободных участков сейчас нет.',
    'No plots right now.',
    '目前没有空闲地块。',
    'Gerade ist kein Grundstück frei.',
    '今は空き用地がありません。',
  ],

  // time and neighbors
  ['⏳ Подождать месяц', '⏳ Wait a month', '⏳ 等一个月', '⏳ Einen Monat warten', '⏳ 1か月待つ'],
  [
    'Соперники строят, участки появляются и уходят.',
    'Rivals build, and plots come and go.',
    '对手在施工，地块来了又走。',
    'Konkurrenten bauen, Grundstücke kommen und gehen.',
    'ライバルは建設を進め、用地は入れ替わります。',
  ],
  [
    'Пока у компании есть проект, время идёт на стройке.',
    'While you have a project, time passes on site.',
    '公司有项目时，时间在工地上流逝。',
    'Solange die Firma ein Projekt hat, vergeht die Zeit auf der Baustelle.',
    'プロジェクトがある間、時間は現場で進みます。',
  ],
  ['Здесь строят: {0}', 'Building here: {0}', '正在这里施工：{0}', 'Hier bauen: {0}', 'ここで建設中：{0}'],
  ['{0} ({1}, {2}%)', '{0} ({1}, {2}%)', '{0}（{1}，{2}%）', '{0} ({1}, {2} %)', '{0}（{1}、{2}%）'],
  ['Сдано здесь', 'Delivered here', '已在这里交付', 'Hier übergeben', 'ここで引き渡し済み'],
  ['· {0} корп.', '· {0} bldg.', '· 分{0}期', '· {0} Abschnitte', '· {0}期'],

  // a finished house
  [
    '{0} · {1}, {2} · сдан в {3}',
    '{0} · {1}, {2} · delivered in {3}',
    '{0} · {1}，{2} · {3}交付',
    '{0} · {1}, {2} · übergeben im {3}',
    '{0} · {1}、{2} · {3}に引き渡し',
  ],
  ['{0} эт.{1}', '{0} fl.{1}', '{0}层{1}', '{0} Gesch.{1}', '{0}階{1}'],
  ['комфорт', 'comfort', '舒适级', 'Komfort', 'コンフォート'],
  ['бизнес', 'business', '商务级', 'Business', 'ビジネス'],
  ['Дольщики', 'Buyers', '购房者', 'Käufer', '購入者'],
  ['Очереди: {0}', 'Phases: {0}', '分期：{0}', 'Abschnitte: {0}', '工期区分：{0}'],
  [
    '(введена на {0} мес.)',
    '(commissioned in mo. {0})',
    '（第{0}个月投用）',
    '(Inbetriebnahme im Monat {0})',
    '（{0}か月で供用開始）',
  ],
);
