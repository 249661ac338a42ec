import { setTimeout as pause } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import { type AddressUse, decideUrl } from './address-policy.ts';
import { startBrowser } from './browser.ts';
import type { BrowserEvent } from './browser-pipe.ts';
import { putAsideDamagedDatabase } from './damaged-database.ts';
import icon from './icon.png?inline';
import { type GuardReport, type GuardSettings, guardPage } from './page-guard.ts';
import { openInSystem } from './system-address.ts';
import { frameOf } from './window-frame.ts';
import { windowSettings } from './window-settings.ts';

export interface WindowOptions {
  /** The file of the page that the window shows. */
  page: string;
  /** The program of the browser that draws it. */
  browser: string;
  hasDeveloperTools: boolean;
}

interface GameWindow {
  /** Settles when the window and its browser are gone; fails when the window could not open. */
  closed: Promise<void>;
  /** Ends the game in order, whatever it is doing: the player is asked nothing and loses nothing. */
  close(): void;
  /** Answers whether it is there to stay: a window that is closing can't be called back. */
  comeForward(): Promise<boolean>;
}

/** The guard's world beside the page, and its one way out of there. */
const guardWorld = 'window';
const guardExit = 'tellWindow';

/**
 * In milliseconds: the page gets this long to save what it has in memory, and its browser then as long to write
 * everything down. Some systems end a program 10 seconds after they have asked it to close.
 */
const patience = 5000;

/** A page that crashes more often than this within a minute, in milliseconds, will not come back to stay. */
const mostCrashes = 3;
const minute = 60_000;

/** While the player drags an edge the sizes follow each other faster than this, in milliseconds. */
const dragPause = 200;

function guardSource(hasDeveloperTools: boolean): string {
  const settings: GuardSettings = { title: windowSettings.title, icon, hasDeveloperTools };
  return `(${guardPage})(${JSON.stringify(settings)}, ${decideUrl}, (told) => ${guardExit}(JSON.stringify(told)))`;
}

/** The browser says much on its way out. Missing system services it only mentions; its first real error is the cause. */
function reasonIn(lastWords: string): string {
  const lines = lastWords.trim().split('\n');
  const cause = lines.find((line) => /:(FATAL|ERROR):(?!dbus)/.test(line)) ?? lines.at(-1) ?? '';
  return cause.replace(/^\[[^\]]*\] */, '');
}

/** What may be waited for, from one time to the next. */
function newSignal() {
  let give = () => {};
  const given = new Promise<void>((resolve) => {
    give = resolve;
  });
  return { given, give };
}

