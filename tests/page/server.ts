import { fileURLToPath } from 'node:url';
import { createServer, type Plugin } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  export interface ProvidedContext {
    pageAddress: string;
  }
}

/** Ends the address of the page with its styles and fixed areas, but without the game in it. */
export const withoutGame = '?without-game';

const skeleton: Plugin = {
  name: 'page-without-game',
  transformIndexHtml: (page, { originalUrl }) =>
    originalUrl?.endsWith(withoutGame) ? page.replace(/<script[^>]*start\.ts[^>]*><\/script>/, '') : page,
};

/** One server of the page for all test files: it prepares every module once. */
export default async function servePage(project: TestProject) {
  const server = await createServer({
    configFile: fileURLToPath(new URL('../../vite.config.ts', import.meta.url)),
    logLevel: 'error',
    server: { port: 0, strictPort: false, hmr: false, watch: null },
    optimizeDeps: { noDiscovery: true },
    plugins: [skeleton],
  });
  await server.listen();
  project.provide('pageAddress', server.resolvedUrls?.local[0] ?? '');
  return () => server.close();
}
