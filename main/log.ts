import { appendFileSync, existsSync, mkdirSync, readdirSync, rmSync, statSync, truncateSync } from 'node:fs';
import { join } from 'node:path';
import { inspect } from 'node:util';
import type { Log } from '../bridge/log.ts';

export interface LogLimits {
  /** The largest size of a file, in bytes. */
  readonly size: number;
  /** How many files are kept. */
  readonly files: number;
}

const usualLimits: LogLimits = { size: 10_000_000, files: 10 };

const minute = 60_000;

/** The most characters of one event's details, and of one error. */
const longestText = 10_000;
const mostCauses = 10;

// The terminal may be gone, or be a file on the same full disk: that must not end the application.
process.stderr.on('error', () => {});

/**
 * A log of one JSON object a line, in files named after their day (UTC, as the times in them). Where they cannot be written,
 * the events go to the terminal. It writes at once, because the last line before a crash is the one that matters.
 */
export function openLog(folder: string, limits = usualLimits): Log {
  let missing = 0;
  let last = { content: '', time: 0 };
  let repeated = 0;
  return (event, details) => {
    const content = contentOf(event, details);
    // An error that comes again and again must not drive all else out of the log.
    if (content === last.content && Date.now() - last.time < minute) {
      repeated += 1;
      return;
    }
    const repetition = repeated > 0 ? lineOf(contentOf('The last event came again', { times: repeated })) : '';
    const line = repetition + lineOf(content);
    last = { content, time: Date.now() };
    repeated = 0;
    try {
      const gap = missing > 0 ? lineOf(contentOf('Events are missing here: the log could not be written', { missing })) : '';
      append(folder, gap + line, limits);
      missing = 0;
    } catch (error) {
      if (missing === 0) {
        console.error(
          `The log in ${folder} cannot be written and goes on here. Make room on the disk, or check who may write there. ${error}`,
        );
      }
      missing += 1;
      console.error(line.trimEnd());
    }
  };
}

function append(folder: string, text: string, { size, files }: LogLimits) {
  mkdirSync(folder, { recursive: true });
  const names = logsIn(folder);
  const today = `tessary-${new Date().toISOString().slice(0, 10)}`;
  const newest = names.find((name) => name.startsWith(today)) ?? today;
  const sizeOf = (name: string) => statSync(join(folder, `${name}.log`), { throwIfNoEntry: false })?.size ?? 0;
  const hasRoom = sizeOf(newest) + Buffer.byteLength(text) <= size;
  const current = hasRoom ? newest : `${today}-${Number(newest.slice(today.length + 1) || 1) + 1}`;

  // After a wrong clock was set right, files may bear later days; they go first.
  const others = names.filter((name) => name !== current);
  const isLater = (name: string) => name.slice(0, today.length) > today;
  const inOrder = [...others.filter((name) => !isLater(name)), ...others.filter(isLater)];
  for (const name of inOrder.slice(files - 1)) removeIfFree(join(folder, `${name}.log`));

  const file = join(folder, `${current}.log`);
  const before = sizeOf(current);
  try {
    appendFileSync(file, text);
  } catch (error) {
    // A disk that fills up takes half a line.
    if (existsSync(file)) truncateSync(file, before);
    throw error;
  }
}

/** Windows keeps a file that somebody has open. The next event tries again. */
function removeIfFree(file: string) {
  try {
    rmSync(file);
  } catch {}
}

const byDayAndNumber = new Intl.Collator('en', { numeric: true }).compare;

/** The names of the log files without their ending, the newest first. */
const logsIn = (folder: string) =>
  readdirSync(folder)
    .filter((name) => /^tessary-[\d-]+\.log$/.test(name))
    .map((name) => name.slice(0, -'.log'.length))
    .sort(byDayAndNumber)
    .reverse();

/** An event as the members of a JSON object. */
function contentOf(event: string, { error, ...details }: Parameters<Log>[1] = {}): string {
  return JSON.stringify({ event, ...writable(details), ...(error !== undefined && { error: explain(error) }) }).slice(1, -1);
}

function writable(details: object): object {
  try {
    const text = JSON.stringify(details);
    return text.length > longestText ? { details: shorten(text) } : details;
  } catch {
    return { details: shorten(inspect(details)) };
  }
}

const lineOf = (content: string) => `{"time":"${new Date().toISOString()}",${content}}\n`;

/** An error with all that caused it. */
function explain(error: unknown): string {
  // A set goes on to what is added on the way, and takes a cause that comes back only once.
  const causes = new Set([error]);
  for (const cause of causes) {
    if (causes.size >= mostCauses) break;
    if (cause instanceof Error && cause.cause !== undefined) causes.add(cause.cause);
    if (cause instanceof AggregateError) for (const part of cause.errors) causes.add(part);
  }
  return [...causes]
    .slice(0, mostCauses)
    .map((cause) => shorten(cause instanceof Error && cause.stack ? cause.stack : inspect(cause)))
    .join('\ncaused by ');
}

/** Keeps both ends: the message of an error is at the beginning, the place where it happened at the end. */
const shorten = (text: string) =>
  text.length > longestText ? `${text.slice(0, longestText / 2)} [...] ${text.slice(-longestText / 2)}` : text;
