import type { World } from '../records/world.ts';
import { type DiskStores, onDisk } from './disk.ts';

/** What tells a company from others without reading the whole of it. */
interface Summary {
  company: string;
  month: number;
  cash: number;
  /** Of the career. Earlier versions of the game have kept companies without it. */
  seed?: number;
}

/** A company that another one has replaced. It stays on the disk until the player gives it up. */
export interface FormerCareer extends Summary {
  /** When it was replaced, in milliseconds: no two of them share it. */
  at: number;
}

const keyOf = ({ at, company, month, cash, seed }: FormerCareer): IDBValidKey =>
  seed === undefined ? [at, company, month, cash] : [at, company, month, cash, seed];

/** The oldest first. */
let careers: readonly FormerCareer[] = [];

export const formerCareers = (): readonly FormerCareer[] => careers;

function withFormers({ former }: DiskStores, use: (found: FormerCareer[]) => void): void {
  const keys = former.getAllKeys();
  keys.onsuccess = () => {
    const found = keys.result as [number, string, number, number, number?][];
    use(found.map(([at, company, month, cash, seed]) => ({ at, company, month, cash, seed })));
  };
}

export function listFormerCareers(stores: DiskStores): void {
  withFormers(stores, (found) => {
    careers = found;
  });
}

/** Finds out whose companies the disk has. */
export async function findFormerCareers(): Promise<void> {
  try {
    await onDisk(listFormerCareers, 'readonly');
  } catch {
    // What cannot be read cannot be offered.
  }
}

/** Nothing where the text can't be read. A damaged one may hold anything. */
function summaryOf(text = ''): Summary | undefined {
  try {
    const { seed, month, player }: World = JSON.parse(text);
    const [company, cash] = [String(player.company), Number(player.cash) || 0];
    return { company, month: Number(month) || 0, cash, seed: Number(seed) || 0 };
  } catch {
    return undefined;
  }
}

/** Keeps a company that makes room for another one, unless `isTold` finds all of it among those that are kept already. */
export function keepFormer(stores: DiskStores, text: string, isTold = (_: readonly Summary[]) => false): void {
  const career = summaryOf(text);
  withFormers(stores, (found) => {
    if (!career || isTold(found)) return;
    const at = Math.max(Date.now(), (found.at(-1)?.at ?? 0) + 1);
    stores.former.put(text, keyOf({ ...career, at }));
  });
}

/** Of two copies of the career one makes way. Whatever the other doesn't tell is kept among the former companies. */
export function keepUntold(stores: DiskStores, loser: string | undefined, winner: string | undefined): void {
  if (loser === undefined || loser === winner) return;
  const career = summaryOf(loser);
  const tells = (other: Summary | undefined): boolean =>
    !!other && !!career && other.seed === career.seed && other.month >= career.month;
  if (!tells(summaryOf(winner))) keepFormer(stores, loser, (found) => found.some(tells));
}

/** The text of its file. */
export async function formerText(career: FormerCareer): Promise<string> {
  const text = await onDisk<string>(({ former }, answer) => {
    const found = former.get(keyOf(career));
    found.onsuccess = () => answer(found.result);
  }, 'readonly');
  if (text === undefined) throw new Error('The former company is gone from the disk.');
  return text;
}

export async function giveUpFormerCareer(career: FormerCareer): Promise<void> {
  careers = careers.filter(({ at }) => at !== career.at);
  try {
    await onDisk(({ former }) => former.delete(keyOf(career)));
  } catch {
    // It is offered again at the next start.
  }
}
