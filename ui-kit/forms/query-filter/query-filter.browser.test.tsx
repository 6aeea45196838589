/*
 * Drives the query filter in a real browser through keyboard and mouse, and checks both the
 * resulting query and where the focus lands. `Devices` owns the value as an application would, and
 * copies it to `query` on each render, so assertions read that variable after the interaction.
 * Entries go in and come out through `tokenGroups`, while `tokens` starts empty. `Dialog` puts the
 * same component into a modal, for the test of nested Escape handling.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Modal } from '../../display/modal/modal.tsx';
import { Kit } from '../../kit.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import type { Entry, Query } from './query.ts';
import { QueryFilter, type QueryFilterProps } from './query-filter.tsx';

/**
 * Only Name sets a default operator, and it is not the first in its list; Services takes a list of
 * values, so typed text alone does not complete it.
 */
const properties = [
  { key: 'name', propertyLabel: 'Name', operators: ['=', ':'], defaultOperator: ':' },
  { key: 'state', propertyLabel: 'State', operators: ['=', '!='] },
  { key: 'services', propertyLabel: 'Services', groupValuesLabel: 'Services', operators: [{ operator: '=', tokenType: 'enum' as const }] },
];
/**
 * Labels differ from values, so a test can tell whether the query received `LOCKED` or the text
 * `Locked`.
 */
const options = [
  { propertyKey: 'state', value: 'UNLOCKED', label: 'Unlocked' },
  { propertyKey: 'state', value: 'LOCKED', label: 'Locked' },
  { propertyKey: 'services', value: 'smb', label: 'File share' },
  { propertyKey: 'services', value: 'ntp', label: 'Time server' },
];

let query: Query;

/**
 * Plays the server as well: the text asked for narrows the options by label. `rest` comes before
 * `value` and `onChange`, so a test can replace properties, options or loading but not the state.
 */
function Devices({ entries = [], ...rest }: Partial<QueryFilterProps> & { entries?: readonly Entry[] }) {
  const [value, setValue] = useState<Query>({ operation: 'and', tokens: [], tokenGroups: entries });
  const [wanted, setWanted] = useState('');
  query = value;
  return (
    <Kit>
      <QueryFilter
        aria-label="Find devices"
        filteringProperties={properties}
        filteringOptions={options.filter(({ label }) => label.toLowerCase().includes(wanted))}
        onLoadItems={({ filteringText }) => setWanted(filteringText.toLowerCase())}
        enableTokenGroups
        {...rest}
        value={value}
        onChange={setValue}
      />
    </Kit>
  );
}

/**
 * The undefined label overrides the default of `Devices`, so the field is named "Show" by its
 * wrapper.
 */
function Dialog() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setOpen(true)}>
        Choose devices
      </button>
      {isOpen && (
        <Modal header="Devices" onClose={() => setOpen(false)}>
          <FieldWrapper label="Show">
            <Devices aria-label={undefined} entries={[a, b]} />
          </FieldWrapper>
        </Modal>
      )}
    </>
  );
}

const token = (value: string) => ({ propertyKey: 'name', operator: ':', value });
const [a, b, c] = ['A', 'B', 'C'].map(token) as [Entry, Entry, Entry];
const focused = () => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent;
/**
 * `exact` matters: otherwise "Name contains A" would also match "Remove Name contains A".
 */
const press = (name: string) => userEvent.click(page.getByRole('button', { name, exact: true }));

// `State != locked` finds the label regardless of case and stores `LOCKED`. `State =` has no value
// yet, so Enter adds nothing.
test.each<[string, Entry[]]>([
  ['State != locked{Enter}', [{ propertyKey: 'state', operator: '!=', value: 'LOCKED' }]],
  ['sta{ArrowDown}{Enter}{ArrowDown}{Enter}{ArrowDown}{Enter}', [{ propertyKey: 'state', operator: '=', value: 'UNLOCKED' }]],
  ['unl{ArrowDown}{Enter}', [{ propertyKey: 'state', operator: '=', value: 'UNLOCKED' }]],
  [
    'van{Enter}Name = B{Enter}',
    [
      { operator: ':', value: 'van' },
      { propertyKey: 'name', operator: '=', value: 'B' },
    ],
  ],
  ['Services = time{Enter}{Tab}{Tab}{Tab}{Enter}', [{ propertyKey: 'services', operator: '=', value: ['ntp'] }]],
  ['services=f{ArrowDown}{ArrowDown}{Enter}{Tab}{Tab}{Enter}', [{ propertyKey: 'services', operator: '=', value: ['ntp'] }]],
  ['State ={Enter}', []],
])('the keys %s filter', async (keys, expected) => {
  await render(<Devices />);
  await userEvent.keyboard(`{Tab}${keys}`);
  expect(query.tokenGroups).toEqual(expected);
  await expect.poll(focused).toBe('Find devices');
});

