/*
 * Puts the shared widgets of the software screens together on one page, filled from a real screen
 * context. The product in the `qc` slot gives the tier, and the tier picks the header, the style
 * class and the number of figures. `softScreen` wraps the result into a drawing function, which
 * the sheet of screens loads and calls like that of a real screen.
 */
import { html, type Markup } from '../../src/base/markup.ts';
import { translate } from '../../src/i18n/translate.ts';
import type { ScreenContext } from '../../src/software/kit/context.ts';
import {
  appOf,
  complexName,
  newVersionBanner,
  screenFilters,
  softScreen,
  versionLabel,
} from '../../src/software/kit/frame.ts';
import { defectTile, photoTile } from '../../src/software/kit/photo-tiles.ts';
import {
  appHeader,
  chipRow,
  dashboardHeader,
  formatsOf,
  hintBox,
  kpiTile,
  livePill,
  percentText,
  platformHeader,
  screenIcons,
  statePill,
} from '../../src/software/kit/widgets.ts';

/** Every shared piece in the four looks. */
function pieces(context: ScreenContext): Markup {
  const { name, tier, feats } = appOf(context, 'qc');
  const { r1, date } = formatsOf(context);
  // `G.ph` may be missing; then the first chip has no count and the rows of remarks stay away.
  const { p, G } = context;
  const version = versionLabel(context, 'qc');
  // Ordered by tier, starting at 1. All four are built each time though one is shown, so each has
  // to cope with a context of another tier.
  const heads = [
    html`<div class="d1-bar">${screenIcons.folder}<b class="nm">${name}</b>${version}</div>`,
    appHeader(name, version, '≈17', 'bad'),
    dashboardHeader(name, version, complexName(context)),
    platformHeader(name, complexName(context), [version, livePill('online', p.month < 3)]),
  ];
  // Tier 4 takes `heads[3]` and a fourth figure, which is why its class changes from `k3` to `k4`.
  // The chips cover a count, a zero and no count at all. Of the remarks the last three are listed,
  // or fewer if there are not so many.
  return html`<div class="dsh s${tier}">
    ${heads[tier - 1]}${newVersionBanner(context, 'qc')}
    <div class="dsh-kpis ${tier === 4 ? 'k4' : 'k3'}">
      ${kpiTile('found', p.foundDefects, 'remarks', 'warn')}${kpiTile('fixed', p.fixedDefects, '', 'good')}
      ${kpiTile('built', percentText(p.progress), date(p.month), 'acc')}${tier === 4 && kpiTile('time', r1(p.month / 7))}
    </div>
    ${chipRow(
      'qc',
      [
        ['all', 'All', G.ph?.items.length],
        ['open', 'Open', 0],
        ['done', 'Fixed'],
      ],
      screenFilters.qc,
    )}
    <div class="meta">${Object.values(screenIcons)}${[...feats].join(', ')}</div>
    <div>
      ${G.ph?.items.slice(-3).map(
        (item) => html`<div class="p3-row" data-key="${item.id}">${defectTile(item, 40, 40)}
          <div><b>${translate(item.d)}</b><small>${date(item.m)}</small></div>${statePill(item.st, item.st === 'done' ? 'good' : 'warn')}</div>`,
      )}
    </div>
    ${photoTile(p.month, 'frame_crane')}${hintBox('All in order.', 'good')}${hintBox('Answer before the next stage.')}
  </div>`;
}

export const drawPieces = softScreen(pieces);
