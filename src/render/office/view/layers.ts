/*
 * Paints what stands still into album sprites, so that a frame only has to copy them. The
 * background goes first as one picture, then the pieces on the floor, each with its depth, and
 * finally the lamps. While painting, the helpers also fill two shared records: anchors for lights,
 * steam and targets, and the rectangles of the screens. Both are complete only when the last piece
 * is painted. Painters work in units around their own place, and proj turns these into pixels of
 * the page.
 */
import { makeRng, type Rng } from '../../../base/random.ts';
import { drawDeskIsland, drawFrontChairBacks, drawSeat } from '../furniture/desks.ts';
import { drawFloorRooms } from '../furniture/floor-rooms.ts';
import { drawOfficeItem } from '../furniture/items.ts';
import { drawViewProps } from '../furniture/level-props.ts';
import { drawWallFacilities } from '../furniture/wall-facilities.ts';
import { light, upperLevels } from '../kit/palettes.ts';
import { drawPottedPlant } from '../kit/plants.ts';
import type {
  DeskIsland,
  FacilityAnchors,
  FloorPlantKey,
  FloorProp,
  FloorRoom,
  IslandLayers,
  ItemKey,
  OfficeLayout,
  OfficeScene,
  RoomAnchors,
  SceneAnchors,
  ScreenRects,
  Standing,
  ViewProp,
  WallFacility,
} from '../kit/records.ts';
import { depthToY, fillPolygon, fillRect, heightToY, strokePolyline } from '../kit/shapes.ts';
import { enterBackWallSpace } from '../kit/wall-frames.ts';
import { floorPlantSizes, itemSizes } from '../plan/item-sizes.ts';
import { placeFloorProps } from '../plan/placement.ts';
import { viewProps } from '../plan/view-props.ts';
import { drawDeskCables } from '../room/floor-details.ts';
import { drawLamps } from '../room/lamps.ts';
import { drawRoom } from '../room/shell.ts';
import { type Album, type Area, newAlbum } from './album.ts';

type Ctx = CanvasRenderingContext2D;

type OfficeLayers = Pick<OfficeScene, 'anchors' | 'pages' | 'background' | 'floor' | 'lights' | 'screens'>;

/** From here on things stand on the floor, and people pass behind them. */
const wallStrip = 100;

/** Puts the origin on a place of the floor, at its scale. */
function atPlace(ctx: Ctx, { proj }: OfficeLayout, X: number, D: number, paint: () => void) {
  // proj answers the place in pixels of the page and the scale there; inside paint, one unit is s
  // pixels.
  const [x, y, s] = proj(X, D);
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(s, s);
  paint();
  ctx.restore();
}

/** Around a place of the floor, in units: so far to each side, up and down. */
function areaAround({ proj }: OfficeLayout, X: number, D: number, side: number, up: number, down: number): Area {
  // A negative down ends the area above the place itself, as the seat layer of an island does with
  // -20.
  const [x, y, s] = proj(X, D);
  return [x - side * s, y - up * s, x + side * s, y + down * s];
}

/** Calms the picture where it meets the page. Only what is painted already: outside the room the canvas is empty. */
function washOver(ctx: Ctx, { W, H }: OfficeLayout) {
  // Measured on the whole page, so it must be called outside atPlace. A sprite then gets the same
  // shade as the background has at that spot. On a page of 800 by 400 the shade runs from radius
  // 140 to 600.
  const shade = ctx.createRadialGradient(W / 2, 0.45 * H, 0.35 * Math.min(W, H), W / 2, H / 2, 0.75 * Math.max(W, H));
  shade.addColorStop(0, light.vignetteMiddle);
  shade.addColorStop(1, light.vignetteEdge);
  ctx.save();
  ctx.globalCompositeOperation = 'source-atop';
  fillRect(ctx, 0, 0, W, H, shade);
  ctx.restore();
}

// Against the back wall

function drawWallProps(ctx: Ctx, layout: OfficeLayout) {
  // Seeded by the level, so a new painting repeats the old one. The items share the generator:
  // changing their order can change how later ones look.
  const random = makeRng(313 * layout.lvl + 7);
  ctx.save();
  enterBackWallSpace(ctx, layout);
  for (const { k, X } of layout.props ?? []) {
    ctx.save();
    // Their backs stand 2 before the wall.
    ctx.translate(X, (itemSizes[k].d / 2 + 2) * depthToY);
    drawOfficeItem(ctx, k, random, layout);
    ctx.restore();
  }
  ctx.restore();
}

