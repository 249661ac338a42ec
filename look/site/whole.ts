/*
 * Draws the whole site view for a table of named cases, a canvas for each. A `Picture` joins the
 * wish for a sample house with settings of the view, and `addPicture` turns it into a house, a
 * scene and a single drawn frame. `draw` filters the table by name and shows the matches at one
 * moment; `film` takes one entry and repeats it while the clock moves on. Houses and scenes are
 * built anew for each canvas, so no picture passes its state to the next.
 */
import { cityStyles, regions } from '../../src/render/common/city-styles.ts';
import { facadeStyles } from '../../src/render/common/facades.ts';
import { resizeSiteCanvas } from '../../src/render/site/kit/canvas-size.ts';
import { newSiteScene } from '../../src/render/site/kit/scene.ts';
import { zoomSiteAt } from '../../src/render/site/view/camera.ts';
import { drawSiteFrame } from '../../src/render/site/view/frame.ts';
import type { Region } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { type SiteWish, sampleSite, siteStages } from './sample-site.ts';

/**
 * `house` goes to `sampleSite`; the other fields set up the scene, and what is left out keeps a
 * default.
 */
interface Picture {
  house: SiteWish;
  region?: Region;
  /** The house is open toward the street; a finished one is closed unless told otherwise. */
  cut?: boolean;
  /** The player's own. */
  zoom?: number;
  /** The only queue that is shown. */
  chosen?: number;
}

/**
 * Makes pairs of name and picture from one list of keys, in the form that `Object.fromEntries`
 * takes.
 */
const named = <T>(keys: readonly T[], name: (key: T) => string, picture: (key: T) => Picture) =>
  keys.map((key) => [name(key), picture(key)] as const);

/**
 * The names are what `--only` searches, and two equal names would leave just the later picture.
 * `film` needs "stage frame 0.75" to exist as its default. In the queue pictures the middle queue
 * is the one at 0.8 of its frame: of three queues that is index 1, of five index 2. Punch and done
 * ignore the share, so one picture is enough for them.
 */
const pictures: Readonly<Record<string, Picture>> = Object.fromEntries([
  ...siteStages.flatMap((stage) =>
    named(
      stage === 'punch' || stage === 'done' ? [0.5] : [0.25, 0.75],
      (share) => `stage ${stage} ${share}`,
      (share) => ({ house: { stage, share } }),
    ),
  ),
  ...named(
    [1, 2, 3, 4, 5],
    (count) => `queues ${count}`,
    (count) => ({
      house: { stage: 'frame', share: 0.8, queue: Math.floor(count / 2), plan: { phases: count, floors: 12 } },
    }),
  ),
  ...named(
    [0, 1, 2],
    (chosen) => `chosen queue ${chosen}`,
    (chosen) => ({ house: { stage: 'facade', queue: 1, plan: { phases: 3, floors: 8 } }, chosen }),
  ),
  ...[12, 20].flatMap((floors) =>
    named(
      [0.1, 0.4, 0.8],
      (share) => `cranes ${floors} ${share}`,
      (share) => ({ house: { stage: 'frame', share, plan: { floors } } }),
    ),
  ),
  ...named(
    [2, 4, 25],
    (floors) => `storeys ${floors}`,
    (floors) => ({ house: { stage: 'done', plan: { floors } } }),
  ),
  ...named(
    [2, 3, 5],
    (phases) => `finished queues ${phases}`,
    (phases) => ({ house: { stage: 'done', plan: { phases, floors: 8 } } }),
  ),
  ...[true, false].flatMap((cut) => [
    ...named(
      Object.keys(facadeStyles),
      (style) => `design ${style} ${cut ? 'open' : 'closed'}`,
      (style) => ({ house: { stage: 'done', plan: { style, floors: 7 } }, cut }),
    ),
    ...named(
      ['bar', 'lshape', 'terrace', 'podium', 'ushape', 'round'],
      (arch) => `design ${arch} ${cut ? 'open' : 'closed'}`,
      (arch) => ({ house: { stage: 'done', plan: { arch, style: 'duo', floors: 12 } }, cut }),
    ),
  ]),
  ...named(
    regions,
    (region) => `region ${region}`,
    (region) => ({ house: { stage: 'facade', share: 0.3, plan: { floors: 5 } }, region, zoom: 0.62 }),
  ),
]);

