/*
 * Builds a list of short chat exchanges about building work being held up, in five languages, and
 * exports what rows makes of it. Each array is one message, given in Russian, English, Chinese,
 * German and Japanese in that order, and the messages from one delay.* comment to the next form
 * one exchange. Position alone carries this structure, since rows gets a flat run of arrays and
 * the delay.* names are comments that don't exist at run time. The call runs once, when the module
 * is first loaded, and its importers share that one result.
 */
import { rows } from './row.ts';

/**
 * Within an exchange the messages marked g and m take turns, and the last word goes to m. The
 * lengths differ, so nothing here supports cutting the list into equal pieces: delay.plant has 4
 * messages, delay.crane 6 and delay.design 5, which makes 39 over the nine exchanges. delay.design
 * is also the one that m opens; the others start with g. Adding or removing a message shifts the
 * position of the messages after it, and swapping two breaks the conversation even though the code
 * still compiles.
 */
export default rows(
  // delay.plant
  [
    'g: Бетонный завод встал. У них сломался человек, который всё чинит.',
    "g: The concrete plant's down. The man who fixes everything is out sick.",
    'g: 搅拌站停了。他们那个什么都会修的人病了。',
    'g: Das Betonwerk steht still. Der Mann, der dort alles repariert, ist krank.',
    'g: 生コン工場が止まりました。何でも直せる人が病欠だそうです。',
  ],
  [
    'm: А запасной завод?',
    'm: What about our backup plant?',
    'm: 备用的搅拌站呢？',
    'm: Und das Ersatzwerk?',
    'm: 予備の工場は？',
  ],
  [
    'g: Звоню. У них тот же человек.',
    'g: I called. They use the same man.',
    'g: 打过了，他们也靠这个人。',
    'g: Angerufen. Die haben denselben Mann.',
    'g: 電話したら、同じ人が直しているそうです。',
  ],
  [
    'm: Отправьте ему апельсины. Заливку на завтра.',
    "m: Send him oranges. We'll pour tomorrow.",
    'm: 给他送点水果。浇筑改明天。',
    'm: Schickt ihm Orangen. Betoniert wird morgen.',
    'm: その人に果物を届けてください。打設は明日に。',
  ],

  // delay.crane
  [
    'g: Кран встал. Гидравлика ни при чём, он просто обиделся.',
    "g: The crane stopped. There's nothing wrong with it. I think it's offended.",
    'g: 塔吊不动了。查不出毛病，我看是闹情绪。',
    'g: Der Kran steht still. Technisch fehlt ihm nichts, er ist beleidigt.',
    'g: クレーンが止まりました。異常はないので、すねているようです。',
  ],
  [
    'm: Что говорит механик?',
    'm: What does the mechanic say?',
    'm: 机修怎么说？',
    'm: Was sagt der Mechaniker?',
    'm: 整備士さんは何と？',
  ],
  [
    'g: Говорит: «Датчик». Потом говорит ещё, но это не для чата.',
    'g: "It\'s the sensor." Then he said some other things that don\'t belong in this chat.',
    'g: 说：“传感器。”后面还说了几句，不适合发群里。',
    'g: „Der Sensor.“ Danach noch mehr, aber das gehört nicht in den Chat.',
    'g: 「センサーです」と。続きもありましたが、チャットには書けません。',
  ],
  [
    'm: Датчик заказан. Остальное пусть скажет датчику.',
    "m: The sensor's on order. He can tell it the rest in person.",
    'm: 传感器已经订了，剩下的话让他当面跟传感器说。',
    'm: Der Sensor ist bestellt. Den Rest kann er ihm persönlich sagen.',
    'm: センサーは注文しました。続きはセンサーに直接どうぞ。',
  ],
  [
    'g: Выключил, подождал, включил. Кран поехал. Взял как за полдня.',
    "g: He turned it off, waited and turned it on again. It works. He's billing half a day.",
    'g: 关机，等了会儿，开机，好了。收了半天的工钱。',
    'g: Aus, gewartet, an. Der Kran läuft. Der Mechaniker berechnet dafür einen halben Tag.',
    'g: 電源を切って、待って、入れたら動きました。半日分の請求です。',
  ],
  [
    'm: Запомните этот приём. Он работает и с совещаниями.',
    'm: Remember that trick. It works on meetings, too.',
    'm: 这招记下来，开会也管用。',
    'm: Merkt euch den Trick. Er hilft auch bei Besprechungen.',
    'm: その技は覚えておきましょう。会議にも効きます。',
  ],

  // delay.design
  [
    'm: Проектировщик прислал изменение. Труба переезжает на ладонь влево.',
    "m: The designer sent a change. That pipe moves a hand's width to the left.",
    'm: 设计方发来变更，那根管子往左挪一掌宽。',
    'm: Der Planer schickt eine Änderung. Das Rohr rückt eine Handbreit nach links.',
    'm: 設計変更が来ました。配管が手のひら1つ分、左へ動きます。',
  ],
  [
    'g: Она уже стоит.',
    "g: It's already in.",
    'g: 管子已经装上了。',
    'g: Das ist schon drin.',
    'g: もう付いています。',
  ],
  ['m: И где же?', 'm: So where is it?', 'm: 装哪儿了？', 'm: Und wo genau?', 'm: どこにですか？'],
  [
    'g: На ладонь левее. Сварщик левша, ошибся удачно.',
    "g: A hand's width to the left. Our welder made a lucky mistake.",
    'g: 正好偏左一掌宽。焊工装错了，错对了。',
    'g: Eine Handbreit weiter links. Der Schweißer hat sich genau richtig geirrt.',
    'g: 手のひら1つ分、左です。溶接工が、うまいこと間違えました。',
  ],
  [
    'm: Никому ни слова. Особенно сварщику.',
    'm: Not a word to anyone. Especially not to him.',
    'm: 谁都别说，尤其别告诉焊工。',
    'm: Kein Wort. Vor allem nicht zum Schweißer.',
    'm: 誰にも内緒で。特に本人には。',
  ],

  // delay.windows
  [
    'g: Окна для лестницы задерживаются. Дует так, что у бригадира развевается каска.',
    "g: The stairwell windows are late. There's such a draft that the crew leader's hard hat is flapping.",
    'g: 楼梯间的窗户晚到。那风大得，班组长的安全帽都飘起来了。',
    'g: Die Fenster fürs Treppenhaus verspäten sich. Es zieht so, dass dem Vorarbeiter der Helm flattert.',
    'g: 階段室の窓が遅れています。すき間風で、班長のヘルメットがはためいています。',
  ],
  [
    'm: Когда обещают?',
    "m: When do they say they'll be here?",
    'm: 他们说什么时候到？',
    'm: Wann sollen sie kommen?',
    'm: いつ届く約束ですか？',
  ],
  [
    'g: Через {nd}. Завод сказал «максимум», и я услышал, как он улыбнулся.',
    'g: In {nd}, "at most." I could hear them smiling.',
    'g: {nd}后。厂里说“最多”，我听出他们在笑。',
    'g: Noch {nd}, „höchstens“. Ich konnte das Grinsen hören.',
    'g: あと{nd}。「遅くとも」と言いながら、笑っている声でした。',
  ],
  [
    'm: Затяните проёмы плёнкой. Каске завяжите ремешок.',
    'm: Cover the openings with plastic. And fasten that chin strap.',
    'm: 洞口先拿塑料布封上，帽带系好。',
    'm: Öffnungen mit Folie schließen. Und den Kinnriemen festziehen.',
    'm: 開口はシートでふさいでください。あごひもも締めて。',
  ],

  // delay.excavator
  [
    'g@pit_excavator: Экскаватор сломался. Стоит красиво, но молча.',
    "g@pit_excavator: The excavator broke down. It looks good. It just doesn't do anything.",
    'g@pit_excavator: 挖掘机坏了。造型不错，就是不动。',
    'g@pit_excavator: Der Bagger ist kaputt. Sieht gut aus, sagt aber nichts.',
    'g@pit_excavator: ショベルが故障しました。姿は立派ですが、無言です。',
  ],
  ['m: Что с ним?', "m: What's wrong with it?", 'm: 什么毛病？', 'm: Was hat er?', 'm: どこが悪いんですか？'],
  [
    'g: Лопнул шланг. Экскаваторщик держал машину за ковш, пока не приехал сервис.',
    'g: A hose burst. The operator held its bucket until the mechanic came.',
    'g: 油管爆了。司机一直握着铲斗，陪到修理工来。',
    'g: Ein Schlauch ist geplatzt. Der Fahrer hielt dem Bagger die Schaufel, bis der Service kam.',
    'g: ホースが破れました。修理が来るまで、運転手がバケットを握っていました。',
  ],
  [
    'm: Пожелайте обоим скорейшего выздоровления. Копаем вторым.',
    "m: Tell them both to get well soon. We'll dig with the other one.",
    'm: 祝他俩早日康复。先用另一台挖。',
    'm: Gute Besserung an beide. Wir graben mit dem zweiten weiter.',
    'm: お二人とも、お大事に。掘るのは2台目で続けましょう。',
  ],

  // delay.power
  [
    'g: Отключили электричество. Сидим, разговариваем. Оказалось, хорошие люди.',
    "g: The power's out. We're sitting here talking. These are actually nice people.",
    'g: 停电了。大家坐着聊天，聊下来发现都是好人。',
    'g: Stromausfall. Wir sitzen da und reden. Eigentlich nette Leute.',
    'g: 停電です。座っておしゃべりしています。話してみると、いい人たちでした。',
  ],
  ['m: Генератор?', 'm: And the generator?', 'm: 发电机呢？', 'm: Und der Generator?', 'm: 発電機は？'],
  [
    'g: Заводим. Он тоже хотел поговорить.',
    "g: We're starting it. It wanted to talk, too.",
    'g: 正在打火，它也想聊两句。',
    'g: Wird gerade angeworfen. Er wollte auch erst reden.',
    'g: 始動中です。発電機も話に加わりたかったようで。',
  ],
  [
    'm: Через десять минут беседу прошу закончить.',
    'm: Please finish your conversation in ten minutes.',
    'm: 十分钟后聊天结束。',
    'm: Das Gespräch endet bitte in zehn Minuten.',
    'm: 歓談はあと10分でお願いします。',
  ],

  // delay.pump
  [
    'g@pump: Насос забился посреди заливки. Прочистили, льём дальше.',
    "g@pump: The pump clogged in the middle of the pour. We cleared it, and it's running.",
    'g@pump: 浇到一半泵堵了。通开了，接着浇。',
    'g@pump: Die Pumpe war mitten im Betonieren verstopft. Ist frei, läuft weiter.',
    'g@pump: 打設の途中でポンプが詰まりました。もう通って、再開しています。',
  ],
  ['m: Что было внутри?', 'm: What was in it?', 'm: 里面是什么？', 'm: Was war drin?', 'm: 何が詰まっていたんですか？'],
  [
    'g: Рукавица. Левая.',
    'g: A glove. The left one.',
    'g: 一只手套，左手的。',
    'g: Ein Handschuh. Ein linker.',
    'g: 手袋です。左手の。',
  ],
  [
    'm: Найдите, у кого осталась правая. Поговорю с ней.',
    "m: Find out who has the right one. I'd like to shake that hand.",
    'm: 看谁手里剩一只右手的，我去跟他握个手。',
    'm: Findet raus, wer noch den rechten hat. Dem möchte ich die Hand schütteln.',
    'm: 右の手袋だけ持っている人を探してください。握手したいので。',
  ],

  // delay.cradle
  [
    'g@cradle: Люлька остановилась между этажами. Люди целы, настроение среднее.',
    "g@cradle: The swing stage stopped between two floors. Everybody's fine and mildly annoyed.",
    'g@cradle: 吊篮卡在两层中间了。人没事，心情一般。',
    'g@cradle: Die Gondel steckt zwischen zwei Geschossen. Allen geht es gut, die Stimmung ist mittel.',
    'g@cradle: ゴンドラが階と階の間で止まりました。全員無事、機嫌は普通です。',
  ],
  [
    'm: Снимаете?',
    'm: Are you getting them down?',
    'm: 在往下接吗？',
    'm: Holt ihr sie runter?',
    'm: 救出していますか？',
  ],
  [
    'g: Уже. Им из окна передали чай, теперь не торопятся.',
    "g: We are. Somebody handed them tea through a window, and now they're in no hurry.",
    'g: 在接。有人从窗口递了茶，他们现在不着急了。',
    'g: Ja. Jemand hat ihnen Tee durchs Fenster gereicht. Jetzt haben sie es nicht mehr eilig.',
    'g: しています。窓からお茶を渡したら、急がなくなりました。',
  ],
  [
    'm: Чай допить внизу. Люльку проверить до вечера.',
    'm: They can finish it on the ground. Get that swing stage checked today.',
    'm: 茶下来喝。吊篮今天就检修。',
    'm: Ausgetrunken wird unten. Die Gondel heute noch prüfen.',
    'm: お茶の続きは下で。ゴンドラは今日中に点検を。',
  ],

  // delay.kerb
  [
    'g: Бордюр привезли, но он от другого двора. Закруглён не туда.',
    "g: The curbstones arrived, but they're for somebody else's yard. They curve the wrong way.",
    'g: 路缘石到了，可那是别家院子的，弧度是反的。',
    'g: Die Bordsteine sind da, aber für einen anderen Hof. Sie biegen sich falsch herum.',
    'g: 縁石が届きましたが、よその庭用でした。カーブが逆です。',
  ],
  ['m: Может, перевернуть?', 'm: Could you turn them over?', 'm: 翻个面行吗？', 'm: Umdrehen?', 'm: 裏返したら？'],
  [
    'g: Пробовали. Тогда двор выходит на проспект.',
    'g: We tried. Then the courtyard ends up on the avenue.',
    'g: 试过，那样院子就修到马路上去了。',
    'g: Probiert. Dann endet der Hof auf der Hauptstraße.',
    'g: 試しました。庭が大通りに出てしまいます。',
  ],
  [
    'm: Меняем. Двор оставляем себе.',
    "m: Exchange them. We're keeping the courtyard.",
    'm: 换货。院子咱们自己留着。',
    'm: Umtauschen. Den Hof behalten wir.',
    'm: 交換しましょう。庭はうちのものです。',
  ],
);
