/*
 * Runs popovers in a browser, with keys, presses and layout, to check what closes them, where the
 * focus goes, and that they stay at their opener. The first test opens a plain popover between two
 * buttons. The other two share `Form`, where a popover stands in a scrolling dialog and holds a
 * select, so that up to three layers lie over each other.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../../forms/button/button.tsx';
import { Select } from '../../forms/select/select.tsx';
import { Modal } from '../modal/modal.tsx';
import { Popover } from './popover.tsx';

/**
 * Counts at once, without waiting, and takes in modals as well as popovers. After something closes
 * it has to be polled, or to follow a wait for something else.
 */
const dialogs = () => page.getByRole('dialog').elements().length;

// The last entry is where the focus ends: back on the trigger, unless the press or Tab itself
// takes it to a neighbour.
test.each([
  ['Escape', () => userEvent.keyboard('{Escape}'), 'Details'],
  ['its button', () => userEvent.keyboard('{Enter}'), 'Details'],
  ['a press on its trigger', () => userEvent.click(page.getByRole('button', { name: 'Details' })), 'Details'],
  ['a press beside it', () => userEvent.click(page.getByRole('button', { name: 'Before' })), 'Before'],
  ['Tab', () => userEvent.keyboard('{Tab}'), 'After'],
])('opened by keyboard it has the focus and reads its text; %s closes it', async (_what, close, focusAfter) => {
  const { getByRole } = await render(
    <>
      <button type="button">Before</button>
      <Popover content="The device is locked.">Details</Popover>
      <button type="button">After</button>
    </>,
  );
  // The first Tab reaches Before and the second Details, which Enter opens.
  await userEvent.keyboard('{Tab}{Tab}{Enter}');
  // Without a header the popover takes its name from the trigger, through `aria-labelledby`.
  const popover = page.getByRole('dialog', { name: 'Details' });
  await expect.element(popover).toHaveAccessibleDescription('The device is locked.');
  // The case that closes it by Enter relies on this, as the key goes to whatever has the focus.
  await expect.element(popover.getByRole('button', { name: 'Close' })).toHaveFocus();
  await close();
  await expect.poll(dialogs).toBe(0);
  await expect.element(getByRole('button', { name: focusAfter })).toHaveFocus();
});

/**
 * The inner block is higher than the one around it, so the opener can scroll within the dialog
 * while the window stays still.
 */
function Form() {
  const [isOpen, setOpen] = useState(false);
  const [state, setState] = useState('on');
  const options = [
    { value: 'on', label: 'On' },
    { value: 'off', label: 'Off' },
  ];
  return (
    <>
      <Button onClick={() => setOpen(true)}>Open form</Button>
      {isOpen && (
        <Modal header="Form" onClose={() => setOpen(false)}>
          <div data-testid="page" style={{ blockSize: 300, overflow: 'auto' }}>
            <div style={{ blockSize: 1500 }}>
              <Popover
                header="Editor"
                side="bottom"
                content={<Select aria-label="State" options={options} value={state} onChange={setState} />}
              >
                {(trigger) => <Button {...trigger}>Open editor</Button>}
              </Popover>
            </div>
          </div>
        </Modal>
      )}
    </>
  );
}

test('in a dialog that scrolls it stays at its opener, over the dialog', async () => {
  const { getByRole } = await render(<Form />);
  await userEvent.click(getByRole('button', { name: 'Open form' }));
  const opener = page.getByRole('button', { name: 'Open editor' });
  await userEvent.click(opener);
  const popover = page.getByRole('dialog', { name: 'Editor' });
  await expect.element(popover).toBeVisible();
  // With `side="bottom"` this is `arrowDepth`, 10, as long as the popover fits below.
  const gap = () => popover.element().getBoundingClientRect().top - opener.element().getBoundingClientRect().bottom;
  expect(gap()).toBeCloseTo(10, 0);
  // Moves the opener up by 30. The popover is placed in the window by script and may follow a
  // moment later, hence the poll.
  page.getByTestId('page').element().scrollBy(0, 30);
  await expect.poll(gap).toBeCloseTo(10, 0);
  // A press reaches it, and not the dialog under it.
  await userEvent.click(page.getByRole('heading', { name: 'Editor' }));
  // The modal and the popover: the press on the heading has closed neither.
  expect(dialogs()).toBe(2);
});

test('Escape closes the list, the popover and the dialog around it one after the other', async () => {
  const { getByRole } = await render(<Form />);
  await userEvent.click(getByRole('button', { name: 'Open form' }));
  await userEvent.click(page.getByRole('button', { name: 'Open editor' }));
  const select = page.getByRole('dialog', { name: 'Editor' }).getByRole('button', { name: 'State' });
  await userEvent.click(select);
  await userEvent.click(page.getByRole('option', { name: 'Off' }));
  await expect.element(select).toHaveTextContent('Off');
  expect(dialogs()).toBe(2);

  // Opened again to have all three layers. Each Escape may close only the topmost, and the waits
  // between keep the next key from coming too early.
  await userEvent.click(select);
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument();
  await expect.element(select).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('button', { name: 'Open editor' })).toHaveFocus();
  expect(dialogs()).toBe(1);
  await userEvent.keyboard('{Escape}');
  await expect.element(getByRole('button', { name: 'Open form' })).toHaveFocus();
  expect(dialogs()).toBe(0);
});
