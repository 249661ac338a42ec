import { ownRow } from '../../base/lookup.ts';
import { clamp, roundHalfUp, toTenths } from '../../base/numbers.ts';
import type { Project } from '../../sim/records/project.ts';
import { productRow } from '../../sim/software/catalogue.ts';
import type { Release } from '../records/news.ts';
import type { World } from '../records/world.ts';

/** No house gets more, whatever else is good about it. */
const capForDefects = (defects: number) => (defects >= 4 ? 4.2 : 4.6);
const capForDelay = (months: number) => (months >= 2 ? 3.9 : 4.4);
const capForCourts = 3.9;
const capForPaper = 4.6;

/** The residents' stars for a finished house, from 1 to 5 in tenths. */
export function houseRating(project: Project): number {
  const { lateDefects = 0, overdue = 0, courts = 0, claims = 0, surfaced = 0, ratingAdj = 0 } = project;
  const handover = productRow('handover', project.plan.tools.handover);
  const complaints = 0.22 * lateDefects + 0.35 * overdue + (surfaced > 2 ? 0.2 : 0) + 0.25 * courts + 0.08 * claims;
  const stars = Math.min(
    4.7 - complaints + (handover.rating ?? 0) + ratingAdj,
    lateDefects > 0 ? capForDefects(lateDefects) : 5,
    overdue > 0 ? capForDelay(overdue) : 5,
    courts > 0 ? capForCourts : 5,
    handover.cost === 0 ? capForPaper : 5,
  );
  return clamp(toTenths(stars), 1, 5);
}

/** The score by which the league and the press judge a finished house, from 1 to 10 in tenths. */
export function houseScore(project: Project): number {
  const { profit = 0, planCost, quality = 0, overdue = 0, score } = project;
  const margin = clamp(profit / Math.max(1, planCost), -0.3, 0.4);
  const success = 1 + 12 * (quality - 0.75) + 0.9 * (houseRating(project) - 1) + 4 * margin - 0.5 * overdue;
  return clamp(toTenths(score ? (success + score) / 2 : success), 1, 10);
}

/** Enters a finished house in the books: those of the country, and its city's. */
export function recordRelease(
  world: World,
  developer: { id: string; full?: string; company?: string },
  project: Project,
): Release {
  const { plot, plan, jk = '', totalFloors, profit = 0, value = 0, month, quality = 0, overdue = 0 } = project;
  const { city = '', title = '' } = plot ?? {};
  const release: Release = {
    m: world.month,
    who: developer.id,
    dev: developer.full ?? developer.company ?? '',
    jk,
    city,
    title,
    floors: totalFloors,
    cls: plan.cls,
    profit: roundHalfUp(profit),
    revenue: roundHalfUp(value),
    months: month,
    quality,
    rating: houseRating(project),
    score: houseScore(project),
    overdue,
  };
  world.releases.push(release);
  ownRow(world.cities, city)?.built.push(project);
  return release;
}
