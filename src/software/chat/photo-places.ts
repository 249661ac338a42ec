import { frameStage, stageNames } from '../../sim/stages.ts';

/** What the photos of each stage show, where a line leaves it open. */
export const stagePhotos: readonly (readonly string[])[] = [
  ['pit_excavator', 'pit_sheet', 'dump_truck'],
  ['found_rebar', 'found_pour'],
  ['frame_crane', 'slab_top', 'formwork', 'rebar_cage'],
  ['walls_building', 'brick_wall', 'block_pallets'],
  ['scaffolding', 'facade_panels', 'cradle'],
  ['landscape', 'playground', 'paving', 'trees'],
  ['landscape', 'gate_sign'],
];

/** Things and people: where they are is no matter. */
export const placeless = new Set(['docs_stack', 'thermos', 'helmet', 'cat_pallet', 'brigade', 'crane_cab']);

/** Taken from the ground: no truck stands on the ninth floor. */
const groundPhotos = new Set([
  ...['dump_truck', 'mixer', 'pump', 'rebar_delivery', 'block_pallets'],
  ...['frame_crane', 'walls_building', 'scaffolding', 'rain_site', 'snow_site', 'night_site'],
]);

/** From the frame to the facade a photo belongs to a floor, before and after to a section. */
export const belongsToFloor = (stage: number, kind: string): boolean =>
  stage >= frameStage && stage <= stageNames.indexOf('Фасад') && !groundPhotos.has(kind) && !placeless.has(kind);
