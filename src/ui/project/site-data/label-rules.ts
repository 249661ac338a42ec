import { type Marker, markers } from '../../../i18n/markers.ts';
import type { PopupKind } from '../../../render/city/kit/scene.ts';

interface LabelRule {
  marker: Marker;
  /** Source text. */
  label: string;
  kind: PopupKind;
}

/** What rises over a plot when a line like this enters its log. The first one that fits holds. */
export const siteLabelRules: readonly LabelRule[] = [
  { marker: 'goodFollowUp', label: 'решение окупилось', kind: 'good' },
  { marker: 'followUp', label: 'решение аукнулось', kind: 'bad' },
  { marker: 'clashSurfaced', label: 'переделка', kind: 'bad' },
  { marker: 'clashCaught', label: 'коллизия поймана · Lumora СОД', kind: 'info' },
  { marker: 'stateInspection', label: 'проверка ГСН', kind: 'warn' },
  { marker: 'keyRate', label: 'ставка ↑', kind: 'warn' },
  { marker: 'concrete', label: 'бетон не приехал', kind: 'warn' },
  { marker: 'extraPay', label: 'ГП просит доплату', kind: 'warn' },
  { marker: 'frost', label: 'мороз', kind: 'warn' },
  { marker: 'storm', label: 'шторм', kind: 'warn' },
  { marker: 'steelPrice', label: 'арматура ↑', kind: 'warn' },
  { marker: 'itSpecialist', label: 'СОД лежит', kind: 'bad' },
  { marker: 'designError', label: 'ошибка проекта', kind: 'bad' },
  { marker: 'speedUp', label: 'ГП готов быстрее', kind: 'work' },
  { marker: 'contractorDisputes', label: 'спор с ГП', kind: 'warn' },
  { marker: 'contractorRevealed', label: 'характер ГП раскрыт', kind: 'good' },
  { marker: 'badSubcontractor', label: 'халтура на стройке', kind: 'bad' },
  { marker: 'crewsMoved', label: 'бригады ушли', kind: 'bad' },
  { marker: 'leftTheSite', label: 'электрик ушёл', kind: 'bad' },
];

/** What happened stands before the answer: whoever turns up in the result of one is no event of his own. */
export function labelRuleOf(line: string): LabelRule | undefined {
  const [event = ''] = line.split(' → ');
  return siteLabelRules.find(({ marker }) => markers[marker]().test(event));
}
