/*
 * Holds what the products of each software slot can do and how many features each has at release.
 * The tables share their slot keys, and inside a slot the order of the rows carries meaning: a
 * starting level counts rows from the top. So 'dokii' in 'sod', at level 3, begins with the list,
 * the statuses and the versions, and 'approve_route' is the next to learn. At every slot even the
 * highest starting level stays below the number of rows, so there is something left to learn. Once
 * the rows are used up, the slot's improvement note supplies the words for an update.
 */
import { ownRow } from '../../base/lookup.ts';
import { translate } from '../../i18n/translate.ts';
import type { Slot } from '../../sim/records/software.ts';

/**
 * One row of a slot's table, found by its key. A row put in the middle moves all later ones down:
 * with a new one after 'status', a product that starts at level 3 would begin with the new feature
 * and without 'versions'. New rows therefore belong at the end of a slot unless that shift is
 * wanted. Both texts are in Russian, the language that translations start from.
 */
interface SoftwareFeature {
  /**
   * A heading that can stand alone, so it starts with a capital, while the note starts small
   * because it continues a sentence. featureName passes this text itself to translate, not the
   * row's key, so new wording here needs translations that match it.
   */
  name: string;
  /** The vendor's words about the version that brings it; they follow "Product 2.0: ". */
  note: string;
}

/** By slot, in the order in which every product of the slot learns them. */
export const softwareFeatures: Readonly<Record<Slot, Readonly<Record<string, SoftwareFeature>>>> = {
  sod: {
    list: { name: 'Список документов', note: 'документы нашлись и лежат в одном списке' },
    status: { name: 'Статусы документов', note: 'появились статусы документов' },
    versions: { name: 'Версии документов', note: 'появились версии документов' },
    approve_route: { name: 'Маршрут согласования', note: 'согласование идёт по маршруту, а не по коридору' },
    comments: { name: 'Замечания в документах', note: 'замечания можно оставлять прямо в документе' },
    model_link: { name: 'Связь с моделью', note: 'чертёж открывается из модели, обратная дорога тоже есть' },
    dashboard: { name: 'Сводка по документам', note: 'сводка показывает, у кого на столе застрял документ' },
    collisions: { name: 'Поиск коллизий', note: 'труба и балка встречаются в модели, а не в бетоне' },
  },
  ksp: {
    table: { name: 'Таблица работ', note: 'появилась таблица работ' },
    gantt: { name: 'Диаграмма Ганта', note: 'появилась диаграмма Ганта, формат «обои» поддерживается' },
    today_line: { name: 'Линия «сегодня»', note: 'линия «сегодня» показывает, где стройка должна быть' },
    baseline: { name: 'Базовый план', note: 'базовый план сохраняется, задним числом его не поправить' },
    critical_path: { name: 'Критический путь', note: 'подсвечивается критический путь' },
    forecast: { name: 'Прогноз сдачи', note: 'появился прогноз даты сдачи' },
    auto_fact: { name: 'Автофакт с площадки', note: 'факт подтягивается с площадки автоматически' },
  },
  qc: {
    checklist: { name: 'Чек-лист обхода', note: 'обход идёт по чек-листу, память инженера отдыхает' },
    photos: { name: 'Фото к замечаниям', note: 'к замечаниям крепятся фото' },
    prescriptions: { name: 'Предписания подрядчикам', note: 'появились предписания подрядчикам' },
    mobile_app: { name: 'Мобильное приложение', note: 'вышло мобильное приложение для инженеров СК' },
    deadlines: { name: 'Сроки устранения', note: 'у замечаний есть сроки, просроченные краснеют сами' },
    gp_rating: { name: 'Рейтинг подрядчиков', note: 'у подрядчиков есть рейтинг, последний уже звонил' },
    analytics: { name: 'Аналитика дефектов', note: 'видно, на каких этажах дефекты повторяются' },
  },
  id: {
    register: { name: 'Реестр актов', note: 'все акты в одном реестре, пропавшие тоже' },
    templates: { name: 'Шаблоны актов', note: 'шапка акта заполняется сама, осталось содержание' },
    esign: { name: 'Подпись УКЭП', note: 'акты подписываются УКЭП' },
    auto_from_ksp: { name: 'Акты из графика', note: 'работа закрыта в графике, черновик акта уже готов' },
    completeness: { name: 'Проверка комплекта', note: 'видно, какого акта не хватает, до приезда комиссии' },
  },
  handover: {
    act: { name: 'Акт приёмки', note: 'появился электронный акт приёмки' },
    defects: { name: 'Замечания жильцов', note: 'замечание жильца сразу уходит тому, кто его исправит' },
    booking: { name: 'Запись на осмотр', note: 'на осмотр записываются, очередь в подъезде отменена' },
    resident_app: { name: 'Приложение жильца', note: 'у жильцов своё приложение, ночные звонки стали сообщениями' },
    warranty: { name: 'Гарантийные заявки', note: 'гарантийная заявка не закроется, пока кран капает' },
  },
  mobile: {
    photos: { name: 'Фото с площадки', note: 'фото с площадки больше не тонут в чате среди открыток' },
    geotag: { name: 'Геометки', note: 'фото получают геометки' },
    defects_on_plan: { name: 'Дефекты на плане', note: 'дефект отмечают на плане этажа, «там, у окна» не принимается' },
    offline: { name: 'Работа без связи', note: 'работает без связи на площадке' },
    video: { name: 'Видеофиксация', note: 'появилась видеофиксация' },
    bim_pins: { name: 'Метки в BIM', note: 'метка с площадки встаёт на своё место в модели' },
  },
  ai: {
    search: { name: 'Поиск по документам', note: 'находит документ по словам «ну тот, с печатью»' },
    norms: { name: 'Справка по нормам', note: 'отвечает по нормам и называет пункт, который можно проверить' },
    risks: { name: 'Риски срыва', note: 'подсвечивает риски срыва' },
    reports: { name: 'Автоотчёты', note: 'сам пишет недельный отчёт, читать его пока людям' },
    design_review: { name: 'Проверка проекта', note: 'проверяет проект до экспертизы' },
  },
};

