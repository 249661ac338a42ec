/*
 * Shows the yard, from single heaps and racks up to the complete site in each stage. Loose pieces
 * go through standing(), which adds their shadows; the yards go through yardAt(), which paints the
 * still layer from the layout and puts the chutes on top. The pictures of chutes alone use the
 * same paintChutes as the yards, so a change there shows in both.
 */
import { drawSiteHouse } from '../../../src/render/site/house/house.ts';
import type { SiteLayout } from '../../../src/render/site/kit/model.ts';
import type { SiteScene } from '../../../src/render/site/kit/scene.ts';
import { castShadows } from '../../../src/render/site/kit/shadows.ts';
import { siteColors } from '../../../src/render/site/kit/site-colors.ts';
import { drawSecondCrane } from '../../../src/render/site/machines/second-crane.ts';
import { drawStaticLayer } from '../../../src/render/site/view/still-layer.ts';
import { drawSiteOffice } from '../../../src/render/site/yard/cabins.ts';
import { containerSize, drawContainer } from '../../../src/render/site/yard/containers.ts';
import { drawChuteCanopy } from '../../../src/render/site/yard/debris-chute.ts';
import * as equipment from '../../../src/render/site/yard/equipment.ts';
import { drawSiteFence } from '../../../src/render/site/yard/hoarding.ts';
import * as materials from '../../../src/render/site/yard/materials.ts';
import { drawSalesBanner } from '../../../src/render/site/yard/sales-banner.ts';
import type { SitePart, SiteParts } from '../parts.ts';
import type { SiteStage } from '../sample-site.ts';

/** With its shadow, as in the yard. */
const standing = (paint: (scene: SiteScene) => void) => (scene: SiteScene) => {
  // The painter runs twice, first for the shadows and then for the things above them. It must draw
  // the same both times, so keep counters and random values out of it.
  castShadows(scene, () => paint(scene));
  paint(scene);
};

function paintChutes(scene: SiteScene, { K, show, gap }: SiteLayout) {
  // The step matches the one between houses: queue 0 is at 0, queue 1 at Lx + gap. The position in
  // show counts, not a number of the queue itself.
  for (const [n, queue] of show.entries()) drawChuteCanopy(scene, K, queue, n * (K.Lx + gap));
}

/**
 * What comes in more is spread last and wins over stage and share. The yard of three uses it to
 * add a queue and a plan.
 */
const yardAt = (stage: SiteStage, share: number, more: SitePart['house'] = {}): SitePart => ({
  span: 62,
  at: [8, 6, 0],
  house: { stage, share, ...more },
  paint(scene, layout) {
    // The still layer has to come first, since the chutes and canopies are painted over it.
    drawStaticLayer(scene, layout);
    paintChutes(scene, layout);
  },
});

