import type { Rng } from '../../../base/random.ts';
import type { Dept, Scale, Scales } from '../../../sim/records/project.ts';
import type { StaffMember } from '../../../world/records/company.ts';
import type { FacilityKey, OfficeLevel } from '../../../world/tables/office.ts';

// X across the room from its middle, D from the back wall toward the viewer, both in scene units.
// Of a thing, k is its kind.
// Times in seconds of the scene, which stands still while the game is paused.

export type OfficeStaff = Pick<StaffMember, 'id' | 'name' | 'dept'> & Partial<Pick<StaffMember, 'lvl' | 'star'>>;

/** Made by the getter; the company record fits as it is. */
export interface OfficeData {
  officeLvl?: number;
  company?: string;
  items?: Record<string, number>;
  staff?: OfficeStaff[];
}

export interface OfficeOptions {
  reducedMotion?: boolean;
  maxDpr?: number;
  onPick?(id: string): void;
  onOwnerPick?(): void;
  paused?(): boolean;
  work?(): WorkOverlay | null;
  statMeta?: Partial<Record<Scale, { name: string; short: string; col: string }>>;
}

/** What the team adds to the house that is being built. */
export interface WorkOverlay {
  on: boolean;
  stats: Scales;
  title: string;
  /** By staff id; not yet shown. */
  contrib: Record<string, Partial<Scales>> | null;
  /** Empties the project's `contrib`; one view at a time. */
  take(): void;
}

export interface OfficeHandle {
  stop(): void;
  refresh(): void;
}

// The room

export type Level = 1 | 2 | 3 | 4 | 5 | 6 | 7;
export type FloorKind = 'concrete' | 'planks' | 'carpet' | 'herring' | 'tiles';
/** Tubes, thick flat panels, thin ones. */
type MonitorKind = 'old' | 'flat' | 'slim';

export interface LevelTheme {
  wall: string;
  /** The side walls are of brick too. */
  wallKind?: 'brick';
  floor: string;
  base: string;
  floorKind: FloorKind;
  desk: string;
  deskTop: string;
  panel: string;
  leg: string;
  chair: string;
  mon: MonitorKind;
  /** "slats", "concrete" or a colour. */
  accent?: string;
}

/** Replaced whole when the office changes. */
export interface OfficeLayout {
  lvl: Level;
  /** What an office of this level has. */
  o: OfficeLevel;
  /** Seats. */
  N: number;
  /** How it looks. */
  T: LevelTheme;
  /** Pixels a unit at the front edge of the floor. */
  k: number;
  /** The canvas, its middle, the foot and the top of the back wall: pixels of the page. */
  W: number;
  H: number;
  cx: number;
  fy0: number;
  TOP: 8;
  roomD: number;
  roomW: number;
  /** Scale at a depth: 0.86 at the back wall, 1 at the front edge. */
  sAt(D: number): number;
  yAt(D: number): number;
  /** A point of the floor in pixels, and the pixels a unit there. */
  proj(x: number, D: number): [x: number, y: number, s: number];
  /** From back to front. */
  islands: DeskIsland[];
  /** Always N. */
  seats: DeskSeat[];
  wallItems: WallFacility[];
  floorItems: FloorRoom[];
  boss: FloorRoom;
  /** What the facilities leave of the back wall. */
  wallFree: Span;
  zoneL: Span;
  zoneR: Span;
  deskL: number;
  deskR: number;
  /** Depth beyond what desks and rooms need. */
  extraD: number;
  /** Islands a row, columns of seats an island. */
  Bc: number;
  c: number;
  // Added while the room is painted, in this order:
  company?: string;
  items?: Record<string, number>;
  wins?: OfficeWindow[];
  props?: WallProp[];
  fprops?: FloorProp[];
}

/** The left wall and the right one; the left arm and the right one, as the viewer sees them. */
export type Side = -1 | 1;

/** A stretch across the room. */
export type Span = [left: number, right: number];

export interface DeskIsland {
  /** Row from the back wall, place in the row. */
  r: number;
  b: number;
  D: number;
  X: number;
  /** Seats, columns of them, width of the desk top. */
  n: number;
  cols: number;
  w: number;
  seats: DeskSeat[];
}

export interface DeskSeat {
  isl: DeskIsland;
  /** On the far side of the desk: the person faces the viewer. */
  back: boolean;
  /** From the island's middle. */
  lx: number;
  X: number;
  D: number;
  /** Place in `layout.seats`. */
  idx: number;
  person?: OfficePerson;
}

export interface WallFacility {
  k: FacilityKey;
  lvl: number;
  X: number;
  w: number;
}

export interface FloorRoom {
  k: FacilityKey | 'boss';
  /** The boss's room has none. */
  lvl?: number;
  X: number;
  D: number;
  w: number;
  d: number;
}

