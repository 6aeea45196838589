import { useState } from 'react';
import { Popover } from '../../../ui-kit/display/popover/popover.tsx';
import { useDeviceAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import { isOn, type Service, useServiceName, useServices } from '../../device/services.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { Copyable, NotKnown } from '../../parts/copyable.tsx';
import { List } from '../../parts/list.tsx';
import { Question } from '../../parts/question.tsx';
import { StateLabel } from '../../parts/state-label.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { Notifications } from './notifications.tsx';
import styles from './services.module.css';
import { StorageUsed } from './storage-used.tsx';

interface ServiceListProps {
  /** The service whose form stands above the list. */
  hidden: string | undefined;
  /** The service whose form was closed: its button gets the focus back. */
  focused: string | undefined;
  onStart: (service: string) => void;
}

type Open = { readonly act: 'stop' | 'notifications'; readonly service: string };

/** What runs on the device, and where it is reached. */
export function ServiceList({ hidden, focused, onStart }: ServiceListProps) {
  const text = useText();
  const { inSentence } = useFormats();
  const { name: device } = useDevice();
  const query = useServices();
  const nameOf = useServiceName();
  const stop = useDeviceAct('StopService');
  const update = useDeviceAct('UpdateService');
  const tellFailure = useTellFailure();
  const [open, setOpen] = useState<Open>();
  const close = () => setOpen(undefined);

  const openName = inSentence(nameOf(open?.service));
  return (
    <>
      <List
        name={text('Navigation.services')}
        columns={[
          { id: 'service', header: text('Services.service'), cell: ({ ServiceId }) => nameOf(ServiceId) },
          {
            id: 'state',
            header: text('Services.state'),
            cell: ({ Status: { State, Details } = {} }) => (
              <>
                <StateLabel state={State} />
                {State === 'ERROR' && Details && <Reason>{Details}</Reason>}
              </>
            ),
          },
          { id: 'endpoint', header: text('Services.endpoint'), cell: (service) => <Endpoints of={service} /> },
          { id: 'storage', header: text('Services.storageUsed'), from: 700, cell: (service) => <StorageUsed by={service} /> },
          {
            id: 'automatic',
            header: text('Services.automaticStart'),
            from: 800,
            cell: ({ Autostart }) => text(Autostart ? 'Common.yes' : 'Common.no'),
          },
          {
            id: 'acts',
            header: text('Common.actions'),
            hideHeader: true,
            cell: (service) => {
              const { ServiceId = '', Autostart = false } = service;
              const name = nameOf(ServiceId);
              const canStop = isOn(service);
              const change = () =>
                update.mutateAsync({ ServiceId, Autostart: !Autostart }).catch(tellFailure(text('Services.automaticStartNotChanged')));
              return (
                <div className="row-acts">
                  <DeviceButton
                    variant="inline-link"
                    aria-label={text(canStop ? 'Services.stopAct' : 'Services.startAct', { service: inSentence(name) })}
                    autoFocus={ServiceId === focused}
                    onClick={() => (canStop ? setOpen({ act: 'stop', service: ServiceId }) : onStart(ServiceId))}
                  >
                    {text(canStop ? 'Services.stop' : 'Services.start')}
                  </DeviceButton>
                  <RowMenu
                    name={name}
                    items={[
                      { label: text('Services.automaticStart'), checked: Autostart, onClick: change },
                      { label: text('Services.notifications'), onClick: () => setOpen({ act: 'notifications', service: ServiceId }) },
                    ]}
                  />
                </div>
              );
            },
          },
        ]}
        keyOf={({ ServiceId = '' }) => ServiceId}
        rows={query.data?.filter(({ ServiceId }) => ServiceId !== hidden)}
        query={query}
        device={device}
        empty={text('Services.noServices')}
      />
      {open?.act === 'notifications' && <Notifications service={open.service} onClose={close} />}
      {open?.act === 'stop' && (
        <Question
          title={text('Services.stopTitle', { service: openName })}
          act={text('Services.stopAct', { service: openName })}
          device={device}
          onConfirm={() => stop.mutateAsync({ ServiceId: open.service })}
          onClose={close}
        >
          {text('Services.stopText')}
        </Question>
      )}
    </>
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
