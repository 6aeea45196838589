/*
 * Shows the toolbar frame with sample data and with global, bottom and assistant drawers, which
 * can all be resized and expanded. `samplePage` is spread after `frame` and before the drawers, so
 * the drawers given here win over its own.
 */
import { Drawer } from '../../drawer/drawer.tsx';
import { Link } from '../../link/link.tsx';
import { AppLayout } from '../app-layout.tsx';
import type { Drawer as DrawerProps } from '../app-layout-props.ts';
import { samplePage } from '../sample-page.tsx';
import { FeatureNotifications } from './feature-notifications.tsx';

/**
 * The label serves as the id too, so two drawers on this page must not share one: ids become React
 * keys and element ids, and tell which drawer is open.
 */
const drawer = (label: string, trigger: DrawerProps['trigger'], content: DrawerProps['content']) => ({
  id: label,
  label,
  trigger,
  content,
  resizable: true,
  expandable: true,
});

const news = (
  <FeatureNotifications
    header="What is new"
    features={[
      { id: '4.3', name: 'Version 4.3.0', text: 'Devices can be updated from a file.' },
      { id: '4.2', name: 'Version 4.2.1', text: 'File shares allow only the hosts that you name.' },
    ]}
    footer={<Link href="#versions">All versions</Link>}
  />
);

export default function ToolbarPage() {
  return (
    <AppLayout
      frame="toolbar"
      {...samplePage}
      globalDrawers={[
        drawer('Notes', 'edit', <Drawer header="Notes">Pier 9 is away until Monday.</Drawer>),
        drawer('News', 'notification', news),
      ]}
      bottomDrawers={[drawer('Console', 'command-prompt', <Drawer>cp: 12 files</Drawer>)]}
      aiDrawer={{ ...drawer('Assistant', 'gen-ai', <Drawer>Harbour 3 is almost full.</Drawer>), back: 'Back to Harbour 3' }}
    />
  );
}