/** `full`: from floor to ceiling, in a thin frame. `ribbon`: level 5. */
export type WindowKind = 'small' | 'blinds' | 'std' | 'ribbon' | 'full';
export type OfficeWindow = [x0: number, x1: number, sill: number, head: number, kind: WindowKind];

export type ItemKey =
  | 'workbench'
  | 'fridge'
  | 'bike'
  | 'ladder'
  | 'reel'
  | 'cans'
  | 'boxes'
  | 'bucket'
  | 'toolbox'
  | 'printer'
  | 'mfp'
  | 'coat'
  | 'plantT'
  | 'cabinet'
  | 'bin'
  | 'lockers'
  | 'vending'
  | 'recycle'
  | 'kitchenette'
  | 'pod'
  | 'bar'
  | 'sculpt'
  | 'reception'
  | 'armchair'
  | 'lounge2';
export type FloorPlantKey = 'plantF' | 'plantC' | 'plantM' | 'plantO';
export type PlantKind = 'fig' | 'blades' | 'palm' | 'monstera' | 'bush' | 'cactus' | 'olive';

export interface WallProp {
  k: ItemKey;
  X: number;
  w: number;
}

export interface FloorProp {
  k: ItemKey | FloorPlantKey;
  X: number;
  D: number;
  plant?: PlantKind;
  /** Place in `potPalettes`, 0 to 4. */
  p: number;
}

/** What stands in the room by its level alone: plants in the corners, water cooler, kettle, tyres, long counter. */
export interface ViewProp {
  k: 'plant' | 'cooler' | 'kettle' | 'tires' | 'counter';
  X: number;
  D: number;
  /** How much of the back wall it takes, around X; nothing where it stands free. */
  w?: number;
  /** Of a plant: its size, and a fan of blades or a bush. */
  scale?: number;
  blades?: 0 | 1;
}

/** `free`: on the floor, not against the wall. */
export type ItemPainter = (ctx: CanvasRenderingContext2D, random: Rng, layout: OfficeLayout, free: boolean) => void;

export type DecorKind =
  | 'cork'
  | 'poster'
  | 'calendar'
  | 'whiteboard'
  | 'binders'
  | 'sign'
  | 'tv'
  | 'diplomas'
  | 'awards'
  | 'shelfPlant'
  | 'felt'
  | 'art'
  | 'art2';
/** Paints from the upper left corner of the thing, `w` × `h` large in the space of the back wall. */
export type DecorPainter = (
  ctx: CanvasRenderingContext2D,
  w: number,
  h: number,
  random: Rng,
  layout: OfficeLayout,
) => void;
/** `photo`: a skyline. */
export type BoardKind = 'blueprint' | 'plan' | 'photo' | 'chart';

// What the painters tell the view

/** Where a walker's face points; `up` is toward the back wall. */
export type Facing = 'up' | 'down' | 'left' | 'right';

/** Where somebody may walk to, and what stands there. */
export interface StandTarget {
  X: number;
  D: number;
  face: Facing;
  k: FacilityKey | 'boss' | 'cooler' | 'kettle';
  boss?: boolean;
}

/** In canvas pixels, but for the targets. */
export interface SceneAnchors {
  leds: [x: number, y: number, color: string, phase: number, scale: number][];
  steam: [x: number, y: number, scale: number] | null;
  targets: StandTarget[];
}

/** Of a facility, in its own frame. */
export interface FacilityAnchors {
  leds: [x: number, y: number, color: string, phase: number][];
  steam: [x: number, y: number] | null;
}

/** Of a room; the view adds its kind. */
export interface RoomAnchors {
  targets: Omit<StandTarget, 'k'>[];
}

/** By seat `idx`; a second monitor stands under "idx:2". */
export type ScreenRects = Record<string, ScreenRect>;
export type ScreenRect = [x: number, y: number, w: number, h: number];

type Box = { x: number; y: number; w: number; h: number };

/** A kept picture. Several share a canvas. */
export interface Sprite {
  canvas: HTMLCanvasElement;
  /** Its place on that canvas, in pixels of the screen. */
  from: Box;
  /** Its place in the office, in pixels of the page. */
  to: Box;
}

/** Between them sit people: far ones over `under`, near ones over `over`. */
export interface IslandLayers {
  isl: DeskIsland;
  under: Sprite;
  over: Sprite;
  top: Sprite;
}

/** Something on the floor. People whose D is smaller pass behind it. */
export interface Standing {
  D: number;
  sprite?: Sprite;
  island?: IslandLayers;
  /** The owner's room: its desk is drawn in every frame. */
  hasOwner?: true;
}

