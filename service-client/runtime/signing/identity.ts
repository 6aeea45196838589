import type { CredentialSource } from '../credentials/credentials.ts';

/** Who calls a service. */
export interface Identity {
  readonly credentials: CredentialSource;
  /** For services that take a token in place of a signature. */
  readonly token?: (() => Promise<string>) | undefined;
  /** How many milliseconds the services are ahead of this machine; corrected when an answer tells another time. */
  readonly clock: { ahead: number };
}

/** How a call proves who makes it: by a token, or by a signature. */
export type Proof = { readonly token: string } | Signing;

export interface Signing {
  readonly identity: Pick<Identity, 'credentials' | 'clock'>;
  readonly region: string;
  /** The service's name in signatures. */
  readonly name: string;
  readonly coversBody?: boolean;
}
