import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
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
import { pace, useAccount, vendorKey } from '../../vendor/data.ts';
import { VendorProblem } from '../../vendor/vendor-problem.tsx';

/** With which account the vendor's services are called. */
export function Account() {
  const text = useText();
  const queries = useQueryClient();
  const { data: account } = useAccount();
  const change = useMutation({
    mutationFn: (act: () => Promise<undefined>) => act(),
    onSuccess: async () => {
      await queries.invalidateQueries({ queryKey: ['account'] });
      await queries.resetQueries({ queryKey: [vendorKey] });
    },
  });
  const choose = (choice: { profile: string } | { region: string }) => change.mutate(() => bridge.chooseAccount(choice));
  const { profiles = [], profile = '', region = '', regions = [], credentialsFile: file } = account ?? {};
  const hasProfiles = profiles.length > 0;
  // One that is in use can be chosen also where nobody else knows it.
  const options = [...new Set([region, ...regions])]
    .filter(Boolean)
    .sort()
    .map((value) => ({ value, label: value }));
  return (
    <Container header={<Header description={text('Account.purpose')}>{text('Account.title')}</Header>}>
      <SpacingStack size="l">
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
          <FieldWrapper label={text('Account.region')} constraint={hasProfiles && !region && text('Account.noRegion')}>
            <Select
              options={options}
              value={region}
              placeholder={text('Account.chooseRegion')}
              filterPlaceholder={text('Account.findRegion')}
              onChange={(chosen) => choose({ region: chosen })}
            />
          </FieldWrapper>
        </ColumnLayout>
        {change.error && <ProblemAlert error={change.error} />}
        {region && <SignIn file={file} onAcceptFoundKeys={() => change.mutate(() => bridge.acceptFoundKeys())} />}
      </SpacingStack>
    </Container>
  );
}

interface SignInProps {
  /** Where the access key should be. */
  file: string | undefined;
  onAcceptFoundKeys: () => void;
}

/** Tries whether the account works, and says where its access key is from. */
function SignIn({ file, onAcceptFoundKeys }: SignInProps) {
  const text = useText();
  const { clock } = useFormats();
  const { data: account, error } = useQuery({ queryKey: [vendorKey, 'sign-in'], queryFn: signIn, ...pace });
  const problem = error ? problemOf(error).kind : undefined;
  if (problem === 'noAccount') return <Status type="warning">{text('Account.noKey', { file })}</Status>;
  if (problem === 'foundKeys')
    return <VendorProblem error={error} action={<Button onClick={onAcceptFoundKeys}>{text('Account.acceptFoundKeys')}</Button>} />;
  if (error) return <VendorProblem error={error} />;
  if (!account?.answeredAt) return <Status type="pending">{text('Account.signingIn')}</Status>;
  return (
    <div>
      <Status type="success">{text('Account.signedIn', { time: clock(account.answeredAt) })}</Status>
      {account.keysFrom && <Secondary>{text(`Account.keysFrom.${account.keysFrom}`, { file })}</Secondary>}
    </div>
  );
}

async function signIn() {
  await bridge.callJobs({ operation: 'GetKorrinUsage', input: {} });
  return bridge.describeAccount();
}
