/*
 * Runs Select in a real browser, mostly through the Service wrapper, which holds the value and
 * puts a second field after the control. Keys and presses go in as an operator would give them,
 * and the tests then look at the focus, the highlighted option and the accessible names. The tests
 * of long lists also measure where rows and headers stand, so they depend on real layout.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Select, type SelectProps } from './select.tsx';

/**
 * The disabled option stands in the middle and starts like the one after it, so that both the
 * arrows and typed letters have to pass over it.
 */
const options = [{ value: 'Compute' }, { value: 'File share', disabled: true }, { value: 'File transfer' }, { value: 'Time' }];

/**
 * The value and its setter come after the spread props, so a test can change anything but these
 * two. The "Next" field gives Tab a place to go.
 */
function Service(props: Partial<SelectProps>) {
  const [value, setValue] = useState<string>();
  return (
    <Kit>
      <FieldWrapper label="Service">
        <Select options={options} placeholder="Choose" {...props} value={value} onChange={setValue} />
      </FieldWrapper>
      <input aria-label="Next" />
    </Kit>
  );
}

/**
 * The DOM focus stays on the list or the filter field while the highlight moves, so the
 * highlighted option is found through aria-activedescendant. Gives undefined when nothing is
 * highlighted.
 */
const highlighted = () => {
  const id = document.activeElement?.getAttribute('aria-activedescendant');
  return id ? document.getElementById(id)?.textContent : undefined;
};

// The first highlight is Compute. One ArrowDown passes the disabled File share and lands on File
// transfer; three lead to Time, since the third has nowhere to go and does not wrap around. In
// "file t" the space has to count as typed text, not as a choice.
test.each([
  ['{Enter}', 'Compute'],
  [' ', 'Compute'],
  ['{ArrowDown}', 'Compute'],
  ['{ArrowUp}', 'Compute'],
  ['{Enter}{ArrowDown}', 'File transfer'],
  ['{Enter}{ArrowDown}{ArrowDown}{ArrowDown}', 'Time'],
  ['{Enter}{End}{ArrowUp}{ArrowUp}', 'Compute'],
  ['{Enter}{End}{Home}', 'Compute'],
  ['{Enter}f', 'File transfer'],
  ['{Enter}ti', 'Time'],
  ['{Enter}file t', 'File transfer'],
])('the keys %s lead to %s', async (keys, expected) => {
  const { getByRole } = await render(<Service />);
  // The first key only brings the focus to the button; the keys of the table then open the list
  // themselves.
  await userEvent.keyboard('{Tab}');
  await userEvent.keyboard(keys);
  expect(highlighted()).toBe(expected);
  await userEvent.keyboard('{Enter}');
  // The name joins the label of the field and the chosen value, so this proves the choice as well
  // as the return of the focus.
  await expect.element(getByRole('button', { name: `Service ${expected}` })).toHaveFocus();
  expect(page.getByRole('listbox').elements()).toEqual([]);
});

test('the list is named as the control, and Tab leads from it to what follows the control', async () => {
  const { getByRole } = await render(<Service />);
  await userEvent.click(getByRole('button', { name: 'Service Choose' }));
  // The placeholder is part of the name, because the list borrows the labelling of its button.
  await expect.element(page.getByRole('listbox', { name: 'Service Choose' })).toHaveFocus();
  await userEvent.keyboard('{Tab}');
  await expect.element(getByRole('textbox', { name: 'Next' })).toHaveFocus();
  expect(page.getByRole('listbox').elements()).toEqual([]);
});

test('its owner, too, hears of keys and presses', async () => {
  const hear = vi.fn();
  const { getByRole } = await render(<Service onClick={() => hear('press')} onKeyDown={({ key }) => hear(key)} />);
  await userEvent.click(getByRole('button'));
  await userEvent.keyboard('{Escape}');
  await expect.element(getByRole('button')).toHaveFocus();
  await userEvent.keyboard('{ArrowDown}');
  // Escape is missing here: it is pressed while the list has the focus, and the button's handler
  // does not hear it. ArrowDown is heard and still opens the list.
  expect(hear.mock.calls.flat()).toEqual(['press', 'ArrowDown']);
  await expect.element(page.getByRole('listbox')).toBeInTheDocument();
});

// The letter "i" is in File share, File transfer and Time, which makes 3 matches with the disabled
// one counted. The highlight starts at File transfer, so one ArrowDown leads to Time.
test('a filter keeps the focus while the highlight moves, and Enter takes what was found', async () => {
  const { getByRole } = await render(<Service filterPlaceholder="Find services" />);
  await userEvent.keyboard('{Tab}{Enter}');
  await userEvent.keyboard('i{ArrowDown}');
  expect([document.activeElement?.getAttribute('role'), highlighted()]).toEqual(['combobox', 'Time']);
  await expect.element(page.getByRole('log').filter({ hasText: '3 matches' })).toBeInTheDocument();
  await userEvent.keyboard('{Enter}');
  await expect.element(getByRole('button', { name: 'Service Time' })).toHaveFocus();
});

test.each([{ readOnly: true }, { disabled: true }])('with %o no key and no press opens the list', async (state) => {
  const { getByRole } = await render(<Service {...state} />);
  // Without force the click would wait for the button to become enabled.
  await userEvent.click(getByRole('button'), { force: true });
  await userEvent.keyboard('{Tab}{Enter} {ArrowDown}');
  expect(page.getByRole('listbox').elements()).toEqual([]);
});

