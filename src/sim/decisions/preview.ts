import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { realDelay } from '../project/ledger.ts';
import type { AdviceMap, AdvisorCard, Card, Decision, TrickTerms } from '../records/decision.ts';
import type { Dept, Project } from '../records/project.ts';
import { decisionCards, gateCard } from './cards.ts';
import { applyOption, followupOf } from './engine.ts';
import { isPlainSituation, situationSeverity } from './kinds.ts';
import { leastShown } from './real-cost.ts';
import { bestOf, companyStaff, popupGap, type StaffLike, titleAndName } from './staff.ts';
import { defaultInspector, starsLost } from './trick-outcome.ts';

/** What an option changes in a project. */
interface Deltas {
  money: number;
  months: number;
  defects: number;
  rate: number;
  /** Months of missing acts. */
  id: number;
}

interface OptionPreview extends Deltas {
  rep: number;
  /** The terms of a trick, which a preview notes and does not play. */
  peek?: TrickTerms;
  res?: string;
}

type Consequences = NonNullable<NonNullable<AdvisorCard['cons']>[number]>;

/** A draw at which no chance event fires, and one at which all of them do. */
const [quiet, eventful] = [0.999, 0.001];
const mostTips = 3;
/** From this level on, an adviser is sure. */
const sureLevel = 3;

const fixedRng = (draw: number): Rng =>
  Object.assign(() => draw, {
    int: (a: number, b: number) => (draw > 0.5 ? b : a),
    pick: <T>(list: readonly T[]) => list[0] as T,
    poisson: () => 0,
  });

/** Tries an option on a copy of the project, in a world where every draw is the same. */
export function previewOption(project: Project, decision: Decision, option: number, draw: number): OptionPreview {
  const copy: Project = {
    ...project,
    costs: { ...project.costs },
    delays: { ...project.delays },
    stats: project.stats && { ...project.stats },
    sitSeen: { ...project.sitSeen },
    fuQ: [],
    pending: null,
    _auto: null,
    log: [],
    _peek: [],
  };
  const res = applyOption(copy, fixedRng(draw), decision, option);
  const change = (key: 'spent' | 'delay' | 'hiddenDefects' | 'ratingAdj' | 'repAdj' | 'idMissing') =>
    (copy[key] ?? 0) - (project[key] ?? 0);
  return {
    money: change('spent'),
    months: change('delay'),
    defects: change('hiddenDefects'),
    rate: change('ratingAdj'),
    rep: change('repAdj'),
    id: change('idMissing'),
    peek: copy._peek?.[0],
    res,
  };
}

/** The changes in one line. Money that is spent has a minus, months that are lost have a plus. */
export function describeDeltas({ money, months, defects, rate, id }: Deltas): string {
  const size = (change: number) => oneDecimal(Math.abs(change));
  const parts: string[] = [];
  if (Math.abs(money) >= leastShown) parts.push(translate(money > 0 ? '−{0} млн Ŧ' : '+{0} млн Ŧ', [size(money)]));
  if (Math.abs(months) >= leastShown) parts.push(translate(months > 0 ? '+{0} мес.' : '−{0} мес.', [size(months)]));
  if (defects) parts.push(translate(defects > 0 ? 'брак +{0}' : 'брак −{0}', [Math.abs(defects)]));
  if (Math.abs(rate) >= leastShown)
    parts.push(translate(rate > 0 ? 'оценка жильцов +{0}' : 'оценка жильцов −{0}', [size(rate)]));
  if (id) parts.push(translate(id > 0 ? 'акт потерян' : 'акт восстановлен'));
  return parts.join(' · ') || translate('без прямых затрат');
}

