import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { useText } from '../../messages/text.tsx';
import { Question } from '../../parts/question.tsx';
import { perform, useIsUnderWay } from '../../parts/use-act.ts';
import { VendorProblem } from '../../vendor/vendor-problem.tsx';
import { type RemoteDevice, useDisabledReason, useDistinctValues } from './devices.ts';
import { useCreateTask } from './use-create-task.ts';

// The vendor may take its time to answer. Until then a second press would have the devices do it twice.
const unlocking = 'unlock remote devices';
const restart = 'restart remote devices';

interface TaskButtonsProps {
  /** The devices that are selected. */
  targets: readonly RemoteDevice[];
  onCreated: () => void;
}

/** What can be done with the selected devices. */
export function TaskButtons({ targets, onCreated }: TaskButtonsProps) {
  const text = useText();
  const createTask = useCreateTask();
  const valuesOf = useDistinctValues();
  const unlock = useMutation({
    mutationFn: (devices: readonly RemoteDevice[]) =>
      perform(unlocking, text('RemoteDevices.unlockTask', valuesOf(devices)), () => createTask('unlock', devices)),
    onSuccess: onCreated,
  });
  const isUnlocking = useIsUnderWay(unlocking);
  const isRestarting = useIsUnderWay(restart);
  const [isAsking, setAsking] = useState(false);
  const values = valuesOf(targets);
  const disabledReason = useDisabledReason() ?? (targets.length === 0 && text('RemoteDevices.selectFirst'));
  const reboot = async () => {
    await createTask('reboot', targets);
    onCreated();
  };
  return (
    <>
      <div className="beside">
        {targets.length > 0 && <span>{text('RemoteDevices.selected', values)}</span>}
        <Button disabledReason={disabledReason} busy={isRestarting && text('RemoteDevices.reboot')} onClick={() => setAsking(true)}>
          {text('RemoteDevices.reboot')}
        </Button>
        <Button disabledReason={disabledReason} busy={isUnlocking && text('Button.unlocking')} onClick={() => unlock.mutate(targets)}>
          {text('Button.unlock')}
        </Button>
      </div>
      {unlock.error && (
        <div style={{ flexBasis: '100%' }}>
          <VendorProblem isAct error={unlock.error} title={text('RemoteDevices.notUnlocked', valuesOf(unlock.variables))} />
        </div>
      )}
      {isAsking && (
        <Question
          id={restart}
          title={text('RemoteDevices.rebootTitle', values)}
          act={text('RemoteDevices.rebootTask', values)}
          device="Brenn"
          problem={(error) => <VendorProblem isAct error={error} title={text('RemoteDevices.notRebooted', values)} />}
          onConfirm={reboot}
          onClose={() => setAsking(false)}
        >
          {text('RemoteDevices.rebootText', values)}
        </Question>
      )}
    </>
  );
}
