import { withCapital } from '../../i18n/initials.ts';
import { markers } from '../../i18n/markers.ts';
import { translate } from '../../i18n/translate.ts';
import { frameStage, stageNames } from '../../sim/stages.ts';
import type { ChatLine } from './records.ts';

const linePattern = /^([gmtab])(?:!([ca]))?(?:@(\w+))?: ?(.*)$/s;

/** Reads the prefix of a line. A text without one is said by the foreman. */
export function parseChatLine(text: string): ChatLine {
  const [, sp, only = '', kind = '', said = ''] = linePattern.exec(text) ?? [];
  if (!sp) return { sp: 'g', only: '', kind: '', text };
  return { sp: sp as ChatLine['sp'], only: only as ChatLine['only'], kind, text: said };
}

/** Everything after construction: the punch list and the keys. */
export const lastStage = stageNames.length;

/** The stage that a label names in the current language, 0 to 6; the frame where it names none. */
export function stageNumber(label = ''): number {
  const name = withCapital(label.replace(markers.queuePrefix(), ''));
  const number = stageNames.findIndex((stage) => translate(stage) === name);
  if (number >= 0) return number;
  return markers.lateStage().test(name) ? lastStage : frameStage;
}
