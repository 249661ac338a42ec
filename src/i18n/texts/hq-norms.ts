/*
 * Provides the texts that explain regulations: when they apply, what they ask for, how far they
 * are met and what they cost. Each array is one text in Russian, English, Chinese, German and
 * Japanese, and the default export is the result of rows. The short lowercase effect phrases, such
 * as those on construction costs or claims, are parts to be placed in the longer sentences about
 * the penalty and the bonus. Two countdown texts keep apart the month a norm starts in general and
 * the month it starts for the player.
 */
import { rows } from './row.ts';

/**
 * Signs differ between the effect phrases. Construction costs, rate and apartment prices have no
 * sign in the text, so the value must bring one: "+5" reads "construction costs +5%". Claims,
 * defects and bad events already contain a plus, so they take a bare 20 for "claims +20%"; passing
 * "+20" would double it. The phrases have no final period because the sentence around them may add
 * one. In "{0}% met. Full penalty: {1}." the second value is the effect with nothing met, not the
 * part left after {0} percent. The rate is in percentage points, so "+0.5" means a shift from,
 * say, 8% to 8.5%.
 */
export default rows(
  ['Нормы и требования', 'Regulations and requirements', '规范与要求', 'Vorschriften und Anforderungen', '規制と要件'],
  [
    'Регулятор и банки вводят новые требования. Их закрывают модули софта, навыки, отделы и офис. Каждое выполненное условие снижает штраф. Штраф применяется к проектам, которые стартуют после вступления нормы в силу, а у идущей стройки бьёт по остатку работ.',
    "The regulator and the banks keep bringing in new requirements. You meet them with software modules, skills, departments and your office, and each one you meet makes the penalty smaller. The penalty applies to projects that start once the regulation is in force. On a site that's already running, it hits the work that's left.",
    '监管部门和银行不断提出新要求，靠软件模块、技能、部门和办公室来满足。每满足一项，处罚就轻一些。未达标时，规范生效后开工的项目按整个工程处罚，在建项目只按剩余工程处罚。',
    'Behörden und Banken stellen immer neue Anforderungen. Softwaremodule, Fähigkeiten, Abteilungen und Büro erfüllen sie, und jede erfüllte Bedingung senkt die Strafe. Sie trifft Projekte, die nach dem Inkrafttreten beginnen, und auf einer laufenden Baustelle die restlichen Arbeiten.',
    '行政と銀行は次々に新しい要件を出します。ソフトウェアのモジュール、スキル、部門、オフィスで対応でき、条件を1つ満たすごとに罰則が軽くなります。罰則は施行後に始まるプロジェクトにかかり、建設中の現場では残りの工事にかかります。',
  ],
  [
    'Пока вас никто не проверяет: регулятор замечает компании, которые подросли.',
    "Nobody's checking on you yet: the regulator only notices companies once they've grown.",
    '暂时还没人来查你：公司做大了，监管部门才会注意到你。',
    'Noch prüft dich niemand: Die Behörde bemerkt Firmen erst, wenn sie gewachsen sind.',
    'まだ誰も検査に来ません。行政が目を向けるのは、大きくなった会社です。',
  ],
  ['действует', 'in force', '已生效', 'in Kraft', '施行中'],
  ['через {0} мес.', 'in {0} mo.', '{0}个月后', 'in {0} Mon.', '{0}か月後'],
  [
    'для вас через {0} мес.',
    'for you in {0} mo.',
    '{0}个月后适用于你',
    'für dich in {0} Mon.',
    'あなたへの適用は{0}か月後',
  ],
  ['Где действует: {0}', 'Applies in: {0}', '适用于：{0}', 'Gilt hier: {0}', '対象：{0}'],

  // what it asks for
  [
    ' <small class="muted">пока не требуется: модуль откроется с ростом компании</small>',
    ' <small class="muted">not required yet: the module opens as the company grows</small>',
    ' <small class="muted">暂不要求：模块会随公司成长而解锁</small>',
    ' <small class="muted">noch nicht verlangt: Das Modul gibt es erst, wenn die Firma wächst</small>',
    ' <small class="muted">まだ不要：会社が成長するとモジュールが解放されます</small>',
  ],
  ['Подойдёт: {0}', 'Suitable: {0}', '可以选用：{0}', 'Geeignet: {0}', '使えるもの：{0}'],

  // what it does
  ['Выполнено полностью.', 'Fully met.', '已全部满足。', 'Vollständig erfüllt.', 'すべて満たしています。'],
  [
    'Сейчас выполнено {0}%. Без выполнения: {1}.',
    '{0}% met. Full penalty: {1}.',
    '目前满足{0}%。完全不满足时：{1}。',
    'Zu {0} % erfüllt. Folgen bei 0 %: {1}.',
    '現在{0}%を達成。何も満たさない場合：{1}。',
  ],
  [
    '<small class="goodt">При полном выполнении: {0}.</small>',
    '<small class="goodt">Bonus when fully met: {0}.</small>',
    '<small class="goodt">全部满足时：{0}。</small>',
    '<small class="goodt">Ganz erfüllt: {0}.</small>',
    '<small class="goodt">すべて満たすと：{0}</small>',
  ],
  ['стройка {0}%', 'construction costs {0}%', '施工成本 {0}%', 'Baukosten {0} %', '建設費 {0}%'],
  ['ставка {0} п.п.', 'rate {0} pp', '利率 {0}个百分点', 'Zins {0} Pp.', '金利 {0}ポイント'],
  ['цена квартир {0}%', 'apartment prices {0}%', '房价 {0}%', 'Wohnungspreise {0} %', '住戸の価格 {0}%'],
  ['штраф {0} млн Ŧ', 'fine Ŧ{0}M', '每个项目罚款{0}百万Ŧ', 'Strafe {0} Mio. Ŧ', '罰金 1プロジェクトあたり{0}百万Ŧ'],
  ['претензий +{0}%', 'claims +{0}%', '索赔 +{0}%', 'Mängelansprüche +{0} %', 'クレーム +{0}%'],
  ['дефектов +{0}%', 'defects +{0}%', '缺陷 +{0}%', 'Mängel +{0} %', '不具合 +{0}%'],
  [
    'акты ИД теряются чаще на {0}%',
    'as-built certificates get lost {0}% more often',
    '竣工验收单丢失 +{0}%',
    'Bestandsprotokolle gehen {0} % öfter verloren',
    '竣工検査記録の紛失 +{0}%',
  ],
  ['неприятностей +{0}%', 'bad events +{0}%', '意外 +{0}%', 'schlechte Ereignisse +{0} %', 'トラブル +{0}%'],

  [
    'Ещё {0} за время игры.',
    '{0} over the rest of the game.',
    '之后还有{0}。',
    '{0} noch im Lauf des Spiels.',
    'ゲーム中にあと{0}です。',
  ],
);
