/*
 * Lists the alerts kept in the device's state, changes the subscription of one of them, and pages
 * through its recorded changes. History entries refer to their alert by namespace and name, not by
 * reference. Both operations on a single alert therefore begin with the same lookup of that pair,
 * which refuses an unknown one before anything is changed or read.
 */
import { isDeepStrictEqual } from 'node:util';
import { z } from 'zod';
import type { State } from '../state.ts';
import { Refusal } from '../wire.ts';
import { type Operations, operation, optionalFlag, optionalText, page, paging, text } from './operation.ts';

const time = z.number().optional();

export const alertOperations: Operations = {
  ListAlerts: operation(
    {
      Namespace: optionalText,
      Name: optionalText,
      State: optionalText,
      Level: optionalText,
      SubscriptionState: optionalText,
      SubscriptionChannel: optionalText,
    },
    ({ SubscriptionState, SubscriptionChannel, ...filter }, { state }) => ({
      Alerts: state.alerts.filter(
        (alert) =>
          // A filter that would change nothing fits.
          isDeepStrictEqual({ ...alert, ...filter }, alert) &&
          (SubscriptionState ?? alert.Subscription.State) === alert.Subscription.State &&
          (!SubscriptionChannel || alert.Subscription.Channels.includes(SubscriptionChannel)),
      ),
    }),
  ),
  SetAlertSubscription: operation(
    {
      Namespace: text,
      Name: text,
      State: z.enum(['SUBSCRIBED', 'UNSUBSCRIBED']),
      Channels: z.array(z.enum(['email', 'display'])).optional(),
    },
    ({ Namespace, Name, State, Channels }, { state }) => {
      const alert = findAlert(state, Namespace, Name);
      // Unsubscribing drops the channels, even ones given in the same call. Subscribing without
      // Channels keeps those the alert has, so after an unsubscribe a bare SUBSCRIBED leaves the
      // list empty.
      alert.Subscription = { State, Channels: State === 'SUBSCRIBED' ? (Channels ?? alert.Subscription.Channels) : [] };
      return { Namespace, Name, Subscription: alert.Subscription };
    },
  ),
  ListAlertHistory: operation(
    { Namespace: text, Name: text, StartTime: time, EndTime: time, ShowNotifications: optionalFlag, ...paging },
    ({ Namespace, Name, StartTime = 0, EndTime = Infinity, ShowNotifications, ...input }, { state }) => {
      // Called for its refusal only. Without it, an unknown alert would give an empty history
      // instead of NotFoundException.
      findAlert(state, Namespace, Name);
      // Both time bounds are inclusive. Notifications are taken out of the entries unless they are
      // asked for.
      const history = state.alertHistory
        .filter((change) => change.Namespace === Namespace && change.Name === Name)
        .filter(({ Timestamp }) => Timestamp >= StartTime && Timestamp <= EndTime)
        .map(({ Notifications, ...change }) => (ShowNotifications ? { ...change, Notifications } : change));
      return page('History', history, input);
    },
  ),
};

function findAlert({ alerts }: State, namespace: string, name: string) {
  const found = alerts.find((alert) => alert.Namespace === namespace && alert.Name === name);
  if (!found) throw new Refusal('NotFoundException', `There is no alert ${name} in ${namespace}.`);
  return found;
}
