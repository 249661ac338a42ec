/*
 * Builds the three panels of the office section as markup: the room with its canvas, the list of
 * offices to move to, and the things that can be bought for the rooms. The previewed level in the
 * session decides which office the room panel describes and which row of the list is marked as
 * shown. Buttons carry their target in data attributes, which the code that wires the section
 * reads after the markup is in the page. The lock checks are exported because that code asks them
 * again before it acts.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { departments } from '../../../sim/departments.ts';
import { facilityKinds, facilityLevel, facilityPrice, officeRow } from '../../../world/company/office.ts';
import { facilityUnlockLevel, officeUnlockLevel } from '../../../world/company/unlocks.ts';
import type { Company } from '../../../world/records/company.ts';
import {
  type FacilityKey,
  type OfficeLevel,
  officeFacilities,
  officeLevels,
  topFacilityLevel,
} from '../../../world/tables/office.ts';
import { careerLevel, levelLockTag } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';
import { canPay, floorNote, priceLabel } from '../purse.ts';

/** The office that the player looks at without owning it. */
export function previewedOffice(): OfficeLevel | undefined {
  // The buttons send 0 for the player's own office, and a number without a row in the table finds
  // nothing, so both mean no preview. Picking the own level gives the same result. Without a
  // career the own level counts as 1.
  const { previewLevel } = session.headquarters;
  const own = session.career?.player.officeLvl || 1;
  return previewLevel === own ? undefined : officeLevels.find(({ lvl }) => lvl === previewLevel);
}

const seats = ({ seats: count }: OfficeLevel) => plural(count, 'место', 'места', 'мест');
const rooms = ({ slots }: OfficeLevel) => plural(slots, 'комната', 'комнаты', 'комнат');

/**
 * A rent of 0 gets a wording of its own, so that the head doesn't quote a price of nothing.
 */
function ownHead({ lvl, name, rent }: OfficeLevel): Markup {
  const facts =
    rent > 0
      ? translate('уровень {0} из 7 · аренда {1} млн Ŧ/мес', [lvl, decimalComma(rent)])
      : translate('уровень {0} из 7 · без аренды', [lvl]);
  return html`<div class="row between">
      <h2>${translate(name)}</h2>
      <span class="muted">${facts}</span>
    </div>
    <p class="hint">${translate('Нажмите на человека, чтобы узнать о нём больше.')}</p>`;
}

/**
 * The button back sends level 0, which previewedOffice takes as no preview.
 */
function previewHead(other: OfficeLevel): Markup {
  const name = translate(other.name);
  return html`<div class="row between">
      <h2>👁 ${name}</h2>
      <span class="row">
        <span class="muted">${translate('предпросмотр · уровень {0} из 7', [other.lvl])}</span>
        <button type="button" data-offpv="0">${translate('↩ мой офис')}</button>
      </span>
    </div>
    <p class="hint">${translate('Так ваша компания будет жить здесь. {0}: {1}, {2}.', [name, seats(other), rooms(other)])}</p>`;
}

/**
 * The canvas is only a placeholder here: wireOfficeTab finds it by its id and starts the scene on
 * it. A new id has to be changed there, too.
 */
export function roomPanel(company: Company): Markup {
  const other = previewedOffice();
  return html`<section class="panel room">
    ${other ? previewHead(other) : ownHead(officeRow(company))}
    <canvas id="officecv"></canvas>
    <div class="row legend muted">${Object.values(departments).map(
      ({ short, color }) => html`<span><i style="background: ${color}"></i>${translate(short)}</span>`,
    )}</div>
  </section>`;
}

/**
 * Looks at the career level alone. Whether the office is bigger than the present one is for the
 * caller to check, as both uses below do.
 */
export const isLevelLocked = (level: number) => careerLevel() < officeUnlockLevel(level);

/**
 * One office with two buttons side by side. The one for looking stays active even when the office
 * is locked or too dear, since a preview costs nothing.
 */
