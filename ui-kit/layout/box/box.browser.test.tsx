/*
 * Renders `Box` with one set of props at a time and compares the computed style, so the class
 * names and the stylesheet are tested together.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Box, type BoxProps } from './box.tsx';

const padding = (...sides: string[]) => ({ padding: sides.join(' ') });

// A named side wins over `vertical`, in whichever order they are written: `top: 'l'` with
// `vertical: 'xs'` gives 20px above and 8px below.
test.each<[BoxProps, Partial<CSSStyleDeclaration>]>([
  [
    { variant: 'h1', fontSize: 'body-s' },
    { fontSize: '12px', fontWeight: '400', color: 'rgb(22, 25, 31)' },
  ],
  [{ variant: 'key-label', color: 'text-status-error' }, { color: 'rgb(209, 50, 18)' }],
  [{ variant: 'value-large' }, { color: 'rgb(1, 2, 3)', fontSize: '44px' }],
  [{ variant: 'inline-code' }, { color: 'rgb(22, 25, 31)' }],
  [{ variant: 'small', display: 'block' }, { display: 'block' }],
  [{ variant: 'p', padding: 'n' }, padding('0px')],
  [{ variant: 'p', padding: { top: 'l' } }, padding('20px', '0px', '4px')],
  [{ padding: { vertical: 'l', top: 'xs' } }, padding('20px', '0px')],
  [{ padding: { top: 'l', vertical: 'xs', right: 'm' } }, padding('20px', '16px', '8px', '0px')],
  [{ margin: { left: 'm' }, dir: 'rtl' }, { margin: '0px 16px 0px 0px' }],
])('%o', async (props, look) => {
  // No kit colour is expected to be `rgb(1, 2, 3)`, so finding it on `value-large` shows that the
  // colour is inherited.
  const { getByText } = await render(
    <div style={{ color: 'rgb(1, 2, 3)' }}>
      <Box {...props}>Port 1</Box>
    </div>,
  );
  expect(getComputedStyle(getByText('Port 1').element())).toMatchObject(look);
});
