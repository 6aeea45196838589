/*
 * Renders the table in a real browser and drives it with keys, pointer and scrolling, then reads
 * focus, layout and ARIA from the page. `Devices` holds the rows, the selection and what is
 * expanded, and lets the props of a case override them; a `rerender` with other rows plays data
 * that changes under the user. The place of the focus is read through `focused`, as the title of
 * the row and the index of the cell. Steps within a test build on each other, so their order
 * matters. What settles only after rendering is awaited with `expect.poll`.
 */
import { clearAnnouncer } from '@react-aria/live-announcer';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { Button } from '../../forms/button/button.tsx';
import { ButtonDropdown } from '../../forms/button-dropdown/button-dropdown.tsx';
import { Kit } from '../../kit.tsx';
import type { Column } from './column.ts';
import { Table, type TableProps } from './table.tsx';
import { useCollection } from './use-collection.ts';

interface Device {
  name: string;
  used?: number;
  members?: readonly Device[];
}

/**
 * State has no `value`, and so no control for sorting in its header: the tests that count Tab
 * stops rely on this. Name holds a link, which gives each row a control even without selection.
 */
const columns: readonly Column<Device>[] = [
  { id: 'name', header: 'Name', value: ({ name }) => name, cell: ({ name }) => <a href={`#${name}`}>{name}</a> },
  { id: 'used', header: 'Used', value: ({ used }) => used },
  { id: 'state', header: 'State', cell: () => 'Unlocked' },
];

/**
 * `used` runs from 0 to 6 and starts again: D1 has 0, D7 has 6, D8 has 0. The names are unique, as
 * they serve as keys.
 */
const makeDevices = (count: number) => Array.from({ length: count }, (_, index): Device => ({ name: `D${index + 1}`, used: index % 7 }));

interface DevicesProps extends Partial<TableProps<Device>> {
  count?: number;
  width?: number;
  /** Of eight rows each. */
  page?: number;
}

/**
 * `props` are spread last, so `rows` or `selected` from a case win over the collection and the
 * state. The rows are made once, on the first render: another `count` in a `rerender` changes
 * nothing. Without `page` no page size is passed.
 */
function Devices({ count = 20, width = 600, page, dir, ...props }: DevicesProps) {
  const [rows] = useState(() => makeDevices(count));
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set());
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(new Set());
  const { table } = useCollection(rows, { columns, ...(page && { pageSize: 8, start: { text: '', page } }) });
  return (
    <Kit visualRefresh motionOff>
      <div dir={dir} style={{ inlineSize: width }}>
        <Table
          aria-label="Devices"
          columns={columns}
          {...table}
          keyOf={({ name }) => name}
          selected={selected}
          onSelect={setSelected}
          expanded={expanded}
          onExpand={setExpanded}
          {...props}
        />
        <button type="button">After</button>
      </div>
    </Kit>
  );
}

const table = () => page.getByLabelText('Devices', { exact: true }).element() as HTMLTableElement;
/**
 * The element that scrolls sideways; tests set its `scrollLeft`.
 */
const wrapper = () => table().parentElement as HTMLElement;
const box = (name: string) => page.getByRole('checkbox', { name, exact: true });
/** The text of the cell that has the focus, or that what has it stands in. */
const focused = () => {
  // Gives "D2 4" for the fifth cell in the row of D2, and "Name 0" for the first in the header
  // row. Where rows can be selected, cell 0 holds the box and the columns start at 1. Outside the
  // table it gives the text of what has the focus, such as "After".
  const cell = document.activeElement?.closest('td, th') as HTMLTableCellElement | null;
  return cell ? `${cell.parentElement?.querySelector('th')?.textContent} ${cell.cellIndex}` : document.activeElement?.textContent;
};
/**
 * Names come in the order of the rows, not in that of the clicks.
 */
const selectedNames = () =>
  page
    .getByRole('row', { selected: true })
    .elements()
    .map((row) => row.querySelector('th')?.textContent)
    .join(' ');

