import type { Rect } from '../../../common/canvas.ts';
import type { Pair } from '../../../common/theme.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { isoBox } from '../../kit/shapes.ts';

/** What a crane lifts and a yard stores; `h` in pixels, `col` of a facade panel only. */
export interface MaterialPiece {
  kind: 'rebar' | 'form' | 'facadePanel' | 'pallet';
  h: number;
  col?: string;
}

export const rebarBundle: Pair = ['#8f4c34', '#5e3a2a'];
export const wallBlocks: Pair = ['#e2ded6', '#928d84'];
export const formwork: Pair = ['#d9a066', '#8a6a3a'];
const palletWood: Pair = ['#a88a5c', '#6b5a44'];
const palletHeight = 0.8;

type PiecePainter = (scene: CityMapScene, x: number, y: number, z: number, piece: MaterialPiece) => void;

const pieces: Record<MaterialPiece['kind'], PiecePainter> = {
  rebar(scene, x, y, z, { h }) {
    isoBox(scene, [x - 0.08, y - 0.014, x + 0.08, y + 0.014], z, h, scene.byNight(rebarBundle), { tk: 1.2 });
  },
  form(scene, x, y, z, { h }) {
    isoBox(scene, [x - 0.05, y - 0.04, x + 0.05, y + 0.04], z, h, scene.byNight(formwork));
  },
  facadePanel(scene, x, y, z, { h, col = scene.byNight(wallBlocks) }) {
    isoBox(scene, [x - 0.06, y - 0.008, x + 0.06, y + 0.008], z, h, col);
  },
  /** With blocks on it. */
  pallet(scene, x, y, z, { h }) {
    isoBox(scene, [x - 0.035, y - 0.035, x + 0.035, y + 0.035], z, palletHeight, scene.byNight(palletWood));
    const stack: Rect = [x - 0.033, y - 0.033, x + 0.033, y + 0.033];
    isoBox(scene, stack, z + palletHeight, h - palletHeight, scene.byNight(wallBlocks));
  },
};

/** One piece, its middle over a place on the ground and its foot at height `z`. */
export const drawMaterialPiece: PiecePainter = (scene, x, y, z, piece) => pieces[piece.kind](scene, x, y, z, piece);
