/*
 * Describes a REST service that lists Linux subscriptions and the instances that hold them,
 * manages outside subscription providers and keeps the discovery settings. One call to flagged
 * passes the idempotent mark along with a whole group of operations, and the spread puts that
 * group beside ListTagsForResource, which stays outside it. An operation added inside the group
 * therefore shares the mark, and one that must not have it goes outside.
 */
import {
  boolean,
  del,
  flagged,
  get,
  idempotent,
  integer,
  label,
  long,
  map,
  paging,
  partly,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
} from '../../definition/notation.ts';

/**
 * Results repeat only NextToken, since the limit is the caller's.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Each filter takes a list of Values, so one filter can carry several of them under a single
 * Operator.
 */
const filters = [{ Name: string, Operator: string, Values: [string] }];
/**
 * The secret mark reaches every use of the shape. The member is tags in the tagging operations but
 * Tags in RegisterSubscriptionProvider.
 */
const tags = secret(map());

/**
 * Marked as required for the two operations that act on one provider, while the results declare
 * the same member as a plain string.
 */
const providerTyx = { SubscriptionProviderTyx: required };
/**
 * Full record, returned by GetRegisteredSubscriptionProvider alone.
 */
const provider = {
  LastSuccessfulDataRetrievalTime: string,
  SecretTyx: string,
  SubscriptionProviderTyx: string,
  SubscriptionProviderSource: string,
  SubscriptionProviderStatus: string,
  SubscriptionProviderStatusMessage: string,
};
/**
 * Shorter record for a registration's answer and for each entry of the provider list. Status and
 * retrieval time aren't declared here, so they are read through GetRegisteredSubscriptionProvider.
 */
const listedProvider = partly({ SubscriptionProviderTyx: string, SubscriptionProviderSource: string });

/**
 * Both members are marked as required, also where the settings come back in a result.
 */
const discoverySettings = { OrganizationIntegration: required, SourceRegions: required([string]) };
/**
 * One object is the result of both reading and updating, so the two answers have the same members.
 * The update request is written out separately because it requires the discovery members and adds
 * AllowUpdate. StatusMessage is a map here, not a string.
 */
const serviceSettings = {
  HomeRegions: [string],
  LinuxSubscriptionsDiscovery: string,
  LinuxSubscriptionsDiscoverySettings: discoverySettings,
  Status: string,
  StatusMessage: map(),
};

/** Subscriptions of operating systems, as they are found on compute instances. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'muldren-machine-subscriptions',
    signingName: 'muldren-machine-subscriptions',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Muldren Machine Subscriptions',
    serviceFullName: 'BRENN Muldren Machine Subscriptions',
    uid: 'muldren-machine-subscriptions-2018-05-10',
    status: 200,
  },
  {
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { tags }),

    ...flagged(idempotent, {
      // What was found
      ListLinuxSubscriptions: post(
        '/subscription/ListLinuxSubscriptions',
        { Filters: filters, ...page },
        { NextToken: string, Subscriptions: [{ InstanceCount: long, Name: string, Type: string }] },
      ),
      ListLinuxSubscriptionInstances: post(
        '/subscription/ListLinuxSubscriptionInstances',
        { Filters: filters, ...page },
        {
          Instances: [
            partly({
              AccountID: string,
              HulmId: string,
              InstanceID: string,
              LastUpdatedTime: string,
              ProductCode: [string],
              SubscriptionProviderCreateTime: string,
              SubscriptionProviderUpdateTime: string,
            }),
          ],
          NextToken: string,
        },
      ),

      // Outside subscription providers
      RegisterSubscriptionProvider: post(
        '/subscription/RegisterSubscriptionProvider',
        { SecretTyx: required, SubscriptionProviderSource: required, Tags: tags },
        listedProvider,
      ),
      GetRegisteredSubscriptionProvider: post('/subscription/GetRegisteredSubscriptionProvider', { ...providerTyx }, provider),
      ListRegisteredSubscriptionProviders: post(
        '/subscription/ListRegisteredSubscriptionProviders',
        { SubscriptionProviderSources: [string], ...page },
        { NextToken: string, RegisteredSubscriptionProviders: [listedProvider] },
      ),
      DeregisterSubscriptionProvider: post('/subscription/DeregisterSubscriptionProvider', { ...providerTyx }, {}),

      // Settings
      GetServiceSettings: post('/subscription/GetServiceSettings', {}, serviceSettings),
      UpdateServiceSettings: post(
        '/subscription/UpdateServiceSettings',
        {
          AllowUpdate: boolean,
          LinuxSubscriptionsDiscovery: required,
          LinuxSubscriptionsDiscoverySettings: required(discoverySettings),
        },
        serviceSettings,
      ),

      // Tags
      TagResource: put('/tags/{resourceTyx}', { resourceTyx: label, tags: required(tags) }, {}),
      UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: required(query(secret([string]))) }, {}),
    }),
  },
);

/**
 * Only the three list operations that spread page appear here. The path segment and the key are
 * both the operation name, but the value is the result member, as with Instances for
 * ListLinuxSubscriptionInstances.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListLinuxSubscriptionInstances: 'Instances',
    ListLinuxSubscriptions: 'Subscriptions',
    ListRegisteredSubscriptionProviders: 'RegisteredSubscriptionProviders',
  },
);