// Each row gives the key, how often it is pressed, the option reached and its place among all 750.
// End highlights "Importing 249"; ten steps up lead to 239, which is place 500 + 240 = 740.
// "Failed 0" follows 250 ready ones, so it is 251.
test.each([
  // So often that it leads past the top of the list.
  ['{ArrowUp}', 10, 'Importing 239', 740],
  ['{Home}', 1, 'Ready 0', 1],
  ['f', 1, 'Failed 0', 251],
])(
  'from the end of a long list, %s (%i times) leads to a row that is whole and under its header',
  async (key, times, expected, position) => {
    // Every third row has a second line, so the rows differ in height and their places cannot be
    // had by multiplying one height.
    const groups = ['Ready', 'Failed', 'Importing'].map((label) => ({
      label,
      options: Array.from({ length: 250 }, (_, index) => ({
        value: `${label} ${index}`,
        description: index % 3 ? undefined : 'Has two lines',
      })),
    }));
    // A low window leaves room for few rows, so that moving the highlight has to scroll.
    await page.viewport(800, 300);
    await render(<Service options={groups} />);
    await userEvent.keyboard('{Tab}{Enter}{End}');
    // Looked up anew at each call, because rows enter and leave the page as the list scrolls.
    const row = () => document.getElementById(document.activeElement?.getAttribute('aria-activedescendant') ?? '') as HTMLElement;
    const header = page.getByText(expected.replace(/ .*/, ''), { exact: true });
    for (let step = 0; step < times; step += 1) {
      await userEvent.keyboard(key);
      // Polls, since the scrolling may settle after the key. A negative difference would mean that
      // the header covers the row.
      await expect
        .poll(() => row().getBoundingClientRect().top - header.element().getBoundingClientRect().bottom)
        .toBeGreaterThanOrEqual(0);
      const list = page.getByRole('listbox').element().getBoundingClientRect();
      expect(header.element().getBoundingClientRect().top).toBeGreaterThanOrEqual(list.top);
      expect(row().getBoundingClientRect().bottom).toBeLessThanOrEqual(list.bottom);
    }
    // Matches a part of the text, as "Ready 0" and "Failed 0" also carry a description.
    expect(highlighted()).toMatch(expected);
    expect(row().getAttribute('aria-posinset')).toBe(String(position));
    // Only what is in view is in the page.
    expect(page.getByRole('option').elements().length).toBeLessThan(50);
  },
);

test('a long list opens at what is chosen, and PageUp leads to its first row', async () => {
  const shares = Array.from({ length: 500 }, (_, index) => ({
    value: `Share ${index}`,
    description: index % 3 ? undefined : 'Has two lines',
  }));
  await render(<Select aria-label="Share" options={shares} value="Share 490" onChange={() => {}} />);
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(page.getByRole('option', { selected: true })).toBeInViewport({ ratio: 1 });
  // Home and ArrowDown lead to the second row, less than a page from the top, so PageUp has to
  // stop at the first.
  await userEvent.keyboard('{Home}{ArrowDown}{PageUp}');
  expect(highlighted()).toMatch(/^Share 0/);
});

// Rerendering the same component keeps the list open while its options change. ArrowDown follows
// without waiting, so the list must already have the focus, with Compute highlighted.
test('options that come while the list is open can be reached at once, and give the focus back when they go', async () => {
  const empty = <Service options={[]} footer="Loading services" />;
  const { rerender, getByRole } = await render(empty);
  await userEvent.keyboard('{Tab}{Enter}');
  await rerender(<Service />);
  await userEvent.keyboard('{ArrowDown}');
  expect(highlighted()).toBe('File transfer');
  await rerender(empty);
  await expect.element(getByRole('button')).toHaveFocus();
});

// Here no field follows the control, unlike in Service.
test('Tab closes the list also where nothing follows in the page', async () => {
  const { getByRole } = await render(<Select aria-label="Service" options={options} onChange={() => {}} />);
  await userEvent.keyboard('{Tab}{Enter}{Tab}');
  await expect.poll(() => page.getByRole('listbox').elements()).toEqual([]);
  await expect.element(getByRole('button')).toHaveFocus();
});

// The drawing is an svg without any text, so the filter and the names can rest only on the
// option's own value.
test('an option that is drawn is found and read by its own texts', async () => {
  const draw = () => <svg />;
  const { getByRole } = await render(<Service filterPlaceholder="Find services" renderOption={draw} renderValue={draw} />);
  await userEvent.keyboard('{Tab}{Enter}time');
  await expect.element(page.getByRole('option', { name: 'Time', exact: true })).toBeVisible();
  await userEvent.keyboard('{Enter}');
  await expect.element(getByRole('button', { name: 'Service Time', exact: true })).toHaveFocus();
});

test('a long choice stays on one line, and is cut', async () => {
  const long = 'Files for all computers in the harbour and in the warehouse behind it';
  const { getByRole, getByText } = await render(
    <div style={{ inlineSize: 200 }}>
      <Select aria-label="Service" options={[{ value: long }]} value={long} onChange={() => {}} />
    </div>,
  );
  // The height of a single line; a choice that wrapped would make the button taller.
  expect((getByRole('button').element() as HTMLElement).offsetHeight).toBe(32);
  const { scrollWidth, clientWidth } = getByText(long).element();
  // Text wider than its box shows that it is cut and not shrunk.
  expect(scrollWidth).toBeGreaterThan(clientWidth);
});

// With two empty labels, anything that told the groups apart by label would mix them up.
test('groups that have the same name, or none, stay apart', async () => {
  const groups = ['Copper', 'Fibre'].map((value) => ({ label: '', options: [{ value }] }));
  await render(<Service options={groups} />);
  await userEvent.keyboard('{Tab}{Enter}');
  expect(
    page
      .getByRole('listbox')
      .getByRole('group')
      .elements()
      .map((group) => group.textContent),
  ).toEqual(['Copper', 'Fibre']);
});
