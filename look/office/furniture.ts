/*
 * Shows the furniture of the offices piece by piece, each on a tile of its own. `draw` gathers
 * named painters into records, one for the items and one for facilities and rooms, and passes each
 * to `tiles`; drawDesks does the same for desks and for small things. The painters get a layout
 * planned by layoutOf where they need one. inRoom and `enlarged` wrap them with a background and
 * an origin, so that a painter can draw around 0, 0.
 */
import { makeRng } from '../../src/base/random.ts';
import { drawDeskClutter } from '../../src/render/office/furniture/desk-clutter.ts';
import { drawDeskIsland, drawFrontChairBacks, drawSeat } from '../../src/render/office/furniture/desks.ts';
import { drawFloorRooms } from '../../src/render/office/furniture/floor-rooms.ts';
import { drawOfficeItem, officeItems } from '../../src/render/office/furniture/items.ts';
import { drawOwnerDesk } from '../../src/render/office/furniture/owner-desk.ts';
import { drawScreen } from '../../src/render/office/furniture/screens.ts';
import { drawWallFacilities } from '../../src/render/office/furniture/wall-facilities.ts';
import type {
  DeskIsland,
  FloorRoom,
  ItemKey,
  Level,
  OfficeLayout,
  RoomAnchors,
  SceneAnchors,
  WallFacility,
} from '../../src/render/office/kit/records.ts';
import { fillRect, heightToY } from '../../src/render/office/kit/shapes.ts';
import { drawStarBadge, drawThoughtBubble, thoughtKinds } from '../../src/render/office/life/thoughts.ts';
import { clutterKinds, departmentOrder } from '../../src/render/office/plan/department-looks.ts';
import { planOfficeLayout } from '../../src/render/office/plan/layout.ts';
import { levelThemes } from '../../src/render/office/plan/level-themes.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { levels, sampleOffice } from './sample-offices.ts';

type Ctx = CanvasRenderingContext2D;
type Painter = (ctx: Ctx) => void;

/**
 * Plans a sample office and adds company and items to the object that the planner returned. The
 * stage counts only for a full office, as an empty one has no items.
 */
function layoutOf(lvl: Level, filled: 'empty' | 'full', width: number, height: number, stage = 3): OfficeLayout {
  const data = sampleOffice(lvl, filled, stage);
  return Object.assign(planOfficeLayout(data, width, height), { company: data.company, items: data.items });
}

/** Where each item is at home. */
const home: Readonly<Record<ItemKey, readonly Level[]>> = {
  workbench: [1],
  fridge: [1],
  bike: [1],
  ladder: [1],
  reel: [1],
  cans: [1],
  boxes: [1],
  bucket: [1],
  toolbox: [1],
  printer: [2],
  cabinet: [2],
  bin: [2],
  coat: [2, 5],
  plantT: [2, 3, 4, 5, 6],
  lockers: [3, 5],
  vending: [3],
  mfp: [3, 6],
  recycle: [3],
  armchair: [3, 4],
  kitchenette: [3, 4],
  pod: [5, 6, 7],
  reception: [5, 6],
  lounge2: [5, 6, 7],
  bar: [6, 7],
  sculpt: [6, 7],
};

/** Against the wall and floor of its level. */
const inRoom =
  (lvl: Level, width: number, height: number, floor: number, paint: Painter): Painter =>
  (ctx) => {
    const { wall, floor: ground } = levelThemes[lvl];
    fillRect(ctx, 0, 0, width, height - floor, wall);
    fillRect(ctx, 0, height - floor, width, floor, ground);
    ctx.save();
    // The origin is the middle of the line between wall and floor: negative y is on the wall,
    // positive y on the floor. A tile of 260 by 290 with a floor of 60 has it at (130, 230).
    ctx.translate(width / 2, height - floor);
    paint(ctx);
    // Painters move the origin further without undoing it, so this takes back their shifts as
    // well.
    ctx.restore();
  };

const stages = [1, 2, 3] as const;
/**
 * A function instead of a constant, so that no two drawings share the lists.
 */
const noAnchors = (): SceneAnchors & RoomAnchors => ({ leds: [], steam: null, targets: [] });

/**
 * One width for each stage, read with the stage minus 1: the library at stage 2 is 178 wide.
 */
const facilityWidths = {
  coffee: [150, 190, 230],
  library: [94, 178, 262],
  server: [76, 142, 208],
  plotter: [178, 226, 274],
};
/**
 * Width and depth, the same at all stages.
 */
const rooms = { meeting: [220, 230], training: [200, 240], lounge: [230, 190], model: [160, 150] } as const;

