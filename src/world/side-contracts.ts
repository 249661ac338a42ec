/*
 * Side contracts are offered, carried out and paid here, with their state kept on `world.player`.
 * `gigOffers` draws the stored offers anew when needed and prices them on each call; `takeGig`
 * copies one into `gigRun`. From there `gigMonth` is called until it answers true, and `settleGig`
 * then draws the outcome, pays and clears the run. Settling also raises `gigsDone`, which makes
 * the next call of `gigOffers` draw a fresh set.
 */
import { clamp, sum, toHundredths, toTenths } from '../base/numbers.ts';
import { makeRng, shuffle } from '../base/random.ts';
import { decimalComma } from '../i18n/formats.ts';
import { translate } from '../i18n/translate.ts';
import { departments } from '../sim/departments.ts';
import { idleMonthCost } from './company/payroll.ts';
import { starLevel } from './company/staff.ts';
import { addSkill } from './company/training.ts';
import { valueIndex } from './economy/indices.ts';
import { idleMonth } from './month.ts';
import { postNews } from './news/sink.ts';
import type { Company, Gig, GigOffer } from './records/company.ts';
import type { World } from './records/world.ts';
import { cityName, cityTable } from './tables/cities.ts';
import { careerMonths } from './tables/economy.ts';

/** Work for other developers between two houses. */
export const gigTable = {
  supervision: {
    name: 'Стройконтроль на чужой площадке',
    dept: 'qc',
    stat: 'q',
    months: 2,
    base: 3.2,
    rp: 2,
    text: 'Инженеры контроля обходят чужую стройку и не верят подрядчику на слово.',
  },
  expertise: {
    name: 'Проверка проекта перед экспертизой',
    dept: 'design',
    stat: 't',
    months: 1,
    base: 3.6,
    rp: 1,
    text: 'Проектный отдел ищет коллизии в чужой модели до подачи в экспертизу.',
  },
  idaudit: {
    name: 'Аудит исполнительной документации',
    dept: 'pto',
    stat: 'd',
    months: 1,
    base: 3,
    rp: 1,
    text: 'Технический отдел ищет в чужих папках акты, которые точно были.',
  },
  agency: {
    name: 'Продажа квартир в чужом ЖК',
    dept: 'sales',
    stat: 'p',
    months: 3,
    base: 3.4,
    rp: 2,
    text: 'Отдел продаж показывает чужие квартиры так, будто сам в них живёт.',
  },
  techclient: {
    name: 'Технический заказчик по договору',
    dept: 'pm',
    stat: 'c',
    months: 3,
    base: 3.8,
    rp: 3,
    text: 'Руководители проектов ведут стройку за инвестора, который приезжает только на фотосъёмку.',
  },
  landdeal: {
    name: 'Проверка участка перед покупкой',
    dept: 'legal',
    stat: 'd',
    months: 1,
    base: 3.4,
    rp: 1,
    text: 'Юристы проверяют участок и документы для покупателя.',
  },
  finmodel: {
    name: 'Финмодель для банка',
    dept: 'fin',
    stat: 'c',
    months: 1,
    base: 3.2,
    rp: 1,
    text: 'Финансисты собирают для банка таблицу, в которой сходится даже последний лист.',
  },
} as const satisfies Record<string, Gig>;

type GigKey = keyof typeof gigTable;

const offersAtOnce = 3;

/** Keep the draws of contracts apart from all others of the same seed. */
const offerSalt = 625341585;
const outcomeSalt = 40503;

/** What a customer with remarks pays, and what the company still learns from it. */
const shareWithRemarks = 0.4;
const rpWithRemarks = 0.5;

/** What a contract month teaches everybody in the department. */
const lesson = 1.4;

/** Everybody who does the work. */
export const contractStaff = ({ staff }: Company, { dept }: Pick<Gig, 'dept'>) =>
  staff.filter((member) => member.dept === dept);

/** How good the department is at this work, from 0 to 1. */
export function gigQuality(player: Company, key: GigKey): number {
  const gig = gigTable[key];
  const staff = contractStaff(player, gig);
  // An empty department would divide by zero below. `gigOffers` takes this 0 as nobody to do the
  // work.
  if (staff.length === 0) return 0;
  const skill = sum(staff.map(({ st }) => st[gig.stat])) / staff.length;
  // Average skill counts against 60, and each further colleague adds 8 percent: three people
  // averaging 30 give 0.5 * 1.16 = 0.58. The cap keeps pay and chance within their ranges.
  return Math.min(1, (skill / 60) * (1 + 0.08 * (staff.length - 1)));
}

