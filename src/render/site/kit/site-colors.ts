import { equipmentColors } from '../../common/equipment-colors.ts';
import type { Pair } from '../../common/theme.ts';
import { type Glow, townColors, treeColors } from '../../common/town-colors.ts';

/**
 * Colours of the building site from near, by the name of what it is; what the town shares stands in `town-colors.ts`,
 * what changes with region and season in the palette. Earth, timber, lamps and lit storeys are warm, whatever stands
 * around them is cool and a step darker.
 */
export const siteColors = {
  ...equipmentColors,

  // machines
  /** Boom, hopper and turret of the pump; its light edge is '#f0905a'. */
  pumpRed: ['#d0452f', '#a04028'],
  pumpBody: ['#f0ece2', '#9a968e'],
  /** The small one in the yard. */
  mixerDrum: ['#dba65a', '#a07a40'],
  /** Of the truck. */
  truckDrum: ['#e4e6e7', '#98a0aa'],
  hubCap: ['#c9ccd0', '#c9ccd0'],
  /** Second ropes and slings. */
  sling: ['#4a5058', '#7a8496'],
  /** Of amber beacons, between two flashes too. */
  beaconGlass: ['#f2a030', '#d0842a'],
  /** A warning light between two flashes. */
  dimWarning: ['#6a2a28', '#6a2a28'],

  // yard
  chute: ['#f2c230', '#b98e2c'],
  skip: ['#d8a520', '#a07a1c'],
  logoGround: ['#34404e', '#252a36'],
  containerSand: ['#dcc096', '#86704f'],
  containerRust: ['#b5533a', '#7a3f30'],
  containerGreen: ['#3f8f6a', '#2f6a4a'],
  gravelHeap: ['#b5ad9f', '#7a7f84'],
  sandHeap: ['#e0c27a', '#94784a'],
  soilHeap: ['#a88a62', '#7c624a'],
  cabinMullion: ['#e9edf0', '#b8925a'],
  handRail: ['#e0b030', '#c9a03a'],
  playground: ['#e2cfa2', '#5a4a38'],
  mixerMotor: ['#3f7a54', '#2f5a3c'],
  boardPanel: ['#f4f2ea', '#c4bda8'],
  boardLetters: ['#2b3a4f', '#2b3a4f'],
  bandLetters: ['#fff6e4', '#fff6e4'],

  // house
  /** Of a furnished flat; of a storey that has its facade. Between flats and rooms they are lighter. */
  innerWall: ['#f1ece2', '#c79a64'],
  plasteredWall: ['#e2ddd2', '#7f7a72'],
  partition: ['#efe8da', '#9a958a'],
  rawPartition: ['#d9d3c6', '#8a857c'],
  flatFloor: ['#e2d3b8', '#b88a58'],
  /** Also of terraces. */
  woodFloor: ['#c49a6c', '#a06c3c'],
  tiledFloor: ['#ddd6c6', '#b3a084'],
  /** In the back wall: of a furnished flat by night, and before. */
  backPane: ['#9db4c6', '#2c3a52'],
  rawBackPane: ['#9db4c6', '#1f2a33'],
  screed: ['#c4c1b8', '#6f6b66'],
  core: ['#a8adb1', '#5f656d'],
  roofMembrane: ['#a5a19a', '#3e4247'],
  pot: [townColors.orangeTile, '#96502f'],
  leaf: ['#5fa35a', '#3f7a4a'],
  glassRail: ['rgba(150,190,215,0.4)', 'rgba(120,160,190,0.25)'],
  plasterBucket: ['#3d6fd1', '#33599e'],
  hoistStripe: ['#f2c230', '#c89a2a'],
  /** Broad lit panes of glass walls. */
  litGlassWall: ['#e6b06a', '#e6b06a'],

  // street and quarter
  kerb: ['#c4c2ba', '#5c6268'],
  markings: ['#f6f4ec', '#6f777d'],
  flatRoof: ['#8d9296', '#595b67'],
  /** Garden fences. */
  fencePaint: ['#f4ecda', '#8a8478'],
  awningStripe: ['#f4ecda', '#b8ab94'],
  shelterRoof: [equipmentColors.cabinBlue[0], '#2c4f7a'],
  shopWindow: ['#a9c8da', '#e8a552'],
  /** Lowest quarter of a shop window. */
  shopWindowFoot: ['#8fb0c6', '#b0733a'],
  litEntrance: ['#c9d6dc', '#e8b060'],
  signLetters: ['#ffffff', '#ffd9a0'],
  neon: ['#e0335c', '#ff5a80'],

  // people
  workTrousers: ['#3a4656', '#2c3646'],
  sleeve: ['#34404e', '#34404e'],
  vest: ['#f07a24', '#d0662a'],
  /** Of foremen, engineers and signallers. */
  secondVest: ['#d8e04a', '#b4bc48'],
  vestStripe: ['#f6f2dc', '#f6f0c8'],

  // nature
  snowCap: ['#eaf2fa', '#8c9cb6'],
  roundCrown: ['#5fa35a', '#2e5e42'],
  planeCrown: ['#4f9550', '#2a5e38'],
  olive: ['#8fa878', '#4a5e4c'],
  blossom: ['#f4b6c8', '#b07a8a'],
  fir: [treeColors.coniferLit[0], '#1f4a32'],
  palmFrond: [treeColors.palm[0], '#2c5e33'],
} satisfies Record<string, Pair>;

