import { useDevices } from '../../device/data.ts';
import { useText } from '../../messages/text.tsx';
import { Button } from '../../parts/button.tsx';
import { Page } from '../../parts/page.tsx';
import { places } from '../../place.ts';

export function Devices() {
  const text = useText();
  const { data } = useDevices();
  return (
    <Page title={text('Navigation.devices')} actions={<Button href={places.addDevice}>{text('Navigation.addDevice')}</Button>}>
      {data?.devices.map(({ id, name }) => (
        <a key={id} href={places.device(id)}>
          {name}
        </a>
      ))}
    </Page>
  );
}
