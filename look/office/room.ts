/*
 * Draws the bare rooms of all levels, with one call of `tiles` for each sample size, since a call
 * takes a single width and height. Each painter keeps its own layout, planned from an empty or a
 * full sample office, with company and items joined to a copy of the plan.
 */
import { planOfficeLayout } from '../../src/render/office/plan/layout.ts';
import { drawDeskCables } from '../../src/render/office/room/floor-details.ts';
import { drawRoom } from '../../src/render/office/room/shell.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { levels, sampleOffice, sampleSizes } from './sample-offices.ts';

/** The rooms of all seven offices without furniture, on every canvas. */
export default function draw(host: HTMLElement, look: Look): void {
  for (const [name, [width, height]] of Object.entries(sampleSizes)) {
    const painters = levels.flatMap((lvl) =>
      (['empty', 'full'] as const).map((filled) => {
        const data = sampleOffice(lvl, filled);
        const layout = { ...planOfficeLayout(data, width, height), company: data.company, items: data.items };
        return [
          `${name} ${lvl} ${filled}`,
          (ctx: CanvasRenderingContext2D) => {
            drawRoom(ctx, layout);
            // Cables belong to level 1 alone and lie over the finished room.
            if (lvl === 1) drawDeskCables(ctx, layout);
          },
        ] as const;
      }),
    );
    tiles(host, look, { width, height }, Object.fromEntries(painters));
  }
}
