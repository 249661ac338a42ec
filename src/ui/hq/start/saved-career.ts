import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { deleteCareer, isStorageWorking, unreadableCareer } from '../../../world/saving/storage.ts';
import { switchMode } from '../../common/modes.ts';
import { changeCompany, session } from '../../common/session.ts';
import { downloadCareer } from '../../common/widgets/career-file.ts';
import { exportToFile } from '../../common/widgets/file-export.ts';
import { askYesNo } from '../../common/widgets/yes-no.ts';
import { careerPicker, onlyFilesHelp, wireCareerPicker } from './career-picker.ts';

/**
 * The next save takes the place of a stored career that could not be opened. For as long as the game runs, its copy is
 * there to take.
 */
const brokenCareer = (): Markup =>
  html`<p class="badt">
      ${translate('Прежняя компания не открылась: её сохранение повреждено или из другой версии игры.')}
    </p>
    <div class="row"><button type="button" class="ghost" id="dlbroken">${translate('Скачать её копию')}</button></div>`;

const whereItIsKept = (): string =>
  isStorageWorking()
    ? translate('Игра хранится на этом компьютере. Файл пригодится, чтобы перенести её на другой.')
    : onlyFilesHelp();

/** Another company has taken its place: begun anew, or loaded from a file that may have been the wrong one. */
const formerCareer = (): Markup =>
  html`<button type="button" class="ghost" id="dlformer"
    title="${translate('Прежнюю компанию ещё можно скачать, пока игра открыта.')}">${translate('Скачать прежнюю')}</button>`;

/** What the player can do with the career as a file. */
export function savedCareer(): Markup {
  const { career, formerCareer: former } = session;
  return html`<h3>${translate('Сохранение')}</h3>
    ${unreadableCareer() && brokenCareer()}
    <div class="row">
      ${career && html`<button type="button" class="ghost" id="dlsave">${translate('Скачать сохранение')}</button>`}
      ${careerPicker(translate('Загрузить из файла'), 'ghost')}
      ${career && html`<button type="button" class="ghost" id="anew">${translate('Начать компанию заново')}</button>`}
      ${former && formerCareer()}
    </div>
    <p class="hint" id="homehint" role="status">${whereItIsKept()}</p>`;
}

const openCareer = () => switchMode('company');

async function startAnew(): Promise<void> {
  const isSure = await askYesNo(
    translate('Начать компанию заново?'),
    translate('Нынешняя компания исчезнет вместе с сохранением. Чтобы вернуться к ней, сначала скачайте файл.'),
    translate('Начать заново'),
    true,
  );
  if (!isSure) return;
  deleteCareer();
  changeCompany();
  openCareer();
}

export function wireSavedCareer(card: Element): void {
  card.querySelector('#dlsave')?.addEventListener('click', () => {
    if (session.career) void downloadCareer(session.career);
  });
  card.querySelector('#dlformer')?.addEventListener('click', () => {
    if (session.formerCareer) void downloadCareer(session.formerCareer);
  });
  card.querySelector('#dlbroken')?.addEventListener('click', () => {
    void exportToFile('morvane-broken.json', unreadableCareer() ?? '');
  });
  card.querySelector('#anew')?.addEventListener('click', startAnew);
  wireCareerPicker(card, '#homehint', openCareer);
}
