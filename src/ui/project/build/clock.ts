import { screens } from '../../common/screens.ts';
import { type Speed, session, speeds } from '../../common/session.ts';

/** Length of a construction month at speed 1. */
const monthSeconds = 36;
/** While a section of the headquarters is open over the building site. */
export const headquartersSpeed = 0.5;
export const fastForwardSpeed = 8;

const effectiveSpeed = ({ overlaySection, ff, speed = 1 } = session.round): number =>
  overlaySection && !ff ? headquartersSpeed : speed;

/** How long a month takes now, in milliseconds. */
export const monthLength = (round = session.round): number => (monthSeconds * 1000) / effectiveSpeed(round);

/** The running month: when its present speed began, and how much of it had passed by then. */
let running = { since: 0, length: 1, share: 0 };

const sharePassed = ({ since, length, share }: typeof running): number =>
  Math.min(1, share + (performance.now() - since) / length);

/** Goes on at the present speed, from where the month is. Once the build has ended there is nothing to go on with. */
export function startClock(): void {
  const { round } = session;
  const share = round.timer ? sharePassed(running) : 0;
  if (round.timer) clearInterval(round.timer);
  round.timer = null;
  if (typeof round.doneAt === 'number') return;

  const length = monthLength(round);
  running = { since: performance.now(), length, share };
  const endMonth = () => {
    running = { since: performance.now(), length, share: 0 };
    screens.monthTick();
  };
  round.timer = setTimeout(
    () => {
      round.timer = setInterval(endMonth, length);
      endMonth();
    },
    (1 - share) * length,
  );
}

/** One of the speeds that the player can choose. */
export const usualSpeed = (speed?: number | null): Speed => speeds.find((usual) => usual === speed) ?? 1;

/** The speed from before comes back. For whoever draws the panels afterwards anyway. */
export function endFastForward(): void {
  const { round } = session;
  if (!round.ff) return;
  round.ff = false;
  round.speed = usualSpeed(round.ffBack);
  round.ffBack = null;
  startClock();
}

export function stopFastForward(): void {
  if (!session.round.ff) return;
  endFastForward();
  screens.refreshBuildPanels();
}

/** The result follows a moment later, unless the player is elsewhere by then. */
export function showResultSoon(delay: number): void {
  const { round } = session;
  setTimeout(() => {
    if (session.round === round && round.act === 2 && typeof round.doneAt === 'number') screens.showResult();
  }, delay);
}
