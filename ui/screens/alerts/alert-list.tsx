/*
 * Draws the alerts of a device as a table in which a link in each row chooses an alert. The choice
 * is not kept here: it comes in as chosen, marks the link and the row, and a click goes out
 * through onChoose.
 */
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { type DeviceAlert, isOpen, useAlertState, useAlertText } from '../../device/alerts.ts';
import { useDevice } from '../../device/device.tsx';
import { stateOfSubscription } from '../../device/words.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { List } from '../../parts/list.tsx';
import { Moment } from '../../parts/moment.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { Status, sentenceCase } from '../../parts/state-label.tsx';
import { channelsOf, useChannelNames } from './channels.ts';

interface AlertListProps {
  alerts: readonly DeviceAlert[] | undefined;
  query: { readonly isLoading: boolean; readonly error: unknown };
  /** The one whose details are shown. */
  chosen: DeviceAlert | undefined;
  onChoose: (alert: DeviceAlert) => void;
}

/**
 * Names an alert by its content, so that it can be found again in a later answer. A missing part
 * counts as empty, but the space between the two stays.
 */
export const keyOf = ({ Namespace = '', Name = '' }: DeviceAlert) => `${Namespace} ${Name}`;

export function AlertList({ alerts, query, chosen, onChoose }: AlertListProps) {
  const text = useText();
  const { name } = useDevice();
  const alertText = useAlertText();
  const stateOf = useAlertState();
  const channelNames = useChannelNames();
  return (
    <List
      name={text('Navigation.alerts')}
      header={null}
      columns={[
        {
          id: 'alert',
          header: text('Alerts.alert'),
          // This compares the objects themselves, so chosen has to be taken from the same list of
          // alerts. Passing undefined instead of false leaves the attribute out.
          cell: (alert) => (
            <Link aria-current={alert === chosen || undefined} onClick={() => onChoose(alert)}>
              {alertText(alert).name}
            </Link>
          ),
        },
        {
          id: 'state',
          header: text('Common.state'),
          cell: (alert) => {
            const { status, title } = stateOf(alert);
            return <Status type={status}>{title}</Status>;
          },
        },
        {
          id: 'changed',
          header: text('Alerts.changed'),
          from: 440,
          // Without a time, an open alert must have changed at a moment that is not known, while
          // one that is not open is shown as never changed.
          cell: (alert) => {
            const { LastUpdatedTimestamp: at } = alert;
            if (at) return <Moment at={at} />;
            return isOpen(alert) ? <NotKnown /> : <Secondary>{text('Alerts.never')}</Secondary>;
          },
        },
        {
          id: 'notification',
          header: text('Alerts.notification'),
          cell: (alert) => {
            const { State } = alert.Subscription ?? {};
            const isUnclear = stateOfSubscription(State) === 'unclear';
            // The names come out empty if the subscription is off, but also if the device lists no
            // channels. In that case a state that is unclear is shown in the device's own word,
            // and anything else as off.
            return channelNames(channelsOf(alert)) || <Secondary>{isUnclear ? sentenceCase(State ?? '') : text('State.off')}</Secondary>;
          },
        },
      ]}
      keyOf={keyOf}
      rows={alerts}
      selected={chosen && new Set([keyOf(chosen)])}
      query={query}
      device={name}
      empty={text('Alerts.none')}
    />
  );
}
