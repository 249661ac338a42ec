/*
 * Paints the empty room from back to front on one canvas, so each step lies over the ones before
 * it: floor, side walls, back wall, shading, baseboards, doors and details, ceiling edge, and last
 * the light and the floor overlay. All the steps take their measures from one layout. The corners
 * worked out at the start of drawRoom are handed on to the floor and ceiling steps, which keeps
 * the seams together.
 */
import { interior } from '../kit/palettes.ts';
import type { OfficeLayout } from '../kit/records.ts';
import {
  clipToPolygon,
  fillPolygon,
  fillRect,
  heightToY,
  strokeLine,
  strokePolyline,
  tintColor,
  verticalFade,
  wallH,
} from '../kit/shapes.ts';
import { drawBrickCourses, enterBackWallSpace, wallY } from '../kit/wall-frames.ts';
import { drawBackWall } from './back-wall.ts';
import { drawFloor, drawWindowLight, floorOutline } from './floor.ts';
import { drawFloorOverlay } from './floor-details.ts';
import { drawSideBaseboard, drawSideDoor, drawSideWallDetails, drawSideWindow, sideDoorPlace } from './side-walls.ts';

type Ctx = CanvasRenderingContext2D;

/**
 * The save and restore pair also undoes what `draw` changes in the context, such as the transform
 * of the back wall or a lowered alpha.
 */
function clipped(ctx: Ctx, outline: readonly number[], draw: () => void) {
  ctx.save();
  clipToPolygon(ctx, outline);
  draw();
  ctx.restore();
}

const cornerShade = 'rgba(40,25,15,0.25)';
/**
 * The same colour as cornerShade with alpha 0, so a fade between them changes only in strength,
 * not in hue.
 */
const noShade = 'rgba(40,25,15,0)';

/** Walls and floor of the empty room, and the sun in it. */
export function drawRoom(ctx: Ctx, layout: OfficeLayout) {
  const { lvl, T, W, H, k, TOP, fy0, roomW, proj } = layout;
  // Corners of the back wall on the canvas, and how high the walls stand at the front edge.
  const [left, right] = [proj(-roomW / 2, 0)[0], proj(roomW / 2, 0)[0]];
  const wallTop = H - wallH * heightToY * k;
  // Corners run round the outline: back top, back foot, front foot, front top. The front ones lie
  // on the canvas edge.
  const leftWall = [left, TOP, left, fy0, 0, H, 0, wallTop];
  const rightWall = [right, TOP, right, fy0, W, H, W, wallTop];

  clipped(ctx, floorOutline(layout, left, right), () => drawFloor(ctx, layout));
  fillPolygon(ctx, leftWall, tintColor(T.wall, -0.12));
  fillPolygon(ctx, rightWall, tintColor(T.wall, -0.05));
  fillRect(ctx, left, TOP, right - left, fy0 - TOP, T.wall);
  clipped(ctx, [left, TOP, right, TOP, right, fy0, left, fy0], () => {
    enterBackWallSpace(ctx, layout);
    drawBackWall(ctx, layout);
  });
  if (T.wallKind === 'brick') {
    for (const [outline, x0, x1] of [
      [leftWall, 0, left],
      [rightWall, right, W],
    ] as const)
      clipped(ctx, outline, () => {
        // Multiplying keeps an alpha set by the caller: 0.8 becomes 0.4.
        ctx.globalAlpha *= 0.5;
        drawBrickCourses(ctx, x0, TOP, x1, H, 9 * k, '#7c4636');
      });
  }

  clipped(ctx, floorOutline(layout, left, right), () => {
    const shade = verticalFade(ctx, fy0, fy0 + 40 * k, 'rgba(40,25,15,0.28)', noShade);
    // The strip is 20 * k wider than the back wall at either end; the clip trims it to the floor.
    fillRect(ctx, left - 20 * k, fy0, right - left + 40 * k, 40 * k, shade);
  });
  clipped(ctx, leftWall, () => {
    const shade = ctx.createLinearGradient(left - 60 * k, 0, left, 0);
    shade.addColorStop(0, noShade);
    shade.addColorStop(1, cornerShade);
    fillRect(ctx, left - 60 * k, TOP, 60 * k, H - TOP, shade);
  });

  ctx.save();
  enterBackWallSpace(ctx, layout);
  // In this space the floor line is y = 0 and up is negative, so -wallY(9) is a positive height.
  fillRect(ctx, -roomW / 2, wallY(9), roomW, -wallY(9), T.base);
  fillRect(ctx, -roomW / 2, wallY(9), roomW, 1.2, tintColor(T.base, 0.25));
  ctx.restore();
  drawSideBaseboard(ctx, layout, -1);
  drawSideBaseboard(ctx, layout, 1);
  if (lvl >= 2) drawSideDoor(ctx, layout, -1, sideDoorPlace);
  else drawSideWindow(ctx, layout, 1);
  drawSideWallDetails(ctx, layout);

  drawCeilingEdge(ctx, layout, left, right, wallTop);
  strokeLine(ctx, left, TOP, left, fy0, cornerShade, 1);
  strokeLine(ctx, right, TOP, right, fy0, 'rgba(40,25,15,0.16)', 1);
  drawWindowLight(ctx, layout, left, right);
  drawFloorOverlay(ctx, layout, left, right);
}

/** The room is cut open: this is the thickness of its ceiling. */
function drawCeilingEdge(ctx: Ctx, { W, k, TOP }: OfficeLayout, left: number, right: number, wallTop: number) {
  // Never thinner than 4 pixels: k = 0.5 gives 6, but k = 0.2 would give 2.4 and is raised to 4.
  const edge = Math.max(4, 12 * k);
  const [farLeft, farRight, top] = [left - 0.4 * edge, right + 0.4 * edge, TOP - edge];
  const color = interior.ceilingEdge;
  fillPolygon(ctx, [farLeft, top, farRight, top, right, TOP, left, TOP], color);
  fillPolygon(ctx, [left, TOP, farLeft, top, -edge, wallTop - edge, 0, wallTop], color);
  fillPolygon(ctx, [right, TOP, farRight, top, W + edge, wallTop - edge, W, wallTop], color);
  const rim = [-edge, wallTop - edge, farLeft, top, farRight, top, W + edge, wallTop - edge];
  strokePolyline(ctx, rim, interior.ceilingLine, 1.4);
}
