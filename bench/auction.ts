import { inPage } from './browser.ts';
import { lateCareer } from './headquarters.ts';

/** Milliseconds of script and layout for a movement of the bid slider. */
export const dragTime = (): Promise<number> =>
  inPage((page) =>
    page.evaluate(`import('/bench/auction-drag.ts').then((drag) => drag.dragTime(${JSON.stringify(lateCareer())}))`),
  );
