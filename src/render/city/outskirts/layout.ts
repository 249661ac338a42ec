/*
 * Lays out the land around a city as plain data, which other code draws. layOutCountry starts from
 * an empty Country and hands it to one step after another; the steps add to its lists in place. An
 * island gets only islets. Places and sizes come from countryRandom with fixed salts, so changing
 * a salt or the order of tries changes the land of existing maps. Later steps read what earlier
 * ones left: villages stand along the highways, farmsteads avoid villages, and most things ask
 * isFree before they take a place.
 */
import { cycle } from '../../../base/lookup.ts';
import { clamp01, lerp } from '../../../base/numbers.ts';
import { weightedPick } from '../../../base/random.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { type Country, countryRandom, type Highway, type Hill, onAxis, type VillageHouse } from './country.ts';
import { layOutFields } from './fields.ts';
import { bandPoint, highwayWidth, isFree, nearCity } from './free-ground.ts';
import { layOutGround } from './ground.ts';
import { buildHorizonLayers } from './horizon/shapes.ts';
import { cityAcross, cityAlong, outOfSight, runOf } from './reach.ts';
import { terrainStyleOf } from './terrain-styles.ts';

const trainColors = ['#c0392b', '#3d6fd1', '#2f8f6a', '#e0a84a'] as const;

/** -1: the highway leaves the city towards the far side. */
const sideOf = ({ cx, cy }: Country, { ax, a0 }: Highway) => (a0 < (ax === 'x' ? cy : cx) - 1 ? -1 : 1);

/** Half of a street that goes on beyond the city, from the last quarter step inside its edge. */
function layOutHighway(country: Country, ax: 'x' | 'y', v: number, side: -1 | 1) {
  // A highway with ax 'x' keeps x at v and runs along y, so its middle is the city's cy.
  const centre = ax === 'x' ? country.cy : country.cx;
  const [from] = runOf(country, ax);
  const to = cityAlong(country, ax)[1] + outOfSight;
  const isInside = (along: number) => nearCity(country, ...onAxis(ax, v, along), -0.1);
  let [a0, a1] = side < 0 ? [from, centre] : [centre, to];
  if (side < 0) {
    // The walk starts in the middle and stops at the first quarter step outside, then goes one
    // back, so the road still overlaps the city and leaves no gap. If the inside ended at 3.1, a
    // walk down through whole quarters would stop at 3 and return to 3.25. The other end of the
    // road limits the walk.
    while (a1 > a0 && isInside(a1)) a1 -= 0.25;
    a1 += 0.25;
  } else {
    while (a0 < a1 && isInside(a0)) a0 += 0.25;
    a0 -= 0.25;
  }
  // The place in this list matters: buildVillages uses it as a salt, and its limit favours earlier
  // highways.
  country.highways.push({ ax, v, a0, a1 });
}

function layOutHighways(country: Country) {
  const { streetLinesX, streetLinesY } = country.scene;
  const chance = (salt: number) => countryRandom(country, salt);
  // Picks from the middle part of the list: with ten lines, one of the indices 3 to 6.
  const middle = (lines: readonly number[], salt: number) => Math.floor(lines.length * (0.3 + 0.4 * chance(salt)));
  const [ix, iy] = [middle(streetLinesX, 400), middle(streetLinesY, 401)];
  // Both halves lie on the same street, so the road seems to pass through the city.
  for (const side of [-1, 1] as const) layOutHighway(country, 'x', cycle(streetLinesX, ix), side);
  for (const side of [-1, 1] as const) layOutHighway(country, 'y', cycle(streetLinesY, iy), side);

  // One more, on a street some way off.
  const [ax, lines, i] = chance(402) < 0.5 ? (['x', streetLinesX, ix] as const) : (['y', streetLinesY, iy] as const);
  // With ten lines this is three to seven places further on, so it is another street.
  const other = i + 3 + Math.floor(chance(403) * Math.max(1, lines.length - 5));
  // One draw serves twice: its half chose the axis, and the rest within that half chooses the
  // side. A draw of 0.6 means 'y', and its rest of 0.1 means -1.
  layOutHighway(country, ax, cycle(lines, other), chance(402) % 0.5 < 0.25 ? -1 : 1);
}

