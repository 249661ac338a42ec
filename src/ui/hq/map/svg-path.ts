/*
 * Turns points into SVG path text, with coordinates rounded to one decimal place and rings closed
 * by Z.
 */
import type { Point } from '../../../render/common/canvas.ts';

export const decimal = (value: number): string => value.toFixed(1);

export const spot = ({ x, y }: Point): string => `${decimal(x)} ${decimal(y)}`;

export const linePath = (points: readonly Point[]): string => `M${points.map(spot).join('L')}`;

export const ringPath = (points: readonly Point[]): string => `${linePath(points)}Z`;
