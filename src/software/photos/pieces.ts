/*
 * Draws the parts that the site photos share, from sky, town and ground to workers, lorries,
 * pallets and the house, as strings of SVG elements on a canvas 120 wide and 90 high. Later
 * elements cover earlier ones, so parts are joined from back to front. Chance comes from the
 * photo's r, and a draw that is added, dropped or moved changes what follows for the same number.
 * photoSiteScene ties the parts together: it settles the measures, then joins background, crane
 * and house.
 */
import { mixColor } from '../../base/colors.ts';
import { roundHalfUp, toTenths } from '../../base/numbers.ts';
import {
  BRICK_TONES,
  CONCRETE_TONES,
  FACADE_TONES,
  glass,
  HELMET_COLOURS,
  rebar,
  SKY_BY_TIME,
  SOIL_TONES,
  shaded,
  shadow,
  VEST_COLOURS,
  windowFrame,
} from './palettes.ts';
import {
  hLines,
  type PhotoRecord,
  path,
  photoDots,
  photoFade,
  photoWheel,
  svgCircle,
  svgEllipse,
  svgFillPath,
  svgRect,
  svgStrokePath,
  vLines,
} from './shapes.ts';

// Distance

/** The sky down to the horizon. */
export function photoSky(photo: PhotoRecord, horizon: number): string {
  const { r, tod } = photo;
  const colors = SKY_BY_TIME[tod];
  const sky = svgRect(0, 0, 120, horizon, photoFade(photo, 'k', colors.top, colors.horizon));
  // At night the stars replace the cloud, and the function ends before the cloud's chance is
  // drawn. With the horizon at 70 no star is centred below y 49.
  if (tod === 4) return sky + photoDots(photo, 12, [0, 0, 120, 0.7 * horizon], '#fff', 0.8);
  if (r() >= 0.6) return sky;
  const [x, y] = [100 * r(), 6 + 14 * r()];
  const cloud = tod === 3 ? '#b4bcc2' : '#ffffff';
  return sky + svgEllipse(x, y, 10, 3, cloud) + svgEllipse(x + 6, y - 2, 6, 3, cloud);
}

/** The town far behind. */
function photoSkyline({ r, tod }: PhotoRecord, horizon: number): string {
  let blocks = '';
  // The loop has no step of its own: the last line of its body moves x on by the block's width and
  // a gap of up to 4. A block 15 wide with a gap of 2 takes x from −2 to 15. So the widths decide
  // how many blocks fit and how many draws the town uses.
  for (let x = -2; x < 120; ) {
    const [width, height] = [9 + 12 * r(), 5 + 12 * r()];
    blocks += path`M${x} ${horizon}v${-height}h${width}v${height}z`;
    x += width + 4 * r();
  }
  return svgFillPath(blocks, mixColor(SKY_BY_TIME[tod].horizon, '#54688a', 0.35), 'opacity=".55"');
}

/** Ground with a lighter edge at the horizon. */
export function photoGround({ r }: PhotoRecord, horizon: number, color = r.pick(SOIL_TONES)): string {
  // The default colour is evaluated only when none is passed, so a caller that passes one skips
  // the pick and shifts the draws that come after.
  return svgRect(0, horizon, 120, 90 - horizon, color) + svgRect(0, horizon, 120, 1.5, mixColor(color, '#fff1d6', 0.3));
}

export const photoDistance = (photo: PhotoRecord, horizon: number): string =>
  photoSky(photo, horizon) + photoSkyline(photo, horizon);

export const photoOpenGround = (photo: PhotoRecord, horizon: number): string =>
  photoDistance(photo, horizon) + photoGround(photo, horizon);

/** A surface of concrete that fills the photo. */
export const photoConcrete = (photo: PhotoRecord): string =>
  svgRect(0, 0, 120, 90, photo.r.pick(CONCRETE_TONES)) +
  photoDots(photo, 30, [0, 0, 120, 90], '#000', 1.2) +
  photoDots(photo, 12, [0, 0, 120, 90], '#fff', 0.8, 'opacity=".25"');

// People and animals

