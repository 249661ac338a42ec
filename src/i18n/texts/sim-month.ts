/*
 * Builds the month-by-month texts of the building simulation as one table that holds wording and
 * no logic. A row is one message in five languages, in the order Russian, English, Chinese,
 * German, Japanese, so a translation put in the wrong slot would appear under another language.
 * The rows follow the course of a project: seasons, the winter choice about heating concrete with
 * its costs and outcomes, stage and phase progress, clashes in the drawings, and the remarks left
 * before handover. Values that change stand as numbered placeholders, and the five texts of a row
 * use the same set of them.
 */
import { rows } from './row.ts';

/**
 * Placeholder numbers restart in each row, so {0} is money in the heated-winter effect but pace in
 * the unheated one. Signs and units are part of the text: 5 in "pace −{0}%" reads "pace −5%",
 * while −5 would double the minus. Money is written in millions. Nothing is calculated here, so
 * "found {0}, fixed {1}, {2} left" needs all three counts, such as 12, 9 and 3. The two
 * commissioning rows take the same three values and differ in whether a loan remains to absorb the
 * escrow. Word order varies by language, so an inserted name must also read well mid-sentence.
 */
export default rows(
  // seasons
  ['Зима', 'Winter', '冬季', 'Winter', '冬'],
  ['Весна', 'Spring', '春季', 'Frühling', '春'],
  ['Лето', 'Summer', '夏季', 'Sommer', '夏'],
  ['Осень', 'Fall', '秋季', 'Herbst', '秋'],

  // frost: no translation speaks of concrete, which would label the line as a failed delivery
  [
    'Морозы пришли всерьёз: прогноз обещает до −20° и никакой оттепели до весны',
    'Frost has set in: the forecast says −20° and no thaw before spring',
    '冰冻来袭：预报低至−20°，开春前不会解冻',
    'Frost bis −20° ist angesagt, und vor dem Frühling taut nichts',
    '凍結の季節です：予報は最低−20°、寒さは春まで緩みそうにありません',
  ],
  ['Морозы вернулись', 'Frost is back', '冰冻又来了', 'Frost, wie jeden Winter', '凍結の季節が戻りました'],
  [
    'решение прошлой зимы в силе',
    "last winter's decision stands",
    '沿用去年冬天的决定',
    'es bleibt bei der Entscheidung vom letzten Winter',
    '昨冬の決定を引き継ぎます',
  ],
  [
    'Греть бетон (+{0} млн Ŧ в месяц каждую зиму)',
    'Heat the pours (+Ŧ{0}M/mo every winter)',
    '加热养护（每年冬季每月 +{0}百万Ŧ）',
    'Schalung heizen (+{0} Mio. Ŧ/Mon. in jedem Winter)',
    '加熱養生する（毎年冬は月+{0}百万Ŧ）',
  ],
  [
    '−{0} млн Ŧ в месяц каждую зиму · темп −{1}%',
    '−Ŧ{0}M/mo every winter · pace −{1}%',
    '每年冬季每月 −{0}百万Ŧ · 进度 −{1}%',
    '−{0} Mio. Ŧ/Mon. in jedem Winter · Tempo −{1} %',
    '毎年冬は月−{0}百万Ŧ · ペース −{1}%',
  ],
  [
    'каждую зиму темп −{0}% · брак +{1}%',
    'every winter: pace −{0}% · defects +{1}%',
    '每年冬季进度 −{0}% · 缺陷 +{1}%',
    'in jedem Winter Tempo −{0} % · Mängel +{1} %',
    '毎年冬はペース −{0}% · 不具合 +{1}%',
  ],
  ['Работать без прогрева', 'Work without heating', '不加热照常施工', 'Ohne Heizung weiterbauen', '加熱せずに進める'],
  [
    'тепловые пушки гудят круглые сутки, темп почти не падает',
    'the heaters hum around the clock, and the pace barely drops',
    '热风机日夜不停，进度几乎不受影响',
    'die Heizkanonen brummen Tag und Nacht, das Tempo lässt kaum nach',
    '温風機が昼も夜も回り、ペースはほとんど落ちません',
  ],
  [
    'темп заметно ниже, бетон на морозе даёт больше брака',
    'the pace drops noticeably, and whatever is poured in the cold brings more defects',
    '进度明显变慢，受冻的构件缺陷更多',
    'das Tempo lässt spürbar nach, und was im Frost gegossen wird, bringt mehr Mängel',
    'ペースは目に見えて落ち、寒中の打設は不具合が増えます',
  ],

  // progress
  ['Этап: {0}', 'Stage: {0}', '阶段：{0}', 'Etappe: {0}', '工程：{0}'],
  [
    'Очередь {0} ({1}) введена: банк раскрыл эскроу, {2} млн Ŧ ушли в погашение кредита',
    'Phase {0} ({1}) commissioned: the bank released escrow, Ŧ{2}M toward the loan',
    '{0}期（{1}）投用：银行解冻托管资金，{2}百万Ŧ用于偿还贷款',
    'Abschnitt {0} ({1}) in Betrieb genommen: Die Bank gab das Treuhandgeld frei, {2} Mio. Ŧ gingen in die Tilgung',
    '第{0}期（{1}）供用開始：銀行がエスクローを解除し、{2}百万Ŧを返済に充てました',
  ],
  [
    'Очередь {0} ({1}) введена: банк раскрыл эскроу, {2} млн Ŧ, кредита не осталось',
    'Phase {0} ({1}) commissioned: the bank released escrow, Ŧ{2}M, with no loan left to repay',
    '{0}期（{1}）投用：银行解冻托管资金，{2}百万Ŧ，已无贷款待还',
    'Abschnitt {0} ({1}) in Betrieb genommen: Die Bank gab das Treuhandgeld frei, {2} Mio. Ŧ, es bleibt kein Kredit zu tilgen',
    '第{0}期（{1}）供用開始：銀行がエスクローを解除し、{2}百万Ŧが入金され、融資の残高はありません',
  ],
  [
    'Коробка готова: стройконтроль начинает обход, замечания копятся',
    'The shell is ready: site supervision starts its rounds and collects remarks',
    '主体完工：工程监理开始巡查，收集整改意见',
    'Die Gebäudehülle steht: Die Bauüberwachung beginnt ihren Rundgang und sammelt Beanstandungen',
    '建物の形が整い、施工監理が巡回を始めて是正指示をまとめます',
  ],

  // clashes in the drawings, and what the contractor is like
  [
    'Lumora СОД поймал коллизию в модели ещё до заливки',
    'Lumora CDE caught a clash in the model before anything was poured',
    'Lumora CDE在浇筑前于模型中发现了碰撞',
    'Lumora CDE hat vor dem Betonieren eine Kollision im Modell gefunden',
    'Lumora CDEがコンクリート打設前にモデル上で干渉を発見しました',
  ],
  [
    '{0} поймал коллизию прямо в модели',
    '{0} caught a clash right in the model',
    '{0}直接在模型中发现了碰撞',
    '{0} hat eine Kollision im Modell gefunden',
    '{0}がモデル上で干渉を発見しました',
  ],
  [
    '{0} подсветил коллизию в чертежах, до площадки она не дошла',
    '{0} highlighted a clash in the drawings before it reached the site',
    '{0}在图纸里标出了碰撞，没让它到工地',
    '{0} hat eine Kollision in den Unterlagen markiert, sie kam nie bis zur Baustelle',
    '現場に出る前に、{0}が図面の干渉を指摘しました',
  ],
  [
    'Коллизия всплыла на площадке: переделка',
    'A clash surfaced on site: rework',
    '工地上暴露出碰撞：返工',
    'Kollision auf der Baustelle entdeckt: Nacharbeit',
    '現場で干渉が表面化：手戻り',
  ],
  [
    'Lumora СК: ГП как на ладони — {0}',
    'Lumora SS: GC sized up — {0}',
    'Lumora监理：总包的底细摸清了——{0}',
    'Lumora BÜ: GU durchschaut ({0})',
    'Lumora監理：ゼネコンの実像が見えました（{0}）',
  ],

  // remarks before the keys
  [
    'Стройконтроль: найдено {0}, устранено {1}, осталось {2}',
    'Site supervision: found {0}, fixed {1}, {2} left',
    '工程监理：发现{0}，已整改{1}，还剩{2}',
    'Bauüberwachung: gefunden {0}, behoben {1}, offen {2}',
    '施工監理：発見{0}件、是正{1}件、残り{2}件',
  ],
  [
    'Замечания ещё всплывают, а покупатели уже спрашивают про ключи',
    'Remarks keep turning up, and buyers are already asking for their keys',
    '整改意见还在冒出来，购房者已经来问钥匙了',
    'Es tauchen noch Beanstandungen auf, und die Käufer fragen schon nach den Schlüsseln',
    '是正指示はまだ出てきますが、購入者からは鍵の問い合わせが来ています',
  ],
  ['Устранять дальше', 'Keep fixing', '继续整改', 'Weiter beheben', '是正を続ける'],
  ['Сдавать дом', 'Hand the building over', '交付楼栋', 'Gebäude übergeben', '建物を引き渡す'],
);
