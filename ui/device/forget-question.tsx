/*
 * Asks for confirmation, then has the bridge forget the device and clears what is kept about it
 * here: its addresses, acts and news. Finally it moves to the list of devices and takes the device
 * out of the cached list.
 */
import { useQueryClient } from '@tanstack/react-query';
import type { Device } from '../../bridge/contract.ts';
import { useText } from '../messages/text.tsx';
import { forgetNews } from '../news.tsx';
import { Question } from '../parts/question.tsx';
import { forgetActs } from '../parts/use-act.ts';
import { go, places } from '../place.ts';
import { devicesQuery } from './data.ts';
import { forgetAddresses } from './last-addresses.ts';
import { useDistinctName } from './use-distinct-name.ts';

/** Asks before a device leaves the operator's list. Afterwards the list is shown. */
export function ForgetQuestion({ device, onClose }: { device: Device; onClose: () => void }) {
  const text = useText();
  const queries = useQueryClient();
  const values = { device: useDistinctName(device) };
  // The bridge comes first: if its call fails, nothing below runs and the device stays listed with
  // all that is kept about it. Where no list is cached, the updater gives `undefined` and the
  // cache stays as it is.
  const forget = async () => {
    await bridge.forgetDevice({ id: device.id });
    forgetAddresses(device.id);
    forgetActs(device.id);
    forgetNews(device.id);
    go(places.devices);
    // At once, because nobody can be asked about it any more.
    queries.setQueryData(devicesQuery.queryKey, (list) => list && { ...list, devices: list.devices.filter(({ id }) => id !== device.id) });
  };
  return (
    <Question
      title={text('Device.forgetTitle', values)}
      act={text('Device.forgetAct', values)}
      device={device.name}
      onConfirm={forget}
      onClose={onClose}
    >
      {text('Device.forgetText')}
    </Question>
  );
}
