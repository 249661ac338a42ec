/*
 * Paints whole houses on bare ground, one picture for each named entry of a record. A wish for a
 * stage, share or plan goes through house() into a SitePart; paintPart later builds the layout
 * from that wish and hands it to the part's paint. Small helpers fix the common wishes, and loops
 * combine them with styles, shapes, crowns and balconies. The whole record reaches tiles in one
 * call.
 */
import { facadeStyles } from '../../src/render/common/facades.ts';
import { drawSiteHouse } from '../../src/render/site/house/house.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { paintPart, partSize, type SitePart } from './parts.ts';
import { type SiteWish, siteStages } from './sample-site.ts';

const house = (wish: SiteWish, cut: boolean, span = 56): SitePart => ({
  house: wish,
  span,
  at: [9, 4, 15],
  paint(scene, { K, show, gap }) {
    // Set before the loop, so that one choice holds for all queues of the picture. paintPart makes
    // a new scene each time, so the flag does not reach the next picture.
    scene.cut = cut;
    show.forEach((queue, n) => {
      // Queue n starts n lengths and gaps along: with Lx 19 and a gap of 5 the third stands at 48.
      // The copy leaves the layout's own queue as it was.
      drawSiteHouse(scene, K, { ...queue, me: true }, n * (K.Lx + gap));
    });
  },
});

const finished = (plan: SiteWish['plan']) => ({
  closed: house({ stage: 'done', plan }, false),
  open: house({ stage: 'done', plan }, true),
});
const underWay = (plan: SiteWish['plan']) => house({ stage: 'frame', share: 0.8, plan }, true);

const shapes = ['bar', 'lshape', 'terrace', 'podium', 'ushape', 'round'];

/**
 * Without the guard an undefined place would replace the one from house(), and paintPart would
 * fall back to [0, 0, 0].
 */
const near = (wish: SiteWish, at: SitePart['at']): SitePart => ({ ...house(wish, true, 18), ...(at && { at }) });

const parts: Readonly<Record<string, SitePart>> = {
  'near flats': near({ stage: 'facade', share: 0.7 }, [12, 8, 5]),
  'near works': near({ stage: 'frame', share: 0.75 }, [12, 8, 18]),
  'near scaffold': near({ stage: 'frame', share: 0.75 }, [20, 6, 16]),
  'closed stage frame': house({ stage: 'frame', share: 0.8 }, false),
  'closed stage facade': house({ stage: 'facade', share: 0.5 }, false),
  ...Object.fromEntries(
    siteStages.flatMap((stage) =>
      [0.3, 0.8].map((share) => [`stage ${stage} ${share}`, house({ stage, share }, stage !== 'done')]),
    ),
  ),
  ...Object.fromEntries(
    Object.keys(facadeStyles).flatMap((style) => {
      const { closed, open } = finished({ style });
      return [
        [`facade ${style}`, closed],
        [`facade ${style} open`, open],
        [`facade ${style} under way`, underWay({ style })],
      ];
    }),
  ),
  ...Object.fromEntries(
    shapes.flatMap((arch) => {
      const { closed, open } = finished({ arch, style: 'duo' });
      return [
        [`shape ${arch}`, closed],
        [`shape ${arch} open`, open],
        [`shape ${arch} under way`, underWay({ arch, style: 'duo' })],
      ];
    }),
  ),
  ...Object.fromEntries(
    ['flat', 'roof', 'crown'].map((crown) => [`crown ${crown}`, finished({ crown, style: 'stone', floors: 7 }).closed]),
  ),
  ...Object.fromEntries(
    ['std', 'french', 'loggia', 'pano'].map((balc) => [`balconies ${balc}`, finished({ balc, style: 'panel' }).closed]),
  ),
  ...Object.fromEntries(
    [2, 3, 4, 5].flatMap((phases) =>
      ['roof', 'crown', 'flat'].map((crown) => {
        const wish = {
          stage: 'facade',
          queue: 1,
          plan: { phases, crown, arch: phases % 2 ? 'bar' : 'terrace' },
        } as const;
        // Span and middle grow with the number of queues: 3 phases give a span of 90 and i = 24.
        return [`queues ${phases} ${crown}`, { ...house(wish, true, 30 * phases), at: [8 * phases, 4, 12] as const }];
      }),
    ),
  ),
};

/** Houses alone, without yard and street: as crews, machines and people of the site find them. */
export default function draw(host: HTMLElement, look: Look): void {
  const painters = Object.entries(parts).map(([name, part]) => [
    name,
    (ctx: CanvasRenderingContext2D) => paintPart(ctx, look, part),
  ]);
  tiles(host, look, partSize, Object.fromEntries(painters));
}
