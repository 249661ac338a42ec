import { expect } from 'vitest';
import { levels, sampleOffice, sampleSizes } from '../../../look/office/sample-offices.ts';
import type { OfficeLayout } from '../../../src/render/office/kit/records.ts';
import { planOfficeLayout } from '../../../src/render/office/plan/layout.ts';
import { type RecordingContext, recordingContext } from '../recording-context.ts';

/** Every level, empty and full, on both canvases of the game; facilities at their first and last stage. */
export const sampleLayouts = (): [name: string, layout: OfficeLayout][] =>
  levels.flatMap((lvl) =>
    [sampleSizes.hq, sampleSizes.site].flatMap(([W, H]) =>
      ([['empty'], ['full', 1], ['full', 3]] as const).map(([filled, stage]): [string, OfficeLayout] => {
        const data = sampleOffice(lvl, filled, stage);
        const layout = planOfficeLayout(data, W, H);
        Object.assign(layout, { company: data.company, items: data.items });
        return [`level ${lvl} ${filled} ${stage ?? ''} at ${W} × ${H}`, layout];
      }),
    ),
  );

/** In every office the painter uses sound colours and numbers and leaves the context as it was. Answers by office. */
export function checkPainter(
  paint: (ctx: RecordingContext, layout: OfficeLayout) => void,
): Record<string, RecordingContext> {
  const painted: Record<string, RecordingContext> = {};
  for (const [name, layout] of sampleLayouts()) {
    const ctx = recordingContext(layout.W, layout.H);
    const changes = ctx.watch();
    try {
      paint(ctx, layout);
    } catch (error) {
      throw new Error(`${name}: ${(error as Error).message}`, { cause: error });
    }
    expect(changes(), `${name} leaves changed`).toEqual([]);
    painted[name] = ctx;
  }
  return painted;
}
