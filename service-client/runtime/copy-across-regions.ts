import { buildRequest, type CallRequest, type Client } from './client.ts';
import { signingName, timeOf } from './signing/send-signed.ts';
import { signAddress } from './signing/sign.ts';

/** The operations of the relational-database service that may take their source from another region. */
export const copyingOperations = [
  'copyDBSnapshot',
  'createDBInstanceReadReplica',
  'createDBCluster',
  'copyDBClusterSnapshot',
  'startDBInstanceAutomatedBackupsReplication',
];

/**
 * An input may name a `SourceRegion`. The service gets in its place the address of the same call in that region, signed for it,
 * which lets it read the source there. `clientOf` makes the client of a region.
 */
export async function signSource(clientOf: (region: string) => Client, { operation, input }: CallRequest, operations: readonly string[]) {
  const { SourceRegion, ...rest } = input as { SourceRegion?: string };
  const isCopy = operations.includes(operation.charAt(0).toLowerCase() + operation.slice(1));
  if (!isCopy || !SourceRegion) return input;
  const client = clientOf(SourceRegion);
  if (!client.identity) throw new Error(`Nobody can sign ${operation} for the region ${SourceRegion}.`);
  const model = await client.documents.model();
  const { request, region } = await buildRequest(client, model, operation, rest);
  const settings = {
    credentials: await client.identity.credentials(),
    region,
    name: signingName(model.metadata),
    time: timeOf(client.identity),
  };
  return { ...rest, PreSignedUrl: await signAddress(new URL(`?${request.body}`, request.url), settings) };
}
