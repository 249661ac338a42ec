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

/**
 * One set of wishes for whichever sheet is drawn. Sheets read `only` in their own way: those built
 * on `tiles` pass it on for choosing by name, the rounds search it for words and numbers, and the
 * questions split it at spaces.
 */
export interface Look {
  theme: 'dark' | 'light';
  season: 'winter' | 'spring' | 'summer' | 'autumn';
  /**
   * For the running game this goes into the storage before its modules are imported, so they find
   * the language when they start.
   */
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

/**
 * The picture may be taken as soon as this has returned or its promise is fulfilled. A sheet that
 * opens the game therefore has to wait for the last changes itself, as `openRound` does with 45
 * frames and the panels with 70 more.
 */
export type Draw = (host: HTMLElement, look: Look) => void | Promise<void>;

/**
 * The description can be read without loading anything, so a list of the sheets runs none of their
 * code.
 */
export interface Sheet {
  shows: string;
  /**
   * A module with a default export has this shape as it is. A function exported under another name
   * must be wrapped in an object with `default`.
   */
  load: () => Promise<{ default: Draw }>;
}

/**
 * The key is the name given on the command line, and the name of the picture. The imports stand
 * inside functions, so a module and all it imports run only when its sheet is asked for; a static
 * import here would start them for every sheet.
 */
export const sheets: Record<string, Sheet> = {
  game: { shows: 'the running game as it opens', load: () => import('./game.ts') },
  pieces: {
    shows: 'the small parts that screens are made of, in all their states',
    load: () => import('./ui/pieces.ts'),
  },
  headquarters: {
    shows: 'the headquarters of a new company: the map, or --only soft, skills, office, regs, rating',
    // One module serves three sheets, each with a named function. The wrapper waits for the module
    // and then passes on the one that is meant.
    load: async () => ({ default: (await import('./hq/headquarters.ts')).newCompany }),
  },
  'headquarters-late': {
    shows: 'the same in the last year of a career',
    // A module is evaluated once in a page, so this shares its top-level values with the other two
    // sheets if they are loaded in the same page.
    load: async () => ({ default: (await import('./hq/headquarters.ts')).lateCompany }),
  },
  'career-end': {
    shows: 'what became of a company; --only bankrupt',
    load: async () => ({ default: (await import('./hq/headquarters.ts')).careerEnd }),
  },
  preparation: {
    shows: 'planning a house: --only "single queues 3", "new", "step 4"',
    // Steps 0, 2, 3 and 4 can be asked for; another number leaves the step as the round has it.
    // Without `single` it is a round of a career. A number counts only after its word and one
    // space: `queues 3`, not `queues3`.
    load: async () => ({ default: (await import('./project/open-round.ts')).preparation }),
  },
  construction: {
    shows: 'the building site: --only "single queues 3 month 14", "new"',
    // Words in `--only` win over what a sheet wishes for itself: the month of a question is 12,
    // but `month 14` replaces it.
    load: async () => ({ default: (await import('./project/open-round.ts')).construction }),
  },
  panels: {
    shows:
      'the building site with one of its panels: --only punch, keys, claims, sales, people; "single sales", "phone month 20"',
    // Words are looked for anywhere in `--only`. `punch` is served first and alone; `keys` and
    // `claims` open the round at moving in, the others during building. With `claims` every third
    // flat quarrels, by turns: flats 0 and 6 have a claim, 3 and 9 are in court.
    load: () => import('./project/panels.ts'),
  },
  question: {
    shows: 'a question over the building site: --only gate, winter, order, offer, tab, "crane_slow play"',
    // `crane_slow play` opens that question and takes its last option. An id has to be written in
    // full, as part of one matches nothing and the first situation appears instead.
    load: async () => ({ default: (await import('./project/decisions.ts')).question }),
  },
  result: {
    shows: 'the result of a house: --only "single queues 3", "new"',
    // The same function as for planning and building, only with the round played to its end, so
    // the words for the kind of round work here too.
    load: async () => ({ default: (await import('./project/open-round.ts')).result }),
  },
  header: {
    shows: 'the bar of a career: --only news, level, saved, toast, celebration; "news new" for a young company',
    load: () => import('./ui/header.ts'),
  },
  guide: {
    shows: 'tips, rules, glossary: --only "build 2", "auction 1 single", help, gloss, about, support',
    load: () => import('./ui/guide.ts'),
  },
  software: {
    shows: 'the screens of the bought software in all their looks: --only "documents s4 340"',
    load: () => import('./software/screens.ts'),
  },
  photos: {
    shows: 'the photos from the site, all forty subjects: --only crack for one of them in three sizes',
    load: () => import('./software/photos.ts'),
  },
  story: {
    shows: 'founding a company, slide by slide: --only 5; the way into a single round: --only single',
    load: () => import('./hq/story.ts'),
  },
  auction: {
    shows: 'bidding for a plot: --only "late plot 5", won, lost, single, "single 2"',
    load: () => import('./hq/auction.ts'),
  },
  growth: {
    shows: 'skills, software and norms of a career, late or in a month: --only "skills 60"',
    load: () => import('./hq/growth.ts'),
  },
  'country-map': {
    shows: 'the map of the country: --only "fjord 12" names the chosen city and the seed',
    load: () => import('./hq/country.ts'),
  },
  games: {
    shows: 'the four mini-games in several moments: --only crane, defects, acts, tower',
    // A word may name a game or a moment: `missed` fits the crane and the tower. The tower has six
    // moments in two windows, which makes twelve tiles.
    load: () => import('./project/games.ts'),
  },
  'share-card': {
    shows: 'the card of a finished house: --only loss, long, "no map"',
    // The rivals' months are played before any tile is chosen, so a single card takes that time as
    // well. `no map` needs its quotes, or the shell would pass on two words.
    load: () => import('./project/share-card.ts'),
  },
  colors: { shows: 'the colours of the theme, as a canvas reads them', load: () => import('./colors.ts') },
  kit: { shows: 'the walls and roofs of the city map', load: () => import('./city/kit.ts') },
  structures: {
    shows: 'domes, towers, arches and windows of the city map',
    load: () => import('./city/structures.ts'),
  },
  figures: { shows: 'trees, people, animals and vehicles of the city map', load: () => import('./city/figures.ts') },
  houses: { shows: 'the ordinary houses of every region, by type', load: () => import('./city/houses.ts') },
  housing: { shows: 'the housing by which a region is known', load: () => import('./city/housing.ts') },
  machines: {
    shows: 'trucks, crane, excavator and materials of the building sites on the map, through their cycles',
    load: () => import('./city/machines.ts'),
  },
  'building-sites': {
    shows: 'a house on the map from pit to keys, as one section and in queues; --only walls',
    load: () => import('./city/building-sites.ts'),
  },
  'house-designs': {
    shows: 'finished houses on the map: every facade, shape, crown, balcony and number of queues',
    // From the same module as `building-sites`, which uses the default export. Renaming `designs`
    // there has to be followed here.
    load: async () => ({ default: (await import('./city/building-sites.ts')).designs }),
  },
  'built-city': {
    shows: 'a city in which every plot is built on: --only fjord',
    load: () => import('./city/built-city.ts'),
  },
  'career-city': {
    shows: 'the fullest city of a career after fourteen years',
    load: async () => ({ default: (await import('./city/built-city.ts')).afterCareer }),
  },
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
    load: async () => ({ default: (await import('./city/blocks.ts')).variants }),
  },
  countryside: {
    shows: 'crops in four seasons, woods, hills, villages, lakes and roads around a city',
    load: () => import('./city/countryside.ts'),
  },
  city: { shows: 'a whole city: --only fjord; all of them, small', load: () => import('./city/whole.ts') },
  'city-opening': {
    shows: 'a city as the map opens it: --only fjord',
    // `city`, this sheet and `country` share one module: the first takes its default export, the
    // other two a named one.
    load: async () => ({ default: (await import('./city/whole.ts')).opening }),
  },
  country: {
    shows: 'the land around every city, out to the mountains, without the city itself',
    load: async () => ({ default: (await import('./city/whole.ts')).country }),
  },
  land: {
    shows: 'the land around a city from near, and where it ends: --only novo',
    load: () => import('./city/land.ts'),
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
  site: {
    shows: 'the building site from near, as players see it: --only stage, "queues 3", design, region, "region jp"',
    load: () => import('./site/whole.ts'),
  },
  'site-film': {
    shows: 'two minutes on the building site, as a film: --only "stage pit", "queues 3"',
    // The film is a second export of the module behind `site`, so both sheets load the same code.
    load: async () => ({ default: (await import('./site/whole.ts')).film }),
  },
  'site-view': {
    shows: 'the site from near, opened over the construction screen: --only "queues 3 month 14", "single", keys',
    load: () => import('./site/overlay.ts'),
  },
  'site-parts': {
    shows: 'the building site from near, piece by piece: --only machines, "machines pump"',
    load: () => import('./site/parts.ts'),
  },
  'site-houses': {
    shows: 'houses of the building site alone: --only stage, facade, shape, crown, balconies, queues, near',
    load: () => import('./site/houses.ts'),
  },
  people: {
    shows: 'all people of a company, or one of them: --only "person 24", with the month of the career',
    load: () => import('./hq/people.ts'),
  },
  office: {
    shows: 'all seven offices, empty and full, on every canvas: --only "hq 5 full 2"',
    load: () => import('./office/office.ts'),
  },
  'office-day': {
    shows: 'a minute of work in an office, as a film: --only 7, "2 empty"',
    load: () => import('./office/day.ts'),
  },
  'office-room': {
    shows: 'the rooms of the office without furniture: --only "wide 5"',
    load: () => import('./office/room.ts'),
  },
  'office-decor': {
    shows: 'what hangs on the walls of the office, and its plants: --only "level 3", plant',
    load: () => import('./office/decor.ts'),
  },
  'office-furniture': {
    shows:
      'furniture of the office from near: --only "item pod", facility, room, desk, owner, clutter, screen, thought',
    load: () => import('./office/furniture.ts'),
  },
  'office-people': {
    shows: 'people of the office from near: hair, clothes, poses, portraits',
    load: () => import('./office/people.ts'),
  },
};
