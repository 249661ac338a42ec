import { html, type Markup } from '../../base/markup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { formatInt } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { levelProgress, levelThreshold } from '../../world/company/levels.ts';
import { sectionLevels } from '../../world/tables/unlock-levels.ts';
import { softwareHelpButton, wireSoftwareHelp } from '../common/guide/software.ts';
import { buildUnderway, isSectionLocked } from '../common/player-company.ts';
import { type HqSection, session } from '../common/session.ts';

/** Why a section has to wait for the keys of the present house. */
const buildLockTexts: Partial<Record<HqSection, string>> = {
  skills:
    'Навыки компании изучаются только между стройками. Очки исследований копятся, потратить их можно после сдачи дома.',
  soft: 'Посреди стройки новый софт никто не успеет освоить. Выбрать его можно после сдачи дома.',
};

const isWaitingForKeys = (section: HqSection): boolean => buildUnderway() && buildLockTexts[section] !== undefined;

/** A closed section is there to look at: its controls are not brought to life. */
export const isSectionClosed = (section: HqSection): boolean => isSectionLocked(section) || isWaitingForKeys(section);

/** Brings a section to life, as far as it is open. What software is good for can be read at any time. */
export function wireSection(section: HqSection, wire?: () => void): void {
  if (!isSectionClosed(section)) wire?.();
  else if (section === 'soft') wireSoftwareHelp();
}

const lockBox = (section: HqSection, heading: string, text: string, content: Markup): Markup =>
  html`<section class="panel lockbox">
    <h2>${heading}</h2>
    <p class="muted">${text}</p>
    ${section === 'soft' && softwareHelpButton()}
    <div class="preview" inert>${content}</div>
  </section>`;

/** Says from which level the section is open, over a look at what it will hold. */
function levelLockBanner(section: HqSection, content: Markup): Markup {
  const { career } = session;
  if (!career || !isSectionLocked(section)) return content;
  const level = sectionLevels[section] ?? 1;
  const { lv, xp } = levelProgress(career);
  const missing = Math.max(0, roundHalfUp(levelThreshold(level) - xp));
  const remark = section === 'soft' ? translate(', а пока хватает почты и блокнота') : '';
  return lockBox(
    section,
    translate('🔒 Откроется на уровне {0}{1}', [level, remark]),
    translate('Сейчас у компании уровень {0}. До уровня {1} не хватает опыта: {2}. Его дают дома, люди и подряды.', [
      lv,
      level,
      formatInt(missing),
    ]),
    content,
  );
}

/** The same for sections that rest while a house is being built. */
function buildLockBanner(section: HqSection, content: Markup): Markup {
  const text = buildLockTexts[section];
  return text && isWaitingForKeys(section)
    ? lockBox(section, translate('🔒 Между стройками'), translate(text), content)
    : content;
}

export const withLockBanners = (section: HqSection, content: Markup): Markup =>
  buildLockBanner(section, levelLockBanner(section, content));