const zoneFills = { 5: 'rgba(60,70,90,0.2)', 6: 'rgba(40,30,25,0.22)', 7: 'rgba(70,80,95,0.18)' } as const;

/** The floor under the desks of the upper levels is of another colour. */
function drawDeskZones(ctx: Ctx, { lvl, islands, proj }: OfficeLayout) {
  // From level 5 on, a level needs an entry both in zoneFills and in upperLevels.zoneOutlines; the
  // cast below keeps the type checker from noticing a gap.
  if (lvl < 5) return;
  const level = lvl as keyof typeof zoneFills;
  for (const { X, D, w } of islands) {
    const half = w / 2 + 34;
    const corners = (
      [
        [X - half, D - 134],
        [X + half, D - 134],
        [X + half, D + 134],
        [X - half, D + 134],
      ] as const
    ).flatMap(([x, depth]) => proj(x, depth).slice(0, 2));
    fillPolygon(ctx, corners, zoneFills[level]);
    // The first two corners are repeated: the first closes the outline, the second gives the
    // closing corner a proper join.
    strokePolyline(ctx, [...corners, ...corners.slice(0, 4)], upperLevels.zoneOutlines[level], 1.5);
  }
}

function drawFacility(ctx: Ctx, layout: OfficeLayout, facility: WallFacility, anchors: SceneAnchors) {
  const { X, k } = facility;
  // The painter notes its lights in its own units, so they are collected apart and converted below
  // before they join the shared anchors.
  const own: FacilityAnchors = { leds: [], steam: null };
  atPlace(ctx, layout, X, 0, () => drawWallFacilities(ctx, facility, layout, own));
  const [x, y, s] = layout.proj(X, 0);
  for (const [ledX, ledY, color, phase] of own.leds) {
    // With the facility at x = 300 and a scale of 0.5, a light at 20 lands at 310. The scale goes
    // along because drawLights sizes the light by it.
    anchors.leds.push([x + ledX * s, y + ledY * s, color, phase, s]);
  }
  // The scene holds a single place for steam; a later facility that steams replaces an earlier
  // one.
  if (own.steam) anchors.steam = [x + own.steam[0] * s, y + own.steam[1] * s, s];
  // Unlike lights and steam, targets stay in coordinates of the floor, not in pixels.
  anchors.targets.push({ X, D: k === 'server' ? 100 : 90, face: 'up', k });
}

// On the floor

/** How far the painters reach beyond a footprint: leaves, lamplight, shadows. */
const margin = 50;
/**
 * In units above the place of a room; whatever is painted higher is cut off by the album's clip.
 */
const roomHeight = 290;

const standingRoom = (layout: OfficeLayout, album: Album, room: FloorRoom, anchors: SceneAnchors): Standing => {
  const { k, X, D, w, d } = room;
  const own: RoomAnchors = { targets: [] };
  const area = areaAround(layout, X, D, w / 2 + margin, roomHeight, (d / 2) * depthToY + margin);
  const sprite = album.keep(area, (ctx) => {
    atPlace(ctx, layout, X, D, () => drawFloorRooms(ctx, room, layout, own));
    washOver(ctx, layout);
  });
  // Can be read here because keep calls its painter at once, so own.targets is already filled.
  anchors.targets.push(...own.targets.map((target) => ({ ...target, k })));
  // People stand in a room before all that is painted of it.
  return { D: D - d / 2, sprite, ...(k === 'boss' && { hasOwner: true as const }) };
};

const standingViewProp = (layout: OfficeLayout, album: Album, prop: ViewProp, anchors: SceneAnchors): Standing => {
  const { X, D, scale = 1 } = prop;
  // The area grows with the prop: at scale 2 it reaches 120 to each side, 190 up and 60 down.
  // drawViewProps is called without atPlace, so it starts from page coordinates.
  const sprite = album.keep(areaAround(layout, X, D, 60 * scale, 95 * scale, 30 * scale), (ctx) => {
    drawViewProps(ctx, prop, layout, anchors);
    washOver(ctx, layout);
  });
  return { D, sprite };
};

