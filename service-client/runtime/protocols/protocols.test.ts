/*
 * Runs calls through the real client and checks both ends: the bytes that leave and the value or
 * error that comes back. Most tests start a raw peer with one canned answer, define a small
 * service whose operation is called `Go`, send the call over HTTP and compare what the peer
 * recorded and what the caller got. Tables drive nearly all of it, so a new case is usually a new
 * row. The later tests cover services of the catalogue, the choice of HTTP/2, strict clients that
 * must reject, and lenient ones that pass odd values on with a warning.
 */
import { expect, test, vi } from 'vitest';
import type { ServiceModule } from '../../../build/documents.ts';
import { startRawPeer } from '../../../test/raw-peer.ts';
import { bodyOf, documentsOf } from '../../../test/service.ts';
import * as axterin from '../../catalogue/block-1/axterin.ts';
import * as quarrowdb from '../../catalogue/block-2/quarrowdb.ts';
import * as olvarncarry from '../../catalogue/block-4/olvarncarry.ts';
import * as oq from '../../catalogue/block-5/oq.ts';
import {
  anyJson,
  as,
  blob,
  boolean,
  define,
  double,
  errorEvent,
  event,
  eventStream,
  get,
  type Head,
  header,
  headers,
  integer,
  isoTime,
  jsonText,
  label,
  long,
  type Member,
  map,
  type Operation,
  operation,
  patch,
  payload,
  post,
  put,
  query,
  required,
  type Service,
  service,
  statusCode,
  stream,
  string,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';
import { type Client, call } from '../client.ts';
import { OutageError } from '../errors.ts';
import { createHttpHandler } from '../http.ts';

/**
 * The part of a service's head that differs by protocol; each test adds the version and the
 * endpoint prefix. `satisfies` checks the entries but keeps their keys literal, so `keyof typeof
 * heads` is the exact set of protocols that the tables below may name. Only json has a
 * `jsonVersion` here, hence "application/x-brenn-json-1.0" in its requests and plain
 * "application/json" in those of rest-json.
 */
const heads = {
  json: { protocol: 'json', jsonVersion: '1.0', targetPrefix: 'Crate_2020' },
  'rest-json': { protocol: 'rest-json' },
  query: { protocol: 'query', xmlNamespace: 'https://crate.example/doc/' },
  'rest-xml': { protocol: 'rest-xml' },
} satisfies Record<string, Partial<Head>>;

/**
 * One call seen from both sides. Only `operation` and `sent` must be given: without an `answer`
 * the peer replies 200 with an empty body, and without an `output` the call must give an empty
 * object.
 */
interface Exchange {
  /**
   * Always registered under the name `Go`, which is why that name turns up in "Crate_2020.Go", in
   * "Action=Go" and in the root element `GoResponse`.
   */
  readonly operation: Operation;
  /** What else the service's document knows. */
  readonly beside?: Operation;
  /**
   * Spread over the head last, so it wins over the entry in `heads`. With `jsonVersion: '1.1'` a
   * rest-json service sends "application/x-brenn-json-1.1" in place of "application/json".
   */
  readonly metadata?: object;
  /**
   * May hold names that the operation does not declare. The cases with `New`, `unnamed` or a
   * member known only from `beside` rely on that, and the test casts the input to get it past the
   * types.
   */
  readonly input?: object;
  /** The request on the wire, without the headers that every request has. */
  readonly sent: string;
  /** The body of an answer with status 200, or the whole answer. */
  readonly answer?: string | Uint8Array;
  /**
   * Compared after streams have been drained, so a stream of bytes is written here as one text and
   * a stream of events as a list.
   */
  readonly output?: object;
}

/**
 * The quarter of a second shows whether a form keeps fractions: as a number it must be
 * 1778596327.25, as an ISO text it must end in "07.250Z".
 */
const at = new Date('2026-05-12T14:32:07.250Z');
/**
 * The same moment without its fraction, for forms that hold whole seconds. A header's "Tue, 12 May
 * 2026 14:32:07 GMT" could not give `at` back.
 */
const second = new Date('2026-05-12T14:32:07Z');

/**
 * A source of bytes whose length is unknown ahead, so the request goes out chunked: "one " as a
 * chunk of 4 and "two" as one of 3. Where a case attaches `size: 7`, the length is known and the
 * body travels as plain "one two". A generator can be iterated only once, so each case needs one
 * of its own.
 */
async function* pieces(...texts: readonly string[]) {
  for (const text of texts) yield Buffer.from(text);
}

/**
 * Three kinds of event: one with members, one whose whole content is raw bytes, and one that
 * stands for an error. In the answers below an event is framed by a four-byte length, a byte for
 * the length of its name, the name and the content. The length counts all that follows it: for
 * `Note` with {"At":12} it is 1 + 4 + 9 = 14, written \x0e. Whoever changes an event's text must
 * adjust that number too.
 */
const events = eventStream({
  Note: event({ At: timestamp }),
  Bytes: event({ Raw: define(blob, { eventpayload: true }) }),
  Failed: errorEvent({ message: string }, { error: { httpStatusCode: 424 } }),
});

/**
 * The mapped type demands an entry for each protocol in `heads`, and the inner key becomes the
 * test's title. Sizes such as 9007199254740993 are chosen because they are 2^53 + 1: a plain
 * number would round them to 9007199254740992, so they must travel as a bigint and be written
 * digit by digit. Cases with `beside` show that names declared by another operation steer how
 * undeclared members are written and read, while the contents of maps and of free JSON keep their
 * names as they are.
 */
const exchanges: { readonly [Protocol in keyof typeof heads]: { readonly [kind: string]: Exchange } } = {
  json: {
    'members of every type': {
      operation: operation(
        { Name: string, Count: integer, At: timestamp, Since: isoTime(), Bytes: blob, Marks: map(), Any: anyJson(), Text: jsonText },
        { At: timestamp, Since: isoTime(), Bytes: blob, Sizes: map([double]), Any: anyJson(), Text: jsonText },
      ),
      input: {
        Name: 'Größe "1"',
        Count: 3,
        At: at,
        Since: at,
        Bytes: new Uint8Array([1, 2, 255]),
        Marks: { a: 'b' },
        Any: [1, { b: null }],
        Text: { c: true },
      },
      sent: `POST / HTTP/1.1
content-type: application/x-brenn-json-1.0
x-brenn-target: Crate_2020.Go

{"Name":"Größe \\"1\\"","Count":3,"At":1778596327.25,"Since":"2026-05-12T14:32:07.250Z","Bytes":"AQL/","Marks":{"a":"b"},"Any":[1,{"b":null}],"Text":"{\\"c\\":true}"}`,
      answer: `{"At":1778596327.25,"Since":"2026-05-12T14:32:07.250Z","Bytes":"AQL/","Sizes":{"x":[1.5]},"Any":null,"Text":"[1]","New":{"a":1}}`,
      output: { At: at, Since: at, Bytes: new Uint8Array([1, 2, 255]), Sizes: { x: [1.5] }, Text: [1], New: { a: 1 } },
    },
    'numbers that few write as others do': {
      operation: operation(
        { Size: long, Any: string },
        { Size: long, Sizes: [long], Rate: double, Rates: [double], IsOpen: boolean, Text: string },
      ),
      input: { Size: 9007199254740993n, New: [null, 9007199254740995n] },
      sent: `POST / HTTP/1.1\ncontent-type: application/x-brenn-json-1.0\nx-brenn-target: Crate_2020.Go

{"Size":9007199254740993,"New":[null,9007199254740995]}`,
      answer: `{"Size":9007199254740993, "Sizes":[1,null,"2",-9007199254740993 ],"Rate":"NaN","Rates":["Infinity",1.00000000000000001,1e21],"IsOpen":"true",
        "Text":"[1234567890123456789,\\"9007199254740993,","New":9007199254740993}`,
      output: {
        Size: 9007199254740993n,
        Sizes: [1, 2, -9007199254740993n],
        Rate: Number.NaN,
        Rates: [Number.POSITIVE_INFINITY, 1, 1e21],
        IsOpen: true,
        Text: '[1234567890123456789,"9007199254740993,',
        New: '9007199254740993',
      },
    },
    'JSON that is a text already': {
      operation: operation({ Policy: jsonText, Note: jsonText, Size: jsonText }),
      input: { Policy: ' {"a": [1]}', Note: '{a}', Size: '1' },
      sent: `POST / HTTP/1.1\ncontent-type: application/x-brenn-json-1.0\nx-brenn-target: Crate_2020.Go

{"Policy":" {\\"a\\": [1]}","Note":"\\"{a}\\"","Size":"\\"1\\""}`,
    },
    'no members': {
      operation: operation(),
      sent: `POST / HTTP/1.1\ncontent-type: application/x-brenn-json-1.0\nx-brenn-target: Crate_2020.Go\n\n{}`,
    },
    'a stream of bytes, up and down': {
      operation: operation({ Log: stream }, { Log: stream, FileName: string }),
      input: { Log: pieces('one ', 'two') },
      sent: `POST / HTTP/1.1
content-type: application/octet-stream
x-brenn-target: Crate_2020.Go
Transfer-Encoding: chunked

4
one 
3
two
0

`,
      answer: 'HTTP/1.1 200 OK\nFile-Name: crate.log\n\nthree',
      output: { Log: 'three', FileName: 'crate.log' },
    },
    'a stream of events': {
      operation: operation({}, { Events: events }),
      sent: 'POST / HTTP/1.1\ncontent-type: application/x-brenn-json-1.0\nx-brenn-target: Crate_2020.Go\n\n{}',
      answer: '\0\0\0\x0e\x04Note{"At":12}\0\0\0\x08\x05Bytesab',
      output: { Events: [{ Note: { At: new Date(12_000) } }, { Bytes: { Raw: new Uint8Array([97, 98]) } }] },
    },
  },

  'rest-json': {
    'labels, which cannot leave their segment': {
      operation: put('/crates/{crate}/files/{path+}/text?mode=plain', { crate: label, Path: label('path'), Tags: query('tag', [string]) }),
      input: { crate: 'a/b?c#d%', Path: "x y/z'é", Tags: ['1&2', '3'] },
      sent: `PUT /crates/a%2Fb%3Fc%23d%25/files/x%20y/z%27%C3%A9/text?mode=plain&tag=1%262&tag=3 HTTP/1.1\n\n`,
    },
    'a query of times, lists and maps': {
      operation: get('/crates', {
        since: query(timestamp),
        till: query(define(timestamp, { timestampFormat: 'unixTimestamp' })),
        more: query('', map([string])),
      }),
      input: { since: at, till: second, more: { size: ['1', '2'], 'a b': ['c'] }, unnamed: [1, 2] },
      sent: 'GET /crates?since=2026-05-12T14%3A32%3A07.250Z&till=1778596327&size=1&size=2&a%20b=c&unnamed=1&unnamed=2 HTTP/1.1\n\n',
    },
    'headers, maps of headers and the status': {
      operation: post(
        '/crates',
        { At: header('X-At', timestamp), Text: header('X-Text', jsonText), Notes: headers('X-Note-', map()), Size: integer },
        {
          Status: statusCode,
          At: header('X-At', timestamp),
          Count: header('X-Count', long),
          Text: header('X-Text', jsonText),
          Notes: headers('X-Note-', map()),
          Size: integer,
        },
      ),
      input: { At: second, Text: ['Größe\u00a0', 1], Notes: { One: '1', two: '2' }, Size: 4 },
      sent: `POST /crates HTTP/1.1
content-type: application/json
x-at: Tue, 12 May 2026 14:32:07 GMT
x-text: ["Gr\\u00f6\\u00dfe\\u00a0",1]
x-note-one: 1
x-note-two: 2

{"Size":4}`,
      answer: `HTTP/1.1 202 Accepted\nX-At: Tue, 12 May 2026 14:32:07 GMT\nX-Count: 9007199254740993\nX-Text: [1]\nX-Note-One: 1\n\n{"Size":5}`,
      output: { Status: 202, At: second, Count: 9007199254740993n, Text: [1], Notes: { one: '1' }, Size: 5 },
    },
    'a wire name, a union, and a token that was not given': {
      operation: post(
        '/crates',
        { Kind: as('kind', union({ Box: {}, Bag: { Size: integer } })), Token: token },
        { Kind: as('kind', string) },
      ),
      metadata: { jsonVersion: '1.1' },
      input: { Kind: { Bag: { Size: 1 } } },
      sent: `POST /crates HTTP/1.1\ncontent-type: application/x-brenn-json-1.1\n\n{"kind":{"Bag":{"Size":1}},"Token":"<uuid>"}`,
      answer: '{"kind":"Bag"}',
      output: { Kind: 'Bag' },
    },
    'members that the document names elsewhere only': {
      operation: post('/crates', { Marks: map(), Any: anyJson() }, { Marks: map(), Any: anyJson() }),
      beside: post('/boxes', { At: as('at', isoTime()), IsOpen: as('isOpen', boolean), Ids: as('ids', [integer]), Kind: as('kind') }),
      input: { At: at, New: [{ IsOpen: true }, at], IsOpen: true, isOpen: false, Kind: 5, Marks: { Kind: 'x' }, Any: { Kind: 'x' } },
      sent: `POST /crates HTTP/1.1
content-type: application/json

{"Marks":{"Kind":"x"},"Any":{"Kind":"x"},"at":"2026-05-12T14:32:07.250Z","New":[{"isOpen":true},"2026-05-12T14:32:07.250Z"],"IsOpen":true,"isOpen":false,"Kind":5}`,
      answer: `{"at":"2026-05-12T14:32:07.250Z","New":[{"isOpen":"true"}],"isOpen":"true","IsOpen":1,"kind":5,"ids":["7","x"],"Marks":{"kind":"x"},"Any":{"kind":"x"}}`,
      output: {
        At: at,
        New: [{ IsOpen: true }],
        isOpen: 'true',
        IsOpen: 1,
        kind: 5,
        Ids: [7, 'x'],
        Marks: { kind: 'x' },
        Any: { kind: 'x' },
      },
    },
    'texts under names that stand for JSON texts elsewhere': {
      operation: post('/crates', {}),
      beside: post('/boxes', { Note: jsonText, Notes: [{ Note: jsonText }] }),
      input: { Note: 'hello', Notes: [{ Note: 1 }], New: [{ Note: { a: 1 } }, { Note: '[1]' }] },
      sent: `POST /crates HTTP/1.1
content-type: application/json

{"Note":"hello","Notes":[{"Note":1}],"New":[{"Note":"{\\"a\\":1}"},{"Note":"[1]"}]}`,
    },
    'a query parameter that the document names elsewhere only': {
      operation: get('/crates', {}),
      beside: get('/boxes', { At: query('at', define(timestamp, { timestampFormat: 'unixTimestamp' })) }),
      input: { At: second },
      sent: 'GET /crates?at=1778596327 HTTP/1.1\n\n',
    },
    'a GET with a body': {
      operation: get('/crates', { Filter: string }),
      input: { Filter: 'é' },
      sent: 'GET /crates HTTP/1.1\ncontent-type: application/json\n\n{"Filter":"é"}',
    },
    'a structure as payload': {
      operation: patch(
        '/crates/{Id}',
        { Id: label, Crate: payload({ Name: string }) },
        { Crate: payload({ At: timestamp }), Tag: header('ETag') },
      ),
      input: { Id: '1', Crate: { Name: 'x' } },
      sent: 'PATCH /crates/1 HTTP/1.1\ncontent-type: application/json\n\n{"Name":"x"}',
      answer: `HTTP/1.1 200 OK\nETag: "5"\n\n{"At":1778596327}`,
      output: { Crate: { At: second }, Tag: '"5"' },
    },
    'bytes as payload': {
      operation: post('/crates', { Bytes: payload(blob), Type: header('Content-Type') }, { Bytes: payload(blob) }),
      input: { Bytes: Buffer.from('raw'), Type: 'text/x-raw' },
      sent: 'POST /crates HTTP/1.1\ncontent-type: text/x-raw\n\nraw',
      answer: 'raw too',
      output: { Bytes: new Uint8Array(Buffer.from('raw too')) },
    },
    'a stream as payload, with its length ahead': {
      operation: post(
        '/crates',
        { Log: payload(define(stream, { requiresLength: true })) },
        { Log: payload(stream), Size: header('X-Size', integer) },
      ),
      input: { Log: Object.assign(pieces('one ', 'two'), { size: 7 }) },
      sent: 'POST /crates HTTP/1.1\ncontent-type: application/octet-stream\n\none two',
      answer: 'HTTP/1.1 200 OK\nX-Size: 5\n\nthree',
      output: { Log: 'three', Size: 5 },
    },
    'a stream of events as payload': {
      operation: post('/events', {}, { Events: payload(events) }),
      sent: 'POST /events HTTP/1.1\n\n',
      answer: '\0\0\0\x07\x04Note{}',
      output: { Events: [{ Note: {} }] },
    },
    'a text as payload': {
      operation: post('/crates', { Text: payload }, { Text: payload }),
      input: { Text: 'é' },
      sent: 'POST /crates HTTP/1.1\ncontent-type: text/plain; charset=utf-8\n\né',
      answer: '{no JSON}',
      output: { Text: '{no JSON}' },
    },
  },

  query: {
    'lists, maps and structures as a form': {
      operation: operation(
        {
          Names: [string],
          Ids: [as('Id')],
          Flat: define([string], { flattened: true }),
          Marks: map(),
          Pairs: define(map(as('Value', string), as('Name')), { flattened: true }),
          Inner: { At: timestamp, On: define(string, {}), Size: long },
          None: [string],
        },
        {
          Crates: [as('Crate', define({ Name: string, Count: long }, { wrapper: true }))],
          Marks: map(integer),
          At: timestamp,
          Empty: [string],
          Text: string,
        },
      ),
      input: {
        Names: ['a&b', 'c'],
        Ids: ['1'],
        Flat: ['x'],
        Marks: { k: 'v' },
        Pairs: { n: 'w' },
        Inner: { At: at, On: 'é', Size: 9007199254740993n },
        None: [],
      },
      sent: `POST / HTTP/1.1
content-type: application/x-www-form-urlencoded; charset=utf-8

Action=Go&Version=2020-01-02&Names.member.1=a%26b&Names.member.2=c&Ids.Id.1=1&Flat.1=x&Marks.entry.1.key=k&Marks.entry.1.value=v&Pairs.1.Name=n&Pairs.1.Value=w&Inner.At=2026-05-12T14%3A32%3A07.250Z&Inner.On=%C3%A9&Inner.Size=9007199254740993&None=`,
      answer: `<?xml version="1.0"?>
<GoResponse xmlns="https://crate.example/doc/">
  <GoResult>
    <Crates><Crate><Name>a &lt;&#x3e; b</Name><Count> 9007199254740993 </Count></Crate><Crate><Name/></Crate></Crates>
    <Marks><entry><key>k</key><value>1</value></entry></Marks>
    <At>2026-05-12T14:32:07.250Z</At>
    <Text><![CDATA[ <&> ]]></Text>
    <New><member>1</member><member>2</member></New>
  </GoResult>
  <Extra>1</Extra>
</GoResponse>`,
      output: {
        Crates: [{ Name: 'a <> b', Count: 9007199254740993n }, { Name: '' }],
        Marks: { k: 1 },
        At: at,
        Empty: [],
        Text: ' <&> ',
        New: ['1', '2'],
      },
    },
    'no members': {
      operation: operation(),
      sent: 'POST / HTTP/1.1\ncontent-type: application/x-www-form-urlencoded; charset=utf-8\n\nAction=Go&Version=2020-01-02',
      answer: '<GoResponse/>',
    },
    'more than is known': {
      operation: operation({ Any: anyJson() }),
      input: { Any: { Names: ['a', { b: 1 }] } },
      sent: `POST / HTTP/1.1
content-type: application/x-www-form-urlencoded; charset=utf-8

Action=Go&Version=2020-01-02&Any.Names.member.1=a&Any.Names.member.2.b=1`,
      answer: '<GoResponse><GoResult><Names><member>a</member></Names></GoResult><ResponseMetadata/></GoResponse>',
      output: { Names: ['a'] },
    },
  },

  'rest-xml': {
    'a named root with a namespace, and members in their order': {
      operation: post(
        '/crates/{Id}',
        define(
          as('CrateOrder', {
            Id: label,
            Crates: [as('Crate')],
            Marks: map(),
            Flat: define([string], { flattened: true }),
            Size: define({ Width: integer, Height: integer }, { xmlOrder: ['Height', 'Width'] }),
          }),
          { xmlNamespace: { uri: 'https://crate.example/doc/' } },
        ),
        { Flat: define([string], { flattened: true }), Pairs: define(map(integer), { flattened: true }), At: header('X-At', timestamp) },
      ),
      input: { Id: '1', Crates: ['<a>', 'b\r'], Marks: { k: '&' }, Flat: ['x', 'y'], Size: { Width: 1, Height: 2 } },
      sent: `POST /crates/1 HTTP/1.1
content-type: application/xml

<CrateOrder xmlns="https://crate.example/doc/"><Crates><Crate>&lt;a&gt;</Crate><Crate>b&#xD;</Crate></Crates><Marks><entry><key>k</key><value>&amp;</value></entry></Marks><Flat>x</Flat><Flat>y</Flat><Size><Height>2</Height><Width>1</Width></Size></CrateOrder>`,
      answer: '<GoResponse><Flat>a</Flat><Pairs><key>k</key><value>1</value></Pairs><Flat>b</Flat></GoResponse>',
      output: { Flat: ['a', 'b'], Pairs: { k: 1 } },
    },
    'a structure as payload': {
      operation: put('/crate', { Crate: payload(as('CrateForm', { Name: string })) }, { Crate: payload({ Name: string }) }),
      input: { Crate: { Name: 'x' } },
      sent: 'PUT /crate HTTP/1.1\ncontent-type: application/xml\n\n<CrateForm><Name>x</Name></CrateForm>',
      answer: '<Crate><Name>y</Name></Crate>',
      output: { Crate: { Name: 'y' } },
    },
    'any JSON, and items of another name': {
      operation: post('/crates', {}, { Any: anyJson(), Note: anyJson(), Sizes: [integer] }),
      sent: 'POST /crates HTTP/1.1\n\n',
      answer: '<GoResponse><Any><Sizes>1</Sizes></Any><Note>x</Note><Sizes><Size>1</Size><Size>2</Size></Sizes></GoResponse>',
      output: { Any: { Sizes: '1' }, Note: 'x', Sizes: [1, 2] },
    },
    'an answer where none is known': {
      operation: post('/crates'),
      sent: 'POST /crates HTTP/1.1\n\n',
      answer: '<GoResponse><Name>x</Name></GoResponse>',
      output: { Name: 'x' },
    },
  },
};

/**
 * Flattens protocol and kind into one row per exchange. `Object.entries` widens keys to `string`,
 * so the protocol is cast back to index `heads`; `as const` makes each row a tuple, which lets the
 * test take its parts by position and type.
 */
const table = Object.entries(exchanges).flatMap(([protocol, kinds]) =>
  Object.entries(kinds).map(([kind, exchange]) => [protocol as keyof typeof heads, kind, exchange] as const),
);

// The defaults stand in for what an exchange leaves out. The comparison of the request is exact,
// down to the order of headers, members and query parameters, so a change in the order of writing
// fails here even if a server would not mind.
test.each(table)('%s: %s', async (protocol, _, { operation: Go, beside, metadata, input = {}, sent, answer = '', output = {} }) => {
  // Later spreads win: the protocol's own entry comes over the common fields, and the exchange's
  // `metadata` over both. The version given here is the one that forms carry as
  // "Version=2020-01-02".
  const head = { apiVersion: '2020-01-02', endpointPrefix: 'crate', ...heads[protocol], ...metadata };
  // A text that starts with "HTTP/" brings its own status line and headers. Any other text is
  // taken as the body of a plain 200, framed events included, and bytes are handed to the peer
  // untouched.
  const peer = await startRawPeer(typeof answer === 'string' && !answer.startsWith('HTTP/') ? `HTTP/1.1 200 OK\n\n${answer}` : answer);
  // Spreading `undefined` adds nothing, so without `beside` the document knows `Go` alone. The
  // client is lenient and has no logger, since `clientOf` sets neither `isStrict` nor `logger`.
  const got = await call(
    clientOf(service(head, { Go, ...(beside && { Beside: beside }) }), peer.url),
    'Go',
    input as Record<string, unknown>,
  );
  // Members are read side by side, and streams are drained before the peer is closed. `toEqual`
  // treats a member that is `undefined` like one that is absent, but not one that is `null`: the
  // answer's "Any":null must therefore not arrive as null.
  expect(Object.fromEntries(await Promise.all(Object.entries(got).map(read)))).toEqual(output);
  peer.close();
  // Comparing with a list of one also proves that the call was sent exactly once, without a second
  // attempt.
  expect(peer.requests.map(withoutUsualHeaders)).toEqual([sent]);
});

// `Go` declares no output members, so the only hint at their types comes from `Beside`, which uses
// the same names. Such a hint may be wrong, so a text is turned into another type only where
// nothing of it gets lost.
test.each(['rest-json', 'rest-xml'] as const)('%s: a text under a name that has another form elsewhere loses nothing', async (protocol) => {
  // Each list mixes texts that fit the type declared elsewhere with near misses: leading zeros, a
  // trailing zero, an exponent, a space in front, a bare year. The values are texts in JSON as
  // well, so both protocols start from the same material.
  const answer = {
    Counts: ['42', '0042', '12345678901234567890'],
    Rates: ['1.5', '1.10', '1e3'],
    Switches: ['true', ' true'],
    Times: ['2026-05-12T14:32:07Z', '2024'],
    Notes: ['{"a":1}', '1.10', '"x"', 'null'],
    Parts: ['test'],
  };
  // The types that the same names have in the other operation. "test" is valid base64 too, so
  // being decodable is not reason enough to turn `Parts` into bytes.
  const elsewhere = { Counts: [integer], Rates: [double], Switches: [boolean], Times: [timestamp], Notes: [jsonText], Parts: [blob] };
  // Items are put in without escaping, so none of the texts above may contain "<" or "&".
  const xmlOf = ([name, items]: [string, string[]]) => `<${name}>${items.map((item) => `<member>${item}</member>`).join('')}</${name}>`;
  // In rest-xml the members stand directly below the root, without the `GoResult` that the query
  // protocol puts between them.
  const body = protocol === 'rest-json' ? JSON.stringify(answer) : `<GoResponse>${Object.entries(answer).map(xmlOf).join('')}</GoResponse>`;
  const peer = await startRawPeer(`HTTP/1.1 200 OK\n\n${body}`);
  const head = { apiVersion: '2020-01-02', endpointPrefix: 'crate', ...heads[protocol] };
  const client = clientOf(service(head, { Go: post('/crates', {}, {}), Beside: post('/boxes', elsewhere) }), peer.url);
  // Starts from the answer itself, so `Parts` is expected unchanged, and then names the lists in
  // which something is converted. "42" becomes 42, but "0042" stays, as 42 would drop its zeros;
  // "1.10" and "1e3" stay because 1.1 and 1000 are written differently. The long count lies beyond
  // 2^53 and comes as a bigint.
  expect(await call(client, 'Go', {})).toEqual({
    ...answer,
    Counts: [42, '0042', 12345678901234567890n],
    Rates: [1.5, '1.10', '1e3'],
    Switches: [true, ' true'],
    Times: [second, '2024'],
    Notes: [{ a: 1 }, '1.10', '"x"', 'null'],
  });
  peer.close();
});

// Rows hold the module, the operation, the input, the body to be sent, the body of the answer, the
// expected output and, where a value does not fit its declared type, a piece of the warning. These
// run against the catalogue's own models, so regenerating the catalogue can change their result.
// In the first row a text arrives where a structure is declared: it is passed on and warned of,
// while "true" for a boolean is converted without a word.
test.each<[ServiceModule, string, object, string, string, object, string?]>([
  [
    axterin,
    'CreateUpdatedImage',
    { existingImageName: 'a', newImageName: 'b' },
    '{"existingImageName":"a","newImageName":"b"}',
    '{"image":"b-1","canUpdateImage":"true"}',
    { image: 'b-1', canUpdateImage: true },
    'image is not of type structure.',
  ],
  [
    quarrowdb,
    'DescribeDBClusters',
    {},
    'Action=DescribeDBClusters&Version=2014-10-31',
    `<DescribeDBClustersResponse><DescribeDBClustersResult><DBClusters><DBCluster><StorageEncrypted>false</StorageEncrypted></DBCluster></DBClusters>
      </DescribeDBClustersResult></DescribeDBClustersResponse>`,
    { DBClusters: [expect.objectContaining({ StorageEncrypted: false })] },
  ],
  [oq, 'UpdateBroker', { BrokerId: '1', HostInstanceType: 'm' }, '{"hostInstanceType":"m"}', '{}', {}],
  [
    olvarncarry,
    'UpdateFlowOutput',
    { FlowTyx: 'f', OutputTyx: 'o', VpcInterfaceAttachment: { VpcInterfaceName: 'a' } },
    '{"vpcInterfaceAttachment":{"vpcInterfaceName":"a"}}',
    '{"output":{"vpcInterfaceAttachment":{"vpcInterfaceName":"a"}}}',
    { Output: expect.objectContaining({ VpcInterfaceAttachment: { VpcInterfaceName: 'a' } }) },
  ],
  [olvarncarry, 'ListFlows', {}, '', '{"flows":[{"name":"a","status":"ACTIVE"}]}', { Flows: [{ Name: 'a', Status: 'ACTIVE' }] }],
])('%# what the document does not know does no harm: %s', async (module, operation, input, sent, answer, output, warning) => {
  const peer = await startRawPeer(`HTTP/1.1 200 OK\n\n${answer}`);
  const warn = vi.fn();
  // Not strict, so a misfit reaches `warn` instead of making the call fail.
  const client = { ...clientOf(module.model, peer.url), logger: { warn } };
  expect(await call(client, operation, input as Record<string, unknown>)).toEqual(output);
  peer.close();
  // Looks only at what follows the first blank line, so neither the path nor the headers are
  // compared: `BrokerId` is simply expected to be absent from the body. A request without a body
  // ends in the blank line and gives ''. A body with a blank line of its own would be cut there.
  expect(peer.requests[0]?.split('\n\n')[1]).toBe(sent);
  // Compares the whole list of calls: exactly one warning with a single argument if the row names
  // one, otherwise none at all.
  expect(warn.mock.calls).toEqual(warning ? [[expect.stringContaining(warning)]] : []);
});

/** Reads a stream of bytes as a text, one of events as a list. */
async function read([name, value]: [string, unknown]) {
  // `in` throws on a primitive, so the value is wrapped first; `Object(null)` and
  // `Object(undefined)` give an empty object. What cannot be iterated asynchronously is returned
  // as it came.
  if (!(Symbol.asyncIterator in Object(value))) return [name, value];
  const found: unknown[] = [];
  for await (const piece of value as AsyncIterable<unknown>) found.push(piece);
  // The first piece decides: bytes are joined before they are decoded, so that a character split
  // between two pieces survives. A stream that yields nothing gives an empty list, not an empty
  // text.
  return [name, found[0] instanceof Uint8Array ? Buffer.concat(found as Uint8Array[]).toString() : found];
}

/**
 * Uses the real HTTP handler, so requests do go over the wire; tests spread the result and
 * override `send`, `logger` or `isStrict` after it. It is a constant declared below its first
 * users, which works because they call it only when the tests run, after the module has been
 * evaluated. The tables are built earlier, so whatever they use directly must stand above them.
 */
const clientOf = (definition: Service, endpoint: URL): Client => ({
  documents: documentsOf({ model: definition }),
  endpoint,
  send: createHttpHandler(),
});

/**
 * Matches a random UUID of version 4: the third group starts with 4 and the fourth with 8, 9, a or
 * b. It has no `g` flag, so just the first match is replaced.
 */
const uuid = /[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}/;
/**
 * Removes whole header lines that vary by run or go with every request. They go before the UUID is
 * replaced, so that an id in one of them cannot use up the single replacement meant for the token
 * in the body. `Transfer-Encoding` stays, which lets the cases tell a chunked body from one of
 * known length. With the `m` flag a line of the body that began with one of these names would
 * vanish too.
 */
const withoutUsualHeaders = (request: string) =>
  request.replace(/^(host|connection|content-length|x-brenn-(invocation-id|attempt)): .*\n/gim, '').replace(uuid, '<uuid>');

// HTTP/2 takes both conditions: the service's setting "eventstream" and an output that is a stream
// of events. The second row lacks the events, the third the setting.
test.each([
  [{ h2: 'eventstream' }, { Events: payload(events) }, true],
  [{ h2: 'eventstream' }, { Log: payload(stream) }, false],
  [undefined, { Events: payload(events) }, false],
])('with the settings %j, %o comes over HTTP/2: %s', async (protocolSettings, output, needsHttp2) => {
  const head = { protocol: 'rest-json', apiVersion: '2020-01-02', endpointPrefix: 'crate', protocolSettings } as const;
  // Takes the place of the network, so the address given to the client below is never contacted
  // and needs no peer.
  const send = vi.fn(async () => ({ status: 200, headers: {}, body: bodyOf('') }));
  // `send` has to follow the spread, or the real handler from `clientOf` would win. The result is
  // ignored, as only the request matters here.
  await call({ ...clientOf(service(head, { Go: get('/events', {}, output) }), new URL('https://crate.example')), send }, 'Go', {});
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ needsHttp2 }), {});
});

