/*
 * Turns an office layout into a flat list of rectangles on the floor that people cannot cross.
 * Tables hold the pieces of rooms and props relative to their own middle, and one helper shifts
 * them to where the layout has put them. The measures repeat those of the painters, so a change to
 * a drawn piece has to be made here too.
 */
import type { FloorRoom, OfficeLayout } from '../../../../src/render/office/kit/records.ts';
import { itemSizes } from '../../../../src/render/office/plan/item-sizes.ts';
import { viewProps } from '../../../../src/render/office/plan/view-props.ts';

/** What somebody would walk through: from left to right, from back to front. */
export interface Footprint {
  name: string;
  x0: number;
  x1: number;
  /**
   * Depth grows from the back wall at 0 towards the viewer, so `far` is the smaller number.
   */
  far: number;
  near: number;
}

type Piece = readonly [name: string, x0: number, x1: number, far: number, near: number];

/** Around the middle of the room, as its painter has them. */
const roomPieces: Readonly<Partial<Record<FloorRoom['k'], (room: FloorRoom, officeLvl: number) => Piece[]>>> = {
  meeting({ lvl = 1 }) {
    // Half the table: 64 at stage 1, 81 at stage 2 and 98 at stage 3, where the limit of 4 is
    // reached.
    const half = 30 + 17 * Math.min(4, lvl + 1);
    const glass: Piece[] = lvl >= 3 ? [['glass front', -110, 110, 114, 116]] : [];
    return [['table', -half, half, -42, 42], ['chairs', 19 - half, half - 19, -51, 57], ...glass];
  },
  training({ lvl = 1, d }) {
    const [half, rows] = [lvl >= 3 ? 59 : 36, lvl >= 2 ? 2 : 1];
    // The board stands 10 in front of the back edge: for d = 240 at -110. One row of chairs then
    // ends at -110 + 18 + 70 = -22, two at 48.
    const board = 10 - d / 2;
    return [
      ['whiteboard', -72, 72, board - 4, board + 4],
      ['chairs', -half, half, board + 62, board + 18 + 70 * rows],
    ];
  },
  lounge({ lvl = 1, X }) {
    // Right of the middle the seats move 30 to the right, and the plant changes its place.
    const shift = X > 0 ? 30 : 0;
    const [plantX, plantDepth] = shift ? [134, -20] : [100, 8];
    const armchair: Piece[] = lvl >= 2 ? [['armchair', shift - 141, shift - 83, 4, 60]] : [];
    return [
      ['sofa', shift - 91, shift + 91, -70, -10],
      ['coffee table', shift - 36, shift + 36, 30, 66],
      ['plant', plantX - 13, plantX + 13, plantDepth - 5, plantDepth + 5],
      ...armchair,
    ];
  },
  model: () => [['model', -65, 65, -45, 45]],
  boss(_, officeLvl) {
    // The first level has an easel and cartons where the others have a sideboard.
    const corner: Piece[] =
      officeLvl === 1
        ? [
            ['easel', -90, -40, -98, -93],
            ['cartons', 40, 100, -100, -73],
          ]
        : [['sideboard', -96, 96, -112, -86]];
    const glass: Piece[] = officeLvl >= 6 ? [['glass wall', -112, 112, -119, -117]] : [];
    return [['desk', -86, 86, -72, 36], ...corner, ...glass];
  },
};

const facilityDepths: Readonly<Record<string, number>> = { coffee: 63, library: 34, plotter: 64, server: 70 };
/**
 * These are halves, applied to both sides of the middle and scaled; a plant of 13 is 26 wide.
 */
const ownProps = { plant: [13, 5], cooler: [14, 12], kettle: [36, 20], tires: [30, 20], counter: [130, 30] } as const;

/** Of everything in a furnished office. */
export function footprints(layout: OfficeLayout): Footprint[] {
  // A layout that has been planned but not furnished may lack both lists of props.
  const { lvl, islands, floorItems, wallItems, props = [], fprops = [] } = layout;
  const around = (thing: string, X: number, D: number, pieces: readonly Piece[]): Footprint[] =>
    pieces.map(([name, x0, x1, far, near]) => ({
      name: `${thing}: ${name}`,
      x0: X + x0,
      x1: X + x1,
      far: D + far,
      near: D + near,
    }));
  // The desks reach 40 to either side of the island's middle. Chairs of the back seats take the 45
  // behind them, the others the 50 in front. Rooms without an entry add nothing, and an unlisted
  // wall facility has no depth.
  return [
    ...islands.flatMap(({ X, D, w, seats }) =>
      around('island', X, D, [
        ['desks', 3 - w / 2, w / 2 - 3, -40, 40],
        ['waste bin', w / 2 + 2, w / 2 + 16, 22, 30],
        ...seats.map(
          ({ lx, back }): Piece =>
            back ? ['far chair', lx - 22, lx + 14, -85, -40] : ['near chair', lx - 26, lx + 10, 40, 90],
        ),
      ]),
    ),
    ...floorItems.flatMap((room) => around(room.k, room.X, room.D, roomPieces[room.k]?.(room, lvl) ?? [])),
    ...wallItems.flatMap(({ k, X, w }) => around('wall', X, 0, [[k, -w / 2, w / 2, 0, facilityDepths[k] ?? 0]])),
    ...props.flatMap(({ k, X, w }) => around('wall', X, 0, [[k, -w / 2, w / 2, 0, itemSizes[k].d + 2]])),
    ...viewProps(layout).flatMap(({ k, X, D, scale = 1 }) => {
      const [w, d] = ownProps[k];
      return around('own', X, D, [[k, -w * scale, w * scale, -d * scale, d * scale]]);
    }),
    ...fprops.flatMap(({ k, X, D, plant }) => {
      // Of a plant only its pot is in the way.
      const { w, d } = plant ? { w: plant === 'olive' ? 60 : 36, d: 16 } : itemSizes[k as keyof typeof itemSizes];
      // Sizes are whole widths and depths here, so they are halved around the middle.
      return around('floor', X, D, [[k, -w / 2, w / 2, -d / 2, d / 2]]);
    }),
  ];
}
