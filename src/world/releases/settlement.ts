import { clamp, roundHalfUp, sum } from '../../base/numbers.ts';
import { makeRng } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import type { Project } from '../../sim/records/project.ts';
import { firstProjectFactor } from '../../sim/rules.ts';
import { companyLevel } from '../company/levels.ts';
import { officeRow } from '../company/office.ts';
import { repayRescue } from '../company/rescue-loan.ts';
import { skillEffects } from '../company/skills.ts';
import { rollCandidates } from '../company/staff.ts';
import { houseHandedOverNews } from '../news/company-articles.ts';
import { closeMonthCollector, openMonthCollector, postNews } from '../news/sink.ts';
import { noticeCompany } from '../norms/enforcement.ts';
import type { Company, Settlement } from '../records/company.ts';
import type { Release } from '../records/news.ts';
import type { World } from '../records/world.ts';
import { cityName } from '../tables/cities.ts';
import { careerMonths, gameConstants } from '../tables/economy.ts';
import { checkGoal, chooseGoal, goalReward } from './goals.ts';
import { houseRating, recordRelease } from './house-score.ts';
import { pendingTailSales, unsoldFlats } from './unsold-flats.ts';

/** What the house does to the company's name, part by part. */
function reputationParts(player: Company, project: Project, goalOk: boolean): Settlement['repParts'] {
  const { overdue = 0, lateDefects = 0, courts = 0, repAdj = 0 } = project;
  const skills = skillEffects(player);
  const parts: Settlement['repParts'] = [
    [translate('Срок'), overdue > 0 ? -Math.min(20, 5 * overdue) : 8],
    [translate('Дефекты у жильцов'), lateDefects === 0 ? 6 : -Math.min(15, 2 * Math.max(0, lateDefects - 3))],
    [translate('Оценка жильцов'), roundHalfUp((houseRating(project) + skills.rating - 3.5) * 4)],
    [translate('Суды'), -Math.min(10, 2 * courts)],
    [translate('Решения на стройке'), roundHalfUp(repAdj)],
    [translate('Навыки и офис'), skills.rep + officeRow(player).rep],
    [translate('Цель совета'), goalOk ? goalReward.rep : 0],
  ];
  const share = player.history.length === 0 ? firstProjectFactor : 1;
  return parts
    .map(([label, points]): [string, number] => [label, points < 0 ? roundHalfUp(points * share) : points])
    .filter(([, points]) => points !== 0);
}

function reportHouse(world: World, release: Release): void {
  const { jk, city, score, profit } = release;
  const { text, ...article } = houseHandedOverNews(world, world.player.company, jk, cityName(city), release);
  postNews(world, 'release', text, { ...article, city, score, mine: true, tone: profit >= 0 ? 'good' : 'bad' });
}

/** The house may have lifted the company to where norms begin. There may be many of them: they hang under one headline. */
function hearOfNorms(world: World): void {
  openMonthCollector(world);
  try {
    noticeCompany(world);
  } finally {
    closeMonthCollector();
  }
}

function endIfNeeded({ player, month }: World): void {
  if (player.cash + pendingTailSales(player) < gameConstants.bankrupt) {
    player.bankrupt = true;
    player.over = true;
  } else if (month >= careerMonths) {
    player.over = true;
  }
}

/** Takes the finished house into the career. Call it once for each: a second call would pay it out again. */
export function settleProject(world: World, project: Project): Settlement {
  const { player } = world;
  const goal = chooseGoal(world, project);
  const goalOk = checkGoal(goal, project);
  const isFirst = player.history.length === 0;
  const { profit = 0 } = project;
  player.active = null;
  player.activeG = null;

  const tail = unsoldFlats(player, project);
  // On top of what is there now: the company may have spent money of its own while it was building.
  const { tailCash: earlier = 0 } = player;
  player.cash = roundHalfUp(player.cash + profit - tail.total + earlier);
  player.tailCash = 0;
  if (tail.total > 1) player.tails.push(tail);
  const repaid = repayRescue(player, profit);

  const repParts = reputationParts(player, project, goalOk);
  const repBefore = player.rep;
  player.rep = clamp(repBefore + sum(repParts.map(([, points]) => points)), 0, 100);
  // What came in: near the top it is less than the parts add up to.
  const rd = roundHalfUp(player.rep - repBefore);

  const rec = recordRelease(world, { id: player.id, company: player.company }, project);
  // The level is that of before this house.
  const rpGain = roundHalfUp(0.5 * rec.score + 3 * (companyLevel(world) - 1)) + (goalOk ? goalReward.rp : 0);
  player.rp += rpGain;
  if (goalOk) player.goalsDone = (player.goalsDone ?? 0) + 1;

  for (const member of player.staff) {
    member.trained = false;
    member.busy = 0;
  }
  player.cands = rollCandidates(makeRng(world.rs + world.month), 4, 1, 2, player.staff);
  player.history.push({ ...rec, rd, rpGain });
  hearOfNorms(world);

  reportHouse(world, rec);
  endIfNeeded(world);
  player.result = {
    rec,
    rd,
    rpGain,
    repParts,
    soft: isFirst,
    tail: tail.total,
    tailMonths: tail.months,
    cashNow: player.cash,
    earlier,
    repaid,
    goal,
    goalOk,
  };
  return player.result;
}
