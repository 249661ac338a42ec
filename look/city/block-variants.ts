/*
 * Hands the blocks of `subjects.ts` to `variantSheet` as a sheet.
 */
import type { Look } from '../sheets.ts';
import { variantSheet } from './sheet.ts';
import { blocks } from './subjects.ts';

export default (host: HTMLElement, look: Look) => variantSheet(host, look, blocks);
