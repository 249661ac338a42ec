/*
 * Draws a house under construction as an SVG in slanted projection, with a legend and a note
 * below. One solid, holding the size of the house and its projection, is worked out first and
 * handed to the drawing helpers, so that storeys, crane, pins and clash marks agree on where a
 * point lies. The progress shares become storey counts, which choose the look of each storey and
 * feed the crane, the clash marks and the legend. Within the SVG, what is written later covers
 * what came before: ground, storeys from the bottom up, crane, pins, clashes.
 */
import { scaleColor } from '../../base/colors.ts';
import { hashString } from '../../base/hash.ts';
import { html, type Markup } from '../../base/markup.ts';
import { clamp, roundHalfUp, toTenths } from '../../base/numbers.ts';
import { makeRng } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { stageWithinLine } from '../../sim/stages.ts';
import type { PhotoItem } from '../../world/records/company.ts';
import type { Features, ScreenContext, Tier } from '../kit/context.ts';
import { featuresOf, productOf, tierOf } from '../kit/frame.ts';
import { floorLabel, siteRemarks } from '../kit/site-remarks.ts';

type StoreyState = 'plan' | 'frame' | 'walls' | 'facade';

/** What is only planned is an outline. */
const STOREY_FILLS: Readonly<Record<StoreyState, string>> = {
  plan: 'none',
  frame: '#a9b2bb',
  walls: '#b9603f',
  facade: '#e3ab62',
};

const earth = '#7a6a52';
const lawn = '#5f8a4e';
const digging = '#4e3f2f';
const dugOut = '#8d9298';
const craneColor = '#f0b429';
const counterweight = '#59606a';
const clashColor = '#ffc56e';

// Geometry: x along the house, y across it, z up, in units of the drawing

interface Solid {
  length: number;
  floors: number;
  storey: number; // height
  /** Where a point stands in the drawing. */
  at(x: number, y: number, z: number): [x: number, y: number];
}

const depth = 20;
const sectionLength = 22;
const groundLine = 196;
const apron = 10; // ground around the house

function solidOf({ p, bim }: ScreenContext): Solid {
  const length = sectionLength * clamp(bim.sections, 1, 3);
  // A floor count of zero falls through like a missing one, first to the project's total, then to
  // 9. The lower bound of 1 also keeps the division for the storey height valid.
  const floors = Math.max(1, bim.floors || p.totalFloors || 9);
  const left = 150 + (length - depth) * 0.866 * 0.5 * 0.4;
  // Storeys get lower as the house gets taller, within limits: 10 floors would give 15 and are
  // held at 11, 25 floors give 6, and 50 would give 3 and are held at 4.
  return {
    length,
    floors,
    storey: clamp(150 / floors, 4, 11),
    // Growing x moves a point right and down, growing y left and down, and z straight up. SVG
    // counts y downwards, hence the minus before z.
    at: (x, y, z) => [left + (x - y) * 0.866 * 1.6, groundLine + (x + y) * 0.5 * 1.6 - z],
  };
}

type Point = readonly [x: number, y: number, z: number];

/** The place of a point, as it is written into the drawing. */
function drawnAt({ at }: Solid, ...point: Point): [x: number, y: number] {
  const [x, y] = at(...point);
  return [toTenths(x), toTenths(y)];
}

/**
 * Corners have to be given in order around the face, since they are joined one after another and
 * the path is then closed.
 */
const face = (solid: Solid, ...corners: readonly Point[]): string =>
  `M${corners.map((corner) => drawnAt(solid, ...corner).join(' ')).join('L')}z`;

const path = (d: string, fill: string): Markup => html`<path d="${d}" fill="${fill}"/>`;

/** Front, side and top, as one sees them from above the corner. */
function box(solid: Solid, z: number, height: number, fill: string): Markup {
  const { length: l } = solid;
  const top = z + height;
  // Just the faces turned to the viewer: front at y = depth, side at x = length, and top. The
  // shading below picks them by position, so this order matters.
  const faces = [
    face(solid, [0, depth, z], [l, depth, z], [l, depth, top], [0, depth, top]),
    face(solid, [l, 0, z], [l, depth, z], [l, depth, top], [l, 0, top]),
    face(solid, [0, 0, top], [l, 0, top], [l, depth, top], [0, depth, top]),
  ] as const;
  // The plan has no colour to shade, so its three faces become one path that the class styles. The
  // state is recognised by its fill, which must therefore differ from the other fills.
  if (fill === STOREY_FILLS.plan) return html`<path class="bim-plan" d="${faces.join('')}"/>`;
  return html`${path(faces[0], scaleColor(fill, 0.82))}${path(faces[1], scaleColor(fill, 0.62))}${path(faces[2], scaleColor(fill, 1.08))}`;
}

