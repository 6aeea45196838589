import { randomUUID } from 'node:crypto';
import { createReadStream, createWriteStream } from 'node:fs';
import { stat, writeFile } from 'node:fs/promises';
import { basename, dirname } from 'node:path';
import { text } from 'node:stream/consumers';
import { pipeline } from 'node:stream/promises';
import type { SaveResult, Transfer } from './contract.ts';
import type { DeviceLink } from './device-link.ts';
import type { FillFile } from './fill-file.ts';
import { onDisk, ProblemError, problemOf } from './problem.ts';

/** What the bridge needs of the desktop. */
export interface Desktop {
  /** Asks the operator where to save a file; undefined when they don't want to. */
  readonly askWhereToSave: (name: string) => Promise<string | undefined>;
  readonly showFolder: (folder: string) => Promise<void>;
  readonly closeWindow: () => Promise<void>;
}

interface Running extends Transfer {
  readonly device: string;
  readonly path: string;
  readonly abort: AbortController;
}

type Mutable = { -readonly [Name in keyof Running]: Running[Name] };

/** Milliseconds that a device may take to check an update before it answers. */
const checkTime = 120_000;

/** Files on their way from and to devices. */
export function openTransfers({ askWhereToSave, showFolder }: Desktop, fill: FillFile) {
  const transfers = new Map<string, Mutable>();
  const underWay = new Set<Promise<unknown>>();

  const find = (id: string) => {
    const transfer = transfers.get(id);
    if (!transfer) throw new Error(`No transfer has the id ${id}.`);
    return transfer;
  };

  /** Runs a transfer, and keeps count of its bytes. */
  async function run(
    { device, subject, path, size }: Pick<Running, 'device' | 'subject' | 'path' | 'size'>,
    move: (count: Count, signal: AbortSignal) => Promise<unknown>,
  ) {
    // The page shows the last one of a kind.
    for (const [id, known] of transfers)
      if (known.device === device && known.subject === subject && known.state !== 'running') transfers.delete(id);
    const abort = new AbortController();
    const id = randomUUID();
    const about = { id, device, subject, path, size, fileName: basename(path), startedAt: new Date(), moved: 0 };
    const transfer: Mutable = { ...about, state: 'running', abort };
    transfers.set(id, transfer);
    async function* count(bytes: AsyncIterable<Uint8Array>) {
      for await (const chunk of bytes) {
        transfer.moved += chunk.length;
        yield chunk;
      }
    }
    const moving = move(count, abort.signal);
    underWay.add(moving);
    try {
      await moving;
      transfer.state = 'done';
    } catch (error) {
      const reason = abort.signal.aborted ? new ProblemError({ kind: 'cancelled' }) : error;
      transfer.state = abort.signal.aborted ? 'cancelled' : 'failed';
      transfer.problem = problemOf(reason);
      throw reason;
    } finally {
      transfer.endedAt = new Date();
      underWay.delete(moving);
    }
  }

  return {
    list: (device: string): Transfer[] =>
      [...transfers.values()].filter((transfer) => transfer.device === device).map(({ abort, path, device, ...shown }) => shown),
    cancel(id: string) {
      const transfer = find(id);
      transfer.abort.abort();
      // The operator does not want to try it again.
      if (transfer.state === 'failed') transfer.state = 'cancelled';
    },
    show: (id: string) => showFolder(dirname(find(id).path)),
    async saveLog(device: string, link: DeviceLink, log: SaveLog): Promise<SaveResult> {
      const path = await askWhereToSave(`${log.name} ${timeForName(new Date())}.log`);
      if (!path) return 'cancelled';
      const moving = run({ device, subject: log.log, path, size: log.size }, (count, signal) =>
        fill(path, async (part) => {
          const input = { LogTyx: log.log, AuthenticationChallenge: log.authenticationChallenge };
          const { Log = [] } = await link.call('GetLog', input, { signal });
          await pipeline(Log as AsyncIterable<Uint8Array>, count, createWriteStream(part, { flush: true }), { signal });
          await checkLog(part, log.size);
        }),
      );
      return moving.then(
        () => 'saved',
        (error) => {
          if (problemOf(error).kind === 'cancelled') return 'cancelled';
          throw error;
        },
      );
    },
    async saveText(name: string, content: string): Promise<SaveResult> {
      const path = await askWhereToSave(name);
      if (!path) return 'cancelled';
      await fill(path, (part) => writeFile(part, content));
      return 'saved';
    },
    async uploadUpdate(device: string, link: DeviceLink, path: string) {
      // What is the matter with a file that is gone shows when it is read.
      const { size } = await stat(path).catch(() => ({ size: undefined }));
      await run({ device, subject: 'update', path, size }, (count, signal) =>
        onDisk(link.call('StageOfflineUpdates', { LocalUpdates: count(contentOf(path)) }, { signal, timeout: checkTime })),
      );
    },
    pathOf: (id: string) => find(id).path,
    /** Calls off what is under way. */
    async close() {
      for (const { abort } of transfers.values()) abort.abort();
      await Promise.allSettled(underWay);
    },
  };
}

/** The file is opened when somebody reads it. Where it never comes to that, nobody would hear of its error, or close it. */
async function* contentOf(path: string): AsyncIterable<Uint8Array> {
  yield* createReadStream(path);
}

/** A time as it may stand in the name of a file on any system: 2026-12-24 10-54-33. */
const timeForName = (time: Date) => time.toLocaleString('sv').replaceAll(':', '-');

/** Not every proxy says in its headers that it sends one. */
const webPage = /^\s*(<\?xml[^>]*>\s*)?<(!doctype html|!--|html|head|body|title|meta|script)\b/i;

/** What comes in place of a log is no log: a page of a proxy, or nothing where the device has told that there is something. */
async function checkLog(file: string, expected = 0) {
  const beginning = await text(createReadStream(file, { end: 1000 }));
  if (webPage.test(beginning)) throw new ProblemError({ kind: 'webPage' });
  if (!beginning && expected > 0) throw new ProblemError({ kind: 'emptyFile' });
}

type Count = (bytes: AsyncIterable<Uint8Array>) => AsyncIterable<Uint8Array>;

interface SaveLog {
  readonly log: string;
  readonly name: string;
  readonly size?: number | undefined;
  readonly authenticationChallenge: { [name: string]: string };
}
