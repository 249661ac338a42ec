/*
 * Finds out who stands under a point of the canvas, and writes a label with name and role over a
 * head. Both jobs read what a person carries: `personAt` needs `box` and `head`, the label only
 * `head`, and whoever lacks them is passed over. The label takes its colour from the department,
 * or from a fixed one for the boss.
 */
import { ownRow } from '../../../base/lookup.ts';
import { clamp } from '../../../base/numbers.ts';
import { translate } from '../../../i18n/translate.ts';
import { departments } from '../../../sim/departments.ts';
import { pageFont } from '../../common/page-font.ts';
import type { OfficeLayout, OfficePerson, OfficeScene } from '../kit/records.ts';
import { fillRoundRect } from '../kit/shapes.ts';

/** Whoever is drawn at a place of the canvas; the nearest where several are. */
export function personAt({ persons, owner }: OfficeScene, x: number, y: number): OfficePerson | null {
  let [found, least]: [OfficePerson | null, number] = [null, Number.POSITIVE_INFINITY];
  for (const person of [...persons, owner]) {
    if (!person?.box || !person.head) continue;
    const [left, top, width, height] = person.box;
    if (x < left || x > left + width || y < top || y > top + height) continue;
    // Boxes can overlap, so the middle of the box and the height of the head decide. For heads at
    // x 100 and 130 and a point at x 110 on their height, 10 beats 20. On a tie the one met first
    // stays, so the owner, who comes last, loses it.
    const distance = Math.hypot(x - (left + width / 2), y - person.head[1]);
    if (distance < least) [found, least] = [person, distance];
  }
  return found;
}

const fonts = [pageFont(600, 12), pageFont(400, 10)] as const;
const boxHeight = 30;

function about({ e }: OfficePerson): [line: string, color: string] {
  if (e.boss) return [translate('Глава компании'), '#f2c14e'];
  const department = ownRow(departments, e.dept);
  const label = department ? translate(department.short) : '';
  return [translate('{0} · ур. {1}{2}', [label, e.lvl ?? 1, e.star ? ' ★' : '']), department?.color ?? '#c9c2b6'];
}

/** Who somebody is, over their head; never beyond the edge of the canvas. */
export function drawTooltip(ctx: CanvasRenderingContext2D, { W, H }: OfficeLayout, person: OfficePerson) {
  if (!person.head) return;
  const [x, y, s] = person.head;
  const [line, color] = about(person);
  const widths = [person.e.name, line].map((text, i) => {
    ctx.font = fonts[i] as string;
    return ctx.measureText(text).width;
  });
  const width = Math.max(30, ...widths) + 20;
  // Were the canvas narrower than the label, the upper limit would fall below 2; `Math.max` keeps
  // the range valid, and the label starts at 2.
  const left = clamp(x - width / 2, 2, Math.max(2, W - width - 2));
  const top = clamp(y - 34 * s - 26, 2, Math.max(2, H - boxHeight - 2));
  ctx.save();
  fillRoundRect(ctx, left, top, width, boxHeight, 6, 'rgba(18,19,22,0.92)');
  ctx.textAlign = 'center';
  ctx.font = fonts[0];
  ctx.fillStyle = '#fffaf2';
  ctx.fillText(person.e.name, left + width / 2, top + 13);
  ctx.font = fonts[1];
  ctx.fillStyle = color;
  ctx.fillText(line, left + width / 2, top + 25);
  ctx.restore();
}
