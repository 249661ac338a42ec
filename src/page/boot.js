// Runs before the game and needs no build: a browser loads this script from disk, but none of the game's modules.

// Before anything is painted: by day the page must not flash dark. Night is the default.
try {
  if (localStorage.getItem('morvane.theme') === 'light') document.documentElement.dataset.theme = 'light';
} catch {
  // A browser that keeps nothing begins by night.
}

/** The game sets this property of the window to 1 when its own code begins to run. */
var morvaneStarted = 0;

/** What is wrong, and what to do. Nobody knows the player's language here. */
const notStarted = {
  en: [
    "The game didn't start",
    'This is the source page, and a browser loads no game modules from a local file. Open the game built into one file (its name begins with morvane), or start a local web server in the game folder on port 8000 and go to http://localhost:8000',
  ],
  de: [
    'Das Spiel ist nicht gestartet',
    'Das ist die Quellseite, und ein Browser lädt keine Spielmodule aus einer lokalen Datei. Öffne das Spiel, das in eine Datei gebaut ist (ihr Name beginnt mit morvane), oder starte im Spielordner einen lokalen Webserver auf Port 8000 und öffne http://localhost:8000',
  ],
  ru: [
    'Игра не запустилась',
    'Это исходная страница: браузер не загружает модули игры из локального файла. Откройте игру, собранную в один файл (его имя начинается с morvane), или запустите в папке игры локальный веб-сервер на порту 8000 и откройте http://localhost:8000',
  ],
  'zh-Hans': [
    '游戏没有启动',
    '这是源代码页面，浏览器不会从本地文件加载游戏模块。请打开打包成单个文件的游戏（文件名以morvane开头），或在游戏文件夹中用8000端口启动本地网页服务器，然后打开 http://localhost:8000',
  ],
  ja: [
    'ゲームが起動しませんでした',
    'これはソースのページです。ブラウザはローカルファイルからゲームのモジュールを読み込みません。1つのファイルにまとめたゲーム（名前がmorvaneで始まります）を開くか、ゲームのフォルダでローカルのウェブサーバーをポート8000で起動し、http://localhost:8000 を開いてください。',
  ],
};

if (location.protocol === 'file:') {
  addEventListener('load', () => {
    setTimeout(() => {
      if (morvaneStarted) return;
      const texts = Object.entries(notStarted).map(
        ([language, [heading, advice]]) => `<p lang="${language}"><b>${heading}</b><br>${advice}</p>`,
      );
      document.body.insertAdjacentHTML('beforeend', `<div class="bootwarning">${texts.join('')}</div>`);
    }, 1500);
  });
}
