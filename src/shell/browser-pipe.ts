import type { Readable, Writable } from 'node:stream';

/** What the browser says unasked, as far as the window listens: each message with what it carries. */
interface Messages {
  'Target.targetCreated': { targetInfo: { targetId: string; type: string; url: string } };
  'Target.targetDestroyed': { targetId: string };
  'Target.targetCrashed': { targetId: string };
  'Page.windowOpen': { url: string };
  'Page.frameNavigated': object;
  'Page.javascriptDialogOpening': object;
  'Page.javascriptDialogClosed': { result: boolean };
  'Runtime.bindingCalled': { payload: string };
}

export type BrowserEvent = {
  [Method in keyof Messages]: { method: Method; params: Messages[Method] };
}[keyof Messages];

interface Answer {
  id: number;
  result?: unknown;
  error?: { message: string };
}

export interface BrowserPipe {
  call<Result = unknown>(method: string, params?: object, sessionId?: string): Promise<Result>;
}

/**
 * Talks to a browser started with `--remote-debugging-pipe`: JSON messages, each ended by a zero byte.
 * A call that the browser takes along when it ends stays without an answer.
 */
export function connectPipe(
  toBrowser: Writable,
  fromBrowser: Readable,
  onEvent: (event: BrowserEvent) => void,
): BrowserPipe {
  const waiting = new Map<number, (answer: Answer) => void>();
  let calls = 0;
  let unfinished = '';

  const receive = (message: Answer | BrowserEvent) => {
    if (!('id' in message)) return onEvent(message);
    waiting.get(message.id)?.(message);
    waiting.delete(message.id);
  };

  fromBrowser.setEncoding('utf8');
  fromBrowser.on('data', (text: string) => {
    const messages = (unfinished + text).split('\0');
    unfinished = messages.pop() ?? '';
    for (const message of messages) receive(JSON.parse(message));
  });
  // A write can meet a browser that has just ended. Its process tells of the end, so there is nothing to do here.
  toBrowser.on('error', () => {});
  fromBrowser.on('error', () => {});

  return {
    call: <Result>(method: string, params = {}, sessionId?: string) =>
      new Promise<Result>((resolve, reject) => {
        const id = ++calls;
        waiting.set(id, ({ result, error }) => {
          if (error) reject(new Error(`${method}: ${error.message}`));
          else resolve(result as Result);
        });
        toBrowser.write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
      }),
  };
}
