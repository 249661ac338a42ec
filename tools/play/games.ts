import { inLanguage } from '../../src/i18n/language.ts';
import { translate } from '../../src/i18n/translate.ts';
import { type GameKey, miniGames } from '../../src/ui/project/games/catalogue.ts';
import { newCrane, setDown, swing } from '../../src/ui/project/games/crane-rules.ts';
import { dropSlab, newTower, runTower } from '../../src/ui/project/games/tower-rules.ts';
import type { Player } from './player.ts';
import type { Visit } from './visit.ts';

/** Milliseconds from one picture to the next. */
const frame = 16;
const longestSwing = 400;

/** Waits for the right moment and sets something down. The hand is never quite exact. */
async function drop({ page, log }: Visit, frames: number): Promise<void> {
  await page.clock.runFor(frames * frame);
  log.push('key Space, in the game');
  await page.keyboard.press('Space');
}

/** Plays with a picture of the game in mind: where the slab must be by now. */
async function stackSlabs(visit: Visit, slabs: number): Promise<void> {
  const crane = newCrane();
  for (let slab = 0; slab < slabs && crane.endedAt === undefined; slab++) {
    const goal = crane.storeys.at(-1)?.x ?? 0;
    let frames = 0;
    do {
      swing(crane, frame / 1000);
      frames += 1;
    } while (Math.abs(crane.moving.x - goal) > 3 && frames < longestSwing);
    await drop(visit, frames);
    setDown(crane);
  }
}

async function stackFloors(visit: Visit, floors: number): Promise<void> {
  const tower = newTower();
  await drop(visit, 0);
  dropSlab(tower);
  for (let floor = 0; floor < floors && !tower.ending; floor++) {
    const top = tower.slabs.at(-1);
    const axis = tower.slabs.length % 2 === 1 ? 'x' : 'z';
    let frames = 0;
    do {
      runTower(tower, frame / 1000);
      frames += 1;
    } while (Math.abs(tower.moving[axis] - (top?.[axis] ?? 0)) > 3 && frames < longestSwing);
    await drop(visit, frames);
    dropSlab(tower);
  }
}

/** Where something lies on the canvas of a small game, in shares of its width and height. */
async function pointAt({ page }: Visit, x: number, y: number, isPressed = true): Promise<void> {
  const box = await page.locator('.playroom canvas').boundingBox();
  if (!box) return;
  const place = [box.x + x * box.width, box.y + y * box.height] as const;
  if (isPressed) await page.mouse.click(...place);
  else await page.mouse.move(...place);
}

const isPlaying = ({ visit }: Player) => visit.sees('.playroom canvas');

/** One window after the other, until time is up. */
async function huntDefects(player: Player): Promise<void> {
  for (let i = 0; i < 35 && (await isPlaying(player)); i++) {
    const [column, row] = [i % 5, Math.floor(i / 5)];
    await pointAt(player.visit, (64 + 48 * column) / 320, (58 + 38 * row) / 340);
    await player.visit.watch(200);
  }
}

/** The folder goes to and fro below the falling sheets. */
async function catchActs(player: Player): Promise<void> {
  for (let i = 0; await isPlaying(player); i++) {
    await pointAt(player.visit, 0.5 + 0.4 * Math.sin(i / 2), 0.8, false);
    await player.visit.watch(300);
  }
}

const games: Readonly<Record<GameKey, (player: Player) => Promise<void>>> = {
  crane: ({ visit, habits }) => stackSlabs(visit, habits.isCareful ? 12 : 4),
  defects: huntDefects,
  acts: catchActs,
};

/** Plays the small game that settles a situation, as far as it goes. */
export async function playSmallGame(player: Player): Promise<void> {
  const { visit } = player;
  const title = await visit.text('.play .row > span');
  const game = (Object.keys(miniGames) as GameKey[]).find((key) =>
    inLanguage(visit.language, () => title.endsWith(translate(miniGames[key].title))),
  );
  if (!game) await visit.report(`A game without a name: "${title}"`);
  else if (!player.habits.isCareful && visit.rng() < 0.2) await visit.press('#mgquit');
  else await games[game](player);
  // A slab that misses ends the crane.
  for (let i = 0; i < 20 && (await isPlaying(player)); i++) {
    await visit.page.keyboard.press('Space');
    await visit.watch(1000);
  }
  if (await isPlaying(player)) await visit.press('#mgquit');
}

/** Stacks some floors, and takes what they are worth. */
export async function playTower({ visit, habits }: Player): Promise<void> {
  await stackFloors(visit, habits.isCareful ? 14 : 5);
  await visit.press('#stackstop');
  await visit.watch(2000);
}
