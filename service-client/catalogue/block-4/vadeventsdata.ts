/*
 * Describes, as data, a REST-style JSON service that feeds messages to detectors and alarms and
 * reads their state back. The constants are shape fragments that the operations spread or nest
 * into their requests and responses, so an edit to one fragment reaches several operations. Batch
 * writes go by POST and return a list of per-entry errors, while the describe and list reads go by
 * GET and take their input from the path and the query string. The fragments are read while the
 * service() arguments are evaluated, so they must stand above the model.
 */
import { blob, get, integer, label, long, post, query, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Both values travel in the query string, because the two listings that spread this are GET
 * requests. The responses declare nextToken themselves as a plain string, so this fragment fits
 * requests and not outputs.
 */
const page = { maxResults: query(integer), nextToken: query };
const times = { creationTime: timestamp, lastUpdateTime: timestamp };

// Detectors
const detectorModelName = { detectorModelName: label };
/**
 * Leaves out state on purpose of reuse: DescribeDetector adds a full state with timers and
 * variables, while ListDetectors adds one holding just stateName. A field added here shows up in
 * both responses.
 */
const detector = { detectorModelName: string, detectorModelVersion: string, keyValue: string, ...times };
/**
 * Wraps the list under its own key so that it can be spread into a state object. The update
 * request and the DescribeDetector response share it, but timers stay written out in each, since a
 * request gives seconds and a response gives a timestamp.
 */
const variables = { variables: required([{ name: required, value: required }]) };
/**
 * The messageId ties an error to the request entry that carried the same id. If a batch holds ids
 * a and b and the error list names b, the entry to look at is b. The three batch operations wrap
 * this shape under differently named lists, so only the entry is shared, not the list.
 */
const messageError = { errorCode: string, errorMessage: string, messageId: string };

// Alarms
const alarmModelName = { alarmModelName: label };
/**
 * DescribeAlarm adds a nested alarmState and a severity to this, whereas ListAlarms adds a flat
 * stateName. Code that reads both must look for the state name in two different places.
 */
const alarm = { alarmModelName: string, alarmModelVersion: string, keyValue: string, ...times };
/**
 * One entry of an alarm batch. Here requestId plays the part that messageId plays for detectors,
 * and keyValue may be left out.
 */
const alarmAction = { alarmModelName: required, keyValue: string, note: string, requestId: required };
/**
 * Acknowledge, disable, enable and reset take this same list under different member names. Snooze
 * builds its own list from alarmAction, because its entries also need snoozeDuration.
 */
const alarmActions = required([alarmAction]);
/**
 * The five alarm batches insert this by shorthand, so the constant's name is also the response
 * member's name. Renaming it would change the declared response.
 */
const errorEntries = [{ errorCode: string, errorMessage: string, requestId: string }];

/**
 * Used by the alarm batches, while the message and detector batches use 200. Either status can
 * come with error entries in the body, so a caller has to read the list as well as the status.
 */
const accepted = { status: 202 };
const done = { status: 200 };

/** Sends messages to the detectors and alarms that watch devices, and acts on these. */
export const model = service(
  {
    apiVersion: '2018-10-23',
    endpointPrefix: 'data.vadevents',
    signingName: 'vadeventsdata',
    protocol: 'rest-json',
    serviceId: 'VaD Events Data',
    serviceFullName: 'BRENN VaD Events Data',
    uid: 'vadevents-data-2018-10-23',
  },
  {
    // Messages
    BatchPutMessage: post(
      '/inputs/messages',
      {
        messages: required([{ inputName: required, messageId: required, payload: required(blob), timestamp: { timeInMillis: long } }]),
      },
      { BatchPutMessageErrorEntries: [{ ...messageError }] },
      done,
    ),

    // Detectors
    BatchUpdateDetector: post(
      '/detectors',
      {
        detectors: required([
          {
            detectorModelName: required,
            keyValue: string,
            messageId: required,
            state: required({
              stateName: required,
              timers: required([{ name: required, seconds: required(integer) }]),
              ...variables,
            }),
          },
        ]),
      },
      { batchUpdateDetectorErrorEntries: [{ ...messageError }] },
      done,
    ),
    BatchDeleteDetector: post(
      '/detectors/delete',
      { detectors: required([{ detectorModelName: required, keyValue: string, messageId: required }]) },
      { batchDeleteDetectorErrorEntries: [{ ...messageError }] },
      done,
    ),
    DescribeDetector: get(
      '/detectors/{detectorModelName}/keyValues/',
      { ...detectorModelName, keyValue: query },
      {
        detector: {
          ...detector,
          state: {
            stateName: required,
            timers: required([{ name: required, timestamp: required(timestamp) }]),
            ...variables,
          },
        },
      },
    ),
    ListDetectors: get(
      '/detectors/{detectorModelName}',
      { ...detectorModelName, stateName: query, ...page },
      { detectorSummaries: [{ ...detector, state: { stateName: string } }], nextToken: string },
    ),

    // Alarms
    BatchAcknowledgeAlarm: post('/alarms/acknowledge', { acknowledgeActionRequests: alarmActions }, { errorEntries }, accepted),
    BatchDisableAlarm: post('/alarms/disable', { disableActionRequests: alarmActions }, { errorEntries }, accepted),
    BatchEnableAlarm: post('/alarms/enable', { enableActionRequests: alarmActions }, { errorEntries }, accepted),
    BatchResetAlarm: post('/alarms/reset', { resetActionRequests: alarmActions }, { errorEntries }, accepted),
    BatchSnoozeAlarm: post(
      '/alarms/snooze',
      { snoozeActionRequests: required([{ ...alarmAction, snoozeDuration: required(integer) }]) },
      { errorEntries },
      accepted,
    ),
    DescribeAlarm: get(
      '/alarms/{alarmModelName}/keyValues/',
      { ...alarmModelName, keyValue: query },
      {
        alarm: {
          ...alarm,
          alarmState: {
            customerAction: {
              acknowledgeActionConfiguration: { note: string },
              actionName: string,
              disableActionConfiguration: { note: string },
              enableActionConfiguration: { note: string },
              resetActionConfiguration: { note: string },
              snoozeActionConfiguration: { note: string, snoozeDuration: integer },
            },
            ruleEvaluation: { simpleRuleEvaluation: { inputPropertyValue: string, operator: string, thresholdValue: string } },
            stateName: string,
            systemEvent: { eventType: string, stateChangeConfiguration: { triggerType: string } },
          },
          severity: integer,
        },
      },
    ),
    ListAlarms: get(
      '/alarms/{alarmModelName}',
      { ...alarmModelName, ...page },
      { alarmSummaries: [{ ...alarm, stateName: string }], nextToken: string },
    ),
  },
);
