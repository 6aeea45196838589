/*
 * Compares computed colours of a pressed `ToggleButton` with fixed values at rest, and with those
 * of a plain `Button` while hovered, held down and disabled. Both variants run through the same
 * steps. There is one mouse for the whole page, so the buttons are tried one after the other.
 */
import { expect, test } from 'vitest';
import { commands, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../button/button.tsx';
import { ToggleButton } from './toggle-button.tsx';

const lookOf = (button: Element) => {
  const { color, backgroundColor, borderBlockStartColor } = getComputedStyle(button);
  return [color, backgroundColor, borderBlockStartColor];
};

test.each([
  ['normal', ['rgb(22, 25, 31)', 'rgb(234, 237, 237)', 'rgb(84, 91, 100)']],
  ['icon', ['rgb(22, 25, 31)', 'rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0)']],
] as const)('a pressed toggle of variant %s looks pressed at rest, and like any button in other states', async (variant, pressedLook) => {
  // Red is given for the resting look only, and `pressedLook` holds no red: the pressed colours
  // must win over a caller's `look`.
  const look = { 'color-default': 'red', 'background-default': 'red', 'border-color-default': 'red' };
  const { getByRole } = await render(
    <>
      <ToggleButton variant={variant} pressed look={look} aria-label="Toggle" />
      <ToggleButton variant={variant} pressed disabled aria-label="Disabled toggle" />
      <Button variant={variant} aria-label="Plain" />
      <Button variant={variant} disabled aria-label="Disabled plain" />
    </>,
  );
  // Reads the colours between mouse down and mouse up, then moves the pointer away so that the
  // next button starts from rest. `exact` is needed because "Toggle" would also match "Disabled
  // toggle".
  const held = async (name: string) => {
    const button = getByRole('button', { name, exact: true });
    await userEvent.hover(button);
    const hovered = lookOf(button.element());
    await commands.mouse('down');
    const active = lookOf(button.element());
    await commands.mouse('up');
    await userEvent.unhover(button);
    return { hovered, active };
  };
  const toggle = getByRole('button', { name: 'Toggle', exact: true });
  await userEvent.unhover(toggle);
  expect(lookOf(toggle.element())).toEqual(pressedLook);
  expect(await held('Toggle')).toEqual(await held('Plain'));
  const [disabled, disabledPlain] = ['Disabled toggle', 'Disabled plain'].map((name) => lookOf(getByRole('button', { name }).element()));
  expect(disabled).toEqual(disabledPlain);
});
