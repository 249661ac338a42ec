import { roundHalfUp } from '../../base/numbers.ts';
import { countSuccesses, type Rng } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { runFollowups } from '../decisions/engine.ts';
import { markStaffDecisions } from '../decisions/staff.ts';
import { startOccupancy } from '../handover/move-in-start.ts';
import { payInterest, payStaff, spend } from '../project/ledger.ts';
import { writeLog } from '../project/log.ts';
import type { Decision, DecisionRule } from '../records/decision.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { fx } from '../software/effects.ts';
import { punchList } from '../stages.ts';

const mostFound = 0.95;
/** What a contractor who is always late leaves undone each month. */
const lateContractor = 2;
const handOver = 1;

/** Asked at the end of every month of the punch list. The staff never answers it for the player. */
const punchQuestion: Decision = {
  id: punchList,
  text: 'Замечания ещё всплывают, а покупатели уже спрашивают про ключи',
  options: ['Устранять дальше', 'Сдавать дом'],
};

/** Chance that a hidden defect is found in a month of the punch list: by the software and by the company's own people. */
export const punchFindChance = (project: Project): number =>
  Math.min(mostFound, (fx(project, 'qc').punchFind ?? 0) + project.qcBonus);

function fixesPerMonth(project: Project): number {
  const help = (fx(project, 'qc').punchFix ?? 0) + (fx(project, 'mobile').fix ?? 0) + project.fxm.punchFix;
  return CFG.punchFix + roundHalfUp(help) - (project.gp.trait === 'late' ? lateContractor : 0);
}

/** One month of finding and fixing between the finished shell and the keys. */
export function punchListMonth(project: Project, rng: Rng, rule: DecisionRule): void {
  project.month += 1;
  project.punchMonths = (project.punchMonths ?? 0) + 1;
  payStaff(project);
  payInterest(project);

  const found = countSuccesses(rng, project.hiddenDefects, punchFindChance(project));
  const open = (project.punchOpen ?? 0) + found;
  const fixed = Math.min(open, fixesPerMonth(project));
  project.hiddenDefects -= found;
  project.foundDefects += found;
  project.fixedDefects += fixed;
  project.punchFixed = (project.punchFixed ?? 0) + fixed;
  project.punchOpen = open - fixed;
  project.punchLast = { found, fixed };
  spend(project, fixed * CFG.fixEarly, 'fixEarly');
  writeLog(
    project,
    translate('Стройконтроль: найдено {0}, устранено {1}, осталось {2}', [found, fixed, project.punchOpen]),
  );

  runFollowups(project, rng, rule, true);
  markStaffDecisions(project);

  const isIdle = found === 0 && project.punchOpen === 0;
  project.punchIdle = isIdle ? (project.punchIdle ?? 0) + 1 : 0;
  const isOver = isIdle || project.punchMonths >= CFG.punchMax;
  if (isOver || project.handoverAsked || rule(project, punchQuestion) === handOver) startOccupancy(project, rng);
}
