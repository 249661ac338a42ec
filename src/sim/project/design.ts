import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { translate } from '../../i18n/translate.ts';
import { scaleKeys } from '../project-scales.ts';
import type { HouseClass, Plan } from '../records/plan.ts';
import type { Scales } from '../records/project.ts';
import { CFG } from '../rules.ts';
import {
  balconyOptions,
  crownOptions,
  type DesignOption,
  type FacadeOption,
  facadeOptions,
  shapeOptions,
  type WallMaterial,
} from './design-options.ts';

type Catalogue = Readonly<Record<string, DesignOption>>;

/** Whether a house of this class may have the option, at this level of the company. */
export function optionAvailable(
  catalogue: Catalogue,
  key: string | undefined,
  cls: HouseClass,
  level = 99,
): key is string {
  const option = ownRow(catalogue, key);
  if (!option) return false;
  return (!option.cls || option.cls.includes(cls)) && (option.lv ?? 1) <= level;
}

/** What a house gets where its plan names nothing, or nothing that exists. */
export const defaultShape = 'bar';
export const defaultCrown = 'flat';
export const defaultBalconies = 'std';
export const defaultFacade = (cls: HouseClass) => (cls === 'business' ? 'podium' : 'duo');

const pick = <T extends DesignOption>(options: Readonly<Record<string, T>>, key: string | undefined, other: string) =>
  ownRow(options, key) ?? (options[other] as T);

const facadeOf = (plan: Pick<Plan, 'style' | 'cls'>): FacadeOption =>
  pick(facadeOptions, plan.style, defaultFacade(plan.cls));

interface DesignCombo {
  cost: number;
  months: number;
  value: number;
  /** A scale that no option names is missing and counts as 1. */
  stat: Partial<Scales>;
}

/** What facade, shape, crown and balconies do together. Whether they suit the house is checked before. */
export function designCombo(plan: Pick<Plan, 'cls' | 'style' | 'arch' | 'crown' | 'balc'>): DesignCombo {
  const combo: DesignCombo = { cost: 1, months: 1, value: 1, stat: {} };
  const options = [
    facadeOf(plan),
    pick(shapeOptions, plan.arch, defaultShape),
    pick(crownOptions, plan.crown, defaultCrown),
    pick(balconyOptions, plan.balc, defaultBalconies),
  ];
  for (const option of options) {
    combo.cost *= option.cost;
    combo.months *= option.months;
    combo.value *= option.val ?? 1;
    for (const scale of scaleKeys) {
      const factor = option.stat[scale];
      if (factor !== undefined) combo.stat[scale] = (combo.stat[scale] ?? 1) * factor;
    }
  }
  return combo;
}

type Material = readonly [name: string, perSquareMetre: number, unit: string];

const wallMaterials: Readonly<Record<WallMaterial, Material>> = {
  panels: ['Панели', 1 / 18, 'шт.'],
  bricks: ['Кирпич', 0.16, 'тыс. шт.'],
  blocks: ['Газоблок', 0.09, 'м³'],
  glass: ['Стеклопакеты фасада', 0.35, 'м²'],
  hpl: ['Панели HPL под дерево', 0.3, 'м²'],
  stone: ['Плиты натурального камня', 0.32, 'м²'],
  ceramic: ['Керамогранит', 0.32, 'м²'],
};

const concretePerSquareMetre = 0.42;
const mixerLoad = 8; // m³
const windowsPerFlat = 4;
/** Houses above this many floors have two lifts. */
const floorsWithOneLift = 9;

/** What the house is made of: name, quantity and unit, ready to be shown. What its name counts already has no unit. */
export function billOfMaterials(
  plan: Pick<Plan, 'cls' | 'style' | 'floors' | 'phases'>,
  area: number,
): [name: string, quantity: number, unit: string][] {
  const queues = Math.max(1, plan.phases ?? 1);
  const flats = plan.floors * CFG.flatsPerFloor * queues;
  const concrete = area * concretePerSquareMetre;
  const [wall, perSquareMetre, unit] = wallMaterials[facadeOf(plan).wall];

  const rows: [string, number, string][] = [
    ['Бетон', concrete, 'м³'],
    ['Арматура', area * 0.045, 'т'],
    [wall, area * perSquareMetre, unit],
    ['Окна', flats * windowsPerFlat, 'шт.'],
    ['Лифты', queues * (plan.floors > floorsWithOneLift ? 2 : 1), 'шт.'],
    ['Рейсы бетоновозов', concrete / mixerLoad, ''],
  ];
  return rows.map(([name, quantity, of]) => [translate(name), roundHalfUp(quantity), of && translate(of)]);
}
