import { rows } from './row.ts';

// What comes of an answer at once, or who catches a trick. Colours and labels are found by words in these lines: none
// may speak of being caught, of fines or of another event, unless the Russian text does.
export default rows(
  // changes that several answers share; computed ones stand in sim-decisions.ts
  [
    '+{0} млн Ŧ, дольщики довольны',
    '+Ŧ{0}M, the buyers are happy',
    '+{0}百万Ŧ，购房者很满意',
    '+{0} Mio. Ŧ, die Käufer sind zufrieden',
    '+{0}百万Ŧ、購入者は満足しています',
  ],

  // rebar_short
  [
    'ГСН со штангенциркулем',
    'the state inspection with a caliper',
    '带着卡尺的质监站',
    'die Bauaufsicht mit Messschieber',
    'ノギスを持った行政検査官',
  ],

  // concrete_short
  [
    '+{0} млн Ŧ, долили до темноты',
    '+Ŧ{0}M, topped up before dark',
    '+{0}百万Ŧ，天黑前补满了',
    '+{0} Mio. Ŧ, noch vor der Dunkelheit nachgegossen',
    '+{0}百万Ŧ、日没前に打ち終えました',
  ],
  [
    '+{0} мес., шов может дать трещины',
    '+{0} mo., the joint may crack',
    '+{0}个月，这道缝可能开裂',
    '+{0} Mon., die Fuge kann reißen',
    '+{0}か月、継ぎ目にひびの恐れ',
  ],
  [
    'лаборатория по кубам',
    'the lab with its test cubes',
    '压试块的实验室',
    'das Labor mit den Probewürfeln',
    '供試体を押しつぶした試験所',
  ],
  [
    'кубы прошли, но прочность под вопросом',
    'the cubes passed, but the strength is in doubt',
    '试块过关了，强度仍然存疑',
    'die Würfel haben bestanden, die Festigkeit bleibt fraglich',
    '供試体は合格、強度には疑問が残ります',
  ],

  // estimate_nets
  [
    'двор беднее, дольщики недовольны',
    'a poorer courtyard, unhappy buyers',
    '庭院寒酸了，购房者不高兴',
    'der Hof wird ärmer, die Käufer murren',
    '中庭は寂しくなり、購入者は不満です',
  ],
  [
    'банк при сверке объёмов',
    'the bank when comparing the quantities',
    '核对工程量的银行',
    'die Bank beim Abgleich der Mengen',
    '数量を照合した銀行',
  ],

  // insul_wrong
  [
    'сэкономили {0} млн Ŧ, фасад теперь слоёный',
    'Ŧ{0}M saved, and the facade is a layer cake now',
    '省了{0}百万Ŧ，外墙成了千层糕',
    '{0} Mio. Ŧ gespart, die Fassade ist jetzt eine Schichttorte',
    '{0}百万Ŧの節約、外壁はミルフィーユになりました',
  ],
  ['пожарная экспертиза', 'the fire safety experts', '消防鉴定机构', 'der Brandschutzgutachter', '防火の鑑定人'],

  // windows_late
  [
    '+{0} млн Ŧ, отделка идёт',
    '+Ŧ{0}M, the finishing work goes on',
    '+{0}百万Ŧ，装修照常进行',
    '+{0} Mio. Ŧ, der Ausbau läuft weiter',
    '+{0}百万Ŧ、内装は続いています',
  ],
  [
    'стройконтроль заказчика',
    "the client's site supervision",
    '客户的工程监理',
    'die Bauüberwachung des Auftraggebers',
    '発注者の施工監理',
  ],
  [
    'успели, но штукатурка может пойти трещинами',
    'finished in time, but the plaster may crack',
    '赶上了，不过抹灰可能开裂',
    'geschafft, aber der Putz kann Risse bekommen',
    '間に合いましたが、塗り壁にひびの恐れ',
  ],

  // crane_slow
  ['+{0} млн Ŧ, −{1} мес.', '+Ŧ{0}M, −{1} mo.', '+{0}百万Ŧ，−{1}个月', '+{0} Mio. Ŧ, −{1} Mon.', '+{0}百万Ŧ、−{1}か月'],
  [
    'Ростехнадзор после инцидента с грузом',
    'the safety authority after an incident with a load',
    '吊物出事后上门的安监局',
    'das Amt für Arbeitsschutz nach einem Vorfall mit der Last',
    'つり荷の事故で来た労働基準監督署',
  ],
  [
    'нагнали график, повезло',
    'back on schedule by sheer luck',
    '运气好，进度追上了',
    'mit Glück den Rückstand aufgeholt',
    '運よく工程を取り戻しました',
  ],

  // hidden_brick
  [
    '+{0} млн Ŧ, вскрыли, дефектов нет',
    '+Ŧ{0}M, opened up, no defects there',
    '+{0}百万Ŧ，拆开一看，没有缺陷',
    '+{0} Mio. Ŧ, geöffnet, keine Mängel gefunden',
    '+{0}百万Ŧ、開けても不具合なし',
  ],
  [
    '+{0} млн Ŧ, вскрыли и устранили {1}',
    '+Ŧ{0}M, hidden defects fixed ({1})',
    '+{0}百万Ŧ，拆开后修好{1}处',
    '+{0} Mio. Ŧ, verborgene Mängel beseitigt ({1})',
    '+{0}百万Ŧ、開けて{1}か所を直しました',
  ],
  [
    'закрыли под честное слово ГП',
    'the wall is covered, no questions asked',
    '没多问，封上了',
    'die Wand ist zu, ohne weitere Fragen',
    '何も聞かずに壁をふさぎました',
  ],
  [
    'авторский надзор с эндоскопом',
    "the designer's inspector with an endoscope",
    '带着内窥镜的驻场设计师',
    'der Planer mit einem Endoskop',
    '内視鏡を持った設計者',
  ],
  [
    'стена ровная, а что внутри, знает каменщик',
    "a straight wall; only the bricklayer knows what's inside",
    '墙面平平整整，里头什么样只有瓦工知道',
    'die Wand ist gerade; was drinsteckt, weiß der Maurer',
    '壁はまっすぐ、中身を知るのは職人だけです',
  ],

  // acts_lost
  [
    '+{0} млн Ŧ, акты восстановлены',
    '+Ŧ{0}M, the certificates are restored',
    '+{0}百万Ŧ，验收单补齐了',
    '+{0} Mio. Ŧ, die Protokolle sind wieder da',
    '+{0}百万Ŧ、検査記録はそろいました',
  ],
  [
    'в папке ИД дыра на месте гидроизоляции',
    'the as-built folder has a hole where the waterproofing was',
    '竣工资料里，防水那几页是个空档',
    'in der Bestandsmappe klafft ein Loch, wo die Abdichtung war',
    '竣工図書は、防水のところだけ穴が空いています',
  ],
  [
    'ГСН при проверке ИД',
    'the state inspection with the as-built folder in hand',
    '翻看竣工资料的质监站',
    'die Bauaufsicht mit der Bestandsmappe in der Hand',
    '竣工図書をめくった行政検査官',
  ],
  [
    'акты вышли лучше настоящих',
    'they came out better than the real ones',
    '比真的还像真的',
    'sie wurden schöner als die echten',
    '本物より立派な記録ができました',
  ],

  // pit_flood
  [
    '+{0} млн Ŧ, котлован сухой',
    '+Ŧ{0}M, the pit is dry',
    '+{0}百万Ŧ，基坑干了',
    '+{0} Mio. Ŧ, die Baugrube ist trocken',
    '+{0}百万Ŧ、穴は乾きました',
  ],
  ['технадзор', 'the technical inspector', '外部监理', 'die technische Aufsicht', '技術監督'],
  [
    'залили, график не сорван',
    'poured, and the schedule holds',
    '浇完了，工期没耽误',
    'gegossen, der Terminplan hält',
    '打ち終えて、工程は守れました',
  ],

  // migrants
  [
    '+{0} млн Ŧ, разрешений теперь двадцать',
    '+Ŧ{0}M, there are twenty permits now',
    '+{0}百万Ŧ，许可也有二十张了',
    '+{0} Mio. Ŧ, jetzt haben alle zwanzig eine Arbeitserlaubnis',
    '+{0}百万Ŧ、許可証も20枚になりました',
  ],
  ['рейд миграционной службы', 'an immigration raid', '突击检查的移民局', 'eine Razzia vom Zoll', '入管の抜き打ち調査'],

  // night_noise
  [
    '+{0} млн Ŧ, соседи спят',
    '+Ŧ{0}M, the neighbors are asleep',
    '+{0}百万Ŧ，邻居睡着了',
    '+{0} Mio. Ŧ, die Nachbarn schlafen',
    '+{0}百万Ŧ、近隣はぐっすりです',
  ],
  [
    'прокуратура с записью соседки',
    "the prosecutor with a neighbor's recording",
    '拿着邻居录音的检察院',
    'die Staatsanwaltschaft mit der Aufnahme einer Nachbarin',
    '隣人の録音を手にした検察',
  ],
  ['жалобы утихли', 'the complaints died down', '投诉渐渐没了', 'die Beschwerden sind verstummt', '苦情は収まりました'],

  // lifts_cheap
  [
    '+{0} млн Ŧ, лифты те самые',
    '+Ŧ{0}M, the very elevators we planned',
    '+{0}百万Ŧ，就是当初选的那几部',
    '+{0} Mio. Ŧ, genau die Aufzüge aus dem Plan',
    '+{0}百万Ŧ、選んだとおりの品です',
  ],
  [
    'сэкономили {0} млн Ŧ, кабина задумывается на этажах',
    'Ŧ{0}M saved, but the elevator pauses to think at every floor',
    '省了{0}百万Ŧ，轿厢每到一层都要想一想',
    '{0} Mio. Ŧ gespart, die Kabine denkt in jedem Geschoss kurz nach',
    '{0}百万Ŧの節約、かごは各階で少し考え込みます',
  ],
  [
    'экспертиза при вводе лифтов',
    'the experts who commission elevators',
    '电梯投用前上门的鉴定机构',
    'der Prüfer bei der Aufzugsabnahme',
    'エレベーター供用前の検査員',
  ],

  // theft
  [
    '+{0} млн Ŧ, пропажи прекратились',
    '+Ŧ{0}M, nothing vanishes anymore',
    '+{0}百万Ŧ，再没丢过东西',
    '+{0} Mio. Ŧ, nichts verschwindet mehr',
    '+{0}百万Ŧ、もう何も消えません',
  ],
  [
    '+{0} млн Ŧ, кабель куплен второй раз',
    '+Ŧ{0}M, the same cable bought twice',
    '+{0}百万Ŧ，同样的电缆买了两遍',
    '+{0} Mio. Ŧ, dasselbe Kabel zweimal gekauft',
    '+{0}百万Ŧ、同じケーブルを2度買いました',
  ],
  [
    'ГП в ответ замедлился',
    'the GC, who takes it slow in return',
    '从此磨起洋工的总包',
    'der GU, der dafür jetzt langsamer arbeitet',
    '仕返しにのんびり働くゼネコン',
  ],

  // yard_budget
  [
    'на горку уже записываются',
    "there's already a sign-up sheet for the slide",
    '玩滑梯已经要预约了',
    'für die Rutsche gibt es schon eine Warteliste',
    '滑り台はもう予約制です',
  ],
  [
    'комиссия, которая приподняла край газона',
    'the committee that lifts a corner of the lawn',
    '掀起草坪一角的验收组',
    'die Kommission, die eine Ecke des Rasens anhebt',
    '芝生の端をめくる検査員',
  ],
  ['приёмку прошли', 'we passed the inspection', '验收通过了', 'die Abnahme ist bestanden', '検査に通りました'],

  // soil
  [
    '+{0} млн Ŧ, шпунт держит',
    '+Ŧ{0}M, the piling holds',
    '+{0}百万Ŧ，板桩撑住了',
    '+{0} Mio. Ŧ, die Spundwand hält',
    '+{0}百万Ŧ、矢板が支えています',
  ],
  [
    'технадзор у сползшего откоса',
    'the technical inspector at a slope that slid',
    '站在塌坡边上的外部监理',
    'die technische Aufsicht an der abgerutschten Böschung',
    '崩れた法面の前に立つ技術監督',
  ],
  ['пронесло', 'got away with it', '有惊无险', 'noch mal gut gegangen', '事なきを得ました'],

  // facade_shade
  [
    'со двора дом чуть темнее',
    'from the courtyard the building is a touch darker',
    '从院子里看，外墙颜色深了一点点',
    'vom Hof aus ist das Gebäude eine Spur dunkler',
    '中庭から見ると、建物がほんの少し暗めです',
  ],
  [
    'главный художник города',
    "the city's color officer",
    '城市色彩办公室',
    'der Farbbeauftragte der Stadt',
    '市の景観担当',
  ],
  [
    'разницу почти не видно',
    'you can hardly see the difference',
    '几乎看不出差别',
    'der Unterschied fällt kaum auf',
    '違いはほとんど見えません',
  ],

  // shaft_tilt
  ['+{0} млн Ŧ, +{1} мес.', '+Ŧ{0}M, +{1} mo.', '+{0}百万Ŧ，+{1}个月', '+{0} Mio. Ŧ, +{1} Mon.', '+{0}百万Ŧ、+{1}か月'],
  [
    'лифтовая инспекция с отвесом',
    'the elevator inspector with a plumb line',
    '拎着铅垂线的电梯检验所',
    'der Aufzugsprüfer mit einem Senklot',
    '下げ振りを持ったエレベーター検査官',
  ],
  [
    'кабина проходит, если не дышать',
    'the elevator fits if nobody breathes',
    '憋住气，轿厢就过得去',
    'die Kabine passt durch, solange keiner atmet',
    '息を止めれば、かごは通ります',
  ],

  // heating_leak
  [
    'течи закрыли, остальные стыки ждут зимы',
    'dry for now; the other joints are waiting for winter',
    '眼下不漏了，其余接头等着过冬',
    'vorerst trocken, die übrigen Nähte warten auf den Winter',
    'ひとまず乾きました。残りの継ぎ目は冬を待っています',
  ],
  [
    'управляющая компания при пробном пуске',
    'the property managers at the trial run',
    '试供暖时到场的物业公司',
    'die Hausverwaltung beim Probelauf',
    '試運転に立ち会った管理会社',
  ],

  // parking
  [
    'дольщики присматриваются к велосипедам',
    'the buyers are looking at bicycles',
    '购房者开始打听自行车',
    'die Käufer sehen sich nach Fahrrädern um',
    '購入者は自転車を見比べています',
  ],
  [
    'дольщики, которые нашли генплан',
    'buyers who found the site plan',
    '翻出总平面图的购房者',
    'ein Käufer, der den Lageplan gefunden hat',
    '配置図を見つけた購入者',
  ],
  [
    'дольщики успокоились',
    'the buyers calmed down',
    '购房者安心了',
    'die Käufer haben sich beruhigt',
    '購入者は落ち着きました',
  ],

  // snow
  [
    '+{0} млн Ŧ, площадка чистая',
    '+Ŧ{0}M, the site is clear',
    '+{0}百万Ŧ，工地清出来了',
    '+{0} Mio. Ŧ, die Baustelle ist frei',
    '+{0}百万Ŧ、現場は片づきました',
  ],
  [
    'экологи по следам самосвала',
    'the environmental inspectors on the trail of the truck',
    '顺着车辙找来的环保局',
    'das Umweltamt auf der Spur eines Lkws',
    'ダンプの跡をたどってきた環境局',
  ],
  [
    'до весны в овраг никто не заглянет',
    'nobody looks into the ravine before spring',
    '开春前没人往沟里看',
    'vor dem Frühling schaut da keiner hinein',
    '春まで、谷をのぞく人はいません',
  ],
);
