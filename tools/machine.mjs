// What the game needs from the machine beside Node: a Chromium-family browser, and fonts for every language.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
  'chrome',
  'msedge',
];

const { env, platform } = process;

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

/** The browser that draws the game: MORVANE_BROWSER, or the first one found. */
export function findBrowser() {
  if (env.MORVANE_BROWSER) return env.MORVANE_BROWSER;
  const onPath = (env.PATH ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)));
  return [...onPath, ...(usualPlaces[/** @type {'darwin' | 'win32'} */ (platform)] ?? [])].find((file) =>
    existsSync(file),
  );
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
 * Elsewhere it says in one line what to install.
 */
export async function prepareMachine() {
  const missing = missingPackages();
  if (missing.length === 0) return;
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    console.log(`Installing ${missing.join(', ')} …`);
    const options = { stdio: /** @type {const} */ ('ignore'), env: { ...env, DEBIAN_FRONTEND: 'noninteractive' } };
    spawnSync('apt-get', ['update'], options);
    spawnSync('apt-get', ['install', '-y', '--no-install-recommends', ...missing], options);
    if (missingPackages().length === 0) return;
  }
  const wanted = missing.map((name) => (name === 'chromium' ? 'Chromium, Chrome or Edge' : name));
  console.error(`Please install: ${wanted.join(', ')}`);
}
