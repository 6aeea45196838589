/*
 * Checks that the number of columns follows the width and that `columns` is only the upper limit.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { KeyValuePairs, Pair } from './key-value-pairs.tsx';

test.each([
  [600, 3],
  [300, 2],
  [200, 1],
])('in %d pixels %d of three columns have room', async (inlineSize, expected) => {
  const { getByRole } = await render(
    <KeyValuePairs columns={3} style={{ inlineSize }}>
      {['Model', 'Address', 'State'].map((label) => (
        <Pair key={label} label={label}>
          –
        </Pair>
      ))}
    </KeyValuePairs>,
  );
  // Terms in one column share their left edge. Three terms in two columns give two different
  // edges, so the set has 2.
  const places = getByRole('term')
    .elements()
    .map((term) => term.getBoundingClientRect().left);
  expect(new Set(places).size).toBe(expected);
});
