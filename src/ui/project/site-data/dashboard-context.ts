/*
 * Gathers what the software screens read about one house into a single context object. Stage
 * shares, storeys, schedule and deadline are worked out anew on each call, while the project and
 * the round go in as the live objects. Product features and versions are added only in a career.
 */
import { dateLabel, decimalComma, formatInt } from '../../../i18n/formats.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import { catalogue } from '../../../sim/software/catalogue.ts';
import { fx } from '../../../sim/software/effects.ts';
import { softwareSlots } from '../../../sim/software/products.ts';
import { stageOf } from '../../../sim/stages.ts';
import type { ScreenContext } from '../../../software/kit/context.ts';
import { marketRecord, productFeatures } from '../../../world/software-market/catalogue.ts';
import { session } from '../../common/session.ts';
import { builtStoreys, finishedStoreys, scheduleStages } from './stage-facts.ts';

/** Shown for a house without a list of queues. */
const usualSections = 2;

/** What the plan's products have learnt so far, and in which version. Nothing outside a career, which has no market. */
function productContext(
  { plan }: Pick<Project, 'plan'>,
  { world } = session.round,
): Pick<ScreenContext, 'feat' | 'ver'> {
  // An empty object leaves both keys out of the context, so a reader has to cope with their
  // absence.
  if (!world || !plan.tools) return {};
  const feat: ScreenContext['feat'] = {};
  const ver: ScreenContext['ver'] = {};
  for (const slot of softwareSlots) {
    const key = plan.tools[slot];
    if (!key) continue;
    feat[slot] = productFeatures(world, slot, key);
    // Features are stored before this lookup, so a product without a market record still has them
    // but gets no version.
    const record = marketRecord(world, slot, key);
    if (record) ver[slot] = { ver: record.ver, hist: record.hist };
  }
  return { feat, ver };
}

/** All that the screens of the bought software know about a house. */
export function dashboardContext(project: Project, round = session.round): ScreenContext {
  const { pit, found, frame, walls, facade, land, stage = '' } = stageOf(project);
  // A career counts months across houses, a single round only those of this project.
  const now = round.world?.month ?? project.month;
  // `sections` falls back to the usual number for an empty list of queues as well as for a missing
  // one, since a length of 0 is falsy.
  return {
    p: project,
    G: round,
    TOOLS: catalogue,
    fx,
    ...productContext(project, round),
    now,
    qc: { hist: round.qcHist ?? [] },
    id: { missing: project.idMissing ?? 0, floors: finishedStoreys(project) },
    bim: {
      pit,
      found,
      frame,
      walls,
      facade,
      land,
      stage,
      done: project.done,
      floors: project.totalFloors,
      sections: project.phases?.length || usualSections,
    },
    helpers: {
      dec: decimalComma,
      fmt: formatInt,
      // Turns a month of the project into one of the current calendar: with `now` 30 and the
      // project in month 5, its month 8 becomes 33. Outside a career the two clocks agree and the
      // month stays as it is.
      dateStr: (month) => dateLabel(now - project.month + month),
    },
    ksp: { stages: scheduleStages(project), deadline: deadline(project) },
    phone: { floors: builtStoreys(project), flatsPerFloor: CFG.flatsPerFloor },
  };
}
