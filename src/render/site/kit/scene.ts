import type { Project, Season } from '../../../sim/records/project.ts';
import type { Region } from '../../../world/tables/cities.ts';
import { offscreenContext, type Point, prefersReducedMotion, type Rect } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { isHandedOver } from './model.ts';
import { refreshSitePalette, type SitePalette } from './palette.ts';

/** Made afresh by the getter at every call. */
export interface SiteState {
  /** Without a house nothing is drawn. */
  dev?: Project;
  season: Season;
  /** The city never sees snow. */
  warm: boolean;
  /** Missing: the style of the city in which the house stands. */
  style?: Region;
  paused: boolean;
}

/** A picture that is kept until its key changes. */
export interface CachedLayer {
  cv?: HTMLCanvasElement;
  g?: CanvasRenderingContext2D;
  /** Of the picture that it holds; empty: paint it at once. */
  key: string;
  /** The view last asked for, and the page's time when it was new. */
  want: string;
  t: number;
  /** For which scale and origin it was painted, and how far it reaches beyond each edge of the canvas. */
  view: { s: number; ox: number; oy: number; edge: number };
  /** The first picture, as long as it grows: its key, and how many of its steps are painted. */
  growing?: { key: string; painted: number } | undefined;
}

/**
 * First argument of every painter. A place is `i` along the main street, `j` toward the viewer and `h` up, in units of
 * which a storey has 3.2. The viewer sees the top of a box, its face at the greatest `j` (lower left, lit) and its face
 * at the greatest `i` (lower right).
 */
export interface SiteScene {
  mainCtx: CanvasRenderingContext2D;
  /** Where painters draw, in pixels of the page; swapped for layers and shadows, and always put back. */
  siteCtx: CanvasRenderingContext2D;
  /** One pixel, for painters of which only the shadow is wanted. */
  scratchCtx: CanvasRenderingContext2D;
  canvasW: number;
  canvasH: number;
  /** While a kept picture is painted, where the page's canvas lies in it. Sky and haze keep to that box. */
  screen: Rect | null;
  pixelRatio: number;
  /** Pixels a unit, and the pixel of the origin. */
  viewScale: number;
  viewOrigin: [ox: number, oy: number];
  /** The player's zoom and pan, in pixels. */
  userView: { s: number; dx: number; dy: number };
  /** −1: all. */
  selectedQueue: number;
  /** The house is open toward the street. */
  cut: boolean;
  /** Milliseconds; stands while the game is paused. */
  siteClock: number;
  siteNight: boolean;
  sitePalette: SitePalette;
  reducedMotion: boolean;
  /** Boxes add their shadow instead of drawing. */
  shadowPass: boolean;
  shadowHulls: Point[][];
  /** Of the still picture, for rings of rain. */
  sitePuddles: [i: number, j: number, h: number, r: number][];
  backLayer: CachedLayer;
  frontLayer: CachedLayer;
  getSiteState(): SiteState;
  /** Today's colour of a pair; a single one holds for both. */
  byNight(color: string | Readonly<Pair>): string;
}

const emptyLayer = (): CachedLayer => ({ key: '', want: '', t: 0, view: { s: 1, ox: 0, oy: 0, edge: 0 } });

/** A whole record for one canvas, with today's colours. It works on any context; the view sizes the canvas. */
export function newSiteScene(mainCtx: CanvasRenderingContext2D, getSiteState: () => SiteState): SiteScene {
  const { dev } = getSiteState();
  const scene: SiteScene = {
    mainCtx,
    siteCtx: mainCtx,
    scratchCtx: offscreenContext(1, 1),
    canvasW: 760,
    canvasH: 520,
    screen: null,
    pixelRatio: 1,
    viewScale: 8,
    viewOrigin: [0, 0],
    userView: { s: 1, dx: 0, dy: 0 },
    selectedQueue: -1,
    cut: !(dev && isHandedOver(dev)),
    siteClock: 0,
    siteNight: false,
    sitePalette: {} as SitePalette,
    reducedMotion: prefersReducedMotion(),
    shadowPass: false,
    shadowHulls: [],
    sitePuddles: [],
    backLayer: emptyLayer(),
    frontLayer: emptyLayer(),
    getSiteState,
    byNight: (color) => (typeof color === 'string' ? color : color[scene.siteNight ? 1 : 0]),
  };
  refreshSitePalette(scene);
  return scene;
}

/** The box that the player sees, in pixels of the picture that is being painted. */
export const screenBox = ({ screen, canvasW, canvasH }: SiteScene): Rect => screen ?? [0, 0, canvasW, canvasH];
