import { clamp } from '../../../base/numbers.ts';
import type { Rng } from '../../../base/random.ts';
import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import { catalogue } from '../../../sim/software/catalogue.ts';
import { fx } from '../../../sim/software/effects.ts';
import { topProduct } from '../../../sim/software/products.ts';
import { frameName, stageOf } from '../../../sim/stages.ts';
import { productOf } from '../../../software/kit/frame.ts';
import { isSystemDown } from '../../../software/screens/documents-figures.ts';
import type { SiteDoc } from '../../../world/records/company.ts';
import { type RoundState, session } from '../../common/session.ts';
import { documentNames } from './document-names.ts';

const isSheet = (name: string): boolean => markers.numberedSheet().test(name);

/** What the present stage puts on paper. A house of several queues, whose label names the queue, always pours concrete. */
function paperNames(project: Project): readonly string[] {
  const { stage } = stageOf(project);
  const known = Object.keys(documentNames).find((name) => translate(name) === stage);
  return (documentNames[known ?? frameName] as readonly string[]).map((name) => translate(name));
}

/** Sheets are told apart by their number; where there are any, the first paper of a month bears one, too. */
function receivePapers(project: Project, round: RoundState, docs: SiteDoc[], rng: Rng): void {
  const names = paperNames(project);
  const hasSheets = isSheet(names[0] ?? '');
  const count = rng.int(2, 4);
  for (let i = 0; i < count; i++) {
    const id = (round.docSeq ?? 0) + 1;
    const name = rng.pick(names);
    const isNumbered = isSheet(name) || (hasSheets && i === 0);
    docs.push({ id, name: isNumbered ? `${name} ${(id % 40) + 1}` : name, st: 'up', m0: project.month, age: 0 });
    round.docSeq = id;
  }
}

/** Chance that a paper moves on within a month: the faster the software approves, the higher. */
function approvalPace(project: Project): number {
  const { approve = 1.5 } = fx(project, 'sod');
  const time = approve * (fx(project, 'ai').approveMult ?? 1);
  return clamp(0.35 + ((1.5 - time) / 0.85) * 0.55, 0.35, 0.95);
}

/** The top vendor's system shows a designer what is missing before anybody else has to say so. */
const remarkChance = ({ plan }: Project): number => (plan.tools.sod === topProduct ? 0.12 : 0.3);

function nextState(project: Project, st: SiteDoc['st'], pace: number, rng: Rng): SiteDoc['st'] {
  if (st === 'up') return rng() < pace + 0.1 ? 'review' : st;
  if (rng() >= pace) return st;
  if (st === 'rem') return 'review';
  return rng() < remarkChance(project) ? 'rem' : 'ok';
}

const lossInTheMail = 0.06;

const isOnTheWay = ({ st }: SiteDoc): boolean => st !== 'ok' && st !== 'lost';

const mostPapers = 140;
const keptPapers = 60;

/** A month of papers: new ones come in, the others go on towards their approval. */
export function stepDocumentFlow(project: Project, round = session.round): void {
  const { docs, docR: rng } = round;
  if (!docs || !rng || project.done) return;
  receivePapers(project, round, docs, rng);

  const isDown = isSystemDown(project, productOf({ p: project, TOOLS: catalogue }, 'sod'));
  const isMail = project.plan.tools.sod === 'excel';
  const pace = approvalPace(project);
  for (const doc of docs.filter(isOnTheWay)) {
    doc.age += 1;
    if (isMail && rng() < lossInTheMail) doc.st = 'lost';
    else if (!isDown) doc.st = nextState(project, doc.st, pace, rng);
    if (doc.st === 'ok') doc.approvedAge = doc.age;
  }
  if (docs.length <= mostPapers) return;
  const { docSeq = 0 } = round;
  round.docs = docs.filter((doc) => isOnTheWay(doc) || doc.id > docSeq - keptPapers);
}
