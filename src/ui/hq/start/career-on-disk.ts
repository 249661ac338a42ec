import { html } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { findFormerCareers, formerCareers } from '../../../world/saving/former-careers.ts';
import { matchSettings } from '../../../world/saving/settings.ts';
import { findLastCareer, isLastCareerUnknown, noticePrivateWindow } from '../../../world/saving/storage.ts';
import { unreadableCareer } from '../../../world/saving/unreadable.ts';
import { resetCatalogue } from '../../../world/software-market/catalogue.ts';
import { area } from '../../common/areas.ts';
import { showSaveFlash } from '../../common/save-flash.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';

/** The screen says whether the company is being kept. */
export function showStorageTurn(): void {
  if (session.mode === 'home') screens.showHomeScreen();
  else screens.buildHeaderBar();
}

async function takeLastCareer(): Promise<void> {
  const found = await findLastCareer();
  if (found) {
    session.career = found.career;
    // Reading it has put its products on sale, but only the company's own screens sell them.
    resetCatalogue();
  }
  const isNews = found || formerCareers().length > 0 || unreadableCareer() !== undefined;
  if (isNews && session.mode === 'home') screens.showHomeScreen();
}

/** What no player waits for. */
async function followDisk(): Promise<void> {
  // A copy of the career may have made way for the last one.
  const { length } = formerCareers();
  await findFormerCareers();
  if (formerCareers().length !== length && session.mode === 'home') screens.showHomeScreen();
  await noticePrivateWindow();
  // Language and theme are those of a whole run.
  if ((await matchSettings()) && session.mode === 'home') location.reload();
}

let search = Promise.resolve();

/** The menu doesn't wait for the disk, which may have a later career than the one that it shows. */
export async function catchUpWithDisk(): Promise<void> {
  area('screen').setAttribute('aria-busy', 'true');
  search = takeLastCareer();
  await search;
  // A silent disk would be asked for ever.
  if (!isLastCareerUnknown()) await followDisk();
  area('screen').removeAttribute('aria-busy');
}

/** In milliseconds. Most disks have answered before anybody could press something. */
const quietWait = 500;
const longestWait = 15_000;

let wishes = 0;

/**
 * For whatever the player wants to do with the company: first it has to be known which career is the last one. False
 * where the player has gone elsewhere in the meantime, or wants something else.
 */
export async function careerKnown(): Promise<boolean> {
  const { round } = session;
  const wish = ++wishes;
  let word: HTMLElement | undefined;
  const waiting = setTimeout(() => {
    word = showSaveFlash(html`${translate('Ищем последнее сохранение…')}`, longestWait);
  }, quietWait);
  await search;
  clearTimeout(waiting);
  if (word) word.hidden = true;
  return session.round === round && wish === wishes;
}
