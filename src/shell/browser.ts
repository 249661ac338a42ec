import { spawn } from 'node:child_process';
import type { Readable, Writable } from 'node:stream';
import { type BrowserEvent, type BrowserPipe, connectPipe } from './browser-pipe.ts';
import { prepareTheme } from './desktop-theme.ts';
import { emptyPage } from './profile.ts';
import { windowSettings } from './window-settings.ts';

const isRoot = process.getuid?.() === 0;

const flags = [
  `--class=${windowSettings.title}`,
  '--remote-debugging-pipe',
  '--force-dark-mode',
  '--gtk-version=3',
  // No first-run pages, questions and bubbles.
  '--no-first-run',
  '--no-default-browser-check',
  '--hide-crash-restore-bubble',
  '--disable-search-engine-choice-screen',
  '--disable-features=Translate',
  // No band above the game that warns of the flags below.
  '--test-type',
  // The game needs no passwords; a keyring would ask for its own.
  '--password-store=basic',
  '--use-mock-keychain',
  // Nothing leaves the machine, nothing stays behind.
  '--disable-background-mode',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-default-apps',
  '--disable-domain-reliability',
  '--disable-extensions',
  '--disable-sync',
  '--no-pings',
  // Some of its services ask for their maker all the same: no name has an address here.
  '--host-resolver-rules=MAP * ~NOTFOUND',
  // On Windows the browser may start itself anew, and what does so has no pipe to this process.
  '--edge-skip-compat-layer-relaunch',
  '--do-not-de-elevate',
  // The browser refuses to run as root otherwise.
  ...(isRoot ? ['--no-sandbox'] : []),
];

export interface Browser extends BrowserPipe {
  /** Settles when the browser's process has ended: with its exit code and what it said last. */
  ended: Promise<{ code: number | null; lastWords: string }>;
  /** Ends a browser that does not close by itself. */
  end(): void;
}

export function startBrowser(program: string, profile: string, onEvent: (event: BrowserEvent) => void): Browser {
  const child = spawn(program, [`--user-data-dir=${profile}`, `--app=${emptyPage(profile)}`, ...flags], {
    stdio: ['ignore', 'ignore', 'pipe', 'pipe', 'pipe'],
    // A group of its own: Ctrl+C in the terminal reaches this process alone, which then closes the window in order.
    detached: process.platform !== 'win32',
    env: { ...process.env, ...(process.platform === 'linux' && prepareTheme(program, profile)) },
  });

  let lastWords = '';
  child.stderr?.setEncoding('utf8').on('data', (text: string) => {
    lastWords = (lastWords + text).slice(-2000);
  });

  const [, , , toBrowser, fromBrowser] = child.stdio;
  const pipe = connectPipe(toBrowser as Writable, fromBrowser as Readable, onEvent);
  const ended = new Promise<{ code: number | null; lastWords: string }>((resolve) => {
    child.on('exit', (code) => resolve({ code, lastWords }));
    child.on('error', (error) => resolve({ code: null, lastWords: error.message }));
  });
  return { ...pipe, ended, end: () => child.kill('SIGKILL') };
}
