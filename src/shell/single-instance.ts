import { createHash } from 'node:crypto';
import { statSync, unlinkSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { join } from 'node:path';
import { addAbortSignal } from 'node:stream';

/** In milliseconds. The other window answers a knock at once, but closing may take it 10 seconds. */
const patience = 12_000;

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

function removeDoor(profile: string): void {
  if (process.platform === 'win32') return;
  try {
    // In a single step, as another launch may open the door anew at any moment.
    unlinkSync(join(profile, socketName));
  } catch {
    // Another launch was faster.
  }
}

/** Changes when somebody opens the door anew. */
const doorTime = (profile: string) => statSync(join(profile, socketName), { throwIfNoEntry: false })?.ctimeMs;

/** Whether a window is there: it says so. One that is closing says nothing, and hangs up when it is gone. */
const knock = (profile: string) =>
  new Promise<boolean>((resolve, reject) => {
    const time = doorTime(profile);
    const visitor = atDoor(profile, (door) => connect(door));
    visitor.setTimeout(patience, () => {
      visitor.destroy();
      reject(new Error(`Morvane is open already, but does not answer. It holds the saved games in ${profile}.`));
    });
    visitor.on('data', () => {
      resolve(true);
      visitor.destroy();
    });
    visitor.on('error', ({ code }: NodeJS.ErrnoException) => {
      // Somebody's socket, but nobody behind it. Of several launches one may have replaced it by now.
      if (code === 'ECONNREFUSED' && doorTime(profile) === time) removeDoor(profile);
    });
    visitor.on('close', () => resolve(false));
  });

/** Answers how to stop listening, or undefined where somebody else does. */
const listen = (profile: string, comeForward: () => Promise<boolean>) =>
  new Promise<(() => void) | undefined>((resolve) => {
    const end = new AbortController();
    const { signal } = end;
    const server = createServer(async (visitor) => {
      visitor.on('error', () => {});
      addAbortSignal(signal, visitor);
      if (await comeForward()) visitor.write('here');
    });
    server.on('error', () => resolve(undefined));
    const release = () => {
      removeDoor(profile);
      end.abort();
    };
    atDoor(profile, (path) => server.listen({ path, signal }, () => resolve(release)));
  });

/** One for a door that nobody is behind, one for a window that is closing, and one for whoever was faster then. */
const mostKnocks = 3;

/**
 * Takes the lock that only one window may hold, and answers how to release it. When another window holds it, that one
 * is asked to come forward and the answer is undefined; when it is closing instead, the lock is free a moment later.
 * The system itself knows whether the holder lives, so a crash leaves nothing locked.
 */
export async function takeLock(
  profile: string,
  comeForward: () => Promise<boolean>,
): Promise<(() => void) | undefined> {
  for (let knocks = 0; knocks < mostKnocks; knocks++) {
    const release = await listen(profile, comeForward);
    if (release) return release;
    if (await knock(profile)) return undefined;
  }
  // Without a server, on a disk that knows no sockets, the browser's own lock on the profile still holds.
  return () => {};
}
