/**
 * The speeds and sizes that matter. `npm run bench` measures all of them, `npm run bench -- NAME` the named ones,
 * each several times unless `isOnce` says otherwise, and shows the median beside that of the last run.
 *
 * To add a bench, write one line below and a function in a file of its own. It returns the figure itself:
 *   const start = performance.now(); …; return performance.now() - start;
 * It runs in Node and may import anything of the game that needs no page; for the built page see page.ts.
 */
export interface Bench {
  /**
   * Also says what is counted where the unit is empty.
   */
  what: string;
  unit: string;
  /** More than this is too much. */
  limit?: number;
  /** A single run is enough: it is long, or the figure can't differ from run to run. */
  isOnce?: true;
  /**
   * Gives the figure already in `unit`, so any conversion belongs in the bench's own function, as
   * the division by 1000 in wholeCareerTime.
   */
  measure: () => Promise<number>;
}

/**
 * The key is the NAME for the command line. Each entry imports its module only inside `measure`,
 * so loading this table starts neither Vite nor a browser and pulls in nothing of the game.
 */
export const benches: Record<string, Bench> = {
  size: {
    what: 'the whole game in one file, fonts included',
    unit: 'KB',
    limit: 4000,
    isOnce: true,
    measure: async () => (await import('./page.ts')).pageSize(),
  },
  opening: {
    what: 'from opening the file to the painted menu',
    unit: 'ms',
    limit: 500,
    measure: async () => (await import('./page.ts')).openingTime(),
  },
  forecast: {
    what: 'a forecast: 20 runs of a twelve-floor house',
    unit: 'ms',
    limit: 10,
    // The figure is for one forecast: twenty are made untimed to warm up the engine, then twenty
    // are timed and their sum is divided by 20.
    measure: async () => (await import('./house.ts')).forecastTime(),
  },
  months: {
    what: 'a million months of houses of every kind',
    unit: 's',
    limit: 60,
    // Extrapolated, not played in full: 300 random houses with fixed seeds run until they are
    // done. If they took 90,000 months and 4.5 seconds, the figure would be 4.5 / 90,000 ×
    // 1,000,000 = 50. Making the houses counts too.
    measure: async () => (await import('./house.ts')).millionMonths(),
  },
  world: {
    what: 'a month of the country, late in a career',
    unit: 'ms',
    limit: 3,
    // Takes the finished career, sets only its month back by 36 and runs 36 months again, so each
    // of them carries all the records of the end. The result is the average of these months.
    measure: async () => (await import('./career.ts')).lateMonthTime(),
  },
  career: {
    what: 'a whole career: fourteen years, rivals and player',
    unit: 's',
    limit: 2,
    // Plays the career afresh and leaves the text kept for the benches below alone, since a kept
    // career would cost nothing.
    measure: async () => (await import('./career.ts')).wholeCareerTime(),
  },
  saving: {
    what: 'writing a career in its last month',
    unit: 'ms',
    limit: 50,
    // The first of these benches to need the finished career plays it and keeps its text; that
    // happens before the clock starts. Only writeCareer is timed.
    measure: async () => (await import('./career.ts')).savingTime(),
  },
  loading: {
    what: 'reading it again',
    unit: 'ms',
    limit: 50,
    // Times only readCareer, on the same kept text.
    measure: async () => (await import('./career.ts')).loadingTime(),
  },
  save: {
    what: 'thousand characters of that save',
    unit: '',
    isOnce: true,
    measure: async () => (await import('./career.ts')).saveSize(),
  },
  headquarters: {
    what: 'opening the slowest section of the headquarters in the last year, without painting the city',
    unit: 'ms',
    limit: 50,
    // Each section is opened five times, and the largest of the sections' medians counts, so one
    // slow opening can't decide the figure.
    measure: async () => (await import('./headquarters.ts')).openingTime(),
  },
  'headquarters-city': {
    what: 'longest time without a frame after a press on another city, until its map is there',
    unit: 'ms',
    limit: 70,
    // For each of seven cities the longest gap among the sixty frames after the press is kept, and
    // the median of the seven is returned. Some cities may therefore pause longer than the figure.
    measure: async () => (await import('./headquarters.ts')).pauseForCity(),
  },
  construction: {
    what: 'a month on the building site with all its panels, in the last year of a career',
    unit: 'ms',
    limit: 25,
    // Eighteen months are played first so that the browser has compiled the game. Then every tab
    // gets nine months from the same save, and the highest median counts.
    measure: async () => (await import('./construction.ts')).monthTime(),
  },
  'construction-memory': {
    what: 'memory that an hour on the building site leaves behind',
    unit: 'KB',
    limit: 2000,
    isOnce: true,
    // The heap after a third hour less that after the second, each read after forced garbage
    // collections; the first hour only fills caches. The figure can fall below zero if the heap
    // shrinks.
    measure: async () => (await import('./construction.ts')).memoryOfAnHour(),
  },
  'construction-drag': {
    what: 'a frame of it while the player drags the map, 95th percentile',
    unit: 'ms',
    limit: 16,
    // Adds up all animation callbacks of a frame, whichever part of the screen asked for them. The
    // first 120 frames are dropped and the next 360 count.
    measure: async () => (await import('./construction.ts')).dragTime(),
  },
  'played-memory': {
    what: 'memory of the page after a career played through its screens: so many times that after the first house',
    unit: '×',
    limit: 1.5,
    isOnce: true,
    measure: async () => (await import('./played-career.ts')).memoryGrowth(),
  },
  'played-elements': {
    what: 'elements and texts that the page holds by then',
    unit: '',
    isOnce: true,
    measure: async () => (await import('./played-career.ts')).heldAtTheEnd('elements'),
  },
  'played-listeners': {
    what: 'listeners',
    unit: '',
    isOnce: true,
    measure: async () => (await import('./played-career.ts')).heldAtTheEnd('listeners'),
  },
  'played-canvases': {
    what: 'canvases, with those that are not shown',
    unit: '',
    isOnce: true,
    measure: async () => (await import('./played-career.ts')).heldAtTheEnd('canvases'),
  },
  layout: {
    what: 'laying out the largest city',
    unit: 'ms',
    limit: 30,
    // Runs in Node with an empty object for a canvas context, so layOutCity must not draw. Every
    // city of size 'big' is laid out once, and the slowest counts.
    measure: async () => (await import('./city.ts')).layoutTime(),
  },
  painting: {
    what: 'painting all of the largest city once',
    unit: 'ms',
    // The second painting is timed, after one to warm up. Reading back a pixel makes the browser
    // really paint before the clock stops.
    measure: async () => (await import('./city.ts')).paintingTime(),
  },
  strokes: {
    what: 'thousand canvas calls for that; the ten dearest painters above',
    unit: '',
    isOnce: true,
    // Counts by wrapping the canvas methods, which slows them, so the times printed beside the
    // painters are only good for comparing them.
    measure: async () => (await import('./city.ts')).paintingCalls(),
  },
  auction: {
    what: 'a redraw of the auction while the bid slider is dragged',
    unit: 'ms',
    limit: 8,
    measure: async () => (await import('./auction.ts')).dragTime(),
  },
  planning: {
    what: 'from a press on an option card to the new estimate and forecast',
    unit: 'ms',
    limit: 30,
    measure: async () => (await import('./planning.ts')).clickTime(1),
  },
  'planning-queues': {
    what: 'the same for a house in five queues',
    unit: 'ms',
    limit: 60,
    measure: async () => (await import('./planning.ts')).clickTime(5),
  },
  'map-rest': {
    what: 'a frame of the map at rest, largest city, everybody in the streets',
    unit: 'ms',
    limit: 8,
    isOnce: true,
    // The second argument is the share of frames that stay below the figure: 0.5 gives the median,
    // 0.95 the 95th percentile.
    measure: async () => (await import('./map.ts')).frameCost('rest', 0.5),
  },
  'map-rest-95': {
    what: 'a frame of the map at rest, largest city, everybody in the streets, 95th percentile',
    unit: 'ms',
    isOnce: true,
    measure: async () => (await import('./map.ts')).frameCost('rest', 0.95),
  },
  'map-sites': {
    what: 'the same with a house under construction on every plot',
    unit: 'ms',
    limit: 8,
    measure: async () => (await import('./map.ts')).siteFrameCost(),
  },
  'map-pan': {
    what: 'a frame while the player drags the map',
    unit: 'ms',
    isOnce: true,
    measure: async () => (await import('./map.ts')).frameCost('pan', 0.5),
  },
  'map-pan-95': {
    what: 'a frame while the player drags the map, 95th percentile',
    unit: 'ms',
    isOnce: true,
    measure: async () => (await import('./map.ts')).frameCost('pan', 0.95),
  },
  'map-zoom': {
    what: 'a frame while the map zooms',
    unit: 'ms',
    isOnce: true,
    measure: async () => (await import('./map.ts')).frameCost('zoom', 0.5),
  },
  'map-zoom-95': {
    what: 'a frame while the map zooms, 95th percentile',
    unit: 'ms',
    isOnce: true,
    measure: async () => (await import('./map.ts')).frameCost('zoom', 0.95),
  },
  'map-step': {
    what: 'longest step in which the map renews its still picture',
    unit: 'ms',
    limit: 12.8,
    measure: async () => (await import('./map.ts')).longestRebuildStep(),
  },
  'map-memory': {
    what: 'memory that each further start of the map keeps',
    unit: 'KB',
    limit: 5,
    isOnce: true,
    measure: async () => (await import('./map.ts')).memoryPerRemount(),
  },
  'office-frame': {
    what: 'a frame of the fullest office',
    unit: 'ms',
    limit: 4,
    measure: async () => (await import('./office.ts')).frameTime(),
  },
  'office-layout': {
    what: 'painting that office anew',
    unit: 'ms',
    limit: 60,
    measure: async () => (await import('./office.ts')).layoutTime(),
  },
  'office-idle': {
    what: 'frames of an office that is hidden or paused, in two seconds',
    unit: '',
    limit: 0,
    // With a limit of 0 a single frame is already too much.
    measure: async () => (await import('./office.ts')).idleFrames(),
  },
  'site-frame': {
    what: 'a frame of the building site from near: sixteen storeys, open toward the street',
    unit: 'ms',
    limit: 12,
    measure: async () => (await import('./site.ts')).frameTime('tall'),
  },
  'site-queues': {
    what: 'the same with five queues',
    unit: 'ms',
    limit: 20,
    measure: async () => (await import('./site.ts')).frameTime('queues'),
  },
  'site-drag': {
    what: 'the slowest twenty frames in a row while the player drags that site',
    unit: 'ms',
    limit: 1000,
    // The limit is for the twenty frames together, which comes to 50 ms a frame.
    measure: async () => (await import('./site.ts')).slowestDrag('queues'),
  },
  'site-opening': {
    what: 'from a press on the button until the site is there, for the first time',
    unit: 'ms',
    limit: 300,
    measure: async () => (await import('./site.ts')).openingTime('tall'),
  },
};
