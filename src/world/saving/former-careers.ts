import type { World } from '../records/world.ts';
import { type DiskStores, onDisk } from './disk.ts';
import { writeCareer } from './write.ts';

/** A company that another one has replaced. It stays on the disk until the player gives it up. */
export interface FormerCareer {
  /** When it was replaced, in milliseconds: no two of them share it. */
  at: number;
  company: string;
  month: number;
  cash: number;
}

/** The oldest first. */
let careers: FormerCareer[] = [];

/** Those that were replaced in this run of the game: they can be had even where the disk refuses them. */
const texts = new Map<number, string>();

/** Of those, the ones that the disk has refused so far, and that the player has in no file. */
const refused = new Set<FormerCareer>();

/** Whether closing the page would lose a company that another one has replaced. */
export const isFormerAtRisk = (career?: FormerCareer): boolean => (career ? refused.has(career) : refused.size > 0);

/** The player has it as a file. */
export const formerIsInFile = (career: FormerCareer): boolean => refused.delete(career);

/** Tells the companies apart without reading them. */
const keyOf = ({ at, company, month, cash }: FormerCareer) => [at, company, month, cash];

export const formerCareers = (): readonly FormerCareer[] => careers;

/** Finds out whose companies the disk still has. */
export function listFormerCareers({ former }: DiskStores): void {
  const keys = former.getAllKeys();
  keys.onsuccess = () => {
    const stored = (keys.result as [number, string, number, number][]).map(([at, company, month, cash]) => ({
      at,
      company,
      month,
      cash,
    }));
    const isStored = new Set(stored.map(({ at }) => at));
    careers = [...stored, ...careers.filter(({ at }) => !isStored.has(at))];
  };
}

function addCareer({ month, player: { company, cash } }: Pick<World, 'month' | 'player'>, text: string): FormerCareer {
  const at = Math.max(Date.now(), (careers.at(-1)?.at ?? 0) + 1);
  const career = { at, company, month, cash };
  careers = [...careers, career];
  texts.set(at, text);
  return career;
}

async function keepOnDisk(career: FormerCareer): Promise<void> {
  const text = texts.get(career.at);
  try {
    await onDisk(({ former }) => former.put(text, keyOf(career)));
    refused.delete(career);
  } catch (error) {
    // Until the game is closed the player can still take it away as a file.
    console.warn('The former company is not on the disk', error);
  }
}

/** Keeps a company that makes room for another one. */
export function keepFormerCareer(world: World): void {
  const career = addCareer(world, writeCareer(world));
  refused.add(career);
  void keepOnDisk(career);
}

/** There may be room on the disk again. */
export function keepFormersAgain(): void {
  for (const career of refused) void keepOnDisk(career);
}

/** Keeps a career that is about to be overwritten on the disk though this run of the game has never shown it. */
export function setAside(text: string, { former }: DiskStores): void {
  try {
    former.put(text, keyOf(addCareer(JSON.parse(text), text)));
  } catch (error) {
    console.warn('A damaged career is overwritten', error);
  }
}

/** Whether a copy tells of the same career as the other, and of more of its months. */
export function isFurther(text: string, other: string): boolean {
  try {
    const [further, earlier]: [World, World] = [JSON.parse(text), JSON.parse(other)];
    return further.seed === earlier.seed && further.month > earlier.month;
  } catch {
    return false;
  }
}

/** Whether a copy is only an earlier month of the one that takes its place, or of a company that is kept already. */
function isEarlier({ seed, month, player }: World, successor: World | undefined): boolean {
  if (successor?.seed === seed && successor.month >= month) return true;
  return careers.some((former) => former.company === player.company && former.month >= month);
}

/** Of two copies of the career one makes way. Whatever the other doesn't tell is kept among the former companies. */
export function keepFromLoss(loser: string, winner: string | undefined, stores: DiskStores): void {
  if (loser === winner) return;
  try {
    if (isEarlier(JSON.parse(loser), winner && JSON.parse(winner))) return;
  } catch {
    // What can't be compared is kept, as far as it can be read.
  }
  setAside(loser, stores);
}

/** The text of its file. */
export async function formerText(career: FormerCareer): Promise<string> {
  const { at } = career;
  const text =
    texts.get(at) ??
    (await onDisk<string>(({ former }, answer) => {
      const found = former.get(keyOf(career));
      found.onsuccess = () => answer(found.result);
    }));
  if (text === undefined) throw new Error('The former company is gone from the disk.');
  return text;
}

export async function giveUpFormerCareer(career: FormerCareer): Promise<void> {
  careers = careers.filter((other) => other !== career);
  texts.delete(career.at);
  refused.delete(career);
  try {
    await onDisk(({ former }) => former.delete(keyOf(career)));
  } catch {
    // It is offered again at the next start.
  }
}