/** What `frame.ts` draws and the people in `life/` act on; one for each canvas. */
export interface OfficeScene {
  // Made anew with the layout:
  layout: OfficeLayout;
  anchors: SceneAnchors;
  /** All that stands still, on few canvases. */
  pages: HTMLCanvasElement[];
  /** The room, and all that stands against its back wall. */
  background: Sprite;
  /** From back to front. */
  floor: Standing[];
  lights: Sprite;
  screens: ScreenRects;
  /** By seat. */
  persons: (OfficePerson | null)[];
  owner: OfficePerson | null;
  walks: OfficeWalk[];
  // Kept:
  reducedMotion: boolean;
  options: OfficeOptions;
  /** Of the last frame. */
  time: number;
  bubbles: ThoughtBubble[];
  nextThought: number;
  nextWalk: number;
  nextTalk: number;
  /** So far. */
  talks: number;
  contribution: Contribution;
}

export interface Contribution {
  /** By staff id. */
  pending: Record<string, Partial<Scales>>;
  sentAt: Record<string, number>;
  tokens: { x: number; y: number; k: Scale; n: number; t0: number }[];
  /** The value in each cell, and when a token last landed there. */
  shown: Partial<Scales>;
  pulse: Partial<Scales>;
}

// People

export type HairStyle =
  'short' | 'side' | 'buzz' | 'quiff' | 'curly' | 'bald' | 'long' | 'bob' | 'pony' | 'bun' | 'wavy';
export type BeardKind = 'beard' | 'stubble' | 'mustache';
/** `vest` has reflecting stripes, `hoodie` its hood and strings. */
export type Clothing = 'shirt' | 'jacket' | 'sweater' | 'tee' | 'hoodie' | 'polo' | 'vest' | 'suit';

/** One record for each person, shared by all callers: never change it. */
export interface StaffLook {
  fem: boolean;
  skin: string;
  skinShade: string;
  skinLight: string;
  hair: string;
  hairShade: string;
  hairLight: string;
  hairStyle: HairStyle;
  glasses: boolean;
  beard: BeardKind | null;
  top: Clothing;
  cloth: string;
  clothShade: string;
  clothLight: string;
  inner: string;
  tie: string;
  pants: string;
  shoe: string;
  seed: number;
  dept: Dept;
  /** The owner only. */
  eye?: string;
}

/** `phone`: the owner only. */
export type Activity = 'work' | 'look' | 'mug' | 'yawn' | 'up' | 'lean' | 'phone';

export interface OfficePerson {
  /** `boss`: the owner, who has no seat. */
  e: OfficeStaff & { boss?: true };
  seat?: DeskSeat;
  lk: StaffLook;
  /** Their own phase, 0 to 10, and pace, 0.8 to 1.4. */
  ph: number;
  spd: number;
  /** Of the head: −1 to the viewer's left, 1 to the right. */
  turn: number;
  turnTo: number;
  nextTurn: number;
  typing: boolean;
  nextPause: number;
  act: Activity;
  act0: number;
  actEnd: number;
  away?: boolean;
  /** Where they were last drawn, in canvas pixels. */
  box?: [x: number, y: number, w: number, h: number];
  head?: [x: number, y: number, s: number];
}

/** How a seated person is drawn; from behind only turn, typeL, typeR, pose, amp and bob count. */
export interface SeatedOptions {
  turn: number;
  typeL: number;
  typeR: number;
  bob: number;
  /** Edge of the desk, where it hides the rest; only from the front. */
  edgeY?: number;
  blink?: boolean;
  /** Cheeks and mouth. */
  detail?: boolean;
  pose?: Activity;
  /** How far they are in the pose, and how high the mug is. */
  amp?: number;
  mugR?: number;
}

export type ThoughtKind = 'idea' | 'house' | 'chart' | 'check' | 'question' | 'doc';

interface ThoughtBubble {
  p: OfficePerson;
  t0: number;
  kind: ThoughtKind;
}

export interface OfficeWalk {
  p: OfficePerson;
  path: [x: number, D: number][];
  segs: number[];
  len: number;
  t0: number;
  /** One way, and the time spent there. */
  tw: number;
  stay: number;
  face: Facing;
  /** A cup comes back; papers go there. */
  carry?: boolean;
  papers?: boolean;
  /** Number of the talk, the other's walk, and who speaks first. */
  talk?: number;
  mate?: OfficeWalk;
  lead?: boolean;
  at?: WalkState;
}

export interface WalkState {
  X: number;
  D: number;
  face: Facing;
  stand: boolean;
  carry: boolean;
  papers: boolean;
  alpha: number;
  walkPh: number;
  talking: boolean;
  /** Since the arrival; negative before. */
  el: number;
}

// On the desks

export type ScreenKind = 'bars' | 'bim' | 'check' | 'doc' | 'chart' | 'sheet';
export interface ScreenLook {
  bg: string;
  ink: readonly string[];
  kind: ScreenKind;
}
export type ClutterKind = 'mug' | 'papers' | 'plant' | 'hardHat' | 'folders' | 'book' | 'lamp' | 'photo' | 'none';
