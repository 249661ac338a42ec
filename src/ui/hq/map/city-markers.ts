import { html, type Markup } from '../../../base/markup.ts';
import { currentLanguage } from '../../../i18n/language.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import type { Point } from '../../../render/common/canvas.ts';
import { isUnderConstruction } from '../../../sim/project/under-construction.ts';
import { listedPlots } from '../../../world/economy/plots-for-sale.ts';
import type { World } from '../../../world/records/world.ts';
import { type City, cityName, cityTable, type Region } from '../../../world/tables/cities.ts';
import { cityRadius, mapPlace } from './city-places.ts';
import { decimal } from './svg-path.ts';

const styleDotColours: Readonly<Record<Region, string>> = {
  ru: '#5b7fa6',
  jp: '#d6679a',
  us: '#3d6fd1',
  eu: '#8e5ab0',
  nordic: '#3fa7b5',
  arab: '#d9b45a',
  cn: '#c8453a',
  latin: '#2f9e5b',
  uz: '#3f9a9a',
  by: '#8fbf6a',
  md: '#7a5ab0',
  de: '#a8432f',
  ie: '#3fb56b',
  cy: '#5b9bff',
  bl: '#c47a2a',
};

/** A city as the map shows it today. */
export interface MarkedCity {
  city: City;
  name: string;
  /** How many plots are for sale, and how many houses rivals are building. */
  plots: number;
  sites: number;
}

interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}
interface Label {
  side: 'above' | 'below' | 'left' | 'right';
  at: Point;
  anchor: 'middle' | 'start' | 'end';
  box: Box;
}

/** What the number of plots takes up beside its city. */
const badgeRoom = 4.6;

/** Chinese and Japanese signs are as wide as they are high. */
const letterWidth = () => (['zh', 'ja'].includes(currentLanguage()) ? 2.7 : 1.85);

/** Where a name may stand, the best place first. */
function labelPlaces({ city, name, plots }: MarkedCity): [Label, ...Label[]] {
  const { x, y } = mapPlace(city);
  const r = cityRadius[city.size];
  const width = letterWidth() * name.length + 0.8;
  const [left, right] = [x - width / 2, x + width / 2];
  const start = x + r + 1.2 + (plots > 0 ? badgeRoom : 0);
  const end = x - r - 1.2;
  const level = { top: y - 1.5, bottom: y + 1.4 };
  return [
    {
      side: 'above',
      at: { x, y: y - r - 1.6 },
      anchor: 'middle',
      box: { left, top: y - r - 4.1, right, bottom: y - r - 1.2 },
    },
    {
      side: 'below',
      at: { x, y: y + r + 3.4 },
      anchor: 'middle',
      box: { left, top: y + r + 0.9, right, bottom: y + r + 3.8 },
    },
    { side: 'left', at: { x: end, y: y + 1 }, anchor: 'end', box: { ...level, left: end - width, right: end } },
    {
      side: 'right',
      at: { x: start, y: y + 1 },
      anchor: 'start',
      box: { ...level, left: start, right: start + width },
    },
  ];
}

const overlap = (a: Box, b: Box) => a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;

const groundOf = (city: City): Box => {
  const { x, y } = mapPlace(city);
  const half = cityRadius[city.size] + 0.6;
  return { left: x - half, top: y - half, right: x + half, bottom: y + half };
};

const widened = ({ left, top, right, bottom }: Box, by: number): Box => ({
  left: left - by,
  top: top - by,
  right: right + by,
  bottom: bottom + by,
});

/** A name above or below its city, moved sideways by a share of its width. */
function slid({ at, box, ...label }: Label, share: number): Label {
  const by = share * (box.right - box.left);
  return { ...label, at: { ...at, x: at.x + by }, box: { ...box, left: box.left + by, right: box.right + by } };
}

/** Where a name finds no room, it moves sideways above or below its city, by these shares of its width. */
const slides = [0.3, 0.4];

/** Between two names, or a name and a crane: closer together they read as one. */
const leastGap = 0.8;

/** Big cities choose first. A name that fits nowhere stands above its city. */
export function placeLabels(cities: readonly MarkedCity[]): Map<City, Label> {
  const taken = cities.map(({ city }) => groundOf(city));
  const labels = new Map<City, Label>();
  const bySize = [...cities].sort((a, b) => cityRadius[b.city.size] - cityRadius[a.city.size]);
  for (const marked of bySize) {
    const places = labelPlaces(marked);
    const isFree = ({ box }: Label) => !taken.some((other) => overlap(box, other));
    const isClear = ({ box }: Label) =>
      ![...labels.values()].some((other) => overlap(widened(box, leastGap), other.box));
    const aside = slides.flatMap((share) =>
      places.slice(0, 2).flatMap((place) => [slid(place, share), slid(place, -share)]),
    );
    const nearby = [...places, ...aside];
    const label = nearby.find((place) => isFree(place) && isClear(place)) ?? places.find(isFree) ?? places[0];
    taken.push(label.box);
    labels.set(marked.city, label);
  }
  return labels;
}

