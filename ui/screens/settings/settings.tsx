/*
 * Stacks the boxes for look, account and about on one page. Each reads what it needs by itself, so
 * nothing is handed down to them.
 */
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../../messages/text.tsx';
import { Page } from '../../parts/page.tsx';
import { About } from './about.tsx';
import { Account } from './account.tsx';
import { Look } from './look.tsx';
import styles from './settings.module.css';

export function Settings() {
  return (
    <Page title={useText()('Navigation.settings')}>
      <SpacingStack size="l" className={styles.settings}>
        <Look />
        <Account />
        <About />
      </SpacingStack>
    </Page>
  );
}