/** Every item, facility, room and desk of the office by itself, and what is on screens, desks and minds. */
export default function draw(host: HTMLElement, look: Look): void {
  const items: Record<string, Painter> = {};
  for (const k of Object.keys(officeItems) as ItemKey[]) {
    // An item gets a tile for each level in its list: the coat appears as "item coat 2" and "item
    // coat 5".
    for (const lvl of home[k]) {
      const layout = layoutOf(lvl, 'empty', 549, 387);
      items[`item ${k} ${lvl}`] = inRoom(lvl, 260, 290, 60, (ctx) => {
        ctx.translate(0, 14);
        // The last argument is true for lounge2 at each of its levels, but for the bar at level 7
        // only, not at 6.
        drawOfficeItem(ctx, k, makeRng(313 * lvl + 7), layout, k === 'lounge2' || (k === 'bar' && lvl === 7));
      });
    }
  }
  tiles(host, look, { width: 260, height: 290 }, items);

  const facilities: Record<string, Painter> = {};
  for (const k of Object.keys(facilityWidths) as (keyof typeof facilityWidths)[]) {
    for (const lvl of stages) {
      const item = { k, lvl, X: 0, w: facilityWidths[k][lvl - 1] } as WallFacility;
      // Stages 1, 2 and 3 are shown in offices of level 1, 3 and 5.
      const layout = layoutOf((2 * lvl - 1) as Level, 'empty', 549, 387);
      facilities[`facility ${k} ${lvl}`] = inRoom(layout.lvl, 340, 290, 70, (ctx) =>
        drawWallFacilities(ctx, item, layout, { leds: [], steam: null }),
      );
    }
  }
  for (const k of Object.keys(rooms) as (keyof typeof rooms)[]) {
    for (const lvl of stages) {
      const [w, d] = rooms[k];
      const room: FloorRoom = { k, lvl, X: -100, D: 0, w, d };
      const layout = layoutOf((2 * lvl - 1) as Level, 'empty', 549, 387);
      facilities[`room ${k} ${lvl}`] = inRoom(layout.lvl, 340, 290, 170, (ctx) => {
        // Moves the origin to y 210 of the tile, with 90 of the floor above it and 80 below.
        ctx.translate(0, 90);
        drawFloorRooms(ctx, room, layout, noAnchors());
      });
    }
  }
  for (const lvl of levels) {
    const layout = layoutOf(lvl, 'empty', 549, 387);
    facilities[`room boss ${lvl}`] = inRoom(lvl, 340, 290, 150, (ctx) => {
      ctx.translate(0, 100);
      // Unlike the rooms above, the boss room is taken from the plan, with the place and size it
      // has there.
      drawFloorRooms(ctx, layout.boss, layout, noAnchors());
    });
  }
  tiles(host, look, { width: 340, height: 290 }, facilities);

  drawDesks(host, look);
}

/** The desks of every level, and the owner at work. */
function drawDesks(host: HTMLElement, look: Look) {
  const desks: Record<string, Painter> = {};
  for (const lvl of levels) {
    const layout = layoutOf(lvl, 'empty', 549, 387);
    // Each level has to plan at least one island, even for an empty office; without one, reading
    // its seats would throw.
    const isl = layout.islands[0] as DeskIsland;
    // A smaller copy of the island with at most four seats: the first two at -46, the others at
    // 46. Island and seats are copied, so the layout keeps its own values.
    const island = {
      ...isl,
      cols: 2,
      w: 194,
      seats: isl.seats.slice(0, 4).map((seat, i) => ({ ...seat, lx: i < 2 ? -46 : 46 })),
    };
    desks[`desk ${lvl}`] = inRoom(lvl, 340, 290, 150, (ctx) => {
      ctx.translate(0, 40);
      // The order matters, as later calls paint over earlier ones: the chair backs in front come
      // last.
      drawDeskIsland(ctx, island, layout.T, lvl);
      drawSeat(ctx, island, layout.T, lvl, {});
      drawFrontChairBacks(ctx, island, layout.T);
    });
    desks[`owner ${lvl}`] = inRoom(lvl, 340, 290, 150, (ctx) => {
      ctx.translate(0, 60);
      // All movement is 0, so the owner is shown at rest.
      drawOwnerDesk(ctx, layout, { turn: 0, typeL: 0, typeR: 0, bob: 0 });
    });
  }
  tiles(host, look, { width: 340, height: 290 }, desks);

  const small: Record<string, Painter> = {};
  const enlarged =
    (paint: Painter): Painter =>
    (ctx) => {
      fillRect(ctx, 0, 0, 130, 110, levelThemes[2].deskTop);
      ctx.save();
      ctx.translate(65, 65);
      // The drawing is magnified after the shift, so the tile of 130 by 110 shows about 54 by 46
      // units around the origin.
      ctx.scale(2.4, 2.4);
      paint(ctx);
      ctx.restore();
    };
  for (const kind of clutterKinds) {
    small[`clutter ${kind}`] = enlarged((ctx) => {
      // Shifts down by what a height of 76 amounts to in y, and by 8 more. This happens inside the
      // magnification, so the 8 become 19.2 on the tile.
      ctx.translate(0, 76 * heightToY + 8);
      drawDeskClutter(ctx, kind, 0, 0, makeRng(2));
    });
  }
  for (const dept of departmentOrder) {
    small[`screen ${dept}`] = enlarged((ctx) => drawScreen(ctx, [-21, -12, 43, 23], dept, 3, 0.2));
  }
  for (const kind of thoughtKinds)
    small[`thought ${kind}`] = enlarged((ctx) => drawThoughtBubble(ctx, 0, 15, 1, kind, 1));
  small.star = enlarged((ctx) => drawStarBadge(ctx, 0, 0, 1));
  tiles(host, look, { width: 130, height: 110 }, small);
}
