import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { useDevice } from '../../device/device.tsx';
import { transfersQuery } from '../../device/transfers.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { dismiss, tell, tellElsewhere } from '../../news.tsx';
import { problemOf, useProblemText } from '../../parts/problem.tsx';
import { saving } from '../../parts/saving.ts';
import { isUnderWay, perform } from '../../parts/use-act.ts';
import { go, places } from '../../place.ts';
import { ShowFile } from './show-file.tsx';
import { type Log, useLogName } from './use-log-name.ts';

/** What saves a log on the page that is open, by its device: only that page has the challenge. */
const savers = new Map<string, (log: Log) => void>();

/** The id of the saving of a log, and of what is told of it. */
export const newsOf = (device: string, { LogTyx }: Log) => `log ${device} ${LogTyx}`;

/** Whether a log is as long as the device has told, which only estimates it. */
const isAbout = (actual: number, told: number | undefined) => !told || Math.abs(actual - told) < told / 3;

/** Gives what saves a log of the current device. It goes on when the page is left, and its end is told. */
export function useSaveLog(authenticationChallenge: { [name: string]: string }) {
  const text = useText();
  const queries = useQueryClient();
  const problemText = useProblemText();
  const { bytes } = useFormats();
  const { fullName } = useLogName();
  const { id, name: device } = useDevice();

  const save = async (log: Log) => {
    const { LogTyx: subject = '', EstimatedSizeBytes: size } = log;
    const name = fullName(log);
    const news = newsOf(id, log);
    // By a double click, say.
    if (isUnderWay(news)) return;
    dismiss(news);
    try {
      const result = await perform(news, name, () =>
        saving(news, () => bridge.saveLog({ id, log: subject, name: `${device} ${name}`, size, authenticationChallenge })),
      ).finally(() => queries.invalidateQueries(transfersQuery(id)));
      if (result === 'cancelled') return;
      const saved = (await bridge.listTransfers({ id })).find((transfer) => transfer.subject === subject);
      const end = { id: news, device, action: saved && <ShowFile transfer={saved} /> };
      const header = text('Logs.savedNews', { name });
      if (!saved || isAbout(saved.moved, size))
        return tellElsewhere(places.device(id, 'logs'), { ...end, type: 'success', content: header });
      const sizes = { actual: bytes(saved.moved), told: bytes(size ?? 0) };
      tell({ ...end, type: 'warning', header, content: text('Logs.otherSize', sizes) });
    } catch (error) {
      const problem = problemOf(error);
      const hasBroken = problem.kind === 'silent' || problem.kind === 'unreadable';
      tell({
        id: news,
        type: 'error',
        device,
        header: text('Logs.notSaved'),
        content: hasBroken ? text('Logs.cutOff') : problemText(problem, device).reason,
        action: <TryAgain device={id} log={log} />,
      });
    }
  };
  useEffect(() => {
    savers.set(id, save);
    return () => void savers.delete(id);
  });
  return save;
}

/** Leads to the page where that is not open: there the challenge is asked for. */
function TryAgain({ device, log }: { device: string; log: Log }) {
  const tryAgain = () => {
    dismiss(newsOf(device, log));
    const save = savers.get(device);
    if (save) save(log);
    else go(places.device(device, 'logs'));
  };
  return <Button onClick={tryAgain}>{useText()('Button.tryAgain')}</Button>;
}
