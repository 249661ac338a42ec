/*
 * Holds what the parcel painters share: the parcel widened by its measures and regional style, and
 * the ground, trees and fences around the buildings. lotOf prepares the record once, and the
 * drawing helpers take it as their first argument. Those helpers do nothing in a shadow pass, so
 * painters can call them without checking.
 */
import { roundHalfUp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { floorHeight } from '../../common/house.ts';
import { fillTop, strokeLines, strokePolyline } from '../kit/faces.ts';
import { type Place, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedFace } from '../kit/textured.ts';
import { drawSiteTree } from '../kit/trees.ts';
import type { Parcel } from './parcels.ts';
import { pitchedRoofKinds, type RegionRow, regionRow } from './region-styles.ts';

/** A parcel while it is built on. */
export interface Lot extends Parcel {
  scene: SiteScene;
  /** Along the street, and away from it. */
  w: number;
  e: number;
  /** Most storeys that may stand here. */
  most: number;
  style: RegionRow;
  /** The region's own roof has slopes. */
  isPitched: boolean;
}

/**
 * At least one storey is granted however low the cap is, even a negative one. Where nothing may be
 * built, the kind of parcel has to be changed beforehand, as fittingKind does.
 */
export function lotOf(scene: SiteScene, parcel: Parcel, cap: number): Lot {
  const { x0, y0, x1, y1 } = parcel;
  const style = regionRow(scene);
  return {
    ...parcel,
    scene,
    w: x1 - x0,
    e: y1 - y0,
    most: Math.max(1, Math.floor((cap - 0.6) / floorHeight)),
    style,
    isPitched: pitchedRoofKinds.has(style.top),
  };
}

/** Paving or a lawn, over the whole parcel. */
export function drawParcelGround({ scene, x0, y0, x1, y1 }: Lot, isPaved: boolean) {
  if (scene.shadowPass) return;
  const { sitePalette } = scene;
  fillTop(scene, x0, y0, x1, y1, 0.04, isPaved ? sitePalette.walk : sitePalette.ground);
  // The texture uses the same height as the fill, so that the two coincide.
  const area = topCorners(scene, x0, y0, x1, y1, 0.04);
  if (isPaved) texturedFace(scene, area, 'paver', 't', 1.6, undefined, 0.8);
  else texturedFace(scene, area, sitePalette.snow ? 'sparkle' : 'grass', 't', 3, undefined, 0.6);
}

/** `size` of its usual one. */
export function plantTree({ scene, sd }: Lot, i: number, j: number, size: number) {
  // The position goes into the seed, so trees on one parcel differ yet stay the same on
  // repainting: (1, 2) adds 17.
  if (!scene.shadowPass) drawSiteTree(scene, i, j, size, sd + roundHalfUp(3 * i + 7 * j));
}

const postStep = 1.2;

/** A rail along the corners, on posts. */
export function drawGardenFence({ scene }: Lot, corners: readonly Place[], height: number) {
  if (scene.shadowPass) return;
  const { viewScale, byNight } = scene;
  const posts: Point[][] = [];
  corners.slice(1).forEach(([i1, j1], n) => {
    // Since slice dropped the first corner, index n is the one before the current corner.
    const [i0, j0] = corners[n] as Place;
    const length = Math.hypot(i1 - i0, j1 - j0);
    // The end of a stretch gets no post, because the next stretch starts with one there. A stretch
    // of 3 has posts at 0, 1.2 and 2.4; one of no length skips the loop and its division.
    for (let along = 0; along < length; along += postStep) {
      const [i, j] = [i0 + ((i1 - i0) * along) / length, j0 + ((j1 - j0) * along) / length];
      posts.push([sitePoint(scene, i, j), sitePoint(scene, i, j, height + 0.05)]);
    }
  });
  const color = byNight(siteColors.fencePaint);
  strokeLines(scene, posts, color, Math.max(0.7, 0.07 * viewScale));
  const rail = corners.map(([i, j]) => sitePoint(scene, i, j, height));
  strokePolyline(scene, rail, color, Math.max(0.8, 0.09 * viewScale));
}
