import { defectKinds } from './defect-kinds.ts';
import { parseChatLine } from './lines.ts';
import type { ChatStep } from './records.ts';
import { reportLines } from './report-lines.ts';
import { SCENES } from './scene-list.ts';
import { appNotes, messengerNotes } from './service-notes.ts';

/** Every line that a step can play, on whichever branch. */
export const linesOf = (step: ChatStep): string[] => (typeof step === 'string' ? [step] : step.flat().flatMap(linesOf));

/** How many different texts the chat can write: for whoever adds scenes or tells about them. The game never asks. */
export const CHAT_LINES_COUNT = new Set([
  ...SCENES.flatMap(({ steps }) => steps.flatMap(linesOf)).map((line) => parseChatLine(line).text),
  ...Object.values(defectKinds).flatMap(({ fix, why, disp }) => [...fix, why, disp]),
  ...Object.values(reportLines).flat(),
  ...Object.values(messengerNotes),
  ...Object.values(appNotes),
]).size;
