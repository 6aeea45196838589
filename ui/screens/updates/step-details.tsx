/** What there is to say of an update, at the stage where it is. */
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { ProgressBar } from '../../../ui-kit/display/progress-bar/progress-bar.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useTransfers } from '../../device/transfers.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { useNow } from '../../parts/moment.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';
import { useFailureText } from './use-failure-text.ts';
import { useDownload, useUpdate, useUpload } from './use-update.ts';

export function UploadProgress() {
  const text = useText();
  const { share, bytes, duration } = useFormats();
  const { id, name: device, status } = useDevice();
  const { upload } = useUpdate(id);
  const { dataUpdatedAt: now } = useTransfers(id);
  if (!upload?.size) return null;
  const { moved, size, startedAt } = upload;
  const bytesPerSecond = (1000 * moved) / Math.max(now - startedAt.getTime(), 1);
  const part = share(moved, size, 'Byte');
  const isMoving = moved > 0 && !status.problem;
  const speed = isMoving
    ? text('Updates.uploadSpeed', { part, rate: bytes(bytesPerSecond), left: duration((1000 * (size - moved)) / bytesPerSecond) })
    : part;
  return (
    <ProgressBar
      aria-label={text('Updates.upload')}
      value={moved}
      max={size}
      info={moved < size ? speed : text('Updates.sent', { device })}
    />
  );
}

/** Stands for progress that the device does not tell. */
export function Started() {
  const { stage, begun } = useUpdate(useDevice().id);
  // What was begun here last may be another step, or another update.
  const isOurs = stage === 'installing' ? begun?.install : !begun?.install && !begun?.isUpload;
  return begun && isOurs && <StartedAt at={new Date(begun.at)} />;
}

function StartedAt({ at }: { at: Date }) {
  const { moment } = useFormats();
  return <Box color="text-body-secondary">{useText()('Updates.started', { time: moment(at, useNow(at)) })}</Box>;
}

/** How the device puts it. */
export function Said() {
  const text = useText();
  const { id, name: device } = useDevice();
  const { InstallState = '', ErrorMessage } = useUpdate(id).software ?? {};
  const details = [sentenceCase(InstallState), ErrorMessage].filter(Boolean).join('. ');
  return <Box color="text-body-secondary">{text('Services.says', { device, details })}</Box>;
}

export function NotUploaded() {
  const text = useText();
  const { id, name } = useDevice();
  const { upload } = useUpdate(id);
  const { mutate, isPending } = useUpload();
  if (!upload) return null;
  return (
    <ProblemAlert
      error={upload}
      device={name}
      title={text('Updates.notUploaded')}
      advice={{ notSaved: 'Updates.notRead', silent: 'Updates.cutOff', unreadable: 'Updates.cutOff' }}
      action={
        <DeviceButton busy={isPending && text('Updates.uploadAgain')} onClick={() => mutate(upload)}>
          {text('Updates.uploadAgain')}
        </DeviceButton>
      }
    />
  );
}

/** The package may have been the reason, so it is brought to the device anew. */
export function Failed() {
  const text = useText();
  const { id, name } = useDevice();
  const update = useUpdate(id);
  const { begun, upload } = update;
  const failure = useFailureText(name, update);
  const again = useUpload();
  const download = useDownload();
  const tryAgain = () => {
    if (!begun?.isUpload) download.mutate();
    else if (upload) again.mutate(upload);
  };
  const label = text('Button.tryAgain');
  const button = (
    <DeviceButton busy={(download.isPending || again.isPending) && label} onClick={tryAgain}>
      {label}
    </DeviceButton>
  );
  return (
    // Only the file of the last upload is known. Unless the device got that one, the right file has to be chosen again.
    <Alert type="error" role="alert" header={failure.title} action={(!begun?.isUpload || upload?.state === 'done') && button}>
      {failure.text}
    </Alert>
  );
}
