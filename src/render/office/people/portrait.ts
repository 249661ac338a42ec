/*
 * Builds the portrait of a person as SVG text. avatarSvg takes the look from personLook, paints a
 * backdrop in the department's colours and sets the result of figure into it. figure stacks body,
 * face and hair from back to front, out of small helpers that each return one shape as markup.
 * Parts that a person lacks are null or false in these nested lists. The ids for the gradient and
 * the clip paths start from one key made in avatarSvg, which is why a clip id is handed down to
 * the beard.
 */
import { mixColor } from '../../../base/colors.ts';
import { hashString } from '../../../base/hash.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { departments } from '../../../sim/departments.ts';
import type { Clothing, OfficeStaff, StaffLook } from '../kit/records.ts';
import { bodyColor, bodyShade, reflector } from './clothes.ts';
import { beardShapes, faceOutline, faceShade, hairHighlight, hairShapes } from './hair.ts';
import { faint, glassesColor, smileColor } from './head.ts';
import { personLook } from './look.ts';

// The figure is drawn around the middle of its face, like the heads in the office.

const path = (outline: string, color: string, opacity = 1) =>
  html`<path d="${outline}" fill="${color}"${opacity < 1 && html` opacity="${opacity}"`}/>`;
/**
 * Without fill none, SVG would fill the open curve with black.
 */
const stroke = (outline: string, color: string, width: number) =>
  html`<path d="${outline}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;
/**
 * At full opacity the condition yields false, and the template has to print nothing for it.
 */
const ellipse = (x: number, y: number, rx: number, ry: number, color: string, opacity = 1) =>
  html`<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}"${opacity < 1 && html` opacity="${opacity}"`}/>`;
const rect = (x: number, y: number, width: number, height: number, color: string, radius = 0) =>
  html`<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${color}"/>`;

/**
 * The lower edge at 32 lands at 47 + 2.3 × 32 = 120.6 in the portrait, below the frame's 100, so
 * the frame's clip path cuts it off.
 */
const body = 'M-20.5,32 L-19.4,21.4 C-18.8,17 -14,14.4 -8,13.2 L8,13.2 C14,14.4 18.8,17 19.4,21.4 L20.5,32 Z';
/**
 * Shares the points (19.4, 21.4) and (20.5, 32) with the body's right edge. Change both outlines
 * together, or the shade leaves the body.
 */
const bodySide = 'M8.4,32 L10.6,15.2 C15.2,16 18.9,18.2 19.4,21.4 L20.5,32 Z';

const smallCollar = 'M-4,12.4 L0,15.6 L-2.6,16.6 Z M4,12.4 L0,15.6 L2.6,16.6 Z';

/**
 * Refers to itself so that a garment or a pair of eyes can return a list of its own inside the
 * figure's list.
 */
type Strokes = readonly (Markup | false | null | Strokes)[];

const roundNeck = ({ clothShade }: StaffLook) => ellipse(0, 13.2, 6, 2.4, clothShade);

/**
 * What each garment shows below the chin. The Record type makes the compiler ask for an entry when
 * a new kind of clothing is added. Within a list, later shapes cover earlier ones.
 */
const necklines: Readonly<Record<Clothing, (look: StaffLook) => Strokes>> = {
  // Shirt, tie, lapels: the lapels come last because they overlap the edges of the shirt's
  // triangle.
  suit: ({ inner, tie, clothShade }) => [
    path('M-4.4,12.6 L0,22.5 L4.4,12.6 Z', inner),
    path('M-1.3,14 L1.3,14 L1.9,21 L0,23.4 L-1.9,21 Z', tie),
    path('M-4.4,12.6 L-1.2,22 L-7.4,16.2 L-6,13.2 Z M4.4,12.6 L1.2,22 L7.4,16.2 L6,13.2 Z', clothShade),
  ],
  // The button strip runs from 16.6 to 32, where the body ends.
  shirt: ({ clothLight, clothShade }) => [
    path('M-4.2,12.2 L0,16.4 L-2,18.6 L-6.2,13.6 Z M4.2,12.2 L0,16.4 L2,18.6 L6.2,13.6 Z', clothLight),
    rect(-0.4, 16.6, 0.8, 15.4, clothShade),
    ellipse(0, 23, 0.6, 0.6, clothShade),
  ],
  sweater: (look) => [roundNeck(look), path(smallCollar, look.inner)],
  polo: (look) => [roundNeck(look), path(smallCollar, look.inner), rect(-0.4, 15.8, 0.8, 6, look.clothShade)],
  hoodie: ({ clothShade, inner }) => [
    ellipse(0, 13.4, 9, 3.6, clothShade),
    stroke('M-2.2,14.6 L-2.6,21 M2.2,14.6 L2.6,21', inner, 0.8),
  ],
  // The bands follow the panels they lie on. They end at −2.8 and 2.8, which leaves the front of
  // the vest open.
  vest: ({ cloth, clothShade }) => [
    path('M-17.6,24 L-16.8,19 C-16,16 -13,14 -9,13.4 L-5,13 L-2,24 Z', cloth),
    path('M17.6,24 L16.8,19 C16,16 13,14 9,13.4 L5,13 L2,24 Z', clothShade),
    rect(-17.4, 20, 14.6, 1.6, reflector),
    rect(2.8, 20, 14.6, 1.6, reflector),
  ],
  jacket: (look) => [rect(-0.35, 13.2, 0.7, 18.8, look.clothShade), roundNeck(look)],
  tee: (look) => [roundNeck(look)],
};

