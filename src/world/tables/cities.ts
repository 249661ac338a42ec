import { translate } from '../../i18n/translate.ts';
import type { CitySize, Location } from '../../sim/records/plan.ts';

/** A regional manner of building; it decides how a city looks, and with the warm ones how its winters are. */
export type Region =
  'ru' | 'jp' | 'us' | 'eu' | 'nordic' | 'arab' | 'cn' | 'latin' | 'uz' | 'by' | 'md' | 'de' | 'ie' | 'cy' | 'bl';

type LocationCounts = Readonly<Record<Location, number>>;

/** Names are Russian source texts. */
export interface City {
  id: CityId;
  name: string;
  style: Region;
  size: CitySize;
  /** Place on the country map, in shares of its width and height. */
  x: number;
  y: number;
  /** Factor on the value of houses. */
  mult: number;
  /** Factor on the price of land. */
  land: number;
  /** Heights that a plot may allow; one that stands twice is twice as likely. */
  floors: readonly number[];
  locs: LocationCounts;
  streets: readonly string[];
  island?: true;
  isle?: string;
  /** Radius of the island, in shares of the country map's width. */
  isleR?: number;
  /** Factor on the cost of building; 1 on the mainland. */
  build?: number;
}

/** How many of a city's twelve plots lie where. The order of the keys is the order in which they are dealt. */
const locationMix = (metro: number, park: number, ordinary: number, industry: number): LocationCounts => ({
  metro,
  park,
  ordinary,
  industry,
});

type Row = readonly [
  id: string,
  name: string,
  style: Region,
  size: CitySize,
  x: number,
  y: number,
  mult: number,
  land: number,
  floors: readonly number[],
  locs: LocationCounts,
];

// biome-ignore format: one city a line
const rows = [
  // id, name, style, size, x, y, mult, land, floors, locs
  ['novo', 'Новоградск', 'ru', 'big', 0.5, 0.4, 1.35, 1.5, [12, 16, 16, 20], locationMix(4, 3, 3, 2)],
  ['sever', 'Северогорск', 'ru', 'mid', 0.56, 0.13, 1.08, 1.1, [9, 12, 12, 16], locationMix(1, 3, 5, 3)],
  ['kamen', 'Каменск', 'ru', 'small', 0.4, 0.24, 0.85, 0.7, [9, 9, 12, 12], locationMix(0, 2, 5, 5)],
  ['sakura', 'Сакурахама', 'jp', 'big', 0.85, 0.3, 1.4, 1.6, [12, 16, 20, 20], locationMix(5, 3, 3, 1)],
  ['mizu', 'Мидзусаки', 'jp', 'mid', 0.88, 0.52, 1.1, 1.1, [9, 12, 12, 16], locationMix(2, 3, 5, 2)],
  ['prim', 'Порт-Хейвен', 'us', 'big', 0.14, 0.36, 1.45, 1.6, [16, 16, 20, 20], locationMix(3, 3, 4, 2)],
  ['creek', 'Ред-Крик', 'us', 'small', 0.07, 0.58, 0.85, 0.7, [9, 9, 12, 12], locationMix(0, 3, 5, 4)],
  ['zarech', 'Розенфурт', 'eu', 'mid', 0.33, 0.52, 1.15, 1.2, [9, 9, 12, 12], locationMix(2, 4, 4, 2)],
  ['ozer', 'Альтензее', 'eu', 'small', 0.24, 0.72, 0.9, 0.75, [9, 9, 9, 12], locationMix(0, 5, 5, 2)],
  ['fjord', 'Фьордхольм', 'nordic', 'mid', 0.3, 0.08, 1.12, 1.1, [9, 12, 12, 16], locationMix(1, 5, 4, 2)],
  ['sahra', 'Аль-Сахра', 'arab', 'big', 0.62, 0.82, 1.3, 1.4, [12, 16, 20, 20], locationMix(3, 2, 5, 2)],
  ['longj', 'Лунцзинь', 'cn', 'big', 0.72, 0.62, 1.38, 1.5, [16, 20, 20, 20], locationMix(4, 2, 4, 2)],
  ['luna', 'Пуэрто-Луна', 'latin', 'mid', 0.45, 0.7, 1, 1, [9, 12, 12, 16], locationMix(1, 4, 5, 2)],
  ['verkh', 'Вилья-Мареа', 'latin', 'small', 0.4, 0.9, 0.8, 0.65, [9, 9, 9, 12], locationMix(0, 4, 5, 3)],
  ['gulz', 'Гулзор', 'uz', 'mid', 0.8, 0.76, 0.95, 0.85, [9, 12, 12, 16], locationMix(1, 4, 5, 2)],
  ['yasn', 'Ясновичи', 'by', 'mid', 0.68, 0.28, 1, 0.95, [9, 12, 16, 16], locationMix(1, 5, 4, 2)],
  ['strug', 'Стругурены', 'md', 'small', 0.57, 0.56, 0.8, 0.6, [9, 9, 9, 12], locationMix(0, 4, 5, 3)],
  ['holz', 'Хольцбрюк', 'de', 'mid', 0.22, 0.21, 1.12, 1.15, [9, 9, 12, 12], locationMix(1, 4, 4, 3)],
  ['carr', 'Каррикмара', 'ie', 'small', 0.44, 0.1, 0.92, 0.8, [9, 9, 9, 12], locationMix(0, 5, 5, 2)],
  ['thal', 'Таласса', 'cy', 'mid', 0.9, 0.9, 1.55, 2.1, [9, 9, 12, 12], locationMix(0, 6, 5, 1)],
  ['tirt', 'Тиртасари', 'bl', 'small', 0.09, 0.9, 1.6, 2.3, [9, 9, 9, 12], locationMix(0, 6, 6, 0)],
] as const satisfies readonly Row[];

