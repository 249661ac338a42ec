import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp, toTenths } from '../../base/numbers.ts';
import { decimalComma, formatAmount } from '../../i18n/formats.ts';
import { joinNames } from '../../i18n/joining.ts';
import { translate } from '../../i18n/translate.ts';
import { borrow } from '../../sim/project/ledger.ts';
import { writeLog } from '../../sim/project/log.ts';
import type { Project } from '../../sim/records/project.ts';
import { companyLevel } from '../company/levels.ts';
import { facilityUnlockLevel, officeUnlockLevel, skillUnlockLevel, softwareUnlockLevel } from '../company/unlocks.ts';
import { regAnnouncedNews, regInForceNews, regReachesYouNews, regWarningNews } from '../news/norm-articles.ts';
import { postNews } from '../news/sink.ts';
import type { RegEntry, World } from '../records/world.ts';
import { slotProducts } from '../software-market/catalogue.ts';
import { cityById } from '../tables/cities.ts';
import { type Need, type Norm, regulationById } from '../tables/norms.ts';
import { skillById } from '../tables/skills.ts';
import {
  type ComplianceContext,
  complianceShare,
  needLabel,
  needMet,
  productsWithTag,
  rivalComplianceContext,
} from './needs.ts';
import {
  hasPenalties,
  isInForceForOthers,
  playerComplianceContext,
  playerRegSchedule,
  regLevel,
} from './player-standing.ts';
import { appliesIn, penaltyStrength } from './timetable.ts';

const never = 99;

/** The company level from which the player can meet a need; 99 when no product can. */
export function needLevel({ f, slot, skill, item, office }: Need): number {
  if (f) {
    const levels = productsWithTag(f, slot).map((product) => softwareUnlockLevel(product.slot, product.key));
    return Math.min(never, ...levels);
  }
  if (slot) {
    const paid = Object.entries(slotProducts(slot)).filter(([, { cost }]) => cost > 0);
    return Math.min(never, ...paid.map(([key]) => softwareUnlockLevel(slot, key)));
  }
  if (skill) {
    const row = ownRow(skillById, skill);
    return row ? skillUnlockLevel(row) : 1;
  }
  if (item) return facilityUnlockLevel(item);
  if (office) return officeUnlockLevel(office);
  return 1;
}

/** A house under way pays only this share: it was planned before the norm. */
const shareForRunningHouses = 0.5;

const coversProject = (norm: Norm, project: Project) => appliesIn(norm, cityById(project.plot?.city ?? '')?.size);

/** What the company reads behind the name of its house. Either may be 0, but not both. */
function consequencesOf(fine: number, delay: number): string {
  const [money, months] = [formatAmount(fine), decimalComma(delay)];
  if (!delay) return translate(' −{0} млн Ŧ', [money]);
  if (!fine) return translate(' +{0} мес. к сроку', [months]);
  return translate(' −{0} млн Ŧ и +{1} мес. к сроку', [money, months]);
}

/**
 * A norm comes into force over a house that is being built: fine, delay and dearer credit on what is left to build.
 * With `report` it returns what the company reads about it.
 */
export function applyRegulationPenalty(
  norm: Norm,
  project: Project | null | undefined,
  context: ComplianceContext,
  report: boolean,
): string | undefined {
  if (!project || project.done || project.phase || !coversProject(norm, project)) return undefined;
  const strength = (1 - complianceShare(norm, context)) * penaltyStrength * shareForRunningHouses;
  if (strength === 0) return undefined;

  const rest = 1 - project.progress;
  const { fine: penalty = 0, build = 0, months = 0, rate = 0 } = norm.pen;
  const fine = (penalty + build * project.buildCost * rest) * strength;
  const delay = months * strength * rest;

  project.rate += rate * strength;
  if (!fine && !delay) return undefined;
  if (fine) {
    // Not by `spend`: the fine goes onto the loan, whatever cash there is.
    project.spent += fine;
    project.costs.regs = (project.costs.regs ?? 0) + fine;
    borrow(project, fine);
  }
  if (delay) {
    project.delay += delay;
    project.delays.regs = (project.delays.regs ?? 0) + delay;
    project.delayCause = 'regs';
  }

  // What rounds to nothing is not worth a word.
  const [paid, lost] = [toTenths(fine), toTenths(delay)];
  if (!paid && !lost) return undefined;
  const consequences = [
    paid ? translate(', −{0} млн Ŧ', [decimalComma(paid)]) : '',
    lost ? translate(', +{0} мес.', [decimalComma(lost)]) : '',
  ];
  writeLog(project, translate('Норма «{0}»', [translate(norm.title)]) + consequences.join(''));
  return report ? (project.jk ?? '') + consequencesOf(paid, lost) : undefined;
}

