/*
 * Draws the sheet of all people with its tabs and makes the cards on them work. Each drawing reads
 * the world from the session, builds the tabs, hands them to `drawSheet` and then wires the cards
 * that are now on the page. Hiring, searching and poaching change the world and come back to the
 * same drawing, so the tabs show the record as it stands. Only a successful poaching adds
 * something that the record can't tell: who has just come, and from which place in the list.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { makeRng, type Rng } from '../../../base/random.ts';
import { withArticle } from '../../../i18n/company-names.ts';
import { decimalComma, formatInt } from '../../../i18n/formats.ts';
import { withSmallInitial } from '../../../i18n/initials.ts';
import { translate } from '../../../i18n/translate.ts';
import { departments } from '../../../sim/departments.ts';
import { hireCandidate, hireFee, runHiringChannel } from '../../../world/company/hiring.ts';
import { officeRow } from '../../../world/company/office.ts';
import { postNews } from '../../../world/news/sink.ts';
import type { World } from '../../../world/records/world.ts';
import { approachCost, poachBonus, poachStar } from '../../../world/rivals/poaching.ts';
import { hiringChannels } from '../../../world/tables/staff.ts';
import { scheduleAutosave } from '../../common/autosave.ts';
import { keepOffToasts } from '../../common/header/news-toasts.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { subTabStrip, wireSubTabs } from '../../common/widgets/sub-tabs.ts';
import { armTwoTapButtons } from '../../common/widgets/two-tap.ts';
import { canPay, cashFloor } from '../purse.ts';
import { closeSheet, drawSheet } from './sheet.ts';
import { departmentsPanel, hiringPanel, isOfficeFull, type Newcomer, starsPanel, teamPanel } from './team-panels.ts';

/** The company's people, whom it could hire, and what they are worth to a house. */
function renderTeam(newcomer?: Newcomer): Markup {
  // Without a career there is nobody to list, and the result is empty markup.
  const { career: world } = session;
  if (!world) return html``;
  const { player } = world;
  const { staff, cands, history } = player;
  // The count appears only when there is somebody to count: three candidates give «Найм 3», none
  // give plain «Найм».
  const hiring = cands.length > 0 ? translate('Найм {0}', [cands.length]) : translate('Найм');
  return subTabStrip('staff', [
    { id: 'team', label: translate('Команда {0}', [staff.length]), content: teamPanel(player) },
    { id: 'hire', label: hiring, content: hiringPanel(player) },
    { id: 'depts', label: translate('Отделы'), content: departmentsPanel(player) },
    // Nobody leaves a known name for a company that hasn't built anything.
    ...(history.length > 0 ? [{ id: 'stars', label: translate('Звёзды'), content: starsPanel(world, newcomer) }] : []),
  ]);
}

/** Another attempt brings other people: these draws are no part of the world's own. */
const rngOfNow = ({ rs }: World): Rng => makeRng(rs + (Date.now() % 1_000_000));

/**
 * The candidate is looked up before the hiring, because the news needs the name and department
 * afterwards. False means that nobody was hired: the id is unknown or `hireCandidate` refused.
 */
function hire(world: World, id: string): boolean {
  const { player } = world;
  const candidate = player.cands.find((one) => one.id === id);
  if (!candidate || hireCandidate(player, id, cashFloor) === false) return false;
  const department = withSmallInitial(translate(departments[candidate.dept].name));
  const values = [withArticle(player.company, 'Die'), candidate.name, department];
  // Posted only after the hiring has gone through, so a refusal leaves no news.
  postNews(world, 'staff', translate('{0} наняла: {1}, {2}.', values), { mine: true });
  return true;
}

/**
 * `redraw` is handed in and runs only after a success; a refusal leaves the cards as they are.
 */
