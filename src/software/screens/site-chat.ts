/*
 * Turns the stored messages of a site into the markup of a chat feed. The whole list is first
 * brought to one shape, then drawn in the order given. Photos are worked out against that list and
 * not message by message, because a repair borrows its picture from an earlier entry. The stored
 * entries themselves are only read.
 */
import { hashString } from '../../base/hash.ts';
import { html, type Markup } from '../../base/markup.ts';
import { markers } from '../../i18n/markers.ts';
import { translate } from '../../i18n/translate.ts';
import { isRepairReport } from '../chat/defect-report.ts';
import { anyDefect, photoTile } from '../kit/photo-tiles.ts';
import type { PhotoFacts } from '../photos/photo.ts';

interface ShownMessage {
  who: unknown;
  text: string;
  name?: unknown;
  time?: unknown;
  photo?: PhotoFacts & { seed?: number; kind?: string };
}

const textOf = (value: unknown): string => (value === null || value === undefined ? '' : String(value));

/** Messages come from saved careers: a record, a pair of speaker and text, or a bare notice. */
function readMessage(stored: unknown): ShownMessage {
  if (Array.isArray(stored)) return { who: stored[0], text: textOf(stored[1]) };
  if (typeof stored !== 'object' || stored === null) return { who: 'sys', text: textOf(stored) };
  // Records come in two spellings. The second one counts only where the first is null or
  // undefined, so an empty `who` is kept and does not fall back to `from`.
  const { who, from, text, name, time, t, photo } = stored as Record<string, unknown>;
  return { who: who ?? from, text: textOf(text), name, time: time ?? t, photo: photo as ShownMessage['photo'] };
}

/** The photo of a repair shows the spot of the one before it, which reported the defect and may have left the chat. */
function photoOf(messages: readonly ShownMessage[], i: number): ShownMessage['photo'] {
  const { text = '', photo } = messages[i] ?? {};
  if (!photo || !isRepairReport(text)) return photo;
  // The nearest earlier photo wins: with photos at 1 and 3, a repair at 4 takes the seed and kind
  // of 3. With none before it, the photo keeps its own.
  const { seed, kind } = messages.slice(0, i).findLast((message) => message.photo)?.photo ?? photo;
  return { ...photo, seed, kind, isMended: true };
}

const notices = { sys: 'c1-sys', tech: 'c1-tech' } as const;

function messageMarkup({ who, text, name, time }: ShownMessage, photo: ShownMessage['photo']): Markup {
  const words = text.replace(markers.photoMark(), '');
  // A text that carries the photo mark but has no photo record still gets a picture. Its seed
  // comes from the text, so a redraw shows the same one.
  const shown: ShownMessage['photo'] = photo ?? (words === text ? undefined : { seed: hashString(text) });
  const key = hashString(`${who} ${text} ${shown?.seed}`);
  // Notices leave here, before the photo is drawn, so they show words only.
  if (who === 'sys' || who === 'tech') return html`<div class="${notices[who]}" data-key="${key}">${words}</div>`;
  const isOwn = who === 'me';
  return html`<div class="c1-msg${isOwn && ' me'}" data-key="${key}">${
    !isOwn && html`<b>${textOf(name) || translate('Прораб ГП')}</b>`
  }${shown && photoTile(shown.seed ?? 0, shown.kind || anyDefect, shown)}${words}${time ? html`<small>${textOf(time)}</small>` : ''}</div>`;
}

/** The messages of the site, oldest first. */
export function chatFeed(stored: readonly unknown[]): Markup {
  const messages = stored.map(readMessage);
  return html`<div class="c1-feed">${messages.map((message, i) => messageMarkup(message, photoOf(messages, i)))}${
    messages.length === 0 &&
    html`<div class="dsh-none">${translate('Здесь пока тихо. Прораб напишет, когда будет о чём.')}</div>`
  }</div>`;
}
