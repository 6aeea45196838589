/*
 * Fills the parts of a page frame with made-up content. `samplePage` is one constant object whose
 * elements are created when the module loads, so whoever needs a variant should spread it and
 * replace single props, not change it. Navigation and breadcrumbs get their addresses from `link`,
 * while `activeHref` repeats one by hand. The long list of alerts gives the page something to
 * scroll under its sticky parts.
 */
import { Badge } from '../../display/badge/badge.tsx';
import { Flashbar } from '../../display/flashbar/flashbar.tsx';
import { KeyValuePairs, Pair } from '../../display/key-value-pairs/key-value-pairs.tsx';
import { ProgressBar } from '../../display/progress-bar/progress-bar.tsx';
import { StatusLabel } from '../../display/status-label/status-label.tsx';
import { Button } from '../../forms/button/button.tsx';
import { BreadcrumbGroup } from '../breadcrumb-group/breadcrumb-group.tsx';
import { ColumnLayout } from '../column-layout/column-layout.tsx';
import { Container } from '../container/container.tsx';
import { Drawer } from '../drawer/drawer.tsx';
import { Header } from '../header/header.tsx';
import { HelpPanel } from '../help-panel/help-panel.tsx';
import { type NavigationItem, NavigationList } from '../navigation-list/navigation-list.tsx';
import { SpacingStack } from '../spacing-stack/spacing-stack.tsx';
import { SplitPanel } from '../split-panel/split-panel.tsx';
import type { AppLayoutProps } from './app-layout-props.ts';

/**
 * Derives the address from the text: 'Logs and support' becomes '#logs-and-support'. Equal texts
 * get equal addresses, and a new text for 'Overview' has to go into `activeHref` too, or no item
 * would match it.
 */
const link = (text: string) => ({ text, href: `#${text.toLowerCase().replaceAll(' ', '-')}` });

/**
 * Hidden from assistive technology, as the navigation header has a text beside it. The four
 * squares run from 1 to 9 and from 11 to 19, which leaves a gap of 2 between them and a margin of
 * 1 around.
 */
export const sampleMark = (
  <svg viewBox="0 0 20 20" aria-hidden="true" style={{ display: 'block', inlineSize: 20 }}>
    <path d="M1 1h8v8H1zM11 11h8v8h-8z" fill="#2f8aa4" />
    <path d="M11 1h8v8h-8zM1 11h8v8H1z" fill="#65b8d4" />
  </svg>
);

/**
 * Five links, a divider and a group of eight, so that lists with and without a heading are both
 * covered. 'Alerts' spreads its link to add a badge, which `link` itself has no place for.
 */
export const samplePages: NavigationItem[] = [
  ...['Devices', 'Clusters', 'Remote devices', 'Jobs', 'Settings'].map(link),
  { type: 'divider' },
  {
    type: 'section-group',
    text: 'Harbour 3',
    items: [
      ...['Overview', 'Services', 'Network', 'Compute', 'Updates', 'Security'].map(link),
      { ...link('Alerts'), info: <Badge color="red">1</Badge> },
      link('Logs and support'),
    ],
  },
];

/**
 * `detail` is plain text and not computed, so it has to change together with `value` and `max`.
 * Storage is about 94 percent full (36.1 / 38.4) and the only one with a colour of its own. The
 * labels also serve as keys and must differ. `as const` keeps 'red' a literal type when an entry
 * is spread into `ProgressBar`.
 */
const capacities = [
  { label: 'Storage', detail: '36.1 of 38.4 TB', value: 36.1, max: 38.4, color: 'red' },
  { label: 'Fast storage', detail: '2.9 of 7.0 TB', value: 2.9, max: 7 },
  { label: 'Processors', detail: '28 of 52', value: 28, max: 52 },
  { label: 'Memory', detail: '96 of 208 GB', value: 96, max: 208 },
] as const;

/**
 * The index starts at 0, so the days run from 1 to 24. They make each string unique, which matters
 * because the strings are the keys of the paragraphs.
 */
const alerts = Array.from({ length: 24 }, (_, index) => `${index + 1} May, 09:31`);

/** All parts of a page, for the examples and tests of the page frames. */
export const samplePage: AppLayoutProps = {
  contentType: 'dashboard',
  navigation: (
    <NavigationList
      aria-label="Main"
      header={{ text: 'Tessary', href: '#devices', logo: sampleMark }}
      activeHref="#overview"
      items={samplePages}
    />
  ),
  breadcrumbs: <BreadcrumbGroup aria-label="You are here" items={[link('Devices'), link('Harbour 3')]} />,
  notifications: <Flashbar items={[{ id: 'share', type: 'success', content: 'File share started at 10.20.4.60' }]} />,
  contentHeader: (
    <Header
      variant="h1"
      actions={
        <SpacingStack direction="horizontal" size="xs">
          <Button>Reboot</Button>
          <Button>Shut down</Button>
        </SpacingStack>
      }
    >
      Harbour 3
    </Header>
  ),
  tools: (
    <HelpPanel header="Capacity">
      <p>What is left on the device. A full one takes no more files.</p>
    </HelpPanel>
  ),
  drawers: [
    {
      id: 'logs',
      label: 'Logs',
      trigger: 'file',
      badge: true,
      resizable: true,
      expandable: true,
      content: <Drawer header="Logs">14:32 File share started</Drawer>,
    },
  ],
  splitPanel: <SplitPanel header="File share">Started at 14:32 by the night shift.</SplitPanel>,
  children: (
    <SpacingStack size="l">
      <ColumnLayout columns={2}>
        <Container header={<Header>Capacity</Header>}>
          <SpacingStack size="l">
            {capacities.map((capacity) => (
              <ProgressBar key={capacity.label} {...capacity} />
            ))}
          </SpacingStack>
        </Container>
        <Container header={<Header>Device</Header>}>
          <KeyValuePairs>
            <Pair label="Model">Korrin</Pair>
            <Pair label="Address">10.20.4.31</Pair>
            <Pair label="State">
              <StatusLabel type="success">Unlocked</StatusLabel>
            </Pair>
          </KeyValuePairs>
        </Container>
      </ColumnLayout>
      <Container stickyHeader header={<Header actions={<Button>Clear history</Button>}>Alerts</Header>}>
        {alerts.map((time) => (
          <p key={time}>{time}: storage almost full</p>
        ))}
      </Container>
    </SpacingStack>
  ),
};
