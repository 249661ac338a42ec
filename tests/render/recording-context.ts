/*
 * Provides a drawing context for tests that paints nothing and writes down what was asked of it.
 * Path calls pass their points through the current matrix into one growing box; fill, stroke, text
 * and image calls turn a box into a mark, cut to the clip. Style, matrix, dash and clip live in
 * one state object that save and restore put on and take off a stack, while the path stays outside
 * it. Numbers and colours are checked as they come in, so a bad value throws at the call that
 * brought it. Boxes are rectangles along the canvas axes, not exact shapes.
 */
import type { Rect } from '../../src/render/common/canvas.ts';

/** One visible stroke of a painter. */
export interface Mark {
  kind: 'fill' | 'stroke' | 'text' | 'image';
  /** A colour text, or "gradient". */
  color: string;
  /** In canvas pixels; null where a clip left nothing of it. */
  box: Rect | null;
  /**
   * Present only on marks made by fillText and strokeText.
   */
  text?: string;
}

/**
 * A point (x, y) lands at (a * x + c * y + e, b * x + d * y + f).
 */
type Matrix = [a: number, b: number, c: number, d: number, e: number, f: number];

const plain: Matrix = [1, 0, 0, 1, 0, 0];

/**
 * Besides the starting values this gives the names of the properties that the recorder defines,
 * and a number here means that later values must be finite numbers too.
 */
const startState = {
  fillStyle: '#000000' as unknown,
  strokeStyle: '#000000' as unknown,
  lineWidth: 1,
  font: '10px sans-serif',
  globalAlpha: 1,
  globalCompositeOperation: 'source-over',
  lineCap: 'butt',
  lineJoin: 'miter',
  textAlign: 'start',
  textBaseline: 'alphabetic',
  shadowBlur: 0,
  filter: 'none',
  matrix: plain as Readonly<Matrix>,
  dash: '',
  clip: null as Rect | null,
};
type State = typeof startState;

/** What a painter may leave changed: everybody sets these before using them. */
const passing = new Set<keyof State>(['fillStyle', 'strokeStyle', 'lineWidth', 'font']);

/**
 * Checks its stops but keeps none of them: a mark painted with it carries only the word
 * "gradient".
 */
class Gradient {
  addColorStop(place: number, color: string) {
    finite('addColorStop', [place]);
    checkColor('addColorStop', color);
  }
}
class Pattern {
  setTransform({ a, b, c, d, e, f }: DOMMatrix2DInit) {
    finite('setTransform', [a, b, c, d, e, f]);
  }
}

/**
 * Counts from 1 in its message: finite('moveTo', [4, NaN]) throws "moveTo: number 2 is NaN".
 * Nothing is converted, so a missing value or a numeric string is refused as well.
 */
function finite(method: string, numbers: readonly unknown[]) {
  numbers.forEach((value, i) => {
    if (!Number.isFinite(value)) throw new Error(`${method}: number ${i + 1} is ${value}`);
  });
}

/**
 * Matches 0 to 255. For 256 the last choice takes only "25", and the comma or bracket that must
 * follow is missing.
 */
const channel = '(?:25[0-5]|2[0-4]\\d|1?\\d?\\d)';
/**
 * Spaces are not accepted: "rgba(0,0,0,.5)" passes, "rgba(0, 0, 0, .5)" does not. An alpha of one
 * must be written "1", not "1.0".
 */
const soundColor = new RegExp(
  `^(#[0-9a-f]{6}|rgb\\(${channel},${channel},${channel}\\)|rgba\\(${channel},${channel},${channel},(0|1|0?\\.\\d+)\\))$`,
  'i',
);

/** A canvas would ignore a wrong colour and go on with the last one. Short ones ("#555") turn grey when shaded. */
function checkColor(where: string, color: unknown) {
  if (color instanceof Gradient || color instanceof Pattern) return;
  if (typeof color === 'string' && soundColor.test(color)) return;
  throw new Error(`${where}: "${color}" is none of #rrggbb, rgb(r,g,b), rgba(r,g,b,a)`);
}