/** A worker face on, with the feet at the given place. */
function photoWorker(x: number, y: number, scale: number, helmet: string, vest: string): string {
  const s = scale;
  // Measures are multiples of the scale, counted up from the feet. The helmet's top is 12.4 scales
  // up, so a worker of scale 2 is about 25 high. The legs run 0.7 scales up behind the vest, which
  // leaves no gap at the waist.
  return (
    svgStrokePath(path`M${x - 0.9 * s} ${y}v${-4.5 * s}M${x + 0.9 * s} ${y}v${-4.5 * s}`, '#2f3542', 1.2 * s) +
    svgRect(x - 2 * s, y - 9 * s, 4 * s, 5.2 * s, vest, `rx="${toTenths(0.7 * s)}"`) +
    svgCircle(x, y - 10.4 * s, 1.4 * s, '#d9a27c') +
    svgFillPath(path`M${x - 1.9 * s} ${y - 10.5 * s}a${1.9 * s} ${1.9 * s} 0 0 1 ${3.8 * s} 0z`, helmet)
  );
}

/** A worker in colours of the photo's choice. */
export const photoAnyWorker = ({ r }: PhotoRecord, x: number, y: number, scale: number): string =>
  photoWorker(x, y, scale, r.pick(HELMET_COLOURS), r.pick(VEST_COLOURS));

const catColors = ['#d98b45', '#4b4a4c', '#8d8a86', '#d9d2c3', '#b06a3a'];

/** A cat lying down. */
export function photoCat({ r }: PhotoRecord, x: number, y: number, scale: number): string {
  const s = scale;
  const fur = r.pick(catColors);
  const ears = path`M${x + 5.4 * s} ${y - 4 * s}l1 -3.4l2.2 2.4zM${x + 9 * s} ${y - 5 * s}l2.2 -2.4l1 3.4z`;
  const tail = path`M${x - 9 * s} ${y + 1}q${-7 * s} ${s} ${-6 * s} ${-5 * s}`;
  // The given point is the middle of the body. Its underside lies 4.5 scales lower, for y 42 and
  // scale 1.3 at about 47.9.
  return (
    svgEllipse(x, y, 9 * s, 4.5 * s, fur) +
    svgCircle(x + 8 * s, y - 2 * s, 3.6 * s, fur) +
    svgFillPath(ears, fur) +
    svgStrokePath(tail, fur, 1.8 * s, 'stroke-linecap="round"') +
    svgStrokePath(path`M${x + 7 * s} ${y - 2 * s}h1.2M${x + 9.4 * s} ${y - 2 * s}h1.2`, '#22262a', 0.5)
  );
}

// Machines and goods

const craneColors = ['#f0b429', '#e8602c', '#f2c84b', '#d9dcdc'];

/** A tower crane. `direction`: 1, the jib reaches to the right; −1, to the left. */
function photoCrane(
  { r }: PhotoRecord,
  place: { x: number; ground: number; top: number; jib: number },
  direction: 1 | -1,
): string {
  const [x, ground] = [toTenths(place.x), toTenths(place.ground)];
  const [top, jib] = [toTenths(place.top), toTenths(place.jib)];
  const isRight = direction > 0;
  const color = r.pick(craneColors);
  const lines = shaded(color, 0.35);
  let lattice = path`M${x - 1.5} ${ground}`;
  // Each turn adds one zigzag, to the right edge 2 higher and back to the left edge 4 higher. With
  // ground 70 and top 20, v runs from 70 to 26 and the line ends at 22. The margin of 3 keeps it
  // from rising more than 1 above the mast.
  for (let v = ground; v > top + 3; v -= 4) lattice += path`L${x + 1.5} ${v - 2}L${x - 1.5} ${v - 4}`;
  const pendants = path`M${x} ${top - 8}L${x + direction * 0.95 * jib} ${top - 2}M${x} ${top - 8}L${x - direction * 0.3 * jib} ${top - 2}`;
  const hookX = x + direction * jib * (0.35 + 0.5 * r());
  const hookY = top + 10 + r() * (ground - top - 25);
  // SVG draws no rectangle of negative width, so a part that reaches to the left starts at its far
  // end, such as x − jib. The arm behind the mast has 0.32 of the jib's length, and its
  // counterweight hangs near the end: with a jib of 35 to the left it spans 7.7 to 11.2 from the
  // mast, and the arm is 11.2 long.
  return (
    svgRect(x - 1.5, top, 3, ground - top, color) +
    svgStrokePath(lattice, lines, 0.5) +
    svgRect(isRight ? x : x - jib, top - 2, jib, 1.6, color) +
    svgRect(isRight ? x - 0.32 * jib : x, top - 2, 0.32 * jib, 1.6, color) +
    svgRect(isRight ? x - 0.32 * jib : x + 0.22 * jib, top - 0.4, 3.5, 3, '#4b5058') +
    svgFillPath(path`M${x - 1.5} ${top - 2}L${x} ${top - 8}L${x + 1.5} ${top - 2}z`, color) +
    svgStrokePath(pendants, lines, 0.4) +
    svgRect(isRight ? x + 1.5 : x - 4.5, top, 3, 3, '#3b4854') +
    svgStrokePath(path`M${hookX} ${top - 0.4}V${hookY}`, '#333', 0.35) +
    svgRect(hookX - 1, hookY, 2, 2, '#2f3338')
  );
}

