import type { Scales } from './records/project.ts';

interface FocusMode {
  name: string;
  /** Factors on the team's work, by scale; 1 where a scale is missing. */
  weights: Partial<Scales>;
  /** Factor on the month's progress. */
  speed: number;
  text: string;
}

/** What the team puts first. */
export const focusModes: Readonly<Record<string, FocusMode>> = {
  balance: { name: 'Баланс', weights: {}, speed: 1, text: 'Всего понемногу' },
  quality: {
    name: 'Качество',
    weights: { q: 1.6, d: 1.2, p: 0.7, c: 0.8 },
    speed: 0.95,
    text: 'Качество и документы, чуть медленнее',
  },
  look: {
    name: 'Вид и комфорт',
    weights: { p: 1.6, c: 1.4, q: 0.8, d: 0.8 },
    speed: 1,
    text: 'Фасад, входные группы, двор',
  },
  tech: { name: 'Технологии', weights: { t: 1.7, d: 1.3, p: 0.8 }, speed: 1, text: 'BIM, инженерия, цифра' },
  fast: {
    name: 'Скорость',
    weights: { q: 0.7, p: 0.75, c: 0.75, t: 0.75, d: 0.75 },
    speed: 1.12,
    text: 'Быстрее на 12%, все шкалы растут хуже',
  },
};
