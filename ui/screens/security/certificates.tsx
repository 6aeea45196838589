/*
 * Lists the certificates of a device with the services that show them and the time they are valid
 * until, and lets the operator save or delete one. Names and users are worked out from the queries
 * at each render, so an open question about deleting follows what the device tells meanwhile.
 * `useUsersOf` keeps "used by none" apart from "not known", and both the text of the question and
 * whether it can be confirmed depend on that. Saving runs through `saving` under a key of its own
 * for each certificate, by which the row later tells that it was not saved.
 */
import { useMutation, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { isOutdated, useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import { type Service, useMayDelete, useServiceName, useServices } from '../../device/services.ts';
import { deviceKey, devicePolling } from '../../device/status.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { Expiry } from '../../parts/expiry.tsx';
import { List } from '../../parts/list.tsx';
import { distinctNames } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import { saving, useIsNotSaved } from '../../parts/saving.ts';
import { Secondary } from '../../parts/secondary.tsx';
import { Status } from '../../parts/state-label.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { UsedBy } from '../../parts/used-by.tsx';
import { places } from '../../place.ts';

/**
 * Taken from the answer of the device, whose fields may be missing. That is why the id has a
 * fallback wherever it is used.
 */
type Certificate = NonNullable<DeviceAnswer<'ListCertificates'>['Certificates']>[number];

/** What the device shows to those who call its services. */
export function Certificates() {
  const text = useText();
  const tellFailure = useTellFailure({ isQuestion: true });
  const { id, name } = useDevice();
  const isWide = useIsWide();
  const query = useDeviceData('ListCertificates', {});
  // Gives names, an empty text for no users, or undefined where that can't be told. Don't treat
  // the last two alike.
  const usersOf = useUsersOf();
  const remove = useDeviceAct('DeleteCertificate');
  // Holds the certificate itself and not its place in the list, so the question stays about the
  // same one when the list changes.
  const [deleted, setDeleted] = useState<Certificate>();
  // Asked again at each render, so the button of an open question can become enabled or disabled.
  // With no question open, undefined goes in.
  const { users, mayDelete } = useMayDelete()(deleted && usersOf(deleted));
  const distinctName = distinctNames(query.data?.Certificates, named);

  const isNotSaved = useIsNotSaved();
  // The id of the device is part of the key, so that certificates of two devices don't share their
  // state. `saving` and `isNotSaved` must be given the same key.
  const savingOf = ({ CertificateTyx }: Certificate) => `certificate ${id} ${CertificateTyx}`;
  const save = useMutation({
    mutationFn: (certificate: Certificate) =>
      saving(savingOf(certificate), () =>
        bridge.saveCertificate({ id, certificate: certificate.CertificateTyx ?? '', name: subjectOf(certificate) }),
      ),
    // The call can succeed without a saved file, as with the result "cancelled". Then there is no
    // news, and the row says that it is not saved.
    onSuccess: (result, certificate) =>
      result === 'saved' &&
      tell({
        type: 'success',
        device: name,
        content: text('Security.saved', { subject: subjectOf(certificate) }),
        place: places.device(id, 'security'),
      }),
    onError: (error, certificate) => tellFailure(text('Security.notSaved', { subject: subjectOf(certificate) }))(error),
  });
  // The question has one of four texts. With users it names them, and with an empty text it says
  // that there are none. With undefined it depends on `mayDelete` which of the two texts for an
  // unclear use is shown.
  return (
    <>
      <List
        name={text('Security.certificates')}
        description={text('Security.certificatesText')}
        columns={[
          {
            id: 'names',
            header: text('Security.for'),
            width: isWide ? 340 : undefined,
            // The first address is already in the distinct name, so the rest follows from the
            // second on: "a", "b", "c" gives "a, b, c" and not "a, a, b, c". Without addresses the
            // id stands alone.
            cell: (certificate) => [distinctName(certificate), ...(certificate.SubjectAlternativeNames ?? []).slice(1)].join(', '),
          },
          {
            id: 'users',
            header: text('Common.usedBy'),
            cell: (certificate) => <UsedBy users={usersOf(certificate)} />,
          },
          {
            id: 'validUntil',
            header: text('Security.validUntil'),
            from: 700,
            cell: ({ CertificateTyx = '' }) => <ValidUntil certificate={CertificateTyx} />,
          },
        ]}
        acts={(certificate) => {
          const subject = distinctName(certificate);
          // The buttons read the same in each row, so the label says which certificate is meant.
          // It also serves as the text while busy.
          const label = text('Security.saveFor', { subject });
          return (
            <>
              {isNotSaved(savingOf(certificate)) && <Secondary>{text('Common.notSaved')}</Secondary>}
              <DeviceButton
                variant="inline-link"
                aria-label={label}
                busy={save.isPending && save.variables.CertificateTyx === certificate.CertificateTyx && label}
                onClick={() => save.mutate(certificate)}
              >
                {text('Button.save')}
              </DeviceButton>
              <RowMenu
                name={text('Security.certificateFor', { subject })}
                items={[{ label: text('Button.delete'), onClick: () => setDeleted(certificate) }]}
              />
            </>
          );
        }}
        keyOf={({ CertificateTyx }) => CertificateTyx ?? ''}
        rows={query.data?.Certificates}
        query={query}
        device={name}
        empty={text('Security.noCertificates')}
      />
      {deleted && (
        <Question
          title={text('Security.deleteTitle', { subject: distinctName(deleted) })}
          act={text('Security.deleteAct')}
          canConfirm={mayDelete}
          device={name}
          onConfirm={() => remove.mutateAsync({ CertificateTyx: deleted.CertificateTyx ?? '' })}
          onClose={() => setDeleted(undefined)}
        >
          {users === undefined && text(mayDelete ? 'Security.deleteUnclear' : 'Security.deleteUnknown')}
          {users === '' && text('Security.deleteUnused')}
          {users && text('Security.deleteUsed', { users })}
        </Question>
      )}
    </>
  );
}

/** What the operator calls a certificate by: the first address that it stands for. */
const subjectOf = ({ CertificateTyx = '', SubjectAlternativeNames: [name] = [] }: Certificate) => name ?? CertificateTyx;

/**
 * Kept apart from `subjectOf` because `distinctNames` needs the id as well: two certificates may
 * stand for the same first address.
 */
const named = (certificate: Certificate) => ({ name: subjectOf(certificate), id: certificate.CertificateTyx ?? '' });

/** Each certificate is read by itself, so that one that can't be read hides no other. */
function ValidUntil({ certificate }: { certificate: string }) {
  const text = useText();
  const { id, isReachable } = useDevice();
  // The key has both the device and the certificate, so an answer is never shown for another one.
  // While the device can't be reached, nothing is asked.
  const { data, isError } = useQuery({
    queryKey: [deviceKey, id, 'certificate', certificate],
    queryFn: () => bridge.describeCertificate({ id, certificate }),
    enabled: isReachable,
    ...devicePolling,
  });
  // Data comes before the error: when asking again fails, the query keeps its last answer, and
  // that date is still shown. The warning is for a certificate that has not been read at all.
  if (data) return <Expiry at={data.validUntil} />;
  return isError ? <Status type="warning">{text('Security.notReadable')}</Status> : <NotKnown />;
}

/** Whoever calls over HTTPS is shown a certificate, whether the service says which one or not. */
const hidesCertificate = ({ Endpoints = [] }: Service) =>
  Endpoints.some(({ Protocol, CertificateAssociation }) => /^https$/i.test(Protocol ?? '') && !CertificateAssociation);

/**
 * Gives the services that show a certificate, in words: "Object storage, Compute". Without any it is empty, and undefined as long as a service that
 * may show it has not described itself.
 */
function useUsersOf() {
  // `list` is the rest of the query without its data, from which `isOutdated` tells whether the
  // list of services can still be relied on.
  const { data: services, ...list } = useServices();
  const serviceName = useServiceName();
  return ({ CertificateTyx: id }: Certificate) => {
    // Stays undefined until the services are there, which is not the same as an empty list.
    const users = services?.filter(({ Endpoints = [] }) =>
      Endpoints.some(({ CertificateAssociation }) => CertificateAssociation?.CertificateTyx === id),
    );
    // One service that has not told its endpoints, or that has an HTTPS endpoint without a
    // certificate, is enough to make this false. With no services at all it holds, as `every` is
    // true for an empty list.
    const isKnown = !isOutdated(list) && services?.every((service) => service.areEndpointsKnown && !hidesCertificate(service));
    // Users that were found are named even if another service is not known yet. Joining none gives
    // an empty text, which `||` passes over, so that `isKnown` decides between "unused" and
    // undefined.
    return users?.map(({ ServiceId }) => serviceName(ServiceId)).join(', ') || (isKnown ? '' : undefined);
  };
}
