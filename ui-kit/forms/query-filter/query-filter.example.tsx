/*
 * Shows the query filter in four states: empty, filled, with nested groups, and disabled. The
 * constants describe properties, their known values and a few ready tokens, from which the rows
 * build their starting queries. Example then keeps each query in state, so that the filters in the
 * gallery can be changed.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import type { Query } from './query.ts';
import { QueryFilter, type QueryFilterProps } from './query-filter.tsx';

const text = ['=', '!=', ':', '!:', '^', '!^'];
const number = ['=', '!=', '>', '>=', '<', '<='];

/**
 * An operator is either a bare string or an object that adds a token type. Services uses objects
 * with `enum`, so its tokens hold a list of values. Name and State have no group, while Address
 * and Free storage refer to a group by its key.
 */
const properties = [
  { key: 'name', propertyLabel: 'Name', groupValuesLabel: 'Names', operators: text, defaultOperator: ':' },
  { key: 'state', propertyLabel: 'State', groupValuesLabel: 'States', operators: ['=', '!='] },
  {
    key: 'services',
    propertyLabel: 'Services',
    groupValuesLabel: 'Services',
    operators: [
      { operator: '=', tokenType: 'enum' as const },
      { operator: '!=', tokenType: 'enum' as const },
    ],
  },
  { key: 'address', propertyLabel: 'Address', groupValuesLabel: 'Addresses', group: 'network', operators: text, defaultOperator: '^' },
  { key: 'free', propertyLabel: 'Free storage', groupValuesLabel: 'Terabytes', group: 'storage', operators: number, defaultOperator: '>' },
];

/**
 * Each `group` here has to equal the `group` of a property above, as the heading is tied to its
 * properties by that key.
 */
const groups = [
  { group: 'network', properties: 'Network' },
  { group: 'storage', properties: 'Storage' },
];

/**
 * Flattens the lists into one option per value, so `state` gives four entries such as propertyKey
 * `state` with value `Unlocked`. Free storage has no entry, hence no known values.
 */
const options = Object.entries({
  name: ['Harbour gate 1', 'Harbour gate 4', 'Warehouse', 'Repair van'],
  state: ['Unlocked', 'Unlocking', 'Locked', 'Unknown'],
  services: ['File share', 'File transfer', 'Compute', 'Time server'],
  address: ['10.20.4.60', '10.20.4.61', '10.20.5.10'],
}).flatMap(([propertyKey, values]) => values.map((value) => ({ propertyKey, value })));

const unlocked = { propertyKey: 'state', operator: '=', value: 'Unlocked' };
const harbour = { propertyKey: 'name', operator: ':', value: 'Harbour' };
/**
 * The value is an array because the `=` of Services is an `enum` operator.
 */
const sharing = { propertyKey: 'services', operator: '=', value: ['File share', 'Compute'] };
/**
 * Without a propertyKey this is free text, looked for in all properties.
 */
const van = { operator: ':', value: 'van' };

/**
 * The query is only the starting value of the state. `value` and `onChange` come after the spread,
 * so a row can override the other props but cannot detach the filter from this state.
 */
function Example({ query, ...rest }: Partial<QueryFilterProps> & { query: Query }) {
  const [value, setValue] = useState(query);
  return (
    <div style={{ inlineSize: '100%' }}>
      <QueryFilter
        placeholder="Find devices"
        filteringProperties={properties}
        filteringOptions={options}
        customGroupsText={groups}
        {...rest}
        value={value}
        onChange={setValue}
      />
    </div>
  );
}

export default function QueryFilters() {
  return (
    <>
      <Row name="Without a filter">
        <Example aria-label="Devices" query={{ operation: 'and', tokens: [] }} constraint="For example State = Unlocked" />
      </Row>
      <Row name="With filters">
        <Example
          aria-label="Found devices"
          readOnlyOperations
          query={{ operation: 'and', tokens: [unlocked, sharing] }}
          countText="2 devices"
        />
      </Row>
      <Row name="With groups of filters">
        <Example
          aria-label="Grouped"
          enableTokenGroups
          query={{ operation: 'and', tokens: [], tokenGroups: [unlocked, { operation: 'or', tokens: [harbour, van] }] }}
        />
      </Row>
      <Row name="Disabled">
        <Example
          aria-label="Disabled"
          disabled
          enableTokenGroups
          query={{ operation: 'or', tokens: [], tokenGroups: [unlocked, { operation: 'and', tokens: [harbour, van] }] }}
        />
      </Row>
    </>
  );
}
