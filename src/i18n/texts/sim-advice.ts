import { rows } from './row.ts';

// Advice, card by card, in the voice of its department. It is shown in quotation marks: what it quotes itself takes
// the inner ones. A woman may say it as well as a man.
export default rows(
  // rebar_short
  [
    'Плановая машина придёт через несколько недель, зато акт на армирование подпишем без вопросов.',
    "The scheduled truck comes in a few weeks, but we'll sign the rebar certificate with no questions asked.",
    '计划里的那一车过几周才到，但钢筋验收单签起来没人多问。',
    'Die geplante Lieferung kommt erst in einigen Wochen, dafür unterschreiben wir das Bewehrungsprotokoll ohne Rückfragen.',
    '予定の便は数週間先ですが、配筋の検査記録には何も聞かれず署名できます。',
  ],
  [
    'Двенадцать тонн ищут сегодня. Искать их потом в трещинах гораздо дороже.',
    'Look for those twelve tons today. Looking for them in the cracks later costs a lot more.',
    '这十二吨，今天就去找。等以后到裂缝里找，可就贵多了。',
    'Such die zwölf Tonnen heute. Später in den Rissen suchst du sie für viel mehr Geld.',
    '12トンは今日探しましょう。あとでひび割れの中を探すほうが、ずっと高くつきます。',
  ],
  [
    'Наценка за срочность — это премия трейдеру за нашу арифметику.',
    'A rush price is a bonus we pay the trader for our arithmetic.',
    '加急价，就是给钢材商发奖金，奖励我们算术不好。',
    'Ein Eilpreis ist eine Prämie an den Händler für unsere Rechenkünste.',
    '特急料金とは、こちらの計算の腕前に対して業者へ払うボーナスです。',
  ],

  // concrete_short
  [
    'Шов посреди пролёта не подпишу. Зовите второй завод, пусть хоть с мигалкой.',
    "I won't sign off on a joint in mid-span. Call the second plant, with a siren if need be.",
    '跨中留缝，我不签字。叫第二家搅拌站来，拉着警报来都行。',
    'Eine Fuge mitten im Feld unterschreibe ich nicht. Hol das zweite Werk, von mir aus mit Blaulicht.',
    'スパン中央の継ぎ目には署名しません。2軒目の工場を呼んでください、サイレン付きでも構いません。',
  ],
  [
    'Шов по правилам: насечка, промывка, и завтра продолжим.',
    'A joint by the book: roughen it, rinse it, and tomorrow we go on.',
    '缝按规矩留：凿毛，冲洗，明天接着浇。',
    'Eine Fuge nach Vorschrift: aufrauen, spülen, und morgen geht es weiter.',
    '決まりどおりの継ぎ目にしましょう。表面を荒らして、洗って、続きは明日です。',
  ],
  [
    'Шов допустим в трети пролёта. Отметку дам, и это не там, где кончился бетон.',
    "A joint is allowed at a third of the span. I'll mark the spot, and it isn't where the concrete ran out.",
    '缝可以留在跨度的三分之一处。位置我来标，反正不是混凝土用完的地方。',
    'Im Drittel der Spannweite ist eine Fuge zulässig. Ich zeichne sie an, und zwar nicht da, wo der Beton ausging.',
    'スパンの3分の1の位置なら、継ぎ目は許されます。印は付けます。コンクリートが尽きた場所とは違います。',
  ],

  // estimate_nets
  [
    'Лучше честно добавить строку в смету, банк любит, когда цифры сходятся.',
    'Better to add an honest line to the estimate. The bank likes it when figures add up.',
    '老老实实在预算里加一行吧，银行就喜欢数字对得上。',
    'Lieber ehrlich eine Zeile in den Kostenplan schreiben. Die Bank mag es, wenn die Zahlen aufgehen.',
    '見積もりに正直に1行足しましょう。銀行は、数字が合うのが好きです。',
  ],
  [
    'Доп. работы задним числом банк ловит на сверке КС-2, будет неприятно.',
    "Backdated extra work comes out when the bank checks the progress billings. It'll be unpleasant.",
    '倒签的增项，银行一核对工程结算单就露馅，到时候很难看。',
    'Rückdatierte Zusatzleistungen findet die Bank beim Abgleich der Leistungsnachweise. Das wird unangenehm.',
    '日付をさかのぼった追加工事は、銀行が出来高調書を照合すれば見つかります。気まずいことになります。',
  ],
  [
    'Вода в кране продаёт квартиры лучше фонтана во дворе.',
    'Running water sells apartments better than a fountain in the courtyard.',
    '想卖房，水龙头里有水，比院子里有喷泉管用。',
    'Wasser im Hahn verkauft Wohnungen besser als ein Springbrunnen im Hof.',
    '住戸を売ってくれるのは、中庭の噴水より蛇口の水です。',
  ],

  // insul_wrong
  [
    'Г2 на фасаде выше 28 метров — прямое нарушение, при вводе это всплывёт.',
    'G2 on a facade above 28 meters is a plain violation. It will come up at commissioning.',
    '28米以上的外墙用G2，明摆着违规，投用时准会翻出来。',
    'B2 an einer Fassade über 28 Metern ist ein klarer Verstoß. Spätestens bei der Inbetriebnahme kommt das hoch.',
    '28メートルを超える外装にG2は、明らかな違反です。供用開始のときに必ず出てきます。',
  ],
  [
    'Если загорится, искать будут не водителя, а подпись. Подпись ваша.',
    "If it burns, they won't look for the driver. They'll look for the signature, and that one is yours.",
    '真烧起来，没人去找司机，只会找签字。签字的是你。',
    'Wenn es brennt, sucht man nicht den Fahrer, sondern die Unterschrift. Und das ist deine.',
    '燃えたとき探されるのは、運転手ではなく署名です。署名はあなたのものです。',
  ],
  [
    'Поставщик согласен на любую скидку, лишь бы не везти это обратно.',
    'The supplier agrees to any discount that saves the drive back.',
    '只要不用拉回去，供应商打几折都肯。',
    'Der Lieferant gibt jeden Rabatt, Hauptsache, er muss das Zeug nicht zurückfahren.',
    '業者は持ち帰らずに済むなら、いくらでも値引きするそうです。',
  ],

  // windows_late
  [
    'Плёнка и тепловые пушки дешевле месяца простоя отделочников.',
    'Plastic sheeting and heaters are cheaper than a month of idle finishers.',
    '薄膜加几台热风机，比装修工人闲一个月便宜。',
    'Folie und Heizkanonen sind billiger als ein Monat Stillstand im Ausbau.',
    'シートと温風機のほうが、内装班を1か月遊ばせるより安上がりです。',
  ],
  [
    'Штукатурка на минусе держится ровно до первой оттепели. Грейте.',
    'Plaster put on below freezing holds exactly until the first thaw. Heat the place.',
    '零下抹的灰，正好撑到第一次化冻。开暖风吧。',
    'Putz bei Minusgraden hält genau bis zum ersten Tauwetter. Also heizen.',
    '氷点下で塗った壁が持つのは、最初の雪解けまでです。暖めてください。',
  ],
  [
    'Греть улицу через плёнку — дорогое увлечение. Пусть пока закончат подвал.',
    'Heating the street through a sheet of plastic is an expensive hobby. Let them finish the basement first.',
    '隔着薄膜给大街供暖，这爱好太费钱。先让他们把地下室做完。',
    'Durch eine Folie die Straße zu heizen ist ein teures Hobby. Solange kann der Keller fertig werden.',
    'シート越しに外を暖めるのは、高くつく趣味です。まず地下を仕上げてもらいましょう。',
  ],

  // crane_slow
  [
    'Второй кран окупится, если отстаём по графику.',
    "A second crane pays off if we're behind schedule.",
    '进度落后的话，第二台塔吊划得来。',
    'Ein zweiter Kran lohnt sich, wenn wir hinter dem Terminplan liegen.',
    '工程に追われているなら、2台目のクレーンは元が取れます。',
  ],
  [
    'Чините спокойно. Торопливый кран ускоряет только комиссию по расследованию.',
    'Take your time with the repair. A crane in a hurry only speeds up the accident investigators.',
    '踏实修。塔吊一着急，来得最快的是事故调查组。',
    'In Ruhe reparieren. Ein Kran in Eile beschleunigt nur die Unfallkommission.',
    '落ち着いて直しましょう。慌てたクレーンで早まるのは、事故調査団の到着だけです。',
  ],
  [
    'Ветер в договоре — форс-мажор. Плита на чужой машине — нет.',
    "Wind is force majeure in the contract. A slab on somebody's car isn't.",
    '合同里写着，刮风算不可抗力。楼板压了别人的车，不算。',
    'Wind steht im Vertrag als höhere Gewalt. Eine Platte auf einem fremden Auto nicht.',
    '契約では、風は不可抗力です。よその車の上のスラブは、違います。',
  ],

  // hidden_brick
  [
    'Два места нашлись за десять минут, и то без фонарика. Вскрывайте.',
    'I found two spots in ten minutes, and without a flashlight at that. Open it up.',
    '十分钟我就找到两处，手电都没开。拆吧。',
    'Ich habe in zehn Minuten zwei Stellen gefunden, und das ohne Taschenlampe. Aufmachen.',
    '10分で2か所見つけました。それも懐中電灯なしで。開けてください。',
  ],
  [
    'Без фото сетки акт на скрытые работы — это сочинение, а не документ.',
    'Without a photo of the mesh, the concealed works certificate is an essay, not a document.',
    '没有钢筋网的照片，隐蔽工程验收单就不是文件，是作文。',
    'Ohne Foto vom Gitter ist das Protokoll verdeckter Arbeiten ein Aufsatz und kein Dokument.',
    '補強網の写真がなければ、隠ぺい部検査記録は書類ではなく作文です。',
  ],
  [
    'Два пустых шва на дом — статистика. А облицовщики уже на лесах, и счёт идёт.',
    'Two empty joints in a building are a statistic. The cladding crew is up on the scaffold, and the meter is running.',
    '一栋楼两条空缝，那叫统计误差。饰面工已经上了脚手架，按天算钱呢。',
    'Zwei leere Fugen pro Gebäude sind Statistik. Aber die Fassadenleute stehen schon auf dem Gerüst, und die Uhr läuft.',
    '1棟に目地の詰め忘れが2本なら、誤差の範囲です。外装班はもう足場の上で、日当もかかり始めています。',
  ],

  // acts_lost
  [
    'Вскрыть шурф и переосвидетельствовать — единственный чистый путь.',
    "Dig a test pit and certify the waterproofing again. It's the only clean way.",
    '挖个探坑，重新验收，要清清白白过关，只有这一条路。',
    'Eine Schürfgrube ausheben und neu abnehmen, das ist der einzige saubere Weg.',
    '試掘して検査をやり直す。まっとうな道はそれだけです。',
  ],
  [
    'Честная яма у фундамента дешевле подписи человека, который уже уволился.',
    'An honest hole by the foundation is cheaper than the signature of a man who has already quit.',
    '老老实实在基础边上挖个坑，比一个离职的人的签名便宜。',
    'Ein ehrliches Loch am Fundament ist billiger als die Unterschrift eines Mannes, der schon gekündigt hat.',
    '基礎の脇の正直な穴は、辞めた人の署名より安く済みます。',
  ],
  [
    'Папка найдётся. Прошлую держали под чайником, и ничего, дом стоит.',
    'The folder will turn up. The last one was under the kettle, and that building is still standing.',
    '文件夹会找到的。上一本垫在水壶底下，那栋楼不也好好立着。',
    'Die Mappe taucht wieder auf. Die letzte lag unter dem Wasserkocher, und das Gebäude steht auch noch.',
    'ファイルは出てきます。前回はやかんの敷物になっていましたが、建物は今も立っています。',
  ],

  // pit_flood
  [
    'Насосы будут к обеду. Вода графиков не читает, зато банк читает.',
    "The pumps will be here by lunch. Water doesn't read schedules, but the bank does.",
    '水泵中午就到。水不看进度表，银行可是看的。',
    'Die Pumpen sind bis Mittag da. Wasser liest keine Terminpläne, die Bank schon.',
    'ポンプは昼には着きます。水は工程表を読みませんが、銀行は読みます。',
  ],
  [
    'Быстрая откачка вымоет песок из-под плиты. А на нём стоит весь расчёт.',
    'Fast pumping washes out the sand under the slab. And the whole calculation stands on that sand.',
    '抽得太猛，会把底板下的沙子一起带走。整套计算可都立在那些沙子上。',
    'Schnelles Abpumpen spült den Sand unter der Platte weg. Und auf dem steht die ganze Berechnung.',
    '急いで汲み出すと、基礎スラブの下の砂まで流れます。計算はすべて、その砂の上に立っています。',
  ],
  [
    'Подождём, пока уйдёт вода, и проверим отметки дна.',
    "Let's wait until the water is gone and check the level of the pit floor.",
    '等水退了，再把坑底标高复测一遍。',
    'Warten wir, bis das Wasser weg ist, und messen dann die Sohle nach.',
    '水が引くのを待って、底の高さを測り直しましょう。',
  ],

  // migrants
  [
    'Документы делают две недели, рейд — одно утро. Оформляйте, и все спят спокойно.',
    'Papers take two weeks; a raid takes one morning. Get them the papers, and everybody sleeps well.',
    '办证件要两周，突击检查只要一个早上。办了吧，大家都睡得踏实。',
    'Papiere dauern zwei Wochen, eine Razzia einen Vormittag. Besorg die Papiere, und alle schlafen ruhig.',
    '書類は2週間、抜き打ち調査は朝のひとときです。手続きをすれば、みんな安心して眠れます。',
  ],
  [
    'Пусть ГП пришлёт других, с бумагами. Каркасы умеют вязать не только здесь.',
    "Let the GC send others, with papers. These aren't the only people who can tie a cage.",
    '让总包另派一队有证的来。会绑钢筋笼的，又不止他们。',
    'Soll der GU andere schicken, mit Papieren. Körbe flechten können auch die.',
    'ゼネコンに、書類のそろった班を頼みましょう。鉄筋を組める人は、ほかにもいます。',
  ],
  [
    'Оформление — пара миллионов, рейд обойдётся дороже.',
    'The papers cost a couple of million. A raid costs more.',
    '办手续两百万上下，被查一次可不止。',
    'Die Papiere kosten ein paar Millionen, eine Razzia kostet mehr.',
    '手続きは200万ほど。調査が入れば、もっとかかります。',
  ],

  // night_noise
  [
    'Компенсации и шумозащита закроют вопрос до прокуратуры.',
    'Compensation and noise screens settle this before it reaches the prosecutor.',
    '补偿加隔音屏，事情不用闹到检察院。',
    'Entschädigung und Schallschutz klären das, bevor es beim Staatsanwalt landet.',
    '補償と防音壁があれば、話が検察に行く前に片づきます。',
  ],
  [
    'Днём тоже строится, проверено. И болты днём видно.',
    "Buildings go up in the daytime, too. I've checked. You can even see the bolts.",
    '白天也能盖楼，我试过。而且白天看得见螺栓。',
    'Tagsüber kann man auch bauen, ich habe es ausprobiert. Und man sieht die Schrauben.',
    '建物は昼間でも建ちます、確かめました。昼ならボルトも見えます。',
  ],
  [
    'Соседи — наши будущие покупатели, не ссорьтесь с ними.',
    "The neighbors are our future buyers. Don't fall out with them.",
    '邻居就是将来的购房者，别跟他们闹僵。',
    'Die Nachbarn sind unsere künftigen Käufer. Verdirb es dir nicht mit ihnen.',
    '近隣の方々は未来の購入者です。けんかはやめましょう。',
  ],

  // lifts_cheap
  [
    'Расчёт сделан на утро понедельника. „Аналог“ — на жильцов, которые никуда не спешат.',
    "I planned for Monday morning. The 'equivalent' plans for people who are in no hurry.",
    '我是按周一早上算的。那个‘同类产品’以为住户都不赶时间。',
    'Ich habe mit dem Montagmorgen gerechnet. Das ‚Gleichwertige‘ rechnet mit Leuten, die es nicht eilig haben.',
    '私は月曜の朝を前提に計算しました。『同等品』は、誰も急がない前提です。',
  ],
  [
    'Замена с новым расчётом законна. Медленная кабина лучше шильдика с чужой биографией.',
    "A replacement with a new calculation is legal. Better a slow elevator than a nameplate with somebody else's life story.",
    '重新核算再换，合法。轿厢慢一点，总好过铭牌冒名顶替。',
    'Ein Austausch mit neuer Berechnung ist legal. Lieber eine langsame Kabine als ein Typenschild mit fremdem Lebenslauf.',
    '計算をやり直しての変更なら合法です。他人の経歴を名乗る銘板より、遅いかごのほうがましです。',
  ],
  [
    'Шумный лифт — первое, на что жалуются в отзывах.',
    'A noisy elevator is the first thing people complain about in reviews.',
    '评价里头一条抱怨，永远是电梯吵。',
    'Ein lauter Aufzug ist das Erste, worüber sich die Leute in Bewertungen beschweren.',
    'レビューの苦情は、まずエレベーターの音から始まります。',
  ],

  // theft
  [
    'Камеры, забор и собака. Собака согласна без премии.',
    'Cameras, a fence and a dog. The dog will do it without a bonus.',
    '摄像头、围挡，再加一条狗。狗说了，不要奖金。',
    'Kameras, Zaun und ein Hund. Der Hund macht es ohne Prämie.',
    'カメラと囲いと犬です。犬はボーナスなしで引き受けてくれます。',
  ],
  [
    'Недостача копится каждый месяц, лучше закрыть сразу.',
    'The gap grows every month. Better to close it now.',
    '亏空月月见涨，不如一次堵上。',
    'Jeden Monat fehlt mehr. Schieb dem besser gleich einen Riegel vor.',
    '不足分は毎月ふくらみます。今のうちに手を打つのが得です。',
  ],
  [
    'Списывать на ГП без доказательств — спор и обида.',
    'Blaming the GC without proof means a quarrel and a grudge.',
    '没证据就赖总包，吵一架，还结下梁子。',
    'Dem GU ohne Beweise etwas anzuhängen bringt Streit und böses Blut.',
    '証拠もなくゼネコンのせいにすれば、争いと恨みが残ります。',
  ],

  // yard_budget
  [
    'Люди покупают квартиру, а влюбляются в двор. Не разлучайте их.',
    "People buy the apartment, but they fall in love with the courtyard. Don't split them up.",
    '大家买的是房子，爱上的是院子。别拆散他们。',
    'Die Leute kaufen die Wohnung, aber verlieben sich in den Hof. Trenn die beiden nicht.',
    '人は住戸を買い、中庭に恋をします。引き離さないでください。',
  ],
  [
    'Сосны вырастут сами, лет за сорок. Бюджет не вырастет.',
    "The pines will grow by themselves, in forty years or so. The budget won't.",
    '松树自己会长，四十来年就行。预算可不会自己长。',
    'Kiefern wachsen von allein, in vierzig Jahren oder so. Das Budget nicht.',
    '松はひとりでに育ちます、40年ほどで。予算は育ちません。',
  ],
  [
    'Двор в рекламе — это обещание, по нему могут прийти претензии.',
    'A courtyard in an ad is a promise, and promises bring claims.',
    '广告里的庭院就是承诺，兑现不了会有人来索赔。',
    'Ein Hof in der Werbung ist ein Versprechen, und daraus können Ansprüche werden.',
    '広告の中庭は約束です。守らなければ、クレームになりえます。',
  ],

  // soil
  [
    'Шпунт — и спим спокойно, переделка проекта займёт месяц.',
    'Sheet piles, and we sleep well. A redesign takes a month.',
    '打上板桩，睡得安稳。改设计要一个月。',
    'Spundwand, und wir schlafen ruhig. Neu planen dauert einen Monat.',
    '矢板を打てば、安心して眠れます。設計のやり直しには1か月かかります。',
  ],
  [
    'Без шпунта откос придёт к нам сам, вместе с бытовками.',
    'Without sheet piling, the slope will come to us and bring the trailers along.',
    '不打板桩，边坡会自己找上门，还捎上几间工棚。',
    'Ohne Spundwand kommt die Böschung von selbst zu uns, samt den Containern.',
    '矢板がなければ、法面のほうから訪ねてきます。詰所を連れて。',
  ],
  [
    'Исправить чертёж дешевле, чем закопать вокруг него полкилометра стали.',
    'Changing a drawing is cheaper than burying half a kilometer of steel around it.',
    '改一张图，总比在它四周埋半公里钢材便宜。',
    'Einen Plan zu ändern ist billiger, als einen halben Kilometer Stahl darum herum zu vergraben.',
    '図面を直すほうが、その周りに500メートルの鋼材を埋めるより安く済みます。',
  ],

  // facade_shade
  [
    'Фасад — это одна стена, а не каталог образцов. Перезаказывайте.',
    'A facade is one wall, not a sample book. Order again.',
    '外立面是一面墙，不是色卡本。重新订。',
    'Eine Fassade ist eine Wand und kein Musterkatalog. Neu bestellen.',
    '外装は1枚の壁です。見本帳ではありません。注文し直してください。',
  ],
  [
    'Фотографируют дом с улицы. Двор видят те, кто уже купил.',
    'People photograph the building from the street. The courtyard side is for those who have already bought.',
    '拍照都是从街上拍。看见院子那面的，都已经买了房。',
    'Fotografiert wird von der Straße aus. Den Hof sehen die, die schon gekauft haben.',
    '写真は通りから撮られます。中庭側を見るのは、もう買った方々です。',
  ],
  [
    'Полтона не стоят второй партии. Со двора сойдут за идею архитектора.',
    "Half a shade isn't worth another batch. On the courtyard side it'll pass for the architect's idea.",
    '为半个色号再买一批不值。放在院子那面，就说是建筑师的创意。',
    'Ein halber Ton ist keine neue Lieferung wert. Im Hof geht er als Idee des Architekten durch.',
    '半トーンのために、もう一度買うほどではありません。中庭側なら、建築家の狙いで通ります。',
  ],

  // shaft_tilt
  [
    'Рубите сейчас, пока в шахте эхо, а не жильцы.',
    'Chip it now, while the shaft has an echo and no residents.',
    '现在就凿，趁井道里只有回声，没有住户。',
    'Jetzt stemmen, solange im Schacht nur ein Echo steckt und keine Bewohner.',
    '今のうちに削りましょう。シャフトにいるのが、住民ではなくこだまのうちに。',
  ],
  [
    'Четыре сантиметра я спрячу в кронштейнах. Пересчитаем и подпишем.',
    "I can hide four centimeters in the brackets. We'll recalculate and sign.",
    '四厘米，我能藏进支架里。重算一遍就签字。',
    'Vier Zentimeter verstecke ich in den Halterungen. Wir rechnen nach und unterschreiben.',
    '4センチなら、ブラケットの中に隠せます。計算し直して署名しましょう。',
  ],
  [
    'Отклонение с подписью — это чертёж. Без подписи — кривая шахта.',
    "A deviation with a signature is a drawing. Without one it's a crooked shaft.",
    '偏差签了字，就是图纸。没签字，就是歪井。',
    'Eine Abweichung mit Unterschrift ist ein Plan. Ohne ist sie ein schiefer Schacht.',
    '署名のあるずれは図面です。署名がなければ、曲がったシャフトです。',
  ],

  // heating_leak
  [
    'Переварить все стыки — дёшево сейчас, дорого у жильцов.',
    'Rewelding every joint is cheap now and expensive once people live there.',
    '接头全部重焊，现在便宜，等住了人就贵了。',
    'Alle Nähte neu schweißen: jetzt billig, mit Bewohnern teuer.',
    '継ぎ目の溶接し直しは、今なら安く、入居後は高くつきます。',
  ],
  [
    'Три этажа потекли — три и починим. Остальные держат, не будите их.',
    "Three floors leak, so we fix three. The rest hold. Don't wake them.",
    '漏了三层，就修三层。其余的都撑着呢，别吵醒它们。',
    'Drei Geschosse tropfen, also flicken wir drei. Der Rest hält, weck ihn nicht.',
    '漏れたのは3つの階、直すのも3つです。残りは持ちこたえています、起こさないでください。',
  ],
  [
    'Залив квартир — это претензии и суды.',
    'Flooded apartments mean claims and courts.',
    '淹了人家房子，就是索赔加打官司。',
    'Wasser in den Wohnungen heißt Ansprüche und Prozesse.',
    '住戸が水浸しになれば、クレームと裁判です。',
  ],

  // parking
  [
    'Вчера ушла семья: трое детей, две машины. И самая большая квартира в доме.',
    'A family walked away yesterday: three kids, two cars. And the largest apartment in the building.',
    '昨天跑了一单：一家人，三个孩子，两辆车，看中的还是全楼最大的那套房。',
    'Gestern ging eine Familie: drei Kinder, zwei Autos. Und die größte Wohnung im Gebäude.',
    '昨日、あるご家族を逃しました。お子さん3人、車2台。そして建物でいちばん広い住戸も。',
  ],
  [
    'Парковка дорогая, окупится не сразу.',
    "Parking is expensive, and it won't pay off at once.",
    '停车场造价高，一时半会儿回不了本。',
    'Parkplätze sind teuer und rechnen sich nicht sofort.',
    '駐車場は高く、すぐには元が取れません。',
  ],
  [
    'За честное „нет“ не судят. А обещание можно распечатать и принести.',
    "Nobody sues over an honest 'no.' A promise can be printed out and brought along.",
    '老老实实说‘不’，没人告你。许下的诺，可是能打印出来带上门的。',
    'Wegen eines ehrlichen ‚Nein‘ klagt niemand. Ein Versprechen kann man ausdrucken und mitbringen.',
    '正直な『いいえ』を訴える人はいません。約束は、印刷して持ってこられます。',
  ],

  // snow
  [
    'Технику на уборку — и работаем.',
    "Get machines on the snow, and we're back to work.",
    '上机械，清了雪就开工。',
    'Räumfahrzeuge her, und weiter geht es.',
    '除雪車を入れて、仕事に戻りましょう。',
  ],
  [
    'Лопаты у нас свои, люди тоже. Зачем платить за то, что само растает?',
    'We have our own shovels and our own people. Why pay for something that melts by itself?',
    '铁锹是自家的，人也是自家的。反正会化，花这钱干吗？',
    'Schaufeln haben wir, Leute auch. Warum für etwas zahlen, das von selbst schmilzt?',
    'シャベルも人手もあります。放っておけば解けるものに、お金を払いますか？',
  ],
  [
    'Снег вывозят на полигон, по талону. Скучно, зато никто не придёт с фотографиями.',
    'Snow goes to the landfill, with a receipt. Dull, but nobody shows up with photographs.',
    '雪要拉到消纳场，还得开单子。无聊是无聊，但不会有人拿着照片找上门。',
    'Schnee fährt man auf die Deponie, mit Beleg. Langweilig, aber es kommt niemand mit Fotos.',
    '雪は伝票を付けて処分場へ運びます。退屈ですが、誰も写真を持って訪ねてきません。',
  ],

  // bad_sub
  [
    'Требуйте замену, пока брак не ушёл под бетон.',
    'Demand a replacement before the defects vanish under concrete.',
    '趁缺陷还没埋进混凝土，要求换人。',
    'Verlang Ersatz, bevor die Mängel unter Beton verschwinden.',
    '不具合がコンクリートに埋まる前に、交代を求めてください。',
  ],
  [
    'Замену будут искать полмесяца. Эти хотя бы приходят к восьми.',
    'Finding others takes half a month. These at least show up at eight.',
    '换人要找半个月。这帮人好歹八点准到。',
    'Ersatz zu finden dauert einen halben Monat. Die hier kommen wenigstens um acht.',
    '代わりを探すのに半月かかります。この人たちは、少なくとも8時に来ます。',
  ],
  [
    'Право отвода субподрядчика есть в договоре ГП.',
    "The GC's contract gives us the right to reject a subcontractor.",
    '总包合同里写明了，我们有权否决分包商。',
    'Das Recht, einen Nachunternehmer abzulehnen, steht im Vertrag mit dem GU.',
    '下請けを断る権利は、ゼネコンとの契約にあります。',
  ],

  // gp_extra
  [
    'Торгуйтесь: у них аванс, им некуда уходить.',
    'Haggle. They have our advance and nowhere to go.',
    '跟他们砍价：预付款都收了，还能走到哪儿去。',
    'Verhandle: Der GU hat den Vorschuss, er kann nirgendwohin.',
    '値切りましょう。前金を受け取った相手に、行き先はありません。',
  ],
  [
    'Обиженный ГП и строит обиженно. Заплатите, верну неделями.',
    "An offended GC builds like one. Pay, and I'll pay it back in weeks off the schedule.",
    '总包一委屈，楼也盖得委屈。给他吧，我拿工期还你。',
    'Ein beleidigter GU baut auch beleidigt. Zahl, und ich gebe es dir in Wochen zurück.',
    'すねたゼネコンは、すねたまま建てます。払ってください、日数でお返しします。',
  ],
  [
    'По договору цена твёрдая, доплата — только допсоглашением.',
    'The contract has a fixed price. Anything on top needs a change order.',
    '合同是固定总价，要加钱，得签补充协议。',
    'Im Vertrag steht ein Festpreis. Mehr gibt es nur mit Nachtrag.',
    '契約は固定価格です。上乗せには変更契約が要ります。',
  ],

  // neighbors
  [
    'С сильными юристами иск отклонят на первом заседании.',
    'With strong lawyers the suit is dismissed at the first hearing.',
    '律师够硬，第一次开庭就能让法院驳回诉讼。',
    'Mit starken Anwälten wird die Klage beim ersten Termin abgewiesen.',
    '腕の立つ弁護士がいれば、最初の審理で退けられます。',
  ],
  [
    'Новости про суд пугают покупателей.',
    'News about a lawsuit scares buyers.',
    '打官司的新闻会吓跑购房者。',
    'Nachrichten über einen Prozess verschrecken die Käufer.',
    '裁判のニュースは、購入者を怖がらせます。',
  ],
  [
    'Половина таких исков отклоняется и без нас.',
    'Half of these suits are dismissed without our help.',
    '这种官司，一半不用我们出面也会驳回。',
    'Die Hälfte solcher Klagen wird auch ohne uns abgewiesen.',
    'こうした訴えの半分は、何もしなくても退けられます。',
  ],

  // winter
  [
    'Прогрев — и монолит идёт почти без потерь.',
    'The frame goes up almost at full pace with heating.',
    '一加热，主体结构几乎不耽误。',
    'Wenn wir heizen, läuft der Rohbau fast ohne Einbußen.',
    '加熱すれば、躯体はほとんど止まらず進みます。',
  ],
  [
    'Прогрев — это деньги, превращённые в пар. Весна греет бесплатно.',
    'Heating is money turned into steam. Spring heats for free.',
    '加热，就是把钱变成蒸汽。春天供暖可不收费。',
    'Heizen ist Geld, das zu Dampf wird. Der Frühling heizt umsonst.',
    '加熱とは、お金を湯気に変えることです。春なら無料で暖めてくれます。',
  ],
  [
    'Замёрзший бетон выглядит как настоящий. До весны.',
    'Frozen concrete looks like the real thing. Until spring.',
    '冻过的混凝土看着跟真的一样。到开春为止。',
    'Gefrorener Beton sieht aus wie echter. Bis zum Frühling.',
    '凍ったコンクリートは本物に見えます。春までは。',
  ],

  // inspection between two stages
  [
    'Сами увидим примерно {0}% брака. За чужие глаза можно не платить.',
    "We'll spot about {0}% of the defects ourselves. No need to pay for other people's eyes.",
    '缺陷我们自己能看出约{0}%，用不着花钱借别人的眼睛。',
    'Etwa {0} % der Mängel sehen wir selbst. Fremde Augen müssen wir nicht bezahlen.',
    '不具合の約{0}%は自分たちで見つけられます。よその目にお金を払わなくても大丈夫です。',
  ],
  [
    'Сами мы найдём только то, обо что споткнёмся. Зовите внешних.',
    "We'd only find what we trip over. Call in the outsiders.",
    '靠我们自己，只能找到绊了脚的那些。请外面的公司来吧。',
    'Allein finden wir nur, worüber wir stolpern. Hol die Externen.',
    '自分たちで見つけられるのは、つまずいたものだけです。外部の会社を呼んでください。',
  ],
  [
    'У внешних акт с печатью и фото по осям. Такое в папке лежит красиво.',
    'The outsiders bring a stamped certificate and photos by grid line. That looks good in a folder.',
    '外面的公司出盖章的验收单，照片按轴线排好。放进文件夹，好看。',
    'Die Externen liefern ein Protokoll mit Stempel und Fotos nach Achsen. Das macht sich gut in der Mappe.',
    '外部なら、判の押された記録に通り芯ごとの写真が付きます。ファイルに入れると映えます。',
  ],
  [
    'Дефекту всё равно, кто его нашёл. Свои хотя бы уже на зарплате.',
    "A defect doesn't care who finds it. Our own people are at least on the payroll already.",
    '缺陷不在乎是谁找到的。自己人好歹已经领着工资。',
    'Dem Mangel ist es egal, wer ihn findet. Unsere Leute stehen wenigstens schon auf der Gehaltsliste.',
    '不具合は、誰に見つかろうと気にしません。社員なら、もう給料を払っています。',
  ],
);
