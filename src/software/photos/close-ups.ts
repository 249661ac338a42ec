/*
 * Builds the SVG scenes of close-up photos on a field 120 wide and 90 high. A drawing gets the
 * photo record p, takes its chance from p.r and returns one string of shapes, in which later
 * shapes cover earlier ones. Where p.bad counts, it decides between a fault and its repair or
 * absence. The order and number of draws belong to the result: photo.ts goes on drawing the date
 * stamp from the same p.r after the scene. Random values are therefore drawn before p.bad is
 * asked, so that a photo keeps its colours and places once the fault is mended.
 */
import { translate } from '../../i18n/translate.ts';
import {
  BRICK_TONES,
  darker,
  FACADE_TONES,
  freshRebar,
  glass,
  HELMET_COLOURS,
  lawn,
  levelYellow,
  lighter,
  rebar,
  shaded,
  shadow,
  windowFrame,
} from './palettes.ts';
import { photoAnyWorker, photoBuilding, photoConcrete, photoGround, photoSky } from './pieces.ts';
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

/**
 * The dark strip reaches 1.2 below the brick and so reads as its shadow; it has to come first, or
 * it would cover the brick.
 */
const crookedBrick = (x: number, y: number, color: string): string =>
  svgRect(x, y + 1, 11, 4.8, '#4a2c22') + svgRect(x, y, 11, 4.6, color);

/** Bricks that lie askew in their mortar. */
const crookedBricks = (brick: string): string =>
  svgRect(37, 32, 27, 17, '#cfc6b8') +
  `<g transform="rotate(10 50 40)">${crookedBrick(38, 33.4, brick)}${crookedBrick(50.4, 33.4, brick)}${crookedBrick(44, 39.8, brick)}</g>`;

/** What closes a hole in concrete. It dries lighter. */
const mortar = '#dcdad3';

