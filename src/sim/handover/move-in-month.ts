import { roundHalfUp } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { plural, translate } from '../../i18n/translate.ts';
import { payInterest, payStaff } from '../project/ledger.ts';
import { writeLog } from '../project/log.ts';
import type { Flat } from '../records/handover.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { hasSupervision } from '../software/effects.ts';
import { isClaimed } from './claims.ts';
import { handoverIncidents, type NumberedFlat } from './incidents.ts';
import { logOccupancy } from './move-in-start.ts';
import { finalValuation } from './valuation.ts';

/** Chance that the paper with a buyer's remarks gets lost, and comes back as a claim. */
const lostActChance = 0.2;
/** From this share of flats with remarks on, the keys were handed over badly. */
const badShare = 0.25;

/** One month of keys, remarks and claims. The last one ends with the reckoning. */
export function occupancyMonth(project: Project, rng: Rng): void {
  project.month += 1;
  project.occMonth = (project.occMonth ?? 0) + 1;
  payStaff(project);
  payInterest(project);

  const flats = project.flats ?? [];
  const handed = handKeysOver(flats, project.occMonth);
  const remarks = handed.filter(({ flat }) => flat.defects > 0).length;
  const lost = project.plan.tools.handover === 'paper' ? loseActs(handed, rng) : 0;
  const claims = flats.filter(isClaimed).length;
  reportKeys(project, handed, remarks);
  reportFloods(project, handed);
  reportLostActs(project, lost);
  reportHelplessness(project, claims);
  handoverIncidents(project, rng, handed);

  const viewings = roundHalfUp(
    handed.length > 0 ? handed.length * (1.3 + rng() * 0.4) : flats.length * (0.1 + rng() * 0.1),
  );
  project.viewings ??= [];
  project.viewings.push(viewings);
  project.occDay ??= [];
  project.occDay.push({
    m: project.occMonth,
    month: project.month,
    keys: handed.length,
    viewings,
    remarks,
    lost,
    claims,
    ok: flats.filter(({ st }) => st === 'ok').length,
    total: flats.length,
  });
  if (project.occMonth >= CFG.occupancyMonths) finalValuation(project);
}

/** Opens this month's share of the doors, from the first flat on; all are open before the last month. */
function handKeysOver(flats: readonly Flat[], month: number): NumberedFlat[] {
  const due = month / Math.max(1, CFG.occupancyMonths - 1);
  const handed: NumberedFlat[] = [];
  flats.forEach((flat, index) => {
    if (flat.st !== 'wait' || flat.outcome || index / flats.length >= due) return;
    // Whoever meant to complain finds nothing to complain about.
    flat.st = flat.defects > 0 ? (flat.claim ?? 'remarks') : 'ok';
    handed.push({ flat, index });
  });
  return handed;
}

/** How many buyers have to write down their remarks again. One draw for each that had any. */
function loseActs(handed: readonly NumberedFlat[], rng: Rng): number {
  let lost = 0;
  for (const { flat } of handed) {
    if (flat.st !== 'remarks' || rng() >= lostActChance) continue;
    flat.st = 'claim';
    flat.claim = 'claim';
    lost += 1;
  }
  return lost;
}

function reportKeys(project: Project, handed: readonly NumberedFlat[], remarks: number): void {
  if (handed.length === 0) return;
  const quality = remarks > 0 ? translate(', с замечаниями: {0}', [remarks]) : translate(', и ни одного замечания');
  const text = translate('Ключи нашли хозяев: {0}{1}', [
    plural(handed.length, 'квартира', 'квартиры', 'квартир'),
    quality,
  ]);
  const fairTone = remarks > 0 ? 'info' : 'good';
  logOccupancy(project, 'keys', text, remarks > badShare * handed.length ? 'bad' : fairTone);
}

/** The damage was paid for when the flats were sold; the news of it comes with the owners. */
function reportFloods(project: Project, handed: readonly NumberedFlat[]): void {
  const floods = handed.filter(({ flat }) => flat.flood);
  if (floods.length === 0) return;
  // Counted from the flats: nobody hears of a flood before its owner has the keys.
  project.flood = (project.flats ?? []).filter(({ flood, st }) => flood && st !== 'wait').length;
  const times = plural(floods.length, 'раз', 'раза', 'раз');
  writeLog(project, translate('Собственник затопил соседей на ремонте: {0}. Претензии летят застройщику', [times]));
  for (const { index } of floods) {
    const flood = translate(
      'Сомнительный собственник кв. {0} затопил соседей снизу на ремонте: аварийку и ремонт оплатил застройщик (−{1} млн Ŧ)',
      [index + 1, oneDecimal(CFG.floodCost)],
    );
    logOccupancy(project, 'flood', flood, 'bad', index);
  }
}

function reportLostActs(project: Project, lost: number): void {
  if (lost === 0) return;
  const text = translate('Претензии по памяти: папка с актами осмотра пропала, {0} всё заново', [
    plural(lost, 'дольщик написал', 'дольщика написали', 'дольщиков написали'),
  ]);
  logOccupancy(project, 'lost', text, 'bad');
}

/** Said once in a project. */
function reportHelplessness(project: Project, claims: number): void {
  if (claims === 0 || hasSupervision(project)) return;
  if (project.occLog?.some(({ kind }) => kind === 'noqc')) return;
  const text = 'Без системы стройконтроля оспорить претензии нечем: нет ни фото, ни актов';
  logOccupancy(project, 'noqc', translate(text), 'bad');
}
