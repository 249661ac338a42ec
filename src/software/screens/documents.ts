/*
 * Draws the screen of a project's documents in one of four looks, from a plain inbox or shared
 * folder up to a board with columns. The tier from `appOf` picks the look, and `docsFigures`
 * computes the numbers once per drawing, so that tiles, chips, lists and hints of one picture
 * agree. The set of features then decides which pieces a look adds, such as route, versions,
 * comments or the link to the model. The table and the list with figures share the filter kept in
 * `screenFilters.docs`, which is only read here; the plain look shows the newest of all documents,
 * and the board splits them by status instead.
 */
import { hashString } from '../../base/hash.ts';
import { html, type Markup } from '../../base/markup.ts';
import { sentenceGap } from '../../i18n/joining.ts';
import { plural, pluralWord, translate, translateMarkup } from '../../i18n/translate.ts';
import type { SiteDoc } from '../../world/records/company.ts';
import type { Features, ScreenContext } from '../kit/context.ts';
import { appOf, complexName, newVersionBanner, screenFilters, softScreen, versionLabel } from '../kit/frame.ts';
import {
  appHeader,
  barWidth,
  chipRow,
  dashboardHeader,
  hintBox,
  kpiTile,
  livePill,
  percentText,
  platformHeader,
  restNote,
  screenIcons,
  statePill,
} from '../kit/widgets.ts';
import {
  APPROVAL_ROUTE,
  DOC_STATUSES,
  type DocStatus,
  type DocsFigures,
  daysOnTheWay,
  docComments,
  docsFigures,
  docsPick,
  docVersions,
  isModelLinked,
  monthsOnTheWay,
  routeMark,
  routeStep,
} from './documents-figures.ts';

const inDays = (days: number): string => translate('{0} дн.', [days]);
/**
 * Takes the `label` of a status; its `word` is for the last column of the plain list.
 */
const pill = ({ st }: SiteDoc): Markup => statePill(translate(DOC_STATUSES[st].label), DOC_STATUSES[st].state);

/**
 * An average of 0 means that nothing has been approved yet, so it is put into words and not
 * printed as zero days. This wording goes inside a sentence, the shorter one below into a tile.
 */
const approvalDaysText = ({ days }: DocsFigures): string => (days > 0 ? inDays(days) : translate('пока нет данных'));
const approvalDaysValue = ({ days }: DocsFigures): string => (days > 0 ? inDays(days) : translate('н/д'));

const assistantNote = (ai: string): string => translate('{0} читает каждую бумагу раньше вас.', [ai]);

// What stands beside the name of a document

const routeNames = (): string[] => APPROVAL_ROUTE.map((role) => translate(role));

/** The route as squares. */
const routeStrip = (doc: SiteDoc): Markup =>
  html`<span class="rt" title="${translate('Маршрут: {0}', [routeNames().join(' → ')])}">${APPROVAL_ROUTE.map(
    (_, step) => html`<i class="${routeMark(doc, step)}"></i>`,
  )}</span>`;

/** The route with its names, of which the style sheet shows the present one. */
const routeChain = (doc: SiteDoc): Markup =>
  html`<span class="rc">${routeNames().map(
    (role, step) => html`${step > 0 && '›'}<em class="${routeMark(doc, step)}">${role}</em>`,
  )}</span>`;

/**
 * Spells out each version up to the present one: a document with id 6 and remarks has 1 + 1 + 1 =
 * 3 versions and gives v1→v2→v3.
 */
const versionChain = (doc: SiteDoc): Markup =>
  html`<span class="vh">${Array.from({ length: docVersions(doc) }, (_, i) => `v${i + 1}`).join('→')}</span>`;

/**
 * Gives false instead of empty markup when there are no comments, so that `docMeta` can tell that
 * this part is absent.
 */
const commentBadge = (doc: SiteDoc): Markup | false =>
  docComments(doc) > 0 && html`<span class="dc">${screenIcons.msg} ${docComments(doc)}</span>`;

