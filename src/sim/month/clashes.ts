import type { Rng } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { addDelay, approvalTime, spend, workingDocuments } from '../project/ledger.ts';
import { writeLog } from '../project/log.ts';
import type { Project } from '../records/project.ts';
import type { Product } from '../records/software.ts';
import { fx } from '../software/effects.ts';
import { topVendor } from '../software/products.ts';

const collisionChance = 0.35;
/** From here on the drawings hold no more surprises. */
const collisionsEnd = 0.6;
const caughtCollisionCost = 1;
/** What a clash that comes up on site costs, as a share of the construction. */
export const reworkShare = 0.015;

/** The top vendor's product has a line of its own, by which the map knows it. */
const caughtLine = ({ name, vendor }: Product) =>
  vendor === topVendor
    ? translate('Lumora СОД поймал коллизию в модели ещё до заливки')
    : translate('{0} поймал коллизию прямо в модели', [translate(name)]);

const highlightedLine = ({ name }: Product) =>
  translate('{0} подсветил коллизию в чертежах, до площадки она не дошла', [translate(name)]);

/** A clash in the drawings comes to light: in the model, if the software is up to it, or else in concrete. */
export function surfaceCollision(project: Project, rng: Rng): void {
  if (project.collisions <= 0 || project.progress >= collisionsEnd || rng() >= collisionChance) return;
  project.collisions -= 1;

  const assistant = fx(project, 'ai');
  const documents = workingDocuments(project);
  const isHighlighted = !!assistant.catchCollisions && rng() < assistant.catchCollisions;
  // Drawn even when the assistant has been faster.
  const isCaught = !!documents && rng() < (documents.catchCollisions ?? 0);
  if (isCaught || isHighlighted) {
    project.clashesCaught = (project.clashesCaught ?? 0) + 1;
    spend(project, caughtCollisionCost, 'collisions');
    writeLog(project, isCaught ? caughtLine(documents) : highlightedLine(assistant));
    return;
  }
  project.surfaced = (project.surfaced ?? 0) + 1;
  spend(project, reworkShare * project.buildCost, 'collisions');
  addDelay(project, approvalTime(project) / 2, 'collisions');
  writeLog(project, translate('Коллизия всплыла на площадке: переделка'));
}
