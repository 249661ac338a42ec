/*
 * Draws single jobs on the site, such as a pit, a pour or a delivery, by setting mostly fixed
 * shapes before a background from pieces.ts. Some measures and colours vary by chance, and the
 * draws run in the order in which the code reaches them. That is why many entries store the
 * background in a constant before they pick a colour: built later, it would take other draws and
 * the photo would change. Within a joined string, what comes later covers what comes before.
 */
import { CONCRETE_TONES, darker, freshRebar, puddle, rebar, SOIL_TONES, shaded } from './palettes.ts';
import {
  photoAnyWorker,
  photoCat,
  photoDistance,
  photoGround,
  photoOpenGround,
  photoPallet,
  photoSky,
  photoTruck,
} from './pieces.ts';
import {
  type Drawing,
  hLines,
  path,
  photoDefectRing,
  photoFade,
  svgCircle,
  svgEllipse,
  svgFillPath,
  svgRect,
  svgStrokePath,
  vLines,
} from './shapes.ts';

/** One piece of work, seen from the ground: strokes from back to front, chance in the order in which it is named. */
export const worksPhotos = {
  pit_excavator(p) {
    const ground = photoOpenGround(p, 40);
    // The machine is placed by x alone, from 30 to 70. Its bucket reaches 31 to the left and the
    // worker stands 26 to the right, so both ends stay in the photo.
    const x = 30 + 40 * p.r();
    const color = p.r.pick(['#e6b01f', '#f0a21c', '#d9c51f']);
    return (
      ground +
      svgFillPath('M0 52L22 48H98L120 52V90H0z', '#6a5640') +
      svgFillPath('M0 60L26 54H94L120 60V90H0zM0 53.5L21 49.5l4 3L0 58zM120 53.5L99 49.5l-4 3L120 58z', '#5b4934') +
      svgRect(x - 12, 76, 26, 5, '#2b2d30', 'rx="2.5"') +
      svgRect(x - 10, 67, 22, 9, color, 'rx="1"') +
      svgRect(x + 4, 60, 8, 8, color, 'rx="1"') +
      svgRect(x + 5, 61, 5, 4, '#26343f') +
      svgStrokePath(path`M${x - 6} 68L${x - 18} 50L${x - 28} 66`, color, 2.4, 'stroke-linejoin="round"') +
      svgFillPath(path`M${x - 31} 64l6 1.5l1 5.5q-4 2.5-8 .5z`, '#444') +
      photoAnyWorker(p, x + 26, 82, 0.9)
    );
  },

  pit_puddle(p) {
    // The ground gets its colour here, so no soil tone is picked, and the sky is drawn without the
    // town.
    return (
      photoSky(p, 22) +
      photoGround(p, 22, '#7d6a52') +
      svgRect(0, 28, 120, 62, photoFade(p, 'f', '#75624a', '#4f4030')) +
      svgEllipse(56 + 10 * p.r(), 64, 40, 12, puddle) +
      svgEllipse(50, 62, 22, 4, '#a6bccb', 'opacity=".6"') +
      svgStrokePath('M30 66h14M70 68h18M40 70h10', '#d4e2ea', 0.6) +
      svgRect(96, 46, 12, 9, '#e0a12a', 'rx="1"') +
      svgStrokePath('M97 52C90 52 92 60 84 62', '#22262a', 1.4) +
      svgRect(0, 22, 120, 6, '#8a7254') +
      (p.r() < 0.5 ? photoDefectRing(60, 64, 16) : '')
    );
  },

  pit_sheet(p) {
    const distance = photoDistance(p, 26);
    const steel = p.r.pick(['#7d8894', '#8a6a52', '#6d7f86']);
    // The fade covers everything below the horizon, but the steel then hides it down to y 66, so
    // it shows only as the floor of the pit.
    return (
      distance +
      svgRect(0, 26, 120, 64, photoFade(p, 'f', '#5d4a37', '#86705a')) +
      svgRect(0, 26, 120, 40, steel) +
      svgStrokePath(vLines(2, 26, 40, 30, 4), darker(steel, 0.3), 1.6) +
      svgRect(0, 26, 120, 3, '#4a4f53') +
      svgRect(0, 44, 120, 3.5, '#c9a227') +
      svgStrokePath('M22 47L6 86M98 47L114 86', '#9a7a22', 2.4) +
      photoAnyWorker(p, 60, 82, 1)
    );
  },

  dump_truck(p) {
    const ground = photoOpenGround(p, 50);
    // The heap's crest lies between y 35 and 41, always above the body's rim at 49. The T in the
    // path mirrors the first curve's control point, which makes the crest smooth at x 52.
    const top = 49 - (8 + 6 * p.r());
    const heap = svgFillPath(path`M18 49Q34 ${top} 52 ${top}T80 49z`, p.r.pick(SOIL_TONES));
    return ground + photoTruck(p, 15, 74, svgFillPath('M14 49H83L80 65H18z', '#c9752c') + heap);
  },

  found_rebar(p) {
    const distance = photoDistance(p, 24);
    const slab = p.r.pick(CONCRETE_TONES);
    let mesh = '';
    // The square term widens the gaps toward the viewer: the first rows are at y 26 and 26.9,
    // about 0.9 apart, while those for i 11 and 12 are at about 73.7 and 82.2.
    for (let i = 0; i < 14; i++) mesh += path`M0 ${26 + 0.34 * i * i + 0.6 * i}h120`;
    // Bars fan out from x 60, 2.2 apart at the horizon and 11 apart at the lower edge: for j 2 the
    // bar runs from 64.4 to 82.
    for (let j = -8; j <= 16; j++) mesh += path`M${60 + 2.2 * j} 24L${60 + 11 * j} 90`;
    // The same mesh is stroked twice, wide and dark, then thin and moved by 1 each way, so the
    // dark one looks like the shadow of the other.
    return (
      distance +
      svgRect(0, 24, 120, 66, slab) +
      svgRect(0, 24, 120, 66, '#3a4a5a', 'opacity=".12"') +
      svgStrokePath(mesh, '#4a2c1e', 0.9) +
      svgStrokePath(mesh, freshRebar, 0.4, 'transform="translate(1 1)"') +
      photoAnyWorker(p, 30 + 60 * p.r(), 62 + 10 * p.r(), 1.4)
    );
  },

  found_pour(p) {
    const distance = photoDistance(p, 26);
    // Four draws set the heights of the edge from left to right. The hose takes the next one, so
    // the two constants can't change places.
    const edge = path`M0 90V${50 + 6 * p.r()}Q30 ${40 + 8 * p.r()} 62 ${46 + 6 * p.r()}T120 ${44 + 8 * p.r()}V90z`;
    const hose = path`M74 46C70 52 68 58 66 ${64 + 6 * p.r()}M74 46C82 30 96 20 120 18`;
    // The mesh covers the whole floor, and the concrete is painted over it, so bars remain visible
    // only beyond the edge of the pour.
    return (
      distance +
      svgRect(0, 26, 120, 64, '#8d8a80') +
      svgStrokePath(hLines(0, 30, 120, 12, 5) + vLines(0, 26, 64, 24, 5), '#6a3a22', 0.5) +
      svgFillPath(edge, photoFade(p, 'c', '#9a9e9f', '#6f7477')) +
      svgEllipse(60, 68, 18, 4, '#80868a') +
      svgStrokePath(hose, '#2c3136', 3, 'stroke-linecap="round"') +
      photoAnyWorker(p, 40, 80, 1.5) +
      photoAnyWorker(p, 86, 78, 1.4)
    );
  },

  mixer(p) {
    const ground = photoOpenGround(p, 50);
    const color = p.r.pick(['#e8e8e2', '#e08a2e', '#5f93bd', '#d9cf5a']);
    const blades = svgStrokePath('M48 46l10 18M30 46l10 18', darker(color, 0.3), 1.4);
    // The group turns drum and blades together about the drum's middle. Minus 6 degrees is
    // anticlockwise, which lifts the end next to the cab.
    const drum = `<g transform="rotate(-6 42 56)">${svgEllipse(42, 56, 26, 10, color)}${blades}</g>`;
    return ground + photoTruck(p, 15, 74, drum);
  },

  pump(p) {
    const ground = photoOpenGround(p, 56);
    const color = p.r.pick(['#e8e8e2', '#d8452f', '#e1a12a']);
    const lorry = photoTruck(p, 12, 76, svgRect(14, 60, 54, 7, '#5c656e'));
    // With top between 14 and 22, the boom's last joint at top + 32 is at y 46 to 54, so the final
    // stretch to 56 always goes down. The lorry has to be built before this draw, since it picks
    // its cab colour.
    const top = 14 + 8 * p.r();
    const boom = path`M40 60L60 ${top}L95 ${top + 10 + 8 * p.r()}L110 ${top + 32}V56`;
    return (
      ground +
      lorry +
      svgStrokePath(boom, color, 2.6, 'stroke-linejoin="round"') +
      svgStrokePath(path`M44 60L60 ${top}L95 ${top + 12}`, '#2c3136', 0.6)
    );
  },

  formwork(p) {
    const distance = photoDistance(p, 30);
    const slab = svgRect(0, 72, 120, 18, p.r.pick(CONCRETE_TONES));
    const plywood = p.r.pick(['#c8964f', '#d8452f', '#e0b040', '#a8794a']);
    let ties = '';
    // Two rows of five: i % 5 gives the column and i < 5 the row. For i 7 the tie is at x 14 + 46
    // = 60 and y 58.
    for (let i = 0; i < 10; i++) ties += svgCircle(14 + 23 * (i % 5), i < 5 ? 37 : 58, 1.1, '#333');
    // The bars reach down to y 36 and the panel starts at 30, so it must come after them to hide
    // their lower ends.
    return (
      distance +
      slab +
      svgStrokePath(vLines(4, 14, 22, 26, 4.5), rebar, 0.6) +
      svgRect(2, 30, 116, 42, plywood) +
      svgStrokePath(hLines(2, 44, 116, 2, 14) + vLines(25, 30, 42, 4, 23), shaded(plywood, 0.35), 1) +
      ties +
      svgStrokePath('M10 72L22 34M110 72L98 34', '#e9c23a', 1.6) +
      photoAnyWorker(p, 40 + 40 * p.r(), 88, 1.2)
    );
  },

  rebar_cage(p) {
    let photo = photoDistance(p, 70) + svgRect(0, 70, 120, 20, p.r.pick(CONCRETE_TONES));
    for (let i = 0; i < 2; i++) {
      const x = 25 + 50 * i + 6 * p.r();
      // The second cage starts 6 lower and its bars are 6 shorter, so both end at y 70, on the
      // slab. Four bars with gaps of 14 / 3 make a cage 14 wide.
      photo +=
        svgStrokePath(vLines(x, 8 + 6 * i, 62 - 6 * i, 4, 14 / 3), rebar, 1.2) +
        svgStrokePath(hLines(x - 0.5, 12 + 6 * i, 15, 10, 5.6), freshRebar, 0.7);
    }
    // The first cage starts at x 25 to 31 and is 14 wide, so x 38 is above it wherever chance puts
    // it.
    const bird = svgEllipse(38, 10, 3, 2, '#4d5460') + svgCircle(40.5, 8.5, 1.5, '#4d5460');
    return photo + (p.r() < 0.4 ? bird : '') + photoAnyWorker(p, 60, 86, 1.1);
  },

  slab_top(p) {
    return (
      photoDistance(p, 40) +
      svgRect(0, 40, 120, 50, p.r.pick(CONCRETE_TONES)) +
      svgRect(0, 40, 120, 4, '#d0d2d0') +
      svgStrokePath(vLines(10, 34, 8, 8, 14), rebar, 0.8) +
      svgStrokePath(vLines(14, 54, 30, 6, 18), '#b08a5a', 1.6, 'opacity=".75"') +
      svgEllipse(70, 70, 22, 5, '#7c8084') +
      photoAnyWorker(p, 30 + 30 * p.r(), 74, 1.4) +
      photoAnyWorker(p, 80 + 20 * p.r(), 66, 1.1)
    );
  },

  block_pallets(p) {
    const ground = photoOpenGround(p, 50);
    const color = p.r.pick(['#e2ded2', '#c9cdcc', '#d0a27e', '#b9673f']);
    let pallets = '';
    // The remainder puts the middle pallet at y 60 and its neighbours at 54. Each load gets its
    // own height, 18 to 24, but the colour is picked once for all three.
    for (let i = 0; i < 3; i++) pallets += photoPallet(8 + 37 * i, 54 + 6 * (i % 2), 30, 18 + 6 * p.r(), color);
    // The middle pallet is lower: the cat lies on a board from one neighbour to the other.
    const cat = p.r() < 0.35 ? svgRect(32, 54.6, 56, 1.8, '#a87f4f') + photoCat(p, 70, 53, 0.6) : '';
    return ground + pallets + cat + svgRect(0, 82, 120, 8, '#000', 'opacity=".08"');
  },

  cat_pallet(p) {
    return (
      photoOpenGround(p, 48) +
      photoPallet(20, 46, 80, 26, p.r.pick(['#c98a5e', '#e4e2dc', '#b5bab9'])) +
      photoCat(p, 56 + 10 * p.r(), 42, 1.3)
    );
  },

  thermos(p) {
    const ground = photoOpenGround(p, 50);
    const color = p.r.pick(['#3f6f8f', '#4f7f5a', '#c9cdcf', '#d8452f']);
    const steam = 'M65 44c-3 -4 3 -6 0 -10s3 -6 0 -10M70 44c-3 -4 3 -6 0 -10';
    return (
      ground +
      svgRect(0, 62, 120, 28, '#a57b4e') +
      svgRect(30, 20, 16, 46, color, 'rx="1.5"') +
      svgRect(30, 16, 16, 6, '#333', 'rx="1.5"') +
      svgRect(30, 30, 16, 3, '#ddd') +
      svgRect(60, 48, 14, 16, '#ece8df', 'rx="1.5"') +
      svgEllipse(67, 48, 7, 2, '#8a4a22') +
      svgStrokePath(steam, '#fff', 0.8, 'opacity=".7"') +
      (p.r() < 0.5 ? svgRect(84, 56, 22, 8, '#d9a45e', 'rx="3"') : '')
    );
  },

  rebar_delivery(p) {
    let load = '';
    // Four bars per bundle are stacked upward, 1.3 apart, and each bundle starts 5 above the one
    // before: the first at y 63 up to 59.1, the next at 58. The frame of the lorry begins at y 65.
    for (const [bundle, color] of [rebar, '#a05a34', '#7a4226'].entries()) {
      load += svgStrokePath(hLines(10, 63 - 5 * bundle, 68, 4, -1.3), color, 1.1);
    }
    const stanchions = svgStrokePath(vLines(24, 46, 18, 3, 20), '#333', 0.8);
    // The stanchions are joined after the load so that they stand in front of the bars.
    return photoOpenGround(p, 50) + photoTruck(p, 12, 74, load + stanchions);
  },
} satisfies Record<string, Drawing>;
