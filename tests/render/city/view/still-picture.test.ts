/*
 * Runs the city map in a real browser and checks when its prepared pictures are painted, kept or
 * replaced. `near` is the sharp picture around the view, `far` the one that fills in where `near`
 * does not reach, and `job` the painting under way. The tests move the camera or change the state,
 * let frames pass with `run`, wait for the painting with `finish`, and then read pixels or the
 * keys of the picture. Setting `near` to null forces a new picture, and an entry in
 * `camera.pointers` stands for a finger that holds the map.
 */
import { expect, test } from 'vitest';
import type { CityId } from '../../../../src/world/tables/cities.ts';
import { inBrowser } from '../../../page/browser.ts';
import { openFilm } from './film.ts';

const browser = inBrowser();

test.each<CityId>(['kamen', 'thal', 'creek'])(
  'after any path of pans and zooms %s looks as if it were painted afresh',
  async (city) => {
    const page = await browser.open({ isStarted: false });
    const film = await openFilm(page, city);
    const faults = await page.evaluate(({ map, moves, camera, run, finish }) => {
      // A canvas that is read itself would be painted in another way from then on.
      const copy = new OffscreenCanvas(760, 616).getContext('2d', { willReadFrequently: true });
      const pixels = () => {
        if (!copy || !map.picture.near) throw new Error('no picture');
        copy.drawImage(map.picture.near.layer.canvas, 0, 0);
        return copy.getImageData(0, 0, 760, 616).data;
      };
      // Moves in eight steps with two frames after each, 260 becoming 8 × 32.5, so that the
      // picture has to follow along the way. The finger must be lifted at the end, as the map does
      // not come to rest while it is held.
      const drag = (dx: number, dy: number) => {
        camera.pointers.set(1, { x: 0, y: 0 });
        for (let i = 0; i < 8; i++) {
          moves.panBy(camera, dx / 8, dy / 8);
          run(2);
        }
        camera.pointers.clear();
      };
      // The order counts: a move starts from the camera and the picture that the one before has
      // left, so the drag happens close up and the way back begins far out.
      const path: [string, () => void][] = [
        ['closer', () => moves.zoomMapAt(camera, 2.4, 200, 300)],
        ['along', () => drag(260, -120)],
        ['far out', () => moves.zoomMapAt(camera, 0.25, 500, 100)],
        ['back', () => moves.resetUserView(camera)],
      ];
      run(2);
      return path.flatMap(([name, move]) => {
        move();
        finish();
        const travelled = pixels();
        // Without this the second picture would be the first one again, and the comparison would
        // prove nothing.
        map.picture.near = null;
        finish();
        const fresh = pixels();
        // The browser smooths edges a little differently when it paints a picture in several goes.
        const different = travelled.filter((value, i) => Math.abs(value - (fresh[i] as number)) > 32).length;
        // Counts single colour values, four to a pixel, so two pixels may differ entirely before a
        // step is reported.
        return different > 8 ? [`${name}: ${different} colour values`] : [];
      });
    }, film);
    expect(faults).toEqual([]);
  },
);

test('a fast hand uncovers the city, not bare ground', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'kamen');
  const colors = await page.evaluate(({ map, moves, camera, run, finish }) => {
    const { mainCtx } = map.scene;
    // Reads the four bytes of a pixel as one number, so the set counts distinct colours. Bare
    // ground gives very few, a painted city hundreds.
    const colorCount = (x: number, width: number) =>
      new Set(new Uint32Array(mainCtx.getImageData(x, 0, width, 464).data.buffer)).size;
    finish();
    // The far picture may be unfinished when the near one is done, and the drag below relies on
    // it.
    while (!map.picture.far?.isWhole) run(1);
    camera.pointers.set(1, { x: 0, y: 0 });
    // The near picture reaches an eighth of the canvas beyond its edge, 76 of 608. A leap of 500
    // within one frame goes far past that, so the columns up to 250 show what lies behind it.
    moves.panBy(camera, 500, 0);
    run(1);
    const dragged = colorCount(0, 250);
    camera.pointers.clear();
    finish();
    moves.zoomMapAt(camera, 0.5);
    run(5);
    // At half its size a near picture 760 wide covers 380 in the middle, about 114 to 494, which
    // leaves both outer strips of 60 to the far one.
    return [dragged, colorCount(0, 60), colorCount(548, 60)];
  }, film);
  for (const count of colors) expect(count).toBeGreaterThan(500);
});

