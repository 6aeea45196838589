import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Network() {
  const text = useText();
  return <Page title={text('Navigation.network')}>{text('Common.none')}</Page>;
}