/** A surface that fills the photo, with its fault, or something lying on it. */
export const closeUpPhotos = {
  // walls

  brick_wall(p) {
    const brick = p.r.pick(BRICK_TONES);
    let courses = '';
    // One dashed stroke is a whole course: bricks of 11 with joints of 1.2. Courses lie 6 apart
    // and are 4.6 thick, so 1.4 of the mortar behind them stays visible. Odd courses start 6
    // further right, about half a brick. A faulty wall adds up to 2 more: with i = 1 and a draw of
    // 0.5, x is -3 + 6 + 1 = 4.
    for (let i = 0; i < 15; i++) {
      const shift = 2 * p.r();
      const x = -3 + 6 * (i % 2) + (p.bad ? shift : 0);
      const opacity = (0.85 + 0.15 * p.r()).toFixed(2);
      courses += svgStrokePath(
        path`M${x} ${3 + 6 * i}H124`,
        brick,
        4.6,
        `stroke-dasharray="11 1.2" opacity="${opacity}"`,
      );
    }
    // The draw stands left of p.bad because && would otherwise skip it for a mended wall and move
    // all later draws. About half of the bad walls get the askew bricks and the ring; the rest
    // show only their uneven courses.
    const isFaulty = p.r() < 0.5 && p.bad;
    return (
      svgRect(0, 0, 120, 90, '#cfc6b8') +
      courses +
      (isFaulty ? crookedBricks(brick) : '') +
      svgStrokePath('M58 -2C60 22 54 50 57 92', '#7a5a36', 2) +
      svgRect(70, 40, 40, 3, levelYellow) +
      svgRect(86, 40.5, 6, 2, '#9fdc6a') +
      (isFaulty ? photoDefectRing(50, 40, 14) : '')
    );
  },

  // A bad window always has the dark gap over the right edge of its frame, but only about 70 in
  // 100 also get the ring. That draw, too, is made whether or not the photo is bad.
  window_gap(p) {
    const frame = '#e4e6e4';
    return (
      svgRect(0, 0, 120, 90, p.r.pick(BRICK_TONES)) +
      svgStrokePath(hLines(0, 3, 120, 15, 6), '#d8d0c0', 0.6) +
      svgRect(30, 14, 60, 58, frame) +
      svgRect(34, 18, 52, 50, '#9cc3d9') +
      svgRect(59, 18, 2, 50, frame) +
      svgRect(30, 72, 60, 4, '#c6cac9') +
      svgRect(30, 14, 60, 58, 'none', 'stroke="#f2f2f2"') +
      (p.bad ? svgRect(88, 16, 4, 56, '#2b2b2b') : '') +
      (p.r() < 0.7 && p.bad ? photoDefectRing(90, 40, 12) : '')
    );
  },

  level_check(p) {
    // The lean is 2 to 5 degrees, or 0 for a good wall, and the draw is made for both. It turns
    // the level about its foot at (59, 80) and also moves the bubble along the vial: a lean of 3
    // puts it at 47 instead of 44. The dashed plumb line stays outside the turned group as the
    // upright to compare with.
    const deviation = 2 + 3 * p.r();
    const lean = p.bad ? deviation : 0;
    const level =
      svgRect(54, 6, 10, 74, levelYellow, 'rx="1"') +
      svgRect(56, 38, 6, 12, '#b6e07a') +
      svgCircle(59, 44 + lean, 1.4, '#f6ffe6');
    return (
      svgRect(0, 0, 120, 90, p.r.pick(['#d8d2c4', '#c4c0b8', '#b9bfc0'])) +
      svgRect(0, 80, 120, 10, '#7d776b') +
      `<g transform="${path`rotate(${lean} 59 80)`}">${level}</g>` +
      svgStrokePath('M59 2V80', '#2b2b2b', 0.5, 'stroke-dasharray="2 2"') +
      (p.bad ? photoDefectRing(60, 45, 30) : '')
    );
  },

  leak(p) {
    const x = 40 + 36 * p.r();
    const drop = (left: number, y: number) => svgEllipse(left, y, 0.8, 1.4, '#6fa0c8');
    // Built even for a mended pipe, since its width takes a draw. The stain wanders with x, while
    // the pipe, the drops and the ring have fixed places; the pipe is painted after it and covers
    // what lies behind.
    const stain =
      svgEllipse(x, 40, 18 + 8 * p.r(), 22, '#b8a07a', 'opacity=".55"') +
      svgEllipse(x, 36, 10, 12, '#8f7a58', 'opacity=".5"');
    const water =
      drop(55, 52) +
      drop(58, 59) +
      drop(61, 66) +
      svgFillPath('M36 84q6 -4.5 22 -4t26 3.5q4 3 -8 4t-28 .5q-14 0 -12 -4z', '#7fa2b8', 'opacity=".85"');
    return (
      svgRect(0, 0, 120, 90, photoFade(p, 'w', '#ece7db', '#d3ccbd')) +
      (p.bad ? stain : '') +
      svgRect(0, 78, 120, 12, '#8b8578') +
      svgRect(54, 0, 8, 78, photoFade(p, 'p', '#8b949b', '#5f686f', true)) +
      svgRect(52, 30, 12, 4, '#474d53') +
      svgRect(56, 0, 1.5, 78, '#e3e8ea') +
      (p.bad ? water + photoDefectRing(58, 34, 12) : '')
    );
  },

  // concrete

  crack(p) {
    const concrete = photoConcrete(p);
    let line = path`M${10 + 20 * p.r()} 0`;
    let x = 20 + 20 * p.r();
    // Twelve steps of 8 lead down the photo. Each moves x by -3.6 to 5.4, on average 0.9 to the
    // right. After the loop x belongs to the lowest point, at y = 88, yet the ring sits at y = 55:
    // the 4 taken off there roughly undo the 3.6 that the last four steps add on average.
    for (let y = 0; y <= 88; y += 8) {
      x += 9 * (p.r() - 0.4);
      line += path`L${x} ${y}`;
    }
    // The second stroke, thin and shifted, gives the crack a broken edge. A mended photo runs
    // mortar 4 wide along the same line, so the repair lies exactly where the crack was.
    const open =
      svgStrokePath(line, '#24272a', 1.2) +
      svgStrokePath(line, '#24272a', 0.4, 'transform="translate(1.2 .6)" opacity=".45"');
    return (
      concrete +
      (p.bad ? open : svgStrokePath(line, mortar, 4, 'stroke-linejoin="round" opacity=".6"')) +
      svgRect(70, 20, 6, 60, '#f4f1e6') +
      svgStrokePath(hLines(70, 22, 3, 12, 5), '#333', 0.5) +
      (p.bad ? photoDefectRing(x - 4, 55, 12) : '')
    );
  },

  exposed_rebar(p) {
    const hole =
      'M20 38q6 -12 20 -10q14 -8 28 -2q18 -4 27 7q9 8 3 18q-4 14 -20 13q-12 6 -26 2q-16 3 -25 -7q-12 -8 -7 -21z';
    const concrete = photoConcrete(p);
    // The repair fills the same outline as the hole and ends here; all that follows belongs to the
    // open fault. The concrete is made above this branch, so both photos begin with the same
    // draws.
    if (!p.bad) return concrete + svgFillPath(hole, mortar, 'opacity=".6"');
    return (
      concrete +
      svgFillPath(hole, photoFade(p, 's', '#4f4a45', '#857d73')) +
      svgStrokePath('M28 40H92M28 54H92', rebar, 3) +
      svgStrokePath('M28 39.2H92M28 53.2H92', freshRebar, 1) +
      svgStrokePath('M40 41.5v4M58 41.5v6M77 41.5v3M50 55.5v5M70 55.5v4', '#7a3f22', 1.4) +
      photoDefectRing(60, 46, 26)
    );
  },

  honeycomb(p) {
    const concrete = photoConcrete(p);
    let voids = '';
    // Each void takes four draws, 72 in all, for a mended surface as well. Centres fall within 40
    // to 80 across and 30 to 60 down, so the ring and the patch share the middle of that field,
    // (60, 45).
    for (let i = 0; i < 18; i++) {
      voids += svgEllipse(40 + 40 * p.r(), 30 + 30 * p.r(), 1 + 3 * p.r(), 0.8 + 2 * p.r(), '#3a3a38');
    }
    const patch = svgEllipse(60, 45, 27, 20, mortar, 'opacity=".6"');
    return concrete + (p.bad ? voids + photoDefectRing(60, 45, 22) : patch) + svgRect(10, 76, 30, 5, '#f2d21a');
  },

  // facade

  facade_panels(p) {
    const color = p.r.pick(FACADE_TONES);
    const dark = darker(color, 0.15);
    let photo = photoSky(p, 14) + svgRect(0, 14, 120, 76, '#59626b');
    for (let column = 0; column < 6; column++) {
      for (let row = 0; row < 4; row++) {
        // Drawn for every panel, though the lower rows are complete.
        if (p.r() >= 0.85 && row < 2) continue;
        // Dark panels form diagonals: column 2 in row 1 gives 3 and is dark, column 3 in row 1
        // gives 4 and is not.
        const tone = (column + row) % 3 === 0 ? dark : color;
        photo += svgRect(20 * column + 0.6, 14 + 19 * row + 0.6, 18.8, 17.8, tone);
      }
    }
    return photo + svgRect(48, 50, 22, 16, windowFrame) + svgRect(50, 52, 18, 12, glass);
  },

  facade_paint(p) {
    const color = p.r.pick(FACADE_TONES);
    // Only the starting point is absolute, so the draw moves the whole patch sideways by up to 20
    // without changing its shape.
    const patch = path`M${30 + 20 * p.r()} 24q9 -5 17 -1q8 -3 13 4q6 7 2 14q3 9 -5 13q-9 6 -16 2q-9 2 -12 -6q-6 -6 -3 -13q-2 -8 4 -13z`;
    return (
      svgRect(0, 0, 120, 90, color) +
      (p.bad ? svgFillPath(patch, lighter(color, 0.35)) : '') +
      svgRect(0, 78, 120, 12, '#6b6f7a') +
      (p.bad ? photoDefectRing(55, 40, 22) : '') +
      svgRect(84, 14, 22, 30, windowFrame) +
      svgRect(86, 16, 18, 26, glass)
    );
  },

  cradle(p) {
    const color = p.r.pick(FACADE_TONES);
    const sky = photoSky(p, 90);
    // Ropes, platform, rail and workers all take their height from y; a part placed without it
    // would come loose from the cradle.
    const y = 30 + 30 * p.r();
    return (
      sky +
      svgRect(20, 6, 90, 84, color) +
      svgStrokePath(hLines(26, 14, 80, 8, 10), glass, 4, 'stroke-dasharray="6 6"') +
      svgStrokePath(path`M40 0V${y}M80 0V${y}`, '#333', 0.5) +
      svgRect(36, y, 48, 6, '#e0a12a') +
      svgStrokePath(path`M36 ${y - 5}h48`, '#8a5a1a', 0.8) +
      photoAnyWorker(p, 52, y + 1, 0.9) +
      photoAnyWorker(p, 68, y + 1, 0.9)
    );
  },

  // yard

  paving(p) {
    const color = p.r.pick(['#b9b4aa', '#c98f72', '#a9adaf']);
    let photo = svgRect(0, 0, 120, 90, photoFade(p, 's', '#dcc391', '#c9ac76'));
    // Stone and joint together make 12, so the shift of 6 is exactly half a stone. Each row ends
    // at its own x between 60 and 120 and leaves sand bare where paving is still to come.
    for (let i = 0; i < 8; i++) {
      const row = path`M${6 * (i % 2) - 6} ${4 + 10 * i}H${60 + 60 * p.r()}`;
      photo += svgStrokePath(row, color, 9, 'stroke-dasharray="11 1"');
    }
    return (
      photo +
      svgRect(0, 82, 120, 8, '#9a9a96') +
      svgRect(0, 80, 120, 2, '#c6c5bf') +
      svgRect(90, 30, 18, 14, levelYellow)
    );
  },

  // The 44 given to sky, building and ground is one horizon and has to change in all three
  // together.
  playground(p) {
    return (
      photoSky(p, 44) +
      photoBuilding(p, { x: 10, ground: 44, width: 100, floors: 6, floorHeight: 5.6 }, 'facade') +
      photoGround(p, 44) +
      svgRect(10, 60, 100, 30, '#c9795a') +
      svgStrokePath('M34 84V62H62V84M48 62V84', '#2f6fb0', 1.6) +
      svgStrokePath('M34 67H62M34 72H62M34 77H62', '#e8eef2', 0.4) +
      svgRect(46, 74, 12, 2, '#d8452f') +
      svgFillPath('M92 84V64h6l12 20z', p.r.pick(['#e1a12a', '#3f9a8a', '#d8602f'])) +
      svgEllipse(30, 88, 10, 3, '#e3cf8a')
    );
  },

  trees(p) {
    let photo =
      photoSky(p, 50) +
      photoBuilding(p, { x: 8, ground: 50, width: 104, floors: 7, floorHeight: 5.6 }, 'facade') +
      photoGround(p, 50, '#7d6a52') +
      svgRect(0, 70, 120, 20, lawn);
    // Trunks stand at least 22 apart even after their random shift, and crowns have a radius below
    // 9, so neighbours cannot touch.
    for (let i = 0; i < 4; i++) {
      const x = 14 + 28 * i + 6 * p.r();
      const height = 18 + 8 * p.r();
      photo +=
        svgEllipse(x, 72, 6, 2, '#5b4934') +
        svgStrokePath(path`M${x} 72v${-height}M${x - 4} 72v${-0.6 * height}`, '#6b4b30', 1) +
        svgCircle(x, 72 - height, 6 + 3 * p.r(), p.r.pick(['#4f8f3a', lawn, '#7fb65c']));
    }
    return photo;
  },

  // tables

  helmet(p) {
    const table = svgRect(0, 0, 120, 90, p.r.pick(['#a8794a', '#8a6544', '#9a7a52']));
    const color = p.r.pick(HELMET_COLOURS);
    return (
      table +
      svgRect(10, 30, 70, 50, '#eaf0f4') +
      svgStrokePath(hLines(14, 36, 60, 7, 6) + vLines(20, 32, 46, 5, 12), '#5a7aa8', 0.4) +
      svgFillPath('M50 57C49 38 60 27 76 27S102 38 101 57z', color) +
      svgRect(44, 56, 62, 4, shaded(color, 0.2), 'rx="2"') +
      svgRect(72, 36, 4, 20, lighter(color, 0.3), 'rx="2"') +
      svgRect(14, 70, 30, 3, '#e0a12a')
    );
  },

  // This drawing contains letters, which is why photo.ts keeps its kind from being mirrored.
  docs_stack(p) {
    let folders = svgRect(0, 0, 120, 90, p.r.pick(['#8a6544', '#a07a50', '#7a5a3a']));
    // Folders pile upwards from y = 70 to y = 50, 4 at a time, each pushed sideways by its own
    // draw. The sheet comes later and hides part of the upper ones.
    for (const [i, color] of ['#3f6f9f', '#f2f2ec', '#c8553a', '#f2f2ec', '#4f8a5a', '#f2f2ec'].entries()) {
      folders += svgRect(24 + 4 * p.r(), 70 - 4 * i, 70, 4, color);
    }
    const signature = 'M38 52c4 -8 6 -6 5 -1s3 -6 6 -5s1 6 5 2s5 -1 8 -2';
    return (
      folders +
      svgRect(30, 14, 60, 42, '#fbfbf6') +
      `<text x="60" y="24" text-anchor="middle" font-family="sans-serif" font-size="6" fill="#333">${translate('АКТ')}</text>` +
      svgStrokePath(hLines(36, 30, 48, 5, 4.4), '#8d9298', 0.6) +
      svgCircle(74, 48, 6, 'none', 'stroke="#3a62b8"') +
      svgStrokePath(signature, '#1a3a8a', 1.6, 'stroke-linecap="round"')
    );
  },

  /** The site from above, through the window of the crane. */
  crane_cab(p) {
    // The cab is painted after the site as a frame with an open middle. Below it, the shadow is
    // the outline of the building moved by 11 and 9, painted first so that the building covers its
    // near part.
    const cabColor = '#262b31';
    return (
      photoGround(p, 0) +
      svgFillPath('M80 30L91 39V73H41L30 64z', shadow, 'opacity=".4"') +
      svgRect(30, 30, 50, 34, '#8b9095') +
      svgStrokePath(hLines(30, 30, 50, 5, 8.5) + vLines(30, 30, 34, 6, 10), '#d6d5cf', 1) +
      svgRect(84, 50, 14, 10, '#c98a5e') +
      svgRect(10, 70, 20, 8, '#2f6fb0') +
      svgStrokePath(path`M${60 + 10 * p.r()} 0L64 44`, '#22262a', 0.6) +
      svgRect(62, 44, 4, 4, '#e8a22a') +
      svgFillPath('M0 0H120V90H0zM8 8V82H112V8z', cabColor, 'fill-rule="evenodd"') +
      svgRect(58, 8, 4, 74, cabColor) +
      svgRect(8, 8, 104, 74, '#cfe6f2', 'opacity=".15"')
    );
  },
} satisfies Record<string, Drawing>;
