import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Compute() {
  const text = useText();
  return <Page title={text('Navigation.compute')}>{text('Common.none')}</Page>;
}
