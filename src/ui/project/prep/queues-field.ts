/*
 * Draws the field that sets how many buildings the house gets and in what order they go up. The
 * count, the order and the money all come from the estimate handed to queueBlock, while the limit
 * on the count is read from the session. Nothing is wired here: the buttons carry data-ph or
 * data-mv, the press handler of the preparation screen passes these to planChange, and an accepted
 * change redraws the whole step with a new estimate.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, sum } from '../../../base/numbers.ts';
import { decimalComma, millions, oneDecimal } from '../../../i18n/formats.ts';
import { joinSentences, sentenceGap } from '../../../i18n/joining.ts';
import { plural, translate, translateMarkup } from '../../../i18n/translate.ts';
import { mostQueues } from '../../../sim/project/queues.ts';
import type { Queue } from '../../../sim/records/project.ts';
import {
  deadlinePerQueue,
  escrowShare,
  plotSides,
  queueOverlap,
  queueRateAdd,
  queueValueLoss,
} from '../../../sim/rules.ts';
import { session } from '../../common/session.ts';
import { currentDeadline, type Estimate } from './estimate.ts';

/**
 * The limit for a round without a world, where there is no office to ask. With a world but no
 * terms yet, queueLimit falls back to 1 instead.
 */
const singleRoundQueues = 3;

/** How many queues may be built at once: the company's office decides. */
export const queueLimit = ({ world, mods } = session.round): number =>
  world ? (mods?.maxPhases ?? 1) : singleRoundQueues;

function queueButton(count: number, chosen: number): Markup {
  // A count above the limit stays visible but disabled, with the reason as its title, so the
  // player sees what a larger office would bring.
  const isLocked = count > queueLimit();
  const reason = session.round.world
    ? translate('Столько корпусов сразу потянет офис побольше')
    : translate('В одном раунде столько не построить');
  return html`<button type="button" data-ph="${count}" aria-pressed="${String(count === chosen)}"
    ${isLocked && html`disabled title="${reason}"`}>${isLocked ? translate('{0} 🔒', [count]) : count}</button>`;
}

/** What the builders make of a side of the plot. */
function pace(work: number): string {
  // The multiplier of the building time: exactly 1 is the usual pace, 1.1 reads as slower and 0.9
  // as faster.
  if (work === 1) return translate('как обычно');
  return work > 1 ? translate('медленнее') : translate('быстрее');
}

/** One queue, in the order of building, with the money that the bank lets go when it is ready. */
function queueRow(k: number, { PP, value }: Estimate): Markup {
  // Two lookups in a row: order gives the slot built at each place, spots gives the side on which
  // that slot lies. With order [2, 0, 1], the first entry of sides belongs to spots[2].
  const sides = PP.order.map((slot) => plotSides[PP.spots[slot] as Queue['spot']]);
  const { name, mult, work } = sides[k] as (typeof sides)[number];
  const isLast = k === PP.N - 1;
  // The value is split by the price multipliers of all sides, then cut to the share held in
  // escrow. With a value of 900 and multipliers 1.1, 1 and 0.9, the first queue stands for 900 ×
  // 1.1 / 3 = 330, of which escrowShare is released.
  const released = ((value * mult) / sum(sides.map((side) => side.mult))) * escrowShare;
  // The place and the direction travel together: "1:-1" moves the second queue one place forward.
  // The first row can't go earlier and the last can't go later.
  const move = (label: string, delta: number, isOff: boolean) =>
    html`<button type="button" class="ghost" data-mv="${k}:${delta}" ${isOff && html`disabled`}>${label}</button>`;
  // Keyed by slot and not by place, so the key travels with the queue when the order changes.
  return html`<li class="queue" data-key="${PP.order[k]}">
    <span>${translateMarkup('<b>{0}. {1}</b> цена ×{2}, стройка {3} (×{4}).', [
      k + 1,
      translate(name),
      decimalComma(mult),
      pace(work),
      decimalComma(work),
    ])}${sentenceGap()}${
      isLast
        ? translate('С ней сдаётся весь дом.')
        : translate('После ввода банк раскроет эскроу: {0}.', [millions(released)])
    }</span>
    <span class="moves">${move(translate('Раньше'), -1, k === 0)}${move(translate('Позже'), 1, isLast)}</span>
  </li>`;
}

/** In how many queues the house is built, and in which order. */
export function queueBlock(estimate: Estimate): Markup {
  const { N } = estimate.PP;
  const numbers = Array.from({ length: mostQueues }, (_, i) => i + 1);
  const rows = Array.from({ length: N }, (_, k) => queueRow(k, estimate));
  return html`<div class="field">
    <div class="field-head">${translateMarkup('<span>Стройка</span><b>{0}, срок {1} мес.</b>', [
      plural(N, 'корпус', 'корпуса', 'корпусов'),
      currentDeadline(),
    ])}</div>
    <div class="seg" role="group" aria-label="${translate('Сколько корпусов строить')}"
      >${numbers.map((count) => queueButton(count, N))}</div>
    ${
      N > 1
        ? html`<ol class="phases">${rows}</ol>
            <p class="hint">${joinSentences(
              translate('От порядка зависит, когда придут деньги и когда дом будет готов: сравните прогнозы прибыли.'),
              translate('Следующая очередь начинается, когда предыдущая готова на {0}%.', [
                roundHalfUp(queueOverlap * 100),
              ]),
            )}</p>`
        : html`<p class="hint">${
            queueLimit() > 1
              ? translate(
                  'Каждый новый корпус даёт столько же квартир, сколько первый, и добавляет к сроку {0} мес. Сданные корпуса раньше гасят кредит, но ставка по нему выше на {1} п.п., а квартиры дешевле на {2}%.',
                  [deadlinePerQueue, oneDecimal(queueRateAdd * 100), roundHalfUp(queueValueLoss * 100)],
                )
              : translate('Вторая очередь откроется с офисом 2 уровня.')
          }</p>`
    }
  </div>`;
}
