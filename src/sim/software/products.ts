/*
 * Holds the figures for the software a house can run on, one table of rows per slot.
 * `startingProducts` is cloned into the live `catalogue`, while `laterProducts` waits in reserve:
 * `productRow` looks there when the catalogue lacks a key, and last of all takes the slot's free
 * product. Each slot therefore needs its row of cost 0 under the key that `defaultStack` names.
 * That row also decides which parameters a shared vendor can strengthen, since `slotKinds` reads
 * its fields once at load. A parameter left out of it gets no synergy, even if the paid rows have
 * it.
 */
import type { Product, Slot } from '../records/software.ts';

/**
 * Rows go by slot first and by product key second, so one key can stand for different rows:
 * 'plandok' costs 11 under `sod` and 4 under `ksp`. The record asks for each slot, which is why
 * `laterProducts` keeps an empty `id`. The inner key is a plain string, so the compiler does not
 * catch a misspelt one. The `Readonly` wrappers here cover slots and keys but add no protection to
 * the fields inside a row.
 */
export type ProductTable = Readonly<Record<Slot, Readonly<Record<string, Product>>>>;

/**
 * A vendor's key in `vendors` has to equal the `vendor` field of its rows. One that is not listed,
 * such as 'svoy', counts as a single slot in `vendorCount`, so its synergy stays 1. For a listed
 * one the stack itself is counted: 'kontur' in `qc`, `handover` and `mobile` gives 3, a factor of
 * 1 + 2 * CFG.synergy. `modules` has no part in that; it feeds the integration mark, where 3
 * modules give 10 * 3 / 7, about 4.3.
 */
interface Vendor {
  /**
   * Matching goes by the vendor's key and not by this text, so a new name changes neither synergy
   * nor marks.
   */
  name: string;
  /** In how many slots the vendor has a product. */
  modules: number;
}

/** The vendor that is ahead of all others, and the key of its product in every slot. */
export const topVendor = 'x';
/**
 * Differs from `topVendor`: this is the key of a row, that is the value in the row's `vendor`
 * field. `topVendorStack` puts this key in each slot, so a slot without such a row would quietly
 * fall back to its free product. The starting rows under it also set the divisors in
 * `softwareRating`: for `handover`, 10 * 0.3 / 0.3 gives a strength of 10.
 */
export const topProduct = 'orvix';

/** The vendors whose products strengthen each other. */
export const vendors: Readonly<Record<string, Vendor>> = {
  x: { name: 'Lumora', modules: 7 },
  plandok: { name: 'ПланДок', modules: 3 },
  kontur: { name: 'СтройКонтур', modules: 3 },
  dokii: { name: 'ДокИИ', modules: 2 },
  tsifra: { name: 'ЦифраСтрой', modules: 3 },
};

/** What a slot is called where there is little room. */
export const slotLabels: Readonly<Record<Slot, string>> = {
  sod: 'СОД',
  ksp: 'КСП',
  qc: 'СК',
  id: 'ИД',
  handover: 'Передача',
  mobile: 'Мониторинг',
  ai: 'ИИ',
};

/** Every loop over slots runs in this order. */
export const softwareSlots = Object.keys(slotLabels) as readonly Slot[];

