import { dateLabel } from '../../../i18n/formats.ts';
import type { World } from '../../../world/records/world.ts';
import { type FormerCareer, formerText } from '../../../world/saving/former-careers.ts';
import { careerIsInFile, exportCareer } from '../../../world/saving/storage.ts';
import { playCue } from '../sound.ts';
import { exportToFile } from './file-export.ts';

/** "morvane-year-3-mo-9.json" */
const fileName = (month: number) => `morvane-${dateLabel(month).replace(/[\s,.]+/g, '-')}.json`;

/** Hands the career to the player as a file. Answers whether the player has it. */
export async function downloadCareer(world: World): Promise<boolean> {
  const status = await exportToFile(fileName(world.month), exportCareer(world));
  if (status !== 'saved') return false;
  careerIsInFile();
  playCue('good');
  return true;
}

/** Hands over a company that another one has replaced. */
export async function downloadFormerCareer(career: FormerCareer): Promise<void> {
  const status = await exportToFile(fileName(career.month), await formerText(career));
  if (status === 'saved') playCue('good');
}
