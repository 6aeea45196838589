/*
 * Shows a wizard of four steps over one draft that useSetup holds: choosing a model, connecting,
 * unlocking and being done. The outer component waits for the device list, because the draft is
 * read against that list once, when Steps mounts. Steps hands the same wizard object to the step
 * hooks, and they report back through it. If a draft was left in the middle, a question lies over
 * the first step until it is answered.
 */
import { useState } from 'react';
import type { Device } from '../../../bridge/contract.ts';
import { Modal } from '../../../ui-kit/display/modal/modal.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Wizard } from '../../../ui-kit/layout/wizard/wizard.tsx';
import { useDevices } from '../../device/data.ts';
import { CurrentDeviceProvider } from '../../device/device.tsx';
import { Silence } from '../../device/device-page.tsx';
import { useText } from '../../messages/text.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { DialogPlace } from '../../parts/dialog-place.tsx';
import { go, places } from '../../place.ts';
import { useConnectStep } from './connect-step.tsx';
import { useDoneStep } from './done-step.tsx';
import { Models } from './models.tsx';
import styles from './setup-wizard.module.css';
import { useUnlockStep } from './unlock-step.tsx';
import { hasBegun, useSetup } from './use-setup.ts';

/** Leads from the device in its case to one that is in the list, unlocked and of use. */
export function SetupWizard() {
  const { data } = useDevices();
  return (
    data && (
      <DialogPlace>
        <Steps devices={data.devices} />
      </DialogPlace>
    )
  );
}

/**
 * Must mount only when the list is there: useSetup reads the kept draft in a state initializer,
 * which does not run again when the devices change.
 */
function Steps({ devices }: { devices: readonly Device[] }) {
  const text = useText();
  const wizard = useSetup(devices);
  const { draft, change, device } = wizard;
  // Only the first value of the draft counts here. Typing an address later makes hasBegun true as
  // well, but does not bring the question up.
  const [isAsking, setAsking] = useState(hasBegun(draft));
  // Behind the question the first step is shown, while the draft keeps its own step. With a draft
  // left at step 2, the wizard shows 0, and goes to 2 once "go on" is pressed.
  const step = isAsking ? 0 : wizard.step;
  // The position in this array is the step number that the draft and goTo use, so a step put in
  // between shifts the numbers compared below and in useSetup. The three hooks run on each render,
  // whichever step is shown.
  const steps = [
    {
      title: text('SetupWizard.model'),
      heading: text('SetupWizard.whichDevice'),
      description: text('SetupWizard.haveAtHand'),
      // Anew when the question is answered, so that it takes the focus.
      content: <Models key={String(isAsking)} value={draft.model} onChange={(model) => change({ model })} />,
    },
    useConnectStep(wizard),
    useUnlockStep(wizard),
    useDoneStep(wizard),
  ];
  return (
    <div className={styles.wizard}>
      <ComesAndGoes className="over-rest">
        {device && step > 1 && (
          <CurrentDeviceProvider device={device}>
            <Silence />
          </CurrentDeviceProvider>
        )}
      </ComesAndGoes>
      <Wizard
        steps={steps}
        current={step}
        // "Connect" leads to the last step: "Unlock" is shown on the way there only while the device is locked.
        onChange={(to) => wizard.goTo(step === 1 && to === 2 ? 3 : to)}
        onCancel={() => go(places.devices)}
      />
      {isAsking && (
        <GoOnQuestion
          device={device?.name || draft.name.trim() || draft.address}
          onGoOn={() => setAsking(false)}
          onRestart={() => {
            // Empties the draft first, which also sets its step to 0, so closing the question
            // leaves the operator at the first step.
            wizard.restart();
            setAsking(false);
          }}
        />
      )}
    </div>
  );
}

interface GoOnQuestionProps {
  /**
   * The name the device has now, else the name typed in the draft, else the address.
   */
  device: string;
  /**
   * Also runs when the question is closed without a choice, so dismissing it does not throw the
   * draft away.
   */
  onGoOn: () => void;
  onRestart: () => void;
}

/** Asks whether to go on with what was left in the middle. */
function GoOnQuestion({ device, onGoOn, onRestart }: GoOnQuestionProps) {
  const text = useText();
  return (
    <Modal
      header={text('SetupWizard.goOnWith', { device })}
      onClose={onGoOn}
      footer={
        <>
          <Button variant="link" onClick={onRestart}>
            {text('SetupWizard.startAnew')}
          </Button>
          <Button variant="primary" autoFocus onClick={onGoOn}>
            {text('SetupWizard.goOn')}
          </Button>
        </>
      }
    >
      {text('SetupWizard.goOnText')}
    </Modal>
  );
}
