/*
 * Draws the company's level twice: as a chip for the header bar and as a popup that explains it.
 * Both ask `levelProgress` afresh at every drawing, so no figures are kept here. What is kept is
 * the career and level that the chip showed last, to tell a new level from another company, and
 * whether the popup is open. A redrawn bar calls `refreshLevelPopup`, which writes an open popup
 * anew in its place; the bar has to stand by then, because the popup is placed by the bar and the
 * chip.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { renew } from '../../../base/renew.ts';
import { write } from '../../../base/write.ts';
import { formatInt } from '../../../i18n/formats.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { levelProgress } from '../../../world/company/levels.ts';
import { unlocksBetween } from '../../../world/company/unlocks.ts';
import type { LevelProgress } from '../../../world/records/company.ts';
import type { World } from '../../../world/records/world.ts';
import { skillTree } from '../../../world/tables/skills.ts';
import { topCompanyLevel } from '../../../world/tables/unlock-levels.ts';
import { area } from '../areas.ts';
import { session } from '../session.ts';
import { playCue } from '../sound.ts';
import { keepFocus } from '../widgets/keep-focus.ts';

const isTop = ({ lv }: LevelProgress) => lv >= topCompanyLevel;
/**
 * `pct` is a share of one: 0.42 gives 42. Rounding can show 100 a little before the level is
 * reached, as 0.997 does. At the top level the bar is full whatever `pct` says.
 */
const percentOf = (progress: LevelProgress) => (isTop(progress) ? 100 : roundHalfUp(100 * progress.pct));

/** What the chip showed last. The level of another company is no news. */
let last: { career: World; level: number } | undefined;

const chipLabel = (progress: LevelProgress) =>
  translate('Уровень компании {0}, до следующего {1}%', [progress.lv, percentOf(progress)]);

const chipContent = (progress: LevelProgress): Markup =>
  html`<b>${translate('ур. {0}', [progress.lv])}</b> <span class="xpbar"><i style="width: ${percentOf(progress)}%"></i></span>
    <small class="muted">${isTop(progress) ? translate('макс.') : translate('{0}%', [percentOf(progress)])}</small>`;

/** Level and experience. The chip flashes once, in the first bar after a new level. */
export function levelChipMarkup(): Markup | undefined {
  const { career } = session;
  if (!career) return undefined;
  const progress = levelProgress(career);
  const { lv } = progress;
  // After a chip that showed level 3, a 4 in the same career flashes. The next drawing finds 4
  // remembered and stays calm. The first chip of all has nothing to compare with, and a career
  // loaded in its place is a different object, so neither flashes.
  const isNew = last?.career === career && lv > last.level;
  last = { career, level: lv };
  return html`<button type="button" id="lvchip" class="lvchip ${isNew && 'up'}" title="${translate('Уровень компании')}"
    aria-label="${chipLabel(progress)}">${chipContent(progress)}</button>`;
}

/** Shows experience that came since the bar was drawn. */
export function refreshLevelChip(): void {
  const chip = document.getElementById('lvchip');
  if (!chip || !session.career) return;
  // `last` stays untouched here. A level gained between two bars is thus still new to
  // `levelChipMarkup`, and the flash is not lost.
  const progress = levelProgress(session.career);
  renew(chip, chipContent(progress));
  chip.ariaLabel = chipLabel(progress);
}

/**
 * Has to be cleared together with the removal of the popup: while it is set, every new bar draws
 * the popup again.
 */
let isOpen = false;

/**
 * Contracts are named only once they have brought experience; until then the fourth place in the
 * text is filled with nothing.
 */
const sources = ({ parts: { houses, staff, skills, gigs } }: LevelProgress): Markup =>
  translateMarkup(
    '<span>🏠 Сданные дома <b class="num">{0}</b></span><span>👷 Рост команды <b class="num">{1}</b></span><span>🎓 Навыки <b class="num">{2}</b></span>{3}',
    [
      formatInt(houses),
      formatInt(staff),
      formatInt(skills),
      gigs > 0 ? translateMarkup('<span>🤝 Подряды <b class="num">{0}</b></span>', [formatInt(gigs)]) : '',
    ],
  );