/** Of figures, by their seed. */
export const skinTones = ['#f1c7a3', '#e2b48c', '#c98f66', '#8f5f43'] as const;
export const hairColours = ['#2b2420', '#5a3d28', '#b98a4a', '#6b4a2e', '#8d8a84'] as const;
/** Also of parked and passing cars, and of furniture, which is × 0.72 by night. */
export const clothColours = [
  '#d0452f',
  '#3d6fd1',
  '#5fa3b4',
  '#f0e6d4',
  '#e0a84a',
  '#2f8f6a',
  '#8e5ab0',
  '#d65a8a',
] as const;
/** Of hard hats. The crane's signaller wears the first. */
export const hatColours = ['#f4f2ea', '#f2c230', '#3d6fd1', '#f2c230', '#d0452f'] as const;
/** × 0.72 by night. */
export const awningColours = ['#c8442f', '#2f8f6a', '#e0a84a', '#3d6fd1', '#8e5ab0', '#e07a3a'] as const;
/** What lies in a skip. */
export const debrisColors = ['#8a6a44', '#b0aa9c', '#c9ccd0', '#6b7684', '#a8582e', '#e3dccd'] as const;
export const streetCarColors = ['#c8573f', '#3d6fd1', '#f0e6d4', '#5fa3b4', '#2f8f6a'] as const;
export const houseDoorColors = ['#c0392b', '#2f6a45', '#2f6fb5', '#7a4a34'] as const;
/** Round crowns, birches and the like in autumn. */
export const autumnCrowns: readonly Readonly<Pair>[] = [
  ['#e0a040', '#8a6030'],
  ['#d07a38', '#844c2a'],
  ['#c8b048', '#7a6a34'],
];

/** Light that fades out on the ground, for `lightPool`. Honey is work and home. */
export const pools = {
  floodlight: { rgb: '255,196,110', alpha: 0.5 },
  /** Radius 3, around the brighter light right below the lamp. */
  streetLamp: { rgb: '255,206,130', alpha: 0.26 },
  /** Radius 3.4, at the bucket. */
  excavator: { rgb: '255,226,160', alpha: 0.3 },
  /** Radius 5, where the crane puts its load down. */
  crane: { rgb: '255,240,200', alpha: 0.3 },
  /** On the uppermost slab, almost to its edges. */
  deck: { rgb: '255,196,110', alpha: 0.38 },
} satisfies Record<string, Glow>;

/** Channels for `glowSprite`. Cold white belongs to floodlight heads and welding alone, red to cranes and tail lights. */
export const glowColors = {
  honey: '255,196,110',
  floodlightHead: '225,236,255',
  weld: '180,210,255',
  beacon: '255,160,40',
  headlight: '255,236,180',
  tailLight: '255,50,40',
  warning: '255,56,36',
  bulb: '255,226,160',
} as const;
