import type { JSHandle } from 'playwright-core';
import { expect, test } from 'vitest';
import type { DrawItem } from '../../../../src/render/city/kit/draw-list.ts';
import { inBrowser } from '../../../page/browser.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { type Film, openFilm } from './film.ts';

const browser = inBrowser();

/** A film in which houses are coloured boards, with a note of whatever was painted. */
async function openSites() {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'kamen', { building: true });
  const shapes = await page.load<typeof import('../../../../src/render/city/kit/shapes.ts')>(
    'src/render/city/kit/shapes.ts',
  );
  const projection = await page.load<typeof import('../../../../src/render/city/kit/projection.ts')>(
    'src/render/city/kit/projection.ts',
  );
  const sites = await page.evaluateHandle(
    ({ film, shapes, projection, house }) => {
      const { map, state } = film;
      const { scene } = map;
      const painted: string[] = [];
      map.picture.surroundings.paintProject = (_, plot, project) => {
        const place = 2.68 * plot.x + 0.5;
        const foot = projection.isoPoint(scene, place, 2.68 * plot.y + 0.5);
        const board = (name: string, dx: number, color: string): DrawItem => ({
          d: place,
          f: () => {
            painted.push(`${name} ${plot.id}`);
            shapes.fillRect(scene, foot.x + dx, foot.y - 12, 10, 10, color);
          },
        });
        const { progress = 0 } = project as { progress?: number };
        const color = 'floors' in project ? '#00ff00' : `#ff00${progress < 0.5 ? '00' : 'ff'}`;
        scene.drawList.push({ ...board('storeys', -10, color), still: color }, board('crane', 0, color));
        return { x: foot.x, y: foot.y - 60 };
      };
      const plotOf = (id: number) => state.map[id] as (typeof state.map)[number];
      /** Colours of the storeys and of what moves beside them. */
      const look = (id: number) => {
        const { x, y } = projection.isoPoint(scene, 2.68 * plotOf(id).x + 0.5, 2.68 * plotOf(id).y + 0.5);
        const [a, , , d, e, f] = scene.viewTransform as [number, 0, 0, number, number, number];
        return [-5, 5].map((dx) => {
          const [red, green, blue] = scene.mainCtx.getImageData((x + dx) * a + e, (y - 7) * d + f, 1, 1).data;
          return [red, green, blue].map((value) => ((value as number) > 200 ? 1 : 0)).join('');
        });
      };
      const build = (id: number) => {
        const dev = { ...structuredClone(house), plot: plotOf(id), progress: 0.2, done: false };
        state.devs.push(dev);
        return dev;
      };
      return { painted, plotOf, look, build };
    },
    { film, shapes, projection, house: sampleHouse() },
  );
  return { page, film, sites };
}

type Sites = Awaited<ReturnType<typeof openSites>>['sites'] extends JSHandle<infer S> ? S : never;
type Both = { film: Film; sites: Sites };

test('a house grows in the next frame, and its storeys are painted once a month', async () => {
  const { page, film, sites } = await openSites();
  const seen = await page.evaluate(
    ({ film: { run, finish, map }, sites: { painted, look, build } }: Both) => {
      finish();
      const { sceneKey } = map.picture.near ?? {};
      const dev = build(5);
      const count = () => {
        painted.length = 0;
        run(10);
        return ['storeys', 'crane'].map((name) => painted.filter((one) => one.startsWith(name)).length);
      };
      run(1);
      const young = look(5);
      const first = count();
      dev.progress = 0.7;
      run(1);
      const grown = look(5);
      const second = count();
      return { young, first, grown, second, isSameCity: map.picture.near?.sceneKey === sceneKey };
    },
    { film, sites },
  );
  expect(seen).toEqual({
    young: ['100', '100'],
    // Once more for the picture that is kept.
    first: [1, 10],
    grown: ['101', '101'],
    second: [1, 10],
    isSameCity: true,
  });
});

