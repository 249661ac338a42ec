/** Text that is already mark-up. Only `html` and `trustedMarkup` make it. */
export class Markup {
  readonly text: string;
  constructor(text: string) {
    this.text = text;
  }
  toString() {
    return this.text;
  }
}

type Piece = Markup | string | number | boolean | null | undefined | readonly Piece[];

const references: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** A value as text that can end neither an attribute in double quotes nor a tag. */
export function escapeHtml(value: unknown): string {
  return value === null || value === undefined
    ? ''
    : String(value).replace(/[&<>"]/g, (sign) => references[sign] as string);
}

function markupOf(piece: Piece): string {
  if (piece instanceof Markup) return piece.text;
  if (Array.isArray(piece)) return piece.map(markupOf).join('');
  return typeof piece === 'boolean' ? '' : escapeHtml(piece);
}

/**
 * Builds mark-up. Every value is escaped unless it is mark-up itself; lists are joined;
 * null, undefined, true and false leave nothing. Attributes stand in double quotes.
 */
export function html(parts: TemplateStringsArray, ...values: Piece[]): Markup {
  return new Markup(parts.reduce((text, part, i) => text + markupOf(values[i - 1]) + part));
}

/** For mark-up that the game itself wrote: its own translated texts, drawings made of numbers. Never for a value. */
export const trustedMarkup = (text: string) => new Markup(text);
