import { roundHalfUp } from '../../../base/numbers.ts';
import { formatInt } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Developer, Project } from '../../../sim/records/project.ts';
import { stageOf } from '../../../sim/stages.ts';
import type { CityMapScene, CityMapState } from '../kit/scene.ts';
import { frameRatio } from './camera.ts';
import { drawLabelBox, type Label, newLettering, placeOver } from './labels.ts';
import { drawPopups } from './popups.ts';
import { drawClouds, drawFallingLeaves, drawPlaneAndBirds, drawRainSnow } from './weather.ts';

const separator = ' · ';

type Caption = Pick<Label, 'title' | 'second' | 'isMine'> & { lift?: number };

/** The name of the complex, and how far it has got; the name alone while it is still being planned. */
function progressLine(project: Partial<Project>): string {
  const { jk, done, month = 0, progress } = project;
  if (done) return jk || translate('сдан за {0} мес.', [month]);
  if (progress === undefined) return jk ?? '';
  const parts = [jk, stageOf(project).stage, translate('{0}%', [roundHalfUp(100 * progress)])];
  return parts.filter(Boolean).join(separator);
}

/** What the label over a plot says, if it has one. */
function captionOf(state: CityMapState, plot: Plot, dev: Developer | Project | undefined): Caption | null {
  const isMine = dev !== undefined && dev === state.player;
  if (state.preview?.plot.id === plot.id) return { title: translate('Ваш будущий дом'), isMine: true };
  if (dev && state.building) return { title: dev.name, second: progressLine(dev), isMine };
  if (dev) return { title: dev.name, isMine, lift: 10 };
  if (!state.showPrices || !state.lots?.some(({ id }) => id === plot.id)) return null;
  return {
    title: translate('от {0} млн Ŧ', [formatInt(plot.startPrice)]),
    second: translate('до {0} этажей', [plot.maxFloors]),
    lift: 10,
  };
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
  const labels = state.map.flatMap((plot) => {
    const place = placeOver(scene, plot);
    const dev = state.devs.find(({ plot: own }) => own?.id === plot.id);
    const caption = place && captionOf(state, plot, dev);
    return caption ? [{ ...caption, x: place.x, y: place.y - (caption.lift ?? 0) }] : [];
  });
  // The player's own labels take their places first.
  const isFirst = ({ isMine = false }: Label) => (isMine ? 0 : 1);
  for (const label of labels.sort((a, b) => isFirst(a) - isFirst(b))) drawLabelBox(scene, lettering, label);
  drawPopups(scene, lettering, state.map, now);
  ctx.restore();
}
