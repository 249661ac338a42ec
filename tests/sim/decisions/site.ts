import { type Rng, rngFrom } from '../../../src/base/random.ts';
import type { Decision, DecisionRule } from '../../../src/sim/records/decision.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import type { Stack } from '../../../src/sim/records/software.ts';
import { sampleHouse } from '../sample-house.ts';

/** A nine-floor house in its tenth month, with a round construction price and no software but the given. */
export function site(change: Partial<Project> = {}, tools: Partial<Stack> = {}): Project {
  const project = sampleHouse({ plan: { floors: 9, tools: tools as Stack } });
  return Object.assign(project, { month: 10, progress: 0.5, buildCost: 1000, cash: 500 }, change);
}

/** A generator that gives these draws and no more: a draw too many fails the test. */
export function draws(...values: number[]): Rng & { left(): number } {
  const rng = rngFrom(() => {
    const value = values.shift();
    if (value === undefined) throw new Error('a draw too many');
    return value;
  });
  return Object.assign(rng, { left: () => values.length });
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
