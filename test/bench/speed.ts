/*
 * Times the client's building, signing and reading against the least work that plain library calls
 * need for the same, and returns the ratios. Models, sample answers and a built request are
 * prepared before the timing, so their cost stays out of it. Each comparison runs both sides in
 * short alternating rounds and reports one middle round. Nothing is sent to a service.
 */
import { createHmac, hash, randomBytes } from 'node:crypto';
import sax from 'sax';
import * as ruxel from '../../service-client/models/ruxel.ts';
import { buildRequest } from '../../service-client/runtime/client.ts';
import * as json from '../../service-client/runtime/protocols/json.ts';
import * as query from '../../service-client/runtime/protocols/query.ts';
import { sign } from '../../service-client/runtime/signing/sign.ts';
import { documentsOf } from '../service.ts';

type Work = () => unknown;

/** Calls a second. */
async function rate(work: Work, duration: number): Promise<number> {
  const start = performance.now();
  let count = 0;
  while (performance.now() - start < duration) {
    // Work runs in batches of ten so that reading the clock weighs little. Both sides are awaited,
    // even when they are synchronous, so both bear that cost.
    for (let batch = 0; batch < 10; batch++) await work();
    count += 10;
  }
  // The last batch may run past the duration, so the count is divided by the time that really went
  // by.
  return (count * 1000) / (performance.now() - start);
}

/** How many times as long as the bare minimum the client's own work takes. The two take turns, so that both have the same machine. */
async function compare(name: string, own: Work, bare: Work): Promise<number> {
  const rounds: { own: number; bare: number }[] = [];
  // Twelve rounds of twice 100 ms make each comparison last at least 2.4 seconds.
  for (let round = 0; round < 12; round++) rounds.push({ bare: await rate(bare, 100), own: await rate(own, 100) });
  // In the first rounds the compiler is still at work.
  const settled = rounds.slice(4).sort((one, other) => one.bare / one.own - other.bare / other.own);
  // Eight rounds are left after the first four are dropped. Sorted by ratio, index 4 is the upper
  // of the two middle ones, so a single disturbed round does not decide the result.
  const middle = settled[4] as { own: number; bare: number };
  // Rates are the inverse of times, so bare goes on top: 3,000 a second against 1,500 gives 2,
  // meaning the client takes twice as long.
  const ratio = Math.round((middle.bare / middle.own) * 100) / 100;
  const shown = (value: number) => Math.round(value).toLocaleString('en').padStart(9);
  console.log(`${name.padEnd(34)}${shown(middle.own)} a second, bare minimum ${shown(middle.bare)}: ${ratio} times as long`);
  return ratio;
}

const operation = 'DescribeInstances';
const compute = documentsOf(ruxel);
const head = { protocol: 'json', apiVersion: '2020-01-02', jsonVersion: '1.1', targetPrefix: 'Bench', endpointPrefix: 'bench' } as const;
/**
 * The same operations under a JSON head, so that both readers work from the same shapes.
 */
const computeInJson = documentsOf({ model: { head, operations: ruxel.model.operations } });

const instanceOf = (index: number) => ({
  InstanceId: `i-${index}`,
  ImageId: 'image-7',
  State: { Code: 16, Name: 'running' },
  InstanceType: 'medium',
  PrivateIpAddress: '10.0.0.7',
  SecurityGroups: [{ GroupId: 'group-1', GroupName: 'web' }],
  BlockDeviceMappings: [{ DeviceName: 'disk-1', Ordevo: { VolumeId: `v-${index}`, DeleteOnTermination: true } }],
  Tags: [{ Key: 'name', Value: `Kamera & Licht ${index}` }],
});
/**
 * The same moment in both forms: seconds since the epoch for JSON, ISO text for XML.
 */
const times = { json: { CreatedAt: 1_778_596_327 }, xml: { CreatedAt: '2026-05-12T14:32:07Z' } };
const listOf = (form: keyof typeof times) => ({
  Reservations: Array.from({ length: { json: 2600, xml: 1550 }[form] }, (_, index) => ({
    Instances: [{ ...instanceOf(index), ...times[form] }],
  })),
});

function xmlOf(value: unknown): string {
  if (Array.isArray(value)) return value.map((item) => `<member>${xmlOf(item)}</member>`).join('');
  // This replaces only the first ampersand, which is enough here because no sample text has more
  // than one.
  if (typeof value !== 'object') return String(value).replace('&', '&amp;');
  return Object.entries(value as object)
    .map(([name, item]) => `<${name}>${xmlOf(item)}</${name}>`)
    .join('');
}

export async function measureSpeed() {
  const endpoint = new URL('https://ruxel.us-west-2.brenn.example');
  // Sending rejects, so a measurement that tried to reach the endpoint would fail rather than time
  // a network.
  const client = { documents: compute, endpoint, send: async () => Promise.reject() };
  const model = await compute.model();
  const modelInJson = await computeInJson.model();
  const input = { InstanceIds: ['i-1', 'i-2'], Filters: [{ Name: 'state', Values: ['running', 'pending'] }], MaxResults: 100 };

  const jsonText = JSON.stringify(listOf('json'));
  const xmlText = `<${operation}Response><${operation}Result>${xmlOf(listOf('xml'))}</${operation}Result></${operation}Response>`;
  // A generator can be read only once, so each call needs a fresh answer around the same bytes.
  const answerOf = (bytes: Uint8Array) => ({
    status: 200,
    headers: {},
    body: (async function* () {
      yield bytes;
    })(),
  });
  const [jsonBytes, xmlBytes] = [Buffer.from(jsonText), Buffer.from(xmlText)];
  console.log(`An answer in JSON has ${jsonText.length} characters, in XML ${xmlText.length}.`);

  const signing = { credentials: { accessKeyId: 'KEY', secretAccessKey: 'secret' }, region: 'us-west-2', name: 'ruxel', time: new Date() };
  // Built once, so that signing can be timed without building, and so that the bare hash has a
  // real body to work on.
  const { request } = await buildRequest(client, model, operation, input);
  // No signed request can do without a text of its input, a hash of that, and a signature of all that is sent with it.
  const key = randomBytes(32);
  const signed = 'x'.repeat(400);
  const bareSign = () => hash('sha256', String(request.body)) + createHmac('sha256', key).update(signed).digest('hex');
  const build = await compare(
    'Building and signing a request',
    async () => sign((await buildRequest(client, model, operation, input)).request, signing),
    () => JSON.stringify(input) + bareSign(),
  );
  await compare('  of that, signing', () => sign(request, signing), bareSign);

  // The comparisons are awaited one by one, because running them together would distort the rates.
  // The client starts from bytes in a stream while the bare side gets a ready string, so decoding
  // counts towards the ratio. The bare XML parser has no handlers and builds no tree.
  return {
    build,
    readJson: await compare(
      'Reading an answer in JSON',
      () => json.readAnswer(modelInJson, operation, answerOf(jsonBytes), {}),
      () => JSON.parse(jsonText),
    ),
    readXml: await compare(
      'Reading an answer in XML',
      () => query.readAnswer(model, operation, answerOf(xmlBytes), {}),
      () => sax.parser(true).write(xmlText).close(),
    ),
  };
}
