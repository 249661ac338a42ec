/*
 * Puts the office section together, runs its animated scene and carries out moves and purchases.
 * Rendering only returns markup; wireOfficeTab must run once that markup is in the page, because
 * it looks up the canvas and the buttons there. An action changes the company or the previewed
 * level first and then has the headquarters drawn again, so the panels read the new state. The
 * scene and its canvas are kept in this module between drawings, and a new scene stops the old
 * one.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { withArticle } from '../../../i18n/company-names.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { OfficeData, OfficeHandle, OfficeOptions } from '../../../render/office/kit/records.ts';
import {
  buyFacility,
  facilityKinds,
  facilityLevel,
  facilityPrice,
  moveOffice,
  officeRow,
} from '../../../world/company/office.ts';
import { postNews } from '../../../world/news/sink.ts';
import type { World } from '../../../world/records/world.ts';
import { type FacilityKey, officeLevels } from '../../../world/tables/office.ts';
import { isCompactLayout } from '../../common/compact-layout.ts';
import { keepOffToasts } from '../../common/header/news-toasts.ts';
import { screens } from '../../common/screens.ts';
import { clockBlocked, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { bringIntoSight } from '../../common/widgets/bring-into-sight.ts';
import { subTabStrip } from '../../common/widgets/sub-tabs.ts';
import { armTwoTapButtons } from '../../common/widgets/two-tap.ts';
import { officeWorkFeed, startOffice } from '../../project/panels/office.ts';
import { cashFloor } from '../purse.ts';
import {
  interiorPanel,
  isFacilityLocked,
  isLevelLocked,
  movePanel,
  previewedOffice,
  roomPanel,
} from './office-panels.ts';

/** The company's rooms with everybody in them, other offices, and what can be put into them. */
export function renderOfficeTab(): Markup {
  const company = session.career?.player;
  if (!company) return html``;
  const interior = [facilityKinds(company), officeRow(company).slots];
  const tabs = [
    { id: 'room', label: translate('Офис'), content: roomPanel(company) },
    { id: 'move', label: translate('Переезд'), content: movePanel(company) },
    { id: 'items', label: translate('Интерьер {0}/{1}', interior), content: interiorPanel(company) },
  ];
  // On a wide screen the room stands alone and the other two panels are stacked beside it, so the
  // order of the tabs above decides which one gets the large place.
  const [room, ...others] = tabs.map(({ content }) => content);
  return html`<div class="stage offtab">${
    isCompactLayout() ? subTabStrip('office', tabs) : html`${room}<div class="stack">${others}</div>`
  }</div>`;
}

/** The company as it works now, or as much of it as would fit into the other office. */
export function shownOffice(): OfficeData | undefined {
  // Without a preview the company itself is returned. For another office a cut-down object is
  // built and the company stays as it was: with 12 people and 8 seats the first 8 are shown, and
  // the things are cut to the number of rooms in the same way.
  const company = session.career?.player;
  const other = previewedOffice();
  if (!company || !other) return company;
  return {
    company: company.company,
    officeLvl: other.lvl,
    staff: company.staff.slice(0, other.seats),
    items: Object.fromEntries(Object.entries(company.items).slice(0, other.slots)),
  };
}

let scene: OfficeHandle | undefined;

/** It goes on from one drawing of the section to the next, so that the last picture stays until there is a new one. */
let officeCanvas: HTMLCanvasElement | undefined;

/** Whoever draws over the office calls this first. */
export function stopOfficeScene(): void {
  // The handle is dropped after stopping, so a second call does nothing.
  scene?.stop();
  scene = undefined;
}

/**
 * The old scene has to stop first, since both would draw on the same canvas.
 */
function startOfficeScene(canvas: HTMLCanvasElement): void {
  stopOfficeScene();
  // Clicks on people and the feed of their work belong to the player's own office only. In a
  // preview the spread below adds nothing.
  const ownOffice: OfficeOptions = {
    onPick(id) {
      playCue('click');
      screens.openPersonSheet(id);
    },
    ...officeWorkFeed(),
  };
  const options = { paused: clockBlocked, ...(!previewedOffice() && ownOffice) };
  // Passes shownOffice itself and not its result, so the scene can ask for the data again.
  scene = startOffice(canvas, shownOffice, options);
}

const redraw = () => screens.showHeadquarters('office');

/**
 * The level is stored before the redraw, which reads it. On a compact screen the room tab is
 * chosen too, as the canvas would otherwise be on a tab that isn't open. The canvas is looked up
 * last, to get the element that is in the page after the redraw.
 */
function lookAt(level: number): void {
  playCue('tab');
  session.headquarters.previewLevel = level;
  if (isCompactLayout()) session.headquarters.subTabChoice.office = 'room';
  redraw();
  bringIntoSight(document.getElementById('officecv'));
}

/**
 * The lock is checked again at the moment of the move, and moveOffice refuses by returning false.
 * In both cases nothing is played, posted or redrawn.
 */
function moveTo(world: World, level: number): void {
  const { player } = world;
  if (isLevelLocked(level) || moveOffice(player, level, cashFloor) === false) return;
  // Ends the preview, so that the room panel turns to the office just moved into.
  session.headquarters.previewLevel = 0;
  playCue('truck');
  // Read after the move, so officeRow already gives the new office's name.
  const values = [withArticle(player.company, 'Die'), translate(officeRow(player).name)];
  postNews(world, 'staff', translate('{0} переехала: {1}.', values), { mine: true });
  keepOffToasts();
  redraw();
}

/**
 * Works like moveTo, but a purchase posts no news and leaves the preview as it is.
 */
function buy({ player }: World, key: string): void {
  if (isFacilityLocked(player, key) || buyFacility(player, key, cashFloor) === false) return;
  playCue('money');
  redraw();
}

export function wireOfficeTab(): void {
  const { career: world } = session;
  if (!world) return;
  const { player } = world;
  const place = document.getElementById('officecv');
  if (place instanceof HTMLCanvasElement) {
    // The first canvas is kept for good. On later drawings the fresh placeholder gives way to it;
    // on the first one it replaces itself, which changes nothing.
    officeCanvas ??= place;
    place.replaceWith(officeCanvas);
    startOfficeScene(officeCanvas);
  }

  // Covers the rows of the move list as well as the button back to the own office, whose value is
  // 0.
  for (const eye of document.querySelectorAll<HTMLElement>('[data-offpv]')) {
    eye.onclick = (event) => {
      event.stopPropagation();
      lookAt(Number(eye.dataset.offpv));
    };
  }
  armTwoTapButtons(
    '[data-office]',
    ({ dataset }) => {
      // Attributes are strings and levels are numbers, hence the conversion; without it the strict
      // comparison would find no office.
      const office = officeLevels.find(({ lvl }) => lvl === Number(dataset.office));
      return translate('Переехать · {0} млн Ŧ', [decimalComma(office?.cost ?? 0)]);
    },
    ({ dataset }) => moveTo(world, Number(dataset.office)),
  );
  armTwoTapButtons(
    '[data-item]',
    ({ dataset }) => {
      // The tile wrote this attribute from the keys of officeFacilities, which is what the cast
      // relies on.
      const key = dataset.item as FacilityKey;
      const word = facilityLevel(player, key) > 0 ? translate('Улучшить') : translate('Купить');
      return translate('{0} · {1} млн Ŧ', [word, decimalComma(facilityPrice(player, key))]);
    },
    ({ dataset }) => buy(world, dataset.item ?? ''),
  );
}
