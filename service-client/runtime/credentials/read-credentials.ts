import { type Credentials, NotConfiguredError } from './credentials.ts';

/** Reads a JSON object. Any other text is read as an empty one: the parser's own error would repeat a piece of it. */
export function readRecord(text: string): Readonly<Record<string, unknown>> {
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
}

const day = 86_400_000;

/** Reads credentials in the form in which services, endpoints and processes give them. `giver` begins the sentence of an error. */
export function readCredentials(record: unknown, giver: string, now: number): Credentials {
  const { AccessKeyId, SecretAccessKey, SessionToken, Expiration } = Object(record);
  if (!isText(AccessKeyId) || !isText(SecretAccessKey)) throw new Error(`${giver} answered without credentials.`);
  const keys = {
    accessKeyId: AccessKeyId,
    secretAccessKey: SecretAccessKey,
    sessionToken: isText(SessionToken) ? SessionToken : undefined,
  };
  if (!Expiration) return keys;
  const expiration = new Date(Expiration);
  // The clock may be off by hours, and the services know better: only what is long over is refused here.
  if (!(expiration.getTime() + day > now)) throw new Error(`${giver} answered with credentials that are no longer good.`);
  return { ...keys, expiration };
}

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** Reads keys that an operator wrote down. `names` are those of the key's id, the secret key and the session token. */
export function readKeys(
  record: Readonly<Record<string, string | undefined>>,
  names: readonly [id: string, secret: string, token: string],
  place: string,
): Credentials {
  // Whoever pastes a key may bring a line feed or quotes along.
  const [accessKeyId, secretAccessKey, sessionToken] = names.map(
    (name) => record[name]?.trim().replace(/^(["'])(.*)\1$/, '$2') || undefined,
  );
  if (accessKeyId && secretAccessKey) return { accessKeyId, secretAccessKey, sessionToken };
  const [id, secret] = names;
  if (!accessKeyId && !secretAccessKey) throw new NotConfiguredError(`${place} has no ${id}.`);
  throw new Error(`${place} has only one of ${id} and ${secret}. Add the other one.`);
}
