import { isCurious, type Player, wander } from './player.ts';
import type { Visit } from './visit.ts';

const paperProfit = ({ number }: Visit) => number('#budget > p:last-child b');

/** Tries other cards of a group and keeps what earns more on paper. */
async function improve({ visit }: Player, group: string, tries: number): Promise<void> {
  for (let i = 0; i < tries; i++) {
    const before = await paperProfit(visit);
    const chosen = `[data-g="${group}"][aria-checked="true"]`;
    const old = await visit.page.evaluate(
      (selector) => document.querySelector<HTMLElement>(selector)?.dataset.v,
      chosen,
    );
    if (!(await visit.pressAny(`[data-g="${group}"][aria-checked="false"]`))) return;
    if ((await paperProfit(visit)) < before) await visit.press(`[data-g="${group}"][data-v="${old}"]`);
  }
}

const designGroups = ['style', 'arch', 'crown', 'balc'] as const;

/** The house is planned step by step, up to the first day on the site. */
export async function plan(player: Player): Promise<void> {
  const { visit, habits, wish } = player;
  if (await visit.sees('#floors')) {
    if (wish.cls) await visit.press(`[data-g="class"][data-v="${wish.cls}"]`);
    await visit.slide('#floors', habits.isCareful ? 0.98 : visit.rng());
    if (wish.queues) await visit.press(`[data-ph="${wish.queues}"]`);
    if (wish.queues && wish.queues > 1) await visit.pressAny('[data-mv]');
    if (habits.isCareful) await improve(player, visit.rng.pick(designGroups), 2);
  } else if (habits.isCareful && (await visit.sees('[data-g="designer"]'))) {
    await improve(player, 'gp', 1);
  }
  if (isCurious(player)) await wander(player, '#stepbody');
  if (isCurious(player)) await wander(player, '#screen');
  await visit.read('preparation');
  // A question or a sheet may have opened meanwhile.
  if (!(await visit.sees('.modal'))) await visit.press('#fwd');
}

/** Answers what the site asks, in the order of the player's habits. */
export async function answer({ visit, habits }: Player): Promise<void> {
  const closing = ['#boostok', '#modal [data-a]', '#modal [data-close]', '#modal .primary'];
  if (!(await visit.sees('#modal .decision .opt'))) {
    for (const button of closing) if (await visit.press(button)) return;
    return;
  }
  if (visit.rng() < 0.15) await visit.pressAny('#modal [data-focus]');
  for (const kind of habits.answers) {
    // Now and then somebody does what he never does; but nobody gets tired of games.
    if (kind !== 'game' && visit.rng() < 0.2) continue;
    if (await visit.press(`#modal .opt.k-${kind}`)) return;
  }
  await visit.pressAny('#modal .opt');
}

/** A month at the fastest speed. */
const fastMonth = 4600;
const siteTabs = '.feedpanel [data-tab]';

/** Looks around on the site: tabs, sections, software, the map. */
async function lookAround(player: Player): Promise<void> {
  const { visit } = player;
  const places = ['.feedpanel', '.citypanel', '#screen', '#newsbar', '#acts'];
  if (visit.rng() < 0.4) {
    const label = await visit.pressAny(siteTabs);
    await visit.read(`building site, ${label}`);
  }
  await wander(player, visit.rng.pick(places));
}

/** Hands over, argues about claims, advertises. */
async function seeToTheHouse(player: Player): Promise<void> {
  const { visit, habits } = player;
  if (await visit.sees('#handover:enabled')) {
    const open = await visit.number('#phasebox .phead .badt');
    if (!habits.isCareful || open === 0) await visit.press('#handover');
  }
  if (await visit.sees('[data-dispute]')) await visit.pressAny('[data-dispute]');
}

/** The building site: time passes, and the player has a look now and then. */
export async function build(player: Player): Promise<void> {
  const { visit } = player;
  if (player.mode === 'company') player.cash = await visit.number('.cashchip b');
  await seeToTheHouse(player);
  if (isCurious(player)) return lookAround(player);
  if (await visit.sees('.hqopen')) await visit.press('[data-btab="build"]');
  const isPaused = await visit.sees('#pause.primary');
  if (isPaused && visit.rng() < 0.5) await visit.key('Space');
  else if (isPaused) await visit.press('#pause');
  if (!(await visit.sees('#ff.primary'))) {
    if (visit.rng() < 0.3) await visit.key('f');
    else await visit.press('#ff');
  }
  await visit.wait(fastMonth);
}
