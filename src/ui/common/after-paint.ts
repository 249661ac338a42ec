/**
 * Does something once the page shows what was just written: a press is answered first, and large pictures follow.
 * Returns the way to call it off.
 */
export function afterPaint(work: () => void): () => void {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(work);
  });
  return () => cancelAnimationFrame(frame);
}
