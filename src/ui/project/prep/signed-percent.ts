import { withSign } from '../../../i18n/formats.ts';

/** What a factor adds or takes away, in whole per cent with its sign; nothing for 1. */
export function signedPercent(factor: number): string {
  const percent = withSign((factor - 1) * 100);
  return percent === '0' ? '' : percent;
}
