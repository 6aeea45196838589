/*
 * Renders a `TokenBox` in its variants and compares its padding and colours with fixed values. The
 * text stands directly in the box, so finding the text finds the framed element itself.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { TokenBox, type TokenBoxProps } from './token-box.tsx';

const remove = () => undefined;
const usual = { paddingInlineStart: '8px', paddingInlineEnd: '4px', color: 'rgb(22, 25, 31)', borderColor: 'rgb(0, 115, 187)' };

// Each row lists only what differs from `usual`. A token that cannot be removed, for example,
// changes the end padding from 4px to 8px and must keep the other three values.
test.each<[string, Partial<TokenBoxProps>, Partial<typeof usual>]>([
  ['that can be removed', { onRemove: remove }, {}],
  ['that cannot', {}, { paddingInlineEnd: '8px' }],
  ['without padding', { disablePadding: true }, { paddingInlineStart: '0px', paddingInlineEnd: '0px' }],
  ['inline', { inline: true }, { paddingInlineStart: '4px' }],
  ['read-only', { onRemove: remove, readOnly: true }, { borderColor: 'rgb(234, 237, 237)' }],
  [
    'read-only and disabled',
    { onRemove: remove, readOnly: true, disabled: true },
    { color: 'rgb(170, 183, 184)', borderColor: 'rgb(213, 219, 219)' },
  ],
])('a token %s looks as it should', async (_kind, props, look) => {
  const { getByText } = await render(
    <TokenBox name="Fibre 1" {...props}>
      Fibre 1
    </TokenBox>,
  );
  const style = getComputedStyle(getByText('Fibre 1').element());
  expect(Object.fromEntries(Object.keys(usual).map((name) => [name, style[name as keyof typeof usual]]))).toEqual({ ...usual, ...look });
});
