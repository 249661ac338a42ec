import { cycle } from '../../base/lookup.ts';
import { sum } from '../../base/numbers.ts';
import type { Plot } from '../records/plan.ts';
import type { Queue, QueueLayout } from '../records/project.ts';
import { plotSides, queueOverlap, queueValueLoss } from '../rules.ts';

type Side = Queue['spot'];

/** In how many queues a house can be built. */
export const mostQueues = 5;

const sides = Object.keys(plotSides) as Side[];

/** The sides that a plot offers to the queues of a house. A single house turns to the yard. */
export function queueSides(plot: Pick<Plot, 'id'> | null | undefined, count: number): Side[] {
  if (count <= 1) return ['yard'];
  const first = (plot?.id ?? 0) * 3;
  return Array.from({ length: count }, (_, i) => cycle(sides, first + i));
}

/** How a house of several queues is laid out. `order` names the sides in the order of building. */
export function queueLayout(
  plot: Pick<Plot, 'id'> | null | undefined,
  count: number,
  order?: readonly number[] | null,
): QueueLayout & { spots: Side[] } {
  const spots = queueSides(plot, Math.max(1, count));
  const N = spots.length;
  const inOrder = order?.length === N ? [...order] : spots.map((_, i) => i);
  const ws = inOrder.map((i) => plotSides[spots[i] as Side].work);
  const last = ws[N - 1] as number;
  return {
    spots,
    order: inOrder,
    N,
    ws,
    phaseT: N === 1 ? 1 : queueOverlap * sum(ws.slice(0, -1)) + last,
    spotAvg: (sum(spots.map((spot) => plotSides[spot].mult)) / N) * (1 - queueValueLoss * (N - 1)),
  };
}
