// The window's own process runs in Node, which cannot read TypeScript: this makes one plain file of it.
import { fileURLToPath } from 'node:url';

/** @param {string} folder Where to put `window.mjs`; what else lies there stays. */
export async function buildWindow(folder) {
  // Only now: on a fresh machine the packages may have arrived since this file was read.
  const { build } = await import('vite');
  await build({
    configFile: false,
    root: fileURLToPath(new URL('../..', import.meta.url)),
    logLevel: 'warn',
    build: {
      ssr: 'src/shell/main.ts',
      outDir: folder,
      emptyOutDir: false,
      rollupOptions: { output: { entryFileNames: 'window.mjs' } },
    },
  });
}
