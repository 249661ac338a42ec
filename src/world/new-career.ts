import { makeRng, type Rng } from '../base/random.ts';
import { currentLanguage } from '../i18n/language.ts';
import { plural, translate } from '../i18n/translate.ts';
import { defaultStack } from '../sim/software/catalogue.ts';
import { rollCandidates, rollStars, startingTeam } from './company/staff.ts';
import { listedPlots, listNewPlot, makeCityPlots } from './economy/plots-for-sale.ts';
import { marketOpeningNews } from './news/market-articles.ts';
import { postNews } from './news/sink.ts';
import { scheduleRegulations } from './norms/timetable.ts';
import type { Company } from './records/company.ts';
import type { Character, Rival } from './records/rival.ts';
import type { CityEntry, World } from './records/world.ts';
import { rivalArchetypes } from './rivals/archetypes.ts';
import { ensureMarket, rebuildCatalogue } from './software-market/catalogue.ts';
import { type City, cityById, cityTable, countryName } from './tables/cities.ts';
import { careerMonths, gameConstants, plotSupply, rivalStartSpread } from './tables/economy.ts';
import { archetypeCapital, characters, translateCompany } from './tables/rivals.ts';

/** For whoever doesn't think of a name. */
export const defaultCompanyName = (): string => translate('ГК «Мой дом»');

const seeds = 1_000_000_000;

export const newCity = (city: City, rng: Rng): CityEntry => ({
  id: city.id,
  map: makeCityPlots(city, rng),
  built: [],
});

function newCompany(company: string, rng: Rng): Company {
  // These two draw, in this order.
  const staff = startingTeam(rng);
  const cands = rollCandidates(rng, 4, 1, 2, staff);
  return {
    id: 'p',
    company,
    cash: gameConstants.startCash,
    rep: gameConstants.startRep,
    rp: 0,
    skills: {},
    office: {},
    officeLvl: 1,
    items: {},
    staff,
    cands,
    stack: { ...defaultStack },
    owned: {},
    active: null,
    history: [],
    tails: [],
    // Not missing: in a saved career that would mean that the norms have always applied.
    regsFrom: null,
    over: false,
    bankrupt: false,
  };
}

/** One of the seven companies of the first day. */
export function openingRival(character: Character, rng: Rng): Rival {
  const { name, full } = rivalArchetypes[character];
  return {
    id: character,
    ai: character,
    name: translateCompany(name),
    full: translateCompany(full),
    cash: archetypeCapital[character],
    rep: 40,
    active: null,
    history: [],
    out: false,
    stars: rollStars(rng),
  };
}

/**
 * The country on its first day. A seed means the same land, norms, people and rivals every time; only the ids of the
 * people differ.
 */
export function newCareer(company = defaultCompanyName(), seed = Math.floor(Math.random() * seeds)): World {
  const rng = makeRng(seed);
  const world: World = {
    v: 2,
    lang: currentLanguage(),
    seed,
    rs: seed,
    month: 0,
    // One generator for all of these: their order is part of what the seed means.
    cities: Object.fromEntries(cityTable.map((city) => [city.id, newCity(city, rng)])),
    player: newCompany(company, rng),
    regs: scheduleRegulations(rng, careerMonths),
    rivals: characters.map((character) => openingRival(character, rng)),
    mods: [],
    news: [],
    releases: [],
    jk: 0,
    richV25: 1,
  };
  for (const city of Object.values(world.cities)) {
    const { opening } = plotSupply[cityById(city.id)?.size ?? 'small'];
    for (let i = 0; i < opening; i++) listNewPlot(world, city, rng, true);
  }
  ensureMarket(world);
  rebuildCatalogue(world);
  spreadRivals(world);
  reportOpening(world);
  return world;
}

/** Rivals look for their first plots at different times. */
function spreadRivals({ seed, rivals }: World): void {
  const rng = makeRng(seed + 99);
  // "0 -": a company that need not wait has waited 0 months, not −0.
  for (const rival of rivals) rival.idle = 0 - Math.floor(rng() * rivalStartSpread);
}

function reportOpening(world: World): void {
  const { text, ...article } = marketOpeningNews(
    world,
    countryName(),
    plural(cityTable.length, 'город', 'города', 'городов'),
    plural(listedPlots(world).length, 'участок', 'участка', 'участков'),
    world.rivals.map(({ full }) => full),
  );
  postNews(world, 'market', text, article);
}
