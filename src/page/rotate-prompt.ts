const storageKey = 'morvane.portrait';
const root = document.documentElement;

function isDismissed(): boolean {
  if (new URLSearchParams(location.search).has('portrait')) return true;
  try {
    return localStorage.getItem(storageKey) === '1';
  } catch {
    return false;
  }
}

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
  try {
    localStorage.setItem(storageKey, '1');
  } catch {
    // It is asked again next time.
  }
}

/** The style sheet shows the prompt on narrow upright touch screens, unless the root says that upright is fine. */
export function prepareRotatePrompt(): void {
  root.classList.toggle('portrait-ok', isDismissed());
  document.getElementById('rotgo')?.addEventListener('click', turnSideways);
  document.getElementById('rotskip')?.addEventListener('click', stayUpright);
}
