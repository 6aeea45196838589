import { useMutation, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { Certificate } from '../../../bridge/contract.ts';
import { pace, useDeviceAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton, RowMenu } from '../../device/device-button.tsx';
import { useServiceName, useServices } from '../../device/services.ts';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { Expiry } from '../../parts/expiry.tsx';
import { List } from '../../parts/list.tsx';
import { Question } from '../../parts/question.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { UsedBy } from '../../parts/used-by.tsx';

/** What the device shows to those who call its services. */
export function Certificates() {
  const text = useText();
  const tellFailure = useTellFailure();
  const { id, name, isReachable } = useDevice();
  const isWide = useIsWide();
  const query = useQuery({
    queryKey: ['device', id, 'certificates'],
    queryFn: () => bridge.listCertificates({ id }),
    enabled: isReachable,
    ...pace,
  });
  const usersOf = useUsersOf();
  const remove = useDeviceAct('DeleteCertificate');
  const [deleted, setDeleted] = useState<Certificate>();

  const save = useMutation({
    mutationFn: (certificate: Certificate) => bridge.saveCertificate({ id, certificate: certificate.id, name: subjectOf(certificate) }),
    onSuccess: (result, certificate) =>
      result === 'saved' && tell({ type: 'success', content: text('Security.saved', { subject: subjectOf(certificate) }) }),
    onError: (error, certificate) => tellFailure(text('Security.notSaved', { subject: subjectOf(certificate) }))(error),
  });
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
            cell: (certificate) => certificate.names.join(', ') || certificate.id,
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
            cell: ({ validUntil }) => <Expiry at={validUntil} />,
          },
        ]}
        acts={(certificate) => {
          const subject = subjectOf(certificate);
          const label = text('Security.saveFor', { subject });
          return (
            <>
              <DeviceButton
                variant="inline-link"
                aria-label={label}
                busy={save.isPending && save.variables.id === certificate.id && label}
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
        keyOf={(certificate) => certificate.id}
        rows={query.data}
        query={query}
        device={name}
        empty={text('Security.noCertificates')}
      />
      {deleted && (
        <Question
          title={text('Security.deleteTitle', { subject: subjectOf(deleted) })}
          act={text('Security.deleteAct')}
          device={name}
          onConfirm={() => remove.mutateAsync({ CertificateTyx: deleted.id })}
          onClose={() => setDeleted(undefined)}
        >
          {usersOf(deleted) ? text('Security.deleteUsed', { users: usersOf(deleted) }) : text('Security.deleteUnused')}
        </Question>
      )}
    </>
  );
}

/** What the operator calls a certificate by: the first address that it stands for. */
const subjectOf = ({ names, id }: Certificate) => names[0] ?? id;

/** Gives the services that show a certificate, in words: "Object storage, Compute". Without any it is empty. */
function useUsersOf() {
  const { data: services } = useServices();
  const serviceName = useServiceName();
  return ({ id }: Certificate) =>
    services
      ?.filter(({ Endpoints = [] }) => Endpoints.some(({ CertificateAssociation }) => CertificateAssociation?.CertificateTyx === id))
      .map(({ ServiceId }) => serviceName(ServiceId))
      .join(', ');
}
