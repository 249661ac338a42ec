import { withCapital } from '../../../i18n/initials.ts';
import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import type { Slot } from '../../../sim/records/software.ts';
import { defaultStack } from '../../../sim/software/catalogue.ts';
import { slotLabels, softwareSlots, topProduct } from '../../../sim/software/products.ts';
import { isWithinReach } from '../../common/player-company.ts';

const genericNames: Readonly<Record<Slot, string>> = {
  sod: 'софт СОД',
  qc: 'софт стройконтроля',
  id: 'софт ИД',
  handover: 'софт передачи',
  ksp: 'софт КСП',
  mobile: 'ПО мониторинга',
  ai: 'ИИ-помощник',
};

/** What the top vendor's products are called behind its name. */
const productWords: Readonly<Record<Slot, string>> = { ...slotLabels, mobile: 'Мобайл' };

/** Whether a slot holds the top vendor's product already: nobody needs to be told about it then. */
export const hasTop = ({ plan }: Project, slot: Slot): boolean => plan.tools[slot] === topProduct;

/** The kind alone would tell a house with such software to get some. */
function genericName({ plan }: Project, slot: Slot): string {
  const name = translate(genericNames[slot]);
  return plan.tools[slot] === defaultStack[slot] ? name : translate('{0} высшего класса', [name]);
}

/** Names a kind of software instead of the top vendor's product where the company won't get that for a long time. */
export function withGenericNames(text: string, house: Project): string {
  return text.replace(markers.topVendorProduct(), (mention: string, word: string, place: number) => {
    const slot = softwareSlots.find((one) => translate(productWords[one]) === word);
    if (!slot || hasTop(house, slot) || isWithinReach(slot)) return mention;
    const name = genericName(house, slot);
    return /(?:^|[.!?] )$/.test(text.slice(0, place)) ? withCapital(name) : name;
  });
}
