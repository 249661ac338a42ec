/*
 * Draws one swatch for each listed theme variable, with the values taken from the computed style
 * of the root element.
 */
import type { Look } from './sheets.ts';
import { tiles } from './tiles.ts';

const variables = [
  '--bg --panel --panel2 --hover --float --line --edge --ink --muted',
  '--accent --accent-text --on-accent --good --warn --bad --violet',
  '--metro --park --ordinary --industry --lit --unlit',
].flatMap((row) => row.split(' '));

/** Every colour of the theme, read as a canvas reads it. */
export default function draw(host: HTMLElement, look: Look): void {
  const theme = getComputedStyle(document.documentElement);
  const swatch = (name: string) => (ctx: CanvasRenderingContext2D) => {
    // A canvas ignores a colour it cannot parse, so a missing variable leaves the earlier fill
    // colour in place.
    ctx.fillStyle = theme.getPropertyValue(name);
    ctx.fillRect(0, 0, 120, 64);
  };
  tiles(host, look, { width: 120, height: 64 }, Object.fromEntries(variables.map((name) => [name, swatch(name)])));
}