test('a table whose rows can be selected is one Tab stop, in which arrows, Home and End lead from cell to cell', async () => {
  const notes: Column<Device> = { id: 'notes', header: 'Notes', cell: () => <input aria-label="Notes" /> };
  await render(<Devices selection="multi" columns={[...columns, notes]} />);
  // Each entry goes on from the place where the last one ended. Enter or F2 leads into the field,
  // where letters and arrows belong to the text: after "Pier", ArrowLeft and ArrowUp the focus is
  // still in D2 4. Escape or F2 leads out again, and the next arrow moves between cells.
  for (const [keys, place] of [
    ['{Tab}', 'Name 0'],
    ['{ArrowDown}', 'D1 0'],
    ['{ArrowRight}', 'D1 1'],
    ['{ArrowRight}{ArrowDown}', 'D2 2'],
    ['{End}', 'D2 4'],
    ['{Enter}Pier{ArrowLeft}{ArrowUp}', 'D2 4'],
    ['{Escape}{ArrowDown}', 'D3 4'],
    ['{F2}{Home}{F2}{ArrowUp}', 'D2 4'],
    ['{Home}', 'D2 0'],
    ['{Control>}{End}{/Control}', 'D20 4'],
    ['{Control>}{Home}{/Control}', 'Name 0'],
    ['{Tab}', 'After'],
    ['{Shift>}{Tab}{/Shift}', 'Name 0'],
  ]) {
    await userEvent.keyboard(keys as string);
    // The keys serve as the message, so a failure names its step.
    expect(focused(), keys).toBe(place);
  }
});

test('a table whose rows come late is one Tab stop, too, and starts with its first control', async () => {
  const { rerender } = await render(<Devices rows={[]} selection="multi" />);
  // Without the empty `rows`, the twenty of the collection come through.
  await rerender(<Devices selection="multi" />);
  await userEvent.keyboard('{Tab}');
  await expect.element(box('Select all')).toHaveFocus();
  await userEvent.keyboard('{Tab}');
  expect(focused()).toBe('After');
});

test('Tab leads through the controls of a table in which nothing is selected', async () => {
  await render(<Devices count={2} />);
  const places = [];
  for (let step = 0; step < 5; step++) {
    await userEvent.keyboard('{Tab}');
    places.push(focused());
  }
  // Two headers that sort, two links, and then the button after the table. The header of State is
  // no stop, since that column cannot be sorted.
  expect(places).toEqual(['Name 0', 'Name 1', 'D1 0', 'D2 0', 'After']);
});

test('the focus stays on a name while the table becomes a tree and back, and Tab leads through all controls again', async () => {
  const rows = [{ name: 'D1' }, { name: 'D2' }];
  const { rerender } = await render(<Devices rows={rows} />);
  const link = page.getByRole('link', { name: 'D1' }).element();
  link.focus();
  // Archive is not expanded, so its member D2 is not shown and D1 and D2 are still there once
  // each.
  await rerender(<Devices rows={[{ name: 'Archive', members: rows.slice(1) }, ...rows]} childrenOf={({ members }) => members} />);
  // Compares the element itself, not its text: a new link that was given the focus would not pass.
  expect(document.activeElement).toBe(link);
  await rerender(<Devices rows={rows} />);
  expect(document.activeElement).toBe(link);
  // A single Tab stop for the whole table, left over from the tree, would lead to "After" here
  // instead of D2.
  await userEvent.keyboard('{Tab}');
  expect(focused()).toBe('D2 0');
});

test('Tab reaches the button in place of the rows, where nothing is left to be selected', async () => {
  // With no `value` to sort by and plain text in the cells, the boxes are the only controls. Once
  // the rows are gone, the focus must not be caught by a box that has nothing to select.
  const nameOnly: Column<Device>[] = [{ id: 'name', header: 'Name', cell: ({ name }) => name }];
  const clear = <button type="button">Clear search</button>;
  const { rerender } = await render(<Devices columns={nameOnly} selection="multi" />);
  await userEvent.keyboard('{Tab}');
  await rerender(<Devices columns={nameOnly} rows={[]} empty={clear} selection="multi" />);
  await userEvent.keyboard('{Tab}');
  await expect.element(page.getByRole('button', { name: 'Clear search' })).toHaveFocus();
});

