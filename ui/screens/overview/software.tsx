/*
 * Shows the installed version, the latest one and the end of the certificate in one box. The first
 * and the last come from the device status, the latest version from a hook of its own, so one can
 * be unknown while the others show.
 */
import { KeyValuePairs, Pair } from '../../../ui-kit/display/key-value-pairs/key-value-pairs.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDevice } from '../../device/device.tsx';
import { useLatestVersion } from '../../device/latest-version.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Expiry } from '../../parts/expiry.tsx';
import { places } from '../../place.ts';

/** What runs on the device, and whether there is something newer. */
export function Software() {
  const text = useText();
  const { id, status } = useDevice();
  // `isNewer` only adds the link to the updates page. The latest version itself is shown either
  // way.
  const { latest, isNewer } = useLatestVersion();
  // Without `software` in the status the empty object stands in: the version is then undefined and
  // shows as not known, while the default for the certificate lets the Date below be built.
  const { InstalledVersion, CertificateExpiry = '' } = status.software ?? {};
  return (
    <Container fitHeight header={<Header>{text('Updates.software')}</Header>}>
      <SpacingStack size="l">
        <KeyValuePairs columns={2}>
          <Pair label={text('Updates.installed')}>{InstalledVersion ?? <NotKnown />}</Pair>
          <Pair label={text('Updates.latest')}>
            {latest ?? <NotKnown />}
            {isNewer && (
              <>
                , <Link href={places.device(id, 'updates')}>{text('Overview.installIt')}</Link>
              </>
            )}
          </Pair>
        </KeyValuePairs>
        <KeyValuePairs>
          <Pair label={text('Overview.certificate')}>
            <Expiry at={new Date(CertificateExpiry)} sentence="Overview.validUntil" />
          </Pair>
        </KeyValuePairs>
      </SpacingStack>
    </Container>
  );
}
