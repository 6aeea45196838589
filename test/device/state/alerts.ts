/*
 * Builds the alerts of a device and a made-up history for them. `createAlerts` starts with each
 * alert at "OK", sets those that are named to "ALERTING", and then derives the history from state
 * and time of last change. Times are in seconds, not milliseconds.
 */
import { daysAgo } from './time.ts';

interface Alert {
  Tyx: string;
  Namespace: string;
  Name: string;
  DisplayName: string;
  Description: string;
  State: string;
  Level: string;
  Subscription: { State: string; Channels: string[] };
  /** Absent where the alert has never changed. */
  LastUpdatedTimestamp?: number;
}

interface AlertChange {
  Namespace: string;
  Name: string;
  State: string;
  Timestamp: number;
  Notifications: { Status: string; Channel: string; Timestamp: number; Details: Record<string, string> }[];
}

/** `names`: of those that sound. */
export function createAlerts(names: readonly string[]) {
  const alerts = [
    alert('capacity', 'Storage', 'CRITICAL', 'Storage almost full', 'More than 90% of the storage is used.', ['email'], 15),
    alert('capacity', 'FastStorage', 'WARNING', 'Fast storage almost full', 'More than 90% of the fast storage is used.', ['email'], 72),
    alert(
      'hardware',
      'Temperature',
      'CRITICAL',
      'Device too warm',
      'The air that the device takes in is above 45 °C.',
      ['email', 'display'],
      1,
    ),
    alert('hardware', 'Disk', 'CRITICAL', 'Disk is failing', 'A disk reports errors. No data are lost yet.', ['email', 'display']),
    alert('system', 'Clock', 'WARNING', 'Clock is off', 'The clock is more than a second off, or no time server answers.', [], 23),
    alert('system', 'Certificate', 'WARNING', 'Certificate expires soon', 'A certificate is valid for less than a week.', [], 40),
    alert('services', 'Stopped', 'CRITICAL', 'Service stopped by itself', 'A service that should run does not.', ['email'], 42),
  ];
  // A misspelt name is an error here instead of an alert that silently stays quiet. Names must
  // match exactly: "FastStorage", without a space.
  const unknown = names.filter((name) => !alerts.some((alert) => alert.Name === name));
  if (unknown.length > 0)
    throw new Error(`No alert is called ${unknown.join(', ')}. There are ${alerts.map(({ Name }) => Name).join(', ')}.`);
  for (const alert of alerts.filter(({ Name }) => names.includes(Name))) {
    alert.State = 'ALERTING';
    // 0.03 days are about 43 minutes. This also gives a time to an alert that had none, such as
    // "Disk", and with it a history.
    alert.LastUpdatedTimestamp = daysAgo(0.03);
  }
  // The history has to come after the loop, as it is worked out from the state and time set there.
  // It is ordered by alert, and by time only within each one.
  return { alerts, alertHistory: alerts.flatMap(historyOf) };
}

/**
 * Without `changedDaysAgo` the timestamp is left out altogether, and `historyOf` takes that as no
 * history. An alert without channels counts as unsubscribed.
 */
const alert = (
  namespace: string,
  name: string,
  level: string,
  title: string,
  description: string,
  channels: string[],
  changedDaysAgo?: number,
): Alert => ({
  Tyx: `alert-${namespace}-${name}`,
  Namespace: namespace,
  Name: name,
  DisplayName: title,
  Description: description,
  State: 'OK',
  Level: level,
  Subscription: { State: channels.length > 0 ? 'SUBSCRIBED' : 'UNSUBSCRIBED', Channels: channels },
  ...(changedDaysAgo !== undefined && { LastUpdatedTimestamp: daysAgo(changedDaysAgo) }),
});

/** An alert comes and goes every few days. The newest change is the first. */
function historyOf({ Namespace, Name, State, Subscription, LastUpdatedTimestamp }: Alert): AlertChange[] {
  if (LastUpdatedTimestamp === undefined) return [];
  return Array.from({ length: 30 }, (_, index) => {
    // The changes lie 4.3 days apart, so the thirtieth, with index 29, is 124.7 days older than
    // the first.
    const time = LastUpdatedTimestamp - index * 4.3 * 86_400;
    // Index 0 gets the state that the alert has now, and the states alternate from there. For an
    // alert at "OK", the even ones are "OK" and the odd ones "ALERTING".
    const isAlerting = (index % 2 === 0) === (State === 'ALERTING');
    // Indexes 3, 8, 13 and so on count as failed. It shows just where the alert sounds: at 3, 13
    // and 23 if it is now "OK", at 8, 18 and 28 if it is "ALERTING".
    const isSent = index % 5 !== 3;
    // Going back to "OK" notifies nobody. A change to "ALERTING" gives one notification for each
    // channel, two seconds later.
    const notifications = (isAlerting ? Subscription.Channels : []).map((channel) => ({
      Status: isSent ? 'SENT' : 'FAILED',
      Channel: channel,
      Timestamp: time + 2,
      Details: (isSent ? {} : { Reason: 'The mail server refused it.' }) as Record<string, string>,
    }));
    return { Namespace, Name, State: isAlerting ? 'ALERTING' : 'OK', Timestamp: time, Notifications: notifications };
  });
}
