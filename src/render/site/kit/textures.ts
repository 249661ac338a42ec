import { paintedOnce } from '../../common/canvas.ts';
import { type SurfaceTexture, surfaceTextures } from './surface-textures.ts';
import { newTile } from './tile.ts';
import { type WindowTexture, windowTextures } from './window-textures.ts';

export type TextureName = SurfaceTexture | WindowTexture;

const recipes = { ...surfaceTextures, ...windowTextures };
const patterns = new WeakMap<HTMLCanvasElement, CanvasPattern>();

/** Every texture that there is. */
export const textureNames = Object.keys(recipes) as TextureName[];

/** The tile of a texture. It is painted once, and serves by day and by night, in every season. */
const buildTextures = paintedOnce((name: TextureName) => {
  const tile = newTile(name);
  recipes[name](tile);
  return tile.ctx.canvas;
});

/** The same as a fill without end. Whoever lays it sets its transform first. */
export function texturePattern(name: TextureName): CanvasPattern {
  const tile = buildTextures(name);
  const known = patterns.get(tile);
  if (known) return known;
  const pattern = tile.getContext('2d')?.createPattern(tile, 'repeat');
  if (!pattern) throw new Error(`The tile of ${name} is empty.`);
  patterns.set(tile, pattern);
  return pattern;
}
