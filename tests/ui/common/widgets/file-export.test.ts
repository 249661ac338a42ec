import { expect, test } from 'vitest';
import { inBrowser } from '../../../page/browser.ts';

const browser = inBrowser();

/** A page whose clock stands still, and a list of the files that it downloads. */
async function openExport() {
  const page = await browser.open({ isStarted: false });
  await page.clock.install({ time: 0 });
  await page.clock.pauseAt(60_000);
  const downloads = await page.evaluateHandle(() => {
    const downloads: string[] = [];
    const types = new Map<string, string>();
    const { createObjectURL } = URL;
    URL.createObjectURL = (blob: Blob) => {
      const address = createObjectURL(blob);
      types.set(address, blob.type);
      return address;
    };
    HTMLAnchorElement.prototype.click = function () {
      downloads.push(`${this.download} ${types.get(this.href)}`);
    };
    return downloads;
  });
  const files = await page.load<typeof import('../../../../src/ui/common/widgets/file-export.ts')>(
    'src/ui/common/widgets/file-export.ts',
  );
  return { page, files, downloads };
}

test('without a save service the file is downloaded at once, as what it is', async () => {
  const { files, downloads } = await openExport();
  const answers = await files.evaluate(async ({ exportToFile, canvasToPng }) => [
    await exportToFile('career.json', '{}'),
    await exportToFile('notes', 'text'),
    await exportToFile('card.png', await canvasToPng(document.createElement('canvas'))),
  ]);
  expect(answers).toEqual(['saved', 'saved', 'saved']);
  expect(await downloads.jsonValue()).toEqual([
    'career.json application/json',
    'notes application/octet-stream',
    'card.png image/png',
  ]);
});

test('a save service takes the file as it is; only where it can not be used the page downloads', async () => {
  const { page, files, downloads } = await openExport();
  const answers = await page.evaluate(
    async ({ files, downloads }) => {
      let code = '';
      const taken = new Set<string>();
      window.morvanePlatform = {
        request: async () => ({
          async save(file) {
            taken.add(JSON.stringify(file));
            if (code) throw Object.assign(new Error(code), { code });
          },
        }),
      };
      const answers: string[] = [];
      for (code of ['', 'declined', 'not_granted', 'unavailable', 'disk_full']) {
        const status = await files.exportToFile('career.json', '{}');
        answers.push(`${code} → ${status}, ${downloads.splice(0).length} downloaded`);
      }
      return [...taken, ...answers];
    },
    { files, downloads },
  );
  expect(answers).toEqual([
    '{"filename":"career.json","data":"{}"}',
    ' → saved, 0 downloaded',
    'declined → declined, 0 downloaded',
    'not_granted → saved, 1 downloaded',
    'unavailable → saved, 1 downloaded',
    'disk_full → failed, 0 downloaded',
  ]);
});

test('a save service that never answers is waited for 1.5 seconds', async () => {
  const { page, files, downloads } = await openExport();
  await page.evaluate(
    ({ files }) => {
      window.morvanePlatform = { request: () => new Promise(() => {}) };
      void files.exportToFile('career.json', '{}');
    },
    { files },
  );
  await page.clock.runFor(1400);
  expect(await downloads.jsonValue()).toEqual([]);
  await page.clock.runFor(200);
  expect(await downloads.jsonValue()).toEqual(['career.json application/json']);
});

test('a host that takes files gets the bytes, and nobody else does', async () => {
  const { page, files, downloads } = await openExport();
  const result = await page.evaluate(
    async ({ files }) => {
      const taken: string[] = [];
      const answers = [];
      for (const answer of [() => true, () => false, () => Promise.reject(new Error('gone'))]) {
        window.morvaneHost = {
          exportFile(name, content) {
            taken.push(`${name} ${new TextDecoder().decode(Uint8Array.from(atob(content), (c) => c.charCodeAt(0)))}`);
            return answer();
          },
        };
        answers.push(await files.exportToFile('город.json', '"Ŧ"'));
      }
      return { taken: taken[0], answers };
    },
    { files },
  );
  expect(result).toEqual({ taken: 'город.json "Ŧ"', answers: ['saved', 'failed', 'failed'] });
  expect(await downloads.jsonValue()).toEqual([]);
});
