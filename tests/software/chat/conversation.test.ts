/*
 * Checks the chat between the people on site: which scene is chosen, what numbers and names are
 * filled in, and which small events and photo tags go with it. chatBurst picks a scene to suit the
 * stage and season and notes it in a history, either the caller's recent list or one shared by the
 * module. That shared history outlives a single test, so it is reset before each. newBurst is
 * tested on its own where the drawn values or the photo tags matter.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { inLanguage } from '../../../src/i18n/language.ts';
import { chatBurst } from '../../../src/software/chat/conversation.ts';
import type { BurstOptions } from '../../../src/software/chat/records.ts';
import { SCENES, topicWeights } from '../../../src/software/chat/scene-list.ts';
import { newBurst, resetChatHistory } from '../../../src/software/chat/writer.ts';

const app = 'orvix';
const messenger = 'chat';

/** Gives these fractions one after the other, and then says that there are no more. */
function scripted(...draws: number[]): () => number {
  // next has already moved on when the error is thrown, so the message counts draws from one.
  let next = 0;
  return () => {
    const draw = draws[next++];
    if (draw === undefined) throw new Error(`draw ${next} was not expected`);
    return draw;
  };
}

beforeEach(resetChatHistory);

/** A grid reference, which no line end may part. */
const grid = (text: string) => text.replace(/[-/]/g, '$&\u2060');

test('the numbers of an exchange are drawn in a fixed order', () => {
  // The order is part of the contract: a draw that is added or moved shifts all the values behind
  // it, and one more than these seventeen throws.
  const draws = [0.5, 0.9, 0.3, 0.2, 0.1, 0, 0.99, 0.4, 0.5, 0.25, 0.7, 0.5, 0.1, 0.6, 0.3, 0.7, 0.2];
  expect(newBurst(scripted(...draws), { stage: 'Стены', month: 7, gp: 'ГП «Гарант»' }).values).toEqual({
    ...{ fl: 5, sec: 2, kv: 18, a1: 3, ax: grid('3-4/А-Б'), st: 'стены', gp: '«Гарант»' },
    ...{ n: 3, nd: '3 дня', lagd: '7 дней', n2: 8, n3: 25, n3p: 40, dep: '6,0', vol: 80, vol2: 100 },
    ...{ pct: 15, t: '11:30', m: 7, ss: 20 },
  });
  // What is known needs no draw.
  const known = { floor: 12.9, section: 1, flat: 47 };
  // The first three draws are for floor, section and flat. With those given, the list starts at
  // the fourth, and a1 is 3 as before. A floor of 12.9 is cut to 12.
  expect(newBurst(scripted(...draws.slice(3)), known).values).toMatchObject({ fl: 12, sec: 1, kv: 47, a1: 3 });
  expect(newBurst(makeRng(1), { floor: -3 }).values.fl).toBe(1);
});

test('a language has its own letters, decimals and names of contractors', () => {
  const valuesIn = (language: 'en' | 'de' | 'ja', gp: string) =>
    inLanguage(language, () => newBurst(() => 0.5, { floor: 2, gp }).values);
  expect(valuesIn('en', '"Guarantor" GC')).toMatchObject({ gp: 'Guarantor', dep: '6.0', st: 'frame', nd: '6 days' });
  expect(valuesIn('de', 'GU „Garant“')).toMatchObject({ gp: 'Garant', dep: '6,0', st: 'Rohbau', nd: '6 Tage' });
  expect(valuesIn('ja', 'ゼネコン「ガラント」')).toMatchObject({ gp: 'ガラント', nd: '6日' });
});

/** Many exchanges in a row, with what was written and which scene was played. */
function hourOfChat(options: BurstOptions, count = 60, seed = 3) {
  const random = makeRng(seed);
  // One list for all the exchanges, so each knows what came before. Its last entry after a call is
  // "sc:" and the id of the scene just played.
  const recent: string[] = [];
  return Array.from({ length: count }, () => {
    const messages = chatBurst(random, { ...options, recent });
    return { messages, scene: SCENES.find(({ id }) => `sc:${id}` === recent.at(-1)), remembered: recent.length };
  });
}

describe.each([app, messenger])('over an hour of chat in "%s"', (mobile) => {
  const stages = ['Котлован', 'Фундамент', 'Монолит', 'Стены', 'Фасад', 'Благоустройство', 'Заселение'];

  // The index in this list is the digit that a scene carries in st.
  test.each([...stages.entries()])('stage %i tells only what is so, and nothing twice running', (stage, label) => {
    for (const [season, code] of [
      ['winter', 'w'],
      ['spring', 'r'],
      ['summer', 's'],
    ] as const) {
      const hour = hourOfChat({ stage: label, season, mobile });
      for (const [i, { scene, messages }] of hour.entries()) {
        // An empty st suits every stage. The check also fails if the last entry in the history
        // names no known scene.
        expect(scene && (scene.st === '' || scene.st.includes(String(stage)))).toBe(true);
        expect(['', code]).toContain(scene?.season);
        // For the first exchange there is no predecessor, and the topic is compared with
        // undefined.
        expect(scene?.topic).not.toBe(hour[i - 1]?.scene?.topic);
        expect(messages.length).toBeGreaterThanOrEqual(3);
        // Nobody leaves a question open.
        expect(messages.findLast(({ who }) => who !== 'tech')?.text).not.toMatch(/\?$/);
      }
      // Two thirds of what suits are told before the first comes again.
      const told = hour.slice(0, 12).map(({ scene }) => scene?.id);
      expect(new Set(told).size).toBe(12);
      expect(hour.at(-1)?.remembered).toBe(60);
    }
  });
});

