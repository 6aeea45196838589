/*
 * Renders a column layout at fixed widths and reads back from the browser where its items and
 * lines ended up. The rows are worked out from offsets and the lines from computed border widths.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ColumnLayout } from './column-layout.tsx';

// Each digit is one item and a space starts a new row. At 700 pixels the fifth of five items
// stands alone in its row, yet has a line after it because it is not in the last of the four
// columns.
test.each([
  { columns: 4, width: 700, rows: '1234 5', before: '234', after: '1235', under: '1234' },
  { columns: 4, width: 500, rows: '12 34 5', before: '24', after: '135', under: '1234' },
  { columns: 3, width: 700, rows: '123 456', before: '2356', after: '1245', under: '123' },
  { columns: 4, width: 400, rows: '1 2 3', before: '', after: '', under: '12' },
] as const)(
  '$columns columns make the rows $rows in $width pixels, with lines where they belong',
  async ({ columns, width, ...expected }) => {
    const { getByTestId } = await render(
      <div style={{ inlineSize: width }}>
        <ColumnLayout data-testid="layout" columns={columns} variant="text-grid" verticalBorders horizontalBorders>
          {[...expected.rows.replaceAll(' ', '')].map((name) => (
            <span key={name}>{name}</span>
          ))}
        </ColumnLayout>
      </div>,
    );
    const items = [...(getByTestId('layout').element().firstElementChild?.children ?? [])] as HTMLElement[];
    // The first item is compared with itself, so the string never begins with a space.
    const rows = items.map((item, index) => (item.offsetTop > (items[index - 1] ?? item).offsetTop ? ' ' : '') + item.textContent).join('');
    const withLine = (side: string) =>
      items
        .filter((item) => getComputedStyle(item).getPropertyValue(`border-${side}-width`) === '1px')
        .map((item) => item.textContent)
        .join('');
    expect({ rows, before: withLine('inline-start'), after: withLine('inline-end'), under: withLine('block-end') }).toEqual(expected);
  },
);
