import { type ParseArgsConfig, parseArgs } from 'node:util';

/** What a command was asked for. Who asks for help, or for what it doesn't know, reads its usage, and nothing comes back. */
export function readArguments<T extends ParseArgsConfig & { args: string[] }>(usage: string, config: T) {
  if (config.args.includes('--help')) {
    console.log(usage);
    return undefined;
  }
  try {
    return parseArgs(config);
  } catch {
    refuse(usage);
    return undefined;
  }
}

/** The command fails, with one line that helps. */
export function refuse(line: string): void {
  console.error(line);
  process.exitCode = 1;
}
