/*
 * Draws the sheet of one staff member and wires what can be pressed on it. The path starts with an
 * id: the record is looked up afresh, each section turns it into markup, `drawSheet` puts the
 * whole on the page, and only then are the handlers attached, since they look for their buttons
 * there. An action changes the company's record, asks for a save and mostly draws the sheet again
 * from that record; a dismissal closes it instead. After a lesson, a snapshot of the earlier
 * skills travels along with the redraw, so that the bars can show the gain.
 */
import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { nativeSigns } from '../../../i18n/joining.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { departments } from '../../../sim/departments.ts';
import type { Dept } from '../../../sim/records/project.ts';
import { dismissMember, moveMember } from '../../../world/company/hiring.ts';
import { baseSalary, salary } from '../../../world/company/payroll.ts';
import { starProgress } from '../../../world/company/staff.ts';
import { canLearnPerk, coursePrice, learnPerk, mostPerks, trainMember } from '../../../world/company/training.ts';
import { courseUnlockLevel, perkUnlockLevel } from '../../../world/company/unlocks.ts';
import type { Company, StaffMember } from '../../../world/records/company.ts';
import { type Course, type Perk, perkTable, trainingCourses } from '../../../world/tables/staff.ts';
import { saveAtOnce, scheduleAutosave } from '../../common/autosave.ts';
import { closeTour } from '../../common/guide/tour.ts';
import { buildUnderway, careerLevel, levelLockTag } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { avatarOf, growBars, starString, statBars } from '../../common/widgets/people.ts';
import { armTwoTapButtons } from '../../common/widgets/two-tap.ts';
import { askYesNo } from '../../common/widgets/yes-no.ts';
import { canPay, cashFloor, floorNote, priceLabel } from '../purse.ts';
import { isCourseLocked, offeredCourses } from './courses.ts';
import { beforeLesson, expectedGain, gainBanner, gainBars, type Lesson } from './person-gains.ts';
import { closeSheet, drawSheet } from './sheet.ts';

/**
 * The progress is a share, shown in whole percent: 0.426 on level 3 fills 43% of the bar and reads
 * as 43% of the way to level 4.
 */
function starLine(member: StaffMember): Markup {
  const { lvl } = member;
  const percent = roundHalfUp(starProgress(member) * 100);
  // Level 5 has no next one to count towards, so a word takes the place of the bar.
  const rest =
    lvl < 5
      ? html` <span class="xpbar"><i style="width: ${percent}%"></i></span>
          <small class="muted">${translate('{0}% до уровня {1}', [percent, lvl + 1])}</small>`
      : translate(', максимум');
  return html`<p><span class="stars">${starString(lvl)}</span> ${translate('уровень {0}', [lvl])}${rest}</p>`;
}

/**
 * The department gives the colour, passed to the styles as `--c`, and the name in the line of
 * facts.
 */
function head(company: Company, member: StaffMember): Markup {
  const { name, color } = departments[member.dept];
  // The order is that of the placeholders {0}, {1} and {2} in the sentence below.
  const facts = [
    html`${translate(name)}${member.star && ' ★'}`,
    decimalComma(member.spd),
    decimalComma(salary(company, member)),
  ];
  // The cross needs no handler of its own: the sheet's click listener closes on anything inside
  // `[data-close]`.
  return html`<div class="who" style="--c: ${color}">
    ${avatarOf(member, 96)}
    <h2>${member.name}</h2>
    <button type="button" class="iconbtn" data-close aria-label="${translate('Закрыть')}">✕</button>
    <p class="muted">
      ${translateMarkup('{0} · скорость <span class="num">×{1}</span> · <span class="num">{2} млн Ŧ</span>/мес', facts)}
    </p>
    ${starLine(member)}
  </div>`;
}

/**
 * With a lesson the bars start from the snapshot and carry marks; without one they just show the
 * present skills.
 */
const scales = (member: StaffMember, lesson?: Lesson): Markup =>
  html`<section>
    <h3>${translate('Что даёт дому')}</h3>
    ${lesson ? html`${gainBanner(member, lesson)}${gainBars(member, lesson)}` : statBars(member.st)}
  </section>`;

