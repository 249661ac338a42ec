import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { singleFile } from './tools/single-file.ts';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

export default defineConfig({
  root: path('src/page'),
  server: { port: 8000, strictPort: true, fs: { allow: [path('.')] } },
  plugins: [singleFile('morvane.html')],
  build: {
    outDir: path('dist'),
    emptyOutDir: true,
    target: 'es2023',
    assetsInlineLimit: Number.POSITIVE_INFINITY,
    reportCompressedSize: false,
  },
  test: {
    root: path('.'),
    include: ['tests/**/*.test.ts'],
  },
});
