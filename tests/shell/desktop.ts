import { type ChildProcess, execFileSync, spawn } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import type { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
import { fileURLToPath } from 'node:url';
import { vi } from 'vitest';
import { buildWindow } from '../../tools/build/window.mjs';

export const screen = { width: 1600, height: 900 };

/** The window manager's one key, which no page sees. */
const windowKeys = `<openbox_config xmlns="http://openbox.org/3.4/rc"><keyboard>
  <keybind key="F9"><action name="ToggleMaximize"/></keybind>
</keyboard></openbox_config>`;

const launcher = fileURLToPath(new URL('open-window.mjs', import.meta.url));

/** Waits until the check no longer fails, on a busy machine too. */
export const soon = <Result>(check: () => Result) => vi.waitFor(check, { timeout: 20_000, interval: 50 });

/**
 * A display that ends with this process, however this process ends: its keeper waits for a pipe that the system then
 * closes. Everything that shows a window there ends with the display. Without `-noreset` it would start anew whenever
 * its last client leaves, and throw out a window manager that is just coming in.
 */
async function startDisplay() {
  const size = `${screen.width}x${screen.height}x24`;
  const display = `Xvfb -displayfd 3 -noreset -screen 0 ${size}`;
  const keeper = spawn('sh', ['-c', `${display} & exec 3>&-; read end; kill $!; wait`], {
    stdio: ['pipe', 'ignore', 'ignore', 'pipe'],
  });
  const number = (await text(keeper.stdio[3] as Readable)).trim();
  const end = () => keeper.stdin?.end();
  if (number) return { name: `:${number}`, end };
  end();
  throw new Error('The display did not start.');
}

/** A desktop that nobody sees: a display, a window manager, and a system that writes down what it is asked to open. */
export async function startDesktop(browser: string) {
  const folder = mkdtempSync(join(tmpdir(), 'morvane-desktop-'));
  const opened = join(folder, 'opened');
  const profile = join(folder, 'profile');
  writeFileSync(join(folder, 'xdg-open'), `#!/bin/sh\necho "$1" >> '${opened}'\n`, { mode: 0o755 });
  const windowManager = join(folder, 'openbox.xml');
  writeFileSync(windowManager, windowKeys);

  const [display] = await Promise.all([startDisplay(), buildWindow(folder)]);
  // Nothing else of this process's surroundings: what runs there must not take itself for a part of the tests.
  const env = {
    DISPLAY: display.name,
    HOME: folder,
    MORVANE_PROFILE: profile,
    PATH: folder + delimiter + process.env.PATH,
  };
  spawn('openbox', ['--config-file', windowManager], { env, stdio: 'ignore' });
  const xdotool = (...args: string[]) =>
    execFileSync('xdotool', args, { env, encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();

  const launched: ChildProcess[] = [];

  /** The processes that use the game's profile, or those of one kind. */
  const findProcesses = (kind = '') =>
    readdirSync('/proc').filter((id) => {
      try {
        const command = /^\d+$/.test(id) ? readFileSync(`/proc/${id}/cmdline`, 'utf8') : '';
        return command.includes(profile) && command.includes(kind);
      } catch {
        return false;
      }
    });
  const countBrowserProcesses = () => findProcesses().length;

  const stop = async () => {
    for (const child of launched) if (child.exitCode === null) child.kill();
    try {
      await soon(() => {
        if (countBrowserProcesses() > 0) throw new Error('The browser is still there.');
      });
    } finally {
      display.end();
      rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
    }
  };

  try {
    // Answers only once a window manager is there.
    await soon(() => xdotool('get_num_desktops'));
  } catch (error) {
    await stop();
    throw error;
  }

  return {
    xdotool,
    countBrowserProcesses,
    stop,

    /** Between the maximised state and the window's own size. */
    toggleMaximised: () => xdotool('key', 'F9'),

    /** Answers the question where to save a file with the folder that it offers, and gives the file's content. */
    async saveFile(name: string) {
      await soon(() => xdotool('search', '--onlyvisible', '--name', '^Save File$'));
      return soon(() => {
        xdotool('key', 'alt+s');
        const content = readFileSync(join(folder, 'Downloads', name), 'utf8');
        if (!content) throw new Error('The file is still empty.');
        return content;
      });
    },

    /** Starts the window's process around a page file. */
    launch(page: string) {
      const args = [launcher, join(folder, 'window.mjs'), page, browser];
      const child = spawn(process.execPath, args, { env, stdio: ['ignore', 'inherit', 'pipe'] });
      launched.push(child);
      return child;
    },

    /** Starts a browser of the player's own with the game's profile. */
    openProfileElsewhere() {
      const root = process.getuid?.() === 0 ? ['--no-sandbox'] : [];
      const child = spawn(browser, [`--user-data-dir=${profile}`, '--no-first-run', ...root, 'about:blank'], {
        env,
        stdio: 'ignore',
      });
      launched.push(child);
      return child;
    },

    crashPage() {
      for (const id of findProcesses('--type=renderer')) process.kill(Number(id), 'SIGKILL');
    },

    /** The browser's own process; those of its pages follow by themselves. */
    crashBrowser() {
      for (const id of findProcesses('--app=')) process.kill(Number(id), 'SIGKILL');
    },

    /** The one visible window of the game; fails while there is none, or more. */
    findWindow: () =>
      soon(() => {
        const windows = xdotool('search', '--onlyvisible', '--class', 'Morvane').split('\n');
        if (windows.length !== 1) throw new Error(`${windows.length} windows`);
        return windows[0]!;
      }),

    /** What the system was asked to open since the last call, in alphabetical order, once there are `count` addresses. */
    async takeOpened(count: number) {
      const addresses = await soon(() => {
        // Between creating the file and writing to it there is a moment.
        const lines = readFileSync(opened, 'utf8').split('\n').filter(Boolean);
        if (lines.length < count) throw new Error(`Only ${lines.join(' ')}`);
        return lines;
      });
      rmSync(opened);
      return addresses.sort();
    },
  };
}
