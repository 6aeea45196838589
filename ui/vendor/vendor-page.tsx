/*
 * Turns the state of a query into a page: a hint to settle the account in place of the content,
 * the content in grey under an alert, or the plain content. The kind of problem decides between
 * them, and whether data have arrived decides what stands below an alert. The account itself is
 * read just to word the hint more exactly.
 */
import type { ReactNode } from 'react';
import type { Account } from '../../bridge/contract.ts';
import { Alert } from '../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { Container } from '../../ui-kit/layout/container/container.tsx';
import type { HeaderProps } from '../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useFormats } from '../messages/formats.ts';
import { type MessageId, useText } from '../messages/text.tsx';
import { Empty } from '../parts/empty.tsx';
import { Page } from '../parts/page.tsx';
import { problemOf } from '../parts/problem.tsx';
import { places } from '../place.ts';
import { useAccount } from './data.ts';
import { VendorProblem } from './vendor-problem.tsx';

interface VendorPageProps extends Pick<HeaderProps, 'counter' | 'description'> {
  title: string;
  /** "Remote devices need an account with Brenn" */
  noAccount: MessageId;
  /** Gives what the page is about. */
  query: { readonly data: unknown; readonly error: unknown; readonly dataUpdatedAt: number };
  /**
   * Rendered also while the first answer is awaited, with neither data nor error, so they have to
   * cope with missing data.
   */
  children: ReactNode;
}

/** A page of what the vendor knows. While the vendor cannot be asked it says why, and the last known data stay, in grey. */
export function VendorPage({ title, noAccount, query: { data, error, dataUpdatedAt }, children, ...header }: VendorPageProps) {
  const text = useText();
  const { since } = useFormats();
  const { data: account } = useAccount();
  const problem = error ? problemOf(error).kind : undefined;
  // These kinds replace the children even when data are known, and leave out the counter and the
  // description.
  if (problem === 'noAccount' || problem === 'foundKeys' || problem === 'lostAccount')
    return (
      <Page title={title}>
        <Container>
          <Empty
            title={text(problem === 'lostAccount' ? 'Problem.lostAccount.title' : noAccount)}
            action={
              <Button variant="primary" href={places.settings}>
                {text('Account.openSettings')}
              </Button>
            }
          >
            {text(missingChoice(account) ?? `Problem.${problem}.text`)}
          </Empty>
        </Container>
      </Page>
    );
  // A query that fails after an earlier success has both data and error: for `silent` the warning
  // then tells the age of the data from `dataUpdatedAt`. If the very first call fails, data are
  // undefined and the alert stands alone.
  return (
    <Page
      title={title}
      alerts={
        (problem === 'silent' || problem === 'nameNotFound' || problem === 'busy') && data !== undefined ? (
          <Alert type="warning" role="alert" header={text(`Problem.${problem}.title`, { device: 'Brenn' })}>
            {text(`Account.${problem}Since`, { ...problemOf(error), time: since(new Date(dataUpdatedAt)) })}
          </Alert>
        ) : (
          problem && <VendorProblem error={error} action={<Button href={places.settings}>{text('Account.openSettings')}</Button>} />
        )
      }
      {...header}
    >
      {(data !== undefined || !problem) && (
        <SpacingStack size="l" className={problem && 'stale'}>
          {children}
        </SpacingStack>
      )}
    </Page>
  );
}

/** What the operator has not chosen yet, where there is something to choose from. */
function missingChoice({ profile, profiles = [], region }: Partial<Account> = {}) {
  // Undefined makes the caller fall back on the text of the problem itself, also while the account
  // is not loaded yet.
  if (!profile || profiles.length === 0) return undefined;
  // Profile "ada" with the list ["north"] ends here. With ["ada"] and no region the next line
  // gives `Account.noRegion`.
  if (!profiles.includes(profile)) return 'Account.noProfile';
  return region ? undefined : 'Account.noRegion';
}
