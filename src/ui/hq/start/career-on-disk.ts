import { formerCareers } from '../../../world/saving/former-careers.ts';
import { matchSettings } from '../../../world/saving/settings.ts';
import { compareWithDisk, noticePrivateWindow, saveCareer, takeFromDisk } from '../../../world/saving/storage.ts';
import { resetCatalogue } from '../../../world/software-market/catalogue.ts';
import { goHome, switchMode } from '../../common/modes.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';

/** The screen says whether the company is being kept. */
export function showStorageTurn(): void {
  if (session.mode === 'home') screens.showHomeScreen();
  else screens.buildHeaderBar();
}

/**
 * The menu doesn't wait for the disk. Where that has a newer career, the menu shows it a moment later. A player who was
 * faster finds the company opened again; only one who has played on by then finds it among the former ones.
 */
export async function catchUpWithDisk(): Promise<void> {
  const { career } = session;
  const month = career?.month;
  const copy = await compareWithDisk();
  const isUntouched = session.career === career && career?.month === month;
  const found = copy && isUntouched && takeFromDisk(copy);
  if (found) {
    const isInside = session.mode === 'company';
    if (isInside) goHome();
    session.career = found.career;
    session.modeStash.company = undefined;
    // Reading it has put its products on sale, but only the company's own screens sell them.
    resetCatalogue();
    if (isInside) {
      // What was saved in between is older.
      if (found.career) saveCareer(found.career);
      switchMode('company');
    }
  }
  const isNews = found || formerCareers().length > 0;
  if (isNews && session.mode === 'home') screens.showHomeScreen();
  await noticePrivateWindow();
  // Language and theme are those of a whole run.
  if ((await matchSettings()) && session.mode === 'home') location.reload();
}
