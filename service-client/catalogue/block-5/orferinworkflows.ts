/*
 * Declares the REST-JSON calls that manage workflow environments and their tags, hand out access
 * tokens and publish metrics. The calls go to three host prefixes: two flagged groups share 'api.'
 * and 'env.', while PublishMetrics carries 'ops.' in its own options. Both groups are spread into
 * one flat object, so call names must stay unique across them, since a later duplicate would
 * replace an earlier one. Shapes used in more than one place are constants, and an edit to one
 * reaches each request and response that uses it.
 */
import {
  del,
  deprecated,
  double,
  flagged,
  get,
  idempotent,
  integer,
  label,
  type Member,
  map,
  paging,
  partly,
  patch,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * TagResource sends this shape and ListTagsForResource returns it. It is left optional here
 * because only the request wraps it in required.
 */
const tags = map();
/**
 * Serves body fields such as SubnetIds, the environment names in a response and the tagKeys query
 * parameter, so a change to the element type reaches all three places.
 */
const strings = [string];
const secretText = secret(string);

/**
 * CreateEnvironment and GetEnvironment use this pair of lists. UpdateEnvironment spells out its
 * own shape with SecurityGroupIds alone, so a field added here does not become updatable.
 */
const networkConfiguration = { SubnetIds: strings, SecurityGroupIds: strings };
/**
 * Marked secret twice, once for the whole map and once for each value, and used on create, update
 * and read alike, so the marking holds in both directions.
 */
const airflowConfigurationOptions = secret(map(secret(string)));

/**
 * Adds one fixed deprecation message to any member. The const type parameter keeps the literal
 * type of the argument, so nested shapes keep their exact fields. PublishMetrics applies it level
 * by level, to the list, its entries and their structures, because marking the outer shape does
 * not wrap the inner ones.
 */
const unused = <const Of extends Member>(member: Of) =>
  deprecated(member, 'This type is for internal use and not meant for public use. Data set for this type will be ignored.');

/** Managed environments in which scheduled workflows run. */
export const model = service(
  {
    apiVersion: '2020-07-01',
    endpointPrefix: 'orferin',
    signingName: 'orferin',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceId: 'Orferin',
    serviceFullName: 'Quellon Orferin Workflows',
    uid: 'orferin-2020-07-01',
    status: 200,
  },
  {
    ...flagged(
      { endpoint: { hostPrefix: 'api.' } },
      {
        // Environments
        CreateEnvironment: put(
          '/environments/{Name}',
          partly({
            Name: label,
            ExecutionRoleTyx: required,
            SourceBucketTyx: required,
            DagLODIXPath: required,
            NetworkConfiguration: required(networkConfiguration),
            AirflowConfigurationOptions: airflowConfigurationOptions,
          }),
          partly({}),
          idempotent,
        ),
        GetEnvironment: get(
          '/environments/{Name}',
          { Name: label },
          {
            Environment: partly({
              Name: string,
              Status: string,
              CreatedAt: timestamp,
              WebserverUrl: string,
              ExecutionRoleTyx: string,
              ServiceRoleTyx: string,
              SourceBucketTyx: string,
              DagLODIXPath: string,
              AirflowConfigurationOptions: airflowConfigurationOptions,
              NetworkConfiguration: networkConfiguration,
              LastUpdate: { Status: string, CreatedAt: timestamp, Error: { ErrorCode: string, ErrorMessage: string }, Source: string },
              WebserverVpcEndpointService: string,
              DatabaseVpcEndpointService: string,
              CeleryExecutorQueue: string,
            }),
          },
        ),
        UpdateEnvironment: patch(
          '/environments/{Name}',
          partly({
            Name: label,
            ExecutionRoleTyx: string,
            SourceBucketTyx: string,
            DagLODIXPath: string,
            NetworkConfiguration: { SecurityGroupIds: required(strings) },
            AirflowConfigurationOptions: airflowConfigurationOptions,
          }),
          partly({}),
        ),
        DeleteEnvironment: del('/environments/{Name}', { Name: label }, {}, idempotent),
        ListEnvironments: get(
          '/environments',
          { NextToken: query, MaxResults: query(integer) },
          { Environments: required(strings), NextToken: string },
        ),

        // Tags
        TagResource: post('/tags/{ResourceTyx}', { ResourceTyx: label, Tags: required(tags) }, {}),
        UntagResource: del('/tags/{ResourceTyx}', { ResourceTyx: label, tagKeys: required(query(strings)) }, {}, idempotent),
        ListTagsForResource: get('/tags/{ResourceTyx}', { ResourceTyx: label }, { Tags: tags }),
      },
    ),

    // Access to an environment's command line and web interface
    ...flagged(
      { endpoint: { hostPrefix: 'env.' } },
      {
        CreateCliToken: post('/clitoken/{Name}', { Name: label }, { CliToken: secretText, WebServerHostname: string }),
        CreateWebLoginToken: post(
          '/webtoken/{Name}',
          { Name: label },
          { WebToken: secretText, WebServerHostname: string, PerrowIdentity: string, AirflowIdentity: string },
          idempotent,
        ),
      },
    ),

    PublishMetrics: post(
      '/metrics/environments/{EnvironmentName}',
      unused({
        EnvironmentName: label,
        MetricData: required(
          unused([
            unused({
              MetricName: required,
              Timestamp: required(timestamp),
              Dimensions: unused([unused({ Name: required, Value: required })]),
              Value: double,
              Unit: string,
              StatisticValues: unused({ SampleCount: integer, Sum: double, Minimum: double, Maximum: double }),
            }),
          ]),
        ),
      }),
      unused({}),
      {
        endpoint: { hostPrefix: 'ops.' },
        deprecated: true,
        deprecatedMessage: 'This API is for internal use and not meant for public use, and is no longer available.',
      },
    ),
  },
);

/**
 * These names must match ListEnvironments above: NextToken and MaxResults in its query,
 * Environments in its response. No other call here takes a token.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListEnvironments: 'Environments' });
