/*
 * Turns the address into a page within the common frame. The place is split into section, device
 * id and page name; a device id under "devices" selects from the pages of a device, and whatever
 * else is there selects from the general pages, with the list of devices as the fallback. The list
 * from `useDevices` decides whether the id stands for a known device, which is then handed to the
 * page through `CurrentDeviceProvider`. The device opened last is remembered across pages, so that
 * the frame still has it on pages that belong to none.
 */
import { lazy, Suspense, useState } from 'react';
import type { Device } from '../bridge/contract.ts';
import { Button } from '../ui-kit/forms/button/button.tsx';
import { Container } from '../ui-kit/layout/container/container.tsx';
import { useDevices } from './device/data.ts';
import { CurrentDeviceProvider } from './device/device.tsx';
import { Frame } from './frame.tsx';
import { useText } from './messages/text.tsx';
import { Empty } from './parts/empty.tsx';
import { Page } from './parts/page.tsx';
import { devicePages, places, usePlace } from './place.ts';
import { Devices } from './screens/devices/devices.tsx';

// The first page is there at once; the others come when they are opened.
const deviceScreens = {
  overview: lazy(async () => ({ default: (await import('./screens/overview/overview.tsx')).Overview })),
  services: lazy(async () => ({ default: (await import('./screens/services/services.tsx')).Services })),
  network: lazy(async () => ({ default: (await import('./screens/network/network.tsx')).Network })),
  compute: lazy(async () => ({ default: (await import('./screens/compute/compute.tsx')).Compute })),
  updates: lazy(async () => ({ default: (await import('./screens/updates/updates.tsx')).Updates })),
  security: lazy(async () => ({ default: (await import('./screens/security/security.tsx')).Security })),
  alerts: lazy(async () => ({ default: (await import('./screens/alerts/alerts.tsx')).Alerts })),
  logs: lazy(async () => ({ default: (await import('./screens/logs/logs.tsx')).Logs })),
};

/**
 * The keys must also be keys of `places` and have a text under "Navigation.", since `Application`
 * looks up both by them.
 */
const screens = {
  devices: Devices,
  clusters: lazy(async () => ({ default: (await import('./screens/clusters/clusters.tsx')).Clusters })),
  remoteDevices: lazy(async () => ({ default: (await import('./screens/remote-devices/remote-devices.tsx')).RemoteDevices })),
  orders: lazy(async () => ({ default: (await import('./screens/orders/orders.tsx')).Orders })),
  settings: lazy(async () => ({ default: (await import('./screens/settings/settings.tsx')).Settings })),
  addDevice: lazy(async () => ({ default: (await import('./screens/setup-wizard/setup-wizard.tsx')).SetupWizard })),
};

/** Shows the page to which the address leads. Each has a key, by which the frame knows that another takes the place of one that has failed. */
export function Application() {
  const text = useText();
  const { data } = useDevices();
  // "#/devices/7/network" gives "#", "devices", "7" and "network"; the first is skipped.
  // "#/devices/7" has no fourth part, so the page is "overview".
  const [, section, id, page = 'overview'] = usePlace().split('/');
  const device = data?.devices.find((known) => known.id === id);
  const lastDevice = useLastDevice(data?.devices, device);
  const devicesLink = { text: text('Navigation.devices'), href: places.devices };

  if (section === 'devices' && id) {
    // A page name that is not in `devicePages`, including the empty one after a trailing slash,
    // leads to the overview instead of an undefined screen.
    const name = devicePages.find((known) => known === page) ?? 'overview';
    const Screen = deviceScreens[name];
    const pageHref = places.device(id, name);
    // Stays undefined until the device is found in the list; the path then consists of the link to
    // the devices alone. The overview adds no step of its own, as the device's name already leads
    // there.
    const ofDevice = device && [
      { text: device.name, href: places.device(device.id) },
      ...(name === 'overview' ? [] : [{ text: text(`Navigation.${name}`), href: pageHref }]),
    ];
    // Keyed by device and page, the provider is mounted anew when either changes, so no state of
    // one device's page is carried to another. While the list has not arrived nothing is shown
    // inside the frame: only a list that lacks the id proves that the device is gone.
    return (
      <Frame href={pageHref} path={[devicesLink, ...(ofDevice ?? [])]} device={lastDevice}>
        {device ? (
          <CurrentDeviceProvider key={pageHref} device={device}>
            <Suspense>
              <Screen />
            </Suspense>
          </CurrentDeviceProvider>
        ) : (
          data && <NotListed />
        )}
      </Frame>
    );
  }
  // Compares whole places, so "#/devices" without an id ends up here too. A section that matches
  // none shows the list of devices.
  const name = (Object.keys(screens) as (keyof typeof screens)[]).find((known) => places[known] === `#/${section}`) ?? 'devices';
  const Screen = screens[name];
  const isWizard = name === 'addDevice';
  return (
    <Frame
      href={places[name]}
      path={[...(isWizard ? [devicesLink] : []), { text: text(`Navigation.${name}`), href: places[name] }]}
      device={lastDevice}
      withoutNavigation={isWizard}
    >
      <Suspense key={name}>
        <Screen />
      </Suspense>
    </Frame>
  );
}

/** The device that was opened last, as long as it is in the list. */
function useLastDevice(devices: readonly Device[] | undefined, device: Device | undefined) {
  const [lastId, setLastId] = useState(device?.id);
  // Set while rendering, so React renders again with the new id before it goes on to the children.
  // The comparison of the ids ends this after one round; without it the rendering would never
  // settle.
  if (device && device.id !== lastId) setLastId(device.id);
  return devices?.find(({ id }) => id === lastId);
}

function NotListed() {
  const text = useText();
  return (
    <Page title={text('Navigation.devices')}>
      <Container>
        <Empty title={text('Device.noLongerListed')} action={<Button href={places.devices}>{text('Device.allDevices')}</Button>}>
          {text('Device.noLongerListedText')}
        </Empty>
      </Container>
    </Page>
  );
}
