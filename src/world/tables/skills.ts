export type SkillBranch = 'sales' | 'cost' | 'speed' | 'quality' | 'risk' | 'digital';

/** What a skill changes in every later house. */
export type SkillEffect =
  | 'value' // share of the value of the flats
  | 'build' // share of the cost of building
  | 'design' // price of the design, millions
  | 'rate' // yearly interest on loans
  | 'months' // share of the time it takes to build
  | 'defect' // share of the defects
  | 'delay' // share of the contractor's disruptions
  | 'event' // share of the chance of bad events
  | 'punch' // remarks fixed in a month
  | 'claim' // share of the owners' claims
  | 'rating' // points on top of the residents' rating, where reputation is concerned
  | 'rep'; // reputation for a finished house

export interface Skill {
  id: string;
  branch: SkillBranch;
  /** Step in its branch, from 0. */
  tier: number;
  name: string;
  fx: Readonly<Partial<Record<SkillEffect, number>>>;
  text: string;
  /** Research points. */
  cost: number;
}

/** In the order in which the branches are shown. */
export const branchNames: Readonly<Record<SkillBranch, string>> = {
  sales: 'Выручка',
  cost: 'Себестоимость',
  speed: 'Скорость',
  quality: 'Качество',
  risk: 'Риски',
  digital: 'Цифра и нормы',
};

type Row = readonly [id: string, name: string, fx: Skill['fx'], text: string];

/** The skills of a branch, in the order in which they are learned. Each costs more than the one before. */
const skillRows = (branch: SkillBranch, rows: readonly Row[]): Skill[] =>
  rows.map(([id, name, fx, text], tier) => ({ id, branch, tier, name, fx, text, cost: 6 + 5 * tier }));

