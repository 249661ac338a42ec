import { html } from '../../src/base/markup.ts';
import { write } from '../../src/base/write.ts';
import { translate } from '../../src/i18n/translate.ts';
import { fillSitePhotos, photoTile } from '../../src/software/kit/photo-tiles.ts';
import { PHOTO_KINDS } from '../../src/software/photos/kinds.ts';
import type { Look } from '../sheets.ts';

/** How many photos of a subject in which width: of all subjects, and of the few that are asked for. */
const overview = { 160: 5 };
const closely = { 40: 10, 160: 10, 420: 4 };
const fewSubjects = 3;

const photos = (id: string, count: number) => Array.from({ length: count }, (_, i) => photoTile(4711 + 137 * i, id));

/** Every subject, by several times of day: `--only "crack leak"` shows two of them small, as usual and large. */
export default function draw(host: HTMLElement, look: Look): void {
  const words = look.only.split(' ');
  const asked = PHOTO_KINDS.filter(({ id }) => words.some((word) => id.includes(word)));
  const sizes = asked.length > fewSubjects ? overview : closely;
  host.style.cssText = 'display:flex;flex-wrap:wrap;gap:12px 20px;padding:16px';
  write(
    host,
    html`${asked.map(
      ({ id, stage, caption }) =>
        html`<figure style="margin:0"><figcaption class="label">${id} · ${translate(caption)}${stage && ` · ${translate(stage)}`}</figcaption>${Object.entries(
          sizes,
        ).map(
          ([width, count]) =>
            html`<div style="display:flex;flex-wrap:wrap;gap:6px;margin-bottom:6px" data-width="${width}">${photos(id, count)}</div>`,
        )}</figure>`,
    )}`,
  );
  for (const place of host.querySelectorAll<HTMLElement>('.phph')) {
    place.style.cssText = `width:${place.parentElement?.dataset.width}px;aspect-ratio:4/3`;
  }
  fillSitePhotos(host);
}
