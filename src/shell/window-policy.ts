/** What the window is and what its page may do, decided without any browser. */

export const windowSettings = {
  title: 'Morvane',
  /** In CSS pixels, frame included: the size that leaving the maximised state gives. */
  size: { width: 1366, height: 820 },
  smallest: { width: 960, height: 600 },
  /** Seen before the page paints; the same as the page's own background. */
  background: '#141518',
  /** The same for a player who plays by day. */
  backgroundByDay: '#f3f3f6',
};

/** A request either wants a new window or wants to replace the page. */
export type AddressUse = 'window' | 'navigation';

/** `here`: the page may go there. `system`: for the player's browser or mail client. */
export type AddressDecision = 'here' | 'system' | 'nowhere';

export function decideUrl(address: string, use: AddressUse): AddressDecision {
  if (use === 'navigation' && /^file:/i.test(address)) return 'here';
  return /^(https?|mailto):/i.test(address) ? 'system' : 'nowhere';
}
