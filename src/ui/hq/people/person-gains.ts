import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, toTenths } from '../../../base/numbers.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { withSmallInitial } from '../../../i18n/initials.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { translate } from '../../../i18n/translate.ts';
import { projectScales, scaleKeys } from '../../../sim/project-scales.ts';
import type { Scale, Scales } from '../../../sim/records/project.ts';
import { afterCourse } from '../../../world/company/training.ts';
import type { Company, StaffMember } from '../../../world/records/company.ts';
import { perkTable } from '../../../world/tables/staff.ts';
import { statBars } from '../../common/widgets/people.ts';

/** Somebody's skills before a lesson, and the skill learned in it, if it was one. */
export interface Lesson {
  st: Scales;
  spd: number;
  perk?: string;
}

/** Taken before the lesson begins: it changes the record itself. */
export const beforeLesson = ({ st, spd }: StaffMember, perk?: string): Lesson => ({ st: { ...st }, spd, perk });

/** A gain as the bars show it, in whole points; a smaller one in tenths, as long as there is one. */
export function smallDelta(now: number, before: number): number {
  const shown = roundHalfUp(now) - roundHalfUp(before);
  if (shown >= 1) return shown;
  const real = now - before;
  return real >= 0.05 ? toTenths(real) : 0;
}

const gainOf = (scale: Scale, { st }: StaffMember, before: Lesson) => smallDelta(st[scale], before.st[scale]);

const speedGain = (share: number) => translate('скорость +{0}%', [roundHalfUp(share * 100)]);

/** What somebody has gained since, one by one. */
function gainsOf(member: StaffMember, before: Lesson): string[] {
  const gains = scaleKeys.flatMap((scale) => {
    const gain = gainOf(scale, member, before);
    return gain > 0 ? [`${translate(projectScales[scale])} +${decimalComma(gain)}`] : [];
  });
  const faster = member.spd - before.spd;
  return roundHalfUp(faster * 100) > 0 ? [...gains, speedGain(faster)] : gains;
}

/** What a course would bring this very person: the better somebody is, the less. */
export function expectedGain(company: Company, member: StaffMember, course: string): string {
  const gains = gainsOf(afterCourse(company, member, course), beforeLesson(member));
  return gains.length > 0 ? joinNames(gains.map(withSmallInitial)) : translate('без прибавки');
}

/** "▲ Technology +12, speed +5%" */
export function gainBanner(member: StaffMember, before: Lesson): Markup {
  const gains = gainsOf(member, before);
  const perk = ownRow(perkTable, before.perk);
  return html`${gains.length > 0 && html`<p class="gain">▲ ${joinNames(gains)}</p>`}
    ${perk && html`<p class="gain">★ ${translate('{0}: {1}', [translate(perk.name), translate(perk.text)])}</p>`}`;
}

/** The five bars, on their way from what they were. */
export function gainBars(member: StaffMember, before: Lesson): Markup {
  const factors = ownRow(perkTable, before.perk)?.mul;
  const marks = scaleKeys.flatMap((scale) => {
    const gain = gainOf(scale, member, before);
    const factor = factors?.[scale];
    if (factor) return [[scale, `×${decimalComma(factor)}`]];
    return gain > 0 ? [[scale, `+${decimalComma(gain)}`]] : [];
  });
  return statBars(member.st, { from: before.st, marks: Object.fromEntries(marks) });
}
