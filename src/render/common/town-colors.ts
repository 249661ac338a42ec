import type { Pair } from './theme.ts';

/**
 * Every colour of the town, by the name of what it is; planned houses wear those of `facades.ts`. A single colour is
 * meant for day, and night is computed from it: by `nightShade` for walls and details, by the roof or dome itself for
 * roofs. A pair (day, night) goes through the scene's `byNight` and is never shaded again. Lights stay as they are.
 *
 * A new wall colour stays clear of khaki by night if red is at least 1.15 × green, or blue at least 0.88 × green.
 */
export const townColors = {
  /** White render: modern blocks, churches, clinics, kiosks. */
  plaster: '#f6e6cc',
  /** Country houses, wineries, farmhouses. */
  cream: '#f6d6b2',
  /** Housing slabs and yards, first choice; also where a region has no list of its own. */
  apricot: '#efc58a',
  /** Housing, second choice beside apricot. */
  terracotta: '#d98f6c',
  /** Schools, older blocks. */
  ochre: '#dba65a',
  /** Southern churches; one house in a row of cream ones. */
  rose: '#e8a898',
  /** Brick houses, plinths, engine houses. */
  brick: '#b8664b',
  /** Old brick, podiums, pub fronts. */
  darkBrick: '#8a4a38',
  /** Walls, drums and minarets of steppe and desert. */
  adobe: '#dfc194',
  /** Cathedrals, towers, clock, monuments. */
  stone: '#e4d2ba',
  /** Ruins, round towers, dry walls. */
  rubble: '#b0aa9c',
  /** Malls, big stores, factories, skate parks. */
  concrete: '#cfc6b6',
  /** Cornices, pilasters, balconies of minarets. */
  trim: '#f5e5d2',
  /** Dark base under glass towers. */
  plinth: '#6b6f7a',
  /** Verandas, stages, jetties, barrels. */
  wood: '#9a6a42',
  /** Benches and tables in parks. */
  bench: '#a8713e',
  /** Temples, platforms, stone lanterns. */
  templeStone: '#b5aca0',
  /** Roof decks, tops of podiums. */
  deck: '#c9ac86',
  /** Parasols, tents, table tops, sails. */
  canvas: '#f4ecda',
  /** Tennis courts, running tracks. */
  clayCourt: '#c8694a',
  /** Basketball courts. */
  blueCourt: '#4f86b8',

  /** Every pitched roof without a colour of its region. */
  tile: '#b5553c',
  /** Domes and hips of the south. */
  orangeTile: '#c8693e',
  /** Church spires, terraces, water towers. */
  slate: '#5f6f86',
  /** Green church roofs and spires. */
  copper: '#5a9a86',
  /** Domes of mosques, markets, twin churches; pods of the television tower. */
  turquoise: '#3f9a9a',
  /** Pavilions in parks. */
  jade: '#2f7a64',

  /** Shop windows, panes in frames. */
  glass: ['#a9c8da', '#2f3a44'],
  /** Glazed bands, unlit panes. */
  windowBand: ['#8fb0c6', '#2a384e'],
  /** Glass walls: left side, right side, the storeys behind them, the sky in them. */
  curtainLeft: ['#9cc4dc', '#26364a'],
  curtainRight: ['#7fabc8', '#1f2c40'],
  curtainBody: ['#c2d3de', '#3d4b5e'],
  reflection: ['rgba(255,255,255,0.34)', 'rgba(140,176,220,0.14)'],
  stairGlass: ['#bcd8e6', '#3f5a78'],
  /** Window frames. */
  frame: ['#fbf6ea', '#9a8d78'],
  /** House doors. */
  door: ['#7a4a34', '#3a2a22'],
  /** Recesses, gates, belfries. */
  opening: ['#453a34', '#1c1a20'],
  /** Arcades and tall church windows: a trace of warmth inside, never lit. */
  arch: ['#6b5244', '#4a3424'],
  /** Half-timbering. */
  timber: ['#5d4030', '#241a16'],
  /** Balcony slabs of old housing. */
  balcony: ['#f4ead6', '#55504a'],
  /** Masts, crosses, gilded domes and tips. */
  finial: ['#a87c28', '#a87c28'],
  /** Masts, rails, swings, wheels, flagpoles. */
  steel: ['#8f98a2', '#8690a0'],
  lampPole: ['#4d5860', '#5d6878'],
  /** Wooden posts and poles. */
  post: ['#8a6a4c', '#5a4836'],
  /** Water tanks on roofs. */
  tank: ['#b07a4a', '#6b4a34'],
  solar: ['#2c4a72', '#1d2c48'],
  /** Planted roofs and steps. */
  greenRoof: ['#8fbf6a', '#33502f'],
  /** Raked gardens, rims of fountains. */
  gravel: ['#e9e0c8', '#4d4a44'],
  /** Fences of building sites. */
  hoarding: ['#6f9cc0', '#3f5873'],

  clayYard: ['#e6d3aa', '#5a4a38'],
  /** Garden inside a courtyard. */
  courtGarden: ['#b7cf98', '#33482f'],

  water: ['#7fc0dc', '#1f4b68'],
  warmWater: ['#5fc8d2', '#1d5a66'],
  /** Where conifers grow. */
  coldWater: ['#6faed0', '#1b3f5a'],
  pool: ['#6fd0e0', '#2a7f92'],
  poolRim: ['#f4efe2', '#7a8288'],
  /** Shores too. */
  sand: ['#f0dfae', '#85775e'],
  surf: ['#f2faf8', '#5d8a94'],
  waveCrest: ['rgba(255,255,255,0.5)', 'rgba(170,205,225,0.25)'],
  ripple: ['rgba(255,255,255,0.55)', 'rgba(190,214,236,0.28)'],
  bridgeRail: ['#eef0ee', '#8f9aa6'],
  ice: ['#dfe9f0', '#56636e'],

  hedge: ['#3d7f50', '#24563a'],
  vine: ['#5c9a42', '#33562f'],
  reed: ['#5d8f4a', '#3f5f40'],
  lilyPad: ['#6aa85a', '#356a48'],

  /** Under a thing, as wide as itself. Nothing casts a long shadow, buildings none at all. */
  shadow: ['rgba(48,58,84,0.18)', 'rgba(6,9,22,0.34)'],
  cloudShadow: ['rgba(48,58,84,0.09)', 'rgba(6,9,22,0.16)'],
  cloud: ['rgba(255,255,255,0.82)', 'rgba(134,142,180,0.3)'],
  /** Channels, for puffs that fade. */
  smoke: ['236,232,226', '150,150,170'],

  /** By night, over the asphalt of a car park: it would look like water. */
  carParkLight: 'rgba(232,200,90,0.08)',
  carGlass: ['#5f7a90', '#33455a'],
  tyre: '#22252b',
  hub: '#8a9098',
  /** Of somebody far away. */
  face: ['#eab98e', '#c9987a'],

  // What shines at night, always honey or amber; all other windows stay dark. Each pane is drawn by its own hash:
  // no columns, no chessboard, the same panes every night.

  /** Windows of finished developments: 45 % by night, 8 % by day. */
  litHome: ['#fbeecb', '#f5d58a'],
  /** Windows behind which an unfinished house is worked on: 20 %, changing one by one. */
  workLight: ['#e4eef0', '#d8ecf2'],
  /** Panes in window bands: 30 % of three a storey and side. */
  litPane: '#ffc263',
  /** Single windows of town houses: 35 %. */
  litWindow: '#ffbe5c',
  /** Panes of glass towers: one wide pane in 22 % of the storeys. */
  litOffice: '#ffe0a0',
  lamp: '#ffe9a8',
  headlight: ['#fff6d8', '#fff0b8'],
  tailLight: '#d8382e',
  lighthouseBeam: 'rgba(255,236,180,0.16)',
} satisfies Record<string, string | Pair>;

