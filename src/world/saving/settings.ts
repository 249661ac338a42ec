import { keepStored, readStored } from '../../base/stored.ts';
import { hasDisk, onDisk } from './disk.ts';

/** What the player has chosen for good. */
const settingKeys = ['morvane.lang', 'morvane.theme', 'morvane.muted', 'morvane.coach', 'morvane.portrait'];

/** When one of them was last changed, in milliseconds. Written after it. */
const markKey = 'morvane.settings';

interface Settings {
  mark: number;
  values: (string | null)[];
}

const storedMark = (): number => Number(readStored(markKey)) || 0;

/**
 * Puts the settings on the disk or, where those of the disk are newer, into the quick storage. Answers whether that has
 * changed any.
 */
export async function matchSettings(): Promise<boolean> {
  if (!hasDisk()) return false;
  const mark = storedMark();
  const values = settingKeys.map(readStored);
  try {
    const newer = await onDisk<Settings>(({ career }, answer) => {
      const kept = career.get('settings');
      kept.onsuccess = () => {
        if (kept.result?.mark > mark) answer(kept.result);
        else career.put({ mark, values } satisfies Settings, 'settings');
      };
    });
    if (!newer) return false;
    for (const [i, key] of settingKeys.entries()) {
      const value = newer.values[i];
      if (typeof value === 'string') localStorage.setItem(key, value);
    }
    localStorage.setItem(markKey, String(newer.mark));
    return settingKeys.some((key, i) => readStored(key) !== values[i]);
  } catch {
    // The quick storage keeps them, only later. Of a disk that fails the player hears when the career is saved.
    return false;
  }
}

/** For whatever the game has kept outside the career. */
export function noteSetting(key: string): void {
  if (!settingKeys.includes(key)) return;
  keepStored(markKey, String(Math.max(Date.now(), storedMark() + 1)));
  void matchSettings();
}
