import { translate } from '../../../i18n/translate.ts';
import type { World } from '../../../world/records/world.ts';
import { keepLeavingCompany } from '../../../world/saving/copies.ts';
import { deleteCareer, replaceCareer, saveCareer } from '../../../world/saving/storage.ts';
import { flushAutosave, saveAtOnce } from '../../common/autosave.ts';
import { changeCompany, session } from '../../common/session.ts';
import { downloadCareer } from '../../common/widgets/career-file.ts';
import { askYesNo } from '../../common/widgets/yes-no.ts';
import { lineOf } from './career-line.ts';

/** Where the disk has no room for a former company, the player gets it as a file before it is gone. */
async function takeAsFile(career: World): Promise<boolean> {
  const isWanted = await askYesNo(
    translate('Скачать сохранение'),
    [lineOf(career), translate('На диске для неё не хватило места: скачайте её, пока игра открыта.')],
    translate('Скачать'),
  );
  return isWanted && downloadCareer(career);
}

/** Nobody goes on with the old company while it is being put aside. */
async function replaceUndisturbed(career: World, next?: World): Promise<boolean> {
  document.body.inert = true;
  try {
    return await replaceCareer(career, next);
  } finally {
    document.body.inert = false;
  }
}

/** Puts another company in place of the present one, or none. False where the player rather keeps the present one. */
export async function replaceCompany(next?: World): Promise<boolean> {
  // Saved any later, the old company would be the last one.
  flushAutosave();
  const { career } = session;
  const isReplaced = career !== undefined && (await replaceUndisturbed(career, next));
  if (career && !isReplaced && !(await takeAsFile(career))) {
    // A slow disk may still replace it: saved once more, it is the last one again.
    void saveAtOnce();
    return false;
  }
  changeCompany(next);
  if (isReplaced) return true;
  // Nobody knows whether the file has been written.
  if (career) keepLeavingCompany();
  if (next) saveCareer(next);
  else deleteCareer();
  return true;
}
