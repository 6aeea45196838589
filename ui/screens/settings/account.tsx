/*
 * Shows the profile and region in use, lets the operator change them, and tries the account with a
 * real call. Account reads its state from accountQuery and sends each change through one mutation,
 * which on success fetches that state anew and then resets the vendor's answers. SignIn appears
 * once there is a region. Its query lies under vendorKey, so the same reset makes it ask again,
 * and its call refreshes the account state in turn.
 */
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import type { Account as AccountState } from '../../../bridge/contract.ts';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { ColumnLayout } from '../../../ui-kit/layout/column-layout/column-layout.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { ProblemAlert, problemOf } from '../../parts/problem.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { Status } from '../../parts/state-label.tsx';
import { accountQuery, useAccount, vendorKey, vendorPolling } from '../../vendor/data.ts';
import { isForbidden, VendorProblem } from '../../vendor/vendor-problem.tsx';

/** With which account the vendor's services are called. */
export function Account() {
  const text = useText();
  const queries = useQueryClient();
  const { data: account } = useAccount();
  const change = useMutation({
    // The act itself is the variable of the mutation, so that both choices and the accepting of
    // found keys share one error and one follow-up. An act that fails leaves the queries as they
    // are.
    mutationFn: (act: () => Promise<undefined>) => act(),
    onSuccess: async () => {
      // Awaited first, so that the new account state is there before the vendor's services are
      // asked again.
      await queries.invalidateQueries(accountQuery);
      // A reset also drops what is held. Merely invalidating would leave the answers of the former
      // account on show until new ones come.
      await queries.resetQueries({ queryKey: [vendorKey] });
    },
  });
  const choose = (choice: { profile: string } | { region: string }) => change.mutate(() => bridge.chooseAccount(choice));
  // Until the account is there all of these are empty. An empty region is no option, and a known
  // one is listed once: 'b' in use with 'a' and 'b' known gives a, b.
  const { profiles = [], profile = '', region = '', regions = [], credentialsFile: file, damagedChoice } = account ?? {};
  const hasProfiles = profiles.length > 0;
  // One that is in use can be chosen also where nobody else knows it.
  const options = [...new Set([region, ...regions])]
    .filter(Boolean)
    .sort()
    .map((value) => ({ value, label: value }));
  // Where there are profiles, one has to be chosen before the region can be; without any, the
  // region stays open to choice.
  return (
    <Container header={<Header description={text('Account.purpose')}>{text('Account.title')}</Header>}>
      <SpacingStack size="l">
        {damagedChoice && (
          <Alert type="warning" role="alert" header={text('Problem.lostAccount.title')}>
            {text('Account.lostText', { file: damagedChoice })}
          </Alert>
        )}
        <ColumnLayout columns={2}>
          <FieldWrapper
            label={text('Account.profile')}
            constraint={account && text(hasProfiles ? 'Account.profileHint' : 'Account.noProfiles', { file })}
          >
            <Select
              options={profiles.map((value) => ({ value, label: value }))}
              value={profile}
              placeholder={text('Account.chooseProfile')}
              footer={!hasProfiles && text('Account.none')}
              onChange={(chosen) => choose({ profile: chosen })}
            />
          </FieldWrapper>
          <FieldWrapper label={text('Account.region')} constraint={hasProfiles && profile && !region && text('Account.noRegion')}>
            <Select
              options={options}
              value={region}
              disabled={hasProfiles && !profile}
              placeholder={text('Account.chooseRegion')}
              filterPlaceholder={text('Account.findRegion')}
              onChange={(chosen) => choose({ region: chosen })}
            />
          </FieldWrapper>
        </ColumnLayout>
        {change.error && <ProblemAlert error={change.error} />}
        {account?.region && <SignIn account={account} onAcceptFoundKeys={() => change.mutate(() => bridge.acceptFoundKeys())} />}
      </SpacingStack>
    </Container>
  );
}

interface SignInProps {
  account: AccountState;
  /**
   * Account runs this through its mutation, so a success resets the query below and the call is
   * tried again.
   */
  onAcceptFoundKeys: () => void;
}

/** Tries whether the account works, and says where its access key is from. */
function SignIn({ account, onAcceptFoundKeys }: SignInProps) {
  const text = useText();
  const { clock } = useFormats();
  const queries = useQueryClient();
  // Nobody reads what this query gives; it only matters whether the call fails, and how.
  const signIn = async () => {
    try {
      return await bridge.callJobs({ operation: 'GetKorrinUsage', input: {} });
    } finally {
      // Needed after a refusal too, because the texts below depend on the account state as it is
      // after the call.
      await queries.invalidateQueries(accountQuery);
    }
  };
  const { error, errorUpdatedAt } = useQuery({ queryKey: [vendorKey, 'sign-in'], queryFn: signIn, ...vendorPolling });
  const { keysFrom, credentialsFile: file } = account;
  // Who may use remote devices only is signed in all the same.
  const isSignedIn = error !== null && isForbidden(error);
  // A forbidden call is an answer that arrives as an error, so its time comes from the query. This
  // gives a time even where the account has no answeredAt.
  const answeredAt = isSignedIn ? new Date(errorUpdatedAt) : account.answeredAt;
  const problem = error ? problemOf(error).kind : undefined;
  // This case and the next take the place of everything below, so no origin of the key is told
  // beside them.
  if (problem === 'noAccount') return <Status type="warning">{text('Account.noKey', { file })}</Status>;
  if (problem === 'foundKeys') {
    const accept = <Button onClick={onAcceptFoundKeys}>{text('Account.acceptFoundKeys')}</Button>;
    return (
      <Alert type="warning" role="alert" header={text('Problem.foundKeys.title')} action={accept}>
        {text('Problem.foundKeys.text')}
      </Alert>
    );
  }
  // An error that is not a forbidden one wins over an earlier answeredAt, so an expired key is not
  // shown as signed in. With neither error nor time, the call is still pending.
  return (
    <SpacingStack size="xs">
      {error && !isSignedIn ? (
        <VendorProblem error={error} />
      ) : answeredAt ? (
        <Status type="success">{text('Account.signedIn', { time: clock(answeredAt) })}</Status>
      ) : (
        <Status type="pending">{text('Account.signingIn')}</Status>
      )}
      {keysFrom && <Secondary>{text(`Account.keysFrom.${keysFrom}`, { file })}</Secondary>}
    </SpacingStack>
  );
}