/** How many numbers each letter of an outline takes. Small letters (relative places) are used nowhere. */
const outlineCommands: Readonly<Record<string, number>> = { M: 2, L: 2, Q: 4, C: 6, A: 7, Z: 0 };

/** A parsed outline as a canvas would take it, kept as the calls that draw it. A real one keeps silent about errors. */
class Outline {
  /**
   * One entry for each group of numbers: "M0 0L10 0 20 5Z" becomes M, L, L and Z. Further pairs
   * after an M stay M, which #traced handles just as it does L.
   */
  readonly steps: [command: string, numbers: number[]][] = [];

  constructor(text = '') {
    // Numbers need no separator where a sign or a second point starts the next: "10-5" gives 10
    // and -5, "1.5.5" gives 1.5 and .5.
    const parts = text.match(/[a-z]|-?(\d+\.?\d*|\.\d+)(e-?\d+)?/gi) ?? [];
    // Once letters and numbers are taken out, only spaces and commas may be left; a plus sign, for
    // instance, is refused.
    if (text.replace(/[a-z]|-?(\d+\.?\d*|\.\d+)(e-?\d+)?/gi, '').replace(/[\s,]+/g, '')) this.#refuse(text);
    for (let i = 0; i < parts.length; ) {
      const command = parts[i++] as string;
      const count = outlineCommands[command] ?? this.#refuse(text);
      // The body runs at least once so that Z, which takes no numbers, is stored too. A number
      // after Z is then read as a command and refused.
      do {
        const numbers = parts.slice(i, i + count).map(Number);
        // Catches a group that ends early: in "L10Z" the second number would be "Z", which becomes
        // NaN.
        if (numbers.length < count || !numbers.every(Number.isFinite)) this.#refuse(text);
        this.steps.push([command, numbers]);
        i += count;
      } while (count > 0 && i < parts.length && Number.isFinite(Number(parts[i])));
    }
    // An empty text is a valid outline without steps; any other has to begin with M.
    if (text && this.steps[0]?.[0] !== 'M') this.#refuse(text);
  }

  /**
   * Returning never lets the call stand after ?? where a number is expected.
   */
  #refuse(text: string): never {
    throw new Error(`Path2D: "${text}" is no outline of M, L, Q, C, A and Z`);
  }
}

/**
 * Null is the empty box, so it adds nothing to the other one.
 */
const union = (a: Rect | null, b: Rect | null): Rect | null =>
  a && b ? [Math.min(a[0], b[0]), Math.min(a[1], b[1]), Math.max(a[2], b[2]), Math.max(a[3], b[3])] : (a ?? b);

/**
 * A null b means that there is no clip and a comes back whole, while a null result means that
 * nothing is left. Boxes that merely touch still overlap, which keeps lines without width: [0, 0,
 * 10, 10] and [10, 0, 20, 10] give [10, 0, 10, 10].
 */
function overlap(a: Rect, b: Rect | null): Rect | null {
  if (!b) return a;
  const both: Rect = [Math.max(a[0], b[0]), Math.max(a[1], b[1]), Math.min(a[2], b[2]), Math.min(a[3], b[3])];
  return both[0] <= both[2] && both[1] <= both[3] ? both : null;
}

/**
 * Stands in for the drawing context of a canvas. It throws where a real one keeps silent (a colour that is none, NaN,
 * a radius below 0, `restore` without `save`), notes every mark and the box that it covers, and knows what has changed
 * since a moment.
 */
class Recorder {
  readonly marks: Mark[] = [];
  /** How often each method was called. */
  readonly calls: Record<string, number> = {};
  readonly canvas: { width: number; height: number };
  /**
   * Replaced by a new object on every change and never altered in place. save and watch rely on
   * this, as they keep the object itself and not a copy.
   */
  #state: State = { ...startState };
  #saved: State[] = [];
  /**
   * In canvas pixels, after the matrix; the pen below is kept in the painter's own coordinates,
   * because curves start from it and are transformed point by point.
   */
  #path: Rect | null = null;
  #pen: [number, number] | null = null;