/** What the product knows about a document besides its name. */
function docMeta(doc: SiteDoc, feats: Features, isCompact = false): Markup | false {
  // A part whose feature is missing becomes false. Lost documents get no route, since `routeMark`
  // would leave all its steps blank. The compact form, used on the cards of the board, drops the
  // version badge because the card prints the whole chain of versions itself.
  const parts = [
    feats.has('approve_route') && doc.st !== 'lost' && (isCompact ? routeChain(doc) : routeStrip(doc)),
    feats.has('versions') && !isCompact && html`<span class="vb">v${docVersions(doc)}</span>`,
    feats.has('comments') && commentBadge(doc),
    feats.has('model_link') &&
      isModelLinked(doc) &&
      html`<span class="ml" title="${translate('Связан с BIM-моделью')}">${screenIcons.cube} ${translate('модель')}</span>`,
  ];
  // With no part left there is no wrapper either, so a row without extras doesn't carry an empty
  // block.
  return parts.some(Boolean) && html`<div class="meta">${parts}</div>`;
}

// Blocks of several looks

function docsFilterChips({ mail, docs, n }: DocsFigures): Markup {
  // The last chip keeps the key 'end' in both cases, and `docsFilter` turns it into 'lost' or 'ok'
  // by the same `mail` flag. Change the two together, or the number on the chip won't match the
  // list below it. In a mail plan, approved documents show up only under 'all'.
  const end = mail ? ([translate('Потеряно'), n.lost] as const) : ([translate('Согласовано'), n.ok] as const);
  return chipRow(
    'docs',
    [
      ['all', translate('Все'), docs.length],
      ['work', translate('В работе'), n.up + n.review],
      ['rem', translate('С правками'), n.rem],
      ['end', ...end],
    ],
    screenFilters.docs,
  );
}

/**
 * The middle tile counts documents with remarks too, which the 'work' chip leaves out: with 2
 * uploaded, 3 under review and 1 with remarks the tile says 6 and the chip 5.
 */
const threeTiles = (figures: DocsFigures): Markup =>
  html`<div class="dsh-kpis k3">
    ${kpiTile(translate('Согласование'), approvalDaysValue(figures), translate('в среднем'))}
    ${kpiTile(translate('В работе'), figures.active, translate('{0} на проверке', [figures.n.review]), 'warn')}
    ${kpiTile(translate('С правками'), figures.n.rem, translate('ждут ответа'), figures.n.rem > 0 ? 'bad' : '')}
  </div>`;

/** The first lines of every window but the plain one. */
const notices = (context: ScreenContext, { broken, why }: DocsFigures): Markup =>
  html`${newVersionBanner(context, 'sod')}${broken && hintBox(why, 'bad')}`;

// s1: an inbox, or a shared folder

function plainRow(doc: SiteDoc, { mail }: DocsFigures, feats: Features): Markup {
  const { id, name, st, m0 } = doc;
  const comments = feats.has('comments') ? docComments(doc) : 0;
  // Built like the tail of a file name. Id 4 with remarks has 2 versions and 1 comment, which
  // gives "_v2.pdf (1)" in the folder and "_v2 (1)" in the mail. It may be empty, and then the row
  // leaves the element out.
  const ending = `${feats.has('versions') ? `_v${docVersions(doc)}` : ''}${mail ? '' : '.pdf'}${comments > 0 ? ` (${comments})` : ''}`;
  // `routeStep` gives 3 for an approved document, one past the last role, so the index is held at
  // 2. The role isn't shown for such a document, but it is looked up before that is decided.
  const role = translate(APPROVAL_ROUTE[Math.min(2, routeStep(doc))] as string);
  // Approved and lost documents lie with nobody on the route, so they show their status word even
  // when the plan has the route.
  const isOnRoute = feats.has('approve_route') && st !== 'lost' && st !== 'ok';
  return html`<div class="d1-row ${st}" data-key="${id}">
    ${mail ? screenIcons.mail : screenIcons.file}
    <span class="nm" title="${name}"><span>${name}</span>${ending && html`<em>${ending}</em>`}</span>
    <span class="mono">${m0}</span>
    <span>${isOnRoute ? translate('у {0}', [role]) : translate(DOC_STATUSES[st].word)}</span>
  </div>`;
}

function plainFoot(figures: DocsFigures): Markup {
  const { mail, broken, name, n } = figures;
  const time = approvalDaysText(figures);
  // Mail comes first and ignores `broken`; the sentence about an unavailable system is only for a
  // product with a name of its own.
  if (mail) {
    const rest = translate(': согласование {0}, часть писем теряется ({1}).', [time, n.lost]);
    return html`<b>${translate('Почта и Excel')}</b>${rest}`;
  }
  return broken
    ? translateMarkup('<b>{0}</b> сейчас недоступна.', [name])
    : translateMarkup('<b>{0}</b>: файлы не теряются (согласование: {1}).', [name, time]);
}

