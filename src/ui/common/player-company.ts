import { html, type Markup } from '../../base/markup.ts';
import { isFinished, isUnderConstruction } from '../../sim/project/under-construction.ts';
import type { Developer, Project } from '../../sim/records/project.ts';
import type { Product, Slot } from '../../sim/records/software.ts';
import { softwareSlots, topProduct } from '../../sim/software/products.ts';
import { companyLevel, complexityTier } from '../../world/company/levels.ts';
import { levelLockLabel, softwareUnlockLevel } from '../../world/company/unlocks.ts';
import type { Company } from '../../world/records/company.ts';
import { releaseMonth, slotProducts } from '../../world/software-market/catalogue.ts';
import { sectionLevels } from '../../world/tables/unlock-levels.ts';
import { type HqSection, session } from './session.ts';

/** The company's level; 1 before there is a company. */
export const careerLevel = (): number => (session.career ? companyLevel(session.career) : 1);

/** Above every level that something waits for. */
const noLevels = 99;

/** What has opened in this round, up to which level: outside a career there are no levels, and everything is open. */
export const openLevel = (): number => (session.round.world ? careerLevel() : noLevels);

const longestName = 60;

/** The company's name as far as a line has room for it: one that came from a file may be endless. */
export function shortCompanyName({ company }: Pick<Company, 'company'>): string {
  return company.length > longestName ? `${company.slice(0, longestName)}…` : company;
}

/** How much of the game this round has to deal with, 0 to 3; everything outside a career. */
export const companyTier = (): number => (session.mode === 'company' ? complexityTier(careerLevel()) : 99);

/** The project that the company has under way, from the plot that was won to the keys. */
export function currentProject(): Developer | Project | undefined {
  const active = session.career?.player.active;
  return active?.plot && !isFinished(active) ? active : undefined;
}

/** Whether the company is building right now: planning a house doesn't count. */
export const buildUnderway = (): boolean => session.mode === 'company' && isUnderConstruction(currentProject());

/** What the company can still spend: a plot that was won is paid for when its building begins. */
export function freeCapital({ cash }: Company): number {
  const project = currentProject();
  return project && !isUnderConstruction(project) ? cash - project.plotPrice : cash;
}

/** Everything that stands or rises in a city: the given project, the rivals' houses under way, finished ones. */
export function cityDevelopers(city: string, project?: Developer | Project | null): (Developer | Project)[] {
  const { career } = session;
  if (!career) return project ? [project] : [];
  const rising = career.rivals.flatMap(({ active }) => (active?.plot?.city === city ? [active] : []));
  const built = (career.cities[city]?.built ?? [])
    .filter((house) => house !== project)
    .map((house) => ({ ...house, name: developerName(house) }));
  return [...(project ? [project] : []), ...rising, ...built];
}

/** Whose house it is. On the player's own one stands "You", in the language of that day. */
export function developerName({ id, name }: Pick<Developer, 'id' | 'name'>): string {
  const { career } = session;
  return career && id === career.player.id ? shortCompanyName(career.player) : name;
}

const newFor = 6;

/** Products that have come out in the last half-year. */
export function recentSoftwareReleases(): { slot: Slot; key: string; product: Product }[] {
  const { career } = session;
  if (!career) return [];
  return softwareSlots.flatMap((slot) =>
    Object.entries(slotProducts(slot)).flatMap(([key, product]) => {
      const month = releaseMonth(slot, key);
      return month > 0 && month <= career.month && career.month - month < newFor ? [{ slot, key, product }] : [];
    }),
  );
}

/** So many levels ahead a product is worth naming. */
const inSight = 3;

/** Whether it makes sense to recommend the top vendor's product of this slot: in a career it may be years away. */
export function isWithinReach(slot: Slot): boolean {
  const { world } = session.round;
  return !world || softwareUnlockLevel(slot, topProduct) <= companyLevel(world) + inSight;
}

export const isSectionLocked = (section: HqSection): boolean => careerLevel() < (sectionLevels[section] ?? 1);

/** Stands on things that the company may not have yet. */
export const levelLockTag = (level: number): Markup => html`<span class="lockt">${levelLockLabel(level)}</span>`;