test('Enter and Space sort by a column, there and back, and the focus stays on its header', async () => {
  await render(<Devices selection="multi" />);
  const used = page.getByRole('columnheader', { name: 'Used' });
  // Tab leads to the box in the header, the first arrow to Name and the second to Used, which is
  // cell 2.
  await userEvent.keyboard('{Tab}{ArrowRight}{ArrowRight}');
  // D1 is the first with 0, the lowest value. D7 and D14 share the highest, 6, and D7 comes first
  // among equals.
  for (const [key, order, first] of [
    ['{Enter}', 'ascending', 'D1'],
    [' ', 'descending', 'D7'],
  ]) {
    await userEvent.keyboard(key as string);
    await expect.element(used).toHaveAttribute('aria-sort', order);
    expect(table().tBodies[0]?.rows[0]?.querySelector('th')?.textContent).toBe(first);
    expect(focused()).toBe('Name 2');
  }
});

test('Shift selects all up to the last choice, and the box in the header all that can be selected', async () => {
  await render(<Devices count={6} selection="multi" canSelect={({ name }) => name !== 'D3'} />);
  const all = box('Select all');
  // This click sets the start of the range that the click with Shift closes.
  await userEvent.click(box('D2'));
  await userEvent.keyboard('{Shift>}');
  await userEvent.click(box('D5'));
  await userEvent.keyboard('{/Shift}');
  // The range from D2 to D5 leaves out D3, which `canSelect` refuses.
  expect(selectedNames()).toBe('D2 D4 D5');
  await expect.element(all).toBePartiallyChecked();
  // From a partial selection the box first selects the rest. The second click clears, since by
  // then all but D3 are selected, and D3 does not count.
  await userEvent.click(all);
  expect(selectedNames()).toBe('D1 D2 D4 D5 D6');
  await userEvent.click(all);
  expect(selectedNames()).toBe('');
  await expect.element(box('D3')).toBeDisabled();
});

// Twenty rows in pages of eight make 8, 8 and 4.
test.each([
  [1, 'D1 D2 D3 D4 D5 D6 D7 D8'],
  [2, 'D9 D10 D11 D12 D13 D14 D15 D16'],
  [3, 'D17 D18 D19 D20'],
])('page %i has its rows from the first to the last', async (page, names) => {
  // `page` is the number of the case here and hides the imported `page`; `table()` still uses the
  // import, as it is defined outside.
  await render(<Devices page={page} />);
  expect([...(table().tBodies[0]?.rows ?? [])].map((row) => row.cells[0]?.textContent).join(' ')).toBe(names);
});

test('of two thousand rows only some are in the page, and the keyboard reaches all', async () => {
  await render(<Devices count={2000} selection="multi" />);
  expect(table().rows.length).toBeLessThan(80);
  // Taken before the jump, to be compared at the end: the rows that are not rendered must take up
  // the same room wherever the focus stands, or the scrollbar would jump.
  const { scrollHeight } = document.documentElement;
  await userEvent.keyboard('{Tab}{Control>}{End}{/Control}');
  expect(focused()).toBe('D2000 3');
  // The focus may reach D2000 before its neighbours are rendered, so the test waits for them
  // before it goes up.
  await expect.poll(() => table().querySelectorAll('tbody tr:not([aria-hidden])').length).toBeGreaterThan(20);
  await userEvent.keyboard('{ArrowUp}{ArrowUp}{ArrowUp}');
  expect(focused()).toBe('D1997 3');
  expect(table().rows.length).toBeLessThan(80);
  // The header is row 1, so D1997 is row 1998. The index counts all rows, not just the rendered
  // ones.
  expect(document.activeElement?.closest('tr')?.ariaRowIndex).toBe('1998');
  expect(document.documentElement.scrollHeight).toBe(scrollHeight);
});

