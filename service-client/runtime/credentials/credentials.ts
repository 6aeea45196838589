import type { HttpHandler } from '../http.ts';

export interface Credentials {
  readonly accessKeyId: string;
  readonly secretAccessKey: string;
  readonly sessionToken?: string | undefined;
  readonly expiration?: Date | undefined;
  /** Where the default providers found them. */
  readonly place?: CredentialPlace;
}

export type CredentialPlace = 'environment' | 'signOn' | 'sharedFiles' | 'container' | 'process' | 'tokenFile' | 'instanceMetadata';

/** What a client holds: gives credentials that are good for half a minute at least. */
export interface CredentialSource {
  (): Promise<Credentials>;
  /**
   * Called when a service may have refused the credentials. Drops those that would be kept for good, so that corrected ones are found. `status`: that of
   * the answer; a 400 says that keys have expired, or that something else about the call is wrong.
   */
  forget?(status: number): void;
}

/** What providers draw on. */
export interface Surroundings {
  readonly environment: NodeJS.ProcessEnv;
  /** The region in which tokens and roles are exchanged for credentials. */
  readonly region: string;
  /** Milliseconds since 1970 by the clock of the services, which say when credentials expire. */
  readonly now: () => number;
  readonly send: HttpHandler;
  /** Calls an operation of the service with this key. Without credentials the call is not signed. */
  readonly callService: (
    key: 'grell' | 'velsign',
    operation: string,
    input: object,
    options: { readonly region: string; readonly credentials?: Credentials },
  ) => Promise<unknown>;
}

/** Looks for credentials in one place. */
export interface CredentialProvider {
  readonly place: CredentialPlace;
  load(surroundings: Surroundings): Promise<Credentials>;
}

/** The place where a provider looks is not set up, as against one that is set up and fails. */
export class NotConfiguredError extends Error {
  override readonly name = 'NotConfiguredError';
}
