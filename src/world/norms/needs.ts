import { ownRow } from '../../base/lookup.ts';
import { sum } from '../../base/numbers.ts';
import { nativeSigns } from '../../i18n/joining.ts';
import { translate } from '../../i18n/translate.ts';
import { departments } from '../../sim/departments.ts';
import type { Dept } from '../../sim/records/project.ts';
import type { Slot, Stack } from '../../sim/records/software.ts';
import { catalogue, defaultStack, productRow } from '../../sim/software/catalogue.ts';
import { slotLabels, softwareSlots } from '../../sim/software/products.ts';
import { productTags, type Tag, tagLabels, tagsOf } from '../../sim/software/tags.ts';
import type { Character } from '../records/rival.ts';
import type { World } from '../records/world.ts';
import { isReleased } from '../software-market/catalogue.ts';
import type { Need, Norm } from '../tables/norms.ts';
import { officeFacilities } from '../tables/office.ts';
import { rivalCompliance } from '../tables/rivals.ts';
import { skillById } from '../tables/skills.ts';

/** What a company has to show to the regulator. */
export interface ComplianceContext {
  tools: Partial<Stack>;
  // the player
  skills?: Readonly<Record<string, number>>;
  power?: Readonly<Record<Dept, number>>;
  items?: Readonly<Record<string, number>>;
  officeLvl?: number;
  /** Whether the company may use this slot yet. Missing: no need is waived. */
  open?(slot: Slot): boolean;
  /** A rival: how far it meets whatever is not software. */
  style?: number;
}

export const rivalComplianceContext = (character: Character, tools: Partial<Stack>): ComplianceContext => ({
  tools,
  style: rivalCompliance[character],
});

const taggedProducts = Object.entries(productTags).map(([product, tags]) => {
  const [slot, key] = product.split(':') as [Slot, string];
  return { slot, key, tags };
});

/** The products that can do this, as far as the present catalogue has them: those of later years belong to careers. */
export const productsWithTag = (tag: Tag, slot?: Slot) =>
  taggedProducts.filter(
    (product) =>
      product.tags.includes(tag) &&
      (!slot || product.slot === slot) &&
      Object.hasOwn(catalogue[product.slot], product.key),
  );

/** The need as it stands in lists and in the news. */
export function needLabel(need: Need): string {
  const { f, slot, allReg, skill, dept, p, item, office } = need;
  const slotLabel = slot && translate(slotLabels[slot]);
  if (f && slot) return translate('{0} с функцией «{1}»', [slotLabel, translate(tagLabels[f])]);
  if (f) return translate('Софт с функцией «{0}»', [translate(tagLabels[f])]);
  if (slot) return translate('Платный модуль {0}', [slotLabel]);
  if (allReg) return translate('Весь платный софт в реестре');
  if (skill) return translate('Навык «{0}»', [translate(ownRow(skillById, skill)?.name ?? skill)]);
  if (dept) return translate('{0}: сила от {1}', [translate(departments[dept].name), p]);
  if (item) return translate('{0} в офисе', [translate(officeFacilities[item].name)]);
  if (office) return translate('Офис {0}+ уровня', [office]);
  return '?';
}

/**
 * The names of the products that meet a need for a function; none for any other need. With a world they say which of
 * them nobody can buy yet.
 */
export const productsForNeed = ({ f, slot }: Need, world?: World): string[] =>
  (f ? productsWithTag(f, slot) : []).map((product) => {
    const name = translate(productRow(product.slot, product.key).name);
    const isToCome = world && !isReleased(world, product.slot, product.key);
    return isToCome ? nativeSigns(`${name} (${translate('скоро')})`) : name;
  });

/** The slots that a need is about, each once. */
export function needSlots({ f, slot }: Need): Slot[] {
  if (slot) return [slot];
  return f ? [...new Set(productsWithTag(f).map((product) => product.slot))] : [];
}

/** Nobody is punished for software that a company of this level cannot have yet. */
export function needWaived(need: Need, { open }: ComplianceContext): boolean {
  if (!open) return false;
  const slots = needSlots(need);
  return slots.length > 0 && !slots.some((slot) => open(slot));
}

/** Yes or no; a rival's needs beyond software are met by a share. */
export function needMet(need: Need, context: ComplianceContext): boolean | number {
  const { tools } = context;
  const { f, slot, allReg, skill, dept, p = 0, item, office } = need;
  const inUse = (its: Slot) => tools[its] ?? defaultStack[its];
  if (needWaived(need, context)) return true;
  if (f) return (slot ? [slot] : softwareSlots).some((its) => tagsOf(its, inUse(its)).includes(f));
  if (slot) return inUse(slot) !== defaultStack[slot];
  if (allReg) {
    return softwareSlots.every((its) => !productRow(its, inUse(its)).cost || tagsOf(its, inUse(its)).includes('reg'));
  }
  if (context.style !== undefined) return context.style;
  if (skill) return ownRow(context.skills ?? {}, skill) !== undefined;
  if (dept) return (context.power?.[dept] ?? 0) >= p;
  if (item) return (context.items?.[item] ?? 0) > 0;
  if (office) return (context.officeLvl ?? 1) >= office;
  return false;
}

/** How far a norm is met, from 0 to 1. */
export function complianceShare(norm: Norm, context: ComplianceContext): number {
  const met = norm.need.map((need) => Number(needMet(need, context)));
  return sum(met) / met.length;
}
