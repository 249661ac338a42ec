import type { Dept } from '../../../sim/records/project.ts';
import type { ClutterKind, ScreenLook } from '../kit/records.ts';

/** Who sits together, from the first seat on. */
export const departmentOrder: readonly Dept[] = ['pm', 'design', 'qc', 'pto', 'sales', 'legal', 'fin'];

/** What a department has on its monitors. Half dark, half paper: a row of desks sparkles without flicker. */
export const screenLooks: Readonly<Record<Dept, ScreenLook>> = {
  pm: { bg: '#1d2636', ink: ['#e08a4a', '#5ab0ff', '#7cc29a', '#e8c860'], kind: 'bars' },
  design: { bg: '#163256', ink: ['#cfe3ff'], kind: 'bim' },
  qc: { bg: '#f1efe8', ink: ['#3e9b6a', '#8a8f98'], kind: 'check' },
  pto: { bg: '#f4f1ea', ink: ['#6a7484'], kind: 'doc' },
  sales: { bg: '#20283a', ink: ['#7cc29a', '#ff9a5a'], kind: 'chart' },
  legal: { bg: '#f4f1ea', ink: ['#5b6670'], kind: 'doc' },
  fin: { bg: '#f3f5ee', ink: ['#3f8f86', '#c8743a', '#9aa0a3'], kind: 'sheet' },
};

/** Small things on desks. `none` keeps some places bare. */
export const clutterKinds: readonly ClutterKind[] = [
  'mug',
  'papers',
  'plant',
  'hardHat',
  'folders',
  'book',
  'lamp',
  'photo',
  'none',
];
