import { pickByLanguage } from '../../../i18n/language.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Review } from '../../../world/records/news.ts';
import { starString } from '../../common/widgets/people.ts';

/** All texts are in the player's language. */
export interface ResultCard {
  /** With the house in its middle. */
  cityCanvas?: HTMLCanvasElement | null;
  company: string;
  subtitle: string;
  /** Score or place. */
  title: string;
  /** The profit with its sign. */
  big: string;
  bigGood: boolean;
  rows: readonly (readonly [label: string, value: string])[];
  quote?: Review;
}

type Ctx = CanvasRenderingContext2D;

/** The text, or as much of it as fits with "…" behind it. Three letters stay in any case. */
export function ellipsize(ctx: Ctx, text: string, width: number): string {
  if (ctx.measureText(text).width <= width) return text;
  // By signs, not by code units: half an emoji would be a box.
  const signs = [...text];
  const cut = () => `${signs.join('')}…`;
  while (signs.length > 3 && ctx.measureText(cut()).width > width) signs.pop();
  return cut();
}

/** Breaks a text at its blanks into lines, the first one at `y`. The last line ends in "…" when there is more to say. */
export function wrapText(
  ctx: Ctx,
  text: string,
  x: number,
  y: number,
  width: number,
  lineHeight: number,
  mostLines: number,
): void {
  let line = '';
  let drawn = 0;
  const draw = (words: string) => {
    ctx.fillText(words, x, y + drawn * lineHeight);
    drawn += 1;
  };
  for (const word of text.split(' ')) {
    const longer = line ? `${line} ${word}` : word;
    if (!line || ctx.measureText(longer).width <= width) {
      line = longer;
      continue;
    }
    draw(drawn === mostLines - 1 ? ellipsize(ctx, longer, width) : line);
    if (drawn === mostLines) return;
    line = word;
  }
  if (drawn < mostLines) draw(line);
}

// The card is a bill on white paper, whatever the theme of the page.
const ink = '#1b2329';
const greyInk = '#5d6a73';

const cardWidth = 1200;
export const cardHeight = 630;
export const mapWidth = 620;
const [left, right] = [668, 1152];
const textWidth = 480;

/** Covers the left half; the middle of the map, where the house is, stays in the middle. */
function drawMap(ctx: Ctx, map: HTMLCanvasElement): void {
  const scale = Math.max(mapWidth / map.width, cardHeight / map.height);
  const [width, height] = [map.width * scale, map.height * scale];
  ctx.save();
  ctx.beginPath();
  ctx.rect(0, 0, mapWidth, cardHeight);
  ctx.clip();
  ctx.imageSmoothingQuality = 'high';
  ctx.drawImage(map, (mapWidth - width) / 2, (cardHeight - height) / 2, width, height);
  ctx.restore();
}

/** Chinese and Japanese have no blanks to break a line at: after a sign between two phrases there is room for one. */
const withBreaks = (text: string) => text.replace(/([，、。：])(?!$)/g, '$1 ');

const inQuotes = (text: string) =>
  pickByLanguage({ ru: `«${text}»`, en: `"${text}"`, zh: `“${text}”`, de: `„${text}“`, ja: `「${text}」` });

/** Paints the picture that a player shows to friends. A canvas waits for no font: `document.fonts.ready` comes first. */
export function drawResultCard(card: ResultCard): HTMLCanvasElement {
  const canvas = Object.assign(document.createElement('canvas'), { width: cardWidth, height: cardHeight });
  const ctx = canvas.getContext('2d');
  if (!ctx) throw new Error('The browser gives no canvas for the result card.');
  const family = getComputedStyle(document.body).fontFamily;
  const use = (color: string, font: string) => {
    ctx.fillStyle = color;
    ctx.font = `${font} ${family}`;
  };
  const { cityCanvas, company, subtitle, title, big, bigGood, rows, quote } = card;

  ctx.fillStyle = '#eef1f3';
  ctx.fillRect(0, 0, cardWidth, cardHeight);
  if (cityCanvas?.width && cityCanvas.height) drawMap(ctx, cityCanvas);
  ctx.fillStyle = '#ffffff';
  ctx.fillRect(mapWidth, 0, cardWidth - mapWidth, cardHeight);
  ctx.fillStyle = '#e0601b';
  ctx.fillRect(mapWidth, 0, 8, cardHeight);

  use(greyInk, '500 17px');
  ctx.fillText(translate('Morvane · готовый дом'), left, 64);
  use(ink, '600 36px');
  ctx.fillText(ellipsize(ctx, company, textWidth), left, 112);
  use(greyInk, '400 19px');
  ctx.fillText(ellipsize(ctx, subtitle, textWidth), left, 144);
  use(ink, '600 22px');
  ctx.fillText(ellipsize(ctx, title, textWidth), left, 200);

  const bigColor = bigGood ? '#11804a' : '#c0392b';
  use(bigColor, '600 58px');
  const tooWide = ctx.measureText(big).width / (right - left);
  if (tooWide > 1) use(bigColor, `600 ${Math.floor(58 / tooWide)}px`);
  ctx.fillText(big, left, 272);

  rows.forEach(([label, value], i) => {
    const y = 330 + 40 * i;
    use(greyInk, '400 20px');
    ctx.fillText(label, left, y);
    const room = 460 - ctx.measureText(label).width;
    use(label === translate('Дольщики') ? '#946000' : ink, '600 20px');
    ctx.textAlign = 'right';
    // The names of seven products need lines of their own: below the last row there is room for three.
    if (ctx.measureText(value).width > room) use(ink, '600 15px');
    wrapText(ctx, withBreaks(value), right, y, room, 20, 3);
    ctx.textAlign = 'left';
  });

  if (quote) {
    ctx.fillStyle = '#f4f2ec';
    ctx.fillRect(652, 518, 500, 80);
    use(ink, 'italic 500 18px');
    wrapText(ctx, inQuotes(withBreaks(quote.text)), left, 548, 468, 22, 2);
    use(greyInk, '500 15px');
    ctx.fillText(`${quote.name} · ${starString(quote.stars)}`, left, 592);
  }
  return canvas;
}
