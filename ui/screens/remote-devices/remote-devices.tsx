/*
 * Puts the page together: one query for all devices feeds the counter, the frame and the list, and
 * the tasks follow beneath. If a device is chosen, its details stand beside the list.
 */
import { Text, useText } from '../../messages/text.tsx';
import { useAccount, useRemoteData } from '../../vendor/data.ts';
import { useChosen } from '../../vendor/use-chosen.ts';
import { VendorPage } from '../../vendor/vendor-page.tsx';
import { DeviceDetails } from './device-details.tsx';
import { DeviceList } from './device-list.tsx';
import { Tasks } from './tasks.tsx';

/** The devices that are reached through the vendor, from anywhere. */
export function RemoteDevices() {
  const text = useText();
  const { data: account } = useAccount();
  const query = useRemoteData('ListDevices', {});
  // Is undefined when no device is chosen. It is also the key of the details, so another device
  // gets a panel mounted anew.
  const chosen = useChosen();
  return (
    <VendorPage
      title={text('Navigation.remoteDevices')}
      counter={query.data?.devices?.length}
      description={account?.profile && <Text id="RemoteDevices.about" values={{ profile: account.profile }} />}
      noAccount="Problem.noAccount.title"
      query={query}
    >
      <div className={chosen && 'two-one'}>
        <DeviceList query={query} shown={chosen} />
        {chosen && <DeviceDetails key={chosen} id={chosen} />}
      </div>
      <Tasks />
    </VendorPage>
  );
}
