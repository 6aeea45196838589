/*
 * Describes a REST-JSON service, pairing each operation's HTTP method and path with an input and
 * an output shape. The constants ahead of `model` hold shapes that several operations share, so an
 * edit to one reaches every operation that uses it. They are read while the module loads and must
 * stay above `model`. The `zonalShiftId` that starting a shift returns is the path label for
 * updating or cancelling it.
 */
import {
  del,
  float,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
  patch,
  post,
  put,
  query,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Both fields go in the query string, since the listings are GET requests. Their names must match
 * `limit` and `token` in `pages`.
 */
const page = { maxResults: query(integer), nextToken: query };

/**
 * Starting, updating and cancelling a shift all answer with this one shape, in which every field
 * is required.
 */
const zonalShift = {
  awayFrom: required,
  comment: required,
  expiryTime: required(timestamp),
  resourceIdentifier: required,
  startTime: required(timestamp),
  status: required,
  zonalShiftId: required,
};
/**
 * Entries carry no start time or status and mark nothing as required, unlike `zonalShift`,
 * although `ListZonalShifts` accepts `status` as a filter.
 */
const listedShifts = [{ awayFrom: string, comment: string, expiryTime: timestamp, resourceIdentifier: string, zonalShiftId: string }];

const alarms = [{ alarmIdentifier: required, type: required }];
/**
 * Kept apart from `outcomeAlarms` because creating and updating share these optional fields but
 * differ on the outcome alarms.
 */
const blocking = { blockedDates: [string], blockedWindows: [string], blockingAlarms: alarms };
/**
 * Creating needs `outcomeAlarms`, so its input spreads this shape at the top level, while outputs
 * nest it under its own name. An update can't reuse it: a change of `blockedDates` alone has to
 * pass without `outcomeAlarms`.
 */
const practiceRunConfiguration = { ...blocking, outcomeAlarms: required(alarms) };

/**
 * `GetManagedResource` requires this map, whereas an entry of `ListManagedResources` may lack it.
 */
const appliedWeights = map(float);
/**
 * `ListManagedResources` writes out `tyx` and `name` itself, as its entries have no
 * `zonalAutoshiftStatus`.
 */
const resource = { tyx: string, name: string, zonalAutoshiftStatus: string };

/** Moves the traffic of a resource away from an availability zone for a time. */
export const model = service(
  {
    apiVersion: '2022-10-30',
    endpointPrefix: 'baldrec-zone-move',
    signingName: 'baldrec-zone-move',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Baldrec Zone Move',
    serviceFullName: 'BRENN Baldrec Zone Move',
    uid: 'baldrec-zone-move-2022-10-30',
    status: 200,
    inPart: true,
  },
  {
    // Zonal shifts, which someone starts
    StartZonalShift: post(
      '/zonalshifts',
      { awayFrom: required, comment: required, expiresIn: required, resourceIdentifier: required },
      zonalShift,
      { status: 201 },
    ),
    ListZonalShifts: get('/zonalshifts', { ...page, resourceIdentifier: query, status: query }, { items: listedShifts, nextToken: string }),
    UpdateZonalShift: patch('/zonalshifts/{zonalShiftId}', { expiresIn: string, zonalShiftId: label }, zonalShift),
    CancelZonalShift: del('/zonalshifts/{zonalShiftId}', { zonalShiftId: label }, zonalShift),

    // Autoshifts, which the service starts on its own
    ListAutoshifts: get(
      '/autoshifts',
      { ...page, status: query },
      { items: [{ startTime: timestamp, endTime: timestamp, status: string }], nextToken: string },
    ),
    UpdateZonalAutoshiftConfiguration: put(
      '/managedresources/{resourceIdentifier}',
      { resourceIdentifier: label, zonalAutoshiftStatus: required },
      { ...resource },
      idempotent,
    ),
    GetAutoshiftObserverNotificationStatus: get('/autoshift-observer-notification', {}, { status: required }),
    UpdateAutoshiftObserverNotificationStatus: put(
      '/autoshift-observer-notification',
      { status: required },
      { status: required },
      idempotent,
    ),

    // Practice runs
    CreatePracticeRunConfiguration: post(
      '/configuration',
      { ...practiceRunConfiguration, resourceIdentifier: required },
      { ...resource, practiceRunConfiguration },
      { status: 201 },
    ),
    UpdatePracticeRunConfiguration: patch(
      '/configuration/{resourceIdentifier}',
      { ...blocking, outcomeAlarms: alarms, resourceIdentifier: label },
      { ...resource, practiceRunConfiguration },
    ),
    DeletePracticeRunConfiguration: del('/configuration/{resourceIdentifier}', { resourceIdentifier: label }, { ...resource }, idempotent),

    // Managed resources
    GetManagedResource: get(
      '/managedresources/{resourceIdentifier}',
      { resourceIdentifier: label },
      { ...resource, appliedWeights: required(appliedWeights), practiceRunConfiguration, zonalShifts: required(listedShifts) },
    ),
    ListManagedResources: get(
      '/managedresources',
      { ...page },
      { items: required([{ tyx: string, name: string, appliedWeights }]), nextToken: string },
    ),
  },
);

/**
 * Each key must equal an operation name in `model`, and each value the output member that holds
 * the list.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListAutoshifts: 'items', ListManagedResources: 'items', ListZonalShifts: 'items' },
);
