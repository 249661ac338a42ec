/*
 * Fills the page's phase box for the player's own house, first with the remarks found in the
 * finished shell, then with the owners moving in. drawPhaseBox is the way in: it decides whether
 * the box is visible and which of the two views it gets. The views are built as markup from the
 * project alone, and handlers are attached after the markup is in the page. For the move-in, a
 * weak map remembers per box what was last drawn, so that an unchanged state is not drawn again
 * and a changed one can be compared with it.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { renew } from '../../../base/renew.ts';
import { oneDecimal } from '../../../i18n/formats.ts';
import { plural, translate, translateMarkup } from '../../../i18n/translate.ts';
import { lateFixPrice } from '../../../sim/handover/valuation.ts';
import { punchFindChance } from '../../../sim/month/punch-list.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import { productRow } from '../../../sim/software/catalogue.ts';
import { hasSupervision } from '../../../sim/software/effects.ts';
import { punchList } from '../../../sim/stages.ts';
import { scheduleAutosave } from '../../common/autosave.ts';
import { playCue } from '../../common/sound.ts';
import { bringIntoSight } from '../../common/widgets/bring-into-sight.ts';
import { ownProject } from '../site-data/own-project.ts';
import { claimsList, wireDisputes } from './claims.ts';
import { occupancyView, type ShownOccupancy } from './occupancy.ts';

const remarkNames = [
  'протечка стояка',
  'скрипит дверь',
  'нет герметика',
  'царапина на окне',
  'провис потолка',
  'розетка под плиткой',
  'пузырь на обоях',
  'грибок в санузле',
  'кривой плинтус',
  'холодный угол',
  'скол на ванне',
  'щель под подоконником',
  'звонок молчит',
  'гуляет ламинат',
  'сифон течёт',
];
/**
 * The remainder keeps any whole number from 0 up within the list. In month 4 the first open chips
 * get 4, 11 and 18, so the names at 4, 11 and 3. The step of 7 shares no factor with the 15 names,
 * so a name comes back only after 15 chips; another list length can change that.
 */
const remarkName = (number: number) => translate(remarkNames[number % remarkNames.length] as string);

/**
 * These limit the chips only: with 60 open remarks 40 chips are drawn, while the heading still
 * says 60.
 */
const mostOpenShown = 40;
const mostFixedShown = 24;

function remarkChips({ punchOpen = 0, punchFixed = 0, month }: Project): Markup {
  if (punchOpen + punchFixed === 0) return html`<p class="muted">${translate('Пока замечаний нет')}</p>`;
  const chips = (count: number, chip: (i: number) => Markup) => Array.from({ length: count }, (_, i) => chip(i));
  return html`<div class="chips">${chips(
    Math.min(punchOpen, mostOpenShown),
    (i) => html`<span class="chip">${remarkName(i * 7 + month)}</span>`,
  )}${chips(
    Math.min(punchFixed, mostFixedShown),
    (i) => html`<span class="chip done">${remarkName(i * 5 + 3)}</span>`,
  )}</div>`;
}

/** With nothing to fix the search ends by itself. */
function quietNote({ punchOpen = 0, punchMonths = 0, handoverAsked, idMissing }: Project): Markup | false {
  // Silent while something is open, and also once the handover is asked for, since the button's
  // caption then says what comes next.
  if (punchOpen > 0 || handoverAsked) return false;
  if (punchMonths === 0) {
    return html`<p>${translate('Обход только начинается: что нашли, станет видно через месяц.')}</p>`;
  }
  return html`<p>${
    idMissing
      ? translate(
          'Всё найденное устранено. Если за месяц не найдут ничего нового, останется дождаться актов ИД: ещё {0} мес.',
          [idMissing],
        )
      : translate('Всё найденное устранено. Если за месяц не найдут ничего нового, начнётся заселение.')
  }</p>`;
}

/** How much of what is wrong comes to light before the buyers do. */
function supervisionNote(project: Project): string {
  if (!hasSupervision(project)) {
    return translate('Комиссия без системы видит мало: остальное найдут дольщики.');
  }
  const found = punchFindChance(project);
  const name = translate(productRow('qc', project.plan.tools.qc).name);
  const product = [project.qcBonus > 0 ? translate('Ваша команда с софтом {0}', [name]) : name];
  // The limits belong to the better text: exactly 0.6 already reads as two thirds, and exactly
  // 0.75 as nearly all.
  if (found < 0.6) return translate('{0} находит около половины.', product);
  if (found < 0.75) return translate('{0} находит две трети, остальное найдут дольщики.', product);
  return translate('{0} находит почти всё: дольщикам останется мелочь.', product);
}

function handoverCaption({ handoverAsked, punchOpen = 0, idMissing }: Project): string {
  // The wait for papers is added to the one month that a handover takes anyway: with 2 months
  // missing the caption says 3. Once asked for, the open remarks no longer matter to the caption.
  if (handoverAsked && idMissing) return translate('Сдаём через {0} мес.: ждём акты ИД', [1 + idMissing]);
  if (handoverAsked) return translate('Сдаём со следующего месяца');
  if (punchOpen === 0) return translate('Сдать дом');
  return translate('Сдать дом с {0}', [plural(punchOpen, 'замечанием', 'замечаниями', 'замечаниями')]);
}

