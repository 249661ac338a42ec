import { createHash } from 'node:crypto';
import { rmSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** The system allows a local socket's path little more than this. */
const longestPath = 100;

/** The door at which a second launch knocks: one for each profile. */
function doorOf(profile: string): string {
  const name = `morvane-${createHash('sha256').update(profile).digest('hex').slice(0, 16)}`;
  if (process.platform === 'win32') return `\\\\.\\pipe\\${name}`;
  const door = join(profile, 'window.socket');
  return Buffer.byteLength(door) <= longestPath ? door : join(tmpdir(), name);
}

const knock = (door: string) =>
  new Promise<boolean>((resolve) => {
    const visitor = connect(door, () => {
      visitor.end();
      resolve(true);
    });
    visitor.on('error', () => resolve(false));
  });

const listen = (door: string, onKnock: () => void) =>
  new Promise<Server | undefined>((resolve) => {
    const server = createServer((visitor) => {
      visitor.on('error', () => {});
      visitor.destroy();
      onKnock();
    });
    server.on('error', () => resolve(undefined));
    server.listen(door, () => resolve(server));
  });

/**
 * Takes the lock that only one window may hold, and answers how to release it. When another window holds it, that
 * one hears of the second launch and the answer is undefined. The system itself knows whether the holder lives, so
 * a crash leaves nothing locked.
 */
export async function takeLock(profile: string, onSecondLaunch: () => void): Promise<(() => void) | undefined> {
  const door = doorOf(profile);
  let server = await listen(door, onSecondLaunch);
  if (!server) {
    if (await knock(door)) return undefined;
    // Somebody's socket, but nobody behind it.
    rmSync(door, { force: true });
    server = await listen(door, onSecondLaunch);
  }
  // Without a server, on a disk that knows no sockets, the browser's own lock on the profile still holds.
  return () => server?.close();
}
