import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { type DeviceAlert, useAlertState, useAlertText } from '../../device/alerts.ts';
import { useDevice } from '../../device/device.tsx';
import { useText } from '../../messages/text.tsx';
import { List } from '../../parts/list.tsx';
import { Moment } from '../../parts/moment.tsx';
import { Status } from '../../parts/state-label.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { channelsOf, useChannelNames } from './channels.ts';

interface AlertListProps {
  alerts: readonly DeviceAlert[] | undefined;
  query: { readonly isLoading: boolean; readonly error: unknown };
  keyOf: (alert: DeviceAlert) => string;
  /** The one whose details are shown. */
  chosen: DeviceAlert | undefined;
  onChoose: (alert: DeviceAlert) => void;
}

export function AlertList({ alerts, query, keyOf, chosen, onChoose }: AlertListProps) {
  const text = useText();
  const { name } = useDevice();
  const isWide = useIsWide();
  const alertText = useAlertText();
  const stateOf = useAlertState();
  const channelNames = useChannelNames();
  const columns = [
    {
      id: 'alert',
      header: text('Alerts.alert'),
      cell: (alert: DeviceAlert) => (
        <Link aria-current={alert === chosen || undefined} onClick={() => onChoose(alert)}>
          {alertText(alert).name}
        </Link>
      ),
    },
    {
      id: 'state',
      header: text('Alerts.state'),
      cell: (alert: DeviceAlert) => {
        const { status, title } = stateOf(alert);
        return <Status type={status}>{title}</Status>;
      },
    },
    {
      id: 'changed',
      header: text('Alerts.changed'),
      isExtra: true,
      cell: ({ LastUpdatedTimestamp: at }: DeviceAlert) => (at ? <Moment at={at} /> : <Secondary>{text('Alerts.never')}</Secondary>),
    },
    {
      id: 'notification',
      header: text('Alerts.notification'),
      cell: (alert: DeviceAlert) => channelNames(channelsOf(alert)) || <Secondary>{text('State.off')}</Secondary>,
    },
  ];
  return (
    <List
      name={text('Navigation.alerts')}
      columns={columns.filter(({ isExtra }) => isWide || !isExtra)}
      keyOf={keyOf}
      rows={alerts}
      selected={chosen && new Set([keyOf(chosen)])}
      query={query}
      device={name}
      empty={text('Alerts.none')}
    />
  );
}

function Secondary({ children }: { children: string }) {
  return (
    <Box as="span" color="text-body-secondary">
      {children}
    </Box>
  );
}
