/*
 * Joins the separate scene lists into the one array that the line count walks, and weighs talk by
 * topic, the part of a scene's id before its point.
 */
import type { ChatScene } from './records.ts';
import { brightMoments } from './scenes/bright-moments.ts';
import { crewScenes } from './scenes/crew.ts';
import { deliveryScenes } from './scenes/deliveries.ts';
import { inspectionScenes } from './scenes/inspections.ts';
import { paperworkScenes } from './scenes/paperwork.ts';
import { progressScenes } from './scenes/progress.ts';
import { setbackScenes } from './scenes/setbacks.ts';
import { weatherScenes } from './scenes/weather.ts';

/**
 * A scene added to one of these lists gets in by itself; a new list has to be spread here too.
 */
export const SCENES: readonly ChatScene[] = [
  ...progressScenes,
  ...deliveryScenes,
  ...weatherScenes,
  ...crewScenes,
  ...inspectionScenes,
  ...paperworkScenes,
  ...setbackScenes,
  ...brightMoments,
];

/** How often the site talks about what. A topic that is missing here weighs 1. */
export const topicWeights: Readonly<Record<string, number>> = {
  prog: 3,
  ksp: 0.8,
  deliv: 1.4,
  wx: 0.9,
  crew: 1,
  insp: 1.1,
  docs: 1.2,
  money: 0.7,
  delay: 0.9,
  win: 0.7,
  fun: 1.3,
};
