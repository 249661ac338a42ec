/*
 * Checks the life of the city map in a real browser page: what state it reads, when it is kept or
 * replaced, and what happens without a canvas. A screen writes the toolbar first and mounts the
 * map after it, in that order, since the toolbar brings the canvas. The controller appears only
 * some frames later, so the tests step through animation frames and look at the canvas and the
 * controller between them.
 */
import { expect, test } from 'vitest';
import { type GamePage, inBrowser } from '../../page/browser.ts';
import { plainPlot, sampleHouse } from '../../sim/sample-house.ts';

const browser = inBrowser();

/**
 * The modules are loaded into the page and handed to evaluate as handles, so the code inside works
 * on the page's own session and controller.
 */
const loadMap = async (page: GamePage) => ({
  ui: await page.load<typeof import('../../../src/ui/common/city-map.ts')>('src/ui/common/city-map.ts'),
  toolbar: await page.load<typeof import('../../../src/ui/common/map-toolbar.ts')>('src/ui/common/map-toolbar.ts'),
  state: await page.load<typeof import('../../../src/ui/common/session.ts')>('src/ui/common/session.ts'),
  writing: await page.load<typeof import('../../../src/base/write.ts')>('src/base/write.ts'),
});

test('the map shows the round as it stands, and what the screen asks for', async () => {
  const page = await browser.open({ isStarted: false });
  const modules = await loadMap(page);
  const plot = plainPlot({ city: 'kamen' });
  // Begun in March, and ten months old: January.
  const player = { ...sampleHouse({ plot }), cal0: 2, month: 10 };
  const seen = await page.evaluate(
    ({ ui, toolbar, state, writing, plot, player }) => {
      const { session } = state;
      session.round = { mode: 'single', act: 0, map: [plot], lots: [plot], devs: [player], player };
      writing.write(document.body, toolbar.mapToolbar());
      // Mounting hands the wishes of the screen over to mapRequest; changing that object later is
      // enough for the next reading, with no new mount.
      ui.mountCityMap({ zoom: 1.45, building: undefined });
      const look = () => {
        const { lots, building, season, paused, zoom, city } = ui.readMapState();
        return { lots: lots?.length ?? 0, building, season, paused, zoom, city };
      };
      const auction = look();
      Object.assign(session.round, { act: 2, paused: true });
      const construction = look();
      Object.assign(ui.mapRequest, { zoom: 1, building: false });
      const asked = look();
      return { auction, construction, asked };
    },
    { ...modules, plot, player },
  );
  const auction = { lots: 1, building: false, season: 'summer', paused: false, zoom: 1.45, city: 'kamen' };
  const construction = { ...auction, lots: 0, building: true, season: 'winter', paused: true };
  expect(seen).toEqual({ auction, construction, asked: { ...construction, zoom: 1, building: false } });
  expect(await page.locator('.legend > span').allTextContents()).toHaveLength(4);
});

