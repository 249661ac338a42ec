import type { Rng } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { spend } from '../project/ledger.ts';
import { writeLog } from '../project/log.ts';
import type { Flat } from '../records/handover.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { fx, hasSupervision } from '../software/effects.ts';
import { claimChance, courtChance } from './buyers.ts';

/** Whether the flat's owner wants money or a repair. */
export const isClaimed = ({ st }: Flat): boolean => st === 'claim' || st === 'court';

/** Chance that a shady owner floods the flat below while renovating. */
const floodChance = 0.08;

/** What each owner means to do about the flat, decided before anybody has seen it. */
export function decideClaims(project: Project, flats: readonly Flat[], rng: Rng): void {
  const { lateFix = 1 } = fx(project, 'handover');
  const flatsPerBuilding = project.totalFloors * CFG.flatsPerFloor;
  flats.forEach((flat, i) => {
    flat.just = flat.defects > 0;
    flat.claim = null;
    if (rng() < project.fxm.claim * claimChance(flat, lateFix)) {
      flat.claim = rng() < courtChance(flat, lateFix) ? 'court' : 'claim';
    }

    if (flat.buyer !== 'shady' || rng() >= floodChance) return;
    flat.flood = true;
    spend(project, CFG.floodCost, 'courts');
    // Nobody lives below the ground floor, in the next building of the row neither.
    const below = i % flatsPerBuilding < CFG.flatsPerFloor ? undefined : flats[i - CFG.flatsPerFloor];
    if (!below || below.claim) return;
    below.claim = 'claim';
    below.just = false;
  });
}

/** However good photos and lawyers are, they never prove everything. */
const bestDefence = 0.95;

/**
 * The player disputes the claim of one flat, once: true when it is won. Null when there is nothing to dispute,
 * or nothing to dispute it with.
 */
export function defendClaim(project: Project, flatIndex: number, rng: Rng): boolean | null {
  const flat = project.flats?.[flatIndex];
  if (!flat || flat.outcome || !isClaimed(flat) || !hasSupervision(project)) return null;

  const defence = Math.min(bestDefence, (fx(project, 'qc').detect ?? 0) + project.fxm.legal);
  const isWon = rng() < (flat.just ? 0.08 + 0.2 * defence : 0.3 + 0.65 * defence);
  flat.outcome = isWon ? 'won' : 'lost';
  flat.st = isWon ? 'ok' : 'court';
  writeLog(
    project,
    translate('Претензия по кв. {0}: {1}', [
      flatIndex + 1,
      isWon ? translate('отбита данными стройконтроля') : translate('суд проигран, иск дольщика'),
    ]),
  );
  return isWon;
}
