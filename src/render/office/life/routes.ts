import type { DeskIsland, DeskSeat, OfficeLayout, StandTarget } from '../kit/records.ts';
import { backMargin, deskColW, islandGap, islandHalfD, rowGap, seatPlace } from '../plan/layout.ts';

export type FloorPoint = [x: number, D: number];

/** Where somebody goes, and how they stand there. */
export type Place = Pick<StandTarget, 'X' | 'D' | 'face' | 'boss'> & Partial<Pick<StandTarget, 'k'>>;

/** From the middle line of a row of desks to the aisles behind and before it. */
const aisle = islandHalfD + rowGap / 2 - 10;
/** The way along all that stands against the back wall. */
const wallWay = 100;
/** Two ways as near as this are one: nothing stands between them. */
const sameWay = 40;

/** Two who talk. */
const apart = 42;

/** Middles of the gaps between islands of a row. */
const gaps = ({ deskL, Bc, c }: OfficeLayout): number[] =>
  Array.from({ length: Bc - 1 }, (_, i) => deskL + (i + 1) * (c * deskColW + islandGap) - islandGap / 2);

/** Ways from the back of the office to its front. */
const lanes = (layout: OfficeLayout): number[] => [layout.deskL - 26, layout.deskR + 30, ...gaps(layout)];

/** The first one where two are equally near. */
const nearest = (places: readonly number[], x: number): number =>
  places.reduce((best, place) => (Math.abs(place - x) < Math.abs(best - x) ? place : best));

/** Behind a far chair, before a near one: where somebody who gets up is seen first. */
function besideChair(layout: OfficeLayout, seat: DeskSeat): FloorPoint {
  const D = seat.D + (seat.back ? -26 : 30);
  const [x] = seatPlace(layout, seat);
  return [(x - layout.cx) / (layout.k * layout.sAt(D)), D];
}

/** From a desk to a place without crossing any furniture: out to the aisle, along a lane, and there. */
export function routeTo(layout: OfficeLayout, seat: DeskSeat, { X, D }: Pick<Place, 'X' | 'D'>): FloorPoint[] {
  const start = besideChair(layout, seat);
  const from = seat.isl.D + (seat.back ? -aisle : aisle);
  const isAtWall = D < backMargin + 60;
  const isAmongDesks = X > layout.deskL - apart && X < layout.deskR + apart;
  const to = isAtWall ? wallWay : D;
  const lane = nearest(lanes(layout), isAtWall ? seat.X : X);
  const points: FloorPoint[] = [start, [start[0], from]];
  if (Math.abs(to - from) < sameWay && (isAtWall || isAmongDesks)) points.push([X, from]);
  else points.push([lane, from], [lane, to], [X, to]);
  points.push([X, D]);
  return points.filter(([x, depth], i) => {
    const before = points[i - 1];
    return !before || Math.hypot(x - before[0], depth - before[1]) > 2;
  });
}

/**
 * Where people from an island meet: in the gap beside it, or where its aisle ends, whichever is nearer to the first one.
 * `side`: −1 for behind the desks, 1 for before them.
 */
export function meetingPlaces(layout: OfficeLayout, island: DeskIsland, x: number, side: -1 | 1): [Place, Place] {
  const { deskL, deskR } = layout;
  const ends = [deskL - 5, deskR + 9];
  const middle = nearest([...ends, ...gaps(layout)], x);
  const D = island.D + side * (ends.includes(middle) ? aisle : 12);
  return [
    { X: middle - apart / 2, D, face: 'right' },
    { X: middle + apart / 2, D: D + 4, face: 'left' },
  ];
}
