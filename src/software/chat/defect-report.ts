import { ownRow } from '../../base/lookup.ts';
import { pickOne } from '../../base/random.ts';
import { withCapital } from '../../i18n/initials.ts';
import { inLanguage, languages } from '../../i18n/language.ts';
import { translate } from '../../i18n/translate.ts';
import { frameStage, stageWithinLine } from '../../sim/stages.ts';
import { type DefectKind, defectKinds, otherDefect } from './defect-kinds.ts';
import type { ChatLine } from './records.ts';
import { deadlines, lastDeadline, reportLines, vaguePlaces } from './report-lines.ts';
import { appNotes, messengerNotes } from './service-notes.ts';
import { type Burst, fillLine, remember } from './writer.ts';

type Pool = keyof typeof reportLines;

/** More messages than this make a report a novel. */
const longestReport = 8;
const triesForAFreshLine = 10;

/** A line that was not heard lately. Where all of them were, the one whose last time is longest ago. */
function freshLine(burst: Burst, pool: Pool): string {
  const { random, history } = burst;
  const lines: readonly string[] = reportLines[pool];
  let line = '';
  for (let tries = 0; tries < triesForAFreshLine; tries++) {
    line = pickOne(random, lines);
    if (!history.includes(line)) break;
  }
  if (history.includes(line)) {
    line = lines.reduce((oldest, one) => (history.lastIndexOf(one) < history.lastIndexOf(oldest) ? one : oldest));
  }
  remember(burst, line);
  return translate(line);
}

function setPlace({ values }: Burst, place: string): void {
  values.loc = place;
  values.Loc = withCapital(place);
}

function setDeadline({ random, values }: Burst, step: number): void {
  const i = Math.min(4, Math.max(0, step - 1 + Math.floor(2 * random())));
  const deadline = translate(deadlines[i] as string);
  const later = translate(deadlines[Math.min(i + 2, deadlines.length - 1)] as string);
  values.dd = deadline;
  values.Dd = withCapital(deadline);
  values.dd2 = later === deadline ? translate(lastDeadline) : later;
}

const reportsOf: Partial<Record<ChatLine['sp'], Pool>> = {
  g: 'foremanReports',
  t: 'supervisorReports',
  m: 'engineerReports',
};

/** Asks where it is, until somebody says so. Returns whether it took a second question. */
function askForThePlace(burst: Burst, reporter: ChatLine['sp'], listener: ChatLine['sp'], place: string): boolean {
  const { random, say } = burst;
  say(listener, freshLine(burst, 'where'));
  setPlace(burst, place);
  if (reporter !== 'm' && random() < 0.25) {
    say(reporter, freshLine(burst, 'vaguePlace'));
    say('m', freshLine(burst, 'insistOnPlace'));
    return true;
  }
  say(reporter, freshLine(burst, 'exactPlace'));
  return false;
}

/** The repair is reported in the same breath, with a photo where there is something to see. */
function reportRepair(burst: Burst, { after, note = 'Сделали. Трогать можно, ругать уже нечего.' }: DefectKind): void {
  const { isMessenger, say } = burst;
  if (after && !burst.closeRemark()) return;
  if (!after) {
    say('g', translate(note));
    say('m', freshLine(burst, 'checkOnSite'));
    return;
  }
  say('g', freshLine(burst, 'repaired'), after);
  if (!isMessenger) burst.note(translate(appNotes.closed));
  say('m', freshLine(burst, 'acceptPhoto'));
}

/** Whether the foreman reports a repair in these words, which come with a photo. A chat keeps the language of its day. */
export const isRepairReport = (text: string): boolean =>
  languages.some(({ id }) =>
    inLanguage(id, () => reportLines.repaired.some((line) => text.startsWith(translate(line)))),
  );

/** The foreman objects, asks for more time or gets to work. */
function answerInstruction(burst: Burst, kind: DefectKind, isHanging: boolean): void {
  const { random, isMessenger, messages, say } = burst;
  const room = longestReport - messages.length;
  const mood = random();
  if (mood < 0.2 && room >= 3) {
    say('g', translate(kind.disp));
    say('m', freshLine(burst, 'insistOnRepair'));
    say('g', translate('Попробовать стоило. Переделаем.'));
  } else if (mood < 0.42 && room >= 2) {
    say('g', freshLine(burst, 'moreTime'));
    say('m', freshLine(burst, 'laterDeadline'));
  } else {
    say('g', freshLine(burst, 'accepted'));
    if (!isHanging && room >= (isMessenger ? 3 : 4) && random() < 0.5) reportRepair(burst, kind);
  }
}

/** Somebody finds a defect, the engineer says how to mend it, the foreman has his own view. */
export function defectReport(burst: Burst, defect: string): void {
  const { random, isMessenger, values, say, note } = burst;
  const kind = ownRow(defectKinds, defect) ?? otherDefect;
  const name = translate(defect);
  values.D = withCapital(name);
  values.dl = stageWithinLine(name);

  const usualPlace = pickOne(random, kind.loc);
  // Before the frame there is no floor to name.
  const place = fillLine(translate(burst.stage < frameStage ? 'подземная часть, оси {ax}' : usualPlace), values);
  const isVague = isMessenger && random() < 0.5;
  const vaguePlace = isVague ? pickOne(random, vaguePlaces) : '';
  setPlace(burst, isVague ? translate(vaguePlace) : place);
  const otherPlaces = vaguePlaces.filter((one) => one !== vaguePlace);
  values.vg = translate(pickOne(random, otherPlaces));
  values.why = translate(kind.why);
  setDeadline(burst, kind.d);

  const reporter = pickOne<ChatLine['sp']>(random, ['g', 'g', 't', 'm']);
  say(reporter, freshLine(burst, reportsOf[reporter] as Pool), kind.k);
  if (isVague && random() < 0.25) note(translate(messengerNotes.forwarded));
  if (!isMessenger) {
    note(translate(appNotes.registered));
    if (random() < 0.3) note(translate(appNotes.stamped));
  }

  const isHanging = isVague && askForThePlace(burst, reporter, reporter === 'm' ? 'g' : 'm', place);
  if (!isVague && reporter !== 'g') {
    say('g', translate(pickOne(random, ['Вижу. Хотел бы не видеть.', 'Да, это наше.'])));
  }
  say('m', translate('{0} Срок {1}.', [translate(pickOne(random, kind.fix)), values.dd]));
  answerInstruction(burst, kind, isHanging);
}
