import { html } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import type { Project } from '../../../sim/records/project.ts';
import { houseRating } from '../../../world/releases/house-score.ts';
import { residentReviews } from '../../../world/releases/reviews.ts';
import { settleProject } from '../../../world/releases/settlement.ts';
import { saveCareer } from '../../../world/saving/storage.ts';
import { area } from '../../common/areas.ts';
import { mountCityMap } from '../../common/city-map.ts';
import { mapToolbar } from '../../common/map-toolbar.ts';
import { developerName } from '../../common/player-company.ts';
import { setAct } from '../../common/round-act.ts';
import { screens } from '../../common/screens.ts';
import { type RoundState, session, stopRound } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { ownProject } from '../site-data/own-project.ts';
import { profitRanking } from './money-lines.ts';
import { exportResultCard } from './share-card.ts';
import { resultPanels } from './summary-panels.ts';

/** The house goes into the career, once: whatever is drawn again later finds the settlement. */
function settle(round: RoundState, house: Project): void {
  const { world } = round;
  if (!world || round.applied) return;
  round.applied = true;
  round.settlement = settleProject(world, house);
  saveCareer(world);
}

const goodScore = 7;

/** How the house is greeted: heard once, and a success may be followed by the support prompt. */
function greet({ world, settlement, result }: RoundState, { profit = 0 }: Project): void {
  const { place = 0 } = result ?? {};
  const isGood = settlement ? settlement.rec.score >= goodScore : place <= 2;
  if (profit > 0) playCue(isGood ? 'win' : 'coin');
  else playCue('lose');
  const isSuccess = settlement ? isGood && !world?.player.over : place === 1;
  if (profit > 0 && isSuccess) screens.requestSupportPrompt('emo');
}

/** The result opens again, also after a restart, until the player has left it. */
function goOn(): void {
  const { world } = session.round;
  if (world) {
    world.player.result = null;
    saveCareer(world);
  }
  screens.showHeadquarters('map');
  scrollTo(0, 0);
}

function wireResult(): void {
  const screen = area('screen');
  const press = (selector: string, action: () => void) => {
    for (const button of screen.querySelectorAll<HTMLElement>(selector)) button.onclick = action;
  };
  press('#next, [data-next]', goOn);
  press('#again', () => screens.openSingleMode());
  press('#card', () => void exportResultCard());
}

/** The map goes onto the card for others, to whom "You" would be somebody else: the house bears the company's name. */
function signedHouses({ world, devs }: RoundState, house: Project): RoundState['devs'] {
  return world && devs?.map((dev) => (dev === house ? { ...house, name: developerName(house) } : dev));
}

/** What became of the player's house. In a career the first drawing settles it. */
export function showResult(): void {
  const { round } = session;
  const house = ownProject(round);
  if (!house?.done) return;
  stopRound();
  // One that was left open by the last run of the game comes with its settlement.
  const isFirst = !round.result && !round.settlement;
  settle(round, house);
  round.result = {
    place: profitRanking(round).indexOf(house) + 1,
    rating: houseRating(house),
    reviews: residentReviews(house, (round.seed ?? 0) + 17),
  };
  round.screen = screens.showResult;
  setAct(3);
  screens.buildHeaderBar();

  write(
    area('screen'),
    html`<div class="stage final">
      <section class="panel finalmap">${mapToolbar(false)}</section>
      <div class="stack">${resultPanels(house, round)}</div>
    </div>`,
  );
  wireResult();
  // Whoever was being looked at when the house was finished has changed with it.
  screens.closeStaffSheet();
  mountCityMap({ focus: house.plot, zoom: 1.2, zoomLift: 50, devs: signedHouses(round, house) });
  scrollTo(0, 0);
  if (isFirst) greet(round, house);
}
