/*
 * Checks the game's sounds by counting how many audio sources start in a real page. Each test
 * opens its own page through openSound, which stops the clock and wraps the start methods before
 * anything is played. Time then moves only by runFor, so the gap between two cues is exact.
 */
import { expect, test } from 'vitest';
import { inBrowser } from '../../page/browser.ts';

const browser = inBrowser();

/** The sound module on a clock that stands still, and a count of the tones and noises that have begun. */
async function openSound(muted?: string) {
  const page = await browser.open({ isStarted: false, storage: muted ? { 'morvane.muted': muted } : {} });
  await page.clock.install({ time: 0 });
  await page.clock.pauseAt(60_000);
  const sound = await page.load<typeof import('../../../src/ui/common/sound.ts')>('src/ui/common/sound.ts');
  const cues = await page.load<typeof import('../../../src/ui/common/sound-cues.ts')>('src/ui/common/sound-cues.ts');
  const begun = await page.evaluateHandle(() => {
    const begun = { count: 0 };
    // Buffer sources have a start method of their own, while oscillators inherit theirs, so both
    // prototypes need the wrapper for noises and tones to be counted.
    for (const { prototype } of [AudioScheduledSourceNode, AudioBufferSourceNode]) {
      const { start } = prototype;
      prototype.start = function (when?: number) {
        begun.count++;
        start.call(this as AudioBufferSourceNode, when);
      };
    }
    return begun;
  });
  return { page, sound, cues, begun };
}

test('every cue sounds, with all its parts', async () => {
  const { page, sound, cues, begun } = await openSound();
  const counts = await page.evaluate(
    ({ sound, cues, begun }) =>
      Object.entries(cues.soundCues).map(([name, parts]) => {
        // Counted afresh for each cue. The clock stands still, but no name is played twice, so the
        // limit on repeats drops nothing.
        begun.count = 0;
        sound.playCue(name as keyof typeof cues.soundCues);
        return { name, played: begun.count, parts: parts.length };
      }),
    { sound, cues, begun },
  );
  expect(counts.filter(({ played, parts }) => played === 0 || played !== parts)).toEqual([]);
});

test('the same cue within 70 ms is one sound; another one is heard', async () => {
  const { page, sound, begun } = await openSound();
  const play = (cue: 'click' | 'typing') => sound.evaluate(({ playCue }, name) => playCue(name), cue);
  await play('click');
  await page.clock.runFor(50);
  await play('click');
  await play('typing');
  // One start for the first click and four for typing; the second click, 50 ms after the first,
  // adds none.
  expect(await begun.evaluate(({ count }) => count)).toBe(1 + 4);
  await page.clock.runFor(20);
  // Now 70 ms after the click that was heard, which is just enough. The dropped click at 50 ms has
  // not prolonged the wait.
  await play('click');
  expect(await begun.evaluate(({ count }) => count)).toBe(1 + 4 + 1);
});

test('no tone slides below what a loudspeaker can do', async () => {
  const { page, sound } = await openSound();
  const ends = await page.evaluate(
    ({ sound }) => {
      const ends: number[] = [];
      const { exponentialRampToValueAtTime } = AudioParam.prototype;
      AudioParam.prototype.exponentialRampToValueAtTime = function (value, time) {
        // The prototype serves volume as well as pitch, so only values above 1 are taken as
        // frequencies.
        if (value > 1) ends.push(value);
        return exponentialRampToValueAtTime.call(this, value, time);
      };
      sound.playTone(70, 0.1, { slide: -20 });
      sound.playTone(40, 0.1, { slide: -90 });
      return ends;
    },
    { sound },
  );
  // 70 - 20 gives 50, while 40 - 90 would be negative and is held at 30.
  expect(ends).toEqual([50, 30]);
});

test('a game that was silenced stays silent until it is switched on', async () => {
  const { page, sound, begun } = await openSound('1');
  const heard = await page.evaluate(
    ({ sound, begun }) => {
      sound.playCue('win');
      const before = begun.count;
      sound.setMuted(false);
      sound.playCue('win');
      return [before, begun.count, localStorage.getItem('morvane.muted')];
    },
    { sound, begun },
  );
  expect(heard).toEqual([0, 4, '0']);
});
