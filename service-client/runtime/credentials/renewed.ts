import type { CredentialSource, Credentials } from './credentials.ts';

const fiveMinutes = 300_000;

/** Keeps credentials until shortly before they expire. All who call meanwhile wait for the same renewal. */
export function renewed(source: CredentialSource): CredentialSource {
  let current: Credentials | undefined;
  let renewal: Promise<Credentials> | undefined;

  const renew = async () => {
    try {
      current = await source();
      return current;
    } catch (error) {
      if (current && lasts(current, 0)) return current;
      throw error;
    } finally {
      renewal = undefined;
    }
  };

  return async () => {
    if (current && lasts(current, fiveMinutes)) return current;
    renewal ??= renew();
    return renewal;
  };
}

const lasts = ({ expiration }: Credentials, time: number) => !expiration || expiration.getTime() - Date.now() >= time;
