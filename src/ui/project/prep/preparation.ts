import { html, type Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { formatInt } from '../../../i18n/formats.ts';
import { withSmallInitial } from '../../../i18n/initials.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import type { HousePreview } from '../../../render/city/kit/scene.ts';
import type { Plan, Plot } from '../../../sim/records/plan.ts';
import { locationClasses } from '../../../sim/rules.ts';
import { area, renewPart } from '../../common/areas.ts';
import { foldActiveProject, scheduleAutosave } from '../../common/autosave.ts';
import { mapRequest, mountCityMap } from '../../common/city-map.ts';
import { mapToolbar } from '../../common/map-toolbar.ts';
import { setAct } from '../../common/round-act.ts';
import { screens } from '../../common/screens.ts';
import { type RoundState, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { bringIntoSight } from '../../common/widgets/bring-into-sight.ts';
import { drawBudget } from './budget.ts';
import { buildersStepBody } from './builders-step.ts';
import { planChange } from './choices.ts';
import { drawHouses } from './design-field.ts';
import { drawOutlook, houseStepBody, wireHouseStep } from './house-step.ts';
import { beginPlanning, refreshTerms } from './new-plan.ts';
import { softwareStepBody } from './software-step.ts';
import { preparationSteps, type Step, stepNames } from './steps.ts';
import { summaryStepBody } from './summary-step.ts';

interface Planning extends RoundState {
  player: NonNullable<RoundState['player']> & { plot: Plot };
  plan: Plan;
  prepStep: Step;
}

/** The round while a house is being planned. */
function planning(): Planning {
  const { round } = session;
  if (!round.player?.plot || !round.plan) throw new Error('There is nothing to plan: showPreparation needs a plot.');
  round.prepStep ??= 0;
  return round as Planning;
}

const previewOf = ({ player: { plot }, plan }: Planning): HousePreview => {
  const { floors, cls, style, arch, crown, balc, phases = 1, order = null } = plan;
  return { plot, floors, cls, style, arch, crown, balc, phaseN: phases, order };
};

function plotHead({ world, player: { plot, plotPrice } }: Planning): Markup {
  const company =
    world &&
    html`<button type="button" id="people" title="${translate('Команда')}">${translate('👥 {0}', [world.player.staff.length])}</button>
      <button type="button" id="headquarters" title="${translate('Навыки, софт и офис: план подождёт')}">${translate('🏢 Штаб')}</button>`;
  return html`<h2>${translate('{0}, до {1} эт.', [translate(locationClasses[plot.loc].name), plot.maxFloors])}</h2>
    ${translateMarkup(
      '<span class="row" style="gap:8px"><span class="muted num">куплен за {0} млн Ŧ</span>{1}</span>',
      [formatInt(plotPrice), html`${company}`],
    )}`;
}

/** The plot that was won becomes a house: what, by whom, with what, and whether it is worth it. */
export function showPreparation(): void {
  setAct(1);
  session.round.screen = screens.showPreparation;
  beginPlanning(session.round);
  const round = planning();
  const screen = area('screen');
  if (!screen.querySelector('.prep')) scrollTo(0, 0);
  write(
    screen,
    html`<div class="stage prep">
      <section class="panel plot">
        <div class="row between phead" id="plothead"></div>
        ${mapToolbar(false)}
        <div class="budgetbar" id="budgetbar"></div>
        <div class="budget" id="budget"></div>
      </section>
      <section class="panel passport">
        <div class="stepper" id="stepper" role="group" aria-label="${translate('Шаги подготовки')}"></div>
        <div id="stepbody"></div>
        <div class="row between stepnav">
          <button type="button" id="back">${translate('Назад')}</button>
          <span class="minimargin muted" id="minimargin"></span>
          <button type="button" class="primary" id="fwd"></button>
        </div>
      </section>
    </div>`,
  );
  mountCityMap({ focus: round.player.plot, zoom: 1.9, zoomLift: 70, preview: previewOf(round) });
  for (const panel of screen.querySelectorAll<HTMLElement>('.prep > .panel')) panel.onclick = followPress;
  redrawPreparation();
  screens.buildHeaderBar();
}

/** Choices with a sound of their own, besides the click of every button. */
const audible = ['price', 'pfocus'];

function changePlan(plan: Plan, data: DOMStringMap): void {
  const change = planChange(plan, data);
  if (!change) return;
  Object.assign(plan, change);
  if (audible.some((name) => name in data)) playCue('select');
  redrawPreparation();
}

/** One answer to every press on the screen: a drawing has nothing to wire. */
function followPress({ target, detail }: MouseEvent): void {
  const button = target instanceof Element && target.closest<HTMLButtonElement>('button');
  if (!button) return;
  const { id, dataset } = button;
  const { plan, prepStep } = planning();
  const steps = preparationSteps();
  const place = steps.indexOf(prepStep);

  if (id === 'people') screens.openStaffSheet();
  else if (id === 'headquarters') visitHeadquarters();
  else if (id === 'back') goToStep(steps[place - 1]);
  else if (id === 'fwd') {
    // A double click goes one step on: the start, which can't be taken back, stands in the same place.
    if (detail > 1) return;
    if (place < steps.length - 1) goToStep(steps[place + 1]);
    else screens.startBuild();
  } else if (dataset.step) goToStep(Number(dataset.step) as Step);
  else {
    changePlan(plan, dataset);
    // A queue that has come to the end of the row can only go back.
    if (button.disabled) button.parentElement?.querySelector<HTMLElement>(':enabled')?.focus({ preventScroll: true });
  }
}

/** The plan waits in the career. What is learned and bought there counts in it from then on. */
function visitHeadquarters(): void {
  screens.showHeadquarters('map');
  scrollTo(0, 0);
}

function goToStep(step: Step | undefined): void {
  if (step === undefined) return;
  const held = document.activeElement;
  planning().prepStep = step;
  redrawPreparation();
  const stepper = document.getElementById('stepper');
  bringIntoSight(stepper);
  // A link of the summary is gone with its step.
  if (!held?.isConnected) stepper?.querySelector<HTMLElement>('.on')?.focus({ preventScroll: true });
}

const stepBodies: Readonly<Record<Step, () => Markup>> = {
  0: houseStepBody,
  2: buildersStepBody,
  3: softwareStepBody,
  4: summaryStepBody,
};

export const preparationStepBody = (step: Step): Markup => stepBodies[step]();

function stepper(steps: readonly Step[], current: Step): Markup {
  return html`${steps.map((step, i) => {
    const state = step === current ? ' on' : step < current && ' done';
    return html`<button type="button" class="step${state}" data-key="${step}" data-step="${step}"
      ${step === current && html`aria-current="step"`}><i>${step < current ? '✓' : i + 1}</i>${translate(stepNames[step])}</button>`;
  })}`;
}

/** Draws the present step and the budget as the plan stands. */
export function redrawPreparation(): void {
  const round = planning();
  foldActiveProject(false);
  if (round.world) scheduleAutosave();
  refreshTerms(round);
  const steps = preparationSteps();
  if (!steps.includes(round.prepStep)) {
    round.prepStep = steps.find((step) => step >= round.prepStep) ?? (steps.at(-1) as Step);
  }
  const { prepStep } = round;
  const next = steps[steps.indexOf(prepStep) + 1];

  renewPart('plothead', plotHead(round));
  renewPart('stepper', stepper(steps, prepStep));
  // Each step has a box of its own: nothing of one turns into something of the next.
  renewPart('stepbody', html`<div class="stepbox" data-key="${prepStep}">${preparationStepBody(prepStep)}</div>`);
  drawHouses(area('screen'));
  drawOutlook();
  document.getElementById('back')?.toggleAttribute('disabled', prepStep === steps[0]);
  const forward =
    next === undefined
      ? translate('Начать стройку')
      : translate('Дальше: {0}', [withSmallInitial(translate(stepNames[next]))]);
  renewPart('fwd', html`<span data-key="${prepStep}">${forward}</span>`);
  wireHouseStep(showPlan, redrawPreparation);
  showPlan();
}

/** The planned house on the map, and what it comes to. */
function showPlan(): void {
  if (mapRequest.preview) Object.assign(mapRequest.preview, previewOf(planning()));
  drawBudget();
}
