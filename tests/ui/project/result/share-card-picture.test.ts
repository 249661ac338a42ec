import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { translate } from '../../../../src/i18n/translate.ts';
import { ellipsize, wrapText } from '../../../../src/ui/project/result/share-card-picture.ts';
import { reviewTexts } from '../../../../src/world/releases/review-texts.ts';
import { inBrowser } from '../../../page/browser.ts';

const browser = inBrowser();

/** Every sign is ten pixels wide. */
function typewriter() {
  const lines: string[] = [];
  const ctx = {
    measureText: (text: string) => ({ width: 10 * text.length }),
    fillText: (text: string, x: number, y: number) => lines.push(`${x} ${y} ${text}`),
  } as unknown as CanvasRenderingContext2D;
  return { ctx, lines };
}

test.each([
  ['Juniper Homes', 130, 'Juniper Homes'],
  ['Juniper Homes', 120, 'Juniper Hom…'],
  ['Juniper', 10, 'Jun…'],
  ['ЖК', 10, 'ЖК…'],
  ['Home 🏠🏠🏠', 90, 'Home 🏠…'],
])('%s in %i pixels is %s', (text, width, expected) => {
  expect(ellipsize(typewriter().ctx, text, width)).toBe(expected);
});

test.each<[string, string, number, string[]]>([
  ['a short text stays in one line', 'one two', 2, ['5 50 one two']],
  ['a long one breaks at its blanks', 'one two three four', 3, ['5 50 one two', '5 70 three four']],
  ['the last line says that there is more', 'one two three four five', 2, ['5 50 one two', '5 70 three fou…']],
  ['so does the only one', 'one two three', 1, ['5 50 one two t…']],
  [
    'a word that is too long keeps its line',
    'incomprehensibility is one',
    2,
    ['5 50 incomprehensibility', '5 70 is one'],
  ],
])('%s', (_, text, mostLines, expected) => {
  const { ctx, lines } = typewriter();
  wrapText(ctx, text, 5, 50, 100, 20, mostLines);
  expect(lines).toEqual(expected);
});

/** Opens a page without the game, in which the card can be drawn. */
async function openCard() {
  const page = await browser.open({ isStarted: false });
  await page.evaluate(() => document.fonts.ready);
  return {
    card: await page.load<typeof import('../../../../src/ui/project/result/share-card-picture.ts')>(
      'src/ui/project/result/share-card-picture.ts',
    ),
    language: await page.load<typeof import('../../../../src/i18n/language.ts')>('src/i18n/language.ts'),
  };
}

test('the card has its places: map, profit, stars of the buyers, quote', async () => {
  const { card, language } = await openCard();
  await language.evaluate(({ chooseLanguage }) => chooseLanguage('de'));
  const found = await card.evaluate(({ drawResultCard }) => {
    const bare = { company: 'Juniper Homes', subtitle: '', title: '', big: '+540', bigGood: true, rows: [] };
    const colors = (canvas: HTMLCanvasElement, x: number, y: number, width: number, height: number) => {
      const { data } = canvas.getContext('2d')?.getImageData(x, y, width, height) ?? { data: [] };
      const seen = new Set<string>();
      for (let i = 0; i < data.length; i += 4) {
        seen.add(`#${[0, 1, 2].map((k) => (data[i + k] ?? 0).toString(16).padStart(2, '0')).join('')}`);
      }
      return seen;
    };
    const map = Object.assign(document.createElement('canvas'), { width: 1360, height: 800 });
    const paint = map.getContext('2d');
    if (paint) paint.fillStyle = '#123456';
    paint?.fillRect(0, 0, 1360, 800);
    const full = drawResultCard({
      ...bare,
      cityCanvas: map,
      bigGood: false,
      rows: [
        ['Frist', '████'],
        ['Käufer', '████'],
      ],
      quote: { text: '████', name: 'Anna', stars: 4, tone: 'good' },
    });
    const emptyMap = Object.assign(document.createElement('canvas'), { width: 0 });
    const empty = drawResultCard({ ...bare, cityCanvas: emptyMap });
    return {
      size: [full.width, full.height],
      map: [...colors(full, 0, 0, 620, 630)],
      noMap: [...colors(empty, 0, 0, 620, 630)],
      noQuote: [...colors(empty, 640, 500, 560, 130)],
      loss: colors(full, 668, 220, 480, 60).has('#c0392b'),
      gain: colors(empty, 668, 220, 480, 60).has('#11804a'),
      rows: [310, 350].map((y) => colors(full, 1000, y, 152, 26).has('#946000')),
      quote: colors(full, 652, 518, 500, 80).has('#f4f2ec'),
    };
  });
  expect(found).toEqual({
    size: [1200, 630],
    map: ['#123456'],
    noMap: ['#eef1f3'],
    noQuote: ['#ffffff'],
    loss: true,
    gain: true,
    rows: [false, true],
    quote: true,
  });
});

test('every review fits into the two lines of the quote', async () => {
  const { card } = await openCard();
  // The longest number of months that a house can be late has two digits.
  const said = (['ru', 'en', 'de'] as const).flatMap((language) =>
    inLanguage(language, () => [...new Set(Object.values(reviewTexts).flat())].map((text) => translate(text, [12]))),
  );
  const tooLong = await card.evaluate(async ({ wrapText }, texts) => {
    await Promise.all([...document.fonts].map((font) => font.load()));
    const ctx = document.createElement('canvas').getContext('2d');
    if (!ctx) throw new Error('This browser has no canvas.');
    ctx.font = `italic 500 18px ${getComputedStyle(document.body).fontFamily}`;
    let lines = 0;
    ctx.fillText = () => {
      lines += 1;
    };
    return texts.filter((text) => {
      lines = 0;
      wrapText(ctx, `«${text}»`, 0, 0, 468, 22, 9);
      return lines > 2;
    });
  }, said);
  expect(tooLong).toEqual([]);
});
