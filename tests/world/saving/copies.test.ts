import { expect, test } from 'vitest';
import type { World } from '../../../src/world/records/world.ts';
import { inBrowser } from '../../page/browser.ts';
import { savesOf } from './careers.ts';

const browser = inBrowser();

const [save = ''] = savesOf(3, [40]);
const company = (month: number, seed = 3) => save.replace('"seed":3,', `"seed":${seed},`).replace(':40,', `:${month},`);
const saved = (at: number, text: string) => text.replace('{', `{"saved":${at},`);
const cut = save.slice(0, 900);

interface Left {
  /** What the quick storage has; its mark is the time of careers that don't tell their own. */
  quick?: string;
  mark?: number;
  /** What the disk has: a text, and its time. */
  disk?: string;
  at?: number;
  /** Companies that stand among the former ones: seed and month. */
  formers?: [number, number][];
}

/** Seed and month. */
type Short = string | undefined;

/** Every pair of copies that a kill, a full disk or an earlier version of the game may leave, and what becomes of it. */
const cases: readonly [why: string, left: Left, plays: Short, formers: string[]][] = [
  ['nothing is there', {}, undefined, []],
  [
    'killed before the quick storage was written',
    { quick: saved(5, company(40)), disk: company(52), at: 9 },
    '3/52',
    [],
  ],
  ['killed before the disk was written', { quick: saved(9, company(52)), disk: company(40), at: 5 }, '3/52', []],
  ['the quick storage is gone', { disk: company(52), at: 9 }, '3/52', []],
  ['the disk is new', { quick: saved(9, company(52)) }, '3/52', []],
  [
    'gone back to an older file, then killed',
    { quick: saved(5, company(60)), disk: company(21), at: 9, formers: [[3, 60]] },
    '3/21',
    ['3/60'],
  ],
  [
    'gone back to an older file while the disk was full',
    { quick: saved(9, company(21)), disk: company(60), at: 5 },
    '3/21',
    ['3/60'],
  ],
  ['started over, then killed', { quick: saved(5, company(60)), at: 9, formers: [[3, 61]] }, undefined, ['3/61']],
  ['started over while the disk was full', { mark: 9, disk: company(60), at: 5 }, undefined, ['3/60']],
  [
    'another company of the same name is among the former ones',
    { quick: saved(5, company(20)), disk: company(5, 4), at: 9, formers: [[5, 60]] },
    '4/5',
    ['5/60', '3/20'],
  ],
  ['the quick copy is damaged', { quick: saved(9, cut), disk: company(40), at: 5 }, '3/40', []],
  ['the copy on the disk is damaged', { quick: saved(5, company(40)), disk: cut, at: 9 }, '3/40', []],
  ['the clock has fallen back', { quick: saved(8e12, company(40)), disk: company(52), at: 9e12 }, '3/52', []],
  ['an earlier version was killed', { quick: company(40), mark: 5, disk: company(52), at: 9 }, '3/52', []],
  [
    'an earlier version was killed between career and mark',
    { quick: company(41), mark: 5, disk: save, at: 5 },
    '3/41',
    [],
  ],
  ['an earlier version has played on', { quick: saved(5, company(52)), mark: 9, disk: save, at: 5 }, '3/52', []],
];

test.each(cases)('%s: the last career goes on, and nothing else is lost', async (_, left, plays, formers) => {
  const page = await browser.open({ isStarted: false, complaint: 'load failed' });
  await page.evaluate(
    async ({ quick, mark, disk, at, formers = [], save }) => {
      if (quick) localStorage.setItem('morvane.career', quick);
      if (mark) localStorage.setItem('morvane.career.mark', String(mark));
      const request = indexedDB.open('morvane');
      request.onupgradeneeded = () => {
        for (const name of ['career', 'former']) request.result.createObjectStore(name);
      };
      await new Promise((resolve) => {
        request.onsuccess = resolve;
      });
      const stores = request.result.transaction(['career', 'former'], 'readwrite');
      if (disk) stores.objectStore('career').put(disk, 'text');
      if (at) stores.objectStore('career').put(at, 'mark');
      for (const [seed, month] of formers) stores.objectStore('former').put(save, [1, 'My Home', month, 9, seed]);
      await new Promise((resolve) => {
        stores.oncomplete = resolve;
      });
      request.result.close();
    },
    { ...left, save },
  );
  const saving = await page.load<typeof import('../../../src/world/saving/storage.ts')>('src/world/saving/storage.ts');
  const others = await page.load<typeof import('../../../src/world/saving/former-careers.ts')>(
    'src/world/saving/former-careers.ts',
  );
  const copies = await page.load<typeof import('../../../src/world/saving/copies.ts')>('src/world/saving/copies.ts');
  const found = await page.evaluate(
    async ({ saving, others, copies }) => {
      const short = ({ seed, month }: { seed?: number; month: number }) => `${seed}/${month}`;
      const loaded = saving.loadCareer();
      const later = await saving.findLastCareer();
      const career = later ? later.career : loaded;
      await others.findFormerCareers();
      const formers = others.formerCareers().map(short);
      // The next save finds its way, whatever there was.
      const isSaved = !career || (saving.saveCareer(career) && (await saving.careerKept()));
      const [quick, disk] = [copies.quickCopy(), await copies.diskCopy()];
      return { plays: career && short(career), formers, isSaved, isHealed: disk.text === quick.text };
    },
    { saving, others, copies },
  );
  expect(found).toEqual({ plays, formers, isSaved: true, isHealed: true });
});

test.each([
  ['another one', company(5, 4), 5],
  ['a later state of the same', company(90), 90],
])('a company that makes way for %s stays on the disk until the former ones have room', async (_, text, month) => {
  const page = await browser.open({ isStarted: false, complaint: 'save failed' });
  const saving = await page.load<typeof import('../../../src/world/saving/storage.ts')>('src/world/saving/storage.ts');
  const others = await page.load<typeof import('../../../src/world/saving/former-careers.ts')>(
    'src/world/saving/former-careers.ts',
  );
  const copies = await page.load<typeof import('../../../src/world/saving/copies.ts')>('src/world/saving/copies.ts');
  const found = await page.evaluate(
    async ({ saving, others, copies, texts }) => {
      const [old, next] = texts.map(saving.importCareer) as [World, World];
      const { put } = IDBObjectStore.prototype;
      const fill = () => {
        IDBObjectStore.prototype.put = function (...entry) {
          const request = put.apply(this, entry);
          if (this.name === 'former') this.transaction.abort();
          return request;
        };
      };
      const onDisk = async () => saving.importCareer((await copies.diskCopy()).text ?? '').month;
      const save = async () => {
        saving.saveCareer(next);
        return [await saving.careerKept(), await onDisk(), others.formerCareers().map(({ month }) => month)];
      };
      saving.saveCareer(old);
      fill();
      const isReplaced = await saving.replaceCareer(old);
      const isWorking = saving.isStorageWorking();
      copies.keepLeavingCompany();
      saving.deleteCareer();
      const full = await save();
      IDBObjectStore.prototype.put = put;
      return { isReplaced, isWorking, full, roomy: await save() };
    },
    { saving, others, copies, texts: [company(60), text] },
  );
  expect(found).toEqual({ isReplaced: false, isWorking: false, full: [false, 60, []], roomy: [true, month, [60]] });
});
