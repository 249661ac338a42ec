import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import type { Slot } from '../../../sim/records/software.ts';
import { slotLabels, softwareSlots } from '../../../sim/software/products.ts';
import { companyLevel } from '../../../world/company/levels.ts';
import { softwareUnlockLevel } from '../../../world/company/unlocks.ts';
import { session } from '../../common/session.ts';

const genericNames: Readonly<Record<Slot, string>> = {
  sod: 'софт СОД',
  qc: 'софт стройконтроля',
  id: 'софт ИД',
  handover: 'софт передачи',
  ksp: 'софт КСП',
  mobile: 'ПО мониторинга',
  ai: 'ИИ-помощник',
};

/** So many levels ahead a product is worth naming. */
const inSight = 3;

/** Whether it makes sense to recommend the top vendor's product of this slot: in a career it may be years away. */
export function isWithinReach(slot: Slot): boolean {
  const { world } = session.round;
  return !world || softwareUnlockLevel(slot, 'orvix') <= companyLevel(world) + inSight;
}

const withCapital = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

/** Names a kind of software instead of the top vendor's product where the company won't get that for a long time. */
export function withGenericNames(text: string, { plan }: Project): string {
  return text.replace(markers.topVendorProduct(), (mention: string, word: string, place: number) => {
    const slot = softwareSlots.find((one) => translate(slotLabels[one]) === word);
    if (!slot || plan.tools[slot] === 'orvix' || isWithinReach(slot)) return mention;
    const name = translate(genericNames[slot]);
    return /(?:^|[.!?] )$/.test(text.slice(0, place)) ? withCapital(name) : name;
  });
}
