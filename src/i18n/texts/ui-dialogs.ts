/*
 * Supplies the wording of three interruptions: the advice to turn a phone, the notice that the
 * game goes on in another window, and the warning that the browser keeps no save. Each row holds
 * one text in a fixed order of languages: Russian, English, Chinese, German, Japanese. The Russian
 * text doubles as the key by which translate finds the others, so the position of a string in its
 * row decides who gets to read it.
 */
import { rows } from './row.ts';

/**
 * The four texts about turning the phone are repeated word for word in the table of
 * writeFixedTexts, so a change to the Russian here has to be made there too. A single differing
 * character makes the lookup miss, and translate then returns the Russian source in whatever
 * language is chosen.
 */
export default rows(
  ['Да', 'Yes', '是', 'Ja', 'はい'],
  ['Отмена', 'Cancel', '取消', 'Abbrechen', 'キャンセル'],

  // The prompt to turn a phone
  ['Поверните телефон', 'Rotate your phone', '请把手机横过来', 'Dreh dein Handy', 'スマホを横向きに'],
  [
    'Игра сделана для горизонтального экрана: карта, штаб и стройка помещаются целиком.',
    'The game is made for a wide screen: the map, HQ and the site all fit on it.',
    '游戏适合横屏：地图、总部和工地都能完整显示。',
    'Das Spiel ist für das Querformat gemacht: Karte, Zentrale und Baustelle passen ganz hinein.',
    'このゲームは横画面向けです。マップ、本社、現場が全部収まります。',
  ],
  ['Повернуть и играть', 'Rotate and play', '横屏开始', 'Drehen und spielen', '横向きで遊ぶ'],
  ['Играть вертикально', 'Play in portrait', '竖屏玩', 'Hochkant spielen', '縦向きで遊ぶ'],

  // The game is open twice
  [
    'Игра продолжается в другом окне',
    'The game continues in another window',
    '游戏正在另一个窗口中继续',
    'Das Spiel geht in einem anderen Fenster weiter',
    'ゲームは別のウィンドウで続いています',
  ],
  [
    'Компания сохраняется там. Это окно больше ничего не записывает, чтобы старые данные не затёрли новые.',
    "Your company is being saved there. This window has stopped saving, so it can't overwrite your newer progress.",
    '公司进度保存在那边。为了不让旧进度覆盖新进度，这个窗口不再保存任何内容。',
    'Deine Firma wird dort gespeichert. Dieses Fenster speichert nichts mehr, damit nichts Neues mit Altem überschrieben wird.',
    '会社はそちらで保存されています。古い記録で新しい記録を上書きしないよう、このウィンドウでは保存を止めました。',
  ],
  ['Продолжить здесь', 'Continue here', '在这里继续', 'Hier weiterspielen', 'ここで続ける'],

  // The browser refuses to keep the game
  [
    '⚠️ Браузер не сохраняет игру (приватный режим, запрет хранилища или нет места). Прогресс пропадёт при закрытии вкладки — скачивайте сохранение файлом: ☰ → «Скачать сохранение».',
    '⚠️ The browser isn\'t saving the game (private mode, storage blocked or no space left). Your progress will be lost when the tab closes. Keep it as a file: ☰ → "Download file."',
    '⚠️ 浏览器没有保存游戏（无痕模式、存储被禁止或空间不足）。关闭标签页后进度会丢失，请把存档下载成文件：☰ → “下载存档”。',
    '⚠️ Der Browser speichert das Spiel nicht (privater Modus, Speicher gesperrt oder voll). Schließt du den Tab, ist dein Fortschritt weg. Sichere ihn als Datei: ☰ → „Spielstand herunterladen“.',
    '⚠️ ブラウザがゲームを保存していません（プライベートモード、保存の禁止、または容量不足）。タブを閉じると進行状況が消えます。ファイルに残してください：☰ → 「セーブをダウンロード」。',
  ],
);
