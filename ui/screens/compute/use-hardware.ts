import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useText } from '../../messages/text.tsx';
import { asShown, distinctNames } from '../../parts/names.ts';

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

/** What instances can have for themselves, once the device was asked for both kinds. */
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
  const isAnswered = pci.isFetched && usb.isFetched && Boolean(pci.data ?? usb.data);
  const untold = isAnswered && ((!pci.data && 'PCI') || (!usb.data && 'USB'));
  return {
    isLoading: !isAnswered && (pci.isLoading || usb.isLoading),
    error: pci.error && usb.error,
    hardware: isAnswered && (all.length > 0 || !untold) ? all : undefined,
    /** The kind of which the device tells nothing: older ones know one only. */
    untold,
    nameOf: distinctNames(all, (each) => each),
  };
}

export function useHardwareActs() {
  const attachPci = useDeviceAct('AttachPciDevice');
  const attachUsb = useDeviceAct('AttachUsbDevice');
  const detachPci = useDeviceAct('DetachPciDevice');
  const detachUsb = useDeviceAct('DetachUsbDevice');
  return {
    attach: ({ kind, id }: Hardware, InstanceId: string) =>
      kind === 'PCI' ? attachPci.mutateAsync({ PciDeviceId: id, InstanceId }) : attachUsb.mutateAsync({ UsbDeviceId: id, InstanceId }),
    detach: ({ kind, id }: Hardware) =>
      kind === 'PCI' ? detachPci.mutateAsync({ PciDeviceId: id }) : detachUsb.mutateAsync({ UsbDeviceId: id }),
  };
}
