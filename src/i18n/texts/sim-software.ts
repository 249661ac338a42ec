/*
 * Supplies the wording for the building software in the simulation as one table of rows, where a
 * row holds the same phrase in Russian, English, Chinese, German and Japanese, in that order. The
 * rows run from short slot labels and vendor names to the products of each slot, then the sales
 * lines of the newcomers and the features a product can have. Later rows repeat words from earlier
 * ones, since a product name usually joins a maker's name to a slot label. The strings are written
 * out in full, so a renamed label or vendor has to be changed by hand wherever it recurs. The
 * whole table passes through rows once, when the module loads.
 */
import { rows } from './row.ts';

/**
 * Column position is what tells the languages apart here, so a string dropped or swapped inside a
 * row shifts the text into the wrong language. Product names follow a pattern: СтройКонтур plus СК
 * gives "SiteOutline SS" in English and "SiteOutline BÜ" in German, but "SiteOutline监理" in
 * Chinese, because labels in Chinese or Japanese script join the Latin name without a space, while
 * Latin labels such as CDE keep it. Product groups open with the makeshift way of working, such as
 * paper or a chat, which carries no slot label. The two-month rollout is plain text, not a
 * placeholder, so a new duration means editing five strings in both rows.
 */
export default rows(
  // slots
  ['СОД', 'CDE', 'CDE', 'CDE', 'CDE'],
  ['КСП', 'CPM', 'CPM', 'CPM', 'CPM'],
  ['СК', 'SS', '监理', 'BÜ', '監理'],
  ['ИД', 'As-built', '竣工资料', 'Bestand', '竣工図書'],
  ['Передача', 'Handover', '交房', 'Übergabe', '引き渡し'],
  ['Мобайл', 'Mobile', '移动端', 'Mobile', 'Mobile'],
  ['ИИ', 'AI', 'AI', 'KI', 'AI'],

  // vendors
  ['Lumora', 'Lumora', 'Lumora', 'Lumora', 'Lumora'],
  ['ПланДок', 'PlanDoc', 'PlanDoc', 'PlanDoc', 'PlanDoc'],
  ['СтройКонтур', 'SiteOutline', 'SiteOutline', 'SiteOutline', 'SiteOutline'],
  ['ДокИИ', 'DocAI', 'DocAI', 'DocAI', 'DocAI'],
  ['ЦифраСтрой', 'DigiBuild', 'DigiBuild', 'DigiBuild', 'DigiBuild'],

  // documents and approvals
  ['Почта и Excel', 'Email and Excel', '邮件和Excel', 'E-Mail und Excel', 'メールとExcel'],
  ['Своя СОД', 'In-house CDE', '自研CDE', 'Eigene CDE', '自社製CDE'],
  ['ПланДок СОД', 'PlanDoc CDE', 'PlanDoc CDE', 'PlanDoc CDE', 'PlanDoc CDE'],
  ['ДокИИ СОД', 'DocAI CDE', 'DocAI CDE', 'DocAI CDE', 'DocAI CDE'],
  ['Lumora СОД', 'Lumora CDE', 'Lumora CDE', 'Lumora CDE', 'Lumora CDE'],
  ['ЦифраСтрой СОД', 'DigiBuild CDE', 'DigiBuild CDE', 'DigiBuild CDE', 'DigiBuild CDE'],

  // schedule
  ['График в Excel', 'Schedule in Excel', 'Excel进度表', 'Terminplan in Excel', 'Excelの工程表'],
  ['ГрафикПро КСП', 'GridPro CPM', 'GridPro CPM', 'GridPro CPM', 'GridPro CPM'],
  ['ПланДок КСП', 'PlanDoc CPM', 'PlanDoc CPM', 'PlanDoc CPM', 'PlanDoc CPM'],
  ['Lumora КСП', 'Lumora CPM', 'Lumora CPM', 'Lumora CPM', 'Lumora CPM'],
  ['ЦифраСтрой КСП', 'DigiBuild CPM', 'DigiBuild CPM', 'DigiBuild CPM', 'DigiBuild CPM'],

  // quality control
  ['Прораб с блокнотом', 'A foreman with a notepad', '带记事本的工长', 'Polier mit Notizblock', 'メモ帳を持つ現場監督'],
  ['СтройСам СК', 'SelfCheck SS', 'SelfCheck监理', 'SelfCheck BÜ', 'SelfCheck監理'],
  ['СтройКонтур СК', 'SiteOutline SS', 'SiteOutline监理', 'SiteOutline BÜ', 'SiteOutline監理'],
  ['Lumora СК', 'Lumora SS', 'Lumora监理', 'Lumora BÜ', 'Lumora監理'],
  ['ТехНадзор СК', 'TechWatch SS', 'TechWatch监理', 'TechWatch BÜ', 'TechWatch監理'],

  // as-built documents
  ['Папки с актами', 'Folders of certificates', '一摞验收单文件夹', 'Ordner voller Protokolle', '検査記録のファイル'],
  ['АктоМат ИД', 'CertMate As-built', 'CertMate竣工资料', 'CertMate Bestand', 'CertMate竣工図書'],
  ['ПланДок ИД', 'PlanDoc As-built', 'PlanDoc竣工资料', 'PlanDoc Bestand', 'PlanDoc竣工図書'],
  ['Lumora ИД', 'Lumora As-built', 'Lumora竣工资料', 'Lumora Bestand', 'Lumora竣工図書'],

  // handover
  ['Бумага', 'Paper', '纸质单据', 'Papier', '紙'],
  ['Ключница Передача', 'Keykeeper Handover', 'Keykeeper交房', 'Keykeeper Übergabe', 'Keykeeper引き渡し'],
  ['СтройКонтур Передача', 'SiteOutline Handover', 'SiteOutline交房', 'SiteOutline Übergabe', 'SiteOutline引き渡し'],
  ['Lumora Передача', 'Lumora Handover', 'Lumora交房', 'Lumora Übergabe', 'Lumora引き渡し'],
  ['Домой Передача', 'Homeward Handover', 'Homeward交房', 'Homeward Übergabe', 'Homeward引き渡し'],

  // on site
  ['Чат прорабов', "Foremen's chat", '工长聊天群', 'Chat der Poliere', '現場監督のチャット'],
  ['ФотоФакт Мобайл', 'PhotoFact Mobile', 'PhotoFact移动端', 'PhotoFact Mobile', 'PhotoFact Mobile'],
  ['СтройКонтур Мобайл', 'SiteOutline Mobile', 'SiteOutline移动端', 'SiteOutline Mobile', 'SiteOutline Mobile'],
  ['Lumora Мобайл', 'Lumora Mobile', 'Lumora移动端', 'Lumora Mobile', 'Lumora Mobile'],
  ['ЦифраСтрой Мобайл', 'DigiBuild Mobile', 'DigiBuild移动端', 'DigiBuild Mobile', 'DigiBuild Mobile'],

  // assistants
  ['Без помощника', 'No assistant', '没有助手', 'Ohne Assistent', 'アシスタントなし'],
  ['Прораб ИИ', 'Foreman AI', 'Foreman AI', 'Foreman KI', 'Foreman AI'],
  ['ДокИИ ИИ', 'DocAI AI', 'DocAI AI', 'DocAI KI', 'DocAI AI'],
  ['Lumora ИИ', 'Lumora AI', 'Lumora AI', 'Lumora KI', 'Lumora AI'],
  ['НейроСмета ИИ', 'NeuroQuote AI', 'NeuroQuote AI', 'NeuroQuote KI', 'NeuroQuote AI'],

  // what the newcomers promise
  [
    'Согласования идут по маршруту, внедрение 2 мес. Коллизии ловит, но ПланДок его догнал.',
    'Approvals follow a set route; the rollout takes 2 mo. Spots clashes, but PlanDoc has caught up with it.',
    '审批按流程走，上线需2个月。能发现碰撞，但PlanDoc已经赶上来了。',
    'Freigaben nehmen einen festen Weg, Einführung 2 Mon. Findet Kollisionen, aber PlanDoc hat aufgeholt.',
    '承認は決まった経路で進み、導入は2か月。干渉を見つけますが、PlanDocに追いつかれました。',
  ],
  [
    'Согласования идут по маршруту, внедрение 2 мес. Коллизии ловит чаще ПланДока, но до Lumora далеко.',
    'Approvals follow a set route; the rollout takes 2 mo. Spots clashes more often than PlanDoc, but is no match for Lumora.',
    '审批按流程走，上线需2个月。发现碰撞比PlanDoc多，但离Lumora还差得远。',
    'Freigaben nehmen einen festen Weg, Einführung 2 Mon. Findet mehr Kollisionen als PlanDoc, reicht aber an Lumora nicht heran.',
    '承認は決まった経路で進み、導入は2か月。PlanDocより多くの干渉を見つけますが、Lumoraにはまだ遠く及びません。',
  ],
  [
    'График помнит базовый план и сам зовёт подрядчика, когда тот опаздывает.',
    'The schedule remembers the baseline and calls the contractor itself when a crew is late.',
    '进度表记得基准计划，承包商迟到时还会自己打电话。',
    'Der Terminplan merkt sich den Basisplan und ruft die Baufirma selbst an, wenn sie sich verspätet.',
    '工程表が基準計画を覚えていて、施工会社が遅れると自分から電話をかけます。',
  ],
  [
    'Инженер обходит этажи с телефоном: фото, видео, предписание на месте. Справочник дефектов пока тонкий.',
    'The engineer walks the floors with a phone: photo, video, a correction order on the spot. The library of defects is still thin.',
    '工程师拿着手机巡楼：拍照、录像、当场开整改通知。缺陷目录还很薄。',
    'Der Ingenieur geht mit dem Handy durch die Geschosse: Foto, Video, Auflage vor Ort. Der Mängelkatalog ist noch dünn.',
    '技術者がスマホを手に各階を回り、写真、動画、是正指示までその場で済ませます。不具合の一覧はまだ薄めです。',
  ],
  [
    'Жилец сам отправляет замечание и видит, кто чинит его окно.',
    "Residents send in their remarks and see who's fixing their window.",
    '住户自己提交整改意见，还能看到谁在修他的窗。',
    'Bewohner melden Beanstandungen selbst und sehen, wer ihr Fenster repariert.',
    '住民が自分で指摘を送り、誰が窓を直しているかも見られます。',
  ],
  [
    'Фото с геометкой, дефекты на плане этажа и пропуска в одном приложении.',
    'Geotagged photos, defects on the floor plan and gate passes in one app.',
    '带定位的照片、平面图上的缺陷和门禁通行证都在一个应用里。',
    'Fotos mit Ortsangabe, Mängel im Geschossplan und Zutrittsausweise in einer App.',
    '位置情報付きの写真、平面図上の不具合、入場証が1つのアプリに。',
  ],
  [
    'Сверяет смету с чертежами и находит то, чего на чертеже нет. Иногда находит и то, чего нет в смете.',
    "Checks the estimate against the drawings and finds things that aren't in the drawings. Sometimes it finds things that aren't in the estimate, either.",
    '拿预算核对图纸，找出图上没有的东西。有时也会找出预算里没有的东西。',
    'Vergleicht die Kalkulation mit den Plänen und findet, was im Plan fehlt. Manchmal auch, was in der Kalkulation fehlt.',
    '見積もりを図面と照らし合わせ、図面にないものを見つけます。ときどき、見積もりにないものまで見つけます。',
  ],

  // what a product can do
  ['ЭЦП', 'E-signature', '电子签名', 'E-Signatur', '電子署名'],
  ['BIM/ТИМ', 'BIM', 'BIM', 'BIM', 'BIM'],
  ['Электронный ОЖР', 'Digital site log', '电子施工日志', 'Digitales Bautagebuch', '電子工事日誌'],
  ['Фото с геометкой', 'Geotagged photos', '带定位的照片', 'Fotos mit Ortsangabe', '位置情報付きの写真'],
  ['Отчёт банку', 'Report to the bank', '银行报告', 'Bericht an die Bank', '銀行への報告'],
  ['Пропуска и учёт людей', 'Passes and headcount', '通行证与人员登记', 'Ausweise und Anwesenheit', '入場証と人員管理'],
  ['ЭДО', 'Digital document exchange', '电子单据往来', 'Digitaler Belegverkehr', '電子文書交換'],
  ['Выгрузка в XML', 'XML export', 'XML导出', 'XML-Ausgabe', 'XML出力'],
  [
    'Обмен с ГИСОГД',
    'State planning portal',
    '国家规划平台对接',
    'Anbindung ans Planungsportal',
    '都市計画システムとの連携',
  ],
  ['Видеофиксация', 'Video records', '视频记录', 'Videoaufzeichnung', '動画記録'],
  [
    'Реестр отечественного ПО',
    'National software register',
    '国产软件名录',
    'Nationales Softwareregister',
    '国産ソフトウェア登録',
  ],
  [
    'Отчёты на единый портал',
    'Reports to the housing portal',
    '统一平台报告',
    'Berichte ans Wohnungsportal',
    '統一ポータルへの報告',
  ],
  ['ИИ-проверка', 'AI review', 'AI审查', 'KI-Prüfung', 'AI審査'],
  ['Обмен документами', 'Document exchange', '文件交换', 'Dokumentenaustausch', '書類の受け渡し'],
  ['Поиск коллизий', 'Clash detection', '碰撞检查', 'Kollisionsprüfung', '干渉チェック'],
  [
    'ИД в XML-схемах',
    'As-built docs in XML schemas',
    'XML格式竣工资料',
    'Bestandsdokumentation als XML',
    'XML形式の竣工図書',
  ],
);
