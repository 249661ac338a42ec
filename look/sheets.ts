/**
 * Pictures of what the game draws. `npm run look` lists the sheets, `npm run look -- NAME` writes pictures/NAME.png.
 * Several names at once, or `all`. Errors of the page and values that a canvas would ignore appear in the terminal.
 *
 *   --light          the light theme            --season winter    summer unless told otherwise
 *   --lang de        en, de, ru, zh, ja         --size 960x600     the window; the picture takes the full height
 *   --zoom 2         twice as many pixels       --only pagoda      only the tiles whose name contains the word
 *   --region jp      for sheets of the city: another region than the usual one
 *
 * To add a sheet, write one line below and a file that exports one function by default:
 *   export default function draw(host: HTMLElement, look: Look) { … }   // may be async; all is painted when it returns
 * For many small drawings use `tiles` (tiles.ts), for the skeleton of the page `showSkeleton` (page.ts),
 * for the running game on a given state `openGame` (page.ts).
 */
import type { Lang } from '../src/i18n/language.ts';

export interface Look {
  theme: 'dark' | 'light';
  season: 'winter' | 'spring' | 'summer' | 'autumn';
  lang: Lang;
  /** Of the window, in CSS pixels. */
  width: number;
  height: number;
  zoom: number;
  /** Draw only what has this word in its name; empty: everything. */
  only: string;
  /** Key of a region for what stands in a city; empty: wherever it is at home. */
  region: string;
}

export type Draw = (host: HTMLElement, look: Look) => void | Promise<void>;

export interface Sheet {
  shows: string;
  load: () => Promise<{ default: Draw }>;
}

/** A screen as static mark-up: which elements and classes it is made of. The files lie in mockups/. */
const mockup =
  (...files: string[]): Sheet['load'] =>
  async () => ({ default: (await import('./mockups/mockup.ts')).mockup(...files) });

export const sheets: Record<string, Sheet> = {
  game: { shows: 'the running game as it opens', load: () => import('./game.ts') },
  pieces: { shows: 'every small part of the screens', load: mockup('bar', 'speed', 'pieces') },
  sections: { shows: 'league, software, skills, auction, claims, news', load: mockup('bar', 'sections') },
  home: { shows: 'the home screen, as mark-up', load: mockup('home') },
  headquarters: { shows: 'the headquarters with the map, as mark-up', load: mockup('bar', 'headquarters') },
  preparation: { shows: 'planning a house, as mark-up', load: mockup('bar', 'preparation') },
  construction: { shows: 'the building site, as mark-up', load: mockup('bar', 'speed', 'construction') },
  question: { shows: 'a question over the building site', load: mockup('bar', 'speed', 'construction', 'question') },
  result: { shows: 'the result of a house, as mark-up', load: mockup('bar', 'result') },
  colours: { shows: 'the colours of the theme, as a canvas reads them', load: () => import('./colours.ts') },
  kit: { shows: 'the materials and roofs of the city map', load: () => import('./city/kit.ts') },
  structures: {
    shows: 'domes, towers, arches and windows of the city map',
    load: () => import('./city/structures.ts'),
  },
  figures: { shows: 'trees, people, animals and vehicles of the city map', load: () => import('./city/figures.ts') },
  houses: { shows: 'the ordinary houses of every region, by type', load: () => import('./city/houses.ts') },
  housing: { shows: 'the housing by which a region is known', load: () => import('./city/housing.ts') },
  design: {
    shows: 'a planned house on its option cards: facades, shapes, crowns',
    load: () => import('./city/design.ts'),
  },
  landmarks: {
    shows: 'landmarks and sights at home; with --only in every light, season and size',
    load: () => import('./city/landmarks.ts'),
  },
  stores: {
    shows: 'stores of every brand, squares; with --only in every light, season and size',
    load: () => import('./city/stores.ts'),
  },
  blocks: { shows: 'every kind of city block', load: () => import('./city/blocks.ts') },
  'block-variants': {
    shows: 'by night and day, in four seasons and three sizes: the blocks that --only names',
    load: () => import('./city/block-variants.ts'),
  },
  countryside: {
    shows: 'crops in four seasons, woods, hills, villages, lakes and roads around a city',
    load: () => import('./city/countryside.ts'),
  },
  city: { shows: 'a whole city: --only fjord; all of them, small', load: () => import('./city/whole.ts') },
  'city-opening': {
    shows: 'a city as the map opens it: --only fjord',
    load: async () => ({ default: (await import('./city/whole.ts')).opening }),
  },
  country: {
    shows: 'the land around every city, out to the mountains, without the city itself',
    load: async () => ({ default: (await import('./city/whole.ts')).country }),
  },
  waters: { shows: 'the lake of every city, the coasts of the islands', load: () => import('./city/waters.ts') },
  'map-overlay': {
    shows: 'weather, labels and messages over a city: --region fjord --season winter --lang de',
    load: () => import('./city/map-overlay.ts'),
  },
  plan: { shows: 'the plan of a city, kinds of blocks by colour: --only fjord', load: () => import('./city/plan.ts') },
  'in-place': {
    shows: 'a kind of block among its neighbours, in every city that has it: --only port',
    load: () => import('./city/in-place.ts'),
  },
};
