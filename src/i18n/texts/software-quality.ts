import { rows } from './row.ts';

// Quality control: rounds, remarks, the contractor.
export default rows(
  // what an engineer looks at: pit
  ['Отметка дна котлована', 'Level of the pit floor', '坑底标高', 'Höhe der Baugrubensohle', '掘削底の高さ'],
  ['Крепление откосов', 'Slopes secured', '边坡支护', 'Gesicherte Böschungen', '法面の固定'],
  ['Водоотлив', 'Drainage', '排水', 'Wasserhaltung', '排水'],
  ['Грунт под подошвой', 'Soil under the foundation', '基底土质', 'Boden unter der Sohle', '底面の地盤'],

  // foundation
  ['Гидроизоляция подошвы', 'Waterproofing under the foundation', '底板防水', 'Abdichtung der Sohle', '底面の防水'],
  ['Армирование плиты', 'Rebar of the base slab', '底板钢筋', 'Bewehrung der Bodenplatte', '基礎スラブの配筋'],
  ['Закладные и выпуски', 'Embeds and dowels', '预埋件和插筋', 'Einbauteile und Anschlüsse', '埋込金物と差し筋'],
  [
    'Кубы бетона в лабораторию',
    'Concrete cubes to the lab',
    '混凝土试块送检',
    'Betonwürfel ins Labor',
    'コンクリート供試体の試験',
  ],

  // frame
  ['Армирование перекрытия', 'Rebar of the floor slab', '楼板钢筋', 'Bewehrung der Decke', 'スラブの配筋'],
  ['Опалубка без щелей', 'No gaps in the formwork', '模板严密', 'Dichte Schalung', '型枠にすき間なし'],
  ['Защитный слой', 'Concrete cover', '保护层厚度', 'Betondeckung', 'かぶり厚さ'],
  [
    'Прочность до снятия стоек',
    'Strength to remove shoring',
    '拆支撑前强度',
    'Festigkeit vor dem Ausschalen',
    '支柱を外す前の強度',
  ],

  // walls
  ['Перевязка кладки', 'Masonry bond', '砌体错缝', 'Verband des Mauerwerks', 'れんがの破れ目地'],
  ['Сетка в рядах', 'Mesh between courses', '灰缝钢筋网', 'Gitter in den Lagerfugen', '段ごとの補強網'],
  ['Перемычки над проёмами', 'Lintels over openings', '洞口过梁', 'Stürze über Öffnungen', '開口部のまぐさ'],
  ['Вертикальность стен', 'Walls plumb', '墙体垂直度', 'Wände im Lot', '壁の垂直'],

  // facade
  ['Крепёж утеплителя', 'Insulation anchors', '保温层锚固', 'Dübel der Dämmung', '断熱材の固定'],
  ['Швы облицовки', 'Cladding joints', '饰面接缝', 'Fugen der Verkleidung', '外装材の目地'],
  ['Примыкания окон', 'Seals around windows', '窗周密封', 'Fensteranschlüsse', '窓まわりの納まり'],
  ['Окраска без пропусков', 'No missed spots in the paint', '涂刷无漏', 'Anstrich ohne Lücken', '塗り残しなし'],

  // landscaping
  ['Уклон от дома', 'Slope away from the building', '坡向楼外', 'Gefälle vom Gebäude weg', '建物から外への勾配'],
  ['Плитка и бордюры', 'Paving and curbs', '铺装和路缘石', 'Pflaster und Bordsteine', '舗装と縁石'],
  ['Детская площадка', 'Playground', '儿童游乐场', 'Spielplatz', '遊び場'],
  ['Свет во дворе', 'Lights in the courtyard', '庭院照明', 'Licht im Hof', '中庭の照明'],

  // acceptance
  ['Обход квартир', 'Apartment walk-through', '逐户检查', 'Rundgang durch die Wohnungen', '全住戸の見回り'],
  ['Инженерные системы', 'Building services', '机电系统', 'Haustechnik', '設備'],
  ['Места общего пользования', 'Shared areas', '公共区域', 'Gemeinschaftsflächen', '共用部'],
  ['Кровля и подвал', 'Roof and basement', '屋顶和地下室', 'Dach und Keller', '屋根と地下'],

  // move-in
  ['Ключи по списку', 'Keys match the list', '按名单发钥匙', 'Schlüssel nach Liste', '鍵の引き渡し表'],
  ['Приборы учёта', 'Meters', '计量表', 'Zähler', 'メーター'],
  ['Лифты под нагрузкой', 'Elevators under load', '电梯载荷测试', 'Aufzüge unter Last', 'エレベーターの荷重試験'],
  ['Чистые подъезды', 'Clean entrances', '单元门厅整洁', 'Saubere Eingänge', 'エントランスの清掃'],

  ['Чек-лист', 'Checklist', '检查清单', 'Checkliste', 'チェックリスト'],
  [
    'Чек-лист: {0} из {1}',
    'Checklist: {0} of {1}',
    '检查清单：{0}/{1}',
    'Checkliste: {0} von {1}',
    'チェックリスト：{1}項目中{0}項目',
  ],
  [
    'Чек-лист: {0}, {1} из {2}',
    'Checklist: {0}, {1} of {2}',
    '检查清单：{0}，{1}/{2}',
    'Checkliste: {0}, {1} von {2}',
    'チェックリスト：{0}、{2}項目中{1}項目',
  ],

  // the contractor
  ['подрядчик', 'contractor', '承包商', 'Baufirma', '施工会社'],
  ['ГП {0} {1}', 'GC {0} {1}', '总包“{0}”{1}', 'GU {0} {1}', 'ゼネコン「{0}」{1}'],
  ['спорит в {0}% случаев', 'disputes {0}%', '争议{0}%', 'bestreitet {0} %', '異議{0}%'],
  ['пока не проявил себя', 'nothing known yet', '尚无记录', 'noch unbekannt', '実績なし'],
  [
    'по характеру, который уже раскрыт',
    'based on its known habits',
    '依据已摸清的作风',
    'nach dem, was über ihn bekannt ist',
    '判明した仕事ぶりから',
  ],
  ['по {0} {1}', 'based on {0} {1}', '依据{0}{1}', 'nach {0} {1}', '{0}{1}から'],
  [
    'замечанию|замечаниям|замечаниям',
    ['remark', 'remarks'],
    '{n}条意见',
    ['Beanstandung', 'Beanstandungen'],
    '{n}件の是正指示',
  ],

  // one remark
  ['Оспорено', 'Disputed', '有争议', 'Strittig', '係争中'],
  ['№', '#', '#', 'Nr.', '#'],
  ['№ {0}', '#{0}', '{0}号', 'Nr. {0}', 'No.{0}'],
  ['просрочено', 'overdue', '逾期', 'überfällig', '期限切れ'],
  ['до мес. {0}', 'by mo. {0}', '{0}月底前', 'bis Mon. {0}', '{0}月まで'],
  ['м. {0}', 'mo. {0}', '{0}月', 'M. {0}', '{0}月'],
  [
    '{2}эт. {3}, кв. {4} · {5}',
    '{2}fl. {3}, apt. {4} · {5}',
    '{2}{3}层{4}室 · {5}',
    '{2}G. {3}, Whg. {4} · {5}',
    '{2}{3}階{4}号室 · {5}',
  ],

  // the notebook
  ['Журнал обхода · {0}', 'Site log · {0}', '巡查记录 · {0}', 'Rundgänge · {0}', '巡回ノート · {0}'],
  ['дата', 'date', '日期', 'Datum', '日付'],
  ['что нашли', 'what was found', '发现的问题', 'was gefunden wurde', '見つけたもの'],
  ['отм.', 'mark', '标记', 'Verm.', '印'],
  ['готово', 'done', '已改', 'erledigt', '済み'],
  ['ГП не согл.', 'GC says no', '总包不认', 'GU: nein', 'ゼネコン不服'],
  [' (фото)', ' (photo)', '（照片）', ' (Foto)', '（写真）'],
  ['эт.{2} {3}{4}', 'fl. {2} {3}{4}', '{2}层{3}{4}', 'G. {2} {3}{4}', '{2}階 {3}{4}'],
  ['замечаний не записано', 'no remarks noted', '没有记录问题', 'nichts notiert', '記録なし'],
  ['обход: {0} — {1}', 'round: {0} — {1}', '巡查：{0} — {1}', 'Rundgang ({0}): {1}', '巡回：{0} — {1}'],
  [
    '{0}: спорных {1}, всего найдено {2}.',
    '{0}: {2} found, {1} disputed.',
    '{0}：有争议{1}处，共发现{2}处。',
    '{0}: strittig {1}, gefunden {2}.',
    '{0}：係争中{1}件、発見は計{2}件。',
  ],

  // the checklist app
  ['{4} открыто', '{4} open', '{4}条未整改', '{4} offen', '未是正{4}件'],
  ['Замечаний пока нет', 'No remarks yet', '还没有整改意见', 'Noch keine Beanstandungen', '是正指示はまだありません'],
  [
    'Предписания с номерами и фото, но без сроков и аналитики: кто тянет, видно только по памяти.',
    "Orders have numbers and photos, but no deadlines and no analytics: you have to remember who's stalling.",
    '整改通知有编号和照片，但没有期限和分析：谁在拖延，全凭记忆。',
    'Auflagen mit Nummer und Foto, aber ohne Fristen und Auswertung: Wer trödelt, muss man sich merken.',
    '是正指示書には番号と写真がありますが、期限も分析もありません。誰が遅らせているかは記憶頼みです。',
  ],
  [
    'Замечания по чек-листу, без номеров предписаний.',
    'Remarks by checklist, without order numbers.',
    '按检查清单记录意见，没有整改通知编号。',
    'Beanstandungen nach Checkliste, ohne Nummern.',
    'チェックリストによる是正指示です。番号はありません。',
  ],

  // tracker and platform
  ['{0} просрочено', '{0} overdue', '{0}条逾期', '{0} überfällig', '期限切れ{0}件'],
  ['найдено: {0}', 'found: {0}', '共发现{0}', 'gefunden: {0}', '発見{0}件'],
  ['ГП не согласен', 'GC disagrees', '总包不认', 'GU lehnt ab', 'ゼネコン不服'],
  ['Замечания по статусам', 'Remarks by status', '意见状态分布', 'Beanstandungen nach Status', '状態別の是正指示'],
  ['Спорные', 'Disputed', '有争议', 'Strittig', '係争中'],
  ['Спорных', 'Disputed', '有争议', 'Strittig', '係争中'],
  ['всего {0}', '{0} in all', '累计{0}', 'gesamt {0}', '累計{0}件'],
  [
    'Устранённые и спорные сверху посчитаны за всю стройку. В список попадает только часть замечаний.',
    'Fixed and disputed above are totals for the whole construction. Only some of the remarks make it into the list.',
    '上方的“已整改”和“有争议”是整个施工期的累计，列表只收录部分整改意见。',
    'Die Summen oben für behoben und strittig gelten für den ganzen Bau. In die Liste kommt nur ein Teil der Beanstandungen.',
    '上の是正済みと係争中は着工からの累計です。一覧には是正指示の一部だけが載ります。',
  ],
  ['Пусто', 'Nothing here', '空', 'Nichts da', 'なし'],
  ['на объекте', 'on site', '在现场', 'vor Ort', '現場で稼働'],
  ['внедрение', 'rollout', '上线中', 'Einführung', '導入中'],
  [
    '{0} · обходы и приёмка',
    '{0} · rounds and acceptance',
    '{0} · 巡查与验收',
    '{0} · Rundgänge und Abnahme',
    '{0} · 巡回と検査',
  ],
  [
    'Скрытых дефектов пока нет',
    'No hidden defects so far',
    '目前没有隐藏缺陷',
    'Bisher keine verborgenen Mängel',
    '今のところ隠れた不具合はなし',
  ],
  [
    'Ещё не найдено дефектов: {0}–{1}',
    'Defects not found yet: {0}–{1}',
    '尚未发现的缺陷：{0}–{1}',
    'Noch nicht gefundene Mängel: {0}–{1}',
    '未発見の不具合：{0}〜{1}',
  ],
  [
    '{0}: найдено {1}, устранено {2}',
    '{0}: found {1}, fixed {2}',
    '{0}：发现{1}，整改{2}',
    '{0}: gefunden {1}, behoben {2}',
    '{0}：発見{1}、是正{2}',
  ],
  [
    'найдено и устранено по месяцам',
    'found and fixed, by month',
    '每月发现与整改',
    'gefunden und behoben, nach Monaten',
    '月ごとの発見と是正',
  ],
  [
    'Замечаний пока нет: дом чистый или обход ещё не начался',
    'No remarks yet: the building is clean, or the rounds have yet to begin',
    '还没有整改意见：要么楼栋没问题，要么巡查还没开始',
    'Noch keine Beanstandungen: Entweder ist das Gebäude sauber, oder der Rundgang steht noch aus',
    '是正指示はまだありません。建物に問題がないか、巡回がまだ始まっていないかのどちらかです。',
  ],

  // advice
  [
    '{0} ещё внедряется: дефекты начнут искать после запуска.',
    '{0} is still being rolled out. The search for defects starts after that.',
    '{0}还在上线：上线之后才开始查缺陷。',
    '{0} wird noch eingeführt. Mängel werden erst danach gesucht.',
    '{0}は導入中です。不具合を探すのはそのあとです。',
  ],
  [
    'Идёт приёмка. Замечаний открыто: {0}, устранено: {1}.',
    'Acceptance is under way. Remarks open: {0}, fixed: {1}.',
    '正在验收。未整改意见：{0}，已整改：{1}。',
    'Die Abnahme läuft. Beanstandungen offen: {0}, behoben: {1}.',
    '検査中です。未是正：{0}件、是正済み：{1}件。',
  ],
  [
    'предписание просрочено|предписания просрочены|предписаний просрочено',
    ['order is overdue', 'orders are overdue'],
    '{n}份整改通知逾期',
    ['Auflage ist überfällig', 'Auflagen sind überfällig'],
    '{n}件の是正指示が期限切れです',
  ],
  [
    '{0} {1}: ГП {2} тянет. Удержите из оплаты или эскалируйте.',
    '{0} {1}: GC {2} is stalling. Hold back payment or escalate.',
    '{0}{1}：总包“{2}”在拖延。扣款，或者向上反映。',
    '{0} {1}: GU {2} trödelt. Behalte Geld ein oder eskaliere.',
    '{0}{1}。ゼネコン「{2}」が引き延ばしています。支払いを留保するか、上に報告しましょう。',
  ],
  [
    'Спорных замечаний: {0}. Фото и номер предписания решают такие споры.',
    'Disputed remarks: {0}. A photo and an order number settle such disputes.',
    '有争议的意见：{0}条。照片和整改通知编号最能说明问题。',
    'Strittige Beanstandungen: {0}. Foto und Nummer klären so etwas.',
    '係争中の是正指示：{0}件。写真と指示番号がものを言います。',
  ],
  [
    'До ключей осталось закрыть замечаний: {0}.',
    'Remarks to close before the keys: {0}.',
    '交钥匙前还要处理的意见：{0}条。',
    'Vor der Schlüsselübergabe noch zu beheben: {0}.',
    '鍵の引き渡しまでに片づける是正指示：{0}件。',
  ],
  [
    'Пока ничего не найдено. Обходы продолжаются.',
    'Nothing found so far. The rounds go on.',
    '目前没有发现问题，巡查继续。',
    'Bisher wurde nichts gefunden. Die Rundgänge gehen weiter.',
    'まだ何も見つかっていません。巡回は続きます。',
  ],
  [
    'Просроченных нет. Из найденного устранено {0}.',
    'Nothing is overdue. Fixed so far: {0} of what was found.',
    '没有逾期。发现的问题已整改{0}。',
    'Nichts ist überfällig. Von allem Gefundenen sind {0} behoben.',
    '期限切れはありません。見つかったもののうち{0}を是正しました。',
  ],
);
