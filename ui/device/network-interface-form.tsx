import { useEffect } from 'react';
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
import { useSteady } from '../parts/steady.ts';
import type { Steps } from '../parts/use-act.ts';
import { useFirst } from '../parts/use-choice.ts';
import { useLate } from '../parts/use-late.ts';
import { useDeviceData } from './data.ts';
import { useDraft } from './draft.ts';
import { useLastAddresses } from './last-addresses.ts';
import { isUnclear, offerInterfaces } from './offer-interfaces.ts';
import { type Port, usePortOption } from './ports.ts';
import { useCreateInterface } from './use-create-interface.ts';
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

/** Milliseconds after which the form waits no longer for services that do not say which addresses they use. */
const patience = 10_000;

interface Purpose {
  /** The id of the service or instance that is to be reached there, if it has one yet. */
  user?: string | undefined;
  /** Whether that is the file share. */
  forFileShare?: boolean;
}

/** Keeps what the operator chooses in a `NetworkInterfaceForm`. `form` names the form that it is part of. */
export function useNetworkInterfaceForm(form: string, { user, forFileShare = false }: Purpose = {}) {
  const text = useText();
  const portOption = usePortOption();
  const check = useAddressCheck();
  const { listInterfaces, createInterface, withAddress } = useCreateInterface();

  const ports = useDeviceData('DescribePhysicalNetworkInterfaces', {}).data?.PhysicalNetworkInterfaces;
  const { data, isError } = useDeviceData('DescribeVirtualNetworkInterfaces', {});
  const virtual = data?.VirtualNetworkInterfaces;
  const usersOf = useUsers({ except: user });
  const known = { ports, virtual, usersOf, lastAddresses: useLastAddresses()(user) };
  const isLate = useLate(isUnclear(known), patience);
  const { canUseLast: canUseLastNow, usualPort } = offerInterfaces(known, isLate);

  // Only what is offered follows the device, never what was chosen, typed or shown.
  const canUseLast = useFirst(canUseLastNow, form);
  const draft = useDraft(`${form}, interface`, canUseLast ? { ...emptyForm, vniSelectorState: VniSelectorState.USE_VNI } : emptyForm);
  const resetForm = draft.drop;
  const isChecking = !draft.hasBegun && canUseLast === undefined;
  const firstPort = useFirst(isChecking ? undefined : usualPort, form);
  const physicalInterface = draft.value.selectedPhysicalInterface ?? firstPort;
  const port = physicalInterface?.PhysicalNetworkInterfaceId;
  const chosen = { port: physicalInterface, virtual: draft.value.selectedVNI };
  const { isFree, onPort, existing, address, isPortGone, isAddressGone } = offerInterfaces(known, isLate, chosen);

  const state: NetworkInterfaceFormState = {
    ...draft.value,
    availablePhysicalInterfacesOnDevice: ports ?? [],
    availableVNIsOnInterface: onPort,
    vniListStatus: virtual ? 'finished' : isError ? 'error' : 'loading',
    showNFSAlert: forFileShare,
  };
  const isExisting = state.vniSelectorState === VniSelectorState.USE_VNI;
  /** What the fields say where the port, or the address, can't be had any more. */
  const gonePort = isPortGone && physicalInterface && text('Common.gone', { name: portOption(physicalInterface).label });
  const goneAddress = isExisting && isAddressGone && text('Common.gone', { name: address ?? text('Address.noneYet') });

  /**
   * Gives the virtual interface that the operator wants, once it has its address, and creates it first if need be. It gives nothing when a field
   * is wrong, which then says so, and `{}` where the operator wants none.
   */
  const provideInterface = async ({ beforehand }: Steps): Promise<VirtualInterface | undefined> => {
    change({});
    if (state.vniSelectorState === VniSelectorState.NO_VNI) return {};
    if (isExisting) return existing && beforehand(withAddress(existing));
    const { isFine, ...errors } = check(state);
    draft.change(errors);
    if (!isFine) return undefined;
    const sent = draft.current();
    // An earlier try may have created it already, and a colleague may have deleted or used it since.
    const earlier = state.selectedVNI;
    const listed = earlier?.VirtualNetworkInterfaceTyx ? await beforehand(listInterfaces()) : undefined;
    const stillThere = listed ? listed.find(({ VirtualNetworkInterfaceTyx: tyx }) => tyx === earlier?.VirtualNetworkInterfaceTyx) : earlier;
    const canUseIt = stillThere && !usersOf(stillThere.IpAddress);
    const made = canUseIt ? stillThere : await beforehand(createInterface(port ?? '', assignmentOf(state), listed ?? virtual));
    // The operator may have closed the form meanwhile, and begun anew.
    if (draft.current() === sent) draft.change({ selectedVNI: made });
    return beforehand(withAddress(made));
  };
  /** Keeps all that the operator sees together with what she changes: she finds the same when she comes back to the page. */
  const change = (changed: Partial<NetworkInterfaceFormState>) =>
    draft.change({ selectedPhysicalInterface: physicalInterface, selectedVNI: isExisting ? existing : state.selectedVNI, ...changed });
  return {
    ...state,
    physicalInterface,
    existing,
    usersOf,
    isFree,
    gonePort,
    goneAddress,
    /** It is not known yet whether the last address is free. The form waits for that, or for what the operator chooses. */
    isChecking,
    isLate,
    /** Whether there is all that it needs. What was chosen may be there no more. */
    isReady: state.vniSelectorState === VniSelectorState.NO_VNI || Boolean(port && !isChecking && !gonePort && !goneAddress),
    change,
    resetForm,
    provideInterface,
  };
}

