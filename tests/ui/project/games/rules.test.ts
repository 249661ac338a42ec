/*
 * Plays the rules of four small games without a screen, feeding them frames, positions and seeded
 * chance by hand. Most cases build a fresh game, put its moving part at a chosen spot, press or
 * point once, and compare the returned verdict with the state left in the game object. That object
 * carries the clock, score and ending from call to call, so the order of calls matters. Longer
 * runs step through frames of a sixtieth of a second until slabs have crossed or a game has ended.
 */
import { describe, expect, test } from 'vitest';
import { makeRng, rngFrom } from '../../../../src/base/random.ts';
import { moveFolder, newActsHunt, runActs, type Sheet } from '../../../../src/ui/project/games/acts-rules.ts';
import { type Crane, newCrane, setDown, slabsPlaced, swing } from '../../../../src/ui/project/games/crane-rules.ts';
import {
  type DefectHunt,
  defectsFound,
  newDefectHunt,
  pointAt,
  runHunt,
  stainOf,
  windowOf,
} from '../../../../src/ui/project/games/defects-rules.ts';
import {
  dropSlab,
  floorsStacked,
  newTower,
  runTower,
  type Tower,
} from '../../../../src/ui/project/games/tower-rules.ts';

/** A frame on an ordinary screen. */
const step = 1 / 60;

describe('crane', () => {
  /** Sets the next slab down so far beside the one below. */
  const place = (game: Crane, offset: number) => {
    // The offset is written straight into the slab's position, so the verdict depends on the place
    // and not on how many frames have run.
    game.moving.x = (game.storeys.at(-1)?.x ?? 0) + offset;
    return setDown(game);
  };

  // The base is 160 wide. An offset below 4 is forgiven and keeps the full width; from 4 on the
  // overhang is lost, so 4 leaves 156 and 157 leaves 3. At 158 only 2 would overlap, and that
  // already counts as a miss, which ends the game.
  test.each([
    [3.9, 'exact', 160],
    [-3.9, 'exact', 160],
    [4, 'cut', 156],
    [-4, 'cut', 156],
    [157, 'cut', 3],
    [158, 'missed', undefined],
  ])('%d beside the slab below is %s', (offset, landing, width) => {
    const game = newCrane();
    expect(place(game, offset)).toBe(landing);
    expect(game.storeys[1]?.width).toBe(width);
    expect(game.endedAt !== undefined).toBe(landing === 'missed');
  });

  test('the second press of a double click does nothing; whoever lets a slab pass misses', () => {
    const game = newCrane();
    place(game, 0);
    // Twelve frames are 0.2 seconds, about the gap within a double click. No frame runs between
    // the ignored press and the miss below, so the slab's position alone makes the difference.
    for (let frame = 0; frame < 12; frame++) swing(game, step);
    expect(setDown(game)).toBeUndefined();
    expect(game.endedAt).toBeUndefined();
    expect(place(game, -158)).toBe('missed');

    const turned = newCrane();
    place(turned, 60);
    // Here the slab has already turned when it is pressed at -158, and that must be a miss too,
    // not a press that is ignored.
    while (turned.moving.direction < 0) swing(turned, step);
    expect(place(turned, -158)).toBe('missed');
  });

  test('every slab arrives, from the left and from the right in turn, and swings to and fro', () => {
    const game = newCrane();
    for (let slab = 0; slab < 12; slab++) {
      const goal = game.storeys.at(-1)?.x ?? 0;
      let passes = 0;
      // Three passes over the slab below need two turns, so a slab that crossed once and flew off
      // would fail. The 600 frames give it ten seconds and keep the loop finite.
      for (let frame = 0; frame < 600 && passes < 3; frame++) {
        const before = game.moving.x;
        swing(game, step);
        // Both comparisons bind tighter than the inequality between them: a pass is counted when
        // the slab was on one side of the goal before the frame and on the other after it.
        if (before < goal !== game.moving.x < goal) passes += 1;
      }
      expect(passes, `slab ${slab + 1}`).toBe(3);
      place(game, 0);
    }
  });

  test('twelve slabs win, and nothing can be set down after the end', () => {
    const game = newCrane();
    // An offset of 1 each time stays within the forgiven range, so no width is lost. Presses 0 to
    // 11 land and the thirteenth returns undefined. The base, storeys[0], is not among the twelve
    // counted.
    const landings = Array.from({ length: 13 }, () => place(game, 1));
    expect(landings.lastIndexOf('exact')).toBe(11);
    expect(landings[12]).toBeUndefined();
    expect(slabsPlaced(game)).toBe(12);
  });
});

