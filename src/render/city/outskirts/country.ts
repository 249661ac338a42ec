import { colorChannels, rgbToHex, shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import type { Season } from '../../../sim/records/project.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { landColors, skyColors } from '../kit/country-colors.ts';
import type { DrawItem } from '../kit/draw-list.ts';
import type { CityMapScene, ViewTransform } from '../kit/scene.ts';

export type HorizonKind =
  | 'taiga'
  | 'ridge'
  | 'khibiny'
  | 'ural'
  | 'alps'
  | 'rockies'
  | 'tianshan'
  | 'fjord'
  | 'fuji'
  | 'karst'
  | 'mesa'
  | 'volcano'
  | 'rolling'
  | 'green';

export type Crop =
  | 'wheat'
  | 'rape'
  | 'buck'
  | 'sun'
  | 'flax'
  | 'plow'
  | 'hay'
  | 'meadow'
  | 'pasture'
  | 'lav'
  | 'vine'
  | 'tea'
  | 'cotton'
  | 'melon'
  | 'corn'
  | 'soy'
  | 'pivot'
  | 'rice'
  | 'banana'
  | 'coffee'
  | 'sugar';

export type CountryTree =
  'spruce' | 'cedar' | 'birch' | 'oak' | 'poplar' | 'cypress' | 'bamboo' | 'sakura' | 'palm' | 'jungle';

export type VillageKind = 'log' | 'izba' | 'minka' | 'flat' | 'ranch' | 'cabin';
export type HillMark = 'church' | 'pagoda' | 'castle' | 'windmill' | 'watertower';

/** Keys with their shares; they need not add up to one. */
type Weights<Key extends string> = Partial<Record<Key, number>>;

/** What the countryside of a region looks like. Whatever is missing takes the usual. */
export interface TerrainStyle {
  hz?: HorizonKind;
  f?: Weights<Crop>;
  belts?: 'mixed' | 'birch' | 'poplar' | 'cypress';
  wood?: Weights<CountryTree>;
  vill?: VillageKind;
  mark?: HillMark;
  lakes?: number;
  terr?: number;
  torii?: boolean;
  desert?: boolean;
  walls?: boolean;
  /** Multiplies the chance of woods. */
  forestK?: number;
}

/** What the map keeps of the countryside. */
export interface Outskirts {
  draw(view: ViewTransform): void;
  /** Small steps in painting order. */
  plan(view: ViewTransform): (() => void)[];
  /** Milliseconds; adds to the items. */
  movers(clock: number, elapsed: number, items: DrawItem[]): void;
}

/** First argument of every painter of the countryside. Laid out once; lists in the order in which they were filled. */
export interface Country {
  /** Read its season, its colours and its context at each use: they change. */
  scene: CityMapScene;
  /** The region's row, the city's own keys laid over it. */
  style: TerrainStyle;
  woodMix: Weights<CountryTree>;
  /** False: an island, with `islets` only. */
  countrysideOn: boolean;
  /** Middle of the city. */
  cx: number;
  cy: number;
  highways: Highway[];
  river: River | null;
  railway: Railway | null;
  hills: Hill[];
  lakes: CountryLake[];
  villages: VillageHouse[][];
  farmsteads: Farmstead[];
  pylons: Point[];
  woods: WoodCell[];
  deserts: DesertCell[];
  fields: CropField[];
  belts: ShelterBelt[];
  loneTrees: TreeSpec[];
  islets: Islet[];
  /** Far to near. */
  horizon: HorizonLayer[];
}

/** "x": runs along y at x = v. The same goes for the river and the railway. */
export interface Highway {
  ax: 'x' | 'y';
  v: number;
  a0: number;
  a1: number;
}
export interface River {
  ax: 'x' | 'y';
  w: number;
  ph: number;
  /** The middle of the river, and its width, at a place along it. */
  at(t: number): number;
  wd(t: number): number;
}
export interface Railway {
  ax: 'x' | 'y';
  v: number;
  col: string;
}

export interface Hill {
  x: number;
  y: number;
  r: number;
  h: number;
  s: number;
  kind: 'hill' | 'terr';
  /** Steps of a terraced hill. */
  n?: number;
  /** A hill has one of the two. */
  deco?: 'rows' | 'walls' | 'desert' | 'meadow' | 'forest';
  mark?: HillMark;
}
export interface CountryLake {
  x: number;
  y: number;
  rx: number;
  ry: number;
  s: number;
  ph: number;
  pier: boolean;
  isle: boolean;
}
export interface VillageHouse {
  x: number;
  y: number;
  s: number;
  ax: 'x' | 'y';
}
export interface Farmstead {
  x: number;
  y: number;
  s: number;
}
export interface Islet {
  x: number;
  y: number;
  r: number;
  s: number;
}
export interface WoodCell {
  x0: number;
  y0: number;
  s: number;
  taiga: boolean;
  sp: CountryTree;
}
export interface DesertCell {
  x: number;
  y: number;
  s: number;
  pivot: boolean;
}
export interface CropField {
  pts: Point[];
  bb: Rect;
  kind: Crop;
  s: number;
  /** The furrows run along x. */
  rd: boolean;
  /** Brightness. */
  v: number;
  cx: number;
  cy: number;
}
/** The seed lies between 0 and 1. */
export type TreeSpec = [x: number, y: number, scale: number, seed: number, species: CountryTree];
interface ShelterBelt {
  pts: TreeSpec[];
  d: number;
}

/** One row of mountains. A single peak has equal ends in `h` and `w`, and no gap. */
export interface HorizonRange {
  off: number;
  sh: 'round' | 'plateau' | 'alps' | 'dome' | 'fuji' | 'cone' | 'pillar' | 'mesa';
  h: [number, number];
  w: [number, number];
  gap?: [number, number];
  col: string;
  haze: number;
  forest?: 'spruce' | 'cedar' | 'mixed' | 'jungle' | 'tuft';
  patch?: 'fields' | 'meadow' | 'walls';
  snow?: number;
  rock?: boolean;
  streak?: boolean;
  single?: boolean;
  mist?: boolean;
  strata?: boolean;
  smoke?: boolean;
  skirt?: string;
}
/** One place along the crest of a range. */
export interface RidgeSample {
  /** Number of the sample, and how far along the range it stands. */
  g: number;
  s: number;
  /** Under the crest, on the ground. */
  x: number;
  y: number;
  /** Pixels of the map: the same place, and the foot of the slope before it. */
  bx: number;
  by: number;
  fx: number;
  fy: number;
  /** Pixels. */
  h: number;
  /** The peak that is highest here, or -1. */
  who: number;
}
export interface Peak {
  /** Where along the range. */
  sp: number;
  h: number;
  /** Half of its width. */
  w: number;
}
/** A strip of fields from one sample to another, between two shares of the height. */
export interface FieldBand {
  a: number;
  b: number;
  t0: number;
  t1: number;
  k: number;
}
export interface HorizonLayer {
  ly: HorizonRange;
  /** 0: the farthest. */
  li: number;
  /** Height of its highest sample. */
  top: number;
  samples: RidgeSample[];
  peaks: Peak[];
  bands: FieldBand[];
}

/** From x and y to a place across and along whatever runs on this axis, and back. */
export const onAxis = (ax: 'x' | 'y', a: number, b: number): [number, number] => (ax === 'x' ? [a, b] : [b, a]);

/** A number from 0 to 1 that belongs to this city and the given salt. */
export const countryRandom = ({ scene }: Pick<Country, 'scene'>, salt: number): number =>
  seededHash(scene.citySeed, salt);

/** The day colour of anything in the fields, dimmed by night. */
export const countryNight = ({ scene }: Pick<Country, 'scene'>, color: string) =>
  scene.dark ? shadeColor(color, 0.52) : color;

/** The day colour of snow, dimmed by night. Its red goes first, for snow in the dark is blue and never grey. */
export function snowNight({ scene }: Pick<Country, 'scene'>, color: string): string {
  if (!scene.dark) return color;
  const [red, green, blue] = colorChannels(color);
  return rgbToHex(0.36 * red, 0.41 * green, 0.47 * blue);
}

/** The same for ground that is white in winter. */
export const groundColor = (country: Pick<Country, 'scene'>, bare: string, underSnow: string) =>
  country.scene.snowy() ? snowNight(country, underSnow) : countryNight(country, bare);

/** Snow on the ground and on the mountains. */
export const snowTint = ({ scene }: Pick<Country, 'scene'>) => scene.byNight(skyColors.snow);

const seasonNames: readonly Season[] = ['spring', 'summer', 'autumn', 'winter'];

/** The column of a table with four seasons. */
export const seasonIndex = ({ scene }: Pick<Country, 'scene'>) => seasonNames.indexOf(scene.season);

export const woodFloorColour = (country: Pick<Country, 'scene'>) =>
  countryNight(country, country.scene.season === 'autumn' ? landColors.woodFloorAutumn : landColors.woodFloor);