/** A row of panes in each face. */
function windows(solid: Solid, z: number): Markup {
  const { length: l, storey: h } = solid;
  const [low, high] = [z + 0.3 * h, z + 0.8 * h];
  const row = (along: number, corner: (place: number, height: number) => Point) => {
    // A front of 22 gives 22 / 6 = 3.67, so 4 panes in slots of 5.5. Each pane fills the middle
    // half of its slot: the first runs from 1.375 to 4.125.
    const count = roundHalfUp(along / 6);
    return Array.from({ length: count }, (_, i) => {
      const [from, to] = [((i + 0.25) * along) / count, ((i + 0.75) * along) / count];
      return face(solid, corner(from, low), corner(to, low), corner(to, high), corner(from, high));
    }).join('');
  };
  const front = row(l, (x, height) => [x, depth, height]);
  const side = row(depth, (y, height) => [l, y, height]);
  return html`${path(front, '#cfe3f5')}<path d="${side}" fill="#a9c6e3" opacity=".7"/>`;
}

// What stands

interface Storeys {
  frame: number;
  walls: number;
  facade: number;
}

/** How many storeys have reached each state. */
function storeysOf({ bim }: ScreenContext, { floors }: Solid): Storeys {
  // Shares are rounded to whole storeys: half of a 9-storey house is 4.5 and counts as 5.
  const count = (share: number) => roundHalfUp(share * floors);
  return { frame: count(bim.frame), walls: count(bim.walls), facade: count(bim.facade) };
}

/**
 * Storeys count from 0, and the furthest state is tested first. With frame 7, walls 5 and facade
 * 3, storeys 0 to 2 have a facade, 3 and 4 walls, 5 and 6 a bare frame, and the rest are planned.
 */
function stateOf(storey: number, { frame, walls, facade }: Storeys): StoreyState {
  if (storey < facade) return 'facade';
  if (storey < walls) return 'walls';
  return storey < frame ? 'frame' : 'plan';
}

function ground(solid: Solid, { bim }: ScreenContext): Markup {
  const { length: l } = solid;
  const end = depth + apron;
  const plate = face(solid, [-apron, -apron, 0], [l + apron, -apron, 0], [l + apron, end, 0], [-apron, end, 0]);
  const footprint = face(solid, [0, 0, 0], [l, 0, 0], [l, depth, 0], [0, depth, 0]);
  // Until the foundation is complete, the footprint lies flat and changes colour once the pit is
  // finished. Afterwards a slab reaches from -3 up to 0, where the lowest storey begins.
  const base =
    bim.found < 1
      ? html`<path d="${footprint}" fill="${bim.pit < 1 ? digging : dugOut}" stroke="#2c241b" stroke-width=".8"/>`
      : box(solid, -3, 3, dugOut);
  return html`${path(plate, bim.land < 1 ? earth : lawn)}${base}`;
}

function crane(solid: Solid): Markup {
  const { length, floors, storey } = solid;
  // Foot and head share x and y and differ only in z, so one x serves the whole mast. The head
  // stands 18 above the top storey.
  const [x, foot] = drawnAt(solid, length + 6, -4, 0);
  const [, head] = drawnAt(solid, length + 6, -4, floors * storey + 18);
  return html`<path d="M${x} ${foot}V${head}" stroke="${craneColor}" stroke-width="2.2"/>
    <path d="M${toTenths(x - 70)} ${head}H${toTenths(x + 22)}" stroke="${craneColor}" stroke-width="1.6"/>
    <rect x="${toTenths(x + 14)}" y="${toTenths(head - 1)}" width="6" height="4" fill="${counterweight}"/>`;
}

const mostPins = 8;

/** Unresolved remarks on the front, each in the middle of its storey. */
function remarkPins(solid: Solid, remarks: readonly PhotoItem[]): Markup[] {
  const { length, floors, storey } = solid;
  // Only the last eight remarks in the list get a pin. A pin's place along the front comes from
  // its index among these, not from its id.
  return remarks.slice(-mostPins).map(({ id, st, d, fl }, i) => {
    // The pin is held within the house, while the title still names the floor as recorded.
    const floor = clamp(fl, 1, floors);
    // The shares along the front stay between 0.15 and 0.85 and keep neighbours apart: 0.15, 0.52,
    // 0.19 for the first three. Floors count from 1 here, so floor 3 puts the pin at 2.5 storeys.
    const [x, y] = drawnAt(solid, length * (0.15 + ((i * 0.37) % 0.7)), depth, (floor - 0.5) * storey);
    return html`<g class="bim-pin ${st}" data-key="${id}"><title>${translate(d)} · ${floorLabel(fl)}</title
      ><path d="M${x} ${y}l-8 -12"/><circle cx="${toTenths(x - 8)}" cy="${toTenths(y - 12)}" r="4.5"/></g>`;
  });
}

const mostClashes = 6;

