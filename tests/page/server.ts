/*
 * Vite bundles the page in memory, and one local HTTP server hands the result to the browser
 * tests. The build yields a map from URL path to content, which the request handler reads without
 * touching the disk again. Once the server listens, its two addresses go to the test files through
 * the project's provided context. The function returned at the end closes the server.
 */
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build, type Rolldown } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  export interface ProvidedContext {
    pageAddress: string;
    /** The page with its styles and fixed areas, but without the game in it. */
    emptyPageAddress: string;
  }
}

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

const types: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.svg': 'image/svg+xml',
};

/** The page in a few files: hundreds of modules would keep every test waiting. */
async function buildPage(): Promise<Map<string, string | Uint8Array>> {
  // With writing turned off, the bundle comes back as objects. File names without a hash give the
  // entries the fixed paths /index.js and /modules.js, and strict signatures keep the exports of
  // both entries.
  const { output } = (await build({
    configFile: false,
    root: path('../../src/page'),
    logLevel: 'error',
    build: {
      write: false,
      minify: false,
      cssMinify: false,
      target: 'es2023',
      modulePreload: false,
      rolldownOptions: {
        input: { index: path('../../src/page/index.html'), modules: path('modules.ts') },
        preserveEntrySignatures: 'strict',
        output: { entryFileNames: '[name].js' },
      },
    },
  })) as Rolldown.RolldownOutput;
  const files = new Map(
    output.map((file) => [`/${file.fileName}`, file.type === 'chunk' ? file.code : file.source] as const),
  );
  // A classic script is no part of the bundle.
  files.set('/boot.js', readFileSync(path('../../src/page/boot.js')));
  const page = String(files.get('/index.html'));
  return files.set('/empty.html', page.replace(/<script type="module"[^>]*><\/script>/, ''));
}

/** One server of the page for all test files. */
export default async function servePage(project: TestProject) {
  const files = await buildPage();
  const server = createServer(({ url = '' }, response) => {
    // The request carries just a path, so a base is needed to parse it. Taking the pathname drops
    // the query: /?portrait is answered with /index.html.
    const { pathname } = new URL(url, 'http://localhost');
    const name = pathname === '/' ? '/index.html' : pathname;
    const file = files.get(name);
    response.writeHead(file === undefined ? 404 : 200, {
      'content-type': types[extname(name)] ?? '',
      'cache-control': 'max-age=3600',
    });
    response.end(file);
  });
  // Port 0 lets the system pick a free one, which can be read from the server only after it has
  // begun to listen.
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve));
  const address = `http://localhost:${(server.address() as AddressInfo).port}/`;
  project.provide('pageAddress', address);
  project.provide('emptyPageAddress', `${address}empty.html`);
  return () => {
    server.close();
  };
}