export type CityId = (typeof rows)[number][0];

const islands: Partial<Record<CityId, Pick<City, 'island' | 'isle' | 'isleR' | 'build'>>> = {
  thal: { island: true, isle: 'о. Миртония', isleR: 0.06, build: 1.08 },
  tirt: { island: true, isle: 'о. Кенанга', isleR: 0.055, build: 1.08 },
};

// biome-ignore format: one city a line
const streets: Readonly<Record<CityId, readonly string[]>> = {
  novo: ['пр. Мира', 'ул. Заводская', 'Центральный бул.', 'ул. Космонавтов', 'Речная наб.', 'ул. Театральная', 'ул. Строителей', 'ул. Архитекторов'],
  sever: ['ул. Шахтёрская', 'ул. Полярная', 'пр. Первопроходцев', 'ул. Брусничная', 'ул. Северное сияние', 'ул. Оленья', 'ул. Геологов', 'ул. Снежная'],
  kamen: ['ул. Горная', 'ул. Литейщиков', 'ул. Доменная', 'ул. Малахитовая', 'пр. Металлургов', 'ул. Кузнечная', 'ул. Рябиновая', 'ул. Прудовая'],
  sakura: ['Сакура-дори', 'Кава-мати', 'Хана-дзака', 'Мори-дори', 'Такэ-мати', 'Хоси-гай', 'Юки-дзака', 'Момидзи-дори'],
  mizu: ['Мидзу-дори', 'Мацу-мати', 'Нами-дзака', 'Фуне-гай', 'Сио-дори', 'Камомэ-мати', 'Хама-дори', 'Кадзе-дори'],
  prim: ['Мейн-стрит', 'Оушен-драйв', 'Маркет-стрит', 'Харбор-авеню', 'Бродвей', 'Юнион-сквер', 'Линкольн-авеню', 'Бэй-стрит'],
  creek: ['Каньон-роуд', 'Мейпл-стрит', 'Милл-стрит', 'Крик-лейн', 'Рейлроуд-авеню', 'Ранчо-роуд', 'Сидар-стрит', 'Барн-роуд'],
  zarech: ['Марктплац', 'Линденштрассе', 'Шлоссгассе', 'Мюленвег', 'Брюккенштрассе', 'Розенгассе', 'Гартенштрассе', 'Кирхгассе'],
  ozer: ['Зеештрассе', 'Вайнбергвег', 'Хофвег', 'Визенгассе', 'Дорфштрассе', 'Уфервег', 'Апфельгассе', 'Шульштрассе'],
  fjord: ['Хамнгатан', 'Стургатан', 'Фьордвеген', 'Бьёрквеген', 'Фискаргатан', 'Норргатан', 'Ульвсунд', 'Тальгатан'],
  sahra: ['пр. Полумесяца', 'Базарная ул.', 'ул. Минарет', 'ул. Пальмовая', 'Караванная ул.', 'ул. Оазис', 'ул. Песчаная', 'ул. Финиковая'],
  longj: ['Тяньхэ-лу', 'Цзянбинь-лу', 'Ляньхуа-лу', 'Байюнь-лу', 'Хэпин-лу', 'Чжулинь-лу', 'Лунмэнь-лу', 'Синьхуа-лу'],
  luna: ['Калье-Луна', 'Пласа-дель-Соль', 'Авенида-дель-Мар', 'Калье-Пальмас', 'Пасео-дель-Пуэрто', 'Калье-Хасмин', 'Авенида-Либертад', 'Калье-Наранхос'],
  verkh: ['Калье-Лимонес', 'Пласа-Вьеха', 'Калье-Пескадорес', 'Камино-Верде', 'Авенида-Коралес', 'Калье-Мангос', 'Калье-Маре', 'Пасео-Альто'],
  gulz: ['Чинар-кучаси', 'ул. Ипак йули', 'Бозор-кучаси', 'ул. Пахтакор', 'Тонг-кучаси', 'ул. Анор', 'ул. Навруз', 'ул. Лола'],
  yasn: ['вул. Азёрная', 'вул. Васільковая', 'вул. Бусліная', 'Бярозавы бульвар', 'вул. Жураўліная', 'вул. Ільняная', 'вул. Сонечная', 'пр. Майстроў'],
  strug: ['стр. Виилор', 'стр. Мэрцишор', 'стр. Пивницелор', 'стр. Нучилор', 'стр. Кодрилор', 'стр. Изворулуй', 'бул. Подгорий', 'стр. Трандафирилор'],
  holz: ['Хауптштрассе', 'Вальдштрассе', 'Банхофштрассе', 'Ам-Маркт', 'Тишлергассе', 'Фахверкгассе', 'Фабрикштрассе', 'Айхенвег'],
  carr: ['Касл-роуд', 'Харбор-роу', 'Эбби-лейн', 'Шамрок-роуд', 'Бридж-стрит', 'Клифф-уок', 'Грин-стрит', 'Лайтхаус-лейн'],
  thal: ['од. Лимани', 'од. Ставрос', 'од. Элиес', 'од. Ампели', 'од. Мирто', 'од. Анемос', 'од. Аргирос', 'пляж Хрисси'],
  tirt: ['Джалан Пантай', 'Джалан Сава', 'Джалан Пура', 'Джалан Кембодья', 'Джалан Омбак', 'Джалан Келапа', 'Джалан Мелати', 'Джалан Кенари'],
};

