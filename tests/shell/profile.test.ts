/*
 * Checks that preparing a profile survives a full disk. In a temporary profile, a link to a device
 * that is always full takes the place of the ".new" file, first with nothing prepared yet, then
 * with a complete profile.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { emptyPage, prepareProfile } from '../../src/shell/profile.ts';

let profile: string;
beforeEach(() => {
  profile = mkdtempSync(join(tmpdir(), 'morvane-profile-'));
  mkdirSync(join(profile, 'Default'));
});
afterEach(() => rmSync(profile, { recursive: true }));

const settings = () => join(profile, 'Default/Preferences');
const firstPage = () => fileURLToPath(emptyPage(profile));

/** Whoever writes to this device hears that the disk is full. */
const fillUp = (file: string) => symlinkSync('/dev/full', `${file}.new`);

test.runIf(process.platform === 'linux').each([
  ['settings', settings],
  ['first page', firstPage],
])('without room for the %s the window opens as it was left, and a first one does not', async (_, file) => {
  fillUp(file());
  await expect(prepareProfile(profile)).rejects.toThrow('ENOSPC');
  // This succeeds only if the failed attempt has left no link behind; the second fillUp() would
  // also throw on one.
  await prepareProfile(profile);
  const left = [settings(), firstPage()].map((path) => readFileSync(path, 'utf8'));
  // Now older files exist. The failure is swallowed, and both files must keep their former content
  // to the letter.
  fillUp(file());
  await prepareProfile(profile);
  expect([settings(), firstPage()].map((path) => readFileSync(path, 'utf8'))).toEqual(left);
});
