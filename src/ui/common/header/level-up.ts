/*
 * Notices that the company has reached a new level and celebrates it in a dialog that sets then
 * against now. `checkLevelUp` takes a snapshot of the company and holds it against the last one in
 * the player's `lvlLog`; only a higher level is logged, saved and shown. The parts of the dialog
 * get their figures from these two snapshots and not from the career, so whatever is to be
 * compared has to be put into `companySnapshot` first.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, sum, toTenths } from '../../../base/numbers.ts';
import { dateLabel, formatInt, formatNumber } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { companyLevel, rivalLevel } from '../../../world/company/levels.ts';
import { unlocksBetween } from '../../../world/company/unlocks.ts';
import type { ProgressSnapshot } from '../../../world/records/company.ts';
import { saveCareer } from '../../../world/saving/storage.ts';
import { skillTree } from '../../../world/tables/skills.ts';
import { topCompanyLevel } from '../../../world/tables/unlock-levels.ts';
import { leagueRows } from '../league-rows.ts';
import { buildUnderway } from '../player-company.ts';
import { screens } from '../screens.ts';
import { session } from '../session.ts';
import { playCue } from '../sound.ts';
import { isPageCovered } from '../widgets/dialog.ts';
import { closeOnPress, openLayer } from '../widgets/layer.ts';

/**
 * An empty list gives 0 / 1 = 0 instead of a division by zero, so a company without houses or
 * staff has a mean of 0.
 */
const mean = (values: readonly number[]) => toTenths(sum(values) / Math.max(1, values.length));

/** Means stand side by side: "8,0" before "8,4". */
const withTenths = (value: number): string => formatNumber(value, 1);

/** The company as it stands. It keeps one of these for every level that it reaches. */
export function companySnapshot(): ProgressSnapshot | undefined {
  const { career } = session;
  if (!career) return undefined;
  // Sums run over all delivered houses. One without a `revenue` counts with its profit instead,
  // but a loss counts as 0 there: a profit of 5 adds 5, one of -5 adds nothing. In the profit
  // itself losses are subtracted.
  const { cash, history, staff, rep, officeLvl } = career.player;
  const league = leagueRows();
  // The order of the rows is taken as the ranking, so they have to come best first. The leader is
  // the first row that is not the player's, even when the player leads. The player in the third
  // row gets rank 3; without a row of their own the search gives -1 and the rank becomes 0.
  const leader = league.find(({ me }) => !me);
  return {
    lv: companyLevel(career),
    m: career.month,
    cash: roundHalfUp(cash),
    profit: roundHalfUp(sum(history.map(({ profit }) => profit || 0))),
    revenue: roundHalfUp(sum(history.map(({ revenue, profit }) => revenue ?? Math.max(0, profit || 0)))),
    houses: history.length,
    score: mean(history.map(({ score }) => score)),
    staff: staff.length,
    staffLv: mean(staff.map(({ lvl }) => lvl)),
    rep: roundHalfUp(rep),
    office: officeLvl || 1,
    rank: league.findIndex(({ me }) => me) + 1,
    of: league.length,
    leader: leader?.name ?? '',
    leaderCash: leader?.cash ?? 0,
    rivalLv: mean(career.rivals.filter(({ out }) => !out).map(rivalLevel)),
  };
}

/**
 * One row of the comparison. `of` is asked twice, once for each snapshot, and must therefore cope
 * with older entries of the log that lack a field.
 */
interface Indicator {
  label: string;
  of(snapshot: ProgressSnapshot): number;
  /** Missing: a whole number. */
  write?(value: number): string;
  /** Of a place, the lower one is better. */
  isPlace?: boolean;
}

/**
 * The order here is the order in the table. The labels are translated only when the table is
 * drawn; done here, it would happen once, at loading, and miss a later change of language.
 */
const indicators: readonly Indicator[] = [
  { label: 'Капитал, млн Ŧ', of: ({ cash }) => cash },
  { label: 'Выручка за всё время, млн Ŧ', of: ({ revenue = 0 }) => revenue },
  { label: 'Прибыль за всё время, млн Ŧ', of: ({ profit }) => profit },
  { label: 'Сдано домов', of: ({ houses }) => houses },
  { label: 'Средняя оценка домов', of: ({ score }) => score, write: withTenths },
  { label: 'Репутация', of: ({ rep }) => rep },
  { label: 'Сотрудников', of: ({ staff }) => staff },
  { label: 'Средний уровень людей', of: ({ staffLv }) => staffLv, write: withTenths },
  { label: 'Офис, уровень', of: ({ office }) => office },
  { label: 'Место в лиге', of: ({ rank }) => rank, isPlace: true },
];

/**
 * Expects a change where more is better; the caller turns the sign for places. No change gives an
 * empty mark.
 */
function changeMark(change: number): Markup {
  if (change > 0) return html`<i class="goodt">▲</i>`;
  return change < 0 ? html`<i class="badt">▼</i>` : html`<i class="muted"></i>`;
}

const comparison = (then: ProgressSnapshot, now: ProgressSnapshot): Markup =>
  html`<table>
    <thead>
      <tr>
        <th>${translate('Показатель')}</th>
        <th class="num">${translate('было')}</th>
        <th class="num">${translate('стало')}</th>
      </tr>
    </thead>
    <tbody>
      ${indicators.map(({ label, of, write: format = formatInt, isPlace }) => {
        const [before, after] = [of(then), of(now)];
        return html`<tr>
          <td>${translate(label)}</td>
          <td class="num muted">${format(before)}</td>
          <td class="num"><b>${format(after)}</b> ${changeMark(isPlace ? before - after : after - before)}</td>
        </tr>`;
      })}
    </tbody>
  </table>`;

