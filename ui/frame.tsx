/*
 * Lays the navigation, the path and the messages around a page. The link of the page goes both to
 * the navigation, as the active one, and to the cleanup that runs when the page is left. The news
 * components stand in the frame, so they are there whatever page it holds. Whether the navigation
 * is open is read from the preferences and written back there.
 */
import { type ReactNode, useEffect } from 'react';
import type { Device } from '../bridge/contract.ts';
import { Badge } from '../ui-kit/display/badge/badge.tsx';
import { AppLayout } from '../ui-kit/layout/app-layout/app-layout.tsx';
import { BreadcrumbGroup, type BreadcrumbGroupProps } from '../ui-kit/layout/breadcrumb-group/breadcrumb-group.tsx';
import { type NavigationItem, NavigationList } from '../ui-kit/layout/navigation-list/navigation-list.tsx';
import { ClosingQuestion } from './closing.tsx';
import { isOpen } from './device/alerts.ts';
import { useStatus } from './device/status.ts';
import { UnlockingNews } from './device/unlocking-news.tsx';
import { useText } from './messages/text.tsx';
import { leavePage, NewsList } from './news.tsx';
import { useIsWide } from './parts/use-is-wide.ts';
import { devicePages, places } from './place.ts';
import { setPreferences, usePreferences } from './preferences.ts';
import { TaskNews } from './screens/remote-devices/task-news.tsx';
import { EndOfSetup } from './screens/setup-wizard/end-of-setup.ts';
import { UpdateNews } from './screens/updates/update-news.tsx';
import mark from './tessary.svg';

interface FrameProps {
  /** The link to the page that is shown. */
  href: string;
  /** The path to it, from the top of the application. */
  path: BreadcrumbGroupProps['items'];
  /** The device that was opened last. Its pages stay in the navigation, so that the way back is one click. */
  device?: Device | undefined;
  /** The setup wizard fills the window. */
  withoutNavigation?: boolean;
  children: ReactNode;
}

/** The window around each page: where the operator is, where else to go, and what has happened. */
export function Frame({ href, path, device, withoutNavigation, children }: FrameProps) {
  const text = useText();
  const { navigation } = usePreferences();
  // Wide and narrow windows each remember whether the navigation is open. A toggle writes the side
  // in use and copies the other: closing it while narrow leaves `wide` as it was.
  const side = useIsWide() ? 'wide' : 'narrow';
  // The work is in the cleanup: it runs with the old `href` when another one comes, or when the
  // frame goes.
  useEffect(() => () => leavePage(href), [href]);
  return (
    <AppLayout
      contentType="dashboard"
      navigation={!withoutNavigation && <Navigation href={href} device={device} />}
      navigationOpen={navigation[side]}
      onNavigationToggle={(isOpen) => setPreferences({ navigation: { ...navigation, [side]: isOpen } })}
      breadcrumbs={<BreadcrumbGroup aria-label={text('Common.youAreHere')} items={path} />}
      notifications={
        <>
          <NewsList />
          <UnlockingNews />
          <UpdateNews />
          <TaskNews />
          <EndOfSetup />
          <ClosingQuestion />
        </>
      }
    >
      {children}
    </AppLayout>
  );
}

/**
 * Their order is the order in the navigation. Each is a key of `places` and also the end of a
 * `Navigation.` text, so a new one needs both.
 */
const pages = ['devices', 'clusters', 'remoteDevices', 'orders', 'settings'] as const;

function Navigation({ href, device }: Pick<FrameProps, 'href' | 'device'>) {
  const text = useText();
  const items: NavigationItem[] = pages.map((page) => ({ text: text(`Navigation.${page}`), href: places[page] }));
  if (device) {
    const ofDevice = devicePages.map((page) => ({
      text: text(`Navigation.${page}`),
      href: places.device(device.id, page),
      info: page === 'alerts' && <OpenAlerts device={device} />,
    }));
    items.push({ type: 'divider' }, { type: 'section-group', text: device.name, items: ofDevice });
  }
  return (
    <NavigationList
      aria-label={text('Navigation.main')}
      header={{ text: 'Tessary', href: places.devices, logo: <img src={mark} alt="" width={20} /> }}
      activeHref={href}
      items={items}
    />
  );
}

/**
 * A component of its own because it calls a hook, which `Navigation` may not do only when there is
 * a device.
 */
function OpenAlerts({ device }: { device: Device }) {
  const text = useText();
  const { data: { alerts = [] } = {} } = useStatus(device.id);
  // Before the status is there the list is empty, which gives 0 and no badge. The comparison below
  // yields false, where a bare `count &&` would show the 0.
  const count = alerts.filter(isOpen).length;
  return (
    count > 0 && (
      <Badge color="red" aria-label={text('Navigation.openAlerts', { count })}>
        {count}
      </Badge>
    )
  );
}