test('a map goes on from one screen to the next, and gives way to another city without holding up the page', async () => {
  const page = await browser.open({ isStarted: false });
  const modules = await loadMap(page);
  const cities = ['kamen', 'fjord'].map((city) => [plainPlot({ id: 0, city }), plainPlot({ id: 1, x: 1, city })]);
  const seen = await page.evaluate(
    async ({ ui, toolbar, state: { session }, writing, cities }) => {
      // Waits for real frames, because the map is prepared and drawn from frame to frame.
      const frames = async (count: number) => {
        for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame);
      };
      // Plays the change to another screen: new round, new width, toolbar written afresh, map
      // mounted. The returned canvas tells whether the old one was taken over.
      const show = (map = cities[0], width = 500, request = {}) => {
        session.round = { mode: 'company', act: 0, map };
        document.body.style.cssText = `display:block;width:${width}px`;
        writing.write(document.body, toolbar.mapToolbar());
        ui.mountCityMap(request);
        return document.querySelector('canvas') as HTMLCanvasElement;
      };
      // Reads each pixel as one 32-bit number and counts the different ones. A single colour means
      // bare land, many mean that the city has been drawn.
      const colorCount = (canvas: HTMLCanvasElement) => {
        const copy = new OffscreenCanvas(300, 200).getContext('2d');
        copy?.drawImage(canvas, 0, 0);
        return new Set(new Uint32Array(copy?.getImageData(0, 0, 300, 200).data.buffer ?? [])).size;
      };
      const first = show();
      // Still null: the mount returns before the map is ready, which keeps the page from being
      // held up.
      const atOnce = ui.cityMapController;
      await frames(1);
      const land = colorCount(first);
      // There is no fixed number of frames to wait for, so the loop runs until the picture has at
      // least 100 colours.
      while (colorCount(first) < 100) await frames(1);
      const map = ui.cityMapController;
      // The toolbar was written anew, yet the same city keeps both its canvas and its controller.
      const isSame = show() === first && ui.cityMapController === map;
      map?.zoom(2);
      // What a closed card leaves of its look at a house.
      show(cities[0], 500, { focus: null });
      const kept = map?.zoomed;
      // The button that resets the zoom is visible only while the map is zoomed, so it serves as a
      // second witness.
      const hasWayBack = () => document.querySelector<HTMLElement>('[data-zoom="reset"]')?.hidden === false;
      const wayBack = [hasWayBack()];
      // Aiming at a plot ends the player's own zoom, and the way back disappears with it.
      ui.aimMap({ focus: cities[0]?.[0] ?? null });
      wayBack.push(hasWayBack());
      // Zoomed again, so that the next screen has something to undo: an empty focus kept the zoom,
      // a real plot must end it.
      map?.zoom(2);
      // Wider, and with a plot to look at.
      const isMoved = show(cities[0], 700, { focus: cities[0]?.[1] }) === first && ui.cityMapController === map;
      const afterMove = map?.zoomed;
      // In the first frame the canvas takes its new size, and still shows the city.
      await frames(2);
      const isWider = first.width > 600 && colorCount(first) > 100;

      // Another city gets a new canvas, and the old controller is gone at once instead of staying
      // until the new map is ready.
      const isNew = show(cities[1]) !== first && ui.cityMapController === null;
      // Nobody stays to see it.
      writing.write(document.body, toolbar.mapToolbar());
      // The toolbar was replaced without a mount, so the map begun for it must not start on a
      // canvas that has left the page. Mounted again, the same city does start.
      await frames(5);
      const unseen = ui.cityMapController;
      show(cities[1]);
      await frames(5);
      const isStarted = ui.cityMapController !== null;
      ui.cityMapController?.destroy();
      return { atOnce, land, isSame, kept, wayBack, isMoved, afterMove, isWider, isNew, unseen, isStarted };
    },
    { ...modules, cities },
  );
  expect(seen).toEqual({
    atOnce: null,
    land: 1,
    isSame: true,
    kept: true,
    wayBack: [true, false],
    isMoved: true,
    afterMove: false,
    isWider: true,
    isNew: true,
    unseen: null,
    isStarted: true,
  });
});

test('a screen stands without its map where the browser gives none, and gets it anew after the driver has restarted', async () => {
  // The page is told which error to expect, since the missing canvas is reported.
  const page = await browser.open({ isStarted: false, complaint: 'Error: The browser gives no canvas' });
  const modules = await loadMap(page);
  const maps = await page.evaluate(async ({ ui, toolbar, writing }) => {
    const show = async () => {
      writing.write(document.body, toolbar.mapToolbar());
      ui.mountCityMap({});
      for (let i = 0; i < 3; i++) await new Promise(requestAnimationFrame);
      return ui.cityMapController;
    };
    // The real method is kept aside and put back before the second show, otherwise no later map
    // could start either.
    const { getContext } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.getContext = () => null;
    const none = await show();
    HTMLCanvasElement.prototype.getContext = getContext;
    const first = await show();
    const canvas = document.querySelector('#city');
    // The event is sent by hand in place of a real driver restart. The controller is read straight
    // afterwards, with no frame between, so the new map has to be there at once.
    canvas?.dispatchEvent(new Event('contextrestored'));
    const second = ui.cityMapController;
    return { none, isStarted: first !== null, isNew: second !== null && second !== first };
  }, modules);
  expect(maps).toEqual({ none: null, isStarted: true, isNew: true });
});
