/*
 * Leads the player into a single round. Control runs from openSingleMode, which puts an opening
 * round into the session, through the introduction to startSingleRound, which replaces it with a
 * real one and goes on to the auction. The land and the plots of the real round come from one
 * seeded generator, which the round keeps for later draws.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { makeRng } from '../../../base/random.ts';
import { write } from '../../../base/write.ts';
import { millions } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { newDeveloper } from '../../../sim/project/create.ts';
import { pickAuctionPlots } from '../../../sim/project/single-round-auction.ts';
import { makePlotGrid } from '../../../sim/project/single-round-plots.ts';
import type { Developer } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import type { Character } from '../../../world/records/rival.ts';
import { rivalArchetypes } from '../../../world/rivals/archetypes.ts';
import { characters, singleRoundRivals, translateCompany } from '../../../world/tables/rivals.ts';
import { area } from '../../common/areas.ts';
import { mapToolbar } from '../../common/map-toolbar.ts';
import { setAct } from '../../common/round-act.ts';
import { screens } from '../../common/screens.ts';
import { type RoundState, session, stopRound } from '../../common/session.ts';
import { openingRound, startBackdrop } from './backdrop.ts';

const rivalLine = (character: Character): Markup => {
  const { name, style } = rivalArchetypes[character];
  return html`<li><b>${translateCompany(name)}</b> ${translate(style)}</li>`;
};

/** What a single round is, and against whom. */
function showSingleIntro(): void {
  // An act of -1 means that no round has begun. The question about a lost round in home.ts comes
  // only for acts 0 to 2.
  setAct(-1);
  session.round.screen = showSingleIntro;
  write(
    area('screen'),
    html`<section class="hero">
      ${mapToolbar(false)}
      <div class="hero-card story">
        <span class="label">${translate('Один раунд · 3 соперника · 10–15 минут')}</span>
        <h2 class="hero-title">${translate('Одна попытка, один дом')}</h2>
        <p>
          ${translate(
            'У вас {0}. На торгах три участка: купите один, постройте дом и заработайте больше, чем соперники.',
            [millions(CFG.ownFunds)],
          )}
        </p>
        <ul class="rivals">${singleRoundRivals.map(rivalLine)}</ul>
        <div class="row">
          <button type="button" class="primary big" id="go">${translate('Начать раунд')}</button>
        </div>
      </div>
    </section>`,
  );
  // The button exists only once the markup above has been written, so the listener can't be added
  // earlier.
  area('screen').querySelector('#go')?.addEventListener('click', startSingleRound);
  startBackdrop();
}

/** The way into the single round, and from its result into the next one. */
export function openSingleMode(): void {
  // The round that was running is stopped before another takes its place in the session.
  stopRound();
  session.round = openingRound('single', 1);
  showSingleIntro();
}

/**
 * The character serves both as the developer's id and as the key of its archetype. The archetype
 * goes along as "ai", which the player's own developer isn't given here.
 */
function rivalDeveloper(character: Character): Developer {
  const ai = rivalArchetypes[character];
  return { ...newDeveloper(character, translateCompany(ai.name)), ai };
}

/**
 * Multiplied and rounded down, this gives whole seeds from 0 to 999,999,999.
 */
const seeds = 1_000_000_000;

/** Three plots under the hammer and four developers who want them: the seed decides about land and luck. */
export function newSingleRound(seed: number): RoundState {
  // The order of the draws belongs to the result: the grid takes its numbers first and the auction
  // plots take the following ones. Another draw in between, or the two swapped, would make a
  // different round of the same seed.
  const r = makeRng(seed);
  const map = makePlotGrid(r);
  const lots = pickAuctionPlots(map, r);
  const player = newDeveloper('p', translate('Вы'));
  // In the order of the characters: that of the bids follows from it.
  const rivals = characters.filter((character) => singleRoundRivals.includes(character)).map(rivalDeveloper);
  // The player is the same object here as the first of the devs, so a change made through one
  // shows in the other. Code that copies one of them would break this bond.
  return {
    mode: 'single',
    seed,
    r,
    map,
    lots,
    lotIdx: 0,
    player,
    devs: [player, ...rivals],
    act: 0,
    speed: 1,
    paused: false,
    mods: { ownFunds: CFG.ownFunds, business: true, maxFloors: 16, metroLocked: false },
  };
}

/**
 * Math.random chooses nothing but the seed. From there on, newSingleRound works with its own
 * generator, so the same seed gives the same land and plots again.
 */
function startSingleRound(): void {
  session.round = newSingleRound(Math.floor(Math.random() * seeds));
  screens.showSingleAuction();
}
