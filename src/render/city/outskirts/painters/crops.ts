/*
 * Paints one field of the country: the bare ground first, then its crop, then the edge or wall.
 * drawCropField fills the outline, clips to it, builds a set of drawing tools with plantingOn and
 * hands them to the pattern for the crop. The patterns choose colours and densities by season,
 * while the tools turn places on the ground into places on the screen. Because the tools cover the
 * bounding box of the field, they need the clip that is set before they run. Random places come
 * from the seed of the field, so a redraw puts the plants where they were.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import type { Season } from '../../../../sim/records/project.ts';
import type { Point } from '../../../common/canvas.ts';
import { cropColors, farmColors, hillColors, plantColors, snowyFields } from '../../kit/country-colors.ts';
import { isoPoint } from '../../kit/projection.ts';
import { drawLine, drawLines, fillPoly, groundEllipse } from '../../kit/shapes.ts';
import {
  type Country,
  type Crop,
  type CropField,
  countryNight,
  groundColor,
  onAxis,
  seasonIndex,
  snowNight,
} from '../country.ts';

interface Rows {
  /**
   * Lengths on and off along a row, as for `setLineDash`; without it the rows are solid.
   */
  dash?: number[];
  /** Moves all rows, in units of the ground. */
  offset?: number;
}

/** What can grow on a field: steps in units of the ground, widths and sizes in pixels, colours of the day. */
interface Planting {
  field: CropField;
  season: Season;
  /** Colour of the bare field. */
  ground: string;
  rows(step: number, color: string, width: number, more?: Rows): void;
  /** Scattered over the field; another salt gives other places. */
  dots(count: number, color: string, size: number, salt?: number): void;
  /** In a grid, across the rows and along them. */
  grid(across: number, along: number, color: string, size: number): void;
}

/** More plants would not be seen, only paid for: on a large field they stand farther apart. */
const mostInGrid = 700;

/**
 * The tools are closures that never use `this`, so patterns can take them out of the object by
 * destructuring.
 */
function plantingOn(country: Country, field: CropField, ground: string): Planting {
  const { scene } = country;
  const { ctx } = scene;
  const { rd, s } = field;
  // The box may reach beyond a slanted outline; the clip in drawCropField cuts off what lies
  // outside.
  const [x0, y0, x1, y1] = field.bb;
  // Rows run along x where `rd` is set: across them is y.
  const [low, high, start, end] = rd ? [y0, y1, x0, x1] : [x0, x1, y0, y1];
  const at = (across: number, along: number) => isoPoint(scene, ...onAxis(rd ? 'y' : 'x', across, along));

  return {
    field,
    season: scene.season,
    ground,
    rows(step, color, width, { dash = [], offset = 0 } = {}) {
      const lines: Point[][] = [];
      // The first row lies on the low edge unless `offset` moves it. A box 1 wide with step 0.26
      // gets rows at 0, 0.26, 0.52 and 0.78. The step must be above zero, or the loop would not
      // end.
      for (let across = low + offset; across < high; across += step) lines.push([at(across, start), at(across, end)]);
      ctx.setLineDash(dash);
      drawLines(scene, lines, groundColor(country, color, color), width);
      // The dash stays set on the context, so without this the next strokes would be broken too.
      ctx.setLineDash([]);
    },
    dots(count, color, size, salt = 0) {
      ctx.beginPath();
      for (let k = 0; k < count; k++) {
        // The second number is 999 further on, so that x and y are drawn apart; counts must stay
        // below that, or some values would serve twice.
        const [a, b] = [seededHash(s + salt, k), seededHash(s + salt, k + 999)];
        const { x, y } = isoPoint(scene, x0 + a * (x1 - x0), y0 + b * (y1 - y0));
        ctx.rect(x - size / 2, y - 0.35 * size, size, 0.7 * size);
      }
      ctx.fillStyle = countryNight(country, color);
      ctx.fill();
    },
    grid(acrossStep, alongStep, color, size) {
      // Roughly how many plants the wanted steps would give.
      const plants = ((high - low) / acrossStep) * ((end - start) / alongStep);
      // Both steps grow by the same factor, hence the square root: 2800 plants are four times the
      // limit, so each step doubles and about 700 remain. Small fields keep their steps, as the
      // factor does not go below 1.
      const wider = Math.max(1, Math.sqrt(plants / mostInGrid));
      // A firm limit besides the wider steps, since the count above is a fraction and the loops
      // round up on both axes.
      let left = mostInGrid;
      ctx.beginPath();
      // Starts a little inside the edge, so that no plant sits right on the corner of the box.
      for (let across = low + 0.04; across < high; across += wider * acrossStep) {
        for (let along = start + 0.03; along < end && left > 0; along += wider * alongStep) {
          const { x, y } = at(across, along);
          ctx.rect(x - size / 2, y - 0.4 * size, size, 0.8 * size);
          left--;
        }
      }
      ctx.fillStyle = countryNight(country, color);
      ctx.fill();
    },
  };
}

