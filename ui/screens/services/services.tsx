import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Services() {
  const text = useText();
  return <Page title={text('Navigation.services')}>{text('Common.none')}</Page>;
}
