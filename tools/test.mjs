// Everything that must hold before a change lands: types, lint, unit tests, and the page in a real browser.
// With words, of the tests only those whose path holds one of them.
import './ready.mjs';
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { prepareMachine } from './machine.mjs';

prepareMachine({ forTests: true });

const folder = mkdtempSync(join(tmpdir(), 'morvane-tests-'));
const report = join(folder, 'report.json');
const words = process.argv.slice(2);

/** @param {string} file @param {string[]} args */
const node = (file, ...args) =>
  spawnSync(process.execPath, [`node_modules/${file}`, ...args], { stdio: 'inherit' }).status === 0;

let passed = 0;
let failed = 0;
/** @param {string} name @param {boolean} isFine */
const count = (name, isFine) => {
  console.log(`${isFine ? '✓' : '✗'} ${name}`);
  if (isFine) passed++;
  else failed++;
};

count('types', node('typescript/bin/tsc', '-p', '.'));
count('lint', node('@biomejs/biome/bin/biome', 'check', '--error-on-warnings', '.'));
count('build', node('vite/bin/vite.js', 'build', '--logLevel', 'warn'));
const reporters = ['--reporter=default', '--reporter=json', `--outputFile=${report}`];
const testsPass = node('vitest/vitest.mjs', 'run', ...words, ...reporters);

try {
  const { numPassedTests, numFailedTests, numFailedTestSuites } = JSON.parse(readFileSync(report, 'utf8'));
  passed += numPassedTests;
  // A file that does not load has a failed suite and no failed test.
  failed += testsPass ? numFailedTests : Math.max(numFailedTests, numFailedTestSuites, 1);
} catch {
  failed++;
}
rmSync(folder, { recursive: true, force: true });

console.log(`${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
