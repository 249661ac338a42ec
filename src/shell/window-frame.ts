import type { BrowserPipe } from './browser-pipe.ts';
import { windowSettings } from './window-settings.ts';

interface Bounds {
  width: number;
  height: number;
  windowState: 'normal' | 'minimized' | 'maximized' | 'fullscreen';
}

/** No size is kept: every start opens the window maximised, and leaving that state gives the size of the settings. */
export const openingPlacement = {
  left: 0,
  top: 0,
  right: windowSettings.size.width,
  bottom: windowSettings.size.height,
  maximized: true,
};

/** The window around the page `targetId`: its size and state on the player's desktop. */
export function frameOf(browser: BrowserPipe, targetId: string) {
  const read = () => browser.call<{ windowId: number; bounds: Bounds }>('Browser.getWindowForTarget', { targetId });
  const change = (windowId: number, bounds: Partial<Bounds>) =>
    browser.call('Browser.setWindowBounds', { windowId, bounds });

  return {
    async maximise() {
      const { windowId, bounds } = await read();
      if (bounds.windowState === 'normal') await change(windowId, { windowState: 'maximized' });
    },

    /** A minimised window comes back as it was before. */
    async restore() {
      const { windowId, bounds } = await read();
      if (bounds.windowState === 'minimized') await change(windowId, { windowState: 'normal' });
    },

    /** Leaving full screen, "normal" stands for the state before it. */
    async toggleFullScreen() {
      const { windowId, bounds } = await read();
      await change(windowId, { windowState: bounds.windowState === 'fullscreen' ? 'normal' : 'fullscreen' });
    },

    async keepSmallestSize() {
      const { windowId, bounds } = await read();
      const width = Math.max(bounds.width, windowSettings.smallest.width);
      const height = Math.max(bounds.height, windowSettings.smallest.height);
      const isTooSmall = width > bounds.width || height > bounds.height;
      if (bounds.windowState === 'normal' && isTooSmall) await change(windowId, { width, height });
    },
  };
}
