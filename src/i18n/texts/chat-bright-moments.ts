/*
 * Holds short building-site chats as a table of lines, one row per line with its wording in five
 * languages. The rows stand in conversation order under a key comment such as win.roof, but
 * nothing in the data links a line to its answer; under win.first_light one question even has two
 * answers, each with its own reply. packs.ts collects the default export with those of the other
 * text files, keys each row by its first cell and takes a language's column from it. phrasebook.ts
 * later uses the same rows backwards, to find the Russian source of a line already told in another
 * language.
 */
import { rows } from './row.ts';

/**
 * Cells go Russian, English, Chinese, German, Japanese, the order of columns in packs.ts; swapped
 * cells show the wrong language. The Russian cell is the key, speaker mark included, so rewording
 * it changes what the line is found by, and a source repeated in another file leaves one row. Keep
 * gap names alike in all cells, since values are refilled by name: "Im 7. Geschoss nistet eine
 * Taube…" gives fl = 7, which then goes into the Russian row's {fl}. Marks such as "g@thermos: "
 * or "b!a: " are cut by withoutSpeaker and must fit its pattern. A "|" in the source would turn
 * the line into plural forms.
 */
export default rows(
  // win.pit_accepted
  [
    'g: Котлован приняли! Комиссия походила по дну и осталась довольна.',
    'g: The pit passed! The committee walked around the bottom and was pleased.',
    'g: 基坑验收通过！验收组在坑底转了一圈，很满意。',
    'g: Die Baugrube ist abgenommen! Die Kommission hat unten eine Runde gedreht und war zufrieden.',
    'g: 掘削の検査に合格しました！検査員の皆さんは穴の底を歩き回って、満足そうでした。',
  ],
  [
    'm: Все вышли?',
    'm: Did they all come out?',
    'm: 人都上来了吧？',
    'm: Sind alle wieder raus?',
    'm: 全員、上がってきましたか？',
  ],
  [
    'g: Зашло пять, вышло пять. Пересчитывали дважды.',
    'g: Five went in, five came out. We counted twice.',
    'g: 下去五个，上来五个，数了两遍。',
    'g: Fünf rein, fünf raus. Zweimal gezählt.',
    'g: 5人入って、5人出ました。2回数えています。',
  ],
  [
    'm: Теперь туда можно бетон. Красивая была яма.',
    'm: Now we can fill it with concrete. It was a beautiful hole.',
    'm: 可以往里浇混凝土了。多好的一个坑啊。',
    'm: Jetzt darf Beton rein. Es war ein schönes Loch.',
    'm: これでコンクリートが打てます。美しい穴でした。',
  ],

  // win.sheet_piles
  [
    'g@pit_sheet: Шпунт стоит ровно, за ним сухо. Соседний дом даже не проснулся.',
    "g@pit_sheet: The sheet piling's straight, and it's dry behind it. The building next door didn't even wake up.",
    'g@pit_sheet: 钢板桩打得笔直，里头是干的。旁边那栋楼都没被吵醒。',
    'g@pit_sheet: Die Spundwand steht gerade, dahinter ist es trocken. Das Nachbarhaus ist nicht mal aufgewacht.',
    'g@pit_sheet: 矢板はまっすぐで、内側は乾いています。隣の建物は目も覚ましませんでした。',
  ],
  [
    'm: Осадку меряли?',
    'm: Did you check it for settlement?',
    'm: 沉降测了吗？',
    'm: Setzungen gemessen?',
    'm: 沈下は測りましたか？',
  ],
  [
    'g: Ноль. Геодезист перепроверил, потому что не верит в хорошее.',
    "g: Zero. The surveyor measured again because he doesn't believe in good news.",
    'g: 零。测量员又测一遍，他不信世上有好事。',
    'g: Null. Der Vermesser hat nachgemessen, er glaubt nicht an gute Nachrichten.',
    'g: ゼロです。測量士さんは良い知らせを信じない人なので、測り直しました。',
  ],
  [
    'm: Ценный человек. Запишите оба нуля.',
    'm: A valuable man. Write down both zeros.',
    'm: 这种人难得。两个零都记下来。',
    'm: Ein wertvoller Mann. Schreibt beide Nullen auf.',
    'm: 貴重な人です。ゼロを2つとも記録してください。',
  ],

  // win.halfway
  [
    'g: Стою на {fl} этаже и думаю: месяц назад тут был один воздух.',
    "g: I'm standing on floor {fl}, thinking: a month ago this was just air.",
    'g: 我站在{fl}层，突然想到：一个月前这儿还只有空气。',
    'g: Ich stehe im {fl}. Geschoss und denke: Vor einem Monat war hier nur Luft.',
    'g: {fl}階に立って思いました。ひと月前、ここには空気しかなかったと。',
  ],
  ['m: Красиво сказано.', "m: That's beautiful.", 'm: 说得真好。', 'm: Schön gesagt.', 'm: すてきですね。'],
  [
    'g: Потом споткнулся о доску.',
    'g: Then I tripped over a board.',
    'g: 然后就让木板绊了一跤。',
    'g: Dann bin ich über ein Brett gestolpert.',
    'g: その後、板につまずきました。',
  ],
  [
    'm: Воздух был убран лучше. Доску на место.',
    'm: The air was tidier. Put the board away.',
    'm: 空气可比现在整洁。把木板收好。',
    'm: Die Luft war aufgeräumter. Das Brett bitte weg.',
    'm: 空気のほうが片づいていました。板をしまってください。',
  ],

  // win.roof
  [
    'g: Секция {sec} под крышей! Впервые дождь остался снаружи.',
    'g: Section {sec} has its roof! For the first time, the rain has to stay outside.',
    'g: {sec}单元屋面做好了！下雨头一回下在了外头。',
    'g: Aufgang {sec} hat ein Dach! Der Regen muss ab jetzt draußen bleiben.',
    'g: {sec}号棟に屋根が付きました！これからは、雨は外で降ります。',
  ],
  [
    'm: Поздравляю! Протечек нет?',
    'm: Congratulations! Any leaks?',
    'm: 恭喜！漏不漏？',
    'm: Glückwunsch! Ist es dicht?',
    'm: おめでとうございます！漏れは？',
  ],
  [
    'g: Поливали из шланга. Мокрым оказался только бригадир.',
    'g: We tested it with a hose. Only the crew leader got wet.',
    'g: 拿水管冲了，只湿了班组长一个。',
    'g: Mit dem Schlauch geprüft. Nass wurde nur der Vorarbeiter.',
    'g: ホースで試しました。ぬれたのは班長だけです。',
  ],
  [
    'm: Он же был внутри?',
    "m: Wasn't he inside?",
    'm: 他不是在屋里吗？',
    'm: War der nicht drinnen?',
    'm: 中にいたのでは？',
  ],
  [
    'g: Снаружи. Шланг держал он.',
    'g: Outside. He was holding the hose.',
    'g: 在外头，水管就是他拿的。',
    'g: Draußen. Er hielt den Schlauch.',
    'g: 外です。ホースを持っていたのが本人です。',
  ],

  // win.last_panel
  [
    'g@facade_panels: Почти всё! Последнюю кассету ставим вечером, все хотят подержать.',
    'g@facade_panels: Almost done! The last facade panel goes up tonight. Everybody wants to hold it.',
    'g@facade_panels: 快收尾了！最后一块外墙板晚上装，人人都想摸一把。',
    'g@facade_panels: Fast fertig! Die letzte Fassadenplatte kommt heute Abend. Alle wollen sie halten.',
    'g@facade_panels: あと少しです！最後のパネルは夕方に付けます。みんな持ちたがっています。',
  ],
  [
    'm: Только не роняйте от чувств.',
    "m: Just don't get emotional and drop it.",
    'm: 别一激动给摔了。',
    'm: Aber bitte nicht vor Rührung fallen lassen.',
    'm: 感極まって落とさないでくださいね。',
  ],
  [
    'g: Поэтому заказали две.',
    "g: That's why we ordered two.",
    'g: 所以订了两块。',
    'g: Darum haben wir zwei bestellt.',
    'g: だから2枚頼んであります。',
  ],
  [
    'm: Опыт не спрячешь.',
    'm: Spoken like a professional.',
    'm: 老师傅就是老师傅。',
    'm: Man merkt die Erfahrung.',
    'm: さすが、経験が違います。',
  ],

  // win.gate_down
  [
    'g@gate_sign: Скоро снимаем забор. Бабушка из дома напротив просит оставить одну щель.',
    'g@gate_sign: The fence comes down soon. The old lady across the street wants to keep one gap.',
    'g@gate_sign: 围挡快拆了。对面楼的老奶奶请求留一条缝。',
    'g@gate_sign: Der Bauzaun kommt bald weg. Die alte Dame von gegenüber möchte einen Spalt behalten.',
    'g@gate_sign: もうすぐ仮囲いを外します。向かいのおばあさんが、すき間を1つ残してほしいと。',
  ],
  [
    'm: Зачем ей щель без забора?',
    'm: What does she want with a gap and no fence?',
    'm: 没了围挡，要缝干什么？',
    'm: Was will sie mit einem Spalt ohne Zaun?',
    'm: 囲いがないのに、すき間ですか？',
  ],
  [
    'g: Привыкла. Она через неё принимала у нас этажи.',
    "g: Habit. She's been inspecting our floors through it.",
    'g: 习惯了。她天天从那条缝里给咱们验收。',
    'g: Gewohnheit. Durch den hat sie uns jedes Geschoss abgenommen.',
    'g: 習慣だそうです。そこから各階を検査していたので。',
  ],
  [
    'm: Пригласите её на открытие. С правом подписи.',
    'm: Invite her to the opening. She gets to sign.',
    'm: 请她来剪彩，还得请她签字。',
    'm: Ladet sie zur Eröffnung ein. Sie darf mit unterschreiben.',
    'm: 竣工式に招待しましょう。署名もお願いして。',
  ],

  // fun.cat
  [
    'g@cat_pallet: Шпунт опять на поддоне. Разгрузка стоит.',
    "g@cat_pallet: Rebar's on the pallet again. The cat, not the steel. We can't unload.",
    'g@cat_pallet: 水泥又趴在托盘上了。我说的是猫。没法卸货。',
    'g@cat_pallet: Dübel liegt wieder auf der Palette. Abladen geht gerade nicht.',
    'g@cat_pallet: ボルトがまたパレットの上にいます。猫のほうです。荷下ろしできません。',
  ],
  [
    'm: Кота можно подвинуть.',
    'm: You can move a cat.',
    'm: 猫可以抱走嘛。',
    'm: Eine Katze kann man versetzen.',
    'm: 猫なら動かせますよ。',
  ],
  [
    'g: Можно. Но мы голосовали, большинство за кота.',
    'g: We can. But we took a vote, and the cat won.',
    'g: 可以。可我们投了票，猫赢了。',
    'g: Könnte man. Wir haben abgestimmt, die Katze hat gewonnen.',
    'g: できますが、投票の結果、猫が勝ちました。',
  ],
  [
    'm: Демократия. Разгружайте соседний поддон.',
    "m: That's democracy. Unload the pallet next to it.",
    'm: 这叫民主。先卸旁边那托盘。',
    'm: So ist Demokratie. Dann die Palette daneben.',
    'm: 民主主義ですね。隣のパレットからどうぞ。',
  ],
  [
    'g: Пробовали. Вернулся раньше, чем мы взялись за поддон.',
    'g: We tried. He got there before we did.',
    'g: 抱过，它回来得比托盘还快。',
    'g: Versucht. Dübel lag schneller drauf, als wir abladen konnten.',
    'g: やりました。パレットより先に戻ってきました。',
  ],
  [
    'm: Поставьте ему коробку. Перед коробкой коты бессильны.',
    'm: Put a box next to it. No cat can resist a box.',
    'm: 旁边放个纸箱，没有猫扛得住纸箱。',
    'm: Stellt einen Karton daneben. Kartons hält keine Katze aus.',
    'm: 横に段ボール箱を。猫は箱に勝てません。',
  ],
  [
    'g: Работает. Коробка тоже была нужна.',
    'g: It worked. We needed that box, too.',
    'g: 管用。可那箱子我们也要用。',
    'g: Klappt. Den Karton hätten wir auch gebraucht.',
    'g: 効きました。こちらも必要な箱でしたが。',
  ],
  [
    'b!a: На фото распознан кот. Отнесено к материалам',
    'b!a: Cat detected in photo. Filed under materials',
    'b!a: 照片中识别到猫，已归入“材料”',
    'b!a: Katze auf dem Foto erkannt. Abgelegt unter Material',
    'b!a: 写真に猫を検出しました。「資材」に分類しました',
  ],

  // fun.crane_view
  [
    'g@crane_cab: Крановщица прислала вид из кабины. Просит всех сегодня не носить зелёное.',
    "g@crane_cab: The crane operator sent us her view. She'd like everyone to stop wearing green.",
    'g@crane_cab: 塔吊司机发来驾驶室视角，请大家今天别穿绿的。',
    'g@crane_cab: Die Kranführerin schickt ihre Aussicht. Heute bitte niemand in Grün.',
    'g@crane_cab: クレーンの運転士さんから、操縦室の眺めです。今日は緑を着ないでほしいそうです。',
  ],
  ['m: Почему?', 'm: Why?', 'm: 为什么？', 'm: Warum?', 'm: なぜですか？'],
  [
    'g: Сверху мы похожи на салат, а у неё обед через час.',
    'g: From up there we look like salad, and her lunch is an hour away.',
    'g: 从上头看像一盘沙拉，她还有一小时才吃饭。',
    'g: Von oben sehen wir aus wie Salat, und ihre Pause ist erst in einer Stunde.',
    'g: 上から見るとサラダに見えるのに、昼休みは1時間後だそうで。',
  ],
  [
    'm: Поднимите ей бутерброд. Краном.',
    'm: Send her up a sandwich. She has a crane.',
    'm: 给她吊个三明治上去，用塔吊。',
    'm: Schickt ihr ein Brot hoch. Einen Kran hat sie ja.',
    'm: サンドイッチを上げてあげてください。クレーンで。',
  ],

  // fun.thermos
  [
    'g@thermos: Перерыв. Термос бригадира старше бригады.',
    "g@thermos: Break time. The crew leader's thermos is older than his crew.",
    'g@thermos: 休息一下。班组长的保温杯比班组岁数都大。',
    'g@thermos: Pause. Die Thermoskanne vom Vorarbeiter ist älter als seine Leute.',
    'g@thermos: 休憩です。班長の水筒は、作業員より年上です。',
  ],
  [
    'm: Держит тепло?',
    'm: Does it still keep things warm?',
    'm: 还保温吗？',
    'm: Hält sie noch warm?',
    'm: まだ保温できますか？',
  ],
  [
    'g: Держит обиду. Кто-то налил туда кофе.',
    'g: It keeps a grudge. Somebody put coffee in it.',
    'g: 温没保，仇记着呢。有人往里头倒过咖啡。',
    'g: Vor allem ihren Groll. Jemand hat Kaffee reingefüllt.',
    'g: 恨みなら。誰かがコーヒーを入れたので。',
  ],
  [
    'm: Виновного не называйте. Чай за мой счёт.',
    "m: No names, please. The next tea's on me.",
    'm: 是谁就别说了，茶我请。',
    'm: Bitte keine Namen. Der nächste Tee geht auf mich.',
    'm: 犯人の名前は伏せて。次のお茶は私が出します。',
  ],

  // fun.pigeon
  [
    'g: На {fl} этаже голубь свил гнездо. Прямо на отметке чистого пола.',
    "g: A pigeon's nesting on floor {fl}. Right on the finished-floor mark.",
    'g: {fl}层有只鸽子做了窝，正好在地面标高线上。',
    'g: Im {fl}. Geschoss nistet eine Taube. Genau auf der Höhenmarke.',
    'g: {fl}階に鳩が巣を作りました。床の仕上げ高さにぴったりです。',
  ],
  [
    'm: Первый жилец.',
    'm: Our first resident.',
    'm: 第一位住户。',
    'm: Der erste Bewohner.',
    'm: 最初の入居者ですね。',
  ],
  [
    'g: Заехал до сдачи, без договора и с женой.',
    'g: He moved in before handover, without a contract and with his wife.',
    'g: 没交房就搬进来了，没签合同，还带着媳妇。',
    'g: Vor der Übergabe eingezogen, ohne Vertrag und mit Frau.',
    'g: 引き渡し前に、契約もなく、奥さん連れで。',
  ],
  [
    'm: Оградите лентой. Выселим, когда дети вырастут.',
    'm: Put some tape around them. They can leave when the kids are grown.',
    'm: 拉条警戒带。等孩子大了再请他们搬。',
    'm: Flatterband drumherum. Auszug, wenn die Kinder groß sind.',
    'm: テープで囲ってください。退去は、子どもが巣立ってからで。',
  ],

  // fun.birthday
  [
    'g: У бригадира день рождения. Подарили уровень.',
    "g: It's the crew leader's birthday. We gave him a level.",
    'g: 班组长过生日，我们送了把水平尺。',
    'g: Der Vorarbeiter hat Geburtstag. Er bekam eine Wasserwaage.',
    'g: 今日は班長の誕生日です。水平器を贈りました。',
  ],
  ['m: Обрадовался?', 'm: Was he happy?', 'm: 他高兴吗？', 'm: Hat er sich gefreut?', 'm: 喜んでいましたか？'],
  [
    'g: Сразу приложил к торту. Торт переделываем.',
    "g: He put it on the cake right away. We're redoing the cake.",
    'g: 当场往蛋糕上一放。蛋糕正在返工。',
    'g: Er hat sie sofort an die Torte gelegt. Die Torte wird nachgebessert.',
    'g: すぐケーキに当てました。ケーキは手直し中です。',
  ],
  [
    'm: Поздравьте от меня. И пришлите акт на торт.',
    'm: Wish him a happy birthday. And send me the certificate for the cake.',
    'm: 替我祝他生日快乐，蛋糕的验收单发我一份。',
    'm: Alles Gute von mir. Und schickt mir das Protokoll zur Torte.',
    'm: おめでとうと伝えてください。ケーキの検査記録も忘れずに。',
  ],

  // fun.quiet
  [
    'm: Сегодня от вас ни одного сообщения. Что случилось?',
    "m: I haven't heard from you all day. What happened?",
    'm: 今天一条消息都没有。出什么事了？',
    'm: Heute kam noch keine Nachricht. Was ist passiert?',
    'm: 今日は一度も連絡がありませんね。何かありましたか？',
  ],
  ['g@STAGE: Ничего.', 'g@STAGE: Nothing.', 'g@STAGE: 没事。', 'g@STAGE: Nichts.', 'g@STAGE: 何も。'],
  ['m: Совсем?', 'm: Nothing at all?', 'm: 一点事都没有？', 'm: Gar nichts?', 'm: まったく？'],
  [
    'g: Совсем. Мы сами напуганы.',
    "g: Nothing. We're scared, too.",
    'g: 真没有。把我们自己都吓着了。',
    'g: Gar nichts. Uns ist auch unheimlich.',
    'g: まったくです。こちらも怖くなってきました。',
  ],
  [
    'b!a: Сообщений за день: 4. Все о том, что их нет',
    'b!a: Messages today: 4. All of them about there being none',
    'b!a: 今日消息：4条，内容均为“没有消息”',
    'b!a: Nachrichten heute: 4. Alle darüber, dass es keine gab',
    'b!a: 本日のメッセージ：4件。すべて「連絡がない」という内容です',
  ],

  // fun.signal
  [
    'g: Связь в котловане есть. Одна палочка, на ней и стоим.',
    "g: There's a signal down here. One bar. We're all standing on it.",
    'g: 坑里有信号，就一格，大家都站在那一格上。',
    'g: Hier unten gibt es Empfang. Einen Balken. Da stehen wir alle drauf.',
    'g: 穴の中にも電波はあります。1本だけ。全員そこに立っています。',
  ],
  [
    'm: Поэтому фото идут по полдня?',
    'm: Is that why your photos take half a day?',
    'm: 所以照片要发半天？',
    'm: Brauchen die Fotos deshalb einen halben Tag?',
    'm: 写真が半日かかるのは、そのせいですか？',
  ],
  [
    'g: Фото носит практикант. Наверх, к воротам.',
    'g: The intern carries them. Up to the gate.',
    'g: 照片是实习生拿着手机跑到大门口发的。',
    'g: Die trägt der Praktikant hoch. Bis zum Tor.',
    'g: 実習生が運んでいます。上のゲートまで。',
  ],
  [
    'm: Самый быстрый канал на объекте. Берегите его колени.',
    'm: The fastest line on the site. Be nice to his knees.',
    'm: 全工地最快的网速。爱护好他的膝盖。',
    'm: Die schnellste Leitung der Baustelle. Schont seine Knie.',
    'm: 現場で最速の回線です。ひざを大事にしてあげてください。',
  ],

  // win.first_light
  [
    'g: Вечером в доме светилось одно окно. Весь двор смотрел.',
    'g: There was one light on in the building last night. We all stood outside and looked.',
    'g: 昨晚楼里亮了一扇窗，全院子的人都在看。',
    'g: Gestern Abend brannte im ganzen Gebäude ein einziges Licht. Alle standen im Hof und schauten.',
    'g: 昨夜、建物に明かりが1つともりました。みんな中庭から見ていました。',
  ],
  ['m: Кто там был?', 'm: Who was it?', 'm: 谁在里面？', 'm: Wer war da?', 'm: 誰がいたんですか？'],
  [
    'g: Электрик. Проверял лампочку и не хотел уходить.',
    "g: The electrician. He was testing a bulb and didn't want to leave.",
    'g: 电工。试了个灯泡，就舍不得走了。',
    'g: Der Elektriker. Er prüfte eine Glühbirne und wollte nicht mehr gehen.',
    'g: 電気屋さんです。電球を試して、帰りたくなくなったそうで。',
  ],
  [
    'm: Понимаю его. Хороший вышел дом.',
    'm: I know how he feels. The building turned out well.',
    'm: 我懂他。这楼盖得真好。',
    'm: Verstehe ich. Ist schön geworden, unser Gebäude.',
    'm: 気持ちは分かります。いい建物になりました。',
  ],
  [
    'g: Никто. Маляр забыл выключить. Но смотрелось торжественно.',
    'g: Nobody. The painter forgot to turn it off. Still, it was quite a moment.',
    'g: 没人。油漆工忘关灯了。不过挺有仪式感。',
    'g: Keiner. Der Maler hatte vergessen, es auszumachen. Feierlich war es trotzdem.',
    'g: 誰も。塗装屋さんの消し忘れです。でも、じんときました。',
  ],
  [
    'm: Маляру спасибо за красоту, счёт за свет пополам.',
    'm: Thank the painter for the moment. He can pay half the electric bill.',
    'm: 谢谢油漆工的浪漫，电费他出一半。',
    'm: Dank an den Maler für die Stimmung. Die Stromrechnung teilen wir.',
    'm: 塗装屋さんに、感動のお礼を。電気代は折半です。',
  ],
);