function towardsNext({ lv, xp, next }: LevelProgress): Markup {
  // The order follows the places in the text. At level 3 with 120 of 200 points it reads 120, 200,
  // level 4 and 80 left. `next` is the total to be reached, not what is missing.
  const values = [formatInt(xp), formatInt(next), lv + 1, formatInt(next - xp)];
  return html`<p>${translateMarkup('Опыт {0} из {1}: до уровня {2} осталось <b>{3}</b>.', values)}</p>`;
}

const mostUnlocks = 4;

function comingUnlocks({ lv }: LevelProgress): Markup | false {
  // Looks exactly one level ahead and shows the first four unlocks; further ones are dropped
  // without a word. If there are none, the heading goes as well.
  const unlocks = unlocksBetween(lv, lv + 1, skillTree, session.career?.month).slice(0, mostUnlocks);
  return (
    unlocks.length > 0 &&
    html`<h3>${translate('Уровень {0} откроет', [lv + 1])}</h3>
      <ul>${unlocks.map(({ icon, text }) => html`<li>${icon} ${text}</li>`)}</ul>`
  );
}

const distance = 6;

/** Under the bar, and under the chip as far as the window has room. */
function placePopup(popup: HTMLElement): void {
  const chip = document.querySelector('.lvchip')?.getBoundingClientRect();
  // Measured from the window, so the result holds for the scroll position at the time of drawing.
  popup.style.top = `${Math.round(area('newsbar').getBoundingClientRect().bottom + distance)}px`;
  // With a chip at 300, a page 360 wide and a popup of 280, the popup goes to 360 - 280 - 6 = 74.
  // On a page narrower than the popup the sum is negative, and 0 keeps its left edge in view. The
  // width is known only once the content is written, so this has to run after `write`.
  popup.style.left = `${Math.max(0, Math.min(chip?.left ?? 0, document.body.clientWidth - popup.offsetWidth - distance))}px`;
}

function openPopup(): HTMLElement {
  const popup = Object.assign(document.createElement('div'), { id: 'lvpop', className: 'lvpop panel' });
  // It hangs on the body and not in the bar, whose content is written anew at every drawing.
  document.body.append(popup);
  return popup;
}

/** Explains the company's level: what it is made of, and what the next one brings. */
function showLevelPopup(): void {
  if (!session.career) return;
  const progress = levelProgress(session.career);
  // A popup that is already there is used again, so a refresh never puts a second one beside it.
  const popup = document.getElementById('lvpop') ?? openPopup();
  keepFocus(() =>
    write(
      popup,
      html`<div class="row between">
          <h2>${translate('Уровень {0} из {1}', [progress.lv, topCompanyLevel])}</h2>
          <button type="button" class="iconbtn" data-close="level" aria-label="${translate('Закрыть')}">✕</button>
        </div>
        <span class="xpbar big"><i style="width: ${percentOf(progress)}%"></i></span>
        ${isTop(progress) ? html`<p>${translate('Это высший уровень: открыто всё.')}</p>` : towardsNext(progress)}
        <p class="xpparts">${sources(progress)}</p>
        ${!isTop(progress) && comingUnlocks(progress)}
        <p class="hint">${translate('Больше всего опыта дают сданные дома: оценка и прибыль добавляют сверху.')}</p>`,
    ),
  );
  // While the popup is open, toggling means closing, with the sound and the return of the focus.
  // Being the same function each time, it is not registered twice on a button that already has it.
  popup.querySelector('[data-close]')?.addEventListener('click', toggleLevelPopup);
  placePopup(popup);
}

/**
 * Closes without sound and leaves the focus alone, since it also runs when the bar is hidden, the
 * drawer opens or the player presses elsewhere. Does no harm when nothing is open.
 */
export function closeLevelPopup(): void {
  isOpen = false;
  document.getElementById('lvpop')?.remove();
}

export function toggleLevelPopup(): void {
  if (isOpen) {
    closeLevelPopup();
    playCue('close');
    // The focused close button has just gone with the popup; without this a keyboard user would
    // lose their place.
    document.querySelector<HTMLElement>('.lvchip')?.focus();
    return;
  }
  isOpen = true;
  playCue('open');
  showLevelPopup();
  // The button exists only after `showLevelPopup` has written it.
  document.querySelector<HTMLElement>('#lvpop [data-close]')?.focus();
}

/** What the popup says may have changed with the bar. */
export function refreshLevelPopup(): void {
  if (isOpen) showLevelPopup();
}