/**
 * `aria-checked` needs the word "true" or "false" on each button, hence the `String`. The key in
 * `data-pmove` is what `wireDepartments` hands to the move.
 */
const departmentChoice = ({ dept }: StaffMember): Markup =>
  html`<section>
    <h3>${translate('Отдел')}</h3>
    <div class="seg" role="radiogroup" aria-label="${translate('Отдел')}">${(Object.keys(departments) as Dept[]).map(
      (key) => html`<button type="button" role="radio" data-pmove="${key}" aria-checked="${String(key === dept)}"
        title="${translate(departments[key].name)}">${translate(departments[key].short)}</button>`,
    )}</div>
    <p class="hint">
      ${translate('Перевод бесплатный, в любой день. На стройке быстрее всего растут шкалы, которые нужны отделу.')}
    </p>
  </section>`;

/**
 * The unlock level itself is enough: a perk of level 3 is locked at 2 and open at 3.
 */
const isPerkLocked = (key: string) => careerLevel() < perkUnlockLevel(key);

/**
 * A course that can't be taken now still gets its tile, greyed out, with the price and the
 * expected gain to read.
 */
function courseTile(company: Company, member: StaffMember, [key, course]: [string, Course]): Markup {
  const price = coursePrice(company, key);
  const isLocked = isCourseLocked(key);
  // A running building, a level too low or too little money each disable the tile. The level is
  // tested again on the press, as the tile shows only the state at the time of drawing.
  const canTrain = !buildUnderway() && !isLocked && canPay(company, price);
  // Both texts begin with a dot, which is cut off for the tile: a `busy` of 2 ends up as «2 мес.
  // вне проекта».
  const away =
    course.busy > 0 ? translate('· {0} мес. вне проекта', [course.busy]) : translate('· без отрыва от работы');
  // It stands on a line of its own, where the dot would divide nothing.
  const terms = away.replace('· ', '');
  // The brackets that close a tag stand at the start of the next line to keep white space out of
  // the markup between the spans.
  return html`<button type="button" class="opt ${isLocked && 'locked'}" data-ptrain="${key}" ${!canTrain && html`disabled`}
    ><span class="opt-head"><b>${translate(course.name)}</b><span class="num"
      >${price > 0 ? priceLabel(price) : translate('бесплатно')}</span></span
    ><em class="up">${expectedGain(company, member, key)}</em
    ><span>${terms}</span>${isLocked && levelLockTag(courseUnlockLevel(key))}</button>`;
}

/** The course since the last house: there is one until the next. */
function takenCourse({ trained, busy }: StaffMember): Markup {
  // A course key without a row in the table gives an empty name rather than an error.
  const name = translate(ownRow(trainingCourses, trained)?.name ?? '');
  // The sentence about the absence speaks of the next project, so it is left out while a house is
  // being built, even if `busy` is above zero.
  const isAway = busy > 0 && !buildUnderway();
  // One month has a sentence of its own; a `busy` of 3 gives «Первые 3 мес.» through the other.
  const absence =
    busy === 1
      ? translate('. Первый месяц следующего проекта на обучении')
      : translate('. Первые {0} мес. следующего проекта на обучении', [busy]);
  // The absence brings its own full stop in front, so it joins the name directly and leaves
  // nothing behind when it is empty.
  return html`<p class="taken">${translate('Пройдено: {0}{1}', [name, isAway ? absence : ''])}</p>`;
}

/**
 * Once `trained` is set, the line about the course taken replaces all the tiles, and with them
 * every way to start a second one.
 */
function training(company: Company, member: StaffMember): Markup {
  const courses = offeredCourses(company);
  const note = member.trained
    ? ''
    : html`<small class="muted">${translate('один курс между домами, и чем выше шкала, тем меньше прибавка')}</small>`;
  // Only unlocked courses count here. Their prices go to the note about money, and their number
  // tells whether any are locked: 4 open out of 6 offered brings up the hint about the company's
  // level.
  const open = courses.filter(([key]) => !isCourseLocked(key)).map(([key]) => coursePrice(company, key));
  return html`<section>
    <h3>${translateMarkup('Обучение {0}', [note])}</h3>
    ${
      member.trained
        ? takenCourse(member)
        : html`${!buildUnderway() && floorNote(company, open)}
            ${
              open.length < courses.length &&
              html`<p class="hint">${translate('Закрытые курсы открывает уровень компании, а не человека.')}</p>`
            }
            <div class="opts three">${courses.map((course) => courseTile(company, member, course))}</div>`
    }
  </section>`;
}