function plainTool(context: ScreenContext, figures: DocsFigures, feats: Features): Markup {
  const { mail, broken, why, docs } = figures;
  // Ignores the chosen filter, since this look has no chips to change it. The bar above the list
  // counts all documents, so it may name more than the 14 rows shown.
  const shown = docsPick(figures, 'all', 14);
  const folder = mail ? translate('Входящие › Согласования ›') : translate('Общая папка › Проекты ›');
  return html`<div class="dsh s1 d1">
    <div class="d1-bar">${mail ? screenIcons.mail : screenIcons.folder}
      <span class="nm">${folder} <b>${complexName(context)}</b></span>
      <span class="ver">${mail ? plural(docs.length, 'письмо', 'письма', 'писем') : plural(docs.length, 'файл', 'файла', 'файлов')}</span>${versionLabel(context, 'sod')}
    </div>
    ${newVersionBanner(context, 'sod')}${broken && html`<div class="d1-err">${why}</div>`}
    <div class="d1-head"><span>${translate('Название')}</span><span>${translate('Мес.')}</span
      ><span>${feats.has('approve_route') ? translate('Сейчас') : translate('Статус')}</span></div>
    ${shown.map((doc) => plainRow(doc, figures, feats))}
    ${shown.length === 0 && html`<div class="d1-empty">${mail ? translate('Писем пока нет') : translate('Папка пока пуста')}</div>`}
    <div class="d1-foot">${plainFoot(figures)}</div>
  </div>`;
}

/** Under the filter of s2 and s3. */
const mostListed = 12;

// s2: a table

function simpleApp(context: ScreenContext, figures: DocsFigures, feats: Features): Markup {
  const { name, days, ai } = figures;
  const hasVersions = feats.has('versions');
  // Versions have a column of their own here, so `docMeta` must not repeat them beside the name.
  // The copy leaves the caller's set of features untouched.
  const besideTheName = new Set([...feats].filter((feature) => feature !== 'versions'));
  // Asks for everything that passes and cuts afterwards, because `restNote` needs the full number.
  // The result is already newest first, so the cut keeps the newest twelve.
  const passing = docsPick(figures, screenFilters.docs, figures.docs.length);
  const shown = passing.slice(0, mostListed);
  const row = (doc: SiteDoc) =>
    html`<tr title="${doc.name}" data-key="${doc.id}">
      <td><div class="nm">${doc.name}</div>${docMeta(doc, besideTheName)}</td>
      <td>${pill(doc)}</td>
      ${hasVersions && html`<td class="mono">${docVersions(doc)}</td>`}
      <td class="mono">${daysOnTheWay(doc)}</td>
    </tr>`;
  // The version column is optional in three places that must change together: the head, each row
  // and the `colspan` of the empty row, which is 4 with it and 3 without.
  return html`<div class="dsh s2">
    ${appHeader(name, versionLabel(context, 'sod'), days > 0 ? translate('≈{0} дн.', [days]) : translate('н/д'))}
    ${notices(context, figures)}
    ${feats.has('dashboard') && threeTiles(figures)}
    ${docsFilterChips(figures)}
    <table class="a2-tab${hasVersions && ' v'}">
      <thead><tr><th>${translate('Документ')}</th><th>${translate('Статус')}</th>
        ${hasVersions && html`<th>${translate('Вер.')}</th>`}<th>${translate('Дн.')}</th></tr></thead>
      <tbody>${shown.map(row)}${
        shown.length === 0 &&
        html`<tr><td class="muted" colspan="${hasVersions ? 4 : 3}">${translate('Нет документов')}</td></tr>`
      }</tbody>
    </table>
    ${restNote(passing.length, mostListed)}
    ${ai && html`<div class="dsh-note">${assistantNote(ai)}</div>`}
  </div>`;
}

// s3: a list with figures

/** So many months fill the bar; from `oldAge` on it is red. */
const fullAge = 8;
const oldAge = 4;

function dashboardRow(doc: SiteDoc, feats: Features): Markup {
  // For an approved document this is the time its approval took, for others their present age. Six
  // months give 6 / 8 = 0.75 of the bar and 42 days beside it.
  const age = monthsOnTheWay(doc);
  // The red class is kept for documents still waiting or lost; an approved one stays plain however
  // long it took.
  return html`<div class="a3-row" data-key="${doc.id}">
    <div><div class="nm" title="${doc.name}">${doc.name}</div>${docMeta(doc, feats)}</div>
    ${pill(doc)}
    <span class="age"><i class="${age > oldAge && doc.st !== 'ok' && 'bad'}" style="width:${barWidth(age / fullAge)}"></i></span>
    <span class="mono">${inDays(daysOnTheWay(doc))}</span>
  </div>`;
}