function standingProp(layout: OfficeLayout, album: Album, prop: FloorProp, random: Rng) {
  const { k, X, D, plant, p } = prop;
  const { w, d, h = 130 } = plant ? floorPlantSizes[k as FloorPlantKey] : itemSizes[k as ItemKey];
  // Half the depth counts upwards as well, since the rear edge of a footprint lies higher in the
  // picture than its middle.
  const [up, down] = [h * heightToY + (d / 2) * depthToY + margin, (d / 2) * depthToY + margin / 2];
  const sprite = album.keep(areaAround(layout, X, D, w / 2 + margin, up, down), (ctx) => {
    atPlace(ctx, layout, X, D, () => {
      if (plant) drawPottedPlant(ctx, 0, 0, plant === 'olive' ? 1.3 : 1.15, plant, p);
      else drawOfficeItem(ctx, k as ItemKey, random, layout, true);
    });
    washOver(ctx, layout);
  });
  return { D, sprite };
}

/** Whoever stands between two islands stands before both. */
const deskDepth = 40;

function standingIsland(layout: OfficeLayout, album: Album, isl: DeskIsland, screens: ScreenRects): Standing {
  const { T, lvl, proj } = layout;
  // The three layers share place and width and differ only in height. They stay separate because
  // drawIsland puts people and screens between them.
  const layer = (up: number, down: number, paint: (ctx: Ctx) => void) =>
    album.keep(areaAround(layout, isl.X, isl.D, isl.w / 2 + 52, up, down), (ctx) =>
      atPlace(ctx, layout, isl.X, isl.D, () => paint(ctx)),
    );
  const own: ScreenRects = {};
  const island: IslandLayers = {
    isl,
    under: layer(140, 40, (ctx) => drawDeskIsland(ctx, isl, T, lvl)),
    over: layer(125, -20, (ctx) => drawSeat(ctx, isl, T, lvl, own)),
    top: layer(50, 52, (ctx) => drawFrontChairBacks(ctx, isl, T)),
  };
  const [X, Y, s] = proj(isl.X, isl.D);
  // Keys come from the seats, and the record is shared by all islands, so a seat index used twice
  // would overwrite the earlier screen.
  for (const [key, [x, y, w, h]] of Object.entries(own)) screens[key] = [X + x * s, Y + y * s, w * s, h * s];
  // An island at 200 is sorted at 160, so a walker at 170 is already painted over it.
  return { D: isl.D - deskDepth, island };
}

/** Paints all that stands still, once for each layout. `ratio`: pixels of the screen for one of the page. */
export function paintOfficeLayers(layout: OfficeLayout, ratio: number): OfficeLayers {
  const { lvl, W, H } = layout;
  const anchors: SceneAnchors = { leds: [], steam: null, targets: [] };
  const album = newAlbum(layout, ratio);
  const whole: Area = [0, 0, W, H];
  // Asked for once and split at wallStrip: nearer the wall they become part of the background, the
  // others get sprites of their own.
  const ownProps = viewProps(layout);
  const background = album.keep(whole, (ctx) => {
    drawRoom(ctx, layout);
    if (lvl === 1) drawDeskCables(ctx, layout);
    drawWallProps(ctx, layout);
    drawDeskZones(ctx, layout);
    for (const facility of layout.wallItems) drawFacility(ctx, layout, facility, anchors);
    for (const prop of ownProps) if (prop.D < wallStrip) drawViewProps(ctx, prop, layout, anchors);
    washOver(ctx, layout);
  });

  // Must run before the list below reads layout.fprops.
  placeFloorProps(layout);
  const random = makeRng(71 * lvl + 9);
  const screens: ScreenRects = {};
  // drawOfficeFrame needs this order from back to front to fit the walkers in. Pieces of equal
  // depth keep the order of the list: rooms, view props, floor props, islands.
  const floor = [
    ...layout.floorItems.map((room) => standingRoom(layout, album, room, anchors)),
    ...ownProps.filter(({ D }) => D >= wallStrip).map((prop) => standingViewProp(layout, album, prop, anchors)),
    ...(layout.fprops ?? []).map((prop) => standingProp(layout, album, prop, random)),
    ...layout.islands.map((isl) => standingIsland(layout, album, isl, screens)),
  ].sort((one, other) => one.D - other.D);

  // A picture of its own, because the lamplight is laid over the people too.
  const lights = album.keep(whole, (ctx) => drawLamps(ctx, layout));
  return { pages: album.pages, anchors, background, floor, lights, screens };
}
