/*
 * Renders the cells of the device list for rows that are a single device or a cluster. Name,
 * RowState and Address tell the two apart, while the others work from the condition that both
 * have. HiddenAlert renders News under the state, so an alert reads the same there as in its own
 * column.
 */
import { ProgressBar } from '../../../ui-kit/display/progress-bar/progress-bar.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { useAlertText } from '../../device/alerts.ts';
import type { Condition } from '../../device/condition.ts';
import { MemberStates } from '../../device/member-states.tsx';
import { State } from '../../device/state.tsx';
import { useText } from '../../messages/text.tsx';
import { isAlmostFull } from '../../parts/capacity.tsx';
import { ComesAndGoes } from '../../parts/comes-and-goes.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { Status } from '../../parts/state-label.tsx';
import { places } from '../../place.ts';
import styles from './devices.module.css';
import { isCluster, type Row } from './rows.ts';

export function Name({ of: row }: { of: Row }) {
  const text = useText();
  if (!isCluster(row)) return <Link href={places.device(row.id)}>{row.name}</Link>;
  return (
    <>
      <Link href={places.clusters}>{row.name}</Link>{' '}
      <span className={styles.secondary}>{text('Devices.count', { count: row.members.length })}</span>
    </>
  );
}

export function RowState({ of: row }: { of: Row }) {
  if (!isCluster(row)) return <State of={row.condition} />;
  return (
    <ComesAndGoes>
      <MemberStates of={row.members} />
    </ComesAndGoes>
  );
}

export function Address({ of: row }: { of: Row }) {
  const text = useText();
  return isCluster(row) ? text('Devices.addresses', { count: row.members.length }) : row.address;
}

/**
 * The share used is in percent, but isAlmostFull takes a fraction: 93 is passed as 0.93. A use of
 * 0 is known and gets a bar. With a problem, grey wins over red.
 */
export function Storage({ of: { name, condition } }: { of: Row }) {
  const text = useText();
  const { storageUsed, problem } = condition;
  if (storageUsed === undefined) return <NotKnown />;
  return (
    <ProgressBar
      share
      aria-label={text('Devices.storageOf', { device: name })}
      value={storageUsed}
      max={100}
      color={problem ? 'grey' : isAlmostFull(storageUsed / 100) ? 'red' : undefined}
    />
  );
}

/** The worst that there is to tell. While the device is silent it is in grey. */
export function News({ of: condition }: { of: Condition }) {
  const news = useNews(condition);
  return condition.problem ? <span className="stale">{news}</span> : news;
}

/** Why a device needs attention, under its state, where no other column of a narrow list tells it. */
export function HiddenAlert({ of: condition, isShown }: { of: Condition; isShown: (column: string) => boolean }) {
  const { problem, storageUsed = 0, update } = condition;
  // The bar already tells of full storage where its column is shown, so that alert is not repeated
  // here. Other alerts stay, however full the bar is.
  const isInBar = isShown('storage') && isAlmostFull(storageUsed / 100) && condition.alert?.Name === 'Storage';
  const alert = isInBar ? undefined : condition.alert;
  // Only a critical alert or a failed update is worth a place here. If the storage alert was
  // dropped above, a failed update can still show.
  const isHidden = !problem && !isShown('alerts') && (alert?.isCritical || update === 'failed');
  // The copy carries the alert as reduced above; with the original condition, the storage alert
  // would come back and hide the failed update.
  return <ComesAndGoes>{isHidden && <News of={{ ...condition, alert }} />}</ComesAndGoes>;
}

/**
 * The order is the rank, and only the first match is told: a failed update hides a warning, and a
 * warning hides an update that is ready. With nothing to tell it gives false, which renders
 * nothing.
 */
function useNews({ alert, areAlertsUntold, update }: Condition) {
  const text = useText();
  const alertText = useAlertText();
  if (alert?.isCritical) return <Status type="error">{alertText(alert).name}</Status>;
  if (update === 'failed') return <Status type="error">{text('Devices.updateFailed')}</Status>;
  if (alert) return <Status type="warning">{alertText(alert).name}</Status>;
  if (areAlertsUntold) return <Secondary>{text('Devices.alertsUntold')}</Secondary>;
  return update === 'ready' && <Status type="info">{text('Devices.updateReady')}</Status>;
}