function opened(then: ProgressSnapshot, now: ProgressSnapshot): Markup {
  // Covers every level since the last celebration, not just the newest: from 3 to 5 it lists what
  // both steps brought. Entries with the same icon are expected side by side, because `kind` marks
  // an entry whose icon differs from the one before; the first always has it.
  const unlocks = unlocksBetween(then.lv, now.lv, skillTree, now.m);
  return html`<div class="opened">
    <h3>${translate('Теперь открыто')}${unlocks.length > 0 && html` <small class="num">${unlocks.length}</small>`}</h3>
    ${
      unlocks.length > 0
        ? html`<ul tabindex="0">${unlocks.map(
            ({ icon, text }, i) => html`<li class="${icon !== unlocks[i - 1]?.icon && 'kind'}">${icon} ${text}</li>`,
          )}</ul>`
        : html`<p class="muted">${translate('На этом уровне ничего нового: всё главное у вас уже есть.')}</p>`
    }
  </div>`;
}

function rivalsLine(then: ProgressSnapshot, { rivalLv, rank, leader, leaderCash }: ProgressSnapshot): string {
  // `leader` is the best of the others.
  const [text, money] =
    rank === 1
      ? ['Соперники: средний уровень {0} → {1}. Следом за вами: {2}{3}.', ', капитал {0} млн Ŧ']
      : ['Соперники: средний уровень {0} → {1}. Лидер лиги: {2}{3}.', ', {0} млн Ŧ'];
  const levels = [then.rivalLv, rivalLv].map(withTenths);
  // A leader's capital of 0 is left out together with its words. That is also what the snapshot
  // holds when there is no other company; the name then becomes a dash.
  const cash = leaderCash === 0 ? '' : translate(money, [formatInt(leaderCash)]);
  return translate(text, [...levels, leader || '—', cash]);
}

const levelsAhead = 3;
const mostAhead = 3;

function whatComesNext({ lv, m }: ProgressSnapshot): Markup | false {
  // Looks up to three levels ahead but never past the top, and names at most three unlocks from
  // that whole range. With nothing to come the joined text is empty, and the line is left out.
  const coming = unlocksBetween(lv, Math.min(topCompanyLevel, lv + levelsAhead), skillTree, m).slice(0, mostAhead);
  const texts = coming.map(({ text }) => text).join(translate('; '));
  return texts !== '' && html`<p class="muted">${translate('Скоро: {0}', [texts])}</p>`;
}

function celebrate(then: ProgressSnapshot, now: ProgressSnapshot): void {
  const title = translate('Новый уровень компании');
  const dialog = openLayer(
    'modal lvup',
    html`<div class="panel" role="dialog" aria-modal="true" aria-label="${title}">
      <h2><span class="num">${now.lv}</span> ${title}</h2>
      <p class="muted">
        ${translate('С уровня {0} на {1} из {2}. Сейчас: {3}. Тогда: {4}.', [
          then.lv,
          now.lv,
          topCompanyLevel,
          dateLabel(now.m),
          dateLabel(then.m),
        ])}
      </p>
      <div class="thennow">${comparison(then, now)} ${opened(then, now)}</div>
      <p class="hint">${rivalsLine(then, now)}</p>
      ${whatComesNext(now)}
      <div class="row"><button type="button" class="primary" data-a="1" data-close>${translate('Играем дальше')}</button></div>
    </div>`,
  );
  closeOnPress(dialog, '[data-a]', () => playCue('close'));
  // The button stands at the foot of the dialog. Focusing it must not scroll the comparison above
  // it out of view.
  dialog.querySelector<HTMLElement>('[data-a]')?.focus({ preventScroll: true });
  playCue('win');
  screens.requestSupportPrompt('emo');
}

/** Whether something already lies over the headquarters that the player has to deal with. */
const isCovered = () => session.tourOpen || isPageCovered();

/**
 * Celebrates a level that is new since the last time. The headquarters ask for it some moments after each drawing;
 * what has to wait is made up for by the next one.
 */
export function checkLevelUp(): void {
  const { career, mode, round } = session;
  // Meanwhile the player may have gone on to an auction.
  const isHeadquarters = mode === 'company' && (round.act ?? -1) < 0;
  // A missing `act` counts as -1, which means no round is going on. While a house is being built
  // the check ends here without touching the log, so the level is found again later.
  if (!isHeadquarters || buildUnderway()) return;
  const now = companySnapshot();
  if (!career || !now) return;
  const { player } = career;
  // A career may come without a log. It gets an empty one, and the first snapshot goes in without
  // any celebration.
  player.lvlLog ??= [];
  const then = player.lvlLog.at(-1);
  if (!then) {
    // What the first new level will be compared with.
    player.lvlLog.push(now);
    return;
  }
  // Nothing is logged when the dialog has to wait, so the old entry remains the one to compare
  // with. Whoever goes from 3 to 4 and then 5 meanwhile sees one dialog, from 3 to 5. A level that
  // falls and comes back is not celebrated twice either, as the log keeps the higher one.
  if (now.lv <= then.lv || player.bankrupt || player.over || isCovered()) return;
  // Logged and saved before the dialog opens: if the page is closed while it shows, the same level
  // is not celebrated again after loading.
  player.lvlLog.push(now);
  saveCareer(career);
  celebrate(then, now);
}
