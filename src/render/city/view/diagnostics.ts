/** A page that defines this list learns about every frame, and about every picture that was painted in one go. */
declare global {
  var __CITYDBG: unknown[] | undefined;
}

export function note(record: object) {
  if (Array.isArray(globalThis.__CITYDBG)) globalThis.__CITYDBG.push(record);
}
