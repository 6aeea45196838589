/*
 * Tests the wizard in a real browser through a small page that holds its state, as a caller would.
 * They cover what happens while a step is asked whether it may be left: refusal, consent, leaving
 * before the answer, and skipping optional steps. One more test covers the narrow layout and the
 * order of the focus. The answers of `onNext` are controlled by the tests, so nothing depends on
 * timing.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FieldWrapper } from '../../forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../forms/input/input.tsx';
import { Wizard } from './wizard.tsx';
import type { WizardStep } from './wizard-props.ts';

interface AddDeviceProps {
  onConnect?: WizardStep['onNext'];
  onDraft?: (draft: object) => void;
  width?: number;
  optional?: boolean;
}

function AddDevice({ onConnect, onDraft, width = 1000, optional }: AddDeviceProps) {
  // Begins at the second step, which has `onNext` and from which both ways are open.
  const [draft, setDraft] = useState({ step: 1, address: '' });
  // Spreads the `draft` of its own render. An `onChange` kept from before the answer would
  // therefore write back an old address, which is what the first test watches for.
  const change = (changed: Partial<typeof draft>) => {
    setDraft({ ...draft, ...changed });
    onDraft?.({ ...draft, ...changed });
  };
  const address = (
    <FieldWrapper label="Address" error={!draft.address && 'The device shows it.'}>
      <Input value={draft.address} onChange={({ target }) => change({ address: target.value })} />
    </FieldWrapper>
  );
  return (
    <Wizard
      style={{ inlineSize: width }}
      current={draft.step}
      onChange={(step) => change({ step })}
      steps={[
        { title: 'Model', heading: 'Which device do you have?', content: 'Korrin' },
        { title: 'Connect', heading: 'Connect your Korrin', content: address, onNext: onConnect },
        { title: 'Unlock', heading: 'Unlock it', content: 'Locked', optional },
        { title: 'Done', heading: 'It is ready', content: 'Unlocked' },
      ]}
    />
  );
}

const heading = (name: string) => page.getByRole('heading', { name });
const button = (name: string) => page.getByRole('button', { name });

test('a step that is refused stays, with the focus on what is wrong; one that is taken gives it to the next heading', async () => {
  // Collects one resolver for each call of `connect`, in order, so that the test decides when and
  // how each call is answered.
  const answers: ((isTaken: boolean) => void)[] = [];
  const connect = vi.fn(() => new Promise<boolean>((resolve) => answers.push(resolve)));
  const draft = vi.fn();
  await render(<AddDevice onConnect={connect} onDraft={draft} />);
  const address = page.getByRole('textbox', { name: 'Address' });

  await userEvent.click(button('Next'));
  await expect.element(button('Next')).toHaveAttribute('aria-disabled', 'true');
  // The busy button keeps the focus, so Enter still reaches it. The click after it needs `force`,
  // as it would otherwise wait for the button to be enabled. Neither may ask the step a second
  // time.
  await userEvent.keyboard('{Enter}');
  await userEvent.click(button('Next'), { force: true });
  expect(connect).toHaveBeenCalledOnce();
  answers[0]?.(false);
  await expect.element(address).toHaveFocus();

  // The focus is in the address field now, so this Enter submits the form from there and makes the
  // second call, the one that `answers[1]` belongs to.
  await userEvent.keyboard('{Enter}');
  // Typed while the device is called: it must not be lost when the answer comes.
  await userEvent.keyboard('10.20.4.31');
  answers[1]?.(true);
  await expect.element(heading('Unlock it')).toHaveFocus();
  // Both have to be in one draft: the step from the answer, and the address typed after the call
  // had begun.
  expect(draft).toHaveBeenLastCalledWith({ step: 2, address: '10.20.4.31' });
});

test.each([
  ['an answer', () => true],
  ['a failure', () => Promise.reject(new Error('Given up'))],
])('%s that comes after the step was left does no harm', async (_what, answer) => {
  let answerNow = () => {};
  // Holds the answer back until the test has left the step. In the second case it then turns into
  // a rejection, which would fail the run if nothing caught it.
  const called = new Promise<void>((resolve) => {
    answerNow = resolve;
  });
  const connect = vi.fn((_signal: AbortSignal) => called.then(answer));
  await render(<AddDevice onConnect={connect} />);
  await userEvent.click(button('Next'));
  await userEvent.click(button('Previous'));
  await expect.element(heading('Which device')).toHaveFocus();
  // Leaving takes the form of the step away, and its cleanup aborts the signal.
  expect(connect.mock.lastCall?.[0].aborted).toBe(true);

  answerNow();
  // This is Next of the first step, which leads to "Connect" again. A late `true` that still
  // counted would have led on to "Unlock".
  await userEvent.click(button('Next'));
  await expect.element(heading('Connect your Korrin')).toHaveFocus();
  await expect.element(button('Next')).not.toHaveAttribute('aria-disabled');
});

test('has its form from its own width, and only steps that can be reached take the focus', async () => {
  // The window stays wide throughout, so the change of layout below can only come from the width
  // of the wizard.
  await page.viewport(1400, 900);
  const { rerender } = await render(<AddDevice width={1000} />);
  const current = page.getByRole('listitem').filter({ hasText: 'Connect' });
  await expect.element(current).toHaveAttribute('aria-current', 'step');
  const reached = async () => {
    await userEvent.keyboard('{Tab}');
    return document.activeElement?.textContent;
  };
  // The first Tab reaches the earlier step, the second the empty text of the address field: the
  // current step and those after it are passed over.
  expect([await reached(), await reached()]).toEqual(['Model', '']);

  await rerender(<AddDevice width={600} />);
  await expect.element(button('Model')).not.toBeInTheDocument();
  await userEvent.click(button('Step 2 of 4'));
  await userEvent.click(button('Model'));
  await expect.element(heading('Which device')).toHaveFocus();
  await expect.element(button('Step 1 of 4')).toHaveAttribute('aria-expanded', 'false');
});

test('leads past optional steps to the last one, and asks the step that is left', async () => {
  const connect = vi.fn(() => true);
  await render(<AddDevice onConnect={connect} optional />);
  // Only "Unlock" lies between here and the end, and it is optional. Skipping still asks
  // "Connect", just as Next does.
  await userEvent.click(button('Skip to Done'));
  await expect.element(heading('It is ready')).toHaveFocus();
  expect(connect).toHaveBeenCalledOnce();
});
