/*
 * Trees are drawn straight onto the site's canvas, from the ground up, each part covering what
 * came before. `drawSiteTree` lets the region and the seed choose the kind, lays the shadow and
 * then hands one `Tree` record to the helper for that kind. Palms bring their own trunk; the
 * others get a straight one first, then tiers, a crown or bare branches. Season, snow and night
 * change colours and shapes, while the clock moves only the sway. Bush colours follow the same
 * seasons but are fetched separately.
 */
import { shadeColor } from '../../../base/colors.ts';
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { lerp } from '../../../base/numbers.ts';
import { fillEllipse } from '../../common/canvas.ts';
import type { CityTree } from '../../common/city-styles.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors, treeColors } from '../../common/town-colors.ts';
import { fillPolygon, strokeLines, strokeSegment } from './faces.ts';
import { snowCapColour } from './palette.ts';
import { sitePoint } from './projection.ts';
import type { SiteScene } from './scene.ts';
import { autumnCrowns, siteColors } from './site-colors.ts';

export type SiteTree = 'round' | 'birch' | 'sakura' | 'olive' | 'plane' | 'conifer' | 'cypress' | 'palm';

/** What grows where a region has a tree of its own: that one up to a share of the seeds, else the other. */
const regionalTrees: Readonly<Record<CityTree, readonly [share: number, own: SiteTree, other: SiteTree]>> = {
  palm: [0.75, 'palm', 'round'],
  conifer: [0.65, 'conifer', 'round'],
  sakura: [0.5, 'sakura', 'round'],
  birch: [0.6, 'birch', 'round'],
  plane: [1, 'plane', 'plane'],
  med: [0.5, 'cypress', 'olive'],
};
const birchShare = 0.25;

/**
 * A region's own tree comes first, then a share of conifers, then the birch rule; the first that
 * applies decides.
 */
export function treeKindFor({ sitePalette: { th, tk } }: SiteScene, seed: number): SiteTree {
  // Chance comes from the seed alone, so a tree keeps its kind from one frame to the next.
  const chance = latticeNoise(seed, 811);
  if (th.tree) {
    const [share, own, other] = regionalTrees[th.tree];
    // A chance of 0.6 gives a palm where the share is 0.75, but an olive under `med`, where
    // cypresses end at 0.5.
    return chance < share ? own : other;
  }
  // Compared with undefined on purpose of the type: a share of 0 still counts as given and keeps
  // the birch rule out.
  if (th.conifer !== undefined) return chance < th.conifer ? 'conifer' : 'round';
  return tk === 'ru' && chance < birchShare ? 'birch' : 'round';
}

/**
 * These three are used as they stand, day and night, while trunks and crowns pass through
 * `byNight`.
 */
const coconut = '#6b4a2a';
const palmRing = 'rgba(0,0,0,0.25)';
const birchMark = '#2a2a2a';

/** A tree under way. `k` is its size, `sway` how far the wind bends it, in pixels. */
interface Tree {
  scene: SiteScene;
  i: number;
  j: number;
  k: number;
  /**
   * Beyond the kind, it turns the fronds of a palm, picks the autumn colour and sets the phase of
   * the sway.
   */
  seed: number;
  sway: number;
}

