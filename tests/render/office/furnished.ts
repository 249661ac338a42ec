/*
 * Supplies office tests with layouts. One generator runs through the sets of facilities that an
 * office level has slots for; the other function plans an office and then fills in its windows,
 * wall props and floor props, in that order, all on the same layout object.
 */
import { levels, sampleSizes } from '../../../look/office/sample-offices.ts';
import type { Level, OfficeLayout, Span } from '../../../src/render/office/kit/records.ts';
import { planOfficeLayout } from '../../../src/render/office/plan/layout.ts';
import { placeFloorProps, placeWallProps } from '../../../src/render/office/plan/placement.ts';
import { planWindows } from '../../../src/render/office/room/back-wall.ts';
import { officeFacilities, officeLevels } from '../../../src/world/tables/office.ts';

const facilityKeys = Object.keys(officeFacilities);

/** Every set of facilities that fits into an office, all of them at this stage. */
export function* allOffices(stage: number): Generator<[Level, Record<string, number>]> {
  for (const lvl of levels) {
    // Levels count from 1, the table from 0.
    const slots = officeLevels[lvl - 1]?.slots ?? 0;
    for (let set = 0; set < 2 ** facilityKeys.length; set++) {
      // The bits of `set` choose the facilities: 5 is 1 + 4 and takes the first and the third.
      // Zero is the office without any.
      const kinds = facilityKeys.filter((_, i) => set & (2 ** i));
      if (kinds.length <= slots) yield [lvl, Object.fromEntries(kinds.map((kind) => [kind, stage]))];
    }
  }
}

/** An office in which everything has its place, as the view plans it. */
export function furnish(
  officeLvl: Level,
  items: Record<string, number> = {},
  [W, H]: readonly [width: number, height: number] = sampleSizes.hq,
): OfficeLayout {
  const layout = Object.assign(planOfficeLayout({ officeLvl, items }, W, H), { items });
  // Windows come before the wall props, which are handed the windows as spans, widened by 20 on
  // either side.
  layout.wins = planWindows(layout);
  placeWallProps(
    layout,
    layout.wins.map(([x0, x1]): Span => [x0 - 20, x1 + 20]),
  );
  placeFloorProps(layout);
  return layout;
}
