import { townColors } from '../../common/town-colors.ts';
import type { Level } from './records.ts';

// It is a sunny morning here, in both themes. Walls and floors stay calm, people are the most colourful thing; large
// surfaces are cream, never white, and nothing is darker than `ink`. For what has no colour here take the nearest name.

/** Things of the office, by what they are made of. */
export const interior = {
  /** Kitchens, printers, fridge, water cooler, keyboards; radiators up to level 4. */
  enamel: '#f1ede6',
  enamelFront: '#dcd5ca',
  /** Labels, plates, sheets, the plan board. */
  label: '#fbf6ea',
  /** Chair bases, housings; window frames from level 5. */
  graphite: '#3a3d46',
  /** Fronts of monitors, bezels. */
  soot: '#24262c',
  screenOff: '#1b2230',
  /** Dashboards on the wall. */
  dashboard: '#17202b',
  /** Radiators, bins and steel from level 5; the frame of a pod. */
  gunmetal: '#4a4e57',
  /** Edge of the ceiling, wires, sockets. */
  ceilingEdge: '#3a302e',
  ceilingLine: '#8a7468',
  /** Shelves, frames, bins of drawings; `smokedOak` from level 5 or 6. */
  shelfOak: '#a9784c',
  smokedOak: '#4a4038',
  /** Tables; its rim and edge. */
  walnut: '#94673f',
  walnutRim: '#7a5238',
  walnutEdge: '#4f3626',
  /** Plaques, handles, lamps, the cove: all that shines on level 7. */
  brass: '#c9a45a',
  /** Signs, lids, mugs, lamps of level 2. */
  rust: '#c4572b',
  /** Desk lamps, the third helmet on a desk, the band of the mug. */
  signal: '#e86a1c',
  /** Sofas of level 2, cases, cushions. */
  denim: '#4f6a8a',
  /** Company panel from level 4, books. */
  navy: '#34506b',
  /** Meeting chairs, the first sofa, ornaments. */
  sage: '#5f8f80',
  /** Sofas and bar stools of level 7. */
  petrol: '#3f6f6a',
  /** Training chairs, sofas of level 5. */
  mustard: '#c98a3e',
  /** Fronts of the coffee corner; the plain ones at its first stage. */
  kitchen: '#7f9c8c',
  kitchenPlain: '#b58d62',
  /** Trophies; the fourth is bronze. */
  gold: '#e0aa3e',
  bronze: '#c08050',
  /** The player's own orange: house on the sign, third helmet on the shelf, band of the reception, pennant, accents on dashboards. */
  player: '#ff6a00',
  pegboard: townColors.deck,
  /** Glazed doors from level 5, bands of the houses outside. */
  windowBand: townColors.windowBand[0],
  doorGlass: '#e8cf9a',
  ink: '#1b1c1f',
} as const;

/** Fine lines and shades on things. */
export const lines = {
  /** Joints and seams; gaps between doors. */
  seam: 'rgba(70,40,30,0.22)',
  gap: 'rgba(70,40,30,0.3)',
  /** A light edge, faint to strong. */
  edgeFaint: 'rgba(255,255,255,0.2)',
  edge: 'rgba(255,255,255,0.3)',
  edgeStrong: 'rgba(255,255,255,0.45)',
  wallShadow: 'rgba(40,25,15,0.18)',
} as const;

/** Light and shade over whole surfaces. What fades ends in the same colour at alpha 0: `gone`. */
export const light = {
  sun: 'rgba(255,245,218,0.42)',
  sunBars: 'rgba(90,56,34,0.13)',
  /** Channels of the second patch of sun, on wood and stone. */
  sunPatch: '255,216,140',
  /** Over the whole background: it calms the room where it meets the page. */
  vignetteMiddle: 'rgba(255,206,140,0.03)',
  vignetteEdge: 'rgba(74,40,26,0.24)',
  floorFar: 'rgba(236,186,120,0.12)',
  tileSheen: 'rgba(255,232,186,0.45)',
  /** Channels of the shade before the desks. */
  deskShade: '40,24,30',
  /** Ceiling lamps: at the lamp, at 0.4 of the radius, at the edge. */
  lampGlow: ['rgba(255,206,130,0.36)', 'rgba(255,206,130,0.12)', 'rgba(255,206,130,0)'],
  bulbGlow: 'rgba(255,206,120,0.5)',
  floorLampGlow: 'rgba(255,214,140,0.5)',
  barGlow: 'rgba(255,205,120,0.7)',
  spotCone: 'rgba(255,220,150,0.42)',
  coveWash: 'rgba(255,218,150,0.5)',
  podInside: ['rgba(255,238,206,0.85)', 'rgba(255,238,206,0.1)'],
  glare: 'rgba(255,255,255,0.2)',
  /** Lit strips of the lamps, and the arc of the ring. */
  strip: '#fff1c2',
  ringArc: '#ffeab8',
} as const;

/** The same colour, fully transparent. */
export const gone = (rgba: string) => rgba.replace(/[\d.]+\)$/, '0)');

/** What is seen through the windows: all of it paler than inside. */
export const outside = {
  sky: ['#9cc4e2', '#c9dfec', '#f1e4cc'],
  skyline: '#c6d6de',
  crane: '#e0a84a',
  houses: ['#dea68a', '#ecce9f', '#a39689', '#a6bccb'],
  panes: '#f6ead0',
  shadedSide: 'rgba(72,84,112,0.12)',
  ground: '#b9cda4',
  trees: '#86ab72',
} as const;

