/*
 * Shows the inline menu in the gallery with one list that mixes links, the current page, an item
 * with content of its own, a disabled group, and a group in which one item says why it is
 * disabled.
 */
import { StatusLabel } from '../../display/status-label/status-label.tsx';
import { Row } from '../../gallery/row.tsx';
import { InlineDropdownMenu } from './inline-dropdown-menu.tsx';

const items = [
  { label: 'Overview', href: '#overview' },
  { label: 'Services', href: '#services', current: true },
  {
    label: 'Alerts',
    href: '#alerts',
    content: (
      <StatusLabel type="warning" style={{ padding: '4px 20px' }}>
        2 alerts
      </StatusLabel>
    ),
  },
  { label: 'Updates', disabled: true, items: [{ label: 'Install 4.3.0' }] },
  { label: 'Compute', items: [{ label: 'Instances' }, { label: 'Images', disabledReason: 'The device is locked.' }] },
];

/**
 * The paragraph has to follow the menu in the same box, or nothing would be seen to move when it
 * opens.
 */
export default function InlineDropdownMenus() {
  return (
    <Row name="A menu in the page">
      <div style={{ inlineSize: 260 }}>
        <InlineDropdownMenu items={items}>Harbour 3</InlineDropdownMenu>
        <p>What follows makes room for the menu.</p>
      </div>
    </Row>
  );
}
