/*
 * Lists the automatic launches of the device, and lets the operator create, change, delete and
 * switch them. One query feeds both the rows and their names; the names come from the templates
 * and are used again in the columns, the titles and the messages. Creating and changing go through
 * the dialog, deleting through a question that sends the key of the row. The switch in a row is a
 * component of its own, so that each row has its own update and its own pending state.
 */
import { Toggle } from '../../../ui-kit/forms/toggle/toggle.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDisabledReason } from '../../device/device-button.tsx';
import { EditableList } from '../../device/editable-list.tsx';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { Empty } from '../../parts/empty.tsx';
import { distinctNames } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import { StateLabel } from '../../parts/state-label.tsx';
import { useSteadyAct } from '../../parts/steady.ts';
import { type AutomaticLaunch, AutomaticLaunchDialog } from './automatic-launch-dialog.tsx';
import { useTemplates } from './use-templates.ts';

/** Instances that start with the device. */
export function AutomaticLaunches() {
  const text = useText();
  const query = useDeviceData('DescribeAutoStartConfigurations', {});
  const { templateName } = useTemplates();
  const rows = query.data?.AutoStartConfigurations;
  /** They are called by their templates. */
  const nameOf = distinctNames(rows, ({ AutoStartConfiguration: launch = {} }) => ({
    name: templateName(launch.LaunchTemplateId),
    id: launch.AutoStartConfigurationTyx ?? '',
    mark: launch.StaticIpAddressConfiguration?.IpAddress,
  }));
  const remove = useDeviceAct('DeleteAutoStartConfiguration');
  return (
    <EditableList
      name={text('Compute.automatic')}
      create={{ title: 'Compute.createAutomatic', act: 'Compute.createAutomaticAct' }}
      changeOf={(row) => text('Compute.changeAutomatic', { template: nameOf(row) })}
      nameOf={nameOf}
      columns={[
        {
          id: 'template',
          header: text('Compute.template'),
          // Without a version the second part is dropped, so the name stands alone with no comma
          // after it.
          cell: (row) => {
            const version = row.AutoStartConfiguration?.LaunchTemplateVersion;
            return [nameOf(row), version && text('Compute.inVersion', { version })].filter(Boolean).join(', ');
          },
        },
        {
          id: 'enabled',
          header: text('Compute.enabled'),
          // The name goes along because the switch has no visible label, and a failure must say
          // which launch it concerns.
          cell: (row) => <Enabled of={row} template={nameOf(row)} />,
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
          // A fixed address is shown itself, for example 10.20.4.60. DHCP is shown as that word,
          // and so is STATIC if no address is told. The dash is left for a launch that tells
          // neither.
          cell: ({ AutoStartConfiguration: { StaticIpAddressConfiguration: fixed, IpAddressAssignment: assignment } = {} }) =>
            (assignment === 'STATIC' && fixed?.IpAddress) || assignment || '–',
        },
        {
          id: 'lastStart',
          header: text('Compute.lastStart'),
          // The last start stands beside the configuration in the row, not in it, and may be
          // missing. The message is shown below the state when there is one.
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
      keyOf={({ AutoStartConfiguration }) => AutoStartConfiguration?.AutoStartConfigurationTyx ?? ''}
      rows={rows}
      query={query}
      empty={<Empty title={text('Compute.noAutomatic')}>{text('Compute.noAutomaticText')}</Empty>}
      form={AutomaticLaunchDialog}
      question={(dialog, row) => (
        <Question
          {...dialog}
          title={text('Compute.deleteAutomatic', { template: nameOf(row) })}
          act={text('Compute.deleteAutomaticAct')}
          onConfirm={() => remove.mutateAsync({ AutoStartConfigurationTyx: row.AutoStartConfiguration?.AutoStartConfigurationTyx ?? '' })}
        >
          {text('Compute.deleteAutomaticText')}
        </Question>
      )}
    />
  );
}

/**
 * Switches one launch on and off. While an update is pending the toggle shows the value that was
 * sent, afterwards the one that useSteadyAct gives.
 */
function Enabled({ of: { AutoStartConfiguration: launch = {} }, template }: { of: AutomaticLaunch; template: string }) {
  // A launch that does not say whether it is enabled is shown as off.
  const { AutoStartConfigurationTyx = '', Enabled: isEnabled = false } = launch;
  const text = useText();
  const disabledReason = useDisabledReason();
  const tellFailure = useTellFailure();
  const update = useDeviceAct('UpdateAutoStartConfiguration');
  // The hook gets the time of the last press besides the reported value, as the list may still
  // hold the value from before the press.
  const shown = useSteadyAct(isEnabled, update.submittedAt);
  // Just the key and the switch are sent, so template, connector and address are left out of the
  // update. The rejection is caught here and told with the name of the launch.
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