/** Between the finished shell and the keys: what is still wrong, and the button that ends the search. */
export function punchListView(project: Project): Markup {
  const { punchOpen = 0, punchFixed = 0, punchMonths = 0, handoverAsked } = project;
  const month =
    punchMonths > 0
      ? translate('Стройконтроль готового дома, месяц {0} из {1}', [punchMonths, CFG.punchMax])
      : translate('Стройконтроль готового дома, до {0} мес.', [CFG.punchMax]);
  const ratio = oneDecimal(lateFixPrice(project) / CFG.fixEarly);
  return html`<div class="row between phead">
      <div>
        <span class="label">${month}</span>
        <h2 class="${punchOpen === 0 && 'nothing'}">${translateMarkup(
          'Замечания: открыто <b class="badt">{0}</b>, устранено <b class="goodt">{1}</b>',
          [punchOpen, punchFixed],
        )}</h2>
      </div>
      <button type="button" id="handover" ${handoverAsked && html`disabled`}>${handoverCaption(project)}</button>
    </div>
    ${remarkChips(project)}${quietNote(project)}
    <p class="hint">${translate(
      '{0} Срок сдачи: {1}-й месяц. После передачи ключей каждое замечание обойдётся в {2} раза дороже.',
      [supervisionNote(project), roundHalfUp(deadline(project)), ratio],
    )}</p>`;
}

/**
 * A finished house is checked first, because its occMonth can still be above 0.
 */
function moveInLabel({ done, occMonth = 0 }: Project): string {
  if (done) return translate('Дом сдан');
  return occMonth > 0
    ? translate('Заселение, месяц {0} из {1}', [occMonth, CFG.occupancyMonths])
    : translate('Заселение начинается');
}

function moveInView(project: Project, before?: ShownOccupancy): Markup {
  return html`<div class="phead"><span class="label">${moveInLabel(project)}</span>
      <h2>${project.done ? translate('Как прошло заселение') : translate('Дольщики принимают квартиры')}</h2></div>
    ${occupancyView(project, before)}${claimsList(project)}`;
}

/** What the box shows now; while it is hidden, nothing. */
const shown = new WeakMap<Element, ShownOccupancy & { signature: string }>();

/**
 * Covers what makes a new drawing necessary, for example "false|2|5|ok|claimwon" for two flats in
 * month 2 with five log entries. Anything else that the view shows and that can change by itself
 * has to be added here, or the box keeps the old picture. The log counts by its length alone, so
 * an entry rewritten in place goes unnoticed.
 */
const signatureOf = ({ done, occMonth, occLog = [], flats = [] }: Project) =>
  [done, occMonth, occLog.length, ...flats.map(({ st, outcome = '' }) => st + outcome)].join('|');

function drawMoveIn(box: HTMLElement, project: Project): void {
  const before = shown.get(box);
  const signature = signatureOf(project);
  // Leaves the markup with its buttons and running animations untouched when nothing in the
  // signature has changed.
  if (before?.signature === signature) return;
  renew(box, moveInView(project, before));
  const { flats = [], occLog = [] } = project;
  // Keeps a new array of the states rather than the flats themselves, so later changes to a flat
  // don't alter what the next drawing is compared with.
  shown.set(box, { signature, states: flats.map(({ st }) => st), events: occLog.length });
  // A flat that changes again next month has to be seen changing again.
  box.onanimationend = ({ target }) => {
    // The event bubbles, so one handler on the box serves all flats, and setting it again replaces
    // the former one.
    if (target instanceof Element) target.classList.remove('chg', 'pulse');
  };
  // Looks the buttons up in the document, so it has to follow renew.
  wireDisputes(project);
}

function drawPunchList(box: HTMLElement, project: Project): void {
  renew(box, punchListView(project));
  const button = box.querySelector<HTMLElement>('#handover');
  if (!button) return;
  button.onclick = () => {
    project.handoverAsked = true;
    playCue('confirm');
    scheduleAutosave();
    // Draws again at once, so that the button comes back disabled and with its new caption.
    drawPhaseBox();
  };
}

/** Remarks, then keys: the player's house between the finished shell and its result. */
export function drawPhaseBox(): void {
  const box = document.getElementById('phasebox');
  const project = ownProject();
  if (!box) return;
  // A finished house with flats keeps the move-in view, as its result; without flats it does not
  // count as moving in.
  const isMovingIn = project?.phase === 'occupancy' || (project?.done && project.flats?.length);
  // Forgets the last drawing, so that the next move-in is drawn in full and not compared with an
  // earlier one.
  if (!isMovingIn) shown.delete(box);
  // Read before the next line overwrites it: the box is brought into sight only when it turns from
  // hidden to visible, not at each redraw.
  const wasHidden = box.hidden;
  box.hidden = !project || !(isMovingIn || project.phase === punchList);
  if (!project || box.hidden) return;
  if (isMovingIn) drawMoveIn(box, project);
  else drawPunchList(box, project);
  // It comes above whatever the player was looking at.
  if (wasHidden) bringIntoSight(box);
}
