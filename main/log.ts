import { appendFileSync, mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Log } from '../bridge/log.ts';

/** A log of one JSON object a line. Where the file cannot be written, the events go to the terminal. */
export function openLog(file: string): Log {
  return (event, { error, ...details } = {}) => {
    const line = JSON.stringify({ time: new Date(), event, ...details, ...(error !== undefined && { error: explain(error) }) });
    try {
      mkdirSync(dirname(file), { recursive: true });
      appendFileSync(file, `${line}\n`);
    } catch {
      console.error(line);
    }
  };
}

function explain(error: unknown): string {
  if (!(error instanceof Error)) return String(error);
  const cause = error.cause === undefined ? '' : `\ncaused by ${explain(error.cause)}`;
  return `${error.stack ?? error}${cause}`;
}