const cabColors = ['#d8452f', '#e9e6dc', '#e1a12a', '#3d8a52', '#3d6fb0'];

/** A lorry from the side, its cab at the right, its wheels on the line y. */
export function photoTruck({ r }: PhotoRecord, x: number, y: number, body: string): string {
  const cab = path`M${x + 70} ${y - 6}v-15q0-1.5 1.5-1.5h7q1.5 0 2 1.5l2.5 8.5q1 .5 1 2v4.5z`;
  // The body arrives finished and already placed by the caller, roughly between x and x + 70 and
  // resting on the frame at y − 9. It is joined before the wheels so that they cover its lower
  // edge. Wheels of radius 4 with centres at y − 4 touch the line y.
  return (
    svgRect(x, y - 9, 70, 3, '#3a3a3a') +
    body +
    svgFillPath(cab, r.pick(cabColors)) +
    svgRect(x + 72, y - 18, 6, 5, '#bcd6e2') +
    photoWheel(x + 10, y - 4) +
    photoWheel(x + 20, y - 4) +
    photoWheel(x + 76, y - 4)
  );
}

/** A loaded pallet; the place is that of the load. */
export const photoPallet = (x: number, y: number, width: number, height: number, color: string): string =>
  svgRect(x, y + height, width, 2.5, '#a87f4f') +
  svgRect(x + 1, y + height + 2.5, 3, 1.5, '#7a5a36') +
  svgRect(x + width - 4, y + height + 2.5, 3, 1.5, '#7a5a36') +
  svgRect(x, y, width, height, color) +
  svgStrokePath(
    hLines(x, y + height / 3, width, 2, height / 3) + vLines(x + width / 3, y, height, 2, width / 3),
    '#000',
    0.4,
  );

// The house

/** How far the house in a photo is. */
export type HousePhase = 'frame' | 'walls' | 'facade' | 'scaffolding';

interface HousePlace {
  x: number;
  /**
   * The y of the foot of the house. Ten floors of 5 on ground 70 put the roof at y 20.
   */
  ground: number;
  width: number;
  floors: number;
  floorHeight: number;
}

const windowColors = ['#6f93ab', windowFrame, glass];

