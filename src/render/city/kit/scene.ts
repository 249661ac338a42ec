import { ownRow } from '../../../base/lookup.ts';
import type { CitySize, HouseClass, Plot } from '../../../sim/records/plan.ts';
import type { Developer, Project, Season } from '../../../sim/records/project.ts';
import { type Point, prefersReducedMotion, type Rect } from '../../common/canvas.ts';
import { type CityStyle, cityStyleRow } from '../../common/city-styles.ts';
import { isSnowy, type Pair } from '../../common/theme.ts';
import type { DrawItem } from './draw-list.ts';
import { driftClouds, driftLeaves, weatherParticles } from './drift.ts';
import type { BlockKind, CityOutline, LakeDecoration, ShopBrand } from './kinds.ts';
import { cityTheme, type Palette } from './palette.ts';
import { type Bounds, mapHeight, mapWidth } from './projection.ts';

/** What a screen asks for. The map reads it in every frame: screens change it in place. */
export interface MapRequest {
  focus?: Plot | null;
  zoom?: number;
  /** Map pixels. */
  zoomLift?: number;
  highlight?: Plot;
  preview?: HousePreview;
  building?: boolean;
  showPrices?: boolean;
  /** In place of those of the round. */
  devs?: (Developer | Project)[];
}

export interface HousePreview {
  plot: Plot;
  floors: number;
  cls: HouseClass;
  style?: string;
  arch?: string;
  crown?: string;
  balc?: string;
  phaseN: number;
  order?: number[] | null;
}

/** Made afresh by the getter at every call; the request is laid over it last. */
export interface CityMapState extends MapRequest {
  /** Style, size and city are read once, when the map is made; the city also later, for the colour of the trucks. */
  style?: string;
  size?: CitySize;
  city?: string;
  map: Plot[];
  devs: (Developer | Project)[];
  /** None at home and in the headquarters. */
  player?: Developer | Project;
  /** Only in an auction. */
  lots?: Plot[] | null;
  season?: Season;
  paused?: boolean;
}

/** Map pixels to canvas pixels. */
export type ViewTransform = [a: number, b: 0, c: 0, d: number, e: number, f: number];

/** First argument of every painter. */
export interface CityMapScene {
  // written by the view, most of it in every frame
  mainCtx: CanvasRenderingContext2D;
  /** Where painters draw; swapped while a layer is painted. */
  ctx: CanvasRenderingContext2D;
  /** Moving things take their rest pose. */
  paintingLayer: boolean;
  drawList: DrawItem[];
  /** Milliseconds; stands while the game is paused. */
  mapClock: number;
  windStrength: number;
  /** Above 1.3 and 2.2 canvas pixels for a map pixel, in the layer being painted. */
  zoomDetail: boolean;
  zoomFineDetail: boolean;
  /** Null before the first frame. */
  viewTransform: ViewTransform | null;
  cameraView: { s: number; x: number; y: number; init: boolean };
  /** What the painter now running touches; null while nothing is measured. */
  bounds: Bounds | null;
  /** By plot id, renewed with the draw list. */
  plotAnchors: Map<number, PlotAnchor>;
  /** City whose colour the trucks wear. */
  vehicleCity?: string;
  season: Season;
  dark: boolean;
  palette: Palette;
  paletteStamp: number;
  /** How the page fits the picture into its box; empty until the canvas was sized for the first time. */
  canvasFit: string;
  cssWidth: number;
  /** What the page shows of the frame of 760 × 580: it may cut off the edges. */
  frameSeen: Rect;
  alive: boolean;
  frameHandle: number;

  // settled when the map is made
  reducedMotion: boolean;
  initialState: CityMapState;
  styleRow: CityStyle;
  sizeScale: number;
  cityId: string;
  /** 0 to 996. */
  citySeed: number;
  driftLeaves: { x: number; y: number; z: number; v: number; c: string }[];
  driftClouds: { x: number; y: number; s: number }[];
  /** Drops of rain, or flakes of snow. */
  weatherParticles: { x: number; y: number; z: number; v: number }[];
  /** Messages over plots, oldest first: waiting and on show. */
  popupQueue: Popup[];

  // written once by the layout of the city
  /** Cells, and the same box in units of the ground with a street's width around it. */
  cityBounds: {
    minC: number;
    maxC: number;
    minR: number;
    maxR: number;
    minX: number;
    minY: number;
    maxX: number;
    maxY: number;
  };
  cityShape: CityOutline;
  /** Read them with `isCityCell` and `outlineValue`. */
  cityMask: Uint8Array;
  outlineValues: Float32Array;
  blockList: { c: number; r: number }[];
  /** Keys are "c:r". */
  blockKinds: Map<string, BlockKind>;
  specialCells: Map<string, BlockKind>;
  storeCells: Map<string, { b: ShopBrand }>;
  streetLinesX: number[];
  streetLinesY: number[];
  streetRunsX: Run[][];
  streetRunsY: Run[][];
  lakeBlock: { c0: number; r0: number };
  /** Centre, half sizes, and how far the shore fills them. */
  lakeBox: {
    x0: number;
    y0: number;
    x1: number;
    y1: number;
    cx: number;
    cy: number;
    hx: number;
    hy: number;
    fx: number;
    fy: number;
  };
  /** Both streets cross the lake; only the one at constant x; only the one at constant y. */
  lakeMode: 0 | 1 | 2;
  lakeDecorations: LakeDecoration[];
  lakeSwimmers: { r: number; a: number; v: number; q: number }[];
  ringRoad: RingRoad | null;
  /** Islands only. */
  coast: Coast | null;
  walkers: Walker[];
  cars: Car[];
  shoppers: Shopper[];
  storeCarParkCars: ParkedCar[];

