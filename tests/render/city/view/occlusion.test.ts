import { expect, test } from 'vitest';
import { inBrowser } from '../../../page/browser.ts';
import { openFilm } from './film.ts';

const browser = inBrowser();

test('what passes behind a house is hidden by it, and hides nobody who passes before it', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'novo');
  const modules = {
    hiding: await page.load<typeof import('../../../../src/render/city/view/occlusion.ts')>(
      'src/render/city/view/occlusion.ts',
    ),
    picture: await page.load<typeof import('../../../../src/render/city/view/static-layer.ts')>(
      'src/render/city/view/static-layer.ts',
    ),
    shapes: await page.load<typeof import('../../../../src/render/city/kit/shapes.ts')>(
      'src/render/city/kit/shapes.ts',
    ),
  };
  const seen = await page.evaluate(
    ({ film, hiding, picture, shapes }) => {
      film.finish();
      const { scene, picture: still } = film.map;
      const [scale, , , , e, f] = scene.viewTransform ?? [1, 0, 0, 1, 0, 0];
      // The highest house near the middle of the picture.
      const house = still.occluders.items
        .flatMap(({ bb }) => (bb && Math.abs(bb[0] - 416) < 100 && Math.abs(bb[3] - 430) < 90 ? [bb] : []))
        .filter(([x0, , x1]) => x1 - x0 > 30)
        .sort((a, b) => b[3] - b[1] - (a[3] - a[1]))[0];
      if (!house) throw new Error('no house in sight');
      const [left, top, right, bottom, x0, y0, x1, y1] = house;
      const middle = { x: (left + right) / 2, y: (top + 2 * bottom) / 3 };

      /** A coloured board over the middle of the house that stands behind it or before it. */
      const board = (color: string, isBehind: boolean, size: number) => ({
        d: 0,
        fp: (isBehind ? [x0 - 0.2, y0 - 0.2, x0 - 0.1, y0 - 0.1] : [x1 + 0.1, y1 + 0.1, x1 + 0.2, y1 + 0.2]) as [
          number,
          number,
          number,
          number,
        ],
        f: () => shapes.fillRect(scene, middle.x - size, middle.y - size, 2 * size, 2 * size, color),
      });
      const colorAfter = (...boards: ReturnType<typeof board>[]) => {
        picture.drawStillPicture(still);
        hiding.drawDynamicLayer(still.occluders, boards);
        const [x, y] = [Math.round(scale * middle.x + e), Math.round(scale * middle.y + f)];
        return scene.mainCtx.getImageData(x, y, 1, 1).data.join();
      };
      return {
        house: colorAfter(),
        behind: colorAfter(board('#ff00ff', true, 6)),
        before: colorAfter(board('#ff00ff', false, 6)),
        both: colorAfter(board('#00ffff', true, 9), board('#ff00ff', false, 3)),
      };
    },
    { film, ...modules },
  );
  expect(seen.behind).toBe(seen.house);
  expect(seen.before).toBe('255,0,255,255');
  expect(seen.both).toBe('255,0,255,255');
});

test('where a fast hand has left the picture of the city, nobody walks over the roofs', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'novo');
  const seen = await page.evaluate(({ map: { scene, picture }, moves, camera, run, finish }) => {
    finish();
    const { mainCtx } = scene;
    const f = () => {
      mainCtx.save();
      mainCtx.resetTransform();
      mainCtx.fillStyle = '#ff00ff';
      mainCtx.fillRect(0, 0, 608, 464);
      mainCtx.restore();
    };
    picture.moving = [{ d: 1000, f }];
    camera.pointers.set(1, { x: 0, y: 0 });
    moves.panBy(camera, 500, 0);
    run(1);
    return [100, 500].map((x) => {
      const [red = 0, green = 0] = mainCtx.getImageData(x, 230, 1, 1).data;
      return red - green > 150;
    });
  }, film);
  expect(seen).toEqual([false, true]);
});