/** What can be bought when a career begins. The market changes copies of these rows, never the rows. */
export const startingProducts: ProductTable = {
  sod: {
    excel: { name: 'Почта и Excel', cost: 0, rollout: 0, approve: 1.5, catchCollisions: 0 },
    svoy: {
      name: 'Своя СОД',
      vendor: 'svoy',
      cost: 6,
      rollout: 3,
      approve: 1.2,
      catchCollisions: 0,
      breakChance: 0.25,
    },
    plandok: { name: 'ПланДок СОД', vendor: 'plandok', cost: 11, rollout: 2, approve: 1.1, catchCollisions: 0.15 },
    dokii: { name: 'ДокИИ СОД', vendor: 'dokii', cost: 9, rollout: 1, approve: 1.1, catchCollisions: 0.15 },
    orvix: { name: 'Lumora СОД', vendor: 'x', cost: 17, rollout: 1, approve: 0.85, catchCollisions: 0.5 },
  },
  ksp: {
    excel: { name: 'График в Excel', cost: 0, delayMult: 1, see: false },
    grafik: { name: 'ГрафикПро КСП', vendor: 'grafik', cost: 3, delayMult: 0.92, see: true },
    plandok: { name: 'ПланДок КСП', vendor: 'plandok', cost: 4, delayMult: 0.88, see: true },
    orvix: { name: 'Lumora КСП', vendor: 'x', cost: 8, delayMult: 0.8, see: true },
  },
  qc: {
    none: { name: 'Прораб с блокнотом', cost: 0, rollout: 0, detect: 0.1, dispute: 0, punchFind: 0.35, punchFix: 0 },
    sam: {
      name: 'СтройСам СК',
      vendor: 'sam',
      cost: 8,
      rollout: 0,
      app: false,
      detect: 0.3,
      dispute: 0.5,
      punchFind: 0.55,
      punchFix: 0,
    },
    kontur: {
      name: 'СтройКонтур СК',
      vendor: 'kontur',
      cost: 14,
      rollout: 1,
      app: false,
      detect: 0.4,
      dispute: 0.35,
      punchFind: 0.65,
      punchFix: 1,
    },
    orvix: {
      name: 'Lumora СК',
      vendor: 'x',
      cost: 21,
      rollout: 1,
      app: true,
      detect: 0.65,
      dispute: 0.12,
      punchFind: 0.82,
      punchFix: 2,
      revealsGp: true,
      subSwap: true,
    },
  },
  id: {
    paper: { name: 'Папки с актами', cost: 0, missingChance: 0.35, missingMonths: [1, 3] },
    akto: { name: 'АктоМат ИД', vendor: 'akto', cost: 4, missingChance: 0.2, missingMonths: [1, 2] },
    plandok: { name: 'ПланДок ИД', vendor: 'plandok', cost: 6, missingChance: 0.15, missingMonths: [1, 2] },
    orvix: { name: 'Lumora ИД', vendor: 'x', cost: 8, missingChance: 0.03, missingMonths: [1, 1] },
  },
  handover: {
    paper: { name: 'Бумага', cost: 0, lateFix: 1, rating: 0 },
    klyuch: { name: 'Ключница Передача', vendor: 'klyuch', cost: 3, lateFix: 0.9, rating: 0.15 },
    kontur: { name: 'СтройКонтур Передача', vendor: 'kontur', cost: 5, lateFix: 0.8, rating: 0.2 },
    orvix: { name: 'Lumora Передача', vendor: 'x', cost: 6, lateFix: 0.7, rating: 0.3 },
  },
  mobile: {
    chat: { name: 'Чат прорабов', cost: 0, detect: 0, dispute: 1, idMult: 1, fix: 0 },
    foto: { name: 'ФотоФакт Мобайл', vendor: 'foto', cost: 3, detect: 0.02, dispute: 0.85, idMult: 0.9, fix: 0 },
    kontur: {
      name: 'СтройКонтур Мобайл',
      vendor: 'kontur',
      cost: 5,
      detect: 0.04,
      dispute: 0.7,
      idMult: 0.8,
      fix: 0,
    },
    orvix: { name: 'Lumora Мобайл', vendor: 'x', cost: 7, detect: 0.06, dispute: 0.5, idMult: 0.6, fix: 1 },
  },
  ai: {
    none: { name: 'Без помощника', cost: 0, approveMult: 1, catchCollisions: 0 },
    iiprorab: { name: 'Прораб ИИ', vendor: 'iiprorab', cost: 3, approveMult: 0.95, catchCollisions: 0.05 },
    dokii: { name: 'ДокИИ ИИ', vendor: 'dokii', cost: 6, approveMult: 0.9, catchCollisions: 0.1 },
    orvix: { name: 'Lumora ИИ', vendor: 'x', cost: 8, approveMult: 0.85, catchCollisions: 0.15 },
  },
};

/** What comes on the market in the course of a career. */
export const laterProducts: ProductTable = {
  sod: {
    tsifra: {
      name: 'ЦифраСтрой СОД',
      vendor: 'tsifra',
      cost: 13,
      rollout: 2,
      approve: 1,
      catchCollisions: 0.25,
      desc: 'Согласования идут по маршруту, внедрение 2 мес. Коллизии ловит чаще ПланДока, но до Lumora далеко.',
    },
  },
  ksp: {
    tsifra: {
      name: 'ЦифраСтрой КСП',
      vendor: 'tsifra',
      cost: 6,
      delayMult: 0.85,
      see: true,
      desc: 'График помнит базовый план и сам зовёт подрядчика, когда тот опаздывает.',
    },
  },
  qc: {
    tnadzor: {
      name: 'ТехНадзор СК',
      vendor: 'tnadzor',
      cost: 17,
      rollout: 1,
      app: true,
      detect: 0.45,
      dispute: 0.3,
      punchFind: 0.69,
      punchFix: 1,
      desc: 'Инженер обходит этажи с телефоном: фото, видео, предписание на месте. Справочник дефектов пока тонкий.',
    },
  },
  id: {},
  handover: {
    domoy: {
      name: 'Домой Передача',
      vendor: 'domoy',
      cost: 4,
      lateFix: 0.85,
      rating: 0.18,
      desc: 'Жилец сам отправляет замечание и видит, кто чинит его окно.',
    },
  },
  mobile: {
    tsifra: {
      name: 'ЦифраСтрой Мобайл',
      vendor: 'tsifra',
      cost: 6,
      detect: 0.05,
      dispute: 0.6,
      idMult: 0.7,
      fix: 0,
      desc: 'Фото с геометкой, дефекты на плане этажа и пропуска в одном приложении.',
    },
  },
  ai: {
    neiro: {
      name: 'НейроСмета ИИ',
      vendor: 'neiro',
      cost: 7,
      approveMult: 0.88,
      catchCollisions: 0.12,
      desc: 'Сверяет смету с чертежами и находит то, чего на чертеже нет. Иногда находит и то, чего нет в смете.',
    },
  },
};
