/*
 * Builds three sheets of painted cities from one function that takes a camera and a painter. The
 * default shows the whole city, opening the first view of it, and country paints with paintCountry
 * instead.
 */
import type { CityMapScene } from '../../src/render/city/kit/scene.ts';
import { cityTable } from '../../src/world/tables/cities.ts';
import type { Draw, Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { type Camera, cityScene, openingCamera, paintCity, paintCountry, wholeCamera } from './city-picture.ts';

type Aim = (scene: CityMapScene, width: number, height: number) => Camera;

const gap = 12;

/** One city fills the window; several stand side by side. */
const cities =
  (aim: Aim, painter: typeof paintCountry = paintCity): Draw =>
  (host, look: Look) => {
    const shown = cityTable.filter(({ id }) => id.includes(look.only));
    const columns = shown.length === 1 ? 1 : 3;
    // Leaves a gap beside every column and one more at the edge. A window of 1200 with three
    // columns gives 1188 / 3 - 12 = 384, and a height of 246.
    const width = Math.floor((look.width - gap) / columns) - gap;
    const height = columns === 1 ? look.height - 2 * gap : Math.round(0.64 * width);
    const pictures = shown.map((city) => {
      const paint = (ctx: CanvasRenderingContext2D) => {
        const scene = cityScene(ctx, city, look);
        painter(scene, width, height, aim(scene, width, height));
      };
      return [`${city.id} ${city.style} ${city.size}`, paint] as const;
    });
    tiles(host, look, { width, height }, Object.fromEntries(pictures));
  };

export const opening = cities(openingCamera);
export const country = cities((scene, width, height) => wholeCamera(scene, width, height, true), paintCountry);
export default cities(wholeCamera);