describe('defects', () => {
  const middleOf = (cell: DefectHunt['cells'][number]): [number, number] => {
    const { left, top, width, height } = windowOf(cell);
    return [left + width / 2, top + height / 2];
  };

  test('a house has two cracks and one of each other defect, in five windows', () => {
    for (let seed = 1; seed < 20; seed++) {
      // The empty default makes sound windows vanish in the flattening, so the list holds the
      // defects alone. Sorting makes it independent of which window got which.
      const kinds = newDefectHunt(makeRng(seed)).cells.flatMap(({ defect = [] }) => defect);
      expect(kinds.sort()).toEqual(['crack', 'crack', 'sill', 'stain', 'tint']);
    }
  });

  test('finding all five ends the hunt; a window counts once', () => {
    const hunt = newDefectHunt(makeRng(1));
    for (const cell of hunt.cells.filter(({ defect }) => defect)) {
      expect(hunt.endedAt).toBeUndefined();
      const [x, y] = middleOf(cell);
      // The wall beside a window belongs to it.
      expect(pointAt(hunt, x - 22, y)).toBe('found');
      expect(pointAt(hunt, x, y)).toBeUndefined();
    }
    // No time has been run, so the end is stamped 0, and all 15 seconds are left because finds and
    // repeated presses cost nothing.
    expect(hunt).toMatchObject({ left: 15, endedAt: 0 });
    expect(defectsFound(hunt)).toBe(5);
  });

  test('a wrong window costs a second; beside the windows nothing does', () => {
    const hunt = newDefectHunt(makeRng(1));
    // These three points lie outside the windows. Had one cost a second, the sum further down
    // would not come to 1.
    expect([pointAt(hunt, 285, 100), pointAt(hunt, 20, 100), pointAt(hunt, 45, 20)]).toEqual(Array(3).fill(undefined));
    const sound = hunt.cells.filter(({ defect }) => !defect);
    // Fourteen wrong windows take 15 seconds down to 1, and half a second of play leaves 0.5. The
    // fifteenth would make that -0.5, but the time left stops at 0. The end is stamped 0.5, the
    // time really played, without the penalties.
    for (const cell of sound.slice(0, 14)) expect(pointAt(hunt, ...middleOf(cell))).toBe('wrong');
    expect(hunt.left).toBe(1);
    runHunt(hunt, 0.5);
    expect(hunt.endedAt).toBeUndefined();
    pointAt(hunt, ...middleOf(sound[14] as (typeof sound)[number]));
    expect(hunt).toMatchObject({ left: 0, endedAt: 0.5 });
  });

  test('whoever points at a stain finds it, also where it reaches down to the next window', () => {
    for (let seed = 1; seed < 30; seed++) {
      const hunt = newDefectHunt(makeRng(seed));
      const cell = hunt.cells.find(({ defect }) => defect === 'stain') as DefectHunt['cells'][number];
      const { x, y, radiusY } = stainOf(cell);
      // Half a unit above the lowest point of the stain, which can lie in the area of the window
      // below.
      expect(pointAt(hunt, x, y + radiusY - 0.5)).toBe('found');
      // A find alone could come from a defect in the neighbouring window, so the stain's own cell
      // must carry the mark. It is 0 because the clock has not run.
      expect(cell.foundAt).toBe(0);
    }
  });
});