function drawPalm({ scene, i, j, k, seed, sway }: Tree) {
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  // A point on the trunk: height grows evenly, the lean with the square. Halfway up it is 2.8 `k`
  // high but has only a quarter of the lean.
  const at = (share: number) => sitePoint(scene, i + 0.5 * k * share ** 2, j - 0.4 * k * share ** 2, 5.6 * k * share);
  const [foot, bend, top] = [at(0), sitePoint(scene, i + 0.05, j, 3 * k), at(1)];
  const curve = (fromX: number, fromY: number, cx: number, cy: number, x: number, y: number) => {
    ctx.beginPath();
    ctx.moveTo(fromX, fromY);
    ctx.quadraticCurveTo(cx, cy, x, y);
    ctx.stroke();
  };

  // The context is shared with all other drawing, so the round cap is put back to butt at the end;
  // a return in between would leave it set.
  ctx.lineCap = 'round';
  ctx.strokeStyle = byNight(treeColors.palmTrunk);
  ctx.lineWidth = Math.max(1.4, 0.26 * s * k);
  curve(foot.x, foot.y, bend.x, bend.y, top.x, top.y);
  // Five rings at sixths of the height, none at the foot or the top.
  const rings = [1, 2, 3, 4, 5].map((n) => {
    const { x, y } = at(n / 6);
    return [
      { x: x - 0.13 * s * k, y },
      { x: x + 0.13 * s * k, y },
    ];
  });
  strokeLines(scene, rings, palmRing, Math.max(0.6, 0.05 * s));

  const frond = byNight(siteColors.palmFrond);
  const reach = 2.3 * s * k;
  ctx.lineWidth = Math.max(1.2, 0.34 * s * k);
  for (let n = 0; n < 8; n++) {
    // Eight fronds, 45 degrees apart. The seed, taken as radians, turns the whole crown, so palms
    // do not all look alike.
    const angle = (2 * Math.PI * n) / 8 + seed;
    const [dx, dy] = [reach * Math.cos(angle), 0.5 * reach * Math.sin(angle)];
    // Only the fronds move in the wind; trunk and nuts stay where they are.
    const x = top.x + sway;
    ctx.strokeStyle = n % 2 === 1 ? frond : shadeColor(frond, 1.15);
    // Canvas y grows downward: the control point is lifted by 0.32 of the reach and the tip
    // dropped by 0.28, which arches the frond.
    curve(x, top.y, x + 0.55 * dx, top.y + 0.55 * dy - 0.32 * reach, x + dx, top.y + dy + 0.28 * reach);
  }
  for (const side of [-0.2, 0.2]) {
    fillEllipse(ctx, top.x + side * s * k, top.y + 0.25 * s * k, 0.16 * s * k, 0.16 * s * k, coconut);
  }
  ctx.lineCap = 'butt';
}

function drawCypress({ scene, i, j, k, sway }: Tree) {
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  const { x, y } = sitePoint(scene, i, j, 3.2 * k);
  fillEllipse(ctx, x + 0.5 * sway, y, 0.75 * s * k, 2.7 * s * k, byNight(treeColors.cypress));
  fillEllipse(ctx, x - 0.25 * s * k, y - 0.4 * s * k, 0.3 * s * k, 1.8 * s * k, 'rgba(255,255,255,0.1)');
}

function drawConifer({ scene, i, j, k }: Tree) {
  const { viewScale: s, byNight, sitePalette } = scene;
  // Tiers go from the bottom up. For `k` = 1 they span 0.8 to 3.1, 2.05 to 4.35 and 3.3 to 5.6, so
  // each covers the tip of the one below.
  for (let n = 0; n < 3; n++) {
    const foot = (0.8 + 1.25 * n) * k;
    const half = (1.6 - 0.42 * n) * s * k;
    const [base, top] = [sitePoint(scene, i, j, foot), sitePoint(scene, i, j, foot + 2.3 * k)];
    const tier = (width: number, y: number) => [{ x: top.x - width, y }, top, { x: top.x + width, y }];
    fillPolygon(scene, tier(half, base.y), shadeColor(byNight(siteColors.fir), 1 + 0.06 * n));
    if (sitePalette.snow) {
      // Width and depth share the factor 0.42, so the snow ends exactly on the sloping sides of
      // its tier. Changing just one would make it stick out or fall short.
      fillPolygon(scene, tier(0.42 * half, lerp(top.y, base.y, 0.42)), snowCapColour(scene));
    }
  }
}

function drawBranches({ scene, i, j, k }: Tree, color: string) {
  const fork = sitePoint(scene, i, j, 1.6 * k);
  // `n` serves as an angle in radians, from 0 to 3, which fans out the four branches from the
  // fork.
  const branches = [0, 1, 2, 3].map((n) => [fork, sitePoint(scene, i + 1.2 * Math.cos(n), j + Math.sin(n), 3.4 * k)]);
  strokeLines(scene, branches, color, Math.max(0.7, 0.1 * scene.viewScale));
}

/** Discs of a crown: how far aside, how high, radius. The uppermost is the lightest. */
type Crown = readonly (readonly [aside: number, height: number, radius: number])[];
/**
 * Round trees, sakura and olive have no entry in `crowns` and share this shape; only their colour
 * can tell them apart.
 */
const roundCrown: Crown = [
  [0, 3.2, 1.5],
  [-0.6, 2.6, 1.1],
  [0.7, 2.7, 1.1],
];
const crowns: Readonly<Partial<Record<SiteTree, Crown>>> = {
  plane: [
    [0, 3.4, 1.8],
    [-1, 2.8, 1.3],
    [1.1, 2.9, 1.3],
    [0.2, 2.5, 1.2],
  ],
  birch: [
    [0, 3.4, 1.1],
    [-0.4, 2.7, 0.9],
    [0.5, 2.9, 0.85],
  ],
};