function layOutRiver(country: Country) {
  const chance = (salt: number) => countryRandom(country, salt);
  const ax = chance(404) < 0.5 ? 'x' : 'y';
  const side = chance(405) < 0.5 ? -1 : 1;
  const [low, high] = cityAcross(country, ax);
  // The bends swing by 2.3 at most (1.5 + 0.6 + 0.2), so the middle of the river keeps at least
  // 2.1 away from the city's edge.
  const offset = 4.4 + 2 * chance(406);
  const base = side < 0 ? low - offset : high + offset;
  const ph = 7 * chance(407);
  const w = 0.72 + 0.32 * chance(408);
  const [source] = runOf(country, ax);
  country.river = {
    ax,
    w,
    ph,
    // Three waves of unlike length keep the bends from looking regular. The function is pure, so
    // whoever asks for the same t finds the same river.
    at: (t) =>
      base +
      side * (1.5 * Math.sin(0.27 * t + ph) + 0.6 * Math.sin(0.71 * t + 2 * ph) + 0.2 * Math.sin(1.7 * t + 3 * ph)),
    // It comes out of the mountains as a brook.
    wd: (t) => w * (0.82 + 0.3 * Math.sin(0.43 * t + 3 * ph)) * lerp(0.4, 1, clamp01((t - source) / 6)),
  };
  // The railway passes on the other side of the city, and outside the road around it.
  const away = country.scene.ringRoad ? 2.3 : 1.6;
  // About one country in five has no railway; the field then stays null and readers must allow for
  // that.
  if (chance(409) < 0.8) {
    country.railway = { ax, v: side < 0 ? high + away : low - away, col: cycle(trainColors, country.scene.citySeed) };
  }
}

function raiseHills(country: Country) {
  const { minX, minY, maxX, maxY } = country.scene.cityBounds;
  const chance = (salt: number) => countryRandom(country, salt);
  // The limit on tries ends the search where little ground is free, so there may be fewer than
  // five hills.
  for (let i = 0; i < 40 && country.hills.length < 5; i++) {
    const { x, y } = bandPoint(country, 500 + 3 * i, 5, 9.5);
    // In front of both side corners it would hide the city.
    if (x + y > minX + maxY - 2 && x + y > maxX + minY - 2) continue;
    const r = 1.5 + 1.5 * chance(520 + i);
    if (!isFree(country, x, y, 0.8 * r)) continue;
    // Wide hills are higher: r = 2 with a middling draw gives 22 + 11 + 10 = 43.
    country.hills.push({ x, y, r, h: 22 + 22 * chance(540 + i) + 5 * r, s: i, kind: 'hill' });
  }
}

function raiseTerraces(country: Country) {
  const { hills, style } = country;
  const chance = (salt: number) => countryRandom(country, salt);
  // Terraces share the list with the hills, so the goal counts those already there: four hills and
  // three terraces make seven.
  const enough = hills.length + (style.terr ?? 0);
  for (let i = 0; i < 40 && hills.length < enough; i++) {
    const { x, y } = bandPoint(country, 560 + 3 * i, 2.6, 8);
    const r = 1.3 + 0.9 * chance(580 + i);
    if (!isFree(country, x, y, r + 0.3)) continue;
    // Adding 50 keeps these numbers apart from those of the hills, which stay below 40.
    hills.push({ x, y, r, h: 0, n: 5 + Math.floor(3 * chance(590 + i)), s: i + 50, kind: 'terr' });
  }
}