test('a planned house shows at once and changes nothing else, also while the map is dragged', async () => {
  const { page, film, sites } = await openSites();
  const seen = await page.evaluate(
    ({ film: { run, finish, map, state, camera }, sites: { plotOf, look } }: Both) => {
      finish();
      const { near } = map.picture;
      camera.pointers.set(1, { x: 0, y: 0 });
      state.preview = { plot: plotOf(6), floors: 9, cls: 'comfort', phaseN: 1 };
      run(1);
      const planned = look(6);
      const label = map.scene.plotAnchors.get(6)?.y;
      state.preview = undefined;
      run(1);
      const isLabelLower = (map.scene.plotAnchors.get(6)?.y ?? 0) > (label ?? 0);
      return { planned, gone: look(6), isLabelLower, isSameCity: map.picture.near === near };
    },
    { film, sites },
  );
  expect(seen).toEqual({ planned: ['010', '010'], gone: ['000', '000'], isLabelLower: true, isSameCity: true });
});

test('a house that was just finished never leaves its plot', async () => {
  const { page, film, sites } = await openSites();
  const seen = await page.evaluate(
    ({ film: { run, finish, map }, sites: { painted, look, build } }: Both) => {
      const dev = build(5);
      finish();
      dev.done = true;
      const looks = new Set<string>();
      do {
        run(1);
        looks.add(look(5).join());
      } while (!map.picture.near?.houses.has(5));
      run(1);
      looks.add(look(5).join());
      while (!map.picture.far?.isWhole) run(1);
      painted.length = 0;
      run(3);
      return { looks: [...looks], painted };
    },
    { film, sites },
  );
  expect(seen).toEqual({ looks: ['100,100'], painted: [] });
});

test('plots outside the canvas cost nothing', async () => {
  const { page, film, sites } = await openSites();
  const seen = await page.evaluate(
    ({ film: { finish, run, state }, sites: { painted, plotOf, build } }: Both) => {
      for (const { id } of state.map) build(id);
      Object.assign(state, { focus: plotOf(0), zoom: 4 });
      finish();
      run(3);
      painted.length = 0;
      run(1);
      return painted;
    },
    { film, sites },
  );
  expect(seen).toContain('crane 0');
  for (const id of [2, 3, 7, 8, 11]) expect(seen).not.toContain(`crane ${id}`);
});

test('ground under a site lies under whatever the city has on the plot', async () => {
  const { page, film, sites } = await openSites();
  const seen = await page.evaluate(
    ({ film: { finish, run, map, state }, sites: { plotOf, build } }: Both) => {
      plotOf(5).loc = 'industry';
      Object.assign(state, { focus: plotOf(5), zoom: 3 });
      build(5);
      const { scene, picture } = map;
      picture.surroundings.paintProject = (_, plot) => {
        scene.ctx.fillStyle = '#ff00ff';
        scene.ctx.fillRect(-9999, -9999, 99999, 99999);
        return { x: -9999, y: plot.id };
      };
      finish();
      run(3);
      const [a, , , d, e, f] = scene.viewTransform as [number, 0, 0, number, number, number];
      // On the near side of the shed, four pixels above its foot; and on open ground before it.
      return [414, 435].map((y) => {
        const [red, green, blue] = scene.mainCtx.getImageData(352 * a + e, y * d + f, 1, 1).data;
        return [red, green, blue].join() === '255,0,255';
      });
    },
    { film, sites },
  );
  expect(seen).toEqual([false, true]);
});

test('a house across the street hides part of the site behind it', async () => {
  const { page, film, sites } = await openSites();
  const seen = await page.evaluate(
    ({ film: { finish, run, map, state }, sites: { plotOf, build } }: Both) => {
      Object.assign(state, { focus: plotOf(2), zoom: 1.6 });
      build(2);
      const { scene, picture } = map;
      picture.surroundings.paintProject = (_, plot) => {
        const f = () => {
          scene.ctx.fillStyle = '#ff00ff';
          scene.ctx.fillRect(561, 330, 96, 129);
        };
        scene.drawList.push({ d: 0, f });
        return { x: -9999, y: plot.id };
      };
      finish();
      run(9);
      const [a, , , d, e, f] = scene.viewTransform as [number, 0, 0, number, number, number];
      // On the plot, and on the right wall of the house to the left before it.
      return [609, 570].map((x) => {
        const [red, green, blue] = scene.mainCtx.getImageData(x * a + e, 440 * d + f, 1, 1).data;
        return [red, green, blue].join() === '255,0,255';
      });
    },
    { film, sites },
  );
  expect(seen).toEqual([true, false]);
});
