import { setAct } from '../../common/acts.ts';
import { foldActiveProject } from '../../common/autosave.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { startClock } from './clock.ts';
import { beginBuild } from './new-build.ts';

/** From the plan to the building site. */
export function startBuild(): void {
  beginBuild(session.round);
  setAct(2);
  foldActiveProject();
  screens.drawConstructionScreen();
  scrollTo(0, 0);
  startClock();
}
