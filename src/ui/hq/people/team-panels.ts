/*
 * Turns the company and its rivals into the four panels of the staff sheet: the team, the
 * candidates, the departments and the stars of others. The functions read records, the career
 * level, the running project and the layout, and return markup; they change nothing and attach no
 * handlers. Cards and tiles carry ids in data attributes instead, by which the staff sheet finds
 * the record behind a press. Whether the office is full is decided in one place and used both for
 * the notes here and for blocking a hire there.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, toHundredths } from '../../../base/numbers.ts';
import { companyName } from '../../../i18n/company-names.ts';
import { decimalComma, oneDecimal } from '../../../i18n/formats.ts';
import { plural, translate, translateMarkup } from '../../../i18n/translate.ts';
import { departments } from '../../../sim/departments.ts';
import { monthsAway } from '../../../sim/project/team.ts';
import type { Dept } from '../../../sim/records/project.ts';
import { hireFee } from '../../../world/company/hiring.ts';
import { officeRow } from '../../../world/company/office.ts';
import { monthlyStaffCost, salary } from '../../../world/company/payroll.ts';
import { teamPower } from '../../../world/company/team-power.ts';
import { officeUnlockLevel } from '../../../world/company/unlocks.ts';
import type { Company, StaffMember, TeamPower } from '../../../world/records/company.ts';
import type { Rival } from '../../../world/records/rival.ts';
import type { World } from '../../../world/records/world.ts';
import { approachCost, poachBonus, poachChance } from '../../../world/rivals/poaching.ts';
import { officeLevels } from '../../../world/tables/office.ts';
import { type HiringChannel, hiringChannels } from '../../../world/tables/staff.ts';
import { isCompactLayout } from '../../common/compact-layout.ts';
import { buildUnderway, careerLevel, currentProject } from '../../common/player-company.ts';
import { personChip, statLegend } from '../../common/widgets/people.ts';
import { priceLabel } from '../purse.ts';
import { isTrainingOpen } from './courses.ts';

/**
 * "At least" and not "equal": six people on five seats count as full too.
 */
export const isOfficeFull = (company: Company): boolean => company.staff.length >= officeRow(company).seats;

/** Where a full company finds room for more people, or from which level on it will. */
function fullOfficeNote(company: Company, whereNow: string): Markup | false {
  // The caller's text is for the case where a move is possible right now; the other two cases
  // replace it.
  if (!isOfficeFull(company)) return false;
  // Takes the first row above the present level, so the rows must stand in ascending order for
  // this to be the next office.
  const bigger = officeLevels.find(({ lvl }) => lvl > officeRow(company).lvl);
  // The zero is never compared: without a bigger office the first branch below is taken.
  const level = bigger ? officeUnlockLevel(bigger.lvl) : 0;
  let text = whereNow;
  // If the bigger office opens at level 5, a company on 4 is told so, and one on 5 gets the
  // caller's text.
  if (!bigger) text = translate('Офис заполнен, а больше этого не бывает.');
  else if (careerLevel() < level) text = translate('Офис заполнен. Офис побольше откроется на уровне {0}.', [level]);
  return html`<p class="warnt">${text}</p>`;
}

/** Stands wherever people can be hired: a house keeps the team with which its building began. */
const nextHouseNote = (): Markup | false =>
  buildUnderway() &&
  html`<p>${translate('Этот дом достроит команда, которая его начала. Новые люди возьмутся за следующий.')}</p>`;

/**
 * From a share to whole percent: 0.126 gives 13.
 */
const percent = (share: number) => roundHalfUp(share * 100);

/** What each department is worth to a house, as the simulation reckons it. */
const effectLines: Readonly<Record<Dept, (team: TeamPower) => string>> = {
  // Both values are factors on a duration, so the gain is what is missing to 1: 0.85 reads as 15%
  // shorter.
  pm: ({ delay, months }) =>
    translate('срывы ГП короче на {0}%, стройка короче на {1}%', [percent(1 - delay), percent(1 - months)]),
  // A factor again, followed by either the fact of an own BIM or the strength it takes.
  design: ({ collision, ownBim }) =>
    translate('коллизий меньше на {0}%', [percent(1 - collision)]) +
    (ownBim ? translate(', свой BIM') : translate(', свой BIM при силе от 4')),
  // Unlike the factors above, `qcBonus` is a share that is added, so it is shown as it is: 0.2
  // reads as 20% more. A `punch` of zero is left out.
  qc: ({ qcBonus, punch }) =>
    translate('видно на {0}% больше дефектов', [percent(qcBonus)]) +
    (punch > 0 ? translate(', устранений в месяц +{0}', [punch]) : ''),
  pto: ({ id }) => translate('акты ИД теряются на {0}% реже', [percent(1 - id)]),
  // Two kinds of number: `value` is an added share, where 0.034 becomes 3.4 percent, while `mkt`
  // is a multiplier and stays one, in hundredths.
  sales: ({ value, mkt }) =>
    translate('оценка +{0}%, реклама ×{1}', [oneDecimal(value * 100), decimalComma(toHundredths(mkt))]),
  // `claim` is a factor and `legal` an added share: 0.9 and 0.2 read as 10% fewer claims and 20%
  // more disputes won.
  legal: ({ claim, legal }) =>
    translate('претензий меньше на {0}%, выигранных споров +{1}%', [percent(1 - claim), percent(legal)]),
  // The rate is a change, below zero when it helps, hence the minus: -0.005 reads as 0.5 points
  // lower.
  fin: ({ rate }) => translate('ставка банка ниже на {0} п.п.', [oneDecimal(-rate * 100)]),
};

