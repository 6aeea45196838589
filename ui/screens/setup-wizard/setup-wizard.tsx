import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';

export function SetupWizard() {
  const text = useText();
  return <Page title={text('Navigation.addDevice')}>{text('Common.none')}</Page>;
}
