import { spawn } from 'node:child_process';

/** The program that opens an address in the player's own browser or mail client. None of them is a shell. */
const openers: Partial<Record<NodeJS.Platform, readonly [program: string, ...args: string[]]>> = {
  darwin: ['open'],
  win32: ['rundll32', 'url.dll,FileProtocolHandler'],
};

/** One word for a command line: blanks and quotes, which a mail address may hold, are written as percent codes. */
export function asArgument(address: string): string {
  return new URL(address).href.replace(/[\s"`\\^<>|]/g, (sign) => encodeURIComponent(sign));
}

export function openInSystem(address: string): void {
  if (!URL.canParse(address)) return;
  const [program, ...args] = openers[process.platform] ?? ['xdg-open'];
  const opener = spawn(program, [...args, asArgument(address)], { detached: true, stdio: 'ignore' });
  opener.on('error', () => console.error(`This computer has nothing to open ${address} with.`));
  opener.unref();
}
