/** A picture that the page never shows by itself. */
export function offscreenContext(width: number, height: number): CanvasRenderingContext2D {
  const ctx = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d');
  if (!ctx) throw new Error(`The browser gives no canvas of ${width} × ${height}.`);
  return ctx;
}
