import { useEffect, useState } from 'react';
import { FieldWrapper } from '../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { SegmentedControl } from '../../ui-kit/forms/segmented-control/segmented-control.tsx';
import { Select } from '../../ui-kit/forms/select/select.tsx';
import { ColumnLayout } from '../../ui-kit/layout/column-layout/column-layout.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../messages/text.tsx';
import {
  type Addressing,
  AssignmentField,
  addressAssignmentMethods,
  assignmentOf,
  StaticAddressFields,
  useAddressCheck,
} from '../parts/address-fields.tsx';
import { useDeviceAct, useDeviceData } from './data.ts';
import { type Port, usePortOption } from './ports.ts';
import { useUsers } from './use-users.ts';
import type { VirtualInterface } from './virtual-interfaces.ts';

export enum VniSelectorState {
  CREATE_VNI = 'CREATE_VNI',
  USE_VNI = 'USE_VNI',
  NO_VNI = 'NO_VNI',
}

interface NetworkInterfaceFormState extends Omit<Addressing, 'gateway' | 'gatewayErrorText'> {
  /** Without a choice it is the first that has an address. */
  selectedPhysicalInterface?: Port | undefined;
  /** Where a new one is wanted: the one that an earlier try has created already. */
  selectedVNI?: VirtualInterface | undefined;
  availablePhysicalInterfacesOnDevice: readonly Port[];
  availableVNIsOnInterface: readonly VirtualInterface[];
  vniListStatus: 'loading' | 'finished' | 'error';
  vniSelectorState: VniSelectorState;
  showNFSAlert: boolean;
}

const emptyForm: NetworkInterfaceFormState = {
  selectedAddressAssignmentMethod: addressAssignmentMethods[0],
  availablePhysicalInterfacesOnDevice: [],
  availableVNIsOnInterface: [],
  vniListStatus: 'finished',
  vniSelectorState: VniSelectorState.CREATE_VNI,
  showNFSAlert: false,
};

/** Keeps what the operator chooses in a `NetworkInterfaceForm`. `forFileShare`: what is started is the file share. */
export function useNetworkInterfaceForm({ forFileShare = false } = {}) {
  const check = useAddressCheck();
  const usersOf = useUsers();
  const create = useDeviceAct('CreateVirtualNetworkInterface');
  const [state, setState] = useState(emptyForm);
  const change = (changed: Partial<NetworkInterfaceFormState>) => setState((before) => ({ ...before, ...changed }));
  const resetForm = () => setState(emptyForm);

  const ports = state.availablePhysicalInterfacesOnDevice;
  const physicalInterface = state.selectedPhysicalInterface ?? ports.find(({ IpAddress }) => IpAddress) ?? ports[0];
  const port = physicalInterface?.PhysicalNetworkInterfaceId;
  const physical = useDeviceData('DescribePhysicalNetworkInterfaces', {}).data?.PhysicalNetworkInterfaces;
  const { data, isError } = useDeviceData('DescribeVirtualNetworkInterfaces', {});
  const virtual = data?.VirtualNetworkInterfaces;
  // Only what is offered follows the device, never what was chosen or typed. A reset leaves no port, and so fills the lists again.
  useEffect(() => {
    setState((before) => ({
      ...before,
      availablePhysicalInterfacesOnDevice: physical ?? [],
      availableVNIsOnInterface: virtual?.filter(({ PhysicalNetworkInterfaceId }) => PhysicalNetworkInterfaceId === port) ?? [],
      vniListStatus: virtual ? 'finished' : isError ? 'error' : 'loading',
      showNFSAlert: forFileShare,
    }));
  }, [physical, virtual, isError, port, forFileShare]);

  const free = state.availableVNIsOnInterface.filter(({ IpAddress }) => !usersOf(IpAddress));
  const existing = state.selectedVNI ?? free[0];

  /**
   * Gives the virtual interface that the operator wants, and creates it first if need be. It gives nothing when a field is wrong, which then
   * says so, and `{}` where the operator wants none.
   */
  const provideInterface = async (): Promise<VirtualInterface | undefined> => {
    if (state.vniSelectorState === VniSelectorState.NO_VNI) return {};
    if (state.vniSelectorState === VniSelectorState.USE_VNI) return existing;
    const { isFine, ...errors } = check(state);
    change(errors);
    if (!isFine) return undefined;
    const assignment = assignmentOf(state);
    const { IpAddress: address, Netmask: mask } = assignment.StaticIpAddressConfiguration ?? {};
    // An earlier try may have created it already, also one whose answer was lost.
    const made = state.selectedVNI ?? free.find(({ IpAddress, Netmask }) => address && IpAddress === address && Netmask === mask);
    if (made) return made;
    const { VirtualNetworkInterface: created } = await create.mutateAsync({ PhysicalNetworkInterfaceId: port ?? '', ...assignment });
    change({ selectedVNI: created });
    return created;
  };
  return { ...state, physicalInterface, existing, change, resetForm, provideInterface };
}

