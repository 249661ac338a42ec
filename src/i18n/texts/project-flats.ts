/*
 * Supplies the wording for handing apartments over to their buyers: the state of an apartment, the
 * note on its window, the counts under the house and a line for each way of running the handover.
 * The note is put together from smaller texts, so punctuation and spacing belong to the pieces and
 * differ by language. The counts under the house hold bold tags and have to be shown as HTML,
 * while the states and the window note are plain text.
 */
import { rows } from './row.ts';

/**
 * In the apartment note {1} and {2} touch, so {2} must bring its own space or comma, as the
 * defects and flooding texts do. With 12, "claim", " (defects: 3)" and a buyer it reads "apt. 12:
 * claim (defects: 3), buyer: ..."; with {2} empty, "apt. 12: accepted, buyer: ..." still reads
 * well. Chinese and Japanese use full-width brackets and need no space. The three client counts
 * share one row in a fixed order: gold, shady, picky. Floods have a row of their own and can be
 * left out alone.
 */
export default rows(
  // what a window of the house shows
  ['ждёт ключей', 'waiting for keys', '等待交钥匙', 'wartet auf Schlüssel', '鍵待ち'],
  ['принята', 'accepted', '已验收', 'abgenommen', '引き渡し済み'],
  ['претензия', 'claim', '索赔', 'Anspruch', 'クレーム'],
  ['суд', 'lawsuit', '诉讼', 'Klage', '訴訟'],
  ['неизвестно', 'not known yet', '尚不清楚', 'noch unbekannt', 'まだ不明'],

  // the note on a window
  ['Секция {0}', 'Section {0}', '{0}单元', 'Aufgang {0}', '{0}号棟'],
  [' (дефектов: {0})', ' (defects: {0})', '（缺陷：{0}）', ' (Mängel: {0})', '（不具合：{0}件）'],
  [
    'кв. {0}: {1}{2}, {3}',
    'apt. {0}: {1}{2}, buyer: {3}',
    '{0}室：{1}{2}，购房者：{3}',
    'Wohnung {0}: {1}{2}, Käufer: {3}',
    '{0}号室：{1}{2}、購入者：{3}',
  ],
  [
    ', затопил соседей',
    ', flooded the neighbors',
    '，淹了邻居',
    ', hat die Wohnung darunter überflutet',
    '、下の階を水浸しに',
  ],

  // under the house
  [
    '★ золотые клиенты <b>{0}</b> · ! сомнительные <b>{1}</b> · придирчивые <b>{2}</b>',
    '★ gold clients <b>{0}</b> · ! shady <b>{1}</b> · picky <b>{2}</b>',
    '★ 黄金客户<b>{0}</b> · ! 可疑<b>{1}</b> · 挑剔<b>{2}</b>',
    '★ Goldkunden <b>{0}</b> · ! zwielichtig <b>{1}</b> · pingelig <b>{2}</b>',
    '★ ゴールド顧客 <b>{0}</b> · ! 要注意 <b>{1}</b> · 細かい客 <b>{2}</b>',
  ],
  [
    '💧 затопления <b>{0}</b>',
    '💧 floods <b>{0}</b>',
    '💧 漏水<b>{0}</b>',
    '💧 Wasserschäden <b>{0}</b>',
    '💧 水漏れ <b>{0}</b>',
  ],
  [
    'Бумага: акты осмотра в папках, часть статусов вы узнаёте с опозданием.',
    'Paper: the inspection reports lie in folders, and you learn about some apartments late.',
    '纸质：验房单都在文件夹里，有些房的情况你要晚些才知道。',
    'Papier: Die Abnahmeprotokolle liegen in Ordnern, von manchen Wohnungen hörst du erst später.',
    '紙：内覧の記録はファイルの中。一部の住戸の状況は後になって分かります。',
  ],
  [
    'Ключница Передача: акты подписывают на планшете у двери, статусы приходят к вечеру.',
    'Keykeeper Handover: reports are signed on a tablet at the door, and you have them by evening.',
    'Keykeeper交房：在门口用平板签验房单，当晚就能看到情况。',
    'Keykeeper Übergabe: Die Protokolle werden an der Tür auf dem Tablet unterschrieben und liegen abends vor.',
    'Keykeeper引き渡し：記録は玄関先のタブレットで署名され、その日の夕方に届きます。',
  ],
  [
    'Домой Передача: жилец сам выбирает время осмотра и видит, кто чинит его окно.',
    'Homeward Handover: buyers pick the time of their inspection and see who fixes their window.',
    'Homeward交房：购房者自己选验房时间，还能看到谁在修他家的窗。',
    'Homeward Übergabe: Käufer wählen ihren Abnahmetermin selbst und sehen, wer ihr Fenster repariert.',
    'Homeward引き渡し：購入者が内覧の時間を選び、誰が窓を直しているかも見られます。',
  ],
  [
    'СтройКонтур Передача: замечания из квартиры сразу попадают к тем, кто их устраняет.',
    'SiteOutline Handover: remarks go straight from the apartment to the people who fix them.',
    'SiteOutline交房：房里提的整改意见，直接送到负责整改的人手里。',
    'SiteOutline Übergabe: Beanstandungen gehen aus der Wohnung direkt an die, die sie beheben.',
    'SiteOutline引き渡し：住戸での指摘は、直す担当者にそのまま届きます。',
  ],
  [
    'Lumora Передача: дольщики записываются на осмотр и фотографируют замечания в приложении, статусы видны сразу.',
    'Lumora Handover: buyers book their inspection and photograph remarks in the app, and you see it all at once.',
    'Lumora交房：购房者在应用里预约验房、拍下问题，你马上就能看到。',
    'Lumora Übergabe: Käufer buchen die Abnahme und fotografieren Beanstandungen in der App, du siehst alles sofort.',
    'Lumora引き渡し：購入者はアプリで内覧を予約し、指摘箇所を撮影します。状況はすぐに分かります。',
  ],
);
