/*
 * Shows the tabs in the gallery, one row for each way of using them: plain pages, more tabs than
 * fit, tabs in a container, links with another look, and a fixed height. The tabs do not remember
 * what is chosen, so a small wrapper keeps that value in state for the rows with a fixed set. The
 * row of logs keeps its own state, because there the set of tabs changes as well.
 */
import { useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Input } from '../../forms/input/input.tsx';
import { Row } from '../../gallery/row.tsx';
import { Container } from '../container/container.tsx';
import { Header } from '../header/header.tsx';
import { type Tab, Tabs, type TabsProps } from './tabs.tsx';

/**
 * The disabled tab needs no content, since it cannot be chosen.
 */
const pages = [
  {
    value: 'instances',
    label: 'Instances',
    content: <Container header={<Header counter={5}>Instances</Header>}>tide-model, sonar-intake, sonar-clean</Container>,
  },
  { value: 'images', label: 'Images', content: <Container header={<Header counter={2}>Images</Header>}>forecast 3.4, base 12</Container> },
  { value: 'automatic', label: 'Automatic launch', content: 'No instance starts by itself.' },
  { value: 'hardware', label: 'Hardware', disabledReason: 'The device is locked. Unlock it first.' },
];
const logs = ['File share', 'Object store', 'Network', 'Updates', 'Compute', 'Time servers', 'Certificates', 'Support channel'];

/**
 * The first tab is shown at the start. The other props are spread last, so a row could also
 * replace the value or the handler.
 */
function Example({ tabs, ...rest }: Partial<TabsProps> & { tabs: readonly Tab[] }) {
  const [shown, show] = useState(tabs[0]?.value ?? '');
  return <Tabs tabs={tabs} value={shown} onChange={show} {...rest} />;
}

function Logs() {
  const [open, setOpen] = useState(logs);
  const [shown, show] = useState(logs[1] ?? '');
  // Both states change in one rendering, so the tabs are not rendered with a shown value that has
  // just been closed.
  const close = (log: string) => {
    const rest = open.filter((other) => other !== log);
    // The index comes from the list before the removal, where the next tab moves into the free
    // place. Closing Network at 2 shows Updates. Closing the last of eight gives the smaller of 7
    // and 6, which is Certificates. With none left the index is -1 and the value becomes empty.
    if (shown === log) show(rest[Math.min(open.indexOf(log), rest.length - 1)] ?? '');
    setOpen(rest);
  };
  return (
    <Tabs
      aria-label="Logs"
      tabs={open.map((log) => ({
        value: log,
        label: log,
        content: `What "${log}" has written.`,
        menu: [{ label: 'Save' }, { label: 'Clear' }],
        onDismiss: () => close(log),
      }))}
      value={shown}
      onChange={show}
      actions={<Button onClick={() => setOpen(logs)}>Open all</Button>}
    />
  );
}

/**
 * The links have no follow handler, so a plain click lets the browser go to the address and the
 * shown tab stays the same. In the last row the wrapper is 160 pixels high, so that the long list
 * of paragraphs has to scroll inside the tabs.
 */
export default function TabsExamples() {
  return (
    <>
      <Row name="Several pages in one">
        <Example aria-label="Compute" tabs={pages} />
      </Row>
      <Row name="More than there is room for, with menus, and to be dismissed">
        <Logs />
      </Row>
      <Row name="In a container">
        <Container disableContentPaddings style={{ inlineSize: '100%' }}>
          <Example
            aria-label="Network"
            inContainer
            actions={<Button icon="refresh" aria-label="Refresh" variant="icon" />}
            tabs={[
              { value: 'ports', label: 'Ports', content: 'Port 1, Port 2, Port 3' },
              { value: 'name', label: 'Name', keepContent: true, content: <Input aria-label="Name" defaultValue="Harbour gate 4" /> },
            ]}
          />
        </Container>
      </Row>
      <Row name="Links, and another look">
        <Example
          aria-label="Device"
          look={{ 'color-active': '#ffffff', 'background-active': '#5b2a86' }}
          lineLook={{ 'active-indicator-color': '#b58be0', 'separator-width': 0 }}
          tabs={[
            { value: 'overview', label: 'Overview', href: '#overview', content: 'Harbour 3 runs.' },
            { value: 'services', label: 'Services', href: '#services' },
          ]}
        />
      </Row>
      <Row name="As high as their place, and a long name">
        <div style={{ inlineSize: 320, blockSize: 160 }}>
          <Example
            aria-label="Certificates"
            fitHeight
            tabs={[
              {
                value: 'long',
                label: 'share-192-0-2-10-harbour-warehouse-4-north-side',
                content: logs.map((log) => <p key={log}>{log}</p>),
              },
              { value: 'short', label: 'base 12', content: 'None' },
            ]}
          />
        </div>
      </Row>
    </>
  );
}