/**
 * A perk costs research points as well as money, and the tile names both.
 */
function perkTile(company: Company, member: StaffMember, [key, perk]: [string, Perk]): Markup {
  const isLocked = isPerkLocked(key);
  // `canPay` looks at the money alone; whether this person may learn the perk is left to
  // `canLearnPerk`.
  const canLearn = !buildUnderway() && !isLocked && canLearnPerk(company, member, key) && canPay(company, perk.cost);
  return html`<button type="button" class="opt ${isLocked && 'locked'}" data-pperk="${key}" ${!canLearn && html`disabled`}
    ><span class="opt-head"><b>${translate(perk.name)}</b><span class="num"
      >${translate('{0} очк. + {1} млн Ŧ', [perk.rp, decimalComma(perk.cost)])}</span></span
    ><span>${translate(perk.text)}</span>${isLocked && levelLockTag(perkUnlockLevel(key))}</button>`;
}

function perks(company: Company, member: StaffMember): Markup {
  // The empty array makes `flatMap` drop a key that has no row, so one unknown perk doesn't break
  // the list.
  const learned = member.perks.flatMap((key) => ownRow(perkTable, key) ?? []);
  // A perk without a department is offered to everybody, others only to their own department. A
  // move therefore changes this list, but not the perks already learned.
  const offered = Object.entries(perkTable).filter(
    ([key, { dept }]) => !member.perks.includes(key) && (!dept || dept === member.dept),
  );
  const tiles =
    offered.length > 0
      ? html`<div class="opts two">${offered.map((perk) => perkTile(company, member, perk))}</div>`
      : html`<p class="empty">${translate('Для этого отдела навыков больше нет. В другом отделе найдутся свои.')}</p>`;
  // Rounded down, so that a point not yet complete isn't shown as one to spend: 7.9 reads as 7.
  const counts = [member.perks.length, mostPerks, Math.floor(company.rp)];
  // At `mostPerks` the tiles disappear, and so does the message that nothing is left to offer.
  return html`<section>
    <h3>${translateMarkup('Навыки <small class="muted">{0} из {1} · очки исследований: {2}</small>', counts)}</h3>
    ${learned.map(({ name, text }) => html`<p class="has"><b>${nativeSigns(`${translate(name)}: `)}</b>${translate(text)}</p>`)}
    ${member.perks.length < mostPerks && tiles}
  </section>`;
}

/**
 * Assigning `onclick` replaces the handler of an earlier drawing; `addEventListener` would add a
 * second one to a button that was kept, and one press would move the person twice.
 */
function wireDepartments(sheet: HTMLElement, company: Company, { id }: StaffMember): void {
  for (const button of sheet.querySelectorAll<HTMLElement>('[data-pmove]')) {
    button.onclick = () => {
      moveMember(company, id, button.dataset.pmove ?? '');
      scheduleAutosave();
      playCue('click');
      // The colour, the checked button and the perks on offer all depend on the department, so the
      // whole sheet is drawn again. No lesson is passed, which also clears the marks of an earlier
      // one.
      openPersonSheet(id);
    };
  }
}

