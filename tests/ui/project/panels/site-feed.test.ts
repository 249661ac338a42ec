/*
 * Checks the news feed of the building site in three steps: feedTone colours one log line,
 * feedEntries gathers the lines of the own house and its neighbours and dates them by the player's
 * months, and feedMarkup draws them. The logs are kept in Russian and recognised by their wording,
 * so the samples here are Russian as well. Most tests prepare a round, write into its logs or
 * replace its houses, and then look at the entries.
 */
import { describe, expect, test } from 'vitest';
import type { Project } from '../../../../src/sim/records/project.ts';
import { feedEntries, feedMarkup, feedTone } from '../../../../src/ui/project/panels/site-feed.ts';
import { careerRound, singleRound } from '../rounds.ts';

test.each([
  ['Сдан на 17 мес., оценка 900 млн Ŧ, прибыль 120 млн Ŧ', 'good'],
  ['Сдан на 17 мес., оценка 900 млн Ŧ, прибыль −12 млн Ŧ', 'bad'],
  ['↩ 👍 Окна: соседи довольны', 'good'],
  ['↩ ⚠ Окна: штраф', 'bad'],
  ['Ошибка в проекте: пожарная лестница выходит в лифтовую шахту', 'bad'],
  ['ЦБ поднял ключевую ставку', ''],
  ['Этап: Фасад', 'sys'],
])('%s: "%s"', (text, tone) => {
  // The tone depends on the text and on whose line it is. The two handover lines differ only in
  // the profit, and a minus sign in front of it turns good into bad; the same lines from a
  // neighbour stay without colour.
  expect(feedTone({ m: 1, text }, true)).toBe(tone);
  expect(feedTone({ m: 1, text }, false)).toBe('');
});

describe('the feed', () => {
  test('shows the latest sixty lines, and of the neighbours only what they would tell', () => {
    const round = singleRound('building', { month: 12 });
    const stage = { m: 12, text: 'Этап: Фасад' };
    // Every house gets twenty equal news items, in fact one shared object, and one line about its
    // stage, which is more than the feed will show.
    for (const { log } of round.devs as Project[]) log.push(...Array(20).fill({ m: 12, text: 'Новость' }), stage);
    const entries = feedEntries(round);
    expect(entries.length).toBe(60);
    // Compared with a sorted copy, so the order must run from the newest month to the oldest
    // without the test knowing the months.
    expect(entries.map(({ month }) => month)).toEqual(entries.map(({ month }) => month).toSorted((a, b) => b - a));
    expect(entries[0]?.month).toBeLessThanOrEqual(round.player.month);
    const stages = entries.filter(({ line }) => line.text.startsWith('Этап:'));
    expect(stages.map(({ isMine }) => isMine)).toContain(true);
    // A neighbour's stage line is filtered out although the same line is shown for the own house.
    expect(stages.map(({ isMine }) => isMine)).not.toContain(false);
    // Keys have to differ even where the lines are one and the same object, so they can't be
    // derived from the text alone.
    expect(new Set(entries.map(({ key }) => key)).size).toBe(60);
  });

  test('tells what a neighbour has done in the months of the own house, and nothing from before', () => {
    const round = careerRound('building', { month: 12 });
    const { player } = round;
    const log = [10, 11, 30, 34].map((m) => ({ m, text: `Месяц ${m}` }));
    // The neighbour's own count runs 22 months ahead. Its months 30 and 34 become 8 and 12 for the
    // player, while 10 and 11 would fall before the player's start and are dropped.
    const neighbour = { ...player, id: 'x', month: player.month + 22, log } as Project;
    round.devs = [player, neighbour];
    const entries = feedEntries(round);
    expect(entries.filter(({ isMine }) => !isMine).map(({ month }) => month)).toEqual([12, 8]);
    expect(entries.map(({ month }) => month)).toEqual(entries.map(({ month }) => month).toSorted((a, b) => b - a));
    const own = player.log.length;
    expect(entries.filter(({ isMine }) => isMine)).toHaveLength(own);
  });

  test('never dates news from a neighbour later than today, however long the papers keep its house waiting', () => {
    const round = singleRound('building', { month: 12 });
    const today = round.player.month;
    const log = [-2, -1, 2, 3].map((later) => ({ m: today + later, text: `Месяц ${later}` }));
    // The neighbour counts 3 months more than the player, but has also been held up by 3 months of
    // delay during occupancy.
    const moved = { month: today + 3, occMonth: 1, delays: { id: 3 }, phase: 'occupancy' as const };
    const neighbour = { ...round.player, id: 'x', log, ...moved } as Project;
    round.devs = [round.player, neighbour];
    const months = feedEntries(round).flatMap(({ isMine, month }) => (isMine ? [] : [month - today]));
    // Read from the newest: the line of today + 3 is dated today, that of today + 2 a month ago,
    // and the two older ones keep their −1 and −2. None lies in the future.
    expect(months).toEqual([0, -1, -1, -2]);
  });

  test('says why nobody has asked, once', () => {
    const round = careerRound('building', { month: 12 });
    const { log } = round.player;
    // Without rd a line counts as unread. Two decisions made without the player are then added,
    // and the hint still has to appear a single time.
    for (const line of log) delete line.rd;
    log.push({ m: 12, text: '🗂 РП решил без вас: раз' }, { m: 12, text: '🗂 РП решил без вас: два' });
    // Splitting at the phrase gives one piece more than there are occurrences, hence the − 1.
    const hints = () => feedMarkup(feedEntries(round), []).text.split('команда решает сама').length - 1;
    expect(hints()).toBe(1);
    // Once all lines are read, the hint goes as well.
    for (const line of log) line.rd = 1;
    expect(hints()).toBe(0);
  });

  test('begins a line with a capital letter, also where it names who decided', () => {
    const round = careerRound('building', { month: 12 });
    round.player.log.push({ m: 12, text: '🗂 внешний юрист решил без вас: раз' });
    expect(feedMarkup(feedEntries(round), []).text).toContain('🗂 Внешний юрист');
  });

  test('forgets a neighbour a month after the keys', () => {
    const round = careerRound('building', { month: 12 });
    const { world, player } = round;
    const neighbour = { ...player, id: 'x', done: true } as Project;
    round.devs = [player, neighbour];
    const talksAbout = (month: number) => {
      // This is the world's month in which the neighbour was last active: the current and the
      // previous one still count, two months back no longer does.
      neighbour._wm = month;
      return feedEntries(round).some(({ house }) => house === neighbour);
    };
    const now = world?.month ?? 0;
    expect([talksAbout(now), talksAbout(now - 1), talksAbout(now - 2)]).toEqual([true, true, false]);
  });

  test('offers to read all when there is more than a press or two', () => {
    const round = careerRound('building', { month: 12 });
    const { log } = round.player;
    const hasButton = (unread: number) => {
      // The first lines are made unread and the rest read, and the same unread lines are handed to
      // feedMarkup, so both sources agree on the number. Two can be read by hand; from three on
      // the button appears.
      log.forEach((line, i) => {
        if (i < unread) delete line.rd;
        else line.rd = 1;
      });
      return feedMarkup(feedEntries(round), log.slice(0, unread)).text.includes('readall');
    };
    expect([hasButton(2), hasButton(3)]).toEqual([false, true]);
  });
});
