import { cleanName } from '../../base/clean-name.ts';
import { ownRow } from '../../base/lookup.ts';
import { translate } from '../../i18n/translate.ts';
import { askedAgain } from '../../sim/month/asked-again.ts';
import type { Plot } from '../../sim/records/plan.ts';
import type { Developer, Project } from '../../sim/records/project.ts';
import { defaultCompanyName } from '../new-career.ts';
import type { Company } from '../records/company.ts';
import type { World } from '../records/world.ts';
import { archetypeOf } from '../rivals/archetypes.ts';
import { checkCareer } from './career-checks.ts';
import { isRecord } from './checks.ts';
import { normalizeCareer } from './older-careers.ts';
import { retellCareer } from './retold.ts';

const version = 2;

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (cause) {
    // The parser's own words are English, and say nothing to a player.
    throw new SyntaxError(translate('файл пуст, обрывается или это не сохранение Morvane'), { cause });
  }
}

const prototypeKey = '__proto__';

/** The game's own records are nested 8 deep. An endless nest exhausts whoever walks through it. */
const deepest = 30;

/**
 * Answers a key that no record of the game has. Whoever copies one that has `__proto__` may get another prototype in
 * place of an entry.
 */
function oddKey(value: unknown, depth = 0): string | undefined {
  if (typeof value !== 'object' || value === null) return undefined;
  if (Object.hasOwn(value, prototypeKey)) return prototypeKey;
  for (const key in value) {
    const odd = depth < deepest ? oddKey(value[key as never], depth + 1) : key;
    if (odd !== undefined) return odd;
  }
  return undefined;
}

/**
 * Makes a career of a text, or throws with a message for the player. Nothing outside the new career changes until
 * the whole of it has been found sound; then its products are the ones on sale in the whole program.
 */
export function readCareer(text: string): World {
  const data = parse(text);
  if (!isRecord(data) || data.v !== version || !data.cities || !data.player) {
    throw new Error(translate('это не сохранение Morvane или оно из другой версии игры'));
  }
  const fault = oddKey(data) ?? checkCareer(data)?.slice(1);
  if (fault !== undefined) throw new Error(translate('сохранение повреждено ({0})', [fault]));

  const world = withCleanName(data as unknown as World);
  retellCareer(world);
  linkHouses(world);
  linkTeam(world.player);
  normalizeCareer(world);
  askAgain(world.player);
  return world;
}

/** A file may bring any name. The news and the company's own houses have it, too. */
function withCleanName(world: World): World {
  const { company } = world.player;
  const name = cleanName(company) || defaultCompanyName();
  if (name === company) return world;
  // Blanks stand everywhere.
  const isBlank = company.trim() === '';
  const clean = (_: string, value: unknown) =>
    typeof value === 'string' && !isBlank ? value.replaceAll(company, () => name) : value;
  const cleaned: World = JSON.parse(JSON.stringify(world), clean);
  cleaned.player.company = name;
  return cleaned;
}

/** Puts the plots themselves in place of their names, and the rivals' characters back into their houses. */
function linkHouses(world: World): void {
  const { cities, player, rivals = [] } = world;
  const link = (house: Developer | Project) => {
    house.plot = plotOf(world, house.plot);
    const builder = rivals.find(({ id }) => id === house.id);
    if (builder) house.ai = archetypeOf(builder);
  };
  for (const { built } of Object.values(cities)) for (const house of built) link(house);
  for (const { active, next } of rivals) {
    if (active) link(active);
    if (next) next.plot = plotOf(world, next.plot);
  }
  if (player.active) link(player.active);
}

/** The checks have seen to it that this is a reference. */
function plotOf({ cities }: World, stored: unknown): Plot {
  const { ref } = stored as { ref: string };
  const [city, place] = ref.split(':');
  const plot = ownRow(cities, city)?.map[Number(place)];
  if (!plot) throw new Error(translate('сохранение повреждено ({0})', [ref]));
  return plot;
}

/** The question that the house was saved with waits again. */
function askAgain({ active }: Company): void {
  if (!active || !('team' in active)) return;
  const { asked } = active;
  delete active.asked;
  if (asked) active.pending = askedAgain(active, asked) ?? null;
}

/** People at the site and in the office are the same: what they learn there, the company has. */
function linkTeam({ active, staff = [] }: Company): void {
  if (!active || !('team' in active)) return;
  for (const entry of active.team) {
    const member = staff.find(({ id }) => id === entry.id);
    if (member?.st) entry.st = member.st;
  }
}
