/*
 * Puts the questions to a sample house, answers them through the simulation and compares what the
 * panel, the advisor's card and the record show with what happened. Each answer is given on a
 * structured clone, so no answer colours the next and the house stays as the card saw it. Random
 * sources are scripted or constant, which keeps the outcomes repeatable. Most checks gather their
 * faults in a list before asserting, so one run can name several.
 */
import { describe, expect, test } from 'vitest';
import type { Markup } from '../../../../src/base/markup.ts';
import { rngFrom } from '../../../../src/base/random.ts';
import { inLanguage, languages } from '../../../../src/i18n/language.ts';
import { translate } from '../../../../src/i18n/translate.ts';
import { resolvePending } from '../../../../src/sim/decisions/engine.ts';
import { advisorCard, describeDeltas } from '../../../../src/sim/decisions/preview.ts';
import type { BoostOffer } from '../../../../src/sim/records/decision.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { settleTower } from '../../../../src/ui/project/decisions/boost-answer.ts';
import { questionPanel } from '../../../../src/ui/project/decisions/question.ts';
import { situationCards } from '../../../../src/ui/project/decisions/situation-cards.ts';
import { situationsRecord } from '../../../../src/ui/project/decisions/situations-tab.ts';
import { boostId, boostTexts } from '../../../../src/ui/project/decisions/stage-boost.ts';
import { expectNone } from '../../../i18n/source-reader.ts';
import { scriptedRng } from '../../../sim/scripted-rng.ts';
import { careerRound, singleRound } from '../rounds.ts';
import { allQuestions } from './all-questions.ts';

/** What people read in it: texts, and the names of what has none. */
function wordsOf({ text }: Markup): string {
  // Labels are read from the raw markup, because the next step throws attributes away together
  // with their tags.
  const labels = [...text.matchAll(/(?:title|aria-label)="([^"]*)"/g)].map(([, label]) => label);
  // A tag becomes a space, not nothing, so that words of neighbouring elements do not run
  // together. A b element titled A around the word B ends up as " B A".
  return [text.replace(/<[^>]*>/g, ' '), ...labels].join(' ').replace(/\s+/g, ' ');
}

/**
 * Finds placeholders left unfilled and values that were printed without being text. The match is
 * case-sensitive and has no word boundaries, so a lowercase null inside a longer word counts as
 * well.
 */
