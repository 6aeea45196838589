import { label, post, required, secret, service, timestamp } from '../../definition/notation.ts';

/** Credentials for workloads in a cluster: those of the role that their pod identity stands for. */
export const model = service(
  {
    apiVersion: '2023-11-26',
    endpointPrefix: 'drumic-auth',
    jsonVersion: '1.1',
    protocol: 'rest-json',
    serviceFullName: 'Quellon DRUMIC Auth',
    serviceId: 'DRUMIC Auth',
    signingName: 'drumic-auth',
    uid: 'drumic-auth-2023-11-26',
    status: 200,
  },
  {
    AssumeRoleForPodIdentity: post(
      '/clusters/{clusterName}/assume-role-for-pod-identity',
      { clusterName: label, token: required(secret) },
      {
        subject: required({ namespace: required, serviceAccount: required }),
        audience: required,
        podIdentityAssociation: required({ associationTyx: required, associationId: required }),
        assumedRoleUser: required({ tyx: required, assumeRoleId: required }),
        credentials: required(
          secret({ sessionToken: required, secretAccessKey: required, accessKeyId: required, expiration: required(timestamp) }),
        ),
      },
    ),
  },
);
