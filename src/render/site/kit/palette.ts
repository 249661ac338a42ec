import { mixColor, shadeColor } from '../../../base/colors.ts';
import type { Season } from '../../../sim/records/project.ts';
import { cityStyle, type Region } from '../../../world/tables/cities.ts';
import { type CityStyle, cityStyleRow, cityStyles, regions } from '../../common/city-styles.ts';
import { cityColor, isNight, isSnowy, type Pair, themeVar } from '../../common/theme.ts';
import { lowHouseColors, townColors } from '../../common/town-colors.ts';
import type { SiteScene } from './scene.ts';
import { siteColors } from './site-colors.ts';

/** Surfaces that look the same in every region. */
const fixedColors = {
  conc: ['#b9bdc0', '#6d747a'],
  /** Concrete that has dried, car parks. */
  conc2: ['#a8a59e', '#5c5e66'],
  /** Formwork. */
  form: ['#e0a95c', '#8a6a3a'],
  rebar: ['#8f4c34', '#6a3829'],
  /** Blocks for walls. */
  block: ['#e3dccd', '#a39a8a'],
  glass: [townColors.windowBand[0], '#28394a'],
  sky: ['#cfe3f0', '#25294a'],
  /** Haze of the town. */
  horizon: ['#e1e9ef', '#494d74'],
} satisfies Record<string, Pair>;

const groundColors = {
  /** Lawns and whatever nobody has built on. */
  ground: ['#b7d6a2', '#2f4635'],
  /** Earth of the site; where trucks drive. */
  dirt: ['#d7c4a3', '#66523f'],
  dirt2: ['#c0a988', '#57463a'],
  road: ['#a6adb6', '#292f3f'],
  walk: ['#e7e0d2', '#3c4349'],
} satisfies Record<string, Pair>;

const underSnow = {
  ground: ['#e9eef3', '#64738e'],
  dirt: ['#e4e3e0', '#626c80'],
  dirt2: ['#cfcdc8', '#43474e'],
} as const;
const autumnGround: Pair = ['#cdb98a', '#4a4130'];
/** Towards it a region's own lawn turns by half. */
const autumnTone = '#d9c27c';

/** Today's colours by name, ready to paint with. */
export type SitePalette = Record<'bg' | 'accent' | keyof typeof fixedColors | keyof typeof groundColors, string> & {
  /** Snow lies; not the same as "the season is winter". */
  snow: boolean;
  rain: boolean;
  season: Season;
  /** Row and key of the region. */
  th: CityStyle;
  tk: Region;
  /** Time of the frame in which the colours were last refreshed. */
  at: number;
};

/** Reads the page's theme, and works out today's colours for this region, season and weather. */
export function refreshSitePalette(scene: SiteScene, readTheme: (name: string) => string = themeVar) {
  const { sitePalette: palette, byNight } = scene;
  const { dev, season, warm, style } = scene.getSiteState();
  palette.bg = readTheme('--bg');
  palette.accent = readTheme('--accent');
  scene.siteNight = isNight(palette.bg);
  const own = (color: string) => (scene.siteNight ? shadeColor(color, 0.42) : color);

  const th = cityStyleRow(style ?? cityStyle(dev?.plot?.city ?? ''));
  const snow = !warm && isSnowy(season, th);
  const autumn = season === 'autumn';
  const rain = !snow && (autumn || (th.rain === true && season !== 'summer'));
  const tk = regions.find((key) => cityStyles[key] === th) ?? 'ru';
  Object.assign(palette, { th, tk, snow, rain, season, at: palette.at ?? 0 });

  for (const [name, pair] of Object.entries({ ...fixedColors, ...groundColors, ...(snow ? underSnow : {}) })) {
    palette[name as keyof typeof fixedColors | keyof typeof groundColors] = byNight(pair);
  }
  if (th.asphalt) palette.road = own(th.asphalt);
  if (th.walk) palette.walk = own(th.walk);
  if (snow) return;
  if (autumn) palette.ground = byNight(autumnGround);
  if (th.grass) palette.ground = own(mixColor(th.grass, autumnTone, autumn ? 0.5 : 0));
  if (th.dirt) {
    palette.dirt = own(th.dirt);
    palette.dirt2 = shadeColor(palette.dirt, 0.9);
  }
}

export const dimAtNight = ({ siteNight }: SiteScene, color: string) => (siteNight ? shadeColor(color, 0.5) : color);

/** Snow that lies on things. */
export const snowCapColour = ({ byNight }: SiteScene) => byNight(siteColors.snowCap);

/** Trucks wear the colour of their city. */
export const siteCabColor = ({ getSiteState, siteNight }: SiteScene) =>
  cityColor(getSiteState().dev?.plot?.city, siteNight);

/** Walls of the quarter, by day: `dimAtNight` them. Blocks; town houses and whatever else is low. */
export const blockColours = ({ sitePalette }: SiteScene): readonly string[] => sitePalette.th.block ?? usualBlocks;
export const lowColours = ({ sitePalette }: SiteScene): readonly string[] => sitePalette.th.low ?? usualLowHouses;
const usualBlocks = [townColors.apricot, townColors.terracotta, '#e2dccd', '#cfd6c4'];
const usualLowHouses = [lowHouseColors[0] as string, '#c7d1d9', '#e0c2b4', '#e6dccb'];

/** Roofs of the quarter. The first five have slopes. */
export type QuarterRoof =
  'pitch' | 'hip' | 'steep' | 'pagoda' | 'hipTall' | 'flat' | 'plainRoof' | 'sunDeck' | 'tank' | 'dome' | 'crown';

/** By day; where the region has no colour of its own, it follows from the kind. */
export function roofColour({ sitePalette }: SiteScene, kind: QuarterRoof): string {
  if (sitePalette.th.roofCol) return sitePalette.th.roofCol;
  if (kind === 'pagoda') return townColors.orangeTile;
  return kind === 'hipTall' ? townColors.slate : '#9a4a36';
}
