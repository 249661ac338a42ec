import { html, type Markup } from '../../../base/markup.ts';

/** A text whose first word is a coloured sign: it takes the colour of the others. */
export function signed(text: string): Markup {
  const [sign = '', ...words] = text.split(' ');
  return html`<span class="ic">${sign}</span> ${words.join(' ')}`;
}
