import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { renew } from '../../../base/renew.ts';
import { decimalComma, formatInt, oneDecimal } from '../../../i18n/formats.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { plural, translate, translateMarkup } from '../../../i18n/translate.ts';
import { flatsIn } from '../../../sim/handover/valuation.ts';
import { contractorName, contractorTraits } from '../../../sim/project/contractors.ts';
import { knownDefects } from '../../../sim/project/known-defects.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import { isUnderConstruction } from '../../../sim/project/under-construction.ts';
import type { Project, Season } from '../../../sim/records/project.ts';
import { heatedProductivity, seasonProductivity, seasons, siteSeason } from '../../../sim/seasons.ts';
import { hasSupervision } from '../../../sim/software/effects.ts';
import { punchList, stageIndex, stageOf, stageWithinLine } from '../../../sim/stages.ts';
import { builtShare } from '../../../software/kit/frame.ts';
import type { Goal } from '../../../world/records/company.ts';
import { chooseGoal, goalReward } from '../../../world/releases/goals.ts';
import { renewPart } from '../../common/areas.ts';
import { type RoundState, session } from '../../common/session.ts';
import { profitFigure, toneOf } from '../../common/widgets/profit-text.ts';
import { ownProject } from '../site-data/own-project.ts';
import type { ProjectForecast } from './forecast.ts';
import { standstillNote } from './standstill.ts';

/** What the season makes of a month's work at the present stage. */
function seasonPace(project: Project, season: Season): { pace: number; heating: string } {
  const stage = Math.min(stageIndex(project), seasonProductivity[season].length - 1);
  const usual = seasonProductivity[season][stage] ?? 1;
  const heated = heatedProductivity[stage];
  if (season !== 'winter' || heated === undefined) return { pace: usual, heating: '' };
  return project.heat
    ? { pace: heated, heating: translate(', бетон греют') }
    : { pace: usual, heating: translate(', бетон не греют') };
}

/** The season on site, and how fast it lets the work go on. Once the shell stands, no work waits for the weather. */
export function seasonChip(project: Project): Markup {
  const season = siteSeason(project);
  const { icon, name } = seasons[season];
  const label = html`${icon} ${stageWithinLine(translate(name))}`;
  if (project.done || project.phase) return html`<small class="season muted">${label}</small>`;
  const { pace, heating } = seasonPace(project, season);
  const factor = decimalComma(pace);
  const title = translate('{0}: темп текущего этапа ×{1}', [translate(name), factor]) + heating;
  return html`<small class="season muted" title="${title}">${label} <span class="num">×${factor}</span></small>`;
}

/** So many months before the deadline it begins to press. */
const pressing = 3;

function monthMeter(project: Project): Markup {
  const { month, done } = project;
  const due = deadline(project);
  const soon = month > due - pressing && !done ? 'warnt' : '';
  return html`<div class="meter ${month > due ? 'badt' : soon}" data-key="month">
    <span class="label">${translate('Месяц')}</span>
    <b class="num">${month} <small>${translate('из {1}', { 1: due })}</small></b>
    ${seasonChip(project)}
    <i class="tape" style="--m: ${Math.min(month, due)}; --of: ${due}"></i>
  </div>`;
}

function readinessMeter(project: Project): Markup {
  const share = roundHalfUp(builtShare(project) * 100);
  const standstill = standstillNote(project);
  const stage = project.done ? translate('дом сдан') : stageWithinLine(stageOf(project).stage ?? '');
  return html`<div class="meter" data-key="readiness">
    <span class="label">${translate('Готовность')}</span>
    <b class="num">${translate('{0}%', [share])}</b>
    <small class="${standstill ? 'warnt' : 'muted'}">${standstill ?? stage}</small>
    <span class="xpbar"><i style="width: ${share}%"></i></span>
  </div>`;
}

function profitMeter({ done }: Project, { forecast }: ProjectForecast): Markup {
  const title = translate('Прогноз прибыли: оценка дома минус всё потраченное и то, что ещё предстоит потратить');
  return html`<div class="meter" data-key="profit" title="${title}">
    <span class="label">${done ? translate('Прибыль') : translate('Итог ≈')}</span>
    <b class="num ${toneOf(forecast)}">${profitFigure(forecast)}</b>
    <small class="muted">${done ? translate('млн Ŧ') : translate('млн Ŧ, прогноз')}</small>
  </div>`;
}

/** Who looks for defects, and whether the player gets to know about them. */
function inspection(project: Project): { isSeen: boolean; note: string } {
  if (hasSupervision(project)) return { isSeen: true, note: translate('найдено СК') };
  return project.qcPower > 0
    ? { isSeen: true, note: translate('свой отдел, без софта видно мало') }
    : { isSeen: false, note: translate('не видно без СК') };
}

