import { roundHalfUp } from '../../../base/numbers.ts';
import { formatInt } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { isFinished } from '../../../sim/project/under-construction.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Developer, Project } from '../../../sim/records/project.ts';
import { stageOf } from '../../../sim/stages.ts';
import { tileWidth } from '../kit/projection.ts';
import type { CityMapScene, CityMapState } from '../kit/scene.ts';
import { frameRatio, toScreen } from './camera.ts';
import {
  drawLabelBox,
  type Label,
  type Lettering,
  labelHeight,
  newLettering,
  placeLabel,
  placeOver,
  withoutSecond,
} from './labels.ts';
import { behindPlot, isOwnHouse } from './plot-houses.ts';
import { drawPopups } from './popups.ts';
import { drawClouds, drawFallingLeaves, drawPlaneAndBirds, drawRainSnow } from './weather.ts';

const separator = ' · ';

type Caption = Pick<Label, 'title' | 'second' | 'isMine'>;

/**
 * The name of the complex, and how far it has got; the name alone while it is still being planned. Months of waiting for
 * lost papers are in the account of a house at once: on the player's calendar those of a neighbor may have yet to pass.
 */
function progressLine(project: Partial<Project>, haveAllPassed: boolean): string {
  const { jk, done, month = 0, progress, delays } = project;
  if (done) return jk || translate('сдан за {0} мес.', [haveAllPassed ? month : month - (delays?.id ?? 0)]);
  if (progress === undefined) return jk ?? '';
  const parts = [jk, stageOf(project).stage, translate('{0}%', [roundHalfUp(100 * progress)])];
  return parts.filter(Boolean).join(separator);
}

/** What the label over a plot says, if it has one. */
function captionOf(state: CityMapState, plot: Plot, dev: Developer | Project | undefined): Caption | null {
  const isMine = dev !== undefined && isOwnHouse(state, dev);
  if (state.preview?.plot.id === plot.id) return { title: translate('Ваш будущий дом'), isMine: true };
  if (dev && state.building) {
    return { title: dev.name, second: progressLine(dev, isMine || state.devs.every(isFinished)), isMine };
  }
  if (dev) return { title: dev.name, isMine };
  if (!state.showPrices || !state.lots?.some(({ id }) => id === plot.id)) return null;
  return {
    title: translate('от {0} млн Ŧ', [formatInt(plot.startPrice)]),
    second: translate('до {0} этажей', [plot.maxFloors]),
  };
}

/** Between a label and what it stands on. Pixels of the frame. */
const gap = 4;

/** The label of a plot. It leaves the house and its crane in sight, and where none stands yet the plot. */
function labelOf(scene: CityMapScene, state: CityMapState, { scale }: Lettering, plot: Plot): Label | null {
  const place = placeOver(scene, plot);
  const dev = state.devs.find(({ plot: own }) => own?.id === plot.id);
  const caption = place && captionOf(state, plot, dev);
  if (!caption) return null;
  const { x = 0, craneTop = Number.POSITIVE_INFINITY } = scene.plotAnchors.get(plot.id) ?? {};
  const top = Math.min(place.y, toScreen(scene, behindPlot(plot)).y, toScreen(scene, { x, y: craneTop }).y);
  const above = top - (labelHeight(Boolean(caption.second)) - 11) * scale - gap;
  // What stands within the picture keeps its label there.
  const y = Math.max(above, Math.min(place.y, scene.frameSeen[1]));
  const besideOf = caption.isMine ? (tileWidth / 2) * scene.cameraView.s : undefined;
  return { ...caption, x: place.x, y, besideOf };
}

/** The labels of all plots, the player's first: the present house, then those that were finished before. */
function labelsOf(scene: CityMapScene, state: CityMapState, lettering: Lettering): Label[] {
  const present = (state.preview ?? state.player)?.plot?.id;
  const rankOf = ({ isMine }: Label, { id }: Plot) => (isMine ? Number(id !== present) : 2);
  const labels = state.map
    .flatMap((plot) => {
      const label = labelOf(scene, state, lettering, plot);
      return label ? [{ label, rank: rankOf(label, plot) }] : [];
    })
    .sort((a, b) => a.rank - b.rank)
    .map(({ label }) => label);
  // Where some would have to go, a price for every plot says more than two lines for a few, even beside its place.
  const short = labels.map((label) => withoutSecond(label, lettering.scale));
  const roomFor = (all: readonly Label[]) => {
    const trial: Lettering = { ...lettering, taken: [] };
    return all.filter((label) => placeLabel(scene, trial, label)).length;
  };
  const yielding = short.map((label) => ({ ...label, canYield: !label.isMine }));
  return [short, yielding].reduce((best, next) => (roomFor(best) < roomFor(next) ? next : best), labels);
}

/** Weather, labels and messages, over everything else. Times in milliseconds: of this frame, and on the page's clock. */
export function drawMapOverlay(scene: CityMapScene, state: CityMapState, elapsed: number, now: number) {
  const { mainCtx: ctx, mapClock: clock, viewTransform } = scene;
  const ratio = frameRatio(scene);
  ctx.save();
  ctx.setTransform(ratio, 0, 0, ratio, 0, 0);
  drawFallingLeaves(scene, clock, elapsed);
  if (viewTransform) {
    ctx.setTransform(...viewTransform);
    drawPlaneAndBirds(scene, clock);
    drawClouds(scene, elapsed);
  }
  ctx.setTransform(ratio, 0, 0, ratio, 0, 0);
  drawRainSnow(scene, clock, elapsed);

  const lettering = newLettering(scene);
  for (const label of labelsOf(scene, state, lettering)) drawLabelBox(scene, lettering, label);
  drawPopups(scene, lettering, state.map, now);
  ctx.restore();
}
