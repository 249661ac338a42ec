import { hslColor } from '../../../base/colors.ts';
import type { GameScene } from './motion.ts';
import { slabHeight, type TowerSlab } from './tower-rules.ts';

type Place = readonly [x: number, y: number];

/** The tower is seen from above, in pixels of the page. Along x it comes towards the right, along z to the left. */
export interface TowerScene extends GameScene {
  width: number;
  height: number;
  /** The words stand beside the tower rather than above it. */
  isWide: boolean;
  /** Pixels for one unit. */
  scale: number;
  project(x: number, z: number, y: number): Place;
}

const sideways = Math.cos(Math.PI / 6);

export function towerScene(
  scene: GameScene,
  { width, height }: { width: number; height: number },
  camera: number,
): TowerScene {
  const isWide = width > 1.15 * height;
  const scale = isWide ? Math.min(width / 420, height / 290) : Math.min(width / 250, height / 330);
  const [middleX, middleY] = isWide ? [0.6 * width, 0.62 * height] : [width / 2, 0.6 * height];
  const project = (x: number, z: number, y: number): Place => [
    middleX + (x - z) * sideways * scale,
    middleY + ((x + z) / 2 - (y - camera)) * scale,
  ];
  return { ...scene, width, height, isWide, scale, project };
}

/** Of the upper edge of the sky. */
export const skyColor = ({ theme }: GameScene, hue: number) =>
  theme.isNight ? hslColor(hue, 0.3, 0.15) : hslColor(hue, 0.55, 0.9);

export function tracePath(ctx: CanvasRenderingContext2D, corners: readonly Place[]): void {
  for (const [i, [x, y]] of corners.entries()) {
    if (i === 0) ctx.moveTo(x, y);
    else ctx.lineTo(x, y);
  }
}

interface Faces {
  top: string;
  right: string;
  left: string;
}

/** The three sides that one sees of a block between two heights. */
export function drawBlock(scene: TowerScene, slab: TowerSlab, [foot, top]: readonly [number, number], faces: Faces) {
  const { ctx, project } = scene;
  const { x, z, w, d } = slab;
  const [right, front] = [x + w, z + d];
  const [near, nearFoot] = [project(right, front, top), project(right, front, foot)];
  const fill = (color: string, corners: readonly Place[]) => {
    ctx.fillStyle = color;
    ctx.beginPath();
    tracePath(ctx, corners);
    ctx.fill();
  };
  fill(faces.right, [project(right, z, top), near, nearFoot, project(right, z, foot)]);
  fill(faces.left, [project(x, front, top), near, nearFoot, project(x, front, foot)]);
  fill(faces.top, [project(x, z, top), project(right, z, top), near, project(x, front, top)]);
}

const windowWidth = 6;

/** Where windows begin on a side: counted from the same point on all storeys, so that they stand in columns. */
function windowPlaces(start: number, length: number): number[] {
  const places: number[] = [];
  const last = start + length - 1 - windowWidth;
  for (let place = Math.ceil((start + 2) / 12) * 12; place <= last; place += 12) places.push(place);
  return places;
}

function drawWindows({ ctx, project }: TowerScene, { x, z, w, d }: TowerSlab, foot: number): void {
  const [low, high] = [foot + 0.22 * slabHeight, foot + 0.68 * slabHeight];
  ctx.beginPath();
  const pane = (at: (along: number, y: number) => Place, place: number) => {
    const end = place + windowWidth;
    tracePath(ctx, [at(place, low), at(end, low), at(end, high), at(place, high)]);
  };
  for (const place of windowPlaces(z, d)) pane((along, y) => project(x + w, along, y), place);
  for (const place of windowPlaces(x, w)) pane((along, y) => project(along, z + d, y), place);
  ctx.fill();
}

/** A storey with its windows. What lies outside the picture is left out. */
export function drawSlab(scene: TowerScene, slab: TowerSlab, foot: number, hue: number, opacity = 1): void {
  const { ctx, theme, project, height } = scene;
  const { x, z, w, d } = slab;
  const top = foot + slabHeight;
  if (project(x, z, top)[1] > height || project(x + w, z + d, foot)[1] < 0) return;

  const light = theme.isNight ? 0.54 : 0.6;
  ctx.save();
  ctx.globalAlpha = opacity;
  drawBlock(scene, slab, [foot, top], {
    top: hslColor(hue, 0.62, light + 0.02),
    right: hslColor(hue, 0.52, light - 0.12),
    left: hslColor(hue, 0.48, light - 0.2),
  });
  ctx.globalAlpha = 0.45 * opacity;
  ctx.fillStyle = hslColor(hue, 0.3, theme.isNight ? 0.18 : 0.28);
  drawWindows(scene, slab, foot);
  ctx.globalAlpha = 0.55 * opacity;
  ctx.strokeStyle = hslColor(hue, 0.7, light + 0.18);
  ctx.lineWidth = 1;
  ctx.beginPath();
  tracePath(ctx, [project(x, z + d, top), project(x + w, z + d, top), project(x + w, z, top)]);
  ctx.stroke();
  ctx.restore();
}
