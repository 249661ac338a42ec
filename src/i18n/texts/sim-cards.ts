import { rows } from './row.ts';

// What a question brings with it, card by card: title, scene, stake. The speaker's name stands in front of the scene,
// so no scene begins with it.
export default rows(
  // who brings the question
  ['Прораб ГП', "GC's foreman", '总包工长', 'Polier des GU', 'ゼネコンの現場監督'],
  ['Мастер участка', 'Section foreman', '工段长', 'Werkpolier', '工区長'],
  ['Финансист', 'Finance officer', '财务专员', 'Finanzfachmann', '財務担当'],
  ['Бригадир фасадчиков', 'Facade crew leader', '外墙班组长', 'Vorarbeiter der Fassadenbauer', '外装の班長'],
  ['Крановщица', 'Crane operator', '塔吊司机', 'Kranführerin', 'クレーン運転士'],
  ['Инженер стройконтроля', 'Site supervisor', '监理工程师', 'Bauüberwacher', '監理担当'],
  ['Инженер ПТО', 'Document controller', '技术工程师', 'Ingenieur im Technischen Büro', '技術担当'],
  ['Начальник участка', 'Site manager', '工地主任', 'Bauleiter', '現場所長'],
  ['Охрана площадки', 'Site security', '工地保安', 'Baustellenwache', '現場の警備員'],
  [
    'Соседка из дома напротив',
    'The neighbor from across the street',
    '对面楼的女邻居',
    'Nachbarin von gegenüber',
    '向かいの住人',
  ],
  ['Снабженец', 'Procurement', '采购员', 'Einkäufer', '調達担当'],
  ['Кладовщик', 'Materials clerk', '仓库管理员', 'Lagerist', '倉庫番'],
  ['Отдел продаж', 'Sales department', '销售部', 'Verkaufsabteilung', '販売部門'],
  ['Экскаваторщик', 'Excavator operator', '挖掘机司机', 'Baggerfahrer', 'ショベルの運転手'],
  ['Архитектор', 'Architect', '建筑师', 'Architekt', '建築家'],
  ['Геодезист', 'Surveyor', '测量员', 'Vermesser', '測量士'],
  ['Бригадир сантехников', 'Plumbing crew leader', '水暖班组长', 'Vorarbeiter der Installateure', '配管の班長'],
  ['Водитель миксера', 'Mixer driver', '搅拌车司机', 'Mischerfahrer', 'ミキサー車の運転手'],
  ['Директор ГП', "The GC's director", '总包老总', 'Chef des GU', 'ゼネコンの社長'],
  ['Юрист', 'Lawyer', '律师', 'Jurist', '法務担当'],

  // titles of what the staff settles by itself
  ['Ускорение', 'Speed-up', '赶工', 'Beschleunigung', '工期短縮'],
  ['Предписание', 'Order', '整改通知', 'Auflage', '是正命令'],
  ['Бригады ГП', "GC's crews", '总包班组', 'Kolonnen des GU', 'ゼネコンの作業班'],
  ['Цена металла', 'Steel price', '钢材价格', 'Stahlpreis', '鋼材の価格'],
  ['Техусловия', 'Connection terms', '接入条件', 'Anschlussbedingungen', '接続条件'],
  ['Археология', 'Archaeology', '考古', 'Archäologie', '発掘調査'],
  ['Блогер', 'Blogger', '博主', 'Blogger', 'ブロガー'],

  // rebar_short
  [
    'Вечером прораб звонит с площадки: «На следующую плиту арматуры не хватает, ведомость считали по старой ревизии». Бетон заказан на послезавтра, миксеры уже в графике завода.',
    'He calls from the site in the evening: "We\'re short of rebar for the next slab. Somebody counted from an old revision." The concrete is ordered for the day after tomorrow, and the mixers are already on the plant\'s schedule.',
    '傍晚，工长从工地打来电话：“下一块楼板的钢筋不够，料单是按旧版图纸算的。”混凝土订在后天，搅拌车已经排进了搅拌站的班表。',
    'Abends ruft der Polier von der Baustelle an: „Für die nächste Decke fehlt Bewehrung, gezählt wurde nach einem alten Planstand.“ Der Beton ist für übermorgen bestellt, die Mischer stehen schon im Plan des Werks.',
    '夕方、現場監督から電話です。「次の床スラブの鉄筋が足りません。古い版の図面で数えていました」。コンクリートは明後日の注文で、ミキサー車も工場の予定に入っています。',
  ],
  [
    'Прочность плиты и миксеры, которые ждать не будут.',
    "The slab's strength and mixers that won't wait.",
    '楼板的强度，还有不等人的搅拌车。',
    'Die Tragfähigkeit der Decke und Mischer, die nicht warten.',
    'スラブの強度と、待ってくれないミキサー車。',
  ],

  // concrete_short
  [
    'Захватка залита на две трети, последний миксер посигналил и уехал. Мастер стоит по щиколотку в бетоне с глубинным вибратором в руках: «Не хватило восьми кубов. Через три часа схватится, и плита у нас будет с продолжением».',
    'The pour is two-thirds done; the last mixer honked and drove off. The foreman is standing ankle-deep in the pour with a concrete vibrator in his hands: "Eight cubic meters short. In three hours it sets, and then this slab comes in installments."',
    '这一段浇了三分之二，最后一辆搅拌车按声喇叭就走了。工段长提着振捣棒，站在没过脚踝的混凝土里：“还差八方。三小时后它一凝，这块板就成连载了。”',
    'Zwei Drittel sind gegossen, der letzte Mischer hat gehupt und ist weg. Der Werkpolier steht knöcheltief im Beton, den Rüttler in der Hand: „Acht Kubik fehlen. In drei Stunden wird es fest, und wir haben eine Decke in Fortsetzungen.“',
    '打設は3分の2まで。最後のミキサー車はクラクションを鳴らして帰りました。工区長は振動機を手に、足首までコンクリートに埋まっています。「あと8立米足りません。3時間で固まって、このスラブは連載ものになります」。',
  ],
  [
    'Монолитность захватки и график этажа.',
    'A slab in one piece and the schedule of the floor.',
    '这一段浇筑的整体性，和这一层的进度。',
    'Eine Decke aus einem Guss und der Terminplan des Geschosses.',
    '継ぎ目のないスラブと、この階の工程。',
  ],

  // estimate_nets
  ['Сети', 'Utilities', '室外管网', 'Hausanschlüsse', 'インフラの引き込み'],
  [
    'Сверяя бюджет с банком, финансист нашёл дыру: в смете нет наружных сетей — водопровода, канализации и кабеля до подстанции. Без них дом не подключат и не введут.',
    "Going over the budget with the bank turned up a hole: the estimate has no utility lines — no water, no sewer, no cable to the substation. The building can't be connected or commissioned without them.",
    '跟银行对预算时，财务专员发现一个窟窿：预算里没有室外管网——给水、排水、通到变电站的电缆，一样都没有。没有它们，楼接不上，也投用不了。',
    'Beim Abgleich mit der Bank hat der Finanzfachmann ein Loch entdeckt: Im Kostenplan fehlen die Hausanschlüsse, also Wasser, Kanal und das Kabel zur Trafostation. Ohne sie geht das Gebäude weder ans Netz noch in Betrieb.',
    '銀行と予算を突き合わせていた財務担当が、穴を見つけました。見積もりにインフラの引き込みがありません。水道も、下水も、変電所までのケーブルも。これがないと、建物は接続も供用開始もできません。',
  ],
  [
    'Бюджет проекта и разговор с банком о траншах.',
    'The project budget and a talk with the bank about tranches.',
    '项目预算，还有跟银行谈分批放款。',
    'Das Projektbudget und das Gespräch mit der Bank über die nächsten Tranchen.',
    'プロジェクトの予算と、分割融資をめぐる銀行との話し合い。',
  ],

  // insul_wrong
  ['Утеплитель', 'Insulation', '保温板', 'Dämmung', '断熱材'],
  [
    'Первый поддон вскрыли, понюхали и позвали начальство. В проекте негорючая вата, в паспорте партии — Г2. Водитель фуры разводит руками: «Зато тёплый».',
    'They opened the first pallet, sniffed it and sent for the boss. The design says noncombustible wool; the papers say G2, which burns. The truck driver shrugs: "But it\'s warm."',
    '第一托货一拆开，大家闻了闻，就去喊领导。设计要的是不燃岩棉，合格证上写的是G2，可燃。货车司机两手一摊：“可它暖和啊。”',
    'Die erste Palette wurde geöffnet und beschnuppert, dann holte man den Chef. Geplant ist nicht brennbare Wolle, in den Papieren steht B2, also brennbar. Der Fahrer hebt die Hände: „Dafür hält sie warm.“',
    '最初のパレットを開け、においをかいで、上司を呼びました。設計は不燃のロックウール、納品書にはG2、つまり可燃です。運転手は肩をすくめます。「でも、暖かいですよ」。',
  ],
  [
    'Пожарная безопасность фасада и ЗОС.',
    'The fire safety of the facade and the certificate of conformity.',
    '外墙防火，和竣工合格证明。',
    'Der Brandschutz der Fassade und die Konformitätsbescheinigung.',
    '外装の防火と、適合証明。',
  ],

  // windows_late
  [
    'Завод окон сдвинул отгрузку на месяц: «стеклопакетов нет, ждём поставщика». Ночью уже минус, а без теплового контура штукатурка и стяжка встанут.',
    'The window plant put off the delivery by a month: "No glass units. We\'re waiting for our supplier." Nights are already below freezing, and without a sealed shell the plaster and the floors come to a halt.',
    '门窗厂把发货推后了一个月：“没有中空玻璃，在等供应商。”夜里已经零下，楼不封闭，抹灰和地坪都得停。',
    'Das Fensterwerk hat die Lieferung um einen Monat verschoben: „Kein Isolierglas, wir warten auf den Zulieferer.“ Nachts friert es schon, und ohne dichte Hülle stehen Putz und Estrich still.',
    '窓の工場が出荷を1か月先に延ばしました。「複層ガラスがなく、仕入れ先を待っています」。夜はもう氷点下。開口をふさがないと、塗り壁も床の下地も止まります。',
  ],
  [
    'Отделка, которая боится мороза, и месяц графика.',
    "A month of the schedule and finishing work that can't take frost.",
    '怕冻的装修，和一个月的工期。',
    'Ein Ausbau, der keinen Frost verträgt, und ein Monat im Terminplan.',
    '寒さに弱い内装と、1か月分の工程。',
  ],

  // crane_slow
  ['Кран', 'Crane', '塔吊', 'Kran', 'クレーン'],
  [
    'Три дня дуло, а когда стихло — потекла гидравлика. Шарф, который вяжут в бытовке, уже длиной с простой. Монтажники доигрывают третий чемпионат по нардам.',
    'It blew for three days, and the hydraulics sprang a leak as soon as it stopped. The scarf being knitted in the site trailer is as long as the downtime by now. The riggers are finishing their third backgammon championship.',
    '刮了三天大风，风停了，液压又漏了。工棚里织着的那条围巾，已经跟停工一样长。安装工的象棋锦标赛办到了第三届。',
    'Drei Tage Wind, und als er nachließ, leckte die Hydraulik. Der Schal, der im Container gestrickt wird, ist inzwischen so lang wie der Stillstand. Die Monteure tragen ihre dritte Skatmeisterschaft aus.',
    '3日吹いた風がやむと、今度は油圧が漏れました。詰所で編んでいるマフラーは、もう休業日数と同じ長さです。据え付け班の将棋大会は、第3回の決勝に入りました。',
  ],
  [
    'График этажей и люди под стрелой.',
    'The schedule of the floors and the people under the jib.',
    '楼层的进度，和吊臂底下的人。',
    'Der Terminplan der Geschosse und die Leute unter dem Ausleger.',
    '各階の工程と、ジブの下にいる人たち。',
  ],

  // hidden_brick
  ['Кладка', 'Brickwork', '砖墙', 'Mauerwerk', 'れんが壁'],
  [
    'ГП торопится закрыть кладку утеплителем и облицовкой. Инженер СК заметил пустые швы и пропущенную сетку в паре мест, но ГП говорит, что всё по проекту.',
    'The GC is in a hurry to cover the brickwork with insulation and cladding. A couple of places have empty joints and no mesh, but the GC says everything follows the design.',
    '总包急着用保温层和饰面把砖墙盖上。监理工程师发现有两处灰缝是空的，钢筋网也漏放了，可总包说一切都照图施工。',
    'Der GU will das Mauerwerk schnell hinter Dämmung und Verkleidung bringen. Dem Bauüberwacher sind leere Fugen und an ein paar Stellen fehlende Gitter aufgefallen, aber der GU sagt, alles sei nach Plan.',
    'ゼネコンは、れんが壁を早く断熱材と外装材で覆いたがっています。監理担当は何か所かで目地のモルタル不足と補強網の抜けに気づきましたが、ゼネコンは図面どおりと言います。',
  ],
  [
    'Стены, которых через неделю никто не увидит.',
    'Walls that nobody will see a week from now.',
    '再过一周就谁也看不见的墙。',
    'Wände, die in einer Woche niemand mehr sieht.',
    '1週間後には、誰の目にも触れなくなる壁。',
  ],

  // acts_lost
  ['Акты', 'Certificates', '验收单', 'Protokolle', '検査記録'],
  [
    'Перед проверкой ГСН ПТО собирает папку ИД и не находит актов скрытых работ на гидроизоляцию фундамента. Инженер ГП, который их подписывал, уволился.',
    "Before the state inspection the technical office puts the as-built folder together and can't find the concealed works certificates for the foundation waterproofing. The GC's engineer who signed them has quit.",
    '质监站来检查之前，技术部整理竣工资料，怎么也找不到基础防水的隐蔽工程验收单。当初签字的总包工程师已经辞职了。',
    'Vor dem Besuch der Bauaufsicht stellt das Technische Büro die Bestandsmappe zusammen und findet die Protokolle zur Fundamentabdichtung nicht. Der Ingenieur des GU, der sie unterschrieben hat, hat gekündigt.',
    '行政検査を前に、技術部が竣工図書をまとめていますが、基礎防水の隠ぺい部検査記録が見つかりません。署名したゼネコンの技術者は、もう退職しました。',
  ],
  [
    'Ввод дома: без ИД ЗОС не дадут.',
    "Commissioning: there's no certificate of conformity without as-built docs.",
    '楼能不能投用：没有竣工资料，就拿不到合格证明。',
    'Die Inbetriebnahme: Ohne Bestandsdokumentation gibt es keine Konformitätsbescheinigung.',
    '建物の供用開始。竣工図書がなければ、適合証明は出ません。',
  ],

  // pit_flood
  ['Ливень', 'Downpour', '暴雨', 'Wolkenbruch', '豪雨'],
  [
    'Ночной ливень, утром котлован — бассейн по колено. Откосы поплыли, подготовку под плиту заливать нельзя.',
    'It poured all night, and by morning the pit is a knee-deep swimming pool. The slopes are sliding, and the mud slab has to wait.',
    '夜里一场暴雨，早上基坑成了齐膝深的泳池。边坡开始滑，底板下的垫层没法浇。',
    'Nachts ein Wolkenbruch, morgens ist die Baugrube ein knietiefes Schwimmbad. Die Böschungen rutschen, die Sauberkeitsschicht unter der Bodenplatte lässt sich nicht gießen.',
    '夜の豪雨で、掘った穴は朝にはひざまでのプールです。法面は流れ出し、基礎の下の捨てコンも打てません。',
  ],
  [
    'Основание под фундаментную плиту.',
    'The ground under the foundation slab.',
    '基础底板下面的地基。',
    'Der Untergrund der Bodenplatte.',
    '基礎スラブを支える地面。',
  ],

  // migrants
  ['Бригада', 'Crew', '班组', 'Kolonne', '作業班'],
  [
    'На проходной впервые сверили лица с документами. На двадцать человек нашлось два разрешения, и оба на имя бригадира. Каркасы эта бригада вяжет лучше всех на объекте.',
    "Faces were compared with papers at the gate for the first time. Twenty people had two permits between them, both in the crew leader's name. Nobody on site ties better rebar cages than this crew.",
    '门口头一回把人和证件对了对。二十个人只有两张许可，两张都是班组长的名字。论绑钢筋笼，全工地数这个班组最好。',
    'Am Tor wurden zum ersten Mal Gesichter mit Papieren verglichen. Für zwanzig Leute fanden sich zwei Arbeitserlaubnisse, beide auf den Namen des Vorarbeiters. Bessere Bewehrungskörbe flicht auf der Baustelle niemand.',
    '門で初めて、顔と書類を見比べました。20人に許可証が2枚、どちらも班長の名前です。鉄筋かごを組ませれば、現場でいちばんの班なのですが。',
  ],
  [
    'Штраф, остановка работ и репутация.',
    'A fine, a stop-work order and your reputation.',
    '罚款、停工和声誉。',
    'Strafe, Baustopp und Ruf.',
    '罰金と工事の停止、そして評判。',
  ],

  // night_noise
  ['Шум', 'Noise', '噪音', 'Lärm', '騒音'],
  [
    'Пришла на планёрку в халате и с диктофоном. На записи грохот труб, 02:14, и голос прораба: «Тише, люди спят!» Копию она обещает прокурору.',
    'She came to the morning meeting in a bathrobe, with a voice recorder. The recording has crashing pipes, 02:14, and the foreman\'s voice: "Quiet! People are asleep!" She promises the prosecutor a copy.',
    '她穿着睡袍，带着录音笔来参加晨会。录音里是钢管的巨响，时间02:14，还有工长的声音：“小点声，大家都睡了！”她说要给检察官送一份。',
    'Sie kam im Bademantel zur Morgenrunde, mit Diktiergerät. Zu hören sind polternde Rohre, 02:14 Uhr, und die Stimme des Poliers: „Leise, hier schlafen Leute!“ Eine Kopie verspricht sie dem Staatsanwalt.',
    'ガウン姿で、録音機を持って朝礼に現れました。再生すると02:14、パイプを下ろす轟音、そして現場監督の声。「静かに、みんな寝ています！」。写しは検察に届けるそうです。',
  ],
  [
    'Отношения с районом и возможная проверка.',
    'Peace with the district and a possible inspection.',
    '跟街坊的关系，还有可能上门的检查。',
    'Der Frieden mit dem Viertel und eine mögliche Kontrolle.',
    '近隣との関係と、検査が入る可能性。',
  ],

  // lifts_cheap
  [
    'Поставщик лифтов предлагает «аналог» на треть дешевле заложенных: «то же самое, просто другой бренд». Сертификат есть, но скорость и ресурс ниже.',
    'The elevator supplier offers an "equivalent" that\'s a third cheaper than the ones in the design: "The same thing, just another brand." It has a certificate, but it\'s slower and won\'t last as long.',
    '电梯供应商推荐一款“同类产品”，比设计款便宜三分之一：“一模一样，就是换了个牌子。”证书有，但速度和寿命都差一截。',
    'Der Aufzugslieferant bietet etwas „Gleichwertiges“ an, ein Drittel billiger als geplant: „Genau dasselbe, nur eine andere Marke.“ Ein Zertifikat gibt es, aber Tempo und Lebensdauer sind geringer.',
    'エレベーターの業者が、設計の品より3分の1安い「同等品」を勧めています。「中身は同じ、ブランドが違うだけです」。証明書はありますが、速度も寿命も劣ります。',
  ],
  [
    'Двадцать лет поездок и отзывы с первой же недели.',
    'Twenty years of rides and reviews from the very first week.',
    '二十年的上上下下，和第一周就来的评价。',
    'Zwanzig Jahre Fahrten und Bewertungen ab der ersten Woche.',
    '20年分の昇り降りと、最初の週から届くレビュー。',
  ],

  // theft
  ['Пропажи', 'Missing goods', '失窃', 'Schwund', '盗難'],
  [
    'Бухты считают каждое утро, и каждое утро их меньше. Охрана клянётся, что через ворота кабель не выносили. Это правда: через дыру в заборе ближе.',
    "The reels are counted every morning, and every morning there are fewer. Security swears that no cable left through the gate. That's true: the hole in the fence is closer.",
    '电缆每天早上都数，每天早上都少几盘。保安发誓没人从大门往外搬。这倒是真的：走围挡上的窟窿更近。',
    'Die Trommeln werden jeden Morgen gezählt, und jeden Morgen sind es weniger. Die Wache schwört, durchs Tor sei kein Kabel gegangen. Das stimmt: Durch das Loch im Zaun ist es kürzer.',
    'ケーブルは毎朝数えていて、毎朝減っています。警備は、門からは1巻も出ていないと誓います。本当です。囲いの穴のほうが近道ですから。',
  ],
  [
    'Материалы, за которые мы платим дважды.',
    'Materials that we pay for twice.',
    '要付两遍钱的材料。',
    'Material, das wir zweimal bezahlen.',
    '代金を2度払う資材。',
  ],

  // yard_budget
  ['Двор', 'Courtyard', '庭院', 'Hof', '中庭'],
  [
    'На буклете двор с качелями, соснами и мальчиком с воздушным змеем. Остаток бюджета пересчитали дважды: хватает на мальчика.',
    "The brochure shows a courtyard with swings, pines and a boy flying a kite. What's left of the budget has been counted twice: it covers the boy.",
    '宣传册上的庭院有秋千、有松树，还有个放风筝的男孩。剩下的预算算了两遍：够请那个男孩。',
    'Im Prospekt hat der Hof Schaukeln, Kiefern und einen Jungen mit Drachen. Der Rest des Budgets wurde zweimal nachgerechnet: Es reicht für den Jungen.',
    'パンフレットの中庭には、ブランコと松の木と、凧を揚げる男の子。残りの予算を2度数えましたが、足りるのは男の子の分だけです。',
  ],
  [
    'Обещания с буклета и первое, что увидят новосёлы.',
    "The brochure's promises and the first thing new residents will see.",
    '宣传册上的承诺，也是新住户第一眼看到的东西。',
    'Die Versprechen aus dem Prospekt und das Erste, was neue Bewohner sehen.',
    'パンフレットの約束と、新しい住民が最初に見る景色。',
  ],

  // soil
  ['Плывун', 'Quicksand', '流沙', 'Fließsand', '流砂'],
  [
    'Экскаватор дошёл до отметки −4 и упёрся в плывун: грунт течёт, откосы сползают. Геолог говорит, в изысканиях этого слоя не было.',
    "The bucket hit quicksand at −4 meters: the soil flows and the slopes creep. The geologist says this layer wasn't in the survey.",
    '挖掘机挖到标高−4米，碰上了流沙：土往里淌，边坡往下滑。地质工程师说，勘察报告里没有这一层。',
    'Bei −4 Metern ist der Bagger auf Fließsand gestoßen: Der Boden fließt, die Böschungen rutschen. Der Geologe sagt, diese Schicht kam im Gutachten nicht vor.',
    '深さ4メートルで、ショベルが流砂に当たりました。土は流れ、法面はずり落ちています。地質技師によると、この層は調査になかったそうです。',
  ],
  [
    'Котлован, соседский забор и всё, что встанет сверху.',
    "The pit, the neighbor's fence and everything that will stand on top.",
    '基坑、邻居的围墙，以及将来立在上面的一切。',
    'Die Baugrube, der Zaun des Nachbarn und alles, was einmal darauf steht.',
    '掘削した穴、隣の塀、そしてこれから上に載るすべて。',
  ],

  // facade_shade
  ['Оттенок', 'Shade', '色差', 'Farbton', '色むら'],
  [
    'С другой стороны улицы для этого фасада уже нашлось слово: «полосатый». Завод уверяет, что цвет тот же, просто партия другая. Монтажники разницы не видят, но они к стене вплотную.',
    'People across the street already have a word for this facade: "striped." The plant insists it\'s the same color, just another batch. The installers see no difference, but they\'re right up against the wall.',
    '站到马路对面一看，这面墙连外号都有了：“斑马线”。厂家保证颜色一样，只是批次不同。安装工看不出区别，不过他们鼻子都快贴到墙上了。',
    'Von der anderen Straßenseite aus gibt es für diese Fassade schon ein Wort: „gestreift“. Das Werk beteuert, die Farbe sei dieselbe, nur die Charge nicht. Die Monteure sehen keinen Unterschied, aber die stehen mit der Nase an der Wand.',
    '道の向こうから見ると、この外装にはもう呼び名があります。「しま模様」。工場は、同じ色でロットが違うだけと請け合います。取り付け班には違いが見えませんが、鼻が壁に触れる距離です。',
  ],
  [
    'Вид дома и цена квартир.',
    'The look of the building and the price of its apartments.',
    '楼的门面，和房价。',
    'Das Aussehen des Gebäudes und der Wohnungspreis.',
    '建物の見栄えと、住戸の価格。',
  ],

  // shaft_tilt
  ['Шахта', 'Shaft', '电梯井', 'Aufzugsschacht', 'シャフト'],
  [
    'Прибор переставили, потому что первому ответу не поверили. Второй такой же: зазор у кабины три сантиметра, шахта ушла на четыре. Лифтовики сели на ящик с направляющими и ждут, кто сдастся.',
    'The instrument was set up again, because nobody believed the first answer. The second is the same: the elevator has three centimeters to spare, and the shaft is off by four. The elevator crew has sat down on the crate of guide rails to see who gives in.',
    '仪器重新架了一次，因为第一次的结果谁都不信。第二次还是一样：轿厢只留了三厘米空隙，井道偏了四厘米。电梯安装工往导轨箱子上一坐，等着看谁先认输。',
    'Das Gerät wurde neu aufgestellt, weil der ersten Antwort keiner glaubte. Die zweite ist dieselbe: Die Kabine hat drei Zentimeter Luft, der Schacht ist vier daneben. Die Aufzugsbauer sitzen auf der Kiste mit den Schienen und warten, wer nachgibt.',
    '器械を据え直しました。最初の答えを誰も信じなかったからです。2度目も同じで、かごの余裕は3センチ、シャフトのずれは4センチ。エレベーター班はレールの箱に腰かけ、どちらが折れるか待っています。',
  ],
  [
    'Лифт, который либо ездит, либо украшает дом.',
    'An elevator that either runs or decorates the building.',
    '一部要么能跑、要么当摆设的电梯。',
    'Ein Aufzug, der entweder fährt oder das Gebäude schmückt.',
    '動くエレベーターか、飾りのエレベーターか。',
  ],

  // heating_leak
  ['Стояки', 'Risers', '立管', 'Steigstränge', '立て管'],
  [
    'Опрессовка стояков: на трёх этажах потекли стыки. Сварщик говорит, что электроды были сырые и стыки по всему дому сомнительные.',
    'The risers are being tested, and the joints leak on three floors. The welder says the electrodes were damp and every joint in the building is suspect.',
    '立管打压试验，三个楼层的接头漏了。焊工说焊条受了潮，全楼的接头都说不准。',
    'Druckprobe der Steigstränge: In drei Geschossen tropft es. Der Schweißer sagt, die Elektroden waren feucht, und die Nähte sind im ganzen Gebäude fraglich.',
    '立て管の圧力試験で、3つの階の継ぎ目から水が漏れました。溶接工によると、溶接棒が湿っていて、建物中の継ぎ目が怪しいそうです。',
  ],
  [
    'Первая зима жильцов и претензии к УК.',
    "The residents' first winter and complaints to the management company.",
    '住户的第一个冬天，和打给物业的投诉电话。',
    'Der erste Winter der Bewohner und der Ärger mit der Hausverwaltung.',
    '住民が迎える最初の冬と、管理会社への苦情。',
  ],

  // parking
  ['Парковка', 'Parking', '停车场', 'Parkplätze', '駐車場'],
  [
    'На каждом показе спрашивают про машиноместа. Конкуренты рядом продают квартиры «с местом», а у нас по проекту меньше нормы спроса.',
    'People ask about parking spaces at every viewing. The competition nearby sells apartments "with a space," but our design has fewer than buyers want.',
    '每次看房都有人问车位。附近的对手卖的是“带车位”的房子，我们设计的车位却不够分。',
    'Bei jeder Besichtigung fragen die Leute nach Stellplätzen. Die Konkurrenz nebenan verkauft Wohnungen „mit Platz“, und wir haben weniger geplant, als gefragt sind.',
    '内見のたびに駐車場のことを聞かれます。近くのライバルは「駐車場付き」で売っていますが、こちらの設計では台数が足りません。',
  ],
  [
    'Продажи семьям и вечерняя битва за место у подъезда.',
    'Sales to families and the nightly battle for a space by the door.',
    '有车家庭的订单，和每晚楼门口的抢位大战。',
    'Der Verkauf an Familien und der allabendliche Kampf um den Platz vor der Tür.',
    '家族連れへの販売と、毎晩くり広げられる場所取り合戦。',
  ],

  // snow
  ['Снег', 'Snow', '大雪', 'Schnee', '雪'],
  [
    'За ночь навалило по пояс. Миксер стоит на дороге и спрашивает, где у нас ворота. Бытовки нашли по дымку из трубы, нивелир ищут до сих пор.',
    'It came down waist-deep overnight. The mixer stands on the road, honking to ask where our gate is. The trailers were found by the smoke from the stovepipe; the leveling instrument is still missing.',
    '一夜之间，雪深齐腰。搅拌车停在路上按喇叭，问大门在哪儿。工棚是顺着烟囱冒的烟找到的，水准仪到现在还没影。',
    'Über Nacht ist hüfthoch Schnee gefallen. Der Mischer steht auf der Straße und hupt die Frage, wo unser Tor ist. Die Container fand man am Rauch aus dem Ofenrohr, das Nivelliergerät wird noch gesucht.',
    '一晩で腰まで積もりました。ミキサー車は道に止まり、門はどこかとクラクションで聞いています。詰所は煙突の煙で見つかりましたが、測量機はまだ捜索中です。',
  ],
  [
    'Подвоз материалов и пара недель графика.',
    'Deliveries and a couple of weeks of the schedule.',
    '材料进场，和一两周的工期。',
    'Die Lieferungen und ein paar Wochen im Terminplan.',
    '資材の搬入と、2週間ほどの工程。',
  ],

  // bad_sub
  ['Субподрядчик', 'Subcontractor', '分包商', 'Nachunternehmer', '下請け'],
  [
    'Новых каменщиков ГП нашёл «со скидкой». К обеду стена вышла с характером, и бригадир назвал это живой линией. Инженер достал рулетку, бригадир — термос.',
    'The GC found the new bricklayers "at a discount." The wall had character by lunch, and their leader called it a living line. The supervisor took out a tape measure, the leader a thermos.',
    '新来的瓦工是总包“打折”找来的。到中午，墙砌出了个性，班组长说这叫灵动的线条。工程师掏出卷尺，班组长掏出保温杯。',
    'Die neuen Maurer hat der GU „mit Rabatt“ gefunden. Bis Mittag hatte die Wand Charakter, und der Vorarbeiter nannte das eine lebendige Linie. Der Bauüberwacher holte das Maßband heraus, der Vorarbeiter die Thermoskanne.',
    '新しいれんが職人は、ゼネコンが「割引」で見つけてきました。昼には壁に個性が出て、班長はそれを生きた線と呼びました。監理担当は巻き尺を、班長は水筒を取り出しました。',
  ],
  [
    'Стены, на которые жильцы повесят шкафы.',
    'Walls that residents will hang their cabinets on.',
    '住户将来要挂柜子的墙。',
    'Wände, an die Bewohner einmal ihre Schränke hängen.',
    '住民がいつか棚を取り付ける壁。',
  ],

  // gp_extra
  ['Доплата ГП', "GC's surcharge", '总包要钱', 'Nachforderung des GU', 'ゼネコンの追加料金'],
  [
    'Приехал без звонка, зато с тортом. За чаем выяснилось, что цемент дорожает, дети растут, а прежняя цена была «для знакомства».',
    'He came without calling but brought a cake. It turned out over tea that cement is going up, the children are growing up, and the old price was "to get acquainted."',
    '没打招呼就来了，不过提着蛋糕。喝着茶才说起：水泥在涨价，孩子在长大，原先的价钱是“交个朋友”。',
    'Kam ohne Anruf, aber mit Torte. Beim Tee stellte sich heraus: Zement wird teurer, die Kinder werden größer, und der alte Preis war „zum Kennenlernen“.',
    '連絡なしに、でもケーキを持って来ました。お茶を飲みながらの話では、セメントは値上がりし、子どもは大きくなり、前の価格は「お近づきのしるし」だそうです。',
  ],
  [
    'Бюджет стройки и темп ГП.',
    "The construction budget and the GC's pace.",
    '施工预算，和总包的速度。',
    'Das Baubudget und das Tempo des GU.',
    '建設の予算と、ゼネコンのペース。',
  ],

  // neighbors
  ['Иск соседей', "Neighbors' lawsuit", '邻居的诉讼', 'Klage der Nachbarn', '近隣の訴訟'],
  [
    'Инициативная группа соседних домов подала иск об отмене разрешения на строительство: «вырубят сквер, будет тень». Первое заседание через две недели.',
    'A citizens\' group from the buildings next door has filed a lawsuit to revoke the building permit: "They\'ll cut down our little park and leave us in the shade." The first hearing is in two weeks.',
    '隔壁几栋楼的居民小组提起诉讼，要求撤销施工许可：“小公园的树要砍光，阳光也要挡光。”两周后第一次开庭。',
    'Eine Bürgerinitiative der Nachbarhäuser klagt gegen die Baugenehmigung: „Im kleinen Park fallen die Bäume, und wir sitzen im Schatten.“ Der erste Termin ist in zwei Wochen.',
    '隣の建物の住民グループが、建築許可の取り消しを求める訴訟を起こしました。「公園の木が切られ、日陰になります」。最初の審理は2週間後です。',
  ],
  [
    'Возможная приостановка работ на месяц.',
    'Work may stop for a month.',
    '工程可能要停一个月。',
    'Ein möglicher Baustopp von einem Monat.',
    '工事が1か月止まる可能性。',
  ],

  // winter
  [
    'Прогноз на месяц: до −20. Без прогрева бетон набирает прочность втрое медленнее, а на морозе даёт больше брака.',
    'The forecast for the month goes down to −20. Concrete takes three times as long to gain strength without heating, and the cold brings more defects.',
    '本月预报：最低−20度。不加热，混凝土要花三倍时间才长够强度，受了冻，缺陷还更多。',
    'Die Prognose für den Monat: bis −20 Grad. Ohne Heizen braucht Beton dreimal so lange, bis er trägt, und im Frost gibt es mehr Mängel.',
    '今月の予報は最低−20度です。加熱しないと、コンクリートが強くなるのに3倍の時間がかかり、凍れば不具合も増えます。',
  ],
  [
    'Прочность монолита и темп до весны.',
    'The strength of the frame and the pace until spring.',
    '主体结构的强度，和开春前的速度。',
    'Die Festigkeit des Rohbaus und das Tempo bis zum Frühling.',
    '躯体の強度と、春までのペース。',
  ],

  // inspection between two stages
  [
    'Этап закрыт, ГП просит подписать приёмку и заходить на следующий. Всё, что не найдём сейчас, закроется следующими слоями.',
    "The stage is done, and the GC wants the acceptance signed so that the next one can begin. Whatever we don't find now will be covered by the layers to come.",
    '这一阶段已经完成，总包请你签字验收，好进下一阶段。现在没找出来的，都会被后面的工序盖住。',
    'Die Etappe ist fertig, der GU bittet um die Abnahme und will mit der nächsten beginnen. Was wir jetzt nicht finden, verschwindet unter den nächsten Schichten.',
    'この工程が終わり、ゼネコンは検査に署名をもらって次へ進みたがっています。今見つけないものは、これからの層に隠れます。',
  ],
  [
    'Брак, который уйдёт под следующий этап.',
    'Defects that will vanish under the next stage.',
    '会被下一阶段盖住的缺陷。',
    'Mängel, die unter der nächsten Etappe verschwinden.',
    '次の工程に隠れてしまう不具合。',
  ],
);
