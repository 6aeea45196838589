/*
 * Renders one alert in full: its meaning, a checkbox for each channel and its history. A click on
 * a box hands a single change to useChanges, whose callback reads the alerts anew, applies the
 * change to the channels found there and sends the whole resulting list. The boxes show the alert
 * as last read with the pending changes laid over it by the same function, so what is shown and
 * what is sent follow one rule.
 */
import type { Ref } from 'react';
import { Checkbox } from '../../../ui-kit/forms/checkbox/checkbox.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { type DeviceAlert, isOpen, useAlertText } from '../../device/alerts.ts';
import { deviceQuery, useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useChanges } from '../../device/use-changes.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { AlertHistory } from './alert-history.tsx';
import { keyOf } from './alert-list.tsx';
import { channels, channelsOf, useChannelNames } from './channels.ts';

/** What the chosen alert means, whom the device tells of it, and when it was raised. */
export function AlertDetails({ alert, ref }: { alert: DeviceAlert; ref: Ref<HTMLHeadingElement> }) {
  const text = useText();
  const { name: device } = useDevice();
  const { name, meaning } = useAlertText()(alert);
  // The description is shown only while the alert is open, and only if it is not empty and differs
  // from the meaning, so that the same words do not stand there twice.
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

/**
 * A click is kept as a difference, not as a full list, so it can still be applied to a list that
 * has changed since.
 */
interface Turned {
  readonly channel: string;
  readonly isOn: boolean;
}

/**
 * Takes the channel out first and puts it back at the end if it is on, so turning it on twice
 * gives no duplicate. From email and display, turning email on gives display, email; turning it
 * off gives display. Channels without a box pass through unchanged.
 */
function turn(channels: readonly string[], { channel, isOn }: Turned) {
  const others = channels.filter((other) => other !== channel);
  return isOn ? [...others, channel] : others;
}

function Subscription({ alert }: { alert: DeviceAlert }) {
  const text = useText();
  const channelNames = useChannelNames();
  const { id, isReachable } = useDevice();
  const tellFailure = useTellFailure();
  const { refetch } = useDeviceData('ListAlerts', {});
  const subscribe = useDeviceAct('SetAlertSubscription');
  const { Namespace = '', Name = '' } = alert;
  const { change, pending } = useChanges(
    `channels of ${keyOf(alert)} on ${id}`,
    deviceQuery(id, 'ListAlerts', {}),
    async (turned: Turned) => {
      // A failed read rejects here, so nothing is sent on the strength of an old list.
      const { data } = await refetch({ throwOnError: true });
      const now = data?.Alerts?.find((other) => keyOf(other) === keyOf(alert)) ?? alert;
      // A subscription that is off starts from an empty list, so the first box turned on does not
      // bring back channels still stored with it.
      const Channels = turn(channelsOf(now), turned);
      // The state follows from the list: taking away the last channel unsubscribes, and adding the
      // first one subscribes.
      return subscribe.mutateAsync({ Namespace, Name, State: Channels.length > 0 ? 'SUBSCRIBED' : 'UNSUBSCRIBED', Channels });
    },
  );
  // While the device is told, the boxes stand as the operator left them.
  const chosen = pending.reduce(turn, channelsOf(alert));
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
              onChange={({ target }) => change({ channel, isOn: target.checked }).catch(tellFailure(text('Alerts.notChanged')))}
            />
          ))}
        </SpacingStack>
      </FieldWrapper>
    </SpacingStack>
  );
}
