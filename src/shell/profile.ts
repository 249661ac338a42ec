import {
  existsSync,
  mkdirSync,
  readFileSync,
  readlinkSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { homedir, hostname } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { openingPlacement } from './window-frame.ts';
import { windowSettings } from './window-settings.ts';

/** Ubuntu's Chromium may write to this folder and to no hidden one. Later browsers find the saved games there too. */
const snapFolder = () => join(homedir(), 'snap/chromium/common/morvane');

const linuxFolder = () => join(process.env.XDG_DATA_HOME || join(homedir(), '.local/share'), 'morvane');

/** Where the saved games live: the player's own data folder, which no update of the game touches. */
export function profileFolder(browser: string): string {
  const { env, platform } = process;
  const home = homedir();
  if (env.MORVANE_PROFILE) return resolve(env.MORVANE_PROFILE);
  // Without games it is what a launch has left behind that found no room for them.
  if (browser.startsWith('/snap/') || existsSync(join(snapFolder(), 'Default'))) return snapFolder();
  if (platform === 'darwin') return join(home, 'Library/Application Support/Morvane');
  if (platform === 'win32') return join(env.LOCALAPPDATA ?? join(home, 'AppData/Local'), 'Morvane');
  return linuxFolder();
}

/** The folder of another browser's saved games, where Ubuntu's Chromium begins without any. */
export function earlierFolder(profile: string): string | undefined {
  const isNew = profile === snapFolder() && !existsSync(join(profile, 'Default'));
  return isNew && existsSync(join(linuxFolder(), 'Default/Local Storage')) ? linuxFolder() : undefined;
}

const isFolder = (path: string) => statSync(path, { throwIfNoEntry: false })?.isDirectory() ?? false;

/** Makes a folder and those around it. Node's own way hides the reason where the disk is read-only. */
export function makeFolder(folder: string): void {
  if (isFolder(folder)) return;
  const parent = dirname(folder);
  // A drive that is missing has nothing around it.
  if (parent !== folder) makeFolder(parent);
  try {
    mkdirSync(folder);
  } catch (error) {
    // A second launch may have been faster.
    if (!isFolder(folder)) throw error;
  }
}

/**
 * The window's first page: nothing but the background, until the guard stands and the game may load. It is a file
 * like the game itself, because the browser then keeps showing it until the game's page paints.
 */
export const emptyPage = (profile: string) => pathToFileURL(join(profile, `${windowSettings.title}.html`)).href;

/** For a browser that shows the first page without being the game's: it was open already, with the saved games. */
const closeThisBrowser: Readonly<Record<string, string>> = {
  en: 'This browser is using the saved games of Morvane. Close all its windows, then start Morvane again.',
  de: 'Dieser Browser benutzt die Spielstände von Morvane. Schließ alle seine Fenster und starte Morvane neu.',
  ru: 'Этот браузер занял сохранения Morvane. Закройте все его окна и запустите Morvane снова.',
  zh: '这个浏览器正在占用Morvane的存档。请关闭它的所有窗口，然后重新启动Morvane。',
  ja: 'このブラウザがMorvaneのセーブを使っています。ウィンドウをすべて閉じてから、Morvaneをもう一度起動してください。',
};

/** Long after the game would have come. Nobody knows the player's language here. */
const firstPage = `<!doctype html>
<meta charset="utf-8">
<title>${windowSettings.title}</title>
<style>
  html { background: ${windowSettings.background} }
  html.day { background: ${windowSettings.backgroundByDay} }
  body { display: grid; place-content: center; gap: 12px; height: 100vh; margin: 0; animation: show 0s 10s both }
  p { max-width: 60ch; margin: 0; color: #a3a6ad; font: 16px/24px system-ui, sans-serif }
  .day p { color: #5a5e68 }
  @keyframes show { from { visibility: hidden } }
</style>
<script>
  // Files share their storage: the game keeps its theme there.
  if (localStorage.getItem('morvane.theme') === 'light') document.documentElement.className = 'day';
</script>
${Object.entries(closeThisBrowser)
  .map(([language, text]) => `<p lang="${language}">${text}</p>`)
  .join('\n')}
`;

/** How the browser behaves in the game's window. Everything else in its settings stays as it is. */
const preferences = (profile: string) => ({
  autofill: { credit_card_enabled: false, profile_enabled: false },
  credentials_enable_service: false,
  translate: { enabled: false },
  download: { prompt_for_download: true },
  download_bubble: { partial_view_enabled: false },
  browser: {
    enable_spellchecking: false,
    app_window_placement: { [`_${new URL(emptyPage(profile)).pathname}`]: openingPlacement },
  },
  profile: {
    exit_type: 'Normal',
    // Saving several pictures in a row asks no question.
    default_content_setting_values: { automatic_downloads: 1 },
  },
});

type Settings = { [key: string]: unknown };

const isSettings = (value: unknown): value is Settings => typeof value === 'object' && value !== null;

function merge(old: Settings, changes: Settings): Settings {
  const merged = { ...old };
  for (const [key, change] of Object.entries(changes)) {
    const before = merged[key];
    merged[key] = isSettings(change) ? merge(isSettings(before) ? before : {}, change) : change;
  }
  return merged;
}

function readSettings(file: string): Settings {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    // Missing at first, and of no use when damaged: the browser would start from nothing too.
    return {};
  }
}

/** In milliseconds: an antivirus may look into a file for a moment, and Windows replaces none meanwhile. */
const virusCheck = 100;
const mostChecks = 30;

async function replaceFile(file: string, text: string): Promise<void> {
  const draft = `${file}.new`;
  try {
    writeFileSync(draft, text);
  } catch (error) {
    // On a nearly full disk half a file takes the room that the browser needs to open the saved games.
    rmSync(draft, { force: true });
    throw error;
  }
  for (let checks = 1; ; checks++) {
    try {
      return renameSync(draft, file);
    } catch (error) {
      if (checks === mostChecks) throw error;
      await pause(virusCheck);
    }
  }
}

export const isFull = (error: unknown): boolean =>
  error instanceof Error && 'code' in error && ['ENOSPC', 'EDQUOT'].includes(String(error.code));

/** Readies the profile while no browser uses it. */
export async function prepareProfile(folder: string): Promise<void> {
  const settings = join(folder, 'Default/Preferences');
  const page = fileURLToPath(emptyPage(folder));
  makeFolder(join(folder, 'Default'));
  try {
    await replaceFile(settings, JSON.stringify(merge(readSettings(settings), preferences(folder))));
    await replaceFile(page, firstPage);
  } catch (error) {
    // The last start has left all that the window needs, and the player may want the companies as files.
    if (!isFull(error) || !existsSync(page)) throw error;
  }
  forgetOtherComputer(folder);
}

/**
 * A browser that crashed leaves its lock behind, and the next one refuses to start when the computer has had
 * another name since. Without a change of name the browser sees by itself that the lock is stale.
 */
function forgetOtherComputer(folder: string): void {
  const lock = join(folder, 'SingletonLock');
  try {
    if (!readlinkSync(lock).startsWith(`${hostname()}-`)) rmSync(lock);
  } catch {
    // No lock: the usual case.
  }
}