/** Light that fades out towards its edge. */
export interface Glow {
  rgb: string;
  alpha: number;
  /** How far below its middle it is brightest, as a share of the radius. */
  low?: number;
  /** Overlaid light brings out the colours on which it falls, and black stays black; usual light covers them. */
  blend?: 'overlay';
}
export const glows = {
  lamp: { rgb: '255,200,104', alpha: 0.7 },
  /** On the streets around a lamp. Yellower than it looks there: they are blue. */
  crossing: { rgb: '255,190,48', alpha: 0.36 },
  headlight: { rgb: '255,216,140', alpha: 0.6 },
  site: { rgb: '255,180,90', alpha: 0.4 },
  /** On the landmark, from below; in the air around it. */
  flood: { rgb: '255,200,120', alpha: 0.9, low: 0.5, blend: 'overlay' },
  halo: { rgb: '255,168,80', alpha: 0.32 },
} satisfies Record<string, Glow>;

/** On streets and pavements, as soft light: greys turn blue. */
export const moonlight = 'rgba(110,128,206,0.36)';

export const treeColors = {
  round: ['#68ad58', '#33663f'],
  roundLight: ['#92cc74', '#4c8650'],
  plane: ['#7cb45c', '#3a6a40'],
  planeLight: ['#a2cf78', '#548a50'],
  birch: ['#7cbf5f', '#3f7a4a'],
  birchLight: ['#a4d87c', '#4f9257'],
  birchAutumnLight: ['#f2cf6a', '#917c40'],
  coniferShaded: ['#3a7452', '#1f4438'],
  coniferLit: ['#4f9060', '#2c5c48'],
  column: ['#5f9a52', '#2f5a3c'],
  columnLight: ['#84b868', '#46744a'],
  columnAutumn: ['#e0b040', '#8a6a2c'],
  cypress: ['#3f7a50', '#24493a'],
  cypressLight: ['#5c9a62', '#34604a'],
  /** The broad pine of the south. */
  pine: ['#5f9a5c', '#2c5a42'],
  pineLight: ['#86ba72', '#41765a'],
  palm: ['#3f9a5a', '#2f7048'],
  blossomLight: ['#f8c4d0', '#b07a8a'],
  trunk: ['#7d5b42', '#5b4636'],
  paleTrunk: ['#c9b99a', '#7d725f'],
  birchTrunk: ['#f1ece0', '#b9b9b0'],
  palmTrunk: ['#a07c54', '#6b5236'],
  bareTwig: ['#8a7260', '#5d5350'],
  snow: ['#ffffff', '#aebdd0'],
} satisfies Record<string, Pair>;