export function openGameWindow(options: WindowOptions, profile: string): GameWindow {
  /** The page as the browser names it, the window around it, and the session that speaks with it. */
  let page: { targetId: string; frame: ReturnType<typeof frameOf> } | undefined;
  let session: string | undefined;
  let failure: Error | undefined;
  let isClosing = false;
  let crashes: number[] = [];
  /** Given while the page is there to stay: once it leaves, only the browser knows whether its window closes. */
  let staying = newSignal();
  staying.give();
  /** Given while the page asks the player whether to leave: until then it answers nobody else. */
  let asking = newSignal();
  let resizeTimer: NodeJS.Timeout | undefined;

  const browser = startBrowser(options.browser, profile, (event) => hear(event));
  const onPage = <Result>(method: string, params?: object) => browser.call<Result>(method, params, session);

  /** For work that nobody waits for. While the window closes, its calls may well fail. */
  const inBackground = (work?: Promise<unknown>) =>
    work?.catch((error: Error) => isClosing || console.error(error.message));

  const closeBrowser = () => {
    isClosing = true;
    inBackground(browser.call('Browser.close'));
    setTimeout(browser.end, patience).unref();
  };

  const savePage = async () => {
    // "Leave the page?" may be on the screen, and the page stands still until it has an answer.
    inBackground(onPage('Page.handleJavaScriptDialog', { accept: false }));
    await onPage('Runtime.evaluate', { expression: 'window.morvaneSave?.()', awaitPromise: true });
  };

  const close = async () => {
    if (isClosing) return;
    isClosing = true;
    // A browser that is asked to close doesn't tell its pages. This one may be crashed, or hang.
    if (session) await Promise.race([savePage().catch(() => {}), pause(patience, undefined, { ref: false })]);
    closeBrowser();
  };

  const loadPage = async (targetId: string) => {
    const attached = await browser.call<{ sessionId: string }>('Target.attachToTarget', { targetId, flatten: true });
    session = attached.sessionId;
    await Promise.all([
      onPage('Page.enable'),
      onPage('Runtime.enable'),
      onPage('Runtime.addBinding', { name: guardExit, executionContextName: guardWorld }),
      onPage('Page.addScriptToEvaluateOnNewDocument', {
        worldName: guardWorld,
        source: guardSource(options.hasDeveloperTools),
      }),
    ]);
    putAsideDamagedDatabase(profile);
    const address = pathToFileURL(options.page).href;
    const { errorText } = await onPage<{ errorText?: string }>('Page.navigate', { url: address });
    if (errorText) throw new Error(`${options.page} does not load: ${errorText}`);
  };

  const open = async (targetId: string) => {
    page = { targetId, frame: frameOf(browser, targetId) };
    try {
      await loadPage(targetId);
      await page.frame.maximise();
    } catch (error) {
      if (!isClosing) failure = error as Error;
      closeBrowser();
    }
  };

  /** Brings the game back with what was saved, in place of the browser's own error page. */
  const recover = () => {
    const now = Date.now();
    crashes = [...crashes.filter((time) => now - time < minute), now];
    if (crashes.length <= mostCrashes) return inBackground(onPage('Page.reload'));
    failure = new Error('The game crashes again and again.');
    closeBrowser();
  };

  const comeForward = async () => {
    // A window that is still opening comes to the front by itself.
    if (!page || !session) return;
    await page.frame.restore();
    await onPage('Page.bringToFront');
    // Where the window is about to close, the page knows it before it answers; a page that is gone may fail to.
    const answer = onPage('Runtime.evaluate', { expression: '' }).catch(() => {});
    await Promise.race([answer, asking.given]);
    await staying.given;
  };

  const refuseWindow = async (targetId: string) => {
    await browser.call('Target.closeTarget', { targetId });
    await comeForward();
  };

  const handOver = (address: string, use: AddressUse) => {
    if (decideUrl(address, use) === 'system') openInSystem(address);
  };

  const hearGuard = (report: GuardReport) => {
    switch (report.kind) {
      case 'history':
        // No way back to the empty page, by keys or mouse buttons.
        return inBackground(onPage('Page.resetNavigationHistory'));
      case 'fullscreen':
        return inBackground(page?.frame.toggleFullScreen());
      case 'leaving':
        staying = newSignal();
        return;
      case 'resized':
        clearTimeout(resizeTimer);
        resizeTimer = setTimeout(() => inBackground(page?.frame.keepSmallestSize()), dragPause);
        return;
      default:
        return handOver(report.address, report.kind);
    }
  };

  const hear = ({ method, params }: BrowserEvent) => {
    switch (method) {
      case 'Target.targetCreated': {
        const { targetId, type, url } = params.targetInfo;
        if (type !== 'page' || url.startsWith('devtools:') || targetId === page?.targetId) return;
        return inBackground(page ? refuseWindow(targetId) : open(targetId));
      }
      case 'Target.targetDestroyed':
        if (params.targetId === page?.targetId) closeBrowser();
        return;
      case 'Target.targetCrashed':
        if (params.targetId === page?.targetId) recover();
        return;
      case 'Page.frameNavigated':
        return staying.give();
      case 'Page.javascriptDialogOpening':
        asking.give();
        return staying.give();
      case 'Page.javascriptDialogClosed':
        asking = newSignal();
        if (params.result) staying = newSignal();
        return;
      case 'Page.windowOpen':
        return handOver(params.url, 'window');
      case 'Runtime.bindingCalled':
        return hearGuard(JSON.parse(params.payload));
    }
  };

  inBackground(browser.call('Target.setDiscoverTargets', { discover: true }));

  const closed = browser.ended.then(({ code, lastWords }) => {
    const isWanted = isClosing;
    isClosing = true;
    if (failure) throw failure;
    if (isWanted) return;
    if (page) {
      if (code === 0) return;
      throw new Error('The browser that draws the game has crashed. Start Morvane again: the company is saved.');
    }
    if (code !== 0) {
      throw new Error(`The browser did not start: ${reasonIn(lastWords) || `it ended with code ${code}`}`);
    }
    // It has handed its page to another browser, which shows the first page and waits in vain for the game.
    throw new Error(`Another browser is using the saved games in ${profile}: close it, then start Morvane again.`);
  });
  return {
    closed,
    close: () => inBackground(close()),
    async comeForward() {
      await inBackground(comeForward());
      return !isClosing;
    },
  };
}