/**
 * Small outputs for the table below: one for JSON with types that can each be violated, one for
 * XML.
 */
const json = { protocol: 'json', output: { Name: string, At: timestamp, Bytes: blob, Kind: union({ A: string, B: string }) } } as const;
const xml = { protocol: 'query', output: { Count: integer, Names: [string] } } as const;
/**
 * Wraps members in the two elements that the query protocol awaits around a result. Cases about a
 * wrong root or a missing result write their XML out in full instead.
 */
const asXml = (content: string) => `<GoResponse><GoResult>${content}</GoResult></GoResponse>`;
/**
 * The 424 belongs to the error event's declaration. Its case is answered with status 200, so the
 * status in the error must come from the event, not from the HTTP answer.
 */
const events424 = { protocol: 'json', output: { Events: events } } as const;
/**
 * Matched in part, so a case that expects just this leaves the message open.
 */
const isAnswerError = { name: 'AnswerError' };

// Rows hold a title, the protocol and output, the answer and a partial match of the error. "QUJDR"
// has five characters: four make a full base64 group, and the one left over carries 6 bits, too
// few for a byte. In the error under status 200, "a.b#Gone" is cut after "#", which gives the name
// `Gone`. The rows for a proxy also check the constructor, since the name alone would not tell an
// `OutageError` from a service's refusal.
test.each<[string, { protocol: keyof typeof heads; output: Member }, string, object]>([
  ['cut JSON', json, '{"Name":"x', isAnswerError],
  ['JSON of a thousand levels', json, `{"Unknown":${'['.repeat(1000)}${']'.repeat(1000)}}`, isAnswerError],
  ['XML of a thousand levels', xml, asXml('<A>'.repeat(1000) + '</A>'.repeat(1000)), isAnswerError],
  ['JSON that is no object', json, '["x"]', isAnswerError],
  ['a number for a text', json, '{"Name":4711}', { ...isAnswerError, message: 'Answer: Name is not of type string.' }],
  ['a time that is none', json, '{"At":"crate 7"}', isAnswerError],
  ['nothing where something is required', { protocol: 'json', output: { Name: required } }, '', isAnswerError],
  ['nothing where XML is awaited', xml, '', isAnswerError],
  ['bytes that are no base64', json, '{"Bytes":"%%%%"}', isAnswerError],
  ['bytes that are cut', json, '{"Bytes":"QUJDR"}', isAnswerError],
  ['two members of a union', json, '{"Kind":{"A":"1","B":"2"}}', isAnswerError],
  ['an error under a status of success', json, '{"code":"a.b#Gone","message":"It left."}', { name: 'Gone', message: 'It left.' }],
  ['cut XML', xml, '<GoResponse><GoResult><Count>1</Count>', isAnswerError],
  ['another root', xml, '<StopResponse><GoResult/></StopResponse>', isAnswerError],
  ['no root', xml, '<?xml version="1.0"?>', isAnswerError],
  ['a text for a list', xml, asXml('<Names>many</Names>'), isAnswerError],
  ['a member that is there twice', xml, asXml('<Count>1</Count><Count>2</Count>'), isAnswerError],
  ['no result', xml, '<GoResponse><Count>1</Count></GoResponse>', isAnswerError],
  ['a text for a number', xml, asXml('<Count>many</Count>'), { ...isAnswerError, message: 'Answer: Count is not of type integer.' }],
  [
    'another element in a list',
    xml,
    asXml('<Names><member>a</member><name>b</name></Names>'),
    { ...isAnswerError, message: expect.stringContaining('Names[1]') },
  ],
  ['an entity of its own', xml, `<!DOCTYPE x [<!ENTITY a "b">]>${asXml('<Names><member>&a;</member></Names>')}`, isAnswerError],
  ['an error in XML under a status of success', xml, '<ErrorResponse><Error><Code>Gone</Code></Error></ErrorResponse>', { name: 'Gone' }],
  [
    'a refusal',
    xml,
    'HTTP/1.1 404 Not Found\n\n<Error><Code>Gone</Code><Message>It left.</Message></Error>',
    { name: 'Gone', message: 'It left.', $metadata: { httpStatusCode: 404 } },
  ],
  [
    'a refusal in XML of a service that speaks JSON',
    json,
    'HTTP/1.1 400 No\n\n<ErrorResponse><Error><Code>Gone</Code></Error></ErrorResponse>',
    { name: 'Gone', $metadata: { httpStatusCode: 400 } },
  ],
  ['a refusal without a body', json, 'HTTP/1.1 503 Busy\n\n', { name: 'ServiceUnavailable', $metadata: { httpStatusCode: 503 } }],
  ['a refusal that names no error', json, 'HTTP/1.1 404 Not Found\n\n{}', { ...isAnswerError, $metadata: { httpStatusCode: 404 } }],
  ["a proxy's page", json, 'HTTP/1.1 502 Bad Gateway\n\n<html><br></html>', { name: 'BadGateway', constructor: OutageError }],
  ["a proxy's text", xml, 'HTTP/1.1 503 Busy\n\nTry later.', { name: 'ServiceUnavailable', constructor: OutageError }],
  [
    'an event that is an error',
    events424,
    '\0\0\0\x18\x06Failed{"message":"No."}',
    { name: 'Failed', message: 'No.', $metadata: { httpStatusCode: 424 } },
  ],
])('%s is never a result of a strict client', async (_, { protocol, output }, answer, error) => {
  const peer = await startRawPeer(answer.startsWith('HTTP/') ? answer : `HTTP/1.1 200 OK\n\n${answer}`);
  const definition = service({ apiVersion: '2020-01-02', endpointPrefix: 'crate', ...heads[protocol] }, { Go: operation({}, output) });
  const onFailure = vi.fn();
  // Covers the call and the reading of its streams in one promise. An error event shows up only
  // once the stream is read, when the call itself has already succeeded, so awaiting the call
  // alone would miss it.
  const readAll = async () =>
    Promise.all(Object.entries(await call({ ...clientOf(definition, peer.url), isStrict: true, onFailure }, 'Go', {})).map(read));
  await expect(readAll()).rejects.toMatchObject(error);
  // A failure must be reported once wherever it arises, in the call or later in a stream, and not
  // again by each layer it passes through.
  expect(onFailure).toHaveBeenCalledOnce();
  peer.close();
});

