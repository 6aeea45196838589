/*
 * Lists the services of a device with their state, addresses, storage and automatic start. The
 * services come from one query, and each cell draws its part from the service of its row. A row
 * gets its buttons once the service has a state or has been described, but not while its form is
 * open. `opened` and `focused` come from above, as the form stands outside the list, and a wish to
 * start goes back up through `onStart`.
 */
import { useDevice } from '../../device/device.tsx';
import { fileShare, hostsOf, type Service, useServiceName, useServices } from '../../device/services.ts';
import { isOn } from '../../device/words.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { Copyable, NotKnown } from '../../parts/copyable.tsx';
import { List } from '../../parts/list.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { Status } from '../../parts/state-label.tsx';
import { ServiceActs } from './service-acts.tsx';
import { ServiceState } from './service-state.tsx';
import styles from './services.module.css';
import { StorageUsed } from './storage-used.tsx';

interface ServiceListProps {
  /** The service whose form stands above the list. Its row stays, so that the others do not move when the form closes by itself. */
  opened: string | undefined;
  /** The service whose form was closed: its button gets the focus back. */
  focused: string | undefined;
  onStart: (service: string) => void;
}

/** What runs on the device, and where it is reached. */
export function ServiceList({ opened, focused, onStart }: ServiceListProps) {
  const text = useText();
  const { name: device } = useDevice();
  const query = useServices();
  const nameOf = useServiceName();
  return (
    <List
      name={text('Navigation.services')}
      header={null}
      columns={[
        { id: 'service', header: text('Services.service'), cell: ({ ServiceId }) => nameOf(ServiceId) },
        {
          id: 'state',
          header: text('Common.state'),
          cell: (service) => <ServiceState of={service} />,
        },
        {
          id: 'endpoint',
          header: text('Services.endpoint'),
          // Who may use it is told only for a file share that is on or has an address. The choice
          // ends in null, because a length of 0 joined with && would be drawn as a 0.
          cell: (service) => (
            <>
              <Endpoints of={service} />
              <div>
                {service.ServiceId === fileShare && (isOn(service) || service.Endpoints?.length) ? <WhoMayUse of={service} /> : null}
              </div>
            </>
          ),
        },
        { id: 'storage', header: text('Services.storageUsed'), from: 700, cell: (service) => <StorageUsed by={service} /> },
        {
          id: 'automatic',
          header: text('Services.automaticStart'),
          from: 800,
          // Undefined is not the same as false: the device has not said it, so the cell does not
          // claim a no.
          cell: ({ Autostart }) => (Autostart === undefined ? <NotKnown /> : text(Autostart ? 'Common.yes' : 'Common.no')),
        },
      ]}
      acts={(service) =>
        (service.Status?.State || service.hasDescribed) &&
        service.ServiceId !== opened && <ServiceActs service={service} isFocused={service.ServiceId === focused} onStart={onStart} />
      }
      keyOf={({ ServiceId = '' }) => ServiceId}
      rows={query.data}
      query={query}
      device={device}
      empty={text('Services.noServices')}
    />
  );
}

function Endpoints({ of: { Endpoints: endpoints = [] } }: { of: Service }) {
  const text = useText();
  const { inSentence } = useFormats();
  // No list and an empty list are shown alike.
  if (endpoints.length === 0) return <NotKnown />;
  return endpoints.map(({ Protocol, Host, Port }) => {
    const url = `${Protocol}://${Host}:${Port}`;
    return (
      <div key={url} className={styles.endpoint}>
        <Copyable value={url} what={inSentence(text('Services.endpoint'))}>
          {Protocol}://
          <wbr />
          {Host}
          <wbr />:{Port}
        </Copyable>
      </div>
    );
  });
}

/** Who may use a file share. It has no passwords. */
function WhoMayUse({ of: service }: { of: Service }) {
  const text = useText();
  const hosts = hostsOf(service);
  // Has to come before the check for an empty list. Not knowing the hosts must not read as open to
  // all, which is what an empty list means here.
  if (!hosts) return <Secondary>{text('Services.hostsUnknown')}</Secondary>;
  if (hosts.length === 0) return <Status type="warning">{text('Services.openToAll')}</Status>;
  return <Secondary>{text('Services.onlyFor', { hosts: hosts.join(', ') })}</Secondary>;
}
