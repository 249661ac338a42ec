/*
 * Makes random houses from a seed and builds them to their end, for tests that need many different
 * courses of events. randomHouse draws a plan, a plot, offers and perhaps company terms from one
 * generator; buildToTheEnd then steps month by month and answers whatever decision is left open.
 * The order of draws is part of the result: a draw added or moved gives other houses for the same
 * seeds.
 */
import { makeRng, type Rng, shuffle } from '../../src/base/random.ts';
import { resolvePending } from '../../src/sim/decisions/engine.ts';
import { focusModes } from '../../src/sim/focus-modes.ts';
import { monthStep } from '../../src/sim/month/step.ts';
import { contractorOffers } from '../../src/sim/project/contractors.ts';
import { createProject, newDeveloper } from '../../src/sim/project/create.ts';
import { balconyOptions, crownOptions, facadeOptions, shapeOptions } from '../../src/sim/project/design-options.ts';
import { makePlotGrid } from '../../src/sim/project/single-round-plots.ts';
import type { DecisionRule } from '../../src/sim/records/decision.ts';
import type { Plan, ProjectOptions } from '../../src/sim/records/plan.ts';
import type { Project } from '../../src/sim/records/project.ts';
import type { Stack } from '../../src/sim/records/software.ts';
import { designers, priceSteps } from '../../src/sim/rules.ts';
import { laterProducts, softwareSlots, startingProducts } from '../../src/sim/software/products.ts';

const anyKey = (rng: Rng, table: object) => rng.pick(Object.keys(table));
const between = (rng: Rng, low: number, high: number) => low + rng() * (high - low);

function anyStack(rng: Rng): Stack {
  // One stack in five comes wholly from a single vendor, which slots drawn one by one would hardly
  // ever produce.
  const vendor = rng() < 0.2 ? 'orvix' : undefined;
  return Object.fromEntries(
    softwareSlots.map((slot) => [slot, vendor ?? anyKey(rng, { ...startingProducts[slot], ...laterProducts[slot] })]),
  ) as Stack;
}

/** The terms of a company somewhere in its career, from a troubled one to a very strong one. */
function anyOptions(rng: Rng): ProjectOptions {
  // Properties are evaluated from top to bottom, so their order here is also the order of the
  // draws.
  return {
    ownFunds: between(rng, 0, 3000),
    rate: between(rng, 0.04, 0.2),
    regFine: rng.pick([0, 7.5]),
    prepAdd: between(rng, -1, 3),
    monthsMult: between(rng, 0.6, 1.1),
    buildCostMult: between(rng, 0.8, 1.5),
    valueMult: between(rng, 0.9, 1.4),
    qcBonus: between(rng, 0, 0.3),
    defectMult: between(rng, 0.3, 1.5),
    delayMult: between(rng, 0.3, 1.5),
    eventMult: between(rng, 0.3, 1.5),
    claimMult: between(rng, 0.2, 1.5),
    idMult: between(rng, 0.3, 1.5),
    collisionMult: between(rng, 0.2, 1),
    punchFixAdd: between(rng, 0, 4),
    legal: between(rng, 0, 0.4),
    staffCost: between(rng, 0, 8),
    rep: between(rng, 0, 100),
    first: rng() < 0.2,
    qcPower: between(rng, 0, 30),
    marketMonth: rng.int(0, 168),
    calMonth: rng.int(0, 11),
    warm: rng() < 0.3,
  };
}

/** Any house that a player or a rival may plan, and some that they may not: every choice is drawn by itself. */
export function randomHouse(seed: number): Project {
  const rng = makeRng(seed);
  // Drawn before the plan because phases and order must agree: order is a shuffle of 0 to queues -
  // 1.
  const queues = rng.int(1, 5);
  const plan: Plan = {
    cls: rng.pick(['comfort', 'business']),
    floors: rng.int(4, 20),
    designer: anyKey(rng, designers) as Plan['designer'],
    gpIndex: rng.int(0, 2),
    tools: anyStack(rng),
    style: anyKey(rng, facadeOptions),
    arch: anyKey(rng, shapeOptions),
    crown: anyKey(rng, crownOptions),
    balc: anyKey(rng, balconyOptions),
    phases: queues,
    order: shuffle(
      Array.from({ length: queues }, (_, i) => i),
      rng,
    ),
    price: rng.pick(priceSteps),
  };
  const plot = rng.pick(makePlotGrid(rng));
  // The other half keep cityMult unset, so the default is covered too.
  if (rng() < 0.5) plot.cityMult = between(rng, 0.6, 1.8);
  const developer = { ...newDeveloper(rng.pick(['p', 'greedy', 'n7']), 'Проба'), plot, plotPrice: plot.startPrice };
  // Three houses in ten get no terms at all and run on the defaults.
  const house = createProject(developer, plan, contractorOffers(rng), rng() < 0.7 ? anyOptions(rng) : {});
  // Set afterwards, since a new house starts with the focus on balance.
  house.focus = anyKey(rng, focusModes);
  return house;
}

/** Builds on until the house is settled, and calls `look` after every month. */
export function buildToTheEnd(house: Project, seed: number, look?: (house: Project) => void): void {
  const rng = makeRng(seed + 1);
  // Answers have a generator of their own, so drawing one does not shift the numbers that
  // monthStep takes from rng.
  const mind = makeRng(seed + 2);
  const habit = mind.pick(['player', 'first', 'last', 'any']);
  const anyAnswer: DecisionRule = (_project, { options = [] }) => mind.int(0, options.length - 1);
  const rules: Record<string, DecisionRule> = {
    // Gives no answer, unlike the other habits; what monthStep leaves pending is settled in the
    // loop below.
    player: () => undefined,
    first: () => 0,
    last: (_project, { options = [] }) => options.length - 1,
    any: anyAnswer,
  };
  // The limit ends a house that never settles, without an error, so a caller who needs a finished
  // one must check done.
  for (let month = 0; month < 400 && !house.done; month++) {
    monthStep(house, rng, rules[habit]);
    // Settling one decision may leave another pending, so this repeats until none is open, and
    // look sees the house without one.
    while (house.pending) {
      const { kinds } = house.pending;
      const answer = anyAnswer(house, house.pending) as number;
      // A mini-game that comes to nothing counts as the first careful answer.
      resolvePending(house, mind, kinds?.[answer] === 'game' ? kinds.indexOf('save') : answer);
    }
    if (habit === 'player' && house.phase === 'punch') house.handoverAsked = mind() < 0.3;
    look?.(house);
  }
}
