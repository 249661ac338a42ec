/*
 * Draws the phone screen that watches the building site. In the first tier the model and a
 * messenger stand side by side; higher tiers get a tab bar with chat, model and remarks, one view
 * at a time. The figures are collected once per drawing and handed to whichever view is chosen.
 * The chosen tab is kept outside, in the shared screen filters, so drawing only reads it.
 */
import { html, type Markup } from '../../base/markup.ts';
import { translate, translateMarkup } from '../../i18n/translate.ts';
import type { PhotoItem } from '../../world/records/company.ts';
import type { ScreenContext } from '../kit/context.ts';
import { complexName, newVersionBanner, screenFilters, softScreen, versionLabel } from '../kit/frame.ts';
import { belowGround, belowGroundName } from '../kit/site-remarks.ts';
import { appHeader, chipRow, formatsOf, screenIcons } from '../kit/widgets.ts';
import { groupsBy, type MonitoringFigures, monitoringFigures, remarkPhoto } from './monitoring-figures.ts';
import { remarksView } from './remarks.ts';
import { chatFeed } from './site-chat.ts';
import { storeyModel } from './storey-model.ts';

// s1: a messenger, and a model that somebody draws by hand

function messenger(context: ScreenContext, { chat }: MonitoringFigures): Markup {
  // The avatar below shows the first character of this name. Spreading the string splits it by
  // code points, so a character made of two UTF-16 units isn't cut in half.
  const complex = complexName(context);
  const status = chat.length > 0 ? translate('прораб, инженер и ещё трое') : translate('группа создана');
  return html`<div class="dsh s1 c1 monchat">
    <div class="c1-top">
      <span class="c1-av">${[...complex][0]}</span>
      <div><b>${translate('Стройка: {0}', [complex])}</b><small>${status}</small></div>
      ${versionLabel(context, 'mobile')}
    </div>
    ${newVersionBanner(context, 'mobile')}
    ${chatFeed(chat)}
    <div class="c1-foot">${translate('Фото теряются между сообщениями.')}</div>
  </div>`;
}

// s2 to s4: an app with three tabs

function chatView(context: ScreenContext, { tier, chat }: MonitoringFigures): Markup {
  const title = translate('Прораб · {0}', [complexName(context)]);
  return html`<div class="dsh s${tier} c1">
    <div class="c1-top"><span class="c1-av">${[...title][0]}</span><div><b>${title}</b></div></div>
    ${chatFeed(chat)}
  </div>`;
}

/** Photos carry numbers of four digits from the first day. */
const numberOffset = 2000;

/**
 * Used by the feed of the second tier only. The number shown is the item's id plus the offset, so
 * id 7 reads 2007, while the key stays the bare id.
 */
function photoFigure(item: PhotoItem, figures: MonitoringFigures): Markup {
  const { fl, kv } = item;
  const pin = html`${screenIcons.pin} `;
  // Places below ground have no floor or flat to name. The other case needs the markup form of
  // translation because the pin icon is one of the inserted parts.
  const known =
    fl === belowGround ? html`${pin}${belowGroundName()}` : translateMarkup('{0}эт. {1}, кв. {2}', [pin, fl, kv]);
  const place = figures.feats.has('geotag') ? known : translate('без геометки');
  // Nothing here tells what became of a remark: its photo stays as it was taken.
  return html`<figure data-key="${item.id}">${remarkPhoto({ ...item, st: 'open' }, figures, 96, 72)}
    <figcaption>${translate('№ {0}', [numberOffset + item.id])}<small>${place}</small></figcaption></figure>`;
}

/**
 * Limits the grid only: with 20 photos the header still says 20, while the numbers beside the
 * months count just the photos shown.
 */
const mostPhotos = 12;

/** s2: photos by month, and nothing else. */
function photoFeed(context: ScreenContext, figures: MonitoringFigures): Markup {
  const { name, items, feats } = figures;
  const { date } = formatsOf(context);
  // Items come oldest first, so the last twelve are taken and turned round. Grouping keeps the
  // order of first occurrence, which puts the newest month on top: months 3, 3, 4, 5 give 5, 4, 3.
  // The slice is a copy, so reversing it leaves the shared list alone. The letter in the month's
  // key keeps month 5 apart from photo 5.
  const months = groupsBy(items.slice(-mostPhotos).reverse(), ({ m }) => m).map(
    ([month, own]) =>
      html`<div class="g2-day" data-key="m${month}"><b>${date(month)}</b>${own.length}</div>${own.map((item) => photoFigure(item, figures))}`,
  );
  return html`<div class="dsh s2">
    ${appHeader(name, versionLabel(context, 'mobile'), translate('{3} фото', { 3: items.length }))}
    ${newVersionBanner(context, 'mobile')}
    ${items.length > 0 ? html`<div class="g2-grid">${months}</div>` : html`<div class="dsh-none">${translate('Фото пока нет')}</div>`}
    <div class="dsh-note">${
      feats.has('geotag')
        ? translate(
            'Снимки с датой и геометкой, но не привязаны к замечаниям, графику и документам. Связывать приходится вручную.',
          )
        : translate('Снимки идут подряд, по дате. Где это снято, помнит только прораб.')
    }</div>
  </div>`;
}

/**
 * The views share one signature, so the chosen one can be called without knowing which it is. A
 * new view also needs a chip in the tab bar, or nobody can reach it.
 */
const tabs = {
  chat: chatView,
  bim: (context: ScreenContext, { tier, feats }: MonitoringFigures) => storeyModel(context, tier, feats),
  // The second tier only has the photo feed; the tiers above it get the full list of remarks,
  // whose function takes its arguments the other way round.
  app: (context: ScreenContext, figures: MonitoringFigures) =>
    figures.tier === 2 ? photoFeed(context, figures) : remarksView(figures, context),
} as const;

type Tab = keyof typeof tabs;

function tabBar(current: Tab, { unresolved }: MonitoringFigures): Markup {
  // The badge counts open and disputed remarks and disappears at zero.
  const count = html`${unresolved > 0 && html` <b>${unresolved}</b>`}`;
  return chipRow(
    'mon',
    [
      ['chat', translate('💬 Чат с прорабом')],
      ['bim', translate('Модель')],
      ['app', translateMarkup('📋 Замечания{0}', [count])],
    ],
    current,
  );
}

/** The phone that shows the site: chat, photos, remarks and the model of the house. */
export function monitoringMarkup(context: ScreenContext): Markup {
  const figures = monitoringFigures(context);
  // The first tier returns before the stored tab is read, so the tabs only ever see higher tiers.
  if (figures.tier === 1) {
    return html`<div class="mon">${storeyModel(context, 1, figures.feats)}${messenger(context, figures)}</div>`;
  }
  // The stored value may be unset or belong to no tab; then the chat opens. Checking own keys also
  // keeps out inherited names such as toString, and makes the cast below hold.
  const tab = Object.hasOwn(tabs, String(screenFilters.mon)) ? (screenFilters.mon as Tab) : 'chat';
  return html`<div class="mon">${tabBar(tab, figures)}${tabs[tab](context, figures)}</div>`;
}

export const renderMonitoringScreen = softScreen(monitoringMarkup);
