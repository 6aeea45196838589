import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function Jobs() {
  const text = useText();
  return <Page title={text('Navigation.jobs')}>{text('Common.none')}</Page>;
}
