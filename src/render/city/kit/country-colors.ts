import type { Pair } from '../../common/theme.ts';

// Every colour of the countryside. Fields, hills, woods and villages have one colour each, dimmed by night with
// `countryNight`; only pairs (day, night) stand as they are.

type Seasons = [spring: string, summer: string, autumn: string, winter: string];

export const cropColors = {
  wheat: ['#9fd07a', '#e4c462', '#dcae78', '#c2a98a'],
  rape: ['#ecd850', '#b4cc6c', '#b5ad6a', '#a89a74'],
  buck: ['#a0cc84', '#9cc494', '#b07a54', '#a8967a'],
  sun: ['#9fcf6a', '#7f9f45', '#6f5a3a', '#9a8462'],
  flax: ['#a0cc84', '#94c0b4', '#c8b070', '#a8967a'],
  plow: ['#9a7250', '#a07a54', '#8f6848', '#8a6a4e'],
  hay: ['#a0cc84', '#a6cf70', '#c9bd78', '#b0a878'],
  meadow: ['#a3d67a', '#9fd07a', '#c4b868', '#b0a878'],
  pasture: ['#98d676', '#8fd06a', '#a8c468', '#9cb06c'],
  lav: ['#b0b890', '#b0b890', '#a8a07a', '#9a9a7a'],
  vine: ['#b0c078', '#b0c078', '#b89a6a', '#a08a68'],
  tea: ['#6fa84e', '#6aa04a', '#78a050', '#6f9250'],
  cotton: ['#9a7a52', '#86a054', '#8a9a5a', '#a08a68'],
  melon: ['#b59a6a', '#a8b062', '#b89c60', '#a08a68'],
  corn: ['#9fd07a', '#6f9f45', '#c9a454', '#a89470'],
  soy: ['#a9d47a', '#86b854', '#c9a95c', '#b9ad85'],
  pivot: ['#c8b070', '#c8b070', '#c8b070', '#a89a78'],
  rice: ['#9cc8c4', '#7cb868', '#dcbc54', '#b9ad80'],
  banana: ['#7aa850', '#7aa850', '#7aa850', '#7aa050'],
  coffee: ['#8a6f4a', '#866a46', '#8a6f4a', '#8a6f4a'],
  sugar: ['#9fd05a', '#9fd05a', '#b9c45a', '#a9c45a'],
} satisfies Record<string, Seasons>;

/** Rows and dots on the fields. */
export const plantColors = {
  ears: '#f4dc8c',
  stubble: '#e6bf8c',
  rape: '#fff07a',
  rapePods: '#c9bf80',
  seedHeads: '#4a3826',
  flax: '#7fa8e0',
  buckwheat: '#f8f0e0',
  hay: '#c4e08c',
  dryGrass: '#a89858',
  tufts: '#78b854',
  lavender: '#9070c0',
  lavenderFaded: '#a090b0',
  vines: '#5f9a42',
  vinesAutumn: '#c07a34',
  vinesWinter: '#7a6048',
  tea: '#4f8a3c',
  cottonRows: '#6f8a46',
  bolls: '#fbf8f0',
  cobs: '#e8cc5a',
  irrigated: '#86b850',
  track: '#b0985f',
  dykes: '#8a9a5a',
  banana: '#4f8a3c',
  coffee: '#3f7a42',
  sugar: '#82b848',
  furrows: '#7a5638',
  fieldEdge: '#88a05a',
};

export const snowyFields = { field: '#bdd3e7', rice: '#b0cfe2', plow: '#b2c4d4' };

/** Dimmed like the rest, but for the pairs. */
export const snowyLand = {
  ground: '#d4e2f2',
  riverBank: '#d8e5f2',
  roadside: '#cfddec',
  terrace: '#b4c6da',
  shore: ['#e9eef2', '#66788e'],
  sandbar: ['#f4f8fa', '#66788e'],
  ice: ['#d2e4f2', '#4f6379'],
  roof: ['#f4f6f8', '#c9d3dc'],
} satisfies Record<string, string | Pair>;

export const landColors = {
  hill: '#84bc7c',
  hillAutumn: '#c8a456',
  riverBank: '#7fb078',
  roadShoulder: '#b4ac94',
  garden: '#8cb070',
  dune: '#f0d6a8',
  duneShade: '#c99a6a',
  duneFoot: '#d4aa78',
  scrub: '#9a9a5e',
  desertCircle: '#9ab85a',
  desertCircleMiddle: '#7fa648',
  woodFloor: '#5c9466',
  woodFloorAutumn: '#b08a4a',
};