/** `walled`: how many floors have their walls, in the phase of the walls. */
export function photoBuilding(photo: PhotoRecord, place: HousePlace, phase: HousePhase, walled = 0): string {
  const { r } = photo;
  const { x, ground, width, floors, floorHeight } = place;
  const height = floors * floorHeight;
  const top = ground - height;
  const backing = svgRect(x, top, width, height, photoFade(photo, 'b', '#6b7680', '#3c434c'));
  // Both tones are picked in every phase, even where one or neither is painted. Moving a pick into
  // a branch would change the draws after it.
  const brick = r.pick(BRICK_TONES);
  const facade = r.pick(FACADE_TONES);
  // A row of windows is one thick dashed line through the middle of a floor: the stroke width is
  // the window's height, the first number of gaps its width, the second the wall between two
  // windows. With floors of 6 on ground 70 and a share of 0.45, the lines run at y 67, 61 and so
  // on upward, each 2.7 thick.
  const openings = (rows: number, share: number, color: string, gaps: string) =>
    svgStrokePath(
      hLines(x + 2, ground - 0.5 * floorHeight, width - 4, rows, -floorHeight),
      color,
      share * floorHeight,
      `stroke-dasharray="${gaps}"`,
    );

  if (phase === 'frame' || phase === 'walls') {
    // Only whole floors get walls, and at least one does: 4.7 gives 4, and the default 0 gives 1.
    const rows = Math.max(1, Math.floor(walled));
    const walls =
      phase === 'walls'
        ? svgRect(x, ground - rows * floorHeight, width, rows * floorHeight, brick) +
          openings(rows, 0.42, '#2e3640', '3.5 3.5')
        : '';
    // At least two columns, or the spacing would divide by zero. A width of 40 gives 4 columns 38
    // / 3 apart, the first and last 1 inside the edges.
    const columns = Math.max(2, Math.floor(width / 9));
    const spacing = (width - 2) / (columns - 1);
    return (
      backing +
      walls +
      svgStrokePath(vLines(x + 1, top, height, columns, spacing), '#b9bbb6', 1.6) +
      svgStrokePath(hLines(x - 1, top, width + 2, floors, floorHeight), '#d6d5cf', 1.4) +
      svgStrokePath(vLines(x + 1, top - 3, 3, columns, spacing), rebar, 0.5)
    );
  }

  const house =
    backing +
    svgRect(x, top, width, height, facade) +
    svgRect(x + 0.62 * width, top, 0.38 * width, height, shadow, 'opacity=".08"') +
    openings(floors, 0.45, r.pick(windowColors), '3.2 2.6') +
    svgRect(x - 0.8, top - 1.5, width + 1.6, 1.6, shaded(facade, 0.25));
  if (phase === 'facade') return house;
  const [left, reach] = [x - 2, width * (0.4 + 0.5 * r())];
  // One line more than there are floors, so that both roof and ground get one. The poles stand 6
  // apart and their number is rounded: a reach of 30 gives 6 poles, the last exactly at its end.
  const scaffold =
    hLines(left, top, reach, floors + 1, floorHeight) + vLines(left, top, height, roundHalfUp(reach / 6) + 1, 6);
  return (
    house +
    svgStrokePath(scaffold, '#56616c', 0.5) +
    svgRect(left, top + floorHeight, reach, height - floorHeight, '#2e8a4a', 'opacity=".35"')
  );
}

interface SceneOptions {
  /**
   * An option that is given also skips its draw, so the rest of the scene changes with it. A
   * hasCrane of false counts as given, because ?? replaces only null and undefined.
   */
  horizon?: number;
  floors?: number;
  hasCrane?: boolean;
  /**
   * A colour, unlike the ground of a house or crane, which is a y.
   */
  ground?: string;
}

/** The whole site: the house before the town, mostly with a crane that reaches over it. */
export function photoSiteScene(photo: PhotoRecord, phase: HousePhase, options: SceneOptions = {}): string {
  const { r } = photo;
  const ground = options.horizon ?? 66 + 6 * r();
  const floors = options.floors ?? 6 + Math.floor(6 * r());
  // Floors are 6 high unless the house would come within 14 of the upper edge. On ground 70, 7
  // floors keep their 6, while 11 get 56 / 11, about 5.1.
  const floorHeight = Math.min(6, (ground - 14) / floors);
  const width = 34 + 22 * r();
  const x = 10 + r() * (90 - width);
  const back = photoDistance(photo, ground) + photoGround(photo, ground, options.ground);
  let crane = '';
  if (options.hasCrane ?? r() < 0.85) {
    const isAtRight = x < 50;
    // The crane's tip is 8 above top, so 8 is the least value that keeps it inside the photo.
    // Otherwise the jib runs 14 above the roof.
    const top = Math.max(8, ground - floors * floorHeight - 14);
    const place = { x: isAtRight ? x + width + 6 : x - 6, ground, top, jib: 32 + 18 * r() };
    crane = photoCrane(photo, place, isAtRight ? -1 : 1);
  }
  // Between 30% and 80% of the floors, so 3 to 8 of 10. It is drawn in every phase, though only
  // the walls use it.
  const walled = floors * (0.3 + 0.5 * r());
  return back + crane + photoBuilding(photo, { x, ground, width, floors, floorHeight }, phase, walled);
}