// biome-ignore format: one skill a line
export const skillTree: readonly Skill[] = [
  ...skillRows('sales', [
    ['marketing', 'Маркетинг ЖК', { value: 0.03 }, 'Оценка +3%, буклет дочитывают до цены'],
    ['mortgage', 'Ипотека за один визит', { value: 0.03 }, 'Оценка +3%, ручку покупатель уносит с собой'],
    ['showroom', 'Шоу-рум и шоу-квартира', { value: 0.03 }, 'Оценка +3%'],
    ['finishing', 'Отделка под ключ', { value: 0.05 }, 'Оценка +5%, соседи сверлят в два раза реже'],
    ['yard', 'Двор без машин', { value: 0.05, rating: 0.2 }, 'Оценка +5%, репутация обычно +1 за каждый дом'],
    ['storage', 'Кладовка каждой квартире', { value: 0.03 }, 'Оценка +3%'],
    ['brand', 'Бренд девелопера', { value: 0.05, rep: 2 }, 'Оценка +5%, репутация +2 за каждый дом'],
    ['uk', 'Своя управляющая компания', { value: 0.03, claim: -0.15 }, 'Оценка +3%, претензий на 15% меньше'],
  ]),
  ...skillRows('cost', [
    ['tender', 'Тендер вместо знакомых', { build: -0.03 }, 'Стройка дешевле на 3%'],
    ['direct', 'Прямые закупки у заводов', { build: -0.03 }, 'Стройка −3%'],
    ['typical', 'Типовые решения', { build: -0.02, design: -5 }, 'Стройка −2%, проект дешевле на 5 млн Ŧ'],
    ['logist', 'Логистика площадки', { build: -0.03 }, 'Стройка −3%'],
    ['ve', 'Value engineering', { build: -0.05 }, 'Стройка −5%, и балкон остался на месте'],
    ['fleet', 'Свой парк техники', { build: -0.03 }, 'Стройка −3%, экскаватор никому не одалживаем'],
    ['escrow', 'Ранние продажи через эскроу', { rate: -0.005 }, 'Ставка −0,5 п.п.'],
    ['pf', 'Проектное финансирование', { rate: -0.005 }, 'Ставка −0,5 п.п.'],
  ]),
  ...skillRows('speed', [
    ['ppr', 'План работ до начала работ', { months: -0.05 }, 'Стройка −5% по времени, ссорятся заранее'],
    ['night', 'Ночная смена', { months: -0.05 }, 'Стройка −5% по времени'],
    ['precast', 'Сборный железобетон', { months: -0.06 }, 'Стройка −6% по времени'],
    ['winter', 'Тепляки и прогрев бетона', { months: -0.05, event: -0.05 }, 'Стройка −5%, морозы реже стопорят'],
    ['overlap', 'Отделка вслед за каркасом', { months: -0.05 }, 'Стройка быстрее на 5%'],
    ['crane', 'Второй кран на площадке', { months: -0.05 }, 'Стройка быстрее на 5%'],
    ['batching', 'Свой бетонный узел', { months: -0.05, delay: -0.08 }, 'Стройка −5% по времени, срывы ГП −8%'],
    ['4d', '4D-график стройки', { months: -0.06 }, 'Стройка −6% по времени'],
  ]),
  ...skillRows('quality', [
    ['incoming', 'Входной контроль материалов', { defect: -0.09 }, 'Дефектов на 9% меньше'],
    ['sample', 'Эталонный этаж', { defect: -0.09 }, 'Дефектов −9%, спорить почти не о чем'],
    ['lab', 'Своя лаборатория бетона', { defect: -0.12 }, 'Дефектов −12%'],
    ['supervision', 'Технадзор заказчика', { defect: -0.09, punch: 1 }, 'Дефектов −9%, +1 устранение в месяц'],
    ['training', 'Обучение бригад', { defect: -0.09 }, 'Дефектов −9%'],
    ['catalog', 'Каталог дефектов с фото', { defect: -0.09 }, 'Дефектов −9%, спорить почти не о чем'],
    ['checklists', 'Чек-листы приёмки', { punch: 1 }, '+1 устранение в месяц, галочки ставят на месте'],
    ['warranty', 'Гарантийная служба', { claim: -0.3 }, 'Претензий на 30% меньше, мастера знают по имени'],
  ]),
  ...skillRows('risk', [
    ['register', 'Реестр рисков', { event: -0.08 }, 'Неприятных событий на 8% меньше'],
    ['vetting', 'Проверка генподрядчика', { delay: -0.12 }, 'Срывы ГП на 12% короче'],
    ['insurance', 'Страхование ответственности', { event: -0.08 }, 'Событий −8%, мелкий шрифт прочитан'],
    ['reserve', 'Запасная бригада', { delay: -0.12 }, 'Срывы ГП −12%, отговорок ещё меньше'],
    ['lawyer', 'Юрист на приёмке квартир', { claim: -0.23 }, 'Претензий на 23% меньше, и все по делу'],
    ['stock', 'Запас материалов на месяц', { delay: -0.12 }, 'Срывы −12%'],
    ['penalties', 'Штрафы ГП в договоре', { delay: -0.12 }, 'Срывы ГП −12%, отговорок ещё меньше'],
    ['dispatch', 'Диспетчерская стройки', { delay: -0.12, event: -0.08 }, 'Срывы −12%, событий −8%'],
  ]),
  // Norms ask for most of these; some do nothing else.
  ...skillRows('digital', [
    ['signature', 'ЭЦП и доверенности в компании', {}, 'Сертификаты подписи и МЧД у инженеров: закрывает нормы по ЭЦП'],
    ['edo', 'ЭДО с подрядчиками', { build: -0.008 }, 'Стройка −0,8%, курьер заскучал'],
    ['schemas', 'ИД по XML-схемам', {}, 'Закрывает нормы по машиночитаемой ИД'],
    ['bim_std', 'BIM-стандарт компании', { design: -3 }, 'Проект дешевле на 3 млн Ŧ, слои названы одинаково'],
    ['cyber', 'Защита данных', { event: -0.03 }, 'Событий −3%, нужна для норм по защите данных'],
    ['tracking', 'Поставки на карте', { delay: -0.06 }, 'Срывы −6%'],
    ['cim', 'Цифровая модель к вводу', {}, 'Закрывает норму о цифровой модели при вводе'],
    ['ai_check', 'ИИ-проверка документации', {}, 'С ИИ-модулем экспертиза вне очереди'],
  ]),
];

export const skillById: Readonly<Record<string, Skill>> = Object.fromEntries(
  skillTree.map((skill) => [skill.id, skill]),
);
