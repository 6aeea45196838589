import { Popover } from '../../../ui-kit/display/popover/popover.tsx';
import { useDevice } from '../../device/device.tsx';
import { type Service, useServiceName, useServices } from '../../device/services.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { Copyable, NotKnown } from '../../parts/copyable.tsx';
import { List } from '../../parts/list.tsx';
import { problemOf, useProblemText } from '../../parts/problem.tsx';
import { StateLabel, Status } from '../../parts/state-label.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { ServiceActs } from './service-acts.tsx';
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
  const problemText = useProblemText();
  return (
    <List
      name={text('Navigation.services')}
      header={null}
      columns={[
        { id: 'service', header: text('Services.service'), cell: ({ ServiceId }) => nameOf(ServiceId) },
        {
          id: 'state',
          header: text('Common.state'),
          cell: ({ ServiceId, problem, Status: { State, Details } = {} }) => {
            const reason = problem ? problemText(problemOf(problem), nameOf(ServiceId)).title : State === 'ERROR' && Details;
            return (
              <>
                {problem ? <Status type="warning">{text('State.notKnown')}</Status> : <StateLabel state={State} />}
                <ComesAndGoes>{reason && <Reason>{reason}</Reason>}</ComesAndGoes>
              </>
            );
          },
        },
        { id: 'endpoint', header: text('Services.endpoint'), cell: (service) => <Endpoints of={service} /> },
        { id: 'storage', header: text('Services.storageUsed'), from: 700, cell: (service) => <StorageUsed by={service} /> },
        {
          id: 'automatic',
          header: text('Services.automaticStart'),
          from: 800,
          cell: ({ Autostart }) => (Autostart === undefined ? <NotKnown /> : text(Autostart ? 'Common.yes' : 'Common.no')),
        },
      ]}
      acts={(service) =>
        service.Status?.State &&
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

/** Why a service has failed, as the device tells it. */
function Reason({ children }: { children: string }) {
  const text = useText();
  if (useIsWide()) return <div className={styles.reason}>{children}</div>;
  return (
    <div>
      <Popover inline content={children}>
        {text('Common.details')}
      </Popover>
    </div>
  );
}

function Endpoints({ of: { Endpoints: endpoints = [] } }: { of: Service }) {
  const text = useText();
  const { inSentence } = useFormats();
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
