import { ownRow } from '../../base/lookup.ts';
import type { Company } from '../records/company.ts';
import {
  type FacilityKey,
  type OfficeLevel,
  officeFacilities,
  officeLevels,
  topFacilityLevel,
} from '../tables/office.ts';

/** The office that the company works from; a company without a level starts at the first. */
export const officeRow = (company: Pick<Company, 'officeLvl'>): OfficeLevel =>
  (officeLevels.findLast(({ lvl }) => lvl <= company.officeLvl) ?? officeLevels[0]) as OfficeLevel;

/** The most floors that a house may have. */
export const officeFloorLimit = (company: Pick<Company, 'officeLvl'>): number => officeRow(company).floors;

/** The most queues that a house may be built in. */
export const officeQueueLimit = (company: Pick<Company, 'officeLvl'>): number => officeRow(company).queues;

export function facilityLevel(company: Pick<Company, 'items'>, key: string): number {
  return ownRow(company.items, key) ?? 0;
}

/** What a facility brings at its present level, as a share. */
export const facilityShare = (company: Pick<Company, 'items'>, key: FacilityKey): number =>
  (facilityLevel(company, key) * officeFacilities[key].perLevel) / 100;

/** Of the next level. */
export const facilityPrice = (company: Pick<Company, 'items'>, key: FacilityKey): number =>
  officeFacilities[key].cost * (facilityLevel(company, key) + 1);

export const facilityKinds = (company: Pick<Company, 'items'>): number => Object.keys(company.items).length;

/** Buys the next level of a facility and returns its price. `reserve` must be left in cash. */
export function buyFacility(company: Company, key: string, reserve: number): number | false {
  if (!isFacility(key)) return false;
  const level = facilityLevel(company, key);
  const hasRoom = level > 0 || facilityKinds(company) < officeRow(company).slots;
  const price = facilityPrice(company, key);
  if (level >= topFacilityLevel || !hasRoom || company.cash - price < reserve) return false;
  company.cash -= price;
  company.items[key] = level + 1;
  return price;
}

const isFacility = (key: string): key is FacilityKey => Object.hasOwn(officeFacilities, key);

/** Moves to a bigger office, any number of levels up, and returns the price. */
export function moveOffice(company: Company, level: number, reserve: number): number | false {
  const target = officeLevels.find(({ lvl }) => lvl === level);
  if (!target || level <= officeRow(company).lvl || company.cash - target.cost < reserve) return false;
  company.cash -= target.cost;
  company.officeLvl = level;
  return target.cost;
}