type Pattern = (planting: Planting, country: Country) => void;

const isGreen = (season: Season) => season === 'spring' || season === 'summer';

/** Thin rows, and the blossom of summer over them. */
const blossoming =
  (rowShade: number, blossom: string, count: number): Pattern =>
  ({ season, ground, rows, dots }) => {
    rows(0.1, shadeColor(ground, rowShade), 0.8);
    if (season === 'summer') dots(count, blossom, 1.6);
  };

/** One round field, watered by an arm that turns about its middle. */
const pivot: Pattern = ({ field, season }, country) => {
  const { scene } = country;
  const [x0, y0, x1, y1] = field.bb;
  // A field of 3 by 2 gets a radius of 0.84, which leaves 0.16 of bare ground at the long sides.
  const [x, y, radius] = [(x0 + x1) / 2, (y0 + y1) / 2, 0.42 * Math.min(x1 - x0, y1 - y0)];
  const crop = season === 'autumn' ? '#c9a85a' : plantColors.irrigated;
  groundEllipse(scene, x, y, radius, radius, countryNight(country, crop));
  for (const share of [0.33, 0.66]) {
    const track = countryNight(country, plantColors.track);
    groundEllipse(scene, x, y, share * radius, share * radius, null, { stroke: track });
  }
  const steel = countryNight(country, farmColors.steel);
  // The arm lies along x, 3 pixels above the ground, and ends at the rim of the circle.
  drawLine(scene, isoPoint(scene, x, y, 3), isoPoint(scene, x + radius, y, 3), steel, 1.4);
};

/** Low walls of earth part the field into basins. */
function drawDykes(country: Country, { bb: [x0, y0, x1, y1] }: CropField) {
  const { scene } = country;
  const dykes: Point[][] = [];
  // Begins one step in, because the edge of the field gets a line of its own later. Unlike rows,
  // the walls do not turn with `rd`.
  for (let x = x0 + 0.5; x < x1; x += 0.5) dykes.push([isoPoint(scene, x, y0), isoPoint(scene, x, y1)]);
  for (let y = y0 + 0.42; y < y1; y += 0.42) dykes.push([isoPoint(scene, x0, y), isoPoint(scene, x1, y)]);
  drawLines(scene, dykes, countryNight(country, plantColors.dykes), 1.5);
}

/**
 * The type asks for an entry for each crop, so a new crop does not compile until it has a pattern.
 * Within a pattern, later calls paint over earlier ones.
 */
