/**
 * Describes short sound effects as plain data: a cue is a list of tones and noise bursts, told
 * apart by whether they carry a `tone` or a `noise` key. Small builder functions fill in these
 * records, and the table of cues is put together once, when the module loads. Nothing here makes a
 * sound: playCue walks through a cue's list and hands each part to the matching player, which
 * supplies the defaults for options left out. The parts are scheduled together, so `at` decides
 * what is heard when, not the place in the list.
 */
export interface ToneOptions {
  type?: OscillatorType;
  /** Seconds until it begins. */
  at?: number;
  /** Loudness at its peak. */
  vol?: number;
  /** Change of the frequency until the end, in Hz. */
  slide?: number;
}
export interface NoiseOptions {
  /**
   * Seconds until it begins, 0 if missing; playCue adds the random share of `jitter` to it.
   */
  at?: number;
  /**
   * Factor on samples that lie between -1 and 1; 0.6 if missing.
   */
  vol?: number;
  /** Everything below this frequency is cut off, in Hz. */
  hp?: number;
}

/**
 * The key `tone` also marks the kind: playCue tests for it with `in`, so a noise must not carry
 * it, not even as undefined.
 */
interface Tone extends ToneOptions {
  /**
   * Frequency in Hz at the start; `slide` leads away from it, as in `floor`, which falls from 110
   * to 70.
   */
  tone: number;
  seconds: number;
}
interface Noise extends NoiseOptions {
  /**
   * Length in seconds.
   */
  noise: number;
  /** Begins up to so many seconds later, anew each time. */
  jitter?: number;
}

const tone = (frequency: number, seconds: number, options: ToneOptions = {}): Tone => ({
  tone: frequency,
  seconds,
  ...options,
});
/**
 * Accepts `jitter` too, which playCue resolves: the four bursts of `typing` are due at 0, 0.06,
 * 0.12 and 0.18 seconds, each up to 0.02 later, so they keep their order but not an even beat.
 */
const noise = (seconds: number, options: Omit<Noise, 'noise'> = {}): Noise => ({ noise: seconds, ...options });

/** One tone after the other, `gap` seconds apart. */
const melody = (frequencies: number[], gap: number, seconds: number, options: ToneOptions): Tone[] =>
  frequencies.map((frequency, i) => tone(frequency, seconds, { ...options, at: i * gap }));

/** Every sound of the game. There are no sound files. */
export const soundCues = {
  click: [tone(660, 0.05, { type: 'triangle', vol: 0.35 })],
  coin: [tone(988, 0.08, { type: 'square', vol: 0.25 }), tone(1319, 0.16, { type: 'square', vol: 0.25, at: 0.07 })],
  floor: [tone(110, 0.12, { type: 'sine', vol: 0.8, slide: -40 }), noise(0.06, { vol: 0.25, hp: 800 })],
  good: [tone(784, 0.1, { type: 'triangle', vol: 0.5 }), tone(1047, 0.18, { type: 'triangle', vol: 0.5, at: 0.08 })],
  bad: [tone(220, 0.25, { type: 'sawtooth', vol: 0.25, slide: -90 })],
  event: [
    tone(523, 0.12, { type: 'triangle', vol: 0.5 }),
    tone(659, 0.12, { type: 'triangle', vol: 0.5, at: 0.1 }),
    tone(784, 0.2, { type: 'triangle', vol: 0.5, at: 0.2 }),
  ],
  win: melody([523, 659, 784, 1047], 0.12, 0.25, { type: 'square', vol: 0.22 }),
  lose: melody([392, 330, 262], 0.18, 0.3, { type: 'triangle', vol: 0.4 }),
  drop: [tone(180, 0.08, { type: 'square', vol: 0.3, slide: -60 })],
  perfect: [tone(1175, 0.08, { type: 'sine', vol: 0.5 }), tone(1568, 0.14, { type: 'sine', vol: 0.5, at: 0.06 })],
  stamp: [noise(0.08, { vol: 0.5, hp: 300 }), tone(140, 0.08, { vol: 0.5 })],
  tab: [tone(520, 0.04, { vol: 0.3 }), tone(780, 0.05, { vol: 0.22, at: 0.03 })],
  select: [tone(880, 0.06, { vol: 0.3, slide: 120 })],
  confirm: [tone(660, 0.07, { type: 'triangle', vol: 0.4 }), tone(990, 0.12, { type: 'triangle', vol: 0.4, at: 0.06 })],
  cancel: [tone(440, 0.08, { type: 'sine', vol: 0.3, slide: -140 })],
  open: [noise(0.05, { vol: 0.12, hp: 2500 }), tone(392, 0.09, { type: 'sine', vol: 0.3, slide: 200 })],
  close: [tone(600, 0.07, { type: 'sine', vol: 0.25, slide: -250 })],
  news: [tone(1320, 0.05, { vol: 0.25 }), tone(1760, 0.09, { vol: 0.2, at: 0.06 })],
  alert: [tone(740, 0.1, { type: 'square', vol: 0.18 }), tone(740, 0.1, { type: 'square', vol: 0.18, at: 0.16 })],
  hire: melody([440, 554, 659], 0.07, 0.12, { type: 'triangle', vol: 0.35 }),
  learn: melody([659, 784, 988, 1319], 0.06, 0.1, { type: 'sine', vol: 0.3 }),
  speed: [tone(300, 0.06, { type: 'sawtooth', vol: 0.12, slide: 300 })],
  pause: [tone(330, 0.12, { type: 'triangle', vol: 0.3, slide: -100 })],
  month: [tone(196, 0.05, { vol: 0.18 }), noise(0.03, { vol: 0.08, hp: 3000, at: 0.02 })],
  crane: [tone(90, 0.35, { type: 'sawtooth', vol: 0.06, slide: 30 }), noise(0.12, { vol: 0.05, hp: 1500, at: 0.25 })],
  truck: [tone(70, 0.5, { type: 'sawtooth', vol: 0.07, slide: -20 }), noise(0.3, { vol: 0.05, hp: 400 })],
  money: [
    noise(0.04, { vol: 0.2, hp: 4000 }),
    tone(1500, 0.05, { type: 'square', vol: 0.12, at: 0.03 }),
    tone(2000, 0.08, { type: 'square', vol: 0.12, at: 0.08 }),
  ],
  typing: [0, 1, 2, 3].map((i) => noise(0.015, { vol: 0.12, hp: 3500, at: i * 0.06, jitter: 0.02 })),
} satisfies Record<string, (Tone | Noise)[]>;

/**
 * `satisfies` checks the entries without widening their keys to string, so a misspelled cue
 * doesn't compile.
 */
export type Cue = keyof typeof soundCues;
