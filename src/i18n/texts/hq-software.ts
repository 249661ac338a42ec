/*
 * Supplies the wording for choosing the company's software: the module slots, the products offered
 * for them, and the act of switching. Each array is one text in Russian, English, Chinese, German
 * and Japanese, and rows turns the list into the default export. Small labels such as "new" or "in
 * use" stand beside larger templates that carry markup. The mobile app line is put together from
 * parts: its template sets the frame and the heading, and its last slot has room for a text such
 * as the one for an included or an absent app.
 */
import { rows } from './row.ts';

/**
 * A product has two costs, which the texts keep apart: a rollout paid as a share of its price, and
 * a further share for every project. With a price of 10, a rollout of 40% and 10% per project,
 * that is Ŧ4M at once and Ŧ1M for each project. A free switch has its own label, and the discount
 * label takes the full amount at {0} and the reduced one at {1}, so swapping them would show the
 * discount backwards. In the app template {0} sits inside the class attribute, so it needs a class
 * name, not wording. Both app status texts are complete span elements, so their tags must stay
 * balanced in each language. The number of modules in the note on the colored stripe is spelled
 * out, not filled in.
 */
export default rows(
  ['Софт компании', "The company's digital stack", '公司软件', 'Firmenpaket', '会社のデジタルスタック'],
  ['Как работает софт', 'How software works', '软件怎么用', 'So hilft Software', 'ソフトウェアの使い方'],
  [
    'Платных модулей: {0} из {1}. Внедрение стоит {2}% цены продукта, каждый проект — ещё {3}%.',
    "Paid modules connected: {0} of {1}. The rollout costs {2}% of a product's price, and every project another {3}%.",
    '付费模块：已接入{0}/{1}。上线费是产品价格的{2}%，每个项目的订阅费是{3}%。',
    'Bezahlte Module: {0} von {1}. Die Einführung kostet {2} % vom Preis eines Produkts, jedes Projekt noch einmal {3} %.',
    '有料モジュールは{1}中{0}を導入済み。導入に製品価格の{2}%、さらにプロジェクトごとに{3}%かかります。',
  ],
  [
    'Новости рынка софта: {0}',
    'Software market news: {0}',
    '软件市场新闻：{0}',
    'Neues vom Softwaremarkt: {0}',
    'ソフトウェア市場のニュース：{0}',
  ],
  [' · {0} млн Ŧ', ' · Ŧ{0}M', ' · {0}百万Ŧ', ' · {0} Mio. Ŧ', ' · {0}百万Ŧ'],

  // a slot
  ['сейчас: {0}', 'now: {0}', '目前：{0}', 'jetzt: {0}', '現在：{0}'],
  [
    '🔒 Модуль откроется на уровне {0}',
    '🔒 The module opens at company level {0}',
    '🔒 模块在公司{0}级时解锁',
    '🔒 Das Modul gibt es ab Firmenstufe {0}',
    '🔒 モジュールは会社レベル{0}で解放',
  ],

  // a product
  [
    '<span class="opt-head"><b>{0}</b><span class="muted">скоро</span></span><span>Ещё не вышел на рынок</span>',
    '<span class="opt-head"><b>{0}</b><span class="muted">coming soon</span></span><span>Not on the market yet</span>',
    '<span class="opt-head"><b>{0}</b><span class="muted">即将推出</span></span><span>尚未上市</span>',
    '<span class="opt-head"><b>{0}</b><span class="muted">demnächst</span></span><span>Noch nicht auf dem Markt</span>',
    '<span class="opt-head"><b>{0}</b><span class="muted">近日公開</span></span><span>まだ発売されていません</span>',
  ],
  ['🏆 лучший в классе', '🏆 best in class', '🏆 同类最佳', '🏆 Klassenbester', '🏆 クラス最高'],
  [
    '{0}-е место из {1} по эффекту',
    '#{0} of {1} in class',
    '性能第{0}名，共{1}款',
    'Platz {0} von {1} nach Wirkung',
    '効果は{1}製品中{0}位',
  ],
  ['новинка', 'new', '新品', 'neu', '新製品'],
  ['в работе', 'in use', '使用中', 'im Einsatz', '使用中'],
  ['внедрён', 'rolled out', '已上线', 'eingeführt', '導入済み'],
  [
    '<span class="qcapp {0}">📱 <b>Мобильное приложение СК</b> {1}</span>',
    '<span class="qcapp {0}">📱 <b>Mobile app</b> {1}</span>',
    '<span class="qcapp {0}">📱 <b>监理手机应用</b> {1}</span>',
    '<span class="qcapp {0}">📱 <b>Mobile App</b> {1}</span>',
    '<span class="qcapp {0}">📱 <b>監理用アプリ</b> {1}</span>',
  ],
  [
    '<span>входит · +{0}% к поиску брака, ГП спорит реже</span>',
    '<span>included · finds {0}% more defects, and the GC argues less</span>',
    '<span>已包含 · 缺陷发现率 +{0}%，总包争议更少</span>',
    '<span>inklusive · +{0} % bei der Mängelsuche, der GU streitet seltener</span>',
    '<span>付属 · 不具合の発見率+{0}%、ゼネコンとの争いも減ります</span>',
  ],
  [
    '<span>нет — только веб, замечания вносят в офисе. Может выйти в обновлении</span>',
    '<span>not yet: remarks are typed in at the office. An update may bring it</span>',
    '<span>没有，只有网页版，整改意见要回办公室录入。以后的更新可能会有</span>',
    '<span>fehlt, Beanstandungen tippt man im Büro ein. Vielleicht bringt ein Update die App</span>',
    '<span>なし。是正指示はオフィスのパソコンで入力します。更新で追加されるかもしれません。</span>',
  ],
  ['функций {0} из {1}', 'features: {0} of {1}', '功能：{0}/{1}', 'Funktionen: {0} von {1}', '機能：{1}件中{0}件'],
  ['обновления: {0}{1}', 'updates: {0}{1}', '更新：{0}{1}', 'Updates: {0}{1}', '更新：{0}{1}'],
  [
    '{0} млн Ŧ за каждый проект',
    'Ŧ{0}M for every project',
    '每个项目订阅费{0}百万Ŧ',
    '{0} Mio. Ŧ für jedes Projekt',
    '各プロジェクト{0}百万Ŧ',
  ],
  [
    'Нужен уровень {0}, у вас {1}',
    "Needs level {0}; you're at {1}",
    '需要{0}级，你现在{1}级',
    'Ab Stufe {0}, du hast {1}',
    'レベル{0}が必要、現在{1}',
  ],
  [
    'Цветная полоса отмечает Lumora: это единственная платформа со всеми семью модулями.',
    'The colored stripe marks Lumora, the only platform with all seven modules.',
    '带彩色条的是Lumora：只有这个平台七个模块齐全。',
    'Der farbige Streifen steht für Lumora, die einzige Plattform mit allen sieben Modulen.',
    '色付きの線はLumoraの印です。7つのモジュールがそろうプラットフォームはLumoraだけです。',
  ],

  // choosing it
  ['Перейти бесплатно', 'Switch for free', '免费切换', 'Kostenlos wechseln', '無料で切り替え'],
  ['Внедрить · {0} млн Ŧ', 'Roll out · Ŧ{0}M', '上线 · {0}百万Ŧ', 'Einführen · {0} Mio. Ŧ', '導入 · {0}百万Ŧ'],
  [
    'Внедрить · {0} млн Ŧ, со скидкой — {1} млн Ŧ',
    'Roll out · Ŧ{0}M, with your discount Ŧ{1}M',
    '上线 · {0}百万Ŧ，折后{1}百万Ŧ',
    'Einführen · {0} Mio. Ŧ, mit Rabatt {1} Mio. Ŧ',
    '導入 · {0}百万Ŧ、割引後{1}百万Ŧ',
  ],
  [
    '{0} перешла на {1}: внедрение {2} млн Ŧ.',
    '{0} has switched to {1}. The rollout cost Ŧ{2}M.',
    '{0}把软件换成了{1}，上线花费{2}百万Ŧ。',
    '{0} ist zu {1} gewechselt, Einführung {2} Mio. Ŧ.',
    '{0}が{1}に切り替えました。導入費は{2}百万Ŧです。',
  ],
);