function beard({ beard, hairShade }: StaffLook, clip: string): Markup | null {
  if (!beard) return null;
  // Other beards are opaque and are painted without a clip.
  if (beard !== 'stubble') return path(beardShapes[beard], hairShade);
  // Seen through, so it must not reach over the chin.
  const stubble = path(beardShapes.stubble, hairShade, faint.stubble);
  // The white has no effect, since a clip path uses the shape and not its colour.
  return html`<clipPath id="${clip}">${path(faceOutline, '#ffffff')}</clipPath><g clip-path="url(#${clip})">${stubble}</g>`;
}

/**
 * The glint sits 0.4 to the right in both eyes, not mirrored, as if lit from one side. `map` calls
 * this directly, so a second parameter would receive the index.
 */
const eye = (x: number): Strokes => [
  ellipse(x, 1.4, 1.35, 1.65, '#2b211b'),
  ellipse(x + 0.4, 0.9, 0.42, 0.42, '#ffffff', 0.8),
];

/**
 * The lenses share their centres with the eyes. Their inner rims lie at 3.7 − 2.9 = 0.8 from the
 * middle, just where the bridge begins and ends.
 */
const glasses = (look: StaffLook) => html`<g fill="none" stroke="${glassesColor(look)}" stroke-width="0.85"
  ><circle cx="-3.7" cy="1.4" r="2.9"/><circle cx="3.7" cy="1.4" r="2.9"/><path d="M-0.8,1 L0.8,1"/></g>`;

function figure(look: StaffLook, clip: string): Strokes {
  const { skin, skinShade, hairShade } = look;
  const hair = hairShapes[look.hairStyle];
  // The order is the depth: back hair goes behind the body, ears under the face outline, the
  // fringe over the brows, and glasses over everything else.
  return [
    hair.back ? path(hair.back, hairShade) : null,
    path(body, bodyColor(look)),
    path(bodySide, bodyShade(look)),
    rect(-3.8, 8.6, 7.6, 6.4, skinShade, 2),
    necklines[look.top](look),
    ellipse(-9.8, 1, 2.3, 2.8, skinShade),
    ellipse(9.8, 1, 2.3, 2.8, skinShade),
    path(faceOutline, skin),
    path(faceShade, skinShade, faint.shade),
    beard(look, clip),
    [-5.8, 5.8].map((x) => ellipse(x, 4.6, 1.9, 1.2, '#d0604a', 0.22)),
    [-3.7, 3.7].map(eye),
    stroke('M-5.4,-2.3 Q-3.7,-3.3 -2,-2.5 M2,-2.5 Q3.7,-3.3 5.4,-2.3', hairShade, 0.9),
    stroke('M-0.5,4.2 Q0.3,4.8 1,4.2', skinShade, 0.7),
    look.beard === 'beard'
      ? stroke('M-1.8,7.2 Q0,8.4 1.8,7.2', '#5c2f25', 0.8)
      : stroke('M-2,6.9 Q0,8.5 2,6.9', smileColor(look), 0.9),
    path(hair.front, look.hair),
    !hair.noHi && path(hairHighlight, look.hairLight, faint.gleam),
    look.glasses && glasses(look),
  ];
}

/**
 * Placed in the frame's units, outside the figure's scaling: its disc reaches from 74 to 94 across
 * and from 5 to 25 down.
 */
const starBadge = html`<g transform="translate(84,15)"
  ><circle r="10" fill="#2a2116" opacity="0.25"
  /><path d="M0,-8 L2.3,-2.6 L8,-2.4 L3.6,1.3 L5,7 L0,3.8 L-5,7 L-3.6,1.3 L-8,-2.4 L-2.3,-2.6 Z"
    fill="#f2c14e" stroke="#9a6b12"/></g>`;

/**
 * Somebody's face and shoulders before the colour of their department, as the text of a drawing. All copies of a
 * portrait share their ids; on a page each needs ids of its own.
 */
export function avatarSvg(person: Partial<OfficeStaff> = {}, size = 96): string {
  const { id = '', name = '', star = false } = person;
  const look = personLook(person);
  // The letters in front keep the id from starting with a digit. The endings g, c and f then tell
  // gradient, frame and stubble apart.
  const key = `av${(hashString(`${id}|${name}`) % 1e8).toString(36)}`;
  const { color } = departments[look.dept];
  const [light, dark] = [mixColor(color, '#f4ecdf', 0.78), mixColor(color, '#d9cbb6', 0.6)];
  // `size` changes just the outer measure; the inside stays 100 by 100. At scale 2.3 the shoulders
  // take 50 ± 47.15, nearly the full width.
  const drawing = html`<svg viewBox="0 0 100 100" width="${size}" height="${size}" role="img"
    aria-label="${name || translate('Портрет')}"
    ><defs
      ><linearGradient id="${key}g" x2="0" y2="1"
        ><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient
      ><clipPath id="${key}c"><rect width="100" height="100" rx="16"/></clipPath></defs
    ><g clip-path="url(#${key}c)"
      ><rect width="100" height="100" fill="url(#${key}g)"/>${[
        rect(8, 10, 26, 30, mixColor(dark, '#ffffff', 0.35), 2),
        rect(0, 64, 100, 36, mixColor(color, '#e2cdb4', 0.5)),
      ]}<g transform="translate(50,47) scale(2.3)">${figure(look, `${key}f`)}</g
      >${star && starBadge}</g></svg>`;
  return drawing.text;
}
