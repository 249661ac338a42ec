export const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(high, value));

export const clamp01 = (value: number) => clamp(value, 0, 1);

export const lerp = (a: number, b: number, t: number) => a + (b - a) * t;

/** Eases in and out; expects t from 0 to 1. */
export const smoothstep = (t: number) => t * t * (3 - 2 * t);

/** Remainder that is never negative. */
export const mod = (value: number, size: number) => ((value % size) + size) % size;

/** To the nearest whole number, halves up, below zero as well. */
export const roundHalfUp = (value: number) => Math.floor(value + 0.5);

export const toTenths = (value: number) => roundHalfUp(value * 10) / 10;

export const toHundredths = (value: number) => roundHalfUp(value * 100) / 100;

export const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