  constructor(width: number, height: number) {
    this.canvas = { width, height };
    for (const name of Object.keys(startState) as (keyof State)[]) {
      // These three have no property on a canvas; setTransform, setLineDash and clip change them.
      if (name === 'matrix' || name === 'dash' || name === 'clip') continue;
      Object.defineProperty(this, name, {
        get: () => this.#state[name],
        set: (value) => {
          // Both checks come before the state changes, so a refused value leaves the old one in
          // force.
          if (name.endsWith('Style')) checkColor(name, value);
          if (typeof startState[name] === 'number') finite(name, [value]);
          this.#state = { ...this.#state, [name]: value };
        },
      });
    }
  }

  /** The box around all marks. */
  get painted(): Rect | null {
    // Marks that the clip removed have a null box and do not count; with no visible mark the
    // result is null.
    return this.marks.reduce<Rect | null>((box, mark) => union(box, mark.box), null);
  }
  get callCount(): number {
    return Object.values(this.calls).reduce((sum, count) => sum + count, 0);
  }

  /** Take it before a painter runs; the returned function tells what the painter has left changed. */
  watch(): () => string[] {
    // Holding the old state object is enough, since later changes put another in its place.
    const [before, depth] = [this.#state, this.#saved.length];
    return () => {
      const names = (Object.keys(before) as (keyof State)[]).filter((name) => !passing.has(name));
      // Compared as text, because a matrix or clip may be a new array with equal numbers:
      // "1,0,0,1,0,0" equals itself whichever array it came from.
      const left = names.filter((name) => String(this.#state[name]) !== String(before[name]));
      // Also reports a painter that restored more than it saved, as "-1 open save()".
      return this.#saved.length === depth ? left : [...left, `${this.#saved.length - depth} open save()`];
    };
  }

  #count(method: string, numbers: readonly unknown[] = []) {
    this.calls[method] = (this.calls[method] ?? 0) + 1;
    finite(method, numbers);
  }
  #radius(method: string, ...radii: number[]) {
    if (radii.some((radius) => radius < 0)) throw new Error(`${method}: radius ${Math.min(...radii)}`);
  }
  /**
   * The matrix of this moment applies, so a later transform does not move points already taken.
   * After translate(10, 20) the place (1, 2) widens the path to [11, 22] while the pen stays at
   * (1, 2).
   */
  #reach(x: number, y: number) {
    const [a, b, c, d, e, f] = this.#state.matrix;
    const [px, py] = [a * x + c * y + e, b * x + d * y + f];
    this.#path = union(this.#path, [px, py, px, py]);
    this.#pen = [x, y];
  }
  /** Along a curve, given by the place at each share of it. */
  #follow(place: (t: number) => readonly [number, number]) {
    // Takes 25 places, both ends included; the last one leaves the pen at the end of the curve.
    for (let i = 0; i <= 24; i++) this.#reach(...place(i / 24));
  }
  #mark(kind: Mark['kind'], paint: unknown, box: Rect | null, around = 0, text?: string) {
    const color = typeof paint === 'string' ? paint : 'gradient';
    // Widened before it is clipped, so a thick line whose middle lies just outside the clip can
    // still leave a visible box.
    const wide: Rect | null = box && [box[0] - around, box[1] - around, box[2] + around, box[3] + around];
    this.marks.push({
      kind,
      color,
      box: wide && overlap(wide, this.#state.clip),
      ...(text === undefined ? {} : { text }),
    });
  }
  /**
   * Borrows #path to collect the corners and puts it back, since fillRect and its like must not
   * disturb a path under way. All four corners are needed because a turned rectangle can reach
   * furthest at any of them.
   */
  #boxOf(x: number, y: number, width: number, height: number): Rect {
    const [path, pen] = [this.#path, this.#pen];
    this.#path = null;
    for (const [px, py] of [
      [x, y],
      [x + width, y],
      [x, y + height],
      [x + width, y + height],
    ] as const)
      this.#reach(px, py);
    // The compiler still takes #path for the null assigned above, hence the cast.
    const box = this.#path as unknown as Rect;
    [this.#path, this.#pen] = [path, pen];
    return box;
  }
  /** The box of the path under way, or of a ready outline, which leaves that path alone. */
  #traced(outline?: Outline): Rect | null {
    if (!outline) return this.#path;
    const [path, pen] = [this.#path, this.#pen];
    // The outline must start without a pen, or its box would join the path under way.
    [this.#path, this.#pen] = [null, null];
    for (const [command, numbers] of outline.steps) {
      // For an A the first number is the radius, the fifth the direction and the last two the end.
      // Curves go through the public methods and therefore raise their counts in calls, while M
      // and L do not.
      const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0, g = 0] = numbers;
      if (command === 'M' || command === 'L') this.#reach(a, b);
      else if (command === 'Q') this.quadraticCurveTo(a, b, c, d);
      else if (command === 'C') this.bezierCurveTo(a, b, c, d, e, f);
      else if (command === 'A') this.#halfCircle(a, e === 1, f, g);
    }
    const box = this.#path;
    [this.#path, this.#pen] = [path, pen];
    return box;
  }
  #halfCircle(radius: number, clockwise: boolean, x: number, y: number) {
    const [fromX, fromY] = this.#pen ?? [x, y];
    const width = Math.hypot(x - fromX, y - fromY);
    // The distance between the ends must be twice the radius, give or take a hundredth of the
    // radius. From (0, 0) to (20, 0) with radius 10, clockwise, the centre is (10, 0) and the
    // angle runs from π to 2π, so the box is [0, -10, 20, 0].
    if (Math.abs(width - 2 * radius) > 0.01 * radius) throw new Error('Path2D: of arcs only half circles are known');
    const start = Math.atan2(fromY - y, fromX - x);
    this.ellipse(
      (fromX + x) / 2,
      (fromY + y) / 2,
      radius,
      radius,
      0,
      start,
      start + (clockwise ? 1 : -1) * Math.PI,
      !clockwise,
    );
  }

  /** Half the width of a line, in canvas pixels. */
  get #lineReach(): number {
    const [a, b, c, d] = this.#state.matrix;
    // The root of the determinant is the mean scale: under scale(4, 1) a line of width 3 reaches
    // 1.5 * 2 = 3 pixels to each side.
    return (this.#state.lineWidth / 2) * Math.sqrt(Math.abs(a * d - b * c));
  }

  save() {
    this.#count('save');
    this.#saved.push(this.#state);
  }
  /**
   * Brings back the state only; the path under way survives, as it does on a canvas.
   */
  restore() {
    this.#count('restore');
    const state = this.#saved.pop();
    if (!state) throw new Error('restore() without save()');
    this.#state = state;
  }

  setTransform(a: number | DOMMatrix2DInit, b = 0, c = 0, d = 1, e = 0, f = 0) {
    // Parts missing from a matrix object come from the matrix that changes nothing.
    const matrix: Matrix =
      typeof a === 'number' ? [a, b, c, d, e, f] : [a.a ?? 1, a.b ?? 0, a.c ?? 0, a.d ?? 1, a.e ?? 0, a.f ?? 0];
    this.#count('setTransform', matrix);
    this.#state = { ...this.#state, matrix };
  }
  resetTransform() {
    this.setTransform(...plain);
  }
  /**
   * The new step applies to a point before the older ones: after translate(10, 0) and scale(2, 2),
   * x = 1 lands at 2 * 1 + 10 = 12. translate, scale and rotate all come through here and are
   * counted as transform.
   */
  transform(a: number, b: number, c: number, d: number, e: number, f: number) {
    this.#count('transform', [a, b, c, d, e, f]);
    const [ma, mb, mc, md, me, mf] = this.#state.matrix;
    this.#state = {
      ...this.#state,
      matrix: [
        ma * a + mc * b,
        mb * a + md * b,
        ma * c + mc * d,
        mb * c + md * d,
        ma * e + mc * f + me,
        mb * e + md * f + mf,
      ],
    };
  }
  translate(x: number, y: number) {
    this.transform(1, 0, 0, 1, x, y);
  }
  scale(x: number, y: number) {
    this.transform(x, 0, 0, y, 0, 0);
  }
  rotate(angle: number) {
    this.transform(Math.cos(angle), Math.sin(angle), -Math.sin(angle), Math.cos(angle), 0, 0);
  }
  getTransform() {
    const [a, b, c, d, e, f] = this.#state.matrix;
    return { a, b, c, d, e, f };
  }

  setLineDash(segments: number[]) {
    this.#count('setLineDash', segments);
    this.#state = { ...this.#state, dash: segments.join() };
  }
  getLineDash() {
    // Without the filter an empty dash would come back as [0], for splitting an empty text gives
    // one empty piece.
    return this.#state.dash.split(',').filter(Boolean).map(Number);
  }

  beginPath() {
    this.#count('beginPath');
    [this.#path, this.#pen] = [null, null];
  }
  /**
   * The closing line runs between places already in the box, so nothing grows.
   */
  closePath() {
    this.#count('closePath');
  }
  moveTo(x: number, y: number) {
    this.#count('moveTo', [x, y]);
    this.#reach(x, y);
  }
  lineTo(x: number, y: number) {
    this.#count('lineTo', [x, y]);
    this.#reach(x, y);
  }
  quadraticCurveTo(cx: number, cy: number, x: number, y: number) {
    this.#count('quadraticCurveTo', [cx, cy, x, y]);
    // Read before #follow moves the pen. Without a pen the curve starts at its first control
    // point.
    const [sx, sy] = this.#pen ?? [cx, cy];
    this.#follow((t) => {
      const [s, m, e] = [(1 - t) ** 2, 2 * t * (1 - t), t ** 2];
      return [s * sx + m * cx + e * x, s * sy + m * cy + e * y];
    });
  }
  bezierCurveTo(ax: number, ay: number, bx: number, by: number, x: number, y: number) {
    this.#count('bezierCurveTo', [ax, ay, bx, by, x, y]);
    const [sx, sy] = this.#pen ?? [ax, ay];
    this.#follow((t) => {
      const [s, a, b, e] = [(1 - t) ** 3, 3 * t * (1 - t) ** 2, 3 * t ** 2 * (1 - t), t ** 3];
      return [s * sx + a * ax + b * bx + e * x, s * sy + a * ay + b * by + e * y];
    });
  }
  arcTo(cx: number, cy: number, x: number, y: number, radius: number) {
    this.#count('arcTo', [cx, cy, x, y, radius]);
    this.#radius('arcTo', radius);
    this.#reach(cx, cy);
  }
  arc(x: number, y: number, radius: number, from: number, to: number, back = false) {
    this.ellipse(x, y, radius, radius, 0, from, to, back);
  }
  ellipse(x: number, y: number, rx: number, ry: number, turn: number, from: number, to: number, back = false) {
    this.#count('ellipse', [x, y, rx, ry, turn, from, to]);
    this.#radius('ellipse', rx, ry);
    const full = 2 * Math.PI;
    const way = back ? -1 : 1;
    // A full turn or more is cut to exactly one; anything less is brought between 0 and a full
    // turn in the direction of travel. From 0 to -π/2 this sweeps 3π/2 forwards, but only -π/2
    // with back set.
    const sweep = way * (to - from) >= full ? way * full : way * ((((way * (to - from)) % full) + full) % full);
    this.#follow((t) => {
      const [u, v] = [rx * Math.cos(from + t * sweep), ry * Math.sin(from + t * sweep)];
      return [x + u * Math.cos(turn) - v * Math.sin(turn), y + u * Math.sin(turn) + v * Math.cos(turn)];
    });
  }
  rect(x: number, y: number, width: number, height: number) {
    this.#count('rect', [x, y, width, height]);
    // The far corner goes first so that the pen ends at (x, y).
    this.#reach(x + width, y + height);
    this.#reach(x, y);
  }
  roundRect(x: number, y: number, width: number, height: number, radius = 0) {
    this.#radius('roundRect', radius);
    this.rect(x, y, width, height);
  }

  clip(outline?: Outline | CanvasFillRule) {
    this.#count('clip');
    // A text here is a fill rule, not an outline, so the path under way is used.
    const path = this.#traced(typeof outline === 'string' ? undefined : outline);
    const clip = path ? overlap(path, this.#state.clip) : null;
    // An empty clip becomes a box without size, because null would mean no clip at all.
    this.#state = { ...this.#state, clip: clip ?? [0, 0, 0, 0] };
  }
  fill(outline?: Outline) {
    this.#count('fill');
    this.#mark('fill', this.#state.fillStyle, this.#traced(outline));
  }
  stroke(outline?: Outline) {
    this.#count('stroke');
    this.#mark('stroke', this.#state.strokeStyle, this.#traced(outline), this.#lineReach);
  }
  fillRect(x: number, y: number, width: number, height: number) {
    this.#count('fillRect', [x, y, width, height]);
    this.#mark('fill', this.#state.fillStyle, this.#boxOf(x, y, width, height));
  }
  strokeRect(x: number, y: number, width: number, height: number) {
    this.#count('strokeRect', [x, y, width, height]);
    this.#mark('stroke', this.#state.strokeStyle, this.#boxOf(x, y, width, height), this.#lineReach);
  }
  /**
   * Counted only: marks made earlier stay in the list.
   */
  clearRect(x: number, y: number, width: number, height: number) {
    this.#count('clearRect', [x, y, width, height]);
  }

  get #fontSize(): number {
    const size = Number(/([\d.]+)px/.exec(this.#state.font)?.[1]);
    // Written this way round because a font without a size in px gives NaN, which fails every
    // comparison.
    if (!(size > 0)) throw new Error(`font: "${this.#state.font}"`);
    return size;
  }
  measureText(text: string) {
    this.#count('measureText');
    // Each letter is taken as 0.6 of the font size wide, so "abcd" at 10px measures 24 on every
    // machine.
    return { width: 0.6 * this.#fontSize * text.length };
  }
  fillText(text: string, x: number, y: number) {
    this.#count('fillText', [x, y]);
    this.#letters(this.#state.fillStyle, text, x, y);
  }
  strokeText(text: string, x: number, y: number) {
    this.#count('strokeText', [x, y]);
    this.#letters(this.#state.strokeStyle, text, x, y);
  }
  #letters(paint: unknown, text: string, x: number, y: number) {
    const size = this.#fontSize;
    const width = 0.6 * size * text.length;
    const left = { center: width / 2, right: width, end: width }[this.#state.textAlign] ?? 0;
    // The share of the height above y. "abcd" at 10px, centred and in the middle on (50, 50),
    // covers [38, 45, 62, 55].
    const above = { middle: 0.5, top: 0, hanging: 0 }[this.#state.textBaseline] ?? 0.8;
    this.#mark('text', paint, this.#boxOf(x - left, y - above * size, width, size), 0, text);
  }
  drawImage(image: { width: number; height: number }, ...place: number[]) {
    this.#count('drawImage', place);
    // With eight numbers the first four choose a part of the image and the last four its place;
    // with two, the image keeps its own size.
    const [x = 0, y = 0, width = image.width, height = image.height] = place.length > 4 ? place.slice(4) : place;
    this.#mark('image', 'image', this.#boxOf(x, y, width, height));
  }

  createLinearGradient(...places: number[]) {
    this.#count('createLinearGradient', places);
    return new Gradient();
  }
  createRadialGradient(x0: number, y0: number, r0: number, x1: number, y1: number, r1: number) {
    this.#count('createRadialGradient', [x0, y0, r0, x1, y1, r1]);
    this.#radius('createRadialGradient', r0, r1);
    return new Gradient();
  }
  createPattern() {
    this.#count('createPattern');
    return new Pattern();
  }
}

export type RecordingContext = CanvasRenderingContext2D &
  Pick<Recorder, 'marks' | 'calls' | 'callCount' | 'painted' | 'watch'>;

/**
 * The cast promises a whole canvas context, but a method that Recorder does not have fails when it
 * is called.
 */
export const recordingContext = (width = 760, height = 580) =>
  new Recorder(width, height) as unknown as RecordingContext;

// Node has no outlines of its own; painters make theirs with `new Path2D(text)`.
globalThis.Path2D ??= Outline as unknown as typeof Path2D;
