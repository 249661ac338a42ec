/*
 * Draws sample houses on one plot in chosen states of construction. `site` turns a plan and a
 * function for the state into a painter, `inLight` pairs such painters with the theme, season and
 * scale to show them in, and `drawTiles` receives them row by row. The default sheet varies the
 * progress of two plans, while `designs` varies the plan of a finished house.
 */
import type { BlockPainter } from '../../src/render/city/kit/blocks.ts';
import { fillCell } from '../../src/render/city/kit/shapes.ts';
import { drawPlotProject } from '../../src/render/city/sites/project.ts';
import { facadeStyles } from '../../src/render/common/facades.ts';
import { balconyOptions, crownOptions, shapeOptions } from '../../src/sim/project/design-options.ts';
import type { Plan, Plot } from '../../src/sim/records/plan.ts';
import type { Project } from '../../src/sim/records/project.ts';
import { sampleHouse } from '../../tests/sim/sample-house.ts';
import type { Look } from '../sheets.ts';
import { drawTiles, type Subject, type View } from './sheet.ts';

const plot: Partial<Plot> = { id: 5, x: 1, y: 1, owner: 'p' };

/** A house on its plot, in the middle of whatever happens there. */
const site =
  (plan: Partial<Plan>, stateOf: (house: Project) => Partial<Project>, clock = 8_000): BlockPainter =>
  (scene, { x, y }) => {
    // The house is made when the painter is called, not when the sheet is put together.
    const house = sampleHouse({ plot, plan });
    // Also what the house's class or a young company may not have.
    Object.assign(house.plan, plan);
    // The state may depend on the house, as the early stages do on its `prepShare`. Spread last,
    // it wins over whatever progress the sample came with.
    const project = { ...house, ...stateOf(house) };
    scene.vehicleCity = 'fjord';
    scene.mapClock = clock;
    fillCell(scene, x, y, scene.palette.dirt);
    drawPlotProject(scene, project.plot as Plot, project, true, false);
  };

const subject = (paint: BlockPainter): Subject => ({ paint, cell: [2, 2] });

/** Pit, foundation, frame, walls, facade, landscaping, and the finished house. */
const stages: Record<string, (house: Project) => Partial<Project>> = {
  // Pit and foundation are parts of the house's own `prepShare`: at a share of 0.2 they stand at
  // progress 0.07 and 0.15. The later stages are fixed points of the whole progress.
  pit: ({ prepShare }) => ({ progress: 0.35 * prepShare }),
  foundation: ({ prepShare }) => ({ progress: 0.75 * prepShare }),
  frame: () => ({ progress: 0.34 }),
  walls: () => ({ progress: 0.56 }),
  facade: () => ({ progress: 0.8 }),
  landscaping: () => ({ progress: 0.985 }),
  finished: () => ({ progress: 1, done: true }),
};

const inLight = (look: Look, scale: number, shots: Readonly<Record<string, BlockPainter>>) =>
  Object.fromEntries(
    Object.entries(shots).map(([name, paint]): [string, [Subject, View]] => [
      name,
      [subject(paint), { theme: look.theme, season: look.season, scale }],
    ]),
  );

/** The seven stages of a house in a row, as one section and in several. `--zoom 2` shows them from near. */
export default function draw(host: HTMLElement, look: Look) {
  // As large as a row allows.
  const scale = (look.width / 7 - 15) / 134;
  for (const [name, plan] of Object.entries({
    'one section': { floors: 9, style: 'brick' },
    'three queues': { floors: 7, style: 'panel', phases: 3 },
  })) {
    const shots = Object.fromEntries(
      Object.entries(stages).map(([stage, state]) => [`${name}, ${stage}`, site(plan, state)]),
    );
    drawTiles(host, look, scale, inLight(look, scale, shots));
  }
}

/** All that a player can put together, finished. */
export function designs(host: HTMLElement, look: Look) {
  const finished = () => ({ progress: 1, done: true });
  // The varied key comes after `plan` and so wins over it, while the nine floors are only a
  // default that `plan` may replace. `plan` has to name a style, since the label begins with it,
  // as in `duo: arch` and then the option.
  const every = (key: 'arch' | 'crown' | 'balc', options: object, plan: Partial<Plan>) =>
    Object.fromEntries(
      Object.keys(options).map((value) => [
        `${plan.style}: ${key} ${value}`,
        site({ floors: 9, ...plan, [key]: value }, finished),
      ]),
    );
  // Each row is a record of its own, so a label has to be unique only within its row; a repeated
  // one would replace the earlier painter.
  const rows: Readonly<Record<string, BlockPainter>>[] = [
    Object.fromEntries(Object.keys(facadeStyles).map((style) => [style, site({ floors: 9, style }, finished)])),
    ...['duo', 'glass', 'bay', 'ceramic'].map((style) => every('arch', shapeOptions, { style })),
    every('crown', crownOptions, { style: 'stone' }),
    ...['duo', 'panel', 'glass'].map((style) => every('balc', balconyOptions, { style })),
    Object.fromEntries(
      [1, 2, 3, 4, 5].map((phases) => [`${phases} queues`, site({ floors: 7, style: 'lamella', phases }, finished)]),
    ),
  ];
  for (const row of rows) drawTiles(host, look, 1.5, inLight(look, 1.5, row));
}
