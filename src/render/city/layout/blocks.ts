import { hashOrder, seededHash } from '../../../base/hash.ts';
import { ownRow } from '../../../base/lookup.ts';
import type { BlockKind } from '../kit/kinds.ts';
import { coreCols, coreRows, lotStep } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { blockPools, publicBuildings, regionalParks } from './block-kinds.ts';
import { inLakeBlock } from './lake.ts';
import { isCityCell, isCoreCell, outlineValue } from './outline.ts';
import { specialPlaces } from './special-places.ts';

export interface Cell {
  c: number;
  r: number;
}

export const cellKey = (c: number, r: number) => `${c}:${r}`;

const isLotCell = (c: number, r: number) => isCoreCell(c, r) && c % lotStep === 0 && r % lotStep === 0;

export const landmarkCell: Readonly<Cell> = { c: -1, r: -1 };

const shuffleBySeed = <T>({ citySeed }: CityMapScene, list: readonly T[], salt: number): T[] =>
  hashOrder(list, (_, i) => seededHash(citySeed + salt, i));

/** Everything built but the twelve plots and the lake, row by row from the back. */
function listBlocks(scene: CityMapScene): Cell[] {
  const { minC, maxC, minR, maxR } = scene.cityBounds;
  const cells: Cell[] = [];
  for (let r = minR; r <= maxR; r++) {
    for (let c = minC; c <= maxC; c++) {
      if (isCityCell(scene, c, r) && !isLotCell(c, r) && !inLakeBlock(scene, c, r)) cells.push({ c, r });
    }
  }
  return cells;
}

/** The sights stand behind the core, where no house of a development hides them. */
function placeSights(scene: CityMapScene) {
  const isLandmark = ({ c, r }: Cell) => c === landmarkCell.c && r === landmarkCell.r;
  const behind = scene.blockList.filter((cell) => (cell.c < 0 || cell.r < 0) && !isLandmark(cell));
  const cells = hashOrder(behind, ({ c, r }) => seededHash(c + scene.citySeed, r + 3));
  for (const [i, kind] of (ownRow(specialPlaces, scene.cityId) ?? []).entries()) {
    const cell = cells[i];
    if (cell) scene.specialCells.set(cellKey(cell.c, cell.r), kind);
  }
}

/** Kinds and the chance up to which each is taken; lists from the first that fits. */
const coreMix: readonly [below: number, kind: BlockKind][] = [
  [0.3, 'park'],
  [0.45, 'square'],
  [0.6, 'parking'],
];
const outerMix: typeof coreMix = [
  [0.18, 'park'],
  [0.25, 'parking'],
  [0.4, 'low'],
  [0.56, 'tower'],
];

/** What a block is by its place alone, before its neighbours have a say. */
export function chooseBlockKind(scene: CityMapScene, c: number, r: number): BlockKind {
  const { citySeed, styleRow } = scene;
  if (styleRow.landmark && c === landmarkCell.c && r === landmarkCell.r) return 'landmark';
  const sight = scene.specialCells.get(cellKey(c, r));
  if (sight) return sight;

  const chance = (salt: number) => seededHash(c + salt + citySeed, r + salt);
  const isCore = isCoreCell(c, r);
  const drawn = chance(20) - (styleRow.parkMore ? 0.12 : 0);
  const found = (isCore ? coreMix : outerMix).find(([below]) => drawn < below);
  let kind: BlockKind = found?.[1] ?? (isCore ? 'low' : 'block');

  // Towards its rim the city grows low.
  const isRim = !isCore && outlineValue(scene, c, r) > 0.78;
  if (isRim && (kind === 'tower' || kind === 'block')) kind = chance(90) < 0.25 ? 'park' : 'low';

  const { arch = [] } = styleRow;
  const isRegional = kind === 'low' || (kind === 'block' && chance(50) < 0.5);
  return (isRegional && arch[Math.floor(chance(70) * arch.length)]) || kind;
}

/** The neighbours that have their kind before a block gets its own. */
const earlierNeighbours = [
  [-1, 0],
  [0, -1],
  [-1, -1],
  [1, -1],
] as const;

const allNeighbours = [...earlierNeighbours, [1, 0], [0, 1]] as const;

const kindsAround = (
  { blockKinds }: CityMapScene,
  { c, r }: Cell,
  steps: typeof allNeighbours | typeof earlierNeighbours,
) => steps.map(([dc, dr]) => blockKinds.get(cellKey(c + dc, r + dr)));

/** Deals the kinds of a list, again and again, and the same to two neighbours only when nothing else is left. */
function dealer(scene: CityMapScene, list: readonly BlockKind[]) {
  let left: BlockKind[] = [];
  return (cell: Cell): BlockKind => {
    if (left.length === 0) left = shuffleBySeed(scene, list, 17 + 3 * cell.c + 7 * cell.r);
    const near = kindsAround(scene, cell, earlierNeighbours);
    // Where nothing else is left, −1 takes the last one.
    const place = left.findIndex((kind) => !near.includes(kind));
    return left.splice(place, 1)[0] as BlockKind;
  };
}

function dealKinds(scene: CityMapScene) {
  const [firstPark, secondPark, thirdPark] = shuffleBySeed(scene, blockPools.parks, 11) as [
    BlockKind,
    BlockKind,
    BlockKind,
  ];
  const [firstGame, secondGame] = shuffleBySeed(scene, blockPools.playgrounds, 12) as [BlockKind, BlockKind];
  const regionalPark = ownRow(regionalParks, scene.initialState.style) ?? 'grove';
  const dealPark = dealer(scene, [
    regionalPark,
    firstPark,
    secondPark,
    firstPark,
    thirdPark,
    firstGame,
    secondGame,
    secondPark,
  ]);
  const dealSquare = dealer(scene, shuffleBySeed(scene, blockPools.squares, 13).slice(0, 3));

  for (const cell of scene.blockList) {
    let kind = chooseBlockKind(scene, cell.c, cell.r);
    if (kind === 'park') kind = dealPark(cell);
    else if (kind === 'square') kind = dealSquare(cell);
    scene.blockKinds.set(cellKey(cell.c, cell.r), kind);
  }
}

/** Houses that can give way to something else: the ordinary ones, and those of the region. */
export function isHousing({ blockKinds, styleRow }: CityMapScene, { c, r }: Cell): boolean {
  const kind = blockKinds.get(cellKey(c, r));
  return (
    kind === 'low' || kind === 'block' || kind === 'tower' || (styleRow.arch ?? []).some((entry) => entry === kind)
  );
}

function placePublicBuildings(scene: CityMapScene) {
  const { blockKinds, blockList, citySeed, initialState } = scene;
  const housing = blockList.filter((cell) => isHousing(scene, cell));
  const cells = hashOrder(housing, ({ c, r }) => seededHash(c + citySeed, r + 23));
  for (const kind of ownRow(publicBuildings, initialState.size) ?? publicBuildings.small) {
    const place = cells.findIndex((cell) => {
      // Large ones would hide what stands behind them.
      const isInFront = cell.c > coreCols || cell.r > coreRows;
      if (isInFront && (kind === 'hospital' || kind === 'mall')) return false;
      return !kindsAround(scene, cell, allNeighbours).includes(kind);
    });
    const [cell] = place < 0 ? [] : cells.splice(place, 1);
    if (cell) blockKinds.set(cellKey(cell.c, cell.r), kind);
  }
}

/** Settles what stands on every block; only the stores come later. */
export function fillBlocks(scene: CityMapScene) {
  scene.blockList = listBlocks(scene);
  placeSights(scene);
  dealKinds(scene);
  placePublicBuildings(scene);
}
