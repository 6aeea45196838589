import { createPrivateKey } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { z } from 'zod';
import { version } from '../package.json' with { type: 'json' };

export const releaseVersion = version;

const endpoint = z.url({ protocol: /^https$/ });

const telemetryFile = z.strictObject({
  /** Its path begins at the folder of the settings. */
  keyFile: z.string().optional(),
  endpoints: z.strictObject({ vantro: endpoint, virra: endpoint, veltrane: endpoint }).readonly(),
});

/** What it takes to send reports. It comes with the installed application and is no part of its code. */
export interface TelemetryRelease {
  /** The private key that signs reports, as PEM. */
  readonly key: string;
  /** Where each module's reports go. */
  readonly ENDPOINTS: z.infer<typeof telemetryFile>['endpoints'];
}

/** Gives nothing where no telemetry is set up. */
export function readTelemetryRelease(file: string, givenKey: string | undefined): TelemetryRelease | undefined {
  if (!existsSync(file)) return undefined;
  const text = readFileSync(file, 'utf8');
  const { keyFile, endpoints: ENDPOINTS } = telemetryFile.parse(orSay(`${file} holds no JSON.`, () => JSON.parse(text)));
  const readKey = (name: string) =>
    orSay('The file that keyFile names cannot be read.', () => readFileSync(resolve(dirname(file), name), 'utf8'));
  const key = givenKey || (keyFile && readKey(keyFile));
  if (!key) return undefined;
  const { asymmetricKeyType } = orSay('The key that signs telemetry is no private key in PEM form.', () => createPrivateKey(key));
  if (asymmetricKeyType !== 'rsa') throw new Error('The key that signs telemetry is no RSA key.');
  return { key, ENDPOINTS };
}

/** Its error repeats nothing of what stands in the settings: a key may have gone astray there. */
function orSay<Value>(message: string, read: () => Value): Value {
  try {
    return read();
  } catch {
    throw new Error(message);
  }
}