/** Width of the crane with its number. */
const craneRoom = 6;

/** Where the crane with the number of building sites may stand, the best place first: below, right, left and above. */
function cranePlaces({ city, plots }: MarkedCity): [Point, ...Point[]] {
  const { x, y } = mapPlace(city);
  const r = cityRadius[city.size];
  const aside = r + 0.6 + craneRoom / 2;
  return [
    { x, y: y + r + 3.6 },
    { x: x + aside + (plots > 0 ? badgeRoom - 1.4 : 0), y: y + 1 },
    { x: x - aside, y: y + 1 },
    { x, y: y - r - 1.6 },
  ];
}

const craneBox = ({ x, y }: Point): Box => ({
  left: x - craneRoom / 2,
  top: y - 2.3,
  right: x + craneRoom / 2,
  bottom: y + 0.4,
});

/** Cranes keep away from names, cities and each other. */
export function placeCranes(cities: readonly MarkedCity[], labels: ReadonlyMap<City, Label>): Map<City, Point> {
  const names = [...labels.values()].map(({ box }) => widened(box, leastGap));
  const cranes = new Map<City, Point>();
  for (const marked of cities.filter(({ sites }) => sites > 0)) {
    const others = cities.filter(({ city }) => city !== marked.city).map(({ city }) => groundOf(city));
    const taken = [...names, ...others, ...[...cranes.values()].map(craneBox)];
    const places = cranePlaces(marked);
    const free = places.find((place) => !taken.some((other) => overlap(craneBox(place), other)));
    cranes.set(marked.city, free ?? places[0]);
  }
  return cranes;
}

function describe({ city, name, plots }: MarkedCity): string {
  const place = city.isle ? translate('{0}, {1}', [name, translate(city.isle)]) : name;
  return plots > 0
    ? translate('{0}, {1} в продаже', [place, plural(plots, 'участок', 'участка', 'участков')])
    : translate('{0}, участков в продаже нет', [place]);
}

function marker(marked: MarkedCity, { at, anchor }: Label, crane: Point | undefined, isCurrent: boolean): Markup {
  const { city, name, plots, sites } = marked;
  const { x, y } = mapPlace(city);
  const r = cityRadius[city.size];
  const color = !isCurrent && html`style="fill: ${styleDotColours[city.style]}"`;
  return html`<g class="cm${isCurrent && ' on'}" data-city="${city.id}" tabindex="0" role="button"
      aria-pressed="${String(isCurrent)}" aria-label="${describe(marked)}"
    ><circle class="hit" cx="${x}" cy="${y}" r="${r + 2.4}" /><circle class="ring" cx="${x}" cy="${y}" r="${r + 1.1}"
    /><circle class="dot" cx="${x}" cy="${y}" r="${Math.max(0.7, 0.28 * r)}" ${color}
    /><text x="${decimal(at.x)}" y="${decimal(at.y)}" ${anchor !== 'middle' && html`style="text-anchor: ${anchor}"`}
      >${name}</text
    >${
      plots > 0 &&
      html`<circle class="badge" cx="${x + r + 0.8}" cy="${y + 0.2 * r}" r="1.7"
      /><text class="n" x="${x + r + 0.8}" y="${y + 0.2 * r + 0.9}">${plots}</text>`
    }${crane && html`<text class="riv" x="${decimal(crane.x)}" y="${decimal(crane.y)}">🏗 ${sites}</text>`}</g>`;
}

/** Every city with its name, its plots for sale and its rivals' building sites. */
export function cityMarkers(world: World, currentCity: string): Markup[] {
  const forSale = listedPlots(world);
  const sites = world.rivals.map(({ active }) => active).filter(isUnderConstruction);
  const cities = cityTable.map((city) => ({
    city,
    name: cityName(city.id),
    plots: forSale.filter((plot) => plot.city === city.id).length,
    sites: sites.filter(({ plot }) => plot?.city === city.id).length,
  }));
  const labels = placeLabels(cities);
  const cranes = placeCranes(cities, labels);
  return cities.map((marked) => {
    const { city } = marked;
    return marker(marked, labels.get(city) as Label, cranes.get(city), city.id === currentCity);
  });
}
