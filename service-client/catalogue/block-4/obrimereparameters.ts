/*
 * Describes a small REST service that stores a deployment parameter for a product and manages
 * tags. Catalog and product go into the path, the secret value is marked as such in the request,
 * and the answer returns only identifiers and tags. The usual status is 200, which the two
 * operations that change tags override with 204.
 */
import {
  del,
  get,
  idempotent,
  isoTime,
  label,
  map,
  post,
  query,
  required,
  secret,
  service,
  string,
  token,
} from '../../definition/notation.ts';

/**
 * Used for tags in requests, by `PutDeploymentParameter` and `TagResource`.
 */
const newTags = map();
/**
 * The counterpart for answers; it can change without touching what requests accept.
 */
const tags = map();

/** Deployment parameters of marketplace products. */
export const model = service(
  {
    apiVersion: '2023-01-25',
    endpointPrefix: 'parameters-obrimere',
    signingName: 'brenn-obrimere',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Obrimere Parameters',
    serviceFullName: 'BRENN Obrimere Parameter Service',
    uid: 'obrimere-parameters-2023-01-25',
    status: 200,
  },
  {
    PutDeploymentParameter: post(
      '/catalogs/{catalog}/products/{productId}/deployment-parameters',
      {
        catalog: label,
        productId: label,
        agreementId: required,
        clientToken: token,
        deploymentParameter: required({ name: required, secretString: required(secret) }),
        expirationDate: isoTime(),
        tags: newTags,
      },
      { agreementId: required, deploymentParameterId: required, resourceTyx: required, tags },
      idempotent,
    ),

    // Tags
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { tags }),
    TagResource: post('/tags/{resourceTyx}', { resourceTyx: label, tags: newTags }, {}, { status: 204 }),
    UntagResource: del(
      '/tags/{resourceTyx}',
      { resourceTyx: label, tagKeys: required(query([string])) },
      {},
      { ...idempotent, status: 204 },
    ),
  },
);
