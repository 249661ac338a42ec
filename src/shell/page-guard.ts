import type { AddressUse, decideUrl } from './address-policy.ts';

/** What the guard tells the window's process. */
export type GuardReport =
  { kind: 'fullscreen' | 'resized' | 'history' | 'leaving' } | { kind: AddressUse; address: string };

export interface GuardSettings {
  title: string;
  /** The window's icon as a data address. */
  icon: string;
  hasDeveloperTools: boolean;
}

/**
 * Runs beside the page, in a world of its own: it shares the page's elements and events, while the page sees
 * neither it nor `report`. It travels there as text, so it may use nothing of this module but its arguments.
 */
export function guardPage(
  settings: GuardSettings,
  decide: typeof decideUrl,
  report: (message: GuardReport) => void,
): void {
  /** The browser's own commands, such as a new window or the print dialog, that would answer the key. */
  const isBrowserCommand = (event: KeyboardEvent) => {
    if (event.key === 'F12') return !settings.hasDeveloperTools;
    const isMac = navigator.platform.startsWith('Mac');
    // The key code names the Latin letter whatever the keyboard's script.
    const letter = String.fromCharCode(event.keyCode);
    // Close, quit, hide, minimise, and with Control the full screen: on a Mac, Shift makes other commands of them.
    const isForWindow = isMac
      ? event.metaKey && !event.shiftKey && (event.ctrlKey ? /[FHMQW]/ : /[HMQW]/).test(letter)
      : event.altKey && event.key === 'F4';
    if (isForWindow) return false;
    if (/^F\d+$/.test(event.key) || (event.key === 'Escape' && event.shiftKey)) return true;
    // Together with Alt the control key writes signs such as "@".
    if (event.altKey) return event.key === 'Home';
    const isHeld = isMac ? event.metaKey : event.ctrlKey;
    // Left are copy, paste, undo, select and zoom. "." is the delete key, which with Shift offers to clear all browsing
    // data, the saved games among them.
    const others = event.shiftKey ? /[A-UWXY.]/ : /[BD-UW1-9]/;
    return isHeld && others.test(letter);
  };

  const onKey = (event: KeyboardEvent) => {
    if (event.key === 'F11') {
      event.preventDefault();
      event.stopImmediatePropagation();
      if (event.type === 'keydown' && !event.repeat) report({ kind: 'fullscreen' });
    } else if (isBrowserCommand(event)) {
      event.preventDefault();
    }
  };
  addEventListener('keydown', onKey, true);
  addEventListener('keyup', onKey, true);
  addEventListener('contextmenu', (event) => event.preventDefault());

  const onClick = (event: MouseEvent) => {
    const link = event.composedPath().find((element) => element instanceof HTMLAnchorElement);
    if (!link?.href || link.hasAttribute('download')) return;
    const asksForWindow = event.ctrlKey || event.metaKey || event.shiftKey || event.button === 1;
    if (!asksForWindow && ['', '_self', '_top', '_parent'].includes(link.target.toLowerCase())) return;
    event.preventDefault();
    report({ kind: 'window', address: link.href });
  };
  addEventListener('click', onClick, true);
  addEventListener('auxclick', onClick, true);

  /** Addresses and files that are dropped here would open in place of the game. Text may be moved into a field. */
  const refuseDrop = (event: DragEvent) => {
    const drag = event.dataTransfer;
    if (!drag?.types.some((type) => type === 'Files' || type === 'text/uri-list')) return;
    event.preventDefault();
    event.stopImmediatePropagation();
    drag.dropEffect = 'none';
  };
  addEventListener('dragover', refuseDrop, true);
  addEventListener('drop', refuseDrop, true);

  navigation.addEventListener('navigate', (event) => {
    const address = event.destination.url;
    if (event.downloadRequest !== null || decide(address, 'navigation') === 'here') return;
    event.preventDefault();
    report({ kind: 'navigation', address });
  });

  addEventListener('load', () => {
    if (history.length > 1) report({ kind: 'history' });
  });
  addEventListener('resize', () => report({ kind: 'resized' }));
  addEventListener('beforeunload', () => report({ kind: 'leaving' }));

  addEventListener('DOMContentLoaded', () => {
    const icon = document.createElement('link');
    icon.rel = 'icon';
    icon.href = settings.icon;
    document.head.append(icon);

    const keepTitle = () => {
      if (document.title !== settings.title) document.title = settings.title;
    };
    keepTitle();
    new MutationObserver(keepTitle).observe(document.head, { subtree: true, childList: true, characterData: true });
  });
}
