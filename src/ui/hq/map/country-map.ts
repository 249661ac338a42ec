/*
 * Builds the country map as SVG markup in layers, since later elements cover earlier ones: sea and
 * shoals, ferries, land, ground, mountains, roads, coast, towns and, on top, the city markers. The
 * landscape follows from the career's seed, while each town is derived from its city's own data.
 * The helpers turn the data they are given into path text or markup, and only countryMapSvg reads
 * the session.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { makeRng } from '../../../base/random.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Point } from '../../../render/common/canvas.ts';
import { type City, cityTable, countryName } from '../../../world/tables/cities.ts';
import { session } from '../../common/session.ts';
import { cityMarkers } from './city-markers.ts';
import { cityRadius, islandCities, mapPlace, nearestCities } from './city-places.ts';
import { countryTerrain, islandOutline, type Terrain } from './country-terrain.ts';
import { fjords, rivers } from './country-waters.ts';
import { decimal, linePath, ringPath, spot } from './svg-path.ts';

/**
 * The land outline serves as the clip shape, too: ground refers to cmClip, which keeps sand,
 * fields and rivers from running over the coast.
 */
const paints = (land: string): Markup =>
  html`<defs>
    <linearGradient id="cmLand" x1=".3" y1="0" x2=".6" y2="1">
      <stop class="north" offset="0" /><stop class="middle" offset=".42" /><stop class="south" offset="1" />
    </linearGradient>
    <radialGradient id="cmSea" r=".56">
      <stop class="inner" offset=".8" /><stop class="outer" offset="1" />
    </radialGradient>
    <radialGradient id="cmGlow">
      <stop class="core" offset="0" /><stop class="halo" offset=".55" /><stop class="rim" offset="1" />
    </radialGradient>
    <radialGradient id="cmHere"><stop class="core" offset=".2" /><stop class="rim" offset="1" /></radialGradient>
    <clipPath id="cmClip"><path d="${land}" /></clipPath>
  </defs>`;

/**
 * Joins each island city to the first of its nearest cities. Without a neighbour the path would be
 * a lone M command, which draws nothing.
 */
const ferries = () =>
  islandCities
    .map((city) => [mapPlace(city), ...nearestCities(city).slice(0, 1).map(mapPlace)])
    .map((way) => linePath(way))
    .join('');

/**
 * Each arc ends 3.2 to the right of its start. Its control point lies 2.2 higher, so the crest
 * rises half of that, 1.1.
 */
const dunePath = (dunes: readonly Point[]) => dunes.map((start) => `M${spot(start)}q1.6-2.2 3.2 0`).join('');

/**
 * Must cover the tints that plough draws: a field with a tint not listed here would not appear.
 * Fields of one tint share a single path.
 */
const fieldTints = [0, 1, 2, 3];

/** All that lies on the ground, from sand to water. */
const ground = ({ sand, dunes, fields, lakes, trees }: Terrain): Markup =>
  html`<g clip-path="url(#cmClip)"
    ><path class="sand" d="${ringPath(sand)}" /><path class="dunes" d="${dunePath(dunes)}"
    />${fieldTints.map((tint) => {
      const outlines = fields.filter((field) => field.tint === tint).map(({ corners }) => ringPath(corners));
      return html`<path class="field f${tint}" d="${outlines.join('')}" />`;
    })}${lakes.map((lake) => {
      const [x, y] = [decimal(lake.x), decimal(lake.y)];
      return html`<ellipse class="lake" cx="${x}" cy="${y}" rx="${decimal(lake.rx)}" ry="${decimal(lake.ry)}"
        transform="rotate(${decimal(lake.turn)} ${x} ${y})" />`;
    })}${trees.map(
      ({ x, y, radius }) =>
        html`<circle class="crown" cx="${decimal(x)}" cy="${decimal(y)}" r="${decimal(radius)}"
        /><circle class="shine" cx="${decimal(x - 0.3 * radius)}" cy="${decimal(y - 0.3 * radius)}"
          r="${decimal(0.45 * radius)}" />`,
    )}${rivers()}</g>`;

/** From the peak, in shares of the mountain's size and height. */
const snowCap = [
  [-0.32, 0.33],
  [0, 0],
  [0.34, 0.33],
  [0.1, 0.26],
  [-0.08, 0.36],
] as const;

const mountains = ({ mountains }: Terrain): Markup[] =>
  mountains.map(({ x, y, size, kind, peak }) => {
    // The foot of the edge between the lit and the shaded side, a little right of the middle.
    const ridge = { x: x + 0.15 * size, y };
    // Sideways offsets scale with size, downward ones with the height from foot to peak. For size
    // 4 and a height of 4.6, the first corner lies 1.28 left of the peak and about 1.52 below it.
    const cap = snowCap.map(([dx, dy]) => ({ x: peak.x + dx * size, y: peak.y + dy * (y - peak.y) }));
    return html`<path class="sunny" d="${ringPath([{ x: x - size, y }, peak, ridge])}"
      /><path class="shady" d="${ringPath([peak, { x: x + size, y }, ridge])}"
      />${kind > 0 && html`<path class="snow" d="${ringPath(cap)}" />`}`;
  });

