/*
 * Supplies the home screen's wording in five languages: the ways into a game, the links to the
 * rules and the people behind it, the save controls with their warnings, and the settings labels.
 * The list is built once, when the module loads, and rows hands back the same array in the order
 * written. Nothing here chooses a language or fills a placeholder. A text's language is known by
 * its position alone: Russian, English, Chinese, German, Japanese. TextRow rejects a row with four
 * or six texts at compile time, but two plain strings in swapped positions still compile, and so
 * do repeated rows.
 */
import { rows } from './row.ts';

/**
 * Placeholders here go by name, so a translation may reorder them: Chinese and Japanese put
 * {country} before {cities}. {cities} has no noun beside it, so its value must bring one: 10 and
 * "3 cities" give "10 years, 3 cities in ...". The noun after {years} is fixed; Russian "лет"
 * suits 10 but not 2. ", under construction" carries its own comma because it continues another
 * text, and the failed-load text ends in a colon, ready for a reason; Chinese and Japanese use
 * full-width marks with no space. Labels with and without ▶ are separate rows, so a rewording must
 * touch both.
 */
export default rows(
  // The home screen
  ['Morvane · главная', 'Morvane · home', 'Morvane · 主页', 'Morvane · Start', 'モルヴェイン · ホーム'],
  ['Выберите игру', 'Choose a game', '选择游戏', 'Wähle ein Spiel', 'ゲームを選ぶ'],

  // Its ways into a game
  [
    'Компания · жилые дома',
    'Company · Residential construction',
    '公司 · 住宅开发',
    'Firma · Wohnungsbau',
    '会社 · 住宅開発',
  ],
  [
    'Девелопер жилья: {years} лет, {cities} в стране {country}, 7 соперников, офис и люди.',
    'A housing developer: {years} years, {cities} in {country}, 7 rivals, an office and its people.',
    '住宅开发商：{years}年，{country}的{cities}，7个对手，一间办公室和一群人。',
    'Wohnungsentwickler: {years} Jahre, {cities} in {country}, 7 Konkurrenten, ein Büro und seine Leute.',
    '住宅デベロッパー：{years}年間、{country}の{cities}、ライバル7社、オフィスと社員たち。',
  ],
  [', идёт стройка', ', under construction', '，正在施工', ', es wird gebaut', '、建設中'],
  ['Продолжить', 'Continue', '继续', 'Weiter', '続ける'],
  ['Продолжить ▶', 'Continue ▶', '继续 ▶', 'Weiter ▶', '続ける ▶'],
  ['Начать', 'Start', '开始', 'Loslegen', '始める'],
  ['Начать ▶', 'Start ▶', '开始 ▶', 'Loslegen ▶', '始める ▶'],
  [
    'Компания · промышленность',
    'Company · Industrial construction',
    '公司 · 工业开发',
    'Firma · Industriebau',
    '会社 · 産業施設',
  ],
  [
    'Заводы, склады и логистические центры',
    'Factories, warehouses and logistics centers',
    '工厂、仓库和物流中心',
    'Fabriken, Lager und Logistikzentren',
    '工場、倉庫、物流センター',
  ],
  ['в разработке', 'in the works', '开发中', 'in Entwicklung', '開発中'],
  ['Один раунд', 'Single round', '单局游戏', 'Einzelrunde', '1ラウンド'],
  [
    'Один дом и три соперника, 10–15 минут.',
    'One building and three rivals, 10–15 minutes.',
    '一栋楼，三个对手，10–15分钟。',
    'Ein Gebäude und drei Konkurrenten, 10–15 Minuten.',
    '1棟の建物と3社のライバル、10〜15分。',
  ],
  ['Играть', 'Play', '开始游戏', 'Spielen', 'プレイ'],
  ['Играть ▶', 'Play ▶', '开始游戏 ▶', 'Spielen ▶', 'プレイ ▶'],

  // What there is to read
  [
    'Правила за минуту и словарь строительных терминов: ГП, эскроу, ИД, шахматка.',
    'The rules in a minute and the words of the trade: GC, escrow, as-built docs, unit grid.',
    '一分钟读懂规则，外加建筑行话：总包、托管资金、竣工资料、房源表。',
    'Die Regeln in einer Minute und die Wörter vom Bau: GU, Treuhandgeld, Bestandsdokumentation, Wohnungstafel.',
    '1分で分かるルールと建設用語集：ゼネコン、エスクロー、竣工図書、住戸表。',
  ],
  ['Открыть', 'Open', '打开', 'Öffnen', '開く'],
  ['О компании', 'About us', '关于我们', 'Über uns', '制作チーム'],
  [
    'Кто делает игру и как с нами связаться.',
    'Who makes the game and how to reach us.',
    '谁在做这个游戏，怎么联系我们。',
    'Wer das Spiel macht und wie du uns erreichst.',
    'ゲームを作っている人たちと連絡先。',
  ],

  // The saved career
  ['Сохранение', 'Saves', '存档', 'Spielstand', 'セーブ'],
  ['Скачать сохранение', 'Download file', '下载存档', 'Spielstand herunterladen', 'セーブをダウンロード'],
  ['Загрузить из файла', 'Load from file', '从文件载入', 'Aus Datei laden', 'ファイルから読み込む'],
  ['Начать компанию заново', 'Start the company over', '重新创办公司', 'Firma neu gründen', '会社を作り直す'],
  [
    'Игра хранится на этом компьютере. Файл пригодится, чтобы перенести её на другой.',
    'Your game is kept on this computer. Use a file to take it to another one.',
    '游戏保存在这台电脑上。要换电脑，就带上存档文件。',
    'Das Spiel liegt auf diesem Computer. Mit einer Datei zieht es auf einen anderen um.',
    'ゲームはこのパソコンに保存されます。ファイルがあれば別のパソコンへ移せます。',
  ],
  [
    'Игра сейчас не сохраняется: хранилище браузера заполнено или закрыто. Компанию сбережёт только файл.',
    "The game isn't being saved: the browser's storage is full or blocked. Only a file will keep your company.",
    '游戏目前没有保存：浏览器的存储空间已满或被禁用。只有存档文件能留住你的公司。',
    'Das Spiel wird gerade nicht gespeichert: Der Speicher des Browsers ist voll oder gesperrt. Nur eine Datei bewahrt deine Firma.',
    '今、ゲームは保存されていません。ブラウザの保存領域がいっぱいか、使えなくなっています。会社を残せるのはファイルだけです。',
  ],
  [
    'Язык не изменился: для этого игра начинается заново, а сохранить её сейчас некуда.',
    "The language hasn't changed: the game has to restart for that, and there's nowhere to save it right now.",
    '语言没有改变：切换语言需要重新启动游戏，而现在没有地方可以保存。',
    'Die Sprache ist die alte geblieben: Für eine andere startet das Spiel neu, und gerade lässt es sich nirgends speichern.',
    '言語は変わっていません。変更にはゲームの再起動が必要ですが、今は保存できる場所がありません。',
  ],
  [
    'Прежняя компания не открылась: её сохранение повреждено или из другой версии игры.',
    "Your previous company couldn't be opened: its save is damaged or from another version of the game.",
    '之前的公司没能打开：存档已损坏，或来自另一个版本的游戏。',
    'Deine frühere Firma ließ sich nicht öffnen: Ihr Spielstand ist beschädigt oder stammt aus einer anderen Version des Spiels.',
    '以前の会社を開けませんでした。セーブが壊れているか、別のバージョンのゲームのものです。',
  ],
  ['Скачать её копию', 'Download a copy', '下载它的副本', 'Kopie davon herunterladen', 'そのコピーをダウンロード'],
  [
    'Не получилось загрузить: ',
    "Couldn't load the file: ",
    '载入失败：',
    'Laden fehlgeschlagen: ',
    '読み込めませんでした：',
  ],
  [
    'Начать компанию заново?',
    'Start the company over?',
    '要重新创办公司吗？',
    'Firma neu gründen?',
    '会社を作り直しますか？',
  ],
  [
    'Нынешняя компания исчезнет вместе с сохранением. Чтобы вернуться к ней, сначала скачайте файл.',
    'Your current company will be gone, along with its save. If you want to come back to it one day, download the file first.',
    '现在的公司会连同存档一起消失。日后还想回来，就先下载文件。',
    'Die jetzige Firma verschwindet samt Spielstand. Willst du zu ihr zurück, lade vorher die Datei herunter.',
    '今の会社はセーブごと消えます。また戻りたいなら、先にファイルをダウンロードしてください。',
  ],
  ['Начать заново', 'Start over', '重新开始', 'Neu anfangen', '最初から始める'],

  ['Настройки', 'Settings', '设置', 'Einstellungen', '設定'],
  ['🔊 Звук включён', '🔊 Sound on', '🔊 声音已打开', '🔊 Ton an', '🔊 音あり'],
  ['🔇 Звук выключен', '🔇 Sound off', '🔇 声音已关闭', '🔇 Ton aus', '🔇 音なし'],
);