test('a press into the field leaves the choice of values, and the text can be changed', async () => {
  await render(<Devices />);
  const field = page.getByRole('combobox', { name: 'Find devices' });
  await userEvent.type(field, 'Services = ');
  await expect.element(page.getByRole('dialog')).toBeVisible();
  await userEvent.click(field);
  // Three characters go, the space, the `=` and the space before it, which leaves `Services`.
  await userEvent.keyboard('{End}{Backspace}{Backspace}{Backspace}');
  await expect.element(field).toHaveValue('Services');
});

test('after a filter was removed the focus goes to the next one, else to the one before, else to the field', async () => {
  await render(<Devices entries={[a, { operation: 'or', tokens: [b, c] }, token('D')]} />);
  await press('Remove Name contains B');
  const steps = [focused()];
  // Removing B has left A, C and D. Three presses of Enter, each on the button that just received
  // the focus, remove C, then D, then A.
  for (let left = 3; left > 0; left -= 1) {
    await userEvent.keyboard('{Enter}');
    steps.push(focused());
  }
  expect(steps).toEqual(['Remove Name contains C', 'Remove Name contains D', 'Remove Name contains A', 'Find devices']);
});

test('a group within a group keeps its other filters when one is removed', async () => {
  await render(<Devices entries={[{ operation: 'or', tokens: [a, { operation: 'and', tokens: [b, c] }] }]} />);
  await press('Remove Name contains B');
  // The inner group is dissolved into the outer one: C now belongs to the `or`, and the inner
  // `and` is gone.
  expect(query.tokenGroups).toEqual([{ operation: 'or', tokens: [a, c] }]);
});

test('a filter is changed by keyboard alone', async () => {
  await render(<Devices entries={[a]} />);
  await press('Name contains A');
  // Selecting the whole text first lets D replace A; otherwise it would be added to it.
  await userEvent.keyboard('{Tab}{Tab}{Control>}a{/Control}D{Enter}');
  expect(query.tokenGroups).toEqual([token('D')]);
  await expect.element(page.getByRole('button', { name: 'Name contains D', exact: true })).toHaveFocus();
});

test('no key removes or changes a filter that is disabled', async () => {
  await render(<Devices entries={[a, { operation: 'or', tokens: [b, c] }]} disabled />);
  // The space between the braces is a key press too, so each round tries Enter, Space, Backspace
  // and Delete on whatever has the focus.
  for (let step = 0; step < 8; step += 1) await userEvent.keyboard('{Tab}{Enter} {Backspace}{Delete}');
  expect(query.tokenGroups).toEqual([a, { operation: 'or', tokens: [b, c] }]);
});

test('a filter takes another one into its group, and gives it back', async () => {
  await render(<Devices entries={[a, b, c]} />);
  await press('Name contains A');
  await press('More actions');
  await userEvent.click(page.getByRole('menuitem', { name: 'Name contains C' }));
  await press('Apply');
  // The query joins by `and`, so the new group gets `or`. It stands in the place of A, and C is
  // gone from the top level.
  expect(query.tokenGroups).toEqual([{ operation: 'or', tokens: [a, c] }, b]);

  const edit = 'Edit filter: Name contains A or Name contains C';
  await expect.poll(focused).toBe(edit);
  await press(edit);
  await press('Actions for Name contains A');
  await userEvent.click(page.getByRole('menuitem', { name: 'Take out of the group' }));
  await press('Apply');
  // With A released only C is left, so the group becomes the plain entry C in its old place,
  // followed by A and then the untouched B.
  expect(query.tokenGroups).toEqual([c, a, b]);
  await expect.element(page.getByRole('button', { name: 'Name contains C', exact: true })).toHaveFocus();
});

// C is captured and released before Apply. Its entry is still in the query all along, so it must
// not come back as a released token as well.
test('a filter that a group only took on trial is there once', async () => {
  await render(<Devices entries={[a, b, c]} />);
  await press('Name contains A');
  await press('More actions');
  await userEvent.click(page.getByRole('menuitem', { name: 'Name contains C' }));
  await press('Actions for Name contains C');
  await userEvent.click(page.getByRole('menuitem'));
  await press('Apply');
  expect(query.tokenGroups).toEqual([a, b, c]);
});

