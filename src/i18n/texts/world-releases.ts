import { rows } from './row.ts';

// Finished houses: goals, reputation, last flats. And work for other developers.
export default rows(
  // what the board expects of the next house
  [
    'Сдать первый дом за {0} мес. или быстрее',
    'Hand over your first building within {0} mo.',
    '{0}个月内交付第一栋楼',
    'Das erste Gebäude in höchstens {0} Mon. übergeben',
    '最初の建物を{0}か月以内に引き渡す',
  ],
  [
    'Сдать дом с запасом: за {0} мес.',
    'Hand over the building with time to spare: within {0} mo.',
    '提前交付楼栋：{0}个月内',
    'Das Gebäude vorzeitig übergeben: in höchstens {0} Mon.',
    '余裕をもって建物を引き渡す：{0}か月以内',
  ],
  [
    'Побить свой рекорд прибыли: от {0} млн Ŧ',
    'Beat your own profit record: Ŧ{0}M or more',
    '刷新自己的利润纪录：至少{0}百万Ŧ',
    'Den eigenen Gewinnrekord schlagen: ab {0} Mio. Ŧ',
    '利益の自己記録を更新する：{0}百万Ŧ以上',
  ],
  [
    'Характеристики дома не ниже {0}',
    'Building stats of at least {0}',
    '楼栋属性不低于{0}',
    'Werte des Gebäudes mindestens {0}',
    '建物のステータスは{0}以上',
  ],
  [
    'Не больше {0} дефектов после выдачи ключей и ни одного суда',
    'No more than {0} defects after the handover and not a single lawsuit',
    '交钥匙后缺陷不超过{0}处，且没有一场诉讼',
    'Höchstens {0} Mängel nach der Schlüsselübergabe und keine einzige Klage',
    '鍵を渡した後の不具合は{0}件まで、訴訟は1件もなし',
  ],

  // what has changed the company's reputation
  [
    'Дефекты у жильцов',
    'Defects found by residents',
    '住户发现的缺陷',
    'Mängel nach der Übergabe',
    '入居者が見つけた不具合',
  ],
  ['Оценка жильцов', "Residents' rating", '住户评分', 'Bewertung der Bewohner', '入居者の評価'],
  ['Суды', 'Lawsuits', '诉讼', 'Klagen', '訴訟'],
  ['Решения на стройке', 'Decisions on site', '工地上的决定', 'Entscheidungen auf der Baustelle', '現場での判断'],
  ['Навыки и офис', 'Skills and office', '技能和办公室', 'Fähigkeiten und Büro', 'スキルとオフィス'],
  ['Цель совета', 'Board goal', '董事会目标', 'Ziel des Vorstands', '取締役会の目標'],

  // last flats
  [
    '{0}: последние квартиры отдаём со скидкой {1}%',
    '{0}: the last apartments go at a {1}% discount',
    '{0}：最后几套房折扣出售，让利{1}%',
    '{0}: Die letzten Wohnungen gehen mit {1} % Rabatt weg',
    '{0}：最後の住戸を{1}%引きで販売します',
  ],

  // side contracts
  [
    'Стройконтроль на чужой площадке',
    "Site supervision on someone else's site",
    '给别人的工地做监理',
    'Bauüberwachung auf fremder Baustelle',
    'よその現場の施工監理',
  ],
  [
    'Инженеры контроля обходят чужую стройку и не верят подрядчику на слово.',
    "Site supervisors walk someone else's site and never take the contractor's word for it.",
    '监理工程师在别人的工地上巡查，承包商怎么说都要亲眼看过。',
    'Bauüberwacher gehen über eine fremde Baustelle und nehmen der Baufirma nichts ungesehen ab.',
    '監理担当がよその現場を巡回し、施工会社の言葉をうのみにしません。',
  ],
  [
    'Проверка проекта перед экспертизой',
    'Design check before the design review',
    '审图前的设计检查',
    'Vorprüfung eines Entwurfs',
    '設計審査前の設計チェック',
  ],
  [
    'Проектный отдел ищет коллизии в чужой модели до подачи в экспертизу.',
    "The design department looks for clashes in someone else's model before it goes to the design review.",
    '设计部门在别人的模型送审之前查找碰撞。',
    'Die Planungsabteilung sucht in einem fremden Modell nach Kollisionen, bevor es zur Prüfstelle geht.',
    '設計部門が、よそのモデルを審査に出す前に干渉を探します。',
  ],
  [
    'Аудит исполнительной документации',
    'Audit of as-built docs',
    '竣工资料审计',
    'Prüfung der Bestandsdokumentation',
    '竣工図書の監査',
  ],
  [
    'Технический отдел ищет в чужих папках акты, которые точно были.',
    "The technical office searches other people's folders for certificates that definitely existed.",
    '技术部在别人的文件夹里找那些“肯定有过”的验收单。',
    'Das Technische Büro sucht in fremden Ordnern nach Protokollen, die es ganz sicher gab.',
    '技術部が、よそのファイルから「確かにあった」検査記録を探します。',
  ],
  [
    'Продажа квартир в чужом ЖК',
    "Selling apartments in someone else's complex",
    '代售别人楼盘的房子',
    'Wohnungsverkauf in fremder Wohnanlage',
    'よその物件の住戸販売',
  ],
  [
    'Отдел продаж показывает чужие квартиры так, будто сам в них живёт.',
    "The sales department shows other people's apartments as if it lived in them.",
    '销售部门带人看别人的房子，热情得像自己就住在里面。',
    'Die Verkaufsabteilung zeigt fremde Wohnungen, als würde sie selbst darin wohnen.',
    '販売部門が、よその住戸を自分の住まいのように案内します。',
  ],
  ['Технический заказчик по договору', "Owner's representative", '代建管理', 'Bauherrenvertretung', '発注者の代理'],
  [
    'Руководители проектов ведут стройку за инвестора, который приезжает только на фотосъёмку.',
    'Project managers run the site for an investor who only comes for the photo shoot.',
    '项目经理替投资人管工地，投资人只在拍照时露面。',
    'Projektleiter führen die Baustelle für einen Investor, der nur zum Fototermin kommt.',
    'プロジェクトマネージャーが、写真撮影の日にしか来ない投資家に代わって現場を動かします。',
  ],
  [
    'Проверка участка перед покупкой',
    'Plot check before a purchase',
    '购买前的地块核查',
    'Grundstücksprüfung vor dem Kauf',
    '購入前の用地調査',
  ],
  [
    'Юристы проверяют участок и документы для покупателя.',
    'Lawyers check the plot and its papers for the buyer.',
    '法务替买方核查地块和文件。',
    'Juristen prüfen Grundstück und Unterlagen für den Käufer.',
    '法務が買い手のために用地と書類を確認します。',
  ],
  [
    'Финмодель для банка',
    'Financial model for a bank',
    '给银行做财务模型',
    'Finanzmodell für eine Bank',
    '銀行向けの財務モデル',
  ],
  [
    'Финансисты собирают для банка таблицу, в которой сходится даже последний лист.',
    'The finance people build a bank a spreadsheet in which even the last sheet adds up.',
    '财务人员给银行做一张表，连最后一页的数字都对得上。',
    'Die Finanzleute bauen einer Bank eine Tabelle, in der sogar das letzte Blatt aufgeht.',
    '財務担当が、最後のシートまで数字の合う表を銀行に用意します。',
  ],
  [
    'Некому взяться: в отделе «{0}» пусто',
    'Nobody to take it on: the "{0}" department is empty',
    '没人能接：部门“{0}”还没有人',
    'Niemand da: Die Abteilung „{0}“ ist leer',
    '引き受ける人がいません：「{0}」は無人です',
  ],
  [
    'Карьера закончится раньше',
    'Your career ends before that',
    '生涯会先结束',
    'Deine Karriere endet vorher',
    'その前にあなたのキャリアが終わります',
  ],
  // how a contract ended, in the middle of the next sentence
  ['сдан', 'completed', '已交付', 'abgeschlossen', '完了'],
  [
    'сдан с замечаниями',
    'completed with remarks',
    '已完成，但有整改意见',
    'mit Beanstandungen abgeschlossen',
    '指摘付きで完了',
  ],
  [
    '{0}: подряд «{1}» в г. {2} {3}, +{4} млн Ŧ',
    '{0}: contract "{1}" in {2} {3}, +Ŧ{4}M',
    '{0}：{2}的合同“{1}”{3}，+{4}百万Ŧ',
    '{0}: Auftrag „{1}“ in {2} {3}, +{4} Mio. Ŧ',
    '{0}：{2}の契約業務「{1}」を{3}、+{4}百万Ŧ',
  ],
);
