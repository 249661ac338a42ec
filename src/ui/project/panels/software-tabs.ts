import { html, type Markup } from '../../../base/markup.ts';
import { renew } from '../../../base/renew.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import { fx } from '../../../sim/software/effects.ts';
import type { DrawScreen } from '../../../software/kit/frame.ts';
import { renderActsScreen } from '../../../software/screens/acts.ts';
import { renderDocsScreen } from '../../../software/screens/documents.ts';
import { renderMonitoringScreen } from '../../../software/screens/monitoring.ts';
import { renderQualityScreen } from '../../../software/screens/quality.ts';
import { renderScheduleScreen } from '../../../software/screens/schedule.ts';
import { slotOpen, slotUnlockLevel } from '../../../world/company/unlocks.ts';
import type { PhotoFeed } from '../../../world/records/company.ts';
import { type RoundState, session } from '../../common/session.ts';
import { dashboardContext } from '../site-data/dashboard-context.ts';
import { ownProject } from '../site-data/own-project.ts';
import { shownPanel, type TabPanel } from './tabs.ts';

/** A screen of the bought software in its tab: drawn while somebody looks, once there is something to show. */
const softwarePanel =
  (id: TabPanel, draw: DrawScreen, dataOf: (round: RoundState) => unknown = ownProject) =>
  (): void => {
    const panel = shownPanel(id);
    const project = ownProject();
    if (panel && project && dataOf(session.round)) draw(panel, dashboardContext(project));
  };

export const drawDocsPanel = softwarePanel('docs', renderDocsScreen, ({ docs }) => docs);
export const drawSchedulePanel = softwarePanel('ksp', renderScheduleScreen, ({ kspFact }) => kspFact);
export const drawQcPanel = softwarePanel('qc', renderQualityScreen);
export const drawActsPanel = softwarePanel('idd', renderActsScreen);

// The phone

/** Of no use to a young company, which can't have one yet. Outside a career there is no tab to buy in. */
const buyingAdvice = (isCareer: boolean): Markup =>
  html`${
    isCareer &&
    html`<p>${translate('Купите софт мониторинга площадки во вкладке Софт — без него стройку видно только на карте.')}</p>`
  }
    <p class="muted">${translate('BIM-модель по этажам и чат с прорабом с фото появятся со следующей стройки.')}</p>`;

/** In place of the phone while nobody on the site has an app. */
function lockedPhone(): Markup {
  const { world } = session.round;
  const isTooEarly = world && !slotOpen(world, 'mobile');
  return html`<section class="panel lockbox">
    <h2>${translate('Прораб пока молчит')}</h2>
    ${
      isTooEarly
        ? html`<p>${translate('🔒 Модуль откроется на уровне {0}', [slotUnlockLevel('mobile')])}</p>`
        : buyingAdvice(world !== undefined)
    }
  </section>`;
}

/** What each phone shows now. It is drawn again when this changes. */
const shownState = new WeakMap<HTMLElement, string>();

const stateOf = ({ chat, items, seq }: PhotoFeed, { month }: Project): string =>
  [chat.length, items.length, seq, month].join(':');

/** Chats in which the player has scrolled up to read. */
const chatsBeingRead = new WeakSet<HTMLElement>();

/** A few pixels above the end are the end, too. */
const nearEnd = 40;

const chatOf = (phone: HTMLElement) => phone.querySelector<HTMLElement>('.c1-feed');

function showNewestMessage(phone: HTMLElement): void {
  const chat = chatOf(phone);
  if (!chat) return;
  chat.onscroll = () => {
    const isAtEnd = chat.scrollHeight - chat.clientHeight - chat.scrollTop < nearEnd;
    if (isAtEnd) chatsBeingRead.delete(chat);
    else chatsBeingRead.add(chat);
  };
  // Measured at once, it would make the browser lay out the whole page in the middle of a month.
  requestAnimationFrame(() => {
    chat.scrollTop = chat.scrollHeight;
  });
}

/** Chat, photos and model from the site. */
export function drawPhonePanel(): void {
  const phone = shownPanel('phone');
  const project = ownProject();
  const { ph: feed } = session.round;
  if (!phone || !project || !feed) return;
  if (!fx(project, 'mobile').cost) {
    renew(phone, lockedPhone());
    return;
  }
  const state = stateOf(feed, project);
  if (shownState.get(phone) === state && phone.hasChildNodes()) return;
  shownState.set(phone, state);
  const chat = chatOf(phone);
  const isReading = chat !== null && chatsBeingRead.has(chat);
  renderMonitoringScreen(phone, { ...dashboardContext(project), after: showNewestMessage });
  if (!isReading) showNewestMessage(phone);
}
