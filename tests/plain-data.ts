/** Where the record holds something that is not plain data, or a number that is none. */
export function oddPlaces(value: unknown, path = 'record'): string[] {
  if (typeof value === 'number') return Number.isFinite(value) ? [] : [`${path} = ${value}`];
  if (typeof value === 'string') return /NaN|undefined|\{\d+\}|\[object/.test(value) ? [`${path} = ${value}`] : [];
  if (typeof value === 'function') return [`${path} is a function`];
  if (!value || typeof value !== 'object') return [];
  const isPlain = Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
  const odd = isPlain ? [] : [`${path} is no plain record`];
  return odd.concat(Object.entries(value).flatMap(([key, part]) => oddPlaces(part, `${path}.${key}`)));
}
