/** A request either wants a new window or wants to replace the page. */
export type AddressUse = 'window' | 'navigation';

/** `here`: the page may go there. `system`: for the player's browser or mail client. */
export type AddressDecision = 'here' | 'system' | 'nowhere';

export function decideUrl(address: string, use: AddressUse): AddressDecision {
  if (use === 'navigation' && /^file:/i.test(address)) return 'here';
  return /^(https?|mailto):/i.test(address) ? 'system' : 'nowhere';
}
