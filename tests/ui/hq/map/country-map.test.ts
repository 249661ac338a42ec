/*
 * Checks the map of the country: its terrain, the markers of its cities, the places of names and
 * cranes, and the choice of a city. Most of it runs without a page, on the SVG text from drawMap
 * or on the boxes that placeLabels and placeCranes calculate. The last test puts the same text
 * into a browser and wires it there. drawMap writes to the session that all tests here share, so
 * it is reset after each one.
 */
import { afterEach, expect, test } from 'vitest';
import { chooseLanguage, inLanguage } from '../../../../src/i18n/language.ts';
import { session } from '../../../../src/ui/common/session.ts';
import { type MarkedCity, placeCranes, placeLabels } from '../../../../src/ui/hq/map/city-markers.ts';
import { countryMapSvg } from '../../../../src/ui/hq/map/country-map.ts';
import { countryTerrain } from '../../../../src/ui/hq/map/country-terrain.ts';
import { listedPlots } from '../../../../src/world/economy/plots-for-sale.ts';
import { newCareer } from '../../../../src/world/new-career.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { cityName, cityTable } from '../../../../src/world/tables/cities.ts';
import { inBrowser } from '../../../page/browser.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';

const browser = inBrowser();
/**
 * The width of a name depends on the language, so both layout tests go through this list.
 */
const languages = ['ru', 'en', 'zh', 'de', 'ja'] as const;

afterEach(() => {
  session.career = undefined;
  session.headquarters.currentCity = 'novo';
  chooseLanguage('en');
});

/** The map of a career, as landscape and markers by city. */
function drawMap(career: World, currentCity = 'novo') {
  session.career = career;
  session.headquarters.currentCity = currentCity;
  // The separator opens each marker and is lost in the split. The first piece is the landscape,
  // and every other piece begins with the rest of its class, such as ' on"' for the chosen city.
  const [landscape = '', ...markers] = countryMapSvg().text.split('<g class="cm');
  // Markers are matched to cities by position, which holds as long as the map draws them in the
  // order of cityTable.
  return { landscape, markers: new Map(cityTable.map(({ id }, i) => [id as string, markers[i] ?? ''])) };
}

/**
 * A function and not a constant, because a test below changes the world it gets.
 */
const career = () => inLanguage('en', () => newCareer('Juniper Homes', 7));

test('a seed means one country, down to the last draw', () => {
  const { mountains, dunes, fields, trees, lakes, roads } = countryTerrain(7);
  // One decimal is enough to notice another country.
  const rounded = (values: number[]) => values.map((value) => value.toFixed(1)).join(' ');
  expect(lakes.map(({ x, y, rx, ry, turn }) => rounded([x, y, rx, ry, turn]))).toEqual([
    '25.3 52.2 1.5 0.7 21.3',
    '64.8 61.6 1.7 1.2 -13.8',
    '28.2 48.1 1.5 1.1 24.3',
  ]);
  expect([mountains, dunes, fields, trees, roads].map(({ length }) => length)).toEqual([34, 14, 164, 164, 25]);
  const bend = roads.at(-1)?.bend;
  expect(rounded([bend?.x ?? 0, bend?.y ?? 0])).toBe('50.6 85.0');
});

test('no country has more than three lakes', () => {
  const counts = Array.from({ length: 100 }, (_, seed) => countryTerrain(seed).lakes.length);
  // The list must match exactly, so among the seeds 0 to 99 both two and three lakes have to
  // occur, and nothing else.
  expect([...new Set(counts)].sort()).toEqual([2, 3]);
});

test('plots, rivals and the chosen city change nothing but the markers', () => {
  const world = career();
  // Drawn before the world is changed in place. The result is text, so the later changes can't
  // reach it.
  const before = drawMap(world);
  const [rival] = world.rivals;
  if (!rival) throw new Error('A career begins with rivals.');
  rival.active = sampleHouse({ id: rival.id, plot: { city: 'prim' } });
  world.player.active = sampleHouse({ plot: { city: 'prim' } });
  for (const plot of listedPlots(world)) if (plot.city === 'fjord') plot.listed = false;

  const after = drawMap(world, 'sahra');
  expect(after.landscape).toBe(before.landscape);
  const changed = cityTable.filter(({ id }) => after.markers.get(id) !== before.markers.get(id)).map(({ id }) => id);
  // In the order of cityTable: novo is no longer chosen, prim has the building sites, fjord has
  // lost its plots, and sahra is chosen now.
  expect(changed).toEqual(['novo', 'prim', 'fjord', 'sahra']);
  // Two houses are being built in prim, the rival's and the player's, but the badge counts one.
  expect(after.markers.get('prim')).toContain('🏗 1');
  expect(after.markers.get('fjord')).not.toContain('badge');
  expect(after.markers.get('fjord')).toContain('aria-label="Fjordholm, no plots for sale"');
  expect(after.markers.get('sahra')).toMatch(/^ on"/);
  expect(after.markers.get('thal')).toMatch(/aria-label="Thalassa, Myrtonia Island, \d+ plots? for sale"/);
});

test('in every language the names of the cities keep apart', () => {
  const gap = 0.8;
  for (const language of languages) {
    inLanguage(language, () => {
      const cities = cityTable.map((city) => ({ city, name: cityName(city.id), plots: 3, sites: 0 }));
      const labels = placeLabels(cities);
      // Each city is compared with those after it, so a pair is looked at once and no name meets
      // itself.
      const touching = cities.flatMap((one, i) =>
        cities.slice(i + 1).flatMap((other) => {
          const [a, b] = [labels.get(one.city)?.box, labels.get(other.city)?.box];
          if (!a || !b) throw new Error('A city has no name.');
          const width = Math.min(a.right, b.right) - Math.max(a.left, b.left);
          const height = Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top);
          // A negative width or height is the distance between the boxes. Being 0.8 apart in one
          // direction is enough: a width of 5 and a height of -1 pass, while a height of -0.5 is
          // reported.
          return Math.min(width, height) > -gap ? [`${one.name} and ${other.name}`] : [];
        }),
      );
      expect(touching, language).toEqual([]);
    });
  }
});

