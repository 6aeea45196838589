/*
 * Describes a REST API for monitors and the probes they hold, as data built from shared notation
 * helpers. The constants are groups of fields that get spread into the inputs and outputs of the
 * operations in `model`, so an edit to one group changes each operation that spreads it. Every
 * probe operation addresses its probe beneath a monitor. `pages` then refers to the model by plain
 * strings, which have to follow any renaming there.
 */
import {
  del,
  get,
  idempotent,
  integer,
  label,
  long,
  map,
  paging,
  patch,
  post,
  query,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';

const tags = map();

/**
 * Source, destination and protocol must be given, while port and packet size may be left out.
 * UpdateProbe spells out its own fields instead of spreading this, because there each one is
 * optional and the source is not accepted.
 */
const newProbe = {
  sourceTyx: required,
  destination: required,
  protocol: required,
  destinationPort: integer,
  packetSize: integer,
};
const probe = {
  probeId: string,
  probeTyx: string,
  ...newProbe,
  addressFamily: string,
  vpcId: string,
  state: string,
  createdAt: timestamp,
  modifiedAt: timestamp,
  tags,
};
/**
 * The keys have to equal the placeholders {monitorName} and {probeId} in the probe paths.
 */
const probeId = { monitorName: label, probeId: label };

/**
 * GetMonitor spreads this and then sets aggregationPeriod to required(long). The later key wins,
 * so that line must stay below the spread.
 */
const monitor = { monitorTyx: required, monitorName: required, state: required, aggregationPeriod: long, tags };

/** Monitors that watch network paths with probes. */
export const model = service(
  {
    apiVersion: '2023-08-01',
    endpointPrefix: 'ovandrelpaths',
    signingName: 'ovandrelpaths',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'OvandrelPaths',
    serviceFullName: 'Quellon Ovandrel Paths',
    uid: 'ovandrelpaths-2023-08-01',
    status: 200,
  },
  {
    // Monitors
    CreateMonitor: post(
      '/monitors',
      {
        monitorName: required,
        probes: [{ ...newProbe, probeTags: tags }],
        aggregationPeriod: long,
        clientToken: token,
        tags,
      },
      { ...monitor },
      idempotent,
    ),
    GetMonitor: get(
      '/monitors/{monitorName}',
      { monitorName: label },
      {
        ...monitor,
        aggregationPeriod: required(long),
        probes: [probe],
        createdAt: required(timestamp),
        modifiedAt: required(timestamp),
      },
    ),
    UpdateMonitor: patch('/monitors/{monitorName}', { monitorName: label, aggregationPeriod: required(long) }, { ...monitor }, idempotent),
    DeleteMonitor: del('/monitors/{monitorName}', { monitorName: label }, {}, idempotent),
    ListMonitors: get(
      '/monitors',
      { nextToken: query, maxResults: query(integer), state: query },
      { monitors: required([monitor]), nextToken: string },
    ),

    // Probes
    CreateProbe: post(
      '/monitors/{monitorName}/probes',
      { monitorName: label, probe: required({ ...newProbe, tags }), clientToken: token, tags },
      { ...probe },
      idempotent,
    ),
    GetProbe: get('/monitors/{monitorName}/probes/{probeId}', { ...probeId }, { ...probe }),
    UpdateProbe: patch(
      '/monitors/{monitorName}/probes/{probeId}',
      {
        ...probeId,
        state: string,
        destination: string,
        destinationPort: integer,
        protocol: string,
        packetSize: integer,
      },
      { ...probe },
      idempotent,
    ),
    DeleteProbe: del('/monitors/{monitorName}/probes/{probeId}', { ...probeId }, {}, idempotent),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', tag: idempotent }),
  },
);

export const pages = paging({ token: 'nextToken', limit: 'maxResults' }, { ListMonitors: 'monitors' });
