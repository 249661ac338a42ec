/*
 * Supplies short chat exchanges about a building crew in Russian, English, Chinese, German and
 * Japanese, and exports what `rows` makes of them. One array is one message, and the position
 * inside it decides the language. The messages go in as a single flat argument list: the `crew.*`
 * headings are comments, so no key reaches `rows`, and only the order of the arguments keeps an
 * exchange together. The text before the first colon is a tag that stays the same in all five
 * strings, while the words after it are translated. The call runs once, when the module is first
 * loaded.
 */
import { rows } from './row.ts';

/**
 * Keep five strings per row: dropping the Chinese one would move German into third place and
 * Japanese into fourth. A tag such as `g@cradle` must match across its row, and the `@` part
 * appears just on the opening message of an exchange. Replies answer the row above, so move or
 * edit them together. `crew.welder` has six rows because "With what?" is followed by two
 * alternative pairs, soup then cook, and money then silence. The `b!` rows close their exchanges
 * and carry no final full stop. Jokes are adapted, not literal: the soup is borscht in Russian and
 * curry in Japanese, so differing nouns are no mismatch.
 */
export default rows(
  // crew.sick
  [
    'g: Половина бригады чихает. Вторая половина говорит «будь здоров».',
    'g: Half of the crew is sneezing. The other half is saying "bless you."',
    'g: 班组一半人打喷嚏，另一半忙着递纸巾。',
    'g: Die halbe Kolonne niest. Die andere sagt „Gesundheit“.',
    'g: 作業員の半分がくしゃみ、残り半分が「お大事に」と言っています。',
  ],
  [
    'm: Кто-то вообще работает?',
    'm: Is anybody working?',
    'm: 有人干活吗？',
    'm: Arbeitet auch jemand?',
    'm: 誰か働いていますか？',
  ],
  [
    'g: Кран. У него нет носа.',
    "g: The crane. It doesn't have a nose.",
    'g: 塔吊。它没鼻子。',
    'g: Der Kran. Der hat keine Nase.',
    'g: クレーンが。鼻がないので。',
  ],
  [
    'm: Больных домой с оплатой. Крану привет.',
    'm: Send the sick ones home, with pay. Say hi to the crane.',
    'm: 病号带薪回家。替我问塔吊好。',
    'm: Kranke nach Hause, mit Lohn. Gruß an den Kran.',
    'm: 具合の悪い人は有給で帰してください。クレーンによろしく。',
  ],

  // crew.new_foreman
  [
    'g: У нас новый мастер участка. Молодой, вежливый, с планшетом.',
    'g: We have a new section foreman. Young, polite, with a tablet.',
    'g: 来了个新工段长，年轻，有礼貌，拿着平板。',
    'g: Wir haben einen neuen Werkpolier. Jung, höflich, mit Tablet.',
    'g: 新しい工区長が来ました。若くて、礼儀正しくて、タブレット持ちです。',
  ],
  [
    'm: Как бригада?',
    "m: How's the crew taking it?",
    'm: 班组反应怎么样？',
    'm: Wie nimmt es die Kolonne?',
    'm: みんなの反応は？',
  ],
  [
    'g: Сначала отправили его за ведром компрессии. Он заказал, завтра привезут.',
    "g: They sent him for a bucket of compression. He ordered one. It's coming tomorrow.",
    'g: 一来就逗他，让他去领一桶气压。他下了单，明天到货。',
    'g: Sie schickten ihn ein Kilo Augenmaß holen. Er hat es bestellt. Kommt morgen.',
    'g: 「気合を1缶もらってこい」とからかったら、注文しました。明日届くそうです。',
  ],
  [
    'm: Этого не отпускать.',
    "m: Don't ever let him go.",
    'm: 这人千万留住。',
    'm: Den behalten wir.',
    'm: その人は手放さないでください。',
  ],

  // crew.night_shift
  [
    'g@night_site: Ночная смена. Тихо, светло, никто не звонит.',
    "g@night_site: Night shift. It's quiet, the lights are on, and nobody calls.",
    'g@night_site: 夜班。又安静又亮，没人打电话。',
    'g@night_site: Nachtschicht. Ruhig, hell, und keiner ruft an.',
    'g@night_site: 夜勤です。静かで明るくて、誰も電話してきません。',
  ],
  [
    'm: Я вот пишу.',
    "m: I'm texting you.",
    'm: 我这不正给你发消息嘛。',
    'm: Ich schreibe gerade.',
    'm: 私が今、書いています。',
  ],
  [
    'g: Вы не считаетесь, вы тоже не спите.',
    "g: You don't count. You're awake, too.",
    'g: 你不算，你也没睡。',
    'g: Du zählst nicht. Du schläfst ja auch nicht.',
    'g: 数に入りません。同じ、眠れない仲間なので。',
  ],
  [
    'm: Шумное до одиннадцати. Соседи спят и хотят продолжать.',
    'm: No noise after eleven. The neighbors are asleep and would like to stay that way.',
    'm: 十一点以后别弄出响动。邻居睡着了，还想接着睡。',
    'm: Nichts Lautes nach elf. Die Nachbarn schlafen und möchten dabei bleiben.',
    'm: 騒音は11時まで。ご近所は眠っていて、そのままでいたいそうです。',
  ],

  // crew.welder
  [
    'g: Сварщика переманили на соседнюю стройку.',
    'g: The site next door poached our welder.',
    'g: 咱们的焊工被隔壁工地挖走了。',
    'g: Die Nachbarbaustelle hat unseren Schweißer abgeworben.',
    'g: 隣の現場に溶接工を引き抜かれました。',
  ],
  ['m: Чем?', 'm: With what?', 'm: 拿什么挖的？', 'm: Womit?', 'm: 何で釣られたんですか？'],
  [
    'g: Борщом. У них повариха.',
    'g: With soup. They have a real cook.',
    'g: 红烧肉。他们有个好厨子。',
    'g: Mit Gulasch. Die haben eine richtige Köchin.',
    'g: カレーです。向こうには料理人がいるそうで。',
  ],
  [
    'm: Узнайте, не хочет ли повариха к нам. Сварщик придёт сам.',
    'm: Ask the cook if she wants to work for us. The welder will follow.',
    'm: 去问问厨子愿不愿意来，焊工自己会跟着。',
    'm: Frag die Köchin, ob sie zu uns will. Der Schweißer kommt dann von selbst.',
    'm: 料理人さんを誘ってみてください。溶接工はついてきます。',
  ],
  [
    'g: Деньгами. Но вечером он вернулся: там весь день играет шансон.',
    'g: Money. But he was back by evening. They play country music all day over there.',
    'g: 高工资。可晚上他又回来了：那边从早到晚放广场舞曲。',
    'g: Mit Geld. Abends war er wieder da: Dort läuft den ganzen Tag Schlager.',
    'g: お金です。でも夕方には戻りました。向こうは一日中、演歌だそうで。',
  ],
  [
    'm: Тишину внести в соцпакет.',
    'm: Add silence to the benefits package.',
    'm: 把“安静”写进咱们的福利待遇。',
    'm: Ruhe kommt ab sofort in den Arbeitsvertrag.',
    'm: 「静けさ」を福利厚生に加えましょう。',
  ],

  // crew.climbers
  [
    'g@cradle: Фасадчики наверху. Один машет вам.',
    "g@cradle: The facade crew's up there. One of them is waving at you.",
    'g@cradle: 外墙工在上面，有一位在跟你招手。',
    'g@cradle: Die Fassadenleute sind oben. Einer winkt dir.',
    'g@cradle: 外装の班が上にいます。一人がそちらに手を振っています。',
  ],
  [
    'm: Приятно. Помашите в ответ.',
    "m: That's nice. Wave back for me.",
    'm: 真热情。替我挥回去。',
    'm: Nett. Wink zurück.',
    'm: うれしいです。振り返してあげてください。',
  ],
  [
    'g: Помахал. Оказалось, он просил шуруповёрт.',
    'g: I did. Turns out he wanted his drill.',
    'g: 挥了。原来他是要电钻。',
    'g: Habe ich. Er wollte nur den Akkuschrauber.',
    'g: 振りました。電動ドライバーが欲しかったようです。',
  ],
  [
    'm: Купите им рацию. Дружелюбие оставьте.',
    'm: Get them a radio. Keep the friendliness.',
    'm: 给他们配个对讲机，热情照旧。',
    'm: Kauft ihnen ein Funkgerät. Gewinkt wird trotzdem.',
    'm: 無線機を渡してください。手は振り続けましょう。',
  ],

  // crew.trainee
  [
    'g: Прислали практиканта. Спросил, где у нас кнопка «отменить».',
    'g: They sent us an intern. He asked where the undo button is.',
    'g: 来了个实习生，问咱们这儿撤销键在哪儿。',
    'g: Wir haben einen Praktikanten. Er fragt, wo hier „Rückgängig“ ist.',
    'g: 実習生が来ました。「元に戻す」ボタンはどこかと聞かれました。',
  ],
  [
    'm: И что вы ответили?',
    'm: What did you tell him?',
    'm: 你怎么说的？',
    'm: Und was hast du gesagt?',
    'm: 何と答えましたか？',
  ],
  [
    'g: Показал отбойный молоток.',
    'g: I showed him the jackhammer.',
    'g: 我指了指风镐。',
    'g: Ich habe ihm den Presslufthammer gezeigt.',
    'g: 削岩機を見せました。',
  ],
  [
    'm: Педагогично. Пусть сначала освоит «сохранить».',
    'm: Very educational. Have him learn "save" first.',
    'm: 教得好。先让他学会“保存”。',
    'm: Pädagogisch wertvoll. Er soll aber mit „Speichern“ anfangen.',
    'm: 名指導です。まずは「保存」から教えてあげてください。',
  ],

  // crew.photo
  [
    'g@brigade: Бригада в полном составе. Попросили сфотографировать, пока чистые.',
    "g@brigade: The whole crew. They asked for a picture while they're still clean.",
    'g@brigade: 全班组合影。他们说趁还干净，赶紧照一张。',
    'g@brigade: Die ganze Kolonne. Sie wollten ein Foto, solange sie sauber sind.',
    'g@brigade: 全員集合です。きれいなうちに撮ってほしいと言われまして。',
  ],
  ['m: Хорошие лица.', 'm: Good faces.', 'm: 精神面貌不错。', 'm: Gute Gesichter.', 'm: いい顔ですね。'],
  [
    'g: Лиц не видно, каски на глазах. Но они улыбаются.',
    "g: You can't see their faces because of the hats. But they're smiling.",
    'g: 脸都让安全帽挡住了，不过他们是认真笑了的。',
    'g: Die sieht man gar nicht, wegen der Helme. Aber sie haben gelächelt.',
    'g: 顔はヘルメットで見えませんが、笑ってはいます。',
  ],
  [
    'm: Распечатаем и повесим в офисе. Подпишем, кто есть кто.',
    "m: We'll print it and hang it in the office, with names.",
    'm: 打印出来挂办公室，把名字写上。',
    'm: Das drucken wir fürs Büro. Mit Namen drunter.',
    'm: 印刷してオフィスに飾ります。名前入りで。',
  ],
  [
    'b!a: На фото распознаны каски. Люди не найдены',
    'b!a: Hard hats detected in photo. No people found',
    'b!a: 照片中识别到安全帽，未发现人员',
    'b!a: Helme auf dem Foto erkannt. Personen nicht gefunden',
    'b!a: 写真にヘルメットを検出しました。人物は見つかりません',
  ],

  // crew.lunch
  [
    'g: Обед передвинули на полчаса. Так вышло по графику бетона.',
    'g: We moved lunch back by half an hour. The concrete schedule says so.',
    'g: 午饭推迟半小时，浇混凝土正好排在那会儿。',
    'g: Mittag ist eine halbe Stunde später. Wegen dem Beton.',
    'g: コンクリートの都合で、昼休みを30分ずらしました。',
  ],
  [
    'm: Бригада не против?',
    'm: Is the crew all right with that?',
    'm: 班组没意见？',
    'm: Ist die Kolonne einverstanden?',
    'm: みんな納得していますか？',
  ],
  [
    'g: Против. Смотрят на меня как на последний пирожок.',
    "g: No. They're looking at me like I'm the last sandwich.",
    'g: 有意见，看我的眼神像看最后一个包子。',
    'g: Nein. Sie sehen mich an wie das letzte Schnitzel.',
    'g: いいえ。最後のおにぎりを見る目で見られています。',
  ],
  [
    'm: Отойдите от кухни и не бегите.',
    'm: Back away from the kitchen, slowly.',
    'm: 慢慢退出食堂，别跑。',
    'm: Langsam rückwärts aus der Kantine gehen. Nicht rennen.',
    'm: ゆっくり後ずさりして、食堂を離れてください。',
  ],
  [
    'b!c: Бригада покинула чат',
    'b!c: The crew has left the chat',
    'b!c: 班组已退出群聊',
    'b!c: Die Kolonne hat den Chat verlassen',
    'b!c: 作業班がチャットを退出しました',
  ],

  // crew.cleaners
  [
    'g: Клининг зашёл в подъезд. Бригадиру велели снять ботинки.',
    'g: The cleaners are in the lobby. They made the crew leader take his boots off.',
    'g: 保洁进场了，让班组长把鞋脱了。',
    'g: Die Reinigung ist im Treppenhaus. Der Vorarbeiter musste die Stiefel ausziehen.',
    'g: 清掃の方々が入りました。班長は靴を脱がされました。',
  ],
  ['m: Снял?', 'm: Did he?', 'm: 脱了吗？', 'm: Hat er?', 'm: 脱いだんですか？'],
  [
    'g: Снял и извинился. Двадцать лет на стройке, первый раз вижу.',
    "g: He did, and he apologized. Twenty years in this business, and I'd never seen that.",
    'g: 脱了，还道了歉。干工地二十年，头一回见。',
    'g: Ja, und sich entschuldigt. Zwanzig Jahre Bau, das sehe ich zum ersten Mal.',
    'g: 脱いで、謝っていました。この道20年で初めて見ました。',
  ],
  [
    'm: Вот клинингу и надо поручить технику безопасности.',
    'm: They should be running site safety.',
    'm: 安全生产也该归她们管。',
    'm: Die sollten die Arbeitssicherheit übernehmen.',
    'm: 安全管理も任せたいくらいです。',
  ],

  // crew.helmet
  [
    'g@helmet: Чья каска? Лежит второй день на чертежах.',
    "g@helmet: Whose hard hat is this? It's been on the drawings for two days.",
    'g@helmet: 谁的安全帽？在图纸上放两天了。',
    'g@helmet: Wem gehört der Helm? Liegt seit zwei Tagen auf den Plänen.',
    'g@helmet: 誰のヘルメットですか？図面の上に2日置きっぱなしです。',
  ],
  [
    'm: Моя. Не трогайте, под ней важное место.',
    "m: Mine. Leave it there. It's marking something important.",
    'm: 我的。别动，底下压着重要的地方。',
    'm: Meiner. Liegen lassen, er markiert eine wichtige Stelle.',
    'm: 私のです。大事な箇所の目印なので、そのままで。',
  ],
  ['g: Какое?', 'g: What?', 'g: 什么地方？', 'g: Welche?', 'g: どんな箇所ですか？'],
  [
    'm: Не помню. Но важное.',
    "m: I forget. But it's important.",
    'm: 忘了，反正很重要。',
    'm: Weiß ich nicht mehr. Aber wichtig.',
    'm: 忘れました。でも大事です。',
  ],

  // crew.drivers
  [
    'g: Экскаваторщик и водитель самосвала поспорили, кто главнее.',
    "g: The excavator operator and the truck driver are arguing about who's more important.",
    'g: 挖掘机司机和渣土车司机在争谁更重要。',
    'g: Baggerfahrer und Lkw-Fahrer streiten, wer wichtiger ist.',
    'g: ショベルの運転手とダンプの運転手が、どちらが偉いかでもめています。',
  ],
  ['m: Кто побеждает?', "m: Who's winning?", 'm: 谁赢了？', 'm: Wer gewinnt?', 'm: どちらが優勢ですか？'],
  [
    'g: Заправщик. Он молчит и уезжает.',
    'g: The fuel guy. He just smiled and drove off.',
    'g: 加油的。他笑了笑，把车开走了。',
    'g: Der Mann mit dem Diesel. Er lächelte und fuhr weg.',
    'g: 給油係です。黙って微笑み、去って行きました。',
  ],
  [
    'm: Догоните его, пока спор не стал теоретическим.',
    'm: Catch him before the argument becomes academic.',
    'm: 快追回来，不然他俩只能纸上谈兵了。',
    'm: Fangt ihn ein, sonst bleibt es bei der Theorie.',
    'm: 追いかけてください。議論が机上の空論になる前に。',
  ],
);
