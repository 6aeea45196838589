import { useState } from 'react';
import type { Device } from '../bridge/contract.ts';
import { Container } from '../ui-kit/layout/container/container.tsx';
import { useDevices } from './device/data.ts';
import { CurrentDeviceProvider } from './device/device.tsx';
import { devicePages, Frame } from './frame.tsx';
import { useText } from './messages/text.tsx';
import { Button } from './parts/button.tsx';
import { Empty } from './parts/empty.tsx';
import { Page } from './parts/page.tsx';
import { places, usePlace } from './place.ts';
import { Alerts } from './screens/alerts/alerts.tsx';
import { Clusters } from './screens/clusters/clusters.tsx';
import { Compute } from './screens/compute/compute.tsx';
import { Devices } from './screens/devices/devices.tsx';
import { Jobs } from './screens/jobs/jobs.tsx';
import { Logs } from './screens/logs/logs.tsx';
import { Network } from './screens/network/network.tsx';
import { Overview } from './screens/overview/overview.tsx';
import { RemoteDevices } from './screens/remote-devices/remote-devices.tsx';
import { Security } from './screens/security/security.tsx';
import { Services } from './screens/services/services.tsx';
import { Settings } from './screens/settings/settings.tsx';
import { SetupWizard } from './screens/setup-wizard/setup-wizard.tsx';
import { Updates } from './screens/updates/updates.tsx';

const deviceScreens = {
  overview: Overview,
  services: Services,
  network: Network,
  compute: Compute,
  updates: Updates,
  security: Security,
  alerts: Alerts,
  logs: Logs,
};

const screens = {
  devices: Devices,
  clusters: Clusters,
  remoteDevices: RemoteDevices,
  jobs: Jobs,
  settings: Settings,
  addDevice: SetupWizard,
};

/** Shows the page to which the address leads. */
export function Application() {
  const text = useText();
  const href = `#${usePlace()}`;
  const { data } = useDevices();
  const [, , id, page = 'overview'] = href.split('/');
  const device = data?.devices.find((known) => known.id === id);
  const lastDevice = useLastDevice(data?.devices, device);
  const devicesLink = { text: text('Navigation.devices'), href: places.devices };

  if (id) {
    const name = devicePages.find((known) => known === page) ?? 'overview';
    const Screen = deviceScreens[name];
    const pageHref = places.device(id, name);
    const ofDevice = device && [
      { text: device.name, href: places.device(device.id) },
      ...(name === 'overview' ? [] : [{ text: text(`Navigation.${name}`), href: pageHref }]),
    ];
    return (
      <Frame href={pageHref} path={[devicesLink, ...(ofDevice ?? [])]} device={lastDevice}>
        {device && (
          <CurrentDeviceProvider key={device.id} device={device}>
            <Screen key={name} />
          </CurrentDeviceProvider>
        )}
        {data && !device && <NotListed />}
      </Frame>
    );
  }
  const name = (Object.keys(screens) as (keyof typeof screens)[]).find((known) => places[known] === href) ?? 'devices';
  const Screen = screens[name];
  const isWizard = name === 'addDevice';
  return (
    <Frame
      href={places[name]}
      path={[...(isWizard ? [devicesLink] : []), { text: text(`Navigation.${name}`), href: places[name] }]}
      device={lastDevice}
      withoutNavigation={isWizard}
    >
      <Screen key={name} />
    </Frame>
  );
}

/** The device that was opened last, as long as it is in the list. */
function useLastDevice(devices: readonly Device[] | undefined, device: Device | undefined) {
  const [lastId, setLastId] = useState(device?.id);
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
