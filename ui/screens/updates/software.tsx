/*
 * Shows the installed and the latest version and offers two ways to a new package: download by the
 * device, or upload of a file chosen here. The stage of the update, the version check and the
 * position of the pointer together decide which buttons are there and which are disabled.
 * Downloading and uploading are mutations from use-update.ts, and their progress comes back
 * through the stage.
 */
import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { KeyValuePairs, Pair } from '../../../ui-kit/display/key-value-pairs/key-value-pairs.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useLatestVersion } from '../../device/latest-version.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Expiry } from '../../parts/expiry.tsx';
import { Moment } from '../../parts/moment.tsx';
import { useSteady } from '../../parts/steady.ts';
import type { Stage } from './stage.ts';
import { useDownload, useUpdate, useUpload } from './use-update.ts';

/** Only a package that waits to be installed, or came to nothing, gives way to another. */
const givesWay: readonly (Stage | undefined)[] = [undefined, 'ready', 'said', 'notUploaded', 'failed', 'done'];

/** What is installed, what there is, and the two ways to get it onto the device. */
export function Software() {
  const text = useText();
  const { id, name } = useDevice();
  // The stage is undefined when no update is known. version belongs to the package of that update,
  // not to the installed software, which is in software.
  const { stage, version, software } = useUpdate(id);
  // dataUpdatedAt is 0 as long as no check has succeeded; the test below then shows "not known"
  // instead of a date in 1970.
  const { latest, isNewer, dataUpdatedAt, refetch } = useLatestVersion();
  const tellFailure = useTellFailure({ isQuestion: true });
  // refetch resolves even when the check fails, unless throwOnError is set. Without it, onError
  // would not run and the operator would not hear of the failure.
  const check = useMutation({ mutationFn: () => refetch({ throwOnError: true }), onError: tellFailure(text('Updates.notChecked')) });
  // True while the pointer is over "Upload package". A newer version found meanwhile is offered
  // only once the pointer leaves, because the new button would stand first and push the other
  // aside.
  const [isOnUpload, setOnUpload] = useState(false);
  // Whoever presses "Upload package" twice, or closes the choice of a file and presses again, must not meet "Download" there.
  const isOffered = useSteady(isNewer, isOnUpload);
  const download = useDownload();
  const upload = useUpload();
  // The file input is hidden, and the visible button clicks it. That way the choice of a file
  // cannot be opened while the button is disabled.
  const file = useRef<HTMLInputElement>(null);

  // False or a reason to show, and the reason disables both buttons. At 'ready' it is false, so
  // another package may replace the waiting one; at a stage outside the list it is the text.
  const underWay = !givesWay.includes(stage) && text('Updates.underWay');
  // Disables only the download, and only for the very version that waits. With 4.3.0 ready and
  // 4.3.0 the latest it blocks; once 4.4.0 is the latest, the download is open again, and an
  // upload is possible in both cases.
  const isThere = stage === 'ready' && version === latest && text('Updates.isThere', { version, device: name });
  return (
    <Container
      fitHeight
      header={
        <Header
          actions={
            <DeviceButton icon="refresh" busy={check.isPending && text('Updates.checking')} onClick={() => check.mutate()}>
              {text('Updates.check')}
            </DeviceButton>
          }
        >
          {text('Updates.software')}
        </Header>
      }
    >
      <SpacingStack size="l">
        <KeyValuePairs columns={2}>
          <Pair label={text('Updates.installed')}>{software?.InstalledVersion ?? <NotKnown />}</Pair>
          <Pair label={text('Updates.latest')}>{latest ?? <NotKnown />}</Pair>
          <Pair label={text('Updates.lastCheck')}>{dataUpdatedAt ? <Moment at={new Date(dataUpdatedAt)} /> : <NotKnown />}</Pair>
          <Pair label={text('Updates.certificate')}>
            <Expiry at={new Date(software?.CertificateExpiry ?? '')} />
          </Pair>
        </KeyValuePairs>
        <SpacingStack size="s">
          <div className="beside">
            {isOffered && (
              <DeviceButton
                variant={stage ? 'normal' : 'primary'}
                disabledReason={underWay || isThere}
                busy={download.isPending && text('Updates.download')}
                onClick={() => download.mutate()}
              >
                {text('Updates.downloadVersion', { version: latest })}
              </DeviceButton>
            )}
            <DeviceButton
              disabledReason={underWay}
              onPointerEnter={() => setOnUpload(true)}
              onPointerLeave={() => setOnUpload(false)}
              onClick={() => file.current?.click()}
            >
              {text('Updates.upload')}
            </DeviceButton>
            <input
              ref={file}
              type="file"
              hidden
              aria-label={text('Updates.upload')}
              onChange={({ target }) => {
                // Without a chosen file, chosen is undefined and nothing is sent.
                const [chosen] = target.files ?? [];
                if (chosen) upload.mutate(chosen);
                // Browsers report no change when the same file is chosen again, so without this a
                // second try with one file would do nothing. It comes last because emptying the
                // value also empties the list of files; the File already taken from it stays
                // usable.
                target.value = '';
              }}
            />
          </div>
          <Box variant="small" color="text-body-secondary">
            {text('Updates.uploadHint')}
          </Box>
        </SpacingStack>
      </SpacingStack>
    </Container>
  );
}
