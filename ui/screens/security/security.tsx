/*
 * Lays out one page of a device, with its access keys above its certificates, under a translated
 * title.
 */
import { DevicePage } from '../../device/device-page.tsx';
import { useText } from '../../messages/text.tsx';
import { AccessKeys } from './access-keys.tsx';
import { Certificates } from './certificates.tsx';

export function Security() {
  const text = useText();
  return (
    <DevicePage title={text('Navigation.security')} lockedText="Security.locked">
      <AccessKeys />
      <Certificates />
    </DevicePage>
  );
}