function wireHiring(world: World, redraw: () => void): void {
  const { player } = world;
  // A card whose candidate is gone gets an infinite fee, so that it counts as too dear and not as
  // free.
  const feeOf = ({ dataset }: HTMLElement): number => {
    const candidate = player.cands.find(({ id }) => id === dataset.hire);
    return candidate ? hireFee(player, candidate) : Number.POSITIVE_INFINITY;
  };
  // A full office comes before the price in the label, and `no` blocks the card for the same two
  // reasons: no seat or not enough money.
  armTwoTapButtons(
    '[data-hire]',
    (card) =>
      isOfficeFull(player) ? translate('Офис заполнен') : translate('Нанять · {0} млн Ŧ', [decimalComma(feeOf(card))]),
    ({ dataset }) => {
      if (!hire(world, dataset.hire ?? '')) return playCue('bad');
      playCue('hire');
      redraw();
    },
    { no: (card) => isOfficeFull(player) || !canPay(player, feeOf(card)) },
  );

  const costOf = ({ dataset }: HTMLElement) => hiringChannels[dataset.recruit ?? '']?.cost ?? 0;
  armTwoTapButtons(
    '[data-recruit]',
    (tile) => translate('Искать · {0} млн Ŧ', [decimalComma(costOf(tile))]),
    ({ dataset }) => {
      // A refused search ends without a sound or a redraw, and the candidates on show stay.
      if (runHiringChannel(player, dataset.recruit ?? '', rngOfNow(world), cashFloor) === false) return;
      playCue('good');
      redraw();
    },
    { no: (tile) => !canPay(player, costOf(tile)) },
  );
}

/** The answer stands where the question was: on the card. */
function wirePoaching(world: World): void {
  /** Ids hold no colon. */
  const idsOf = ({ dataset }: HTMLElement) => (dataset.poach ?? '').split(':') as [rival: string, star?: string];
  // Undefined as soon as either the rival or the star is no longer there; the callers treat both
  // alike.
  const starOf = (card: HTMLElement) => {
    const [rivalId, starId] = idsOf(card);
    return world.rivals.find(({ id }) => id === rivalId)?.stars.find(({ id }) => id === starId);
  };
  // The bonus is due only on a yes, yet the money for it has to be there beforehand: with 2 for
  // the approach and 5 for the bonus, 7 must be payable.
  const isOutOfReach = (card: HTMLElement): boolean => {
    const star = starOf(card);
    return !star || !canPay(world.player, approachCost + poachBonus(world.player, star));
  };
  armTwoTapButtons(
    '[data-poach]',
    () => translate('Переманить'),
    (card) => {
      // The star and the place are read before the attempt, while the star is still with the rival
      // and the card still on the page.
      const [rivalId, starId = ''] = idsOf(card);
      const star = starOf(card);
      // Counted from zero among the cards of the same group: the third card gives 2.
      const place = Array.from(card.parentElement?.children ?? []).indexOf(card);
      const attempt = poachStar(world, rivalId, starId, rngOfNow(world));
      if (!attempt) return;
      keepOffToasts();
      playCue(attempt.ok ? 'good' : 'bad');
      // Drawn again after a no as well, so that the card can show the refusal. Only a yes passes a
      // newcomer on.
      drawStaff(attempt.ok && star ? { star, place } : undefined);
    },
    { no: isOutOfReach },
  );
}

/**
 * Looks for the cards in the document, so it has to run after the sheet is drawn, and again after
 * each drawing.
 */
function wireTeam(): void {
  const { career: world } = session;
  if (!world) return;
  for (const card of document.querySelectorAll<HTMLElement>('[data-person]')) {
    card.onclick = () => {
      playCue('open');
      screens.openPersonSheet(card.dataset.person ?? '');
    };
  }
  wireHiring(world, openStaffSheet);
  wirePoaching(world);
}

function drawStaff(newcomer?: Newcomer): void {
  const { career: world } = session;
  if (!world) return;
  // Asked before `drawSheet`, after which the sheet is always there. A redraw thus stays silent,
  // and only a real opening is heard.
  if (!document.querySelector('.staffsheet')) playCue('open');
  const { cash, staff } = world.player;
  const facts = [formatInt(cash), staff.length, officeRow(world.player).seats];
  const sheet = drawSheet(
    'staffsheet',
    translate('Сотрудники'),
    html`<div class="panel">
      <div class="row sheethead">
        <h2>${translate('Команда')}</h2>
        <span class="muted">${translate('💰 {0} млн Ŧ · {1} / {2} мест', facts)}</span>
        <button type="button" data-sclose>${translate('Готово ✕')}</button>
      </div>
      ${renderTeam(newcomer)}
    </div>`,
  );
  wireSubTabs(openStaffSheet, sheet, sheet);
  wireTeam();
  // Hiring, searching and poaching don't ask for a save themselves: they rely on the redraw that
  // ends here.
  scheduleAutosave();
}

/** Opens the sheet of all people, or draws it anew. */
export const openStaffSheet = (): void => drawStaff();

/** Closes the sheet of all people, and that of one of them. */
export function closeStaffSheet(): void {
  // The order matters: closing the upper sheet first would find this one still open and draw it
  // again just before it goes. A sheet that isn't open is passed over without a sound.
  closeSheet('staffsheet');
  closeSheet('psheet');
}