function statusBar({ docs, n }: DocsFigures): Markup {
  const swatch = (status: DocStatus) => `${DOC_STATUSES[status].state} s-${status}`;
  // Statuses without documents get no segment. Lost ones have a segment in the bar but no entry in
  // the legend.
  const segments = (['ok', 'review', 'up', 'rem', 'lost'] as const).filter((status) => n[status] > 0);
  // Widths are shares of all documents, lost ones included, so the segments together fill the bar:
  // 5 approved out of 20 take 25%. The approved share on the board leaves the lost ones out and
  // can therefore be higher.
  return html`<div class="dsh-stack" role="img" aria-label="${translate('Документы по статусам')}">${segments.map(
    (status) => html`<i class="${swatch(status)}" style="width:${(n[status] / Math.max(1, docs.length)) * 100}%"></i>`,
  )}</div>
  <div class="dsh-leg">${(['ok', 'review', 'up', 'rem'] as const).map(
    (status) =>
      html`<span><i class="${swatch(status)}"></i>${translate(DOC_STATUSES[status].label)} <b>${n[status]}</b></span>`,
  )}</div>`;
}

/** Shows what the squares of a route mean. */
const sampleDoc: SiteDoc = { id: 1, name: '', st: 'review', m0: 0, age: 3 };

function dashboard(context: ScreenContext, figures: DocsFigures, feats: Features): Markup {
  const { name, ai } = figures;
  const passing = docsPick(figures, screenFilters.docs, figures.docs.length);
  const shown = passing.slice(0, mostListed);
  // Brings its own gap before the sentence, so that without an assistant nothing trails after the
  // note.
  const help = ai ? sentenceGap() + assistantNote(ai) : '';
  return html`<div class="dsh s3">
    ${dashboardHeader(name, versionLabel(context, 'sod'), complexName(context))}
    ${notices(context, figures)}
    ${feats.has('dashboard') && html`${threeTiles(figures)}${statusBar(figures)}`}
    ${docsFilterChips(figures)}
    <div class="a3-list">${shown.map((doc) => dashboardRow(doc, feats))}${
      shown.length === 0 && html`<div class="dsh-none">${translate('Здесь пока нет документов')}</div>`
    }${restNote(passing.length, mostListed)}</div>
    ${feats.has('approve_route') && html`<div class="dsh-leg"><span>${routeStrip(sampleDoc)}</span>${routeNames().join(' › ')}</div>`}
    <div class="dsh-note">${translate('Срок согласования считается по закрытым документам.{0}', [help])}</div>
  </div>`;
}

// s4: a board

/** Older remarks hold up the site. */
const staleRemark = 3;
/**
 * Five documents under review are still fine; the sixth brings the reminder.
 */
const longQueue = 5;

/**
 * Gives one piece of advice, the most pressing first: a system that is down, then open remarks,
 * then a long queue, then the average time. The order matters, as each later text takes for
 * granted that the earlier cases don't hold.
 */
function advice(figures: DocsFigures, feats: Features): string {
  const { broken, why, docs, n, days, ai } = figures;
  if (broken) return why;
  if (n.rem > 0) {
    // Only remarks older than `staleRemark` count, so an age of 3 doesn't yet. The clause about
    // them is left out when there are none.
    const stale = docs.filter(({ st, age }) => st === 'rem' && age > staleRemark).length;
    return translate('{0} {1} с замечаниями{2}. Ответьте до следующего этапа, иначе бригада будет ждать.', [
      n.rem,
      pluralWord(n.rem, 'документ', 'документа', 'документов'),
      stale > 0 ? translate(', дольше трёх недель: {0}', [stale]) : '',
    ]);
  }
  if (n.review > longQueue) {
    const help = ai ? assistantNote(ai) : translate('Напомните согласующим, что их ждёт площадка.');
    return translate('На проверке документов: {0}. {1}', [n.review, help]);
  }
  // Reached only with a working system, no open remarks and at most five documents under review.
  return translate('Средний срок согласования {0}, бумаги не застревают{1}.', [
    days > 0 ? inDays(days) : translate('пока неизвестен'),
    feats.has('collisions') ? translate(', коллизии ловятся в модели до бетона') : '',
  ]);
}

