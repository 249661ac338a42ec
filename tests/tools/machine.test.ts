/*
 * Checks that findBrowser takes MORVANE_BROWSER as a path, a quoted path or a command name, with
 * the running Node program standing for the browser.
 */
import { basename, dirname } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { findBrowser } from '../../tools/machine.mjs';

afterEach(() => vi.unstubAllEnvs());

const program = process.execPath;

test.each([
  ['a file', program, program],
  ['a file in quotes, as some terminals pass it on', `"${program}"`, program],
  ['a command', basename(program), program],
  ['nothing of this machine', `${program}-that-is-missing`, undefined],
])('MORVANE_BROWSER may name %s', (_, named, found) => {
  vi.stubEnv('MORVANE_BROWSER', named);
  // The bare command name can be found only through this folder.
  vi.stubEnv('PATH', dirname(program));
  expect(findBrowser()).toBe(found);
});
