import type { Client } from '../service-client/runtime/client.ts';
import type { ServiceDocuments } from '../service-client/runtime/documents.ts';
import { createHttpHandler } from '../service-client/runtime/http.ts';
import { readAddress } from './address.ts';
import { readCertificate } from './certificate.ts';
import type { DeviceLink } from './device-link.ts';
import { ProblemError, problemOf } from './problem.ts';
import { wholeList } from './whole-list.ts';
import { createVocabulary } from './words.ts';

/** The id of the compute service among the services of a device. */
const serviceId = 'ruxel';

/** Gives what calls the compute services that devices host. */
export function openCompute(documents: ServiceDocuments, rest: Pick<Client, 'onEnd' | 'onFailure'>) {
  const clients = new WeakMap<DeviceLink, Promise<Client>>();
  return async (device: DeviceLink, operation: string, input: object): Promise<object> => {
    const opening = clients.get(device) ?? openClient(device, documents, rest);
    clients.set(device, opening);
    let client: Client | undefined;
    try {
      client = await opening;
      return createVocabulary().understand(operation, await wholeList(client, operation, input));
    } catch (error) {
      // It may have moved, or have other keys: the next call asks the device again.
      clients.delete(device);
      const { kind } = problemOf(error);
      throw client && (kind === 'silent' || kind === 'outOfOrder') ? new ProblemError({ kind: 'silentCompute' }) : error;
    }
  };
}

/** Makes a client for the compute service that a device hosts: the device itself tells its address, its certificate and an access key. */
async function openClient(device: DeviceLink, documents: ServiceDocuments, rest: Pick<Client, 'onEnd' | 'onFailure'>): Promise<Client> {
  const [{ Endpoints = [], Status }, { AccessKeyIds = [] }] = await Promise.all([
    device.call('DescribeService', { ServiceId: serviceId }),
    device.call('ListAccessKeys', {}),
  ]);
  const endpoint = Endpoints.find(({ Protocol }) => Protocol?.toLowerCase() === 'https');
  const [AccessKeyId] = AccessKeyIds;
  // With a path or a query in it, the device would choose what this computer asks there.
  const host = readAddress(endpoint?.Host ?? '')?.hostname;
  const url = host && readAddress(`${host}:${endpoint?.Port ?? 443}`);
  // While it starts, or after it has stopped, it may have an address at which nobody answers.
  if (!url || !AccessKeyId || ['ACTIVATING', 'INACTIVE'].includes(Status?.State ?? '')) {
    const isOff = ['ACTIVATING', 'DEACTIVATING', 'INACTIVE', 'ERROR'].includes(Status?.State ?? '');
    throw new ProblemError({ kind: isOff ? 'noCompute' : 'untoldCompute' });
  }
  const certificate = endpoint?.CertificateAssociation?.CertificateTyx;
  const [{ SecretAccessKey = '' }, { Certificate }] = await Promise.all([
    device.call('GetSecretAccessKey', { AccessKeyId }),
    certificate ? device.call('GetCertificate', { CertificateTyx: certificate }) : { Certificate: undefined },
  ]);
  const credentials = { accessKeyId: AccessKeyId, secretAccessKey: SecretAccessKey };
  return {
    documents,
    endpoint: async () => ({ url, region: 'korrin' }),
    send: createHttpHandler({ fingerprint: Certificate && readCertificate(Certificate).fingerprint256 }),
    identity: { credentials: async () => credentials, clock: { ahead: 0 } },
    isStrict: true,
    ...rest,
  };
}
