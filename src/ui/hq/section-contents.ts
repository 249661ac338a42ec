import type { Markup } from '../../base/markup.ts';
import type { HqSection } from '../common/session.ts';
import { renderLeagueTab } from './tabs/league.ts';
import { renderRegsTab } from './tabs/norms.ts';
import { renderOfficeTab, wireOfficeTab } from './tabs/office.ts';
import { renderResearchTab, wireResearchTab } from './tabs/research.ts';
import { renderSoftwareTab, wireSoftwareTab } from './tabs/software.ts';

export interface SectionContent {
  draw(): Markup;
  /** Brings what was drawn to life. */
  wire?(): void;
}

/** Sections with a page. People have a sheet of their own, which lies over whatever is open. */
export type PageSection = Exclude<HqSection, 'staff'>;

/** What is the same in the headquarters and over the building site. The map has a form for each. */
export const sectionContents: Readonly<Record<Exclude<PageSection, 'map'>, SectionContent>> = {
  office: { draw: renderOfficeTab, wire: wireOfficeTab },
  skills: { draw: renderResearchTab, wire: wireResearchTab },
  soft: { draw: renderSoftwareTab, wire: wireSoftwareTab },
  regs: { draw: renderRegsTab },
  rating: { draw: renderLeagueTab },
};
