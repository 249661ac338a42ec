import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { PopupKind } from '../../../render/city/kit/scene.ts';
import type { LogLine } from '../../../sim/records/project.ts';
import { cityMapController } from '../../common/city-map.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import type { Cue } from '../../common/sound-cues.ts';
import { labelRuleOf } from '../site-data/label-rules.ts';
import type { SiteMonth } from './month.ts';

/** Something to read over the plot or something to hear, so many milliseconds after the month has passed. */
type Sign = { delay: number } & ({ text: string; kind: PopupKind; isSmall?: boolean } | { cue: Cue });

const label = (text: string, kind: PopupKind, delay: number): Sign => ({ text, kind, delay });
const sound = (cue: Cue, delay: number): Sign => ({ cue, delay });

/** The same label so many times, one after the other. */
const row = (count: number, text: string, kind: PopupKind, delay: number, step: number): Sign[] =>
  Array.from({ length: Math.max(0, count) }, (_, i) => label(text, kind, delay + i * step));

const storeyTime = 400;

const storeySigns = ({ storeys, isMine }: SiteMonth): Sign[] =>
  storeys.flatMap(({ number, isActLost }, i) => {
    const delay = i * storeyTime;
    const storey = label(translate('{0} этаж', [number]), 'work', delay);
    if (!isMine) return [storey];
    const act = isActLost
      ? label(translate('акт потерян'), 'lost', delay + 500)
      : label(translate('акт подписан'), 'doc', delay + 500);
    return [storey, sound('floor', delay), { ...act, isSmall: true }];
  });

const mostSecrets = 4;

const defectSigns = ({ fixed, disputed, hiddenNew }: SiteMonth): Sign[] => [
  ...row(fixed, translate('дефект устранён'), 'good', 300, 350),
  ...(fixed > 0 ? [sound('good', 300)] : []),
  ...row(disputed, translate('спор с ГП'), 'warn', 500, 350),
  ...row(Math.min(hiddenNew, mostSecrets), '?', 'sink', 200, 300),
];

const mostInReport = 5;

/** A month of the punch list: the player sees each remark, the neighbours only how many there are. */
function reportSigns([found = 0, fixed = 0]: number[], isMine: boolean): Sign[] {
  if (!isMine) return found > 0 ? [label(translate('замечания: {0}', [found]), 'bad', 300)] : [];
  return [
    ...row(Math.min(found, mostInReport), translate('замечание'), 'bad', 150, 260),
    ...row(Math.min(fixed, mostInReport), translate('устранено'), 'good', 900, 260),
    ...(found > 0 ? [sound('alert', 150)] : []),
    ...(fixed > 0 ? [sound('good', 900)] : []),
  ];
}

const soundOf = (kind: PopupKind): Cue | undefined => {
  if (kind === 'bad') return 'alert';
  return kind === 'good' || kind === 'info' ? 'good' : undefined;
};

/** What a line of the log says over its plot. Events come somewhere in the first half of the month. */
function lineSigns({ text }: LogLine, isMine: boolean, monthMs: number): Sign[] {
  const find = (marker: 'punchListMonth' | 'moveIn' | 'queueInService' | 'lawsuit' | 'newStage') =>
    markers[marker]().exec(text);
  const report = find('punchListMonth');
  if (report) return reportSigns(report.slice(1).map(Number), isMine);
  if (find('moveIn')) return [label(translate('заселение'), 'info', 200)];
  const queue = find('queueInService');
  if (queue) {
    const released = translate('очередь {0} введена · {1} млн Ŧ', queue.slice(1));
    return [label(released, 'good', 100), sound('money', 0)];
  }
  if (find('lawsuit')) return [label(translate('иск дольщиков'), 'bad', 400), sound('alert', 0)];
  const stage = find('newStage');
  if (stage) return [label(stage[1] ?? '', 'info', 100)];

  const rule = labelRuleOf(text);
  if (!rule) return [];
  const delay = 200 + Math.random() * monthMs * 0.5;
  const cue = soundOf(rule.kind);
  return [label(translate(rule.label), rule.kind, delay), ...(cue ? [sound(cue, delay)] : [])];
}

/** All that a month shows and lets hear of one site. Of the neighbours' there is nothing to hear. */
export function monthSigns(month: SiteMonth, monthMs: number): Sign[] {
  const { isMine, lines } = month;
  // The report of the punch list names its defects itself.
  const hasReport = lines.some(({ text }) => markers.punchListMonth().test(text));
  const signs = [
    ...storeySigns(month),
    ...(isMine && !hasReport ? defectSigns(month) : []),
    ...lines.flatMap((line) => lineSigns(line, isMine, monthMs)),
  ];
  return isMine ? signs : signs.flatMap((sign) => ('cue' in sign ? [] : [{ ...sign, isSmall: true }]));
}

/** A sound that comes later, unless the player has gone elsewhere by then. */
export function playCueLater(cue: Cue, delay: number): void {
  const { round } = session;
  if (delay <= 0) playCue(cue);
  else setTimeout(() => session.round === round && playCue(cue), delay);
}

/** Tells over the plots what the month has brought. `monthMs` is how long a month lasts now. */
export function emitMonthLabels(months: readonly SiteMonth[], monthMs: number): void {
  for (const month of months) {
    const { plot } = month.project;
    for (const sign of monthSigns(month, monthMs)) {
      if ('cue' in sign) playCueLater(sign.cue, sign.delay);
      else if (plot) cityMapController?.emit(plot.id, sign.text, sign.kind, sign.delay, sign.isSmall);
    }
  }
}
