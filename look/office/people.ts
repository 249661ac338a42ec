/*
 * Shows the staff as tiles of seated and walking figures, followed by a block of portraits. The
 * looks come from a pool of generated people, out of which `someone` picks by trait, so a tile
 * shows a combination that personLook really yields. `seated` and `walking` turn a look into a
 * painter, and `painters` turns the named pairs into the record for `tiles`. The portraits are
 * HTML and are appended to the host directly.
 */
import type {
  Activity,
  BeardKind,
  Clothing,
  Facing,
  HairStyle,
  SeatedOptions,
  StaffLook,
} from '../../src/render/office/kit/records.ts';
import { drawContactShadow } from '../../src/render/office/kit/shapes.ts';
import { beardShapes, hairShapes } from '../../src/render/office/people/hair.ts';
import { ownerLook, personLook } from '../../src/render/office/people/look.ts';
import { drawSeatedWorker, drawSeatedWorkerBack } from '../../src/render/office/people/seated.ts';
import { drawOfficeWalker } from '../../src/render/office/people/walking.ts';
import { avatarOf } from '../../src/ui/common/widgets/people.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';
import { samplePerson } from './sample-offices.ts';

const clothes: readonly Clothing[] = ['shirt', 'jacket', 'sweater', 'tee', 'hoodie', 'polo', 'vest', 'suit'];
const poses: readonly Activity[] = ['work', 'mug', 'yawn', 'phone', 'up', 'lean'];
const ways: readonly Facing[] = ['down', 'left', 'right', 'up'];
const size = { width: 150, height: 330, ground: '#d8d2c6' };

/**
 * The basis for each seated figure; a tile overrides single fields, as the poses do with `pose`
 * and `amp`.
 */
const rest: SeatedOptions = { turn: 0, typeL: 0, typeR: 0, bob: 0, mugR: 1, detail: true };

type Painter = (ctx: CanvasRenderingContext2D) => void;

/** From the front above, from behind below. */
const seated =
  (look: StaffLook, options: Partial<SeatedOptions> = {}): Painter =>
  (ctx) => {
    ctx.save();
    ctx.translate(75, 232);
    ctx.scale(1.6, 1.6);
    drawSeatedWorker(ctx, look, { ...rest, ...options });
    // The scale of 1.6 still holds, so 94 is about 150 on the tile. The second origin lies at 382,
    // past the lower edge at 330, and only what reaches up from there is seen.
    ctx.translate(0, 94);
    drawSeatedWorkerBack(ctx, look, { ...rest, ...options });
    ctx.restore();
  };

const walking =
  (look: StaffLook, facing: Facing, phase: number, carrying = false, gesture = 0): Painter =>
  (ctx) => {
    ctx.save();
    ctx.translate(75, 290);
    ctx.scale(1.9, 1.9);
    // The shadow goes first, so that the walker covers it. Both share one shift and scale and stay
    // together.
    drawContactShadow(ctx, 3, 0, 22, 7, 0.25);
    drawOfficeWalker(ctx, look, facing, phase, carrying, gesture);
    ctx.restore();
  };

const painters = (entries: readonly (readonly [string, Painter])[]) => Object.fromEntries(entries);
/**
 * The pool has to hold somebody for each hair style and beard, and three people for each piece of
 * clothing, since the walkers take the third match. With too few, `someone` would hand undefined
 * to the painters.
 */
const staff = Array.from({ length: 400 }, (_, i) => personLook(samplePerson(i)));
/** Somebody who has this by nature. */
const someone = (fits: (look: StaffLook) => boolean, i = 0) => staff.filter(fits)[i] as StaffLook;

/** Who works in the office: hair, clothes, poses, walks, and forty portraits. */
export default function draw(host: HTMLElement, look: Look): void {
  const styles = Object.keys(hairShapes) as HairStyle[];
  const beards = Object.keys(beardShapes) as BeardKind[];
  // Takes the third match, while the seated tile has the second, so two people wear each piece.
  // The index varies the rest: 5 walks left at phase 6 with empty hands, 6 walks right and carries
  // something.
  const walker = (top: Clothing, i: number) =>
    walking(
      someone((one) => one.top === top, 2),
      ways[i % 4] as Facing,
      1.2 * i,
      i % 3 === 0,
    );
  tiles(
    host,
    look,
    size,
    painters([
      ...styles.map((style) => [`hair ${style}`, seated(someone((one) => one.hairStyle === style))] as const),
      ...beards.map((beard) => [`beard ${beard}`, seated(someone((one) => one.beard === beard))] as const),
      ...clothes.map((top) => [`clothes ${top}`, seated(someone((one) => one.top === top, 1))] as const),
      ...poses.map((pose, i) => [`pose ${pose}`, seated(staff[i + 3] as StaffLook, { pose, amp: 1 })] as const),
      ['owner', seated(ownerLook)],
      ...clothes.map((top, i) => [`walk ${top}`, walker(top, i)] as const),
      ...Array.from({ length: 8 }, (_, i) => {
        // Eight phases, π/4 apart, divide a full turn of 2π evenly. Step 3 has 0.4 + π/2, about
        // 1.97.
        const step = walking(staff[12] as StaffLook, 'right', 0.4 + (i * Math.PI) / 4);
        return [`step ${i + 1}`, step] as const;
      }),
      ['talk left', walking(staff[20] as StaffLook, 'left', 0, false, 1)],
      ['talk right', walking(staff[21] as StaffLook, 'right', 0, false, 0.7)],
    ]),
  );
  // The word has to contain the option, not the other way round. An empty option or a part such as
  // "port" goes on to the portraits, while "hair" stops here.
  if (!'portraits'.includes(look.only)) return;
  const portraits = document.createElement('div');
  portraits.style.cssText = 'display:flex;flex-wrap:wrap;gap:12px;padding:12px';
  portraits.innerHTML = Array.from({ length: 40 }, (_, i) => avatarOf(samplePerson(i), 116)).join('');
  host.append(portraits);
}
