/*
 * Shows the preferences button in the gallery in its grouped, sortable, columns-only and disabled
 * forms. Each Example has its own state and prints the headers that visibleColumns gives for it,
 * so that a saved choice is seen at once.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { type Preferences, visibleColumns } from './arrange-columns.ts';
import { TablePreferences, type TablePreferencesProps } from './table-preferences.tsx';

const columns = [
  { id: 'name', header: 'Name', group: 'Device', alwaysVisible: true },
  { id: 'state', header: 'State', group: 'Device' },
  { id: 'address', header: 'Address', group: 'Device' },
  { id: 'used', header: 'Storage used', group: 'Health' },
  { id: 'alerts', header: 'Open alerts and time of the last contact', group: 'Health' },
];

/**
 * The props are spread after columns but before value and onChange, so an example can replace the
 * columns but not the state it is wired to.
 */
function Example(props: Partial<TablePreferencesProps>) {
  // Lists one of the five columns; what becomes of the others is up to visibleColumns and the
  // dialog.
  const [preferences, setPreferences] = useState<Preferences>({ pageSize: 50, columns: [{ id: 'name', visible: true }] });
  return (
    <div style={{ inlineSize: '100%' }}>
      <TablePreferences columns={columns} {...props} value={preferences} onChange={setPreferences} />{' '}
      {visibleColumns(columns, preferences)
        .map(({ header }) => header)
        .join(', ')}
    </div>
  );
}

export default function TablePreferencesExamples() {
  return (
    <>
      <Row name="Columns in groups">
        <Example pageSizes={[20, 50, 100]} />
      </Row>
      <Row name="Columns that can be put in order">
        <Example pageSizes={[20, 50, 100]} sortable />
      </Row>
      <Row name="Columns only, disabled">
        <Example />
        <Example disabled />
      </Row>
    </>
  );
}
