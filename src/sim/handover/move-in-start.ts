import type { Rng } from '../../base/random.ts';
import { plural, translate } from '../../i18n/translate.ts';
import { writeLog } from '../project/log.ts';
import { restoreActs } from '../project/missing-acts.ts';
import type { Buyer, Flat, OccLog } from '../records/handover.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { buyerMix } from './buyers.ts';
import { decideClaims } from './claims.ts';

/** A house with more defects for each flat than this begins the move-in badly. */
const defectsPerFlat = 0.15;

/** Writes into the move-in diary. Without a tone the entry is neither good nor bad. */
export function logOccupancy(project: Project, kind: string, text: string, tone?: OccLog['tone'], flat?: number): void {
  const entry: OccLog = { m: project.occMonth ?? 0, kind, text };
  if (tone) entry.tone = tone;
  if (flat !== undefined) entry.flat = flat;
  project.occLog ??= [];
  project.occLog.push(entry);
}

/** Opens the finished house to its buyers: who has bought which flat, what is wrong in it, and who will complain. */
export function startOccupancy(project: Project, rng: Rng): void {
  restoreActs(project);
  project.phase = 'occupancy';
  project.occMonth = 0;

  const count = project.totalFloors * CFG.flatsPerFloor * Math.max(1, project.phases.length);
  const defects = (project.punchOpen ?? 0) + project.hiddenDefects;
  const defectsIn = spreadDefects(count, defects, rng);
  const buyers = sellFlats(project, count, rng);
  const flats = buyers.map((buyer, i): Flat => ({ st: 'wait', defects: defectsIn[i] as number, buyer }));
  decideClaims(project, flats, rng);

  project.flats = flats;
  project.lateDefects = defects;
  project.buyerCount = { gold: 0, gold2: 0, normal: 0, picky: 0, shady: 0 };
  for (const buyer of buyers) project.buyerCount[buyer] += 1;

  project.occLog = [];
  project.viewings = [];
  project.occDay = [];
  announce(project, count, defects);
}

/** How many of the defects each flat gets. */
function spreadDefects(flats: number, defects: number, rng: Rng): number[] {
  const counts = new Array<number>(flats).fill(0);
  for (let i = 0; i < defects; i++) {
    const flat = Math.floor(rng() * flats);
    counts[flat] = (counts[flat] as number) + 1;
  }
  return counts;
}

/** The buyer of every flat. A gold client takes one or two of the next flats as well, as far as there are any. */
function sellFlats(project: Project, count: number, rng: Rng): Buyer[] {
  const mix = buyerMix(project);
  const buyers: Buyer[] = [];
  while (buyers.length < count) {
    const draw = rng();
    if (draw < mix.gold) {
      buyers.push('gold');
      for (let more = rng.int(1, 2); more > 0 && buyers.length < count; more--) buyers.push('gold2');
    } else if (draw < mix.gold + mix.shady) buyers.push('shady');
    else buyers.push(draw < mix.gold + mix.shady + mix.picky ? 'picky' : 'normal');
  }
  return buyers;
}

function announce(project: Project, flats: number, defects: number): void {
  writeLog(
    project,
    defects > 0
      ? translate('Заселение: дольщики принимают квартиры, впереди {0}', [
          plural(defects, 'дефект', 'дефекта', 'дефектов'),
        ])
      : translate('Заселение: дольщики ищут, к чему придраться, и не находят'),
  );
  logOccupancy(
    project,
    'start',
    translate('Ключи разложены по конвертам: {0}{1}', [
      plural(flats, 'квартира', 'квартиры', 'квартир'),
      defects > 0
        ? translate(', скрытых дефектов по квартирам: {0}', [defects])
        : translate(', открытых замечаний нет'),
    ]),
    defects > defectsPerFlat * flats ? 'bad' : undefined,
  );
}
