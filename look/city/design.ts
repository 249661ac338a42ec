/*
 * Shows the thumbnails of building designs in titled rows, one row for each group of options. The
 * row table is built once from the option lists, so a new style, shape, crown or balcony gets its
 * cards without a change here. `draw` picks rows by title, and `card` renders each design in the
 * theme of the look.
 */
import { html, trustedMarkup } from '../../src/base/markup.ts';
import { write } from '../../src/base/write.ts';
import { type Design, designThumbnail } from '../../src/render/city/design/thumbnail.ts';
import { facadeStyles } from '../../src/render/common/facades.ts';
import { balconyOptions, crownOptions, facadeOptions, shapeOptions } from '../../src/sim/project/design-options.ts';
import type { Look } from '../sheets.ts';

/** As the cards of the preparation show it. */
const card = (name: string, design: Design, dark: boolean) => html`
  <figure style="margin:0;padding:10px 12px;background:var(--panel)">
    ${trustedMarkup(designThumbnail({ w: 104, dark, ...design }))}
    <figcaption class="label">${name}</figcaption>
  </figure>`;

/**
 * Each design names only the options that its row is about. Titles are keys: a later row with the
 * same title would replace an earlier one.
 */
const rows: Record<string, [name: string, design: Design][]> = {
  facades: Object.keys(facadeOptions).map((style) => [style, { style }]),
  'shapes and crowns': [
    ...Object.keys(shapeOptions).map((arch) => [arch, { arch }] as [string, Design]),
    ...Object.keys(crownOptions).map((crown) => [crown, { crown }] as [string, Design]),
  ],
  ...Object.fromEntries(
    ['duo', 'brick', 'stone', 'glass'].map((style) => [
      `balconies on ${style}`,
      Object.keys(balconyOptions).map((balc) => [balc, { style, balc }] as [string, Design]),
    ]),
  ),
  floors: [4, 5, 7, 9, 12, 16, 25].map((floors) => [`${floors} floors`, { floors }]),
  ...Object.fromEntries(
    Object.keys(facadeStyles).map((style) => [
      `${style} in every shape`,
      Object.keys(shapeOptions).map((arch) => [arch, { style, arch, crown: 'crown' }] as [string, Design]),
    ]),
  ),
};

/** The small pictures on the option cards, as large as the player sees them. */
export default function draw(host: HTMLElement, { theme, only }: Look) {
  // The filter looks at row titles and not at card names: `brick` keeps 'balconies on brick' with
  // all its cards, and an empty filter keeps every row.
  const shown = Object.entries(rows).filter(([title]) => title.includes(only));
  const rowStyle = 'display:flex;flex-wrap:wrap;gap:8px;padding:0 12px 12px';
  write(
    host,
    html`${shown.map(
      ([title, cards]) => html`<p class="label" style="margin:12px">${title}</p>
        <div style="${rowStyle}">${cards.map(([name, design]) => card(name, design, theme === 'dark'))}</div>`,
    )}`,
  );
}
