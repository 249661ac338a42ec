import type { Look } from '../look/sheets.ts';

/** The game as benches open it: by night, in the language with the longest words, as large as the page is. */
export const gameLook: Look = {
  theme: 'dark',
  season: 'summer',
  lang: 'de',
  width: 0,
  height: 0,
  zoom: 1,
  only: '',
  region: '',
};
