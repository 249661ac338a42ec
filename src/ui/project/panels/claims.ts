import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { buyerTypes } from '../../../sim/handover/buyers.ts';
import { defendClaim, isClaimed } from '../../../sim/handover/claims.ts';
import type { Flat } from '../../../sim/records/handover.ts';
import type { Project } from '../../../sim/records/project.ts';
import { hasSupervision } from '../../../sim/software/effects.ts';
import { scheduleAutosave } from '../../common/autosave.ts';
import { screens } from '../../common/screens.ts';
import { playCue } from '../../common/sound.ts';
import { ownLuck } from '../site-data/own-project.ts';

/** So many claims that wait for an answer are listed at a time. */
const mostOpen = 14;

function claimState({ st, outcome }: Flat): string {
  if (outcome === 'won') return translate('претензия отбита');
  if (st === 'court') return translate('дело в суде');
  return st === 'ok' ? translate('снята') : translate('ждёт ответа');
}

/** Without a defect of its own a flat has only the neighbor above to complain about. */
const claimCause = ({ just }: Flat): string => (just ? '' : translate(', затопил сосед'));

/** What came of the dispute, or the button that begins it. The reckoning of a finished house is over. */
function disputeMark({ outcome }: Flat, index: number, project: Project): Markup | false {
  if (outcome === 'won') return html`<span class="muted">${translate('✓ данные СК')}</span>`;
  if (outcome === 'lost') return html`<span class="muted">${translate('✗ суд не поверил')}</span>`;
  if (project.done) return false;
  const lack = hasSupervision(project) ? '' : translate(' (нет данных СК)');
  return html`<button type="button" class="${lack && 'muted'}" data-dispute="${index}"
    >${translate('Оспорить{0}', [lack])}</button>`;
}

const claimRow = (flat: Flat, index: number, project: Project): Markup =>
  html`<li data-key="${index}"><span>${translate('Кв. {0}', [index + 1])} · ${translate(
    ownRow(buyerTypes, flat.buyer)?.name ?? 'Собственник',
  )}${flat.flood && translate(', затопил соседей')}</span>
    <span class="${flat.st === 'court' ? 'badt' : 'warnt'}">${claimState(flat)}${claimCause(flat)}</span>
    ${disputeMark(flat, index, project)}</li>`;

/** What the owners of the new flats demand. Nothing where nobody does. */
export function claimsList(project: Project): Markup {
  let open = 0;
  const rows = (project.flats ?? []).flatMap((flat, index) => {
    // Those with an answer stay, and make room for others.
    const isListed = flat.outcome || (isClaimed(flat) && open++ < mostOpen);
    return isListed ? [claimRow(flat, index, project)] : [];
  });
  if (rows.length === 0) return html``;
  const hint = hasSupervision(project)
    ? translate(
        'Данные стройконтроля (фото, акты, история устранения) помогают отбить претензии. Чем больше видит софт и чем сильнее юристы, тем чаще отбиваются необоснованные. По реальным дефектам шанс мал.',
      )
    : translate('Без системы стройконтроля спорить нечем: нет фото, актов и истории устранения. Платим.');
  return html`<section class="disputes"><h3>${translate('Претензии собственников')}</h3>
    <p class="hint">${hint}</p>
    <ul class="claims">${rows}</ul></section>`;
}

/** Makes the buttons of the list work. A claim can be disputed once. */
export function wireDisputes(project: Project): void {
  for (const button of document.querySelectorAll<HTMLElement>('[data-dispute]')) {
    button.onclick = () => {
      const isWon = defendClaim(project, Number(button.dataset.dispute), ownLuck());
      playCue(isWon ? 'good' : 'bad');
      scheduleAutosave();
      screens.refreshBuildPanels();
    };
  }
}
