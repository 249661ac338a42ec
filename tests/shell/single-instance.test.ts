/*
 * Checks the lock that lets one window at a time use a profile folder. A second call knocks at the
 * holder, whose callback answers whether it stays: true turns the newcomer away with undefined,
 * false makes it wait for the release. Whoever gets the lock receives the function that releases
 * it.
 */
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { takeLock } from '../../src/shell/single-instance.ts';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'morvane-lock-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

const stay = async () => true;

test('one window holds the lock, however long the path of its profile', async () => {
  const profile = join(folder, 'p'.repeat(200));
  mkdirSync(profile);
  const hear = vi.fn(stay);
  const release = await takeLock(profile, hear);
  expect(await takeLock(profile, stay)).toBeUndefined();
  expect(hear).toHaveBeenCalledOnce();
  release?.();
  const releaseNext = await takeLock(profile, stay);
  expect(releaseNext).toBeTypeOf('function');
  releaseNext?.();
});

test('whoever comes while the window closes waits for its end; of two, one gets the lock', async () => {
  const leave = vi.fn(async () => false);
  const release = await takeLock(folder, leave);
  const next = [takeLock(folder, stay), takeLock(folder, stay)];
  await vi.waitFor(() => expect(leave).toHaveBeenCalledTimes(2));
  // Promise.race prefers the earliest entry that is already settled, so "waiting" wins only while
  // neither newcomer has an answer.
  expect(await Promise.race([...next, 'waiting'])).toBe('waiting');
  release?.();
  const locks = (await Promise.all(next)).filter((lock) => lock !== undefined);
  // Both were waiting for the same release; one gets the lock and the other must hear undefined.
  expect(locks).toHaveLength(1);
  // It is a real one: a third launch knocks in vain.
  expect(await takeLock(folder, stay)).toBeUndefined();
  locks[0]?.();
});
