import { keepStored, readStored } from '../base/stored.ts';

const storageKey = 'morvane.portrait';
const root = document.documentElement;

const isDismissed = (): boolean =>
  new URLSearchParams(location.search).has('portrait') || readStored(storageKey) === '1';

/** Some devices turn their picture only in full screen, some always, some never. */
async function turnSideways(): Promise<void> {
  const orientation = screen.orientation as ScreenOrientation & { lock?(to: 'landscape'): Promise<void> };
  for (const ask of [() => root.requestFullscreen?.(), () => orientation?.lock?.('landscape')]) {
    try {
      await ask();
    } catch {
      // The prompt stays until the device is turned.
    }
  }
}

function stayUpright(): void {
  root.classList.add('portrait-ok');
  keepStored(storageKey, '1');
}

/** The style sheet shows the prompt on narrow upright touch screens, unless the root says that upright is fine. */
export function prepareRotatePrompt(): void {
  root.classList.toggle('portrait-ok', isDismissed());
  document.getElementById('rotgo')?.addEventListener('click', turnSideways);
  document.getElementById('rotskip')?.addEventListener('click', stayUpright);
}