test('rows come into sight as the page scrolls', async () => {
  await render(<Devices count={2000} />);
  window.scrollTo(0, 20_000);
  // A point within a rendered row gives its index. Where no row is rendered yet there is none, and
  // the poll tries again.
  await expect.poll(() => document.elementFromPoint(100, 300)?.closest('tr')?.ariaRowIndex).toBeTruthy();
});

test('rows that can be expanded say so, and those below them how deep they stand', async () => {
  const rows = [{ name: 'Archive', members: [{ name: 'A1', members: [{ name: 'Deep' }] }] }, { name: 'Pier 9' }];
  await render(<Devices rows={rows} childrenOf={({ members }) => members} />);
  // The order counts: the button of A1 exists only once Archive is expanded.
  for (const name of ['Archive', 'A1']) await userEvent.click(page.getByRole('button', { name, expanded: false }));
  const lines = page.getByRole('row').elements().slice(1);
  // Rows without members have no `aria-expanded` at all, hence null rather than "false".
  expect(lines.map((row) => [row.querySelector('a')?.textContent, row.ariaLevel, row.ariaExpanded])).toEqual([
    ['Archive', '1', 'true'],
    ['A1', '2', 'true'],
    ['Deep', '3', null],
    ['Pier 9', '1', null],
  ]);
});

test.each(['ltr', 'rtl'])('in %s text a header that sticks stands over its columns, and is there once for all but the eye', async (dir) => {
  // Three columns of 300 pixels in a place of 600 make the table scroll sideways, so that the copy
  // of the header has something to follow.
  await render(<Devices dir={dir} resizable stickyHeader columns={columns.map((column) => ({ ...column, width: 300 }))} />);
  const copies = document.querySelectorAll('[aria-hidden="true"] thead th');
  const starts = (cells: Iterable<Element>) => [...cells].map((cell) => cell.getBoundingClientRect().left);
  // Compares the left edge of each title in the copy with that of the real one. Half a pixel is
  // allowed for rounding, and the poll gives the scrolling time to reach the copy.
  const expectAligned = () =>
    expect
      .poll(() => starts(copies).map((start, index) => Math.abs(start - (starts(table().tHead?.rows[0]?.cells ?? [])[index] ?? 0)) < 0.5))
      .toEqual([true, true, true]);
  await expectAligned();
  // In text from right to left `scrollLeft` starts at 0 and falls below it, so -200 scrolls as far
  // towards the end as 200 does in the other direction.
  wrapper().scrollLeft = dir === 'rtl' ? -200 : 200;
  await expectAligned();
  // Two Tabs lead past the title of Name to its resizer, the first of the stops below. Moving the
  // focus must not pull the two headers apart.
  await userEvent.keyboard('{Tab}{Tab}{ArrowRight}');
  await expectAligned();

  // Queries by role leave out what is `aria-hidden`, so the copy does not double the three
  // headers.
  expect(page.getByRole('columnheader').elements()).toHaveLength(3);
  const stops = [document.activeElement];
  for (let step = 0; step < 5; step++) {
    await userEvent.keyboard('{Tab}');
    stops.push(document.activeElement);
  }
  // A resizer is known by its label, other controls by their text. Nothing in the copy is among
  // the stops, and State has only its resizer.
  expect(stops.map((stop) => stop?.ariaLabel ?? stop?.textContent)).toEqual([
    'Width of Name',
    'Used',
    'Width of Used',
    'Width of State',
    'D1',
    'D2',
  ]);
});

