/*
 * Checks in a real browser page that the state of the city map follows the session and the request
 * of the screen. The map is mounted once; then the round and the request are changed in place, and
 * readMapState is asked again after each change.
 */
import { expect, test } from 'vitest';
import { inBrowser } from '../page/browser.ts';
import { plainPlot, sampleHouse } from '../sim/sample-house.ts';

const browser = inBrowser();

test('the map shows the round as it stands, and what the screen asks for', async () => {
  const page = await browser.open({ isStarted: false });
  const modules = {
    ui: await page.load<typeof import('../../src/ui/common/city-map.ts')>('src/ui/common/city-map.ts'),
    state: await page.load<typeof import('../../src/ui/common/session.ts')>('src/ui/common/session.ts'),
    writing: await page.load<typeof import('../../src/base/write.ts')>('src/base/write.ts'),
  };
  const plot = plainPlot({ city: 'kamen' });
  // Begun in March, and ten months old: January.
  const player = { ...sampleHouse({ plot }), cal0: 2, month: 10 };
  const seen = await page.evaluate(
    ({ ui, state, writing, plot, player }) => {
      const { session } = state;
      session.round = { mode: 'single', act: 0, map: [plot], lots: [plot], devs: [player], player };
      writing.write(document.body, ui.mapToolbar());
      // The same object is changed further down, without a second mount, so the map has to read it
      // anew each time. While building is undefined, the act of the round decides.
      const request: Parameters<typeof ui.mountCityMap>[0] = { zoom: 1.45, building: undefined };
      ui.mountCityMap(request);
      const look = () => {
        const { lots, building, season, paused, zoom, city } = ui.readMapState();
        return { lots: lots?.length ?? 0, building, season, paused, zoom, city };
      };
      // In act 0 the lots are open and the season is summer, whatever the player's calendar says.
      // In act 2 the lots are gone and the season follows the calendar: 2 + 10 = 12, which is
      // January again.
      const auction = look();
      Object.assign(session.round, { act: 2, paused: true });
      const construction = look();
      Object.assign(request, { zoom: 1, building: false });
      const asked = look();
      // Ends the map before the page is left.
      ui.cityMapController?.destroy();
      return { auction, construction, asked };
    },
    { ...modules, plot, player },
  );
  const auction = { lots: 1, building: false, season: 'summer', paused: false, zoom: 1.45, city: 'kamen' };
  const construction = { ...auction, lots: 0, building: true, season: 'winter', paused: true };
  expect(seen).toEqual({ auction, construction, asked: { ...construction, zoom: 1, building: false } });
  expect(await page.locator('.legend > span').allTextContents()).toHaveLength(4);
});
