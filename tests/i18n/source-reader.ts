/*
 * Parses the program's own source with oxc-parser and collects the texts in it. `readRows` takes
 * the rows out of the texts files, `readCode` takes the texts that the rest of `src` names, and
 * both walk the syntax tree with a `visit` of their own. Problems are gathered as lines that begin
 * with a place and not thrown at once; `expectNone` turns such a list into one failure. Paths are
 * relative, so the working directory must be the one that holds `src`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { parseSync } from 'oxc-parser';
import type { Forms, TextRow } from '../../src/i18n/texts/row.ts';

/** A text and where it stands: "src/sim/stages.ts:12". */
export interface Found {
  text: string;
  file: string;
  place: string;
}

export interface FoundRow {
  row: TextRow;
  file: string;
  place: string;
}

/**
 * Only the fields that all nodes share are typed. The others are unknown, so code looks at `type`
 * first and then casts the field it needs.
 */
interface SyntaxNode {
  type: string;
  start: number;
  [field: string]: unknown;
}

const isNode = (value: unknown): value is SyntaxNode =>
  typeof value === 'object' && value !== null && typeof (value as SyntaxNode).type === 'string';

/**
 * `flat` opens fields that hold a list, so single children and lists are treated alike. Plain
 * values and the null of an empty field drop out.
 */
const childrenOf = (node: SyntaxNode): SyntaxNode[] => Object.values(node).flat().filter(isNode);

/**
 * "ё" lies outside the range from а to я and has to be named apart.
 */
const hasCyrillic = (text: string) => /[а-яё]/i.test(text);

/** The value of a plain text in the source, undefined for everything else. */
function plainText(node: SyntaxNode | null | undefined): string | undefined {
  if (node?.type === 'Literal' && typeof node.value === 'string') return node.value;
  if (node?.type === 'TemplateLiteral') {
    // A template has one more piece of text than it has values, so a single piece means that there
    // is no `${}` in it.
    const [only, ...more] = node.quasis as { value: { cooked: string } }[];
    if (more.length === 0) return only?.value.cooked;
  }
  return undefined;
}

/**
 * Windows gives backslashes, while the path checks expect slashes. Sorting keeps the order of the
 * finds the same on each system.
 */
const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.ts'))
    .map((name) => `${folder}/${name.replaceAll('\\', '/')}`)
    .sort();

function parse(file: string) {
  const source = readFileSync(file, 'utf8');
  const { program, errors } = parseSync(file, source);
  const placeOf = (node: SyntaxNode) => `${file}:${source.slice(0, node.start).split('\n').length}`;
  return { program: program as unknown as SyntaxNode, isBroken: errors.length > 0, placeOf };
}

/** Every row of the texts files, and what in these files is no row. */
export function readRows(): { rows: FoundRow[]; faults: string[] } {
  const rows: FoundRow[] = [];
  const faults: string[] = [];
  for (const file of filesIn('src/i18n/texts')) {
    if (file.endsWith('/row.ts')) continue;
    const { program, isBroken, placeOf } = parse(file);
    if (isBroken) faults.push(`${file} cannot be read: a comma or a quotation mark is missing`);

    const entry = (node: SyntaxNode): string | Forms | undefined => {
      if (node?.type !== 'ArrayExpression') return plainText(node);
      const forms = (node.elements as SyntaxNode[]).map(plainText);
      // Two forms make a pair for a counted word; any other number makes the entry, and with it
      // the row, invalid.
      return forms.length === 2 && forms.every((form) => form !== undefined) ? (forms as unknown as Forms) : undefined;
    };
    const visit = (node: SyntaxNode): void => {
      const callee = node.callee as { name?: string } | undefined;
      // Rows are looked for only in calls of a function named `rows`; any other node is searched
      // deeper.
      if (node.type !== 'CallExpression' || callee?.name !== 'rows') {
        childrenOf(node).forEach(visit);
        return;
      }
      for (const argument of node.arguments as SyntaxNode[]) {
        // An argument that is no array, such as a spread, becomes an empty list and so fails the
        // length check below.
        const row = argument.type === 'ArrayExpression' ? (argument.elements as SyntaxNode[]).map(entry) : [];
        // The comparison is with undefined because an empty text is allowed: the ending "а" is
        // empty in four languages.
        if (row.length === 5 && row.every((text) => text !== undefined)) {
          rows.push({ row: row as unknown as TextRow, file, place: placeOf(argument) });
        } else {
          faults.push(`${placeOf(argument)} is no row: five plain texts are ru, en, zh, de, ja`);
        }
      }
    };
    visit(program);
  }
  return { rows, faults };
}