function trickConsequences(project: Project, terms: TrickTerms, severity: number): Pick<Consequences, 'main' | 'risk'> {
  const { gain = 0, delay0 = 0, defects = 0, rating = 0, rep = 0 } = terms;
  const delay = realDelay(project, terms.delay ?? 0, 'sanctions') * severity;
  const stars = starsLost(rep);
  const main = describeDeltas({ money: -gain * severity, months: -delay0 * severity, defects, rate: -rating, id: 0 });
  const caught = translate('риск попасться {0}%: {1}, штраф {2} млн Ŧ{3}, репутация −{4}', [
    roundHalfUp(terms.caught * 100),
    translate(terms.who ?? defaultInspector),
    oneDecimal(terms.fine * severity),
    delay >= leastShown ? translate(', +{0} мес.', [oneDecimal(delay)]) : '',
    rep,
  ]);
  const rated = stars >= leastShown ? translate(', оценка жильцов −{0}', [oneDecimal(stars)]) : '';
  return { main, risk: caught + rated };
}

function consequencesOf(project: Project, decision: Decision, option: number): Consequences {
  if (decision.kinds?.[option] === 'game') {
    return { main: translate('мини-игра: результат зависит от вас'), risk: '', fu: '' };
  }
  const fu = translate(followupOf(decision.id, option)?.hint ?? '');
  const outlook = decision.outlook?.(project)[option];
  if (outlook) return { main: outlook, risk: '', fu };

  const calm = previewOption(project, decision, option, quiet);
  const stormy = previewOption(project, decision, option, eventful);
  if (calm.peek) {
    return { ...trickConsequences(project, calm.peek, isPlainSituation(decision) ? situationSeverity : 1), fu };
  }
  const [main, otherwise] = [describeDeltas(calm), describeDeltas(stormy)];
  const odds = decision.odds?.[option];
  const risks = [
    otherwise !== main && translate('может выйти иначе: {0}', [otherwise]),
    odds && `🎲 ${translate(odds)}`,
  ].filter(Boolean);
  return { main, risk: risks.join(' · '), fu };
}

// One report is enough: the dialog opens again and again.
let isFailureReported = false;

/** What each option costs and risks; null where the preview failed. */
export function optionConsequences(project: Project, decision: Decision): (Consequences | null)[] {
  return (decision.options ?? []).map((_, option) => {
    try {
      return consequencesOf(project, decision, option);
    } catch (error) {
      if (!isFailureReported) console.warn(translate('situations: предпросмотр не удался'), error);
      isFailureReported = true;
      return null;
    }
  });
}

function tipsFrom(advice: AdviceMap, people: readonly StaffLike[]): AdvisorCard['tips'] {
  const tips: AdvisorCard['tips'] = [];
  for (const [dept, [o, text]] of Object.entries(advice) as [Dept, [number, string]][]) {
    const person = bestOf(people, dept);
    if (!person) continue;
    tips.push({ dept, who: titleAndName(person), o, text: translate(text), sure: (person.lvl ?? 2) >= sureLevel });
  }
  return tips.slice(0, mostTips);
}

const cardOf = (decision: Decision): Card | undefined =>
  decision.gate === undefined ? ownRow(decisionCards, decision.src ?? decision.id) : gateCard;

/** Everything that the dialog shows around a question. */
export function advisorCard(project: Project, decision: Decision): AdvisorCard {
  const card = cardOf(decision);
  const staff = companyStaff();
  // Without a staff the project's own people advise, as departments without names.
  const people = staff?.length ? staff : project.team.map(({ dept }) => ({ dept }));
  // What was advised at the time says nothing about the options of an order.
  const adv = decision.followup ? undefined : card?.adv;
  const advice = typeof adv === 'function' ? adv(project) : adv;
  const words = decision.followup
    ? {
        who: 'Инспектор на проходной',
        scene: 'Хитрость не забылась: надзор пришёл с проверкой по старому решению.',
        stake: 'Штраф, сроки и репутация.',
      }
    : card;
  return {
    who: translate(words?.who ?? ''),
    scene: translate(words?.scene ?? ''),
    stake: translate(words?.stake ?? ''),
    tips: tipsFrom(advice ?? {}, people),
    noStaff: staff?.length === 0,
    cons: optionConsequences(project, decision),
    gap: popupGap,
  };
}