/** Trucks, crane and crews are busy. */
const busyMoment = 12_000;

/** The site at one moment, as its own view shows it on a canvas of this size. */
function addPicture(host: HTMLElement, look: Look, name: string, picture: Picture, clock: number, width: number): void {
  const { house, region, cut, zoom = 1, chosen = -1 } = picture;
  const canvas = document.createElement('canvas');
  canvas.title = name;
  // The height follows from the width: 600 pixels wide gives 360 high.
  canvas.style.cssText = `display:block;width:${width}px;height:${0.6 * width}px`;
  host.append(canvas);
  const ctx = canvas.getContext('2d');
  if (!ctx) throw new Error('This browser has no canvas.');
  const dev = sampleSite(house);
  // A region asked for on the whole sheet wins over the picture's own, even in the "region"
  // pictures. `||` is used so that an empty string counts as no region.
  const style = (look.region || region || undefined) as Region | undefined;
  const warm = style !== undefined && cityStyles[style].warm === true;
  const scene = newSiteScene(ctx, () => ({
    dev,
    season: look.season,
    warm,
    ...(style && { style }),
    paused: true,
  }));
  // The scene is paused, so the moment it shows is set by hand here.
  scene.siteClock = clock;
  scene.selectedQueue = chosen;
  // Left out, `cut` must not overwrite what the scene has chosen for itself.
  if (cut !== undefined) scene.cut = cut;
  resizeSiteCanvas(scene);
  // The zoom has to come before the frame, which is drawn just once.
  zoomSiteAt(scene, zoom);
  drawSiteFrame(scene);
}

function pictureRows(host: HTMLElement): void {
  host.style.cssText = 'display:flex;flex-wrap:wrap;gap:12px';
}

/**
 * Every stage, one to five queues, finished designs open and closed, every region. `--only stage`, `"queues 3"`,
 * `"region jp"`; a single picture is as wide as the window.
 */
export default function draw(host: HTMLElement, look: Look): void {
  // The blank added to the name lets a search end in one to mean a whole word: "storeys 2" also
  // finds "storeys 25", "storeys 2 " does not. An empty search finds all.
  const wanted = Object.entries(pictures).filter(([name]) => `${name} `.includes(look.only));
  // Two pictures share a row and its gap of 12 pixels, 6 each: 1000 wide gives 494 twice.
  const width = wanted.length === 1 ? look.width : look.width / 2 - 6;
  pictureRows(host);
  for (const [name, picture] of wanted) addPicture(host, look, name, picture, busyMoment, width);
}

/**
 * In milliseconds: 24 pictures, from 0 s to 115 s.
 */
const [filmLength, filmStep] = [120_000, 5000];

/** Two minutes at one house and its gate: the first of the pictures above whose name `--only` gives. */
export function film(host: HTMLElement, look: Look): void {
  const only = look.only || 'stage frame 0.75';
  // The first match in the order of the table wins. Without a match the empty array leaves
  // `picture` undefined, which the next line reports.
  const [, picture] = Object.entries(pictures).find(([name]) => name.includes(only)) ?? [];
  if (!picture) throw new Error(`No picture is called ${only}.`);
  pictureRows(host);
  for (let clock = 0; clock < filmLength; clock += filmStep) {
    // Three to a row share two gaps, 8 pixels each. The fixed zoom replaces the picture's own, so
    // that all films are framed alike.
    addPicture(host, look, `${clock / 1000} s`, { ...picture, zoom: 0.75 }, clock, look.width / 3 - 8);
  }
}
