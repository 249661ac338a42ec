/*
 * Writes the articles that accompany a building norm from its announcement to the day it takes
 * effect. The title and text of the norm are translated here, while needs, gaps and consequences
 * arrive as finished phrases and are inserted as they are. Keys join a prefix for the stage with
 * the id of the norm, so each stage of a norm has its own. The functions only return articles and
 * do not post them.
 */
import { formatNumber } from '../../i18n/formats.ts';
import { withSmallInitial } from '../../i18n/initials.ts';
import { joinSentences } from '../../i18n/joining.ts';
import { translate } from '../../i18n/translate.ts';
import type { Article } from '../records/news.ts';
import type { World } from '../records/world.ts';
import type { Norm } from '../tables/norms.ts';
import { officialPick, quote, seededPick, sourcePick, wordingPick } from './wording.ts';

const announcements = ['Готовится норма «{0}»', 'На подходе норма «{0}»', 'Норма «{0}» подписана, дата назначена'];

/** `needs`: all that the norm asks for, in words. */
export function regAnnouncedNews(world: World, norm: Norm, months: number, needs: string): Article {
  const key = `ra${norm.id}`;
  // The name and the lines come from the same official, so the quote belongs to the person it is
  // credited to.
  const { name, announces } = officialPick(world, key);
  return {
    text: wordingPick(world, key, announcements, [translate(norm.title)]),
    body: joinSentences(
      translate(norm.text),
      translate('Спрашивать начнут через {0} мес.', [months]),
      quote(world, key, seededPick(world, key, announces), name),
    ),
    impact: translate('На подготовку {0} мес. Понадобится: {1}.', [months, needs]),
    src: sourcePick(world, key),
  };
}

/** The same for a norm that only a young company has been spared so far. */
export function regReachesYouNews(world: World, norm: Norm, months: number, needs: string): Article {
  // The spread has to come first, so that the headline and body below replace those of the
  // announcement. The impact and the source are kept from it; its quote is dropped with the old
  // body.
  return {
    ...regAnnouncedNews(world, norm, months, needs),
    text: translate('Норма «{0}» скоро коснётся и вас', [translate(norm.title)]),
    body: joinSentences(
      translate(norm.text),
      translate('Другие её уже соблюдают, с вас спросят через {0} мес.', [months]),
    ),
  };
}

/** `share` of the needs is met, `missing` names the others. */
export function regWarningNews(world: World, norm: Norm, share: number, missing: string): Article {
  // The share is a fraction, so 0.5 reads as 50%; exactly zero gets a headline without a figure.
  // The body states two months as fixed text, so this has to be called that long before the norm
  // takes effect.
  return {
    text:
      share === 0
        ? translate('Норма «{0}» вот-вот вступит в силу, а вы не готовы', [translate(norm.title)])
        : translate('Норма «{0}» вот-вот вступит в силу, вы готовы на {1}%', [
            translate(norm.title),
            formatNumber(share * 100),
          ]),
    body: translate('Осталось два месяца. ГСН уже составляет список строек, начиная с тех, куда удобно доехать.'),
    impact: translate('Не хватает: {0}. Подробности во вкладке «Нормы».', [missing]),
    src: sourcePick(world, `rr${norm.id}`),
  };
}

/** `consequences`: the house under way with its fine and its delay. */
export function regInForceNews(world: World, norm: Norm, hasPenalties: boolean, consequences: string): Article {
  const key = `rf${norm.id}`;
  // Here the official has a single line, whereas `announces` is a list to pick from.
  const { name, warns } = officialPick(world, key);
  // The text of the norm follows a colon, hence the small first letter. Penalties change only the
  // last sentence of the body: the impact says in either case that the player's house is not
  // ready, so this article suits only a house that falls short.
  return {
    text: translate('Вступила в силу норма «{0}»', [translate(norm.title)]),
    body: joinSentences(
      translate('Теперь официально: {0}', [withSmallInitial(translate(norm.text))]),
      quote(world, key, warns, name),
      hasPenalties
        ? translate('Штрафы уже выписывают.')
        : translate('Штрафов за нарушение не предусмотрено, только взгляды.'),
    ),
    impact: translate('Ваша стройка не готова: {0}.', [consequences]),
    src: sourcePick(world, key),
  };
}