describe('acts', () => {
  const sheet = (fields: Partial<Sheet>): Sheet => ({ x: 160, y: 300, speed: 0, isBad: false, tilt: 0, ...fields });
  /** No new sheet falls, and a folder in the middle waits for these. */
  const caught = (...sheets: Sheet[]) => {
    const hunt = Object.assign(newActsHunt(), { sheets, nextSheet: 1 });
    runActs(hunt, step, makeRng(1));
    return hunt;
  };

  // The folder reaches 33 to either side of its middle at 160, so 193 is caught and 194 is not.
  // Downwards a sheet counts from 295 on, but no longer at 320. A white sheet gives one point, a
  // red one takes two.
  test.each([
    ['in the middle', {}, 1],
    ['at the edge of the folder', { x: 193 }, 1],
    ['beside it', { x: 194 }, 0],
    ['above it', { y: 294 }, 0],
    ['below its rim', { y: 295 }, 1],
    ['too deep', { y: 320 }, 0],
    ['a red one', { isBad: true }, -2],
  ])('a sheet %s', (_, fields, score) => {
    expect(caught(sheet(fields)).score).toBe(score);
  });

  /** Plays to the end; the folder stands still or goes after the next white sheet. */
  const play = (seed: number, isAwake: boolean) => {
    const [hunt, rng] = [newActsHunt(), makeRng(seed)];
    while (hunt.endedAt === undefined) {
      // The white sheet with the greatest y is the lowest and lands next. Sorting works on the
      // filtered copy, so the order inside the hunt stays as it was.
      const next = hunt.sheets.filter(({ isBad }) => !isBad).sort((a, b) => b.y - a.y)[0];
      // The folder moves at most 8 a frame: from 160 towards a sheet at 200 it gets to 168. Red
      // sheets are not dodged, so this player is attentive but not perfect.
      if (next && isAwake) moveFolder(hunt, hunt.folder + Math.max(-8, Math.min(8, next.x - hunt.folder)));
      runActs(hunt, step, rng);
    }
    return hunt;
  };

  test('ten points take attention, and no more than that', () => {
    const seeds = Array.from({ length: 40 }, (_, i) => i + 1);
    // At least 37 of 40 seeded hunts must reach ten points with a player who follows the sheets,
    // and at most 5 with a folder that stands still. A change to speed, reach or scoring can tip
    // either side.
    expect(seeds.filter((seed) => play(seed, true).score >= 10).length).toBeGreaterThan(36);
    expect(seeds.filter((seed) => play(seed, false).score >= 10).length).toBeLessThan(6);
    expect(play(1, true).clock).toBeCloseTo(20, 1);
  });

  test('the folder reaches every sheet', () => {
    // The smallest draw and one just below 1 send the sheet to the two ends of its range. A frame
    // of length 0 is enough to make it appear.
    for (const draw of [0, 0.9999]) {
      const hunt = newActsHunt();
      runActs(
        hunt,
        0,
        rngFrom(() => draw),
      );
      const [fallen] = hunt.sheets as [Sheet];
      // The targets are -500 and 499.9, far outside the field, so the folder must be stopped at
      // its limit. From there the sheet has to be less than 34 away, the first distance that is
      // out of reach.
      moveFolder(hunt, 1000 * (draw - 0.5));
      expect(Math.abs(fallen.x - hunt.folder)).toBeLessThan(34);
    }
  });
});