const shownCards = 4;

function docsColumn(status: DocStatus, { docs, n }: DocsFigures, feats: Features): Markup {
  const { label, state } = DOC_STATUSES[status];
  // One letter for each last digit of an id, so a translation must also have ten of them; with
  // fewer, some cards would get no proper letter. Letter and hue both come from the id alone and
  // stay the same from one drawing to the next.
  const initials = [...translate('АОЛВСРЕКМТ')];
  const card = (doc: SiteDoc) =>
    html`<div class="x-card" data-key="${doc.id}"><b title="${doc.name}">${doc.name}</b>${docMeta(doc, feats, true)}
      <small><span class="av" style="--h:${hashString(String(doc.id)) % 360}">${initials[doc.id % 10]}</span>${inDays(daysOnTheWay(doc))}${
        feats.has('versions') && versionChain(doc)
      }${status === 'rem' && html`<em>!</em>`}</small></div>`;
  const own = docs.filter(({ st }) => st === status);
  // Takes the last four of the column and turns them round, which relies on `docs` being stored
  // oldest first. With six documents the head says 6, four cards follow, and `restNote` gets both
  // numbers.
  return html`<div class="x-col ${state}" data-key="${status}">
    <div class="x-colh">${translate(label)} <b>${n[status]}</b></div>
    ${own.slice(-shownCards).reverse().map(card)}
    ${own.length === 0 && html`<div class="x-empty">${translate('пусто')}</div>`}
    ${restNote(own.length, shownCards)}
  </div>`;
}

function fourTiles(figures: DocsFigures, feats: Features): Markup {
  const { docs, n, okPct, caught, active } = figures;
  // The approved share and the line under it leave lost documents out: 10 documents with 2 lost
  // and 4 approved show a share of 0.5 and "4 из 8". The last tile shows collisions if the plan
  // can find them, otherwise the documents in work.
  return html`<div class="dsh-kpis k4">
    ${kpiTile(translate('Срок'), approvalDaysValue(figures), translate('согласования'), 'good')}
    ${kpiTile(translate('Замечания'), n.rem, translate('открыто'), n.rem > 3 ? 'bad' : '')}
    ${kpiTile(translate('Согласовано'), percentText(okPct), translate('{0} из {1}', [n.ok, docs.length - n.lost]))}
    ${
      feats.has('collisions')
        ? kpiTile(translate('Коллизии'), caught, translate('в модели'), 'acc')
        : kpiTile(translate('В работе'), active, pluralWord(active, 'документ', 'документа', 'документов'), 'acc')
    }
  </div>`;
}

function platform(context: ScreenContext, figures: DocsFigures, feats: Features): Markup {
  const { name, mail, broken, n } = figures;
  const subject = feats.has('model_link')
    ? translate('документы, согласования, модель')
    : translate('документы и согласования');
  const live = livePill(broken ? translate('нет связи') : translate('онлайн'), broken);
  // A mail plan ends in the lost documents and any other in the approved ones. The status left out
  // has no column, so its documents don't appear as cards.
  const columns: readonly DocStatus[] = ['up', 'review', 'rem', mail ? 'lost' : 'ok'];
  // Doesn't use `notices`: the reason for a system that is down already comes through `advice`,
  // and would otherwise stand here twice.
  return html`<div class="dsh s4">
    ${platformHeader(name, `${complexName(context)} · ${subject}`, [versionLabel(context, 'sod'), live])}
    ${newVersionBanner(context, 'sod')}
    ${feats.has('dashboard') && fourTiles(figures, feats)}
    ${hintBox(advice(figures, feats), n.rem > 0 || broken ? 'warn' : 'good')}
    <div class="x-kan">${columns.map((status) => docsColumn(status, figures, feats))}</div>
  </div>`;
}

/**
 * Keyed by tier. All four take the same three arguments in the same order, which the single call
 * in `docsMarkup` depends on; a new tier needs an entry here.
 */
const looks = { 1: plainTool, 2: simpleApp, 3: dashboard, 4: platform } as const;

/** Documents on their way to approval, as the plan's document system shows them. */
export function docsMarkup(context: ScreenContext): Markup {
  const { tier, feats } = appOf(context, 'sod');
  return looks[tier](context, docsFigures(context), feats);
}

export const renderDocsScreen = softScreen(docsMarkup);
