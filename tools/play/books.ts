/*
 * Reads the figures of a settled house from the page in one go, then compares them outside the
 * browser and reports each mismatch with all the figures attached. A single round is done after
 * the lines of the bill.
 */
import type { Player } from './player.ts';

/** Each figure is rounded by itself. */
const rounding = 2;

/** Holds the figures of a finished house against each other, and against the company's money. */
export async function checkBooks({ visit, cash, mode }: Player): Promise<void> {
  const all = await visit.page.evaluate(() => {
    const { eyes } = window;
    const numbers = (selector: string) =>
      [...document.querySelectorAll<HTMLElement>(selector)].map((element) => {
        // Typographic minus signs become "-" first, or the next step would drop them with the
        // other signs and lose the sign.
        const text = element.innerText.replace(/[−–]/g, '-');
        return text.trim() === '—' ? 0 : Number(text.replace(/[^\d-]/g, ''));
      });
    return {
      sums: numbers('.sumline b'),
      now: eyes.number('.settle .sumgrid b'),
      before: eyes.number('.settle .sumgrid small'),
      chip: eyes.number('.cashchip b'),
      lines: numbers('.bill .cost'),
    };
  });
  const complain = (what: string) => visit.report(`Books: ${what}\n${JSON.stringify({ ...all, cash })}`);
  // Negated so that NaN counts as far. With a rounding of 2, 450 and 452 agree, 450 and 453 do
  // not.
  const isFar = (one: number, other: number) => !(Math.abs(one - other) <= rounding);

  if (all.lines.length === 0 || all.lines.some(Number.isNaN)) await complain('a line without a figure');
  if (mode === 'single') return;
  const [revenue = 0, costs = 0, profit = 0] = all.sums;
  if (revenue - costs !== profit) await complain('revenue less costs is not the profit');
  if (all.now !== all.chip) await complain('the account and the header differ');
  if (cash !== undefined && isFar(all.before, cash)) await complain('the company had another sum before');
}