test('columns are resized by keys and by the pointer, and Escape puts them back', async () => {
  await render(<Devices resizable selection="multi" />);
  const resizer = page.getByRole('separator', { name: 'Width of Name' });
  // Cell 0 holds the box, so cell 1 is Name.
  const width = () => Math.round(table().tHead?.rows[0]?.cells[1]?.getBoundingClientRect().width ?? 0);
  // The columns fill the wrapper exactly before anything is resized, with nothing to scroll.
  expect(wrapper().scrollWidth).toBe(wrapper().clientWidth);
  const before = width();

  // The box, then the title of Name, then its resizer: the last two are controls of the same cell.
  await userEvent.keyboard('{Tab}{ArrowRight}{ArrowRight}');
  expect(document.activeElement).toBe(resizer.element());
  // Enter starts resizing, and each arrow then changes the width by 10 pixels. Escape takes both
  // steps back.
  await userEvent.keyboard('{Enter}{ArrowRight}{ArrowRight}');
  expect(width()).toBe(before + 20);
  await userEvent.keyboard('{Escape}');
  expect(width()).toBe(before);
  // The second Enter keeps the width and gives the arrows back to the table. So only the first
  // ArrowLeft takes off 10 pixels, and the other moves the focus, which stays within the same
  // cell.
  await userEvent.keyboard('{Enter}{ArrowLeft}{Enter}{ArrowLeft}');
  expect(width()).toBe(before - 10);
  expect(focused()).toBe('Name 1');

  // The exact width depends on where the pointer lets go, so the check asks only for clearly more
  // than before.
  await userEvent.dragAndDrop(resizer, page.getByRole('columnheader', { name: 'State' }));
  expect(width()).toBeGreaterThan(before + 50);
});

test('the focus never lies under the header or a column that stays in view', async () => {
  await render(<Devices count={60} width={300} resizable stickyHeader selection="multi" stickyColumns={{ first: 1 }} />);
  const edges = () => document.activeElement?.closest('td, th')?.getBoundingClientRect() as DOMRect;
  // Scrolled sideways first, so that cells lie under the columns that stay.
  wrapper().scrollLeft = 200;
  await userEvent.keyboard('{Tab}{Control>}{End}{/Control}');
  // Starting from D60, 35 steps up lead well past the rows in sight. Moving up brings each row in
  // from the top, where the header could cover it.
  await userEvent.keyboard(`{ArrowLeft}${'{ArrowUp}'.repeat(35)}`);
  expect(focused()).toMatch(/^D\d+ 2$/);
  // The box is cell 0 and the name cell 1, whose right edge is where the columns that stay end.
  const nameCell = document.activeElement?.closest('tr')?.cells[1]?.getBoundingClientRect();
  // If a cell is not found, `Infinity` makes the check fail instead of passing by chance.
  expect(edges().left).toBeGreaterThanOrEqual(nameCell?.right ?? Infinity);
  const header = document.querySelector('[aria-hidden] thead')?.getBoundingClientRect();
  // One pixel is allowed for rounding.
  expect(edges().top).toBeGreaterThanOrEqual((header?.bottom ?? Infinity) - 1);
});

test('a cell that stays in view does so with the focus on it', async () => {
  await render(<Devices selection="multi" stickyColumns={{ last: 1 }} />);
  // First the last cell of the header, then the one below it in D1, as both kinds of cell have to
  // stick.
  for (const keys of ['{Tab}{End}', '{ArrowDown}']) {
    await userEvent.keyboard(keys);
    const cell = document.activeElement?.closest('td, th') as Element;
    expect(getComputedStyle(cell).position).toBe('sticky');
    // The ring is drawn as a shadow of `::before`, so the cell's own style would not show it.
    expect(getComputedStyle(cell, '::before').boxShadow, 'the ring').not.toBe('none');
  }
});

