import { type ExecFileException, execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { type CredentialProvider, NotConfiguredError, type Surroundings } from './credentials.ts';
import { readProfiles } from './profile.ts';
import { readCredentials, readRecord } from './read-credentials.ts';

const run = promisify(execFile);

/** Milliseconds: the process may have to ask its user. */
const timeout = 60_000;

export class ProcessCredentials implements CredentialProvider {
  async load({ environment }: Surroundings) {
    const { name, profile } = await readProfiles(environment);
    if (!profile.credential_process) throw new NotConfiguredError(`The profile "${name}" has no credential_process.`);
    const giver = `The credential_process of the profile "${name}"`;
    const [program, ...values] = splitCommand(profile.credential_process);
    if (!program) throw new Error(`${giver} names no program, or has a quote that is not closed.`);
    return readCredentials(readRecord(await readOutput(program, values, environment, giver)), giver);
  }
}

async function readOutput(program: string, values: readonly string[], env: NodeJS.ProcessEnv, giver: string): Promise<string> {
  try {
    const { stdout } = await run(program, values, { env, timeout, killSignal: 'SIGKILL', windowsHide: true });
    return stdout;
  } catch (error) {
    // The error itself repeats the arguments and the output, where secrets may stand.
    const { killed, code, signal } = error as ExecFileException;
    throw new Error(killed ? `${giver} took more than a minute.` : `${giver} failed (${code ?? signal}).`);
  }
}

/** Splits a command at blanks that are not in quotes. Gives nothing where a quote is not closed. */
function splitCommand(command: string): readonly string[] {
  if (!/^(?:[^"']|"[^"]*"|'[^']*')*$/.test(command)) return [];
  const parts = command.match(/(?:[^\s"']|"[^"]*"|'[^']*')+/g) ?? [];
  return parts.map((part) => part.replace(/(["'])(.*?)\1/g, '$2'));
}
