import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function RemoteDevices() {
  const text = useText();
  return <Page title={text('Navigation.remoteDevices')}>{text('Common.none')}</Page>;
}