  /** The shore at scale 1, the edge of the water at 0.9. */
  lakeOutline(scale: number, points?: number): Point[];
  /** Below 0 inside the city. */
  edgeDistance(x: number, y: number): number;
  /** Not the same as "the season is winter". */
  snowy(): boolean;
  byNight<T>(pair: Readonly<Pair<T>>): T;
}

/** Where the words over a plot stand, in pixels of the map. */
export interface PlotAnchor extends Point {
  /** Up to where the cranes on the plot reach in the picture. */
  craneTop?: number;
}

/** How a message over a plot looks; `sink` goes down instead of up. */
export type PopupKind = 'work' | 'good' | 'bad' | 'warn' | 'info' | 'doc' | 'lost' | 'sink';

/** A short message that rises over a plot. The time is that of the frames, in milliseconds. */
export interface Popup {
  plotId: number;
  text: string;
  kind: PopupKind;
  /** About a rival, or a note beside a message. */
  small: boolean;
  start: number;
  /** Pixels aside, so that several keep clear of each other. */
  dx: number;
}

export interface Run {
  lo: number;
  hi: number;
}

/** Somebody on a street: `t` in laps, `v` in laps a second, signed. */
export interface Mover {
  alongX: boolean;
  line: number;
  lo: number;
  len: number;
  t: number;
  v: number;
  col: string;
}
export interface Walker extends Mover {
  dog: boolean;
  /** Looks of the figure. */
  pv: number;
  bike: boolean;
}
export interface Car extends Mover {
  bus: boolean;
}

/** A customer: the door, the pavement before it, one visit in `P` seconds, brand, chance of a bag. */
export interface Shopper {
  dx: number;
  dy: number;
  sy: number;
  lo: number;
  hi: number;
  P: number;
  off: number;
  s: number;
  b: ShopBrand;
  bag: number;
}
/** A customer's car: its place, the street it comes from, one visit in `P` seconds. */
export interface ParkedCar {
  x: number;
  y: number;
  ry: number;
  P: number;
  off: number;
  col: string;
}

/** A shop: name and sign, ground, lettering, accent. */
export interface Brand {
  t: string;
  s: string;
  bg: string;
  fg: string;
  acc: string;
}

export interface Coast {
  cx: number;
  cy: number;
  /** 144 radii. */
  profile: number[];
  rings: { shallow: Point[]; sand: Point[]; grass: Point[] };
  boats: { a: number; v: number; m: number; sail: boolean }[];
}

export interface RingRoad {
  N: number;
  pt(ray: number, offset: number): Point;
  /** Whether a place lies within its middle, or no more than `beyond` outside. */
  surrounds(x: number, y: number, beyond: number): boolean;
  stubs: [axis: 'x' | 'y', at: number, from: number, to: number][];
}

const sizeScales: Record<CitySize, number> = { big: 0.8, mid: 0.88, small: 1 };

const seedOfCity = (id: string) => [...id].reduce((seed, sign) => (seed * 31 + sign.charCodeAt(0)) % 997, 7);

/** A whole record for one canvas. It works without a page; the layout of the city is still to be written into it. */
export function newScene(
  mainCtx: CanvasRenderingContext2D,
  initialState: CityMapState = { map: [], devs: [] },
): CityMapScene {
  const cityId = initialState.city ?? '';
  const scene: CityMapScene = {
    mainCtx,
    ctx: mainCtx,
    paintingLayer: false,
    drawList: [],
    mapClock: 0,
    windStrength: 0.6,
    zoomDetail: true,
    zoomFineDetail: false,
    viewTransform: null,
    cameraView: { s: 1, x: mapWidth / 2, y: mapHeight / 2, init: false },
    bounds: null,
    plotAnchors: new Map(),
    season: initialState.season ?? 'summer',
    dark: false,
    palette: {} as Palette,
    paletteStamp: 0,
    canvasFit: '',
    cssWidth: mapWidth,
    frameSeen: [0, 0, mapWidth, mapHeight],
    alive: true,
    frameHandle: 0,

    reducedMotion: prefersReducedMotion(),
    initialState,
    styleRow: cityStyleRow(initialState.style),
    sizeScale: ownRow(sizeScales, initialState.size) ?? 1,
    cityId,
    citySeed: seedOfCity(cityId),
    driftLeaves: driftLeaves(),
    driftClouds: driftClouds(),
    weatherParticles: weatherParticles(),
    popupQueue: [],

    cityBounds: { minC: 0, maxC: 0, minR: 0, maxR: 0, minX: 0, minY: 0, maxX: 0, maxY: 0 },
    cityShape: 'blob',
    cityMask: new Uint8Array(),
    outlineValues: new Float32Array(),
    blockList: [],
    blockKinds: new Map(),
    specialCells: new Map(),
    storeCells: new Map(),
    streetLinesX: [],
    streetLinesY: [],
    streetRunsX: [],
    streetRunsY: [],
    lakeBlock: { c0: 0, r0: 0 },
    lakeBox: { x0: 0, y0: 0, x1: 0, y1: 0, cx: 0, cy: 0, hx: 0, hy: 0, fx: 1, fy: 1 },
    lakeMode: 0,
    lakeDecorations: [],
    lakeSwimmers: [],
    ringRoad: null,
    coast: null,
    walkers: [],
    cars: [],
    shoppers: [],
    storeCarParkCars: [],

    lakeOutline: () => [],
    edgeDistance: () => 0,
    snowy: () => isSnowy(scene.season, scene.styleRow),
    byNight: (pair) => pair[scene.dark ? 1 : 0],
  };
  cityTheme(scene);
  return scene;
}
