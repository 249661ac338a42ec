import type { OfficeData, OfficeOptions, OfficeScene } from '../kit/records.ts';
import { newOwner, seatStaff } from '../life/activities.ts';
import { planOfficeLayout } from '../plan/layout.ts';
import { paintOfficeLayers } from './layers.ts';

/** Of the canvas, in pixels of the page; `ratio`: pixels of the screen for each of them. */
interface SceneSize {
  W: number;
  H: number;
  ratio: number;
}

/** What outlives a new layout. */
const newLife = () => ({
  time: 0,
  bubbles: [],
  nextThought: 0,
  nextWalk: 0,
  nextTalk: 6,
  talks: 0,
  contribution: { pending: {}, sentAt: {}, tokens: [], shown: {}, pulse: {} },
});

/** The office of a company, with everybody at their desks. Whoever was in the scene `before` goes on with what they did. */
export function newOfficeScene(
  data: OfficeData,
  { W, H, ratio }: SceneSize,
  options: OfficeOptions,
  before?: OfficeScene,
): OfficeScene {
  const { company, items = {} } = data;
  const layout = Object.assign(planOfficeLayout(data, W, H), { items, ...(company && { company }) });
  return {
    ...(before ?? newLife()),
    ...paintOfficeLayers(layout, ratio),
    layout,
    persons: seatStaff(data, layout, before?.persons ?? []),
    owner: newOwner(before?.owner ?? null),
    walks: [],
    reducedMotion: options.reducedMotion ?? false,
    options,
  };
}

/** Its pictures take more memory than the rest of the page: they are given back at once. */
export function dropOfficeScene({ pages }: OfficeScene) {
  for (const page of pages) page.width = 0;
}
