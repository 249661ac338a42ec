/*
 * Holds the four catalogues a house design is put together from: facades, shapes, crowns and
 * balconies. A plan stores only keys into them; `optionAvailable` tests a key against the class
 * and level limits, and `designCombo` takes one row from each catalogue and multiplies their
 * factors. The products then scale building cost, the months of the shell and the value of the
 * flats. The tables are constant data, so a changed number affects each project and forecast built
 * from them afterwards.
 */
import type { HouseClass } from '../records/plan.ts';
import type { Scales } from '../records/project.ts';

export interface DesignOption {
  name: string;
  line: string;
  /** House classes that may have it; missing: every class. */
  cls?: readonly HouseClass[];
  /** Company level from which it is offered; missing: from the start. */
  lv?: number;
  /** Factors on the cost of building, on the time it takes and on the value of the flats. */
  cost: number;
  /**
   * In `createProject` this stretches only the months spent on the floors; preparation and
   * finishing months are added after it. A factor of 1.05 therefore lengthens the whole job by
   * less than 5%.
   */
  months: number;
  /**
   * Missing counts as 1. Values multiply across the catalogues: `ceramic`, `round`, `crown` and
   * `pano` give 1.08 × 1.03 × 1.02 × 1.03, about 1.169.
   */
  val?: number;
  /** Factors on what the team adds to the scales of the house. */
  stat: Partial<Scales>;
}

/**
 * Each member needs a row in `wallMaterials`, whose record type makes the compiler insist on it.
 */
export type WallMaterial = 'panels' | 'bricks' | 'blocks' | 'glass' | 'hpl' | 'stone' | 'ceramic';

export interface FacadeOption extends DesignOption {
  /**
   * Picks the wall row in the bill of materials and has no part in the price. With `glass`, 1000
   * m² of house area gives 1000 × 0.35 = 350 m² of glazing.
   */
  wall: WallMaterial;
}

/**
 * The order of rows matters: `fallbackFacade` filters these keys at level 1 and picks by position,
 * so moving or adding a row without `lv` can change the facade of houses whose plan names no
 * suitable one. For comfort the list is `panel`, `brick`, `duo`; for business it is `brick`,
 * `duo`, `glass`, `podium`. Keep `duo` and `podium`, which `defaultFacade` names.
 */
export const facadeOptions: Readonly<Record<string, FacadeOption>> = {
  panel: {
    name: 'Панель',
    line: 'Собирается как конструктор, швы видно издалека',
    cls: ['comfort'],
    cost: 0.94,
    months: 0.92,
    stat: { p: 0.85, c: 0.95, q: 1 },
    wall: 'panels',
  },
  brick: {
    name: 'Кирпич',
    line: 'Тепло, тихо, и каменщики никуда не спешат',
    cost: 1.04,
    months: 1.05,
    stat: { c: 1.1, q: 1.05 },
    wall: 'bricks',
  },
  duo: {
    name: 'Монолит с двухцветным фасадом',
    line: 'Сбалансированный вариант',
    cost: 1,
    months: 1,
    stat: { p: 1.1 },
    wall: 'blocks',
  },
  glass: {
    name: 'Стеклянный фасад',
    line: 'Отражает весь город, а летом ещё и греет квартиры',
    cls: ['business'],
    cost: 1.1,
    months: 1.04,
    stat: { p: 1.25, t: 1.1, c: 0.95 },
    wall: 'glass',
  },
  podium: {
    name: 'Башня на стилобате',
    line: 'Магазины внизу, закрытый двор на крыше стилобата',
    cls: ['business'],
    cost: 1.07,
    months: 1.06,
    stat: { p: 1.15, c: 1.15 },
    wall: 'blocks',
  },
  clinker: {
    name: 'Клинкер и панорамные окна',
    line: 'Обожжённый кирпич не стареет, окна во всю стену',
    lv: 6,
    cost: 1.08,
    months: 1.06,
    val: 1.055,
    stat: { p: 1.15, c: 1.05, q: 1.05 },
    wall: 'bricks',
  },
  lamella: {
    name: 'Ламели и вертикальные рёбра',
    line: 'Тень от рёбер весь день ползёт по фасаду',
    lv: 4,
    cost: 1.05,
    months: 1.03,
    val: 1.035,
    stat: { p: 1.15, c: 1.04 },
    wall: 'blocks',
  },
  hpl: {
    name: 'Фасад под дерево',
    line: 'Панели под дерево, уютно, но кассеты капризны',
    lv: 3,
    cost: 1.06,
    months: 1.02,
    val: 1.04,
    stat: { p: 1.1, c: 1.1, q: 0.97 },
    wall: 'hpl',
  },
  bay: {
    name: 'Эркеры',
    line: 'Лишний метр света в каждой гостиной',
    lv: 5,
    cost: 1.07,
    months: 1.05,
    val: 1.045,
    stat: { c: 1.15, p: 1.05 },
    wall: 'bricks',
  },
  stone: {
    name: 'Натуральный камень',
    line: 'Плиты из одного карьера, рисунок подбирают вручную',
    cls: ['business'],
    lv: 10,
    cost: 1.12,
    months: 1.07,
    val: 1.065,
    stat: { p: 1.25, q: 1.05 },
    wall: 'stone',
  },
  ceramic: {
    name: 'Тёмная керамика с золотом',
    line: 'Графитовый керамогранит, латунные рёбра, вечером светится',
    cls: ['business'],
    lv: 12,
    cost: 1.14,
    months: 1.06,
    val: 1.08,
    stat: { p: 1.3, t: 1.05, c: 0.97 },
    wall: 'ceramic',
  },
};