/** What an update brings when it brings no feature. */
export const improvementNotes: Readonly<Record<Slot, string>> = {
  sod: 'согласование идёт быстрее',
  ksp: 'график срывается реже',
  qc: 'находит больше дефектов',
  id: 'акты теряются реже',
  handover: 'жильцы довольнее приёмкой',
  mobile: 'с площадки ловится больше дефектов',
  ai: 'отвечает точнее, извиняется реже',
};

/** How many features a product has when it comes out. */
export const startingLevels: Readonly<Record<Slot, Readonly<Record<string, number>>>> = {
  sod: { excel: 1, svoy: 2, dokii: 3, plandok: 4, tsifra: 4, orvix: 6 },
  ksp: { excel: 1, grafik: 2, plandok: 3, tsifra: 4, orvix: 5 },
  qc: { none: 0, sam: 2, kontur: 3, tnadzor: 4, orvix: 6 },
  id: { paper: 1, akto: 2, plandok: 3, orvix: 4 },
  handover: { paper: 1, klyuch: 2, kontur: 2, domoy: 2, orvix: 4 },
  mobile: { chat: 1, foto: 2, kontur: 3, tsifra: 3, orvix: 5 },
  ai: { none: 0, iiprorab: 1, dokii: 2, neiro: 2, orvix: 3 },
};

/**
 * Name of a feature in the language in use at the time of the call. The slot is needed because
 * keys repeat between slots: 'photos' is 'Фото к замечаниям' in 'qc' but 'Фото с площадки' in
 * 'mobile'. A key without a row goes through translate itself, so the caller gets a text in place
 * of an error. ownRow matters for that: a plain lookup of 'constructor' would find the inherited
 * function and show its name, 'Object'.
 */
export const featureName = (slot: Slot, feature: string): string =>
  translate(ownRow(softwareFeatures[slot], feature)?.name ?? feature);
