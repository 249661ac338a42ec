import { roundHalfUp } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { ask } from '../decisions/engine.ts';
import { spend } from '../project/ledger.ts';
import type { Decision, DecisionRule } from '../records/decision.ts';
import type { Project } from '../records/project.ts';
import { coldDefects, heatedProductivity, heatingCost, seasonProductivity, siteSeason } from '../seasons.ts';
import { frameStage, stageIndex } from '../stages.ts';

const landscaping = 5;

const percent = (share: number) => roundHalfUp(100 * share);

/**
 * Put in every winter in which concrete is still being poured. Only the first answer is the player's: it holds for the
 * winters that follow, and their lines in the log say so.
 */
export function winterQuestion(project: Project): Decision {
  const { heat: heated, heatDecided: isAnswered } = project;
  const cost = oneDecimal(heatingCost(project));
  const lostPace = (site: Project, productivity: readonly number[]) =>
    percent(1 - (productivity[Math.min(frameStage, stageIndex(site))] as number));
  return {
    id: 'winter',
    text: isAnswered
      ? translate('Морозы вернулись')
      : translate('Морозы пришли всерьёз: прогноз обещает до −20° и никакой оттепели до весны'),
    options: [translate('Греть бетон (+{0} млн Ŧ в месяц каждую зиму)', [cost]), translate('Работать без прогрева')],
    // It comes month by month.
    outlook: (site) => [
      translate('−{0} млн Ŧ в месяц каждую зиму · темп −{1}%', [cost, lostPace(site, heatedProductivity)]),
      translate('каждую зиму темп −{0}% · брак +{1}%', [
        lostPace(site, seasonProductivity.winter),
        percent(coldDefects - 1),
      ]),
    ],
    apply(site, _rng, option) {
      site.heat = option === 0;
      if (isAnswered && site.heat === heated) return translate('решение прошлой зимы в силе');
      return site.heat
        ? translate('тепловые пушки гудят круглые сутки, темп почти не падает')
        : translate('темп заметно ниже, бетон на морозе даёт больше брака');
    },
  };
}

/** December, January and February belong to one winter and share its number. */
const winterNumber = (project: Project) => Math.floor((project.cal0 + project.month + 1) / 12);

/** How much of a normal month's work the season lets through, and whether concrete is freezing. */
export function seasonEffect(project: Project, rng: Rng, rule: DecisionRule): { factor: number; isCold: boolean } {
  const season = siteSeason(project);
  project.curSeason = season;
  const stage = Math.min(landscaping, stageIndex(project));
  const factor = seasonProductivity[season][stage] as number;
  if (season !== 'winter' || stage > frameStage) return { factor, isCold: false };

  const winter = winterNumber(project);
  if (project.heatAsked !== winter && !project.pending) {
    project.heatAsked = winter;
    // Until the player has answered, nobody heats.
    if (ask(project, rng, winterQuestion(project), rule) === undefined) project.heat = false;
  }
  if (!project.heat) return { factor, isCold: true };
  spend(project, heatingCost(project), 'winterHeat');
  return { factor: heatedProductivity[stage] as number, isCold: false };
}
