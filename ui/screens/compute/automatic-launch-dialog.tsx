/*
 * Shows a form that creates an automatic launch, or changes the one it is handed. Template,
 * version, connector and address each hold a choice, and choosing a template also sets the version
 * anew. On submit the addressing hook calls save with the address assignment. A new launch is sent
 * whole, a changed one is compared with the row and sent with just the parts that differ. Whatever
 * the device left out of the row is offered as a not-known entry with an empty value, which save
 * takes for unchanged.
 */
import { useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import type { Option } from '../../../ui-kit/forms/options-list/options.ts';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { deviceQuery, useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import type { EditProps } from '../../device/editable-list.tsx';
import { usePorts } from '../../device/ports.ts';
import { useAddressing } from '../../device/use-addressing.ts';
import { useFindCreated } from '../../device/use-find-created.ts';
import { useText } from '../../messages/text.tsx';
import { type AddressAssignment, AddressFields } from '../../parts/address-fields.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { useChoice } from '../../parts/use-choice.ts';
import { useTemplates, useVersions } from './use-templates.ts';

export type AutomaticLaunch = NonNullable<DeviceAnswer<'DescribeAutoStartConfigurations'>['AutoStartConfigurations']>[number];

/** Has an instance start with the device, or changes how. */
export function AutomaticLaunchDialog({ changed: row, ...dialog }: EditProps<AutomaticLaunch>) {
  // Undefined means a new launch. A row without a configuration becomes an empty object, so that
  // it still counts as one that is changed.
  const changed = row && (row.AutoStartConfiguration ?? {});
  const text = useText();
  const { id } = useDevice();
  const { templates, templateName } = useTemplates();
  const { ports } = usePorts();
  const create = useDeviceAct('CreateAutoStartConfiguration');
  const findCreated = useFindCreated();
  const { data } = useDeviceData('DescribeAutoStartConfigurations', {});
  const update = useDeviceAct('UpdateAutoStartConfiguration');

  // What the device does not tell of the changed one stays as it is, until something else is chosen.
  const untold = { value: '', label: text('State.notKnown') };
  const used = changed?.LaunchTemplateId;
  const isTemplateUntold = changed !== undefined && !used;
  const templateOptions = templates && [
    ...(isTemplateUntold ? [untold] : []),
    ...templates.map(({ LaunchTemplateId: id = '' }) => ({ value: id, label: templateName(id) })),
  ];
  // A changed launch starts from its own template or from the not-known entry, a new one from no
  // choice.
  const [chosenTemplate, setTemplate] = useState<Option | undefined>(used ? { value: used, label: templateName(used) } : changed && untold);
  const template = useChoice(templateOptions, chosenTemplate, (next) => {
    // The version belonged to the template before, so it is replaced. Where the latest may not be
    // offered, the number of the newest is taken instead: a launch with an untold template that
    // gets one with LatestVersion 2 is set to 2.
    const newest = templates?.find(({ LaunchTemplateId }) => LaunchTemplateId === next.value)?.LatestVersion;
    setTemplate(next);
    setVersion(canBeLatest ? latest : newest ? { value: newest } : undefined);
  });

  // A device keeps the version that it has been told until it is told another one, so there is no way back to the latest. Whether it has been told one
  // is not known without the template.
  const canBeLatest = !changed?.LaunchTemplateVersion && !isTemplateUntold;
  // The empty value stands for the latest, and save turns it into undefined.
  const latest = { value: '', label: text('Compute.latestVersion') };
  const [chosenVersion, setVersion] = useState<Option | undefined>(
    changed?.LaunchTemplateVersion ? { value: changed.LaunchTemplateVersion } : latest,
  );
  // The empty id of the not-known entry becomes undefined, so no versions are looked up under an
  // empty id.
  const versions = useVersions(template.value || undefined);
  const version = useChoice(versions && [...(canBeLatest ? [latest] : []), ...versions], chosenVersion, setVersion);

  // The launch's own connector comes first and is offered even if no port has it: RJ45 with a
  // single QSFP port gives RJ45 and QSFP. The set drops duplicates, and an empty type becomes the
  // not-known entry.
  const ownType = changed ? [changed.PhysicalConnectorType ?? ''] : [];
  const types = new Set([...ownType, ...ports.flatMap(({ PhysicalConnectorType }) => PhysicalConnectorType || [])]);
  const connectors = [...types].map((type) => (type ? { value: type } : untold));
  const [chosenConnector, setConnector] = useState<Option>();
  const connector = useChoice(connectors.length > 0 ? connectors : undefined, chosenConnector, setConnector);

  const addressing = useAddressing(
    changed && { IpAddressAssignment: changed.IpAddressAssignment, ...changed.StaticIpAddressConfiguration },
  );
  // Resolves to false if a new launch has no address assignment, and to true without a call if
  // nothing was changed.
  const save = async (assignment: AddressAssignment | undefined) => {
    const launched = {
      LaunchTemplateId: template.value ?? '',
      // An empty one is whichever is the newest when the device starts.
      LaunchTemplateVersion: version.value || undefined,
    };
    const port = { PhysicalConnectorType: connector.value ?? '' };
    if (!changed) {
      if (!assignment) return false;
      // An error does not prove that nothing was created. So findCreated gets the list to ask for,
      // the entries known before, and the template by which a new entry is recognised.
      return create.mutateAsync({ ...launched, ...port, ...assignment }).catch(
        findCreated({
          list: deviceQuery(id, 'DescribeAutoStartConfigurations', {}),
          entriesOf: ({ AutoStartConfigurations }) => AutoStartConfigurations,
          keyOf: ({ AutoStartConfiguration }) => AutoStartConfiguration?.AutoStartConfigurationTyx,
          before: data?.AutoStartConfigurations,
          isLike: ({ AutoStartConfiguration }) => AutoStartConfiguration?.LaunchTemplateId === template.value,
        }),
      );
    }
    // What the operator leaves as it is a colleague may have changed meanwhile.
    const { AutoStartConfigurationTyx = '', LaunchTemplateId, LaunchTemplateVersion, PhysicalConnectorType } = changed;
    // Template and version count as one part: if either differs, both are sent. An empty template
    // is the untold one left alone, so it counts as the same.
    const isSameLaunch =
      !template.value || (launched.LaunchTemplateId === LaunchTemplateId && launched.LaunchTemplateVersion === LaunchTemplateVersion);
    const isSamePort = !connector.value || port.PhysicalConnectorType === PhysicalConnectorType;
    if (isSameLaunch && isSamePort && !assignment) return true;
    // Spreading false or undefined adds nothing, so the parts that were left alone are missing
    // from the call.
    return update.mutateAsync({ AutoStartConfigurationTyx, ...(!isSameLaunch && launched), ...(!isSamePort && port), ...assignment });
  };
  // Only undefined keeps the form from being sent, since the empty value is a valid choice for the
  // latest or the untold. The version counts once a real template is chosen, as its field is
  // hidden until then.
  return (
    <Dialog
      {...dialog}
      canSubmit={[template, connector, ...(template.value ? [version] : [])].every(({ value }) => value !== undefined)}
      onSubmit={() => addressing.submit(save)}
    >
      <FieldWrapper
        label={text('Compute.template')}
        error={templates?.length === 0 && !isTemplateUntold ? text('Compute.noTemplate') : template.error}
      >
        <Select {...template.select} />
      </FieldWrapper>
      {template.value && (
        <FieldWrapper label={text('Compute.version')} error={version.error}>
          <Select {...version.select} />
        </FieldWrapper>
      )}
      <FieldWrapper label={text('Compute.connector')} constraint={text('Compute.connectorHint')} error={connector.error}>
        <Select {...connector.select} />
      </FieldWrapper>
      <AddressFields {...addressing.fields} />
    </Dialog>
  );
}
