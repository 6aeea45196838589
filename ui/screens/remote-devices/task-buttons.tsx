/*
 * Offers to restart or unlock the selected devices and sees each order through to the point where
 * the vendor has accepted it. Restarting, and unlocking more than one device, first opens a
 * question; a single device is unlocked at once. Both ways end in the same function, which creates
 * the task and then reports the devices to the list. If that fails, the problem is told in the
 * question or, without one, in the news.
 */
import { useState } from 'react';
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { useText } from '../../messages/text.tsx';
import { Question } from '../../parts/question.tsx';
import { perform, useIsUnderWay } from '../../parts/use-act.ts';
import { useTellProblem } from '../../parts/use-tell-problem.ts';
import { VendorProblem } from '../../vendor/vendor-problem.tsx';
import { type Command, commands } from './commands.ts';
import { type RemoteDevice, useDeviceNames, useDisabledReason, valuesOf } from './devices.ts';
import { useCreateTask } from './use-create-task.ts';

interface TaskButtonsProps {
  /** The devices that are selected. */
  targets: readonly RemoteDevice[];
  onClear: () => void;
  /** The vendor has accepted it for these devices. */
  onCreated: (devices: readonly RemoteDevice[]) => void;
}

// The vendor may take its time to answer. Until then a second press would have the devices do it twice.
const actId = (command: Command) => `${command} remote devices`;

/** What can be done with the selected devices. */
export function TaskButtons({ targets, onClear, onCreated }: TaskButtonsProps) {
  const text = useText();
  const createTask = useCreateTask();
  const deviceName = useDeviceNames();
  const tellProblem = useTellProblem();
  const isUnlocking = useIsUnderWay(actId('unlock'));
  const isRestarting = useIsUnderWay(actId('reboot'));
  // What the open question is about, as it was when the button was pressed. Ticks that change
  // afterwards do not alter what is confirmed.
  const [asked, setAsked] = useState<{
    readonly command: Command;
    readonly devices: readonly RemoteDevice[];
    readonly clientToken: string;
  }>();
  // The token is made when the question opens, not when it is confirmed. A second try after a lost
  // answer thus carries the same token, while a new question gets a new one.
  const ask = (command: Command) => setAsked({ command, devices: targets, clientToken: crypto.randomUUID() });
  // A problem with the vendor goes before the hint to select something. With neither, the result
  // is false and the buttons work.
  const disabledReason = useDisabledReason() ?? (targets.length === 0 && text('RemoteDevices.selectFirst'));

  const distinctly = ({ managedDeviceId }: RemoteDevice) => deviceName(managedDeviceId);
  const create = async (command: Command, devices: readonly RemoteDevice[], clientToken?: string) => {
    // If this rejects, onCreated is skipped and the error goes on to the caller, so the devices
    // stay selected for another try.
    await createTask(command, devices, clientToken);
    onCreated(devices);
  };
  const unlock = () => {
    if (targets.length > 1) return ask('unlock');
    const values = valuesOf(targets, distinctly);
    const failed = text('RemoteDevices.notUnlocked', values);
    // Runs under the id that isUnlocking watches and that the question for unlocking uses too, so
    // the button is busy either way. No question is open here to show an error, hence the catch.
    perform(actId('unlock'), text('RemoteDevices.unlockTask', values), () => create('unlock', targets)).catch((error) =>
      tellProblem({ error, device: 'Brenn', failed, uncertain: `${failed}?` }),
    );
  };
  return (
    <>
      <div className="beside">
        {targets.length > 0 && (
          <>
            <span>{text('RemoteDevices.selected', { count: targets.length })}</span>
            <Button ref={passFocusOn} variant="inline-link" onClick={onClear}>
              {text('RemoteDevices.clear')}
            </Button>
          </>
        )}
        <Button disabledReason={disabledReason} busy={isRestarting && text('RemoteDevices.reboot')} onClick={() => ask('reboot')}>
          {text('RemoteDevices.reboot')}
        </Button>
        <Button disabledReason={disabledReason} busy={isUnlocking && text('Button.unlocking')} onClick={unlock}>
          {text('Button.unlock')}
        </Button>
      </div>
      {asked && (
        <TaskQuestion
          command={asked.command}
          devices={asked.devices}
          called={distinctly}
          onConfirm={() => create(asked.command, asked.devices, asked.clientToken)}
          onClose={() => setAsked(undefined)}
        />
      )}
    </>
  );
}

interface TaskQuestionProps {
  command: Command;
  devices: readonly RemoteDevice[];
  /**
   * Handed in so that the question calls the devices by the same distinct names as the rest of the
   * buttons' texts.
   */
  called: (device: RemoteDevice) => string;
  /**
   * Rejects when the task could not be created.
   */
  onConfirm: () => Promise<void>;
  onClose: () => void;
}

/** Names that are in sight without scrolling. */
const mostInSight = 9;

/**
 * The names are listed from two devices on, as the texts are given only the first name and the
 * count. With nine names the list is no stop for the Tab key; with ten it is, so that it can be
 * scrolled from the keyboard.
 */
function TaskQuestion({ command, devices, called, onConfirm, onClose }: TaskQuestionProps) {
  const text = useText();
  const values = valuesOf(devices, called);
  const { title, text: explanation, task, notDone } = commands[command];
  return (
    <Question
      id={actId(command)}
      title={text(title, values)}
      act={text(task, values)}
      device="Brenn"
      problem={(error) => <VendorProblem isAct error={error} title={text(notDone, values)} />}
      onConfirm={onConfirm}
      onClose={onClose}
    >
      {text(explanation, values)}
      {devices.length > 1 && (
        <section className="all-names" aria-label={text('RemoteDevices.devices')} tabIndex={devices.length > mostInSight ? 0 : undefined}>
          {devices.map((device) => (
            <div key={device.managedDeviceId}>{called(device)}</div>
          ))}
        </section>
      )}
    </Question>
  );
}
