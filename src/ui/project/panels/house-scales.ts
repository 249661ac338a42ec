import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, toHundredths } from '../../../base/numbers.ts';
import { renew } from '../../../base/renew.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { projectScore, scoreNormalizer } from '../../../sim/project/buyers-score.ts';
import { scoreValueFactor } from '../../../sim/project/flat-price.ts';
import { monthsAway } from '../../../sim/project/team.ts';
import { projectScales, scaleKeys, statColours } from '../../../sim/project-scales.ts';
import type { Project, Scales } from '../../../sim/records/project.ts';
import { companyTier } from '../../common/player-company.ts';
import { focusChips, wireFocusChips } from '../../common/widgets/focus-chips.ts';
import { ownProject } from '../site-data/own-project.ts';

/** A full bar is well above what the market expects of one scale. */
const roomAbove = 1.6;

/** What fills the bar of a scale in a house of this size, class and time. */
export const fullBar = (project: Project): number =>
  Math.max(1, (scoreNormalizer(project) / scaleKeys.length) * roomAbove);

function teamLine({ team = [], month }: Project): string {
  if (team.length === 0) return translate('команды нет');
  const away = team.filter((member) => monthsAway(member, month) > 0).length;
  const people = plural(team.length, 'человек', 'человека', 'человек');
  return away > 0 ? `${people}${translate(', на учёбе: {0}', [away])}` : people;
}

/** The score as the house stands now, and what it does to the price. */
function scoreMeter(project: Project): Markup {
  const score = projectScore(project);
  return html`<div class="meter">
    <span class="label">${translate('Дом сейчас')}</span>
    <b class="num">${decimalComma(score)}</b>
    <small class="muted">${translate('цена')} <span class="num">×${decimalComma(toHundredths(scoreValueFactor(score)))}</span></small>
    <small class="muted">${teamLine(project)}</small>
  </div>`;
}

function scaleBars(stats: Scales, full: number): Markup {
  const width = (value: number) => `${toHundredths(Math.min(100, (value / full) * 100))}%`;
  return html`<div class="pbars">${scaleKeys.map(
    (key) =>
      html`<span>${translate(projectScales[key])}</span
        ><span class="pbar"><i style="width: ${width(stats[key])}; background: ${statColours[key]}"></i></span
        ><b class="num">${roundHalfUp(stats[key])}</b>`,
  )}</div>`;
}

/** What the team puts first can be changed while the shell is being built, by a company that has a team to speak of. */
export const isFocusOpen = ({ done, phase }: Project, tier = companyTier()): boolean => !done && !phase && tier >= 1;

export const houseCharacteristics = (project: Project, stats: Scales, tier?: number): Markup =>
  html`${scoreMeter(project)}${scaleBars(stats, fullBar(project))}${isFocusOpen(project, tier) && focusChips(project.focus)}`;

/** The player's house by its five scales, on the construction screen. */
export function drawHouseCharacteristics(): void {
  const host = document.getElementById('pstats');
  const project = ownProject();
  if (!host || !project?.stats) return;
  renew(host, houseCharacteristics(project, project.stats));
  wireFocusChips(host, project, drawHouseCharacteristics);
}
