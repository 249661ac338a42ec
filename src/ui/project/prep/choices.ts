import { queueLayout } from '../../../sim/project/queues.ts';
import type { HouseClass, Plan } from '../../../sim/records/plan.ts';
import { presetStack } from '../../../sim/software/stack-presets.ts';

type Change = (value: string, plan: Plan) => Partial<Plan>;

/** What a card changes, by its group; the software has a group for each module, "tool:qc". */
const cards: Readonly<Record<string, Change>> = {
  class: (cls) => ({ cls: cls as HouseClass }),
  style: (style) => ({ style }),
  arch: (arch) => ({ arch }),
  crown: (crown) => ({ crown }),
  balc: (balc) => ({ balc }),
  designer: (designer) => ({ designer: designer as Plan['designer'] }),
  gp: (place) => ({ gpIndex: Number(place) }),
};

/** Two neighbouring queues change places: "1:-1" builds the second one earlier. */
function moveQueue(move: string, { phases = 1, order }: Plan): Partial<Plan> {
  const [from = 0, delta = 0] = move.split(':').map(Number);
  const moved = [...queueLayout(null, phases, order).order];
  const [queue, neighbour] = [moved[from], moved[from + delta]];
  if (queue === undefined || neighbour === undefined) return {};
  moved[from] = neighbour;
  moved[from + delta] = queue;
  return { order: moved };
}

/** What the other controls change, by the name of their attribute. */
const controls: Readonly<Record<string, Change>> = {
  preset: (vendor) => ({ tools: presetStack(vendor) }),
  ph: (count) => ({ phases: Number(count), order: null }),
  mv: moveQueue,
  price: (step) => ({ price: Number(step) }),
  pfocus: (focus) => ({ focus }),
};

/** What a press on a control changes about the plan. Nothing where the control is for something else. */
export function planChange(plan: Plan, data: Readonly<DOMStringMap>): Partial<Plan> | undefined {
  const { g: group, v: value = '' } = data;
  if (group?.startsWith('tool:')) return { tools: { ...plan.tools, [group.slice('tool:'.length)]: value } };
  if (group) return cards[group]?.(value, plan);
  const control = Object.keys(controls).find((name) => name in data) ?? '';
  return controls[control]?.(data[control] ?? '', plan);
}
