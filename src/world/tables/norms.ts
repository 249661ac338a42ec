/*
 * Holds the catalogue of building norms as plain data, with the types that describe a row. Each
 * row pairs a list of needs with what happens to a company that fails or meets them, and with the
 * time it has to prepare. Rows pass through one small helper that fills in a default lead time,
 * and the finished array is then indexed by id, so the list and the lookup share the same objects.
 * No need is checked and no effect applied here. Skills are named by the ids of the skill tree and
 * facilities by the keys of the office table.
 */
import type { CitySize } from '../../sim/records/plan.ts';
import type { Dept } from '../../sim/records/project.ts';
import type { Slot } from '../../sim/records/software.ts';
import type { Tag } from '../../sim/software/tags.ts';
import type { FacilityKey } from './office.ts';

/** One thing that a norm asks for. Which kind it is follows from the fields that it has. */
export interface Need {
  /** Software that can do this, in `slot` or anywhere. */
  f?: Tag;
  /** Alone: any paid product in this slot. */
  slot?: Slot;
  /** All paid software is in the national register. */
  allReg?: true;
  /**
   * Id of a skill in `skillTree`, such as 'bim_std'. It is a plain string, so the compiler does
   * not notice a misspelt or renamed one; change both tables together.
   */
  skill?: string;
  /** A department with at least the power `p`. */
  dept?: Dept;
  /**
   * Goes with `dept`, though the type does not tie the two together. The table uses 1 to 3, and a
   * higher number is harder to meet.
   */
  p?: number;
  /**
   * A facility of the office, as in 'server' for the norm 'cyber'. No level can be asked for here.
   * 'training' is both a facility and a skill id, so the choice between `item` and `skill`
   * matters.
   */
  item?: FacilityKey;
  /** At least this office level. */
  office?: number;
}

/** What a norm does to a house. */
export interface NormEffects {
  // Added: shares of the cost of building and of the value, months, yearly interest, millions.
  build?: number;
  /**
   * Fractions are allowed. A positive number lengthens the work and a negative one shortens it:
   * 'bim' has 1.5 as its penalty and -0.4 as its bonus.
   */
  months?: number;
  /**
   * A share, not per cent: 0.01 is one percentage point. 'bank_ksp' adds that as a penalty and
   * takes off 0.003, or 0.3 of a point, as a bonus.
   */
  rate?: number;
  /**
   * The sign runs the other way from its neighbours, since a higher value is good: the penalty of
   * 'portal' is -0.015, the bonus of 'energy' is 0.01.
   */
  value?: number;
  /**
   * Positive means money lost. Half of an odd fine is not whole: 5 becomes 2.5.
   */
  fine?: number;
  // Factors: owners' claims, defects, lost acts, bad events.
  claim?: number;
  /**
   * 1 changes nothing, so 1.2 means a fifth more defects. Halving a factor makes sense only for
   * its distance from 1: half of 1.2 is 1.1, while 0.6 would turn the penalty into a reward. The
   * skill table has an effect of the same name that is an added share, such as -0.09; the two
   * scales must not be mixed.
   */
  defect?: number;
  /**
   * A number here, the factor for lost acts, unlike the `id` of a norm, which is its key.
   */
  id?: number;
  event?: number;
}

/**
 * The needs are graded together: none met, some met or all met. A norm with a single need, such as
 * 'video', has no middle case. An empty `pen`, as in 'ai_fast', makes a norm that can only reward.
 */
export interface Norm {
  /**
   * Must be unique, because `regulationById` is keyed by it. Some ids, such as 'edo' and 'lab',
   * are also skill ids, but the two are looked up in separate tables.
   */
  id: string;
  title: string;
  text: string;
  /**
   * Fields in one entry narrow a single need, while separate entries are separate needs. 'keys'
   * wants 'eds' from software in the slot 'handover'; 'bank_qc' lists a slot and a feature that
   * count apart.
   */
  need: readonly Need[];
  /** For a company that meets none of the needs; half of it is taken. */
  pen: NormEffects;
  /** Months from the announcement until it is in force. */
  grace: number;
  /** Sizes of the cities where it applies; missing: everywhere. */
  scope?: readonly CitySize[];
  /** For a company that meets all of the needs. */
  bonus?: NormEffects;
}

