import { html } from '../../base/markup.ts';
import { write } from '../../base/write.ts';
import { dateLabel } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import type { World } from '../../world/records/world.ts';
import { careerMonths } from '../../world/tables/economy.ts';
import { area } from './areas.ts';
import { type Act, session } from './session.ts';

const actNames = ['Аукцион', 'Подготовка', 'Стройка', 'Итог'] as const;

/** The house that is under way when the career runs out is still finished. Its years need an explanation. */
const roundDate = ({ month }: World): string =>
  month < careerMonths ? dateLabel(month) : `${dateLabel(month)} · ${translate('последний дом')}`;

/** Says which act the round is in, and shows it in the header. */
export function setAct(act: Act): void {
  const { round } = session;
  round.act = act;
  const state = (i: number) => (i === act ? ' on' : i < act && ' done');
  write(
    area('acts'),
    html`${round.world && html`<span class="date">${roundDate(round.world)}</span>`}${actNames.map(
      (name, i) => html`<span class="act${state(i)}">${i + 1}. ${translate(name)}</span>`,
    )}`,
  );
}