/** New offers come when a house is finished or a contract is done, not with time. */
function refreshOffers(world: World): void {
  const { player, seed, month } = world;
  const { gigs, gigsAt, gigsDone = 0 } = player;
  // Two houses and three contracts give 2003. The stored offers hold for as long as this number
  // stays the same, however many months pass.
  const marker = 1000 * player.history.length + gigsDone;
  // A stored key that the table lacks also forces a new draw, since `gigOffers` looks each one up
  // without a check.
  if (gigsAt === marker && gigs?.length && gigs.every(({ k }) => Object.hasOwn(gigTable, k))) return;
  const rng = makeRng((seed ^ offerSalt) + 131 * month + 17 * gigsDone);
  const keys = shuffle(Object.keys(gigTable), rng).slice(0, offersAtOnce);
  // City and rate are drawn from the same sequence as the shuffle, so another order of draws gives
  // other offers for the same seed. The rate runs from 0.85 to 1.2.
  player.gigs = keys.map((k) => ({ k, city: rng.pick(cityTable).id, mult: toHundredths(0.85 + 0.35 * rng()) }));
  player.gigsAt = marker;
}

/** The offers of today. What they pay follows the company's people and costs. */
export function gigOffers(world: World): GigOffer[] {
  refreshOffers(world);
  const { player, month } = world;
  const monthsLeft = careerMonths - month;
  const isFree = !player.active && !player.over && !player.gigRun;
  return (player.gigs ?? []).map((offer) => {
    const gig = gigTable[offer.k as GigKey];
    const q = gigQuality(player, offer.k as GigKey);
    const monthly = gig.base + 1.15 * idleMonthCost(player);
    // Strictly more: a contract of three months needs at least four left.
    const hasTime = monthsLeft > gig.months;
    const obstacle = hasTime ? '' : translate('Карьера закончится раньше');
    return {
      ...offer,
      ...gig,
      name: translate(gig.name),
      text: translate(gig.text),
      q,
      pay: toTenths(gig.months * monthly * valueIndex(world) * offer.mult * (0.6 + 0.8 * q)),
      chance: toHundredths(0.72 + 0.25 * q),
      can: q > 0 && hasTime && isFree,
      why:
        q > 0 ? obstacle : translate('Некому взяться: в отделе «{0}» пусто', [translate(departments[gig.dept].name)]),
    };
  });
}

/** Begins the contract with this place among the offers, when it can be taken. */
export function takeGig(world: World, index: number): { o: GigOffer; m: number } | null {
  const offer = gigOffers(world)[index];
  if (!offer?.can) return null;
  // The run holds the offer as priced now: what people learn during the contract alters neither
  // its pay nor its chance.
  const run = { o: offer, m: 0 };
  world.player.gigRun = run;
  return run;
}

/** A month of the contract, and of the world. Returns whether it was the last one. */
export function gigMonth(world: World): boolean {
  const { player } = world;
  const run = player.gigRun;
  // Without a contract the answer is true, so a caller that repeats months stops.
  if (!run) return true;
  idleMonth(world);
  for (const member of contractStaff(player, run.o)) {
    addSkill(member, run.o.stat, lesson);
    member.lvl = starLevel(member);
  }
  run.m += 1;
  // The world's month has already passed, so a career that it ended stops the contract early. The
  // run stays in place until `settleGig` takes it.
  return player.over || run.m >= run.o.months;
}

/**
 * Here `pay` is what was really paid, while `rp` is still what the offer promised and `rpGot` what
 * came of it.
 */
export interface SettledGig extends GigOffer {
  ok: boolean;
  rpGot: number;
  rep: 1 | -1;
}

/** The customer pays, all of it or with remarks. */
export function settleGig(world: World): SettledGig | null {
  const { player, rs, month } = world;
  if (!player.gigRun) return null;
  const { o: offer } = player.gigRun;
  // Cleared before anything is paid, so a second call finds no run and pays nothing.
  player.gigRun = null;

  // The draw depends only on `rs` and the month: settling again from the same state ends the same
  // way.
  const ok = makeRng((rs ^ outcomeSalt) + month)() < offer.chance;
  // An offer of 11 brings 4.4 when there are remarks.
  const pay = ok ? offer.pay : toTenths(offer.pay * shareWithRemarks);
  const rpGot = ok ? offer.rp : rpWithRemarks;
  const rep = ok ? 1 : -1;
  player.cash = toTenths(player.cash + pay);
  player.rp += rpGot;
  player.rep = clamp(player.rep + rep, 0, 100);
  player.gigsDone = (player.gigsDone ?? 0) + 1;
  player.gigEarned = toTenths((player.gigEarned ?? 0) + pay);

  const outcome = ok ? translate('сдан') : translate('сдан с замечаниями');
  const values = [player.company, offer.name, cityName(offer.city), outcome, decimalComma(pay)];
  const text = translate('{0}: подряд «{1}» в г. {2} {3}, +{4} млн Ŧ', values);
  postNews(world, 'staff', text, { minor: true, mine: true });
  return { ...offer, ok, pay, rpGot, rep };
}
