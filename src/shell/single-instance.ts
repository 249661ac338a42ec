import { createHash } from 'node:crypto';
import { rmSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { join } from 'node:path';

/** In milliseconds. The other window answers a knock at once. */
const patience = 5000;

const socketName = 'window.socket';

/** Windows keeps the names of all programs in one place: one for each profile. */
const pipeName = (profile: string) =>
  `\\\\.\\pipe\\morvane-${createHash('sha256').update(profile).digest('hex').slice(0, 16)}`;

/**
 * Calls with the door at which a second launch knocks. It lies in the profile, where no other program has any business.
 * The system allows a socket's path little more than 100 bytes, and a profile's may be longer: from inside it is short.
 */
function atDoor<T>(profile: string, call: (door: string) => T): T {
  if (process.platform === 'win32') return call(pipeName(profile));
  const before = process.cwd();
  process.chdir(profile);
  try {
    return call(socketName);
  } finally {
    process.chdir(before);
  }
}

/** Whether a window is there. It hangs up when it has heard. */
const knock = (profile: string) =>
  new Promise<boolean>((resolve, reject) => {
    let isThere = false;
    const visitor = atDoor(profile, (door) =>
      connect(door, () => {
        isThere = true;
      }),
    );
    visitor.setTimeout(patience, () => {
      visitor.destroy();
      reject(new Error(`Morvane is open already, but does not answer. It holds the saved games in ${profile}.`));
    });
    visitor.on('error', () => {});
    visitor.on('close', () => resolve(isThere));
    visitor.resume();
  });

const listen = (profile: string, onKnock: () => void) =>
  new Promise<Server | undefined>((resolve) => {
    const server = createServer((visitor) => {
      visitor.on('error', () => {});
      visitor.destroy();
      onKnock();
    });
    server.on('error', () => resolve(undefined));
    atDoor(profile, (door) => server.listen(door, () => resolve(server)));
  });

const removeDoor = (profile: string) => {
  if (process.platform !== 'win32') rmSync(join(profile, socketName), { force: true });
};

/**
 * Takes the lock that only one window may hold, and answers how to release it. When another window holds it, that
 * one hears of the second launch and the answer is undefined. The system itself knows whether the holder lives, so
 * a crash leaves nothing locked.
 */
export async function takeLock(profile: string, onSecondLaunch: () => void): Promise<(() => void) | undefined> {
  let server = await listen(profile, onSecondLaunch);
  if (!server) {
    if (await knock(profile)) return undefined;
    // Somebody's socket, but nobody behind it.
    removeDoor(profile);
    server = await listen(profile, onSecondLaunch);
  }
  // Without a server, on a disk that knows no sockets, the browser's own lock on the profile still holds.
  return () => {
    if (server) removeDoor(profile);
    server?.close();
  };
}
