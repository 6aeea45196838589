import { useIsMutating, useMutation, useQueryClient } from '@tanstack/react-query';
import type { Transfer } from '../../../bridge/contract.ts';
import { renewDevice } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useStatus } from '../../device/status.ts';
import { transfersQuery, useTransfers } from '../../device/transfers.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { problemOf } from '../../parts/problem.tsx';
import { showAtOnce } from '../../parts/steady.ts';
import { perform } from '../../parts/use-act.ts';
import { places } from '../../place.ts';
import { remember, useBegun } from './begun.ts';
import { stageOf } from './stage.ts';

/** The update of a device that is under way. */
export function useUpdate(id: string) {
  const text = useText();
  const { data: status = {} } = useStatus(id);
  const { data: transfers } = useTransfers(id);
  const begun = useBegun()[id];
  const upload = transfers?.find(({ subject }) => subject === 'update');
  const { software } = status;
  return {
    stage: transfers && stageOf(status, upload, begun),
    version: software?.InstallingVersion ?? begun?.install?.to ?? text('Updates.newVersion'),
    software,
    begun,
    upload,
  };
}

/** Has the device of this page download the latest version. */
export function useDownload() {
  const text = useText();
  const { id } = useDevice();
  const queries = useQueryClient();
  const tellFailure = useTellFailure();
  const mutationKey = ['download', id];
  const { mutate } = useMutation({
    mutationKey,
    mutationFn: () => bridge.callDevice({ id, operation: 'DownloadUpdates', input: {} }),
    onError: tellFailure(text('Updates.notDownloaded')),
    onSettled: async (_, error) => {
      await renewDevice(queries, id);
      // A quick device has said by now which version comes.
      if (!error) remember(id, { isUpload: false, at: Date.now() });
      if (location.hash === places.device(id, 'updates')) showAtOnce();
    },
  });
  // Also when the page was left meanwhile and is open again.
  return { mutate, isPending: useIsMutating({ mutationKey }) > 0 };
}

/** Uploads a package, or that of an earlier upload again. It goes on when the page is left. */
export function useUpload() {
  const text = useText();
  const { id, status } = useDevice();
  const queries = useQueryClient();
  const tellFailure = useTellFailure();
  return useMutation({
    mutationFn: async (chosen: File | Transfer) => {
      const begun = { isUpload: true, at: Date.now() };
      remember(id, { ...begun, sending: { from: status.software?.InstalledVersion, ready: status.software?.InstallingVersion } });
      const uploading =
        chosen instanceof File ? bridge.uploadUpdate({ id, file: chosen }) : bridge.uploadAgain({ id, transfer: chosen.id });
      // Also when it fails. Only when Tessary is closed does this not come to its end.
      await perform(`upload to ${id}`, chosen instanceof File ? chosen.name : chosen.fileName, () => uploading).finally(() =>
        remember(id, begun),
      );
    },
    // What else may happen on the way stands with the steps of the update.
    onError: (error) => problemOf(error).kind === 'unexpected' && tellFailure(text('Updates.notUploaded'))(error),
    onSettled: () => Promise.all([renewDevice(queries, id), queries.invalidateQueries(transfersQuery(id))]),
  });
}
