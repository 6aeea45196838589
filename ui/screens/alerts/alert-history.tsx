/*
 * Loads the history of one alert page by page and shows it as a row of steps, each with its time
 * and the notifications that belong to it. The query keeps the pages, which are joined into one
 * list for drawing. The button under the list asks for the next page with the token that came with
 * the last one.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { StepProgress } from '../../../ui-kit/display/step-progress/step-progress.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { type DeviceAlert, useAlertState } from '../../device/alerts.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { deviceKey, devicePolling } from '../../device/status.ts';
import { useText } from '../../messages/text.tsx';
import { Moment } from '../../parts/moment.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';
import { isKnown, useChannelNames } from './channels.ts';

type Change = NonNullable<DeviceAnswer<'ListAlertHistory'>['History']>[number];
type Notification = NonNullable<Change['Notifications']>[number];

/** When the alert came and went, the newest change first. */
export function AlertHistory({ alert: { Namespace = '', Name = '', Level } }: { alert: DeviceAlert }) {
  const text = useText();
  const stateOf = useAlertState();
  const { id, name, isReachable } = useDevice();
  const { data, error, hasNextPage, isFetchingNextPage, isFetchNextPageError, fetchNextPage } = useInfiniteQuery({
    queryKey: [deviceKey, id, 'alert history', Namespace, Name],
    queryFn: ({ pageParam }) => {
      // The first page is asked for without a token, later ones with the token that
      // getNextPageParam took from the answer before.
      const input = { Namespace, Name, ShowNotifications: true, MaxResults: 5, NextToken: pageParam };
      return bridge.callDevice({ id, operation: 'ListAlertHistory', input });
    },
    initialPageParam: undefined as string | undefined,
    // An answer without a token ends the history: hasNextPage turns false and the button goes
    // away.
    getNextPageParam: ({ NextToken }) => NextToken,
    enabled: isReachable,
    ...devicePolling,
  });
  const changes = data?.pages.flatMap(({ History = [] }) => History);
  // An error takes the whole place only while there are no changes to show. Once there are, they
  // stay when a later poll fails, and only a failure to get older ones is told, under the list.
  if (!changes) return error && <ProblemAlert error={error} device={name} />;
  if (changes.length === 0) return <Box color="text-body-secondary">{text('Alerts.neverRaised')}</Box>;
  // Step ids count down to 1 at the oldest change loaded: of five, the newest is 5. Loading five
  // older ones makes it 10, so an id does not name a change for good.
  return (
    <SpacingStack size="s">
      <StepProgress
        aria-label={text('Alerts.history')}
        steps={changes.map((change, index) => ({
          id: String(changes.length - index),
          ...stateOf({ State: change.State, Level }),
          details: <ChangeDetails change={change} />,
        }))}
      />
      {isFetchNextPageError && <ProblemAlert error={error} device={name} />}
      {hasNextPage && (
        <DeviceButton variant="inline-link" busy={isFetchingNextPage && text('Alerts.showOlder')} onClick={() => fetchNextPage()}>
          {text('Alerts.showOlder')}
        </DeviceButton>
      )}
    </SpacingStack>
  );
}

function ChangeDetails({ change: { Timestamp, Notifications = [] } }: { change: Change }) {
  const text = useText();
  const channelNames = useChannelNames();
  // Only SENT and FAILED on a known channel have sentences of their own, the latter followed by
  // the reason if the device gives one. The check with isKnown also narrows the channel to the
  // names for which such texts exist.
  const outcomeOf = ({ Channel = '', Status = '', Details }: Notification) => {
    if (isKnown(Channel) && Status === 'SENT') return text(`Alerts.sent.${Channel}`);
    if (isKnown(Channel) && Status === 'FAILED') return [text(`Alerts.failed.${Channel}`), Details?.Reason].filter(Boolean).join(' ');
    return `${channelNames([Channel])}: ${sentenceCase(Status) || '–'}.`;
  };
  return (
    <>
      {Timestamp && <Moment at={Timestamp} />}
      {Notifications.length > 0 && `. ${Notifications.map(outcomeOf).join(' ')}`}
    </>
  );
}
