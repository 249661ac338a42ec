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

/** Only phones and tablets can turn their picture; wherever that is refused, the player turns the device. */
async function turnSideways(): Promise<void> {
  const orientation = screen.orientation as ScreenOrientation & { lock?(to: 'landscape'): Promise<void> };
  try {
    await root.requestFullscreen?.();
    await orientation?.lock?.('landscape');
  } catch {
    // The prompt stays until the device is turned.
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