test('the focus stays in the editor when the last filter joins a group, and when one leaves it', async () => {
  await render(<Devices entries={[a, b]} />);
  await press('Name contains A');
  await press('More actions');
  await userEvent.keyboard('{ArrowDown}{Enter}');
  // With B in the group nothing is left to capture, so the focus has to move on from the button
  // that opened the menu.
  await expect.poll(focused).toBe('Add filter');
  await press('Actions for Name contains B');
  await userEvent.keyboard('{End}{Enter}');
  await expect.element(page.getByRole('button', { name: 'More actions' })).toBeVisible();
  expect(focused()).toBe('Add filter');
});

test('Escape closes the innermost of a list, the editor of a filter and the dialog around it, and the focus goes back each time', async () => {
  await render(<Dialog />);
  await press('Choose devices');
  await expect.element(page.getByRole('combobox', { name: 'Show' })).toHaveFocus();
  await press('Name contains B');
  await press('Operator :');
  await userEvent.click(page.getByRole('option', { name: '=' }));
  await press('Operator =');
  // The choice of `=` is not applied, so the filter is still called "Name contains B" when the
  // focus returns to it.
  for (const opener of ['Operator =', 'Name contains B', 'Choose devices']) {
    await userEvent.keyboard('{Escape}');
    await expect.element(page.getByRole('button', { name: opener, exact: true })).toHaveFocus();
  }
});

test('a form, too, leads to a filter, and gives the focus back', async () => {
  const { rerender } = await render(<Devices />);
  await press('Add filter');
  // `{End}` reaches Services, the last of the properties.
  await userEvent.keyboard('{Enter}{End}{Enter}');
  // News about the devices come in all the time.
  await rerender(<Devices countText="2 devices" />);
  // After the rerender the property chosen before must still be there, or these keys would not
  // lead to its values.
  await userEvent.keyboard('{Tab}{Tab}{Enter}{ArrowDown}{Enter}{Escape}');
  await press('Apply');
  expect(query.tokenGroups).toEqual([{ propertyKey: 'services', operator: '=', value: ['ntp'] }]);
  await expect.poll(focused).toBe('Add filter');
});

test('while the values of a filter are fetched, the chosen ones are there, and can be taken back', async () => {
  const load = vi.fn();
  const entry = { propertyKey: 'services', operator: '=', value: ['smb', 'ntp'] };
  // Without options the values serve as their own labels, hence "smb, ntp" in the name of the
  // button.
  await render(<Devices entries={[entry]} filteringOptions={[]} onLoadItems={load} asyncProps={{ footer: 'Loading services' }} />);
  await press('Services equals smb, ntp');
  // All of them are wanted, not those that have the names of the chosen ones in theirs.
  expect(load).toHaveBeenCalledExactlyOnceWith({ filteringProperty: properties[2], filteringText: '' });
  await userEvent.click(page.getByRole('button', { name: 'Value smb ntp (2)' }));
  await userEvent.click(page.getByRole('option', { name: 'smb' }));
  await userEvent.keyboard('{Escape}');
  await press('Apply');
  expect(query.tokenGroups).toEqual([{ ...entry, value: ['ntp'] }]);
});

test('while the properties are fetched, a filter that needs one waits for them, whatever its value', async () => {
  const load = vi.fn();
  const fetched = { disableFreeTextFiltering: true, asyncProperties: true, onLoadItems: load };
  const { rerender } = await render(<Devices {...fetched} filteringProperties={[]} />);
  await press('Add filter');
  // Enter must not submit: free text is disabled and there is no property yet to choose.
  await userEvent.type(page.getByRole('combobox', { name: 'Value' }), 'van{Enter}');
  expect(load).toHaveBeenCalledExactlyOnceWith({ filteringProperty: undefined, filteringText: '' });
  expect(query.tokenGroups).toEqual([]);
  await rerender(<Devices {...fetched} />);
  await press('Property');
  await userEvent.click(page.getByRole('option', { name: 'Name' }));
  await userEvent.type(page.getByRole('combobox', { name: 'Value' }), 'van{Enter}');
  // The operator `:` was not chosen; it is the default of Name.
  expect(query.tokenGroups).toEqual([token('van')]);
});
