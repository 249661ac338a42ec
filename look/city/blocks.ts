import type { Look } from '../sheets.ts';
import { blockSheet } from './sheet.ts';
import { blocks } from './subjects.ts';

export default (host: HTMLElement, look: Look) => blockSheet(host, look, blocks);