/** The second press asks again for everything that the first one showed: the company's level may have fallen since. */
function wireLessons(company: Company, member: StaffMember): void {
  const { id } = member;
  // Both kinds of lesson end here. It calls `drawPerson` directly because `openPersonSheet` has no
  // way to pass the snapshot on.
  const finish = (lesson: Lesson) => {
    saveAtOnce();
    drawPerson(id, lesson);
  };
  // The first function words the question, the second carries out the answer. Both read the course
  // key from the pressed button, so one pair serves all tiles.
  armTwoTapButtons(
    '.psheet [data-ptrain]',
    ({ dataset: { ptrain: key = '' } }) => {
      const price = coursePrice(company, key);
      const gain = expectedGain(company, member, key);
      return price > 0
        ? translate('Обучить: {0} · {1} млн Ŧ', [gain, decimalComma(price)])
        : translate('Обучить бесплатно: {0}', [gain]);
    },
    ({ dataset: { ptrain: key = '' } }) => {
      // Has to come before `trainMember`, which changes this record: a snapshot taken later would
      // equal the new skills, and no gain would show.
      const lesson = beforeLesson(member);
      // Only an exact `false` counts as a refusal here. After one there is just the sound: nothing
      // is saved or redrawn.
      if (isCourseLocked(key) || trainMember(company, id, key, cashFloor) === false) return playCue('bad');
      playCue('perfect');
      finish(lesson);
    },
  );
  armTwoTapButtons(
    '.psheet [data-pperk]',
    ({ dataset }) => {
      const { rp = 0, cost = 0 } = ownRow(perkTable, dataset.pperk) ?? {};
      return translate('Изучить · {0} очк. + {1} млн Ŧ', [rp, decimalComma(cost)]);
    },
    ({ dataset: { pperk: key = '' } }) => {
      // The perk's key goes into the snapshot so that the banner can name the perk and the bars
      // can show its factors.
      const lesson = beforeLesson(member, key);
      if (isPerkLocked(key) || !learnPerk(company, id, key, cashFloor)) return playCue('bad');
      playCue('learn');
      finish(lesson);
    },
  );
}

/**
 * The two sums differ in kind: the severance is the base salary, the monthly saving is the salary
 * that this company pays.
 */
async function dismiss(company: Company, member: StaffMember): Promise<void> {
  const isSure = await askYesNo(
    translate('Уволить: {0}?', [member.name]),
    translate(
      'Выходное пособие {0} млн Ŧ. Зато компания сбережёт {1} млн Ŧ в месяц. Навыки уйдут вместе с человеком.',
      [decimalComma(baseSalary(member)), decimalComma(salary(company, member))],
    ),
    translate('Уволить'),
    true,
  );
  // A "no" and a failed dismissal end alike, with the sheet left open and nothing saved.
  if (!isSure || !dismissMember(company, member.id)) return;
  scheduleAutosave();
  // Closing also refreshes what lies beneath, so an open list of all people is drawn again without
  // this one.
  closeSheet('psheet', 'drop');
}

/** `lesson` is what somebody knew before, when the sheet is drawn because of one. */
function drawPerson(id: string, lesson?: Lesson): void {
  // Looked up on each drawing instead of being handed in. If the career or the person is gone, the
  // sheet closes, as there is nothing left to show.
  const company = session.career?.player;
  const member = company?.staff.find((one) => one.id === id);
  if (!company || !member) {
    closeSheet('psheet');
    return;
  }
  // Read once for both uses below: the warning appears exactly when the lessons stay without
  // handlers.
  const isBuilding = buildUnderway();
  const sheet = drawSheet(
    'psheet',
    member.name,
    html`<div class="panel" style="--c: ${departments[member.dept].color}">
      ${head(company, member)}
      <div class="two">${scales(member, lesson)}${departmentChoice(member)}</div>
      ${
        isBuilding &&
        html`<p class="warnt">${translate('🔒 Идёт стройка: обучение и навыки сотрудника доступны после сдачи дома.')}</p>`
      }
      ${training(company, member)}
      ${perks(company, member)}
      <div class="row between foot">
        <button type="button" class="danger" data-pfire>${translate('Уволить')}</button>
        <button type="button" data-close>${translate('Закрыть')}</button>
      </div>
    </div>`,
  );
  growBars(sheet);
  wireDepartments(sheet, company, member);
  if (!isBuilding) wireLessons(company, member);
  // Dismissal is open during a building too. `void` marks that the click doesn't wait for the
  // promise.
  const fire = sheet.querySelector<HTMLElement>('[data-pfire]');
  if (fire) fire.onclick = () => void dismiss(company, member);
}

/** Opens the sheet of one person, or draws it anew. The tip over the sheet of all people invites to this, and is done. */
export function openPersonSheet(id: string): void {
  // The `~` matches only a tour that follows the staff sheet among the same siblings; a tour
  // elsewhere stays open.
  if (document.querySelector('.staffsheet ~ .tour')) closeTour();
  drawPerson(id);
}
