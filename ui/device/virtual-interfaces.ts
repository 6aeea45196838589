/*
 * Names one entry of the list in which a device describes its virtual interfaces.
 */
import type { DeviceAnswer } from '../../bridge/contract.ts';

export type VirtualInterface = NonNullable<DeviceAnswer<'DescribeVirtualNetworkInterfaces'>['VirtualNetworkInterfaces']>[number];
