import type { Dept, Scales } from '../../../src/sim/records/project.ts';
import { defaultStack } from '../../../src/sim/software/catalogue.ts';
import { starLevel } from '../../../src/world/company/staff.ts';
import type { Company, StaffMember } from '../../../src/world/records/company.ts';
import type { World } from '../../../src/world/records/world.ts';

/** Somebody with every skill at `skill`, unless `own` says otherwise. 30 makes two stars, 73 five. */
export function person(
  id: string,
  dept: Dept,
  skill: number,
  own: Partial<StaffMember & { skills: Partial<Scales> }> = {},
) {
  const { skills, ...fields } = own;
  const st = { q: skill, p: skill, c: skill, t: skill, d: skill, ...skills };
  const member: StaffMember = { id, name: id, dept, lvl: starLevel({ st }), st, spd: 1, perks: [], busy: 0, ...fields };
  return member;
}

/** A new company that employs nobody yet. */
export const sampleCompany = (fields: Partial<Company> = {}): Company => ({
  id: 'p',
  company: 'Проба',
  cash: 600,
  rep: 30,
  rp: 0,
  skills: {},
  officeLvl: 1,
  items: {},
  office: {},
  staff: [],
  cands: [],
  stack: { ...defaultStack },
  owned: {},
  active: null,
  history: [],
  tails: [],
  bankrupt: false,
  over: false,
  ...fields,
});

/** The country in its first month, with nobody in it but the company. */
export const sampleWorld = (player: Partial<Company> = {}, fields: Partial<World> = {}): World => ({
  v: 2,
  seed: 1,
  rs: 1,
  month: 0,
  cities: {},
  rivals: [],
  player: sampleCompany(player),
  jk: 0,
  regs: [],
  mods: [],
  releases: [],
  news: [],
  ...fields,
});