/** The cities of the country. Careers and generators rely on the order. */
export const cityTable: readonly City[] = rows.map((row) => {
  const [id, name, style, size, x, y, mult, land, floors, locs] = row;
  return { id, name, style, size, x, y, mult, land, floors, locs, streets: streets[id], ...islands[id] };
});

const byId = new Map<string, City>(cityTable.map((city) => [city.id, city]));

export const cityById = (id: string): City | undefined => byId.get(id);

/** The shown name; an id that is in no table stands for itself. */
export function cityName(id: string): string {
  const city = cityById(id);
  return city ? translate(city.name) : id;
}

export const cityStyle = (id: string): Region => cityById(id)?.style ?? 'ru';

export const citySizeNames: Readonly<Record<CitySize, string>> = {
  big: 'большой город',
  mid: 'средний город',
  small: 'малый город',
};

export const styleAdjectives: Readonly<Record<Region, string>> = {
  ru: 'русский',
  jp: 'японский',
  us: 'американский',
  eu: 'европейский',
  nordic: 'скандинавский',
  arab: 'арабский',
  cn: 'китайский',
  latin: 'латинский',
  uz: 'узбекский',
  by: 'белорусский',
  md: 'молдавский',
  de: 'немецкий',
  ie: 'ирландский',
  cy: 'кипрский',
  bl: 'тропический',
};

/** Where concrete never freezes. */
export const warmStyles: readonly Region[] = ['arab', 'latin', 'cy', 'bl'];

export const countryName = (): string => translate('Террания');
