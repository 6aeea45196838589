/*
 * Checks two things about the grid that need real layout: which element a press reaches in and
 * around a column, and how wide a column gets at different grid widths.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Grid, GridColumn } from './grid.tsx';

test('a press in a gutter reaches what lies beneath, a press on a column its content', async () => {
  const { getByTestId, getByText } = await render(
    <div data-testid="beneath" style={{ padding: 20 }}>
      <Grid>
        <GridColumn span={6}>Capacity</GridColumn>
        <GridColumn span={6}>Device</GridColumn>
      </Grid>
    </div>,
  );
  const device = getByText('Device').element();
  const { left, top } = device.getBoundingClientRect();
  // Takes the point relative to the top left corner of the "Device" content. So -5 as `x` lies in
  // the gutter before it, and -5 as `y` above it.
  const at = (x: number, y: number) => document.elementFromPoint(left + x, top + y);
  expect(at(1, 1)).toBe(device);
  for (const [x, y] of [
    [-5, 1],
    [1, -5],
  ] as const)
    expect(at(x, y)).toBe(getByTestId('beneath').element());
});

// 400px uses `default`, 12 of 12 parts. 500px uses `xxs`, 6 of 12, so 250px. 700px uses `xs`, 3 of
// 12, so 175px.
test.each([
  [400, 1],
  [500, 0.5],
  [700, 0.25],
])('in %i pixels a column takes %f of the row, as told for that width', async (width, share) => {
  const { getByTestId } = await render(
    <div style={{ inlineSize: width }}>
      <Grid noGutters>
        <GridColumn data-testid="column" span={{ default: 12, xxs: 6, xs: 3 }} />
      </Grid>
    </div>,
  );
  expect(getByTestId('column').element().getBoundingClientRect().width).toBe(width * share);
});
