/*
 * Shows the page of devices in one of three forms: a bare page until the list is known, an
 * invitation to add the first device when the list is empty, and otherwise the list with its
 * counter. A warning about the list file can stand above either of the last two.
 */
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { useDevices } from '../../device/data.ts';
import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';
import { places } from '../../place.ts';
import korrin from '../setup-wizard/korrin.svg';
import { DeviceList } from './device-list.tsx';
import styles from './devices.module.css';

/** The first page that opens. The devices that need the operator stand on top. */
export function Devices() {
  const text = useText();
  // The empty default lets this line run before there is data. `devices` is then undefined, which
  // must stay distinct from an empty array, or the invitation would flash up while the list loads.
  const { data: { devices, damagedList, isListClosed } = {} } = useDevices();
  const hasDevices = devices !== undefined && devices.length > 0;
  // Used in two places that exclude each other: in the header when there are devices, in the
  // invitation when there are none.
  const add = (
    <Button variant="primary" icon="add-plus" href={places.addDevice}>
      {text('Navigation.addDevice')}
    </Button>
  );
  return (
    <Page title={text('Navigation.devices')} counter={hasDevices ? devices.length : undefined} actions={hasDevices && add}>
      {damagedList && (
        <Alert type="warning" header={text(isListClosed ? 'Devices.closedList' : 'Devices.damagedList')}>
          {text(isListClosed ? 'Devices.closedListText' : 'Devices.damagedListText', { file: damagedList })}
        </Alert>
      )}
      {hasDevices && <DeviceList devices={devices} />}
      {devices?.length === 0 && (
        <Container>
          <div className={styles.first}>
            <img src={korrin} alt="" width={240} />
            <Box variant="h2">{text('Devices.first')}</Box>
            <Box color="text-body-secondary" className={styles['first-text']}>
              {text('Devices.firstText')}
            </Box>
            {add}
          </div>
        </Container>
      )}
    </Page>
  );
}
