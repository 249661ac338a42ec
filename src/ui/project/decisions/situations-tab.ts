/*
 * Draws the record of how the player has handled situations: tallies on top, a foldable
 * explanation, then the latest cards. The tallies are counted from the project's sits, while the
 * cards are read out of its log by situationCards. The tab shares its panel with the mini-game,
 * and session.round.mg tells which of the two has it.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { renew } from '../../../base/renew.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { popupGap } from '../../../sim/decisions/staff.ts';
import type { OptionKind } from '../../../sim/records/decision.ts';
import type { Project } from '../../../sim/records/project.ts';
import { session } from '../../common/session.ts';
import { shownPanel } from '../panels/tabs.ts';
import { ownProject } from '../site-data/own-project.ts';
import { toldLine } from '../site-data/told-line.ts';
import { type SituationCard, situationCards } from './situation-cards.ts';

/**
 * Covers the follow-up too, which is a kind of card but no kind of answer.
 */
const kinds: Readonly<Record<SituationCard['kind'], { icon: string; label: string }>> = {
  pay: { icon: '💰', label: 'Потратились' },
  save: { icon: '⏳', label: 'Сэкономили' },
  trick: { icon: '🎭', label: 'Схитрили' },
  game: { icon: '🎮', label: 'Сами' },
  fu: { icon: '↩', label: 'Вторая серия' },
};

/**
 * The order of the tallies on screen. Follow-ups are left out, as they are no choice of the
 * player's.
 */
const counted: readonly OptionKind[] = ['pay', 'save', 'trick', 'game'];

/**
 * Counts the whole of sits, whereas the list below stops at ten cards: after 14 paid answers the
 * tally can say 14 over ten cards. The number of times caught appears under tricks alone, and not
 * while it is zero.
 */
function counter(kind: OptionKind, { sits = [], caught = 0 }: Project): Markup {
  const { icon, label } = kinds[kind];
  return html`<div class="tally k-${kind}" data-key="${kind}">
    <span class="ic">${icon}</span> <b class="num">${sits.filter((one) => one.kind === kind).length}</b>
    <small>${translate(label).toLowerCase()}</small>
    ${kind === 'trick' && caught > 0 && html`<small class="badt">${translate('попались: {0}', [caught])}</small>`}
  </div>`;
}

/**
 * Decision and result may be empty strings, when the log line had no such part; their paragraphs
 * are then left out.
 */
function cardMarkup({ key, month, kind, tone, title, decision, result }: SituationCard): Markup {
  const { icon, label } = kinds[kind];
  // The key is the line's place in the log, not in this list, so cutting the list to the newest
  // and reversing it don't affect it.
  return html`<li class="sit k-${kind} ${tone}" data-key="${key}">
    <p class="sithead">
      ${translateMarkup('<span>{0} {1}</span> <span class="muted">мес. {2}</span>', [icon, translate(label), month])}
    </p>
    <b>${title}</b>
    ${decision && html`<p>${translate('Решение: {0}', [toldLine(decision)])}</p>`}
    ${result && html`<p class="told">${toldLine(result)}</p>`}
  </li>`;
}

/** How the player has dealt with the troubles of the site so far. */
export function situationsRecord(project: Project): Markup {
  const cards = situationCards(project);
  // With no cards the explanation is unfolded, and its key differs from the one used once there is
  // something to tell.
  return html`<div class="tallies">${counted.map((kind) => counter(kind, project))}</div>
    <details class="fold" data-key="${cards.length === 0 ? 'calm' : 'told'}" ${cards.length === 0 && html`open`}>
      <summary>
        <span><b>${translate('Ситуации на площадке')}</b> <span class="muted">${translate('и чем они кончились')}</span></span>
      </summary>
      <p class="hint">
        ${translate(
          'Ситуации приходят сами, не чаще раза в {0} месяца. Решение — во всплывающем окне: потратиться, сэкономить, схитрить или разобраться самому через мини-игру. Хитрости экономят, но ГСН, банк или дольщики могут поймать: штраф, срок и репутация. Через 1–3 месяца у решения бывает «вторая серия».',
          [popupGap],
        )}
      </p>
    </details>
    ${
      cards.length > 0
        ? html`<ul class="sits">${cards.map(cardMarkup)}</ul>`
        : html`<div class="empty calm">
            ${translateMarkup(
              '<span class="ic">🌤</span> <b>На площадке спокойно</b> <p>Когда что-то случится, игра остановится и предложит варианты решения. История решений появится здесь.</p>',
            )}
          </div>`
    }`;
}

/** The tab of situations, while somebody can see it. A mini-game is played in its place. */
export function drawSituationsTab(): void {
  // Callers needn't check which tab is open: without a shown panel or a project of the player's
  // own, nothing is drawn.
  const panel = shownPanel('mg');
  const project = ownProject();
  // While a game runs, drawing here would replace its canvas. For the same reason the launcher
  // sets round.mg to null before it calls this at the end of a game; otherwise the finished game
  // would stay in the tab.
  if (panel && project && !session.round.mg) renew(panel, situationsRecord(project));
}
