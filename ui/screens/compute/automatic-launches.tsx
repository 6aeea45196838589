import { useState } from 'react';
import { Toggle } from '../../../ui-kit/forms/toggle/toggle.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu, useDisabledReason } from '../../device/device-button.tsx';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { distinctNames } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import { StateLabel } from '../../parts/state-label.tsx';
import { useSteadyAct } from '../../parts/steady.ts';
import { useIsUnderWay } from '../../parts/use-act.ts';
import { type AutomaticLaunch, AutomaticLaunchDialog } from './automatic-launch-dialog.tsx';
import { useTemplates } from './use-templates.ts';

type Open = { readonly act: 'create' } | { readonly act: 'change' | 'delete'; readonly launch: AutomaticLaunch };

/** Instances that start with the device. */
export function AutomaticLaunches() {
  const text = useText();
  const { id, name } = useDevice();
  const query = useDeviceData('DescribeAutoStartConfigurations', {});
  const nameOf = useName();
  const remove = useDeviceAct('DeleteAutoStartConfiguration');
  const [open, setOpen] = useState<Open>();
  const close = () => setOpen(undefined);
  const creation = `new automatic launch on ${id}`;
  const isCreating = useIsUnderWay(creation);
  const rows = query.data?.AutoStartConfigurations;
  return (
    <>
      <List
        name={text('Compute.automatic')}
        actions={
          <DeviceButton icon="add-plus" busy={isCreating && text('Compute.createAutomaticAct')} onClick={() => setOpen({ act: 'create' })}>
            {text('Button.create')}
          </DeviceButton>
        }
        columns={[
          {
            id: 'template',
            header: text('Compute.template'),
            cell: ({ AutoStartConfiguration: launch = {} }) =>
              [nameOf(launch), launch.LaunchTemplateVersion && text('Compute.inVersion', { version: launch.LaunchTemplateVersion })]
                .filter(Boolean)
                .join(', '),
          },
          {
            id: 'enabled',
            header: text('Compute.enabled'),
            cell: ({ AutoStartConfiguration: launch = {} }) => <Enabled of={launch} template={nameOf(launch)} />,
          },
          {
            id: 'connector',
            header: text('Compute.connector'),
            from: 700,
            cell: ({ AutoStartConfiguration }) => AutoStartConfiguration?.PhysicalConnectorType ?? '–',
          },
          {
            id: 'address',
            header: text('Address.address'),
            from: 700,
            cell: ({ AutoStartConfiguration: { StaticIpAddressConfiguration: fixed, IpAddressAssignment: assignment } = {} }) =>
              (assignment === 'STATIC' && fixed?.IpAddress) || assignment || '–',
          },
          {
            id: 'lastStart',
            header: text('Compute.lastStart'),
            cell: ({ AutoStartDetails: { State, StateMessage } = {} }) => (
              <>
                <StateLabel state={State} />
                <ComesAndGoes>
                  {StateMessage && (
                    <Box as="div" color="text-body-secondary">
                      {StateMessage}
                    </Box>
                  )}
                </ComesAndGoes>
              </>
            ),
          },
        ]}
        acts={({ AutoStartConfiguration: launch = {} }) => (
          <>
            <DeviceButton
              variant="inline-link"
              aria-label={text('Compute.changeAutomatic', { template: nameOf(launch) })}
              onClick={() => setOpen({ act: 'change', launch })}
            >
              {text('Button.change')}
            </DeviceButton>
            <RowMenu name={nameOf(launch)} items={[{ label: text('Button.delete'), onClick: () => setOpen({ act: 'delete', launch }) }]} />
          </>
        )}
        keyOf={({ AutoStartConfiguration }) => AutoStartConfiguration?.AutoStartConfigurationTyx ?? ''}
        rows={rows}
        query={query}
        device={name}
        empty={<Empty title={text('Compute.noAutomatic')}>{text('Compute.noAutomaticText')}</Empty>}
      />
      {open?.act === 'create' && <AutomaticLaunchDialog id={creation} onClose={close} />}
      {open?.act === 'change' && <AutomaticLaunchDialog changed={open.launch} name={nameOf(open.launch)} onClose={close} />}
      {open?.act === 'delete' && (
        <Question
          title={text('Compute.deleteAutomatic', { template: nameOf(open.launch) })}
          act={text('Compute.deleteAutomaticAct')}
          device={name}
          onConfirm={() => remove.mutateAsync({ AutoStartConfigurationTyx: open.launch.AutoStartConfigurationTyx ?? '' })}
          onClose={close}
        >
          {text('Compute.deleteAutomaticText')}
        </Question>
      )}
    </>
  );
}

/** Gives what automatic launches are called: by their templates. */
function useName() {
  const { templateName } = useTemplates();
  const { data } = useDeviceData('DescribeAutoStartConfigurations', {});
  const launches = data?.AutoStartConfigurations?.map(({ AutoStartConfiguration: launch = {} }): AutomaticLaunch => launch);
  return distinctNames(launches, ({ LaunchTemplateId, AutoStartConfigurationTyx: id = '', StaticIpAddressConfiguration: fixed }) => ({
    name: templateName(LaunchTemplateId),
    id,
    mark: fixed?.IpAddress,
  }));
}

function Enabled({ of: launch, template }: { of: AutomaticLaunch; template: string }) {
  const { AutoStartConfigurationTyx = '', Enabled: isEnabled = false } = launch;
  const text = useText();
  const disabledReason = useDisabledReason();
  const tellFailure = useTellFailure();
  const update = useDeviceAct('UpdateAutoStartConfiguration');
  const shown = useSteadyAct(isEnabled, update.submittedAt);
  const change = (Enabled: boolean) =>
    update.mutateAsync({ AutoStartConfigurationTyx, Enabled }).catch(tellFailure(text('Compute.notSwitched', { template })));
  return (
    <Toggle
      aria-label={text('Compute.automaticName', { template })}
      // It follows the press at once, and goes back if the device refuses.
      checked={update.isPending ? update.variables.Enabled === true : shown}
      disabled={disabledReason !== undefined}
      title={disabledReason}
      onChange={({ target }) => change(target.checked)}
    />
  );
}
