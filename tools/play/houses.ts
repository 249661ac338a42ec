import { inLanguage, type Lang } from '../../src/i18n/language.ts';
import { writeCareer } from '../../src/world/saving/write.ts';
import { playToHandover } from '../career/play.ts';
import type { Kind, Player, Wish } from './player.ts';

/** One house for the script to play, in a game of its own. */
export interface HouseRun extends Wish {
  mode: Player['mode'];
  language: Lang;
  kind: Kind;
  /** In a career: month of a company that comes from a file. Missing: one that is founded. */
  month?: number;
  width?: number;
  height?: number;
}

/** All classes, one to five queues, both modes, every language, and windows of all sizes. */
export const houseRuns: readonly HouseRun[] = [
  { mode: 'single', language: 'en', kind: 'careful', queues: 1 },
  { mode: 'company', language: 'en', kind: 'careful' },
  { mode: 'company', language: 'de', kind: 'careful', month: 130, cls: 'business', queues: 5 },
  { mode: 'single', language: 'zh', kind: 'careless', cls: 'business', queues: 3 },
  { mode: 'company', language: 'ru', kind: 'careless', month: 60, queues: 2, width: 960, height: 600 },
  { mode: 'company', language: 'zh', kind: 'careful', month: 100, cls: 'business', queues: 4 },
  { mode: 'single', language: 'de', kind: 'careless', queues: 2, width: 960, height: 600 },
  { mode: 'company', language: 'ja', kind: 'careful', month: 80, cls: 'comfort', queues: 3 },
  { mode: 'company', language: 'de', kind: 'careless', width: 1920, height: 1080 },
  { mode: 'single', language: 'ru', kind: 'careful', cls: 'business', queues: 3, width: 960, height: 540 },
  {
    mode: 'company',
    language: 'en',
    kind: 'careless',
    month: 120,
    cls: 'business',
    queues: 5,
    width: 720,
    height: 900,
  },
  { mode: 'company', language: 'zh', kind: 'careless', month: 40, queues: 2, width: 1366, height: 768 },
];

/** The file of a company that has just handed over a house, after so many months at least. */
export const companyFile = (seed: number, month: number, language: Lang): string =>
  inLanguage(language, () => writeCareer(playToHandover(seed, month)));
