/*
 * Plays a side contract in a dialog, month by month, on an interval timer. Each tick moves a
 * counter on, updates stage, remarks and progress bar, and at the end of a month lets the world
 * advance and saves it. After the last month the contract is settled and the same dialog shows the
 * outcome. All steps share one Work record, and a single module-wide timer drives it. The counter
 * lives on the screen alone, so a contract opened again starts at the beginning of its present
 * month.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { makeRng, pickOne, type Rng } from '../../../base/random.ts';
import { write } from '../../../base/write.ts';
import { dateLabel, decimalComma } from '../../../i18n/formats.ts';
import { plural, translate, translateMarkup } from '../../../i18n/translate.ts';
import { departments } from '../../../sim/departments.ts';
import type { Company, StaffMember } from '../../../world/records/company.ts';
import type { World } from '../../../world/records/world.ts';
import { saveCareer } from '../../../world/saving/storage.ts';
import { contractStaff, gigMonth, type SettledGig, settleGig } from '../../../world/side-contracts.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { screens } from '../../common/screens.ts';
import { clockBlocked, redrawScreen, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { openLayer } from '../../common/widgets/layer.ts';
import { avatarOf, initials } from '../../common/widgets/people.ts';
import { signed } from '../../common/widgets/signed-text.ts';
import { contractLogLines, contractName, contractStages } from './contract-texts.ts';

/** Milliseconds between two ticks, and how many of them make a month. */
const tickTime = 60;
/**
 * At 60 ms a tick a month lasts 6 seconds, or 1.5 seconds at the fast speed.
 */
const ticksPerMonth = 100;
const fastSpeed = 4;

/**
 * Older lines are dropped from the bottom of the log.
 */
const longestLog = 5;

/** A contract on the screen. Ticks count from its first month. */
interface Work {
  world: World;
  run: NonNullable<Company['gigRun']>;
  dialog: HTMLElement;
  stages: readonly string[];
  /**
   * Undefined until enterStage has run once, which is how it knows that no stage has been
   * completed on the screen yet.
   */
  stage?: number;
  ticks: number;
  total: number;
  /**
   * Ticks added at each beat of the timer. The beat itself stays the same, so changing speed needs
   * no new timer.
   */
  speed: number;
  /** Ticks at which the next remark is due, and where it comes from. */
  nextRemark: number;
  /**
   * A generator of its own, so the remarks draw nothing from any other source of chance.
   */
  remarks: Rng;
}

/** The one contract that runs on the screen. */
let contractTimer: ReturnType<typeof setInterval> | undefined;

/** Whoever has left the headquarters must not lose months to a contract there. */
export const isHeadquartersShown = (): boolean =>
  session.mode === 'company' && document.querySelector('#screen > .hqtop') !== null;

/**
 * Shows the name up to the first space or middle dot, with the full name as tooltip. A question
 * mark stands in when there are no initials.
 */
const badge = (person: StaffMember): Markup =>
  html`<span title="${person.name}"><i>${initials(person.name) || '?'}${avatarOf(person, 40)}</i>${person.name.split(/[\s·・]+/)[0]}</span>`;

/**
 * Builds the frame with the bar, log and month still empty. Later steps find their places by class
 * name (prog, steps, giglog, gigmon), so renaming one here silently stops its updates.
 */
function openWorkDialog({ o: offer }: Work['run'], player: Company, stages: readonly string[]): HTMLElement {
  const { short, color } = departments[offer.dept];
  const dialog = openLayer(
    'modal gigwork',
    html`<div class="panel" role="dialog" aria-modal="true" aria-label="${translate('Подряд')}">
      <span class="label">${translate('Подряд · г. {0} · отдел {1}', [cityName(offer.city), translate(short)])}</span>
      <h2>${contractName(offer)}</h2>
      <div class="hands" style="--c: ${color}">${contractStaff(player, offer).map(badge)}</div>
      <div class="prog"><span class="xpbar big"><i></i></span><b class="num"></b></div>
      <div class="worklist">
        <ol class="steps">${stages.map((stage) => html`<li>${stage}</li>`)}</ol>
        <ul class="giglog" aria-live="polite"></ul>
      </div>
      <div class="row between">
        <span class="muted gigmon"></span>
        <button type="button" class="ghost" data-fast>${translate('Скорость ×1')}</button>
      </div>
    </div>`,
  );
  dialog.querySelector<HTMLElement>('[data-fast]')?.focus();
  return dialog;
}

