import { translate } from '../../i18n/translate.ts';
import type { ActiveSnapshot } from '../../world/records/company.ts';
import { careerKept, isCareerAtRisk, isLastCareerUnknown, saveCareer } from '../../world/saving/storage.ts';
import { isCareerElsewhere } from '../../world/saving/takeover.ts';
import { afterPaint } from './after-paint.ts';
import { area } from './areas.ts';
import { showSaveFlash } from './save-flash.ts';
import { type RoundState, session } from './session.ts';
import { signed } from './widgets/signed-text.ts';

declare global {
  interface Window {
    /** For whoever is about to end the page: saves, and answers when the career is on the disk. */
    morvaneSave?(): Promise<boolean>;
  }
}

/** What a reload needs to go on with the round; everything else of it begins anew. */
function snapshotOf({ plan, gpOffers, act = 1, prepStep, stats, docs, docSeq, kspFact, ph, ...clock }: RoundState) {
  const { ff, ffBack, speed } = clock;
  const snapshot: ActiveSnapshot = {
    plan,
    gpOffers,
    act,
    prepStep,
    stats,
    docs,
    docSeq,
    kspFact,
    // Fast-forward itself is not kept: the clock goes on at the speed from before.
    speed: ff ? (ffBack ?? 1) : speed,
  };
  if (ph) {
    const { items, chat, found, seq, recent } = ph;
    snapshot.ph = { items, chat, found, seq, recent };
  }
  return snapshot;
}

/**
 * Writes the round's project into its career, and saves that unless told otherwise. Answers whether it could be saved;
 * nothing where there is no project to keep: outside a career, before the plot is won, after the house is settled.
 */
export function foldActiveProject(save = true): boolean | undefined {
  const { round } = session;
  const { world, player, applied, act = -1 } = round;
  if (!world || !player || applied || act < 1) return undefined;
  world.player.active = player;
  world.player.activeG = snapshotOf(round);
  return save ? saveCareer(world) : undefined;
}

const delay = 2000;
const longestIdleWait = 1500;

/** Takes back the save that is waiting; missing while none is. */
let takeBack: (() => void) | undefined;

/** Saved now, a company that nobody has entered would be later than the last one, which can't be read. */
const isUntouched = (): boolean =>
  isLastCareerUnknown() && session.mode !== 'company' && !session.modeStash.company?.screen;

/**
 * Saves the career with the house of the round, and answers when it is on the disk: false where nothing keeps it. Having
 * none is no failure, nor is one that another window saves.
 */
export async function saveAtOnce(): Promise<boolean> {
  takeBack?.();
  takeBack = undefined;
  if (!session.career || isUntouched() || isCareerElsewhere()) return true;
  foldActiveProject(false);
  saveCareer(session.career);
  return careerKept();
}

/** Saves soon, in a quiet moment. However often it is asked for until then, it is one save. */
export function scheduleAutosave(): void {
  if (takeBack) return;
  const timer = setTimeout(() => {
    // Not every browser tells its quiet moments.
    if (!('requestIdleCallback' in window)) return void saveAtOnce();
    const moment = requestIdleCallback(saveAtOnce, { timeout: longestIdleWait });
    takeBack = () => cancelIdleCallback(moment);
  }, delay);
  takeBack = () => clearTimeout(timer);
}

/** Saves as soon as the page shows what was just written: a press is answered first. */
export function saveAfterPaint(): void {
  takeBack?.();
  takeBack = undefined;
  // Nobody waits for the picture of a page that is out of sight.
  if (document.hidden) void saveAtOnce();
  else takeBack = afterPaint(() => void saveAtOnce());
}

/** Saves at once what was going to be saved soon. */
export function flushAutosave(): void {
  if (takeBack) void saveAtOnce();
}

/** The page may never come back from where it goes. */
export function saveWhenLeaving(): void {
  addEventListener('pagehide', flushAutosave);
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) flushAutosave();
  });
  addEventListener('beforeunload', (event) => {
    if (isCareerAtRisk()) event.preventDefault();
  });
  window.morvaneSave = saveAtOnce;
}

const firstTry = 1500;
const nextTry = 1000;
const warningTime = 9000;

let isWarned = false;
let warning: ReturnType<typeof setTimeout> | undefined;

/** Tells the player that the browser keeps no career: once, and not over a question. */
export function storageWarning(): void {
  if (isWarned) return;
  isWarned = true;
  const show = () => {
    if (session.tourOpen || !area('modal').hidden) {
      warning = setTimeout(show, nextTry);
      return;
    }
    const text = translate(
      '⚠️ Браузер не сохраняет игру (приватный режим, запрет хранилища или нет места). Прогресс пропадёт при закрытии вкладки — скачивайте сохранение файлом: ☰ → «Скачать сохранение».',
    );
    showSaveFlash(signed(text), warningTime);
  };
  warning = setTimeout(show, firstTry);
}

/** For whoever tells the player in words of his own. */
export const dropStorageWarning = (): void => clearTimeout(warning);
