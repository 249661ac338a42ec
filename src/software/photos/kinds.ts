/*
 * Joins the drawings of three modules with the table that gives each kind its stage and caption.
 * The table decides what exists: photoDrawings is built from its rows, and photo.ts looks a kind
 * up there. An unknown kind falls back to the row at the number modulo the count of rows; with 40
 * rows, number 52 gives index 12, brick_wall.
 */
import type { stageNames } from '../../sim/stages.ts';
import { closeUpPhotos } from './close-ups.ts';
import type { Drawing } from './shapes.ts';
import { wholeSitePhotos } from './whole-site.ts';
import { worksPhotos } from './works.ts';

/**
 * Where two modules use one name, the later spread silently wins, so names have to differ across
 * all three.
 */
const drawings = { ...worksPhotos, ...wholeSitePhotos, ...closeUpPhotos };

/**
 * Taken from the keys of the drawings, so a row whose id has no drawing fails to compile. The
 * reverse is not checked: a drawing without a row stays out of photoDrawings.
 */
type PhotoKind = keyof typeof drawings;

/** What a photo shows. Stage and caption are Russian source texts. */
interface PhotoKindRow {
  /**
   * Saved with photos and also part of the seed in photo.ts, through its length and letters. After
   * a renaming, photos saved under the old id fall back to a kind chosen by number, and even the
   * same drawing gets other random values.
   */
  id: PhotoKind;
  /** Missing where it may be taken at any stage. */
  stage?: (typeof stageNames)[number];
  /**
   * Held here as plain source text; this module does not translate it.
   */
  caption: string;
}

/** Photos are saved as a number and a kind. Their order decides what a number without a kind shows: add at the end. */
export const PHOTO_KINDS: readonly PhotoKindRow[] = [
  { id: 'pit_excavator', stage: 'Котлован', caption: 'Экскаватор в котловане' },
  { id: 'pit_puddle', stage: 'Котлован', caption: 'Вода в котловане' },
  { id: 'pit_sheet', stage: 'Котлован', caption: 'Шпунтовое ограждение' },
  { id: 'dump_truck', stage: 'Котлован', caption: 'Самосвал с грунтом' },
  { id: 'found_rebar', stage: 'Фундамент', caption: 'Армирование плиты' },
  { id: 'found_pour', stage: 'Фундамент', caption: 'Бетонирование плиты' },
  { id: 'mixer', caption: 'Миксер с бетоном' },
  { id: 'pump', stage: 'Монолит', caption: 'Бетононасос' },
  { id: 'formwork', stage: 'Монолит', caption: 'Щиты опалубки' },
  { id: 'rebar_cage', stage: 'Монолит', caption: 'Каркас колонны' },
  { id: 'frame_crane', stage: 'Монолит', caption: 'Кран над каркасом' },
  { id: 'slab_top', stage: 'Монолит', caption: 'Перекрытие сверху' },
  { id: 'brick_wall', stage: 'Стены', caption: 'Кирпичная кладка' },
  { id: 'block_pallets', stage: 'Стены', caption: 'Блоки на поддонах' },
  { id: 'window_gap', stage: 'Стены', caption: 'Щель в окне' },
  { id: 'walls_building', stage: 'Стены', caption: 'Коробка здания' },
  { id: 'scaffolding', stage: 'Фасад', caption: 'Леса на фасаде' },
  { id: 'facade_panels', stage: 'Фасад', caption: 'Монтаж панелей' },
  { id: 'facade_paint', stage: 'Фасад', caption: 'Непрокрас фасада' },
  { id: 'cradle', stage: 'Фасад', caption: 'Люлька на фасаде' },
  { id: 'landscape', stage: 'Благоустройство', caption: 'Газон и дорожка' },
  { id: 'playground', stage: 'Благоустройство', caption: 'Детская площадка' },
  { id: 'paving', stage: 'Благоустройство', caption: 'Укладка плитки' },
  { id: 'trees', stage: 'Благоустройство', caption: 'Молодые деревья' },
  { id: 'crack', caption: 'Трещина в бетоне' },
  { id: 'exposed_rebar', caption: 'Оголённая арматура' },
  { id: 'honeycomb', caption: 'Раковины в бетоне' },
  { id: 'leak', caption: 'Протечка стояка' },
  { id: 'level_check', caption: 'Проверка стены уровнем' },
  { id: 'cat_pallet', caption: 'Кот на поддоне' },
  { id: 'helmet', caption: 'Каска прораба' },
  { id: 'thermos', caption: 'Термос и чай' },
  { id: 'docs_stack', caption: 'Подписанный акт' },
  { id: 'crane_cab', caption: 'Вид из кабины крана' },
  { id: 'snow_site', caption: 'Снег на стройке' },
  { id: 'rain_site', caption: 'Дождь на стройке' },
  { id: 'rebar_delivery', caption: 'Доставка арматуры' },
  { id: 'night_site', caption: 'Ночная смена' },
  { id: 'gate_sign', caption: 'Щит у ворот' },
  { id: 'brigade', caption: 'Бригада' },
];

/** The drawings by kind, in the order of the kinds. */
export const photoDrawings: Readonly<Record<string, Drawing>> = Object.fromEntries(
  PHOTO_KINDS.map(({ id }) => [id, drawings[id]]),
);
