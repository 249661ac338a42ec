import { ownRow } from '../../base/lookup.ts';
import { html, type Markup, trustedMarkup } from '../../base/markup.ts';
import { toTenths } from '../../base/numbers.ts';
import { withOwnIds } from '../../base/own-ids.ts';
import { makeRng } from '../../base/random.ts';
import { write } from '../../base/write.ts';
import type { PhotoItem } from '../../world/records/company.ts';
import { DEFECT_KIND } from '../chat/defect-kinds.ts';
import { dayFound, type PhotoFacts, photoSvg } from '../photos/photo.ts';

/** Before the name of a defect, in the place of a photo kind. */
const defectMark = 'd:';
/** For a defect that has no photo of its own, and for a photo of which nobody says what it shows. */
export const anyDefect = 'crack';
const photoWidth = 160;

/** A grey sketch that holds the place until the photo is drawn. */
export function placeholderPhoto(seed: number, kind = 'defect', width = 64, height = width, video = false): Markup {
  const random = makeRng(seed >>> 0 || 1);
  const hasSky = random() < 0.5;
  const base = 150 + Math.floor(random() * 30);
  const grey = (level: number) => `rgb(${level},${level + 4},${level + 8})`;
  const band = (from: number, share: number, fill: string) =>
    `<rect y="${toTenths(from * height)}" width="${width}" height="${toTenths(share * height)}" fill="${fill}"/>`;
  const crack = Array.from(
    { length: 6 },
    (_, i) => `${toTenths(width * (0.12 + 0.15 * i))} ${toTenths(height * (0.32 + 0.36 * random()))}`,
  );
  const bars = [0, 1, 2, 3].map(
    (i) => `M${toTenths(width * (0.18 + 0.2 * i))} ${toTenths(0.18 * height)}v${toTenths(0.5 * height)}`,
  );
  const subject =
    kind === 'site'
      ? `<path d="${bars.join('')}" stroke="#7c8288" stroke-width="${toTenths(width / 24)}"/>`
      : `<path d="M${crack.join('L')}" fill="none" stroke="#4a4e52" stroke-width="${toTenths(Math.max(1.2, width / 40))}"/>`;
  const play =
    video || kind === 'video'
      ? `<circle cx="${width - 10}" cy="10" r="7" fill="#000a"/><path d="M${width - 12.5} 6.5v7l6-3.5z" fill="#fff"/>`
      : '';
  return trustedMarkup(
    `<svg viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice" aria-hidden="true">` +
      band(0, 1, hasSky ? '#9fb6c8' : grey(base)) +
      band(hasSky ? 0.45 : 0, hasSky ? 0.55 : 0.64, grey(base - 20)) +
      band(0.72, 0.28, grey(base - 45)) +
      `${subject}${play}</svg>`,
  );
}

/** `data-drawing` tells a redraw whether the photo that stands there is still the right one. */
function tile(photo: PhotoFacts & { seed: number; kind: string; video?: boolean }, style: string, sketch: Markup) {
  const { seed, kind, video, month, day, isMended } = photo;
  return html`<div class="phph" ${style && html`style="${style}"`} data-seed="${seed}" data-kind="${kind}" data-video="${video && 1}" data-month="${month}" data-day="${day}" data-mended="${isMended && 1}" data-drawing="${seed} ${kind} ${video && 1} ${day}.${month} ${isMended && 1}">${sketch}</div>`;
}

/** So many days after its defect a repair is photographed. */
const repairDays = 2;

/** The photo of a remark as it stands now, in pixels; `month` of the year is when the remark was made. */
export function defectTile(
  item: Partial<Pick<PhotoItem, 'seed' | 'd' | 'video' | 'st'>>,
  width: number,
  height: number,
  month?: number,
): Markup {
  const { seed = 0, d = '', video = false, st } = item;
  const style = `width:${width}px;aspect-ratio:${width}/${height}`;
  const isMended = st === 'done';
  const day = month && dayFound(seed) + (isMended ? repairDays : 0);
  return tile(
    { seed, kind: defectMark + d, video, month, day, isMended },
    style,
    placeholderPhoto(seed, 'defect', width, height, video),
  );
}

/** The photo of a message, as wide as the style sheet makes it. */
export const photoTile = (seed: number, kind: string, facts: PhotoFacts = {}): Markup =>
  tile({ ...facts, seed, kind }, '', placeholderPhoto(seed, kind, 150, 96));

const photoKind = (kind: string) =>
  kind.startsWith(defectMark) ? (ownRow(DEFECT_KIND, kind.slice(defectMark.length)) ?? anyDefect) : kind;

/** Which photo stands where. */
const drawnPhotos = new WeakMap<Element, string>();

/** Draws the photos whose places still hold a sketch. */
export function fillSitePhotos(host: Element): void {
  for (const place of host.querySelectorAll<HTMLElement>('.phph[data-seed]')) {
    const { seed, kind = '', video, month, day, mended, drawing = '' } = place.dataset;
    if (drawnPhotos.get(place) === drawing) continue;
    drawnPhotos.set(place, drawing);
    const svg = photoSvg(Number(seed), photoKind(kind), photoWidth, {
      month: month ? Number(month) : undefined,
      day: day ? Number(day) : undefined,
      isMended: mended === '1',
    });
    const photo = trustedMarkup(withOwnIds(svg));
    write(place, html`${photo}${video && html`<span class="phvid">▶</span>`}`);
  }
}