/** The rearmost hill bears the landmark of the region, all others a pattern. */
function dressHills({ hills, style }: Country) {
  const plain = hills.filter(({ kind }) => kind === 'hill');
  // The smallest x + y is farthest from the viewer. Sorting a copy leaves `plain` in its order, on
  // which the pattern of each hill depends.
  const [first] = plain.toSorted((a, b) => a.x + a.y - (b.x + b.y));
  if (first && style.mark) first.mark = style.mark;

  // The order decides: a rolling region gets rows even if it also has walls or is a desert.
  const decoOf = (i: number): Hill['deco'] => {
    if (style.hz === 'rolling') return 'rows';
    if (style.walls) return 'walls';
    if (style.desert) return 'desert';
    return i % 3 === 2 ? 'meadow' : 'forest';
  };
  plain.forEach((hill, i) => {
    if (!hill.mark) hill.deco = decoOf(i);
  });
}

function fillLakes(country: Country) {
  const { lakes, style } = country;
  const chance = (salt: number) => countryRandom(country, salt);
  // Three is only the default; a style that says 0 gets no lakes.
  for (let i = 0; i < 50 && lakes.length < (style.lakes ?? 3); i++) {
    const { x, y } = bandPoint(country, 600 + 3 * i, 2.4, 9);
    const rx = 0.8 + 1.4 * chance(620 + i);
    const ry = rx * (0.6 + 0.5 * chance(640 + i));
    // The larger radius counts, with room for the shore: radii of 2 and 1.5 need 2.9.
    if (!isFree(country, x, y, 1.25 * Math.max(rx, ry) + 0.4)) continue;
    const isle = rx > 1.6 && chance(670 + i) < 0.6;
    lakes.push({ x, y, rx, ry, s: i, ph: 7 * chance(650 + i), pier: chance(660 + i) < 0.7, isle });
  }
}

/** Two rows of houses on one side of a highway, not far from the city. */
function buildVillages(country: Country) {
  const { highways, villages } = country;
  const chance = (salt: number) => countryRandom(country, salt);
  highways.forEach((highway, j) => {
    // A village needs a highway that passes the draw, and there are three at most.
    if (villages.length >= 3 || chance(700 + j) < 0.3) return;
    const { ax, v, a0, a1 } = highway;
    const side = sideOf(country, highway);
    const start = 2.6 + 3.5 * chance(710 + j);
    const roadside = chance(720 + j) < 0.5 ? -1 : 1;
    const count = 6 + Math.floor(6 * chance(730 + j));
    const village: VillageHouse[] = [];
    for (let k = 0; k < count; k++) {
      // Counted outwards from the end at the city, which is a1 on the far side and a0 on the
      // other. Houses come in pairs: k = 4 and k = 5 share the third place, the odd one in the
      // back row.
      const along = (side < 0 ? a1 : a0) + side * (start + 0.72 * Math.floor(k / 2));
      const across = v + roadside * (highwayWidth / 2 + 0.45 + 0.72 * (k % 2));
      const [x, y] = onAxis(ax, across, along);
      // At most eleven houses belong to a highway, so steps of 20 keep their numbers distinct.
      if (isFree(country, x, y, 0.3)) village.push({ x, y, s: 20 * j + k, ax });
    }
    // One or two houses left over from crowded ground do not make a village.
    if (village.length > 2) villages.push(village);
  });
}

function buildFarmsteads(country: Country) {
  const { farmsteads, villages } = country;
  const houses = villages.flat();
  for (let i = 0; i < 30 && farmsteads.length < 2; i++) {
    const { x, y } = bandPoint(country, 800 + 3 * i, 3, 8);
    const hasNeighbours = houses.some((house) => Math.hypot(house.x - x, house.y - y) < 2);
    if (isFree(country, x, y, 0.9) && !hasNeighbours) farmsteads.push({ x, y, s: i });
  }
}

