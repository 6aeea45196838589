import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Clusters() {
  const text = useText();
  return <Page title={text('Navigation.clusters')}>{text('Common.none')}</Page>;
}
