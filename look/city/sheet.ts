/*
 * Paints single blocks, each cut out of a scene without plots or houses, and lines them up as
 * tiles. blockSheet and variantSheet turn subjects into named pairs of subject and view, and
 * drawTiles does the rest in two passes. The first paints every shown block on a scratch canvas to
 * learn its height, the second paints it for real in a tile high enough for all of them.
 */
import { type BlockPainter, blockAt } from '../../src/render/city/kit/blocks.ts';
import { inDepthOrder } from '../../src/render/city/kit/draw-list.ts';
import { cityTheme } from '../../src/render/city/kit/palette.ts';
import { newBounds } from '../../src/render/city/kit/projection.ts';
import { type CityMapScene, newScene } from '../../src/render/city/kit/scene.ts';
import { fillGround } from '../../src/render/city/kit/shapes.ts';
import { setDetail } from '../../src/render/city/view/camera.ts';
import { themeVar } from '../../src/render/common/theme.ts';
import type { Season } from '../../src/sim/records/project.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';

export interface Subject {
  paint: BlockPainter;
  /** Key of a region; `--region` wins. */
  region?: string;
  /** Cell whose seed decides what varies. */
  cell?: [c: number, r: number];
}

/**
 * Used wherever a subject names no cell. Measuring and painting must use the same cell, or the
 * height could belong to another variant.
 */
const usualCell: [c: number, r: number] = [2, 1];

export interface View {
  theme: Look['theme'];
  season: Season;
  /** Map pixels drawn larger, beside the `--zoom` of the whole picture. */
  scale: number;
}

/**
 * Gives a reader of theme variables for a light that the page itself need not have. Each call
 * switches the attribute on the root element, reads, and puts the old state back before it
 * returns. Dark is the absence of the attribute, so an undefined earlier value has to be deleted:
 * assigning it would store the word "undefined".
 */
function themeReader(theme: Look['theme']) {
  return (name: string) => {
    const { dataset } = document.documentElement;
    const before = dataset.theme;
    if (theme === 'light') dataset.theme = 'light';
    else delete dataset.theme;
    const value = themeVar(name);
    if (before === undefined) delete dataset.theme;
    else dataset.theme = before;
    return value;
  };
}

function sceneFor(ctx: CanvasRenderingContext2D, look: Look, { region }: Subject, view: View): CityMapScene {
  const style = look.region || region;
  const scene = newScene(ctx, { map: [], devs: [], season: view.season, ...(style ? { style } : {}) });
  cityTheme(scene, themeReader(view.theme));
  // Divides the scale of the context out of the canvas width. This has to happen before drawTiles
  // applies its own scale, which would change the result.
  scene.cssWidth = ctx.canvas.width / ctx.getTransform().a;
  const scale = look.zoom * view.scale;
  setDetail(scene, [scale, 0, 0, scale, 0, 0]);
  return scene;
}

/** One block with half a street around it. */
function paintAlone(scene: CityMapScene, { paint, cell: [c, r] = usualCell }: Subject) {
  const block = blockAt(scene, c, r);
  fillGround(scene, block.rect(-0.17, -0.17, 1.17, 1.17), scene.palette.asphalt);
  paint(scene, block);
  for (const item of inDepthOrder(scene.drawList)) item.f();
}

/** Map pixels from the middle of the block up to the highest mark, at least to the far corner. */
function heightOf(look: Look, subject: Subject, view: View): number {
  const scratch = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
  const scene = sceneFor(scratch, look, subject, view);
  const [c, r] = subject.cell ?? usualCell;
  const middle = blockAt(scene, c, r).point(0.5, 0.5).y;
  // Fresh bounds, so that only the marks of this block count. With its middle at y 100 and its
  // highest mark at y 40 the result is 60.
  scene.bounds = newBounds();
  paintAlone(scene, subject);
  return middle - scene.bounds[1];
}

const width = 134;
const below = 36;

/** Tiles of one size, as high as the highest thing among them. */
export function drawTiles(
  host: HTMLElement,
  look: Look,
  scale: number,
  shots: Readonly<Record<string, [Subject, View]>>,
) {
  const shown = Object.entries(shots).filter(([name]) => name.toLowerCase().includes(look.only.toLowerCase()));
  // The 0 keeps Math.max finite when the filter leaves nothing. The 2 is spare room above the
  // highest mark.
  const above = Math.max(0, ...shown.map(([, [subject, view]]) => heightOf(look, subject, view))) + 2;
  const size = { width: width * scale, height: (above + below) * scale, ground: 'transparent' };
  const painters = shown.map(([name, [subject, view]]) => {
    const paint = (ctx: CanvasRenderingContext2D) => {
      const scene = sceneFor(ctx, look, subject, view);
      const [c, r] = subject.cell ?? usualCell;
      const middle = blockAt(scene, c, r).point(0.5, 0.5);
      ctx.save();
      ctx.scale(scale, scale);
      // Comes after the scaling, so it counts in map pixels: the middle of the block lands at 67
      // across and at the common height down, which puts all blocks on one line.
      ctx.translate(width / 2 - middle.x, above - middle.y);
      paintAlone(scene, subject);
      ctx.restore();
    };
    return [name, paint] as const;
  });
  tiles(host, look, size, Object.fromEntries(painters));
}

type Subjects = Readonly<Record<string, Subject>>;

/** Every block once, in the light, season and size that the command asks for. */
export function blockSheet(host: HTMLElement, look: Look, subjects: Subjects) {
  const view = { theme: look.theme, season: look.season, scale: 1 };
  drawTiles(host, look, 1, Object.fromEntries(Object.entries(subjects).map(([name, one]) => [name, [one, view]])));
}

/** The same few blocks by night and by day, in four seasons and three sizes. */
export function variantSheet(host: HTMLElement, look: Look, subjects: Subjects) {
  const seasons: Season[] = ['summer', 'autumn', 'winter', 'spring'];
  // Seasons vary only at scale 1, which gives eight tiles for a subject there and two at each
  // larger scale. The names leave out the scale, so every scale needs its own record and its own
  // call. The filter sees the full name, so "winter night" works too.
  for (const scale of [1, 1.6, 3]) {
    const shots = Object.entries(subjects).flatMap(([name, subject]) =>
      (['dark', 'light'] as const).flatMap((theme) =>
        (scale === 1 ? seasons : [look.season]).map((season) => {
          const view = { theme, season, scale };
          return [`${name}, ${season} ${theme === 'dark' ? 'night' : 'day'}`, [subject, view]] as const;
        }),
      ),
    );
    drawTiles(host, look, scale, Object.fromEntries(shots) as Record<string, [Subject, View]>);
  }
}