/**
 * An empty department still shows its effect, with a note that nobody works there.
 */
export const deptEffectLine = (dept: Dept, team: TeamPower): string =>
  effectLines[dept](team) + (team.power[dept] === 0 ? translate(' (нет людей)') : '');

export function departmentsPanel(company: Company): Markup {
  // Reckoned once for the whole team; every department's card below reads from this one result.
  const team = teamPower(company);
  const values = [company.staff.length, officeRow(company).seats, decimalComma(monthlyStaffCost(company))];
  return html`<section class="panel">
    <h2>${translate('Сотрудники')}</h2>
    <p>${translate('Занято мест: {0} из {1}. Зарплаты и аренда: {2} млн Ŧ в месяц.', values)}</p>
    <p class="hint">
      ${translate('У людей те же пять шкал, что и у дома. Каждый месяц стройки они добавляют дому очки, а от очков зависят оценка и цена квартир. Кто сильнее, тот больше получает.')}
    </p>
    ${statLegend()}
    <div class="depts">${(Object.keys(departments) as Dept[]).map(
      (dept) => html`<div class="dept ${team.power[dept] === 0 && 'vacant'}" style="--c: ${departments[dept].color}"
        ><b>${translate(departments[dept].name)}</b><b class="num">${team.power[dept]}</b
        ><span>${deptEffectLine(dept, team)}</span></div>`,
    )}</div>
  </section>`;
}

/**
 * Whoever has had a course is done, whatever else is open. For the others the answer depends on
 * the company alone: money isn't asked about here, so the tile on the person's sheet may still be
 * disabled.
 */
function trainingState(company: Company, { trained }: StaffMember): Markup | string {
  if (trained) return translate(' · курс пройден');
  return isTrainingOpen(company)
    ? html`<em class="free">${translate(' · можно обучить')}</em>`
    : translate(' · курса не было');
}

function employeeLine(company: Company, member: StaffMember): Markup {
  const project = currentProject();
  // Not every project has a month; without one, or without a project, the absence is reckoned from
  // month 0.
  const away = monthsAway(member, project && 'month' in project ? project.month : 0);
  // The second and third parts bring their own dot in front, so an absence that is left out leaves
  // no stray divider.
  return translateMarkup('{0} млн Ŧ/мес{1}{2}', [
    decimalComma(salary(company, member)),
    trainingState(company, member),
    away > 0 ? translateMarkup(' · <em class="warnt">вне проекта: {0} мес.</em>', [away]) : '',
  ]);
}

/**
 * The id in `data-person` is what a press on the card passes to the person's sheet.
 */
export const teamPanel = (company: Company): Markup =>
  html`<section class="panel">
    <h2>${translate('Команда · {0} из {1} мест', [company.staff.length, officeRow(company).seats])}</h2>
    <p class="hint">${translate('Нажмите на карточку, чтобы обучить человека, перевести в другой отдел или уволить.')}</p>
    ${
      company.staff.length > 0
        ? html`<div class="crew">${company.staff.map((member) =>
            personChip(member, html`data-person="${member.id}"`, employeeLine(company, member)),
          )}</div>`
        : html`<p class="empty">${translate('В компании никого. Наймите кого-нибудь из кандидатов.')}</p>`
    }
  </section>`;

/**
 * Both sums depend on the company as well as on the candidate, so they are worked out at each
 * drawing.
 */
function candidateLine(company: Company, candidate: StaffMember): Markup {
  const values = [decimalComma(salary(company, candidate)), decimalComma(hireFee(company, candidate))];
  return translateMarkup('{0} млн Ŧ/мес · найм <b class="num">{1} млн Ŧ</b>', values);
}

/**
 * Equal ends are one level and not a range: 2 and 2 give «уровень 2», 1 and 3 give «обычно уровень
 * 1–3».
 */
function channelTile([key, { name, cost, n, usual }]: [string, HiringChannel]): Markup {
  const [lowest, highest] = usual;
  const levels = lowest === highest ? translate('уровень {0}', [lowest]) : translate('обычно уровень {0}–{1}', usual);
  // The three word forms are those of Russian counting: 1 человек, 2 человека, 5 человек.
  return html`<button type="button" class="opt" data-recruit="${key}"
    ><span class="opt-head"><b>${translate(name)}</b><span class="num">${priceLabel(cost)}</span></span
    ><span>${plural(n, 'человек', 'человека', 'человек')} · ${levels}</span></button>`;
}

