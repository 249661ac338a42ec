import type { Project } from '../../sim/records/project.ts';

export interface Campaign {
  name: string;
  cost: number;
  /** Marketing points, before anything weakens or strengthens them. */
  pts: number;
  /** Months until it may run again. */
  cd: number;
  when?(project: Pick<Project, 'progress'>): boolean;
}

/** Advertising for a house, from cheap to loud. */
export const campaigns: Readonly<Record<string, Campaign>> = {
  posts: { name: 'Посты с котом прораба', cost: 0.5, pts: 1, cd: 2 },
  reels: { name: 'Рилсы со стройки', cost: 1.5, pts: 3, cd: 3 },
  target: { name: 'Таргет на молодожёнов', cost: 4, pts: 6, cd: 3 },
  outdoor: { name: 'Билборды по городу', cost: 8, pts: 10, cd: 4 },
  tv: { name: 'Ролик перед новостями', cost: 15, pts: 16, cd: 6 },
  // A party needs a courtyard to stand in.
  fest: { name: 'Праздник во дворе', cost: 25, pts: 22, cd: 8, when: ({ progress }) => progress > 0.6 },
};
