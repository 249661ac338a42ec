import { rows } from './row.ts';

// Situations on the site: the question and its answers. They stand in the log, where labels and colours are found by
// words: none may name another event, unless the Russian text does.
export default rows(
  // rebar_short
  [
    'Неправильно посчитали арматуру: на перекрытие не хватает 12 тонн',
    'Somebody miscounted the rebar: the floor slab is 12 tons short',
    '算错了钢筋用量：这层楼板还差12吨',
    'Bei der Bewehrung hat sich jemand verzählt: Für die Decke fehlen 12 Tonnen',
    '床スラブの鉄筋を数え違え、12トン足りません',
  ],
  [
    'Докупить срочно, с наценкой',
    'Buy the rest at a rush price',
    '高价加急补购',
    'Den Rest zum Eilpreis nachkaufen',
    '特急料金で買い足す',
  ],
  [
    'Ждать плановую машину',
    'Wait for the scheduled truck',
    '等计划里的那一车',
    'Auf die geplante Lieferung warten',
    '予定の便を待つ',
  ],
  [
    'Заменить на меньший диаметр',
    'Use thinner bars instead',
    '换成细一号的',
    'Dünnere Stäbe nehmen',
    '細い径で間に合わせる',
  ],

  // concrete_short
  [
    'Ошиблись в объёме: бетона не хватило на захватку, миксеры уехали',
    'Wrong volume: the concrete ran out in mid-pour and the mixers have left',
    '方量算错：混凝土没浇满这一段，搅拌车已经走了',
    'Verrechnet: Der Beton reicht nicht für die Decke, und die Mischer sind weg',
    '数量ミス：コンクリートが打設の途中で尽き、ミキサー車は帰りました',
  ],
  [
    'Заказать с другого завода втридорога',
    'Order from another plant at triple the price',
    '花三倍的价找另一家搅拌站',
    'Bei einem anderen Werk zum dreifachen Preis bestellen',
    '別の工場に3倍の値段で頼む',
  ],
  ['Сделать рабочий шов', 'Leave a construction joint', '留一道施工缝', 'Eine Arbeitsfuge setzen', '打継ぎ目を設ける'],
  ['Развести остаток водой', "Water down what's left", '兑水凑够', 'Den Rest mit Wasser strecken', '残りを水で薄める'],

  // estimate_nets
  [
    'В смете забыли наружные сети: не хватает бюджета на подключение',
    "The estimate forgot the utility lines: there's no money for the connection",
    '预算漏了室外管网：没钱接入',
    'Im Kostenplan wurden die Hausanschlüsse vergessen: Dafür ist kein Geld da',
    '見積もりからインフラの引き込みが抜け、接続の予算が足りません',
  ],
  [
    'Найти деньги: +2,25% к стройке',
    'Find the money (+2.25% on construction)',
    '筹钱补上（施工成本 +2.25%）',
    'Das Geld auftreiben (+2,25 % Baukosten)',
    '資金を工面する（建設費 +2.25%）',
  ],
  [
    'Забрать деньги у двора',
    "Take it out of the courtyard's budget",
    '从庭院的预算里抠',
    'Beim Hof abzwacken',
    '中庭の予算を回す',
  ],
  [
    'Провести как доп. работы ГП задним числом',
    "Book it as the GC's extra work, backdated",
    '倒签日期，算成总包的增项',
    'Rückdatiert als Zusatzleistung des GU buchen',
    '日付をさかのぼり、ゼネコンの追加工事にする',
  ],

  // insul_wrong
  [
    'На фасад приехал горючий утеплитель вместо проектного',
    "The insulation delivered for the facade burns; the one in the design doesn't",
    '外墙保温板送错了：设计要不燃的，送来的点得着',
    'Für die Fassade kam brennbare Dämmung statt der geplanten',
    '外装用に届いた断熱材は、設計と違って燃える品です',
  ],
  [
    'Вернуть и дождаться проектного',
    'Send it back and wait for the right one',
    '退回去，等对的那种',
    'Zurückschicken und auf die richtige warten',
    '返品し、設計どおりの品を待つ',
  ],
  [
    'Оставить со скидкой, добавить рассечки',
    'Keep it at a discount and add fire breaks',
    '打折留下，加装防火隔离带',
    'Mit Rabatt behalten und Brandriegel einbauen',
    '値引きで引き取り、延焼防止材を足す',
  ],
  [
    'Переклеить бирки и монтировать',
    'Swap the labels and install it',
    '换张标签，照装不误',
    'Etiketten tauschen und einbauen',
    'ラベルを貼り替えて取り付ける',
  ],

  // windows_late
  [
    'Окна задерживаются на месяц, а на носу холода',
    'The windows are a month late, and the cold is at the door',
    '窗户要晚一个月，天眼看就冷了',
    'Die Fenster kommen einen Monat später, und die Kälte steht vor der Tür',
    '窓の到着は1か月先、寒さはすぐそこです',
  ],
  [
    'Тепловой контур плёнкой и пушки',
    'Seal the openings with plastic and run heaters',
    '薄膜封窗洞，开热风机',
    'Öffnungen mit Folie schließen, Heizkanonen an',
    '開口をシートでふさぎ、温風機を回す',
  ],
  ['Ждать окна', 'Wait for the windows', '等窗户', 'Auf die Fenster warten', '窓を待つ'],
  [
    'Штукатурить в холод, без окон',
    'Plaster in the cold, without windows',
    '没有窗，冻着也抹灰',
    'Ohne Fenster in der Kälte verputzen',
    '窓がないまま、寒い中で壁を塗る',
  ],

  // crane_slow
  [
    'Монтаж перекрытий отстаёт: башенный кран простаивает из-за ветра и поломок',
    'Slab work is behind schedule: wind and breakdowns keep the tower crane idle',
    '楼板吊装落后：塔吊又是大风又是故障，一直停着',
    'Die Deckenmontage hinkt hinterher: Wind und Pannen legen den Turmkran lahm',
    '床スラブの据え付けが進みません：強風と故障でタワークレーンが止まっています',
  ],
  [
    'Арендовать второй кран',
    'Rent a second crane',
    '再租一台塔吊',
    'Einen zweiten Kran mieten',
    'クレーンをもう1台借りる',
  ],
  ['Ждать ремонта', 'Wait for the repair', '等修好', 'Auf die Reparatur warten', '修理を待つ'],
  [
    'Работать при ветре выше нормы',
    'Keep lifting in winds above the limit',
    '风超了限值也照吊',
    'Auch bei zu starkem Wind weiterheben',
    '規定を超える風でも動かす',
  ],
  [
    'Разобраться самому: мини-игра «Кран»',
    'Take the controls yourself: the "Crane" mini-game',
    '亲自上阵：小游戏“塔吊”',
    'Selbst ans Steuer: Minispiel „Kran“',
    '自分で操縦する：ミニゲーム「クレーン」',
  ],

  // hidden_brick
  [
    'Под утеплитель уходит кладка с пустыми швами',
    'Brickwork with empty joints is about to vanish under insulation',
    '灰缝没填实的砖墙，眼看就要被保温层盖住',
    'Mauerwerk mit leeren Fugen verschwindet gleich unter der Dämmung',
    '目地の空いたれんが壁が、断熱材の下に隠れようとしています',
  ],
  [
    'Вскрыть и проверить кладку',
    'Open it up and check the brickwork',
    '拆开，把砖墙查一遍',
    'Öffnen und das Mauerwerk prüfen',
    '開けて壁を調べる',
  ],
  [
    'Поверить ГП на слово',
    "Take the GC's word for it",
    '总包说没事就没事',
    'Dem GU aufs Wort glauben',
    'ゼネコンの言葉を信じる',
  ],
  [
    'Закрыть стену до обхода стройконтроля',
    'Cover the wall before the supervisors come by',
    '赶在监理巡查前把墙盖上',
    'Die Wand schließen, bevor die Bauüberwachung kommt',
    '監理の巡回前に壁を覆う',
  ],
  [
    'Найти брак своими глазами: мини-игра',
    'Look for the defects yourself: mini-game',
    '亲自找缺陷：小游戏',
    'Die Mängel selbst suchen: Minispiel',
    '自分で不具合を探す：ミニゲーム',
  ],

  // acts_lost
  [
    'Потерялись акты на скрытые работы по гидроизоляции фундамента',
    'The concealed works certificates for the foundation waterproofing are lost',
    '基础防水的隐蔽工程验收单不见了',
    'Die Protokolle verdeckter Arbeiten zur Fundamentabdichtung sind verschwunden',
    '基礎防水の隠ぺい部検査記録が見当たりません',
  ],
  [
    'Вскрытие и повторная приёмка',
    'Dig it up and inspect again',
    '挖开，重新验收',
    'Freilegen und neu abnehmen',
    '掘り返して検査し直す',
  ],
  ['Оставить как есть', 'Leave it as it is', '就这么放着', 'Es dabei belassen', 'そのままにする'],
  [
    'Нарисовать акты задним числом',
    'Draw up backdated certificates',
    '造一份验收单，倒签日期',
    'Die Protokolle nachträglich malen',
    '日付をさかのぼって記録を作る',
  ],
  [
    'Собрать акты самому: мини-игра',
    'Collect the certificates yourself: mini-game',
    '亲自收集验收单：小游戏',
    'Die Protokolle selbst sammeln: Minispiel',
    '自分で検査記録を集める：ミニゲーム',
  ],

  // pit_flood
  [
    'Ливень затопил котлован',
    'A downpour flooded the pit',
    '暴雨淹了基坑',
    'Ein Wolkenbruch hat die Baugrube überflutet',
    '掘削した穴が豪雨で水浸し、工事に遅れ',
  ],
  ['Водопонижение и насосы', 'Dewatering and pumps', '井点降水加水泵', 'Wasserhaltung und Pumpen', '水替えとポンプ'],
  [
    'Ждать, пока уйдёт вода',
    'Wait for the water to drain away',
    '等水自己退',
    'Warten, bis das Wasser weg ist',
    '水が引くのを待つ',
  ],
  [
    'Бетонировать подготовку по воде',
    'Pour the mud slab right into the water',
    '带水浇垫层',
    'Die Sauberkeitsschicht ins Wasser gießen',
    '水の中に捨てコンを打つ',
  ],

  // migrants
  [
    'В бригаде двадцать человек, а разрешений на работу два',
    'A crew of twenty has two work permits',
    '班组二十个人，工作许可两张',
    'Zwanzig Leute in der Kolonne, zwei Arbeitserlaubnisse',
    '作業班は20人、就労許可証は2枚です',
  ],
  [
    'Оформить бригаду',
    'Get the crew its papers',
    '给班组办齐手续',
    'Der Kolonne Papiere besorgen',
    '全員の書類をそろえる',
  ],
  [
    'Снять бригаду с объекта',
    'Send the crew off the site',
    '让班组先离场',
    'Die Kolonne heimschicken',
    '作業班を現場から外す',
  ],
  [
    'Предупредить охрану и работать дальше',
    'Warn the guards and keep working',
    '跟门卫打个招呼，接着干',
    'Dem Wachmann Bescheid sagen und weitermachen',
    '警備に話を通して続ける',
  ],

  // night_noise
  [
    'Соседи жалуются: в два часа ночи на площадке разгружали трубы',
    'The neighbors complain: pipes were unloaded on site at two in the morning',
    '邻居投诉：凌晨两点工地还在卸钢管',
    'Die Nachbarn beschweren sich: Um zwei Uhr nachts wurden Rohre abgeladen',
    '近隣から苦情です：午前2時に現場で配管の荷下ろし',
  ],
  [
    'Поставить шумозащиту и выплатить компенсации',
    'Put up noise screens and pay compensation',
    '装隔音屏，给补偿',
    'Schallschutz aufstellen und Entschädigung zahlen',
    '防音壁を立て、補償を払う',
  ],
  ['Работать только днём', 'Work by day only', '只在白天干', 'Nur noch tagsüber arbeiten', '昼間だけ働く'],
  [
    'Назвать ночные работы аварийными',
    'Declare the night work an emergency',
    '把夜班说成抢修',
    'Die Nachtarbeit zum Notfall erklären',
    '夜間作業を緊急工事と言い張る',
  ],

  // lifts_cheap
  [
    'Вместо проектных лифтов предлагают «аналог» на треть дешевле',
    'The supplier offers an "equivalent" of the planned elevators, a third cheaper',
    '设计款电梯有了“同类产品”，便宜三分之一',
    'Statt der geplanten Aufzüge gibt es etwas „Gleichwertiges“, ein Drittel billiger',
    '設計のエレベーターの代わりに、3分の1安い「同等品」を勧められています',
  ],
  [
    'Взять проектные, закрепив цену авансом',
    'Buy the planned ones and lock in the price with a deposit',
    '买设计款，付定金锁住价格',
    'Die geplanten nehmen, Preis per Anzahlung sichern',
    '前金で価格を押さえ、設計どおりの品を買う',
  ],
  [
    'Согласовать «аналог»',
    'Get the "equivalent" approved',
    '给“同类产品”办审批',
    '„Gleichwertiges“ genehmigen lassen',
    '「同等品」の承認を取る',
  ],
  [
    'Взять «аналог» и сменить шильдики',
    'Take the "equivalent" and swap the nameplates',
    '买“同类产品”，换块铭牌',
    '„Gleichwertiges“ nehmen und die Typenschilder tauschen',
    '「同等品」を買い、銘板を付け替える',
  ],

  // theft
  [
    'С площадки пропадает кабель: за неделю четыре бухты',
    'Cable keeps vanishing from the site: four reels in a week',
    '工地上的电缆老是不见：一周少了四盘',
    'Auf der Baustelle verschwindet Kabel: vier Trommeln in einer Woche',
    '現場からケーブルが消えています：1週間で4巻',
  ],
  [
    'Поставить камеры и нормальный забор',
    'Put up cameras and a real fence',
    '装摄像头，修个像样的围挡',
    'Kameras und einen richtigen Zaun aufstellen',
    'カメラと、まともな囲いを付ける',
  ],
  [
    'Сэкономить на охране, а пропавшее докупить',
    'Save on security and replace what goes missing',
    '省下安保钱，丢了再买',
    'An der Bewachung sparen und Fehlendes nachkaufen',
    '警備費を節約し、なくなった分は買い直す',
  ],
  [
    'Списать недостачу на ГП',
    'Pin the missing reels on the GC',
    '把少的都算到总包头上',
    'Die Fehlmenge dem GU anhängen',
    '不足分をゼネコンのせいにする',
  ],

  // yard_budget
  [
    'На двор не хватает бюджета: детская площадка и озеленение под угрозой',
    'The courtyard has run out of budget: the playground and the greenery are at risk',
    '庭院的预算不够了：儿童游乐场和绿化悬了',
    'Für den Hof reicht das Budget nicht: Spielplatz und Grün sind in Gefahr',
    '中庭の予算が足りません：遊び場と植栽が危うくなりました',
  ],
  [
    'Сделать двор по проекту',
    'Build the courtyard as designed',
    '按设计把庭院做完',
    'Den Hof wie geplant bauen',
    '中庭を設計どおりに造る',
  ],
  [
    'Оставить газон и одну горку',
    'Settle for a lawn and one slide',
    '只留草坪和一架滑梯',
    'Rasen und eine Rutsche, mehr nicht',
    '芝生と滑り台1台で済ませる',
  ],
  [
    'Рулонный газон до приёмки',
    'Roll out sod for the inspection',
    '铺草皮卷，撑到验收',
    'Rollrasen bis zur Abnahme',
    '巻き芝で検査だけしのぐ',
  ],

  // soil
  [
    'В котловане плывун, которого нет в изысканиях',
    "There's quicksand in the pit and not a word about it in the survey",
    '基坑里有流沙，勘察报告只字未提',
    'Fließsand in der Baugrube, und im Gutachten steht kein Wort davon',
    '掘削した穴に流砂、地盤調査には一言もありません',
  ],
  ['Шпунтовое ограждение', 'Sheet piling', '打钢板桩', 'Spundwand rammen', '鋼矢板で囲う'],
  [
    'Переделать проект фундамента',
    'Redesign the foundation',
    '重做基础设计',
    'Das Fundament neu planen',
    '基礎を設計し直す',
  ],
  [
    'Копать дальше откосами',
    'Keep digging with open slopes',
    '照旧放坡往下挖',
    'Mit offenen Böschungen weitergraben',
    '法面のまま掘り進める',
  ],

  // facade_shade
  [
    'Вторая партия фасадных кассет на полтона темнее первой',
    'The second batch of facade panels is half a shade darker than the first',
    '第二批外墙板比第一批深了半个色号',
    'Die zweite Lieferung Fassadenplatten ist einen halben Ton dunkler als die erste',
    '外装パネルの第2便が、第1便より半トーン暗い色です',
  ],
  [
    'Заказать кассеты заново',
    'Order the panels again',
    '重新订一批',
    'Die Platten neu bestellen',
    'パネルを注文し直す',
  ],
  [
    'Поставить их на дворовый фасад',
    'Put them on the courtyard side',
    '装到朝院子的那面',
    'An die Hofseite hängen',
    '中庭側に使う',
  ],
  ['Смонтировать как есть', 'Install them as they are', '就这么装上去', 'Einbauen, wie sie sind', 'そのまま取り付ける'],

  // shaft_tilt
  [
    'Шахта лифта ушла от вертикали на четыре сантиметра',
    'The elevator shaft is four centimeters out of plumb',
    '电梯井歪了四厘米',
    'Der Aufzugsschacht steht vier Zentimeter aus dem Lot',
    'エレベーターシャフトが垂直から4センチずれています',
  ],
  [
    'Срубить лишнее и выровнять стены',
    'Chip off the excess and straighten the walls',
    '凿掉多余的，把井壁找平',
    'Überstand abstemmen und Wände begradigen',
    '出っ張りを削って壁をそろえる',
  ],
  [
    'Согласовать отклонение с проектировщиком',
    'Have the designer approve the deviation',
    '请设计方认可这点偏差',
    'Den Planer die Abweichung absegnen lassen',
    '設計者にずれを承認してもらう',
  ],
  [
    'Подогнать направляющие на месте',
    'Coax the guide rails into place',
    '现场把导轨硬凑上去',
    'Die Führungsschienen vor Ort passend machen',
    'ガイドレールを現場で合わせ込む',
  ],

  // heating_leak
  [
    'На опрессовке потекли стыки отопления',
    'Joints in the heating pipes leaked in the pressure test',
    '打压试验，暖气接头漏水了',
    'Bei der Druckprobe tropft es aus den Heizungsrohren',
    '圧力試験で、暖房配管の継ぎ目から水が漏れました',
  ],
  [
    'Переварить все стыки стояков',
    'Reweld every joint of the risers',
    '立管接头全部重焊',
    'Alle Nähte der Steigstränge neu schweißen',
    '立て管の継ぎ目をすべて溶接し直す',
  ],
  ['Починить только течи', 'Fix only the leaks', '只修漏水的接头', 'Nur die Lecks flicken', '漏れた所だけ直す'],
  [
    'Подписать акт без повторной опрессовки',
    'Sign it off without a second pressure test',
    '不再打压，直接签验收单',
    'Ohne zweite Druckprobe unterschreiben',
    '再試験なしで検査記録に署名する',
  ],

  // parking
  [
    'Покупатели просят машиноместа, а место одно на две квартиры',
    "Buyers ask for parking, but there's only one space for every two apartments",
    '购房者都要车位，可两套房才摊到一个',
    'Die Käufer wollen Stellplätze, und es gibt einen für zwei Wohnungen',
    '購入者は駐車場を希望、でも2戸に1台分しかありません',
  ],
  ['Достроить парковку', 'Build more parking', '加建停车场', 'Parkplätze dazubauen', '駐車場を増やす'],
  ['Отказать', 'Refuse', '拒绝', 'Ablehnen', '断る'],
  [
    'Пообещать парковку в следующей очереди',
    'Promise parking in the next phase',
    '许诺下一期建停车场',
    'Parkplätze im nächsten Bauabschnitt versprechen',
    '次の期に駐車場を造ると約束する',
  ],

  // snow
  [
    'Снегопад засыпал площадку и подъезды',
    'Snow has buried the site and the roads to it',
    '大雪埋了工地，也埋了进场的路',
    'Schnee hat die Baustelle und die Zufahrten begraben',
    '大雪で、現場も進入路も埋まりました',
  ],
  ['Нанять технику для уборки', 'Rent machines to clear it', '租机械来清雪', 'Räumfahrzeuge mieten', '除雪車を頼む'],
  ['Разгребать своими силами', 'Dig ourselves out', '大家自己铲', 'Selbst schippen', '自分たちで雪をかく'],
  [
    'Вывезти снег в ближайший овраг',
    'Dump the snow in the nearest ravine',
    '把雪倒进最近的山沟',
    'Den Schnee in den nächsten Graben kippen',
    '近くの谷に雪を捨てる',
  ],
);
