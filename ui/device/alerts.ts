import type { DeviceStatus } from '../../bridge/contract.ts';
import { useText } from '../messages/text.tsx';
import { sentenceCase } from '../parts/state-label.tsx';

export type DeviceAlert = NonNullable<DeviceStatus['alerts']>[number];

/** It tells of something that is so now. */
export const isOpen = ({ State }: Pick<DeviceAlert, 'State'>) => State === 'ALERTING';

export const isCritical = (alert: Pick<DeviceAlert, 'State' | 'Level'>) => isOpen(alert) && alert.Level === 'CRITICAL';

/** The open alert that the operator should look at first. */
export const worstAlert = (alerts: readonly DeviceAlert[] = []) => alerts.find(isCritical) ?? alerts.find(isOpen);

/** Whether a device does not tell its alerts: there may be some that nobody knows of. A single answer that was lost is no news. */
export const areAlertsUntold = ({ missedAlerts = 0 }: DeviceStatus) => missedAlerts > 1;

/** The alerts that Tessary has words for, by the names that devices give them. */
const known = {
  'capacity Storage': 'storage',
  'capacity FastStorage': 'fastStorage',
  'hardware Temperature': 'temperature',
  'hardware Disk': 'disk',
  'system Clock': 'clock',
  'system Certificate': 'certificate',
  'services Stopped': 'service',
} as const;

/** Gives what an alert is called, and what it means. As long as all is well, it is called after what is watched. */
export function useAlertText() {
  const text = useText();
  return (alert: DeviceAlert) => {
    const { Namespace = '', Name = '', DisplayName, Description } = alert;
    const key = `${Namespace} ${Name}`;
    if (!Object.hasOwn(known, key))
      return { name: DisplayName?.trim() || sentenceCase(Name), meaning: isOpen(alert) ? Description : undefined };
    const id = known[key as keyof typeof known];
    if (!isOpen(alert)) return { name: text(`Alerts.${id}.watched`) };
    return { name: text(`Alerts.${id}`), meaning: text(`Alerts.${id}.text`) };
  };
}

/** Gives how an alert stands, or stood at a change that its history tells of. */
export function useAlertState() {
  const text = useText();
  return (alert: Pick<DeviceAlert, 'State' | 'Level'>) => {
    if (isCritical(alert)) return { status: 'error', title: text('State.critical') } as const;
    if (isOpen(alert)) return { status: 'warning', title: text('State.warning') } as const;
    if (alert.State === 'OK') return { status: 'success', title: text('State.clear') } as const;
    return { status: 'stopped', title: sentenceCase(alert.State ?? '') } as const;
  };
}