interface NetworkInterfaceFormProps {
  form: ReturnType<typeof useNetworkInterfaceForm>;
  /** Whether the operator may do without an interface. */
  canBeNone?: boolean;
}

/** As long as they are not known there are none. */
const knownOf = <Interface,>(all: readonly Interface[]) => (all.length > 0 ? all : undefined);

/** Asks at which interface of the device something is to be reached: on which port, at a new address or at one that is there already. */
export function NetworkInterfaceForm({ form, canBeNone = false }: NetworkInterfaceFormProps) {
  const text = useText();
  const optionOf = usePortOption();
  const {
    vniSelectorState,
    vniListStatus,
    physicalInterface,
    existing,
    gonePort,
    goneAddress,
    isChecking,
    isLate,
    usersOf,
    isFree,
    change,
  } = form;
  useEffect(() => {
    // The one that the form shows by itself is as good as chosen: a colleague may take it, but not have it change.
    if (vniSelectorState === VniSelectorState.USE_VNI && !form.selectedVNI && existing) change({ selectedVNI: existing });
  });
  const ports = useSteady(knownOf(form.availablePhysicalInterfacesOnDevice)) ?? [];
  const hasNoPorts = useLate(ports.length === 0, patience);
  const virtual = useSteady(knownOf(form.availableVNIsOnInterface)) ?? [];
  const isUnclear = virtual.some(({ IpAddress }) => isFree(IpAddress) === undefined);
  const isPending = !isLate && (vniListStatus === 'loading' || isChecking);
  const noneFree = vniListStatus !== 'finished' ? 'Address.noList' : isUnclear ? 'Address.usersUnknown' : 'Address.noneFree';

  const portField = (
    <FieldWrapper label={text('Network.port')} error={gonePort || (hasNoPorts && text('Address.noPorts'))}>
      <Select
        options={ports.map(optionOf)}
        value={gonePort ? undefined : physicalInterface?.PhysicalNetworkInterfaceId}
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
        value={isChecking ? '' : vniSelectorState}
        onChange={(chosen) => change({ vniSelectorState: chosen as VniSelectorState, selectedVNI: undefined })}
      />
    </FieldWrapper>
  );
  const existingField = (
    <FieldWrapper label={text('Address.address')} error={existing ? goneAddress : !isPending && text(noneFree)}>
      <Select
        options={virtual.map(({ VirtualNetworkInterfaceTyx = '', IpAddress }) => {
          const users = usersOf(IpAddress);
          const label = IpAddress ?? text('Address.noneYet');
          const description = users ?? text('Address.usersUnknown');
          return { value: VirtualNetworkInterfaceTyx, label, description, disabled: !isFree(IpAddress) };
        })}
        value={goneAddress ? undefined : existing?.VirtualNetworkInterfaceTyx}
        placeholder={isChecking ? text('Address.checkingLast') : undefined}
        onChange={(id) => change({ selectedVNI: virtual.find(({ VirtualNetworkInterfaceTyx }) => VirtualNetworkInterfaceTyx === id) })}
      />
    </FieldWrapper>
  );
  const isNew = !isChecking && vniSelectorState === VniSelectorState.CREATE_VNI;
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
