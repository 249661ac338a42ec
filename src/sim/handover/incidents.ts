import { type Rng, weightedPick } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { rateHit, spend } from '../project/ledger.ts';
import type { Flat } from '../records/handover.ts';
import type { Project } from '../records/project.ts';
import { fx } from '../software/effects.ts';
import { logOccupancy } from './move-in-start.ts';

export interface NumberedFlat {
  flat: Flat;
  /** Place in the list; the number on the door is one more. */
  index: number;
}

/** The month in which the incidents happen. */
interface MoveIn {
  project: Project;
  rng: Rng;
  /** Flats whose keys were handed over this month. */
  handed: readonly NumberedFlat[];
  isPaper: boolean;
  /** What the handover product leaves of the cost of a late defect. */
  lateFix: number;
  /** The flat whose owner would bring an expert. */
  inspected?: NumberedFlat;
}

interface Outcome {
  tone: 'good' | 'bad';
  /** In the language of the game. */
  text: string;
  /** Stars that the residents add or take away. */
  rating?: number;
  /** As a share of what the construction cost. */
  cost?: number;
  category?: string;
  /** Place of the flat that it happened in. */
  flat?: number;
}

interface Incident {
  kind: string;
  /** 0: cannot happen this month. */
  weight(month: MoveIn): number;
  happen(month: MoveIn): Outcome | undefined;
}

/** Any flat that has its owner and fits: of this month's if there are any, otherwise of the whole house. */
function pickFlat({ project, rng, handed }: MoveIn, fits: (flat: Flat) => boolean): NumberedFlat | undefined {
  const all = handed.length > 0 ? handed : (project.flats ?? []).map((flat, index) => ({ flat, index }));
  const fitting = all.filter(({ flat }) => flat.st !== 'wait' && fits(flat));
  return fitting.length > 0 ? rng.pick(fitting) : undefined;
}

/** The order decides which incident a draw falls on. */
const incidents: readonly Incident[] = [
  {
    kind: 'queue',
    weight({ handed, isPaper }) {
      if (handed.length === 0) return 0;
      return isPaper ? 3 : 1.5;
    },
    happen: ({ isPaper }) =>
      isPaper
        ? {
            tone: 'bad',
            rating: -0.05,
            text: translate('Онлайн-записи нет: у офиса очередь за ключами с семи утра, люди отпрашиваются с работы'),
          }
        : {
            tone: 'good',
            rating: 0.03,
            text: translate('Ключи выдают по онлайн-записи: очереди нет, охранник разгадывает кроссворд'),
          },
  },
  {
    kind: 'leak',
    weight: ({ project }) => 1 + 0.15 * (project.lateDefects ?? 0),
    happen(month) {
      const found = pickFlat(month, () => true);
      if (!found) return undefined;
      const repair =
        month.lateFix < 1
          ? translate('заявка с фото ушла через приложение, сантехник приехал в тот же день')
          : translate('акт осмотра искали дольше, чем саму течь');
      return {
        tone: 'bad',
        rating: -0.03,
        cost: 0.0015 * month.lateFix,
        category: 'fixLate',
        text: translate('Собственник кв. {0} нашёл течь под ванной: {1}', [found.index + 1, repair]),
        flat: found.index,
      };
    },
  },
  {
    kind: 'heating',
    weight: () => 0.8,
    happen: () => ({
      tone: 'bad',
      rating: -0.04,
      cost: 0.001,
      text: translate('Пробный пуск отопления: внизу открыли окна, наверху достали шубы. Систему настраивают заново'),
    }),
  },
  {
    kind: 'elevator',
    weight: () => 0.8,
    happen: () => ({
      tone: 'bad',
      rating: -0.04,
      cost: 0.0005,
      text: translate('Лифт застрял между этажами с диваном и двумя грузчиками: диван освободили последним'),
    }),
  },
  {
    kind: 'expert',
    weight: ({ inspected }) => (inspected ? 1.2 : 0),
    happen({ inspected }) {
      if (!inspected) return undefined;
      const { flat, index } = inspected;
      if (flat.defects === 0 || flat.st !== 'remarks') {
        const text = 'Эксперт собственника два часа ходил по кв. {0} с уровнем и попросил телефон бригады';
        return { tone: 'good', rating: 0.02, text: translate(text, [index + 1]), flat: index };
      }
      flat.st = 'claim';
      flat.claim = 'claim';
      const text = 'Собственник кв. {0} привёл эксперта с тепловизором. Претензия на девяти листах, с фотографиями';
      return { tone: 'bad', text: translate(text, [index + 1]), flat: index };
    },
  },
  {
    kind: 'gold',
    weight: ({ project }) => (project.buyerCount?.gold ? 1 : 0),
    happen({ project }) {
      project.valueMult *= 1.004;
      return {
        tone: 'good',
        text: translate('Золотой клиент докупил ещё квартиру для взрослых детей: выручка +0,4%'),
      };
    },
  },
  {
    kind: 'uk',
    weight: () => 1,
    happen({ project, isPaper }) {
      // It takes the house over once. Drawn again, it leaves its place in the draw empty.
      if (project.occLog?.some(({ kind }) => kind === 'uk')) return undefined;
      return !isPaper || project.fxm.claim < 1
        ? {
            tone: 'good',
            rating: 0.02,
            text: translate('Управляющая компания приняла дом: заявки жильцов идут через приложение'),
          }
        : {
            tone: 'bad',
            rating: -0.03,
            cost: 0.0005,
            text: translate('Управляющая компания пишет заявки жильцов в тетрадь: где тетрадь, знает только сторож'),
          };
    },
  },
];

/** Takes one incident out of the pool, the heavier the likelier. */
function draw(pool: Incident[], month: MoveIn): Incident | undefined {
  const weights = Object.fromEntries(pool.map((incident) => [incident.kind, incident.weight(month)]));
  const drawn = weightedPick(weights, month.rng());
  const place = pool.findIndex(({ kind }) => kind === drawn);
  return pool.splice(place, 1)[0];
}

function takeEffect(project: Project, kind: string, { tone, text, rating, cost, category, flat }: Outcome): void {
  if (cost) spend(project, cost * project.buildCost, category);
  if (rating) rateHit(project, rating);
  logOccupancy(project, kind, text, tone, flat);
}

/** One or two of the things that happen when hundreds of people move into a new house at once. */
export function handoverIncidents(project: Project, rng: Rng, handed: readonly NumberedFlat[]): void {
  const month: MoveIn = {
    project,
    rng,
    handed,
    isPaper: project.plan.tools.handover === 'paper',
    lateFix: fx(project, 'handover').lateFix ?? 1,
  };
  // Picked before anything else is drawn, whether or not an expert comes.
  month.inspected = pickFlat(month, ({ buyer }) => buyer === 'picky');

  const pool = incidents.filter((incident) => incident.weight(month) > 0);
  const count = rng() < 0.5 ? 2 : 1;
  for (let i = 0; i < count; i++) {
    const incident = draw(pool, month);
    const outcome = incident?.happen(month);
    if (incident && outcome) takeEffect(project, incident.kind, outcome);
  }
}
