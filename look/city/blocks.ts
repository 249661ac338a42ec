import { blockPainters } from '../../src/render/city/painters/dispatch.ts';
import { paintLandmark } from '../../src/render/city/painters/landmarks/square.ts';
import { cityStyles } from '../../src/render/common/city-styles.ts';
import type { Region } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { blockSheet, type Subject, variantSheet } from './sheet.ts';

const regions = Object.entries(cityStyles) as [Region, (typeof cityStyles)[Region]][];

/** Where a kind of housing is at home. */
const homeOf = (kind: string) => regions.find(([, { arch }]) => arch?.some((entry) => entry === kind))?.[0];

/** Every kind of block that has a painter of its own, and the landmark of every region. */
const blocks: Record<string, Subject> = Object.fromEntries([
  ...Object.entries(blockPainters)
    .filter(([kind]) => kind !== 'landmark')
    .map(([kind, paint]) => {
      const region = homeOf(kind);
      return [kind, region ? { paint, region } : { paint }];
    }),
  ...regions.map(([region, { landmark }]) => [`landmark ${landmark}`, { paint: paintLandmark, region }]),
]);

export default (host: HTMLElement, look: Look) => blockSheet(host, look, blocks);

/** The same in every light, season and size. */
export const variants = (host: HTMLElement, look: Look) => variantSheet(host, look, blocks);
