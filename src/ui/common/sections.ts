import { sectionLevels } from '../../world/tables/unlock-levels.ts';
import type { HqSection } from './session.ts';

interface SectionRow {
  key: HqSection;
  icon: string;
  label: string;
  /** Company level from which the section is open; missing: always. */
  level?: number;
}

const section = (key: HqSection, icon: string, label: string): SectionRow => ({
  key,
  icon,
  label,
  level: sectionLevels[key],
});

/** The sections of the headquarters, in the order of their tabs. */
export const hqSections: readonly SectionRow[] = [
  section('map', '🗺', 'Карта'),
  section('staff', '👥', 'Люди'),
  section('office', '🏢', 'Офис'),
  section('skills', '🎓', 'Развитие'),
  section('soft', '💻', 'Софт'),
  section('regs', '📋', 'Нормы'),
  section('rating', '🏆', 'Рейтинг'),
];
