/*
 * Checks in the browser that the stack spaces its children by what they show, and that it keeps
 * their identity when they are reordered. Both tests pass fragments of keyed inputs, which the
 * stack has to look into.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SpacingStack } from './spacing-stack.tsx';

const Nothing = () => null;
const inputs = (...names: string[]) => (
  <>
    {names.map((name) => (
      <input key={name} aria-label={name} size={8} />
    ))}
  </>
);

test('each child of a fragment has a gap, and what shows nothing has none', async () => {
  const { getByLabelText } = await render(
    <SpacingStack direction="horizontal" size="m">
      {inputs('Address')}
      {false}
      <Nothing />
      {inputs('Netmask', 'Gateway')}
    </SpacingStack>,
  );
  const [address, netmask, gateway] = ['Address', 'Netmask', 'Gateway'].map((name) =>
    getByLabelText(name).element().getBoundingClientRect(),
  );
  // One gap of 16 pixels, though false and an empty component stand between the two. A gap for
  // either would move Netmask further.
  expect(netmask?.left).toBe((address?.right ?? 0) + 16);
  expect(gateway?.left).toBe((netmask?.right ?? 0) + 16);
});

test('children that change places keep what was typed in them', async () => {
  const { getByLabelText, rerender } = await render(<SpacingStack>{inputs('Address', 'Gateway')}</SpacingStack>);
  // The inputs are uncontrolled, so the text lives in the element and is lost if that is made
  // anew.
  await userEvent.fill(getByLabelText('Address'), '192.0.2.10');
  await rerender(<SpacingStack>{inputs('Gateway', 'Address')}</SpacingStack>);
  await expect.element(getByLabelText('Address')).toHaveValue('192.0.2.10');
});
