/*
 * Checks the written scenes as data, before chance has any part in them. waysThrough unfolds a
 * scene into each sequence of lines it can produce, and parseChatLine splits a line into its
 * prefix and its text. The tests use these to check turns, photos and placeholders, and then play
 * all the ways in each language through newBurst. A new scene or translation that breaks the
 * format fails here and not in a rare game.
 */
import { describe, expect, test } from 'vitest';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import { translate } from '../../../src/i18n/translate.ts';
import { stageNames } from '../../../src/sim/stages.ts';
import { CHAT_LINES_COUNT, linesOf } from '../../../src/software/chat/line-count.ts';
import { parseChatLine, stageNumber } from '../../../src/software/chat/lines.ts';
import type { ChatScene, ChatStep } from '../../../src/software/chat/records.ts';
import { SCENES, topicWeights } from '../../../src/software/chat/scene-list.ts';
import { newBurst } from '../../../src/software/chat/writer.ts';
import { photoDrawings } from '../../../src/software/photos/kinds.ts';

/** Every way in which steps can be played, each as a list of lines. */
function waysThrough(steps: readonly ChatStep[]): string[][] {
  // Starts with one empty way and lengthens all of them step by step; a fork multiplies them by
  // its branches. Thus 'a' followed by the fork [['b'], ['c', 'd']] gives a-b and a-c-d, and two
  // forks of two give four ways.
  return steps.reduce<string[][]>(
    (ways, step) => {
      const goesOn = typeof step === 'string' ? [[step]] : step.flatMap(waysThrough);
      return ways.flatMap((way) => goesOn.map((more) => [...way, ...more]));
    },
    [[]],
  );
}

const allLines = ({ steps }: ChatScene) => steps.flatMap(linesOf).map(parseChatLine);

test('a scene is remembered by an id of its own, has a topic with a weight, and a stage in which it can be told', () => {
  const ids = SCENES.map(({ id }) => id);
  // Lists the repeated ids themselves, so that a failure names them.
  expect(ids.filter((id, i) => ids.indexOf(id) !== i)).toEqual([]);
  // Works both ways: no topic without a weight, and no weight whose topic has no scene.
  expect(new Set(SCENES.map(({ topic }) => topic))).toEqual(new Set(Object.keys(topicWeights)));
  expect(SCENES.filter(({ st }) => !/^[0-6]*$/.test(st))).toEqual([]);
});

test('no line is heard in two scenes', () => {
  const texts = SCENES.flatMap(allLines).map(({ text }) => text);
  expect(texts.filter((text, i) => texts.indexOf(text) !== i)).toEqual([]);
  // Reports and notes are counted, too.
  expect(CHAT_LINES_COUNT).toBeGreaterThan(texts.length);
});

test('every photo that a line sends can be drawn', () => {
  // A line without a photo has an empty kind, which || turns into nothing; ?? would keep it.
  const kinds = SCENES.flatMap(allLines).flatMap(({ kind }) => kind || []);
  // STAGE is no drawing of its own and so is let through here.
  expect(kinds.filter((kind) => kind !== 'STAGE' && !Object.hasOwn(photoDrawings, kind))).toEqual([]);
});

test('every way through a scene is a talk: the foreman and the engineer take turns, in either kind of chat', () => {
  for (const { id, steps } of SCENES) {
    for (const way of waysThrough(steps)) {
      for (const otherMode of ['a', 'c']) {
        // Lines for the other kind of chat go first, because two turns may become neighbours only
        // when the line between them is left out.
        const people = way.map(parseChatLine).filter(({ sp, only }) => only !== otherMode && sp !== 'b');
        expect(people.length, id).toBeGreaterThanOrEqual(3);
        expect(people.length, id).toBeLessThanOrEqual(6);
        // Only g and m must alternate. Another speaker may follow himself.
        const isTwice = people.some(({ sp }, i) => 'gm'.includes(sp) && sp === people[i + 1]?.sp);
        expect(isTwice, `${id}: ${way}`).toBe(false);
      }
    }
  }
});

describe.each(languages.map(({ id }) => id))('in %s', (language) => {
  test('every scene can be played to its end, whichever way it takes', () => {
    inLanguage(language, () => {
      for (const { id, st, steps } of SCENES) {
        // A scene with an empty st can be told at all seven stages, so it is played in each.
        for (const digit of st || '0123456') {
          const stage = translate(stageNames[Number(digit)] ?? 'Заселение');
          for (const way of waysThrough(steps)) {
            const burst = newBurst(() => 0.4, { stage, mobile: 'orvix' });
            for (const line of way) {
              // The line is translated as a whole, prefix included. A translation that changed the
              // prefix would alter the speaker or lose the photo.
              const { sp, only, kind, text } = parseChatLine(translate(line));
              // The prefix survives the translation.
              expect({ sp, only, kind }).toEqual({ ...parseChatLine(line), text: undefined });
              // Names that the burst has no value for are collected before the line is said, so a
              // failure shows the name and not just a stray brace.
              const unknown = (text.match(/\{\w+\}/g) ?? []).filter((name) => !(name.slice(1, -1) in burst.values));
              expect(unknown, id).toEqual([]);
              burst.say(sp, text, kind);
            }
            for (const message of burst.messages) expect(message.text, id).toMatch(/^[^{}]{2,}$/);
          }
        }
      }
    });
  });

  test('the stage is known by its label, with or without its queue', () => {
    inLanguage(language, () => {
      for (const [i, name] of stageNames.entries()) {
        expect(stageNumber(translate(name))).toBe(i);
        // The stage name is in small letters within the longer label, so it has to be recognised
        // whatever its case.
        expect(stageNumber(translate('Очередь {0}: {1}', [2, translate(name).toLowerCase()]))).toBe(i);
      }
      for (const late of ['Стройконтроль', 'Заселение', 'Сдан']) expect(stageNumber(translate(late))).toBe(6);
      // A label that says nothing falls back to 2, the number of "Монолит".
      for (const unknown of ['', undefined, '?']) expect(stageNumber(unknown)).toBe(2);
    });
  });
});

// The order is speaker, then ! with the kind of chat, then @ with the photo, then a colon. Without
// a valid speaker the whole line is text and goes to g, as "x: Копаем" shows.
test.each([
  ['g@pit_excavator: Копаем', { sp: 'g', only: '', kind: 'pit_excavator', text: 'Копаем' }],
  ['b!a: Записано', { sp: 'b', only: 'a', kind: '', text: 'Записано' }],
  ['m!c@crack:Две\nстроки', { sp: 'm', only: 'c', kind: 'crack', text: 'Две\nстроки' }],
  ['Копаем', { sp: 'g', only: '', kind: '', text: 'Копаем' }],
  ['x: Копаем', { sp: 'g', only: '', kind: '', text: 'x: Копаем' }],
])('the line %j is read by its prefix', (line, parsed) => {
  expect(parseChatLine(line)).toEqual(parsed);
});
