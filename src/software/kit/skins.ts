import type { Slot } from '../../sim/records/software.ts';
import type { ScreenKey, Tier } from './context.ts';

/** Slots whose products have a screen of their own. */
export type ScreenSlot = Exclude<Slot, 'handover' | 'ai'>;

interface Skins {
  screen: ScreenKey;
  /** Tier and tab icon of the products with which a career begins. Later ones are ranked by price. */
  products: Readonly<Record<string, readonly [tier: Tier, icon: string]>>;
}

/** Tabs stand in this order. */
export const softSkins: Readonly<Record<ScreenSlot, Skins>> = {
  sod: {
    screen: 'docs',
    products: { excel: [1, '✉'], svoy: [1, '📁'], dokii: [2, '📄'], plandok: [3, '🗂'], orvix: [4, '✦'] },
  },
  ksp: { screen: 'ksp', products: { excel: [1, '▦'], grafik: [2, '📅'], plandok: [3, '📊'], orvix: [4, '✦'] } },
  qc: { screen: 'qc', products: { none: [1, '✎'], sam: [2, '☑'], kontur: [3, '📋'], orvix: [4, '✦'] } },
  id: { screen: 'idd', products: { paper: [1, '🗀'], akto: [2, '▤'], plandok: [3, '🗂'], orvix: [4, '✦'] } },
  mobile: { screen: 'phone', products: { chat: [1, '💬'], foto: [2, '🖼'], kontur: [3, '📋'], orvix: [4, '✦'] } },
};

export const newcomerIcon = '▣';

/** What the products of each tier can do where no market runs: the single round. */
export const tierFeatures: Readonly<Record<ScreenSlot, readonly [string[], string[], string[], string[]]>> = {
  sod: [
    ['list', 'status'],
    ['list', 'status', 'versions'],
    ['list', 'status', 'versions', 'approve_route', 'comments', 'dashboard'],
    ['list', 'status', 'versions', 'approve_route', 'comments', 'model_link', 'dashboard', 'collisions'],
  ],
  ksp: [
    ['table'],
    ['gantt'],
    ['table', 'gantt', 'today_line', 'baseline'],
    ['table', 'gantt', 'today_line', 'baseline', 'critical_path', 'forecast', 'auto_fact'],
  ],
  qc: [
    ['checklist'],
    ['checklist', 'photos', 'prescriptions'],
    ['checklist', 'photos', 'prescriptions', 'deadlines', 'gp_rating'],
    ['checklist', 'photos', 'prescriptions', 'deadlines', 'gp_rating', 'analytics'],
  ],
  id: [
    ['register'],
    ['register', 'templates'],
    ['register', 'templates', 'completeness', 'auto_from_ksp'],
    ['register', 'templates', 'esign', 'auto_from_ksp', 'completeness'],
  ],
  mobile: [
    ['photos'],
    ['photos', 'geotag'],
    ['photos', 'geotag', 'defects_on_plan', 'bim_pins'],
    ['photos', 'geotag', 'defects_on_plan', 'offline', 'video', 'bim_pins'],
  ],
};
