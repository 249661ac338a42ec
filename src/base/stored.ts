/** What an earlier run of the game has kept under this name; nothing either where the browser keeps nothing. */
export function readStored(key: string): string | null {
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

/** Keeps it for later runs. False where the browser refuses: then it holds until the page is closed. */
export function keepStored(key: string, value: string): boolean {
  try {
    localStorage.setItem(key, value);
    return true;
  } catch {
    return false;
  }
}
