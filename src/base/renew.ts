import type { Markup } from './markup.ts';
import { write } from './write.ts';

const isElement = (node: Node): node is Element => node.nodeType === Node.ELEMENT_NODE;

/** The first class says what an element is, the others in which state. */
const kindOf = (element: Element) => element.getAttribute('class')?.trim().split(/\s+/, 1)[0];

const isSameThing = (old: Element, next: Element) =>
  old.nodeName === next.nodeName &&
  old.getAttribute('data-key') === next.getAttribute('data-key') &&
  kindOf(old) === kindOf(next);

/** The old node that goes on as the new one; a text never looks beyond its own place. */
function predecessor(next: Node, place: ChildNode | null): ChildNode | null {
  if (!isElement(next)) return place?.nodeType === next.nodeType ? place : null;
  for (let old = place; old; old = old.nextSibling) {
    if (isElement(old) && isSameThing(old, next)) return old;
  }
  return null;
}

function renewAttributes(old: Element, next: Element): void {
  // Whether a fold is open is up to the player.
  const isKept = (name: string) => name === 'open' && old.nodeName === 'DETAILS';
  for (const name of old.getAttributeNames()) {
    if (!next.hasAttribute(name) && !isKept(name)) old.removeAttribute(name);
  }
  for (const { name, value } of next.attributes) {
    if (old.getAttribute(name) !== value && !isKept(name)) old.setAttribute(name, value);
  }
}

function renewNode(old: Node, next: Node): void {
  if (!isElement(old) || !isElement(next)) {
    if (old.nodeValue !== next.nodeValue) old.nodeValue = next.nodeValue;
    return;
  }
  const drawing = next.getAttribute('data-drawing');
  const isDrawn = drawing !== null && drawing === old.getAttribute('data-drawing');
  renewAttributes(old, next);
  if (!isDrawn) renewChildren(old, next.childNodes);
}

const keyOf = (node: Node) => (isElement(node) ? node.getAttribute('data-key') : null);

/** Whether an old entry has its place further down. Of several with one key, as in a chat, only the last can have it. */
function isStillToCome(old: Node, coming: readonly Node[]): boolean {
  const key = keyOf(old);
  if (key === null || !coming.some((next) => keyOf(next) === key)) return false;
  let later = old.nextSibling;
  while (later && keyOf(later) !== key) later = later.nextSibling;
  return !later;
}

const holdsFocus = (node: Node) => node.contains(document.activeElement);

function renewChildren(parent: Element, children: Iterable<ChildNode>): void {
  const fresh = [...children];
  let place = parent.firstChild;
  for (const [i, next] of fresh.entries()) {
    const old = predecessor(next, place);
    if (!old) {
      parent.insertBefore(next, place);
      continue;
    }
    while (place && place !== old) {
      const passed: ChildNode = place;
      if (!isStillToCome(passed, fresh.slice(i + 1))) {
        place = passed.nextSibling;
        passed.remove();
      } else if (holdsFocus(old)) {
        // Whatever moves loses the keyboard's place: the others go around it.
        place = passed.nextSibling;
        old.after(passed);
      } else {
        parent.insertBefore(old, passed);
        break;
      }
    }
    renewNode(old, next);
    place = old.nextSibling;
  }
  while (place) {
    const gone: ChildNode = place;
    place = gone.nextSibling;
    gone.remove();
  }
}

/**
 * Fills an element like `write`, but leaves standing what is already there: a press that has begun, the keyboard's
 * place, scrolled lists and running transitions outlive it, and only what is new enters with its animation.
 * Entries of a list carry a `data-key`. What is drawn into an element afterwards stays while its `data-drawing` does.
 * Set `onclick` instead of adding a listener, which would pile up.
 */
export function renew(element: Element, markup: Markup): void {
  const next = document.createElement('template');
  write(next, markup);
  renewChildren(element, next.content.childNodes);
}
