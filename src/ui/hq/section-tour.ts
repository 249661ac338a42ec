import { closeTour, startTour } from '../common/guide/tour.ts';
import { session } from '../common/session.ts';
import { isSectionClosed } from './lock-banners.ts';

/**
 * Follows every drawing of the headquarters, on their own page and over the building site: each section has a tour.
 * What is still closed is explained once it is open.
 */
export function offerSectionTour(): void {
  // People lie on top, with a tour of their own.
  if (document.querySelector('.staffsheet')) return;
  const { round, headquarters, career } = session;
  const section = round.overlaySection ?? headquarters.currentSection;
  const isShown = document.querySelector('.hqtop, .overbar') !== null && !career?.player.over;
  if (isShown && !isSectionClosed(section)) startTour(`hq-${section}`);
  else closeTour(false);
}
