import type { Ref } from 'react';
import { Checkbox } from '../../../ui-kit/forms/checkbox/checkbox.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { type DeviceAlert, isOpen, useAlertText } from '../../device/alerts.ts';
import { useDeviceAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useText } from '../../messages/text.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';
import { AlertHistory } from './alert-history.tsx';
import { channels, channelsOf, useChannelNames } from './channels.ts';

/** What the chosen alert means, whom the device tells of it, and when it was raised. */
export function AlertDetails({ alert, ref }: { alert: DeviceAlert; ref: Ref<HTMLHeadingElement> }) {
  const text = useText();
  const { name: device } = useDevice();
  const { name, meaning } = useAlertText()(alert);
  const { Description: details } = alert;
  // It says what is so while the alert is open.
  const said = isOpen(alert) && details && details !== meaning && text('Services.says', { device, details });
  return (
    <Container
      header={
        <Header ref={ref} description={[meaning, said].filter(Boolean).join(' ')}>
          {name}
        </Header>
      }
    >
      <SpacingStack size="l">
        <Subscription alert={alert} />
        <div>
          <Header variant="h3">{text('Alerts.history')}</Header>
          <AlertHistory alert={alert} />
        </div>
      </SpacingStack>
    </Container>
  );
}

function Subscription({ alert }: { alert: DeviceAlert }) {
  const text = useText();
  const channelNames = useChannelNames();
  const { name: device, isReachable } = useDevice();
  const change = useDeviceAct('SetAlertSubscription');
  const { Namespace = '', Name = '' } = alert;
  // While the device is told, the boxes stand as the operator left them.
  const chosen = (change.isPending && change.variables.Channels) || channelsOf(alert);
  const turn = (channel: string, isOn: boolean) => {
    const others = chosen.filter((other) => other !== channel);
    const Channels = isOn ? [...others, channel] : others;
    change.mutate({ Namespace, Name, State: Channels.length > 0 ? 'SUBSCRIBED' : 'UNSUBSCRIBED', Channels });
  };
  return (
    <SpacingStack size="s">
      <FieldWrapper group label={text('Alerts.notifyMe')}>
        <SpacingStack size="xxs">
          {channels.map((channel) => (
            <Checkbox
              key={channel}
              label={channelNames([channel])}
              checked={chosen.includes(channel)}
              disabled={!isReachable}
              onChange={({ target }) => turn(channel, target.checked)}
            />
          ))}
        </SpacingStack>
      </FieldWrapper>
      {change.isError && <ProblemAlert error={change.error} device={device} />}
    </SpacingStack>
  );
}