const patterns: Record<Crop, Pattern> = {
  wheat({ season, ground, rows, dots }) {
    if (season === 'autumn') {
      // Broad bands first, then thin lines over them; the other way round the bands would hide
      // most of the lines.
      rows(0.26, plantColors.stubble, 6);
      rows(0.1, '#c9b27a', 0.8);
      return;
    }
    rows(0.09, shadeColor(ground, 0.88), 1);
    dots(120, season === 'summer' ? plantColors.ears : '#b9df8a', 1.6);
  },
  rape({ season, ground, rows, dots }) {
    rows(0.12, shadeColor(ground, 0.92), 0.8);
    dots(160, isGreen(season) ? plantColors.rape : plantColors.rapePods, 1.8);
  },
  buck: blossoming(0.92, plantColors.buckwheat, 160),
  sun({ season, ground, rows, grid }) {
    if (season === 'summer') grid(0.1, 0.07, '#f2c21f', 2.6);
    else if (season === 'autumn') grid(0.1, 0.07, plantColors.seedHeads, 2.6);
    else rows(0.1, shadeColor(ground, 0.9), 1);
  },
  flax: blossoming(0.93, plantColors.flax, 150),
  plow: ({ rows }) => rows(0.055, plantColors.furrows, 1),
  hay: ({ season, dots }) => dots(50, isGreen(season) ? plantColors.hay : plantColors.dryGrass, 1.6),
  meadow({ season, dots }) {
    if (!isGreen(season)) return dots(50, plantColors.dryGrass, 1.6);
    dots(120, '#f3e7a0', 1.6);
    // Without the salt these 60 would fall exactly on the first 60 dots of the line above.
    dots(60, '#e8a0c0', 1.5, 5);
  },
  pasture: ({ dots }) => dots(60, plantColors.tufts, 2),
  lav: ({ season, rows }) => rows(0.1, season === 'summer' ? plantColors.lavender : plantColors.lavenderFaded, 2.6),
  vine({ season, rows, grid }) {
    // Winter without snow; with snow on the ground this table is not used.
    if (season === 'winter') return rows(0.11, plantColors.vinesWinter, 1);
    rows(0.11, season === 'autumn' ? plantColors.vinesAutumn : plantColors.vines, 2.3, { dash: [4, 1.5] });
    if (season === 'autumn') grid(0.11, 0.12, '#6a2a4a', 1.6);
  },
  tea({ rows }) {
    rows(0.13, plantColors.tea, 3.4);
    // A thin bright line over the dark row, shifted by 0.02 to one side of its middle.
    rows(0.13, '#7fb85a', 1, { offset: -0.02 });
  },
  cotton({ season, rows, dots }) {
    rows(0.1, plantColors.cottonRows, 1.6);
    if (season === 'summer' || season === 'autumn') dots(200, plantColors.bolls, 1.8);
  },
  melon({ season, rows, grid }) {
    rows(0.13, '#6f9a45', 2.2, { dash: [3, 2] });
    if (season === 'summer') grid(0.13, 0.17, '#e3c24a', 2);
  },
  corn({ season, rows, grid }) {
    rows(0.08, season === 'autumn' ? '#a8884a' : '#557f35', 1.6);
    // The grid starts 0.04 in and has the same step as the rows, so the cobs stand halfway between
    // them, as long as the field is small enough not to widen the grid.
    if (season === 'summer') grid(0.08, 0.08, plantColors.cobs, 1.4);
  },
  soy: ({ ground, rows }) => rows(0.09, shadeColor(ground, 0.88), 1.4),
  pivot,
  rice({ field, season, rows, dots }, country) {
    if (season === 'spring') dots(70, '#e3f3f6', 2.2);
    if (season === 'summer') rows(0.07, '#69ab42', 0.8);
    // Comes last, so that the walls lie over the rows of summer.
    drawDykes(country, field);
  },
  banana: ({ grid }) => grid(0.16, 0.16, plantColors.banana, 3.2),
  coffee: ({ rows }) => rows(0.1, plantColors.coffee, 2.8),
  sugar: ({ rows }) => rows(0.22, plantColors.sugar, 5),
};

/** Under snow only the furrows are left. */
const snowPattern: Pattern = ({ field, rows }) =>
  field.kind === 'plow' ? rows(0.06, snowyFields.plow, 1) : rows(0.12, '#e1e7ec', 1);

/** One field with its crop, as it looks in this season, and the edge or the wall around it. */
export function drawCropField(country: Country, field: CropField) {
  const { scene, style } = country;
  const { ctx } = scene;
  const { kind, pts, v } = field;
  const snowy = scene.snowy();
  const ground = snowy
    ? snowyFields[kind === 'rice' ? 'rice' : 'field']
    : (cropColors[kind][seasonIndex(country)] as string);

  const outline = pts.map(({ x, y }) => isoPoint(scene, x, y));
  // The shade `v` sets fields with the same crop apart; under snow it is left out.
  const fill = snowy ? snowNight(country, ground) : countryNight(country, shadeColor(ground, v));
  // Nothing may begin another path between this fill and the clip below, which uses the path left
  // here.
  fillPoly(scene, outline, fill);
  // A clip can only be widened again by restoring, so the state is saved first.
  ctx.save();
  // The path of the outline is still there.
  ctx.clip();
  const planting = plantingOn(country, field, ground);
  (snowy ? snowPattern : patterns[kind])(planting, country);
  ctx.restore();

  // Drawn after the clip is lifted; inside it, the outer half of the line would be cut away.
  if (style.walls) {
    ctx.setLineDash([2.2, 1.4]);
    fillPoly(scene, outline, null, groundColor(country, hillColors.dryWall, '#c9ced2'), 2.2);
    ctx.setLineDash([]);
  } else fillPoly(scene, outline, null, groundColor(country, plantColors.fieldEdge, '#dfe4e8'), 1.5);
}
