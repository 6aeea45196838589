import { type SpawnOptions, spawn } from 'node:child_process';
import type { Section } from '../settings/parse-ini.ts';
import { type CredentialProvider, NotConfiguredError, type Surroundings } from './credentials.ts';
import { readProfileWithoutRole } from './profile.ts';
import { readCredentials, readRecord } from './read-credentials.ts';

/** Milliseconds: the process may have to ask its user. */
const timeout = 60_000;
const maxCharacters = 1_000_000;

export class ProcessCredentials implements CredentialProvider {
  readonly place = 'process';

  async load(surroundings: Surroundings) {
    const { name, profile } = await readProfileWithoutRole(surroundings.environment);
    return loadByProcess(name, profile, surroundings);
  }
}

export async function loadByProcess(name: string, profile: Section, { environment, now }: Surroundings) {
  if (!profile.credential_process) throw new NotConfiguredError(`The profile "${name}" has no credential_process.`);
  const giver = `The credential_process of the profile "${name}"`;
  const [program, ...values] = splitCommand(profile.credential_process);
  if (!program) throw new Error(`${giver} names no program, or has a quote that is not closed.`);
  // On Windows a script needs the shell, which gets the command as its user would type it.
  const shell = process.platform === 'win32' && !/\.(exe|com)$/i.test(program);
  const [file, args] = shell ? [profile.credential_process, []] : [program, values];
  return readCredentials(readRecord(await readOutput(file, args, { env: environment, shell }, giver)), giver, now());
}

function readOutput(file: string, args: readonly string[], options: SpawnOptions, giver: string): Promise<string> {
  return new Promise((resolve, reject) => {
    // It stays in the group of the terminal, where it may ask its user.
    const child = spawn(file, args, { ...options, stdio: ['ignore', 'pipe', 'ignore'], windowsHide: true });
    // The error itself repeats the arguments, where secrets may stand.
    const fail = (reason: unknown) => reject(new Error(`${giver} failed (${reason}).`));
    child.on('error', ({ code }: NodeJS.ErrnoException) => fail(code));

    const stop = (reason: string) => {
      fail(reason);
      child.stdout.destroy();
      child.kill('SIGKILL');
    };
    let output = '';
    child.stdout.setEncoding('utf8').on('data', (text) => {
      output += text;
      if (output.length > maxCharacters) stop('it wrote more than a million characters');
    });
    const timer = setTimeout(stop, timeout, 'it took more than a minute');
    // What the process leaves running in the background may hold the output open.
    child.on('exit', () => setTimeout(() => child.stdout.destroy(), 100));
    child.on('close', (code, signal) => {
      clearTimeout(timer);
      if (code === 0) resolve(output);
      else fail(code ?? signal);
    });
  });
}

/** Splits a command at blanks that are not in quotes. Gives nothing where a quote is not closed. */
function splitCommand(command: string): readonly string[] {
  if (!/^(?:[^"']|"[^"]*"|'[^']*')*$/.test(command)) return [];
  const parts = command.match(/(?:[^\s"']|"[^"]*"|'[^']*')+/g) ?? [];
  return parts.map((part) => part.replace(/(["'])(.*?)\1/g, '$2'));
}