function moveRow(company: Company, office: OfficeLevel): Markup {
  const { lvl, cost, rent } = office;
  const own = officeRow(company).lvl;
  // An office of the same or a smaller level is not marked as locked, even if the career level
  // would no longer open it.
  const isLocked = lvl > own && isLevelLocked(lvl);
  // Moves go upwards only. In office 3, rows 1 to 3 are disabled whatever the cash, and row 5 is
  // active once its level is open and the price can be paid.
  const canMove = lvl > own && !isLocked && canPay(company, cost);
  // Without a preview the own office counts as the one being looked at, so the pressed state
  // follows the picture in the room panel.
  const isShown = lvl === (previewedOffice()?.lvl ?? own);
  // Own office, tick for the smaller ones, price for the bigger ones. A locked office shows its
  // price as well, with the lock tag further down.
  const status = lvl === own ? translate('ваш офис') : lvl < own ? '✓' : priceLabel(cost);
  const state = [lvl === own && 'owned', isLocked && 'locked'].filter(Boolean).join(' ');
  const name = translate(office.name);
  return html`<div class="move">
    <button type="button" class="pveye" data-offpv="${lvl === own ? 0 : lvl}" title="${translate('Заглянуть, не переезжая')}"
      aria-label="${translate('Заглянуть: {0}', [name])}" aria-pressed="${String(isShown)}"
      >${isShown ? translate('👁 смотрите') : translate('заглянуть')}</button
    ><button type="button" class="site ${state}" data-office="${lvl}" ${!canMove && html`disabled`}
      ><b>${lvl} ${name}</b><span class="num">${status}</span
      ><span class="facts"><span>${seats(office)}</span><span>${rooms(office)}</span><span
        >${rent > 0 ? translate('{0} млн Ŧ/мес', [decimalComma(rent)]) : translate('без аренды')}</span></span
      >${isLocked && levelLockTag(officeUnlockLevel(lvl))}<span class="says">${translate(office.text)}</span></button>
  </div>`;
}

export function movePanel(company: Company): Markup {
  const own = officeRow(company).lvl;
  // Offices that the company can't afford stay in, because floorNote gets the prices of all that
  // are open and not just the payable ones.
  const open = officeLevels.filter(({ lvl }) => lvl > own && !isLevelLocked(lvl));
  return html`<section class="panel">
    <h2>${translate('Переезд')}</h2>
    <p class="hint">
      ${translate('Чем больше офис, тем больше в нём людей и тем выше можно строить. Уровни можно пропускать.')}
    </p>
    ${floorNote(
      company,
      open.map(({ cost }) => cost),
    )}
    <div class="moves">${officeLevels.map((office) => moveRow(company, office))}</div>
  </section>`;
}

const facilityKeys = Object.keys(officeFacilities) as FacilityKey[];

/**
 * Rooms are taken by kinds, not by levels. With 3 rooms and 3 kinds in them, an owned thing can
 * still be improved, but a fourth kind finds no place.
 */
const hasRoomFor = (company: Company, key: FacilityKey) =>
  facilityLevel(company, key) > 0 || facilityKinds(company) < officeRow(company).slots;

/**
 * Only the first purchase depends on the career level. What the company already has can be
 * improved even if that level is now below the gate.
 */
export const isFacilityLocked = (company: Company, key: string) =>
  facilityLevel(company, key) === 0 && careerLevel() < facilityUnlockLevel(key);

/**
 * One thing for the rooms, offered at its next level. The button works only if four conditions
 * hold together: below the top level, unlocked, room for it, and enough money.
 */
function facilityTile(company: Company, key: FacilityKey): Markup {
  const { icon, name, text } = officeFacilities[key];
  const level = facilityLevel(company, key);
  const price = facilityPrice(company, key);
  const isTop = level >= topFacilityLevel;
  const isLocked = isFacilityLocked(company, key);
  const hasRoom = hasRoomFor(company, key);
  const canBuy = !isTop && !isLocked && hasRoom && canPay(company, price);
  const state = [level > 0 && 'owned', isLocked && 'locked'].filter(Boolean).join(' ');
  // The order matters: a thing at the top level says so even in a full office, and a missing room
  // takes the place of the price.
  const terms = isTop ? translate('максимум') : hasRoom ? priceLabel(price) : translate('нет места');
  const remark = isTop ? translate('уровень {0}', [level]) : translate('сейчас уровень {0}, здесь следующий', [level]);
  // The description is that of the level to be bought: at level 1 it tells of level 2. At the top
  // level the minimum keeps it from asking for a level beyond the last.
  return html`<button type="button" class="opt ${state}" data-item="${key}" ${!canBuy && html`disabled`}
    ><span class="opt-head"><b>${icon}&nbsp;${translate(name)}</b><span class="num">${terms}</span></span
    ><span>${text(Math.min(topFacilityLevel, level + 1))}</span>${level > 0 && html`<small>${remark}</small>`}${
      isLocked && levelLockTag(facilityUnlockLevel(key))
    }</button>`;
}

export function interiorPanel(company: Company): Markup {
  // The same conditions as for a tile's button, apart from money, so the note on cash isn't based
  // on things that couldn't be bought anyway.
  const open = facilityKeys.filter(
    (key) =>
      facilityLevel(company, key) < topFacilityLevel && hasRoomFor(company, key) && !isFacilityLocked(company, key),
  );
  return html`<section class="panel">
    <h2>${translate('Интерьер: {0} из {1}', [facilityKinds(company), officeRow(company).slots])}</h2>
    <p class="hint">${translate('Каждая вещь занимает комнату, и её можно дважды улучшить.')}</p>
    ${floorNote(
      company,
      open.map((key) => facilityPrice(company, key)),
    )}
    <div class="opts two items">${facilityKeys.map((key) => facilityTile(company, key))}</div>
  </section>`;
}
