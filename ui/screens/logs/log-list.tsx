/*
 * Lists the logs of a device and offers for each what its saving allows: save, cancel, show the
 * file or save again. A row brings together three things: the log from the query, the transfer
 * whose subject is the id of the log, and whether the last try was called off. Saving goes through
 * useSaveLog, and the row follows it by the transfers and by that mark.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { DeviceAnswer, Transfer } from '../../../bridge/contract.ts';
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { ProgressBar } from '../../../ui-kit/display/progress-bar/progress-bar.tsx';
import { StatusLabel } from '../../../ui-kit/display/status-label/status-label.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { CancelQuestion } from '../../device/cancel-question.tsx';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import { useServiceName } from '../../device/services.ts';
import { useTransfers } from '../../device/transfers.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { useOpenDialog } from '../../parts/dialog-place.tsx';
import { List } from '../../parts/list.tsx';
import { useIsNotSaved } from '../../parts/saving.ts';
import { Secondary } from '../../parts/secondary.tsx';
import { Status } from '../../parts/state-label.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { ShowFile } from './show-file.tsx';
import { type Log, useLogName } from './use-log-name.ts';
import { newsOf, useSaveLog } from './use-save-log.tsx';

interface LogListProps {
  query: UseQueryResult<DeviceAnswer<'ListLogs'>>;
  /**
   * Goes to the bridge with each log that is saved, so it must be the one the logs were listed
   * with.
   */
  challenge: { [name: string]: string };
}

export function LogList({ query, challenge }: LogListProps) {
  const text = useText();
  const isWide = useIsWide();
  const { bytes } = useFormats();
  const { id } = useDevice();
  // Empty until the transfers are known, so the rows offer to save at first. If a log has more
  // than one transfer, the first in the list counts.
  const { data: transfers = [] } = useTransfers(id);
  const serviceName = useServiceName();
  const { typeName, fullName } = useLogName();
  // Tells its end and its failures itself, so the rows can call it without waiting for the
  // promise.
  const save = useSaveLog(challenge);
  const isNotSaved = useIsNotSaved();
  const logs = query.data?.Logs ?? [];
  // Stands in the list only on a wide page. On a narrow one the first column uses the full name,
  // which has the service in it.
  const service = {
    id: 'service',
    header: text('Logs.service'),
    cell: ({ ServiceId }: Log) => (ServiceId ? serviceName(ServiceId) : '–'),
  };
  return (
    <List
      name={text('Logs.logs')}
      description={text('Logs.forgetsChallenge')}
      columns={[
        { id: 'log', header: text('Logs.log'), cell: (log) => (isWide ? typeName(log.LogType) : fullName(log)) },
        ...(isWide ? [service] : []),
        {
          id: 'size',
          header: text('Logs.size'),
          align: 'end',
          // Only a missing size gets the dash; an estimate of 0 is shown as a size.
          cell: ({ EstimatedSizeBytes: size }) => (size === undefined ? '–' : bytes(size)),
        },
      ]}
      acts={(log) => (
        <LogActs
          name={fullName(log)}
          transfer={transfers.find(({ subject }) => subject === log.LogTyx)}
          isNotSaved={isNotSaved(newsOf(id, log))}
          onSave={() => save(log)}
        />
      )}
      actsWidth={260}
      keyOf={({ LogTyx = '' }) => LogTyx}
      rows={logs}
      query={query}
      empty={text('Logs.none')}
    />
  );
}

interface LogActsProps {
  name: string;
  transfer: Transfer | undefined;
  /** Whether the last try was called off. There may be a file of an earlier one. */
  isNotSaved: boolean;
  onSave: () => void;
}

/**
 * The order of the cases matters. A running transfer comes first, whatever became of earlier
 * tries. A finished one counts only if the last try was not called off: when a log was saved and
 * saving it again was cancelled, its transfer is still 'done', but the row says "Not saved" and
 * offers to save. All else ends there too, without the note if nothing was called off.
 */
function LogActs({ name, transfer, isNotSaved, onSave }: LogActsProps) {
  const text = useText();
  const { bytes } = useFormats();
  if (transfer?.state === 'running') {
    // With a size the bar shows the share, so 50 moved of 200 fills a quarter. Without one, or
    // with 0, there is no share to show, and the bytes moved so far are told instead.
    const { id, moved, size } = transfer;
    return (
      <>
        {size ? (
          <ProgressBar aria-label={text('Logs.saving', { name })} value={moved} max={size} style={{ flex: 1 }} />
        ) : (
          <StatusLabel type="loading">{bytes(moved)}</StatusLabel>
        )}
        <CancelSaving name={name} transfer={id} />
      </>
    );
  }
  if (transfer?.state === 'done' && !isNotSaved)
    return (
      <>
        <Status type="success">{text('Logs.saved')}</Status>
        <ShowFile transfer={transfer} variant="inline-link" aria-label={text('Logs.showFileOf', { name })} />
        <RowMenu name={name} items={[{ label: text('Logs.saveAgain'), onClick: onSave }]} />
      </>
    );
  return (
    <>
      {isNotSaved && <Secondary>{text('Common.notSaved')}</Secondary>}
      <DeviceButton ref={passFocusOn} variant="inline-link" aria-label={text('Logs.save', { name })} onClick={onSave}>
        {text('Button.save')}
      </DeviceButton>
    </>
  );
}

/**
 * Takes the id of the transfer and not of the log, since a log can be saved more than once and the
 * question is about this one saving.
 */
function CancelSaving({ name, transfer }: { name: string; transfer: string }) {
  const text = useText();
  const openDialog = useOpenDialog();
  const ask = () =>
    openDialog((onClose) => (
      <CancelQuestion transfer={transfer} title={text('Logs.cancelTitle', { name })} act={text('Logs.cancelAct')} onClose={onClose}>
        {text('Logs.cancelText')}
      </CancelQuestion>
    ));
  return (
    <Button ref={passFocusOn} variant="inline-link" aria-label={text('Logs.cancel', { name })} onClick={ask}>
      {text('Button.cancel')}
    </Button>
  );
}
