import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Settings() {
  const text = useText();
  return <Page title={text('Navigation.settings')}>{text('Common.none')}</Page>;
}
