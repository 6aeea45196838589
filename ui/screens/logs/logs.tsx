import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Logs() {
  const text = useText();
  return <Page title={text('Navigation.logs')}>{text('Common.none')}</Page>;
}
