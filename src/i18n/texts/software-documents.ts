import { rows } from './row.ts';

// Documents and approvals. Labels of tiles, pills and columns have room for a dozen letters.
export default rows(
  // states
  ['Загружено', 'Uploaded', '已上传', 'Hochgeladen', '登録済み'],
  ['новый', 'new', '新到', 'neu', '新着'],
  ['На проверке', 'In review', '审核中', 'In Prüfung', '確認中'],
  ['на проверке', 'in review', '审核中', 'in Prüfung', '確認中'],
  ['Замечания', 'Comments', '有意见', 'Beanstandet', '指摘あり'],
  ['возвращён', 'returned', '已退回', 'zurück', '差し戻し'],
  ['Согласовано', 'Approved', '已批准', 'Freigegeben', '承認済み'],
  ['согласован', 'approved', '已批准', 'freigegeben', '承認済み'],
  ['Потерян в почте', 'Lost in email', '邮件丢失', 'Verschollen', 'メールで紛失'],
  ['потерян', 'lost', '已丢失', 'verschollen', '紛失'],

  // who has to agree
  ['Бюро', 'Design', '设计方', 'Planer', '設計'],
  ['ОТК', 'QC', '监理', 'Prüfer', '監理'],
  ['ГАП', 'Chief', '总工', 'Chef', '責任者'],
  ['у {0}', 'with {0}', '在{0}手中', 'beim {0}', '{0}の手元'],
  ['Маршрут: {0}', 'Route: {0}', '审批流程：{0}', 'Weg: {0}', '承認の流れ：{0}'],

  // one document
  ['{0} дн.', '{0} d', '{0}天', '{0} T.', '{0}日'],
  ['модель', 'model', '模型', 'Modell', 'モデル'],
  [
    'Связан с BIM-моделью',
    'Linked to the BIM model',
    '已关联BIM模型',
    'Mit dem BIM-Modell verknüpft',
    'BIMモデルと連携',
  ],

  // inbox and folder
  ['Входящие › Согласования ›', 'Inbox › Approvals ›', '收件箱 › 审批 ›', 'Eingang › Freigaben ›', '受信箱 › 承認 ›'],
  [
    'Общая папка › Проекты ›',
    'Shared › Projects ›',
    '共享 › 项目 ›',
    'Gemeinsam › Projekte ›',
    '共有 › プロジェクト ›',
  ],
  ['письмо|письма|писем', ['email', 'emails'], '{n}封邮件', ['E-Mail', 'E-Mails'], '{n}通'],
  ['файл|файла|файлов', ['file', 'files'], '{n}个文件', ['Datei', 'Dateien'], '{n}件'],
  ['Название', 'Name', '名称', 'Name', '名前'],
  ['Мес.', 'Mo.', '月份', 'M.', '月'],
  ['Сейчас', 'Now', '当前', 'Stand', '現在'],
  ['Писем пока нет', 'No emails yet', '还没有邮件', 'Noch keine E-Mails', 'メールはまだありません'],
  [
    'Папка пока пуста',
    'The folder is still empty',
    '文件夹还是空的',
    'Der Ordner ist noch leer',
    'フォルダーはまだ空です',
  ],
  ['пока нет данных', 'no data yet', '暂无数据', 'noch ohne Daten', 'データなし'],
  [
    ': согласование {0}, часть писем теряется ({1}).',
    '. Approval time: {0}. Emails lost: {1}.',
    '：丢失邮件{1}封。审批时间：{0}。',
    ': Freigabe {0}, manche E-Mails gehen verloren ({1}).',
    '。承認までの時間：{0}。紛失したメール：{1}通。',
  ],
  [
    '<b>{0}</b>: файлы не теряются (согласование: {1}).',
    '<b>{0}</b>. Approval time: {1}. No file gets lost.',
    '<b>{0}</b>：文件不会丢。审批时间：{1}。',
    '<b>{0}</b>: Freigabe {1}, keine Datei geht verloren.',
    '<b>{0}</b>。承認までの時間：{1}。ファイルはなくなりません。',
  ],
  [
    '<b>{0}</b> сейчас недоступна.',
    "<b>{0}</b> isn't available right now.",
    '<b>{0}</b>目前无法使用。',
    '<b>{0}</b> ist gerade nicht verfügbar.',
    '<b>{0}</b>は現在使えません。',
  ],
  [
    'Своя система упала: согласования стоят, пока её не поднимут.',
    "Our own system has crashed. Approvals stand still until it's back.",
    '自研系统崩溃了：恢复之前，审批全部停摆。',
    'Unser eigenes System ist abgestürzt. Bis es wieder läuft, stehen alle Freigaben still.',
    '自社製システムが停止しました。復旧するまで承認は進みません。',
  ],
  [
    'Систему ещё внедряют: документы копятся и ждут.',
    'The system is still being rolled out. Documents pile up and wait.',
    '系统还在上线：文件越积越多，只能等着。',
    'Das System wird noch eingeführt. Dokumente stapeln sich und warten.',
    'システムは導入中です。書類はたまったまま待っています。',
  ],

  // table, list and filters
  ['Документ', 'Document', '文件', 'Dokument', '書類'],
  ['Вер.', 'Ver.', '版本', 'Vers.', '版'],
  ['Дн.', 'Days', '天数', 'Tage', '日数'],
  ['Нет документов', 'No documents', '没有文件', 'Keine Dokumente', '書類なし'],
  [
    'Здесь пока нет документов',
    'No documents here yet',
    '这里还没有文件',
    'Hier gibt es noch keine Dokumente',
    'ここにはまだ書類がありません',
  ],
  ['≈{0} дн.', '≈{0} d', '≈{0}天', '≈{0} Tage', '≈{0}日'],
  ['В работе', 'In progress', '处理中', 'In Arbeit', '進行中'],
  ['С правками', 'Comments', '有意见', 'Beanstandet', '指摘あり'],
  ['Потеряно', 'Lost', '已丢失', 'Verschollen', '紛失'],
  ['Документы по статусам', 'Documents by status', '文件状态分布', 'Dokumente nach Status', '状態別の書類'],
  [
    'Срок согласования считается по закрытым документам.{0}',
    'Approval time counts approved documents only.{0}',
    '审批时间按已批准的文件计算。{0}',
    'Für die Freigabezeit zählen nur freigegebene Dokumente.{0}',
    '承認までの時間は、承認済みの書類から計算します。{0}',
  ],

  // figures
  ['Согласование', 'Approval', '审批', 'Freigabe', '承認まで'],
  ['в среднем', 'on average', '平均', 'im Schnitt', '平均'],
  ['{0} на проверке', '{0} in review', '{0}份审核中', '{0} in Prüfung', '確認中{0}件'],
  ['ждут ответа', 'to answer', '待答复', 'zu klären', '要回答'],
  ['согласования', 'to approve', '完成审批', 'je Freigabe', '承認まで'],
  ['открыто', 'open', '待答复', 'offen', '未回答'],
  ['Коллизии', 'Clashes', '碰撞', 'Kollisionen', '干渉'],
  ['в модели', 'in the model', '在模型中', 'im Modell', 'モデル上'],

  // the board
  [
    'документы, согласования, модель',
    'documents, approvals, model',
    '文件、审批、模型',
    'Dokumente, Freigaben, Modell',
    '書類、承認、モデル',
  ],
  ['документы и согласования', 'documents and approvals', '文件与审批', 'Dokumente und Freigaben', '書類と承認'],
  ['пусто', 'none', '无', 'leer', 'なし'],
  ['и ещё {0}', 'and {0} more', '另有{0}项', 'und noch {0}', 'ほか{0}件'],
  ['АОЛВСРЕКМТ', 'AOLVSREKMT', '陈王李张刘杨赵黄周吴', 'AOLVSREKMT', '佐鈴高田伊渡山中小加'],

  // advice
  [
    '{0} читает каждую бумагу раньше вас.',
    '{0} reads every document before you do.',
    '{0}比你先读完每份文件。',
    '{0} liest jedes Papier, bevor du es tust.',
    '{0}があなたより先にすべての書類を読みます。',
  ],
  ['документ|документа|документов', ['document', 'documents'], '{n}份文件', ['Dokument', 'Dokumente'], '{n}件の書類'],
  [
    '{0} {1} с замечаниями{2}. Ответьте до следующего этапа, иначе бригада будет ждать.',
    'Comments on {0} {1}{2}. Answer before the next stage, or the crew will wait.',
    '{0}{1}有意见{2}。请在下一阶段前答复，否则班组只能干等。',
    'Beanstandet: {0} {1}{2}. Antworte vor der nächsten Etappe, sonst wartet die Kolonne.',
    '{0}{1}に指摘があります{2}。次の工程までに回答しないと、作業班が待たされます。',
  ],
  [
    ', дольше трёх недель: {0}',
    ', {0} for over three weeks',
    '，其中{0}份超过三周',
    ', davon {0} seit über drei Wochen',
    '（うち{0}件は3週間以上）',
  ],
  [
    'На проверке документов: {0}. {1}',
    'Documents in review: {0}. {1}',
    '审核中的文件：{0}份。{1}',
    'Dokumente in Prüfung: {0}. {1}',
    '確認中の書類：{0}件。{1}',
  ],
  [
    'Напомните согласующим, что их ждёт площадка.',
    'Remind the reviewers that the site is waiting.',
    '提醒审批人：工地在等。',
    'Erinnere die Prüfer: Die Baustelle wartet.',
    '現場が待っていることを、確認する人に伝えましょう。',
  ],
  [
    'Средний срок согласования {0}, бумаги не застревают{1}.',
    'Average approval time: {0}. Nothing is stuck{1}.',
    '平均审批时间：{0}。没有文件卡住{1}。',
    'Freigabedauer im Schnitt: {0}, nichts steckt fest{1}.',
    '承認までの平均：{0}。滞っている書類はありません{1}。',
  ],
  ['пока неизвестен', 'not known yet', '尚不清楚', 'noch unbekannt', 'まだ不明'],
  [
    ', коллизии ловятся в модели до бетона',
    '; clashes are caught in the model, before the concrete is poured',
    '，碰撞在浇筑前就能从模型里发现',
    ', Kollisionen fallen schon im Modell auf',
    '。干渉はコンクリートを打つ前にモデル上で見つかります',
  ],
);
