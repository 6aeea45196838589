import type { Answer, RequestHandler } from './ask-console.ts';

export interface PackageRequest {
  readonly packageName: string;
  readonly majorVersion: number;
  /** In place of the host of the region's console. */
  readonly host?: string;
  readonly aliasName?: string;
  /** The console gives the package to some accounts only, so it is told who is signed in. */
  readonly accessType?: 'AllowedAccounts';
  readonly consoleRegion?: string;
  readonly cacheInvalidator?: string;
  /** Is told once how the load went. When it is left out, the console's telemetry is told. */
  readonly onComplete?: (completion: Completion) => void;
  /** The telemetry token of the caller. */
  readonly telemetryToken?: string | (() => Promise<string>);
  /** Those of the packages that the caller is part of. */
  readonly parentTelemetryTokens?: readonly string[];
  readonly experiments?: { readonly requestHandler?: RequestHandler };
}

export interface Completion extends Pick<PackageRequest, 'packageName' | 'majorVersion'> {
  /** In milliseconds. */
  readonly elapsedTime: number;
  readonly statusCode?: number | undefined;
  readonly responseHeaders?: Answer['headers'] | undefined;
  readonly error?: Error | undefined;
  readonly versionId?: string | undefined;
  /** The one of the package. */
  readonly telemetryToken?: string | undefined;
  readonly parentTelemetryTokens: readonly string[];
}

export interface PackageMetadata {
  readonly versionId: string;
  readonly telemetryToken?: string;
  readonly [member: string]: unknown;
}

export class PackageMetadataError extends Error {
  constructor(
    override readonly name: 'InvalidParametersError' | 'InvalidResponseError',
    message: string,
  ) {
    super(message);
  }
}