function crownColor({ byNight, sitePalette: { season } }: SiteScene, kind: SiteTree, seed: number): string {
  // Autumn is asked first and so overrides the colour of every kind that has a crown of discs.
  if (season === 'autumn') return byNight(cycle(autumnCrowns, seed));
  if (kind === 'sakura' && season === 'spring') return byNight(siteColors.blossom);
  if (kind === 'birch') return byNight(treeColors.birch);
  if (kind === 'olive') return byNight(siteColors.olive);
  return byNight(kind === 'plane' ? siteColors.planeCrown : siteColors.roundCrown);
}

function drawCrown({ scene, i, j, k, seed, sway }: Tree, kind: SiteTree) {
  const color = crownColor(scene, kind, seed);
  for (const [aside, height, radius] of crowns[kind] ?? roundCrown) {
    // A disc moves aside by going up i and down j alike: 0.7 becomes 0.42 on each.
    const { x, y } = sitePoint(scene, i + 0.6 * aside, j - 0.6 * aside, height * k);
    const r = radius * scene.viewScale * k;
    // The height is compared before `k` scales it, so small trees too have their one light disc.
    fillEllipse(scene.siteCtx, x + sway, y, r, r, height > 3 ? shadeColor(color, 1.08) : color);
  }
}

/** A tree of this region in this season, `k` of its usual size. The same seed gives the same tree. */
export function drawSiteTree(scene: SiteScene, i: number, j: number, k: number, seed: number) {
  const { siteCtx, viewScale: s, byNight, sitePalette, siteClock, reducedMotion } = scene;
  const kind = treeKindFor(scene, seed);
  // At most a tenth of a unit to either side. The seed shifts the phase, so neighbours do not
  // swing in step; with reduced motion the tree stands still.
  const sway = reducedMotion ? 0 : 0.1 * s * Math.sin(siteClock / 1300 + seed);
  const tree: Tree = { scene, i, j, k, seed, sway };
  const foot = sitePoint(scene, i, j);
  fillEllipse(siteCtx, foot.x, foot.y, 1.4 * s * k, 0.6 * s * k, byNight(townColors.shadow));
  if (kind === 'palm') return drawPalm(tree);

  const width = Math.max(1.4, 0.3 * s * k);
  if (kind === 'conifer' || kind === 'cypress') {
    // The short trunk is enough for a conifer: its lowest tier starts at 0.8 `k`, below the
    // trunk's end at `k`.
    strokeSegment(scene, foot, sitePoint(scene, i, j, k), byNight(treeColors.trunk), width);
    return kind === 'conifer' ? drawConifer(tree) : drawCypress(tree);
  }

  const bark = byNight(kind === 'birch' ? treeColors.birchTrunk : treeColors.trunk);
  strokeSegment(scene, foot, sitePoint(scene, i, j, 2.2 * k), bark, width);
  if (kind === 'birch') {
    // Marks at 0.5, 1.1 and 1.7 `k`, all below the trunk's end at 2.2 `k`. They reach further left
    // than right but stay within its width.
    const marks = [0, 1, 2].map((n) => {
      const { x, y } = sitePoint(scene, i, j, (0.5 + 0.6 * n) * k);
      return [
        { x: x - 0.4 * width, y },
        { x: x + 0.2 * width, y },
      ];
    });
    strokeLines(scene, marks, birchMark, Math.max(0.6, 0.06 * s));
  }
  // Leaves fall only if it is winter and neither the theme nor the site's state is warm. Conifers,
  // cypresses and palms have returned before this.
  const isBare = sitePalette.season === 'winter' && !sitePalette.th.warm && !scene.getSiteState().warm;
  if (isBare) drawBranches(tree, bark);
  else drawCrown(tree, kind);
}

const bush: Pair = [siteColors.leaf[0], '#2f6a40'];
const autumnBush = '#c98a3a';

/** Of bushes along the street, on roofs and terraces. */
export function bushColor(scene: SiteScene): string {
  const { sitePalette, byNight } = scene;
  // Snow goes before the season, so a snowy autumn gives white bushes too.
  if (sitePalette.snow) return snowCapColour(scene);
  return sitePalette.season === 'autumn' ? autumnBush : byNight(bush);
}
