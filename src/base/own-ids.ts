let copies = 0;

/** A drawing refers to its own parts by id. With shared ids, a hidden copy on the page would blank all others. */
export function withOwnIds(drawing: string): string {
  copies += 1;
  return drawing.replace(/(\bid="|url\(#|href="#)([\w-]+)/g, `$1$2-${copies}`);
}
