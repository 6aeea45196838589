import type { DeviceStatus } from '../../bridge/contract.ts';

export type DeviceAlert = NonNullable<DeviceStatus['alerts']>[number];

/** It tells of something that is so now. */
export const isOpen = ({ State }: DeviceAlert) => State === 'ALERTING';

export const isCritical = (alert: DeviceAlert) => isOpen(alert) && alert.Level === 'CRITICAL';
