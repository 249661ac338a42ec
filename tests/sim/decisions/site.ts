import type { Rng } from '../../../src/base/random.ts';
import { createProject, newDeveloper } from '../../../src/sim/project/create.ts';
import type { Decision, DecisionRule } from '../../../src/sim/records/decision.ts';
import type { Offer } from '../../../src/sim/records/plan.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import type { Stack } from '../../../src/sim/records/software.ts';
import { defaultStack } from '../../../src/sim/software/catalogue.ts';

const offer: Offer = { name: 'ГП «Стандарт»', priceMult: 1, months: 1, subRisk: 1, subs: '', trait: 'solid' };

/** A nine-floor house in its tenth month, with a round construction price and no software. */
export function site(change: Partial<Project> = {}, tools: Partial<Stack> = {}): Project {
  const developer = newDeveloper('p', 'Мы');
  developer.plot = { id: 3, x: 3, y: 0, loc: 'ordinary', startPrice: 200, maxFloors: 12, owner: 'p' };
  const plan = {
    cls: 'comfort',
    floors: 9,
    designer: 'mid',
    gpIndex: 0,
    tools: { ...defaultStack, ...tools },
  } as const;
  const project = createProject(developer, plan, [offer]);
  return Object.assign(project, { month: 10, progress: 0.5, buildCost: 1000, cash: 500 }, change);
}

/** A generator that gives these draws and no more: a draw too many fails the test. */
export function draws(...values: number[]): Rng & { left(): number } {
  const rest = [...values];
  const draw = () => {
    const value = rest.shift();
    if (value === undefined) throw new Error('a draw too many');
    return value;
  };
  return Object.assign(draw, {
    left: () => rest.length,
    int: (a: number, b: number) => a + Math.floor(draw() * (b - a + 1)),
    pick: <T>(list: readonly T[]) => list[Math.floor(draw() * list.length)] as T,
    poisson: () => Math.floor(draw()),
  });
}

export const askPlayer: DecisionRule = () => undefined;
export const always =
  (option: number): DecisionRule =>
  () =>
    option;

/** A question with two options that does nothing by itself. */
export const question = (change: Partial<Decision> = {}): Decision => ({
  id: 'question',
  text: 'Вопрос',
  options: ['Да', 'Нет'],
  ...change,
});

export const lastLine = (project: Project): string | undefined => project.log.at(-1)?.text;
