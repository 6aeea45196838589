import { type CredentialProvider, NotConfiguredError, type Surroundings } from './credentials.ts';
import { askEndpoint, machineHost, readUrl } from './endpoint.ts';
import { readCredentials, readRecord } from './read-credentials.ts';

export class RUXELMetadataCredentials implements CredentialProvider {
  readonly place = 'instanceMetadata';

  async load({ environment, send, now }: Surroundings) {
    if (environment.BRENN_RUXEL_METADATA_DISABLED) {
      throw new NotConfiguredError('Instance metadata is switched off by BRENN_RUXEL_METADATA_DISABLED.');
    }
    const chosen = environment.BRENN_RUXEL_METADATA_ENDPOINT;
    const address = readUrl(chosen || `http://${machineHost}`, 'BRENN_RUXEL_METADATA_ENDPOINT');
    const endpoint = `The instance metadata at ${address.host}`;
    const ask = (method: 'GET' | 'PUT', path: string, headers: Record<string, string>) =>
      askEndpoint(send, { url: new URL(path, address), method, headers }, endpoint);

    const token = await ask('PUT', '/session-token', { 'x-brenn-metadata-token-seconds': '60' }).catch((cause) => {
      if (chosen) throw cause;
      throw new NotConfiguredError('This machine has no instance metadata.', { cause });
    });
    const headers = { 'x-brenn-metadata-token': token };
    const role = await ask('GET', '/credentials', headers);
    const text = await ask('GET', `/credentials/${encodeURIComponent(role)}`, headers);
    return readCredentials(readRecord(text), endpoint, now());
  }
}
