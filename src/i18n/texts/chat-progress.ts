/*
 * Supplies the chat dialogues about construction progress and scheduling as one flat list of
 * message templates passed to `rows`, whose result is the default export. Each inner array is a
 * single message written five times, in the order Russian, English, Chinese, German, Japanese.
 * Messages follow one another in conversation order, and a dialogue is marked off only by the
 * `prog.` or `ksp.` comment above its first message, so the data itself carries no key or
 * boundary. Text before the first colon is a prefix such as `m`, `g`, `g@paving` or `b!a`, and
 * names in braces are slots for values that are not set here.
 */
import { rows } from './row.ts';

/**
 * Keep the prefix and the brace slots identical across a message's five strings; only wording and
 * slot position vary. Text around a slot matters: with `{n3}` filled by 12, English reads "12
 * thousand ties" while Chinese and Japanese read "12000", so the value must be a count of
 * thousands. German puts a period after `{fl}` to form an ordinal, so it needs a bare number. Row
 * counts differ by dialogue: `prog.slab_poured` has two opening messages, then three mutually
 * exclusive answer-and-reply pairs, and `prog.view` has two such pairs, whereas the six messages
 * of `ksp.friday` read straight through. Inserting or reordering messages shifts the position of
 * everything after them.
 */
export default rows(
  // prog.pit_bottom
  [
    'g@pit_excavator: Зачистили дно под секцией {sec}. Ровно, сухо, жалко закрывать.',
    "g@pit_excavator: The pit's trimmed to grade under section {sec}. Level, dry, almost a shame to cover it up.",
    'g@pit_excavator: {sec}单元清底完成。又平又干，都舍不得盖上了。',
    'g@pit_excavator: Die Sohle unter Aufgang {sec} ist sauber. Eben, trocken, fast zu schade zum Zudecken.',
    'g@pit_excavator: {sec}号棟の床付けが終わりました。平らで乾いていて、埋めるのが惜しいくらいです。',
  ],
  [
    'm: Геодезист смотрел?',
    'm: Has the surveyor seen it?',
    'm: 测量员看过了吗？',
    'm: War der Vermesser da?',
    'm: 測量士さんは確認しましたか？',
  ],
  [
    'g: Смотрел. Сказал «неплохо». У него это вместо объятий.',
    'g: He has. He said "not bad." From him, that\'s a hug.',
    'g: 看了，说“还行”。从他嘴里说出来，等于给了个拥抱。',
    'g: War er. Er sagte: „Kann man lassen.“ So gefühlvoll kennt ihn hier keiner.',
    'g: はい。「まあまあ」だそうです。あの人の最上級です。',
  ],
  [
    'm: Зову комиссию, пока он не передумал.',
    "m: I'll call the committee before he takes it back.",
    'm: 那我赶紧叫人来验槽，趁他没反悔。',
    'm: Dann rufe ich die Kommission, bevor er es sich anders überlegt.',
    'm: 気が変わらないうちに検査を頼みます。',
  ],

  // prog.pit_depth
  [
    'g@dump_truck: Вывозим грунт. Сегодня {n2} самосвалов, глубина {dep} м.',
    "g@dump_truck: Hauling soil. {n2} trucks today, and we're {dep} m down.",
    'g@dump_truck: 正在往外运土。今天{n2}车，已经挖到{dep}米深。',
    'g@dump_truck: Erdaushub läuft. Heute {n2} Lkw, wir sind {dep} m tief.',
    'g@dump_truck: 土の搬出中です。今日はダンプ{n2}台、深さは{dep}メートルです。',
  ],
  [
    'm: До проектной далеко?',
    'm: How far to the design depth?',
    'm: 离设计标高还差多少？',
    'm: Wie weit noch bis zur Sollhöhe?',
    'm: 設計の深さまで、あとどのくらいですか？',
  ],
  [
    'g: Рядом. Экскаваторщик предлагал взять с запасом, я отговорил.',
    'g: Not far. The excavator operator offered to throw in a little extra. I talked him out of it.',
    'g: 快了。挖掘机司机说多挖点送咱们，我给劝住了。',
    'g: Nicht weit. Der Baggerfahrer wollte etwas Reserve einbauen. Ich habe es ihm ausgeredet.',
    'g: もう少しです。運転手が「余分に掘っておきましょうか」と言うので、止めました。',
  ],
  [
    'm: Правильно. Запас глубины потом бетоном выравнивать.',
    'm: Good call. Extra depth gets filled with concrete, and concrete sends invoices.',
    'm: 劝得对。多挖的坑得拿混凝土填，混凝土可不送。',
    'm: Gut so. Reserve nach unten füllt man später mit Beton, und der schickt Rechnungen.',
    'm: 正解です。掘りすぎた分はコンクリートで埋めるので、高くつきます。',
  ],

  // prog.found_mesh
  [
    'g@found_rebar: Ещё одну сетку фундамента довязали. Узлов {n3} тысяч, считал лично.',
    'g@found_rebar: Another rebar mat is tied for the foundation. {n3} thousand ties, counted personally.',
    'g@found_rebar: 基础又绑完一片钢筋网。一共{n3}000个绑扎点，我亲自数的。',
    'g@found_rebar: Wieder ein Feld Fundamentstahl gebunden. {n3} Tausend Knoten, persönlich gezählt.',
    'g@found_rebar: 基礎の配筋をまた1面、結び終えました。結束は{n3}000か所、自分で数えました。',
  ],
  ['m: Прямо все?', 'm: All of them?', 'm: 全数了？', 'm: Alle?', 'm: 全部ですか？'],
  [
    'g: До сотни все. Дальше умножал.',
    'g: Up to a hundred. Then I multiplied.',
    'g: 前一百个是数的，后面是乘的。',
    'g: Bis hundert schon. Danach habe ich multipliziert.',
    'g: 100までは数えました。あとは掛け算です。',
  ],
  [
    'm: Технадзор умножать не любит. Позовите его до бетона.',
    "m: Supervision doesn't multiply. Get them over here before the concrete.",
    'm: 监理可不认乘法。浇筑前把他叫来。',
    'm: Die Aufsicht multipliziert nicht. Bitte holen, bevor der Beton kommt.',
    'm: 監理さんは掛け算を認めません。打設の前に呼んでください。',
  ],

  // prog.found_poured
  [
    'g@found_pour: Залили кусок плиты! {vol2} кубов, ни одной паузы.',
    'g@found_pour: We poured another part of the slab! {vol2} cubic meters without a single break.',
    'g@found_pour: 底板又浇完一段！{vol2}方，一口气没停。',
    'g@found_pour: Wieder ein Stück Platte betoniert! {vol2} Kubikmeter ohne eine einzige Pause.',
    'g@found_pour: 基礎スラブをまた1区画打ちました！{vol2}立米、休みなしです。',
  ],
  [
    'm: Поздравляю. Вы хоть спали?',
    'm: Congratulations. Did you get any sleep?',
    'm: 恭喜。你们睡了没有？',
    'm: Glückwunsch. Habt ihr wenigstens geschlafen?',
    'm: おめでとうございます。少しは寝ましたか？',
  ],
  [
    'g: Бетон спал. Мы рядом стояли.',
    'g: The concrete did. We stood next to it.',
    'g: 混凝土睡了，我们在旁边守着。',
    'g: Der Beton schon. Wir standen daneben.',
    'g: コンクリートは寝ました。私たちは横に立っていました。',
  ],
  [
    'm: Меняйтесь. Он твердеет, вы спите.',
    'm: Time to swap shifts. It hardens and you sleep.',
    'm: 换班吧。它硬化，你们睡觉。',
    'm: Dann Schichtwechsel. Er wird hart, ihr schlaft.',
    'm: 交代しましょう。固まるのはコンクリート、寝るのは皆さんです。',
  ],

  // prog.found_proofing
  [
    'g: Стены фундамента обмазали. Чёрные, блестят, как рояль.',
    'g: The foundation walls have their waterproofing. Black and shiny, like a grand piano.',
    'g: 基础外墙防水刷好了，又黑又亮，跟钢琴似的。',
    'g: Die Fundamentwände sind abgedichtet. Schwarz und glänzend wie ein Konzertflügel.',
    'g: 基礎の壁に防水を塗りました。黒く光って、グランドピアノみたいです。',
  ],
  ['m: Руками не трогать.', 'm: Nobody touches it.', 'm: 谁都别摸。', 'm: Nicht anfassen.', 'm: 触らないように。'],
  [
    'g: Поздно. На объекте шесть чёрных ладоней и ни одного пианиста.',
    'g: Too late. We have six black palms on site and not one pianist.',
    'g: 晚了。现场查出六只黑手，一个会弹琴的都没有。',
    'g: Zu spät. Sechs schwarze Hände auf der Baustelle und kein einziger Pianist.',
    'g: 手遅れです。黒い手のひらが6つ、ピアニストはゼロ。',
  ],
  [
    'm: Отпечатки закрыть вторым слоем.',
    'm: Cover the fingerprints with the second coat.',
    'm: 刷第二遍时，手印全盖掉。',
    'm: Die Fingerabdrücke verschwinden unter dem zweiten Anstrich.',
    'm: 指紋は2回目の塗りで消してください。',
  ],

  // prog.slab_poured
  [
    'g@slab_top: Плита {fl} этажа залита. Гладкая. Наступать нельзя, очень хочется.',
    "g@slab_top: The slab on floor {fl} is poured. It's smooth. Nobody may step on it, and everybody wants to.",
    'g@slab_top: {fl}层楼板浇好了。特别光滑，不能踩，可谁都想踩。',
    'g@slab_top: Die Decke im {fl}. Geschoss ist betoniert. Spiegelglatt. Betreten verboten, und alle wollen.',
    'g@slab_top: {fl}階のスラブを打ちました。つるつるです。踏んではいけないのに、みんな踏みたそうです。',
  ],
  [
    'm: Кто-нибудь уже наступил?',
    'm: Has anyone yet?',
    'm: 有人踩了吗？',
    'm: War schon jemand drauf?',
    'm: もう誰か踏みましたか？',
  ],
  [
    'g: Голубь. Оставил автограф и ушёл пешком.',
    'g: A pigeon. It left its autograph and walked off.',
    'g: 一只鸽子。签了个名，散着步走了。',
    'g: Eine Taube. Hat unterschrieben und ist zu Fuß gegangen.',
    'g: 鳩が1羽。サインを残して、歩いて帰りました。',
  ],
  [
    'm: Затрите. За рекламу он не платил.',
    "m: Smooth it over. We don't do sponsors.",
    'm: 抹平吧。它又没交广告费。',
    'm: Glatt ziehen. Als Sponsor ist sie nicht eingetragen.',
    'm: ならしてください。広告料はもらっていません。',
  ],
  [
    'g: Я. Один раз. Ботинок достали.',
    'g: Me. Once. We got the boot back.',
    'g: 我，就一脚。鞋已经拔出来了。',
    'g: Ich. Einmal. Den Stiefel haben wir wieder.',
    'g: 私です。一歩だけ。長靴は救出しました。',
  ],
  [
    'm: За честность спасибо. Ямку заделайте.',
    'm: Thanks for being honest. Fill the hole.',
    'm: 谢谢坦白。把坑补上。',
    'm: Danke für die Ehrlichkeit. Das Loch bitte zumachen.',
    'm: 正直でよろしい。穴は埋めてください。',
  ],
  [
    'g: Никто. Крановщица сверху всё видит и всех знает по имени.',
    'g: Nobody. The crane operator sees everything from up there, and she knows all our names.',
    'g: 没有。塔吊司机在上头全看得见，而且每个人的名字她都叫得出来。',
    'g: Keiner. Die Kranführerin sieht von oben alles, und sie kennt uns alle beim Namen.',
    'g: 誰も。クレーンの運転士さんが上から見ていて、全員の名前を知っています。',
  ],
  [
    'm: Лучшая сигнализация на объекте.',
    'm: Best alarm system on the site.',
    'm: 全工地最好的监控。',
    'm: Die beste Alarmanlage der Baustelle.',
    'm: 現場でいちばんの防犯装置です。',
  ],

  // prog.columns
  [
    'g@rebar_cage: Каркасы колонн стоят. Ровно, как новобранцы.',
    'g@rebar_cage: The column cages are up. Straight as new recruits.',
    'g@rebar_cage: 柱子的钢筋笼立好了，站得跟新兵一样直。',
    'g@rebar_cage: Die Stützenkörbe stehen. Gerade wie Rekruten am ersten Tag.',
    'g@rebar_cage: 柱の鉄筋かごが立ちました。新入社員のように背筋が伸びています。',
  ],
  [
    'm: Вертикаль проверяли?',
    'm: Did anyone check the plumb?',
    'm: 垂直度查了吗？',
    'm: Im Lot?',
    'm: 鉛直は見ましたか？',
  ],
  [
    'g: Отвесом. Отвес доволен.',
    "g: With a plumb bob. The bob's happy.",
    'g: 吊过线锤，线锤很满意。',
    'g: Mit dem Senklot geprüft. Das Lot ist zufrieden.',
    'g: 下げ振りで。下げ振りは満足そうです。',
  ],
  [
    'm: Отвес актов не подписывает. Позовите геодезиста.',
    "m: The bob can't sign anything. Get the surveyor.",
    'm: 线锤不会签字。叫测量员来。',
    'm: Das Lot unterschreibt aber nichts. Bitte den Vermesser rufen.',
    'm: 下げ振りは署名できません。測量士さんを呼んでください。',
  ],

  // prog.forms_up
  [
    'g@formwork: Опалубку переставили. Щиты смазали от души.',
    "g@formwork: We've moved the forms and oiled the panels generously.",
    'g@formwork: 模板倒运完了，脱模剂刷得特别足。',
    'g@formwork: Schalung ist umgesetzt. Die Tafeln haben wir großzügig geölt.',
    'g@formwork: 型枠を盛り替えました。剥離剤はたっぷり塗りました。',
  ],
  [
    'm: «От души» — это сколько?',
    'm: How generous is generous?',
    'm: 特别足是多足？',
    'm: Wie großzügig?',
    'm: たっぷりとは、どのくらいですか？',
  ],
  [
    'g: Бригадир присел отдохнуть и доехал до лестницы.',
    'g: The crew leader sat down for a rest and arrived at the stairs.',
    'g: 班组长坐上去歇口气，一直滑到楼梯口。',
    'g: Der Vorarbeiter hat sich kurz hingesetzt und kam an der Treppe wieder zum Stehen.',
    'g: 班長がひと休みに腰かけたら、階段まで滑って行きました。',
  ],
  [
    'm: Смазки меньше. Бригадира вернуть на место.',
    'm: Less oil. Put the crew leader back where he was.',
    'm: 脱模剂少刷点，把班组长放回原处。',
    'm: Weniger Öl. Und den Vorarbeiter bitte zurückstellen.',
    'm: 剥離剤は控えめに。班長は元の位置へ戻してください。',
  ],

  // prog.crane_queue
  [
    'g@frame_crane: Кран расписан до вечера: арматура, щиты, бадья, снова арматура.',
    "g@frame_crane: The crane's booked till tonight: rebar, panels, concrete bucket, more rebar.",
    'g@frame_crane: 塔吊排到晚上了：钢筋、模板、料斗，再来一趟钢筋。',
    'g@frame_crane: Der Kran ist bis abends verplant: Stahl, Schalung, Betonkübel, noch mal Stahl.',
    'g@frame_crane: クレーンは夕方まで満席です。鉄筋、型枠、バケット、また鉄筋。',
  ],
  [
    'm: Найдёте пять минут для моих поддонов?',
    'm: Could you find five minutes for my pallets?',
    'm: 能给我的托盘挤五分钟吗？',
    'm: Sind fünf Minuten für meine Paletten drin?',
    'm: 私のパレットに5分いただけませんか？',
  ],
  [
    'g: Крановщица говорит, все так говорят. Записала на {t}.',
    "g: The operator says that's what they all say. She's put you down for {t}.",
    'g: 司机说人人都这么说。给你排在{t}。',
    'g: Die Kranführerin sagt, das sagen alle. Sie hat dich für {t} eingetragen.',
    'g: 運転士さんいわく「みんなそう言うの」。{t}に入れてくれました。',
  ],
  [
    'm: Буду вовремя. И с пирожками.',
    "m: I'll be on time, and I'll bring pie.",
    'm: 我准时到，再带点包子。',
    'm: Ich bin pünktlich. Und bringe Kuchen mit.',
    'm: 時間どおり伺います。手土産付きで。',
  ],
  [
    'b!a: Напоминание создано: {t}, пирожки',
    'b!a: Reminder set: {t}, pie',
    'b!a: 已创建提醒：{t}，带包子',
    'b!a: Erinnerung erstellt: {t}, Kuchen',
    'b!a: リマインダーを設定しました：{t}、手土産',
  ],

  // prog.stairs
  [
    'g: С {fl} этажа вверх теперь идёт лестница. Скалолазание отменяется.',
    'g: There are real stairs up from floor {fl} now. The climbing club is closed.',
    'g: {fl}层往上的楼梯装好了，攀岩项目正式取消。',
    'g: Vom {fl}. Geschoss führt jetzt eine Treppe nach oben. Der Kletterkurs fällt aus.',
    'g: {fl}階から上への階段が付きました。登山部は解散です。',
  ],
  ['m: Как ощущения?', 'm: How does it feel?', 'm: 感觉怎么样？', 'm: Und, wie ist es?', 'm: いかがですか？'],
  [
    'g: Бригадир впервые пришёл на планёрку и смог сразу говорить.',
    "g: The crew leader came up for the meeting and could talk right away. That's new.",
    'g: 班组长上来开会，头一回一到就能说话。',
    'g: Der Vorarbeiter kam zur Besprechung hoch und konnte sofort reden. Ganz neu.',
    'g: 班長が朝礼に上がってきて、着いてすぐ話せました。初めてです。',
  ],
  [
    'm: Наслаждайтесь. Перила поставьте до того, как понравится.',
    'm: Enjoy it. Put the railings up before you get used to it.',
    'm: 好好享受。趁还没走顺脚，先把栏杆装上。',
    'm: Genießt es. Und das Geländer kommt dran, bevor es euch ohne besser gefällt.',
    'm: 存分にどうぞ。慣れる前に手すりをお願いします。',
  ],

  // prog.view
  [
    'g@slab_top: Вид с {fl} этажа. Отсюда видно, кто курит за складом.',
    "g@slab_top: The view from floor {fl}. You can see who's smoking behind the storage shed.",
    'g@slab_top: {fl}层的风景。从这儿能看见谁躲在仓库后面抽烟。',
    'g@slab_top: Blick vom {fl}. Geschoss. Man sieht, wer hinter dem Lager raucht.',
    'g@slab_top: {fl}階からの眺めです。倉庫の裏でたばこを吸っている人が見えます。',
  ],
  ['m: И кто же?', 'm: And who is it?', 'm: 谁啊？', 'm: Und wer?', 'm: 誰ですか？'],
  [
    'g: Уже никто. Он тоже меня увидел.',
    'g: Nobody now. He saw me, too.',
    'g: 现在没人了。他也看见我了。',
    'g: Keiner mehr. Er hat mich auch gesehen.',
    'g: もう誰もいません。向こうからも私が見えたようです。',
  ],
  [
    'm: Отличный контроль. И без подписки.',
    'm: Great monitoring. And no subscription.',
    'm: 这监控不错，还不用订阅费。',
    'm: Bestes Überwachungssystem. Und ganz ohne Abo.',
    'm: 優秀な監視システムです。利用料もかかりません。',
  ],
  [
    'g: Технадзор. Помахал мне папкой.',
    'g: The inspector. He waved his folder at me.',
    'g: 监理。他冲我挥了挥文件夹。',
    'g: Der Mann von der Aufsicht. Er winkt mir mit der Mappe.',
    'g: 監理さんです。ファイルを振ってくれました。',
  ],
  [
    'm: Сделайте вид, что любуетесь птицами.',
    "m: Pretend you're bird-watching.",
    'm: 假装你在看鸟。',
    'm: Tu so, als würdest du Vögel beobachten.',
    'm: 野鳥観察のふりをしてください。',
  ],

  // prog.props
  [
    'g: Убираем стойки из-под плиты. Плита держится сама и немного гордится.',
    "g: We're taking the shoring out from under the slab. It stands by itself and looks a little proud.",
    'g: 在拆楼板下的支撑。楼板自己站住了，还有点骄傲。',
    'g: Wir nehmen die Baustützen unter der Decke weg. Sie hält allein und ist ein bisschen stolz.',
    'g: スラブの支柱を外しています。スラブは自力で持ちこたえ、少し得意げです。',
  ],
  [
    'm: Прочность проверили до или после?',
    'm: Did you test the strength before or after?',
    'm: 强度是拆之前测的，还是拆之后？',
    'm: Die Festigkeit habt ihr vorher geprüft oder nachher?',
    'm: 強度の確認は外す前ですか、後ですか？',
  ],
  [
    'g: До. После проверяют только самые смелые.',
    'g: Before. After is for the brave.',
    'g: 之前。之后测的那叫勇士。',
    'g: Vorher. Nachher ist was für Mutige.',
    'g: 前です。後にするのは勇者だけです。',
  ],
  [
    'm: Смелых на объект не пускать.',
    'm: No brave people on my site, please.',
    'm: 工地谢绝勇士。',
    'm: Mutige bitte nicht aufs Gelände lassen.',
    'm: 勇者は立入禁止でお願いします。',
  ],

  // prog.routine
  [
    'g: Арматура, бетон, арматура, бетон. Бригада просит новый сюжет.',
    "g: Rebar, concrete, rebar, concrete. The crew's asking for a plot twist.",
    'g: 钢筋、混凝土、钢筋、混凝土。班组说剧情太单调了。',
    'g: Stahl, Beton, Stahl, Beton. Die Kolonne wünscht sich eine neue Handlung.',
    'g: 鉄筋、コンクリート、鉄筋、コンクリート。みんな、新しい展開を求めています。',
  ],
  [
    'm: Будет. В пятницу придёт технадзор.',
    "m: Coming up. Supervision's here on Friday.",
    'm: 有新剧情。周五监理来。',
    'm: Kommt. Am Freitag ist die Aufsicht da.',
    'm: あります。金曜に監理さんが来ます。',
  ],
  [
    'g: Это уже триллер.',
    "g: So it's a thriller.",
    'g: 那成惊悚片了。',
    'g: Also ein Krimi.',
    'g: それはスリラーですね。',
  ],
  [
    'm: С актом в финале.',
    'm: With a certificate in the last scene.',
    'm: 大结局是签验收单。',
    'm: Mit Protokoll in der letzten Szene.',
    'm: ラストは検査記録への署名です。',
  ],

  // prog.floor_numbers
  [
    'g: Маляр подписал этажи на лестнице, чтобы никто не терялся.',
    'g: The painter numbered the floors in the stairwell, so nobody gets lost.',
    'g: 油漆工在楼梯间写了楼层号，免得大家走错。',
    'g: Der Maler hat im Treppenhaus die Geschosse nummeriert, damit sich keiner verläuft.',
    'g: 迷わないように、塗装屋さんが階段室に階数を書いてくれました。',
  ],
  ['m: Хорошая мысль.', 'm: Good idea.', 'm: 好主意。', 'm: Gute Idee.', 'm: いい考えです。'],
  [
    'g: Один номер пропустил. Теперь дом на этаж выше, чем в проекте.',
    "g: He skipped one. According to the wall, we're a floor taller than the drawings.",
    'g: 他跳了一个数。照墙上写的，咱们楼比图纸高一层。',
    'g: Eine Zahl hat er ausgelassen. Laut Wand ist das Gebäude ein Geschoss höher als geplant.',
    'g: 1つ飛ばしました。壁によると、建物は設計より1階多いそうです。',
  ],
  [
    'm: Отдел продаж не должен об этом узнать. Перекрасьте.',
    "m: Don't tell sales. Repaint it.",
    'm: 千万别让销售部知道。重写。',
    'm: Das darf der Verkauf nie erfahren. Bitte neu streichen.',
    'm: 販売部には内緒で。書き直してください。',
  ],

  // prog.masonry_top
  [
    'g@walls_building: Каменщики дошли до {fl} этажа. Выше только кран и птицы.',
    "g@walls_building: The bricklayers are up on floor {fl}. Above them, it's just the crane and the birds.",
    'g@walls_building: 瓦工已经砌到{fl}层了。再往上只剩塔吊和鸟。',
    'g@walls_building: Die Maurer sind im {fl}. Geschoss. Darüber kommen nur noch Kran und Vögel.',
    'g@walls_building: れんが職人が{fl}階まで来ました。その上はクレーンと鳥だけです。',
  ],
  [
    'm: Всё по шнуру?',
    'm: Are they working to a line?',
    'm: 拉线了吧？',
    'm: Alles nach der Schnur?',
    'm: 水糸は張っていますか？',
  ],
  [
    'g: Старший без шнура даже хлеб не режет.',
    "g: Their boss won't slice bread without a line.",
    'g: 他们老师傅没拉线连馒头都不切。',
    'g: Der Älteste schneidet ohne Schnur nicht mal sein Brot.',
    'g: 親方は水糸がないとパンも切りません。',
  ],
  [
    'm: Берегите этого человека.',
    'm: Take good care of that man.',
    'm: 这人得好好保护起来。',
    'm: Passt gut auf diesen Mann auf.',
    'm: その人を大事にしてください。',
  ],

  // prog.kitchen_door
  [
    'g: Перегородки на {fl} этаже готовы. В одной кухне нет двери.',
    'g: The partitions on floor {fl} are done. One kitchen has no door.',
    'g: {fl}层隔墙砌完了。有一间厨房没留门。',
    'g: Die Trennwände im {fl}. Geschoss sind fertig. Eine Küche hat keine Tür.',
    'g: {fl}階の間仕切りが終わりました。1か所、扉のないキッチンがあります。',
  ],
  [
    'm: По проекту или по настроению?',
    "m: Is that the drawing or somebody's mood?",
    'm: 是图纸这么画的，还是砌嗨了？',
    'm: Laut Plan oder nach Gefühl?',
    'm: 図面どおりですか、それとも気分ですか？',
  ],
  [
    'g: По привычке. Клали изнутри, клали хорошо.',
    'g: Habit. They were building from the inside, and it was going so well.',
    'g: 顺手了。站在里面砌的，砌得还挺好。',
    'g: Gewohnheit. Sie haben von innen gemauert, und es lief gerade so gut.',
    'g: 勢いです。内側から積んでいて、調子がよかったそうで。',
  ],
  [
    'm: Кто внутри, тот проём и пробивает.',
    "m: Whoever's inside makes the opening.",
    'm: 谁在里面谁负责开门洞。',
    'm: Wer drin ist, macht auch die Öffnung.',
    'm: 中にいる人が開口を作ってください。',
  ],

  // prog.last_wall
  [
    'g: Последняя стена в секции {sec}. Осталось рядов: {n}.',
    'g: Last wall in section {sec}. {n} courses to go.',
    'g: {sec}单元最后一道墙，还剩{n}皮砖。',
    'g: Letzte Wand im Aufgang {sec}. Noch {n} Reihen Ziegel.',
    'g: {sec}号棟の最後の壁です。残り{n}段。',
  ],
  [
    'm: К вечеру закроете?',
    'm: Done by tonight?',
    'm: 晚上能收口吗？',
    'm: Bis heute Abend zu?',
    'm: 夕方には積み終わりますか？',
  ],
  [
    'g: Каменщики растягивают удовольствие.',
    'g: The bricklayers are making it last.',
    'g: 瓦工们舍不得砌完。',
    'g: Die Maurer lassen sich Zeit. Zum Genießen.',
    'g: 職人さんたちが名残を惜しんでいます。',
  ],
  [
    'm: Скажите им, что впереди ещё вентшахта.',
    "m: Tell them there's still the ventilation shaft.",
    'm: 告诉他们，还有个风井等着呢。',
    'm: Sagt ihnen, der Lüftungsschacht kommt auch noch.',
    'm: 換気シャフトが残っていると伝えてください。',
  ],

  // prog.insulation
  [
    'g@scaffolding: Утеплитель навесили. Дом теперь в пуховике.',
    "g@scaffolding: The insulation is up. The building's wearing its winter coat.",
    'g@scaffolding: 保温板贴好了，大楼穿上羽绒服了。',
    'g@scaffolding: Die Dämmung ist dran. Das Gebäude trägt jetzt Daunenjacke.',
    'g@scaffolding: 断熱材を張り終えました。建物がダウンジャケットを着ています。',
  ],
  [
    'm: Щели между плитами есть?',
    'm: Any gaps between the boards?',
    'm: 板与板之间有缝吗？',
    'm: Fugen zwischen den Platten?',
    'm: 断熱材の継ぎ目にすき間は？',
  ],
  [
    'g: Проверяли банковской картой. Не лезет.',
    "g: We tried it with a bank card. It doesn't fit.",
    'g: 拿银行卡试的，塞不进去。',
    'g: Mit der Bankkarte geprüft. Passt nicht rein.',
    'g: 銀行カードで試しました。入りません。',
  ],
  [
    'm: Хоть где-то от неё польза. Акт нужен до облицовки.',
    "m: A bank card that saves money. I need the certificate before the insulation's covered up.",
    'm: 这卡总算派上一回用场。封板前把验收单给我。',
    'm: Endlich spart die Karte mal Geld. Das Protokoll brauche ich vor der Verkleidung.',
    'm: カードが節約の役に立つとは。仕上げで隠れる前に検査記録をください。',
  ],

  // prog.cassettes
  [
    'g@facade_panels: Кассеты идут шов в шов.',
    'g@facade_panels: The facade panels are going up, joint to joint.',
    'g@facade_panels: 外墙板一块一块装，缝对缝。',
    'g@facade_panels: Die Fassadenplatten sitzen, Fuge auf Fuge.',
    'g@facade_panels: 外装パネル、目地がぴったり通っています。',
  ],
  [
    'm: Цвет по образцу?',
    'm: Does the color match the sample?',
    'm: 颜色跟样板一致吗？',
    'm: Farbe wie das Muster?',
    'm: 色は見本どおりですか？',
  ],
  [
    'g: Утром темнее, в обед светлее. Ходим проверять всей бригадой.',
    'g: Darker in the morning, lighter at noon. The whole crew goes out to check.',
    'g: 早上深一点，中午浅一点。我们全班组轮流出来看。',
    'g: Morgens dunkler, mittags heller. Die ganze Kolonne geht immer wieder nachsehen.',
    'g: 朝は濃く、昼は薄く見えます。全員で何度も見に行っています。',
  ],
  [
    'm: Это солнце. Можно возвращаться к работе.',
    "m: That's called the sun. You can all go back to work.",
    'm: 那叫太阳。可以回去干活了。',
    'm: Das ist die Sonne. Ihr dürft weiterarbeiten.',
    'm: それは太陽です。仕事に戻って大丈夫ですよ。',
  ],

  // prog.screed
  [
    'g: Залили стяжку в секции {sec}. Дверь закрыли, повесили табличку.',
    "g: The floor topping's down in section {sec}. We closed the door and hung up a sign.",
    'g: {sec}单元找平层做完了，门锁了，还挂了牌子。',
    'g: Der Estrich im Aufgang {sec} ist drin. Tür zu, Schild dran.',
    'g: {sec}号棟の床モルタルを打ちました。扉を閉めて、札を掛けてあります。',
  ],
  ['m: Что на табличке?', 'm: What does it say?', 'm: 牌子上写的什么？', 'm: Was steht drauf?', 'm: 札には何と？'],
  [
    'g: «Не входить. Совсем. Даже с актом».',
    'g: "No entry. At all. Not even with a clipboard."',
    'g: “禁止入内。谁都不行。拿着文件夹也不行。”',
    'g: „Nicht betreten. Gar nicht. Auch nicht mit Klemmbrett.“',
    'g: 「立入禁止。絶対に。書類を持っていても」です。',
  ],
  [
    'm: Чувствую, это лично мне.',
    "m: I feel that one's about me.",
    'm: 我怎么觉得说的是我。',
    'm: Ich fühle mich gemeint.',
    'm: 私あてですね。',
  ],

  // prog.lifts
  [
    'g: Лифт поехал! Пока в режиме наладки, то есть задумчиво.',
    "g: The elevator's moving! It's in test mode, so it thinks a lot.",
    'g: 电梯动了！现在是调试模式，走得若有所思。',
    'g: Der Aufzug fährt! Noch im Prüfbetrieb, also nachdenklich.',
    'g: エレベーターが動きました！まだ調整運転で、考えながら動いています。',
  ],
  [
    'm: До верха дошёл?',
    'm: Did it make it to the top?',
    'm: 到顶了吗？',
    'm: Bis ganz nach oben?',
    'm: 最上階まで行きましたか？',
  ],
  [
    'g: Дошёл. Монтажник поднялся пешком и открыл ему дверь.',
    'g: It did. The installer took the stairs and held the door for it.',
    'g: 到了。安装工走楼梯先上去，给它开的门。',
    'g: Ja. Der Monteur ging zu Fuß und hielt ihm oben die Tür auf.',
    'g: 行きました。作業員が階段で先に着いて、扉を開けてあげました。',
  ],
  [
    'm: К заселению пусть поменяются.',
    "m: By move-in day I'd like them to swap.",
    'm: 交房前让他俩换一换。',
    'm: Ab dem Einzug bitte umgekehrt.',
    'm: 入居までに、逆にしてください。',
  ],

  // prog.paving
  [
    'g@paving: Плитку во дворе кладём. Ровно, но колени уже против.',
    "g@paving: We're paving the courtyard. The stones are fine. Our knees have objections.",
    'g@paving: 院子里在铺砖。砖没意见，膝盖有意见。',
    'g@paving: Wir pflastern den Hof. Das Pflaster liegt gut, die Knie beschweren sich.',
    'g@paving: 中庭に舗石を敷いています。石は順調、ひざが抗議中です。',
  ],
  [
    'm: Уклон от дома?',
    'm: Does it slope away from the building?',
    'm: 坡度是往外的吧？',
    'm: Gefälle vom Gebäude weg?',
    'm: 勾配は建物の外向きですか？',
  ],
  [
    'g: От дома. Проверили чайником. Вода ушла, чая жалко.',
    'g: It does. We tested it with the teapot. The water ran off, and so did the tea.',
    'g: 往外的。拿茶壶试过，水流走了，茶也没了。',
    'g: Ja. Mit der Teekanne geprüft. Lief gut ab, schade um den Tee.',
    'g: 外向きです。急須で試したら、きれいに流れました。お茶ごと。',
  ],
  [
    'm: В следующий раз берите ведро.',
    'm: Use a bucket next time.',
    'm: 下回用水桶。',
    'm: Nächstes Mal nehmt einen Eimer.',
    'm: 次はバケツを使ってください。',
  ],

  // prog.playground
  [
    'g@playground: Детскую площадку собрали. Горку приняла комиссия из трёх сварщиков.',
    "g@playground: The playground's up. The slide was approved by a panel of three welders.",
    'g@playground: 儿童游乐场装好了。滑梯由三名焊工组成的专家组验收通过。',
    'g@playground: Der Spielplatz steht. Die Rutsche wurde von einer Kommission aus drei Schweißern abgenommen.',
    'g@playground: 遊び場が完成しました。滑り台は溶接工3名の委員会が合格にしました。',
  ],
  [
    'm: С какого раза?',
    'm: On which try?',
    'm: 滑了几次才通过？',
    'm: Beim wievielten Mal?',
    'm: 何回目で合格ですか？',
  ],
  [
    'g: С одиннадцатого. Просят повторную проверку.',
    "g: The eleventh. They're asking for a reinspection.",
    'g: 十一次。他们申请复检。',
    'g: Beim elften. Sie beantragen eine Nachprüfung.',
    'g: 11回目です。再検査を希望しています。',
  ],
  [
    'm: Отказать. И проверьте болты.',
    'm: Denied. And check the bolts.',
    'm: 驳回。顺便查查螺栓。',
    'm: Abgelehnt. Und prüft die Schrauben.',
    'm: 却下です。ボルトの確認をお願いします。',
  ],

  // prog.trees
  [
    'g@trees: Деревья посадили. Тень будет лет через двадцать.',
    'g@trees: The trees are in. Expect shade in about twenty years.',
    'g@trees: 树种好了。树荫大概二十年后到货。',
    'g@trees: Die Bäume stehen. Schatten liefern wir in zwanzig Jahren nach.',
    'g@trees: 木を植えました。木陰は20年後に納品予定です。',
  ],
  [
    'm: В графике есть?',
    'm: Is that in the schedule?',
    'm: 进度计划里有吗？',
    'm: Steht das im Terminplan?',
    'm: 工程表に入っていますか？',
  ],
  [
    'g: Нет. Но они единственные, кто не просит ускориться.',
    "g: No. But they're the only ones here who never get rushed.",
    'g: 没有。不过整个工地，只有它们没人催。',
    'g: Nein. Aber sie sind die Einzigen hier, die keiner drängelt.',
    'g: いいえ。でも、この現場で急かされないのは木だけです。',
  ],
  [
    'm: Поливайте и завидуйте.',
    'm: Water them and be jealous.',
    'm: 浇水，然后羡慕吧。',
    'm: Gießen und neidisch sein.',
    'm: 水をやりながら、うらやみましょう。',
  ],

  // prog.flat_walk
  [
    'm: Прошли по квартирам. В кв. {kv} свет в ванной включается из кухни.',
    'm: We walked through the apartments. In apt. {kv}, the bathroom light switch is in the kitchen.',
    'm: 我们挨户走了一遍。{kv}室卫生间的灯，开关在厨房。',
    'm: Wir waren in den Wohnungen. In Whg. {kv} schaltet man das Badlicht in der Küche.',
    'm: 各住戸を回りました。{kv}号室は、浴室の照明のスイッチがキッチンにあります。',
  ],
  [
    'g: Удобно, если кто-то долго моется.',
    'g: Handy if somebody takes long showers.',
    'g: 挺方便的，谁洗澡太久就关灯。',
    'g: Praktisch, wenn einer zu lange duscht.',
    'g: 長風呂の人がいると便利です。',
  ],
  [
    'm: Это семейная драма, а не удобство.',
    "m: That isn't handy. That's a divorce.",
    'm: 这不叫方便，这叫家庭矛盾。',
    'm: Das ist nicht praktisch, das ist ein Scheidungsgrund.',
    'm: 便利ではなく、家庭不和のもとです。',
  ],
  [
    'g: Выключатель перенесём до обеда.',
    "g: We'll move it before lunch.",
    'g: 午饭前就改。',
    'g: Der Schalter wird noch vor Mittag versetzt.',
    'g: 昼までに移します。',
  ],

  // prog.keys
  [
    'g: Ключи разложили по квартирам, каждую связку подписали.',
    'g: The keys are sorted by apartment, and every set has its label.',
    'g: 钥匙按户分好了，每串都贴了标签。',
    'g: Die Schlüssel sind nach Wohnungen sortiert, jeder Bund hat sein Schild.',
    'g: 鍵を住戸ごとに分けて、全部に名札を付けました。',
  ],
  ['m: Всё сошлось?', 'm: Does it all add up?', 'm: 都对得上吗？', 'm: Geht alles auf?', 'm: 数は合いましたか？'],
  [
    'g: Одна связка лишняя. Ни к чему не подходит.',
    "g: There's one set too many. It doesn't open anything.",
    'g: 多出一串，哪扇门都打不开。',
    'g: Ein Bund ist übrig. Er passt nirgends.',
    'g: 1組余りました。どこにも合いません。',
  ],
  [
    'm: Такая есть на каждой стройке. Храните, это талисман.',
    "m: Every site has one of those. Keep it. It's good luck.",
    'm: 每个工地都有这么一串。留着吧，镇宅的。',
    'm: Den gibt es auf jeder Baustelle. Aufheben, der bringt Glück.',
    'm: どの現場にも必ずある鍵です。お守りに取っておきましょう。',
  ],

  // prog.punch_list
  [
    'g: Идём по списку замечаний сверху вниз.',
    "g: We're going through the remarks from top to bottom.",
    'g: 正按清单从上往下整改。',
    'g: Wir gehen die Mängelliste durch, von oben nach unten.',
    'g: 是正リストを上から順に片づけています。',
  ],
  ['m: Где сейчас?', 'm: Where are you now?', 'm: 到哪条了？', 'm: Wo seid ihr gerade?', 'm: 今どのあたりですか？'],
  [
    'g: На строке «дверь скрипит». Трое слушали, мнения разделились.',
    'g: At "door squeaks." Three of us listened. Opinions differ.',
    'g: “门有响声”。三个人听了半天，意见不统一。',
    'g: Bei „Tür quietscht“. Drei Mann haben gelauscht, die Meinungen gehen auseinander.',
    'g: 「扉がきしむ」です。3人で耳を澄ませましたが、意見が割れています。',
  ],
  [
    'm: Смажьте. Это дешевле консилиума.',
    "m: Oil it. It's cheaper than a committee.",
    'm: 上点油，比开会便宜。',
    'm: Ölen. Ist billiger als ein Gutachten.',
    'm: 油を差しましょう。会議より安上がりです。',
  ],

  // prog.door_closers
  [
    'g: Отрегулировали двери в подъезде. Раньше они не закрывались, а нападали.',
    'g: We adjusted the lobby doors. They used to attack people. Now they just close.',
    'g: 单元门调好了。以前那不叫关门，叫偷袭。',
    'g: Die Haustüren sind eingestellt. Früher haben sie angegriffen, jetzt schließen sie nur.',
    'g: 玄関の扉を調整しました。前は閉まるというより、襲ってきましたから。',
  ],
  ['m: Пострадавшие есть?', 'm: Any casualties?', 'm: 有伤亡吗？', 'm: Verletzte?', 'm: 被害者は？'],
  [
    'g: Один термос. Он дважды спас бригадира.',
    'g: One thermos. It died protecting the crew leader.',
    'g: 一个保温杯，为掩护班组长光荣牺牲。',
    'g: Eine Thermoskanne. Sie hat sich vor den Vorarbeiter geworfen.',
    'g: 水筒が1本。班長をかばいました。',
  ],
  [
    'm: Термосу почёт. Двери проверю лично, без термоса.',
    "m: Honor the thermos. I'll test the doors myself, without one.",
    'm: 向保温杯致敬。门我亲自去试，不带杯子。',
    'm: Ehre der Kanne. Die Türen teste ich selbst, ohne Kanne.',
    'm: 水筒に敬礼。扉は私が確かめに行きます、手ぶらで。',
  ],

  // ksp.update
  [
    'm: Обновляю график. Что у вас по факту?',
    "m: I'm updating the schedule. What's the actual status?",
    'm: 我在更新进度计划。你们实际情况怎么样？',
    'm: Ich aktualisiere den Terminplan. Wie ist der Ist-Stand?',
    'm: 工程表を更新しています。実績はどうですか？',
  ],
  [
    'g@STAGE: По факту работаем.',
    "g@STAGE: We're working.",
    'g@STAGE: 实际情况是，在干活。',
    'g@STAGE: Wir arbeiten.',
    'g@STAGE: 実績としては、働いています。',
  ],
  [
    'm: В графике нет такой строки.',
    "m: There's no line for that.",
    'm: 计划里没有这一行。',
    'm: Dafür gibt es keine Zeile.',
    'm: 工程表にその行はありません。',
  ],
  [
    'g: Добавьте. Она самая длинная.',
    "g: Add one. It's the longest.",
    'g: 加上吧，这行最长。',
    'g: Dann eine einfügen. Es ist die längste.',
    'g: 足してください。いちばん長い行です。',
  ],
  [
    'b!a: Статус «работаем» не найден. Выберите из списка',
    'b!a: Status "we\'re working" not found. Please pick one from the list',
    'b!a: 未找到状态“在干活”，请从列表中选择',
    'b!a: Status „Wir arbeiten“ nicht gefunden. Bitte aus der Liste wählen',
    'b!a: 「働いています」という状態はありません。一覧から選んでください',
  ],

  // ksp.lag
  [
    'g: По арматуре отстаём на {lagd}. Говорю сам, чтобы вы не искали.',
    "g: The rebar's {lagd} behind. I'm telling you so you don't have to look for it.",
    'g: 钢筋这块落后{lagd}。我自己先交代，省得你找。',
    'g: Beim Stahl liegen wir {lagd} zurück. Ich sage es lieber selbst.',
    'g: 鉄筋が{lagd}遅れています。探される前に申告します。',
  ],
  [
    'm: Как догоняете?',
    'm: How are you catching up?',
    'm: 怎么追？',
    'm: Wie holt ihr das auf?',
    'm: どう取り戻しますか？',
  ],
  [
    'g: Выходим в субботу. Суббота о нас ещё не знает.',
    "g: We're working Saturday. Saturday doesn't know yet.",
    'g: 周六加班。周六还不知道这事。',
    'g: Wir arbeiten samstags. Der Samstag weiß noch nichts davon.',
    'g: 土曜に出ます。土曜日はまだ知りません。',
  ],
  [
    'm: Внесу её в график, пока не сбежала.',
    "m: I'll put it in the schedule before it gets away.",
    'm: 我先把周六写进计划，别让它跑了。',
    'm: Ich trage ihn ein, bevor er wegläuft.',
    'm: 逃げられないうちに工程表へ書いておきます。',
  ],

  // ksp.ahead
  [
    'g: Кажется, мы опережаем график. Это нормально?',
    "g: I think we're ahead of schedule. Is that normal?",
    'g: 我们好像超前了。这正常吗？',
    'g: Ich glaube, wir sind dem Terminplan voraus. Ist das normal?',
    'g: どうやら工程表より進んでいます。これは正常ですか？',
  ],
  [
    'm: Проверьте, какой месяц у вас на стене.',
    'm: Check which month is on your wall.',
    'm: 看看你墙上贴的是几月的计划。',
    'm: Schaut mal, welcher Monat bei euch an der Wand hängt.',
    'm: 壁に貼ってあるのが何月の表か、見てください。',
  ],
  ['g: Прошлый.', 'g: Last month.', 'g: 上个月的。', 'g: Der letzte.', 'g: 先月でした。'],
  [
    'm: Свежий график уже у вас. Волшебство закончилось, извините.',
    "m: I've sent you the new one. Sorry to break the spell.",
    'm: 新的发过去了。抱歉，奇迹到此为止。',
    'm: Der neue ist unterwegs. Schade um den Zauber.',
    'm: 最新版を送りました。夢を壊してすみません。',
  ],

  // ksp.overlap
  [
    'm: В графике у вас штукатуры и электрики в одной комнате в один день.',
    'm: The schedule has your plasterers and your electricians in the same room on the same day.',
    'm: 计划上，抹灰的和电工同一天在同一间屋。',
    'm: Laut Terminplan sind eure Verputzer und Elektriker am selben Tag im selben Zimmer.',
    'm: 工程表では、左官と電気が同じ日に同じ部屋です。',
  ],
  ['g: Они сработались.', 'g: They get along.', 'g: 他们配合得挺好。', 'g: Die verstehen sich.', 'g: 仲がいいんです。'],
  [
    'm: Один штробит то, что другой вчера выровнял.',
    'm: One of them cuts open what the other one smoothed yesterday.',
    'm: 一个昨天刚抹平，一个今天就开槽。',
    'm: Der eine schlitzt auf, was der andere gestern geglättet hat.',
    'm: 昨日ならした壁を、今日もう一人が削っています。',
  ],
  [
    'g: Поэтому работы хватает обоим. Ладно, разведу по этажам.',
    "g: So neither runs out of work. All right, I'll put them on different floors.",
    'g: 所以两边都有活干。行，我把他们分到不同楼层。',
    'g: So geht beiden die Arbeit nie aus. Gut, ich trenne sie nach Geschossen.',
    'g: だから二人とも仕事が途切れないんです。分かりました、階を分けます。',
  ],

  // ksp.friday
  [
    'm: Когда закончите?',
    'm: When will you be done?',
    'm: 什么时候完？',
    'm: Wann seid ihr fertig?',
    'm: いつ終わりますか？',
  ],
  ['g: В пятницу.', 'g: Friday.', 'g: 周五。', 'g: Freitag.', 'g: 金曜です。'],
  ['m: В какую?', 'm: Which one?', 'm: 哪个周五？', 'm: Welchen?', 'm: どの金曜ですか？'],
  [
    'b!c: Прораб печатает… Прораб больше не печатает',
    'b!c: The foreman is typing… The foreman has stopped typing',
    'b!c: 工长正在输入……工长停止了输入',
    'b!c: Der Polier schreibt … Der Polier schreibt nicht mehr',
    'b!c: 現場監督が入力中…現場監督は入力をやめました',
  ],
  [
    'g: Умеете вы испортить хорошую новость.',
    'g: You really know how to ruin good news.',
    'g: 好消息到你这儿就变味。',
    'g: Du kannst einem jede gute Nachricht verderben.',
    'g: せっかくの良い知らせが台なしです。',
  ],
  [
    'b!a: Напоминание создано: пятница, год не указан',
    'b!a: Reminder set: Friday, year not specified',
    'b!a: 已创建提醒：周五，年份未填',
    'b!a: Erinnerung erstellt: Freitag, Jahr nicht angegeben',
    'b!a: リマインダーを設定しました：金曜日、年は未定',
  ],

  // ksp.on_the_wall
  [
    'g: График повесили в бытовке. Уже помогает.',
    "g: The schedule's up on the trailer wall. It's helping already.",
    'g: 进度计划贴在工棚墙上了，立竿见影。',
    'g: Der Terminplan hängt im Container. Er hilft schon.',
    'g: 工程表を詰所の壁に貼りました。もう役立っています。',
  ],
  [
    'm: Стали укладываться?',
    'm: Are you meeting the dates?',
    'm: 能按期完成了？',
    'm: Haltet ihr die Termine ein?',
    'm: 工期を守れるようになりましたか？',
  ],
  [
    'g: Стало меньше дуть. Там щель была.',
    "g: There's less of a draft. It covers a gap.",
    'g: 风小了，正好把墙缝堵上了。',
    'g: Es zieht weniger. Da war ein Spalt.',
    'g: すき間風が減りました。',
  ],
  [
    'm: Прочитайте хотя бы ту сторону, что к вам лицом.',
    'm: Try reading the side that faces you.',
    'm: 朝你那面，好歹读一读。',
    'm: Lest wenigstens die Seite, die zu euch zeigt.',
    'm: せめて、見えている面だけでも読んでください。',
  ],
);
