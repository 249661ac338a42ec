/*
 * Builds one exchange of the site chat as a list of messages. `chatBurst` makes a `Burst`, and the
 * other functions add to its messages, either through a defect report or through a scene. A scene
 * is filtered by stage, season, tone and history, drawn by the weight of its topic, then
 * flattened, translated, parsed and spoken. The draws made here use the caller's `random`, so
 * adding or reordering one changes what the same sequence produces.
 */
import { ownRow } from '../../base/lookup.ts';
import { sum } from '../../base/numbers.ts';
import { pickOne } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import type { Season } from '../../sim/records/project.ts';
import type { ChatMessage } from '../../world/records/company.ts';
import { defectReport } from './defect-report.ts';
import { parseChatLine } from './lines.ts';
import { belongsToFloor } from './photo-places.ts';
import type { BurstOptions, ChatScene, ChatStep } from './records.ts';
import { SCENES, topicWeights } from './scene-list.ts';
import { appNotes, messengerNotes } from './service-notes.ts';
import { type Burst, newBurst, remember } from './writer.ts';

/**
 * Spring and autumn share a code, so a scene marked 'r' suits both.
 */
const seasonCodes: Readonly<Record<Season, ChatScene['season']>> = {
  winter: 'w',
  spring: 'r',
  summer: 's',
  autumn: 'r',
};

/** The first list that holds anything. */
const firstFilled = <T>(...lists: (readonly T[])[]): readonly T[] => lists.find((list) => list.length > 0) ?? [];

/** Before the id of a scene in the history. */
const sceneMark = 'sc:';
const longestRest = 40;

/** The scenes that suit stage, season and tone, without what was told lately. */
function candidates({ stage, history }: Burst, { season, tone }: BurstOptions): readonly ChatScene[] {
  const code = ownRow(seasonCodes, season);
  const inPlace = SCENES.filter(
    (scene) => (!scene.st || scene.st.includes(String(stage))) && (!scene.season || !code || scene.season === code),
  );
  // A scene without a tone suits any; if none fits the tone, the tone is ignored.
  const pool = tone
    ? firstFilled(
        inPlace.filter((scene) => !scene.tone || scene.tone === tone),
        inPlace,
      )
    : inPlace;

  const told = history.filter((entry) => entry.startsWith(sceneMark)).map((entry) => entry.slice(sceneMark.length));
  const last = told.at(-1) ?? '';
  // The window grows with the pool: of 10 scenes the last 7 told rest, leaving at least 3; of 100
  // only 40 rest.
  const recent = told.slice(-Math.min(longestRest, Math.floor(0.7 * pool.length)));
  const rested = pool.filter(({ id }) => !recent.includes(id));
  // Each list relaxes the one before: a new topic, any rested scene, anything but the last one,
  // the pool, then all scenes.
  return firstFilled(
    rested.filter(({ topic }) => topic !== last.split('.')[0]),
    rested,
    pool.filter(({ id }) => id !== last),
    pool,
    SCENES,
  );
}

function chooseScene(burst: Burst, options: BurstOptions): ChatScene {
  const scenes = candidates(burst, options);
  const weights = scenes.map(({ topic }) => ownRow(topicWeights, topic) ?? 1);
  // With weights 1, 3, 1 and a draw of 0.5, `left` goes from 2.5 to 1.5 to -1.5, so the second
  // scene is chosen.
  let left = burst.random() * sum(weights);
  const chosen = weights.findIndex((weight) => {
    left -= weight;
    return left <= 0;
  });
  // Rounding may leave `left` just above 0 after the last weight; the -1 then becomes the first
  // scene.
  return scenes[Math.max(0, chosen)] as ChatScene;
}

/** The lines of a scene in their order; where it branches, chance takes one way. */
const playSteps = (random: () => number, steps: readonly ChatStep[]): string[] =>
  steps.flatMap((step) => (typeof step === 'string' ? [step] : playSteps(random, pickOne(random, step))));

/** A longer scene leaves no room for the small accidents of the chat. */
const shortScene = 4;

function voiceMessage({ random, note, say }: Burst): void {
  note(translate(messengerNotes.voice));
  say(
    'm',
    translate(pickOne(random, ['Я на совещании. Напишите буквами.', 'Слышу миксер и слово «потом». Напишите.'])),
  );
}

function blurredPhoto({ note, say }: Burst): void {
  note(translate(messengerNotes.compressed));
  say('m', translate('Тут шесть пикселей, и все серые. Пришлите файлом, без сжатия.'));
  say('g', translate('Сейчас.'));
}

function playScene(burst: Burst, options: BurstOptions): void {
  const { random, stage, isMessenger, messages, say, note } = burst;
  const { id, topic, steps } = chooseScene(burst, options);
  remember(burst, sceneMark + id);

  const otherMode = isMessenger ? 'a' : 'c';
  // Lines of the other mode go before the count below, so `hasRoom` measures only what will be
  // said.
  const lines = playSteps(random, steps)
    .map((line) => parseChatLine(translate(line)))
    .filter(({ only }) => only !== otherMode);
  const hasRoom = isMessenger && lines.length <= shortScene;

  const isSpoken = hasRoom && lines[0]?.sp === 'g' && random() < 0.1;
  if (isSpoken) voiceMessage(burst);

  // Extras follow only an opening photo that is not from 'm'. The blurred photo needs the
  // messenger and the note needs the app, so they exclude each other.
  for (const [i, { sp, text, kind }] of lines.entries()) {
    say(sp, text, kind);
    if (i > 0 || !kind || sp === 'm') continue;
    if (hasRoom && !isSpoken && random() < 0.1) blurredPhoto(burst);
    const shown = messages.at(-1)?.photo?.kind ?? kind;
    if (!isMessenger && random() < 0.2) note(translate(appNotes[belongsToFloor(stage, shown) ? 'pinned' : 'stamped']));
  }
  if (topic === 'ksp' && !isMessenger && !messages.some(({ who }) => who === 'tech') && random() < 0.25) {
    note(translate(appNotes.updated));
  }
}

/** Nobody leaves a question without an answer. */
function answerLastQuestion({ messages }: Burst): void {
  // Looks past messages from anyone else, so a question still counts when a note follows it.
  const last = messages.findLast(({ who }) => who === 'me' || who === 'gp');
  if (!last || !/[?？]\s*$/.test(last.text)) return;
  if (last.who === 'me') messages.push({ who: 'gp', text: translate('Узнаю и напишу.') });
  else messages.push({ who: 'me', text: translate('Да. Подробности вечером.') });
}

/** One exchange of the site chat that suits the house: an ordinary scene, or the report of a defect. */
export function chatBurst(random: () => number, options: BurstOptions = {}): ChatMessage[] {
  const burst = newBurst(random, options);
  if (options.defect) defectReport(burst, options.defect);
  else playScene(burst, options);
  // Has to come last, when the final question is known.
  answerLastQuestion(burst);
  return burst.messages;
}
