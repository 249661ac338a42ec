import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { contentPolicy } from './tools/build/content-policy.ts';
import { cutFonts, fontLicences } from './tools/build/fonts.ts';
import { singleFile } from './tools/build/single-file.ts';
import { textsAsData } from './tools/build/texts.ts';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

export default defineConfig({
  root: path('src/page'),
  server: { port: 8000, fs: { allow: [path('.')] } },
  plugins: [cutFonts(path('src')), textsAsData(), singleFile('morvane.html'), contentPolicy(), fontLicences()],
  build: {
    outDir: path('dist'),
    emptyOutDir: true,
    target: 'es2023',
    assetsInlineLimit: Number.POSITIVE_INFINITY,
    modulePreload: false,
    // The minifier writes #fff for #ffffff, but canvases read the theme's colours with all six digits.
    cssMinify: false,
    reportCompressedSize: false,
    // On a slow machine its advice on plugins would stand before the game's first window.
    rolldownOptions: { checks: { bundlerTimings: false } },
  },
  test: {
    root: path('.'),
    include: ['tests/**/*.test.ts'],
    globalSetup: path('tests/page/server.ts'),
    // No test measures time, and a busy machine may take its own.
    testTimeout: 180_000,
    hookTimeout: 180_000,
  },
});
