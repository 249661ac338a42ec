/*
 * Supplies chat exchanges about goods arriving at a building site, from concrete and rebar to
 * doors and pipes, and exports the result of passing them to `rows`. Each argument holds one
 * message in five languages, ordered Russian, English, Chinese, German, Japanese. An exchange
 * mostly runs as report, question, answer and punchline, and it makes sense only when its rows
 * stay adjacent and in that order. The `deliv.*` headings name the groups for readers and are gone
 * at run time. Some messages carry a name in braces for a figure that is not known here, so the
 * strings leave this module with the braces still in them.
 */
import { rows } from './row.ts';

/**
 * `{vol}` and `{n2}` sit in ordinary quoted strings, not template literals, so nothing is filled
 * in here; a translation must keep the exact name in all five strings. With 12 for `{n2}`, the
 * English reads "In crates. 12 of them."; the wording assumes more than one. Chinese and Japanese
 * put the unit straight after the brace, without a space. `deliv.rebar_wrong` holds two answers to
 * "Thicker or thinner?", each followed by its own reply, so a pair must not be split. Some
 * punchlines lean on one language's wording: English samples "The mixers, not your hair" because
 * the row above counts gray hairs, while Russian jokes about nerves.
 */
export default rows(
  // deliv.concrete
  [
    'g@mixer: Первый миксер на месте. Остальные стоят за ним и сигналят.',
    "g@mixer: The first mixer's here. The others are lined up behind it, honking.",
    'g@mixer: 第一辆搅拌车到了，后面排着的都在按喇叭。',
    'g@mixer: Der erste Mischer ist da. Die anderen stehen dahinter und hupen.',
    'g@mixer: 1台目のミキサー車が着きました。後ろに並んだ車がクラクションを鳴らしています。',
  ],
  ['m: Сколько всего?', 'm: How many in total?', 'm: 一共几辆？', 'm: Wie viele insgesamt?', 'm: 全部で何台ですか？'],
  [
    'g: Кубов {vol}. В машинах не считал, считал в нервах.',
    'g: {vol} cubic meters. I stopped counting trucks and started counting gray hairs.',
    'g: {vol}方。车没数，光数白头发了。',
    'g: {vol} Kubikmeter. Die Wagen zähle ich nicht mehr, nur noch graue Haare.',
    'g: {vol}立米です。台数は数えていません。白髪なら数えました。',
  ],
  [
    'm: Пробу с каждого. С миксера, не с прораба.',
    'm: Take a sample from each one. The mixers, not your hair.',
    'm: 每辆都取样。我说的是混凝土，不是头发。',
    'm: Von jedem eine Probe. Vom Beton, nicht vom Haar.',
    'm: 1台ずつ試料を採ってください。白髪ではなく、コンクリートの。',
  ],

  // deliv.concrete_late
  [
    'g: Бетона нет. Диспетчер говорит: «Двадцать минут».',
    'g: No concrete. The dispatcher says, "Twenty minutes."',
    'g: 混凝土没到。调度说：“再过二十分钟。”',
    'g: Kein Beton. Die Disposition sagt: „Zwanzig Minuten.“',
    'g: コンクリートが来ません。配車係は「あと20分」と。',
  ],
  ['m: Давно говорит?', 'm: Since when?', 'm: 说了多久了？', 'm: Seit wann sagt sie das?', 'm: いつからですか？'],
  [
    'g: С утра. Мы к нему уже привыкли, спрашиваем про семью.',
    "g: Since this morning. We've started asking about his kids.",
    'g: 从早上说到现在。我们都开始聊他家孩子了。',
    'g: Seit heute früh. Inzwischen fragen wir nach den Kindern.',
    'g: 朝からです。もうお子さんの話までする仲になりました。',
  ],
  [
    'm: Дайте номер. Я про семью спрашивать не буду.',
    "m: Give me the number. I won't ask about the kids.",
    'm: 号码给我，我不聊孩子。',
    'm: Gib mir die Nummer. Ich frage nicht nach den Kindern.',
    'm: 番号をください。私はお子さんの話はしません。',
  ],

  // deliv.rebar
  [
    'g@rebar_delivery: Арматура приехала. Водитель спрашивает, куда он попал.',
    'g@rebar_delivery: The rebar\'s here. The driver wants to know where "here" is.',
    'g@rebar_delivery: 钢筋到了。司机问这是哪儿。',
    'g@rebar_delivery: Der Stahl ist da. Der Fahrer fragt, wo „da“ ist.',
    'g@rebar_delivery: 鉄筋が届きました。運転手さんが「ここはどこですか」と聞いています。',
  ],
  [
    'm: А куда ехал?',
    'm: Where was he going?',
    'm: 他本来要去哪儿？',
    'm: Wo wollte er denn hin?',
    'm: どこへ行くつもりでしたか？',
  ],
  [
    'g: К нам. Но навигатор обещал озеро.',
    'g: Here. But his GPS promised him a lake.',
    'g: 就是来咱们这儿。可导航说是个湖。',
    'g: Zu uns. Aber das Navi hat ihm einen See versprochen.',
    'g: うちです。ただ、ナビには湖と出ていたそうで。',
  ],
  [
    'm: Скажите, что осушили. И пересчитайте пачки.',
    'm: Tell him we drained it. And count the bundles.',
    'm: 就说湖抽干了。把捆数点一遍。',
    'm: Sag ihm, wir haben ihn trockengelegt. Und zählt die Bunde.',
    'm: 干拓したと伝えてください。束の数も確認を。',
  ],

  // deliv.rebar_wrong
  [
    'g: Привезли арматуру. Диаметр не тот.',
    'g: The rebar arrived. Wrong diameter.',
    'g: 钢筋到了，直径不对。',
    'g: Der Stahl ist da. Falscher Durchmesser.',
    'g: 鉄筋が届きました。太さが違います。',
  ],
  [
    'm: Толще или тоньше?',
    'm: Thicker or thinner?',
    'm: 粗了还是细了？',
    'm: Dicker oder dünner?',
    'm: 太いですか、細いですか？',
  ],
  [
    'g: Тоньше. Поставщик говорит: «Зато длинная».',
    'g: Thinner. The supplier says it makes up for it in length.',
    'g: 细了。供应商说：“可是它长啊。”',
    'g: Dünner. Der Lieferant sagt, dafür ist er schön lang.',
    'g: 細いです。業者さんは「その分、長いですよ」と。',
  ],
  [
    'm: Длинной дорогой обратно и поедет.',
    "m: Then it'll enjoy the long way back.",
    'm: 那就让它长途跋涉回去。',
    'm: Der Rückweg auch.',
    'm: では、長い帰り道をどうぞ。',
  ],
  [
    'g: Толще. Поставщик говорит: «Считайте подарком».',
    'g: Thicker. The supplier says to think of it as a gift.',
    'g: 粗了。供应商说：“就当送的。”',
    'g: Dicker. Der Lieferant sagt: „Ein Geschenk des Hauses.“',
    'g: 太いです。業者さんは「サービスです」と。',
  ],
  [
    'm: Подарок гнуть нечем. Меняйте по накладной.',
    "m: We can't bend a gift. Swap it for what's on the packing slip.",
    'm: 这礼物我们弯不动。照送货单换。',
    'm: Das Geschenk lässt sich nicht biegen. Umtauschen, laut Lieferschein.',
    'm: そのサービスは曲げられません。納品書どおりに交換を。',
  ],

  // deliv.bricks
  [
    'g@block_pallets: Кирпич привезли. Каменщики ходят вокруг и щёлкают по нему ногтем.',
    'g@block_pallets: The bricks are here. The bricklayers are walking around them, tapping them with a fingernail.',
    'g@block_pallets: 砖到了。瓦工们围着转，用指甲弹着听响。',
    'g@block_pallets: Die Ziegel sind da. Die Maurer gehen drumherum und klopfen mit dem Fingernagel dran.',
    'g@block_pallets: れんがが届きました。職人さんたちが周りを歩いて、爪ではじいています。',
  ],
  ['m: Зачем?', 'm: Why?', 'm: 弹它干吗？', 'm: Wozu?', 'm: 何のためですか？'],
  [
    'g: Слушают, звенит ли. Один сказал: «Ля».',
    'g: To hear if they ring. One of them said, "That\'s an A."',
    'g: 听声音脆不脆。有一位说：“这是个la。”',
    'g: Sie horchen, ob sie klingen. Einer sagte: „Das ist ein A.“',
    'g: 音を聴いているんです。一人が「ラですね」と言いました。',
  ],
  [
    'm: Принимайте. Нам до последнего этажа вся октава нужна.',
    'm: Accept them. We need the whole octave up to the top floor.',
    'm: 收货吧。砌到顶层，咱们得用上一整个八度。',
    'm: Annehmen. Bis zum Dach brauchen wir die ganze Tonleiter.',
    'm: 受け取ってください。最上階まで、1オクターブ必要です。',
  ],

  // deliv.windows
  [
    'g: Окна приехали. Все целые, даже обидно: готовил речь.',
    "g: The windows are here. All in one piece. I'd even prepared a speech.",
    'g: 窗户到了，一块没碎。可惜我骂人的稿子都写好了。',
    'g: Die Fenster sind da. Alle heil. Dabei hatte ich schon eine Rede vorbereitet.',
    'g: 窓が届きました。全部無事です。せっかく抗議文を用意したのに。',
  ],
  [
    'm: Размеры сверили?',
    'm: Did you check the sizes?',
    'm: 尺寸核对了吗？',
    'm: Maße geprüft?',
    'm: 寸法は確認しましたか？',
  ],
  [
    'g: Сверили. Одно смотрит в другую сторону, но на погрузчике это поправимо.',
    "g: We did. One's a mirror image, so we turned it around.",
    'g: 核对了。有一扇左右反的，转过来就好了。',
    'g: Ja. Eins war seitenverkehrt, das haben wir umgedreht.',
    'g: しました。1枚だけ逆を向いていましたが、フォークリフトで回したら直りました。',
  ],
  [
    'm: Речь сохраните. Едут ещё двери.',
    'm: Keep the speech. The doors are next.',
    'm: 稿子留着，门还没到呢。',
    'm: Heb die Rede auf. Die Türen kommen noch.',
    'm: 抗議文は取っておいてください。次は扉です。',
  ],

  // deliv.sand
  [
    'g@dump_truck: Песок приехал. Разгрузили точно туда, где завтра будем копать.',
    "g@dump_truck: The sand's here. We unloaded it exactly where we're digging tomorrow.",
    'g@dump_truck: 沙子到了，正好卸在明天要挖的地方。',
    'g@dump_truck: Der Sand ist da. Abgeladen genau dort, wo wir morgen graben.',
    'g@dump_truck: 砂が届きました。ちょうど明日掘る場所に降ろしました。',
  ],
  ['m: Специально?', 'm: On purpose?', 'm: 故意的？', 'm: Absichtlich?', 'm: わざとですか？'],
  [
    'g: Водитель спросил: «Сюда?» Бригадир зевнул, водитель понял как «да».',
    'g: The driver asked, "Here?" The crew leader yawned. The driver took it for a yes.',
    'g: 司机问：“卸这儿？”班组长打了个哈欠，司机当他点头了。',
    'g: Der Fahrer fragte: „Hierhin?“ Der Vorarbeiter gähnte. Das galt als Ja.',
    'g: 運転手さんが「ここ？」と聞き、班長があくびをして、それがうなずきに見えたそうです。',
  ],
  [
    'm: Бригадиру кофе. Кучу передвинуть.',
    'm: Coffee for the crew leader. And move the pile.',
    'm: 给班组长来杯咖啡，把沙堆挪开。',
    'm: Kaffee für den Vorarbeiter. Und der Haufen muss weg.',
    'm: 班長にコーヒーを。砂山は移動で。',
  ],

  // deliv.lift_parts
  [
    'g: Привезли лифт. В ящиках. В {n2} ящиках.',
    "g: The elevator's here. In crates. {n2} of them.",
    'g: 电梯到了。装在箱子里。{n2}个箱子。',
    'g: Der Aufzug ist da. In Kisten. In {n2} Kisten.',
    'g: エレベーターが届きました。箱で。{n2}箱です。',
  ],
  [
    'm: Инструкция есть?',
    'm: Are there instructions?',
    'm: 有说明书吗？',
    'm: Ist eine Anleitung dabei?',
    'm: 説明書はありますか？',
  ],
  [
    'g: Есть. Начинается словами «поднимите детали на лифте».',
    'g: Yes. Step one: "Take the parts up in the elevator."',
    'g: 有。第一步：“用电梯把零件运上去。”',
    'g: Ja. Schritt eins: „Teile mit dem Aufzug nach oben bringen.“',
    'g: あります。最初に「部品をエレベーターで上へ運ぶ」と。',
  ],
  [
    'm: Тогда начните со второго пункта.',
    'm: Start with step two.',
    'm: 那就从第二步开始。',
    'm: Dann fangt mit Schritt zwei an.',
    'm: では、2番目から始めてください。',
  ],

  // deliv.formwork
  [
    'g: Взяли в аренду ещё комплект опалубки. Приехал с чужими автографами.',
    "g: We rented another set of forms. It came with other people's signatures on it.",
    'g: 又租了一套模板，上面签满了别人的名字。',
    'g: Wir haben noch einen Satz Schalung gemietet. Mit Autogrammen drauf.',
    'g: 型枠をもう1組借りました。よその現場のサイン入りです。',
  ],
  ['m: И что пишут?', 'm: What do they say?', 'm: 都写了什么？', 'm: Was steht da?', 'm: 何と書いてありますか？'],
  [
    'g: «Вася, держи угол». Без даты. Наш угол теперь тоже все держат.',
    'g: "Hold the corner, Bob." No date. Now we all keep an eye on the corner.',
    'g: “老王，扶住那个角。”没写日期。现在我们也都去扶角了。',
    'g: „Kalle, halt die Ecke.“ Ohne Datum. Seitdem halten hier alle die Ecke.',
    'g: 「田中、角を押さえろ」と。日付なし。以来、みんな角を押さえています。',
  ],
  [
    'm: Мудрость поколений. Верните её вместе со щитами, а то плакал наш залог.',
    'm: The wisdom of generations. Return it with the panels, or we lose the deposit.',
    'm: 前辈的智慧。还模板时一起还，不然扣押金。',
    'm: Die Weisheit der Alten. Bitte mit zurückgeben, sonst ist die Kaution weg.',
    'm: 先人の知恵です。返すときは一緒に。でないと保証金が戻りません。',
  ],

  // deliv.tiles
  [
    'g: Плитка для подъезда приехала в двух оттенках. Разницу видит только жена бригадира.',
    "g: The lobby tiles came in two shades. Only the crew leader's wife can tell.",
    'g: 门厅的瓷砖来了两个色号，只有班组长他媳妇看得出来。',
    'g: Die Fliesen fürs Foyer kamen in zwei Tönen. Den Unterschied sieht nur die Frau vom Vorarbeiter.',
    'g: エントランスのタイルが2色届きました。違いが分かるのは班長の奥さんだけです。',
  ],
  [
    'm: Она на объекте?',
    'm: Is she on site?',
    'm: 她在工地？',
    'm: Ist sie auf der Baustelle?',
    'm: 現場にいらっしゃるんですか？',
  ],
  [
    'g: По видеосвязи. Уже разложила половину.',
    "g: On video. She's sorted half of them already.",
    'g: 视频连线，已经指挥着分完一半了。',
    'g: Per Video. Die Hälfte hat sie schon sortiert.',
    'g: ビデオ通話です。もう半分仕分けてくれました。',
  ],
  [
    'm: Спросите, не нужна ли ей работа.',
    'm: Ask her if she needs a job.',
    'm: 问问她缺不缺工作。',
    'm: Frag sie, ob sie einen Job sucht.',
    'm: 仕事を探していないか聞いてみてください。',
  ],

  // deliv.doors
  [
    'g: Двери привезли. Все левые.',
    "g: The doors are here. They're all left-handed.",
    'g: 门到了，全是左开的。',
    'g: Die Türen sind da. Alle links.',
    'g: 扉が届きました。全部、左開きです。',
  ],
  ['m: А заказывали?', 'm: What did we order?', 'm: 订的是什么？', 'm: Was war bestellt?', 'm: 注文は？'],
  [
    'g: Пополам. Завод прислал фото правых: стоят у них, тоже скучают.',
    "g: Half and half. The factory sent a picture of the right-handed ones. They're still over there, looking lonely.",
    'g: 一半一半。厂里发来照片：右开的都在他们那儿，也挺孤单。',
    'g: Halb und halb. Das Werk hat ein Foto geschickt: Die rechten stehen noch dort und wirken einsam.',
    'g: 半々です。工場から写真が来ました。右開きは向こうに残って、寂しそうです。',
  ],
  [
    'm: Воссоедините. До пятницы.',
    'm: Reunite them. By Friday.',
    'm: 让它们团聚，周五前。',
    'm: Familienzusammenführung. Bis Freitag.',
    'm: 再会させてあげてください。金曜までに。',
  ],

  // deliv.gate
  [
    'g: Машина с трубами двадцать минут ищет ворота.',
    'g: The truck with the pipes has been looking for our gate for twenty minutes.',
    'g: 拉管子的车找大门找了二十分钟。',
    'g: Der Lkw mit den Rohren sucht seit zwanzig Minuten unser Tor.',
    'g: 配管を積んだトラックが、20分もゲートを探しています。',
  ],
  ['m: Они же открыты.', "m: It's open.", 'm: 门不是开着吗？', 'm: Das steht doch offen.', 'm: 開いていますよね？'],
  [
    'g: Поэтому и не видно. Закрытые он бы нашёл.',
    "g: That's why he can't see it. If it were closed, he'd have found it.",
    'g: 就是开着才看不见，关着他早找着了。',
    'g: Eben. Ein geschlossenes hätte er gesehen.',
    'g: だから見えないんです。閉まっていれば気づいたはず。',
  ],
  [
    'm: Поставьте там человека. Большого.',
    'm: Put somebody there. Somebody big.',
    'm: 派个人站门口，派个块头大的。',
    'm: Stellt jemanden hin. Einen Großen.',
    'm: 誰か立たせてください。大きい人を。',
  ],
);