describe('tower', () => {
  const place = (tower: Tower, offset: number) => {
    // The axis alternates with the number of slabs. One slab lies there from the start, so the
    // first drop is along x, the second along z.
    const axis = tower.slabs.length % 2 === 1 ? 'x' : 'z';
    tower.moving[axis] = (tower.slabs.at(-1)?.[axis] ?? 0) + offset;
    return dropSlab(tower);
  };
  const started = (goal?: number) => {
    // The first press only starts the motion, so tests that want to place slabs spend it here.
    const tower = newTower(goal);
    dropSlab(tower);
    return tower;
  };

  test('the first press sets the slab in motion and places nothing', () => {
    const tower = newTower();
    runTower(tower, 0.05);
    // Time that passes before the first press moves nothing. Afterwards the slab covers 92 a
    // second, which makes 4.6 in 0.05 seconds.
    expect(tower.moving.x).toBe(-185);
    expect(dropSlab(tower)).toBeUndefined();
    runTower(tower, 0.05);
    expect(tower.moving.x).toBeCloseTo(-185 + 0.05 * 92);
    expect(floorsStacked(tower)).toBe(0);
  });

  test('the second press of a double click does nothing', () => {
    const tower = started();
    for (const offset of [0, 0, 0, 0]) {
      runTower(tower, 0.05);
      expect(dropSlab(tower)).toBeUndefined();
      place(tower, offset);
    }
    expect([tower.ending, floorsStacked(tower)]).toEqual([undefined, 4]);
  });

  // Up to and including 3.2 the drop is exact and keeps the width of 100. At 3.3 the overhang goes
  // and 96.7 stays; at 100 nothing overlaps. One piece falls after a cut as after a miss.
  test.each([
    [3.2, 'exact', 100],
    [-3.2, 'exact', 100],
    [3.3, 'cut', 96.7],
    [-40, 'cut', 60],
    [100, 'missed', undefined],
  ])('%d beside the slab below is %s', (offset, landing, width) => {
    const tower = started();
    // From a whole number: 3.2 must not become 3.2000000000000028.
    Object.assign(tower.slabs[0] as object, { x: 0 });
    expect(place(tower, offset)).toBe(landing);
    const slab = tower.slabs[1];
    if (width === undefined) expect(slab).toBeUndefined();
    else expect(slab?.w).toBeCloseTo(width);
    expect(tower.falling).toHaveLength(landing === 'exact' ? 0 : 1);
  });

  test('slabs slide in along both axes, from both ends, and turn where they have come from', () => {
    const tower = started();
    const starts = Array.from({ length: 4 }, () => {
      const top = tower.slabs.at(-1) as Tower['moving'];
      const start = [tower.moving.x - top.x, tower.moving.z - top.z];
      // At the starting speed 400 frames cover about 613, more than two crossings of the 270
      // between the turning points, so a slab that failed to turn would be caught out.
      for (let frame = 0; frame < 400; frame++) {
        runTower(tower, step);
        const away = Math.max(Math.abs(tower.moving.x - top.x), Math.abs(tower.moving.z - top.z));
        expect(away).toBeLessThanOrEqual(135);
      }
      place(tower, 0);
      return start;
    });
    // Positions are relative to the slab below. The axis changes with every slab and the end with
    // every second one, so four slabs show all four directions.
    expect(starts).toEqual([
      [-135, 0],
      [0, 135],
      [135, 0],
      [0, -135],
    ]);
  });

  test('from the third exact drop in a row on, a cut slab grows back on both sides', () => {
    const tower = started();
    place(tower, 10);
    place(tower, 10);
    // The two cuts leave 90 by 90. The first two exact drops change nothing; from the third on
    // each adds 4 along its own axis, until 100 is reached.
    const sizes = Array.from({ length: 8 }, () => {
      place(tower, 0);
      const { w, d } = tower.slabs.at(-1) as Tower['moving'];
      return [w, d].map(Math.round);
    });
    expect(sizes.slice(0, 5)).toEqual([
      [90, 90],
      [90, 90],
      [94, 90],
      [94, 94],
      [98, 94],
    ]);
    expect(sizes.at(-1)).toEqual([100, 100]);
    // The first cut moved the edge from -50 to -40. Growth is split between both sides, so the
    // edge goes to -42, -44 and, with only 2 left to add, -45. The tower does not return to where
    // it began.
    expect(tower.slabs.at(-1)?.x).toBeCloseTo(-45);
  });

  // Without a goal the tower ends at 50 storeys. The slab it starts with is not counted, and once
  // complete it takes no further press.
  test.each([
    [undefined, 50],
    [3, 3],
  ])('with the goal %s the tower is complete at %d storeys', (goal, storeys) => {
    const tower = started(goal);
    while (!tower.ending) place(tower, 0);
    expect([tower.ending, floorsStacked(tower)]).toEqual(['complete', storeys]);
    expect(place(tower, 0)).toBeUndefined();
  });
});
