/*
 * Checks in a real browser where a dialog puts the focus, what closes it, and how it behaves when
 * it is long or followed by another. Most tests mount a button that opens the dialog, since the
 * way back of the focus depends on what had it before. Presses beside the dialog go to a corner of
 * the page, where only the overlay lies.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { commands, page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../../forms/button/button.tsx';
import { Select } from '../../forms/select/select.tsx';
import { Kit } from '../../kit.tsx';
import { Modal, type ModalProps } from './modal.tsx';

/**
 * `onClose` comes after the props, so a test can change all but how it closes. Closing unmounts
 * the dialog.
 */
function Opener(props: Partial<ModalProps>) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button onClick={() => setOpen(true)}>Open</Button>
      {isOpen && <Modal header="Reboot Harbour 3?" {...props} onClose={() => setOpen(false)} />}
    </>
  );
}

const footer = <Button>Cancel</Button>;
const dialog = () => page.getByRole('dialog', { name: 'Reboot Harbour 3?' });

// In the last case neither content nor footer holds a control, which leaves the button in the
// header.
test.each<[string, Partial<ModalProps>, string]>([
  ['first control of its content', { children: <input aria-label="Name" />, footer }, 'Name'],
  ['first control of its footer', { children: '3 services stop.', footer }, 'Cancel'],
  ['dismiss button', { children: '3 services stop.' }, 'Close'],
])('the %s has the focus, and afterwards what opened the dialog', async (_what, props, name) => {
  const { getByRole } = await render(<Opener {...props} />);
  await userEvent.click(getByRole('button', { name: 'Open' }));
  await expect.element(dialog().getByRole(name === 'Name' ? 'textbox' : 'button', { name })).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(getByRole('button', { name: 'Open' })).toHaveFocus();
});

/**
 * `force` is needed because the overlay covers the body, which would otherwise never count as
 * ready for a press.
 */
const besideIt = { position: { x: 5, y: 5 }, force: true };

test('a press beside the dialog closes it, a text that is selected up to there does not', async () => {
  const { getByRole } = await render(<Opener>3 services stop.</Opener>);
  await userEvent.click(getByRole('button', { name: 'Open' }));
  // The pointer goes down on the text and up on the overlay. The browser then sends the click to
  // the overlay, their common ancestor, so only the remembered start of the press tells it from a
  // real one.
  await userEvent.hover(page.getByText('3 services stop.'));
  await commands.mouse('down');
  await userEvent.hover(document.body, besideIt);
  await commands.mouse('up');
  await expect.element(dialog()).toBeInTheDocument();
  await userEvent.click(document.body, besideIt);
  await expect.element(dialog()).not.toBeInTheDocument();
});

// 576 is the window's 600px less 12px above and below.
test.each<[string, Partial<ModalProps>, number]>([
  ['goes on below the window', {}, 2000],
  ['with a height of its own fits into the window', { customHeight: '2000px' }, 576],
])('a long dialog %s, and its footer can always be reached', async (_how, props, height) => {
  await page.viewport(800, 600);
  const { getByRole } = await render(
    <Opener {...props} footer={footer}>
      <div style={{ blockSize: 2000 }} />
    </Opener>,
  );
  await userEvent.click(getByRole('button', { name: 'Open' }));
  const edges = () => dialog().element().getBoundingClientRect();
  await expect.poll(() => edges().top).toBe(12);
  expect(edges().height).toBeGreaterThanOrEqual(height);
  const cancel = getByRole('button', { name: 'Cancel' }).element().getBoundingClientRect();
  // Holds without any scrolling, even where the dialog itself is over 2000px high.
  expect(cancel.bottom).toBeLessThan(600);
});

test('the panel of a select stays at it in a dialog that scrolls, and a press beside both closes only the panel', async () => {
  await page.viewport(800, 600);
  const { getByRole } = await render(
    <Kit motionOff>
      <Opener>
        <div style={{ blockSize: 1000, paddingBlockStart: 300 }}>
          <Select aria-label="Service" options={[{ value: 'File share' }]} onChange={() => {}} />
        </div>
      </Opener>
    </Kit>,
  );
  await userEvent.click(getByRole('button', { name: 'Open' }));
  const select = dialog().getByRole('button', { name: 'Service' });
  await userEvent.click(select);
  const panel = page.getByRole('listbox');
  const gap = () => panel.element().getBoundingClientRect().top - select.element().getBoundingClientRect().bottom;
  const before = select.element().getBoundingClientRect().top;
  // Two elements above the dialog is the overlay, which is what scrolls. Another wrapper in the
  // modal's markup would make this scroll the wrong one.
  dialog().element().parentElement?.parentElement?.scrollBy(0, 100);
  // The panel has to follow the scrolling, so its gap is polled.
  await expect.poll(() => Math.abs(gap())).toBeLessThan(2);
  expect(select.element().getBoundingClientRect().top).toBe(before - 100);
  await userEvent.click(document.body, besideIt);
  await expect.element(panel).not.toBeInTheDocument();
  await expect.element(dialog()).toBeInTheDocument();
});

/**
 * With `overlap` both dialogs are open for a while and the second one closes the first; without it
 * the first goes in the same update that brings the second. Both are open when the state names
 * both.
 */
function TwoSteps({ overlap }: { overlap: boolean }) {
  const [open, setOpen] = useState('');
  return (
    <>
      <button type="button" onClick={() => setOpen('first')}>
        Start
      </button>
      {open.includes('first') && (
        <Modal header="First" onClose={() => setOpen('')}>
          <button type="button" onClick={() => setOpen(overlap ? 'first second' : 'second')}>
            Next
          </button>
        </Modal>
      )}
      {open.includes('second') && (
        <Modal header="Second" onClose={() => setOpen('')}>
          <button type="button" onClick={() => setOpen('second')}>
            Close the first
          </button>
        </Modal>
      )}
    </>
  );
}

test.each([true, false])(
  'a dialog that outlives the one it came from keeps the page behind it, and leads back to where all began (%s)',
  async (overlap) => {
    const { container, getByRole } = await render(<TwoSteps overlap={overlap} />);
    await userEvent.click(getByRole('button', { name: 'Start' }));
    await userEvent.click(page.getByRole('button', { name: 'Next' }));
    await userEvent.click(page.getByRole('button', { name: 'Close the first' }));
    // The first dialog is gone by now, but its end must not free the page while the second is
    // open.
    expect(container.inert).toBe(true);
    await userEvent.keyboard('{Escape}');
    // "Next", which opened the second dialog, went with the first, so the focus has to go further
    // back.
    await expect.element(getByRole('button', { name: 'Start' })).toHaveFocus();
  },
);
