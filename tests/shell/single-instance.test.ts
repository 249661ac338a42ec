import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { takeLock } from '../../src/shell/single-instance.ts';

test('one window holds the lock, however long the path of its profile', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'morvane-lock-'));
  const profile = join(folder, 'p'.repeat(200));
  mkdirSync(profile);
  try {
    const hear = vi.fn();
    const release = await takeLock(profile, hear);
    expect(await takeLock(profile, () => {})).toBeUndefined();
    expect(hear).toHaveBeenCalledOnce();
    release?.();
    const releaseNext = await takeLock(profile, () => {});
    expect(releaseNext).toBeTypeOf('function');
    releaseNext?.();
  } finally {
    rmSync(folder, { recursive: true });
  }
});