function raisePylons(country: Country) {
  const { minX, minY, maxX, maxY } = country.scene.cityBounds;
  // A corner of the city and a direction leading away from it, about one unit long, which puts the
  // pylons some 2.4 apart.
  const lines = [
    [maxX + 1, minY - 1, 0.8, -0.6],
    [minX - 1, maxY + 1, -0.6, 0.8],
    [maxX + 1, maxY + 1, 0.7, 0.7],
    [minX - 1, minY - 1, -0.7, -0.7],
  ] as const;
  const [x0, y0, dx, dy] = cycle(lines, Math.floor(4 * countryRandom(country, 900)));
  for (let k = 0; k < 9; k++) {
    const [x, y] = [x0 + dx * 2.4 * k, y0 + dy * 2.4 * k];
    // A pylon on taken ground is shifted, not dropped, so the list keeps nine in their order along
    // the line.
    country.pylons.push(isFree(country, x, y, 0.1) ? { x, y } : { x: x + 0.5, y: y - 0.5 });
  }
}

function plantLoneTrees(country: Country) {
  const { style, woodMix, loneTrees } = country;
  if (style.desert) return;
  const chance = (salt: number) => countryRandom(country, salt);
  for (let i = 0; i < 70; i++) {
    const { x, y } = bandPoint(country, 1500 + 3 * i, 9, 16);
    if (!isFree(country, x, y, 0.1)) continue;
    const species = weightedPick(woodMix, chance(1900 + i));
    loneTrees.push([x, y, 0.7 + 0.4 * chance(1700 + i), chance(1800 + i), species]);
  }
}

/** In the sea behind an island. */
function scatterIslets(country: Country) {
  const { cx, cy, scene, islets } = country;
  const { minX, minY, maxX, maxY } = scene.cityBounds;
  const chance = (salt: number) => countryRandom(country, salt);
  for (let i = 0; i < 3; i++) {
    // The three ranges of angle do not overlap: 1.05 to 1.25, 1.37 to 1.57 and 1.69 to 1.89 times
    // pi. All lie where the sine is negative, so the islets end up towards the low y.
    const angle = Math.PI * (1.05 + 0.32 * i + 0.2 * chance(1400 + i));
    const away = 7 + 4 * chance(1410 + i);
    const x = cx + Math.cos(angle) * ((maxX - minX) / 2 + away);
    const y = cy + Math.sin(angle) * ((maxY - minY) / 2 + away);
    islets.push({ x, y, r: 0.8 + 1.1 * chance(1420 + i), s: i });
  }
}

/** The land of this region, with nothing on it yet. */
export function bareCountry(scene: CityMapScene): Country {
  const { minX, minY, maxX, maxY } = scene.cityBounds;
  const style = terrainStyleOf(scene);
  return {
    scene,
    style,
    woodMix: style.wood ?? { oak: 0.6, spruce: 0.4 },
    countrysideOn: !scene.styleRow.island,
    cx: (minX + maxX) / 2,
    cy: (minY + maxY) / 2,
    highways: [],
    river: null,
    railway: null,
    hills: [],
    lakes: [],
    villages: [],
    farmsteads: [],
    pylons: [],
    woods: [],
    deserts: [],
    fields: [],
    belts: [],
    loneTrees: [],
    islets: [],
    horizon: [],
  };
}

/** Everything around a city, once for each map. Each step keeps clear of those before it. */
export function layOutCountry(scene: CityMapScene): Country {
  const country = bareCountry(scene);
  // The other lists stay empty and river and railway null, so code that reads an island's country
  // must cope with that.
  if (!country.countrysideOn) {
    scatterIslets(country);
    return country;
  }
  country.horizon = buildHorizonLayers(country);
  layOutHighways(country);
  layOutRiver(country);
  raiseHills(country);
  raiseTerraces(country);
  // Has to follow raiseHills, as it dresses the hills already in the list; terraces are passed
  // over by their kind.
  dressHills(country);
  fillLakes(country);
  buildVillages(country);
  buildFarmsteads(country);
  raisePylons(country);
  // The ground is laid out first, being the argument, and its result tells the fields where to go.
  layOutFields(country, layOutGround(country));
  plantLoneTrees(country);
  return country;
}
