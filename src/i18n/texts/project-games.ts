/*
 * Supplies the wording of the small games played during a project: how to play, what a good result
 * earns, the outcome shown afterwards, and the short messages drawn during play. Rewards and rules
 * are partly written into the sentences as digits and number words, so these texts have to agree
 * with the game's own numbers; nothing here links the two. Other texts take their numbers through
 * placeholders and follow the game by themselves. One row is a counted word, which has a different
 * shape from the rest and is meant to be built into a phrase before it goes into another text.
 */
import { rows } from './row.ts';

export default rows(
  // how to play, and what for
  ['Найди дефекты', 'Find the defects', '找出缺陷', 'Finde die Mängel', '不具合を探せ'],
  ['Собери акты', 'Collect the certificates', '收集验收单', 'Sammle die Protokolle', '検査記録を集めろ'],
  [
    'Нажмите на поле или пробел, и плита ляжет. Что свисает, отломится.',
    'Tap or press Space to drop the slab. Whatever hangs over breaks off.',
    '点击画面或按空格键放下楼板。伸出去的部分会断掉。',
    'Tippe oder drücke die Leertaste, und die Platte liegt. Was übersteht, bricht ab.',
    'クリックかスペースキーでスラブを下ろします。はみ出した分は折れて落ちます。',
  ],
  [
    '8 плит сэкономят 0,4 месяца, все 12 — 0,6.',
    '8 slabs save 0.4 months, and all 12 save 0.6.',
    '放好8块省0.4个月，12块全放好省0.6个月。',
    '8 Platten sparen 0,4 Monate, alle 12 sparen 0,6.',
    '8枚で0.4か月、12枚すべてなら0.6か月短くなります。',
  ],
  [
    'Нажмите на пять окон с дефектом. Ошибка стоит секунду.',
    'Tap the five windows with a defect. A wrong one costs a second.',
    '点出五扇有缺陷的窗户。点错一次扣一秒。',
    'Tippe auf die fünf Fenster mit einem Mangel. Ein falsches kostet eine Sekunde.',
    '不具合のある窓を5つクリックします。間違えると1秒減ります。',
  ],
  [
    'За каждую находку в доме сразу устранят один скрытый дефект, если они там есть.',
    'For each one you find, one hidden defect in the building is fixed right away, if there are any.',
    '每找到一处，就当场整改楼里的一个隐藏缺陷（如果有的话）。',
    'Für jeden Fund wird sofort ein verborgener Mangel im Gebäude behoben, falls es welche gibt.',
    '1つ見つけるごとに、建物に隠れた不具合があれば1件をすぐに直します。',
  ],
  [
    'Ловите белые листы, красные пропускайте: ведите по полю в любом месте или жмите ←\u00a0→.',
    'Catch white sheets, avoid red ones: slide anywhere, or press ← →.',
    '接住白纸，避开红纸：在画面任意处滑动，或按←\u00a0→。',
    'Fang weiße Blätter, meide rote: übers Feld ziehen oder ← → drücken.',
    '白い紙を受け止め、赤い紙はよけます。画面のどこでもスライド、または←\u00a0→で動きます。',
  ],
  [
    '10 очков вернут один акт.',
    '10 points restore a certificate.',
    '10分可补回一份验收单。',
    '10 Punkte bringen ein Protokoll zurück.',
    '10点で検査記録が1件戻ります。',
  ],

  // what came of it
  [
    'плит мало, без эффекта',
    'too few slabs, no effect',
    '楼板太少，无效果',
    'zu wenige Platten, kein Effekt',
    'スラブが足りず、効果なし',
  ],
  [
    'перекрытия догнали график, −{0} мес.',
    'the slabs are catching up, −{0} mo.',
    '楼板进度赶上来了，−{0}个月',
    'die Decken holen auf, −{0} Mon.',
    '床スラブの据え付けが工程に追いつき、−{0}か月',
  ],
  [
    '+{0} млн Ŧ, нашли и устранили {1}',
    '+Ŧ{0}M, {1} found and fixed',
    '+{0}百万Ŧ，找到并整改{1}',
    '+{0} Mio. Ŧ, {1} gefunden und behoben',
    '+{0}百万Ŧ、{1}を見つけて直しました',
  ],
  [
    '+{0} млн Ŧ, устранили {1}: больше в доме ничего не скрывалось',
    '+Ŧ{0}M, {1} fixed; the building was hiding nothing else',
    '+{0}百万Ŧ，整改{1}，楼里再没有隐藏的缺陷',
    '+{0} Mio. Ŧ, {1} behoben; mehr war im Gebäude nicht verborgen',
    '+{0}百万Ŧ、{1}を直しました。建物に隠れた不具合はもうありません',
  ],
  [
    'в самом доме скрытых дефектов не оказалось',
    'the building itself turned out to have no hidden defects',
    '楼里其实没有隐藏的缺陷',
    'im Gebäude selbst gab es keine verborgenen Mängel',
    '建物そのものに隠れた不具合はありませんでした',
  ],
  [
    'ничего не нашли, без эффекта',
    'nothing found, no effect',
    '什么也没找到，无效果',
    'nichts gefunden, kein Effekt',
    '何も見つからず、効果なし',
  ],
  [
    'собрали мало, без эффекта',
    'too few collected, no effect',
    '收集得太少，无效果',
    'zu wenig gesammelt, kein Effekt',
    '集めた紙が足りず、効果なし',
  ],
  [
    'потерянные акты нашлись, восстанавливать нечего',
    "the lost certificates turned up, so there's nothing to restore",
    '丢失的验收单找到了，不用补办',
    'die verlorenen Protokolle sind wieder da, zu ersetzen gibt es nichts',
    'なくした検査記録が見つかり、作り直すものはありません',
  ],

  // on the canvas of all of them
  ['{0} с', '{0} s', '{0}秒', '{0} s', '{0}秒'],
  ['Точно!', 'Perfect!', '正好！', 'Punktgenau!', 'ぴったり！'],
  ['Плита сорвалась', 'The slab fell', '楼板掉了', 'Die Platte ist gefallen', 'スラブが落ちました'],

  // crane
  ['Плиты: {0} / {1}', 'Slabs: {0} / {1}', '楼板：{0} / {1}', 'Platten: {0} / {1}', 'スラブ：{0} / {1}'],
  ['Двенадцать из двенадцати!', 'Twelve out of twelve!', '十二块全放好了！', 'Zwölf von zwölf!', '12枚すべて成功！'],

  // defects
  ['Найдено: {0} / {1}', 'Found: {0} / {1}', '已找到：{0} / {1}', 'Gefunden: {0} / {1}', '発見：{0} / {1}'],
  ['−1 с', '−1 s', '−1秒', '−1 s', '−1秒'],
  ['Все дефекты найдены!', 'All defects found!', '缺陷全找到了！', 'Alle Mängel gefunden!', '不具合をすべて発見！'],
  ['Найдено {0} из {1}', 'Found {0} of {1}', '找到{0}/{1}', '{0} von {1} gefunden', '{1}件中{0}件を発見'],

  // acts
  ['Акты: {0}', 'Certificates: {0}', '验收单：{0}', 'Protokolle: {0}', '検査記録：{0}'],
  ['очко|очка|очков', ['point', 'points'], '{n}分', ['Punkt', 'Punkte'], '{n}点'],
  ['Получилось! {0}', 'You did it! {0}', '成功！{0}', 'Geschafft! {0}', '成功！{0}'],
  ['{0} из {1} очков', '{0} of {1} points', '{0}/{1}分', '{0} von {1} Punkten', '{0}/{1}点'],

  // tower
  ['Стройте вверх', 'Build upward', '往高处盖', 'Bau in die Höhe', '上へ積もう'],
  [
    'тап или пробел опускает плиту',
    'tap or Space drops the slab',
    '点击或按空格键放下楼板',
    'Tippen oder Leertaste senkt die Platte',
    'クリックかスペースキーでスラブを下ろす',
  ],
  [
    'каждая плита: этап на 1% быстрее, до {0}%',
    'each slab: stage 1% faster, up to {0}%',
    '每块楼板让本阶段快1%，最多{0}%',
    'jede Platte: Etappe 1 % schneller, bis {0} %',
    'スラブ1枚で工程が1%早まる（最大{0}%）',
  ],
  ['Точно ×{0}', 'Perfect ×{0}', '正好 ×{0}', 'Punktgenau ×{0}', 'ぴったり ×{0}'],
  ['Башня собрана!', 'The tower is complete!', '塔楼完工！', 'Der Turm steht!', 'タワー完成！'],
  ['Результат засчитан', 'The result counts', '成绩已计入', 'Das Ergebnis zählt', '結果が確定しました'],
);
