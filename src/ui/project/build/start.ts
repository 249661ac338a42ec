import { foldActiveProject } from '../../common/autosave.ts';
import { setAct } from '../../common/round-act.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { startClock } from './clock.ts';
import { beginBuild } from './new-build.ts';

/** The building site at its top, with its months passing. */
export function openSite(): void {
  screens.drawConstructionScreen();
  scrollTo(0, 0);
  startClock();
}

/** From the plan to the building site. */
export function startBuild(): void {
  if (session.round.world) {
    startCareerBuild();
    return;
  }
  beginBuild(session.round);
  setAct(2);
  openSite();
}

/** The same in a career, which is saved with its new house before anything can happen to it. */
export function startCareerBuild(): void {
  beginBuild(session.round);
  setAct(2);
  foldActiveProject();
  openSite();
}
