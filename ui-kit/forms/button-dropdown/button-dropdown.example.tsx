/*
 * Shows the menu button for the gallery in its variants and states, alone, beside a main action
 * and at full width. Several lists of entries feed the rows, and `power` is the short one that
 * most of them share. Only `Columns` keeps state and reacts to a choice; elsewhere an item at most
 * leads to a fragment of the page.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { ButtonDropdown } from './button-dropdown.tsx';
import type { MenuEntry } from './menu-entries.tsx';

/**
 * Left to inference, since it serves both as a whole menu and as the items of a category. Declared
 * as `MenuEntry[]` it would not fit the second use, because categories cannot be nested.
 */
const power = [{ label: 'Reboot' }, { label: 'Shut down' }];

/**
 * A line follows an entry when it or the next one is a category: none after Save logs, one after
 * Forget, because Power comes next, and none after the last entry. The category around Help has no
 * label, so only the line sets it apart. Clusters is disabled and therefore cannot be opened.
 */
const actions: MenuEntry[] = [
  { label: 'Restart display', description: 'Services go on running' },
  { label: 'Save logs', icon: 'download', labelTag: '12 MB' },
  { label: 'Open support channel', disabledReason: 'The device has no way to the internet.' },
  { label: 'Forget', disabled: true },
  { label: 'Power', items: power },
  {
    label: 'Unlock material',
    icon: 'key',
    expandable: true,
    items: [{ label: 'Read manifest' }, { label: 'Read authentication challenge' }],
  },
  { label: 'Clusters', expandable: true, disabledReason: 'The device is in no cluster.', items: [{ label: 'Remove from cluster' }] },
  { items: [{ label: 'Help', href: '#help', external: true }] },
];

/** Names of files may be longer than a line, and have no blanks. */
const images: MenuEntry[] = [
  {
    label: 'weather_station_gateway_with_all_sensors_and_cameras_of_the_northern_harbour_and_its_quarry_build_20260811_arm64.raw',
    labelTag: '12 GB',
  },
];

const pages = [
  { label: 'Devices', href: '#devices' },
  { label: 'Harbour 3', href: '#harbour-3' },
  { label: 'Services', href: '#services', current: true },
];

function Columns() {
  const [shown, setShown] = useState(['State', 'Endpoint']);
  // Built anew on each render, so the ticks follow `shown`. A `checked` of false still makes a
  // checkbox; only undefined makes a plain item.
  const items = ['State', 'Endpoint', 'Storage used'].map((label) => {
    const checked = shown.includes(label);
    // With State and Endpoint shown, choosing Endpoint leaves State alone, and choosing Storage
    // used adds it at the end.
    return { label, checked, onClick: () => setShown(checked ? shown.filter((name) => name !== label) : [...shown, label]) };
  });
  return (
    <ButtonDropdown items={items} icon="settings">
      Columns
    </ButtonDropdown>
  );
}

/**
 * `disabled` on the whole reaches only the menu's button. The main action follows its own props,
 * which is why it can be busy beside a disabled menu.
 */
export default function ButtonDropdowns() {
  const header = { title: 'Harbour 3', description: '10.20.4.31' };
  return (
    <>
      <Row name="One button">
        <ButtonDropdown items={actions}>Actions</ButtonDropdown>
        <ButtonDropdown items={power} variant="primary" header={header}>
          With a header
        </ButtonDropdown>
        <Columns />
        <ButtonDropdown items={images}>Images</ButtonDropdown>
        <ButtonDropdown items={power} variant="icon" icon="ellipsis" aria-label="More for Object storage" />
        <ButtonDropdown items={power} variant="menu-trigger" icon="user-profile">
          Operator
        </ButtonDropdown>
        <ButtonDropdown items={pages} variant="breadcrumb-group">
          Services
        </ButtonDropdown>
      </Row>
      <Row name="With a main action">
        {(['normal', 'primary'] as const).map((variant) => (
          <ButtonDropdown key={variant} items={power} variant={variant} mainAction={{ children: 'Start service' }} />
        ))}
        <ButtonDropdown items={power} mainAction={{ icon: 'refresh', 'aria-label': 'Refresh' }} />
        <ButtonDropdown items={power} disabled mainAction={{ children: 'Start service', busy: 'Starting service' }} />
      </Row>
      <Row name="States">
        <ButtonDropdown items={power} disabled>
          Disabled
        </ButtonDropdown>
        <ButtonDropdown items={power} disabledReason="The device is locked. Unlock it first.">
          Disabled for a reason
        </ButtonDropdown>
        <ButtonDropdown items={power} busy="Loading actions">
          Busy
        </ButtonDropdown>
      </Row>
      <Row name="Full width">
        <div style={{ display: 'grid', gap: 8, inlineSize: 320 }}>
          <ButtonDropdown items={power} fullWidth>
            Actions
          </ButtonDropdown>
          <ButtonDropdown items={power} fullWidth busy="Loading actions">
            Actions
          </ButtonDropdown>
          <ButtonDropdown items={power} fullWidth mainAction={{ children: 'Start service' }} />
        </div>
      </Row>
    </>
  );
}
