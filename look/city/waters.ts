import { isoPoint } from '../../src/render/city/kit/projection.ts';
import type { CityMapScene } from '../../src/render/city/kit/scene.ts';
import type { Point } from '../../src/render/common/canvas.ts';
import { cityStyles } from '../../src/render/common/city-styles.ts';
import { type City, cityTable } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { cityScene, paintCity } from './city-picture.ts';

const size = { width: 436, height: 280 };

/** Places along the coast, as shares of a round that begins on the right side of the ground. */
const stretches = { left: 0.36, right: 0.87, front: 0.12 };

/** The lake of every city, with the blocks around it, and three stretches of each island's coast. */
export default function draw(host: HTMLElement, look: Look) {
  const at = (city: City, placeOf: (scene: CityMapScene) => Point) => (ctx: CanvasRenderingContext2D) => {
    const scene = cityScene(ctx, city, look);
    const { x, y } = placeOf(scene);
    paintCity(scene, size.width, size.height, { middle: isoPoint(scene, x, y, 6), scale: 1.5 });
  };
  const pictures = cityTable.flatMap((city) => {
    const lake = [`${city.id} ${city.style}`, at(city, ({ lakeBox: { cx, cy } }) => ({ x: cx, y: cy }))] as const;
    const coasts = Object.entries(stretches).map(([side, share]) => {
      const place = ({ coast }: CityMapScene) => coast?.rings.sand[Math.floor(72 * share)] as Point;
      return [`${city.id} ${city.style}, coast on the ${side}`, at(city, place)] as const;
    });
    return cityStyles[city.style].island ? [lake, ...coasts] : [lake];
  });
  tiles(host, look, size, Object.fromEntries(pictures));
}
