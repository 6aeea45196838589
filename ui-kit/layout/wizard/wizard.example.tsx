/*
 * Shows the wizard in three situations: a step that calls a device and may fail, a step that is at
 * work, and optional steps in a narrow place. Each wizard is controlled: the component around it
 * keeps the step and the inputs and builds the steps anew at each render, so what is typed in one
 * step can show in a later one. Nothing is really called; `wait` stands for the time a device
 * would take.
 */
import { useState } from 'react';
import { StepProgress } from '../../display/step-progress/step-progress.tsx';
import { Button } from '../../forms/button/button.tsx';
import { FieldWrapper } from '../../forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../forms/input/input.tsx';
import { Tiles } from '../../forms/tiles/tiles.tsx';
import { Row } from '../../gallery/row.tsx';
import { ColumnLayout } from '../column-layout/column-layout.tsx';
import { Container } from '../container/container.tsx';
import { Wizard } from './wizard.tsx';

export default function Wizards() {
  return (
    <>
      <Row name="Only 10.20.4.31 answers, after two seconds">
        <AddDevice />
      </Row>
      <Row name="While a step does what it is for">
        <AddDevice start={2} />
      </Row>
      <Row name="Steps that can be skipped, in a narrow place">
        <div style={{ inlineSize: 560 }}>
          <LaunchInstance />
        </div>
      </Row>
    </>
  );
}

const models = [
  { value: 'Korrin', description: 'The size of a suitcase, for a lot of data' },
  { value: 'Pelliq', description: 'The size of a book, for places with little room' },
];

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * `start` gives only the first state. With 2 the wizard opens as if an unlock were under way;
 * there is no call behind it, so this view does not move on by itself.
 */
function AddDevice({ start = 0 }) {
  const [step, setStep] = useState(start);
  const [model, setModel] = useState('Korrin');
  const [address, setAddress] = useState('');
  const [error, setError] = useState('');
  const [isUnlocking, setUnlocking] = useState(start === 2);

  // Works with the `address` of the render in which the operator went on, so typing during the two
  // seconds does not change what was called. The result is also the answer of the step: `false`
  // keeps the operator there, with the reason at the field.
  const connect = async (signal: AbortSignal) => {
    // Takes away the message of the last attempt, so that it does not stand there while the next
    // one runs.
    setError('');
    await wait(2000);
    const answers = address === '10.20.4.31';
    // `error` lives outside the step and outlasts it. Without the look at the signal, a call given
    // up by going back would leave its message at the field for the next visit. `wait` does not
    // stop on abort, so this line is reached even then.
    if (!answers && !signal.aborted)
      setError(`No device answers at ${address || 'this address'}. Check that it is switched on and cabled.`);
    return answers;
  };
  return (
    <Wizard
      current={step}
      onChange={setStep}
      onCancel={() => setStep(0)}
      steps={[
        {
          title: 'Model',
          heading: 'Which device do you have?',
          description: 'Keep its cables at hand, and its unlock material: the manifest secret and the authentication challenge.',
          content: <Tiles aria-label="Model" columns={2} options={models} value={model} onChange={setModel} />,
        },
        {
          title: 'Connect',
          heading: `Connect your ${model}`,
          description: 'Cable it up, switch it on and wait until its display shows an address.',
          busy: 'Calling the device',
          onNext: connect,
          content: (
            <Container>
              <ColumnLayout columns={2}>
                <FieldWrapper label="Address" error={error} constraint="A number like 192.0.2.10, or a host name.">
                  <Input value={address} onChange={({ target }) => setAddress(target.value)} />
                </FieldWrapper>
                <FieldWrapper label="Name" constraint="How this device is called in your list.">
                  <Input defaultValue="Harbour 3" />
                </FieldWrapper>
              </ColumnLayout>
            </Container>
          ),
        },
        isUnlocking
          ? {
              title: 'Unlock',
              heading: 'Harbour 3 is unlocking',
              description: 'This usually takes a few minutes. You can leave this page: the device goes on, and your list shows its state.',
              content: (
                <Container>
                  <StepProgress
                    steps={[
                      { status: 'success', title: 'Unlock material accepted', details: '14:41:07' },
                      { status: 'loading', title: 'Unlocking', details: 'For 1 min 12 s. The device last answered 3 s ago.' },
                      { status: 'not-started', title: 'Unlocked' },
                    ]}
                  />
                </Container>
              ),
              actions: <Button onClick={() => setStep(0)}>Stop waiting</Button>,
            }
          : {
              title: 'Unlock',
              heading: 'Unlock Harbour 3',
              description: 'The device asks for what came with your order. Tessary passes it on and does not keep it.',
              next: 'Unlock',
              cancel: 'Unlock later',
              // While this runs, `isUnlocking` replaces the step by the variant above, which has
              // the same title and place, so the list of steps does not change. That variant
              // brings its own `actions`, which leaves only "Stop waiting" in place of the usual
              // buttons.
              onNext: async () => {
                setUnlocking(true);
                await wait(3000);
                // Set back before the answer, so that whoever returns to this step finds the form
                // again and not the progress.
                setUnlocking(false);
                return true;
              },
              content: (
                <Container>
                  <FieldWrapper label="Manifest secret">
                    <Input type="password" />
                  </FieldWrapper>
                </Container>
              ),
            },
        {
          title: 'Done',
          heading: 'Harbour 3 is ready',
          description: 'It is unlocked, and 38.4 TB are free. What would you like to do first?',
          content: <Container>Share files</Container>,
          actions: (
            <>
              <Button variant="link">All devices</Button>
              <Button>Open Harbour 3</Button>
            </>
          ),
        },
      ]}
    />
  );
}

function LaunchInstance() {
  // Begins where skipping is possible: from 1, only "Network" lies before the last step, and it is
  // optional. From 0, "Name" would lie between as well, which is not optional, so no such button
  // appears there. No step here has `onNext`, and a missing answer counts as consent.
  const [step, setStep] = useState(1);
  // Shared by two steps: the field in "Name" changes it, and the last step shows it, at first as
  // "Camera archive, Debian 12". The error in "Name" is a fixed text that does not depend on it.
  const [name, setName] = useState('Camera archive');
  return (
    <Wizard
      current={step}
      onChange={setStep}
      onCancel={() => setStep(0)}
      steps={[
        { title: 'Image', heading: 'Choose an image', content: 'Debian 12, 4 GB' },
        {
          title: 'Name',
          heading: 'Name the instance',
          content: (
            <FieldWrapper label="Name">
              <Input value={name} onChange={({ target }) => setName(target.value)} />
            </FieldWrapper>
          ),
          error: 'Another instance is called Camera archive. Choose another name.',
          secondaryActions: <Button>Save as template</Button>,
        },
        { title: 'Network', heading: 'Choose a virtual interface', optional: true, content: 'Fibre 1' },
        { title: 'Start', heading: 'Look it through', next: 'Launch instance', content: `${name}, Debian 12` },
      ]}
    />
  );
}
