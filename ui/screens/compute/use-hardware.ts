import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useText } from '../../messages/text.tsx';
import { asShown, distinctNames } from '../../parts/names.ts';
import { useLate } from '../../parts/use-late.ts';

type PciDevice = NonNullable<DeviceAnswer<'ListPciDevices'>['PciDevices']>[number];
type UsbDevice = NonNullable<DeviceAnswer<'ListUsbDevices'>['UsbDevices']>[number];

/** A card in the device, or what is plugged into it. */
export interface Hardware extends Pick<PciDevice & UsbDevice, 'InstanceId' | 'Status' | 'DeviceClass'> {
  readonly kind: 'PCI' | 'USB';
  readonly id: string;
  readonly name: string;
  /** Tells it from another one of the same name. */
  readonly mark?: string | undefined;
}

/** PCI and USB devices have ids of their own. */
export const keyOf = ({ kind, id }: Hardware) => `${kind} ${id}`;

/** Devices leave out much of what they could say. */
const join = (parts: (string | undefined)[], by: string) =>
  parts
    .map((part = '') => asShown(part))
    .filter(Boolean)
    .join(by);

/** What instances can have for themselves. Where the device takes long to tell one kind, there is the other one. */
export function useHardware() {
  const text = useText();
  const pci = useDeviceData('ListPciDevices', {});
  const usb = useDeviceData('ListUsbDevices', {});

  const fromPci = ({ PciDeviceId: id = '', VendorName, Name, ...device }: PciDevice): Hardware => ({
    ...device,
    kind: 'PCI',
    id,
    name: join([VendorName, Name], ' ') || id,
  });
  const fromUsb = ({ UsbDeviceId: id = '', Manufacturer, Product, VendorId, ProductId, ...device }: UsbDevice): Hardware => ({
    ...device,
    kind: 'USB',
    id,
    name: join([Manufacturer, Product], ' ') || join([VendorId, ProductId], ':') || id,
    mark: join([device.Port && text('Address.port', { number: device.Port }), device.SerialNumber], ', ') || undefined,
  });

  const all = [...(pci.data?.PciDevices ?? []).map(fromPci), ...(usb.data?.UsbDevices ?? []).map(fromUsb)];
  // Most devices tell both kinds at once. The list comes once then.
  const isLate = useLate(!pci.isFetched || !usb.isFetched, 1000);
  const isKnown = (isLate || (pci.isFetched && usb.isFetched)) && Boolean(pci.data ?? usb.data);
  const old = [pci, usb].find(({ data, errorUpdateCount }) => data && errorUpdateCount > 1);
  const untold = isKnown && ((!pci.data && 'PCI') || (!usb.data && 'USB'));
  return {
    isLoading: pci.isLoading || usb.isLoading,
    error: old?.error ?? (pci.error && usb.error),
    dataUpdatedAt: old?.dataUpdatedAt,
    errorUpdateCount: old?.errorUpdateCount,
    hardware: isKnown && (all.length > 0 || !untold) ? all : undefined,
    /** The kind that is missing, if the device tells the other one only, and why. Without an `error` it is still asked. */
    untold: untold ? { kind: untold, error: (untold === 'PCI' ? pci : usb).error } : undefined,
    nameOf: distinctNames(all, (each) => each),
  };
}

/** What can be done with a piece of hardware. */
export function useHardwareActs(hardware: Hardware) {
  const { kind, id, InstanceId: owner = '' } = hardware;
  const attachPci = useDeviceAct('AttachPciDevice');
  const attachUsb = useDeviceAct('AttachUsbDevice');
  const detachPci = useDeviceAct('DetachPciDevice');
  const detachUsb = useDeviceAct('DetachUsbDevice');
  const isActing = [attachPci, attachUsb, detachPci, detachUsb].some(({ isPending }) => isPending);
  const { hardware: now } = useHardware();
  return {
    /** Whether it is still there, and no colleague has given it to another instance, or taken it away. */
    isAsBefore: isActing || !now || now.some((each) => keyOf(each) === keyOf(hardware) && (each.InstanceId ?? '') === owner),
    attach: (InstanceId: string) =>
      kind === 'PCI' ? attachPci.mutateAsync({ PciDeviceId: id, InstanceId }) : attachUsb.mutateAsync({ UsbDeviceId: id, InstanceId }),
    detach: () => (kind === 'PCI' ? detachPci.mutateAsync({ PciDeviceId: id }) : detachUsb.mutateAsync({ UsbDeviceId: id })),
  };
}
