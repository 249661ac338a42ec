/*
 * Drives the built window on a test desktop with real keys and reads what happened from the
 * addresses that reach the system. The page answers with such addresses, naming the keys it has
 * seen and how often it has been opened. The tests run in order and share the desktop, the running
 * shell and its profile, so the visit numbers go on from test to test: a new test that reopens the
 * window shifts those after it.
 */
import { once } from 'node:events';
import { text } from 'node:stream/consumers';
import { fileURLToPath } from 'node:url';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { findBrowser, missingTestTools } from '../../tools/machine.mjs';
import { screen, soon, startDesktop } from './desktop.ts';

const page = fileURLToPath(new URL('page.html', import.meta.url));

const browser = findBrowser();
const missing = [...missingTestTools(), ...(browser ? [] : ['a browser'])];
const name = missing.length > 0 ? `the window (needs ${missing.join(', ')})` : 'the window';

// Starting a browser takes its time: the tests share one window, and each goes on where the last one ended.
describe.skipIf(missing.length > 0)(name, () => {
  let desktop: Awaited<ReturnType<typeof startDesktop>>;
  let shell: ReturnType<typeof desktop.launch>;
  let window: string;

  // Launches into the shared variables, so anything awaited from the previous process must be
  // bound to it beforehand.
  const open = async () => {
    shell = desktop.launch(page);
    window = await desktop.findWindow();
    // The page says so when it has loaded.
    return desktop.takeOpened(1);
  };

  // The answer shows that the page is alive, which keys have reached it since it was loaded, and
  // whether it has been loaded anew.
  const askPage = () => {
    desktop.xdotool('key', 'a');
    return desktop.takeOpened(1);
  };

  const size = () => /\d+x\d+$/.exec(desktop.xdotool('getwindowgeometry', window))?.[0];

  beforeAll(async () => {
    desktop = await startDesktop(browser!);
    await open();
  });

  afterAll(() => desktop?.stop());

  test('bears its own title, whatever the page does', async () => {
    await soon(() => expect(desktop.xdotool('getwindowname', window)).toBe('Morvane'));
  });

  test('goes to full screen and back to the maximised window by F11, which the page never sees', async () => {
    const maximised = size();
    // Only the width is compared, as the desktop may keep some of the height for itself. Full
    // screen below must have both.
    expect(maximised).toMatch(new RegExp(`^${screen.width}x`));
    desktop.xdotool('key', 'F11');
    await soon(() => expect(size()).toBe(`${screen.width}x${screen.height}`));
    desktop.xdotool('key', 'F11');
    await soon(() => expect(size()).toBe(maximised));
    // F11 was pressed twice, yet the page lists nothing but the "a" of this question.
    expect(await askPage()).toEqual(['https://answer.test/?keys=a&visits=1']);
  });

  test('has a size of its own beside the maximised one, and a smallest one', async () => {
    desktop.toggleMaximised();
    await soon(() => expect(size()).toBe('1366x820'));
    desktop.xdotool('windowsize', window, '500', '300');
    // The window was asked for 500x300 and stops at its smallest size.
    await soon(() => expect(size()).toBe('960x600'));
  });

  test('hands web and mail addresses to the system and stays where it is', async () => {
    desktop.xdotool('key', 'k');
    expect(await desktop.takeOpened(5)).toEqual([
      'https://example.test/link',
      'https://example.test/moved',
      'https://example.test/new-window',
      'https://example.test/opened',
      'mailto:hello@example.test',
    ]);
    expect(await desktop.findWindow()).toBe(window);
    // The "a" of an earlier test is still in the list and the visits are still 1: the page was
    // neither left nor reloaded.
    expect(await askPage()).toEqual(['https://answer.test/?keys=a,k,a&visits=1']);
  });

  test('holds nothing but the page: no bar and no warning of the browser', async () => {
    desktop.xdotool('key', 'm');
    // The page reports its own size. It equals that of the whole window only if nothing else takes
    // up room in it.
    expect(await desktop.takeOpened(1)).toEqual([`https://size.test/${size()}`]);
  });

  test('comes forward at a second launch, which ends at once', async () => {
    desktop.xdotool('windowminimize', window);
    const [exitCode] = await once(desktop.launch(page), 'exit');
    expect(exitCode).toBe(0);
    expect(await desktop.findWindow()).toBe(window);
    await soon(() => expect(desktop.xdotool('getactivewindow')).toBe(window));
  });

  test('saves a file that the page hands over', async () => {
    desktop.xdotool('key', 'd');
    expect(await desktop.saveFile('company.json')).toBe('{"money":17}');
  });

  test('opens again after a crash, with everything saved', async () => {
    shell.kill('SIGKILL');
    // The browser's processes must be gone before the next launch, which would otherwise meet the
    // remains of the last one.
    await soon(() => expect(desktop.countBrowserProcesses()).toBe(0));
    expect(await open()).toEqual(['https://answer.test/?keys=&visits=2']);
  });

  const closed = async () => {
    // Exit code 0 and no signal: the shell has ended by itself, even where the test sent it
    // SIGINT.
    expect(await once(shell, 'exit')).toEqual([0, null]);
    await soon(() => expect(desktop.countBrowserProcesses()).toBe(0));
  };

  test('closes by Alt+F4, and leaves nothing running', async () => {
    desktop.xdotool('key', 'alt+F4');
    await closed();
    expect(await open()).toEqual(['https://answer.test/?keys=&visits=3']);
  });

  test('lets the page save before it closes by Ctrl+C', async () => {
    shell.kill('SIGINT');
    await closed();
    expect(await open()).toEqual(['https://answer.test/?keys=&visits=4&saved']);
  });

  test('opens anew for whoever starts it while it closes', async () => {
    // Listening starts before the signal, and on the old process, because open() replaces the
    // shell while that one is still closing.
    const ended = once(shell, 'exit');
    shell.kill('SIGINT');
    expect(await open()).toEqual(['https://answer.test/?keys=&visits=5&saved']);
    expect(await ended).toEqual([0, null]);
  });

  test('opens anew also where its browser has not closed the page yet', async () => {
    const ended = once(shell, 'exit');
    desktop.xdotool('key', 's');
    desktop.xdotool('key', 'alt+F4');
    expect(await open()).toEqual(['https://answer.test/?keys=&visits=6']);
    expect(await ended).toEqual([0, null]);
  });

  test('comes forward at a second launch also while it asks whether to leave', async () => {
    desktop.xdotool('key', 'q');
    desktop.xdotool('key', 'alt+F4');
    // The second launch ends with 0 instead of waiting for the lock, since the window may yet
    // stay. Escape then answers the question, and the page is still on visit 6.
    const [exitCode] = await once(desktop.launch(page), 'exit');
    expect(exitCode).toBe(0);
    desktop.xdotool('key', 'Escape');
    expect(await askPage()).toEqual([expect.stringMatching(/visits=6$/)]);
  });

  test('brings a crashed page back with everything saved, but not for ever', async () => {
    // Three crashes in a row are mended, each with a new visit; the fourth ends the shell with
    // code 1.
    for (const visits of [7, 8, 9]) {
      desktop.crashPage();
      expect(await desktop.takeOpened(1)).toEqual([`https://answer.test/?keys=&visits=${visits}`]);
    }
    // Reading begins before the crash, so that the last message is collected while the process
    // ends.
    const lastWords = text(shell.stderr!);
    desktop.crashPage();
    expect(await once(shell, 'exit')).toEqual([1, null]);
    expect(await lastWords).toContain('The game crashes again and again.');
  });

  test('says so when its browser crashes', async () => {
    // The test before has ended the shell, so this one needs a new window.
    await open();
    const lastWords = text(shell.stderr!);
    desktop.crashBrowser();
    expect(await once(shell, 'exit')).toEqual([1, null]);
    expect(await lastWords).toContain('the company is saved');
    await soon(() => expect(desktop.countBrowserProcesses()).toBe(0));
  });

  test('says so when another browser has the saved games open', async () => {
    const other = desktop.openProfileElsewhere();
    // The other browser must have its window before the launch, or the shell could be the first to
    // take the profile.
    await soon(() => desktop.xdotool('search', '--onlyvisible', '--class', 'chromium'));
    shell = desktop.launch(page);
    // text() resolves when the stream ends, so this also waits for the shell to give up by itself.
    expect(await text(shell.stderr!)).toMatch(/Another browser is using the saved games in .+profile/);
    other.kill();
    await soon(() => expect(desktop.countBrowserProcesses()).toBe(0));
  });
});
