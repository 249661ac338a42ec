/*
 * Draws the numbers of one exchange. `newBurst` calls this once and `fillLine` puts the values
 * into the braces of its lines, so messages of a burst agree on floor, flat and axes. Draws come
 * from one shared sequence: moving one changes what later values get.
 */
import { decimalComma } from '../../i18n/formats.ts';
import { markers } from '../../i18n/markers.ts';
import { plural, translate } from '../../i18n/translate.ts';
import { stageNames, stageWithinLine } from '../../sim/stages.ts';
import { lastStage } from './lines.ts';
import type { BurstOptions } from './records.ts';

/** What the placeholders of chat lines stand for. */
export type SiteValues = Record<string, string | number>;

/**
 * Both ends can come up: from 3 to 8, a draw of 0.99 gives 3 + floor(5.94) = 8.
 */
const wholeNumber = (random: () => number, from: number, to: number) => from + Math.floor(random() * (to - from + 1));

const days = (count: number) => plural(count, 'день', 'дня', 'дней');

/** Numbers as they occur on a site. Each takes its draws whether or not a line will use it. */
export function siteValues(random: () => number, options: BurstOptions, stage: number): SiteValues {
  const int = (from: number, to: number) => wholeNumber(random, from, to);
  // A floor of 0 or none is drawn; 7.8 becomes 7, a negative one 1.
  const fl = Math.max(1, Math.trunc(options.floor ?? 0) || int(1, 9));
  const sec = options.section || int(1, 2);
  // Four flats to a floor: floor 3 has 9 to 12.
  const kv = options.flat || (fl - 1) * 4 + int(1, 4);
  const a1 = int(1, 11);
  // Ends at 7 because the axis label also takes the next letter.
  const letter = int(0, 7);
  const letters = translate('АБВГДЕЖИКЛ');
  const n = int(3, 8);
  const late = int(2, 7);
  const n3 = 5 * int(3, 8);
  const vol = 20 + 5 * int(0, 24);
  return {
    ...{ fl, sec, kv, a1 },
    // No line may end within it.
    ax: `${a1}-${a1 + 1}/${letters[letter]}-${letters[letter + 1]}`.replace(/[-/]/g, '$&\u2060'),
    st: stageWithinLine(stage < lastStage ? translate(stageNames[stage] as string) : (options.stage ?? '')),
    gp: (options.gp ?? translate('ГП')).replace(markers.contractorName(), ''),
    ...{ n, nd: days(n), lagd: days(late) },
    n2: int(5, 16),
    n3,
    n3p: n3 + 5 * int(1, 3),
    dep: decimalComma((3 + 6 * random()).toFixed(1)),
    vol,
    vol2: vol + 10 * int(2, 7),
    pct: int(8, 19),
    t: `${int(9, 16)}:${random() < 0.5 ? '00' : '30'}`,
    m: options.month ?? '',
    ss: int(10, 59),
  };
}