/**
 * In months. Changing it moves each row that gives no `grace` of its own; 'registry' with 12 and
 * 'bim_fast' with 2 stay as they are.
 */
const usualGrace = 6;

/**
 * The default stands before the spread so that a row's own `grace` wins: 'eds' gets 6, 'registry'
 * keeps 12. Even a 0 would be kept. A `grace` written out as undefined would overwrite the
 * default, so leave the field out instead.
 */
const makeRegulation = (row: Omit<Norm, 'grace'> & { grace?: number }): Norm => ({ grace: usualGrace, ...row });

/**
 * Everything that the regulator and the banks come up with in fourteen years, in no order of time.
 * A description is one sentence; the papers quote it with a small first letter, so none begins with an abbreviation.
 */
export const regulationTable: readonly Norm[] = [
  makeRegulation({
    id: 'eds',
    title: 'Подпись только электронная',
    text: 'Документы стройки заверяют электронной подписью, фиолетовая печать больше ничего не доказывает.',
    need: [{ f: 'eds' }, { skill: 'signature' }, { dept: 'pto', p: 2 }],
    pen: { months: 0.8, build: 0.006 },
  }),
  makeRegulation({
    id: 'bim',
    title: 'Проект вместе с моделью',
    text: 'Экспертиза принимает проект только с информационной моделью, рулон чертежей теперь просто рулон.',
    need: [{ f: 'bim' }, { dept: 'design', p: 3 }, { skill: 'bim_std' }],
    pen: { months: 1.5, build: 0.01, fine: 10 },
    grace: 9,
    scope: ['big'],
    bonus: { months: -0.4 },
  }),
  makeRegulation({
    id: 'xml_id',
    title: 'ИД только в XML-схемах',
    text: 'Исполнительную документацию принимают в машиночитаемых XML-схемах Минстроя.',
    need: [{ f: 'schema' }, { skill: 'schemas' }, { dept: 'pto', p: 3 }],
    pen: { id: 1.6, fine: 6 },
  }),
  makeRegulation({
    id: 'ojr',
    title: 'Журнал работ без бумаги',
    text: 'Общий журнал работ ведут только в электронном виде.',
    need: [{ f: 'ojr' }, { dept: 'pto', p: 1 }],
    pen: { fine: 5, months: 0.4 },
  }),
  makeRegulation({
    id: 'gisogd',
    title: 'Документы через ГИСОГД',
    text: 'Разрешения и документы по объекту подают через региональную ГИСОГД.',
    need: [{ f: 'gisogd' }, { dept: 'pto', p: 2 }],
    pen: { months: 0.8 },
  }),
  makeRegulation({
    id: 'photo',
    title: 'Фото скрытых работ с места',
    text: 'Скрытые работы принимают только с фото и геометкой.',
    need: [{ f: 'photo' }, { dept: 'qc', p: 2 }],
    pen: { fine: 6, defect: 1.1 },
  }),
  makeRegulation({
    id: 'video',
    title: 'Камеры на каждой стройке',
    text: 'Площадку круглые сутки снимают на видео, и инспектор смотрит его как сериал.',
    need: [{ f: 'video' }],
    pen: { fine: 4, event: 1.1 },
  }),
  makeRegulation({
    id: 'registry',
    title: 'Только отечественное ПО',
    text: 'Платные программы застройщика должны быть в реестре, привычку к остальным придётся удалить.',
    need: [{ allReg: true }],
    pen: { fine: 8, months: 0.5 },
    grace: 12,
  }),
  makeRegulation({
    id: 'bank_ksp',
    title: 'Транши по цифровому графику',
    text: 'Банки выдают транши по проектному финансированию только по цифровому графику план/факт.',
    need: [{ f: 'bank' }, { dept: 'fin', p: 2 }],
    pen: { rate: 0.01 },
    bonus: { rate: -0.003 },
  }),
  makeRegulation({
    id: 'bank_qc',
    title: 'Транш после цифрового стройконтроля',
    text: 'Банк платит за этап, когда видит его приёмку с фотографиями, честное слово прораба в залог не берут.',
    need: [{ slot: 'qc' }, { f: 'photo' }],
    pen: { rate: 0.008, months: 0.5 },
  }),
  makeRegulation({
    id: 'portal',
    title: 'Стройка на едином портале',
    text: 'Застройщик ежемесячно публикует фото и график стройки на едином портале.',
    need: [{ f: 'domrf' }, { dept: 'sales', p: 1 }],
    pen: { value: -0.015, fine: 3 },
  }),
  makeRegulation({
    id: 'passes',
    title: 'Учёт людей на площадке',
    text: 'Рабочих считают на входе и на выходе, и эти два числа должны совпасть.',
    need: [{ f: 'passes' }, { dept: 'legal', p: 1 }],
    pen: { fine: 6 },
  }),
  makeRegulation({
    id: 'edo',
    title: 'Договоры и акты через ЭДО',
    text: 'Застройщик и подрядчики обмениваются только электронными документами, курьер с папкой свободен.',
    need: [{ f: 'edo' }, { skill: 'edo' }, { dept: 'fin', p: 1 }],
    pen: { build: 0.005, months: 0.3 },
  }),
  makeRegulation({
    id: 'energy',
    title: 'Энергоэффективность не ниже B',
    text: 'Новые дома должны иметь класс энергоэффективности не ниже B.',
    need: [{ dept: 'design', p: 2 }, { skill: 've' }],
    pen: { build: 0.012 },
    bonus: { value: 0.01 },
  }),
  makeRegulation({
    id: 'access',
    title: 'Вход без ступеней',
    text: 'Вход, лифт и двор проектируют для колясок, пандус круче лестницы не засчитывают.',
    need: [{ dept: 'design', p: 1 }],
    pen: { build: 0.006, months: 0.3 },
  }),
  makeRegulation({
    id: 'lab',
    title: 'Лабораторный контроль бетона',
    text: 'Входной лабораторный контроль бетона и арматуры обязателен на каждом объекте.',
    need: [{ skill: 'lab' }, { skill: 'incoming' }, { dept: 'qc', p: 2 }],
    pen: { defect: 1.2, fine: 5 },
  }),
  makeRegulation({
    id: 'marking',
    title: 'Маркировка стройматериалов',
    text: 'Стройматериалы маркируются, застройщик ведёт учёт поступлений.',
    need: [{ skill: 'incoming' }, { f: 'ojr' }],
    pen: { fine: 4, build: 0.004 },
  }),
  makeRegulation({
    id: 'finish',
    title: 'Гарантия на отделку 3 года',
    text: 'За обои, плитку и двери застройщик отвечает три года, а не до первого гвоздя в стене.',
    need: [{ skill: 'warranty' }, { slot: 'handover' }, { dept: 'legal', p: 1 }],
    pen: { claim: 1.25 },
  }),
  makeRegulation({
    id: 'keys',
    title: 'Ключи по электронному акту',
    text: 'Квартиру передают по акту с электронной подписью, ручка на верёвочке уходит на пенсию.',
    need: [{ f: 'eds', slot: 'handover' }],
    pen: { claim: 1.1, months: 0.3 },
  }),
  makeRegulation({
    id: 'twin',
    title: 'Цифровая модель при вводе',
    text: 'Вместе с домом сдают его цифровую модель, и этажей в них должно быть поровну.',
    need: [{ f: 'bim' }, { skill: 'cim' }, { dept: 'pto', p: 2 }],
    pen: { months: 1, fine: 8 },
    grace: 9,
    scope: ['big', 'mid'],
  }),
  makeRegulation({
    id: 'ai_fast',
    title: 'Экспертиза с ИИ-проверкой вне очереди',
    text: 'Экспертиза принимает вне очереди проекты, проверенные ИИ-помощником.',
    need: [{ f: 'ai' }, { skill: 'ai_check' }],
    pen: {},
    grace: 2,
    bonus: { months: -0.6 },
  }),
  makeRegulation({
    id: 'cyber',
    title: 'Данные дольщиков под замком',
    text: 'Паспорта дольщиков хранят на защищённом сервере, а пароль от него — не на стикере под клавиатурой.',
    need: [{ skill: 'cyber' }, { item: 'server' }],
    pen: { fine: 5 },
  }),
  makeRegulation({
    id: 'escrow',
    title: 'Сверка счетов эскроу',
    text: 'Банк сверяет каждую проданную квартиру со счётом эскроу, лишних квартир быть не должно.',
    need: [{ skill: 'escrow' }, { dept: 'fin', p: 3 }],
    pen: { rate: 0.008 },
  }),
  makeRegulation({
    id: 'insure',
    title: 'Страховка на случай дольщиков',
    text: 'Обязательное страхование ответственности застройщика перед дольщиками.',
    need: [{ skill: 'insurance' }],
    pen: { fine: 6 },
  }),
  makeRegulation({
    id: 'experts',
    title: 'Национальный реестр специалистов',
    text: 'Главные инженеры и прорабы обязаны быть в национальном реестре специалистов.',
    need: [{ dept: 'pm', p: 2 }, { dept: 'pto', p: 2 }, { item: 'training' }],
    pen: { months: 0.6, fine: 4 },
  }),
  makeRegulation({
    id: 'permits',
    title: 'Наряд-допуск в телефоне',
    text: 'Работы повышенной опасности только по электронным нарядам-допускам.',
    need: [{ slot: 'mobile' }, { dept: 'qc', p: 1 }],
    pen: { fine: 5, event: 1.1 },
  }),
  makeRegulation({
    id: 'waste',
    title: 'Путь строительного мусора',
    text: 'Каждый самосвал с отходами отслеживают до полигона, ближайший овраг полигоном не является.',
    need: [{ dept: 'pm', p: 2 }],
    pen: { build: 0.004, fine: 3 },
  }),
  makeRegulation({
    id: 'picky',
    title: 'Приёмка с фонариком и уровнем',
    text: 'Дольщики придирчивее: дефекты отделки при передаче заметнее.',
    need: [{ slot: 'qc' }, { skill: 'checklists' }],
    pen: { claim: 1.15, defect: 1.05 },
  }),
  makeRegulation({
    id: 'archive',
    title: 'Цифровой архив дома',
    text: 'Исполнительную документацию хранят в цифре, пока стоит дом, а дом обещали построить надолго.',
    need: [{ slot: 'id' }, { dept: 'pto', p: 2 }],
    pen: { id: 1.4 },
  }),
  makeRegulation({
    id: 'bim_fast',
    title: 'Ускоренная экспертиза для BIM',
    text: 'Проекты с информационной моделью смотрят первыми, экспертам нравится её крутить.',
    need: [{ f: 'bim' }, { dept: 'design', p: 1 }],
    pen: {},
    grace: 2,
    bonus: { months: -0.5 },
  }),
];

/**
 * Built once when the module loads, so it must come after the table. With two equal ids the later
 * row would silently win here, while the array kept both. An unknown id gives undefined at run
 * time, although the declared type promises a norm.
 */
export const regulationById: Readonly<Record<string, Norm>> = Object.fromEntries(
  regulationTable.map((norm) => [norm.id, norm]),
);
