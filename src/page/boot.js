// Runs before the game and needs no build: a browser loads this script from disk, but none of the game's modules.

/** The game sets this property of the window to 1 when its own code begins to run. */
var morvaneStarted = 0;

if (location.protocol === 'file:') {
  addEventListener('load', () => {
    setTimeout(() => {
      if (morvaneStarted) return;
      document.body.insertAdjacentHTML(
        'beforeend',
        `<div class="bootwarning">
          <b>Игра не запустилась</b>
          <p>Это исходная страница: браузер не загружает модули игры из локального файла.</p>
          <p>Откройте игру, собранную в один файл (его имя начинается с morvane), или запустите в папке игры локальный
          веб-сервер на порту 8000 и откройте её в браузере: http://localhost:8000</p>
        </div>`,
      );
    }, 1500);
  });
}
