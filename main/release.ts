import { createPrivateKey } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { z } from 'zod';
import { version } from '../package.json' with { type: 'json' };

export const releaseVersion = version;

const endpoint = z.url({ protocol: /^https$/ });

const telemetryFile = z.strictObject({
  /** Seen from this file. */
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
  const { keyFile, endpoints: ENDPOINTS } = telemetryFile.parse(readJson(file));
  const key = givenKey || (keyFile && readFileSync(resolve(dirname(file), keyFile), 'utf8'));
  if (!key) return undefined;
  if (createPrivateKey(key).asymmetricKeyType !== 'rsa') throw new Error('Reports are signed with an RSA key, and this is another one.');
  return { key, ENDPOINTS };
}

function readJson(file: string): unknown {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    // The parser's own message repeats a piece of the text, where a key may have gone astray.
    throw new Error(`${file} holds no JSON.`);
  }
}
