// npm start: from a fresh checkout to the open window.
import './ready.mjs';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { buildWindow } from './build/window.mjs';
import { findBrowser, prepareMachine } from './machine.mjs';

const { env, platform } = process;
// The relative paths below, from 'dist' to '.git', count from the project root, so this must come
// before the first resolve().
process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const page = resolve('dist/morvane.html');
const shell = resolve('dist/window.mjs');
const stamp = 'dist/built-from';
const otherWay = `Any browser can open the game: ${page}`;

/** Names, sizes and times of everything the build reads: enough to see whether it would give the same again. */
function describeSources() {
  // Folders are listed too, and a renamed or deleted file changes the hash through its name.
  const files = ['src', 'tools'].flatMap((folder) =>
    readdirSync(folder, { recursive: true }).map((file) => join(folder, String(file))),
  );
  const hash = createHash('sha256');
  for (const file of [...files, 'vite.config.ts', 'package-lock.json']) {
    const { size, mtimeMs } = statSync(file);
    hash.update(`${file} ${size} ${mtimeMs}\n`);
  }
  return hash.digest('hex');
}

async function buildGame() {
  // Taken before the build, so an edit made while it runs leaves a stamp that no longer matches,
  // and the next start builds again.
  const sources = describeSources();
  if ([page, shell, stamp].every((file) => existsSync(file)) && readFileSync(stamp, 'utf8') === sources) return;
  console.log('Building …');
  const { build } = await import('vite');
  await build({ configFile: 'vite.config.ts', logLevel: 'warn' });
  // Must follow Vite, whose emptyOutDir clears dist.
  await buildWindow(resolve('dist'));
  // Written last: a build that throws never gets a fresh stamp.
  writeFileSync(stamp, sources);
}

await buildGame();

if (platform === 'linux' && !env.DISPLAY && !env.WAYLAND_DISPLAY) {
  console.log(`There is no display here. ${otherWay}`);
  // Exits with 0, since the page is built and usable elsewhere.
  process.exit();
}

prepareMachine();
const browser = findBrowser();
if (!browser) {
  console.error(otherWay);
  process.exit(1);
}

/**
 * Imported only now because buildGame() may just have written it; import() needs a file URL for a
 * Windows drive path.
 */
const { openWindow } = await import(pathToFileURL(shell).href);
try {
  await openWindow({ page, browser, hasDeveloperTools: existsSync('.git') });
} catch (error) {
  console.error(`${error instanceof Error ? error.message : error}\n${otherWay}`);
  process.exitCode = 1;
}