/** Clashes wait in what isn't built yet; the same house keeps them in the same places. */
function clashMarks({ length, floors, storey, at }: Solid, { frame }: Storeys, caught: number, complex = ''): Markup[] {
  // The seed depends on the name alone and is never 0. Each mark draws its floor first and then
  // its place, so another order or an extra draw would move the marks.
  const random = makeRng(hashString(`clashes ${complex}`) || 1);
  return Array.from({ length: Math.min(mostClashes, caught) }, () => {
    // With 10 floors and 6 framed, marks fall on storeys 6 to 9, shown as 7 to 10. Once all 10 are
    // framed the sum would be 10, and the outer limit holds it at 9, the top storey.
    const floor = Math.min(floors - 1, frame + Math.floor(random() * Math.max(1, floors - frame)));
    const [x, y] = at(random() * length, 0, (floor + 0.5) * storey);
    return html`<g transform="translate(${toTenths(x)} ${toTenths(y - 5)})"><title>${translate('Коллизия поймана в модели · эт. {0}', [floor + 1])}</title
      ><path d="M0 -4L4 0L0 4L-4 0z" fill="${clashColor}"/></g>`;
  });
}

function drawing(context: ScreenContext, solid: Solid, storeys: Storeys, pins: Markup[], clashes: Markup[]): Markup {
  const { bim } = context;
  const { length, floors, storey: h, at } = solid;
  // The view is cropped to the house: 10 storeys of 11 start it at 196 - 110 - 50 = 36, and with
  // one section it ends at 250. It never starts above 0.
  const top = Math.max(0, Math.floor(groundLine - floors * h - 50));
  // Just below the front corner of the ground, however long the house is.
  const bottom = Math.ceil(at(length + apron, depth + apron, 0)[1] + 4);
  // Going upwards lets each storey be painted over the one below. The 0.6 taken off the height
  // leaves a thin gap between them.
  const body = Array.from({ length: floors }, (_, i) => {
    const state = stateOf(i, storeys);
    return html`${box(solid, i * h, h - 0.6, STOREY_FILLS[state])}${state === 'facade' && windows(solid, i * h)}`;
  });
  // The crane stands from the finished foundation until the facade has reached the last storey or
  // the house is done.
  const hasCrane = !bim.done && bim.found >= 1 && storeys.facade < floors;
  const label = translate('Каркас: {0} из {1}', [storeys.frame, floors]);
  return html`<svg class="bim-svg" viewBox="0 ${top} 300 ${bottom - top}" role="img" aria-label="${label}"
    >${ground(solid, context)}${body}${hasCrane && crane(solid)}${pins}${clashes}</svg>`;
}

// The card around it

/** How many clashes the document system has caught; nothing if it doesn't look for them. */
function caughtClashes(context: ScreenContext): number | undefined {
  const tier = tierOf(context, 'sod', productOf(context, 'sod').k);
  // Zero and undefined differ: zero still gets a legend entry, undefined leaves the entry out.
  return featuresOf(context, 'sod', tier).has('collisions') ? (context.p.clashesCaught ?? 0) : undefined;
}

const legendEntry = (swatch: Markup, name: string, count: number): Markup =>
  html`<span>${swatch}${name} <b>${count}</b></span>`;

/**
 * The name is passed untranslated and translated here, whereas `legendEntry` expects finished
 * text.
 */
const storeyEntry = (state: Exclude<StoreyState, 'plan'>, name: string, count: number): Markup =>
  legendEntry(html`<i style="background:${STOREY_FILLS[state]}"></i>`, stageWithinLine(translate(name)), count);

function note(tier: Tier): string {
  if (tier >= 4) {
    return translate('Модель обновляется с площадки сама: факт этажей, замечания и коллизии на одной модели.');
  }
  return tier === 3
    ? translate('Модель обновляют раз в месяц по замечаниям с площадки.')
    : translate('Нарисовано от руки, со слов прораба.');
}

/** The house storey by storey, with what supervision and designers have found in it. */
export function storeyModel(context: ScreenContext, tier: Tier, feats: Features): Markup {
  // This has to come first, because the helpers below read `bim` without checking it.
  if (!context.bim) return html``;
  const solid = solidOf(context);
  const storeys = storeysOf(context, solid);
  // The legend counts all open remarks, even those beyond the pins: 12 open ones show as 12 beside
  // 8 pins.
  const remarks = siteRemarks(context).filter(({ st }) => st !== 'done');
  const hasPins = feats.has('bim_pins');
  const caught = caughtClashes(context);
  const pins = hasPins ? remarkPins(solid, remarks) : [];
  const clashes = clashMarks(solid, storeys, caught ?? 0, context.p.jk);
  return html`<div class="bim">
    <div class="bim-h"><b>${translate('Модель дома')}</b><small>${context.bim.stage}</small></div>
    ${drawing(context, solid, storeys, pins, clashes)}
    <div class="bim-leg">
      ${storeyEntry('frame', 'Монолит', storeys.frame)}
      ${storeyEntry('walls', 'Стены', storeys.walls)}
      ${storeyEntry('facade', 'Фасад', storeys.facade)}
      <span><i class="lp"></i>${translate('всего этажей: {0}', [solid.floors])}</span>
      ${hasPins && legendEntry(html`<i class="lpin"></i>`, translate('замечания'), remarks.length)}
      ${caught !== undefined && legendEntry(html`<i class="lcol"></i>`, stageWithinLine(translate('Коллизии')), caught)}
    </div>
    <p class="bim-note">${note(tier)}</p>
  </div>`;
}
