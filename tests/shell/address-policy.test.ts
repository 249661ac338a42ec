/*
 * Checks which addresses are handed to the system, opened in place or refused, and how an address
 * is encoded before it becomes an argument.
 */
import { expect, test } from 'vitest';
import { type AddressDecision, decideUrl } from '../../src/shell/address-policy.ts';
import { asArgument } from '../../src/shell/system-address.ts';

// Schemes count in any mix of cases, but only at the very start: an https or file: further along
// changes nothing. A file: address may replace the page, yet not open a window.
test.each<[address: string, asWindow: AddressDecision, asNavigation: AddressDecision]>([
  ['https://example.com/morvane', 'system', 'system'],
  ['HTTP://example.com', 'system', 'system'],
  ['MailTo:hello@example.com', 'system', 'system'],
  ['file:///games/morvane.html', 'nowhere', 'here'],
  ['ftp://example.com/file', 'nowhere', 'nowhere'],
  ['javascript:alert(1)//https://example.com', 'nowhere', 'nowhere'],
  ['data:text/html,file:', 'nowhere', 'nowhere'],
  ['about:blank', 'nowhere', 'nowhere'],
  ['httpsx://example.com', 'nowhere', 'nowhere'],
  ['', 'nowhere', 'nowhere'],
])('%s may open a window: %s, replace the page: %s', (address, asWindow, asNavigation) => {
  expect(decideUrl(address, 'window')).toBe(asWindow);
  expect(decideUrl(address, 'navigation')).toBe(asNavigation);
});

test('a handed-over address stays one word on any command line', () => {
  // Quotes, spaces, backticks and pipes are percent-encoded, while ?, = and & stay, as they divide
  // the query.
  expect(asArgument('mailto:a@example.com?subject=Hi" --x=`y` | z')).toBe(
    'mailto:a@example.com?subject=Hi%22%20--x=%60y%60%20%7C%20z',
  );
  expect(asArgument('https://example.com/?q=дом&x=1')).toBe('https://example.com/?q=%D0%B4%D0%BE%D0%BC&x=1');
});
