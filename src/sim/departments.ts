import type { Dept, Scales } from './records/project.ts';

interface Department {
  name: string;
  short: string;
  color: string;
  /** What a strong department brings. */
  text: string;
}

/** In the order in which departments are listed and drawn from. */
export const departments: Readonly<Record<Dept, Department>> = {
  pm: { name: 'Управление проектом', short: 'РП', color: '#4f7cff', text: 'Стройка идёт ровнее, меньше задержек' },
  design: { name: 'Проектирование', short: 'Проект', color: '#a066ff', text: 'Меньше коллизий, свой BIM' },
  qc: {
    name: 'Служба контроля',
    short: 'СК',
    color: '#3fb56b',
    text: 'Видят больше дефектов, быстрее закрывают замечания',
  },
  pto: { name: 'Технический отдел', short: 'ПТО', color: '#e0a100', text: 'Акты не теряются' },
  sales: { name: 'Продажи и маркетинг', short: 'Продажи', color: '#ff7a45', text: 'Квартиры продаются дороже' },
  legal: { name: 'Юристы', short: 'Юр', color: '#d6679a', text: 'Чаще выигрывают споры с жильцами' },
  fin: { name: 'Финансы', short: 'Фин', color: '#2bb3c0', text: 'Ставка банка ниже' },
};

/** Short job titles: who signs a decision. */
export const departmentTitles: Readonly<Record<Dept, string>> = {
  pm: 'РП',
  design: 'ГИП',
  qc: 'инженер СК',
  pto: 'инженер ПТО',
  sales: 'менеджер продаж',
  legal: 'юрист',
  fin: 'финансист',
};

/** How strongly a department works on each scale. What is missing has its own default where it is read. */
export const departmentWeights: Readonly<Record<Dept, Partial<Scales>>> = {
  pm: { c: 0.5, q: 0.3, d: 0.2 },
  design: { t: 0.45, c: 0.35, p: 0.2 },
  qc: { q: 0.8, d: 0.2 },
  pto: { d: 0.8, q: 0.2 },
  sales: { p: 0.9, c: 0.1 },
  legal: { d: 0.7, p: 0.3 },
  fin: { d: 0.5, c: 0.2 },
};
