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

/** For bars and marks that have no room for the name. */
export const scaleShortNames: Readonly<Record<Scale, string>> = {
  q: 'Кач',
  p: 'Вид',
  c: 'Комф',
  t: 'Тех',
  d: 'Док',
};

/** Surfaces only: as text they are too pale. */
export const statColours: Readonly<Record<Scale, string>> = {
  q: '#3fb56b',
  p: '#ff7a45',
  c: '#4f7cff',
  t: '#a066ff',
  d: '#e0a100',
};
