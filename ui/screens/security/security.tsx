import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Security() {
  const text = useText();
  return <Page title={text('Navigation.security')}>{text('Common.none')}</Page>;
}
