import { blendColor, shadeColor } from '../../../base/colors.ts';
import { isNight, type Pair, themeVar } from '../../common/theme.ts';
import { autumnGround, bareGround, ground, snowyGround, townColors } from '../../common/town-colors.ts';
import type { CityMapScene } from './scene.ts';

/** Colours that the map takes from the page. `park` is the colour of a location, never a green. */
const themeColors = [
  'bg',
  'panel',
  'ink',
  'muted',
  'line',
  'accent',
  'good',
  'warn',
  'bad',
  'metro',
  'park',
  'ordinary',
  'industry',
] as const;

/** Lawn and park; field; road; paving; path and bare ground; lane marking. */
const groundColors = ['grass', 'grass2', 'asphalt', 'walk', 'dirt', 'mark'] as const;

/** Today's colours by name, ready to paint with. */
export type Palette = Record<(typeof themeColors)[number] | (typeof groundColors)[number], string>;

/** Reads the page's theme, and works out the ground for this region and season. */
export function cityTheme(scene: CityMapScene, readTheme: (name: string) => string = themeVar) {
  const { palette, styleRow } = scene;
  for (const name of themeColors) palette[name] = readTheme(`--${name}`);
  scene.dark = isNight(palette.bg);
  for (const name of groundColors) {
    const own = name === 'mark' ? undefined : styleRow[name];
    if (own === undefined) palette[name] = scene.byNight(ground[name]);
    else palette[name] = scene.dark ? shadeColor(own, 0.42) : own;
  }
  if (styleRow.grass && !styleRow.grass2) palette.grass2 = shadeColor(palette.grass, 0.94);

  const turnLawns = (turn: { share: number; grass: Pair; grass2: Pair }) => {
    palette.grass = blendColor(palette.grass, scene.byNight(turn.grass), turn.share);
    palette.grass2 = blendColor(palette.grass2, scene.byNight(turn.grass2), turn.share);
  };
  if (scene.snowy()) {
    for (const name of ['grass', 'grass2', 'walk', 'dirt'] as const) palette[name] = scene.byNight(snowyGround[name]);
  } else if (scene.season === 'autumn') turnLawns(autumnGround);
  else if (scene.season === 'winter') turnLawns(bareGround);
  scene.paletteStamp = performance.now();
}

/** The day colour of a wall or a detail, dimmed by night. Roofs, domes and round towers dim themselves. */
export const nightShade = (scene: CityMapScene, color: string) => (scene.dark ? shadeColor(color, 0.55) : color);

/** Lines on a road. A city has thousands of them: they stay behind its houses and plots. */
export const laneColor = ({ palette }: Pick<CityMapScene, 'palette'>) => blendColor(palette.mark, palette.asphalt, 0.6);

/** What lies under everything: the sea around an island, grass elsewhere. */
export const backdropColor = ({ styleRow, palette, byNight }: CityMapScene) =>
  styleRow.island && styleRow.sea ? byNight(styleRow.sea) : palette.grass;

export const glassColor = (scene: CityMapScene) => scene.byNight(townColors.glass);

/** A colour of open ground, roof gardens included: white as long as snow lies. */
export const openGround = (scene: CityMapScene, bare: Readonly<Pair>, snow: Readonly<Pair> = snowyGround.grass) =>
  scene.byNight(scene.snowy() ? snow : bare);

/** Pools and basins, frozen in the snow. */
export const openWater = (scene: CityMapScene, water: Readonly<Pair>) => openGround(scene, water, townColors.ice);

export const sandColor = (scene: CityMapScene) => openGround(scene, townColors.sand, snowyGround.dirt);
export const hedgeColor = (scene: CityMapScene) => scene.byNight(townColors.hedge);

export function waterColor(scene: CityMapScene): string {
  if (scene.styleRow.warm) return scene.byNight(townColors.warmWater);
  return scene.byNight(scene.styleRow.tree === 'conifer' ? townColors.coldWater : townColors.water);
}
