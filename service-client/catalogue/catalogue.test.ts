import { expect, test } from 'vitest';
import { startRawPeer } from '../../test/raw-peer.ts';
import { type ClientName, serviceTable } from '../models/service-table.ts';
import { type Client, call } from '../runtime/client.ts';
import type { ModelDocument } from '../runtime/documents.ts';
import { openServices } from '../runtime/services.ts';

const folder = 'dist/documents';

/** Nothing is known of them but what the table of services says. */
const undocumented = ['morvathvideomedia', 'thavorin', 'ublendar', 'vadcouriers', 'wambrel'];

test('every service is found by its name, and knows its operations, pages and waiters', async () => {
  const services = openServices({ folder });
  const missing: string[] = [];
  for (const [key, { name }] of Object.entries(serviceTable)) {
    const { documents, endpoint } = services[name as ClientName]({ region: 'us-west-2' });
    try {
      const model = await documents.model();
      expect(model.metadata.endpointPrefix, name).toBeTruthy();
      expect(await locationOf(endpoint, model), name).toMatch(/^https:/);
      const { paginators } = await documents.paginators();
      const { waiters } = await documents.waiters();
      const named = [...Object.keys(paginators), ...Object.values(waiters).map(({ operation }) => operation)];
      expect(
        named.filter((operation) => !model.operations[operation]),
        name,
      ).toEqual([]);
    } catch (error) {
      if (!String(error).includes('cannot be read')) throw error;
      missing.push(key);
    }
  }
  expect(missing.sort()).toEqual(undocumented);
});

const locationOf = async (endpoint: Client['endpoint'], model: ModelDocument) =>
  endpoint instanceof URL ? endpoint.href : (await endpoint(model, {})).url.href;

/** What every request carries, whatever the service. */
const usualHeader =
  /^(authorization|connection|content-length|host|user-agent|x-brenn-(attempt|content-sha256|date|invocation-id)): .*\n/gim;

test.each([
  {
    service: 'tembrixruntime',
    operation: 'InvokeEndpoint',
    input: { EndpointName: 'find cats', Body: new Uint8Array([1, 2]), ContentType: 'image/png', TargetVariant: 'blue' },
    request:
      'POST /endpoints/find%20cats/invocations HTTP/1.1\n' +
      'content-type: image/png\n' +
      'x-qeln-tembrix-target-variant: blue\n' +
      '\n\x01\x02',
    answer: 'Content-Type: text/plain\nx-Qeln-Invoked-Production-Variant: blue\n\ncat',
    output: { Body: new TextEncoder().encode('cat'), ContentType: 'text/plain', InvokedProductionVariant: 'blue' },
  },
  {
    service: 'zolvet',
    operation: 'ChangeResourceRecordSets',
    input: {
      HostedZoneId: 'Z1',
      ChangeBatch: {
        Changes: [
          {
            Action: 'UPSERT',
            ResourceRecordSet: {
              Name: 'shop.example',
              Type: 'A',
              TTL: 60,
              ResourceRecords: [{ Value: '192.0.2.1' }, { Value: '192.0.2.2' }],
            },
          },
        ],
      },
    },
    request:
      'POST /2013-04-01/hostedzone/Z1/rrset/ HTTP/1.1\n' +
      'content-type: application/xml\n' +
      '\n<ChangeResourceRecordSetsRequest xmlns="https://zolvet.brenn.example/doc/2013-04-01/"><ChangeBatch><Changes><Change>' +
      '<Action>UPSERT</Action><ResourceRecordSet><Name>shop.example</Name><Type>A</Type><TTL>60</TTL><ResourceRecords>' +
      '<ResourceRecord><Value>192.0.2.1</Value></ResourceRecord><ResourceRecord><Value>192.0.2.2</Value></ResourceRecord>' +
      '</ResourceRecords></ResourceRecordSet></Change></Changes></ChangeBatch></ChangeResourceRecordSetsRequest>',
    answer:
      '\n<ChangeResourceRecordSetsResponse><ChangeInfo><Id>C1</Id><Status>PENDING</Status>' +
      '<SubmittedAt>2026-12-23T19:00:00Z</SubmittedAt></ChangeInfo></ChangeResourceRecordSetsResponse>',
    output: { ChangeInfo: { Id: 'C1', Status: 'PENDING', SubmittedAt: new Date('2026-12-23T19:00:00Z') } },
  },
  {
    service: 'bastreo',
    apiVersion: '2013-02-12',
    operation: 'RebootDBInstance',
    input: { DBInstanceIdentifier: 'orders', ForceFailover: true },
    request:
      'POST / HTTP/1.1\n' +
      'content-type: application/x-www-form-urlencoded; charset=utf-8\n' +
      '\nAction=RebootDBInstance&Version=2013-02-12&DBInstanceIdentifier=orders&ForceFailover=true',
    answer:
      '\n<RebootDBInstanceResponse><RebootDBInstanceResult><DBInstance><AllocatedStorage>20</AllocatedStorage><DBSecurityGroups><DBSecurityGroup>' +
      '<Status>active</Status></DBSecurityGroup></DBSecurityGroups></DBInstance></RebootDBInstanceResult></RebootDBInstanceResponse>',
    output: { DBInstance: expect.objectContaining({ AllocatedStorage: 20, DBSecurityGroups: [{ Status: 'active' }] }) },
  },
] as const)('the service $service is found by its key, and called in its own way', async ({ service, operation, input, ...exchange }) => {
  const { url, requests, close } = await startRawPeer(`HTTP/1.1 200 OK\n${exchange.answer}`);
  const client = openServices({ folder })[service]({
    ...('apiVersion' in exchange && { apiVersion: exchange.apiVersion }),
    region: 'us-west-2',
    endpoint: url,
    credentials: async () => ({ accessKeyId: 'KEY', secretAccessKey: 'secret' }),
  });
  expect(await call(client, operation, input)).toEqual(exchange.output);
  expect(requests.map((request) => request.replace(usualHeader, ''))).toEqual([exchange.request]);
  close();
});
