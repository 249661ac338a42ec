/*
 * Checks the table through which screens call each other: registerScreens fills it, and calls
 * through screens reach what was registered. It also covers followed, which runs a tour after a
 * screen, and scans the sources for code that writes mark-up.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { followed, registerScreens, screens } from '../../../src/ui/common/screens.ts';

test('a way that nobody has opened says which one it is and where to open it', () => {
  expect(() => screens.showResult()).toThrow(/showResult.*start\.ts/);
  const sections: unknown[] = [];
  registerScreens({ showHeadquarters: (section) => sections.push(section) });
  screens.showHeadquarters('office');
  screens.showHeadquarters();
  expect(sections).toEqual(['office', undefined]);
});

test('a tour follows its screen, and never costs the player the screen', () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const events: string[] = [];
  const resume = followed(
    (name: string) => events.push(name),
    () => {
      events.push('tour');
      throw new Error('no tour');
    },
  );
  // The 1 is what push returned for the screen, so the screen's result survives although the tour
  // threw; the error goes to the console once.
  expect(resume('screen')).toBe(1);
  expect(events).toEqual(['screen', 'tour']);
  expect(complaint).toHaveBeenCalledOnce();
  complaint.mockRestore();
});

test('mark-up enters the page in one place', () => {
  // The boot script runs before any module and writes a constant text.
  const allowed = ['base/write.ts', 'page/boot.js'];
  // Windows separators become slashes, or the allowed paths would not match there.
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).map((file) => file.replaceAll('\\', '/'));
  const writers = files.filter(
    (file) =>
      /\.(ts|js)$/.test(file) &&
      !allowed.includes(file) &&
      /\.(inner|outer)HTML\s*\+?=[^=]|insertAdjacentHTML|createContextualFragment|document\.write/.test(
        readFileSync(`src/${file}`, 'utf8'),
      ),
  );
  expect(writers).toEqual([]);
});
