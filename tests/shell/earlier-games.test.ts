/*
 * Checks which folder a browser's saved games live in, and that the folder of Ubuntu's Chromium
 * takes over games another browser saved earlier. Each test gets a temporary home of its own,
 * removed afterwards, so that no real profile is touched. One small file in the browser's storage
 * folder stands for all the games, and its text tells whose they are. The copying cases go through
 * begin(), which prepares both folders, fetches, and returns whether the game goes on and what it
 * has found.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fetchEarlierGames } from '../../src/shell/earlier-games.ts';
import { makeFolder, profileFolder } from '../../src/shell/profile.ts';
import { takeLock } from '../../src/shell/single-instance.ts';

/** Elsewhere the folders are others, and the player's own. */
const testHere = test.runIf(process.platform === 'linux');

let home: string;
beforeEach(() => {
  home = mkdtempSync(join(tmpdir(), 'morvane-home-'));
  // The variables are set before a test asks for a folder, so that HOME leads into the temporary
  // one whatever the machine has set.
  for (const [name, value] of Object.entries({ HOME: home, XDG_DATA_HOME: '', MORVANE_PROFILE: '' })) {
    vi.stubEnv(name, value);
  }
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
  rmSync(home, { recursive: true });
});

const storage = 'Default/Local Storage/leveldb/000003.log';

function save(profile: string, company: string): void {
  mkdirSync(join(profile, dirname(storage)), { recursive: true });
  writeFileSync(join(profile, storage), company);
}

/** What the game finds in the folder of Ubuntu's Chromium, where another browser has saved "old" elsewhere. */
async function begin(prepare: (earlier: string, profile: string) => unknown) {
  const earlier = profileFolder('/usr/bin/google-chrome');
  save(earlier, 'old');
  const profile = profileFolder('/snap/bin/chromium');
  makeFolder(profile);
  await prepare(earlier, profile);
  const goesOn = await fetchEarlierGames(profile);
  // Fetching must copy, not move: the other browser's games stay as they were in each of the
  // cases, also where the copy fails.
  expect(readFileSync(join(earlier, storage), 'utf8')).toBe('old');
  const file = join(profile, storage);
  return [goesOn, existsSync(file) ? readFileSync(file, 'utf8') : undefined];
}

testHere.each<[why: string, prepare: (earlier: string, profile: string) => unknown, found: unknown[]]>([
  ['begins with what another browser has saved', () => {}, [true, 'old']],
  ['keeps its own games', (_, profile) => save(profile, 'own'), [true, 'own']],
  ['leaves them to a window that is open', (earlier) => takeLock(earlier, async () => true), [false, undefined]],
])("Ubuntu's Chromium %s", async (_, prepare, found) => {
  expect(await begin(prepare)).toEqual(found);
});

testHere("a folder that Ubuntu's Chromium has left empty keeps no other browser from its own", () => {
  const [chrome, chromium] = ['/usr/bin/google-chrome', '/snap/bin/chromium'];
  const [own, shared] = [profileFolder(chrome), profileFolder(chromium)];
  // An empty shared folder does not count. Chrome keeps its own until the shared one holds a
  // storage file; from then on both browsers lead to the same games.
  makeFolder(shared);
  expect(profileFolder(chrome)).toBe(own);
  save(shared, 'games');
  expect(profileFolder(chrome)).toBe(shared);
});

testHere('the game also starts where they cannot be copied', async () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  // A named pipe among the stored files makes the copy fail. The game still goes on, without the
  // old games and with no half-copied file, after one complaint.
  const block = (earlier: string) => execFileSync('mkfifo', [join(earlier, dirname(storage), 'pipe')]);
  expect(await begin(block)).toEqual([true, undefined]);
  expect(complain).toHaveBeenCalledOnce();
});
