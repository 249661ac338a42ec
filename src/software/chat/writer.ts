import { ownRow } from '../../base/lookup.ts';
import { pickOne } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { defaultStack } from '../../sim/software/catalogue.ts';
import type { ChatMessage } from '../../world/records/company.ts';
import { dayFound } from '../photos/photo.ts';
import { parseChatLine, stageNumber } from './lines.ts';
import { belongsToFloor, placeless, stagePhotos } from './photo-places.ts';
import type { BurstOptions, ChatLine } from './records.ts';
import { type SiteValues, siteValues } from './site-values.ts';

/** An exchange that is being written. */
export interface Burst {
  readonly random: () => number;
  /** 0 to 6, as `stageNumber` counts. */
  readonly stage: number;
  /** In the plain messenger; else in a monitoring app. */
  readonly isMessenger: boolean;
  /** Scenes and lines lately used. */
  readonly history: string[];
  readonly values: SiteValues;
  readonly messages: ChatMessage[];
  /** The register follows what the chat has accepted; where it can't, nothing is. */
  closeRemark(): boolean;
  /** Texts are in the player's language already. */
  say(speaker: ChatLine['sp'], text: string, kind?: string): void;
  note(text: string): void;
}

const ownHistory: string[] = [];
const historyLength = 60;

/** Forgets what was said lately in bursts that bring no history of their own. */
export function resetChatHistory(): void {
  ownHistory.length = 0;
}

export function remember({ history }: Burst, entry: string): void {
  history.push(entry);
  if (history.length > historyLength) history.shift();
}

/** Unlike translated texts, a line drops the placeholders that have no value. */
export const fillLine = (text: string, values: SiteValues): string =>
  text.replace(/\{(\w+)\}/g, (_, name) => String(ownRow(values, name) ?? ''));

const namesItsPlace = /\{(?:loc|Loc|fl|kv|ax)\}/;

/** Written like lines of their own: the bare word stands in the game's sentences, with an article in some languages. */
const speakerNames: Partial<Record<ChatLine['sp'], string>> = { t: 't: Технадзор', a: 'a: Авторский надзор' };

/** Begins an exchange: its numbers are drawn, nothing is said yet. */
export function newBurst(random: () => number, options: BurstOptions): Burst {
  const stage = stageNumber(options.stage);
  const values = siteValues(random, options, stage);
  const isMessenger = options.mobile === defaultStack.mobile;
  const messages: ChatMessage[] = [];
  let lastDay = 0;

  /** A monitoring app writes below a photo where it was taken. */
  function placeTag(speaker: ChatLine['sp'], text: string, kind: string): string {
    if (isMessenger || speaker === 'm' || placeless.has(kind) || namesItsPlace.test(text)) return '';
    // The pin never stands at the end of a line without its place.
    return ` 📍\u00a0${translate(belongsToFloor(stage, kind) ? '{fl} этаж, оси {ax}' : 'секция {sec}, оси {ax}', values)}`;
  }

  /** Each photo of an exchange is some days younger than the one before. */
  function photoOf(kind: string): NonNullable<ChatMessage['photo']> {
    const drawn = Math.floor(random() * 1e6);
    const seed = lastDay === 0 ? (options.photoSeed ?? drawn) : drawn;
    const shown = kind === 'STAGE' ? pickOne(random, stagePhotos[stage] ?? []) : kind;
    lastDay = lastDay === 0 ? dayFound(seed) : Math.min(28, lastDay + 1 + (seed % 3));
    return { seed, kind: shown, ...(options.photoMonth && { month: options.photoMonth, day: lastDay }) };
  }

  function note(text: string): void {
    messages.push({ who: 'tech', text: fillLine(text, values) });
  }

  function say(speaker: ChatLine['sp'], text: string, kind?: string): void {
    if (speaker === 'b') {
      note(text);
      return;
    }
    const message: ChatMessage = { who: speaker === 'm' ? 'me' : 'gp', text: fillLine(text, values) };
    const name = speakerNames[speaker];
    if (name) message.name = parseChatLine(translate(name)).text;
    if (kind) {
      message.photo = photoOf(kind);
      message.text += placeTag(speaker, text, message.photo.kind);
    }
    messages.push(message);
  }

  const history = Array.isArray(options.recent) ? options.recent : ownHistory;
  const closeRemark = options.closeRemark ?? (() => true);
  return { random, stage, isMessenger, history, values, messages, closeRemark, say, note };
}
