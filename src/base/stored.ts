/** What an earlier run of the game has kept under this name; nothing either where the browser keeps nothing. */
export function readStored(key: string): string | null {
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

let listener: ((key: string) => void) | undefined;

/** Names who hears under which name something was kept. */
export function onKept(hear: (key: string) => void): void {
  listener = hear;
}

/** Keeps it for later runs. False where the browser refuses: then it holds until the page is closed. */
export function keepStored(key: string, value: string): boolean {
  try {
    localStorage.setItem(key, value);
    listener?.(key);
    return true;
  } catch {
    return false;
  }
}
