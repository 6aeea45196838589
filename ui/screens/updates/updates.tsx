import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Updates() {
  const text = useText();
  return <Page title={text('Navigation.updates')}>{text('Common.none')}</Page>;
}
