import { ownRow } from '../../base/lookup.ts';
import { clamp, roundHalfUp, sum } from '../../base/numbers.ts';
import { makeRng, type Rng, shuffle } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { scaleKeys } from '../../sim/project-scales.ts';
import type { Project, Scale } from '../../sim/records/project.ts';
import { topProduct } from '../../sim/software/products.ts';
import type { Review, ReviewMaker } from '../records/news.ts';
import { houseRating } from './house-score.ts';
import { residents, reviewTexts } from './review-texts.ts';

/** Praise, a remark, or a complaint by its weight: 3 is the worst. */
type Verdict = 'good' | 'mild' | 1 | 2 | 3;

interface Opinion {
  verdict: Verdict;
  text: string;
}

/** One of the residents speaks up. Draws only where there is a choice. */
type Say = (verdict: Verdict, texts: readonly string[], values?: readonly unknown[]) => void;

type Topic = (house: Project, say: Say, rng: Rng) => void;

const defects: Topic = ({ lateDefects = 0 }, say) => {
  if (lateDefects >= 4) say(lateDefects >= 7 ? 3 : 2, reviewTexts.manyDefects);
  else if (lateDefects >= 2) say('mild', reviewTexts.fewDefects);
  else if (lateDefects === 0) say('good', reviewTexts.noDefects);
};

const delay: Topic = ({ overdue = 0 }, say) => {
  if (overdue >= 2) say(overdue >= 4 ? 3 : 2, reviewTexts.veryLate, [overdue]);
  else if (overdue === 1) say('mild', reviewTexts.monthLate);
  else say('good', reviewTexts.onTime);
};

const handover: Topic = ({ plan, lateDefects = 0 }, say) => {
  if (plan.tools.handover === topProduct) say('good', reviewTexts.onlineHandover);
  if (plan.tools.handover !== 'paper') return;
  if (lateDefects >= 3) say(1, reviewTexts.lostPapers);
  else say('mild', reviewTexts.paperHandover);
};

const disputes: Topic = ({ claims = 0, courts = 0 }, say) => {
  if (courts > 0) say(3, reviewTexts.courts);
  else if (claims >= 3) say(1, reviewTexts.manyClaims);
  else if (claims > 0) say('mild', reviewTexts.fewClaims);
};

const lastCheck: Topic = ({ punchFixed = 0, lateDefects = 0 }, say) => {
  if (punchFixed >= 8 && lateDefects <= 2) say('good', reviewTexts.checkedThrough);
};

const location: Topic = ({ plot }, say, rng) => {
  if (plot?.loc === 'metro') {
    if (rng() < 0.6) say('good', reviewTexts.metro);
    else say('mild', reviewTexts.crowdedMetro);
  } else if (plot) {
    say(plot.loc === 'industry' ? 'mild' : 'good', reviewTexts[plot.loc]);
  }
};

/** How a side of the house stands out against the others: 1 is their average. */
function standing({ stats }: Project, scale: Scale): number {
  if (!stats) return 1;
  const average = sum(scaleKeys.map((key) => stats[key])) / scaleKeys.length;
  return average === 0 ? 1 : stats[scale] / average;
}

/** Facades that everybody notices. */
const showpieces = { podium: reviewTexts.podium, glass: reviewTexts.glass };

const looks: Topic = (house, say) => {
  const { cls, style } = house.plan;
  const beauty = standing(house, 'p');
  const showpiece = ownRow<readonly string[]>(showpieces, style);
  if (showpiece || beauty >= 1.15) {
    say('good', showpiece ?? (style === 'duo' ? reviewTexts.twoTone : reviewTexts.handsome));
    return;
  }
  const isPanel = style === 'panel';
  if (beauty >= 0.85 && !isPanel) return;
  const isBusiness = cls === 'business';
  // Panels are what one expects of a simple house, not of an expensive one.
  if (beauty >= 0.75 && !(isPanel && isBusiness)) say('mild', reviewTexts.modest);
  else if (isPanel) say(1, reviewTexts.panel);
  else say(1, isBusiness ? reviewTexts.plainBusiness : reviewTexts.plain);
};

const comfort: Topic = (house, say) => {
  const ease = standing(house, 'c');
  if (ease >= 1.15) say('good', reviewTexts.comfortable);
  else if (ease < 0.75) say(1, reviewTexts.cramped);
  else if (ease < 0.85) say('mild', reviewTexts.bearable);
};

const { brick, stone, ceramic, bay, terrace, closedCourtyard } = reviewTexts;
const facadeTexts = { brick, stone, ceramic, bay };
const shapeTexts = { terrace, lshape: closedCourtyard, ushape: closedCourtyard };

const design: Topic = ({ plan }, say) => {
  const facade = ownRow<readonly string[]>(facadeTexts, plan.style);
  const shape = ownRow<readonly string[]>(shapeTexts, plan.arch);
  if (facade) say('good', facade);
  if (shape) say('good', shape);
  if (plan.cls === 'business') say('good', reviewTexts.business);
};

/** In the order in which the generator hears them. */
const topics = [defects, delay, handover, disputes, lastCheck, location, looks, comfort, design];

