/*
 * Paints the storeys of a house that already have their facade, and its courtyard.
 * drawFinishedStorey gathers what one storey of one volume shares into a Front, draws the wall
 * box, then hands that Front to small painters that lay glass, balconies, fins, bays, lobby, lower
 * roof and entrance over it. Later painting covers earlier, so the order of those calls matters,
 * and storeys have to come from the ground up. Plan coordinates are in units of the ground, while
 * z and heights are pixels.
 */
import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { lerp, roundHalfUp } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { wallFeatures } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { snowyGround, townColors, treeColors } from '../../common/town-colors.ts';
import type { Volume } from '../design/volumes.ts';
import { drawTree } from '../kit/figures/trees.ts';
import {
  chamferBox,
  type Edge,
  edgeFace,
  edgeLength,
  type Footprint,
  footprintEdges,
  insetRect,
} from '../kit/footprints.ts';
import { openGround } from '../kit/palette.ts';
import { isoPoint, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { fillEllipse, fillGround, fillPoly, isoBox } from '../kit/shapes.ts';
import { type Pane, uprights, wallLines, wallPanes } from '../kit/structures/walls.ts';
import { windowRows } from '../kit/structures/windows.ts';
import { type HouseSection, volumesAt } from './section.ts';

/**
 * In each pair the first colour is for day and the second for night; byNight picks one.
 */
const paneGlass: Pair = ['#6f8796', townColors.windowBand[1]];
const curtainGlass: Pair = [townColors.curtainLeft[0], '#8fb2d8'];
/**
 * The night half is enough, because homes are lit only in a dark scene.
 */
const litGlass = townColors.litHome[1];
const balconySlab: Pair = ['#f4efe6', '#a39a8c'];
const frenchRail: Pair = ['#56606c', '#2a3038'];
const lobbyGlass = '#f2cf86';
export const terraceDeck: Pair = [townColors.deck, '#6a5640'];
/** Planted, and dimmed like a roof. */
const podiumDeck: Pair = [townColors.greenRoof[0], '#55854e'];
const terraceRail: Pair = ['rgba(120,160,190,0.8)', 'rgba(120,160,190,0.45)'];
const courtPaving: Pair = ['#d9d3c3', '#4a505a'];

/** The glass of a house, whether or not it is finished. */
export const houseGlass = ({ byNight }: CityMapScene, { style }: HouseSection) =>
  byNight(style.curtain ? curtainGlass : paneGlass);

/** One storey of one volume. */
export interface Storey {
  index: number;
  volume: Volume;
  footprint: Footprint;
  /** The first volume at this storey. */
  isFirst: boolean;
}

/** Whether the next storey hides the top of this one. Through an open frame it is seen. */
export const isCovered = ({ walledStoreys }: HouseSection, { index, volume }: Storey) =>
  index + 1 < Math.min(walledStoreys, volume.f1);

/** What the details of a finished storey share. */
interface Front extends Storey {
  scene: CityMapScene;
  section: HouseSection;
  /**
   * Pixel height of the floor of this storey, so the ground storey has 0.
   */
  z: number;
  /**
   * The walls that face the viewer. The first runs along the y1 side, and lobby and entrance use
   * that one alone.
   */
  edges: readonly Edge[];
  wall: string;
  glass: string;
  /** Somebody lives here, and it is night. */
  isLit: boolean;
}

/**
 * A curtain facade keeps one colour all the way up. Otherwise a style with a base colour shows it
 * on storeys 0 and 1, and its face colour from storey 2 on.
 */
export function wallColor({ byNight }: CityMapScene, { style }: HouseSection, k: number): string {
  if (style.curtain) return byNight(townColors.curtainBody);
  return byNight(style.base && k < 2 ? style.base : style.face);
}

/** Glass from floor to floor, parted into eight. */
function drawCurtain({ scene, section, index, z, edges, wall, glass, isLit }: Front) {
  // The glass starts 0.8 above the floor and ends 0.6 below the next one, which leaves 1.4 pixels
  // of wall between storeys.
  const [low, high] = [z + 0.8, z + storeyHeight - 0.6];
  edges.forEach((edge, side) => {
    wallPanes(scene, edge, [[0.02, 0.98, low, high]], glass);
    // The key mixes storey, pane and side but nothing that changes with time, so a window does not
    // flicker between repaints. Pane 3 on side 1 of storey 2 uses 34 + 3 + 50 = 87.
    const lit = [0, 1, 2, 3, 4, 5, 6, 7].filter(
      (i) => isLit && seededHash(section.houseSeed, 17 * index + i + 50 * side) < 0.35,
    );
    // Lit panes cover the plain glass and stop 0.01 short of each division: pane 3 spans 0.385 to
    // 0.49 of the edge.
    wallPanes(
      scene,
      edge,
      lit.map((i): Pane => [i / 8 + 0.01, (i + 1) / 8 - 0.01, low, high]),
      litGlass,
    );
    wallLines(scene, edge, uprights(8, z, z + storeyHeight), shadeColor(wall, 0.8), 0.6);
  });
}

function drawWindows({ scene, section, index, footprint, z, glass }: Front) {
  const { style, balc, houseSeed, finished } = section;
  // The storey is part of the seed, so floors of one house can differ. A French rail starts above
  // the ground storey.
  windowRows(scene, footprint, z, [houseSeed, index], glass, finished, {
    ...(style.stripes && { stripes: style.stripes }),
    ...(style.sn && { sn: style.sn }),
    pano: wallFeatures(style, balc).hasTallWindows,
    ...(balc === 'french' && index > 0 && { rail: scene.byNight(frenchRail) }),
  });
}

/** Three on every side; round houses have a ribbon all along instead. */
function drawBalconies({ scene, section, volume, z, edges, wall }: Front) {
  const { style, balc, mine } = section;
  const slab = mine ? scene.palette.accent : scene.byNight(balconySlab);
  // Repeats one opening three times along an edge: 0.12 to 0.3 becomes 0.12–0.3, 0.42–0.6 and
  // 0.72–0.9. Heights count from the floor.
  const thrice = (from: number, to: number, low: number, high: number) =>
    [0, 0.3, 0.6].map((t): Pane => [t + from, t + to, z + low, z + high]);
  const { hasLoggias, hasBalconies } = wallFeatures(style, balc);
  for (const edge of edges) {
    if (volume.ch) wallPanes(scene, edge, [[0, 1, z, z + 1.3]], slab);
    else if (hasLoggias) {
      const recess = scene.byNight([shadeColor(wall, 0.55), '#1c2228']);
      // Only the value 'loggia' gets the dark opening. It begins at 2 pixels, right above the
      // front panel, which is 0.01 wider at both ends.
      if (balc === 'loggia') wallPanes(scene, edge, thrice(0.13, 0.29, 2, 0.92 * storeyHeight), recess);
      wallPanes(scene, edge, thrice(0.12, 0.3, 0, 2), mine ? slab : shadeColor(wall, 0.75));
    } else if (hasBalconies) wallPanes(scene, edge, thrice(0.12, 0.3, 0, 1.4), slab);
  }
}

/** Thin boards that run up the wall. */
function drawFins({ scene, section: { style }, index, z, edges }: Front) {
  const { fins, finN = 5, fin0 = 2 } = style;
  if (!fins || index < fin0) return;
  for (const edge of edges) {
    // finN is the number of parts on an edge 0.7 long, and other edges scale with it: 5 on an edge
    // of 0.35 gives 2.5, rounded up to 3. Even a very short edge has two parts.
    const parts = Math.max(2, roundHalfUp((finN * edgeLength(edge)) / 0.7));
    wallLines(scene, edge, uprights(parts, z, z + storeyHeight), fins, finN > 6 ? 0.9 : 1.2);
  }
}

/** Two on either side, standing out of the wall. */
function drawBays(front: Front) {
  const { scene, section, index, footprint, z, wall, glass, isLit } = front;
  const [x0, y0, x1, y1] = footprint;
  const [width, depth, out] = [x1 - x0, y1 - y0, 0.035];
  for (const t of [0.62, 0.2]) {
    const boxes: Rect[] = [
      [x0 + t * width, y1, x0 + (t + 0.16) * width, y1 + out],
      [x1, y1 - (t + 0.16) * depth, x1 + out, y1 - t * depth],
    ];
    // The order of the boxes must match that of footprintEdges, since side picks the outer face of
    // each box: 0 for the y1 wall, 1 for the x1 wall.
    boxes.forEach((box, side) => {
      isoBox(scene, box, z, storeyHeight, shadeColor(wall, 1.04), { noTop: isCovered(section, front) });
      const outer = footprintEdges(box)[side] as Edge;
      // The term 10 * t is 6.2 or 2, which gives the two bays on one side different keys.
      const isHome = isLit && seededHash(section.houseSeed, 7 * index + 3 * side + 10 * t) < 0.5;
      edgeFace(scene, outer, 0.14, 0.86, z + 0.2 * storeyHeight, z + 0.86 * storeyHeight, isHome ? litGlass : glass);
    });
  }
}

/** Glass from the street up to the second storey. */
function drawLobby({ scene, section, z, edges: [edge], wall, glass }: Front) {
  if (!edge) return;
  const top = z + 0.85 * storeyHeight;
  // This runs with storey 1, so z - storeyHeight is the street. Drawn any earlier, the glass would
  // be covered by the wall of the second storey.
  edgeFace(scene, edge, 0.36, 0.64, z - storeyHeight, top, section.finished && scene.dark ? lobbyGlass : glass);
  edgeFace(scene, edge, 0.36, 0.64, top, z + storeyHeight, section.style.fins ?? shadeColor(wall, 0.7));
}

function drawEntrance({ scene, edges: [edge], wall }: Front) {
  if (!edge) return;
  edgeFace(scene, edge, 0.45, 0.55, 0, 0.85 * storeyHeight, scene.byNight(townColors.door));
  const { a, b } = edge;
  // The offset goes into y alone, which points straight out of the wall because the first edge
  // lies along the y1 side.
  const corner = (t: number, out: number) => isoPoint(scene, lerp(a.x, b.x, t), lerp(a.y, b.y, t) + out, storeyHeight);
  const canopy = [corner(0.42, 0), corner(0.58, 0), corner(0.58, 0.06), corner(0.42, 0.06)];
  fillPoly(scene, canopy, shadeColor(wall, 0.6));
}

/** Round shrubs on a roof. Radii and the height of their middle above it are pixels. */
export function drawRoofShrubs(
  scene: CityMapScene,
  places: readonly Point[],
  z: number,
  [rx, ry, middle]: readonly [rx: number, ry: number, middle: number],
) {
  const leaves = openGround(scene, townColors.hedge, treeColors.snow);
  for (const { x, y } of places) fillEllipse(scene, isoPoint(scene, x, y, z + middle), rx, ry, leaves);
}

/** A lower part ends here: a terrace, the planted top of a podium, or the bare roof of a wing. */
function drawLowerRoof({ scene, section, volume, index, footprint, z, edges, wall }: Front) {
  const roof = z + storeyHeight;
  if (!volume.ter && !volume.pod) {
    isoBox(scene, insetRect(footprint, 0.02), roof, 2, shadeColor(wall, 0.9), { tk: 0.9 });
    return;
  }
  // If a volume is marked both as podium and as terrace, the podium deck wins.
  const deck = volume.pod ? openGround(scene, podiumDeck) : scene.byNight(terraceDeck);
  isoBox(scene, insetRect(footprint, 0.01), roof, 0.6, deck, { tk: scene.dark ? 0.6 : 1 });
  for (const edge of edges) {
    wallLines(scene, edge, [[0, roof + 2.2, 1, roof + 2.2]], scene.byNight(terraceRail), 0.8);
  }
  const [, y0, x1, y1] = footprint;
  const above = volumesAt(section, index + 1)[0]?.[1];
  // Shrubs need a free strip more than 0.04 wide between the right side of the first volume above
  // and the edge of this roof. Without a volume above there are none.
  if (!above || x1 - above[2] <= 0.04) return;
  // Centred in the strip: with the upper volume ending at 0.6 and the roof at 0.8, they stand at x
  // 0.7.
  const places = [0.2, 0.5, 0.8].map((t): Point => ({ x: (above[2] + x1) / 2, y: lerp(y0, y1, t) }));
  drawRoofShrubs(scene, places, roof + 0.6, [2.6, 2, 1.5]);
}

/** A storey that has its facade. Its windows are lit once people live in the house. */
export function drawFinishedStorey(scene: CityMapScene, section: HouseSection, storey: Storey) {
  const { index, volume, footprint, isFirst } = storey;
  const { style, finished, storeyCount } = section;
  const z = index * storeyHeight;
  const wall = wallColor(scene, section, index);
  const edges = footprintEdges(footprint);
  const isLit = finished && scene.dark;
  const front: Front = { ...storey, scene, section, z, edges, wall, glass: houseGlass(scene, section), isLit };

  // The wall box comes first, since everything below is painted onto it. Its top is left out where
  // the next walled storey would hide it.
  chamferBox(scene, footprint, z, storeyHeight, wall, { noTop: isCovered(section, storey) });
  if (style.curtain) drawCurtain(front);
  else drawWindows(front);
  const { band } = style;
  if (band) for (const edge of edges) edgeFace(scene, edge, 0, 1, z, z + 1, scene.byNight(band));
  if (index > 0) drawBalconies(front);
  drawFins(front);
  if (style.bays && index > 0 && !volume.ch) drawBays(front);
  if (style.lobby && index === 1 && isFirst) drawLobby(front);
  // f1 is the storey after the last one. A volume with f1 = 4 in a house of 9 storeys gets its
  // roof at index 3, while volumes of full height are left to drawFinishedRoof.
  if (finished && index + 1 === volume.f1 && volume.f1 < storeyCount) drawLowerRoof(front);
  if (index === 0) drawEntrance(front);
}

/** A paved yard between the wings of a house, with a lawn and two trees. */
export function drawCourtyard(scene: CityMapScene, { plot, xAt, yAt, volumes: { court } }: HouseSection) {
  if (!court) return;
  const [c0, c1, c2, c3] = court;
  // Insets from the four sides of the court, given in shares of the plot, which xAt and yAt then
  // turn into ground coordinates.
  const part = (a: number, b: number, c: number, d: number): Rect => [
    xAt(c0 + a),
    yAt(c1 + b),
    xAt(c2 - c),
    yAt(c3 - d),
  ];
  fillGround(scene, part(0.02, 0.02, 0.02, 0.02), openGround(scene, courtPaving, snowyGround.walk));
  // The lawn lies on the paving and leaves a paved border of 0.04, or 0.06 on the near side.
  fillGround(scene, part(0.06, 0.06, 0.06, 0.08), scene.palette.grass2);
  for (const j of [0, 1]) {
    // The trees stand at 0.3 and 0.7 of the width. The last argument differs for both: plot 3
    // gives 21 and 22.
    drawTree(scene, xAt(lerp(c0, c2, 0.3 + 0.4 * j)), yAt(c3 - 0.06), 0.5, plot.id * 7 + j);
  }
}
