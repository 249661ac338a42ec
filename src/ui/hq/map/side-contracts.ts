/*
 * Renders the panel for work on the side, shown by the map while the company builds nothing, and
 * makes its offers respond to taps. Each card carries its offer's place in the list as data-gig.
 * wireSideContracts needs these cards on the page already; it reads the place back and takes the
 * offer found there. Success leads on to a save, a fresh map section and the progress dialog.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { sentenceGap } from '../../../i18n/joining.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { departments } from '../../../sim/departments.ts';
import type { Company, GigOffer } from '../../../world/records/company.ts';
import { saveCareer } from '../../../world/saving/storage.ts';
import { gigOffers, takeGig } from '../../../world/side-contracts.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { currentProject, isSectionLocked } from '../../common/player-company.ts';
import { screens } from '../../common/screens.ts';
import { hqSections } from '../../common/sections.ts';
import { type HqSection, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { armTwoTapButtons } from '../../common/widgets/two-tap.ts';
import { contractProgressModal } from './contract-dialog.ts';
import { contractName } from './contract-texts.ts';

/** What there is to do elsewhere while nothing is being built. */
const shortcuts: readonly HqSection[] = ['staff', 'soft', 'skills', 'office'];

/**
 * A locked section keeps its chip, but disabled. A key missing from hqSections leaves icon and
 * label blank instead of throwing.
 */
function shortcutChip(section: HqSection): Markup {
  const { icon = '', label = '' } = hqSections.find(({ key }) => key === section) ?? {};
  return html`<button type="button" class="chip" data-hq="${section}" ${isSectionLocked(section) && html`disabled`}>
    ${icon} ${translate(label)}
  </button>`;
}

const duration = (months: number) => plural(months, 'месяц', 'месяца', 'месяцев');

/**
 * An offer that can't be taken is only styled as off and may show its reason; the button itself is
 * not disabled. The refusal is left to the wiring.
 */
function offerCard(offer: GigOffer, index: number): Markup {
  const { name, text, pay, months, city, dept, chance, rp, can, why } = offer;
  // The order must match the placeholders {0} to {4} of the hint below. The chance is a share:
  // 0.85 is shown as 85.
  const terms = [duration(months), cityName(city), translate(departments[dept].name), roundHalfUp(chance * 100), rp];
  return html`<button type="button" class="gig ${!can && 'off'}" data-gig="${index}">
    <span class="opt-head"><b>${name}</b><span class="num">${translate('+{0} млн Ŧ', [decimalComma(pay)])}</span></span>
    <span>${text}</span>
    <span class="hint">${translate('{0} · {1} · {2} · шанс сдать без замечаний {3}% · очки +{4}', terms)}</span>
    ${why && html`<span class="hint warnt">${why}</span>`}
  </button>`;
}

/**
 * m counts from zero, so a contract just begun shows month 1.
 */
const runningLine = ({ o: offer, m }: NonNullable<Company['gigRun']>): Markup =>
  html`<p class="warnt">
    ${translate('⏳ Команда на подряде «{0}»: месяц {1} из {2}', [contractName(offer), m + 1, offer.months])}
  </p>`;

/** Follows the rules of the game, once there is something to tell. */
function recordLine({ gigsDone = 0, gigEarned = 0 }: Company): string {
  // The line brings its own leading gap, so a company without finished contracts adds nothing to
  // the text it is put into.
  if (gigsDone === 0) return '';
  const line = translate('Сдано подрядов: {0}, заработано {1} млн Ŧ.', [gigsDone, decimalComma(gigEarned)]);
  return sentenceGap() + line;
}

/** Beside the map while the company has no house of its own: what else it can do, and work for others. */
export function sideContractsPanel(): Markup | false {
  const { career: world } = session;
  // There is no panel without a career, during a project of one's own or after the game is over.
  if (!world || currentProject() || world.player.over) return false;
  const { player } = world;
  return html`<aside class="panel gigs">
    <h2>${translate('Между стройками')}</h2>
    <p class="muted">
      ${translate(
        'Своей стройки сейчас нет: выберите участок в любом городе на карте, наймите или увольте людей, обновите софт и навыки. Пока ищете участок, команда может взять подряд на стороне.',
      )}
    </p>
    <div class="chips">${shortcuts.map(shortcutChip)}</div>
    <h3>${translate('Подряды на стороне')}</h3>
    ${player.gigRun && runningLine(player.gigRun)}
    <div class="offers">${gigOffers(world).map(offerCard)}</div>
    <p class="hint">
      ${translate(
        'Время на подряде идёт, как при «Подождать месяц»: соперники строят, участки выставляются и уходят. С замечаниями заказчик платит 40% и репутация −1.{0}',
        [recordLine(player)],
      )}
    </p>
  </aside>`;
}

export function wireSideContracts(): void {
  // The handlers below keep this career, so the buttons have to be wired again when another one is
  // loaded.
  const { career } = session;
  if (!career) return;
  const placeOf = (button: HTMLElement) => Number(button.dataset.gig);
  // Looks the offer up anew at each call, which relies on gigOffers keeping the order in which the
  // cards were drawn.
  const offerOf = (button: HTMLElement) => gigOffers(career)[placeOf(button)];
  armTwoTapButtons(
    '[data-gig]',
    (button) => translate('Взять · {0}', [duration(offerOf(button)?.months ?? 1)]),
    (button) => {
      // A refused offer ends here: nothing is saved and the screen stays as it is.
      if (!takeGig(career, placeOf(button))) {
        playCue('bad');
        return;
      }
      playCue('good');
      // Saved before the screen changes, so the contract is already in the stored career when the
      // dialog opens.
      saveCareer(career);
      screens.showHeadquarters('map');
      contractProgressModal();
    },
    { no: (button) => !offerOf(button)?.can },
  );
}
