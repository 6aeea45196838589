/*
 * Answers the calls that list and fetch the access keys and certificates in the device's state,
 * and the one that deletes a certificate. Lists go through `page`, while calls for a single entry
 * go through `find`, which refuses an unknown id.
 */
import { Refusal } from '../wire.ts';
import { find, type Operations, operation, page, paging, text } from './operation.ts';

/** Access keys and certificates. */
export const securityOperations: Operations = {
  ListAccessKeys: operation(paging, (input, { state }) => {
    const ids = state.accessKeys.map(({ AccessKeyId }) => AccessKeyId);
    return page('AccessKeyIds', ids, input);
  }),
  GetSecretAccessKey: operation({ AccessKeyId: text }, (input, { state }) => find(state.accessKeys, 'AccessKeyId', input.AccessKeyId)),

  ListCertificates: operation(paging, (input, { state }) => {
    // The body of the certificate is taken out here, and `GetCertificate` gives it.
    const certificates = state.certificates.map(({ Certificate, ...listed }) => listed);
    return page('Certificates', certificates, input);
  }),
  GetCertificate: operation({ CertificateTyx: text }, (input, { state }) => ({
    Certificate: find(state.certificates, 'CertificateTyx', input.CertificateTyx).Certificate,
  })),
  DeleteCertificate: operation({ CertificateTyx: text }, ({ CertificateTyx }, { state }) => {
    const deleted = find(state.certificates, 'CertificateTyx', CertificateTyx);
    // One endpoint that still refers to the certificate is enough to refuse, and the first such
    // service is named.
    const user = state.services.find(({ Endpoints }) =>
      Endpoints.some(({ CertificateAssociation }) => CertificateAssociation?.CertificateTyx === CertificateTyx),
    );
    if (user) throw new Refusal('InUseException', `The service ${user.ServiceId} shows this certificate.`);
    // A new array replaces the old one, so the array handed to `createState` keeps its entries.
    state.certificates = state.certificates.filter((other) => other !== deleted);
  }),
};
