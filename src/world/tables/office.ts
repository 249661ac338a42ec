import { translate } from '../../i18n/translate.ts';

export interface OfficeLevel {
  lvl: number;
  name: string;
  /** How many people may work here. */
  seats: number;
  /** How many kinds of facilities fit in. */
  slots: number;
  /** Price of moving in, in full whatever the company leaves behind. */
  cost: number;
  /** A month. */
  rent: number;
  /** The most floors and the most queues that a house may have. */
  floors: number;
  queues: number;
  /** Whether houses of the business class may be built. */
  business: boolean;
  /** What banks take off the yearly interest, as a share. */
  rateCut: number;
  /** Reputation on top for every finished house. */
  rep: number;
  /** Names what is new against the level before; a test holds it to the columns. */
  text: string;
}

/** From the first level to the last. */
export const officeLevels: readonly OfficeLevel[] = [
  {
    lvl: 1,
    name: 'Бывшая мастерская',
    seats: 3,
    slots: 2,
    cost: 0,
    rent: 0,
    floors: 12,
    queues: 1,
    business: false,
    rateCut: 0,
    rep: 0,
    text: 'Старт: стол, чайник и двое энтузиастов.',
  },
  {
    lvl: 2,
    name: 'Офис над аптекой',
    seats: 6,
    slots: 3,
    cost: 40,
    rent: 0.5,
    floors: 12,
    queues: 2,
    business: false,
    rateCut: 0,
    rep: 0,
    text: 'Дома в две очереди. Принтер один, зато с характером.',
  },
  {
    lvl: 3,
    name: 'Мансарда у вокзала',
    seats: 10,
    slots: 4,
    cost: 90,
    rent: 1,
    floors: 16,
    queues: 2,
    business: false,
    rateCut: 0,
    rep: 0,
    text: 'Дома до 16 этажей. Поезда слышно, зато никто не опаздывает.',
  },
  {
    lvl: 4,
    name: 'Офис на бульваре',
    seats: 16,
    slots: 5,
    cost: 160,
    rent: 2,
    floors: 16,
    queues: 3,
    business: true,
    rateCut: 0,
    rep: 0,
    text: 'Бизнес-класс и три очереди. Пиджак для переговоров больше не один на всех.',
  },
  {
    lvl: 5,
    name: 'Этаж в бизнес-центре',
    seats: 24,
    slots: 6,
    cost: 260,
    rent: 3,
    floors: 20,
    queues: 3,
    business: true,
    rateCut: 0,
    rep: 0,
    text: 'Дома до 20 этажей. Охранник здоровается первым.',
  },
  {
    lvl: 6,
    name: 'Два этажа в башне',
    seats: 34,
    slots: 7,
    cost: 400,
    rent: 5,
    floors: 20,
    queues: 4,
    business: true,
    rateCut: 0.005,
    rep: 0,
    text: 'Банки и брокеры верят: ставка −0,5 п.п.',
  },
  {
    lvl: 7,
    name: 'Штаб-квартира',
    seats: 48,
    slots: 8,
    cost: 600,
    rent: 8,
    floors: 20,
    queues: 5,
    business: true,
    rateCut: 0.005,
    rep: 2,
    text: 'Пять очередей и репутация +2 за каждый сданный дом. Вывеску видно с другого берега.',
  },
];

export type FacilityKey = 'coffee' | 'library' | 'training' | 'meeting' | 'model' | 'lounge' | 'server' | 'plotter';

interface Facility {
  name: string;
  icon: string;
  /** Price of the first level; each further one costs as much again on top. */
  cost: number;
  /** What each level brings: per cent, in the meeting room points of power. */
  perLevel: number;
  /** What the facility does at a level, ready to be shown. */
  text(level: number): string;
}

const facility = (name: string, icon: string, cost: number, perLevel: number, effect: string): Facility => ({
  name,
  icon,
  cost,
  perLevel,
  text: (level) => translate(effect, [perLevel * level]),
});

// biome-ignore format: one facility a line
export const officeFacilities: Readonly<Record<FacilityKey, Facility>> = {
  coffee: facility('Кофемашина и кухня', '☕', 3, 15, 'Сотрудники растут быстрее: опыт +{0}%'),
  library: facility('Библиотека', '📚', 6, 20, 'Очков исследований на стройке +{0}%, по вечерам здесь читают нормы'),
  training: facility('Учебный класс', '🎓', 8, 20, 'Курсы дешевле на {0}%, парты почти новые'),
  meeting: facility('Переговорная', '🤝', 5, 1, 'Сила отдела продаж +{0}, клиента есть где усадить'),
  model: facility('Макет ЖК в холле', '🏙', 7, 10, 'Реклама +{0}%, машинки с парковки не уносить'),
  lounge: facility('Комната отдыха', '🛋', 4, 15, 'Нанимать и переманивать дешевле на {0}%, диван уговаривает сам'),
  server: facility('Серверная', '🖥', 10, 10, 'Внедрение софта дешевле на {0}%, нужна для норм по защите данных'),
  plotter: facility('Плоттер и архив', '🗄', 5, 8, 'Акты ИД теряются на {0}% реже'),
};

export const topFacilityLevel = 3;
