/** What the operator can do about an update, at the stage where it is. */
import { useQueryClient } from '@tanstack/react-query';
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { CancelQuestion } from '../../device/cancel-question.tsx';
import { useDeviceAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { statusQuery } from '../../device/status.ts';
import { transfersQuery } from '../../device/transfers.ts';
import { useDistinctName } from '../../device/use-distinct-name.ts';
import { capitalised } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { useOpenDialog } from '../../parts/dialog-place.tsx';
import { Question } from '../../parts/question.tsx';
import { remember } from './begun.ts';
import { canInstall } from './stage.ts';
import { useUpdate } from './use-update.ts';

/** Is there until the whole package is sent: what the device does with it then can't be called off. */
export function CancelUpload() {
  const text = useText();
  const { id, name: device } = useDevice();
  const { stage, upload } = useUpdate(id);
  const queries = useQueryClient();
  const openDialog = useOpenDialog();
  if (!upload || (stage === 'uploading' && upload.moved === upload.size)) return null;
  const label = text('Updates.cancelUpload');
  const ask = (transfer: string) =>
    openDialog((onClose) => (
      <CancelQuestion transfer={transfer} title={text('Updates.cancelUploadTitle', { device })} act={label} onClose={onClose}>
        {text('Updates.cancelUploadText', { device })}
      </CancelQuestion>
    ));
  const giveUp = async (transfer: string) => {
    await bridge.cancelTransfer({ transfer });
    await queries.invalidateQueries(transfersQuery(id));
  };
  return (
    <Button ref={passFocusOn} onClick={() => (stage === 'uploading' ? ask(upload.id) : giveUp(upload.id))}>
      {label}
    </Button>
  );
}

export function Install() {
  const text = useText();
  const { version } = useUpdate(useDevice().id);
  const openDialog = useOpenDialog();
  return (
    <DeviceButton
      ref={passFocusOn}
      variant="primary"
      onClick={() => openDialog((onClose) => <InstallQuestion version={version} onClose={onClose} />)}
    >
      {capitalised(text('Updates.installVersion', { version }))}
    </DeviceButton>
  );
}

/** `version`: the one that the operator wants. A colleague may have brought another one to the device meanwhile. */
function InstallQuestion({ version, onClose }: { version: string; onClose: () => void }) {
  const text = useText();
  const current = useDevice();
  const { id, name } = current;
  const device = useDistinctName(current);
  const { version: versionNow, software, begun } = useUpdate(id);
  const queries = useQueryClient();
  const act = useDeviceAct('InstallUpdates');
  const install = async () => {
    // Before the device is told: its answer may get lost.
    const versions = { from: software?.InstalledVersion, to: software?.InstallingVersion };
    remember(id, { isUpload: begun?.isUpload ?? false, at: Date.now(), install: versions });
    try {
      await act.mutateAsync({});
    } catch (error) {
      // It was asked again since. It may install all the same: its answer got lost, or somebody else was quicker.
      const status = queries.getQueryData(statusQuery(id).queryKey) ?? {};
      if (!status.problem && canInstall(status)) remember(id, begun);
      throw error;
    }
  };
  const isThere = versionNow === version;
  return (
    <Question
      title={capitalised(text('Updates.installQuestion', { version, device }))}
      act={capitalised(text('Updates.installVersion', { version }))}
      canConfirm={isThere}
      device={name}
      onConfirm={install}
      onClose={onClose}
    >
      {isThere ? text('Updates.installText') : text('Common.gone', { name: version })}
    </Question>
  );
}
