/*
 * Checks which labels and sounds a month on the site gives rise to, for the player's own house and
 * for a neighbour's. Most tests start from a month in which nothing happened, add a few facts and
 * compare the signs as short strings. The last one feeds in real months from a whole round.
 */
import { expect, test } from 'vitest';
import { passMonth, type SiteMonth } from '../../../../src/ui/project/build/month.ts';
import { monthSigns } from '../../../../src/ui/project/build/month-labels.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { singleRound } from '../rounds.ts';

const monthMs = 36_000;

/**
 * The given facts come second and override the quiet month.
 */
const month = (facts: Partial<SiteMonth>): SiteMonth => ({
  ...{ project: sampleHouse(), isMine: true, storeys: [], fixed: 0, disputed: 0, hiddenNew: 0, lines: [] },
  ...facts,
});
const lines = (...texts: string[]) => texts.map((text) => ({ m: 1, text }));
/**
 * Signs carry a text or a cue; those without a text drop out here, as those without a cue do
 * below.
 */
const texts = (facts: Partial<SiteMonth>) =>
  monthSigns(month(facts), monthMs).flatMap((sign) => ('text' in sign ? [`${sign.text} ${sign.kind}`] : []));
const cues = (facts: Partial<SiteMonth>) =>
  monthSigns(month(facts), monthMs).flatMap((sign) => ('cue' in sign ? [sign.cue] : []));

test('every storey brings its act, or loses it', () => {
  const storeys = [
    { number: 7, isActLost: false },
    { number: 8, isActLost: true },
  ];
  expect(texts({ storeys })).toEqual(['7 этаж work', 'акт подписан doc', '8 этаж work', 'акт потерян lost']);
  // A neighbour's storeys are shown without their acts.
  expect(texts({ storeys, isMine: false })).toEqual(['7 этаж work', '8 этаж work']);
});

test('defects are told one by one, but in the punch list by its report alone', () => {
  // Nine hidden defects make no more than four signs.
  expect(texts({ fixed: 2, disputed: 1, hiddenNew: 9 })).toEqual([
    ...['дефект устранён good', 'дефект устранён good', 'спор с ГП warn'],
    ...['? sink', '? sink', '? sink', '? sink'],
  ]);
  const report = { fixed: 6, disputed: 1, lines: lines('Стройконтроль: найдено 2, устранено 6, осталось 0') };
  // The report's two findings get a label each, its six repairs no more than five. The counts in
  // the facts add nothing of their own, or the dispute would show. For a neighbour a single label
  // gives the number found.
  expect(texts(report)).toEqual([...Array(2).fill('замечание bad'), ...Array(5).fill('устранено good')]);
  expect(texts({ ...report, isMine: false })).toEqual(['замечания: 2 bad']);
});

test('of the neighbours there is nothing to hear', () => {
  const news = lines('Дольщики подали в суд: исков 2', 'Коллизия всплыла на площадке: переделка', 'Этап: Фасад');
  expect(texts({ lines: news })).toEqual(['иск дольщиков bad', 'переделка bad', 'Фасад info']);
  // The suit and the rework sound an alert; the new stage has a label but no sound.
  expect(cues({ lines: news })).toEqual(['alert', 'alert']);
  expect(cues({ lines: news, isMine: false })).toEqual([]);
});

test('whole houses leave no label without its text', () => {
  const round = singleRound('building', { month: 1, queues: 2 });
  for (let i = 0; i < 70 && typeof round.doneAt !== 'number'; i++) {
    // An unanswered question is dropped so that the months can go on.
    round.player.pending = null;
    for (const one of passMonth(round)) {
      for (const sign of monthSigns(one, monthMs)) {
        if ('text' in sign) expect(sign.text).toMatch(/^[^{}]+$/);
        // A sign has to appear before its month is over.
        expect(sign.delay).toBeLessThan(monthMs);
      }
    }
  }
});
