import { nativeSigns } from '../../../i18n/joining.ts';
import { markers } from '../../../i18n/markers.ts';

/** A line of a house's log, or a part of one, as the player reads it: what was spent has a minus, as in a question. */
export const toldLine = (text: string): string => nativeSigns(text.replace(markers.spentPlus(), '−'));
