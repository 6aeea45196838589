import { useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { useComputeData, useDeviceAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { usePorts } from '../../device/ports.ts';
import { useAddressing } from '../../device/use-addressing.ts';
import { useText } from '../../messages/text.tsx';
import { type AddressAssignment, AddressFields } from '../../parts/address-fields.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';
import { useImages } from './use-images.ts';
import { useTemplates } from './use-templates.ts';

export type AutomaticLaunch = NonNullable<DeviceAnswer<'CreateAutoStartConfiguration'>['AutoStartConfiguration']>;

/** In place of a version's number: whichever is the newest when the device starts. */
const latest = '';

/** Has an instance start with the device, or changes how. */
export function AutomaticLaunchDialog({ changed, onClose }: { changed?: AutomaticLaunch; onClose: () => void }) {
  const text = useText();
  const { name } = useDevice();
  const { templates, templateName } = useTemplates();
  const { ports } = usePorts();
  const create = useDeviceAct('CreateAutoStartConfiguration');
  const update = useDeviceAct('UpdateAutoStartConfiguration');

  const [chosen, setChosen] = useState<{ template?: string; version?: string; connector?: string }>({});
  const template = chosen.template ?? changed?.LaunchTemplateId ?? templates?.[0]?.LaunchTemplateId;
  // A device keeps the version that it has been told until it is told another one, so there is no way back to the latest.
  const canBeLatest = !changed?.LaunchTemplateVersion;
  const newest = templates?.find(({ LaunchTemplateId }) => LaunchTemplateId === template)?.LatestVersion;
  const known = template === changed?.LaunchTemplateId ? changed?.LaunchTemplateVersion : newest;
  const version = chosen.version ?? (canBeLatest ? latest : known);
  const connectors = [...new Set([changed, ...ports].map((each) => each?.PhysicalConnectorType).filter((type) => type !== undefined))];
  const connector = chosen.connector ?? connectors[0];

  const addressing = useAddressing(
    changed && { IpAddressAssignment: changed.IpAddressAssignment, ...changed.StaticIpAddressConfiguration },
  );
  const save = async (assignment: AddressAssignment | undefined) => {
    if (!template || !connector) return false;
    const input = {
      LaunchTemplateId: template,
      LaunchTemplateVersion: version || undefined,
      PhysicalConnectorType: connector,
    };
    if (changed) return update.mutateAsync({ AutoStartConfigurationTyx: changed.AutoStartConfigurationTyx ?? '', ...input, ...assignment });
    return assignment !== undefined && create.mutateAsync({ ...input, ...assignment });
  };
  return (
    <Dialog
      title={
        changed ? text('Compute.changeAutomatic', { template: templateName(changed.LaunchTemplateId) }) : text('Compute.createAutomatic')
      }
      act={changed ? undefined : text('Compute.createAutomaticAct')}
      device={name}
      onSubmit={() => addressing.submit(save)}
      onClose={onClose}
    >
      <FieldWrapper label={text('Compute.template')} error={templates?.length === 0 && text('Compute.noTemplate')}>
        <Select
          options={(templates ?? []).map(({ LaunchTemplateId = '' }) => ({
            value: LaunchTemplateId,
            label: templateName(LaunchTemplateId),
          }))}
          value={template}
          onChange={(next) => setChosen({ connector, template: next })}
        />
      </FieldWrapper>
      {template && (
        <VersionField
          template={template}
          value={version}
          canBeLatest={canBeLatest}
          onChange={(next) => setChosen({ ...chosen, version: next })}
        />
      )}
      <FieldWrapper label={text('Compute.connector')} constraint={text('Compute.connectorHint')}>
        <Select
          options={connectors.map((type) => ({ value: type, label: type }))}
          value={connector}
          onChange={(next) => setChosen({ ...chosen, connector: next })}
        />
      </FieldWrapper>
      <AddressFields {...addressing.fields} />
    </Dialog>
  );
}

interface VersionFieldProps {
  template: string;
  value: string | undefined;
  canBeLatest: boolean;
  onChange: (version: string) => void;
}

function VersionField({ template, value, canBeLatest, onChange }: VersionFieldProps) {
  const text = useText();
  const { imageName } = useImages();
  const { data } = useComputeData('DescribeLaunchTemplateVersions', { LaunchTemplateId: template });
  const versions = (data?.LaunchTemplateVersions ?? []).map(({ LaunchTemplateVersion: version = '', ImageId, InstanceType = '' }) => ({
    value: version,
    label: text('Compute.versionOption', { version, image: imageName(ImageId), size: sentenceCase(InstanceType) }),
  }));
  return (
    <FieldWrapper label={text('Compute.version')}>
      <Select
        options={[...(canBeLatest ? [{ value: latest, label: text('Compute.latestVersion') }] : []), ...versions]}
        value={value}
        onChange={onChange}
      />
    </FieldWrapper>
  );
}