/**
 * One member for each way to misfit: a number, a time in a header, a list, a union, and a nested
 * structure whose text "3" does fit once it is converted.
 */
const mixed = {
  Count: integer,
  At: header('X-At', timestamp),
  Names: [string],
  Kind: union({ A: string, B: integer }),
  Inner: { Size: integer },
};

// Four values do not fit: `Count`, `At`, `Names` and the union with two members. A strict client
// would reject such an answer.
test.each<[keyof typeof heads, string]>([
  ['rest-json', '{"Count":"many","Names":"a","Kind":{"A":"1","B":"2"},"Inner":{"Size":"3"}}'],
  ['rest-xml', '<GoResponse><Count>many</Count><Names>a</Names><Kind><A>1</A><B>2</B></Kind><Inner><Size>3</Size></Inner></GoResponse>'],
])('values of another form are passed on as they came, and told once: %s', async (protocol, body) => {
  const peer = await startRawPeer(`HTTP/1.1 200 OK\nX-At: now\n\n${body}`);
  const warn = vi.fn();
  const definition = service({ apiVersion: '2020-01-02', endpointPrefix: 'crate', ...heads[protocol] }, { Go: post('/crates', {}, mixed) });
  const got = await call({ ...clientOf(definition, peer.url), logger: { warn } }, 'Go', {});
  // Leniency is decided value by value: "many", "now" and "a" stay texts, while `B` and `Size`
  // beside them still become the numbers 2 and 3.
  expect(got).toEqual({ Count: 'many', At: 'now', Names: 'a', Kind: { A: '1', B: 2 }, Inner: { Size: 3 } });
  // One warning for the whole answer, although four values misfit and one of them stands in a
  // header, apart from the body.
  expect(warn).toHaveBeenCalledOnce();
  peer.close();
});

// Guards against reading each level twice. If every list that misfits were tried once strictly and
// once leniently, with its content read anew each time, 30 levels would take 2^30, over a thousand
// million, reads, and the test would run out of time.
test('lists within lists that do not fit are read in no time', async () => {
  // Each level holds a `member` and, beside it, an `other`, so no level is a proper list and the
  // misfit repeats all the way down.
  const lists = '<Boxes><member>'.repeat(30) + '</member><other/></Boxes>'.repeat(30);
  const peer = await startRawPeer(`HTTP/1.1 200 OK\n\n<GoResponse><GoResult>${lists}</GoResult></GoResponse>`);
  const definition = service({ apiVersion: '2020-01-02', endpointPrefix: 'crate', ...heads.query }, { Go: operation({}, { Boxes: [{}] }) });
  const got = await call({ ...clientOf(definition, peer.url), logger: { warn: () => {} } }, 'Go', {});
  // Only the outermost level is checked: as it is no list, it comes as an object of its elements,
  // with the empty `other` as ''. The real demand is that the call returns at all within the
  // runner's limit.
  expect(got).toMatchObject({ Boxes: { other: '' } });
  peer.close();
});
