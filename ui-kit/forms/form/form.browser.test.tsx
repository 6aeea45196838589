/*
 * Checks in a real browser that a whole form can be worked by keyboard, and that nested forms are
 * sent apart. `ServiceForm` holds the values of ten different controls in one state object and
 * hands them to `onSend` only when the address is well formed. The first test fills it in with a
 * faulty address, is refused, corrects it and sends again.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Modal } from '../../display/modal/modal.tsx';
import { Button } from '../button/button.tsx';
import { Checkbox } from '../checkbox/checkbox.tsx';
import { DatePicker } from '../date-picker/date-picker.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Input } from '../input/input.tsx';
import { Multiselect } from '../multiselect/multiselect.tsx';
import { RadioGroup } from '../radio-group/radio-group.tsx';
import { SegmentedControl } from '../segmented-control/segmented-control.tsx';
import { Select } from '../select/select.tsx';
import { Textarea } from '../textarea/textarea.tsx';
import { Toggle } from '../toggle/toggle.tsx';
import { Form } from './form.tsx';

const interfaces = ['Fibre 1', 'Fibre 2', 'Copper 1'].map((value) => ({ value }));
/**
 * Also serves as the type of the values. Without the cast the empty array would be one of `never`,
 * and no interface could be put into it.
 */
const start = {
  name: '',
  address: '',
  service: '',
  interfaces: [] as string[],
  from: '',
  note: '',
  size: 'small',
  access: 'all',
  log: false,
  restart: false,
};

function ServiceForm({ onSend }: { onSend: (service: typeof start) => void }) {
  const [service, setService] = useState(start);
  const [isSent, setSent] = useState(false);
  // Builds on the values of the last render, so a handler must make all its changes in one call. A
  // second call in the same event would undo the first.
  const set = (changed: Partial<typeof start>) => setService({ ...service, ...changed });
  const isAddress = /^(\d{1,3}\.){3}\d{1,3}$/.test(service.address);
  return (
    <Form
      actions={<Button type="submit">Start service</Button>}
      error={isSent && !isAddress && 'The service was not started.'}
      onSubmit={() => {
        // Stays true from the first attempt on. Until then no error is shown, and afterwards the
        // errors go as soon as the address is right, without another sending.
        setSent(true);
        if (isAddress) onSend(service);
      }}
    >
      <FieldWrapper label="Name">
        <Input value={service.name} onChange={({ target }) => set({ name: target.value })} />
      </FieldWrapper>
      <FieldWrapper label="Address" description="Where computers reach it." error={isSent && !isAddress && 'This is no address.'}>
        <Input value={service.address} onChange={({ target }) => set({ address: target.value })} />
      </FieldWrapper>
      <FieldWrapper label="Service">
        <Select
          options={[{ value: 'Compute' }, { value: 'File share' }]}
          value={service.service}
          onChange={(value) => set({ service: value })}
        />
      </FieldWrapper>
      <FieldWrapper label="Interfaces">
        <Multiselect options={interfaces} value={service.interfaces} onChange={(value) => set({ interfaces: value })} />
      </FieldWrapper>
      <FieldWrapper label="From">
        <DatePicker value={service.from} onChange={(from) => set({ from })} />
      </FieldWrapper>
      <FieldWrapper label="Note">
        <Textarea value={service.note} onChange={({ target }) => set({ note: target.value })} />
      </FieldWrapper>
      <FieldWrapper label="Size">
        <SegmentedControl
          segments={['small', 'large'].map((value) => ({ value, label: value }))}
          value={service.size}
          onChange={(size) => set({ size })}
        />
      </FieldWrapper>
      <FieldWrapper label="Access">
        <RadioGroup options={[{ value: 'all' }, { value: 'some' }]} value={service.access} onChange={(access) => set({ access })} />
      </FieldWrapper>
      <Checkbox label="Keep a log" checked={service.log} onChange={({ target }) => set({ log: target.checked })} />
      <Toggle label="Restart it when it fails" checked={service.restart} onChange={({ target }) => set({ restart: target.checked })} />
    </Form>
  );
}

test('ten fields are filled in, corrected and sent by keyboard alone', async () => {
  await page.viewport(1000, 900);
  const send = vi.fn();
  const { getByRole } = await render(<ServiceForm onSend={send} />);
  // One entry for each field, in the order of the Tab key. In the third, Enter opens the list, the
  // arrow goes on to "File share" and Enter takes it. In the fourth, the list stays open for a
  // second choice until Escape closes it. The arrows further down change "small" to "large" and
  // "all" to "some", and the two spaces switch on the log and the restart.
  const fields = [
    'harbour share',
    '10.20.4.',
    '{Enter}{ArrowDown}{Enter}',
    '{Enter}{Enter}{ArrowDown}{Enter}{Escape}',
    // Past the buttons that remove the two chosen ones.
    '{Tab}{Tab}2026/03/08',
    // Past the calendar's button.
    '{Tab}For the crane.{Enter}It is new.',
    '{ArrowRight}',
    '{ArrowDown}',
    ' ',
    ' ',
  ];
  // Each entry starts with the focus inside its field and must leave it where one Tab leads to the
  // next, or all later keys go astray.
  for (const keys of fields) await userEvent.keyboard(`{Tab}${keys}`);
  // The focus is still on the last field, so the form is sent without a way to its button.
  await userEvent.keyboard('{Enter}');

  const address = getByRole('textbox', { name: 'Address' });
  // The refusal has brought the focus back to the faulty field, so the correction can be typed at
  // once.
  await expect.element(address).toHaveFocus();
  await expect.element(address).toHaveAccessibleDescription('Where computers reach it. This is no address.');
  expect(send).not.toHaveBeenCalled();

  // End puts the cursor behind "10.20.4.", so that the two digits complete the address.
  await userEvent.keyboard('{End}60{Enter}');
  // Comparing the whole list of calls also shows that it was sent just once. The date comes out
  // with hyphens, and Enter in the note made a new line and sent nothing.
  await expect
    .poll(() => send.mock.calls)
    .toEqual([
      [
        {
          name: 'harbour share',
          address: '10.20.4.60',
          service: 'File share',
          interfaces: ['Fibre 1', 'Fibre 2'],
          from: '2026-03-08',
          note: 'For the crane.\nIt is new.',
          size: 'large',
          access: 'some',
          log: true,
          restart: true,
        },
      ],
    ]);
});

// React hands events up the tree of components, even out of a portal, so the inner submit would
// reach the outer handler if nothing held it back.
test('a form in a dialog does not send the form that opened it', async () => {
  const [sendOuter, sendInner] = [vi.fn(), vi.fn()];
  await render(
    <Form onSubmit={sendOuter}>
      <Modal header="Add device" onClose={() => {}}>
        <Form onSubmit={sendInner}>
          <Input aria-label="Name" />
        </Form>
      </Modal>
    </Form>,
  );
  // Enter in the only text field of a form sends it even without a submit button.
  await userEvent.type(page.getByRole('textbox'), 'Pier 9{Enter}');
  expect(sendInner).toHaveBeenCalledOnce();
  expect(sendOuter).not.toHaveBeenCalled();
});
