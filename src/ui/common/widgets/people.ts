import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup, trustedMarkup } from '../../../base/markup.ts';
import { clamp, roundHalfUp } from '../../../base/numbers.ts';
import { withOwnIds } from '../../../base/own-ids.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { translate } from '../../../i18n/translate.ts';
import { avatarSvg } from '../../../render/office/people/portrait.ts';
import { departments } from '../../../sim/departments.ts';
import { projectScales, scaleKeys, statColours } from '../../../sim/project-scales.ts';
import type { Scale, Scales } from '../../../sim/records/project.ts';
import type { StaffMember } from '../../../world/records/company.ts';
import { perkTable } from '../../../world/tables/staff.ts';
import { afterPaint } from '../after-paint.ts';

const mostStars = 5;

/** Five signs, as many of them full as the value says. */
export function starString(value: number): string {
  const full = clamp(roundHalfUp(value), 0, mostStars);
  return '★'.repeat(full) + '☆'.repeat(mostStars - full);
}

/** What has just been gained: the bars grow from the old values, and a mark stands behind the new ones. */
interface Gains {
  from: Scales;
  marks: Partial<Record<Scale, string>>;
}

const barWidth = (value: number) => `${Math.min(100, value)}%`;

/** The five skills of a person, or the five scales of a house, from 0 to 100. */
export const statBars = (scales: Scales, gains?: Gains): Markup =>
  html`<span class="pbars">${scaleKeys.map((key) => {
    const mark = gains?.marks[key];
    const target = gains && html`data-to="${barWidth(scales[key])}"`;
    return html`<span>${translate(projectScales[key])}</span
      ><span class="pbar"><i style="width: ${barWidth((gains?.from ?? scales)[key])}; background: ${statColours[key]}" ${target}></i></span
      ><b class="num">${roundHalfUp(scales[key])}${mark && html` <em>${mark}</em>`}</b>`;
  })}</span>`;

/** Lets bars that begin at an old value grow to the new one, once the old one was seen. */
export function growBars(host: Element): void {
  afterPaint(() => {
    for (const bar of host.querySelectorAll<HTMLElement>('.pbar > [data-to]')) bar.style.width = bar.dataset.to ?? '';
  });
}

/** What the colours of the bars mean. */
export const statLegend = (): Markup =>
  html`<p class="row muted legend">${scaleKeys.map(
    (key) => html`<span><i style="background: ${statColours[key]}"></i>${translate(projectScales[key])}</span>`,
  )}</p>`;

type Face = Pick<StaffMember, 'id' | 'name' | 'dept' | 'star'>;

/** First letters of the first two names. */
export const initials = (name: string) =>
  name
    .split(/[\s·・]+/)
    .slice(0, 2)
    .map(([letter = '']) => letter)
    .join('');

/** A person's face, on the colour of the department. */
export const avatarOf = (person: Face, size = 64): Markup => trustedMarkup(withOwnIds(avatarSvg(person, size)));

/** A person as a card that can be pressed: `attributes` say what that does (`data-person`, `data-hire` …), `line` the terms. */
export const personChip = (person: StaffMember, attributes: Markup, line: Markup | string): Markup =>
  html`<button type="button" class="person ${person.star && 'star'}" data-key="${person.id}"
    style="--c: ${departments[person.dept].color}" ${attributes}
    >${avatarOf(person)}<b>${person.name}</b
    ><span>${translate('ур. {0}', [person.lvl])} <span class="stars">${starString(person.lvl)}</span></span
    ><span>${translate(departments[person.dept].name)}</span
    ><span class="terms">${line}</span
    >${
      person.perks.length > 0 &&
      html`<span class="perks">★ ${joinNames(person.perks.map((key) => translate(ownRow(perkTable, key)?.name ?? key)))}</span>`
    }${statBars(person.st)}</button>`;
