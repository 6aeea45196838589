/*
 * Shows how a service is, and the reason where one is needed. A start that the operator has begun
 * goes before what the device says, as the device may still tell the old state. After that a
 * problem with asking goes before the state itself.
 */
import { Popover } from '../../../ui-kit/display/popover/popover.tsx';
import { useDevice } from '../../device/device.tsx';
import { type ListedService, type Service, useServiceName } from '../../device/services.ts';
import { isOn, stateOfService } from '../../device/words.ts';
import { useText } from '../../messages/text.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { problemOf, useProblemText } from '../../parts/problem.tsx';
import { StateLabel, Status } from '../../parts/state-label.tsx';
import { useIsUnderWay } from '../../parts/use-act.ts';
import { useIsWide } from '../../parts/use-is-wide.ts';
import styles from './services.module.css';
import { startOf } from './use-start.ts';

/** Whether the operator has begun to start a service, of which the device may not know yet. */
export function useIsStarting(service: Service) {
  const { id } = useDevice();
  // The hook stands first, so that it runs at each render whatever `isOn` says.
  return useIsUnderWay(startOf(id, service.ServiceId)) && !isOn(service);
}

export function ServiceState({ of: service }: { of: ListedService }) {
  const text = useText();
  const problemText = useProblemText();
  const name = useServiceName()(service.ServiceId);
  const { problem, Status: { State, Details } = {} } = service;
  // Old trouble, such as an ERROR from the try before, is hidden while a new start is under way.
  if (useIsStarting(service)) return <StateLabel state="ACTIVATING" />;
  // Without a state the '' matches neither word, so no details are shown.
  const needsDetails = ['failed', 'unclear'].includes(stateOfService(service) ?? '');
  // A problem gives its own text. Otherwise the details of the device count only for a failed or
  // unclear state, and `false` draws nothing.
  const reason = problem ? problemText(problemOf(problem), name).title : needsDetails && Details;
  return (
    <>
      {problem ? <Status type="warning">{text('State.notKnown')}</Status> : <StateLabel state={State} />}
      <ComesAndGoes>{reason && <Reason>{reason}</Reason>}</ComesAndGoes>
    </>
  );
}

/** Why a service has failed, or what the device adds to a word that Tessary does not know. */
function Reason({ children }: { children: string }) {
  const text = useText();
  // A wide page has room for the whole reason; otherwise it waits behind a word that opens it.
  if (useIsWide()) return <div className={styles.reason}>{children}</div>;
  return (
    <div>
      <Popover inline content={children}>
        {text('Common.details')}
      </Popover>
    </div>
  );
}
