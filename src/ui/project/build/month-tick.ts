import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { LogLine } from '../../../sim/records/project.ts';
import { foldActiveProject, scheduleAutosave } from '../../common/autosave.ts';
import { cityMapController } from '../../common/city-map.ts';
import { setAct } from '../../common/round-act.ts';
import { screens } from '../../common/screens.ts';
import { clockBlocked, type RoundState, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { isPageCovered } from '../../common/widgets/dialog.ts';
import { askWaitingQuestion } from '../decisions/dialog.ts';
import { checkStageBoost } from '../decisions/stage-boost.ts';
import { drawStaffPanel } from '../panels/office.ts';
import { ownProject } from '../site-data/own-project.ts';
import { endFastForward, monthLength, showResultSoon, startClock } from './clock.ts';
import { drawOpenTab } from './feed-tabs.ts';
import { passMonth } from './month.ts';
import { emitMonthLabels, playCueLater } from './month-labels.ts';

const cueSpeed = 2;
const noiseChance = 0.25;
const truckChance = 0.12;

/** A month that passes slowly enough is heard; and now and then, what is going on at the site. */
function playMonth({ speed = 1 }: RoundState, isDone: boolean): void {
  if (!isDone && speed <= cueSpeed) playCue('month');
  const draw = Math.random();
  if (draw < noiseChance) playCueLater(draw < truckChance ? 'truck' : 'crane', 900);
}

/** The career goes on with the house: its save, and the date in the header. */
function showWorldMonth(): void {
  foldActiveProject(false);
  scheduleAutosave();
  setAct(2);
  screens.buildHeaderBar();
}

/** Whether a month holds something that the player should look at. The punch list reports every month. */
const isEventful = (news: readonly LogLine[]): boolean => news.some(({ text }) => !markers.punchListLine().test(text));

/** Fast-forward runs as far as the next event, and waits there for the player; a question stops the clock itself. */
function stopAtEvent(isEvent: boolean): void {
  const { round } = session;
  const project = ownProject(round);
  if (!round.ff || !(isEvent || project?.pending)) return;
  endFastForward();
  if (project?.pending) return;
  round.paused = true;
  if (project?.plot) cityMapController?.emit(project.plot.id, translate('пауза: событие'), 'info');
}

const resultDelay = 1500;

/** The end of the build: no clock any more, and the finished house for a moment before its result. */
function endBuild(): void {
  endFastForward();
  startClock();
  screens.refreshBuildPanels();
  showResultSoon(resultDelay);
}

/** One beat of the clock: a month for everybody, unless a question, a dialog, a tip or the player holds it up. */
export function monthTick(): void {
  const { round } = session;
  askWaitingQuestion();
  const project = ownProject(round);
  if (!project || project.pending || clockBlocked() || isPageCovered()) return;
  if (typeof round.doneAt === 'number') {
    startClock();
    return;
  }

  const monthMs = monthLength(round);
  const { phase, log } = project;
  const told = log.length;
  playMonth(round, project.done);
  const months = passMonth(round);
  emitMonthLabels(months, monthMs);
  if (round.world) showWorldMonth();
  if (typeof round.doneAt === 'number') {
    endBuild();
    return;
  }

  // What the player has decided since the last month is told with this one, but it is no event.
  stopAtEvent(isEventful(log.slice(told)) || project.phase !== phase);
  // An offer is no event either. It waits until the player has seen to what has happened.
  checkStageBoost(project);
  screens.refreshBuildPanels();
  drawOpenTab();
  if (round.world) drawStaffPanel();
  askWaitingQuestion();
}
