import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, toHundredths } from '../../../base/numbers.ts';
import { formatInt, millions, oneDecimal } from '../../../i18n/formats.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import { renewPart } from '../../common/areas.ts';
import { session } from '../../common/session.ts';
import { profitLabel, toneOf } from '../../common/widgets/profit-text.ts';
import { ownProject } from '../site-data/own-project.ts';
import type { ProjectForecast } from './forecast.ts';

/** A figure never parts from its unit, however narrow the cell. */
const cell = (content: Markup, color?: string, title?: string): Markup =>
  html`<div class="mcell" ${color && html`style="--c: ${color}"`} ${title && html`title="${title}"`}>${content}</div>`;

function loanTerms({ debt, rate }: Project): string {
  const percent = oneDecimal(rate * 100);
  if (debt <= 0) return translate('не нужен, ставка {0}%', [percent]);
  return translate('{0}%, {1} млн Ŧ/мес', [percent, oneDecimal((debt * rate) / 12)]);
}

/** What has been counted into the profit, so that nobody is surprised at the end. */
function forecastParts({ value, penalty, handover, hiddenRisk }: ProjectForecast): string {
  const parts: [text: string, amount: number][] = [
    [', штраф за срыв ≈{0}', penalty],
    [', передача ≈{0}', handover],
    [', на дефекты ≈{0}', hiddenRisk],
  ];
  const reserves = parts.filter(([, amount]) => roundHalfUp(amount) > 0);
  return (
    translate('дом {0}', [millions(value)]) +
    reserves.map(([text, amount]) => translate(text, [millions(amount)])).join('')
  );
}

function profitCell({ done }: Project, figures: ProjectForecast): Markup {
  const tone = toneOf(figures.forecast);
  const explained = translate(
    'Дом: за сколько продадут квартиры. Передача: проценты банку, пока выдают ключи. Дефекты: переделки и брак, которого пока никто не видел. В прогнозе всё это уже учтено.',
  );
  return cell(
    html`<span class="label">${done ? translate('Прибыль') : translate('Прогноз прибыли')}</span
      ><b class="${tone}">${profitLabel(figures.forecast)}</b
      ><small>${done ? translate('дом сдан, это итог') : forecastParts(figures)}</small>`,
    tone === 'goodt' ? 'var(--good)' : 'var(--bad)',
    done ? undefined : explained,
  );
}

/** Own money, loan, what is spent, what will be left. */
export function moneyCells(project: Project, figures: ProjectForecast, lastDelta = 0): Markup {
  const { cash, ownFunds, debt, spent } = project;
  const since = lastDelta > 0 ? translate('+{0} за месяц', [formatInt(lastDelta)]) : translate('всего с начала');
  return html`${cell(
    translateMarkup('<span class="label">Свои деньги</span><b>{0}</b><small>осталось из {1} млн Ŧ</small>', [
      millions(cash),
      formatInt(ownFunds),
    ]),
    'var(--accent)',
  )}${cell(
    translateMarkup('<span class="label">Кредит</span><b>{0}</b><small>{1}</small>', [
      millions(debt),
      loanTerms(project),
    ]),
    'var(--warn)',
  )}${cell(
    translateMarkup('<span class="label">Потрачено</span><b>{0}</b><small>{1}</small>', [millions(spent), since]),
  )}${profitCell(project, figures)}`;
}

/** Room to the right of whatever reaches furthest. */
const margin = 1.03;

/** All money of the house on one scale: spent, still to be spent, and what the house will be worth. */
export function spendBar({ spent, debt }: Project, figures: ProjectForecast): Markup {
  const { restBuild, restInterest, penalty, handover, hiddenRisk, value } = figures;
  const rest = restBuild + restInterest + penalty + handover + hiddenRisk;
  const scale = Math.max(spent + rest, value, 1) * margin;
  const width = (amount: number) => `${toHundredths((Math.max(0, amount) / scale) * 100)}%`;
  // What is still owed. Escrow that a finished queue has released counts as the company's own.
  const borrowed = Math.min(debt, spent);
  return html`<div class="mbar">${translateMarkup(
    '<span style="width:{0};background:var(--accent)" title="Свои потрачено"></span> <span style="width:{1};background:var(--warn)" title="Из кредита"></span> <span class="rest" style="width:{2}" title="Ещё потратить"></span>',
    [width(spent - borrowed), width(borrowed), width(rest)],
  )}<i style="left: ${width(value)}" title="${translate('Дом будет стоить {0} млн Ŧ', [formatInt(value)])}"></i></div>
    <div class="mlegend label">${translateMarkup(
      '<span>потрачено</span><span>ещё потратить {0}</span><span>цена дома {1}</span>',
      [millions(rest), millions(value)],
    )}</div>`;
}

/** The money of the player's house, on the construction screen. */
export function drawMoneyPanel(forecast: ProjectForecast): void {
  const project = ownProject();
  if (!project) return;
  renewPart('money', moneyCells(project, forecast, session.round.lastDelta));
  renewPart('mbar', spendBar(project, forecast));
}
