import type { Scale } from './records/project.ts';

/** The five things that a house is judged on, always in this order. */
export const projectScales: Readonly<Record<Scale, string>> = {
  q: 'Качество',
  p: 'Презентабельность',
  c: 'Комфорт',
  t: 'Технологичность',
  d: 'Документация',
};

export const scaleKeys = Object.keys(projectScales) as Scale[];