test('each kind of chat has its own small events', () => {
  const notesOf = (mobile: string) =>
    hourOfChat({ stage: 'Монолит', mobile }, 400).flatMap(({ messages }) =>
      messages.filter(({ who }) => who === 'tech').map(({ text }) => text),
    );
  // Joined by line ends, so that ^ with the m flag finds the start of each note.
  const [inMessenger, inApp] = [notesOf(messenger).join('\n'), notesOf(app).join('\n')];
  for (const event of [/^Голосовое сообщение/m, /^Фото сжато/m, /перестал|больше не печатает/m]) {
    expect(inMessenger).toMatch(event);
    expect(inApp).not.toMatch(event);
  }
  for (const event of [/^Фото привязано к плану \d+ этажа/m, /^Факт по этапу «монолит» обновлён/m]) {
    expect(inApp).toMatch(event);
    expect(inMessenger).not.toMatch(event);
  }
});

test('an app writes where a photo was taken, unless the line says so or it shows a thing', () => {
  const tagOf = (stage: string, text: string, kind: string, mobile = app) => {
    const burst = newBurst(() => 0.5, { stage, mobile, floor: 4, section: 2 });
    burst.say('g', text, kind);
    // Cuts off the four characters of "Вот.", so what is left is the tag or an empty string.
    return burst.messages[0]?.text.slice(4);
  };
  expect(tagOf('Стены', 'Вот.', 'brick_wall')).toBe(` 📍\u00a04 этаж, оси ${grid('6-7/Д-Е')}`);
  // A pit has no floors yet, so the section takes the place of the floor, although floor 4 was
  // given.
  expect(tagOf('Котлован', 'Вот.', 'STAGE')).toBe(` 📍\u00a0секция 2, оси ${grid('6-7/Д-Е')}`);
  // The truck stands at the gate, whatever floor is being built.
  expect(tagOf('Монолит', 'Вот.', 'mixer')).toBe(` 📍\u00a0секция 2, оси ${grid('6-7/Д-Е')}`);
  expect(tagOf('Стены', 'Вот.', 'helmet')).toBe('');
  expect(tagOf('Стены', 'Вот.', 'brick_wall', messenger)).toBe('');
  // The line names the floor itself, so only the filled-in 4 is left and no tag follows.
  expect(tagOf('Стены', 'Вот. {fl}', 'brick_wall')).toBe(' 4');
});

test('bad news can be asked for', () => {
  const recent: string[] = [];
  const random = makeRng(4);
  for (let i = 0; i < 40; i++) chatBurst(random, { stage: 'Монолит', tone: 'bad', recent });
  const tones = recent.map((entry) => SCENES.find(({ id }) => `sc:${id}` === entry)?.tone);
  expect(tones).toContain('bad');
  expect(tones).not.toContain('good');
});

test('the same generator and history give the same exchange; without a history of its own a burst keeps one', () => {
  const options = { stage: 'Фасад', mobile: app };
  const first = chatBurst(makeRng(9), options);
  // The first call has left its scene in the shared history, so the same seed now leads elsewhere.
  expect(chatBurst(makeRng(9), options)).not.toEqual(first);
  resetChatHistory();
  expect(chatBurst(makeRng(9), options)).toEqual(first);
  // An empty list of its own works like a reset, although the shared history is not empty at this
  // point.
  expect(chatBurst(makeRng(9), { ...options, recent: [] })).toEqual(first);
});

test('a scene is as likely as its topic is heavy', () => {
  const random = makeRng(11);
  const counts: Record<string, number> = {};
  for (let i = 0; i < 4000; i++) {
    // A new history each time, because a remembered scene would be held back and bend the
    // frequencies.
    const recent: string[] = [];
    chatBurst(random, { stage: 'Монолит', season: 'summer', recent });
    // An entry reads "sc:topic.rest": slice drops the first three characters and split keeps what
    // stands before the dot.
    const topic = recent[0]?.slice(3).split('.')[0] as string;
    counts[topic] = (counts[topic] ?? 0) + 1;
  }
  const suits = SCENES.filter(({ st, season }) => (!st || st.includes('2')) && (!season || season === 's'));
  const weightOf = (topic: string) =>
    suits.filter((scene) => scene.topic === topic).length * (topicWeights[topic] ?? 1);
  const total = Object.keys(topicWeights).reduce((sum, topic) => sum + weightOf(topic), 0);
  for (const topic of Object.keys(topicWeights)) {
    // One decimal allows a difference of just under 0.05. With 4000 draws chance alone stays well
    // below that.
    expect((counts[topic] ?? 0) / 4000, topic).toBeCloseTo(weightOf(topic) / total, 1);
  }
});
