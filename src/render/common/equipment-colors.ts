import type { Pair } from './theme.ts';

/**
 * Colours of what stands on a building site: machines, timber, steel and cabins look the same on the map and from near.
 * What a site shares with the town stands in `town-colors.ts`.
 */
export const equipmentColors = {
  /** Planks, scaffold decks, cable drums, tripods. */
  board: ['#b98a56', '#8a6a44'],
  /** Sleepers, spacers, bearers, benches. */
  smallTimber: ['#9a7448', '#6b5236'],
  pallet: ['#a07a52', '#6b5236'],
  /** Posts of lamps and floodlights, struts, outriggers, steps. */
  pole: ['#8f98a2', '#6f787f'],
  /** Masts of hoists, ladders, machinery houses, deck edges. */
  lightSteel: ['#c8cdd2', '#8690a0'],
  /** Pipes, pedestals, chutes, flatbeds, canopies. */
  darkSteel: ['#6d7f8f', '#4f5d70'],
  /** Dark trim: chassis, steps, mirrors, undercarriages. */
  iron: ['#363c44', '#363c44'],
  exhaust: ['#5a6068', '#5a6068'],
  /** Cooling units, float marks, second colour of rails. */
  paint: ['#f2efe6', '#b3aa98'],
  /** Excavators, generators. */
  machine: ['#f0a52c', '#c07f26'],
  counterweight: ['#4d5560', '#3b414b'],
  crane: ['#f2b230', '#c88a2a'],
  vehicleGlass: ['#8fb2cc', '#33455a'],
  /** Stripes of barriers, flags. */
  signalRed: ['#e0352b', '#b8382e'],
  cabinBlue: ['#4f86b8', '#4a6fa0'],
  cabinGrey: ['#6f9cc0', '#56708e'],
  /** Bags, wrapped boards. */
  sack: ['#efe6d2', '#a0978a'],
  /** Walls of the pit, and the warm beams along them. */
  sheetWall: ['#9a938a', '#55524e'],
  waler: ['#d08a3a', '#8a5c34'],
  wetConcrete: ['#8f979c', '#575f67'],
  /** Under formwork. */
  prop: ['#c8553a', '#9aa0a4'],
} satisfies Record<string, Pair>;
