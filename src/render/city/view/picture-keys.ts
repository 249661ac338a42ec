import type { CityMapScene, CityMapState, ViewTransform } from '../kit/scene.ts';

// When a still picture is out of date: two equal keys mean that it still holds.

/** What the picture shows. */
export function sceneKeyOf({ dark, season }: CityMapScene, state: CityMapState): string {
  const { map, devs, preview, highlight, lots, building } = state;
  const house = preview && [
    preview.plot.id,
    preview.floors,
    preview.cls,
    preview.style,
    preview.phaseN,
    preview.order,
    preview.arch,
    preview.crown,
    preview.balc,
  ];
  return [
    dark ? 'd' : 'l',
    season,
    devs.map((dev) => `${dev.plot?.id}${'done' in dev && dev.done ? 'd' : ''}`),
    // A plot that is sold loses its outline, and its metro entrance.
    map.map(({ owner }) => (owner ? 1 : 0)),
    house?.join(':'),
    highlight?.id,
    lots?.map(({ id }) => id),
    building ? 'b' : '',
  ].join('|');
}

/** From where it shows it. */
export function cameraKeyOf({ mainCtx: { canvas } }: CityMapScene, [scale, , , , e, f]: ViewTransform): string {
  return `${canvas.width}x${canvas.height}:${scale.toFixed(5)}:${e.toFixed(2)}:${f.toFixed(2)}`;
}
