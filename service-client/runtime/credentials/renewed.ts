import type { CredentialSource, Credentials } from './credentials.ts';

const fiveMinutes = 300_000;
const halfMinute = 30_000;

/** Keeps credentials and renews them shortly before they expire. Nobody waits for that while the old ones are good. */
export function renewed(load: () => Promise<Credentials>, now: () => number): CredentialSource {
  let current: Credentials | undefined;
  let renewal: Promise<Credentials> | undefined;

  const lasts = ({ expiration }: Credentials, time: number) => !expiration || expiration.getTime() - now() >= time;
  const renew = async () => {
    current = await load();
    return current;
  };

  const source = async () => {
    if (current && lasts(current, fiveMinutes)) return current;
    renewal ??= renew().finally(() => {
      renewal = undefined;
    });
    if (!current || !lasts(current, halfMinute)) return renewal;
    // The next call tries again. Once the old credentials are over, callers get the error.
    renewal.catch(() => {});
    return current;
  };
  let forgotten = Number.NEGATIVE_INFINITY;
  const forget = (status: number) => {
    if (current?.expiration) return;
    // A refusal may have other reasons, and the process may ask the user.
    if (current?.place === 'process' && (status === 400 || now() - forgotten < fiveMinutes)) return;
    forgotten = now();
    current = undefined;
  };
  return Object.assign(source, { forget });
}
