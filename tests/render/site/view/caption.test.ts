/*
 * Checks the sentence that tells what goes on at each queue of a house, from the stage and its
 * share done to the finished wording. A sample house is turned into a model, and each queue in it
 * gets its caption in the language chosen at that moment. The language is shared by the tests,
 * hence the reset to Russian after each.
 */
import { afterEach, expect, test } from 'vitest';
import { type SiteWish, sampleSite } from '../../../../look/site/sample-site.ts';
import { chooseLanguage } from '../../../../src/i18n/language.ts';
import { buildSiteModel } from '../../../../src/render/site/kit/model.ts';
import { queueStage, queueWorks } from '../../../../src/render/site/view/caption.ts';

afterEach(() => chooseLanguage('ru'));

function captions(wish: SiteWish): string[] {
  const house = sampleSite(wish);
  const { list, floors } = buildSiteModel(house);
  // One caption for each queue, in the order of the model's list.
  return list.map((queue) => queueWorks(house, queue, floors));
}

// On nine floors a frame share of 4.4 / 9 means four storeys done and the fifth at 0.4, which is
// formwork. At 0.7 of a storey the steel is tied, at 0.9 the slab is poured.
test.each<[SiteWish, string]>([
  [{ stage: 'pit' }, 'Экскаватор роет котлован'],
  [{ stage: 'found', share: 0.3 }, 'Вяжут арматуру фундаментной плиты'],
  [{ stage: 'found', share: 0.7 }, 'Заливают фундаментную плиту бетоном'],
  [{ stage: 'frame', share: 0.02 }, 'Монолит, 1 этаж: бетонируют колонны'],
  [{ stage: 'frame', share: 4.4 / 9 }, 'Монолит, 5 этаж: собирают опалубку перекрытия'],
  [{ stage: 'frame', share: 4.7 / 9 }, 'Монолит, 5 этаж: вяжут арматуру перекрытия'],
  [{ stage: 'frame', share: 8.9 / 9 }, 'Монолит, 9 этаж: заливают перекрытие бетоном'],
  [{ stage: 'walls', share: 0.99 }, 'Возводят стены, 9 этаж'],
  [{ stage: 'facade', share: 0.6 }, 'Фасад, 9 этаж; внутри штукатурка и стяжка'],
  [{ stage: 'land' }, 'Мостят дорожки и сажают деревья'],
  [{ stage: 'punch' }, 'Бригады устраняют замечания стройконтроля'],
  [{ stage: 'done' }, 'Дом готов, в окнах уже свет'],
])('%j: %s', (wish, caption) => {
  expect(captions(wish)).toEqual([caption]);
});

test('each queue tells of its own works', () => {
  const wish: SiteWish = { stage: 'walls', queue: 2, plan: { phases: 3, floors: 6 } };
  expect(captions(wish)[0]).toBe('Дом готов, в окнах уже свет');
  // With the first of three queues still in its pit, the last one has not begun.
  expect(captions({ ...wish, queue: 0, stage: 'pit' })[2]).toBe('Работы ещё не начались');
  const stages = buildSiteModel(sampleSite({ ...wish, queue: 0, stage: 'pit' })).list.map(queueStage);
  expect(stages).toEqual(['Котлован', 'не начата', 'не начата']);
});

test('the storey stands inside the sentence in every language', () => {
  chooseLanguage('de');
  // The same share as in the Russian row above, so the storey is 5 again.
  expect(captions({ stage: 'frame', share: 4.4 / 9 })).toEqual(['Rohbau, Geschoss 5: die Decke wird eingeschalt']);
  chooseLanguage('zh');
  expect(captions({ stage: 'walls', share: 0.5 })).toEqual(['正在砌墙，9层']);
});
