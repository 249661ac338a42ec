import { area } from './areas.ts';
import { screens } from './screens.ts';
import { type RoundState, redrawScreen, session } from './session.ts';

// The same conditions stand in the style sheets.
const compact = '(max-width: 760px)';
const shortLandscape = '(orientation: landscape) and (max-height: 560px)';

export const isCompactLayout = (): boolean => matchMedia(compact).matches;
const isShortLandscape = (): boolean => matchMedia(shortLandscape).matches;

/** In which order the window has room for the panels of the construction screen. */
export function windowArrangement(): NonNullable<RoundState['arrangement']> {
  if (isCompactLayout()) return 'compact';
  return isShortLandscape() ? 'low' : 'usual';
}

/** Only on the construction screen. */
const meters = () => document.getElementById('meters');

/** The construction screen arranges its panels by the size of the window. A running mini-game must not be torn down. */
function redrawConstruction(): void {
  const { player, mg, arrangement } = session.round;
  if (meters() && player && !mg && arrangement !== windowArrangement()) screens.drawConstructionScreen();
}

const longParagraphs = '.panel > p.muted';

/** On small windows long paragraphs show two lines. Those that hide something are marked, and open on a press. */
function markLongParagraphs(): void {
  if (!isCompactLayout()) return;
  for (const paragraph of area('screen').querySelectorAll(longParagraphs)) {
    // An open one hides nothing at the moment, but has to close again.
    if (paragraph.classList.contains('open')) continue;
    paragraph.classList.toggle('more', paragraph.scrollHeight > paragraph.clientHeight + 2);
  }
}

function toggleParagraph({ target }: MouseEvent): void {
  if (!isCompactLayout() || !(target instanceof Element)) return;
  const paragraph = target.closest(longParagraphs);
  if (paragraph?.matches('.more, .open')) paragraph.classList.toggle('open');
}

/** Follows the size of the window and the texts on the screen from now on. */
export function watchLayout(): void {
  matchMedia(compact).addEventListener('change', () => (meters() ? redrawConstruction() : redrawScreen()));
  matchMedia(shortLandscape).addEventListener('change', redrawConstruction);
  document.addEventListener('click', toggleParagraph);

  let frame = 0;
  new MutationObserver(() => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(markLongParagraphs);
  }).observe(area('screen'), { childList: true, characterData: true, subtree: true });
}
