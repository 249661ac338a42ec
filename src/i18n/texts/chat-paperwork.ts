/*
 * Supplies chat exchanges about site paperwork (`docs.*`) and then about money (`money.*`), as
 * five-language rows handed to `rows` and exported as its result. A conversation is a run of
 * neighbouring rows in speaking order, with replies that lean on the message before them, so
 * moving or inserting a row can break a joke in every language at once. Most exchanges read
 * straight through, but `docs.signature` does not: after "Where?" it holds two answer-and-reply
 * pairs, one set in the mountains and one at a cabin. Each answer has to stay directly above its
 * own reply.
 */
import { rows } from './row.ts';

/**
 * Strings in a row carry the same joke rather than the same words, so edit them by effect. In
 * `docs.hand_writing` the misread word is a lookalike pair in each language: "strong" and
 * "strange" in English, "fest" and "fast" in German; a literal translation would lose it. `{n3p}`
 * stands without a noun in Russian, English and German, which avoids plural endings, while Chinese
 * and Japanese put a counter right after it: 40 gives "There were 40" and "40枚でした". The mark `b!a`
 * in `docs.scan` differs in shape from the plain letters and must be copied exactly into all five
 * strings.
 */
export default rows(
  // docs.steel_papers
  [
    'm: К арматуре нет сертификата.',
    "m: There's no certificate for the rebar.",
    'm: 这批钢筋没有质保书。',
    'm: Zum Stahl fehlt das Zeugnis.',
    'm: 鉄筋の証明書がありません。',
  ],
  [
    'g@rebar_delivery: Был. Он приехал привязанный к пачке.',
    'g@rebar_delivery: There was one. It came tied to a bundle.',
    'g@rebar_delivery: 有的，来的时候绑在钢筋捆上。',
    'g@rebar_delivery: Es gab eins. Es hing an einem Bund.',
    'g@rebar_delivery: ありました。束に結んであったんです。',
  ],
  [
    'm: И где пачка?',
    "m: And where's that bundle?",
    'm: 那捆钢筋呢？',
    'm: Und wo ist der Bund?',
    'm: その束はどこに？',
  ],
  [
    'g: В бетоне. Сертификат тоже, он теперь вечный.',
    "g: In the concrete. So is the certificate. It'll last forever.",
    'g: 在混凝土里。质保书也在，这下永久保存了。',
    'g: Im Beton. Das Zeugnis auch. Hält jetzt ewig.',
    'g: コンクリートの中です。証明書ごと、永久保存されました。',
  ],
  [
    'm: Попросите у завода второй. Смертный.',
    'm: Ask the mill for another one. Paper is fine.',
    'm: 找钢厂再要一份，纸的就行。',
    'm: Bitte im Werk ein neues holen. Papier genügt.',
    'm: 工場に再発行を。紙で結構です。',
  ],

  // docs.hand_writing
  [
    'g: Протокол испытаний бетона готов. Лаборант писал от руки.',
    "g: The concrete report's ready. The lab guy wrote it by hand.",
    'g: 混凝土报告出来了，化验员手写的。',
    'g: Das Betonprotokoll ist da. Der Laborant hat es von Hand geschrieben.',
    'g: コンクリートの報告書ができました。担当者の手書きです。',
  ],
  [
    'm: Тут либо «прочность», либо «пропасть».',
    'm: This says either "strong" or "strange."',
    'm: 这写的是“合格”，还是“命格”？',
    'm: Das heißt entweder „fest“ oder „fast“.',
    'm: これは「強度」ですか、「強風」ですか？',
  ],
  [
    'g: Носили в аптеку. Прочитали как капли, три раза в день.',
    'g: We took it to the pharmacy. They read it as drops, three times a day.',
    'g: 拿去药店问过，他们说是一日三次，饭后服用。',
    'g: Wir waren damit in der Apotheke. Dort las man: Tropfen, dreimal täglich.',
    'g: 薬局で見てもらったら「1日3回、食後」だそうです。',
  ],
  [
    'm: Попросите напечатать.',
    'm: Please ask him to type it.',
    'm: 让他打印一份吧。',
    'm: Bitte lasst es tippen.',
    'm: 印字してもらってください。',
  ],

  // docs.pour_permit
  [
    'g@formwork: Опалубка готова. Ждём разрешение на бетон.',
    "g@formwork: The forms are ready. We're waiting for the permit to pour.",
    'g@formwork: 模板好了，就等浇筑许可。',
    'g@formwork: Die Schalung steht. Wir warten auf die Freigabe zum Betonieren.',
    'g@formwork: 型枠は準備できました。打設許可を待っています。',
  ],
  [
    'm: Подписываю. Все четыре подписи на месте?',
    "m: I'm signing it now. Do you have the other four signatures?",
    'm: 我这就签。另外四个人签了吗？',
    'm: Ich unterschreibe gerade. Sind die anderen vier drauf?',
    'm: 今、署名します。ほかの4人はそろっていますか？',
  ],
  [
    'g: Три и отпечаток кружки. Чья кружка, тот и четвёртый.',
    'g: Three, and a coffee ring. Whoever owns that cup is number four.',
    'g: 签了三个，还有一个咖啡杯印。杯子是谁的，第四个就是谁。',
    'g: Drei und ein Kaffeerand. Wem die Tasse gehört, der ist Nummer vier.',
    'g: 3人分と、コーヒーカップの跡が1つ。カップの持ち主が4人目です。',
  ],
  [
    'm: Найдите кружку. Я подожду, миксеры нет.',
    "m: Find that cup. I can wait. The mixers can't.",
    'm: 把杯子的主人找出来。我能等，搅拌车等不了。',
    'm: Findet die Tasse. Ich kann warten, die Mischer nicht.',
    'm: カップの主を探してください。私は待てても、ミキサー車は待てません。',
  ],

  // docs.hidden_works
  [
    'g: Нужен акт на скрытые работы. Работы скрыли хорошо.',
    "g: We need a certificate for the concealed works. They're concealed very well.",
    'g: 得办隐蔽工程验收单。活儿隐蔽得特别好。',
    'g: Wir brauchen das Protokoll für die verdeckten Arbeiten. Verdeckt sind sie gründlich.',
    'g: 隠ぺい部の検査記録が必要です。実によく隠れています。',
  ],
  [
    'm: Фото до закрытия есть?',
    'm: Do you have photos from before?',
    'm: 封闭前拍照了吗？',
    'm: Gibt es Fotos von vorher?',
    'm: 隠れる前の写真はありますか？',
  ],
  [
    'g: Есть. На всех бригадир, за ним немного арматуры.',
    "g: Yes. The crew leader's in all of them, with a bit of rebar behind him.",
    'g: 拍了。每张都是班组长，后面露出一点钢筋。',
    'g: Ja. Auf allen steht der Vorarbeiter, dahinter etwas Stahl.',
    'g: あります。どれも班長が写っていて、後ろに鉄筋が少し。',
  ],
  [
    'm: Хорошо, что он стройный.',
    "m: Good thing he's skinny.",
    'm: 幸亏他瘦。',
    'm: Gut, dass er schlank ist.',
    'm: 班長が細身で助かりました。',
  ],

  // docs.handover_stack
  [
    'g@docs_stack: Документы к сдаче. Пока одна стопка из трёх.',
    'g@docs_stack: Handover documents. This is the first of three piles.',
    'g@docs_stack: 交付资料。一共三摞，这是第一摞。',
    'g@docs_stack: Unterlagen für die Übergabe. Stapel eins von drei.',
    'g@docs_stack: 引き渡しの書類です。3山のうち、これが1山目。',
  ],
  ['m: Дотащите?', 'm: Can you carry them all?', 'm: 搬得动吗？', 'm: Könnt ihr das tragen?', 'm: 運べますか？'],
  [
    'g: Бригадир спросил, нельзя ли краном. Жаль, кран уже увезли.',
    "g: The crew leader wanted the crane. We shouldn't have sent it back so early.",
    'g: 班组长问能不能用塔吊。可惜塔吊拆早了。',
    'g: Der Vorarbeiter fragt nach dem Kran. Den haben wir zu früh abgebaut.',
    'g: 班長はクレーンを使いたいそうです。返すのが早すぎました。',
  ],
  [
    'm: Несите по одной. Спиной не рискуйте, она без гарантии.',
    "m: One at a time. Watch your backs. Those aren't under warranty.",
    'm: 一摞一摞来。当心腰，腰可不在保修范围内。',
    'm: Einzeln bitte. Passt auf den Rücken auf, da gibt es keine Gewährleistung.',
    'm: 1山ずつどうぞ。腰に気をつけて。保証の対象外です。',
  ],

  // docs.journal
  [
    'm: В журнале работ за вторник написано «всё как вчера».',
    'm: The site log for Tuesday says "same as yesterday."',
    'm: 施工日志周二写的是“同昨天”。',
    'm: Im Bautagebuch steht für Dienstag: „Wie gestern.“',
    'm: 工事日誌の火曜日に「昨日と同じ」とあります。',
  ],
  ['g: Так и было.', "g: That's how it was.", 'g: 是这样啊。', 'g: So war es.', 'g: そのとおりでした。'],
  [
    'm: А за понедельник «см. вторник».',
    'm: And Monday says "see Tuesday."',
    'm: 周一写的是“见周二”。',
    'm: Und für Montag: „Siehe Dienstag.“',
    'm: 月曜日は「火曜日を参照」です。',
  ],
  [
    'g: Зато не расходится ни на букву.',
    'g: So at least they agree.',
    'g: 起码前后一致。',
    'g: Immerhin widersprechen sich die beiden nicht.',
    'g: 矛盾はしていません。',
  ],
  [
    'm: Перепишите. С событиями.',
    'm: Rewrite it. With events.',
    'm: 重写，要有内容。',
    'm: Neu schreiben. Mit Handlung.',
    'm: 書き直しを。出来事を入れて。',
  ],

  // docs.revision
  [
    'g: Строим по ревизии Б или В?',
    'g: Are we building from revision B or C?',
    'g: 照B版图施工，还是C版？',
    'g: Bauen wir nach Planstand B oder C?',
    'g: 図面はB版とC版、どちらで施工しますか？',
  ],
  [
    'm: По В. Её выслали в понедельник.',
    'm: C. It was sent on Monday.',
    'm: C版，周一发的。',
    'm: Nach C. Der kam am Montag.',
    'm: C版です。月曜に送りました。',
  ],
  [
    'g: Хорошо. А то у нас половина за Б, уже агитируют.',
    'g: Good. Half of the crew supports B. They were starting to campaign.',
    'g: 好。这边一半人支持B版，都开始拉票了。',
    'g: Gut. Die halbe Kolonne ist für B und macht schon Wahlkampf.',
    'g: よかった。半数がB版派で、もう選挙運動が始まっていました。',
  ],
  [
    'm: Выборы отменяются. Б в архив.',
    "m: The election's off. File B away.",
    'm: 选举取消。B版归档。',
    'm: Die Wahl fällt aus. B kommt ins Archiv.',
    'm: 選挙は中止です。B版は保管庫へ。',
  ],

  // docs.signature
  [
    'g: Акт готов, не хватает подписи. Человек в отпуске.',
    "g: The certificate's ready. One signature is missing, and it's on vacation.",
    'g: 验收单好了，差一个签字，签字的人休假去了。',
    'g: Das Protokoll ist fertig, nur eine Unterschrift fehlt. Der Mann dazu ist im Urlaub.',
    'g: 検査記録はできました。署名が1つ足りません。本人は休暇中です。',
  ],
  ['m: Где?', 'm: Where?', 'm: 在哪儿？', 'm: Wo?', 'm: どちらへ？'],
  [
    'g: В горах. Говорит, связь есть, если залезть на сосну.',
    "g: In the mountains. He says there's a signal if he climbs a tree.",
    'g: 在山里。说爬到树上有信号。',
    'g: In den Bergen. Empfang gibt es, sagt er, wenn er auf einen Baum klettert.',
    'g: 山です。木に登れば電波が入るそうです。',
  ],
  [
    'm: Пусть лезет. Высотные работы мы ему зачтём.',
    "m: Then up he goes. We'll pay him for work at height.",
    'm: 那就爬吧，给他算高空作业补贴。',
    'm: Dann rauf mit ihm. Es gibt Höhenzulage.',
    'm: 登ってもらいましょう。高所作業手当を付けます。',
  ],
  [
    'g: На даче, строит баню. Просит прислать нашего каменщика.',
    "g: At his cabin, building a sauna. He's asking for one of our bricklayers.",
    'g: 在乡下老家盖房子，还想借咱们一个瓦工。',
    'g: Im Garten, er baut eine Sauna. Er bittet um einen unserer Maurer.',
    'g: 別荘でサウナを建てています。うちの職人を貸してほしいそうで。',
  ],
  [
    'm: Подпись вперёд, каменщик потом.',
    "m: Signature first. Then we'll talk about bricklayers.",
    'm: 先签字，再谈瓦工。',
    'm: Erst die Unterschrift, dann der Maurer.',
    'm: 署名が先、職人はその後です。',
  ],

  // docs.lift_passport
  [
    'm: Где паспорт лифта?',
    "m: Where's the elevator's logbook?",
    'm: 电梯的合格证在哪儿？',
    'm: Wo ist das Prüfbuch vom Aufzug?',
    'm: エレベーターの検査証はどこですか？',
  ],
  ['g: В лифте.', 'g: In the elevator.', 'g: 在电梯里。', 'g: Im Aufzug.', 'g: エレベーターの中です。'],
  ['m: А лифт?', 'm: And the elevator?', 'm: 电梯呢？', 'm: Und der Aufzug?', 'm: エレベーターは？'],
  [
    'g: Без паспорта не открывается.',
    "g: It won't open without its logbook.",
    'g: 没有合格证不让开。',
    'g: Geht ohne Prüfbuch nicht auf.',
    'g: 検査証がないと開きません。',
  ],
  [
    'm: Позовите монтажника. И сделайте копию.',
    'm: Get the installer. Then make a copy.',
    'm: 叫安装工来，然后复印一份。',
    'm: Holt den Monteur. Und macht dann eine Kopie.',
    'm: 作業員を呼んでください。それからコピーを1部。',
  ],

  // docs.scan
  [
    'm: Скан акта пришёл вверх ногами.',
    'm: The certificate was scanned upside down.',
    'm: 验收单扫描件是倒着的。',
    'm: Das Protokoll ist verkehrt herum gescannt.',
    'm: 検査記録のスキャンが上下逆さまです。',
  ],
  [
    'g: Это смотря откуда смотреть.',
    'g: Depends on how you look at it.',
    'g: 看你从哪边看了。',
    'g: Kommt drauf an, wie man schaut.',
    'g: 見る方向によります。',
  ],
  [
    'm: Я смотрю в экран.',
    "m: I'm looking at it on a screen.",
    'm: 我看的是屏幕。',
    'm: Ich schaue auf einen Bildschirm.',
    'm: 画面で見ています。',
  ],
  [
    'g: Ну вот, а я его поворачивал.',
    "g: That's odd. I turned it around for you.",
    'g: 怪了，我特意给你转过来的。',
    'g: Komisch. Ich hatte es extra gedreht.',
    'g: おかしいな。わざわざ回したんですが。',
  ],
  [
    'b!a: Документ повёрнут автоматически',
    'b!a: Document rotated automatically',
    'b!a: 文件已自动旋转',
    'b!a: Dokument automatisch gedreht',
    'b!a: 文書を自動で回転しました',
  ],

  // money.price
  [
    'g: Поставщик бетона хочет на {pct}% больше. Говорит, цемент расстроился.',
    'g: The concrete supplier wants {pct}% more. He says cement is having a hard time.',
    'g: 混凝土供应商要涨{pct}%，说水泥最近心情不好。',
    'g: Der Betonlieferant will {pct} % mehr. Dem Zement gehe es nicht gut, sagt er.',
    'g: 生コン業者が{pct}%の値上げを求めています。セメントが大変なんだそうです。',
  ],
  [
    'm: У нас в договоре твёрдая цена.',
    'm: Our contract has a fixed price.',
    'm: 咱们合同是固定价。',
    'm: Im Vertrag steht ein Festpreis.',
    'm: 契約は固定価格です。',
  ],
  [
    'g: Я так и сказал. Он ответил: «Попробовать стоило».',
    "g: That's what I told him. He said it was worth a try.",
    'g: 我也这么说。他说：“我就试试。”',
    'g: Habe ich auch gesagt. Er meinte, einen Versuch war es wert.',
    'g: そう伝えました。「言ってみただけ」だそうです。',
  ],
  [
    'm: Передайте цементу, чтобы держался. Ему положено.',
    "m: Tell the cement to hold on. That's its job.",
    'm: 让水泥挺住，它就是干这个的。',
    'm: Grüß den Zement, er soll fest bleiben. Das ist sein Beruf.',
    'm: セメントには、固い意志でと伝えてください。',
  ],

  // money.extra_works
  [
    'g: Принёс допсоглашение. Там всего одна страница.',
    "g: I have a change order for you. It's just one page.",
    'g: 我带来一份补充协议，就一页纸。',
    'g: Ich habe einen Nachtrag dabei. Nur eine Seite.',
    'g: 追加工事の契約書をお持ちしました。たった1枚です。',
  ],
  ['m: А в приложении?', 'm: And the appendix?', 'm: 附件呢？', 'm: Und der Anhang?', 'm: 別紙は？'],
  [
    'g: Приложение едет отдельно. На тележке.',
    "g: That's coming separately. On a cart.",
    'g: 附件随后到，用小推车拉着。',
    'g: Kommt extra. Auf einer Karre.',
    'g: 別便です。台車で。',
  ],
  [
    'm: Тележку разверните. Всё это уже есть в договоре.',
    "m: Turn the cart around. All of that's in the contract already.",
    'm: 让推车掉头，合同里全包了。',
    'm: Karre umdrehen. Das steht alles schon im Vertrag.',
    'm: 台車は引き返してください。全部、元の契約に入っています。',
  ],

  // money.payment
  [
    'm: Оплату за месяц отправили.',
    "m: This month's payment is on its way.",
    'm: 这个月的工程款已经打了。',
    'm: Die Zahlung für den Monat ist raus.',
    'm: 今月分をお支払いしました。',
  ],
  [
    'g: Пришла! Бригада вдруг вспомнила, как вас зовут.',
    "g: It's here! The crew suddenly remembers your name.",
    'g: 到账了！班组一下子都想起你叫什么了。',
    'g: Ist da! Der Kolonne fällt plötzlich dein Name ein.',
    'g: 届きました！みんな急に、お名前を思い出したようです。',
  ],
  [
    'm: А раньше как называли?',
    'm: What did they call me before?',
    'm: 以前叫我什么？',
    'm: Wie hieß ich vorher?',
    'm: それまでは何と呼ばれていたんですか？',
  ],
  [
    'g: «Опять с вопросами».',
    'g: "The one with the questions."',
    'g: “那个爱问问题的”。',
    'g: „Die Person mit den Fragen.“',
    'g: 「質問の人」です。',
  ],

  // money.estimate
  [
    'm: В смете строка «прочее». Что внутри?',
    'm: The estimate has a line called "other." What\'s in it?',
    'm: 预算里有一行“其他”，里面是什么？',
    'm: In der Kalkulation steht „Sonstiges“. Was ist da drin?',
    'm: 見積もりに「その他」という行があります。中身は何ですか？',
  ],
  ['g: Прочее.', 'g: Other things.', 'g: 其他。', 'g: Sonstiges.', 'g: その他です。'],
  ['m: Подробнее?', 'm: Could you be more specific?', 'm: 能说细点吗？', 'm: Etwas genauer?', 'm: もう少し詳しく。'],
  [
    'g: Верёвка, гвозди, чай и один день, о котором мы не говорим.',
    "g: Rope, nails, tea and one day that we don't talk about.",
    'g: 绳子、钉子、茶叶，还有不愿提起的一天。',
    'g: Seil, Nägel, Tee und ein Tag, über den wir nicht sprechen.',
    'g: ロープ、釘、お茶、それから、誰も語らないある1日です。',
  ],
  [
    'm: Чай оставить. День вычеркнуть.',
    'm: Keep the tea. Delete the day.',
    'm: 茶叶留下，那天划掉。',
    'm: Der Tee bleibt. Der Tag wird gestrichen.',
    'm: お茶は残して、その1日は消しましょう。',
  ],

  // money.advance
  [
    'g: Субподрядчик просит аванс. Говорит, без аванса экскаватор грустит.',
    'g: The subcontractor wants an advance. His excavator gets sad without one.',
    'g: 分包要预付款，说拿不到钱，挖掘机心里难过。',
    'g: Der Nachunternehmer will einen Vorschuss. Ohne wird sein Bagger traurig.',
    'g: 下請けさんが前払いを希望しています。ないとショベルが悲しむそうで。',
  ],
  [
    'm: Договор подписан?',
    'm: Has he signed the contract?',
    'm: 合同签了吗？',
    'm: Ist der Vertrag unterschrieben?',
    'm: 契約書に署名は？',
  ],
  [
    'g: Ручка у него тоже грустит.',
    "g: His pen's sad, too.",
    'g: 他的笔也难过着呢。',
    'g: Sein Stift ist auch traurig.',
    'g: ペンも悲しんでいます。',
  ],
  [
    'm: Сначала развеселите ручку.',
    'm: Cheer up the pen first.',
    'm: 先把笔哄高兴了再说。',
    'm: Muntert zuerst den Stift auf.',
    'm: まず、ペンを元気づけてください。',
  ],

  // money.saving
  [
    'g: Остались целые поддоны. Поставщик готов их выкупить.',
    'g: We have a lot of good pallets left. The supplier buys them back.',
    'g: 剩下一堆好托盘，供应商花钱回收。',
    'g: Wir haben noch heile Paletten übrig. Der Lieferant kauft sie zurück.',
    'g: 無傷のパレットが余りました。業者さんが買い取ってくれます。',
  ],
  ['m: Сколько штук?', 'm: How many?', 'm: 多少个？', 'm: Wie viele?', 'm: 何枚ですか？'],
  [
    'g: Было {n3p}. Потом бригада узнала, что из них выходит отличная скамейка.',
    'g: There were {n3p}. Then the crew found out they make a great bench.',
    'g: 本来{n3p}个，后来班组发现拿来做长凳特别好。',
    'g: Es waren {n3p}. Dann merkte die Kolonne, dass man daraus Bänke bauen kann.',
    'g: {n3p}枚でした。その後、良いベンチになると気づかれまして。',
  ],
  [
    'm: Скамейку оставьте. Остальное сдайте, пока не появился диван.',
    "m: Keep the bench. Return the rest before there's a sofa.",
    'm: 长凳留着。剩下的赶紧退，别等沙发也做出来。',
    'm: Die Bank bleibt. Den Rest zurückgeben, bevor ein Sofa daraus wird.',
    'm: ベンチは残しましょう。ソファができる前に、残りを返してください。',
  ],

  // money.fuel
  [
    'm: Солярки ушло больше, чем в заявке.',
    'm: We used more diesel than planned.',
    'm: 柴油用得比计划多。',
    'm: Wir haben mehr Diesel verbraucht als geplant.',
    'm: 軽油の使用量が予定より多いです。',
  ],
  [
    'g: Генератор много ест. Растёт.',
    "g: The generator eats a lot. It's growing.",
    'g: 发电机饭量大，长身体呢。',
    'g: Der Generator frisst viel. Er wächst noch.',
    'g: 発電機がよく食べます。育ち盛りで。',
  ],
  [
    'm: Генератору шесть лет.',
    "m: It's six years old.",
    'm: 它都六岁了。',
    'm: Er ist sechs Jahre alt.',
    'm: もう6歳ですよ。',
  ],
  [
    'g: Вот и я говорю, в школу скоро.',
    'g: See? It starts school this year.',
    'g: 可不，该上小学了。',
    'g: Eben, er kommt bald in die Schule.',
    'g: ええ、来年は小学生です。',
  ],
  [
    'm: Заведите ему дневник расхода.',
    'm: Then it can start keeping a fuel diary.',
    'm: 那让它先学会记油账。',
    'm: Dann führt er ab jetzt ein Tankheft.',
    'm: では、燃料日記を付けさせましょう。',
  ],
);