/** The newest line stands first. */
function log({ dialog, world }: Work, text: string, tone?: 'ok' | 'warn'): void {
  const list = dialog.querySelector('.giglog');
  if (!list) return;
  const line = document.createElement('li');
  if (tone) line.className = tone;
  write(line, html`<span class="m">${dateLabel(world.month)}</span> ${text}`);
  list.prepend(line);
  // New lines go in at the top, so the last element is the oldest.
  while (list.childElementCount > longestLog) list.lastElementChild?.remove();
}

function showProgress({ dialog, run, ticks, total, world }: Work): void {
  const share = ticks / total;
  const bar = dialog.querySelector<HTMLElement>('.prog i');
  if (bar) bar.style.width = `${(share * 100).toFixed(1)}%`;
  const set = (selector: string, text: string) => {
    const element = dialog.querySelector(selector);
    // Text is written only when it differs. Most ticks change neither the percentage nor the
    // month, and the page is then left untouched.
    if (element && element.textContent !== text) element.textContent = text;
  };
  set('.prog > b', translate('{0}%', [roundHalfUp(share * 100)]));
  // Counts from 1. In a contract of three months tick 250 gives floor(2.5) + 1 = 3; at tick 300
  // the sum would be 4, so it is capped at 3.
  const month = Math.min(run.o.months, Math.floor(ticks / ticksPerMonth) + 1);
  set('.gigmon', translate('Месяц {0} из {1} · {2}', [month, run.o.months, dateLabel(world.month)]));
}

function enterStage(work: Work): void {
  const { dialog, stages, stage: before, ticks, total } = work;
  // The stages share the whole time equally, whatever the months. With 4 stages and 300 ticks,
  // tick 150 gives stage 2, counted from 0. The cap keeps tick 300 at stage 3 instead of running
  // past the list.
  const stage = Math.min(stages.length - 1, Math.floor((ticks / total) * stages.length));
  if (stage === before) return;
  work.stage = stage;
  dialog.querySelectorAll('.steps > li').forEach((step, i) => {
    step.className = i < stage ? 'done' : i === stage ? 'now' : '';
  });
  // Nothing is logged on the first call. A contract resumed halfway marks its earlier stages as
  // done without claiming that they were finished just now.
  if (before !== undefined) log(work, `✓ ${stages[before]}`, 'ok');
}

/** Good and bad luck on the way, as often as the contract has chances. The outcome is drawn when it ends. */
function remark(work: Work): void {
  // Silent before the due tick and at the very end, where the customer has the last word. The next
  // remark is due 35 ticks later plus a drawn share of 30: a draw of 0.5 makes it 50 ticks, or
  // half a month.
  const { ticks, total, nextRemark, remarks, run } = work;
  if (ticks < nextRemark || ticks >= total) return;
  const isGood = remarks() < run.o.chance;
  const text = pickOne(remarks, contractLogLines[isGood ? 'good' : 'meh']);
  log(work, translate(text), isGood ? 'ok' : 'warn');
  work.nextRemark = ticks + 35 + 30 * remarks();
}

/**
 * The order matters. The month is played and saved first, and for all but the last one that is
 * all. At the end the timer stops before the contract is settled, so no further tick can play a
 * month. The settled state is saved again before the headquarters are drawn from it. Without a
 * result the dialog just goes.
 */
function finishMonth({ world, dialog }: Work): void {
  const isLast = gigMonth(world);
  saveCareer(world);
  playCue('month');
  if (!isLast) return;
  clearInterval(contractTimer);
  const result = settleGig(world);
  saveCareer(world);
  screens.showHeadquarters('map');
  if (result) contractResult(dialog, result);
  else dialog.remove();
}

function tick(work: Work): void {
  // Leaving the headquarters or loading another career ends the show without finishing the month.
  // The ticks of the month begun are lost, but the world has not moved.
  if (!isHeadquartersShown() || session.career !== work.world) {
    clearInterval(contractTimer);
    work.dialog.remove();
    return;
  }
  // The timer keeps beating while the clock is blocked, but no ticks are added, so the work
  // resumes where it stood.
  if (clockBlocked()) return;
  work.ticks = Math.min(work.total, work.ticks + work.speed);
  enterStage(work);
  remark(work);
  showProgress(work);
  // The month ends when the counter reaches its border: with run.m at 1 that is tick 200. At the
  // fast speed the counter may jump from 198 to 202, hence the comparison with >=. This relies on
  // run.m moving on with each finished month; if it stood still, every following tick would play
  // another one.
  if (work.ticks >= Math.min(work.total, (work.run.m + 1) * ticksPerMonth)) finishMonth(work);
}

