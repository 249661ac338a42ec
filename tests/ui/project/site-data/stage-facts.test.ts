/*
 * Compares the stage starts in the schedule with the stage that the house reports just before and
 * after them.
 */
import { expect, test } from 'vitest';
import { stageIndex } from '../../../../src/sim/stages.ts';
import { scheduleStages } from '../../../../src/ui/project/site-data/stage-facts.ts';

test.each([0.15, 0.45])(
  'the schedule and the house begin each stage together, with a preparation of %f',
  (prepShare) => {
    const house = { prepShare, finishShare: 0.12, workMonths: 20 };
    const [, foundation, frame, , , grounds] = scheduleStages(house).map(({ pa = 0 }) => pa) as [...number[]];
    // At 0.001 below a border the earlier stage must still run; 0.001 above, the next.
    const around = (border = 0) => [-0.001, 0.001].map((hair) => stageIndex({ ...house, progress: border + hair }));
    expect([foundation, frame, grounds].map(around)).toEqual([
      [0, 1],
      [1, 2],
      [4, 5],
    ]);
  },
);
