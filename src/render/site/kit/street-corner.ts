import type { BuildingModel } from './model.ts';

/** Where the streets meet the site: the kerb of the side street, and the front edge that the main street runs along. */
export interface StreetCorner {
  kerb: number;
  front: number;
}

export const streetCorner = ({ Ly }: Pick<BuildingModel, 'Ly'>, totalX: number): StreetCorner => ({
  kerb: totalX + 14,
  front: Ly + 12,
});
