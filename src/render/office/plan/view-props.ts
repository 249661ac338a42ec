import type { OfficeLayout, ViewProp } from '../kit/records.ts';
import { kettleSpan } from './wall-features.ts';

/** Whether a thing against the back wall would stand in one of the facilities. */
const isTaken = ({ wallItems }: OfficeLayout, X: number, w: number) =>
  wallItems.some((facility) => Math.abs(facility.X - X) < (facility.w + w) / 2);

/** Whether a pile of tyres on the floor would stand in a room. */
const isInRoom = ({ floorItems }: OfficeLayout, X: number, D: number) =>
  floorItems.some((room) => Math.abs(room.X - X) < room.w / 2 + 34 && Math.abs(room.D - D) < room.d / 2 + 14);

/** What a level brings along by itself, from back to front. Plants aside, only where nothing stands. */
export function viewProps(layout: OfficeLayout): ViewProp[] {
  const { lvl, roomW, roomD, wallFree } = layout;
  const [left, right] = [-roomW / 2, roomW / 2];
  const free = wallFree[1] - wallFree[0];
  const props: ViewProp[] = [];

  const counter: ViewProp = { k: 'counter', X: 0, D: 50, w: 300 };
  const hasCounter = lvl === 7 && !isTaken(layout, counter.X, 300);
  if (hasCounter) props.push(counter);

  const cooler: ViewProp = { k: 'cooler', X: wallFree[0] + 30, D: 20, w: 52 };
  const meetsCounter = hasCounter && Math.abs(cooler.X) < (300 + 52) / 2;
  if (lvl >= 2 && free > 200 && !meetsCounter) props.push(cooler);

  if (lvl === 1) {
    const kettle = kettleSpan(layout);
    if (kettle) props.push({ k: 'kettle', X: (kettle[0] + kettle[1]) / 2, D: 20, w: kettle[1] - kettle[0] });
    // By the wall: people pass between them and the desks.
    const tires: ViewProp = { k: 'tires', X: left + 40, D: 0.72 * roomD };
    if (!isInRoom(layout, tires.X, tires.D)) props.push(tires);
  }
  if (lvl >= 2) props.push({ k: 'plant', X: left + 34, D: 108, scale: 1.1, blades: 1 });
  if (lvl >= 3) props.push({ k: 'plant', X: right - 40, D: roomD - 60, scale: 1.3, blades: 0 });
  if (lvl >= 5) props.push({ k: 'plant', X: left + 45, D: roomD - 70, scale: 1.4, blades: 1 });
  return props.sort((one, other) => one.D - other.D);
}