const noticeAhead = 2;

/**
 * The regulator takes notice of a company that has grown enough, once in a career, and tells it of all the norms that
 * others have heard of. Answers whether that was now.
 */
export function noticeCompany(world: World): boolean {
  const { month, player } = world;
  const level = companyLevel(world);
  if (level < regLevel || typeof player.regsFrom === 'number') return false;
  player.regsFrom = month;
  for (const entry of playerRegSchedule(world)) {
    const norm = ownRow(regulationById, entry.id);
    if (norm && entry.ann <= month) announce(world, norm, entry, level);
  }
  return true;
}

/** A month of the regulator: norms are announced, called to mind and enforced, on the rivals' sites as well. */
export function normsMonth(world: World, activeBuild?: Project | null): void {
  const { month } = world;
  const level = companyLevel(world);
  const hasHeardAll = noticeCompany(world);

  const schedule = new Map(playerRegSchedule(world).map((entry) => [entry.id, entry]));
  for (const { id, at } of world.regs) {
    const norm = ownRow(regulationById, id);
    if (!norm) continue;
    if (at === month) enforceOnRivals(world, norm);
    const entry = schedule.get(id);
    if (!entry) continue;
    if (entry.ann === month && !hasHeardAll) announce(world, norm, entry, level);
    if (entry.at - noticeAhead === month && entry.ann < month && hasPenalties(norm)) {
      warn(world, norm, level, activeBuild);
    }
    if (entry.at === month) enforce(world, norm, activeBuild);
  }
}

function enforceOnRivals(world: World, norm: Norm): void {
  for (const { ai, active } of world.rivals) {
    if (active) applyRegulationPenalty(norm, active, rivalComplianceContext(ai, active.plan.tools), false);
  }
}

/** Says, too, from which level the company can do something about a need, while that is still to come. */
function labelAtLevel(need: Need, level: number): string {
  const opens = needLevel(need);
  return needLabel(need) + (opens > level ? translate(' (с ур. {0})', [opens]) : '');
}

/** Only news for a company that could do something about it before long. */
function announce(world: World, norm: Norm, { at }: RegEntry, level: number): void {
  if (!norm.need.some((need) => needLevel(need) <= level + 3)) return;
  // All of them: a slash would promise that one will do.
  const labels = joinNames(norm.need.map((need) => labelAtLevel(need, level)));
  const tell = isInForceForOthers(world, norm.id) ? regReachesYouNews : regAnnouncedNews;
  const { text, ...article } = tell(world, norm, at - world.month, labels);
  postNews(world, 'reg', text, { ...article, reg: norm.id });
}

function warn(world: World, norm: Norm, level: number, activeBuild?: Project | null): void {
  const context = playerComplianceContext(world);
  const share = complianceShare(norm, context);
  if (share === 1) return;
  const missing = norm.need.filter((need) => !needMet(need, context));
  const isAtStake = activeBuild && !activeBuild.done && coversProject(norm, activeBuild);
  if (isAtStake && missing.some((need) => needLevel(need) <= level)) {
    const labels = joinNames(missing.map((need) => labelAtLevel(need, level)));
    const { text, ...article } = regWarningNews(world, norm, share, labels);
    postNews(world, 'reg', text, { ...article, reg: norm.id, mine: true, tone: 'bad' });
    return;
  }
  const title = translate(norm.title);
  // Read in the half-year digest, when the norm may long be in force: "in two months" would be wrong by then.
  const text =
    share === 0
      ? translate('За 2 мес. до нормы «{0}» ничего не готово', [title])
      : translate('За 2 мес. до нормы «{0}» готовность {1}%', [title, roundHalfUp(share * 100)]);
  postNews(world, 'reg', text, { reg: norm.id, minor: true });
}

function enforce(world: World, norm: Norm, activeBuild?: Project | null): void {
  const context = playerComplianceContext(world, activeBuild?.plan.tools);
  const summary = applyRegulationPenalty(norm, activeBuild, context, true);
  if (summary) {
    const { text, ...article } = regInForceNews(world, norm, hasPenalties(norm), summary);
    postNews(world, 'reg', text, { ...article, reg: norm.id, mine: true, tone: 'bad' });
    return;
  }
  const isReady = !hasPenalties(norm) || complianceShare(norm, playerComplianceContext(world)) === 1;
  const remark = isReady ? '' : translate(', а мы ещё не готовы');
  const text = translate('Вступила в силу норма «{0}»{1}', [translate(norm.title), remark]);
  postNews(world, 'reg', text, { reg: norm.id, minor: true });
}
