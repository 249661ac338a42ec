/*
 * Checks that the command line tools answer a bad request with their usage and a failing exit
 * code. Each row hands a tool its arguments directly, in this process, and names a piece of the
 * usage it must print.
 */
import { afterEach, expect, test, vi } from 'vitest';
import bench from '../../tools/bench.ts';
import career from '../../tools/career.ts';
import look from '../../tools/look.ts';
import play from '../../tools/play.ts';

// The exit code belongs to the whole process: left at 1, it would fail the test run itself and
// hide a tool that forgets to set it.
afterEach(() => {
  vi.restoreAllMocks();
  process.exitCode = undefined;
});

test.each([
  ['a house that is not on the list', play, ['--house', '99'], /--house/],
  ['a number of houses that is none', play, ['--houses', 'abc'], /--houses 1 to \d+/],
  ['no house at all', play, ['--houses', '0'], /--houses 1 to \d+/],
  ['an unknown player', play, ['--career', 'lucky'], /careful\|careless/],
  ['careers from the last to the first', career, ['9-3'], /FIRST-LAST/],
  ['a word too many', career, ['1', 'ordinary', 'extra'], /FIRST-LAST/],
  ['a region that is none', look, ['city', '--region', 'xx'], /--region can be/],
  ['an option that nobody knows', play, ['--nonsense'], /--houses 1 to \d+/],
  ['an option without its value', career, ['7', '--save'], /--save FILE/],
  ['a file for many careers', career, ['1-3', '--save', 'x.json'], /for one SEED/],
  ['an unknown speed', bench, ['speed'], /career/],
])('%s: the tool says what it can do, and fails', async (_, tool, args, usage) => {
  // The spy keeps the usage off the terminal and collects it for the pattern.
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  await tool(args);
  expect(complaint.mock.calls.join()).toMatch(usage);
  expect(process.exitCode).toBe(1);
});
