/*
 * Runs renew in a real browser page, because element identity, keyboard focus and mutation records
 * need a live document. The first test compares a list before and after thousands of random
 * changes; the second counts what is inserted when keys repeat. In both, the modules are loaded
 * into the page first and then handed to the function that runs there.
 */
import { expect, test } from 'vitest';
import { inBrowser } from '../page/browser.ts';

const browser = inBrowser();

test('whatever order a list takes, its entries stay the same elements and the keyboard keeps its place', async () => {
  const page = await browser.open({ isStarted: false });
  const modules = {
    renewing: await page.load<typeof import('../../src/base/renew.ts')>('src/base/renew.ts'),
    marking: await page.load<typeof import('../../src/base/markup.ts')>('src/base/markup.ts'),
    chance: await page.load<typeof import('../../src/base/random.ts')>('src/base/random.ts'),
  };
  // This function runs inside the page and cannot see the test's variables, so renew, html and the
  // generator arrive as its argument.
  const faults = await page.evaluate(({ renewing: { renew }, marking: { html }, chance: { makeRng, shuffle } }) => {
    // A fixed seed makes every run go through the same rounds, so a reported fault can be
    // repeated.
    const rng = makeRng(11);
    const list = document.body.appendChild(document.createElement('ol'));
    // Keeps each letter with a chance of 0.8 and shuffles the rest, so two draws differ both in
    // entries and in order.
    const some = () =>
      shuffle(
        [...'abcdefg'].filter(() => rng() < 0.8),
        rng,
      );
    const show = (keys: string[]) =>
      renew(list, html`${keys.map((key) => html`<li data-key="${key}"><button type="button">${key}</button></li> `)}`);
    const entries = () => new Map([...list.children].map((entry) => [entry.getAttribute('data-key'), entry]));
    const found: string[] = [];
    for (let round = 0; round < 2000; round++) {
      const [before, after] = [some(), some()];
      show(before);
      // Must be taken before the second show, which changes the list; the map holds the elements
      // themselves, not copies.
      const old = entries();
      // An empty list has no entry to focus; the empty key then matches nothing and the focus
      // check passes.
      const focused = before[Math.floor(rng() * before.length)] ?? '';
      old.get(focused)?.querySelector('button')?.focus();
      show(after);
      const now = entries();
      // The spaces between entries are dropped before comparing; the count of distinct keys also
      // catches an entry too many or too few.
      const isInOrder = list.textContent?.replaceAll(' ', '') === after.join('') && now.size === after.length;
      // Only entries present both before and after have to be the same element; new ones cannot
      // be.
      const isSame = after.every((key) => !old.has(key) || old.get(key) === now.get(key));
      const keepsPlace = !after.includes(focused) || document.activeElement?.textContent === focused;
      if (!isInOrder || !isSame || !keepsPlace) found.push(`${before.join('')} → ${after.join('')}, at ${focused}`);
    }
    return found;
  }, modules);
  expect(faults).toEqual([]);
});

test('where a list says the same twice, nothing below its lost top is moved', async () => {
  const page = await browser.open({ isStarted: false });
  const modules = {
    renewing: await page.load<typeof import('../../src/base/renew.ts')>('src/base/renew.ts'),
    marking: await page.load<typeof import('../../src/base/markup.ts')>('src/base/markup.ts'),
  };
  const inserted = await page.evaluate(({ renewing: { renew }, marking: { html } }) => {
    const list = document.body.appendChild(document.createElement('ol'));
    const show = (keys: string) =>
      renew(list, html`${[...keys].map((key) => html`<li data-key="${key}">${key}</li>`)}`);
    // Losing the first 'n' and gaining 'd' turns this into the next list. Pairing equal keys from
    // the top would match the lost 'n' with a later one and move entries needlessly.
    show('nanbnc');
    const observer = new MutationObserver(() => {});
    // Watching starts after the first show, so its insertions are not counted.
    observer.observe(list, { childList: true });
    show('anbncd');
    // takeRecords hands over the pending records at once, without waiting for the callback. A
    // moved element is also listed among the added nodes, so a result of 'd' alone means that
    // nothing was moved.
    return observer.takeRecords().flatMap(({ addedNodes }) => [...addedNodes].map(({ textContent }) => textContent));
  }, modules);
  expect(inserted).toEqual(['d']);
});