test('a name takes the first free place, and stands above its city when there is none', () => {
  const [template] = cityTable;
  if (!template) throw new Error('There are no cities.');
  // Takes hundredths of the map. Every call makes a new city object, and labels are looked up by
  // that object, so cities sharing the template's id don't get mixed up.
  const place = (x: number, y: number, name = 'Middle', plots = 0): MarkedCity => ({
    city: { ...template, size: 'small', x: x / 100, y: y / 100 },
    name,
    plots,
    sites: 0,
  });
  const sideOf = (middle: MarkedCity, ...others: MarkedCity[]) =>
    placeLabels([middle, ...others]).get(middle.city)?.side;
  // Neighbours of a city at 50, 50: five units above and below it, ten to its left and right. Each
  // of them blocks one side.
  const [north, south, west, east] = [place(50, 45, ''), place(50, 55, ''), place(40, 50, ''), place(60, 50, '')];
  expect(sideOf(place(50, 50))).toBe('above');
  expect(sideOf(place(50, 50), north)).toBe('below');
  expect(sideOf(place(50, 50), north, south)).toBe('left');
  expect(sideOf(place(50, 50), north, south, west)).toBe('right');
  // With all four sides taken, the name returns to the first choice and accepts the overlap.
  expect(sideOf(place(50, 50), north, south, west, east)).toBe('above');

  // The number of plots stands between a city and the name to its right.
  const [bare, busy] = [0, 4].map((plots) => {
    // Three neighbours leave just the right side free, so both names stand there and differ by the
    // room for the number.
    const middle = place(50, 50, 'Middle', plots);
    return placeLabels([middle, north, south, west]).get(middle.city)?.at.x ?? 0;
  });
  expect((busy ?? 0) - (bare ?? 0)).toBeCloseTo(4.6);
});

test('where rivals build in every city, no crane stands on a name', () => {
  for (const language of languages) {
    inLanguage(language, () => {
      const cities = cityTable.map((city) => ({ city, name: cityName(city.id), plots: 3, sites: 1 }));
      const labels = placeLabels(cities);
      const covered = [...placeCranes(cities, labels)].flatMap(([city, { x, y }]) =>
        cities.flatMap(({ city: other, name }) => {
          // The crane's own city is among these too, so it must not cover its own name either.
          const box = labels.get(other)?.box;
          // A crane takes three units to each side and two upwards from its foot, as y grows
          // downwards. At 50, 50 it covers 47 to 53 across and 48 to 50 down. Edges that merely
          // touch don't count.
          const isOn = box && x + 3 > box.left && x - 3 < box.right && y > box.top && y - 2 < box.bottom;
          return isOn ? [`${cityName(city.id)} on ${name}`] : [];
        }),
      );
      expect(covered, language).toEqual([]);
    });
  }
});

test('pointer and keyboard choose a city, and the page stays where it is', async () => {
  const page = await browser.open({ isStarted: false, height: 300 });
  const { landscape, markers } = drawMap(career());
  // Joining with the same separator gives back the text that drawMap took apart.
  const svg = [landscape, ...markers.values()].join('<g class="cm');
  const tab = await page.load<typeof import('../../../../src/ui/hq/map/tab.ts')>('src/ui/hq/map/tab.ts');
  const state = await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts');
  await tab.evaluate(({ wireCityMarkers }, text) => {
    document.body.innerHTML = text;
    // The callback does nothing, so the markers are not redrawn and the choice is read from the
    // session alone.
    wireCityMarkers(document, () => {});
  }, svg);
  // This is the session of the page, another instance than the one imported above.
  const chosen = () => state.evaluate(({ session }) => session.headquarters.currentCity);

  await page.locator('[data-city="kamen"] .dot').click();
  expect(await chosen()).toBe('kamen');
  await page.locator('[data-city="prim"]').press('Enter');
  expect(await chosen()).toBe('prim');
  const sakura = page.locator('[data-city="sakura"]');
  await sakura.focus();
  // Focus may have scrolled the low window. From the top, any scrolling found afterwards comes
  // from the space bar, which moves a page unless the handler prevents it.
  await page.evaluate(() => scrollTo(0, 0));
  await sakura.press('Space');
  expect(await chosen()).toBe('sakura');
  expect(await page.evaluate(() => scrollY)).toBe(0);
});