test('nothing shows through a column that stays in view, also where the table has no ground of its own', async () => {
  await render(<Devices variant="embedded" selection="multi" stickyColumns={{ first: 1 }} />);
  // The box and the name, in the header and in the first row: four cells.
  const cells = () => [...table().rows].slice(0, 2).flatMap((row) => [...row.cells].slice(0, 2));
  const looks = () => cells().map((cell) => [getComputedStyle(cell).position, getComputedStyle(cell).backgroundColor]);
  // A colour that lets something through is reported as `rgba(`, so `rgb(` at the start means that
  // it covers what scrolls beneath.
  await expect.poll(looks).toEqual(Array(4).fill(['sticky', expect.stringMatching(/^rgb\(/)]));
});

test('columns that would cover all others in a narrow place scroll with them', async () => {
  const { rerender } = await render(<Devices width={600} resizable stickyColumns={{ first: 1, last: 1 }} />);
  const nameCell = () => getComputedStyle(page.getByRole('columnheader').first().element()).position;
  await expect.poll(nameCell).toBe('sticky');
  await rerender(<Devices width={300} resizable stickyColumns={{ first: 1, last: 1 }} />);
  // In half the width the same columns give up sticking, which shows in the computed position.
  await expect.poll(nameCell).toBe('relative');
});

test.each([
  ['a short table', 20],
  ['a long one', 2000],
])('in %s the focus stays with its row wherever that goes, and near when the row goes', async (_, count) => {
  const rows = makeDevices(count);
  const { rerender } = await render(<Devices rows={rows} selection="multi" />);
  await userEvent.keyboard('{Tab}{ArrowDown}{ArrowDown}{End}');
  const others = rows.filter(({ name }) => name !== 'D2');
  // D2 moves from the second place to the last but one, as a new object with the same name. Only
  // the key ties it to the row that had the focus. In the long table that place is far from the
  // rows rendered before.
  await rerender(<Devices rows={[...others.slice(0, -1), { name: 'D2' }, ...others.slice(-1)]} selection="multi" />);
  expect(focused()).toBe('D2 3');
  await rerender(<Devices rows={others} selection="multi" />);
  // With D2 gone, the row that followed it takes the focus, in its first cell: D20 or D2000.
  await expect.poll(focused).toBe(`D${count} 0`);
});

test('the focus stays with a row that comes under another title', async () => {
  const groups = { groups: ['Busy', 'Idle'], groupOf: ({ used }: Device) => (used ? 'Busy' : 'Idle') };
  const rows = [
    { name: 'D1', used: 1 },
    { name: 'D2', used: 1 },
  ];
  const { rerender } = await render(<Devices rows={rows} {...groups} selection="multi" />);
  // The title of a group is a stop for the arrows, too: the three steps lead to "Busy", D1 and D2.
  await userEvent.keyboard('{Tab}{ArrowDown}{ArrowDown}{ArrowDown}{End}');
  expect(focused()).toBe('D2 3');
  // Without `used`, D2 falls under "Idle". Its key is the same, and the cell must be, too.
  await rerender(<Devices rows={[{ name: 'D1', used: 1 }, { name: 'D2' }]} {...groups} selection="multi" />);
  expect(focused()).toBe('D2 3');
});

test('the focus stays with a row that comes under another title and loses the act that had it', async () => {
  const groups = { groups: ['Busy', 'Idle'], groupOf: ({ used }: Device) => (used ? 'Busy' : 'Idle') };
  // The button is there only while `used` is not 0 or undefined, so D1 loses it in the same render
  // that moves its row.
  const cell = ({ name, used }: Device) => used && <Button ref={passFocusOn}>Stop {name}</Button>;
  const withActs = [...columns, { id: 'acts', header: 'Acts', cell }];
  const rows = [{ name: 'D1', used: 1 }, { name: 'D2' }, { name: 'D3' }];
  const { rerender } = await render(<Devices rows={rows} columns={withActs} {...groups} selection="multi" />);
  page.getByRole('button', { name: 'Stop D1' }).element().focus();
  await rerender(<Devices rows={[{ name: 'D2' }, { name: 'D1' }, { name: 'D3' }]} columns={withActs} {...groups} selection="multi" />);
  // The cell is left open, since the button that had the focus no longer exists; only the row
  // counts.
  await expect.poll(focused).toMatch(/^D1 /);
});

test('the focus stays with a row that many others come before', async () => {
  const { rerender } = await render(<Devices />);
  await userEvent.click(page.getByRole('link', { name: 'D9' }));
  // D9 had eight rows before it and now has 391.
  await rerender(<Devices rows={makeDevices(400).reverse()} />);
  expect(focused()).toBe('D9 0');
});

test('the focus of a row that goes gets to another row, not to the title of a group', async () => {
  // `as const` keeps 'multi' from widening to string, which `selection` would not accept.
  const groups = { groups: ['Busy', 'Idle'], groupOf: ({ used }: Device) => (used ? 'Busy' : 'Idle'), selection: 'multi' } as const;
  const rows = [{ name: 'D1', used: 1 }, { name: 'D2' }, { name: 'D3' }];
  const { rerender } = await render(<Devices rows={rows} {...groups} />);
  page.getByRole('link', { name: 'D2' }).element().focus();
  // The title "Idle" stood right before D2 and D3 right after it. The focus has to pass over the
  // title.
  await rerender(<Devices rows={rows.filter(({ name }) => name !== 'D2')} {...groups} />);
  await expect.poll(focused).toMatch(/^D3 /);
});

test.each([
  ['goes', false],
  ['is gone, but still shown', true],
])('the focus of a row that %s never gets to an act on another row', async (_, isShown) => {
  const withActs = [...columns, { id: 'acts', header: 'Acts', cell: ({ name }: Device) => <button type="button">Start {name}</button> }];
  const rows = makeDevices(3);
  const { rerender } = await render(<Devices columns={withActs} rows={rows} />);
  page.getByRole('button', { name: 'Start D2' }).element().focus();
  // Either D2 is missing from the rows, or it is still among them and `isGone` marks it.
  const left = isShown ? { rows, isGone: ({ name }: Device) => name === 'D2' } : { rows: rows.filter(({ name }) => name !== 'D2') };
  await rerender(<Devices columns={withActs} {...left} />);
  // The focus lands on the link with the name, not on "Start D3": a key meant for D2 would
  // otherwise start another device.
  await expect.poll(() => document.activeElement?.textContent).toBe('D3');
});

test('an open menu stays at its row when that comes to another place', async () => {
  const cell = ({ name }: Device) => <ButtonDropdown aria-label={`Actions for ${name}`} items={[{ label: 'Reboot' }]} />;
  const withMenus = [...columns, { id: 'actions', header: 'Actions', cell }];
  const rows = makeDevices(8);
  const { rerender } = await render(<Devices columns={withMenus} rows={rows} />);
  const button = page.getByRole('button', { name: 'Actions for D1' });
  await userEvent.click(button);
  // The distance from the button down to the menu, which must be the same wherever the row stands.
  const gap = () => page.getByRole('menu').element().getBoundingClientRect().top - button.element().getBoundingClientRect().bottom;
  const before = gap();
  for (const place of [3, 5, 1]) {
    // Takes D1 out and puts it back after `place` others: for 3 the order is D2, D3, D4, D1, D5.
    await rerender(<Devices columns={withMenus} rows={[...rows.slice(1, place + 1), ...rows.slice(0, 1), ...rows.slice(place + 1)]} />);
    await expect.poll(gap).toBeCloseTo(before);
  }
});

test('a press beside what a cell holds does no harm to the keys', async () => {
  const errors: string[] = [];
  // An error thrown in an event handler does not reject the click but reaches the window, so it is
  // collected there.
  const onError = (event: ErrorEvent) => {
    errors.push(event.message);
    event.preventDefault();
  };
  addEventListener('error', onError);
  await render(<Devices count={2} selection="multi" />);
  // The point lies within the cell but beside the link, so the press hits nothing that can take
  // the focus itself.
  await userEvent.click(page.getByRole('rowheader', { name: 'D1' }), { position: { x: 150, y: 5 } });
  removeEventListener('error', onError);
  expect(errors).toEqual([]);
});

test('why there are no rows is announced', async () => {
  // The announcer is shared by the whole page, and texts from earlier tests could otherwise
  // satisfy the checks.
  clearAnnouncer('polite');
  const { rerender } = await render(<Devices rows={[]} loading="Loading devices" empty="No devices" />);
  const announced = () => document.querySelector('[data-live-announcer] [aria-live="polite"]')?.textContent;
  await expect.poll(announced).toContain('Loading devices');
  await rerender(<Devices rows={[]} loading={false} empty="No devices" />);
  await expect.poll(announced).toContain('No devices');
});
