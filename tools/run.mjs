// Runs a tool that is written in TypeScript and imports the game's own source: node tools/run.mjs FILE [arguments]
import './ready.mjs';
import { resolve } from 'node:path';

const { createServer, createServerModuleRunner } = await import('vite');

const [file = '', ...args] = process.argv.slice(2);

// The same loader as in tests: it knows `import.meta.glob`, which gathers the texts.
const server = await createServer({
  configFile: false,
  root: process.cwd(),
  logLevel: 'error',
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
});
const runner = createServerModuleRunner(server.environments.ssr, { hmr: false });
try {
  const tool = await runner.import(resolve(file));
  await tool.default(args);
} finally {
  await runner.close();
  await server.close();
}
