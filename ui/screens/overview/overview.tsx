import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Overview() {
  const text = useText();
  return <Page title={text('Navigation.overview')}>{text('Common.none')}</Page>;
}
