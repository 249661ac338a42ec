import type { Dept, Scale, Scales } from '../../sim/records/project.ts';
import type { TeamPower } from '../records/company.ts';
import type { FacilityKey } from './office.ts';

export interface HiringChannel {
  name: string;
  cost: number;
  /** How many people apply. */
  n: number;
  /** Levels at which they are drawn. */
  lo: number;
  hi: number;
  /** Levels that they come with: what was drawn for them often makes a star less, and hardly ever five. */
  usual: readonly [lowest: number, highest: number];
}

/** Where to look for people, from cheap to thorough. */
export const hiringChannels: Readonly<Record<string, HiringChannel>> = {
  hh: { name: 'Вакансия на job-сайте', cost: 1, n: 4, lo: 1, hi: 2, usual: [1, 2] },
  fair: { name: 'Ярмарка вакансий в колледже', cost: 2, n: 6, lo: 1, hi: 1, usual: [1, 1] },
  reels: { name: 'Рилсы «день на стройке»', cost: 3, n: 4, lo: 1, hi: 3, usual: [1, 3] },
  hunter: { name: 'Хедхантер с записной книжкой', cost: 8, n: 3, lo: 3, hi: 4, usual: [2, 3] },
  brand: { name: 'HR-бренд и отраслевые конференции', cost: 15, n: 4, lo: 3, hi: 5, usual: [2, 4] },
};

/** One scale, all of them, the main ones of the person's department, or the person's two weakest. */
export type GainTarget = Scale | 'all' | 'main' | 'weak';

export interface Course {
  name: string;
  cost: number;
  /** First months of the next project that the person is away. */
  busy: number;
  gain: Partial<Record<GainTarget, number>>;
  /** Gain in working speed. */
  spd?: number;
  /** Facility that the course takes place in: its points count once for each level of it. */
  needItem?: FacilityKey;
}

export const trainingCourses: Readonly<Record<string, Course>> = {
  courses: { name: 'Курсы повышения квалификации', cost: 2, busy: 1, gain: { main: 6 } },
  conf: { name: 'Отраслевая конференция', cost: 3, busy: 1, gain: { p: 3, t: 4, d: 2 } },
  intern: { name: 'Стажировка на чужой стройке', cost: 2, busy: 2, gain: { q: 8, c: 4 } },
  rotate: { name: 'Два месяца за чужим столом', cost: 1, busy: 2, gain: { weak: 6 } },
  mentor: { name: 'Наставник за соседним столом', cost: 0.5, busy: 0, gain: { main: 3 } },
  vacation: { name: 'Отпуск', cost: 0.5, busy: 1, gain: {}, spd: 0.05 },
  yoga: { name: 'Йога без телефона', cost: 1.5, busy: 1, gain: { all: 1 }, spd: 0.08 },
  team: { name: 'Тимбилдинг', cost: 0.5, busy: 0, gain: { c: 2 }, spd: 0.03 },
  nrs: { name: 'Экзамен в реестр специалистов', cost: 3, busy: 1, gain: { d: 8, q: 3 } },
  bim: { name: 'Курс BIM-моделирования', cost: 4, busy: 2, gain: { t: 12 } },
  sales: { name: 'Тренинг «продай мне этот вид»', cost: 2, busy: 1, gain: { p: 10 } },
  factory: { name: 'Экскурсия на завод ЖБИ', cost: 1.5, busy: 1, gain: { q: 6, t: 3 } },
  mba: { name: 'MBA для тех, кто строит', cost: 12, busy: 3, gain: { all: 6 } },
  hack: { name: 'Хакатон до утра', cost: 1, busy: 1, gain: { t: 6, d: 3 } },
  norms: { name: 'Вечер с нормами', cost: 0, busy: 0, gain: { d: 3 }, needItem: 'library' },
};

export interface Perk {
  name: string;
  /** The only department that may learn it; missing: everybody. */
  dept?: Dept;
  /** Price in research points, beside the money. */
  rp: number;
  cost: number;
  text: string;
  /** Factors on what the person adds to the scales of a house. */
  mul?: Partial<Scales>;
  /** What the whole company gains, added up over all its people. */
  fx?: TeamPower['perk'];
}

export const perkTable: Readonly<Record<string, Perk>> = {
  bimc: {
    name: 'BIM-координатор',
    dept: 'design',
    rp: 4,
    cost: 3,
    text: 'Вклад в технологичность ×1,3',
    mul: { t: 1.3 },
  },
  acceptor: {
    name: 'Приёмщик',
    dept: 'qc',
    rp: 4,
    cost: 2,
    text: 'Своя дефектовка видит +6%',
    fx: { qcOwn: 0.06 },
  },
  negotiator: { name: 'Переговорщик', dept: 'pm', rp: 5, cost: 3, text: 'Срывы ГП −4%', fx: { delay: -0.04 } },
  lean: {
    name: 'Lean-прораб',
    dept: 'pm',
    rp: 6,
    cost: 4,
    text: 'Стройка короче на 1,5%, лишних тачек нет',
    fx: { months: -0.015 },
  },
  estimator: {
    name: 'Сметчик',
    dept: 'pto',
    rp: 5,
    cost: 3,
    text: 'Стройка дешевле на 0,7%, гвозди посчитаны',
    fx: { build: -0.007 },
  },
  idpro: { name: 'Цифровая ИД', dept: 'pto', rp: 4, cost: 2, text: 'Вклад в документацию ×1,3', mul: { d: 1.3 } },
  fz214: {
    name: 'Юрист по 214-ФЗ',
    dept: 'legal',
    rp: 5,
    cost: 3,
    text: 'Споры с дольщиками +6%',
    fx: { legal: 0.06 },
  },
  premium: {
    name: 'Продажник премиума',
    dept: 'sales',
    rp: 5,
    cost: 3,
    text: 'Презентабельность от него ×1,3, реклама +10%',
    mul: { p: 1.3 },
    fx: { mkt: 0.1 },
  },
  crisis: {
    name: 'Антикризисник',
    dept: 'pm',
    rp: 6,
    cost: 4,
    text: 'Неприятных событий на 5% меньше, остальные не удивляют',
    fx: { event: -0.05 },
  },
  coach: { name: 'Играющий тренер', rp: 4, cost: 2, text: 'Все сотрудники растут на 10% быстрее', fx: { xp: 0.1 } },
};