interface NetworkInterfaceFormProps {
  form: ReturnType<typeof useNetworkInterfaceForm>;
  /** Whether the operator may do without an interface. */
  canBeNone?: boolean;
}

/** Asks at which interface of the device something is to be reached: on which port, at a new address or at one that is there already. */
export function NetworkInterfaceForm({ form, canBeNone = false }: NetworkInterfaceFormProps) {
  const text = useText();
  const optionOf = usePortOption();
  const usersOf = useUsers();
  const { vniSelectorState, vniListStatus, physicalInterface, existing, change } = form;
  const ports = form.availablePhysicalInterfacesOnDevice;
  const virtual = form.availableVNIsOnInterface;

  const portField = (
    <FieldWrapper label={text('Network.physicalInterface')}>
      <Select
        options={ports.map(optionOf)}
        value={physicalInterface?.PhysicalNetworkInterfaceId}
        onChange={(id) =>
          change({
            selectedPhysicalInterface: ports.find(({ PhysicalNetworkInterfaceId }) => PhysicalNetworkInterfaceId === id),
            selectedVNI: undefined,
          })
        }
      />
    </FieldWrapper>
  );
  const selector = (
    <FieldWrapper label={text('Address.virtualInterface')}>
      <SegmentedControl
        segments={[
          { value: VniSelectorState.CREATE_VNI, label: text('Address.createNew') },
          { value: VniSelectorState.USE_VNI, label: text('Address.useExisting') },
          ...(canBeNone ? [{ value: VniSelectorState.NO_VNI, label: text('Common.none') }] : []),
        ]}
        value={vniSelectorState}
        onChange={(chosen) => change({ vniSelectorState: chosen as VniSelectorState, selectedVNI: undefined })}
      />
    </FieldWrapper>
  );
  const existingField = (
    <FieldWrapper
      label={text('Address.address')}
      error={!existing && vniListStatus !== 'loading' && text(vniListStatus === 'error' ? 'Address.noList' : 'Address.noneFree')}
    >
      <Select
        options={virtual.map(({ VirtualNetworkInterfaceTyx = '', IpAddress }) => {
          const users = usersOf(IpAddress);
          return { value: VirtualNetworkInterfaceTyx, label: IpAddress, description: users, disabled: Boolean(users) };
        })}
        value={existing?.VirtualNetworkInterfaceTyx}
        onChange={(id) => change({ selectedVNI: virtual.find(({ VirtualNetworkInterfaceTyx }) => VirtualNetworkInterfaceTyx === id) })}
      />
    </FieldWrapper>
  );
  const isNew = vniSelectorState === VniSelectorState.CREATE_VNI;
  const addressing = { value: form, onChange: (changed: Partial<Addressing>) => change({ ...changed, selectedVNI: undefined }) };
  const addressField = isNew ? <AssignmentField {...addressing} /> : existingField;

  return (
    <SpacingStack size="l">
      {!canBeNone && portField}
      {selector}
      {!canBeNone && addressField}
      {canBeNone && vniSelectorState !== VniSelectorState.NO_VNI && (
        <ColumnLayout columns={2}>
          {portField}
          {addressField}
        </ColumnLayout>
      )}
      {isNew && form.selectedAddressAssignmentMethod === 'STATIC' && <StaticAddressFields {...addressing} />}
    </SpacingStack>
  );
}
