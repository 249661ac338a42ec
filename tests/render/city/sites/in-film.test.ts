/*
 * Puts two unfinished houses into the city film in a browser page and checks that showing them as
 * stored pictures does not change their look. At ten shares of progress the canvas is read twice,
 * one frame after the change and 25 frames after that, and the two readings are compared value by
 * value.
 */
import { expect, test } from 'vitest';
import { inBrowser } from '../../../page/browser.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { type Film, openFilm } from '../view/film.ts';

const browser = inBrowser();

test('between two months a house looks the same in every frame, whether painted or laid down as a picture', async () => {
  const page = await browser.open({ isStarted: false });
  const film = await openFilm(page, 'kamen', { building: true });
  const houses = [
    sampleHouse({ plan: { floors: 9, style: 'brick', arch: 'lshape' } }),
    sampleHouse({ plan: { floors: 7, style: 'duo', phases: 3 } }),
  ];
  const differences = await page.evaluate(
    ({ film: { map, state, run, finish }, houses }: { film: Film; houses: ReturnType<typeof sampleHouse>[] }) => {
      const devs = houses.map((house, i) => Object.assign(house, { plot: state.map[i ? 6 : 5] }));
      state.devs.push(...devs);
      Object.assign(state, { focus: state.map[5], zoom: 2.2 });
      finish();
      // Each frame takes the time for one more picture of what stands before the plots.
      run(60);
      const { mainCtx } = map.scene;
      const pixels = () => mainCtx.getImageData(0, 0, 608, 464).data;
      return [0, 0.03, 0.1, 0.13, 0.3, 0.45, 0.6, 0.8, 0.95, 0.99].map((progress) => {
        for (const dev of devs) dev.progress = progress;
        // One frame shows the freshly painted look; the 25 that follow leave time for pictures to
        // take its place.
        run(1);
        const painted = pixels();
        run(25);
        const laid = pixels();
        // The area holds 608 × 464 × 4 = 1,128,448 values, and one counts if it moves by more than
        // 40 of 255.
        return painted.filter((value, i) => Math.abs(value - (laid[i] as number)) > 40).length;
      });
    },
    { film, houses },
  );
  // Of more than a million values; a picture that is cut off or shifted changes thousands.
  for (const count of differences) expect(count).toBeLessThan(300);
});