/** The first office, a garage. */
export const workshop = {
  door: '#d59b4a',
  doorFrame: '#4f5560',
  slatLight: 'rgba(255,240,200,0.3)',
  slatDark: 'rgba(110,60,15,0.24)',
  band: '#8a5140',
  seams: '#5f3529',
  lightBrick: 'rgba(255,214,170,0.13)',
  tray: '#8d8780',
  conduits: ['#9a938a', '#7c6f66'],
  boxes: '#b9b0a4',
  speckLight: 'rgba(255,248,235,0.16)',
  speckDark: 'rgba(70,52,44,0.12)',
  shelving: '#7a6a5c',
  posts: '#4a4550',
  tyreSide: '#33323a',
  tyreTread: '#484750',
  tyreHole: '#1f1d24',
  bicycle: '#2f8f8a',
} as const;

export const upperLevels = {
  /** Bulkhead under the ceiling, levels 4 and 5. */
  bulkhead: ['#e9dfd2', '#cfc2b2'],
  /** Green stone behind the sign of level 7. */
  signStone: '#4c635c',
  signStoneJoint: 'rgba(20,34,32,0.34)',
  /** The company's name on levels 5 and 7. */
  signText: '#fff3d8',
  stairTread: '#c89b6c',
  stairWell: '#3a2c2c',
  ownerRugs: { 5: '#a35f48', 6: '#3f5f6e', 7: '#3f5f6e' },
  sofaRug7: '#6f8f98',
  /** Of the zones under the desks. */
  zoneOutlines: { 5: 'rgba(226,242,236,0.34)', 6: 'rgba(255,226,180,0.22)', 7: 'rgba(214,172,96,0.75)' },
} as const;

export const furniture = {
  thirdSofa: '#b5643f',
  lockers: '#7f9fb0',
  /** From level 5. */
  lockersDark: '#5a6478',
  vending: '#b8442f',
  soil: '#4a3428',
} as const;

/** Framed pictures: an abstract one and a landscape. */
export const pictures = {
  canvas: '#f3ead8',
  disc: '#e07a4a',
  bar: '#e0b050',
  sky: ['#f0c090', '#f8e6c8'],
  hills: '#4f7a80',
  sun: '#e86a3c',
} as const;

/** Shades of the ceiling lamps. */
export const lampColors: Readonly<Record<Level, string>> = {
  1: '#3f5a4a',
  2: interior.rust,
  3: interior.petrol,
  4: '#a47a51',
  5: '#33363e',
  6: '#2a2c30',
  7: interior.brass,
};

type Wood = readonly [top: string, front: string, edge: string];

const woods: readonly [light: Wood, medium: Wood, dark: Wood] = [
  ['#e0bb88', '#c89c68', '#a47a4c'],
  ['#d6a871', '#a47a51', '#7c5a3e'],
  ['#7a5238', '#5a3b28', '#3f2a1d'],
];

/** The owner's furniture, darker with every move. */
export const woodColors = (lvl: number): Wood => woods[lvl >= 5 ? 2 : lvl >= 2 ? 1 : 0];

export const binderColors = [
  '#c4572b',
  '#34506b',
  '#5f7a6a',
  '#e0a84a',
  '#7a3b32',
  '#4b6a8a',
  '#8e6a9a',
  '#e3d8c2',
] as const;

export const bookColors = [
  '#7a3b32',
  '#34506b',
  '#c4572b',
  '#5f7a6a',
  '#e0a84a',
  '#e3d8c2',
  '#8e5a6a',
  '#3f7f86',
  '#5a4638',
  '#c9b48a',
] as const;

export const coatColors = ['#c4572b', '#34506b', '#7f9c6a', '#e0a84a', '#8e5a6a', '#4a4550'] as const;

/** Body and shaded side. The fourth is woven. */
export const potPalettes: readonly (readonly [body: string, shade: string])[] = [
  ['#d8cdbd', '#bdb3a5'],
  ['#c8693e', '#97502f'],
  ['#4a4d52', '#383a40'],
  ['#c9ae7d', '#a98f60'],
  ['#f4efe6', '#d9d4cb'],
];

/** Felt tiles, up to level 5 and from level 6. */
export const felt = [
  ['#4f6a80', '#c98a5e', '#e0c48a', '#7f9c8c'],
  ['#8d6544', '#c9a47a', '#5f7a6a', '#e6d8c0'],
] as const;

export const leaves = ['#6f9f62', '#58805a', '#86b070', '#3d5e40'] as const;
export const blades = ['#4f8a52', '#6aa860', '#3f7048'] as const;
export const garland = ['#ffd36b', '#ff9a6a', '#9fe0ff', '#ffb8c8'] as const;

// People. The order counts: a person's look is drawn by place and weight.

export const skinTones = ['#f2c9a4', '#e8b68c', '#d99f74', '#b97b52', '#8f5b3c', '#6b4230'] as const;
export const hairColors = [
  '#5a3a26',
  '#3d2a1f',
  '#7a4f30',
  '#24201f',
  '#a5683a',
  '#c4883f',
  '#dcc28f',
  '#9c4a2c',
  '#b8b2aa',
] as const;
export const trouserColors = ['#3b4252', '#5a5048', '#33404a', '#6d6252', '#2e3d55', '#474049'] as const;
export const shirtColors = ['#f8f4ec', '#e2e8ee', '#efe7da'] as const;

export const personColors = {
  /** Takes the neon out of the department's colour. */
  clothTint: '#8a6f64',
  shoes: '#33292a',
  smile: '#8a4434',
  glasses: '#3b3a42',
  phone: '#2a2c33',
  mug: '#f2ece2',
} as const;

/** Copper hair, because the chair behind it is dark. */
export const ownerColors = {
  skin: '#efc39c',
  hair: '#bf7440',
  hairLight: '#f0b878',
  shirt: '#f8f4ec',
  tie: '#c4572b',
  shoes: '#2a2422',
} as const;
