/*
 * Synthesises cues through the Web Audio API at the moment they are asked for. playCue drops muted
 * and too quickly repeated cues, then schedules the parts through one shared context and master
 * gain. playTone can also be called directly and looks at neither the mute setting nor the repeat
 * limit.
 */
import { keepStored, readStored } from '../../base/stored.ts';
import { type Cue, type NoiseOptions, soundCues, type ToneOptions } from './sound-cues.ts';

const mutedKey = 'morvane.muted';

/**
 * Undefined until somebody asks, so the stored choice is read on first use.
 */
let muted: boolean | undefined;

export function isMuted(): boolean {
  muted ??= readStored(mutedKey) === '1';
  return muted;
}

export function setMuted(isOff: boolean): void {
  muted = isOff;
  keepStored(mutedKey, isOff ? '1' : '0');
}

let output: { context: AudioContext; master: GainNode } | undefined;

/** Made with the first sound. Browsers keep it asleep until the player has pressed something. */
function getAudio(): typeof output {
  if (!output) {
    if (typeof AudioContext === 'undefined') return undefined;
    const context = new AudioContext();
    // Turns everything down together: the two parts of `floor` peak at 0.8 and 0.25, which adds up
    // to about 0.19 here.
    const master = new GainNode(context, { gain: 0.18 });
    master.connect(context.destination);
    output = { context, master };
  }
  // Not awaited: the clock of a suspended context stands still, so what is scheduled meanwhile
  // begins once it runs.
  if (output.context.state === 'suspended') void output.context.resume();
  return output;
}

const lowestTone = 30;

export function playTone(frequency: number, seconds: number, options: ToneOptions = {}): void {
  const audio = getAudio();
  if (!audio) return;
  const { context, master } = audio;
  const { type = 'sine', at = 0, vol = 1, slide = 0 } = options;
  const start = context.currentTime + at;
  const end = start + seconds;

  const oscillator = new OscillatorNode(context, { type });
  oscillator.frequency.setValueAtTime(frequency, start);
  // An exponential ramp can't reach zero, so a long slide down ends at the lowest tone instead.
  if (slide) oscillator.frequency.exponentialRampToValueAtTime(Math.max(lowestTone, frequency + slide), end);

  const gain = new GainNode(context);
  // The same holds for loudness: 0.0001 stands in for silence. The rise over 0.01 seconds avoids a
  // click.
  gain.gain.setValueAtTime(0.0001, start);
  gain.gain.exponentialRampToValueAtTime(vol, start + 0.01);
  gain.gain.exponentialRampToValueAtTime(0.0001, end);

  oscillator.connect(gain).connect(master);
  oscillator.start(start);
  oscillator.stop(end + 0.02);
}

function playNoise(seconds: number, options: NoiseOptions = {}): void {
  const audio = getAudio();
  if (!audio) return;
  const { context, master } = audio;
  const { at = 0, vol = 0.6, hp = 200 } = options;

  const length = Math.ceil(context.sampleRate * seconds);
  const buffer = new AudioBuffer({ length, sampleRate: context.sampleRate });
  const samples = buffer.getChannelData(0);
  // White noise that fades evenly to nothing; halfway through, the factor is 0.5.
  for (let i = 0; i < length; i++) samples[i] = (Math.random() * 2 - 1) * (1 - i / length);

  const source = new AudioBufferSourceNode(context, { buffer });
  source
    .connect(new BiquadFilterNode(context, { type: 'highpass', frequency: hp }))
    .connect(new GainNode(context, { gain: vol }))
    .connect(master);
  source.start(context.currentTime + at);
}

/** The same cue again within this time is one sound, however often it is asked for. */
const pauseBetween = 70;
const lastPlayed = new Map<Cue, number>();

export function playCue(cue: Cue): void {
  if (isMuted()) return;
  const now = performance.now();
  // A dropped repeat doesn't renew the time: asked for at 0, 50 and 80 ms, a cue plays at 0 and
  // 80.
  if (now - (lastPlayed.get(cue) ?? Number.NEGATIVE_INFINITY) < pauseBetween) return;
  lastPlayed.set(cue, now);
  try {
    for (const sound of soundCues[cue]) {
      if ('tone' in sound) playTone(sound.tone, sound.seconds, sound);
      else playNoise(sound.noise, { ...sound, at: (sound.at ?? 0) + Math.random() * (sound.jitter ?? 0) });
    }
  } catch {
    // A machine that fails to make a sound still plays the game.
  }
}
