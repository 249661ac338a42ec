/*
 * Collects painters under their tile names and hands them to `tiles` in two calls, since wall
 * pictures and plants need different tile sizes. Wall decor is painted on the wall colour of its
 * level and gets a layout planned for that level. Boards and plants are shown once, without a
 * level.
 */
import { makeRng } from '../../src/base/random.ts';
import { drawHardHat } from '../../src/render/office/kit/hard-hat.ts';
import { potPalettes } from '../../src/render/office/kit/palettes.ts';
import { drawPottedPlant } from '../../src/render/office/kit/plants.ts';
import type { BoardKind, DecorKind, OfficeLayout, PlantKind } from '../../src/render/office/kit/records.ts';
import { fillRect } from '../../src/render/office/kit/shapes.ts';
import { planOfficeLayout } from '../../src/render/office/plan/layout.ts';
import { levelThemes } from '../../src/render/office/plan/level-themes.ts';
import { drawWallBoard } from '../../src/render/office/room/wall-boards.ts';
import { drawWallDecor, wallDecorByLevel, wallDecorWidths } from '../../src/render/office/room/wall-decor.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { levels, sampleOffice } from './sample-offices.ts';

type Painter = (ctx: CanvasRenderingContext2D) => void;

const plants: readonly PlantKind[] = ['fig', 'blades', 'palm', 'monstera', 'bush', 'cactus', 'olive'];
const boards: readonly BoardKind[] = ['blueprint', 'plan', 'photo', 'chart'];

/**
 * Plans the empty office of a level and joins the sample company to a copy of the plan.
 */
function layoutOf(lvl: (typeof levels)[number]): OfficeLayout {
  const data = sampleOffice(lvl, 'empty');
  return { ...planOfficeLayout(data, 1100, 520), company: data.company };
}

const onWall =
  (color: string, paint: Painter): Painter =>
  (ctx) => {
    fillRect(ctx, 0, 0, 180, 130, color);
    ctx.save();
    // The origin lies 70 below the lower edge of the tile, so painters work upwards with negative
    // y. The -190 passed for the boards comes out at 10.
    ctx.translate(20, 200);
    paint(ctx);
    ctx.restore();
  };

/** What hangs on the walls of each office, the boards, and every plant in every pot. */
export default function draw(host: HTMLElement, look: Look): void {
  const painters: Record<string, Painter> = {};
  for (const lvl of levels) {
    const layout = layoutOf(lvl);
    // The Set drops kinds that a level lists more than once; they would share one tile name
    // anyway.
    for (const kind of new Set<DecorKind>(wallDecorByLevel[lvl])) {
      painters[`level ${lvl} ${kind}`] = onWall(levelThemes[lvl].wall, (ctx) =>
        drawWallDecor(ctx, kind, 0, wallDecorWidths[kind], makeRng(577 * lvl + 3), layout),
      );
    }
  }
  for (const kind of boards) {
    painters[`board ${kind}`] = onWall('#e7e0d4', (ctx) => drawWallBoard(ctx, 0, -190, 95, 70, kind, makeRng(1)));
  }
  tiles(host, look, { width: 180, height: 130 }, painters);

  const plantPainters = plants.flatMap((kind) =>
    potPalettes.map((_, pot): [string, Painter] => [
      `plant ${kind} ${pot}`,
      (ctx) => {
        fillRect(ctx, 0, 0, 120, 160, '#c4936a');
        drawPottedPlant(ctx, 60, 290, 1, kind, pot);
      },
    ]),
  );
  const hat: Painter = (ctx) => drawHardHat(ctx, 60, 80, '#f0c23a');
  tiles(host, look, { width: 120, height: 160 }, { ...Object.fromEntries(plantPainters), 'hard hat': hat });
}
