import { randomUUID } from 'node:crypto';
import { ChosenFile } from '../../bridge/chosen-file.ts';
import type { Session } from './pipe.ts';
import { origin } from './serve-files.ts';

/**
 * The calls that the page finds in `window.bridge`. A file in the input arrives as a `ChosenFile`. What a call throws reaches the page
 * with its message and own members.
 */
export type Calls = { readonly [call: string]: (input: never) => Promise<unknown> };

/** `files` tells under which numbers the page holds the files of the input. */
interface Call {
  readonly key: string;
  readonly id: string;
  readonly name: string;
  readonly input: unknown;
  readonly files: { readonly [member: string]: number };
}

type Reply = { readonly answer: unknown } | { readonly error: { readonly message: string } };

/** Puts the calls into the application's page. They are there from the next page on that is opened. */
export async function offerBridge(page: Session, calls: Calls) {
  // Whatever else the page may show finds `callBridge` too. Only the application is given the key.
  const key = randomUUID();
  const { read, write } = textWithDates(key);

  const reply = async ({ key: given, name, input, files }: Call): Promise<Reply> => {
    try {
      if (given !== key) throw new Error('Only the application may call.');
      if (!Object.hasOwn(calls, name)) throw new Error(`There is no call ${name}.`);
      return { answer: await calls[name]?.((await withChosenFiles(page, input, files)) as never) };
    } catch (error) {
      return { error: { ...(error as Error), message: (error as Error).message } };
    }
  };
  page.on('Runtime.bindingCalled', async ({ payload, executionContextId }) => {
    const call = read(payload) as Call;
    const values = [call.id, write(await reply(call))].map((value) => ({ value }));
    // The page that asked may be gone.
    await page.send('Runtime.callFunctionOn', { functionDeclaration: 'answerCall', arguments: values, executionContextId }).catch(() => {});
  });

  const given = JSON.stringify({ origin, key, names: Object.keys(calls) });
  await Promise.all([
    page.send('Runtime.enable'),
    page.send('Runtime.addBinding', { name: 'callBridge' }),
    page.send('Page.addScriptToEvaluateOnNewDocument', { source: `(${putBridge})(${given}, ${textWithDates})`, runImmediately: true }),
  ]);
}

/** Only files that the operator chose have a path. */
async function withChosenFiles(page: Session, input: unknown, files: Call['files']) {
  const paths = Object.entries(files).map(async ([member, number]) => {
    const { result } = await page.send('Runtime.evaluate', { expression: `chosenFiles.get(${Number(number)})` });
    const { path } = await page.send('DOM.getFileInfo', { objectId: String(result.objectId) });
    if (!path) throw new Error(`${member} is no file on this computer.`);
    return [member, new ChosenFile(path)];
  });
  return paths.length > 0 ? { ...Object(input), ...Object.fromEntries(await Promise.all(paths)) } : input;
}

/** Values as JSON in which dates stay dates. They are marked with the key, which no device knows. */
function textWithDates(key: string) {
  return {
    write: (given: unknown) =>
      JSON.stringify(given, function (this: { [name: string]: unknown }, name, value) {
        return this[name] instanceof Date ? { [key]: value } : value;
      }),
    read: (text: string): unknown => JSON.parse(text, (_name, value) => (value?.[key] ? new Date(value[key]) : value)),
  };
}

/** Runs in the page before its own scripts. */
function putBridge(
  { origin, key, names }: { readonly origin: string; readonly key: string; readonly names: readonly string[] },
  withDates: typeof textWithDates,
) {
  if (location.origin !== origin || top !== window) return;
  const page = globalThis as unknown as {
    callBridge: (call: string) => void;
    answerCall: (id: string, reply: string) => void;
    chosenFiles: Map<number, File>;
    bridge: object;
  };
  const { read, write } = withDates(key);
  const answers = new Map<string, (reply: string) => void>();
  page.answerCall = (id, reply) => answers.get(id)?.(reply);
  page.chosenFiles = new Map();
  let count = 0;
  const offer = (name: string) => async (input: unknown) => {
    const files: { [member: string]: number } = {};
    for (const [member, value] of Object.entries(Object(input))) {
      if (!(value instanceof File)) continue;
      files[member] = ++count;
      page.chosenFiles.set(count, value);
    }
    // An answer to the page as it was before a reload is for no call of this one.
    const id = crypto.randomUUID();
    const reply = await new Promise<string>((resolve) => {
      answers.set(id, resolve);
      page.callBridge(write({ key, id, name, input, files } satisfies Call));
    });
    answers.delete(id);
    for (const file of Object.values(files)) page.chosenFiles.delete(file);
    const result = read(reply) as Reply;
    if ('error' in result) throw Object.assign(new Error(), result.error);
    return result.answer;
  };
  page.bridge = Object.fromEntries(names.map((name) => [name, offer(name)]));
}
