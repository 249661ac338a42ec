/*
 * Turns an id, a name and a department into the fixed set of colours and garments that a person is
 * painted with. personLook is the way in: it settles the department, asks a module-wide cache, and
 * on a miss lets drawLook make the look. The choices come from one generator seeded with id and
 * name, so equal input gives equal looks even after the cache was emptied. The player's look is a
 * constant that needs neither cache nor generator.
 */
import { hexToRgb, mixColor } from '../../../base/colors.ts';
import { hashString } from '../../../base/hash.ts';
import { ownRow } from '../../../base/lookup.ts';
import { sum } from '../../../base/numbers.ts';
import { makeRng, pickOne, weightedPick } from '../../../base/random.ts';
import { isWomanAnywhere } from '../../../i18n/names.ts';
import { departments } from '../../../sim/departments.ts';
import type { Dept } from '../../../sim/records/project.ts';
import { sourceName } from '../../../world/company/staff.ts';
import { hairColors, ownerColors, personColors, shirtColors, skinTones, trouserColors } from '../kit/palettes.ts';
import type { BeardKind, Clothing, HairStyle, OfficeStaff, StaffLook } from '../kit/records.ts';
import { tintColor } from '../kit/shapes.ts';

/**
 * Pairs by position, so both lists need the same length and order. The cast hides a missing weight
 * from the compiler.
 */
const weighted = (colors: readonly string[], weights: readonly number[]): Record<string, number> =>
  Object.fromEntries(colors.map((color, i) => [color, weights[i] as number]));

const skinWeights = weighted(skinTones, [3, 4, 3, 1.4, 0.7, 0.35]);
const hairWeights = weighted(hairColors, [3, 4, 4, 3, 1.5, 1.4, 1, 0.8, 0.8]);

const maleHairStyles: Partial<Record<HairStyle, number>> = {
  short: 4,
  side: 4,
  buzz: 2,
  quiff: 2,
  curly: 1.4,
  bald: 1,
};
const femaleHairStyles: Partial<Record<HairStyle, number>> = { long: 3, bob: 3, pony: 2.4, bun: 1.6, wavy: 2 };
const greyHair = '#8f8a84';

/**
 * With the 0.3 chance in drawLook, a full beard, two of four entries, falls to about 15 men in
 * 100.
 */
const beards: readonly BeardKind[] = ['beard', 'stubble', 'beard', 'mustache'];

/** What stands twice is worn twice as often. */
const clothingByDept: Readonly<Record<Dept, readonly Clothing[]>> = {
  pm: ['shirt', 'jacket', 'sweater', 'shirt'],
  design: ['tee', 'hoodie', 'polo', 'shirt'],
  qc: ['vest', 'vest', 'shirt', 'hoodie'],
  pto: ['shirt', 'polo', 'tee', 'vest'],
  sales: ['suit', 'shirt', 'suit'],
  legal: ['suit', 'jacket', 'shirt'],
  fin: ['suit', 'shirt', 'sweater'],
};

const clothShades = (cloth: string) => ({
  cloth,
  clothShade: tintColor(cloth, -0.22),
  clothLight: tintColor(cloth, 0.14),
});
const skinShades = (skin: string) => ({ skin, skinShade: tintColor(skin, -0.16), skinLight: tintColor(skin, 0.18) });

/**
 * Sum of the distances in the three channels. '#8f8a84' against white gives 112 + 117 + 123 = 352.
 */
function difference(a: string, b: string): number {
  const other = hexToRgb(b);
  return sum(hexToRgb(a).map((channel, i) => Math.abs(channel - (other[i] as number))));
}

/** Hair of the skin's own colour would make a bald head: it grows darker until it is seen. */
function hairOn(skin: string, hair: string): string {
  let seen = hair;
  // There are two limits: a difference of 60 is left alone, but one of 45 is darkened until it
  // reaches 70. Hair can't get darker than black, so the loop relies on skins whose channels add
  // up to 70 or more.
  if (difference(seen, skin) < 50) {
    do seen = tintColor(seen, -0.3);
    while (difference(seen, skin) < 70);
  }
  return seen;
}

/** The order of draws is what people look like: another one gives everybody another face. */
function drawLook(id: string, name: string, dept: Dept): StaffLook {
  // The department stays out of the seed, so somebody who changes department keeps the same
  // numbers, and with them skin, hair and glasses.
  const random = makeRng(hashString(`${id}|${sourceName(name)}`));
  const fem = isWomanAnywhere(name.trim());
  const skin = weightedPick(skinWeights, random());
  const hairStyle = weightedPick(fem ? femaleHairStyles : maleHairStyles, random());
  const drawnHair = weightedPick(hairWeights, random());
  // The extra number is drawn for bald heads alone and shifts the draws after it. A test added
  // before the `&&` would change faces too.
  const hair = hairOn(skin, hairStyle === 'bald' && random() < 0.5 ? greyHair : drawnHair);
  const glasses = random() < 0.24;
  // For a woman `&&` stops before random(), so she takes no number here.
  const beard = !fem && random() < 0.3 ? pickOne(random, beards) : null;
  const top = pickOne(random, clothingByDept[dept]);
  const { color } = departments[dept];
  // The last factor runs from −0.08 to 0.08, so colleagues differ slightly: a draw of 0.75 gives
  // 0.04.
  const cloth = tintColor(mixColor(color, personColors.clothTint, 0.3), 0.16 * (random() - 0.5));
  const pants = pickOne(random, trouserColors);
  const seed = Math.floor(1e9 * random());
  const inner = pickOne(random, shirtColors);
  return {
    fem,
    ...skinShades(skin),
    hair,
    hairShade: tintColor(hair, -0.3),
    hairLight: tintColor(hair, 0.22),
    hairStyle,
    glasses,
    beard,
    top,
    ...clothShades(cloth),
    inner,
    tie: tintColor(color, -0.45),
    pants,
    shoe: personColors.shoes,
    seed,
    dept,
  };
}

const lookCache = new Map<string, StaffLook>();
const mostLooks = 400;

/**
 * What somebody looks like, for good and in every language: from id and name. Another department gives other clothes
 * alone.
 */
export function personLook(person: Partial<Pick<OfficeStaff, 'id' | 'name' | 'dept'>> = {}): StaffLook {
  const { id = '', name = '', dept } = person;
  // Settled before the key is built, so a missing or unknown department shares its entry with
  // 'pm'.
  const known: Dept = dept && ownRow(departments, dept) ? dept : 'pm';
  const key = `${id}|${name}|${known}`;
  let look = lookCache.get(key);
  if (!look) {
    // A miss with 401 entries held empties the whole map. That costs new drawing but changes
    // nobody. Callers share the cached object and must not write to it.
    if (lookCache.size > mostLooks) lookCache.clear();
    look = drawLook(id, name, known);
    lookCache.set(key, look);
  }
  return look;
}

/** The player's own figure. */
export const ownerLook: StaffLook = {
  fem: false,
  ...skinShades(ownerColors.skin),
  hair: ownerColors.hair,
  hairShade: tintColor(ownerColors.hair, -0.28),
  hairLight: ownerColors.hairLight,
  eye: '#3d8fe0',
  hairStyle: 'quiff',
  glasses: true,
  beard: null,
  top: 'jacket',
  cloth: '#2c3542',
  clothShade: tintColor('#2c3542', -0.25),
  clothLight: tintColor('#2c3542', 0.14),
  inner: ownerColors.shirt,
  tie: ownerColors.tie,
  pants: '#2a2f38',
  shoe: ownerColors.shoes,
  seed: 7,
  dept: 'pm',
};
