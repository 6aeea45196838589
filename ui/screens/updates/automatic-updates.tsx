/*
 * Shows the device's automatic update strategy as switches with a frequency beside them, and sends
 * each change as soon as it is made. What is shown has three layers: the usual frequencies, what
 * the device answered, and the changes still pending. What is sent is layered in the same way, but
 * over a strategy read anew from the device. While there is no answer, a problem or a note takes
 * the place of the list.
 */
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { List } from '../../../ui-kit/display/list/list.tsx';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { Toggle } from '../../../ui-kit/forms/toggle/toggle.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { deviceQuery, useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useChanges } from '../../device/use-changes.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';
import styles from './updates.module.css';

/**
 * One entry of the device's list of strategies. Only the first entry is read and written here.
 */
type Strategy = NonNullable<DeviceAnswer<'DescribeAutoUpdateStrategies'>['AutoUpdateStrategies']>[number];

/**
 * The frequencies that are offered for each act, in this order; each needs a text under its own
 * name.
 */
const frequencies = ['DAILY', 'WEEKLY', 'MONTHLY'] as const;
/** Where the device names none. */
const usual = { AutoCheckFrequency: 'DAILY', AutoDownloadFrequency: 'WEEKLY', AutoInstallFrequency: 'MONTHLY' };
/**
 * The ids are also the field names of the strategy, so a switch reads and writes the field its id
 * names. AutoReboot has no frequency, and the check for 'often' below leaves out its select.
 */
const acts = [
  { id: 'AutoCheck', often: 'AutoCheckFrequency' },
  { id: 'AutoDownload', often: 'AutoDownloadFrequency' },
  { id: 'AutoInstall', often: 'AutoInstallFrequency' },
  { id: 'AutoReboot' },
] as const;

/** What the device does by itself. A change counts at once. */
export function AutomaticUpdates() {
  const text = useText();
  const { id, name, isReachable } = useDevice();
  const tellFailure = useTellFailure();
  const query = useDeviceData('DescribeAutoUpdateStrategies', {});
  const configure = useDeviceAct('ConfigureAutoUpdateStrategy');
  const known = query.data?.AutoUpdateStrategies?.[0];
  const { change: send, pending } = useChanges(
    `automatic updates of ${id}`,
    deviceQuery(id, 'DescribeAutoUpdateStrategies', {}),
    async (changed: Strategy) => {
      // Read again so that the change is put on what the device has now, not on a cached answer.
      // throwOnError makes a failed read reject, and then nothing is sent.
      const { data } = await query.refetch({ throwOnError: true });
      // Sends a whole strategy, not just the changed field; later spreads win. If the device has
      // only AutoCheck on and AutoDownload is switched on, both go out as true, with DAILY, WEEKLY
      // and MONTHLY for the frequencies it did not name.
      return configure.mutateAsync({ ...usual, ...data?.AutoUpdateStrategies?.[0], ...changed });
    },
  );
  // Pending changes lie on top in order, so a switch moves at once and the last of two changes to
  // one field wins. The target is a new object, which leaves the cached answer untouched.
  const strategy: Strategy = Object.assign({ ...usual, ...known }, ...pending);
  const change = (changed: Strategy) => send(changed).catch(tellFailure(text('Updates.notChanged')));
  const options = frequencies.map((value) => ({ value: value as string, label: text(`Updates.${value}`) }));
  // A value outside the three is added as a fourth option, so that the select can show what the
  // device has set. DAILY gets the three options, HOURLY would get four.
  const optionsWith = (value = '') =>
    options.some((option) => option.value === value) ? options : [...options, { value, label: sentenceCase(value) }];
  const disabled = !isReachable;
  // Used only without data: an answer from before stays on view even if a later read fails. While
  // a reachable device is still being asked, this is false and nothing is shown.
  const missing = query.error ? (
    <ProblemAlert error={query.error} device={name} />
  ) : (
    !isReachable && <Secondary>{text('Common.notKnownYet')}</Secondary>
  );
  return (
    <Container fitHeight header={<Header>{text('Updates.automatic')}</Header>}>
      {query.data ? (
        <List items={acts.map((act) => ({ ...act, name: text(`Updates.${act.id}`) }))} noOuterPaddings>
          {({ name: label, ...act }) => (
            <div className={styles.act}>
              <Toggle
                label={label}
                description={act.id === 'AutoReboot' && text('Updates.restartHint')}
                checked={strategy[act.id] ?? false}
                disabled={disabled}
                onChange={({ target }) => change({ [act.id]: target.checked })}
              />
              {'often' in act && (
                <Select
                  aria-label={text('Updates.howOften', { act: label })}
                  options={optionsWith(strategy[act.often])}
                  value={strategy[act.often]}
                  disabled={disabled || !strategy[act.id]}
                  onChange={(value) => change({ [act.often]: value })}
                />
              )}
            </div>
          )}
        </List>
      ) : (
        missing
      )}
    </Container>
  );
}