/** Bluer than the trees of the city on purpose: yellow-greens glow like moss by night. */
export const countryTreeColors = {
  coniferLit: '#4a8a58',
  coniferShaded: '#2f6444',
  coniferAutumn: '#3b6a40',
  birch: '#74b064',
  birchLight: '#96cc78',
  birchAutumn: '#e6b840',
  broadleaf: '#5a9a58',
  broadleafLight: '#7cba6c',
  broadleafAutumn: '#d08a34',
  poplar: '#6fa850',
  poplarAutumn: '#dcae3e',
  blossomLight: '#f8c8d6',
  blossomSnow: '#e6d8e0',
  shadow: 'rgba(20,36,44,0.24)',
};

export const villageColors = {
  walls: ['#eecb94', '#f0e4c8', '#9fc0d0', '#d8b48c'],
  roofs: ['#9a4a36', '#7a5a44'],
  frame: '#fbf6ea',
  pane: '#6f8a9c',
};

/** On the hills and their summits. */
export const hillColors = {
  dryWall: '#a39f95',
  flowers: '#f6ecb0',
  terrace: '#8c7450',
  terraceCrops: '#8cc46c',
  terraceEdge: '#6fa84e',
  gold: '#e0ac3c',
  churchDome: '#3d6fd1',
  millCap: '#8a4a38',
  gate: '#d0402a',
  gateBeam: '#3a2f33',
  gateInWater: 'rgba(208,64,42,0.14)',
};

/** Around houses and barns. */
export const farmColors = {
  soil: '#8a6a4a',
  fence: '#f0e6d2',
  straw: '#e6c468',
  baleEnd: '#c49a48',
  sheep: '#f4f0e6',
  sheepHead: '#4a4038',
  steel: '#d6dade',
};

/** Shores by the lakes and the river. */
export const watersideColors = {
  shore: '#dccb98',
  desertRim: '#a9c47a',
  desertShore: '#e2c48e',
  sandbar: '#e8d8a8',
  island: '#8cc070',
  reed: '#5d8f4a',
};

/** Far to near: each step back is hazier, paler and bluer, and only the nearest shows a clear green. */
export const horizonColors = {
  taiga: ['#7f9fa0', '#345e45', '#4f8460'],
  ridge: ['#8aa79a', '#5c8c62'],
  khibiny: ['#8a96a6', '#7d8784', '#2f5a3c'],
  ural: ['#7f8fa0', '#4f7566', '#30593d'],
  alps: ['#8793a0', '#6f8290', '#4f7a52'],
  rockies: ['#7f8c9a', '#6f8088', '#4a7450'],
  tianshan: ['#8a94ac', '#8c8896', '#b59a70'],
  fjord: ['#8a9096', '#7a8288', '#2f5a42'],
  fuji: ['#7f93a8', '#6a7fa0', '#4f7462', '#3f6a4c'],
  karst: ['#82a092', '#6a8f72', '#4f8258'],
  mesa: ['#c8845a', '#c0703f', '#d2a468'],
  volcano: ['#7a9a8a', '#6f6a74', '#4f8a5a', '#3f7f48'],
  rolling: ['#9aaa6a', '#8ba864', '#7fa65c'],
  green: ['#7fb56a', '#6fae5a', '#68b058'],
} satisfies Record<string, string[]>;

/** On the mountains. */
export const mountainColors = {
  snow: '#f6f9fb',
  strata: '#a85a38',
  volcanoSkirt: '#4f7f52',
  crater: '#5a3a34',
  ringOfCloud: 'rgba(255,255,255,0.6)',
  thirdField: '#c9a85a',
  meadows: ['#8fc46a', '#6fae5a'],
  mixedTrees: '#3f6a3c',
  jungle: '#2f6a3f',
  leaves: '#7fa84a',
};

/** Haze by night is dusk violet, so the mountains stand lighter than the sky. */
export const skyColors = {
  haze: ['#e1e9ef', '#494d74'],
  snow: ['#e1e9ef', '#3b4753'],
  sky: ['#cfdfee', '#25294a'],
  mist: ['rgba(240,246,248,0.4)', 'rgba(160,180,190,0.12)'],
} satisfies Record<string, Pair>;
