import { type SurfaceTexture, surfaceTextures } from './surface-textures.ts';
import { newTile } from './tile.ts';
import { type WindowTexture, windowTextures } from './window-textures.ts';

export type TextureName = SurfaceTexture | WindowTexture;

const recipes = { ...surfaceTextures, ...windowTextures };
const tiles = new Map<TextureName, HTMLCanvasElement>();
const patterns = new Map<TextureName, CanvasPattern>();

/** Every texture that there is. */
export const textureNames = Object.keys(recipes) as TextureName[];

/** The tile of a texture. It is painted once, and serves by day and by night, in every season. */
function buildTextures(name: TextureName): HTMLCanvasElement {
  const known = tiles.get(name);
  if (known) return known;
  const tile = newTile(name);
  recipes[name](tile);
  tiles.set(name, tile.ctx.canvas);
  return tile.ctx.canvas;
}

/** The same as a fill without end. Whoever lays it sets its transform first. */
export function texturePattern(name: TextureName): CanvasPattern {
  const known = patterns.get(name);
  if (known) return known;
  const tile = buildTextures(name);
  const pattern = tile.getContext('2d')?.createPattern(tile, 'repeat');
  if (!pattern) throw new Error(`The tile of ${name} is empty.`);
  patterns.set(name, pattern);
  return pattern;
}