/** For things smaller than a car: clothes, slides, flags, cushions. At most three of them in one block. */
export const accentColors = ['#d0452f', '#3d6fd1', '#f0b03c', '#5a9a5e', '#8e5ab0', '#f0e6d4'] as const;

export const clothesColors = ['#d0452f', '#3d6fd1', '#e0a84a', '#5fa3b4', '#8e5ab0', '#2f8f6a', '#f0e6d4'];
export const carColors = ['#c8573f', '#f4efe4', '#3d6fd1', '#e0b24a', '#444c55', '#4fa88a'];
export const storeCarColors = ['#d65a4a', '#3d6fd1', '#e0b24a', '#5a9a5e', '#6b7684', '#f0e6d4', '#8f5a9a'];
export const flowerColors = ['#e8503c', '#f4c83c', '#e07a9a', '#f4f0e4', '#9a62b8', '#e0662b'];
/** On beaches; by night as well. */
export const umbrellaColors = ['#e0335c', '#f2c230', '#3d6fd1', '#f4f4f0'];
export const shutterColors = ['#2f6fb5', '#2a8fb8', '#3f8f6a'];
export const doorColors = ['#c0392b', '#2f6fb5', '#e0a83a', '#2f7a5a', '#1f2a33'];

/** Awnings and signs are hardly dimmed by night: they are the lanterns of the street, one shop a house. */
export const awningColors = ['#c8442f', '#2f8f6a', '#e0a84a', '#3d6fd1'];
export const signColors = ['#c0392b', '#2f6fb5', '#e0a84a', '#2f8f6a'];
export const neonColors = ['#e0335c', '#f2c230', '#38c0d8', '#e0335c'];

