import { markTab } from '../../common/widgets/tab-state.ts';

/** The panels behind the tabs of the feed, in the order of the page, with the class by which each is laid out. */
export const tabPanels = {
  feed: 'feed',
  docs: 'dsh-scroll',
  ksp: 'dsh-scroll',
  qc: 'dsh-scroll',
  idd: 'dsh-scroll',
  phone: 'dsh-scroll',
  mg: 'mg',
  sales: 'sales',
} as const;
export type TabPanel = keyof typeof tabPanels;

/** A panel while somebody can see it: the others need no drawing. */
export function shownPanel(id: TabPanel): HTMLElement | undefined {
  const panel = document.getElementById(id);
  return panel && !panel.hidden ? panel : undefined;
}

/** Brings a tab to the front. What its panel shows is drawn by whoever calls. */
export function chooseTab(id: TabPanel): void {
  for (const tab of document.querySelectorAll<HTMLElement>('.feedpanel [data-tab]')) {
    markTab(tab, tab.dataset.tab === id);
  }
  for (const key of Object.keys(tabPanels)) {
    const panel = document.getElementById(key);
    if (panel) panel.hidden = key !== id;
  }
}
