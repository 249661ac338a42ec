import { toTenths } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { withArticle } from '../../i18n/company-names.ts';
import { withSmallInitial } from '../../i18n/initials.ts';
import { isWoman } from '../../i18n/names.ts';
import { translate } from '../../i18n/translate.ts';
import { departments } from '../../sim/departments.ts';
import { facilityShare, officeRow } from '../company/office.ts';
import { baseSalary } from '../company/payroll.ts';
import { poachingArticle, staffLeftNews } from '../news/company-articles.ts';
import { postNews } from '../news/sink.ts';
import type { Company, StaffMember } from '../records/company.ts';
import type { World } from '../records/world.ts';
import { gameConstants } from '../tables/economy.ts';

/** Lunch, flowers and an anonymous recommendation: paid whatever comes of it. */
export const approachCost = 2;

const mostCandidates = 6;

/** What a rival's star is paid for changing sides: two years' base salary and a little more. */
export const poachBonus = (company: Company, star: StaffMember): number =>
  toTenths((baseSalary(star) * 24 + 4) * (1 - facilityShare(company, 'lounge')));

/** How likely a rival's star is to come. */
export const poachChance = (company: Company, star: StaffMember): number =>
  Math.min(0.8, 0.2 + company.rep / 250 + 0.04 * (officeRow(company).lvl - 1) - 0.08 * (star.lvl - 4));

/** Tries to win a rival's star for the player. Nothing happens where that is not possible now. */
export function poachStar(
  world: World,
  rivalId: string,
  starId: string,
  rng: Rng,
): { ok: boolean; cost: number } | undefined {
  const { player, month } = world;
  const rival = world.rivals.find(({ id }) => id === rivalId);
  const star = rival?.stars.find(({ id }) => id === starId);
  if (!rival || !star || star.tried === month || player.staff.length >= officeRow(player).seats) return undefined;
  const bonus = poachBonus(player, star);
  if (player.cash - approachCost - bonus < gameConstants.bankrupt) return undefined;

  player.cash -= approachCost;
  star.tried = month;
  const ok = rng() < poachChance(player, star);
  const cost = approachCost + (ok ? bonus : 0);
  if (ok) {
    player.cash -= bonus;
    rival.stars = rival.stars.filter((one) => one !== star);
    player.staff.push(star);
  }

  const article = poachingArticle(world, ok, player.company, star.name, rival.full, cost);
  const headline = ok
    ? translate('{0} переманила звезду: {1}, раньше {2}', [withArticle(player.company, 'Die'), star.name, rival.full])
    : translate(refusal(star.name), [star.name, withArticle(rival.full)]);
  postNews(world, 'staff', headline, { ...article, mine: true, tone: ok ? 'good' : 'bad' });
  return { ok, cost };
}

const refusal = (name: string) => (isWoman(name) ? '{0} отказалась уходить из {1}' : '{0} отказался уходить из {1}');

/** One of the rivals' stars has had enough and applies to the player. */
export function rivalStarLeaves(world: World, rng: Rng): void {
  const rivals = world.rivals.filter(({ out, stars }) => !out && stars.length > 0);
  if (rivals.length === 0) return;
  const rival = rng.pick(rivals);
  const [star] = rival.stars.splice(rng.int(0, rival.stars.length - 1), 1);
  if (!star) return;
  const { player } = world;
  player.cands = [star, ...player.cands].slice(0, mostCandidates);

  const department = withSmallInitial(translate(departments[star.dept].name));
  const { text, ...article } = staffLeftNews(world, rival, star, department);
  postNews(world, 'staff', text, article);
}
