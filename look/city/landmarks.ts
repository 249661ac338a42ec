import type { BlockPainter } from '../../src/render/city/kit/blocks.ts';
import { specialPlaces } from '../../src/render/city/layout/special-places.ts';
import { farmlandPainters } from '../../src/render/city/painters/landmarks/farmland.ts';
import { industryPainters } from '../../src/render/city/painters/landmarks/industry.ts';
import { sightPainters } from '../../src/render/city/painters/landmarks/sights.ts';
import { paintLandmark } from '../../src/render/city/painters/landmarks/square.ts';
import { cityStyles } from '../../src/render/common/city-styles.ts';
import { cityTable } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { blockSheet, type Subject, variantSheet } from './sheet.ts';

/** The region of the first city that has such a sight. */
const homeOf = (kind: string) =>
  cityTable.find(({ id }) => specialPlaces[id].some((place) => place === kind))?.style ?? 'ru';

const sights: Record<string, BlockPainter> = { ...sightPainters, ...industryPainters, ...farmlandPainters };

const subjects: Record<string, Subject> = Object.fromEntries([
  ...Object.entries(cityStyles).map(([region, { landmark }]) => [landmark, { paint: paintLandmark, region }]),
  ...Object.entries(sights).map(([kind, paint]) => [kind, { paint, region: homeOf(kind) }]),
]);

/** Each where it is at home; with `--only` also in the other light, in every season and size. */
export default (host: HTMLElement, look: Look) => (look.only ? variantSheet : blockSheet)(host, look, subjects);