const slips = /\{\w*\}|NaN|undefined|null|Infinity|\[object/;
/**
 * The closing tag must repeat the opening one with at most white space between them. The word
 * boundary keeps b from matching the start of br.
 */
const emptyTag = /<(b|p|h2|small|button|i)\b[^>]*>\s*<\/\1>/;

/**
 * Reports at most one fault for each markup: first a slip in the words, then an empty tag, then a
 * foreign word. Empty tags have to be sought in the raw text, since the words no longer hold any
 * tags.
 */
function faultsOf(markup: Markup, place: string, language: string): string[] {
  const words = wordsOf(markup);
  // Cyrillic letters outside Russian mean a text that was not translated. The letter ё is listed
  // apart because it lies outside the range а-я.
  const foreign = language === 'ru' ? null : words.match(/[а-яё]+/i);
  const [found] = words.match(slips) ?? markup.text.match(emptyTag) ?? foreign ?? [];
  return found ? [`${place} shows "${found}": ${words}`] : [];
}

describe.each(languages.map(({ id }) => id))('in %s', (language) => {
  test('every question is asked and answered in whole words', () => {
    inLanguage(language, () => {
      const house = careerRound('building', { company: 'new', month: 8 }).player;
      const problems = allQuestions(house).flatMap((question) => {
        const asked = questionPanel(house, question, advisorCard(house, question));
        const answers = (question.options ?? []).flatMap((_, option) => {
          // A game's outcome depends on the result played, so there is no answer to settle here.
          if (question.kinds?.[option] === 'game') return [];
          // The question must be pending on the site, as resolvePending is handed only the site,
          // the random source and the option.
          const site: Project = { ...structuredClone(house), pending: question };
          resolvePending(site, scriptedRng(0.3), option);
          return faultsOf(situationsRecord(site), `${question.id} answered by ${option}`, language);
        });
        return [...faultsOf(asked, question.id, language), ...answers];
      });
      expectNone(problems);
    });
  });

  // The log line has to carry enough to rebuild title, decision, result and kind. Inspections and
  // follow-up orders are left to the next test, which compares their texts differently.
  test('the record takes each line apart again', () => {
    inLanguage(language, () => {
      const house = singleRound('building', { month: 8 }).player;
      const problems = allQuestions(house)
        .filter(({ situation, gate, followup }) => situation && gate === undefined && !followup)
        .flatMap((question) =>
          (question.options ?? []).flatMap((caption, option) => {
            const kind = question.kinds?.[option];
            if (kind === 'game') return [];
            // Log and record start empty, so the first card can only come from this answer.
            const site: Project = { ...structuredClone(house), log: [], sits: [], pending: question };
            const result = resolvePending(site, scriptedRng(0.9), option);
            const [card] = situationCards(site);
            // With the record of answers emptied, the kind has to be recovered from the log line
            // alone.
            const [unrecorded] = situationCards({ ...site, sits: [] });
            // A missing card fails at the title, before its other fields are read. The result need
            // only begin with what resolvePending returned, so more may follow it; an answer that
            // returns nothing passes this part with any text.
            const isWhole =
              card?.title === translate(question.text) &&
              card.decision === translate(caption) &&
              card.result.startsWith(result ?? '') &&
              card.kind === kind &&
              unrecorded?.kind === kind;
            return isWhole ? [] : [`${site.log[0]?.text} is read as ${JSON.stringify(card)}`];
          }),
        );
      expectNone(problems);
    });
  });

  test('every answer that is counted has a card: inspections, orders and the tower, too', () => {
    inLanguage(language, () => {
      const house = singleRound('building', { month: 8 }).player;
      const problems = allQuestions(house)
        .filter(({ gate, followup }) => gate !== undefined || followup)
        .flatMap((question) =>
          (question.options ?? []).flatMap((caption, option) => {
            const site: Project = { ...structuredClone(house), log: [], sits: [], pending: question };
            resolvePending(site, scriptedRng(0.9), option);
            const [card] = situationCards(site);
            // Title and caption are compared as they stand, without translate, unlike those of the
            // situations above.
            const isWhole =
              card?.title === question.text && card.decision === caption && card.kind === question.kinds?.[option];
            return isWhole ? [] : [`${site.log[0]?.text} is read as ${JSON.stringify(card)}`];
          }),
        );
      expectNone(problems);

      // Only the id and the text are filled in; the cast stands for the other fields of an offer.
      const offer = { id: boostId, text: translate(boostTexts.late) } as BoostOffer;
      const site: Project = { ...structuredClone(house), log: [], sits: [] };
      settleTower(site, offer, 12);
      expect(situationCards(site)).toMatchObject([{ title: offer.text, kind: 'game', tone: '' }]);
      // The same question, answered by the staff in another month, is none of the player's.
      expect(situationCards({ ...site, log: site.log.map((line) => ({ ...line, m: line.m + 1 })) })).toEqual([]);
    });
  });
});

/** Nothing happens by chance. */
const calm = rngFrom(() => 0.999);

// The card is drawn up before anything happens, then the option is carried out on a clone. The
// differences in five fields go through describeDeltas, and the sentence must equal the card's, so
// wording and sums are checked together.
test('an option does what its card says', () => {
  const house = careerRound('building', { month: 12 }).player;
  const problems = allQuestions(house).flatMap((question) => {
    const { cons } = advisorCard(house, question);
    return (question.options ?? []).flatMap((_, option) => {
      // What comes month by month, or from a search, is told in words.
      if (question.kinds?.[option] === 'game' || question.outlook?.(house)[option]) return [];
      const site: Project = { ...structuredClone(house), pending: question };
      resolvePending(site, calm, option);
      // A field that is absent counts as 0 on both sides: nothing before and 3 after is a change
      // of 3.
      const change = (key: 'spent' | 'delay' | 'hiddenDefects' | 'ratingAdj' | 'idMissing') =>
        (site[key] ?? 0) - (house[key] ?? 0);
      const done = describeDeltas({
        money: change('spent'),
        months: change('delay'),
        defects: change('hiddenDefects'),
        rate: change('ratingAdj'),
        id: change('idMissing'),
      });
      return done === cons?.[option]?.main ? [] : [`${question.id} ${option}: "${cons?.[option]?.main}" was "${done}"`];
    });
  });
  expectNone(problems);
});

// Cards for 0 and for 40 hidden defects must serialise to the same string, or the player could
// work out the number from the difference. The inspection's card may name a share of the defects,
// but no count.
test('no card tells how many defects are hidden', () => {
  const house = careerRound('building', { month: 12 }).player;
  const problems = allQuestions(house).filter((question) => {
    const [none, many] = [0, 40].map((hiddenDefects) => advisorCard({ ...house, hiddenDefects }, question));
    return JSON.stringify(none) !== JSON.stringify(many);
  });
  expectNone(problems.map(({ id }) => id));
  const [gate] = allQuestions(house).filter(({ gate }) => gate !== undefined);
  expect(gate && advisorCard(house, gate).cons?.[0]?.main).toMatch(
    /^−[\d,]+ млн Ŧ · ≈50% скрытых дефектов .* 1,5 млн Ŧ/,
  );
});

// The phrases expected here belong to the first question of the list, so a new order of the
// situations would break this test. The panel gets no advisor's card, and the heading for what is
// at stake must then be absent.
test('a question without advice still says what each answer stands for', () => {
  const house = singleRound('building', { month: 8 }).player;
  const [question] = allQuestions(house);
  const words = wordsOf(questionPanel(house, question as NonNullable<typeof question>));
  expect(words).toContain('почти бесплатно · ⚠ могут поймать');
  expect(words).not.toContain('На кону');
});

test('the record shows the last ten, follow-ups among them, and is calm before the first', () => {
  const house = singleRound('building', { month: 3 }).player;
  expect(wordsOf(situationsRecord({ ...house, log: [], sits: [] }))).toContain('На площадке спокойно');
  // Twelve follow-ups in months 0 to 11, good in the odd ones and bad in the even ones. The text
  // holds a second colon, to show that only the first one parts title from result.
  const log = Array.from({ length: 12 }, (_, m) => ({ m, text: `↩ ${m % 2 ? '👍' : '⚠'} Окна: история: ${m}` }));
  const cards = situationCards({ log: [...log, { m: 12, text: 'Этап: монолит' }] });
  // The stage line of month 12 makes no card and takes no place among the ten, so months 11 down
  // to 2 remain.
  expect(cards.map(({ month }) => month)).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 3, 2]);
  expect(cards[0]).toMatchObject({ kind: 'fu', tone: 'good', title: 'Окна', decision: '', result: 'история: 11' });
  expect(cards[1]?.tone).toBe('bad');
});
