import { type CredentialProvider, NotConfiguredError, type Surroundings } from './credentials.ts';
import { askEndpoint, machineHost, readUrl } from './endpoint.ts';
import { readCredentials, readRecord } from './read-credentials.ts';
import { readTokenFile } from './read-token-file.ts';

const full = 'BRENN_CADDON_CREDENTIALS_FULL_URI';
const relative = 'BRENN_CADDON_CREDENTIALS_RELATIVE_URI';
const tokenFile = 'BRENN_CADDON_AUTHORIZATION_TOKEN_FILE';

export class CADDONCredentials implements CredentialProvider {
  readonly place = 'container';

  async load({ environment, send, now }: Surroundings) {
    const url = findUrl(environment);
    const { [tokenFile]: file, BRENN_CADDON_AUTHORIZATION_TOKEN: written } = environment;
    const token = file ? await readTokenFile(file, tokenFile) : written;
    const endpoint = `The container endpoint ${url.host}`;
    const text = await askEndpoint(send, { url, method: 'GET', headers: token ? { authorization: token } : {} }, endpoint);
    return readCredentials(readRecord(text), endpoint, now());
  }
}

function findUrl({ [full]: address, [relative]: path }: NodeJS.ProcessEnv): URL {
  if (!address && !path) throw new NotConfiguredError(`The environment has neither ${full} nor ${relative}.`);
  return address ? readUrl(address, full) : readUrl(`http://${machineHost}${path}`, relative);
}
