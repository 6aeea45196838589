import { useDevice } from '../../device/device.tsx';
import { type Service, useServiceName } from '../../device/services.ts';
import { stateOfService } from '../../device/words.ts';
import { Text, useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { places } from '../../place.ts';
import { CopyAddress } from './copy-address.tsx';
import { detailsOf, startOf } from './use-start.ts';

/** Gives what tells in the news how the start of a service has ended. */
export function useTellStart(service: string) {
  const text = useText();
  const { id, name: device } = useDevice();
  const name = useServiceName()(service);
  const notStarted = text('Services.notStarted', { service: name });
  /** What was told of this start before is no longer so. */
  const news = { id: startOf(id, service), device, place: places.device(id, 'services') };
  const tellStarted = (address: string | undefined, wasOnAlready: boolean) =>
    tell({
      ...news,
      type: wasOnAlready ? 'info' : 'success',
      content: <Text id={wasOnAlready ? 'Services.startedMeanwhile' : 'Services.started'} values={{ service: name, address }} />,
      action: address && <CopyAddress address={address} />,
    });
  return {
    notStarted,
    tellStarted,
    tellFailure: (reason: string) => tell({ ...news, type: 'error', header: notStarted, content: reason }),
    /** `ended`: the service as it is then, if it did not take too long. `address`: where it was to start. */
    tellEnd(ended: (Service & { wasOnAlready: boolean }) | undefined, address = '–') {
      if (!ended) return tell({ ...news, type: 'warning', header: notStarted, content: text('Services.noEnd') });
      if (stateOfService(ended) !== 'running') {
        const details = detailsOf(ended);
        const content = text(details ? 'Services.says' : 'Services.accepted', { device, details });
        return tell({ ...news, device: undefined, type: 'info', header: name, content });
      }
      const { Endpoints = [], wasOnAlready } = ended;
      // A colleague may have started it elsewhere.
      const endpoint = Endpoints.find(({ Host }) => Host === address) ?? Endpoints[0];
      tellStarted(endpoint?.Host ?? address, wasOnAlready);
    },
  };
}
