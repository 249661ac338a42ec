import { dateLabel, formatMoney } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { FormerCareer } from '../../../world/saving/former-careers.ts';
import { shortCompanyName } from '../../common/player-company.ts';

/** "Juniper Homes, year 3, mo. 9, capital Ŧ1,284M" */
export const careerLine = ({ company, month, cash }: Omit<FormerCareer, 'at'>): string =>
  translate('{company}, {date}, капитал {cash}', {
    company: shortCompanyName({ company }),
    date: dateLabel(month),
    cash: formatMoney(cash).replaceAll(' ', '\u00a0'),
  });