/**
 * A shape that the class may not have is dropped when the plan is settled: a comfort house asking
 * for `round` is built and priced as `bar`. `podium` is also a facade key, and the two stack:
 * together they cost 1.07 × 1.05 = 1.1235.
 */
export const shapeOptions: Readonly<Record<string, DesignOption>> = {
  bar: {
    name: 'Пластина',
    line: 'Простая коробка: дёшево и понятно',
    cost: 1,
    months: 1,
    stat: {},
  },
  lshape: {
    name: 'Г-образный с двором',
    line: 'Два крыла обнимают двор, окна на две стороны',
    lv: 3,
    cost: 1.03,
    months: 1.03,
    val: 1.02,
    stat: { c: 1.1 },
  },
  terrace: {
    name: 'Каскад террас',
    line: 'Верхние этажи уступами, крыша соседа снизу становится садом',
    lv: 6,
    cost: 1.05,
    months: 1.04,
    val: 1.035,
    stat: { p: 1.1, c: 1.07 },
  },
  podium: {
    name: 'Башня на стилобате',
    line: 'Широкое основание, а жильё начинается выше шума улицы',
    cls: ['business'],
    cost: 1.05,
    months: 1.04,
    val: 1.025,
    stat: { p: 1.08, c: 1.08 },
  },
  ushape: {
    name: 'П-образный',
    line: 'Закрытый двор-сад, машины под землёй',
    lv: 8,
    cost: 1.06,
    months: 1.05,
    val: 1.04,
    stat: { c: 1.16, p: 1.03 },
  },
  round: {
    name: 'Скруглённый',
    line: 'Плавные углы и ленты балконов, узнаваемый силуэт',
    cls: ['business'],
    lv: 10,
    cost: 1.06,
    months: 1.04,
    val: 1.03,
    stat: { p: 1.15 },
  },
};

/**
 * `flat` must stay, with factors of 1: `designCombo` falls back on it for a missing or unknown
 * key. No row limits the class, and `settledPlan` passes the chosen crown on unchecked, so a row
 * with `cls` would need a check there.
 */
export const crownOptions: Readonly<Record<string, DesignOption>> = {
  flat: {
    name: 'Плоская крыша',
    line: 'Парапет, воронки и ничего лишнего',
    cost: 1,
    months: 1,
    stat: {},
  },
  roof: {
    name: 'Терраса на крыше',
    line: 'Общая терраса с перголой и садом',
    lv: 4,
    cost: 1.02,
    months: 1.01,
    val: 1.015,
    stat: { c: 1.05, p: 1.03 },
  },
  crown: {
    name: 'Подсвеченная корона',
    line: 'Ночью дом узнают с другого конца города',
    lv: 7,
    cost: 1.03,
    months: 1.01,
    val: 1.02,
    stat: { p: 1.08 },
  },
};

/**
 * Factors below 1 take back part of what another choice gives: `bay` with `pano` leaves comfort at
 * 1.15 × 0.98 = 1.127. `std` is the neutral fallback here.
 */
export const balconyOptions: Readonly<Record<string, DesignOption>> = {
  std: {
    name: 'По фасаду',
    line: 'Балконы, как задумано фасадом',
    cost: 1,
    months: 1,
    stat: {},
  },
  french: {
    name: 'Французские балконы',
    line: 'Окна в пол с ограждением, без выноса',
    cost: 1.01,
    months: 1,
    val: 1.005,
    stat: { p: 1.04, c: 0.98 },
  },
  loggia: {
    name: 'Лоджии',
    line: 'Ещё одна комната: для кресла, велосипеда и варенья',
    lv: 3,
    cost: 1.03,
    months: 1.01,
    val: 1.02,
    stat: { c: 1.06 },
  },
  pano: {
    name: 'Панорамные балконы',
    line: 'Стекло от пола, вид входит в цену квартиры',
    lv: 5,
    cost: 1.04,
    months: 1.01,
    val: 1.03,
    stat: { p: 1.07, c: 0.98 },
  },
};
