import { inPage } from './browser.ts';

/** Milliseconds of script and layout from a press on an option card until the new estimate stands. */
export const clickTime = (queues: number): Promise<number> =>
  inPage((page) => page.evaluate(`import('/bench/planning-clicks.ts').then((clicks) => clicks.clickTime(${queues}))`));
