/*
 * Shows whether the device exports its logs, and starts or stops that. The state comes from
 * DescribeLogsExport and is steadied with the time of the last start before the buttons go by it.
 * Starting happens at once, while stopping goes through a question first.
 */
import { useState } from 'react';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { stateOfSwitch } from '../../device/words.ts';
import { useText } from '../../messages/text.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';
import { Question } from '../../parts/question.tsx';
import { StateLabel } from '../../parts/state-label.tsx';
import { useSteadyAct } from '../../parts/steady.ts';

export function LogExport() {
  const text = useText();
  const { name } = useDevice();
  const tellFailure = useTellFailure();
  const { data, error } = useDeviceData('DescribeLogsExport', {});
  const start = useDeviceAct('StartLogsExport');
  // Run by the question, which is handed the promise. A failed start is caught at its button
  // instead, as mutateAsync rejects.
  const stop = useDeviceAct('StopLogsExport');
  const [isStopping, setStopping] = useState(false);
  // The label on the card shows the state as the device gave it; the buttons go by this one, so
  // the two can differ for a while.
  const state = stateOfSwitch(useSteadyAct(data?.Status?.State, start.submittedAt));
  // Whatever is not 'on' makes the main button start the export, also while there is no answer
  // yet. For 'unclear' a second button offers to stop it, so both ways are open.
  const isOn = state === 'on';
  const label = text(isOn ? 'Logs.stopExport' : 'Logs.startExport');
  // A rate that is missing or 0 gives the general text in place of the one with a number.
  const rate = data?.MaximumExportRateMbps;
  return (
    <Container header={<Header>{text('Logs.export')}</Header>}>
      <SpacingStack size="s">
        <StateLabel state={data?.Status?.State} />
        <Box color="text-body-secondary">{rate ? text('Logs.exportRate', { rate }) : text('Logs.exportText')}</Box>
        <div className="beside">
          <DeviceButton
            busy={start.isPending && label}
            onClick={() => (isOn ? setStopping(true) : start.mutateAsync({}).catch(tellFailure(text('Logs.exportNotChanged'))))}
          >
            {label}
          </DeviceButton>
          {state === 'unclear' && <DeviceButton onClick={() => setStopping(true)}>{text('Logs.stopExport')}</DeviceButton>}
        </div>
        {!data && error && <ProblemAlert error={error} device={name} />}
      </SpacingStack>
      {isStopping && (
        <Question
          title={text('Logs.stopExportTitle', { device: name })}
          act={text('Logs.stopExport')}
          device={name}
          onConfirm={() => stop.mutateAsync({})}
          onClose={() => setStopping(false)}
        >
          {text('Logs.stopExportText')}
        </Question>
      )}
    </Container>
  );
}
