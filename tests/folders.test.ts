/*
 * Guards the layering of the source folders by reading the files themselves. Every relative import
 * under src/ is gathered once as a pair of paths from the root, and the tests then compare those
 * pairs with the table of folder order. The same table is checked against the folders on disk and
 * against the README, so the three have to change together.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix } from 'node:path';
import { fileURLToPath } from 'node:url';
import { expect, test } from 'vitest';

/**
 * '..' is resolved against this file's own address, so the root does not depend on where the tests
 * are started.
 */
const root = fileURLToPath(new URL('..', import.meta.url));

/**
 * Each folder imports only from those before it; those in one group know nothing of each other.
 * A new folder gets its place here.
 */
const order: Readonly<Record<string, readonly (string | readonly string[])[]>> = {
  src: ['base', 'i18n', 'sim', 'world', 'render', 'software', 'ui', 'page', 'shell'],
  'src/sim': ['records', 'software', 'project', ['decisions', 'handover'], 'month'],
  'src/world': [
    ...['records', 'tables', 'news', 'software-market', 'company'],
    ...['norms', 'economy', 'releases', 'rivals', 'saving'],
  ],
  'src/render': ['common', ['city', 'site', 'office']],
  'src/software': ['photos', 'chat', 'kit', 'screens'],
  'src/ui': ['common', 'project', 'hq'],
  'src/ui/project': ['site-data', 'prep', 'panels', 'games', 'decisions', 'result', 'build'],
};

const foldersIn = (folder: string) =>
  readdirSync(join(root, folder), { withFileTypes: true }).flatMap((entry) => (entry.isDirectory() ? entry.name : []));

/** Every import within `src/`, as two paths from the root. */
const imports = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
  .filter((name) => name.endsWith('.ts'))
  .map((name) => posix.join('src', name.replaceAll('\\', '/')))
  .flatMap((file) =>
    [...readFileSync(join(root, file), 'utf8').matchAll(/\b(?:from|import)\s*\(?\s*'(\.[^']+)'/g)].map(
      ([, target = '']) => [file, posix.join(dirname(file), target)] as const,
    ),
  );

test.each(Object.entries(order))('within %s no folder imports from a later one', (parent, groups) => {
  // Fails as soon as a folder is added, removed or renamed without a change to the table; sorting
  // leaves only the names to compare.
  expect(foldersIn(parent).sort()).toEqual(groups.flat().sort());
  // The path part just below the parent: within 'src/sim', 'src/sim/month/a.ts' gives 'month'.
  // Paths elsewhere give an empty name.
  const folderOf = (path: string) => (path.startsWith(`${parent}/`) ? path.split('/')[parent.split('/').length] : '');
  // Folders of one group share an index. A file lying directly in the parent has no place and gets
  // −1.
  const placeOf = (folder: string | undefined) => groups.findIndex((group) => [group].flat().includes(folder ?? ''));
  const wrong = imports.filter(([file, target]) => {
    const [from, to] = [folderOf(file), folderOf(target)];
    // Equal places count as wrong too, which keeps 'decisions' and 'handover' apart, both at 3
    // within 'src/sim'. Imports inside one folder are let through first, and a file without a
    // place is not held to the order.
    return from !== to && placeOf(from) >= 0 && placeOf(to) >= placeOf(from);
  });
  expect(wrong).toEqual([]);
});

test('the game needs nothing but its own source', () => {
  // Targets are already joined to the importing file's folder, so a path that climbs out with
  // '../' no longer starts with 'src/'.
  expect(imports.filter(([, target]) => !target.startsWith('src/'))).toEqual([]);
});

test('the first page shows the folders in this order', () => {
  const readme = readFileSync(join(root, 'README.md'), 'utf8');
  // Takes the folder names from the README's table rows, in the order in which they stand there.
  expect([...readme.matchAll(/^\| `src\/(\w+)` \|/gm)].map(([, folder]) => folder)).toEqual(order.src);
});
