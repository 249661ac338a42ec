import { session } from '../ui/common/session.ts';

const optionsOf = (group: Element): HTMLElement[] => [...group.querySelectorAll<HTMLElement>('[role=radio]:enabled')];

/** Tab stops at a group once: at what is chosen. */
function gatherOptions(): void {
  for (const group of document.querySelectorAll('[role=radiogroup]')) {
    const options = optionsOf(group);
    const stop = options.find(({ ariaChecked }) => ariaChecked === 'true') ?? options[0];
    for (const option of options) option.tabIndex = option === stop ? 0 : -1;
  }
}

const directions: Readonly<Record<string, number>> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** An arrow chooses the option beside the one with the focus; after the last comes the first. */
function followArrow(event: KeyboardEvent): void {
  const { key, target } = event;
  const direction = directions[key];
  const option = target instanceof Element ? target.closest<HTMLElement>('[role=radio]') : null;
  const group = option?.closest('[role=radiogroup]');
  // The arrows of a mini-game are its own.
  if (!direction || !option || !group || session.round.mg) return;
  event.preventDefault();
  const options = optionsOf(group);
  const next = options.at((options.indexOf(option) + direction) % options.length);
  if (!next) return;
  next.tabIndex = 0;
  next.focus();
  next.click();
}

/** Groups of options are used like the browser's own, wherever they stand and however often they are drawn. */
export function wireRadioGroups(): void {
  document.addEventListener('keydown', (event) => {
    if (event.ctrlKey || event.altKey || event.metaKey) return;
    if (event.key === 'Tab') gatherOptions();
    else followArrow(event);
  });
}
