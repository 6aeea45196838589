/*
 * Lays out the start page of one device: its state beside the title, the worst alert on top, then
 * capacities and facts, then software, features and tags. Name and status come from `useDevice`,
 * and the blocks get no device from here.
 */
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { areAlertsUntold } from '../../device/alerts.ts';
import { conditionOf } from '../../device/condition.ts';
import { useDevice } from '../../device/device.tsx';
import { DevicePage } from '../../device/device-page.tsx';
import { State } from '../../device/state.tsx';
import { useText } from '../../messages/text.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { Capacities } from './capacities.tsx';
import { DeviceActs } from './device-acts.tsx';
import { Facts } from './facts.tsx';
import { Features } from './features.tsx';
import styles from './overview.module.css';
import { Software } from './software.tsx';
import { Tags } from './tags.tsx';
import { WorstAlert } from './worst-alert.tsx';

export function Overview() {
  const { name, status } = useDevice();
  const text = useText();
  const isWide = useIsWide();
  const { lockState, answeredAt, problem } = status;
  // A device is known once it has answered or a problem is recorded. Until then neither its state
  // nor the facts for a device that is not unlocked are shown, as they would claim something
  // before anything has been heard.
  const isKnown = Boolean(answeredAt ?? problem);
  return (
    <DevicePage
      title={name}
      info={isKnown && <State of={conditionOf(status)} />}
      actions={<DeviceActs />}
      lockedText="Overview.locked"
      alerts={
        <>
          <WorstAlert />
          {!problem && areAlertsUntold(status) && <Alert type="info">{text('Overview.alertsUntold')}</Alert>}
        </>
      }
      always={isKnown && lockState !== 'UNLOCKED' && <Facts columns={4} />}
    >
      <div className={styles['wide-first']}>
        <Capacities />
        <Facts columns={isWide ? 1 : 4} />
      </div>
      <div className={styles.thirds}>
        <Software />
        <Features />
        <Tags />
      </div>
    </DevicePage>
  );
}
