import { dateLabel } from '../../../i18n/formats.ts';
import type { World } from '../../../world/records/world.ts';
import { exportCareer } from '../../../world/saving/storage.ts';
import { playCue } from '../sound.ts';
import { exportToFile } from './file-export.ts';

/** "morvane-year-3-mo-9.json" */
const fileName = ({ month }: World) => `morvane-${dateLabel(month).replace(/[\s,.]+/g, '-')}.json`;

/** Hands the career to the player as a file. */
export async function downloadCareer(world: World): Promise<void> {
  const status = await exportToFile(fileName(world), exportCareer(world));
  if (status === 'saved') playCue('good');
}
