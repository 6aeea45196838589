/*
 * Checks in a real browser what the checkbox, the toggle and the radio have in common. The same
 * tests run over a table of the three, for the read-only state and for the ring of the focus.
 * Another test reads the accessibility tree through the debugging protocol of the browser, since
 * only that shows how names, descriptions and states from a field and its control come together.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { Checkbox } from '../checkbox/checkbox.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { RadioControl } from '../radio-group/radio-control.tsx';
import { RadioGroup } from '../radio-group/radio-group.tsx';
import { Toggle } from '../toggle/toggle.tsx';
import type { ChoiceProps } from './choice-frame.tsx';

/**
 * The first entry is the ARIA role, which finds the control and stands in the name of the test.
 */
const controls = [
  ['checkbox', Checkbox],
  ['switch', Toggle],
  ['radio', RadioControl],
] as const;

test.each(controls)('a read-only %s can be focused, but neither keys nor presses change it', async (role, Control) => {
  const change = vi.fn();
  function Example(props: Partial<ChoiceProps>) {
    const [isChecked, setChecked] = useState(false);
    // Counts the call and turns the state, so a press that got through would show twice: in the
    // mock and in the control.
    const turn = () => {
      change();
      setChecked(!isChecked);
    };
    return <Control {...props} checked={isChecked} onChange={turn} label="Time server" description="For the network." />;
  }
  const { getByRole, getByText, rerender } = await render(<Example readOnly />);
  const control = getByRole(role);
  // The blank between the braces is a key press too: Space, which would turn a checkbox. The
  // arrows are there for the radio.
  await userEvent.keyboard('{Tab} {ArrowDown}{ArrowRight}');
  await expect.element(control).toHaveFocus();
  for (const target of [control, getByText('Time server'), getByText('For the network.')]) await userEvent.click(target);
  expect(change).not.toHaveBeenCalled();
  await expect.element(control).not.toBeChecked();

  // The same component without `readOnly` proves that the presses above could have worked. Exactly
  // one call also shows that a press on the description is not counted twice.
  await rerender(<Example />);
  await userEvent.click(getByText('For the network.'));
  expect(change).toHaveBeenCalledOnce();
  await expect.element(control).toBeChecked();
});

test('the browser tells assistive technology the name, the texts and the state of each', async () => {
  // The three fields differ on purpose: a control with a label of its own, one that has to take
  // its name from the field, and a group whose options have their own names.
  await render(
    <>
      <FieldWrapper label="Certificate" description="Of the device." error="Compare it.">
        <Checkbox checked={false} indeterminate label="Same fingerprint" description="It has 20 pairs." onChange={() => {}} />
      </FieldWrapper>
      <FieldWrapper label="Remote access" constraint="For a day.">
        <Toggle checked onChange={() => {}} />
      </FieldWrapper>
      <FieldWrapper label="Address" error="Choose one.">
        <RadioGroup options={[{ value: 'Static', description: 'It stays.' }, { value: 'Automatic' }]} value="Static" onChange={() => {}} />
      </FieldWrapper>
    </>,
  );
  // Sorted, so the order in the tree does not matter. The checkbox reads its own description
  // first, then that of the field, then the error. The error of the address marks the group, not
  // its radios.
  expect((await accessibilityTree()).sort()).toEqual([
    'checkbox "Same fingerprint": It has 20 pairs. Of the device. Compare it. (mixed, invalid)',
    'radio "Automatic": - (false)',
    'radio "Static": It stays. (true)',
    'radiogroup "Address": Choose one. (invalid)',
    'switch "Remote access": For a day. (true)',
  ]);
});

interface Node {
  role: { value: string };
  name?: { value: string };
  description?: { value: string };
  properties?: { name: string; value: { value: string } }[];
}

/** The controls as the browser hands them on. */
async function accessibilityTree() {
  const session = cdp() as unknown as { send: <Result>(method: string, options?: object) => Promise<Result> };
  // The controls are looked up in the first child frame of the page, so its id has to be found
  // before the tree can be asked for.
  const { frameTree } = await session.send<{ frameTree: { childFrames: [{ frame: { id: string } }] } }>('Page.getFrameTree');
  const { nodes } = await session.send<{ nodes: Node[] }>('Accessibility.getFullAXTree', { frameId: frameTree.childFrames[0].frame.id });
  return nodes
    .filter(({ role }) => /^(checkbox|switch|radio|radiogroup)$/.test(role.value))
    .map(({ role, name, description, properties }) => {
      const read = (wanted: string) => properties?.find((property) => property.name === wanted)?.value.value;
      // An unchecked control gives the text "false", which is truthy and stays in the list. A
      // radiogroup has no `checked`, so that entry drops out.
      const states = [read('checked'), read('invalid') === 'true' && 'invalid'].filter(Boolean);
      return `${role.value} "${name?.value}": ${description?.value ?? '-'} (${states.join(', ')})`;
    });
}

test.each(controls)('the ring around a %s has its shape, and shows for the keyboard only', async (role, Control) => {
  const { getByRole } = await render(
    <Kit>
      <Control aria-label="Time server" checked={false} onChange={() => {}} />
    </Kit>,
  );
  const control = getByRole(role);
  // The ring is drawn by a pseudo-element of the element right after the input, so moving that
  // element breaks this lookup.
  const ring = () => getComputedStyle(control.element().nextElementSibling as Element, '::before');
  await userEvent.click(control);
  await expect.element(control).toHaveFocus();
  expect(ring().boxShadow).toBe('none');
  // Leaves the control and comes back by keyboard. The press before had already focused it, but
  // without a ring.
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}{Tab}');
  await expect.element(control).toHaveFocus();
  expect(ring().boxShadow).toBe('rgb(0, 115, 187) 0px 0px 0px 2px');
  expect(ring().borderRadius).toBe(role === 'radio' ? '50%' : '2px');
});