/**
 * A full office adds a note but hides nothing: the candidates stay in view, and the block on
 * hiring sits in the handlers of the staff sheet. The search is offered even while candidates are
 * waiting.
 */
export const hiringPanel = (company: Company): Markup =>
  html`<section class="panel">
    <h2>${translate('Найм')}</h2>
    ${nextHouseNote()}
    ${fullOfficeNote(company, translate('Офис заполнен: переезжайте в офис побольше во вкладке «Офис».'))}
    ${
      company.cands.length > 0
        ? html`<div class="crew">${company.cands.map((candidate) =>
            personChip(candidate, html`data-hire="${candidate.id}"`, candidateLine(company, candidate)),
          )}</div>`
        : html`<p class="empty">${translate('Никто не откликнулся. Поищите людей ниже.')}</p>`
    }
    <h3>${translate('Поиск людей')}</h3>
    <p class="hint">${translate('Новый поиск приведёт других кандидатов вместо нынешних.')}</p>
    <div class="opts three">${Object.entries(hiringChannels).map(channelTile)}</div>
  </section>`;

function starCard({ player, month }: World, rival: Rival, star: StaffMember): Markup {
  // Whoever was asked and is still there has said no.
  const hasRefused = star.tried === month;
  // The refusal is tied to the month in which it was given, so bonus and chance come back by
  // themselves once the month has changed. A chance of 0.35 is shown as 35%.
  const terms = hasRefused
    ? translateMarkup('<em class="badt">отказ</em>, спросить снова можно через месяц')
    : translate('бонус {0} млн Ŧ, шанс {1}%', [
        decimalComma(poachBonus(player, star)),
        percent(poachChance(player, star)),
      ]);
  // With a full office the card is disabled too, but it keeps showing the terms.
  const isBlocked = hasRefused || isOfficeFull(player);
  // The staff sheet splits this pair at the colon to find the rival first and then the star.
  const attributes = html`data-poach="${rival.id}:${star.id}" ${isBlocked && html`disabled`}`;
  const firm = translate('компании {0}', [companyName(rival.name)]);
  return personChip(star, attributes, translateMarkup('сейчас в {0} · {1}', [firm, terms]));
}

/** A star who has just said yes, and the place in the department's list where the card was. */
export interface Newcomer {
  /**
   * The record found before the attempt; it is needed because the star is no longer looked for
   * among the rivals.
   */
  star: StaffMember;
  /**
   * Counted from zero, with the cards of all rivals in that department taken together.
   */
  place: number;
}

/**
 * Disabled and without `data-poach`, so it is an answer to read and can't be pressed again.
 */
const newcomerCard = ({ star }: Newcomer): Markup =>
  personChip(star, html`disabled`, translateMarkup('<em class="goodt">теперь в вашей команде</em>'));

/**
 * False when the department has no card to show, so that the panel can leave it out.
 */
function starGroup(world: World, dept: Dept, newcomer?: Newcomer): Markup | false {
  // The cards follow the order of the rivals and of their stars. The newcomer's place relies on
  // this order being the same as in the drawing before.
  const cards = world.rivals
    .filter(({ out }) => !out)
    .flatMap((rival) => rival.stars.filter((star) => star.dept === dept).map((star) => starCard(world, rival, star)));
  // Counted before the newcomer goes in, so the heading gives only those who can still be asked.
  const left = cards.length;
  // The card returns to where it was: of three cards the middle one said yes, two are left, and
  // place 1 puts it between them again. Without a newcomer the comparison fails, as no department
  // is undefined.
  if (newcomer?.star.dept === dept) cards.splice(newcomer.place, 0, newcomerCard(newcomer));
  const { name, color } = departments[dept];
  // The newcomer's card counts here, so a group whose last star has just come over still appears
  // once more. Groups start folded on a compact layout and open on a wide one.
  return (
    cards.length > 0 &&
    html`<details class="fold" data-key="${dept}" ${!isCompactLayout() && html`open`}>
      <summary>
        <i class="sq" style="background: ${color}"></i> ${translate(name)}
        <span class="muted">${plural(left, 'звезда', 'звезды', 'звёзд')}</span>
      </summary>
      <div class="crew">${cards}</div>
    </details>`
  );
}

export function starsPanel(world: World, newcomer?: Newcomer): Markup {
  // Departments without cards come back as false and are dropped; if none is left, the message
  // below takes their place.
  const groups = (Object.keys(departments) as Dept[]).map((dept) => starGroup(world, dept, newcomer)).filter(Boolean);
  return html`<section class="panel">
    <h2>${translate('Звёзды конкурентов')}</h2>
    ${nextHouseNote()}
    <p class="hint">
      ${translate('Каждая попытка стоит {0} млн Ŧ. Бонус платится, только если человек согласился.', [approachCost])}
    </p>
    ${fullOfficeNote(world.player, translate('Офис заполнен: переманить можно после переезда в офис побольше.'))}
    ${groups.length > 0 ? groups : html`<p class="empty">${translate('Звёзд у конкурентов сейчас нет. О новых расскажут новости.')}</p>`}
  </section>`;
}
