import { html, type Markup } from '../../../base/markup.ts';
import { renew } from '../../../base/renew.ts';
import { write } from '../../../base/write.ts';
import { withCapital } from '../../../i18n/initials.ts';
import { translate } from '../../../i18n/translate.ts';
import { prefersReducedMotion } from '../../../render/common/canvas.ts';
import type { OfficeHandle, OfficeOptions, WorkOverlay } from '../../../render/office/kit/records.ts';
import { createOffice } from '../../../render/office/view/office.ts';
import { departments, departmentTitles } from '../../../sim/departments.ts';
import { isUnderConstruction } from '../../../sim/project/under-construction.ts';
import { projectScales, scaleKeys, scaleShortNames, statColours } from '../../../sim/project-scales.ts';
import type { Project } from '../../../sim/records/project.ts';
import { officeRow } from '../../../world/company/office.ts';
import type { Company, StaffMember } from '../../../world/records/company.ts';
import { afterPaint } from '../../common/after-paint.ts';
import { renewPart } from '../../common/areas.ts';
import { currentProject } from '../../common/player-company.ts';
import { screens } from '../../common/screens.ts';
import { clockBlocked, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { avatarOf, starString } from '../../common/widgets/people.ts';
import { ownProject } from '../site-data/own-project.ts';
import { staffActivity } from './staff-activity.ts';

/** The house on the building site, or the one that waits while the player is at the headquarters. */
function houseAtWork(): Project | undefined {
  const { world, player } = session.round;
  const house = world && isUnderConstruction(player) ? player : currentProject();
  return isUnderConstruction(house) ? house : undefined;
}

function workOverlay(): WorkOverlay | null {
  const house = houseAtWork();
  if (!house?.stats) return null;
  const { stats, contrib = {}, jk } = house;
  return {
    on: true,
    stats,
    title: translate('Команда строит: {0}', [jk || translate('ваш дом')]),
    contrib: Object.keys(contrib).length > 0 ? contrib : null,
    take() {
      house.contrib = {};
    },
  };
}

/** What the picture of the office shows of the work on a house: who adds how much to which scale. */
export const officeWorkFeed = (): Required<Pick<OfficeOptions, 'statMeta' | 'work'>> => ({
  statMeta: Object.fromEntries(
    scaleKeys.map((scale) => [
      scale,
      { name: translate(projectScales[scale]), short: translate(scaleShortNames[scale]), col: statColours[scale] },
    ]),
  ),
  work: workOverlay,
});

/** An office that comes to life once the page stands: its rooms take as long to paint as all the rest. */
export function startOffice(...scene: Parameters<typeof createOffice>): OfficeHandle {
  let office: OfficeHandle | undefined;
  const callOff = afterPaint(() => {
    office = createOffice(...scene);
  });
  return {
    stop() {
      callOff();
      office?.stop();
    },
    refresh: () => office?.refresh(),
  };
}

const isStaffShown = () => session.round.ofv === 'staff';

/** The company's office beside the building site: the room with its people, or their list. */
export function officePanel(): Markup {
  const view = (key: 'room' | 'staff', caption: string, hint?: string) =>
    html`<button type="button" role="radio" name="ofv" aria-checked="${String(isStaffShown() === (key === 'staff'))}"
      data-ofv="${key}" ${hint && html`title="${hint}"`}>${caption}</button>`;
  return html`<section class="panel offpanel" id="offpanel">
    <div class="row between phead">
      <h2 id="offtitle">${translate('Офис')}</h2>
      <div class="seg" role="radiogroup" aria-label="${translate('Что показывать')}">
        ${view('room', translate('Комната'))}${view('staff', translate('Люди'), translate('Сотрудники и чем заняты'))}
      </div>
    </div>
    <div id="ofroom" ${isStaffShown() && html`hidden`}>
      <canvas class="officecv bofficecv" id="buildoffice"></canvas>
      <div id="bnow"></div>
    </div>
    <div id="bstaff" ${!isStaffShown() && html`hidden`}></div>
    <div class="row bofbtns">
      <button type="button" class="ghost" data-bover="staff">${translate('Нанять и обучить')}</button>
      <button type="button" class="ghost" data-bover="office">${translate('Офис')}</button>
    </div>
  </section>`;
}

/** The scene on the construction screen. Every new drawing of the screen begins another one. */
let officeHolder: OfficeHandle | undefined;

function openPerson(id: string): void {
  playCue('tab');
  screens.openPersonSheet(id);
}

function chooseView(view: string | undefined): void {
  playCue('tab');
  session.round.ofv = view === 'staff' ? 'staff' : 'room';
  for (const button of document.querySelectorAll<HTMLElement>('[data-ofv]')) {
    button.ariaChecked = String(button.dataset.ofv === session.round.ofv);
  }
  document.getElementById('ofroom')?.toggleAttribute('hidden', isStaffShown());
  document.getElementById('bstaff')?.toggleAttribute('hidden', !isStaffShown());
  drawStaffPanel();
}

function openSection(section: string | undefined): void {
  playCue('tab');
  screens.openHeadquartersOverlay(section === 'staff' ? 'staff' : 'office');
  if (section !== 'staff') document.getElementById('bhq')?.scrollIntoView({ block: 'nearest' });
}

/** Under the open building site nobody sees who works in the office. */
const isResting = (): boolean => clockBlocked() || document.querySelector('.siteover') !== null;

/** Brings the office panel to life. Does nothing in a round without a company. */
export function mountBuildOffice(): void {
  officeHolder?.stop();
  officeHolder = undefined;
  const canvas = document.getElementById('buildoffice');
  if (!(canvas instanceof HTMLCanvasElement)) return;
  officeHolder = startOffice(canvas, () => session.career?.player, {
    onPick: openPerson,
    paused: isResting,
    ...officeWorkFeed(),
  });
  for (const button of document.querySelectorAll<HTMLElement>('[data-ofv]')) {
    button.onclick = () => chooseView(button.dataset.ofv);
  }
  for (const button of document.querySelectorAll<HTMLElement>('[data-bover]')) {
    button.onclick = () => openSection(button.dataset.bover);
  }
  drawStaffPanel();
}

/** One line for each department, told by whoever joined it first. */
export function officeNow(staff: readonly StaffMember[], project: Project): Markup {
  if (staff.length === 0) return html`<p class="nobody">${translate('Столы пока пустые: за всё отвечаете вы.')}</p>`;
  const first = new Map(staff.toReversed().map((person) => [person.dept, person]));
  return html`${[...new Set(staff.map(({ dept }) => dept))].map(
    (dept) =>
      html`<p data-key="${dept}" style="--c: ${departments[dept].color}"><b>${withCapital(translate(departmentTitles[dept]))}</b> ${
        staffActivity(first.get(dept) as StaffMember, project).text
      }</p>`,
  )}`;
}

function personRow(person: StaffMember, project: Project): Markup {
  const { id, name, dept, lvl } = person;
  const activity = staffActivity(person, project);
  return html`<button type="button" class="bsp" data-key="${id}" data-bperson="${id}" style="--c: ${departments[dept].color}"
    ><span class="face" data-drawing="${id} ${dept}"></span><b>${name} <small class="muted">${translate(departments[dept].name)}</small></b
    ><span class="stars">${starString(lvl)}</span
    ><span class="act-now ${activity.class}">${activity.text}</span></button>`;
}

export const staffList = (staff: readonly StaffMember[], project: Project): Markup =>
  staff.length > 0
    ? html`${staff.map((person) => personRow(person, project))}`
    : html`<div class="empty"><p>${translate('В штабе пока никого. Нанять людей можно в разделе «Люди».')}</p>
        <button type="button" data-bhire>${translate('Нанять людей')}</button></div>`;

function drawHeading(company: Company): void {
  const { staff } = company;
  const office = officeRow(company);
  renewPart(
    'offtitle',
    html`${translate(office.name)} <small class="num muted">${staff.length} / ${office.seats}</small>`,
  );
  const button = document.querySelector('[data-ofv="staff"]');
  if (button) renew(button, html`${translate('Люди {0}', [staff.length])}`);
}

/** Who does what this month. Called with every month, and when the people of the company may have changed. */
export function drawStaffPanel(): void {
  const list = document.getElementById('bstaff');
  const company = session.career?.player;
  const project = ownProject();
  if (!list || !company || !project) return;
  drawHeading(company);
  // Without motion the picture doesn't look at the company by itself.
  if (prefersReducedMotion()) officeHolder?.refresh();
  renewPart('bnow', officeNow(company.staff, project));
  if (list.hidden) return;

  renew(list, staffList(company.staff, project));
  const people = new Map(company.staff.map((person) => [person.id, person]));
  for (const row of list.querySelectorAll<HTMLElement>('[data-bperson]')) {
    const { bperson: id = '' } = row.dataset;
    row.onclick = () => openPerson(id);
    // A portrait takes longer than all the rest of its row, and stays the same.
    const face = row.querySelector('.face:empty');
    const person = people.get(id);
    if (face && person) write(face, avatarOf(person, 40));
  }
  const hire = list.querySelector<HTMLElement>('[data-bhire]');
  if (hire) hire.onclick = () => openSection('staff');
}
