import { EventEmitter } from 'node:events';
import type { Readable, Writable } from 'node:stream';
import type { CDPSession } from 'playwright-core';

/** Speaks with the browser, or with one of its pages, in the words of the DevTools protocol. */
export type Session = Pick<CDPSession, 'off' | 'on' | 'send'>;

interface Waiting {
  readonly method: string;
  resolve(result: unknown): void;
  reject(error: Error): void;
}

/** Speaks with a browser over its pipe. `ended` gives why the browser has ended; it does so when the pipe is closed. */
export function openPipe(input: Writable, output: Readable, ended: Promise<Error>) {
  const sessions = new Map<string | undefined, EventEmitter>();
  const waiting = new Map<number, Waiting>();
  let count = 0;
  let rest = '';
  let end: Error | undefined;

  const openSession = (sessionId?: string) => {
    const send = async (method: string, params?: object) => {
      if (end) throw end;
      const id = ++count;
      input.write(`${JSON.stringify({ id, sessionId, method, params })}\0`);
      return new Promise((resolve, reject) => waiting.set(id, { method, resolve, reject }));
    };
    const session = Object.assign(new EventEmitter(), { send });
    sessions.set(sessionId, session);
    return session as unknown as Session;
  };

  const receive = (text: string) => {
    const { id, result, error, sessionId, method, params } = JSON.parse(text);
    if (!id) return sessions.get(sessionId)?.emit(method, params);
    if (error) waiting.get(id)?.reject(new Error(`${waiting.get(id)?.method}: ${error.message}`));
    else waiting.get(id)?.resolve(result);
    return waiting.delete(id);
  };
  output.setEncoding('utf8').on('data', (text) => {
    const parts = (rest + text).split('\0');
    rest = parts.pop() ?? '';
    parts.forEach(receive);
  });
  void ended.then((error) => {
    end = error;
    for (const { reject } of waiting.values()) reject(error);
  });
  // What is written after its end is lost; who wrote it is told of the end.
  input.on('error', () => {});

  return { browser: openSession(), openSession, close: () => void input.end() };
}
