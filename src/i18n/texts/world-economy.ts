/*
 * Supplies the pattern of a plot's address and the names and effects of three market phases, found
 * by their Russian text.
 */
import { rows } from './row.ts';

/**
 * The address uses named values, so each language sets its own order: house 5 comes first in
 * English and last in German. The percentages are plain text, repeated in all five languages, and
 * belong to the lookup key.
 */
export default rows(
  // the address of a plot
  ['{street}, {house}', '{house} {street}', '{street}{house}号', '{street} {house}', '{street}{house}番地'],

  // phases of the market
  ['Норма', 'Normal', '正常', 'Normal', '通常'],
  [
    'обычные цены и ставки',
    'usual prices and rates',
    '房价和利率如常',
    'übliche Preise und Zinsen',
    'いつもの価格と金利',
  ],
  ['Бум', 'Boom', '繁荣', 'Boom', '好況'],
  [
    'новые участки дороже на 20%, зато квартиры +4%, а кредит −1 п.п.',
    'new plots +20%, but apartments +4%, loans −1 pp',
    '新地块贵20%，但房价+4%，贷款利率−1个百分点',
    'neue Grundstücke +20 %, dafür Wohnungen +4 %, Kredite −1 Pp.',
    '新しい用地は+20%、住戸は+4%、金利は−1ポイント',
  ],
  ['Кризис', 'Crisis', '危机', 'Krise', '不況'],
  [
    'новые участки дешевле на 30%, но квартиры −3%, а кредит +1 п.п.',
    'new plots −30%, but apartments −3%, loans +1 pp',
    '新地块便宜30%，但房价−3%，贷款利率+1个百分点',
    'neue Grundstücke −30 %, dafür Wohnungen −3 %, Kredite +1 Pp.',
    '新しい用地は−30%、住戸は−3%、金利は+1ポイント',
  ],
);
