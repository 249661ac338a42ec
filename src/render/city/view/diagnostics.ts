/** A page that defines this list learns about every frame, and what each still picture has cost. */
declare global {
  var __CITYDBG: unknown[] | undefined;
}

export function note(record: object) {
  if (Array.isArray(globalThis.__CITYDBG)) globalThis.__CITYDBG.push(record);
}
