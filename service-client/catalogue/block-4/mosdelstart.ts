/*
 * Describes a REST service that offers workloads, shows the deployment patterns of each and
 * creates, inspects and deletes deployments of them. Shapes used more than once stand as constants
 * ahead of the model, and the operations spread or nest them. Several constants enter a shape by
 * shorthand, so there the constant's own name is also the member name.
 */
import {
  boolean,
  idempotent,
  integer,
  map,
  paging,
  partly,
  post,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Spread into the five kinds of list request that page or filter; results carry nextToken alone.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * One shape serves CreateDeployment, GetDeployment and the tagging operations. CreateDeployment
 * and GetDeployment take it by shorthand, so renaming the constant would rename their member.
 */
const tags = map();

/**
 * The secret mark covers the values sent to CreateDeployment and those read back by GetDeployment.
 * The specifications member in GetWorkloadDeploymentPattern is something else: a written-out list
 * that describes the settings, in which required is a member name and not the marker.
 */
const specifications = secret(map());
/**
 * GetWorkload returns this nested under the member workload, while ListWorkloads writes out just
 * displayName and workloadName.
 */
const workload = {
  description: string,
  displayName: string,
  documentationUrl: string,
  iconUrl: string,
  status: string,
  statusMessage: string,
  workloadName: string,
};
/**
 * Used in results, inside partly. The requests spell out the same two names because they mark them
 * as required, which these plain strings don't.
 */
const patternId = { deploymentPatternName: string, workloadName: string };

/** Guided deployment of ready-made workloads. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'mosdelstart',
    signingName: 'mosdelstart',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'Mosdel Start',
    serviceFullName: 'BRENN Mosdel Start',
    uid: 'mosdel-start-2018-05-10',
    status: 200,
  },
  {
    // Workloads and their deployment patterns
    GetWorkload: post('/getWorkload', { workloadName: string }, { workload }),
    ListWorkloads: post('/listWorkloads', { ...page }, { nextToken: string, workloads: [{ displayName: string, workloadName: string }] }),
    GetWorkloadDeploymentPattern: post(
      '/getWorkloadDeploymentPattern',
      { deploymentPatternName: required, workloadName: required },
      {
        workloadDeploymentPattern: partly({
          ...patternId,
          specifications: [
            {
              allowedValues: [string],
              conditionals: [{ comparator: string, name: string, value: string }],
              description: string,
              name: string,
              required: string,
            },
          ],
        }),
      },
    ),
    ListWorkloadDeploymentPatterns: post(
      '/listWorkloadDeploymentPatterns',
      { workloadName: required, ...page },
      { nextToken: string, workloadDeploymentPatterns: [partly(patternId)] },
    ),

    // Deployments
    CreateDeployment: post(
      '/createDeployment',
      {
        deploymentPatternName: required,
        dryRun: boolean,
        name: required,
        specifications: required(specifications),
        tags,
        workloadName: required,
      },
      { deploymentId: string },
    ),
    GetDeployment: post(
      '/getDeployment',
      { deploymentId: string },
      {
        deployment: {
          createdAt: timestamp,
          deletedAt: timestamp,
          deploymentTyx: string,
          id: string,
          name: string,
          patternName: string,
          resourceGroup: string,
          specifications,
          status: string,
          tags,
          workloadName: string,
        },
      },
    ),
    ListDeployments: post(
      '/listDeployments',
      { filters: [{ name: string, values: [string] }], ...page },
      { deployments: [partly({ id: string, name: string })], nextToken: string },
    ),
    ListDeploymentEvents: post(
      '/listDeploymentEvents',
      { deploymentId: required, ...page },
      {
        deploymentEvents: [{ description: string, name: string, status: string, statusReason: string, timestamp }],
        nextToken: string,
      },
    ),
    DeleteDeployment: post('/deleteDeployment', { deploymentId: required }, { status: string, statusReason: string }, idempotent),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * The member names start in lower case here, and the token and limit must match the page constant
 * exactly. The values repeat result members, so renaming a list such as deployments means changing
 * it here too.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListDeploymentEvents: 'deploymentEvents',
    ListDeployments: 'deployments',
    ListWorkloadDeploymentPatterns: 'workloadDeploymentPatterns',
    ListWorkloads: 'workloads',
  },
);
