import type { Region } from '../../../world/tables/cities.ts';
import type { QuarterRoof } from '../kit/palette.ts';
import type { SiteScene } from '../kit/scene.ts';
import type { WindowPattern } from '../kit/window-textures.ts';

/** What stands on a piece of ground in the quarter around the site. */
export type ParcelKind =
  | 'park'
  | 'plaza'
  | 'walkup'
  | 'shophouse'
  | 'pub'
  | 'brick'
  | 'row'
  | 'fach'
  | 'cubeHouses'
  | 'villa'
  | 'jhouse'
  | 'shopStrip'
  | 'slab'
  | 'tower'
  | 'vacant';

/** How people build around the site. A kind or a window that stands here twice is twice as likely. */
export interface RegionRow {
  /** Roofs of blocks. */
  top: QuarterRoof;
  win: readonly WindowPattern[];
  /** Parcels in front of the site. */
  low: readonly ParcelKind[];
  /** Words on shops, for `translate`: those in Cyrillic letters follow the player's language, the others stay. */
  signs: readonly string[];
  /** The signs glow. */
  neon?: true;
}

const cafe = 'CAFÉ';

export const regionRows: Readonly<Record<Region, RegionRow>> = {
  ru: {
    top: 'flat',
    win: ['P', 'A'],
    low: ['walkup', 'shophouse', 'walkup', 'park'],
    signs: ['ПРОДУКТЫ', 'АПТЕКА', 'ЦВЕТЫ', 'КОФЕ', 'ХЛЕБ'],
  },
  by: {
    top: 'plainRoof',
    win: ['P', 'A'],
    low: ['walkup', 'shophouse', 'park', 'walkup'],
    signs: ['ПРАДУКТЫ', 'АПТЭКА', 'КВЕТКІ', 'КАВА'],
  },
  jp: {
    top: 'plainRoof',
    win: ['G', 'B'],
    // Seeds choose by place, and hardly ever the second: there, the houses with broad eaves would be missing.
    low: ['jhouse', 'shopStrip', 'shophouse', 'shopStrip'],
    signs: ['ラーメン', '薬局', '花屋', '喫茶'],
  },
  us: {
    top: 'tank',
    win: ['L', 'G'],
    low: ['villa', 'shophouse', 'brick', 'villa'],
    signs: ['DINER', 'DELI', 'PHARMACY', 'DONUTS'],
  },
  eu: {
    top: 'pitch',
    win: ['G'],
    low: ['row', 'shophouse', 'row', 'park'],
    signs: [cafe, 'PHARMACIE', 'FLEURS', 'BOULANGERIE'],
  },
  de: {
    top: 'steep',
    win: ['G', 'B'],
    low: ['fach', 'row', 'fach', 'shophouse'],
    signs: ['BÄCKEREI', 'APOTHEKE', cafe, 'BIERSTUBE'],
  },
  nordic: {
    top: 'pitch',
    win: ['G', 'B'],
    low: ['row', 'row', 'shophouse', 'park'],
    signs: ['KAFFE', 'BLOMSTER', 'BAGERI', 'APOTEK'],
  },
  arab: {
    top: 'dome',
    win: ['M', 'L'],
    low: ['cubeHouses', 'cubeHouses', 'shophouse'],
    signs: [cafe, 'صيدلية', 'مخبز', 'ورد'],
  },
  cn: {
    top: 'crown',
    win: ['L', 'B'],
    low: ['shopStrip', 'shophouse', 'shopStrip'],
    signs: ['超市', '茶馆', '药店', '面馆'],
    neon: true,
  },
  latin: {
    top: 'flat',
    win: ['A', 'G'],
    low: ['cubeHouses', 'row', 'shophouse'],
    signs: [cafe, 'FARMACIA', 'FLORES', 'PANADERÍA'],
  },
  uz: {
    top: 'plainRoof',
    win: ['M', 'P'],
    low: ['cubeHouses', 'shophouse', 'cubeHouses'],
    signs: ['НОН', 'ЧОЙХОНА', 'ГУЛЛАР', 'ДОРИХОНА'],
  },
  md: {
    top: 'hipTall',
    win: ['P', 'G'],
    low: ['villa', 'row', 'shophouse'],
    signs: ['VINURI', 'FARMACIE', 'FLORI', 'PÂINE'],
  },
  ie: {
    top: 'pitch',
    win: ['G'],
    low: ['row', 'row', 'pub'],
    signs: [cafe, 'BOOKS', 'BAKERY', 'CHEMIST'],
  },
  cy: {
    top: 'plainRoof',
    win: ['A', 'B'],
    low: ['cubeHouses', 'villa', 'cubeHouses'],
    signs: ['ΚΑΦΕ', 'ΦΑΡΜΑΚΕΙΟ', 'ΑΡΤΟΣ', 'ΑΝΘΗ'],
  },
  bl: {
    top: 'hip',
    win: ['B', 'G'],
    low: ['villa', 'cubeHouses', 'villa'],
    signs: ['WARUNG', 'KOPI', 'BATIK', 'ROTI'],
  },
};

export const regionRow = ({ sitePalette }: SiteScene): RegionRow => regionRows[sitePalette.tk] ?? regionRows.ru;

/** Roofs with slopes. */
export const pitchedRoofKinds: ReadonlySet<QuarterRoof> = new Set(['pitch', 'hip', 'steep', 'pagoda', 'hipTall']);
