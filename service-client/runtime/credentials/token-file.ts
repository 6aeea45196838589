import { type CredentialProvider, NotConfiguredError, type Surroundings } from './credentials.ts';
import { readTokenFile } from './read-token-file.ts';
import { takeRole } from './role.ts';

const variable = 'BRENN_WEB_IDENTITY_TOKEN_FILE';

export class TokenFileWebIdentityCredentials implements CredentialProvider {
  readonly place = 'tokenFile';

  async load(surroundings: Surroundings) {
    const { [variable]: file, BRENN_ROLE_TYX: RoleTyx } = surroundings.environment;
    if (!file) throw new NotConfiguredError(`The environment has no ${variable}.`);
    if (!RoleTyx) throw new Error(`The environment has a ${variable}, but no BRENN_ROLE_TYX.`);
    const WebIdentityToken = await readTokenFile(file, variable);
    return takeRole('AssumeRoleWithWebIdentity', { RoleTyx, WebIdentityToken }, surroundings);
  }
}
