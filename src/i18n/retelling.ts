import { sum } from '../base/numbers.ts';
import { withCapital, withSmallInitial } from './initials.ts';
import { currentLanguage, type Lang } from './language.ts';
import { markers } from './markers.ts';
import { isFemaleName } from './names.ts';
import { isVersion, numberReader } from './number-reader.ts';
import { phrasebookOf, type Wording, withoutSpeaker, withSignAtNumber, wordingsIn } from './phrasebook.ts';
import { plural, translate } from './translate.ts';

/** Tells a text anew in the current language. Nothing where it can't be read to its last word. */
export type Reteller = (text: string) => string | undefined;

/** A text in the current language, and how doubtful its reading is: of several, the one with the least doubt holds. */
interface Told {
  text: string;
  doubt: number;
}

const sure = (text: string): Told => ({ text, doubt: 0 });

interface Joint {
  between: RegExp;
  doubt: number;
  /** What stands there in narrow and in wide script; missing: the same. */
  signs?: readonly [narrow: string, wide: string];
}

const listSign = /, |、|，/g;

/** Where the game puts texts together without a row of their own. */
const joints: readonly Joint[] = [
  { between: / (?=📍)/gu, doubt: 0.5 },
  { between: /(?<=[.!?…][”»"“]?) |(?<=[。！？…][”」]?)/g, doubt: 1, signs: [' ', ''] },
  { between: / → /g, doubt: 1 },
  { between: /: /g, doubt: 2 },
  { between: / (?=\()/g, doubt: 2 },
  { between: /(?=（)/g, doubt: 2, signs: [' ', ''] },
  { between: /[-/]\u2060/g, doubt: 0.5 },
  { between: /(?<=📍)\u00a0/gu, doubt: 2 },
  { between: / [/·] | (?=Ŧ?[+−])/g, doubt: 2 },
  { between: /; |；/g, doubt: 3, signs: ['; ', '；'] },
  { between: listSign, doubt: 3, signs: [', ', '、'] },
];

/** Before the number of a paper. */
const numberAtEnd: Joint = { between: / (?=\d+$)/g, doubt: 2 };
/** Between two words of a name. */
const blank: Joint = { between: / /g, doubt: 5 };
const longestName = 30;

/** Signs around a text, in narrow and in wide script. */
const frames: readonly (readonly [pattern: RegExp, narrow: string, wide: string])[] = [
  [/^\(([^()]+)\)$/, '(…)', '(…)'],
  [/^（([^（）]+)）$/, '(…)', '（…）'],
];

/** A file may hold anything. The game's longest texts have some 400 signs, and those of a career some 13,000 parts. */
const longestText = 1000;
const mostParts = 50_000;

/** The less a wording says itself, the more of the text fits it by chance: a wording of 12 signs counts as 1. */
const doubtAbout = ({ weight }: Wording) => 12 / weight;

const isWide = () => currentLanguage() === 'zh' || currentLanguage() === 'ja';

/** Reads what was told in `from`. Names are known beforehand, each with what it is called now. */
export function retelling(from: Lang, names: ReadonlyMap<string, string>): Reteller {
  const book = phrasebookOf(from);
  const readNumber = numberReader(from);
  const known = new Map<string, Told | undefined>();
  for (const [then, text] of names) known.set(then, sure(text));

  function read(text: string): Told | undefined {
    if (!/[\p{L}\d]/u.test(text)) return isMark(text) ? undefined : sure(text);
    if (!known.has(text) && known.size < mostParts) {
      // Until it has been read: a text is no part of itself.
      known.set(text, undefined);
      const whole = readNumber(text) ?? readRow(text) ?? readCount(text);
      known.set(text, whole === undefined ? readParts(text) : sure(whole));
    }
    return known.get(text);
  }

  /** In the middle of a sentence a row may have lost its capital, or got one at its head. */
  function readRow(text: string): string | undefined {
    const [initial = ''] = text;
    const [exact, capital, small] = [initial, initial.toUpperCase(), initial.toLowerCase()].map((first) =>
      book.rows.get(first + text.slice(initial.length)),
    );
    if (exact !== undefined) return tell(exact);
    if (capital !== undefined) return withSmallInitial(tell(capital));
    return small === undefined ? undefined : withCapital(tell(small));
  }

  function readCount(text: string): string | undefined {
    for (const { pattern, forms } of book.counts) {
      const count = pattern.exec(text)?.slice(1).find(Boolean);
      if (count) return plural(Number(count.replace(',', '.')), ...forms);
    }
    return undefined;
  }

  /** What is said of a count holds for it alone: in "对手新建2栋楼、1笔土地交易" rivals have built houses, but no deals. */
  function isListOfCounts(text: string): boolean {
    const [first = '', ...others] = text.split(listSign);
    return others.length > 0 && readCount(first) !== undefined;
  }

  function readParts(text: string): Told | undefined {
    let best = readWording(text);
    for (const joint of text.length <= longestName ? [...joints, numberAtEnd, blank] : [...joints, numberAtEnd]) {
      if (best && best.doubt <= joint.doubt) break;
      for (const told of readJoined(text, joint)) best = surer(best, told);
    }
    return best ?? readFramed(text);
  }

  function readWording(text: string): Told | undefined {
    let best: Told | undefined;
    for (const wording of wordingsIn(book, text)) {
      const doubt = doubtAbout(wording);
      if (best && best.doubt <= doubt) break;
      const values = readGaps(text, wording.pieces);
      if (!values) continue;
      best = surer(best, {
        text: fill(wording, values),
        doubt: doubt + doubtOf(values) + disagreement(wording, values),
      });
    }
    return best;
  }

  function readFramed(text: string): Told | undefined {
    for (const [frame, narrow, wide] of frames) {
      const [, inside] = frame.exec(text) ?? [];
      const told = inside && read(inside);
      if (told) return { ...told, text: (isWide() ? wide : narrow).replace('…', () => told.text) };
    }
    return undefined;
  }

  /** The values between the pieces. A piece may also occur within a value, so that there are several ways. */
  function readGaps(text: string, [piece = '', ...following]: readonly string[]): Told[] | undefined {
    const rest = text.slice(piece.length);
    const [next, ...last] = following;
    if (next === undefined) return rest === '' ? [] : undefined;
    let best: Told[] | undefined;
    for (const end of last.length === 0 ? [rest.length - next.length] : placesOf(next, rest)) {
      const held = rest.slice(0, end);
      // Behind the name of a product.
      const value = piece === ' ' && isVersion(held) ? sure(held) : read(held);
      const others = value && readGaps(rest.slice(end), following);
      if (!value || !others) continue;
      // Texts that were put together mostly stand at the end of a wording.
      const strain = rest.length > end ? 2 : isListOfCounts(held) ? 1.1 : 1;
      // Nothing begins with a bare number and a colon: "Walls of phase 2: check" is no phase of "2: check".
      const strangeness = piece === '' && /^[:：]/.test(rest.slice(end)) && readNumber(held) !== undefined ? 1 : 0;
      const values = [{ ...value, doubt: strain * value.doubt + strangeness }, ...others];
      if (!best || doubtOf(values) < doubtOf(best)) best = values;
      if (doubtOf(best) === 0) break;
    }
    return best;
  }

  function* readJoined(text: string, { between, doubt, signs }: Joint): Generator<Told> {
    for (const { index, 0: sign } of text.matchAll(between)) {
      const end = index + sign.length;
      const head = index > 0 && end < text.length && read(text.slice(0, index));
      if (!head) continue;
      // Some rows bring their own comma or blank.
      const suffix = sign ? readWording(text.slice(index)) : undefined;
      const rest = read(text.slice(end));
      const tail = suffix && rest ? surer(suffix, rest) : (suffix ?? rest);
      if (!tail) continue;
      const joint =
        tail === suffix || /\s$/.test(head.text) || /^[\s,;]/.test(tail.text)
          ? ''
          : (signs?.[isWide() ? 1 : 0] ?? sign);
      // A bare number ends what it belongs to: "power 2 / Classroom" is no power of "2 / Classroom".
      const strangeness = readNumber(text.slice(0, index)) === undefined ? 0 : 1;
      yield { text: head.text + joint + tail.text, doubt: doubt + strangeness + doubtOf([head, tail]) };
    }
  }

  return (text) => (text.length > longestText ? undefined : read(withSignAtNumber(text))?.text);
}

/** The chat has gaps with a capital for what begins a sentence, and "dl" for a defect in the middle of one. */
function inGap(source: string, gap: string, text: string): string {
  if (/^[A-Z]/.test(gap)) return withCapital(text);
  const isWithin = gap === 'dl' || markers.midSentence().test(source.slice(0, source.indexOf(`{${gap}}`)));
  return isWithin
    ? text
        .split(/(?<=: )/)
        .map(withSmallInitial)
        .join('')
    : text;
}

function fill({ source, gaps, isWithin }: Wording, values: readonly Told[]): string {
  const inside = gaps.map((gap, i) => [gap, inGap(source, gap, (values[i] as Told).text)]);
  const told = tell(source, Object.fromEntries(inside));
  return isWithin ? withSmallInitial(told) : told;
}

/** Russian has rows of their own for what a woman does and for a single thing. Other languages word them alike. */
function disagreement({ source }: Wording, [first]: readonly Told[]): number {
  if (currentLanguage() !== 'ru' || !first) return 0;
  const [, count] = /^(\d+) /.exec(first.text) ?? [];
  const isSuitable = count
    ? /^\S+ен /.test(source) === /(?:^|[^1])1$/.test(count)
    : /[а-я]ла(?:сь)? /.test(source) === first.text.split(' ').some((word) => isFemaleName(word));
  return isSuitable ? 0 : 0.5;
}

/** Doubts are sums: equal ones may differ by a hair. */
const hair = 1e-9;

/** Of two equals the first. */
const surer = (one: Told | undefined, other: Told): Told => (one && one.doubt <= other.doubt + hair ? one : other);

const doubtOf = (parts: readonly Told[]): number => sum(parts.map(({ doubt }) => doubt));

const tell = (source: string, values?: Readonly<Record<string, unknown>>) => withoutSpeaker(translate(source, values));

const wordEnd = /(?<=^[+−])(?=\d)|(?<=[\p{L}\d])(?![\p{L}\d])|(?<=\p{L})(?=\d)|(?<=\d)(?=\p{L})/gu;

/** Where the value before a piece may end. Where the next gap follows at once, that is behind any word, or it is empty. */
function placesOf(piece: string, text: string): number[] {
  if (piece === '') return [...Array.from(text.matchAll(wordEnd), ({ index }) => index), 0];
  const places: number[] = [];
  for (let at = text.indexOf(piece); at >= 0; at = text.indexOf(piece, at + 1)) places.push(at);
  return places;
}

/** A mark alone belongs to what stands before or behind it. */
const isMark = (text: string) => /^[\s.,:;。，、：；]+$/.test(text);
