// What the game needs from the machine beside Node: a Chromium-family browser, and fonts for every language.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join, parse } from 'node:path';

const { env, platform } = process;

/** In order of preference: Ubuntu's Chromium comes last, because it reaches only some of the player's folders. */
const browsers = [
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
  'chrome',
  'msedge',
  'chromium',
  'chromium-browser',
];

/** What the test of the game's window needs, by Debian package: a display, a window manager, and keys to press. */
const windowTestTools = { xvfb: 'Xvfb', openbox: 'openbox', xdotool: 'xdotool' };

/** @param {string} name */
const onPath = (name) => (env.PATH ?? '').split(delimiter).map((folder) => join(folder, name));

const usualPlaces = {
  darwin: [
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
    '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  ],
  win32: [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA]
    .filter(Boolean)
    .flatMap((folder) => [
      join(String(folder), 'Google/Chrome/Application/chrome.exe'),
      join(String(folder), 'Microsoft/Edge/Application/msedge.exe'),
      join(String(folder), 'Chromium/Application/chrome.exe'),
    ]),
};

/** The browser that draws the game: the one that MORVANE_BROWSER names, by file or command, or the first one found. */
export function findBrowser() {
  const places = usualPlaces[/** @type {'darwin' | 'win32'} */ (platform)] ?? [];
  // Windows keeps the quotes in which somebody has written a path.
  const named = env.MORVANE_BROWSER?.replaceAll('"', '');
  if (named) {
    const inUsualPlaces = places.filter((file) => [parse(file).name, parse(file).base].includes(named));
    return [named, ...onPath(named), ...inUsualPlaces].find((file) => existsSync(file));
  }
  return [...browsers.flatMap(onPath), ...places].find((file) => existsSync(file));
}

/**
 * How Playwright starts that browser. Left to itself it hides the scroll bars, and panels get room that players lack.
 * @param {string[]} args
 */
export const browserOptions = (...args) => ({
  executablePath: findBrowser(),
  ignoreDefaultArgs: ['--hide-scrollbars'],
  args,
});

/** The Debian packages of the window test that are missing here. */
export function missingTestTools() {
  return Object.entries(windowTestTools)
    .filter(([, program]) => !onPath(program).some((file) => existsSync(file)))
    .map(([name]) => name);
}

/** @param {string} language as fontconfig names it */
function hasFont(language) {
  if (platform !== 'linux') return true;
  const { stdout, error } = spawnSync('fc-list', [`:lang=${language}`, 'family'], { encoding: 'utf8' });
  return !error && stdout.trim() !== '';
}

function missingPackages() {
  return [
    ...(findBrowser() ? [] : ['chromium']),
    ...(hasFont('zh-cn') && hasFont('ja') ? [] : ['fonts-noto-cjk']),
    ...(hasFont('und-zsye') ? [] : ['fonts-noto-color-emoji']),
  ];
}

/**
 * Installs what is missing where that is possible without asking: as root on Debian.
 * Elsewhere it says in one line what the game needs; a test without its tools is skipped and says so itself.
 */
export function prepareMachine({ forTests = false } = {}) {
  if (env.MORVANE_BROWSER && !findBrowser()) {
    console.error(`MORVANE_BROWSER names no program of this machine: ${env.MORVANE_BROWSER}`);
    process.exit(1);
  }
  const findMissing = () => [...missingPackages(), ...(forTests ? missingTestTools() : [])];
  const missing = findMissing();
  if (missing.length === 0) return;
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    console.log(`Installing ${missing.join(', ')} …`);
    const options = { stdio: /** @type {const} */ ('ignore'), env: { ...env, DEBIAN_FRONTEND: 'noninteractive' } };
    spawnSync('apt-get', ['update'], options);
    spawnSync('apt-get', ['install', '-y', '--no-install-recommends', ...missing], options);
  }
  const wanted = missingPackages().map((name) => (name === 'chromium' ? 'Chromium, Chrome or Edge' : name));
  if (wanted.length > 0) console.error(`Please install: ${wanted.join(', ')}`);
}