function defectsMeter(project: Project): Markup {
  const { isSeen, note } = inspection(project);
  // The punch list below counts anew.
  const isWhole = isSeen && project.phase !== undefined;
  const { fixedDefects } = project;
  // Found ones are counted from the start: without the other number a diligent team looks like a bad one.
  const fixed = fixedDefects > 0 && html` <small>${translate('устранено {0}', [fixedDefects])}</small>`;
  return html`<div class="meter" data-key="defects">
    <span class="label">${translate('Дефекты')}</span>
    <b class="num">${isSeen ? html`${knownDefects(project)}${fixed}` : '?'}</b>
    <small class="muted">${isWhole ? translate('всего с начала') : note}</small>
  </div>`;
}

export const meters = (project: Project, forecast: ProjectForecast): Markup =>
  html`${monthMeter(project)}${readinessMeter(project)}${profitMeter(project, forecast)}${defectsMeter(project)}`;

export function drawMeters(forecast: ProjectForecast): void {
  const project = ownProject();
  if (project) renewPart('meters', meters(project, forecast));
}

/** What is known to be wrong with the house; once the buyers are in, that is all that is. */
function openDefects(project: Project): string {
  const { phase, lateDefects = 0, punchOpen = 0, fixedDefects } = project;
  if (phase === 'occupancy') return translate('дефектов осталось: {0}', [lateDefects]);
  if (!hasSupervision(project)) return translate('без стройконтроля видно только при сдаче');
  // The punch list counts anew: what was disputed before it is found once more.
  const open = phase === punchList ? punchOpen : knownDefects(project) - fixedDefects;
  return translate('найдено и не устранено: {0}', [open]);
}

type GoalStatus = [tone: 'goodt' | 'badt' | 'warnt', text: string];

/** How things stand with what the board expects; null once the house is finished. */
export function goalStatus({ kind, target }: Goal, project: Project, figures: ProjectForecast): GoalStatus | null {
  if (project.done) return null;
  const { finishAt, forecast, score } = figures;
  switch (kind) {
    case 'time': {
      const month = [roundHalfUp(finishAt)];
      return finishAt <= target
        ? ['goodt', translate('успеваем, сдача ≈{0}-й мес.', month)]
        : ['badt', translate('не успеваем, сдача ≈{0}-й мес.', month)];
    }
    case 'record':
      return [forecast >= target ? 'goodt' : 'badt', translate('по прогнозу {0} млн Ŧ', [formatInt(forecast)])];
    case 'score': {
      const expected = [oneDecimal(score)];
      return score >= target
        ? ['goodt', translate('сейчас ≈{0}', expected)]
        : ['badt', translate('пока не дотягиваем: ≈{0}', expected)];
    }
    default: {
      const courts = flatsIn(project, 'court');
      const lawsuits = plural(courts, 'иск', 'иска', 'исков');
      return courts > 0 ? ['badt', joinNames([openDefects(project), lawsuits])] : ['warnt', openDefects(project)];
    }
  }
}

export function goalLine(goal: Goal, project: Project, forecast: ProjectForecast): Markup {
  const status = goalStatus(goal, project, forecast);
  const { rep, rp } = goalReward;
  return translateMarkup('🎯 {0}{1} · награда: репутация +{2}, очки +{3}', [
    goal.text,
    status ? html` · <b class="${status[0]}">${status[1]}</b>` : html``,
    rep,
    rp,
  ]);
}

/** A single round ends with its last house. Nothing while the player's own is being built, and when all are finished. */
export function waitingLine({ done }: Project, developers: RoundState['devs'] = []): Markup | undefined {
  const builders = developers.filter(isUnderConstruction).map(({ name }) => name);
  if (!done || builders.length === 0) return undefined;
  return html`${translate('Итоги раунда подведут после сдачи последнего дома. Ещё строят: {0}', [joinNames(builders)])}`;
}

/** What the board expects of the house. Outside a career there is no board, but there may be neighbours to wait for. */
export function drawGoalLine(project: Project, forecast: ProjectForecast): void {
  const host = document.getElementById('goalline');
  const { world, devs } = session.round;
  if (!host) return;
  const line = world ? goalLine(chooseGoal(world, project), project, forecast) : waitingLine(project, devs);
  if (line) renew(host, line);
  host.hidden = !line;
}

export function contractorLine({ gp, gpRevealed }: Project): Markup {
  const name = contractorName(gp);
  if (!gpRevealed) return translateMarkup('ГП {0}, характер неизвестен', [name]);
  return translateMarkup('ГП {0}: {1}', [name, html`<b>${translate(contractorTraits[gp.trait].name)}</b>`]);
}

/** Who builds the house, and what has come out about them. */
export function drawContractorLine(): void {
  const project = ownProject();
  if (project) renewPart('gpinfo', contractorLine(project));
}
