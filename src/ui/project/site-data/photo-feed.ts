import type { Rng } from '../../../base/random.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import { siteSeason } from '../../../sim/seasons.ts';
import { defaultStack } from '../../../sim/software/catalogue.ts';
import { fx } from '../../../sim/software/effects.ts';
import { stageOf } from '../../../sim/stages.ts';
import { chatBurst } from '../../../software/chat/conversation.ts';
import { DEFECT_KIND } from '../../../software/chat/defect-kinds.ts';
import type { BurstOptions } from '../../../software/chat/records.ts';
import type { PhotoFeed, PhotoItem } from '../../../world/records/company.ts';
import { session } from '../../common/session.ts';
import { builtStoreys, storeysOf } from './stage-facts.ts';

/** What has to stand on a storey before it can have such a defect. The others come with its concrete. */
const defectParts: Readonly<Record<string, 'frame' | 'walls' | 'facade'>> = {
  'Сколы на перекрытии': 'frame',
  'Отклонение стены от вертикали': 'walls',
  'Трещина в стяжке': 'walls',
  'Неровная кладка': 'walls',
  'Протечка стояка': 'walls',
  'Нет гидроизоляции': 'walls',
  'Щель в окне': 'facade',
  'Непрокрас фасада': 'facade',
};

/** Russian names of the defects that can be found on a storey as it stands now. */
function possibleDefects(project: Project, storey: number): string[] {
  const shares = stageOf(project);
  return Object.keys(DEFECT_KIND).filter((defect) => {
    const part = defectParts[defect];
    return !part || storeysOf(project, shares[part]) >= storey;
  });
}

/** What the site chat has to know about a house. */
export const chatContext = (
  project: Project,
  extra: BurstOptions = {},
  { ph, world } = session.round,
): BurstOptions => ({
  stage: stageOf(project).stage ?? '',
  season: siteSeason(project),
  month: project.month,
  // As the screens of the software date it: a single round begins with the first month.
  photoMonth: ((world ?? project).month % 12) + 1,
  gp: project.gp.name,
  mobile: project.plan.tools.mobile,
  recent: ph?.recent,
  ...extra,
});

/** Most remarks are settled within a month: fixed, or disputed by the contractor. */
function settleRemarks(project: Project, items: readonly PhotoItem[], rng: Rng): void {
  const dispute = (fx(project, 'qc').dispute ?? 0) * (fx(project, 'mobile').dispute ?? 1);
  const had = { done: project.fixedDefects, disp: project.disputed };
  const left = (status: 'done' | 'disp') => had[status] - items.filter(({ st }) => st === status).length;
  for (const item of items) {
    if (item.st !== 'open' || rng() >= 0.6) continue;
    item.st = rng() < dispute ? 'disp' : 'done';
    const other = item.st === 'disp' ? 'done' : 'disp';
    // The list may leave out remarks, but never name more of a kind than the house has had.
    if (left(item.st) < 0 && left(other) > 0) item.st = other;
  }
}

/** Some flat of a storey. Its two sections share the flats, so that each number belongs to one of them. */
function anyFlat(storey: number, rng: Rng): Pick<PhotoItem, 'kv' | 'sec'> {
  const inSection = CFG.flatsPerFloor / 2;
  const place = rng.int(0, CFG.flatsPerFloor - 1) % inSection;
  const sec = rng.int(1, 2);
  return { kv: (storey - 1) * CFG.flatsPerFloor + (sec - 1) * inSection + place + 1, sec };
}

function newRemark(project: Project, id: number, rng: Rng): PhotoItem {
  const fl = rng.int(1, builtStoreys(project));
  return {
    id,
    fl,
    d: rng.pick(possibleDefects(project, fl)),
    ...anyFlat(fl, rng),
    m: project.month,
    st: 'open',
    video: rng() < 0.3,
    seed: rng.int(0, 999_999),
    x: 0.15 + rng() * 0.7,
    y: 0.2 + rng() * 0.6,
  };
}

/** Closes a remark at once, if the house has had a repair that the list doesn't name yet. */
function closeRemark({ fixedDefects }: Project, items: readonly PhotoItem[], item: PhotoItem): boolean {
  if (items.filter(({ st }) => st === 'done').length >= fixedDefects) return false;
  item.st = 'done';
  return true;
}

const mostNewRemarks = 4;

/** Takes photos of what supervision has found this month, and talks about the first of them. Returns how many. */
function raiseRemarks(project: Project, feed: PhotoFeed, rng: Rng, talk: (extra: BurstOptions) => void): number {
  const count = Math.min(mostNewRemarks, project.foundDefects - feed.found);
  feed.found = project.foundDefects;
  for (let i = 0; i < count; i++) {
    feed.seq += 1;
    const item = newRemark(project, feed.seq, rng);
    feed.items.push(item);
    if (i > 0) continue;
    const place = { floor: item.fl, flat: item.kv, section: item.sec, photoSeed: item.seed };
    talk({ defect: item.d, ...place, closeRemark: () => closeRemark(project, feed.items, item) });
  }
  return count;
}

/** No signal reaches the bottom of the pit. */
export const isOffline = (project: Project): boolean => project.month > 0 && stageOf(project).found < 1;

const keptItems = 30;
const keptMessages = 40;

/** A month of remarks with their photos, and of the chat with the site. */
export function stepPhotoFeed(project: Project, round = session.round): void {
  const { ph: feed } = round;
  const rng = feed?.r;
  if (!feed || !rng || project.done) return;
  const talk = (extra: BurstOptions) => {
    feed.chat.push(...chatBurst(rng, chatContext(project, extra, round)));
  };

  settleRemarks(project, feed.items, rng);
  const raised = raiseRemarks(project, feed, rng, talk);
  if (raised === 0 && project.month > 0 && rng() < 0.45) talk({ floor: builtStoreys(project) });
  if (raised > 0 && project.plan.tools.mobile === defaultStack.mobile && rng() < 0.15) {
    feed.chat.push({ who: 'sys', text: translate('Фото не загрузилось: нет связи') });
  }
  feed.items = feed.items.slice(-keptItems);
  feed.chat = feed.chat.slice(-keptMessages);
  feed.offline = isOffline(project);
}
