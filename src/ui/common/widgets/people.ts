import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { clamp, roundHalfUp } from '../../../base/numbers.ts';
import { translate } from '../../../i18n/translate.ts';
import { departments } from '../../../sim/departments.ts';
import { projectScales, scaleKeys, statColours } from '../../../sim/project-scales.ts';
import type { Scales } from '../../../sim/records/project.ts';
import type { StaffMember } from '../../../world/records/company.ts';
import { perkTable } from '../../../world/tables/staff.ts';

const mostStars = 5;

/** Five signs, as many of them full as the value says. */
export function starString(value: number): string {
  const full = clamp(roundHalfUp(value), 0, mostStars);
  return '★'.repeat(full) + '☆'.repeat(mostStars - full);
}

/** The five skills of a person, or the five scales of a house, from 0 to 100. */
export const statBars = (scales: Scales): Markup =>
  html`<span class="pbars">${scaleKeys.map(
    (key) => html`<span>${translate(projectScales[key])}</span
      ><span class="pbar"><i style="width: ${Math.min(100, scales[key])}%; background: ${statColours[key]}"></i></span
      ><b class="num">${roundHalfUp(scales[key])}</b>`,
  )}</span>`;

/** What the colours of the bars mean. */
export const statLegend = (): Markup =>
  html`<p class="row muted legend">${scaleKeys.map(
    (key) => html`<span><i style="background: ${statColours[key]}"></i>${translate(projectScales[key])}</span>`,
  )}</p>`;

type Face = Pick<StaffMember, 'id' | 'name' | 'dept'>;

const initials = (name: string) =>
  name
    .split(/[\s·・]+/)
    .slice(0, 2)
    .map(([letter = '']) => letter)
    .join('');

/** A person's face, on the colour of the department. */
export const avatarOf = ({ name, dept }: Face, size = 64): Markup =>
  html`<svg viewBox="0 0 64 64" width="${size}" height="${size}" aria-hidden="true"
    ><rect width="64" height="64" fill="${departments[dept].color}"
    /><text x="32" y="40" text-anchor="middle" font-size="24" fill="#ffffff">${initials(name)}</text></svg>`;

interface ChipOptions {
  /** What a press on the card does: `data-person`, `data-hire` … */
  attributes: Markup;
  /** Terms, below the name. */
  line: Markup | string;
}

/** A person as a card that can be pressed. */
export const personChip = (person: StaffMember, { attributes, line }: ChipOptions): Markup =>
  html`<button type="button" class="person ${person.star && 'star'}" style="--c: ${departments[person.dept].color}"
    ${attributes}
    >${avatarOf(person)}<b>${person.name}</b
    ><span>${translate('ур. {0}', [person.lvl])} <span class="stars">${starString(person.lvl)}</span></span
    ><span>${translate(departments[person.dept].name)}</span
    ><span class="terms">${line}</span
    >${
      person.perks.length > 0 &&
      html`<span class="perks">★ ${person.perks.map((key) => translate(ownRow(perkTable, key)?.name ?? key)).join(', ')}</span>`
    }${statBars(person.st)}</button>`;
