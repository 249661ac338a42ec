/*
 * Builds the chat exchanges about weather on the building site and exports the result of passing
 * them to rows. A message is one array with its Russian, English, Chinese, German and Japanese
 * wording, and a run of messages under a wx.* comment is read from top to bottom as one
 * conversation. A report opens it, a question and an answer follow, and an instruction or a dry
 * remark closes it; wx.snow adds one more line after that. The texts hold no placeholders, so
 * numbers in them are fixed wording that has to be kept in step by hand across the columns.
 */
import { rows } from './row.ts';

/**
 * Twelve of the thirteen exchanges have four messages, in the order g, m, g, m. wx.snow has a
 * fifth, marked b!a, which makes 53 rows in all. Counting in fours therefore works up to the end
 * of wx.snow's fourth message and is off by one from there on: wx.snow_shovel starts at index 17,
 * not 16. The wx.* comments are the only sign of where one exchange ends and the next begins, so
 * they need to move together with their rows.
 */
export default rows(
  // wx.puddle
  [
    'g@pit_puddle: Дождь оставил нам озеро. Насос работает.',
    "g@pit_puddle: The rain left us a lake. The pump's running.",
    'g@pit_puddle: 雨给咱们留了个湖，水泵开着呢。',
    'g@pit_puddle: Der Regen hat uns einen See dagelassen. Die Pumpe läuft.',
    'g@pit_puddle: 雨が池を残していきました。ポンプを回しています。',
  ],
  ['m: Глубоко?', 'm: How deep?', 'm: 多深？', 'm: Tief?', 'm: 深いですか？'],
  [
    'g: Сапог узнал, а мы нет: сапог там.',
    "g: The boot knows. We don't. The boot's still in there.",
    'g: 雨靴知道，我们不知道，雨靴还在里头。',
    'g: Das weiß nur der Stiefel. Der ist noch drin.',
    'g: 長靴だけが知っています。まだ中にいるので。',
  ],
  [
    'm: Дно после откачки показать геодезисту. Сапог владельцу.',
    'm: Pump it out. Then show the bottom to the surveyor and the boot to its owner.',
    'm: 抽干以后，坑底给测量员看，雨靴给失主看。',
    'm: Erst abpumpen. Dann die Sohle dem Vermesser zeigen und den Stiefel dem Besitzer.',
    'm: 排水したら、底は測量士さんに、長靴は持ち主に見せてください。',
  ],

  // wx.rain
  [
    'g@rain_site: Льёт. Работаем под крышей, где она есть.',
    "g@rain_site: It's pouring. We're working under cover, where there is any.",
    'g@rain_site: 下大雨。有顶的地方继续干。',
    'g@rain_site: Es schüttet. Wir arbeiten unterm Dach, wo schon eins ist.',
    'g@rain_site: 土砂降りです。屋根のある所で作業しています。',
  ],
  [
    'm: Бетон укрыли?',
    'm: Is the concrete covered?',
    'm: 混凝土盖好了吗？',
    'm: Ist der Beton abgedeckt?',
    'm: コンクリートは覆いましたか？',
  ],
  [
    'g: Первым делом. Себя вторым, плёнки хватило почти всем.',
    'g: First thing. Then we covered ourselves. There was almost enough sheeting.',
    'g: 先盖的混凝土，再盖的人，塑料布差一点就够了。',
    'g: Zuerst ihn, dann uns. Die Folie hat fast gereicht.',
    'g: 真っ先に。次に自分たちを。シートは、ほぼ足りました。',
  ],
  [
    'm: Кому не хватило, тому чай.',
    "m: Whoever didn't get any gets tea.",
    'm: 没盖上的，一人一杯热茶。',
    'm: Wer keine abbekommen hat, bekommt Tee.',
    'm: 足りなかった人には、お茶を。',
  ],

  // wx.frost
  [
    'g: Мороз. Бетон греем, он у нас в одеяле и под током.',
    "g: It's freezing. We're heating the concrete. It has a blanket and electricity.",
    'g: 零下了。混凝土在保温，盖着被子，通着电。',
    'g: Frost. Der Beton wird beheizt, mit Decke und Strom.',
    'g: 氷点下です。コンクリートは毛布と電気で保温中です。',
  ],
  [
    'm: Температуру пишете?',
    'm: Are you logging the temperature?',
    'm: 温度记着吗？',
    'm: Wird die Temperatur aufgeschrieben?',
    'm: 温度は記録していますか？',
  ],
  [
    'g: Каждые два часа. У бетона. Про бригаду никто не спросил.',
    "g: Every two hours. The concrete's. Nobody's asked about the crew's.",
    'g: 两小时一次，记的是混凝土的。没人问过班组的。',
    'g: Alle zwei Stunden. Beim Beton. Nach der Kolonne fragt keiner.',
    'g: 2時間おきに、コンクリートの体温を。作業員のは誰も聞きません。',
  ],
  [
    'm: Спрашиваю. И отправляю им второй обогреватель.',
    "m: I'm asking. And I'm sending them a second heater.",
    'm: 我问了。再给他们送一台暖风机。',
    'm: Ich frage. Und schicke einen zweiten Heizlüfter.',
    'm: 私が聞きます。ヒーターをもう1台送りますね。',
  ],

  // wx.snow
  [
    'g@snow_site: За ночь всё замело. Стройка ещё никогда не была такой чистой.',
    'g@snow_site: It snowed all night. The site has never looked this clean.',
    'g@snow_site: 下了一夜雪。工地从来没这么干净过。',
    'g@snow_site: Die ganze Nacht Schnee. So sauber war die Baustelle noch nie.',
    'g@snow_site: 一晩で真っ白です。現場がこんなにきれいなのは初めてです。',
  ],
  [
    'm: Снимите для отчёта, пока не растаяло.',
    'm: Take a picture for the report before it melts.',
    'm: 趁没化，赶紧拍张照放进报告。',
    'm: Mach ein Foto für den Bericht, bevor es taut.',
    'm: 解ける前に、報告書用の写真を。',
  ],
  [
    'g: Снял. Теперь ищем под снегом всё остальное.',
    "g: Done. Now we're looking for everything that's under it.",
    'g: 拍了。现在开始找雪底下的东西。',
    'g: Erledigt. Jetzt suchen wir alles, was darunter liegt.',
    'g: 撮りました。今は、下に埋まったものを探しています。',
  ],
  [
    'm: Начните с бригадира.',
    'm: Start with the crew leader.',
    'm: 先找班组长。',
    'm: Fangt mit dem Vorarbeiter an.',
    'm: まず班長からお願いします。',
  ],
  [
    'b!a: На фото распознано: снег, снег, дом, снег',
    'b!a: Detected in photo: snow, snow, building, snow',
    'b!a: 照片识别结果：雪、雪、楼、雪',
    'b!a: Auf dem Foto erkannt: Schnee, Schnee, Gebäude, Schnee',
    'b!a: 写真の認識結果：雪、雪、建物、雪',
  ],

  // wx.snow_shovel
  [
    'g: Чистим снег. Половина бригады чистит, половина лепит.',
    "g: We're clearing snow. Half of the crew is shoveling. The other half is building.",
    'g: 正在扫雪。一半人在扫，一半人在堆。',
    'g: Wir räumen Schnee. Die halbe Kolonne schaufelt, die andere baut.',
    'g: 雪かき中です。作業員の半分は雪をかき、半分は雪で何か作っています。',
  ],
  ['m: Что лепит?', 'm: Building what?', 'm: 堆什么？', 'm: Was denn?', 'm: 何をですか？'],
  [
    'g: Инспектора. В каске, с папкой, смотрит с упрёком.',
    'g: An inspector. He has a hard hat, a folder and a disappointed look.',
    'g: 堆了个检查员。戴着安全帽，夹着文件夹，一脸失望。',
    'g: Einen Prüfer. Mit Helm, Mappe und vorwurfsvollem Blick.',
    'g: 検査官です。ヘルメットにファイル、がっかりした目つき。',
  ],
  [
    'm: Пусть стоит. При нём, говорят, работают лучше.',
    "m: Leave him there. People work better when he's around.",
    'm: 留着吧，有他盯着干活好。',
    'm: Lasst ihn stehen. Unter Aufsicht arbeitet es sich besser.',
    'm: そのまま立たせておきましょう。見られると仕事がはかどります。',
  ],

  // wx.heat
  [
    'g: Жара. Каска снаружи горячая, внутри прораб.',
    "g: It's hot. My hard hat could fry an egg, and my head's in it.",
    'g: 太热了。安全帽能煎鸡蛋，里面还装着我的头。',
    'g: Hitze. Auf dem Helm könnte man Eier braten, und darunter bin ich.',
    'g: 暑いです。ヘルメットで目玉焼きができそうで、中身は私です。',
  ],
  [
    'm: Воду привезли?',
    'm: Did the water arrive?',
    'm: 水送到了吗？',
    'm: Ist das Wasser da?',
    'm: 水は届きましたか？',
  ],
  [
    'g: Два раза. Первую выпили, пока разгружали.',
    'g: Twice. We drank the first load while unloading it.',
    'g: 送了两趟。第一趟边卸边喝，卸完就没了。',
    'g: Zweimal. Die erste Ladung war beim Abladen schon ausgetrunken.',
    'g: 2回。1回目は荷下ろし中に飲み干しました。',
  ],
  [
    'm: Перерыв с двенадцати до двух. Это не просьба.',
    "m: Break from noon till two. That's not a suggestion.",
    'm: 十二点到两点休息。这不是商量。',
    'm: Pause von zwölf bis zwei. Das ist keine Bitte.',
    'm: 正午から2時間は休憩です。お願いではなく、指示です。',
  ],

  // wx.fog
  [
    'g: Туман. Кран есть, крюк есть, верха крана нет.',
    "g: Fog. We have a crane and a hook, but the top of the crane's missing.",
    'g: 起雾了。塔吊在，吊钩在，塔吊上半截没了。',
    'g: Nebel. Kran da, Haken da, Oberteil vom Kran fehlt.',
    'g: 霧です。クレーンとフックはありますが、クレーンの上半分がありません。',
  ],
  ['m: А крановщица?', 'm: What about the operator?', 'm: 司机呢？', 'm: Und die Kranführerin?', 'm: 運転士さんは？'],
  [
    'g: По рации говорит, что у неё солнце.',
    "g: She says on the radio that it's sunny up there.",
    'g: 对讲机里说，她那儿出太阳了。',
    'g: Sie sagt über Funk, bei ihr scheint die Sonne.',
    'g: 無線によると、上は晴れているそうです。',
  ],
  [
    'm: Завидую. Подъёмы остановить, пусть загорает.',
    "m: I'm jealous. Stop the lifts and let her get a tan.",
    'm: 羡慕。吊装先停，让她晒会儿太阳。',
    'm: Ich bin neidisch. Hebearbeiten stoppen, sie soll sich sonnen.',
    'm: うらやましい。揚重は中止で、日光浴をどうぞ。',
  ],

  // wx.winter_masonry
  [
    'g: Кладём в мороз. Раствор тёплый, кирпич сухой, каменщики сердитые.',
    "g: We're laying bricks in the cold. Warm mortar, dry bricks, grumpy bricklayers.",
    'g: 冬天砌墙：砂浆是热的，砖是干的，瓦工是生气的。',
    'g: Wir mauern bei Frost. Mörtel warm, Ziegel trocken, Maurer grantig.',
    'g: 寒中のれんが積みです。モルタルは温かく、れんがは乾き、職人は不機嫌です。',
  ],
  [
    'm: Добавка в растворе есть?',
    'm: Is there antifreeze in the mortar?',
    'm: 砂浆加防冻剂了吗？',
    'm: Frostschutz im Mörtel?',
    'm: 防凍剤は入れましたか？',
  ],
  [
    'g: В растворе есть. Каменщики просят и себе.',
    'g: In the mortar, yes. The bricklayers are asking for some, too.',
    'g: 砂浆加了。瓦工说他们也想来点。',
    'g: Im Mörtel schon. Die Maurer hätten auch gern welchen.',
    'g: モルタルには。職人さんたちも欲しがっています。',
  ],
  [
    'm: Им горячий чай. По проекту.',
    "m: They get hot tea. It's in the specifications.",
    'm: 给他们热茶，图纸上写着的。',
    'm: Für sie heißen Tee. Steht so in der Planung.',
    'm: 職人さんには熱いお茶を。仕様書どおりに。',
  ],

  // wx.wind
  [
    'g: Ветер. Кран поставили на флюгер, он смотрит, куда дует.',
    "g: Too windy. The crane's off duty and working as a weather vane.",
    'g: 风大。塔吊停了，改当风向标。',
    'g: Sturm. Der Kran hat frei und arbeitet als Wetterfahne.',
    'g: 強風です。クレーンは休止して、風見鶏になっています。',
  ],
  ['m: Надолго?', 'm: For how long?', 'm: 要停多久？', 'm: Wie lange?', 'm: いつまでですか？'],
  [
    'g: Крановщица довязывает второй носок. Значит, до обеда.',
    "g: The operator's on her second sock. So till lunch.",
    'g: 司机毛袜织到第二只了，估计到中午。',
    'g: Die Kranführerin strickt an der zweiten Socke. Also bis Mittag.',
    'g: 運転士さんは靴下のもう片方を編み終えるところです。昼までですね。',
  ],
  [
    'm: Тогда пока вяжем арматуру. Все вяжут.',
    'm: Then we tie rebar. Everybody knits today.',
    'm: 那咱们绑钢筋。今天都干针线活。',
    'm: Dann flechten wir Stahl. Heute stricken alle.',
    'm: では、こちらは鉄筋を編みましょう。今日は全員、編み物です。',
  ],

  // wx.ice
  [
    'g: У подъезда каток. Посыпали песком, но двое успели прокатиться.',
    "g: There's an ice rink at the entrance. We put sand on it, but two people had already performed.",
    'g: 单元门口成溜冰场了。撒了沙，可已经有两位表演完了。',
    'g: Vor dem Eingang ist eine Eisbahn. Jetzt liegt Sand drauf, zwei Küren gab es vorher.',
    'g: 玄関前がスケートリンクです。砂をまく前に、2人が演技を終えました。',
  ],
  ['m: Целы?', 'm: Are they all right?', 'm: 人没事吧？', 'm: Heil geblieben?', 'm: けがは？'],
  [
    'g: Целы. Технадзор получил 5,8 за артистизм.',
    "g: They're fine. The inspector got a 5.8 for artistic impression.",
    'g: 没事。监理的艺术表现分拿了5.8。',
    'g: Ja. Der Mann von der Aufsicht bekam 5,8 für den Ausdruck.',
    'g: 無事です。監理さんは芸術点5.8でした。',
  ],
  [
    'm: Песок каждое утро. Чемпионат окончен.',
    'm: Sand every morning. The championships are over.',
    'm: 每天早上撒沙，比赛到此结束。',
    'm: Jeden Morgen streuen. Die Meisterschaft ist beendet.',
    'm: 砂は毎朝まいてください。大会は終了です。',
  ],

  // wx.dust
  [
    'g: Пыльно. Соседка прислала фото белья и вопрос.',
    "g: It's dusty. The neighbor sent us a picture of her laundry and one question.",
    'g: 灰太大。对面邻居发来一张晾衣服的照片，外加一个问号。',
    'g: Es staubt. Die Nachbarin schickt ein Foto ihrer Wäsche und eine Frage.',
    'g: ほこりがひどいです。近所の方から、洗濯物の写真と質問が1つ届きました。',
  ],
  ['m: Какой вопрос?', 'm: What question?', 'm: 问什么？', 'm: Welche Frage?', 'm: どんな質問ですか？'],
  [
    'g: «Это у вас цвет такой модный?»',
    'g: "Is this color in fashion?"',
    'g: “今年流行这个颜色？”',
    'g: „Ist die Farbe gerade modern?“',
    'g: 「この色、流行りなんですか？」',
  ],
  [
    'm: Поливайте дорогу дважды в день. Соседке извинения и химчистку.',
    'm: Water the road twice a day. And we owe her an apology and a dry cleaner.',
    'm: 路面每天洒两遍水。给邻居道歉，干洗费咱们出。',
    'm: Die Straße zweimal täglich wässern. Für die Nachbarin Entschuldigung und Reinigung.',
    'm: 道路の散水を1日2回。ご近所にはおわびとクリーニング代を。',
  ],

  // wx.forecast
  [
    'g: Прогноз обещал сухо. Стою под дождём, читаю прогноз.',
    "g: The forecast said dry. I'm standing in the rain, reading it again.",
    'g: 预报说没雨。我正站在雨里看预报。',
    'g: Laut Vorhersage trocken. Ich stehe im Regen und lese sie noch mal.',
    'g: 予報は晴れでした。雨の中で予報を読み返しています。',
  ],
  [
    'm: Может, он про завтра?',
    "m: Maybe it's for tomorrow?",
    'm: 会不会说的是明天？',
    'm: Vielleicht gilt sie für morgen?',
    'm: 明日の予報なのでは？',
  ],
  [
    'g: Про завтра там дождь. Значит, выйдем загорать.',
    "g: Tomorrow it says rain. So we'll bring sunscreen.",
    'g: 明天写的有雨，那我们带防晒霜。',
    'g: Für morgen steht da Regen. Also Sonnencreme.',
    'g: 明日は雨だそうです。日焼け止めを持って行きます。',
  ],
  [
    'm: Логично. Материалы всё равно укройте.',
    'm: Makes sense. Cover the materials anyway.',
    'm: 有道理。材料还是盖上。',
    'm: Logisch. Das Material trotzdem abdecken.',
    'm: 筋は通っています。それでも資材は覆ってください。',
  ],

  // wx.dawn_pour
  [
    'g: Днём бетон схватывается в лотке, льём на рассвете.',
    "g: In this heat, concrete sets in the chute. We're pouring at dawn.",
    'g: 白天混凝土在溜槽里就凝了，现在都赶在天亮时浇。',
    'g: Tagsüber bindet der Beton schon in der Rutsche ab. Wir betonieren im Morgengrauen.',
    'g: この暑さだとコンクリートがシュートの中で固まるので、夜明けに打っています。',
  ],
  [
    'm: Как настроение?',
    "m: How's the mood?",
    'm: 大伙儿情绪怎么样？',
    'm: Wie ist die Stimmung?',
    'm: みんなの様子は？',
  ],
  [
    'g: Красиво. Птицы поют, вибратор подпевает.',
    'g: Beautiful. The birds sing and the concrete pump hums along.',
    'g: 挺美的。鸟在唱歌，振捣棒在伴奏。',
    'g: Schön. Die Vögel singen, der Rüttler brummt mit.',
    'g: 上々です。鳥が歌い、バイブレーターが合わせています。',
  ],
  [
    'm: Плиту потом поливайте. Птиц не надо.',
    'm: Keep the slab wet afterward. Not the birds.',
    'm: 浇完给楼板洒水，鸟就不用了。',
    'm: Die Platte danach feucht halten. Die Vögel nicht.',
    'm: 打った後はスラブに散水を。鳥には結構です。',
  ],
);
