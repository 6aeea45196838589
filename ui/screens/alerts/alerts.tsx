import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Alerts() {
  const text = useText();
  return <Page title={text('Navigation.alerts')}>{text('Common.none')}</Page>;
}
