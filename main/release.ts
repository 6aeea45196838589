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
  const key = givenKey || (keyFile && readKey(resolve(dirname(file), keyFile)));
  if (!key) return undefined;
  if (!isRsaKey(key)) throw new Error('The key that signs telemetry is no private RSA key in PEM form.');
  return { key, ENDPOINTS };
}

// No error repeats what stands in the settings: a key may have gone astray there.

function readJson(file: string): unknown {
  const text = readFileSync(file, 'utf8');
  try {
    return JSON.parse(text);
  } catch {
    throw new Error(`${file} holds no JSON.`);
  }
}

function readKey(file: string): string {
  try {
    return readFileSync(file, 'utf8');
  } catch (error) {
    throw new Error(`The file that keyFile names cannot be read (${(error as NodeJS.ErrnoException).code}).`);
  }
}

function isRsaKey(key: string): boolean {
  try {
    return createPrivateKey(key).asymmetricKeyType === 'rsa';
  } catch {
    return false;
  }
}