/** Ground, lettering, accent. */
export const shopColors = {
  shest: { bg: '#d8262f', fg: '#ffffff', acc: '#f0c040' },
  coffee: { bg: '#a8622e', fg: '#fff0d8', acc: '#f0c88a' },
  apteka: { bg: '#2f9a62', fg: '#fbfaf4', acc: '#ffffff' },
  bakery: { bg: '#e39a2e', fg: '#4a2410', acc: '#fff0d0' },
  flowers: { bg: '#c8507a', fg: '#ffffff', acc: '#f6b8cc' },
  clinic: { bg: '#2f6fb5', fg: '#fbfaf4', acc: '#d8453a' },
  vet: { bg: '#7a4ab0', fg: '#fbfaf4', acc: '#e0c8f4' },
  perenos: { bg: '#1f7a3a', fg: '#fbfaf4', acc: '#f0c040' },
  ykea: { bg: '#1f55a8', fg: '#f6cf2a', acc: '#f6cf2a' },
};

export const skinTones = ['#e2b48c', '#c98f66', '#f0c9a4', '#8f5f43'];
export const hairColors = ['#5a3d28', '#1f1c1a', '#b98a4a', '#6b4a2e', '#8d8a84'];
export const trouserColors = ['#34404e', '#2b2b2b', '#5a6a80', '#6b5a48'];
/** 0: plain; 1: pale chest and snout; 2: spots. */
export const dogCoats: [coat: string, patch: string, pattern: 0 | 1 | 2][] = [
  ['#c8955a', '#a8743e', 0],
  ['#3b332e', '#c98f5a', 1],
  ['#e8dcc4', '#c9b490', 0],
  ['#f2efe8', '#7a5a40', 2],
  ['#8a5a3a', '#5f3d28', 0],
  ['#4a4a50', '#e6e4de', 1],
  ['#d9a06a', '#ffffff', 2],
];
export const catCoats = ['#d98a42', '#2f2c2a', '#8d8a84', '#f0ece2', '#9a7450'];

/** Walls where a region has no list of its own. */
export const lowHouseColors = ['#f0c285', '#e6a884', '#eac8a0', '#cfd6c4'];
export const blockColors = ['#eab67a', '#c9b8a6', '#a9b6c2', '#d98f6c', '#d3c9b8', '#b4c2b6'];
export const shopHouseColors = ['#ecc08a', '#dc9f7c', '#e6c8a2', '#a9bccb', '#c2c0b4'];

/** The map's own ground. A region's colours replace it, the seasons change it, and by night moonlight lies on it. */
export const ground = {
  grass: ['#b5d69b', '#2c4a35'],
  grass2: ['#a6cf93', '#294733'],
  asphalt: ['#a6adb6', '#2a2f38'],
  walk: ['#e7e0d2', '#3c4349'],
  dirt: ['#d7c4a3', '#4a3f33'],
  mark: ['#f6f4ec', '#6f777d'],
} satisfies Record<string, Pair>;

/** By night snow is blue, never grey. Roofs keep their colour. */
export const snowyGround = {
  grass: ['#e9f0f5', '#3b4753'],
  grass2: ['#dbe7f0', '#46566b'],
  walk: ['#f4f3ef', '#57657c'],
  dirt: ['#e8e8e4', '#545f70'],
} satisfies Record<string, Pair>;

/** Of pitches and courts: darker than the snow around them, so that the lines show. */
export const snowyTurf: Pair = ['#c9dcea', snowyGround.grass2[1]];

/** Lawns turn by a share towards these. */
export const autumnGround = {
  share: 0.45,
  grass: ['#d9c27c', '#4e3a2a'],
  grass2: ['#cfae6a', '#5a4626'],
} satisfies Turn;
export const bareGround = { share: 0.3, grass: ['#c9c9a0', '#4a4c38'], grass2: ['#cfc79a', '#4a4a30'] } satisfies Turn;

interface Turn {
  share: number;
  grass: Pair;
  grass2: Pair;
}
