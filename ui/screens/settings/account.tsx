import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { ColumnLayout } from '../../../ui-kit/layout/column-layout/column-layout.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { ProblemAlert, problemOf } from '../../parts/problem.tsx';
import { Status } from '../../parts/state-label.tsx';
import { pace, useAccount, vendorKey } from '../../vendor/data.ts';
import { VendorProblem } from '../../vendor/vendor-problem.tsx';

/** With which account the vendor's services are called. */
export function Account() {
  const text = useText();
  const queries = useQueryClient();
  const { data: account } = useAccount();
  const choose = useMutation({
    mutationFn: (choice: { profile: string } | { region: string }) => bridge.chooseAccount(choice),
    onSuccess: async () => {
      await queries.invalidateQueries({ queryKey: ['account'] });
      await queries.resetQueries({ queryKey: [vendorKey] });
    },
  });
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
              onChange={(chosen) => choose.mutate({ profile: chosen })}
            />
          </FieldWrapper>
          <FieldWrapper label={text('Account.region')} constraint={hasProfiles && !region && text('Account.noRegion')}>
            <Select
              options={options}
              value={region}
              placeholder={text('Account.chooseRegion')}
              filterPlaceholder={text('Account.findRegion')}
              onChange={(chosen) => choose.mutate({ region: chosen })}
            />
          </FieldWrapper>
        </ColumnLayout>
        {choose.error && <ProblemAlert error={choose.error} />}
        {region && <SignIn file={file} />}
      </SpacingStack>
    </Container>
  );
}

/** Tries whether the account works. `file` is where its access key should be. */
function SignIn({ file }: { file: string | undefined }) {
  const text = useText();
  const { clock } = useFormats();
  const { data: answeredAt, error } = useQuery({ queryKey: [vendorKey, 'sign-in'], queryFn: signIn, ...pace });
  if (error && problemOf(error).kind === 'noAccount') return <Status type="warning">{text('Account.noKey', { file })}</Status>;
  if (error) return <VendorProblem error={error} />;
  return answeredAt ? (
    <Status type="success">{text('Account.signedIn', { time: clock(answeredAt) })}</Status>
  ) : (
    <Status type="pending">{text('Account.signingIn')}</Status>
  );
}

async function signIn() {
  await bridge.callJobs({ operation: 'GetKorrinUsage', input: {} });
  return (await bridge.describeAccount()).answeredAt;
}
