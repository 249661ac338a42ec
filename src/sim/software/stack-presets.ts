import type { Stack } from '../records/software.ts';
import { catalogue, defaultStack } from './catalogue.ts';
import { softwareSlots, topVendor } from './products.ts';

interface StackPreset {
  /** Whose products fill the slots; missing: the free ones do. */
  vendor?: string;
  label: string;
}

/** Ready-made stacks for a single round, where nothing has to be rolled out first. */
export const stackPresets: readonly StackPreset[] = [
  { vendor: topVendor, label: 'Всё на Lumora' },
  { vendor: 'plandok', label: 'Документы на ПланДок' },
  { vendor: 'kontur', label: 'Площадка на СтройКонтуре' },
  { vendor: 'dokii', label: 'Документы и ИИ на ДокИИ' },
  { label: 'Без платного софта' },
];

/** Everything that the vendor offers, and free products where it has none. */
export function presetStack(vendor?: string): Stack {
  const products = softwareSlots.map((slot) => {
    const own = Object.entries(catalogue[slot]).find(([, row]) => vendor && row.vendor === vendor);
    return [slot, own?.[0] ?? defaultStack[slot]];
  });
  return Object.fromEntries(products);
}
