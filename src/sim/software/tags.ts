/*
 * Records what each product is able to do, apart from its price and figures. The table is flat,
 * and `tagsOf` joins slot and key into one string, because a key such as 'orvix' recurs in every
 * slot with different tags. It covers starting and later products alike and is separate from the
 * live catalogue, so a change to a catalogue row leaves the tags as they are.
 */
import { ownRow } from '../../base/lookup.ts';
import type { Slot } from '../records/software.ts';

/** What a product can do, as norms ask for it and ratings count it. */
export type Tag =
  | 'eds'
  | 'bim'
  | 'ojr'
  | 'photo'
  | 'bank'
  | 'passes'
  | 'edo'
  | 'xml'
  | 'gisogd'
  | 'video'
  | 'reg'
  | 'domrf'
  | 'ai'
  | 'exchange'
  | 'clash'
  | 'schema';

/**
 * The record type asks for a label for each `Tag`, so a tag added to the union does not compile
 * until it has one here.
 */
export const tagLabels: Readonly<Record<Tag, string>> = {
  eds: 'ЭЦП',
  bim: 'BIM/ТИМ',
  ojr: 'Электронный ОЖР',
  photo: 'Фото с геометкой',
  bank: 'Отчёт банку',
  passes: 'Пропуска и учёт людей',
  edo: 'ЭДО',
  xml: 'Выгрузка в XML',
  gisogd: 'Обмен с ГИСОГД',
  video: 'Видеофиксация',
  reg: 'Реестр отечественного ПО',
  domrf: 'Отчёты на единый портал',
  ai: 'ИИ-проверка',
  exchange: 'Обмен документами',
  clash: 'Поиск коллизий',
  schema: 'ИД в XML-схемах',
};

/** By "slot:key". Free products can do nothing that a norm would ask for. */
export const productTags: Readonly<Record<string, readonly Tag[]>> = {
  'sod:svoy': ['reg'],
  'sod:plandok': ['eds', 'gisogd', 'exchange', 'reg'],
  'sod:dokii': ['eds', 'exchange'],
  'sod:orvix': ['eds', 'bim', 'gisogd', 'exchange', 'clash', 'reg'],
  'sod:tsifra': ['eds', 'bim', 'edo', 'reg'],
  'ksp:grafik': ['bank', 'reg'],
  'ksp:plandok': ['bank', 'reg'],
  'ksp:orvix': ['bank', 'bim', 'domrf', 'reg'],
  'ksp:tsifra': ['bank', 'reg'],
  'qc:sam': ['photo', 'reg'],
  'qc:kontur': ['photo', 'eds', 'reg'],
  'qc:orvix': ['photo', 'video', 'eds', 'bim', 'reg'],
  'qc:tnadzor': ['photo', 'video', 'reg'],
  'id:akto': ['ojr', 'reg'],
  'id:plandok': ['ojr', 'schema', 'eds', 'reg'],
  'id:orvix': ['ojr', 'schema', 'eds', 'bim', 'reg'],
  'handover:klyuch': ['reg'],
  'handover:kontur': ['eds', 'reg'],
  'handover:orvix': ['eds', 'domrf', 'reg'],
  'handover:domoy': ['eds', 'reg'],
  'mobile:foto': ['photo'],
  'mobile:kontur': ['photo', 'video', 'passes', 'reg'],
  'mobile:orvix': ['photo', 'video', 'passes', 'eds', 'reg'],
  'mobile:tsifra': ['photo', 'passes', 'reg'],
  'ai:iiprorab': ['ai'],
  'ai:dokii': ['ai'],
  'ai:orvix': ['ai', 'reg'],
  'ai:neiro': ['ai', 'reg'],
};

/**
 * A product without an entry, such as 'qc:none', gives an empty list, so callers can take the
 * length unchecked. In `softwareRating`, 'sod:plandok' with 4 tags against 6 for 'sod:orvix' gets
 * 10 * 4 / 6, about 6.7.
 */
export const tagsOf = (slot: Slot, key: string): readonly Tag[] => ownRow(productTags, `${slot}:${key}`) ?? [];