/** Words that take the three Russian forms of a counted word as their last arguments. */
const countingCalls = ['plural', 'pluralWord', 'countWithWord'];

/**
 * The texts that the code names, with or without Cyrillic letters. Three forms in a row count as one text,
 * "дом|дома|домов", where they are arguments of a counting call or `isCounted` knows them.
 */
export function readCode(isCounted: (key: string) => boolean): { texts: Found[]; faults: string[] } {
  const texts: Found[] = [];
  const faults: string[] = [];
  // The window's own process speaks before anybody knows the player's language: in all of them at once.
  const ownWords = /^src\/(i18n\/(texts\/|markers\.ts|language\.ts)|shell\/)/;

  for (const file of filesIn('src')) {
    if (ownWords.test(file)) continue;
    const { program, placeOf } = parse(file);

    const add = (text: string, node: SyntaxNode) => texts.push({ text, file, place: placeOf(node) });

    /** Takes counted words out of a list and returns what is left. */
    const withoutCounted = (list: SyntaxNode[], isCountingCall: boolean): SyntaxNode[] => {
      // Slides a window of three over the list. For `plural(22, 'дом', 'дома', 'домов')` it fails
      // at 0, since 22 is no text, takes "дом|дома|домов" at 1 and returns the 22 for the usual
      // visit.
      for (let i = 0; i + 3 <= list.length; i++) {
        const forms = list.slice(i, i + 3).map(plainText);
        if (!forms.every((form) => form !== undefined && hasCyrillic(form))) continue;
        const key = forms.join('|');
        // Elsewhere three Russian texts side by side may be just neighbours, so they count as one
        // only if a row has that key. In a counting call they are taken without a row, so that a
        // missing one can be reported.
        if (!isCountingCall && !isCounted(key)) continue;
        add(key, list[i] as SyntaxNode);
        // A counting call has one set of forms, so the rest is searched under the stricter rule.
        return [...list.slice(0, i), ...withoutCounted(list.slice(i + 3), false)];
      }
      return list;
    };

    const visit = (node: SyntaxNode): void => {
      const text = plainText(node);
      if (text !== undefined) {
        // Import paths and other technical strings get in as well; whoever uses the list has to
        // filter it.
        add(text, node);
      } else if (node.type === 'TemplateLiteral') {
        const parts = node.quasis as { value: { raw: string } }[];
        if (parts.some((part) => hasCyrillic(part.value.raw))) {
          faults.push(`${placeOf(node)} builds a Russian text with \${}: write {0} and pass the value to translate()`);
        }
        (node.expressions as SyntaxNode[]).forEach(visit);
      } else if (node.type === 'TaggedTemplateExpression') {
        // Handled before the general descent, which would take a tagged template without values
        // for a plain text.
        const { quasis, expressions } = node.quasi as {
          quasis: { value: { raw: string } }[];
          expressions: SyntaxNode[];
        };
        if (quasis.some((part) => hasCyrillic(part.value.raw))) {
          faults.push(`${placeOf(node)} has Russian words in a template: they never pass through translate()`);
        }
        expressions.forEach(visit);
      } else if (node.type === 'Literal' && node.regex) {
        // Three letters in a row mean a word; a class such as [а-яё] has at most two together and
        // passes.
        if (/[а-яё]{3}/i.test((node.regex as { pattern: string }).pattern)) {
          faults.push(`${placeOf(node)} reads a Russian wording back: such patterns stand in src/i18n/markers.ts`);
        }
      } else if (node.type === 'Identifier' && hasCyrillic(String(node.name))) {
        // An object key written without quotation marks is an identifier, and it may be a text as
        // well.
        add(String(node.name), node);
      } else if (node.type === 'CallExpression') {
        const callee = node.callee as SyntaxNode;
        visit(callee);
        // Only a plain name is recognised here: a call through an object has no `name` on its
        // callee and follows the stricter rule.
        withoutCounted(node.arguments as SyntaxNode[], countingCalls.includes(String(callee.name))).forEach(visit);
      } else if (node.type === 'ArrayExpression') {
        withoutCounted((node.elements as (SyntaxNode | null)[]).filter(isNode), false).forEach(visit);
      } else {
        childrenOf(node).forEach(visit);
      }
    };
    visit(program);
  }
  return { texts, faults };
}

/** Fails with one line for each problem, which begins with the place to mend. */
export function expectNone(problems: readonly string[]) {
  // The same line can come twice, for instance when a text without placeholders is tried with both
  // lists of sample values.
  const list = [...new Set(problems)];
  // The stack is emptied because it would point here and not to the places listed.
  if (list.length > 0) throw Object.assign(new Error(`${list.length} to mend\n${list.join('\n')}`), { stack: '' });
}
