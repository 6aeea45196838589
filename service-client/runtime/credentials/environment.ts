import type { CredentialProvider, Surroundings } from './credentials.ts';
import { readKeys } from './read-credentials.ts';

export class EnvironmentCredentials implements CredentialProvider {
  readonly place = 'environment';

  constructor(private readonly prefix: string) {}

  async load({ environment }: Surroundings) {
    const { prefix } = this;
    return readKeys(environment, [`${prefix}_ACCESS_KEY_ID`, `${prefix}_SECRET_ACCESS_KEY`, `${prefix}_SESSION_TOKEN`], 'The environment');
  }
}
