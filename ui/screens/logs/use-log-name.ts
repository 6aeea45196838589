import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { useServiceName } from '../../device/services.ts';
import { useText } from '../../messages/text.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';

export type Log = NonNullable<DeviceAnswer<'ListLogs'>['Logs']>[number];

const known = ['system', 'hardware', 'access', 'errors'] as const;

/** Gives what logs are called: "Access", and "Access, File share" where the service does not stand beside it. */
export function useLogName() {
  const text = useText();
  const serviceName = useServiceName();
  const typeName = (type = '') => {
    const own = known.find((each) => each === type);
    return own ? text(`Logs.${own}`) : sentenceCase(type);
  };
  const fullName = ({ LogType, ServiceId }: Log) => [typeName(LogType), ServiceId && serviceName(ServiceId)].filter(Boolean).join(', ');
  return { typeName, fullName };
}