export default {
  'heaps and pallets': {
    span: 13,
    at: [0, 0, 0.5],
    paint: standing((scene) => {
      // Colours pass through scene.byNight inside the painter, because they depend on the scene,
      // which exists just while a picture is painted.
      materials.drawHeap(scene, -4, 0, 1.9, 1.3, scene.byNight(siteColors.sandHeap));
      materials.drawHeap(scene, 0, -4, 1.9, 1.4, scene.byNight(siteColors.gravelHeap), 'gravel');
      materials.drawPallet(scene, 0, 0);
      materials.drawPallet(scene, 1.6, 0, 'brick');
      materials.drawPallet(scene, 3.2, 0, 'bag');
      materials.drawCableDrum(scene, 1, 2.5);
    }),
  },
  racks: {
    span: 14,
    at: [0, 0, 0.5],
    paint: standing((scene) => {
      materials.drawRebarRack(scene, -3, -4, 7);
      materials.drawPipeStack(scene, -3, -1.6);
      materials.drawSheetStack(scene, -5, 1.4);
      materials.drawTimberStack(scene, -4, 3);
    }),
  },
  slabs: {
    span: 12,
    at: [0, 0, 0.5],
    paint: standing((scene) => {
      materials.drawSlabStack(scene, -4, -2, 3, 3.4, 1.3, scene.sitePalette.form, 'ply');
      materials.drawSlabStack(scene, 0.5, -2, 3, 3.6, 1.3, scene.sitePalette.glass, 'conc');
      // This stack leaves out the size, colour and texture, and so shows the defaults next to two
      // stacks that set them.
      materials.drawSlabStack(scene, -2, 1.5, 4);
    }),
  },
  equipment: {
    span: 12,
    at: [0, 0, 0.8],
    paint: standing((scene) => {
      equipment.drawToilet(scene, -1, -3.5);
      equipment.drawGenerator(scene, 1.5, -3);
      equipment.drawDrumMixer(scene, 2.5, 0);
      equipment.drawSkip(scene, -4, 0);
      equipment.drawBarrierRow(scene, -3.5, 3.5, 3.5);
    }),
  },
  floodlight: { span: 26, at: [2, 2, 3], paint: standing((scene) => equipment.drawFloodlight(scene, 0, 0)) },
  'site office': { span: 15, at: [-3, -2, 2.4], paint: standing((scene) => drawSiteOffice(scene, 0)) },
  containers: {
    span: 15,
    at: [0, 0, 2],
    paint: standing((scene) => {
      const { length, shortLength, height } = containerSize;
      drawContainer(scene, 0, -4, length, 0, scene.byNight(siteColors.containerRust));
      // Its base is the height of one container, so it rests on the one before, half a unit
      // further along j. The lower one must be drawn first.
      drawContainer(scene, 0, -3.5, length, height, scene.byNight(siteColors.containerSand));
      drawContainer(scene, 0, 2.7, shortLength, 0, scene.byNight(siteColors.containerGreen));
      drawContainer(scene, -6, 0, shortLength, 0, scene.byNight(siteColors.containerRust), 'x');
    }),
  },
  'hoarding behind': { span: 13, at: [7, 0, 0.8], paint: standing((scene) => drawSiteFence(scene, 'y', 0, 14, 0)) },
  'hoarding beside': { span: 13, at: [0, 7, 0.8], paint: standing((scene) => drawSiteFence(scene, 'x', 0, 14, 0)) },
  'sales board': {
    span: 11,
    at: [-4.5, 25, 2.8],
    // The copy of K fixes Ly at 12, so the board stays in the middle of the picture whatever the
    // depth of the sample house. standing() is called in here because K is known only once the
    // picture is painted.
    paint: (scene, { K }) => standing((again) => drawSalesBanner(again, { ...K, Ly: 12 }))(scene),
  },
  'chute and canopy': {
    span: 30,
    at: [8, 12, 6],
    house: { stage: 'facade', share: 0.3 },
    paint: paintChutes,
  },
  'chute of a stepped house': {
    span: 60,
    at: [8, 10, 14],
    house: { stage: 'facade', share: 0.3, plan: { arch: 'terrace', floors: 9 } },
    paint(scene, layout) {
      // The house goes first and the chute over it. Both start at 0 for the first queue, so the
      // chute meets the steps of the terrace.
      for (const queue of layout.show) drawSiteHouse(scene, layout.K, queue, 0);
      paintChutes(scene, layout);
    },
  },
  'second crane': {
    span: 66,
    at: [8, -4, 50],
    house: { stage: 'frame', share: 0.7, plan: { floors: 16 } },
    paint(scene, { K, show }) {
      // Sixteen storeys of 3.2 reach 51.2, and the middle at height 50 puts the top of such a
      // house near the centre of the picture.
      for (const queue of show) drawSecondCrane(scene, K, queue);
    },
  },
  'yard 1 pit': yardAt('pit', 0.5),
  'yard 2 foundation': yardAt('found', 0.5),
  'yard 3 frame': yardAt('frame', 0.5),
  'yard 4 walls': yardAt('walls', 0.5),
  'yard 5 facade': yardAt('facade', 0.5),
  'yard 6 landscaping': yardAt('land', 0.7),
  'yard 7 finished': yardAt('done', 1),
  'yard of three': yardAt('walls', 0.5, { queue: 1, plan: { phases: 3, floors: 6 } }),
} satisfies SiteParts;
