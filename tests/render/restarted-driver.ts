/*
 * Wraps getContext inside the page and notes each canvas that asks for a context, so it must run
 * before the canvases do. The set stays in the page, and restart reaches it through a handle.
 */
import type { Page } from 'playwright-core';

/** From now on the page remembers its canvases: `restart` takes away their pictures, as a graphics driver does. */
export async function driverOf(page: Page): Promise<{ restart(): Promise<void> }> {
  const canvases = await page.evaluateHandle(() => {
    const known = new Set<HTMLCanvasElement>();
    const { getContext } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...wish: unknown[]) {
      known.add(this);
      return getContext.apply(this, wish as Parameters<typeof getContext>);
    } as typeof getContext;
    return known;
  });
  return {
    restart: () =>
      canvases.evaluate((known) => {
        const lost = [...known];
        for (const canvas of lost) canvas.dispatchEvent(new Event('contextlost'));
        // Wiped between the two events; a canvas with another kind of context gives null and is
        // skipped.
        for (const canvas of lost) canvas.getContext('2d')?.reset();
        for (const canvas of lost) canvas.dispatchEvent(new Event('contextrestored'));
      }),
  };
}
