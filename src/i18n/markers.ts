import { type Lang, pickByLanguage } from './language.ts';

/** Matches nothing: for a language that has no such wording. */
const never = /(?!)/;

/**
 * The wordings that the game reads back from texts which it wrote itself: log lines, headlines, names.
 * A translation of such a text must hold the words of its row. Groups in round brackets are what readers take out.
 * Patterns with the flag "g" are for `replace` alone.
 */
const patterns = {
  /** What stands around a contractor's bare name: take it away. */
  contractorName: {
    ru: /^ГП\s+/g,
    en: /^"|"? GC$/g,
    zh: /^“|”总包$/g,
    de: /^GU „|“$/g,
    ja: /^ゼネコン「|」$/g,
  },
  /** The contractor for a first project, by its name. */
  standardContractor: { ru: /Стандарт/, en: /Standard/, zh: /标准/, de: /Standard/, ja: /Standard/ },
  /** "Phase 2: " before the name of a stage. */
  queuePrefix: {
    ru: /^Очередь \d+:\s*/,
    en: /^Phase \d+:\s*/,
    zh: /^\d+期：\s*/,
    de: /^Abschnitt \d+:\s*/,
    ja: /^第\d+期：\s*/,
  },
  /** Punch list, move-in or finished. */
  lateStage: {
    ru: /Стройконтроль|Заселение|Сдан/,
    en: /Site supervision|Move-in|Delivered/,
    zh: /工程监理|入住|已交付/,
    de: /Bauüberwachung|Bezug|Übergeben/,
    ja: /施工監理|入居|引き渡し済み/,
  },
  /** A legal form before the name of a company. */
  legalForm: { ru: /^(?:ГК|СК|ДСК|ООО|АО|ПАО|ЗАО)\s+/i, en: /^Group\s+/i, zh: never, de: never, ja: never },

  // Headlines

  /** The price (1), with its separators, in the headline of a land purchase. */
  plotPrice: {
    ru: /за ([\d\s,.]+) млн/,
    en: /for Ŧ([\d,.]+)M/,
    zh: /地价([\d,.]+)百万/,
    de: /für ([\d.,]+) Mio\./,
    ja: /を([\d,.]+)百万Ŧで購入/,
  },
  plotSnatched: { ru: /увёл участок/, en: /snatched plot/, zh: /抢下地块/, de: /geschnappt/, ja: /奪いました/ },
  houseWithLoss: { ru: /убыт/, en: /loss/i, zh: /亏/, de: /Verlust/i, ja: /赤字|損失|利益\D?[−-]/ },
  refusal: { ru: /отказал/, en: /refused/, zh: /拒绝/, de: /abgelehnt/, ja: /断りました/ },
  marketImproves: {
    ru: /снизил|расширил|дешевле|бум|оживл/i,
    en: /\bcut\b|expanded|cheaper|boom|reviv/i,
    zh: /下调|扩大|便宜|繁荣|回暖/,
    de: /gesenkt|ausgeweitet|billiger|Boom|belebt/i,
    ja: /引き下げ|拡大|安く|好況|緩和|回復/,
  },
  marketWorsens: {
    ru: /поднял|сворачива|дороже|дефицит|кризис|скидк/i,
    en: /raised|phased out|pricier|shortage|crisis|discount/i,
    zh: /上调|退出|变贵|短缺|危机|折扣/,
    de: /erhöht|laufen aus|teurer|mangel|Krise|Rabatt/i,
    ja: /引き上げ|縮小|高く|不足|不況|%引き/,
  },
  /** The company has hired someone, learned a skill or switched a product. */
  hiredLearnedSwitched: {
    ru: /наняла|освоила|перешла на/,
    en: /hired|has mastered|switched to/,
    zh: /入职了|掌握了|换成了/,
    de: /eingestellt|beherrscht|gewechselt/,
    ja: /採用しました|習得しました|切り替えました/,
  },

  // Log lines of a house

  /** The name (1) of the stage that begins. */
  newStage: { ru: /^Этап: (.+)/, en: /^Stage: (.+)/, zh: /^阶段：(.+)/, de: /^Etappe: (.+)/, ja: /^工程：(.+)/ },
  /** Any line of the punch list; fast-forward runs on over them. */
  punchListLine: {
    ru: /^Стройконтроль/,
    en: /^Site supervision/,
    zh: /^工程监理/,
    de: /^Bauüberwachung/,
    ja: /^施工監理/,
  },
  /** Defects found (1) and fixed (2) in a month of the punch list. */
  punchListMonth: {
    ru: /^Стройконтроль: найдено (\d+), устранено (\d+)/,
    en: /^Site supervision: found (\d+), fixed (\d+)/,
    zh: /^工程监理：发现(\d+)，已整改(\d+)/,
    de: /^Bauüberwachung: gefunden (\d+), behoben (\d+)/,
    ja: /^施工監理：発見(\d+)件、是正(\d+)件/,
  },
  moveIn: { ru: /^Заселение/, en: /^Move-in/, zh: /^入住/, de: /^Bezug/, ja: /^入居/ },
  /** The queue (1) that went into service and the escrow money (2) that it released. */
  queueInService: {
    ru: /^Очередь (\d) .*введена: банк раскрыл эскроу, (\d+(?:[.,\s]\d{3})*)/,
    en: /^Phase (\d) .*commissioned: the bank released escrow, Ŧ?(\d+(?:[.,\s]\d{3})*)/,
    zh: /^(\d)期.*投用：银行解冻托管资金，(\d+(?:[.,\s]\d{3})*)/,
    de: /^Abschnitt (\d) .*in Betrieb genommen: Die Bank gab das Treuhandgeld frei, (\d+(?:[.,\s]\d{3})*)/,
    ja: /^第(\d)期.*供用開始：銀行がエスクローを解除し、(\d+(?:[.,\s]\d{3})*)/,
  },
  /** The plus before what was spent: in the books it is more, to a reader less. A house's log tells of no gain so. */
  spentPlus: {
    ru: /\+(?=[\d.,\s]+млн Ŧ)/g,
    en: /\+(?=Ŧ\d)/g,
    zh: /\+(?=[\d.,]+百万Ŧ)/g,
    de: /\+(?=[\d.,]+ Mio\. Ŧ)/g,
    ja: /\+(?=[\d.,]+百万Ŧ)/g,
  },
  /** So many months, in an answer or in what came of it. */
  months: { ru: /\d мес\./, en: /\d mo\./, zh: /\d个月/, de: /\d Mon\./, ja: /\dか月/ },
  lawsuit: { ru: /подали в суд/, en: /went to court/, zh: /起诉了/, de: /vor Gericht/, ja: /裁判を起こしました/ },
  missingActs: {
    ru: /актов ИД/,
    en: /As-built certificates/,
    zh: /缺少竣工验收单/,
    de: /Bestandsprotokolle fehlen/,
    ja: /竣工検査記録が不足/,
  },
  /** A finished house that earned something, or at least lost nothing. */
  profitableHandover: {
    ru: /^Сдан на(?!.*прибыль [−-])/,
    en: /^Delivered in(?!.*profit Ŧ?[−-])/,
    zh: /^用时\d+个月交付(?!.*利润\D?[−-])/,
    de: /^Übergeben in(?!.*Gewinn [−-])/,
    ja: /^\d+か月で引き渡し(?!.*利益\D?[−-])/,
  },
  goodLine: {
    ru: /^↩ 👍|поймал|подсветил|введена: банк|устран(?:ено|ён) [1-9]|раскрыт|Lumora СК: ГП/,
    // "caught" alone would praise a trick that was caught.
    en: /^↩ 👍|caught a clash|highlighted|commissioned: the bank|fixed [1-9]|revealed|Lumora SS: GC/,
    zh: /^↩ 👍|发现了碰撞|标出了碰撞|投用：银行|已整改[1-9]|揭示|Lumora监理：总包/,
    de: /^↩ 👍|Kollision im Modell gefunden|Kollision in den Unterlagen markiert|in Betrieb genommen: Die Bank|behoben [1-9]|erkannt|Lumora BÜ: GU/,
    ja: /^↩ 👍|発見しました|指摘しました|供用開始：銀行|是正[1-9]|判明|Lumora監理：ゼネコン/,
  },
  /** A house finished at a loss is among them. */
  badLine: {
    ru: /^↩|Коллизия всплыла|подали в суд|Не хватает актов|Претензи|затопил|задержан|переделк|^Сдан на.*прибыль [−-]/,
    en: /^↩|A clash surfaced|went to court|certificates are missing|Claim|flooded|delayed|rework|^Delivered in.*profit Ŧ?[−-]/,
    zh: /^↩|暴露出碰撞|起诉了|缺少竣工验收单|索赔|淹了|延期|返工|^用时.*利润\D?[−-]/,
    de: /^↩|Kollision auf|vor Gericht|Bestandsprotokolle fehlen|Anspruch|überflutet|verzögert|Nacharbeit|^Übergeben in.*Gewinn [−-]/,
    ja: /^↩|干渉が表面化|裁判を起こしました|竣工検査記録が不足|クレーム|漏水|遅れ|手戻り|^\d+か月で引き渡し.*利益\D?[−-]/,
  },
  /** Lines of a rival's house that nobody else gets to see. */
  rivalsOwnLine: {
    ru: /Lumora СК: ГП|^Этап:|^Стройконтроль:/,
    en: /Lumora SS: GC|^Stage:|^Site supervision:/,
    zh: /Lumora监理：总包|^阶段：|^工程监理：/,
    de: /Lumora BÜ: GU|^Etappe:|^Bauüberwachung:/,
    ja: /Lumora監理：ゼネコン|^工程：|^施工監理：/,
  },

  // Products of the top vendor

  /** A line in which one of the four products that report from the site is named. */
  topVendorLine: {
    ru: /Lumora (?:СОД|СК|ИД|Передача)/,
    en: /Lumora (?:CDE|SS|As-built|Handover)/,
    zh: /Lumora ?(?:CDE|监理|竣工资料|交房)/,
    de: /Lumora (?:CDE|BÜ|Bestand|Übergabe)/,
    ja: /Lumora ?(?:CDE|監理|竣工図書|引き渡し)/,
  },
  /** Every mention of a product, with its short name (1). */
  topVendorProduct: {
    ru: /Lumora (СОД|СК|ИД|Передача|КСП|Мобайл|ИИ)/g,
    en: /Lumora (CDE|SS|As-built|Handover|CPM|Mobile|AI)/g,
    zh: /Lumora ?(CDE|监理|竣工资料|交房|CPM|移动端|AI)/g,
    de: /Lumora (CDE|BÜ|Bestand|Übergabe|CPM|Mobile|KI)/g,
    ja: /Lumora ?(CDE|監理|竣工図書|引き渡し|CPM|Mobile|AI)/g,
  },

  // Situations and what comes back of them

  /** The sign before a follow-up: take it away. */
  followUpSign: everywhere(/^↩\s*(?:👍|⚠\uFE0F?)?\s*/u),
  goodFollowUp: everywhere(/^↩ 👍/),
  followUp: everywhere(/^↩/),
  /** A situation (1), what was decided (2) and the result (3). Without a decision the first group is missing. */
  decisionLine: everywhere(/^(?:(.+?) → )?(.*?)(?:: (.*))?$/s),
  settledOurselves: {
    ru: /разобрались сами/,
    en: /handled it ourselves/,
    zh: /自己处理/,
    de: /selbst gelöst/,
    ja: /自分たちで対処/,
  },
  caught: { ru: /попались/, en: /caught/, zh: /被抓/, de: /erwischt/, ja: /発覚/ },
  badOutcome: {
    ru: /попались|штраф|суд проигран/,
    en: /caught|fine|court case lost/,
    zh: /被抓|罚款|官司输了/,
    de: /erwischt|Strafe|Prozess verloren/,
    ja: /発覚|罰金|敗訴/,
  },
  /** A mini-game that changed nothing. */
  noEffect: { ru: /без эффекта/, en: /no effect/, zh: /无效果/, de: /kein Effekt/, ja: /効果なし/ },

  // Events on the site

  clashSurfaced: {
    ru: /Коллизия всплыла/,
    en: /A clash surfaced/,
    zh: /暴露出碰撞/,
    de: /Kollision auf/,
    ja: /干渉が表面化/,
  },
  /** By the top vendor's document product. */
  clashCaught: {
    ru: /Lumora СОД поймал/,
    en: /Lumora CDE caught/,
    zh: /Lumora CDE在浇筑前于模型中发现/,
    de: /Lumora CDE hat vor dem Betonieren eine Kollision im Modell/,
    ja: /Lumora CDEがコンクリート打設前にモデル上で/,
  },
  stateInspection: { ru: /ГСН/, en: /state inspection/i, zh: /质监站/, de: /Bauaufsicht/, ja: /行政検査/ },
  keyRate: { ru: /ключевую/, en: /key rate/, zh: /关键利率/, de: /Leitzins/, ja: /政策金利/ },
  /** A delivery that failed. Concrete alone says little: norms and shortages speak of it, too. */
  concrete: {
    ru: /увёз наш бетон/,
    en: /sent our concrete/,
    zh: /我们的混凝土/,
    de: /unseren Beton/,
    ja: /うちのコンクリート/,
  },
  extraPay: {
    // Not an advance ("предоплата"), nor an offer to speed up, nor the character of a contractor who likes to ask.
    ru: /^(?!.*(?:ускориться|Lumora СК)).*(?<!пре)доплат/s,
    en: /extra pay/,
    zh: /加价/,
    de: /Aufpreis/,
    ja: /追加料金/,
  },
  /** At the start of the line, or behind the name of whoever decided without the player. */
  frost: {
    ru: /Морозы/,
    en: /^(?:🗂.*?: )?Frost/u,
    zh: /^(?:🗂.*?：)?冰冻/u,
    de: /^(?:🗂.*?: )?Frost/u,
    ja: /^(?:🗂.*?：)?凍結/u,
  },
  storm: {
    ru: /^Третий шторм/,
    en: /^Third storm/,
    zh: /^一周第三场风暴/,
    de: /^Dritter Sturm/,
    ja: /^1週間で3度目の嵐/,
  },
  steelPrice: { ru: /Арматура/, en: /^Rebar/, zh: /^钢筋/, de: /^Bewehrung/, ja: /^鉄筋/ },
  itSpecialist: { ru: /айтишник/, en: /IT guy/, zh: /IT人员/, de: /IT-Mann/, ja: /IT担当者/ },
  designError: { ru: /Ошибка в проекте/, en: /design error/i, zh: /设计错误/, de: /Planungsfehler/i, ja: /設計ミス/ },
  speedUp: { ru: /ускориться/, en: /speed up/, zh: /加速/, de: /Beschleunigung/, ja: /工期短縮/ },
  contractorDisputes: { ru: /оспаривает/, en: /disputes/, zh: /有异议/, de: /bestreitet/, ja: /異議/ },
  contractorRevealed: {
    ru: /Lumora СК: ГП/,
    en: /Lumora SS: GC/,
    zh: /Lumora监理：总包/,
    de: /Lumora BÜ: GU/,
    ja: /Lumora監理：ゼネコン/,
  },
  badSubcontractor: {
    ru: /недобросовестного/,
    en: /unreliable subcontractor/,
    zh: /不可靠的分包商/,
    de: /unzuverlässigen Nachunternehmer/,
    ja: /信頼できない下請け/,
  },
  crewsMoved: {
    ru: /перебросил бригады/,
    en: /moved its crews/,
    zh: /调走了/,
    de: /Kolonnen auf eine andere Baustelle abgezogen/,
    ja: /別の現場に移しました/,
  },
  leftTheSite: {
    ru: /ушёл с объекта/,
    en: /walked off the site/,
    zh: /撤场/,
    de: /Baustelle verlassen/,
    ja: /現場から撤退/,
  },

  // Documents

  /** "Certificate of concealed works: " before the name of an act. */
  concealedWorksPrefix: {
    ru: /^АОСР: /,
    en: /^Concealed works cert\.: /,
    zh: /^隐蔽工程验收单：/,
    de: /^Protokoll verdeckter Arbeiten: /,
    ja: /^隠ぺい部検査記録：/,
  },
  concealedWorks: {
    ru: /^АОСР/,
    en: /^Concealed works/,
    zh: /^隐蔽工程/,
    de: /^Protokoll verdeckter/,
    ja: /^隠ぺい部/,
  },
  criticalStructures: {
    ru: /^АООК/,
    en: /^Critical structures/,
    zh: /^关键结构/,
    de: /^Protokoll tragender/,
    ja: /^重要構造/,
  },
  /** Setting out, or the house as it was built. */
  surveyDrawing: {
    ru: /^Акт разбивки|^Исполнительная/,
    en: /^Grid setting-out|as-built drawing/,
    zh: /^轴线放线|竣工图$/,
    de: /^Achsabsteck|^Bestandsplan/,
    ja: /^通り芯の墨出し|竣工図$/,
  },
  /** Before the text of a message that came with a photo: take it away. */
  photoMark: everywhere(/^\s*\[фото\]\s*/i),
  /** A drawing that gets the number of its sheet. */
  numberedSheet: { ru: /лист$/, en: /sheet$/, zh: /图纸$/, de: /Blatt$/, ja: /シート$/ },

  // Source texts

  /**
   * What stands before a gap in the middle of a sentence. Chinese and Japanese know no capitals: what was read there
   * comes back with one.
   */
  midSentence: everywhere(/(?:Этап: |Теперь официально: |^\{0\} \()$/),
} satisfies Record<string, Record<Lang, RegExp>>;

function everywhere(pattern: RegExp): Record<Lang, RegExp> {
  return { ru: pattern, en: pattern, zh: pattern, de: pattern, ja: pattern };
}

export type Marker = keyof typeof patterns;

/** `markers.frost()` is the pattern of the current language. */
export const markers = Object.fromEntries(
  Object.entries(patterns).map(([name, byLanguage]) => [name, () => pickByLanguage<RegExp>(byLanguage)]),
) as { readonly [Name in Marker]: () => RegExp };
