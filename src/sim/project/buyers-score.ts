import { clamp, toTenths } from '../../base/numbers.ts';
import { scaleKeys } from '../project-scales.ts';
import type { HouseClass } from '../records/plan.ts';
import type { Project, Scales } from '../records/project.ts';

/** How much each scale counts with the buyers of a class. */
const classScaleWeights: Readonly<Record<HouseClass, Scales>> = {
  comfort: { q: 1.2, p: 0.8, c: 1.1, t: 0.9, d: 1 },
  business: { q: 1, p: 1.3, c: 1.2, t: 1, d: 0.9 },
};

/** What one defect that reaches the owners takes off the quality scale. */
const defectPoints = 2;

/** The points that a house of this size has to gather; buyers of business class, and of later years, expect more. */
export function scoreNormalizer(project: Project): number {
  const expectations = project.plan.cls === 'business' ? 1.35 : 1;
  return project.totalFloors * 20 * project.phaseT * expectations * (1 + 0.003 * project.marketMonth);
}

/** The house, from 1 to 10, by what the team has put into it so far. */
export function projectScore(project: Project): number {
  const { stats, lateDefects = 0 } = project;
  if (!stats) return 5;
  const weights = classScaleWeights[project.plan.cls];
  let points = 0;
  for (const scale of scaleKeys) {
    const lost = scale === 'q' ? defectPoints * lateDefects : 0;
    points += weights[scale] * Math.max(0, stats[scale] - lost);
  }
  const score = 10 * (1 - Math.exp((-1.4 * points) / scoreNormalizer(project)));
  return clamp(toTenths(score), 1, 10);
}