/** Shows the running contract, month by month, from the beginning of the present one. */
export function contractProgressModal(): void {
  const { career: world } = session;
  const run = world?.player.gigRun;
  // Without a career or a running contract there is nothing to show, and a dialog already open is
  // left alone, so repeated calls don't stack up.
  if (!world || !run || document.querySelector('.gigwork')) return;
  const stages = contractStages(run.o.k);
  const dialog = openWorkDialog(run, world.player, stages);
  const ticks = run.m * ticksPerMonth;
  // The first remark comes 30 to 55 ticks after opening and varies each time. The generator's seed
  // comes from the career's state, so the same month and number of contracts done give the same
  // series of draws.
  const work: Work = {
    world,
    run,
    dialog,
    stages,
    ticks,
    total: run.o.months * ticksPerMonth,
    speed: 1,
    nextRemark: ticks + 30 + 25 * Math.random(),
    remarks: makeRng((world.rs ^ 0x51ed) + world.month * 7 + (world.player.gigsDone ?? 0)),
  };

  const people = plural(contractStaff(world.player, run.o).length, 'человек', 'человека', 'человек');
  log(work, translate('Отдел взялся за работу: {0}', [people]));
  // Stage and progress are drawn at once, so the dialog is complete before the first tick.
  enterStage(work);
  showProgress(work);
  dialog.querySelector<HTMLElement>('[data-fast]')?.addEventListener('click', ({ currentTarget }) => {
    work.speed = work.speed === 1 ? fastSpeed : 1;
    const caption = work.speed === 1 ? translate('Скорость ×1') : translate('Скорость ×4');
    (currentTarget as HTMLElement).textContent = caption;
    playCue('click');
  });
  // Stops any earlier timer first. Two running at once would each play months.
  clearInterval(contractTimer);
  contractTimer = setInterval(() => tick(work), tickTime);
}

/** What the customer says in the end, in place of the work. */
function contractResult(dialog: HTMLElement, result: SettledGig): void {
  // Replaces the contents of the panel but keeps the dialog, so the outcome appears where the work
  // was shown.
  const { ok, pay, rpGot, rep, months, city, dept } = result;
  const panel = dialog.querySelector('.panel');
  if (!panel) return;
  playCue(ok ? 'good' : 'bad');
  // The order must match the placeholders {0} to {5} of the sentence below. The pay is markup,
  // which is why that sentence goes through translateMarkup.
  const outcome = [
    contractName(result),
    cityName(city),
    html`<b class="num paid ${ok ? 'goodt' : 'badt'}">${translate('+{0} млн Ŧ', [decimalComma(pay)])}</b>`,
    decimalComma(rpGot),
    rep > 0 ? '+1' : '−1',
    translate(departments[dept].name),
  ];
  const time = [plural(months, 'месяц', 'месяца', 'месяцев'), dateLabel(session.career?.month ?? 0)];
  write(
    panel,
    html`<h2>
        ${ok ? translate('✓ Подряд сдан, заказчик доволен') : signed(translate('⚠️ Подряд сдан с замечаниями'))}
      </h2>
      <p>
        ${translateMarkup('{0}, г. {1}: {2}, +{3} очк. исследований, репутация {4}. Отдел «{5}» подрос.', outcome)}
      </p>
      <p class="muted">
        ${translate('Подряд занял {0}, на календаре {1}. Загляните в новости и на карту: участки могли смениться.', time)}
      </p>
      <div class="row"><button type="button" class="primary" data-a="1" data-close>${translate('Продолжить')}</button></div>`,
  );
  const button = panel.querySelector<HTMLElement>('[data-a]');
  button?.focus();
  // The dialog is removed before the redraw, so whatever checks for an open one no longer finds
  // it. If the player has left the headquarters, the other screen is not redrawn.
  button?.addEventListener('click', () => {
    dialog.remove();
    playCue('close');
    // Whatever waited for the dialog to close comes with the next drawing: a new level, perhaps.
    if (isHeadquartersShown()) redrawScreen();
  });
}