function opinionsOf(house: Project, rng: Rng): Opinion[] {
  const opinions: Opinion[] = [];
  const say: Say = (verdict, texts, values) => {
    const text = texts.length > 1 ? rng.pick(texts) : (texts[0] as string);
    opinions.push({ verdict, text: translate(text, values) });
  };
  for (const topic of topics) topic(house, say, rng);
  return opinions;
}

const mostReviews = 5;

function complaintsAllowed(rating: number): number {
  if (rating >= 4.5) return 0;
  if (rating >= 4) return 1;
  if (rating >= 3.3) return 2;
  return rating >= 2.5 ? 3 : 4;
}

const weightOf = ({ verdict }: Opinion) => (typeof verdict === 'number' ? verdict : 0);

/** The worst comes first, and as much of it as suits the rating; praise takes what room is left. */
function selectOpinions(opinions: readonly Opinion[], rating: number): Opinion[] {
  const complaints = opinions.filter((one) => weightOf(one) > 0).sort((a, b) => weightOf(b) - weightOf(a));
  const remarks = opinions.filter(({ verdict }) => verdict === 'mild');
  const praise = opinions.filter(({ verdict }) => verdict === 'good');
  return [
    ...complaints.slice(0, complaintsAllowed(rating)),
    ...remarks.slice(0, rating >= 4.5 ? 1 : 2),
    ...praise,
  ].slice(0, mostReviews);
}

/** People without a story of their own. There may be fewer of them than places. */
function addFillers(opinions: Opinion[], rating: number, rng: Rng): void {
  const isContent = rating >= 3.6;
  const texts = isContent ? reviewTexts.content : reviewTexts.lukewarm;
  for (let i = 0; i < texts.length && opinions.length < mostReviews; i++) {
    const text = translate(texts[(i + rng.int(0, texts.length - 1)) % texts.length] as string);
    if (!opinions.some((one) => one.text === text)) opinions.push({ verdict: isContent ? 'good' : 'mild', text });
  }
}

interface Rated extends Opinion {
  stars: number;
  fewest: number;
  most: number;
}

function rate(opinion: Opinion, rating: number): Rated {
  const { verdict } = opinion;
  if (verdict === 'good') return { ...opinion, stars: 5, fewest: 4, most: 5 };
  if (verdict === 'mild') return { ...opinion, stars: rating >= 3.8 ? 4 : 3, fewest: 3, most: 4 };
  const most = 4 - verdict;
  return { ...opinion, stars: clamp(roundHalfUp(rating) - verdict, 1, most), fewest: 1, most };
}

const averageStars = (reviews: readonly Rated[]) => sum(reviews.map(({ stars }) => stars)) / reviews.length;

/** Moves stars one by one until their average is close to the rating of the house. */
function fitStars(reviews: readonly Rated[], rating: number): void {
  for (let pass = 0; pass < 20; pass++) {
    const gap = averageStars(reviews) - rating;
    const step = gap > 0 ? -1 : 1;
    if (Math.abs(gap) <= 0.1 || Math.abs(gap + step / reviews.length) >= Math.abs(gap)) return;
    const movable = reviews.filter(({ stars, fewest, most }) => (step < 0 ? stars > fewest : stars < most));
    // From the top down, or from the bottom up.
    const [moved] = movable.sort((a, b) => (a.stars - b.stars) * step);
    if (!moved) return;
    moved.stars += step;
  }
}

/** However many of them a screen shows from the first on, they speak for the rating. */
function arrange(reviews: readonly Rated[], rating: number, rng: Rng): Rated[] {
  const left = [...reviews];
  const arranged: Rated[] = [];
  while (left.length > 0) {
    const distances = left.map((next) => Math.abs(averageStars([...arranged, next]) - rating) + 0.01 * rng());
    arranged.push(...left.splice(distances.indexOf(Math.min(...distances)), 1));
  }
  return arranged;
}

/** Whoever lives too high up for the house takes a flat that it has. */
function signature({ flats }: Project, [text, flat]: (typeof residents)[number]): string {
  const count = flats?.length || flat;
  return translate(text, [1 + ((flat - 1) % count)]);
}

/** Up to five reviews of a finished house. The same house and seed always give the same ones. */
export function residentReviews(house: Project, seed: number): Review[] {
  const rng = makeRng(seed);
  const rating = houseRating(house);
  const chosen = selectOpinions(opinionsOf(house, rng), rating);
  addFillers(chosen, rating, rng);
  const rated = chosen.map((opinion) => rate(opinion, rating));
  fitStars(rated, rating);
  const arranged = arrange(rated, rating, rng);
  const names = shuffle([...residents], rng);
  return arranged.map(({ verdict, text, stars }, i) => ({
    stars,
    text,
    tone: typeof verdict === 'number' ? 'bad' : verdict,
    name: signature(house, names[i] as (typeof residents)[number]),
  }));
}

/** What the news quote when a rival hands over a house. */
export const rivalReview: ReviewMaker = (house, rng) => residentReviews(house, Math.floor(rng() * 1_000_000))[0];