test('a city rises out of bare land, and stays there when the canvas changes its size', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'kamen');
  const colors = await page.evaluate(({ map, run, finish }) => {
    const { mainCtx } = map.scene;
    const colorCount = () => new Set(new Uint32Array(mainCtx.getImageData(0, 0, 608, 464).data.buffer)).size;
    map.picture.near = null;
    run(1);
    const atFirst = colorCount();
    finish();
    // By then the haze is gone.
    run(5);
    const whole = colorCount();
    const { near } = map.picture;
    // Changing the size of a canvas wipes it, so the colours counted afterwards were all drawn in
    // the one frame that follows, from the picture that was there before.
    Object.assign(mainCtx.canvas, { width: 760, height: 580 });
    run(1);
    return { atFirst, whole, resized: colorCount(), isOldPicture: map.picture.near === near };
  }, film);
  expect(colors).toEqual({
    atFirst: 1,
    whole: expect.toSatisfy((count) => count > 500),
    resized: expect.toSatisfy((count) => count > 500),
    isOldPicture: true,
  });
});

test('a window that changes its size while the first picture grows gets one that fits', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'kamen');
  const sizes = await page.evaluate(({ map: { scene, picture }, run }) => {
    Object.assign(picture, { near: null });
    run(1);
    // The first frame has begun a picture for a width of 608. Now it is 684, so the finished one
    // should be 1.25 × 684 = 855 wide, not 760.
    scene.mainCtx.canvas.width += 76;
    while (!picture.near) run(1);
    // An eighth of the canvas on either side.
    return [picture.near.layer.canvas.width, 1.25 * scene.mainCtx.canvas.width];
  }, film);
  // A precision of −1 allows a difference below 5, enough for rounding but not for the old width.
  expect(sizes[0]).toBeCloseTo(sizes[1] as number, -1);
});

test('the first picture is finished as it was begun, and everything that has changed meanwhile follows', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'kamen');
  const seen = await page.evaluate(({ map: { picture }, state, moves, camera, run, finish }) => {
    // The season is the second part of the scene key, and the first number of the view is the
    // scale. Without a picture the scale is 0, so the one to compare with has to be read before
    // `near` is cleared.
    const painted = () => ({ season: picture.near?.sceneKey.split('|')[1], scale: picture.near?.view[0] ?? 0 });
    finish();
    const { scale } = painted();
    picture.near = null;
    run(1);
    state.season = 'winter';
    moves.zoomMapAt(camera, 2);
    // Stops at the very first picture, begun in summer at the old scale. `finish` then brings the
    // one with both changes.
    while (!picture.near) run(1);
    const first = painted();
    finish();
    return [first, painted()].map(({ season, scale: now }) => `${season} ×${(now / scale).toFixed(2)}`);
  }, film);
  expect(seen).toEqual(['summer ×1.00', 'winter ×2.00']);
});

test('while the map zooms a step it goes on with its picture, and has a sharp one soon after', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'kamen');
  const seen = await page.evaluate(({ map: { picture }, moves, camera, run, finish }) => {
    finish();
    const scale = () => picture.near?.view[0] ?? 0;
    const before = scale();
    moves.zoomMapAt(camera, 1.6);
    // Three frames are too few for the zoom to have settled, so no painting may have begun and the
    // old scale still holds.
    run(3);
    const isPainting = picture.job !== null;
    const during = scale() / before;
    run(60);
    return { isPainting, during, after: scale() / before };
  }, film);
  expect(seen).toEqual({ isPainting: false, during: 1, after: expect.closeTo(1.6) });
});

test('a new season is painted when the map has come to rest', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'kamen', { paused: false });
  const seasons = await page.evaluate(({ map, state, camera, run, finish }) => {
    const painted = () => map.picture.near?.sceneKey.split('|')[1];
    finish();
    camera.pointers.set(1, { x: 0, y: 0 });
    state.season = 'winter';
    // Forty frames would be time enough if the finger did not hold the map.
    run(40);
    const held = painted();
    camera.pointers.clear();
    finish();
    return [held, painted()];
  }, film);
  expect(seasons).toEqual(['summer', 'winter']);
});

test('the clock stands while the game is paused, and never leaps', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'kamen', { paused: false });
  const steps = await page.evaluate(({ map, state, moves, camera, run }) => {
    const { scene } = map;
    const elapsed = (frames: number) => {
      const before = scene.mapClock;
      run(frames);
      return Math.round(scene.mapClock - before);
    };
    // One frame beforehand, so that the first measured step is counted from a regular frame.
    run(1);
    const running = elapsed(3);
    // Makes the next frame look five seconds late. The clock then advances by 64 at the most,
    // against 60 in a regular frame (180 over three).
    map.lastFrameAt -= 5000;
    const afterGap = elapsed(1);
    state.paused = true;
    moves.zoomMapAt(camera, 2);
    // Read before any frame has run: the camera reaches its new scale during the frames that
    // follow, although the clock stands still.
    const { s } = scene.cameraView;
    const paused = elapsed(100);
    return { running, afterGap, paused, zoomed: Math.round((100 * scene.cameraView.s) / s) / 100 };
  }, film);
  expect(steps).toEqual({ running: 180, afterGap: 64, paused: 0, zoomed: 2 });
});
