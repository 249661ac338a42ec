import type { Lang } from '../../src/i18n/language.ts';

/** Where to put the mouse, or what keeps the player from pressing. */
export interface Aim {
  x: number;
  y: number;
  label: string;
  /** What lies over the control; empty while it can be pressed. */
  cover: string;
  /** The cover is something that the player has to deal with first. */
  isBlocked: boolean;
}

/** What a player sees of the page. Nothing here knows how the game works. */
interface Eyes {
  /** False while nobody looks: the game then paints no city. */
  isOpen: boolean;
  /** The first of these selectors that shows something; −1 where none does. */
  first(selectors: readonly string[]): number;
  /** The labels of all controls that can be seen and are not shut. */
  controls(selector: string, without?: string): string[];
  aim(selector: string, place?: number, without?: string): Aim | undefined;
  /** The whole number that an element shows, in any of the languages. */
  number(selector: string): number;
  /** Everything that is wrong with the texts on the screen. */
  faults(language: Lang): string[];
}

declare global {
  interface Window {
    eyes: Eyes;
  }
}

/** Runs in the page before the game does, and can use nothing from outside. */
export function openEyes(): void {
  const isSeen = (element: Element): boolean =>
    element.getClientRects().length > 0 && element.checkVisibility({ visibilityProperty: true });
  const isShut = (element: Element): boolean => element.matches(':disabled, [inert] *');
  const wordsOf = (text: string | null): string => (text ?? '').replace(/\s+/g, ' ').trim();
  const labelOf = (element: Element): string =>
    wordsOf((element as HTMLElement).innerText ?? element.textContent).slice(0, 60) ||
    element.getAttribute('aria-label') ||
    element.className.toString();

  /** "button#go.primary" */
  function nameOf(element: Element): string {
    const classes = [...element.classList].slice(0, 2).map((name) => `.${name}`);
    return element.tagName.toLowerCase() + (element.id && `#${element.id}`) + classes.join('');
  }
  function placeOf(element: Element): string {
    const path: string[] = [];
    for (let at: Element | null = element; at && at !== document.body && path.length < 4; at = at.parentElement) {
      path.unshift(nameOf(at));
    }
    return path.join(' > ');
  }

  const layers = '.modal, .tour, .siteover';

  /** Where a hand takes hold of something, as shares of its width and height. */
  const hold = [
    [0.5, 0.5],
    [0.5, 0.25],
    [0.5, 0.75],
    [0.2, 0.5],
    [0.8, 0.5],
  ] as const;

  const find = (selector: string, without?: string): HTMLElement[] =>
    [...document.querySelectorAll<HTMLElement>(selector)].filter(
      (element) => isSeen(element) && !isShut(element) && !(without && element.closest(without)),
    );

  /** Mostly in the middle; a mark on a map may be empty there. */
  function aimAt(element: HTMLElement): Aim {
    // A line that breaks has several boxes, and nothing between them.
    const [box = element.getBoundingClientRect()] = element.getClientRects();
    const aims = hold.map(([right, down]) => {
      const [x, y] = [box.left + box.width * right, box.top + box.height * down];
      const top = document.elementFromPoint(x, y);
      const isFree = top !== null && element.contains(top);
      const cover = isFree ? '' : top ? placeOf(top) : 'the edge of the window';
      return { x, y, label: labelOf(element), cover, isBlocked: !isFree && !!top?.closest(layers) };
    });
    return (aims.find(({ cover }) => !cover) ?? aims[0]) as Aim;
  }

  // Texts

  /** Letters that no text of the language has. Latin ones stand in the names of all of them. */
  const foreign: Readonly<Record<Lang, RegExp>> = {
    en: /[\p{Script=Cyrillic}\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
    de: /[\p{Script=Cyrillic}\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
    ru: /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
    zh: /[\p{Script=Cyrillic}\p{Script=Hiragana}\p{Script=Katakana}]/u,
    ja: /\p{Script=Cyrillic}/u,
  };
  /** What only a program would write. */
  const broken = /\bNaN\b|\bundefined\b|\bnull\b|\bInfinity\b|\[object |\{\w*\}|&(?:amp|lt|gt|quot|nbsp|#\d+);/;
  /** A sign too many where two pieces of text were put together. */
  const doubled = /[^.]\.\.(?!\.)|,,|::|[+−-][+−]|%%|\(\)|«»|„“|「」|。。|，，| [,;](?!\w)/u;
  /** The languages call themselves what they are called. */
  const inAnyLanguage = '#hdrlang, script, style';

  const wrongWith = (text: string, language: Lang): string | undefined => {
    if (broken.test(text)) return 'Broken text';
    if (foreign[language].test(text)) return 'Another language';
    return doubled.test(text) ? 'A sign too many' : undefined;
  };

  const readAloud = ['aria-label', 'title', 'alt', 'placeholder', 'aria-valuetext'];

  function* shownTexts(): Generator<Text> {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    for (let node = walker.nextNode(); node; node = walker.nextNode()) {
      const parent = node.parentElement;
      if (parent && wordsOf(node.nodeValue) && !parent.closest(inAnyLanguage) && isSeen(parent)) yield node as Text;
    }
  }

  function wrongTexts(language: Lang): string[] {
    const faults: string[] = [];
    const check = (text: string, element: Element) => {
      const fault = wrongWith(text, language);
      if (fault) faults.push(`${fault}: "${wordsOf(text).slice(0, 160)}" in ${placeOf(element)}`);
    };
    // Whole paragraphs: a sign too many may stand where two elements meet.
    const paragraphs = new Set<Element>();
    for (const { parentElement } of shownTexts()) {
      const block = parentElement?.closest('p, li, td, th, h1, h2, h3, button, summary, dt, dd, small, div, section');
      if (block && !paragraphs.has(block)) {
        paragraphs.add(block);
        const isLeaf = !block.querySelector('p, li, td, div, section, button');
        if (isLeaf) check(wordsOf((block as HTMLElement).innerText ?? block.textContent), block);
        else for (const { nodeValue, nodeType } of block.childNodes) if (nodeType === 3) check(nodeValue ?? '', block);
      }
    }
    for (const name of readAloud) {
      for (const element of document.querySelectorAll(`[${name}]`)) {
        if (!element.closest(inAnyLanguage) && isSeen(element)) check(element.getAttribute(name) ?? '', element);
      }
    }
    return faults;
  }

  // Room

  /** Pixels that a letter may reach beyond its box without losing anything. */
  const slack = 1.5;
  /** Lines of text are higher than their letters. */
  const lineSlack = 4;

  function cutTexts(): string[] {
    const styles = new Map<Element, CSSStyleDeclaration>();
    const styleOf = (element: Element) => {
      const style = styles.get(element) ?? getComputedStyle(element);
      styles.set(element, style);
      return style;
    };
    const range = document.createRange();
    const faults: string[] = [];
    for (const node of shownTexts()) {
      range.selectNodeContents(node);
      const text = range.getBoundingClientRect();
      if (text.width === 0) continue;
      let [isWide, isHigh] = [false, false]; // the player can scroll there
      for (let at = node.parentElement; at; at = at.parentElement) {
        const { overflowX, overflowY, textOverflow, position } = styleOf(at);
        const box = at.getBoundingClientRect();
        // A photo shows what fits, and a long paragraph opens at a press.
        if (at.matches('.phph, .more')) break;
        // The question of a card hangs beside the card.
        if (at.matches('.arm')) break;
        // For screen readers only.
        if (box.width <= 2 || box.height <= 2) break;
        const isButton = at.matches('button, .chip, .btnlike');
        const hides = (overflow: string) => overflow === 'hidden' || overflow === 'clip';
        if (textOverflow === 'ellipsis' && hides(overflowX)) break;
        isWide ||= overflowX === 'auto' || overflowX === 'scroll' || at.matches('#ticker');
        isHigh ||= overflowY === 'auto' || overflowY === 'scroll';
        const isBeside = text.right > box.right + slack || text.left < box.left - slack;
        const isBelow = text.bottom > box.bottom + lineSlack || text.top < box.top - lineSlack;
        if (!isWide && isBeside && (isButton || hides(overflowX))) {
          faults.push(`Text beyond its box: "${wordsOf(node.nodeValue).slice(0, 80)}" in ${placeOf(at)}`);
          break;
        }
        if (!isHigh && isBelow && (isButton || hides(overflowY))) {
          faults.push(`Text above or below its box: "${wordsOf(node.nodeValue).slice(0, 80)}" in ${placeOf(at)}`);
          break;
        }
        if (position === 'fixed') break;
      }
    }
    const { scrollWidth, clientWidth } = document.documentElement;
    if (scrollWidth > clientWidth + 1) faults.push(`The page is ${scrollWidth - clientWidth} pixels too wide`);
    return faults;
  }

  const eyes: Eyes = {
    isOpen: false,
    first: (selectors) => selectors.findIndex((selector) => [...document.querySelectorAll(selector)].some(isSeen)),
    controls: (selector, without) => find(selector, without).map(labelOf),
    aim(selector, place = 0, without) {
      const element = find(selector, without).at(place);
      if (!element) return undefined;
      const aim = aimAt(element);
      if (!aim.cover) return aim;
      // What stays in its place while the page scrolls lies at its edges.
      element.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
      return aimAt(element);
    },
    number(selector) {
      const text = document.querySelector<HTMLElement>(selector)?.innerText ?? '';
      const [figure = 'NaN'] = text.replace(/[−–]/g, '-').match(/-?\d[\d.,\s\u00a0\u202f’]*/) ?? [];
      return Number(figure.replace(/[^\d-]/g, '') || 'NaN');
    },
    faults: (language) => [...wrongTexts(language), ...cutTexts()],
  };
  Object.assign(window, { eyes });
  Object.defineProperty(document, 'hidden', { get: () => !eyes.isOpen });
}
