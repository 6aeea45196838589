/*
 * Checks the expandable section by keyboard and mouse: opening and closing, state that its owner
 * holds, focus, and the fade-in. The tests look at what the operator meets, such as visibility,
 * the focused element and ARIA attributes, and read the computed style only for the animation.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ExpandableSection, type ExpandableSectionProps } from './expandable-section.tsx';

test.each(['default', 'inline', 'footer', 'compact', 'container', 'navigation'] as const)(
  'the keyboard opens and closes the variant %s, whose content keeps its state and is out of reach while closed',
  async (variant) => {
    const { getByRole, getByLabelText } = await render(
      <ExpandableSection variant={variant} header="Time servers">
        <input aria-label="Address" />
      </ExpandableSection>,
    );
    // The same query fits all six variants. In `navigation` the button holds only the caret and
    // takes its name from the header beside it through `aria-labelledby`.
    const header = getByRole('button', { name: 'Time servers' });
    const address = getByLabelText('Address');
    await expect.element(address).not.toBeVisible();

    await userEvent.tab();
    await userEvent.keyboard('{Enter}');
    await expect.element(header).toHaveAttribute('aria-expanded', 'true');
    // Follows `aria-controls` to the content, which proves that the id it names exists and belongs
    // to the element around the input.
    const content = document.getElementById(header.element().getAttribute('aria-controls') ?? '');
    expect(content?.contains(address.element())).toBe(true);
    await userEvent.fill(address, '10.20.4.1');

    // Goes back from the input to the header's button. Space then closes the section and, pressed
    // once more, opens it. The input is uncontrolled, so the text typed before is still there only
    // if the element was never unmounted.
    await userEvent.tab({ shift: true });
    await userEvent.keyboard(' ');
    await expect.element(address).not.toBeVisible();
    await userEvent.keyboard(' ');
    await expect.element(address).toBeVisible();
    await expect.element(address).toHaveValue('10.20.4.1');
  },
);

test('a section that its owner controls opens when the owner says so', async () => {
  const change = vi.fn();
  const section = (expanded: boolean) => (
    <ExpandableSection header="Time servers" expanded={expanded} onChange={change}>
      10.20.4.1
    </ExpandableSection>
  );
  const { getByRole, getByText, rerender } = await render(section(false));
  await userEvent.click(getByRole('button'));
  // The click reports the wanted state, `true`, and changes nothing by itself. The content becomes
  // visible only after the owner passes `expanded` as true.
  expect(change.mock.calls).toEqual([[true]]);
  await expect.element(getByText('10.20.4.1')).not.toBeVisible();
  await rerender(section(true));
  await expect.element(getByText('10.20.4.1')).toBeVisible();
});

/**
 * The action exists only while the section is open, so the header gets a new neighbour in the same
 * update that opens it.
 */
function Addresses({ variant }: Pick<ExpandableSectionProps, 'variant'>) {
  const [isExpanded, setExpanded] = useState(false);
  return (
    <ExpandableSection
      variant={variant}
      header="Addresses"
      headerActions={isExpanded && <button type="button">Add address</button>}
      expanded={isExpanded}
      onChange={setExpanded}
    />
  );
}

// The focus survives only if React keeps the very same button element. Were the header built
// differently with and without actions, the button would be mounted anew and lose the focus.
test.each(['default', 'container'] as const)('the header keeps the focus when actions come with the content: %s', async (variant) => {
  const { getByRole } = await render(<Addresses variant={variant} />);
  await userEvent.click(getByRole('button', { name: 'Addresses' }));
  await expect.element(getByRole('button', { name: 'Add address' })).toBeVisible();
  await expect.element(getByRole('button', { name: 'Addresses' })).toHaveFocus();
});

test('the content fades in when it is opened, not when it is open from the start', async () => {
  const { getByRole, getByText } = await render(
    <ExpandableSection header="Time servers" defaultExpanded>
      10.20.4.1
    </ExpandableSection>,
  );
  const animation = () => getComputedStyle(getByText('10.20.4.1').element()).animationName;
  expect(animation()).toBe('none');
  // The first click closes the section, the second opens it. Only this second opening follows a
  // closed state, so only now does the animation apply.
  await userEvent.click(getByRole('button'));
  await userEvent.click(getByRole('button'));
  expect(animation()).toContain('fade-in');
});