/**
 * Plain roads come first, so that highways lie over them where they meet. The highways are drawn
 * twice along the same path, with the lane on top of the roadway.
 */
function roads({ roads }: Terrain): Markup {
  const pathOf = (isHighway: boolean) =>
    roads
      .filter((road) => road.isHighway === isHighway)
      .map(({ from, bend, to }) => `M${spot(from)}Q${spot(bend)} ${spot(to)}`)
      .join('');
  const highways = pathOf(true);
  return html`<path class="road" d="${pathOf(false)}" /><path class="way" d="${highways}"
    /><path class="way lane" d="${highways}" />`;
}

const blockCount = { big: 16, mid: 10, small: 6 };

/** The lights of a town. They stay where they are from one career to the next. */
function town(city: City): Markup {
  const { id, size } = city;
  const { x, y } = mapPlace(city);
  const radius = cityRadius[size];
  // The seed comes from the city's coordinates alone, not from the career. A city at x 0.5 and y
  // 0.25 gives 5000 * 31 + 2500 = 157500.
  const rng = makeRng(Math.floor(10000 * city.x) * 31 + Math.floor(10000 * city.y));
  // Each block takes five draws in a fixed order; one draw more or less would change all blocks
  // after it.
  const blocks = Array.from({ length: blockCount[size] }, () => {
    const angle = 2 * Math.PI * rng();
    // The square root spreads the blocks evenly over the disc; without it they would crowd in the
    // middle. A draw of 0.25 gives 0.425 of the radius.
    const away = 0.85 * radius * Math.sqrt(rng());
    // Blocks get narrower towards the edge: up to 1.3 wide in the middle, but only up to 0.96 at
    // 0.85 of the radius.
    const width = 0.5 + 0.8 * rng() * (1 - (away / radius) * 0.5);
    const height = 0.5 + 0.7 * rng();
    const corner = { x: x + Math.cos(angle) * away - width / 2, y: y + Math.sin(angle) * away - height / 2 };
    const path = `M${spot(corner)}h${decimal(width)}v${decimal(height)}h${decimal(-width)}z`;
    return { path, isRed: rng() < 0.3 };
  });
  // Gathers the blocks of one colour into one path, so a town needs two path elements for its
  // blocks, not one for each.
  const pathOf = (isRed: boolean) => blocks.flatMap((block) => (block.isRed === isRed ? [block.path] : [])).join('');
  return html`<g data-town="${id}"
    ><circle class="glow" cx="${decimal(x)}" cy="${decimal(y)}" r="${decimal(radius + 0.5)}"
    /><path class="blocks" d="${pathOf(false)}" /><path class="blocks red" d="${pathOf(true)}"
    />${size === 'big' && html`<path class="tower" d="M${spot({ x: x - 0.5, y: y - 1.6 })}h1v2.4h-1z" />`}</g>`;
}

const compass = (): Markup =>
  html`<g class="rose" transform="translate(93.5 8.5)"
    ><circle r="4.2" /><path d="M0-3.6.8 0 0 3.6-.8 0ZM-3.6 0 0-.6 3.6 0 0 .6Z" /><path class="north" d="M0-3.6.8 0H-.8Z"
    /><text y="-4.8">${translate('С')}</text></g>`;

/**
 * Ten map units are labelled as 100 km, in two halves of five.
 */
const scaleBar = (): Markup =>
  html`<g class="scale" transform="translate(3.5 5)"
    ><path class="dark" d="M0 0h5v.8H0z" /><path d="M5 0h5v.8H5z" /><path class="rim" d="M0 0h10v.8H0z"
    /><text y="-1">0</text><text x="10" y="-1">${translate('100 км')}</text></g>`;

/**
 * The country of the present career with its cities, the chosen one marked; it belongs into a `.country`.
 * Colours stand in the style sheet, which beats attributes: what belongs to one element alone stands in `style`.
 */
export function countryMapSvg(): Markup {
  const { career, headquarters } = session;
  if (!career) return html``;
  // Made anew from the seed at each call. The same seed gives the same draws, so the landscape
  // survives a redraw without being stored.
  const terrain = countryTerrain(career.seed);
  // Mainland and islands form one path text, which the clip, the shoals, the land and the coast
  // line share, so their edges coincide.
  const coast = [terrain.mainland, ...islandCities.map(islandOutline)].map(ringPath).join('');
  // No <title>: it would pop up over every city.
  return html`<svg viewBox="-2 -2 104 104" role="group" aria-label="${translate('Карта страны {0}', [countryName()])}"
      >${paints(coast)}<rect class="sea" x="-2" y="-2" width="104" height="104"
      /><path class="shoal" stroke-width="5" d="${coast}" /><path class="shoal" stroke-width="2.4" d="${coast}"
      /><path class="ferry" d="${ferries()}" /><path class="land" d="${coast}"
      />${ground(terrain)}${mountains(terrain)}${roads(terrain)}<path class="coast" d="${coast}"
      />${fjords()}${cityTable.map(town)}${compass()}${scaleBar()}${cityMarkers(career, headquarters.currentCity)}</svg>`;
}
