/*
 * Turns a company's name, month and cash into the single line of text by which the menu and the
 * question before a replacement tell careers apart.
 */
import { dateLabel, formatMoney } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { World } from '../../../world/records/world.ts';
import type { FormerCareer } from '../../../world/saving/former-careers.ts';
import { shortCompanyName } from '../../common/player-company.ts';

/** "Juniper Homes, year 3, mo. 9, capital Ŧ1,284M" */
export const careerLine = ({ company, month, cash }: Pick<FormerCareer, 'company' | 'month' | 'cash'>): string =>
  translate('{company}, {date}, капитал {cash}', {
    company: shortCompanyName({ company }),
    date: dateLabel(month),
    cash: formatMoney(cash).replaceAll(' ', '\u00a0'),
  });

/**
 * The month belongs to the world, name and cash to its player, so they are gathered here into one
 * flat record.
 */
export const lineOf = ({ month, player: { company, cash } }: World): string => careerLine({ company, month, cash });
