import { ownRow } from '../../base/lookup.ts';
import { sum, toTenths } from '../../base/numbers.ts';
import { makeRng, type Rng } from '../../base/random.ts';
import { PHOTO_KINDS, photoDrawings } from './kinds.ts';
import { SKY_BY_TIME } from './palettes.ts';
import type { PhotoRecord } from './shapes.ts';

/** Their letters would stand reversed. */
const noMirrorKinds = new Set(['docs_stack']);

const mostSeeds = 2 ** 32;

/** Two photos of one number and two kinds have nothing in common. */
function photoSeed(number: number, kind: string): number {
  const letters = sum([...kind].map((letter) => letter.charCodeAt(0)));
  return (31 * number + 7919 * kind.length + letters) % mostSeeds;
}

/** Night comes only from a drawing. */
function timeOfDay(draw: number): PhotoRecord['tod'] {
  if (draw < 0.45) return 0;
  if (draw < 0.65) return 3;
  if (draw < 0.8) return 1;
  return draw < 0.95 ? 2 : 0;
}

const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** The day of the month on which something was found: the rest of the month is left for its repair. */
export const dayFound = (seed: number): number => 1 + ((seed >>> 0) % 14);

export interface PhotoFacts {
  /** The month (1 to 12) and the day that stand on the photo. Nobody may know them. */
  month?: number | undefined;
  day?: number | undefined;
  /** It was taken after the repair of what it shows. */
  isMended?: boolean | undefined;
}

/** When the photo was taken, as the camera writes it. Every hour is drawn, though one counts; so is a known date. */
function dateStamp(r: Rng, tod: PhotoRecord['tod'], known: PhotoFacts): string {
  const byDay = 10 + Math.floor(7 * r());
  const overcast = 9 + Math.floor(8 * r());
  const hour = [byDay, 7, 18, overcast, 22][tod];
  const [day, month, minute] = [1 + Math.floor(28 * r()), 1 + Math.floor(12 * r()), Math.floor(60 * r())];
  return `${twoDigits(known.day ?? day)}.${twoDigits(known.month ?? month)} ${hour}:${twoDigits(minute)}`;
}

const stampStyle =
  'text-anchor="end" font-family="ui-monospace, monospace" font-size="4.8" fill="#ffd9a0" stroke="#000" stroke-opacity=".45" stroke-width=".8" paint-order="stroke"';

/**
 * A photo from the site: the same number and kind give the same picture, however wide it is.
 * A kind that has no drawing gives way to one that follows from the number.
 */
export function photoSvg(number: number, kind: string, width = 120, facts: PhotoFacts = {}): string {
  const n = number >>> 0;
  const key = ownRow(photoDrawings, kind) ? kind : (PHOTO_KINDS[n % PHOTO_KINDS.length]?.id as string);
  const r = makeRng(photoSeed(n, key));
  const position = PHOTO_KINDS.findIndex(({ id }) => id === key);
  const photo: PhotoRecord = { r, tod: timeOfDay(r()), defs: '', id: `sc${n}_${position}`, bad: !facts.isMended };

  // A window of the scene, up to a sixth smaller than the whole. Offsets are drawn even where there is no room for one.
  const zoom = toTenths(1 + 0.18 * r());
  const isMirrored = !noMirrorKinds.has(key) && r() < 0.5;
  const left = -r() * (zoom - 1) * 120 + (isMirrored ? 120 * zoom : 0);
  const top = -r() * (zoom - 1) * 90;
  const scene = photoDrawings[key]?.(photo);

  const { tint } = SKY_BY_TIME[photo.tod];
  const veil = tint && `<rect width="120" height="90" fill="${tint}" opacity="${photo.tod === 4 ? 0.3 : 0.14}"/>`;
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${toTenths(0.75 * width)}" viewBox="0 0 120 90" aria-hidden="true">` +
    (photo.defs && `<defs>${photo.defs}</defs>`) +
    `<g transform="translate(${toTenths(left)} ${toTenths(top)}) scale(${isMirrored ? -zoom : zoom} ${zoom})">${scene}</g>` +
    `${veil}<text x="117" y="81" ${stampStyle}>${dateStamp(r, photo.tod, facts)}</text></svg>`
  );
}
