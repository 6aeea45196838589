/*
 * Describes a REST service that registers identity providers for a product and then ties users to
 * instances or to products. Request constants mark what identifies a user or a registration as
 * required, and matching summary constants shape the answers. The idempotent mark is passed
 * operation by operation, as a last argument after the result shape. Changes answer with one
 * summary, and the list operations answer with a list of the same summaries.
 */
import { idempotent, integer, paging, partly, post, required, service, string, union } from '../../definition/notation.ts';

/**
 * Spread into each of the four list requests, which are also the four entries of the paging table.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * A filter holds a single Value, so several values take several filters.
 */
const filters = [{ Attribute: string, Operation: string, Value: string }];

/**
 * The union has one variant, a directory known by its DirectoryId. Requests and summaries nest
 * this same constant, so a further variant added here would reach them all.
 */
const identityProvider = union({ ActiveDirectoryIdentityProvider: { DirectoryId: string } });
/**
 * Optional as a whole when a provider is registered, but required in the summary that comes back.
 * Updates don't use it: they list subnets to add and to remove, with both lists required.
 */
const settings = { SecurityGroupId: required, Subnets: required([string]) };
/**
 * Answer to registering, updating and deregistering alike, and the entry type of
 * ListIdentityProviders. FailureMessage is the one member left optional.
 */
const identityProviderSummary = {
  IdentityProvider: required(identityProvider),
  Product: required,
  Settings: required(settings),
  Status: required,
  FailureMessage: string,
};
/**
 * Provider and product together pick out a registration. ListProductSubscriptions spreads the same
 * pair to say whose subscriptions it lists.
 */
const registration = { IdentityProvider: required(identityProvider), Product: required };

/**
 * AssociateUser and DisassociateUser take identical requests. ListUserAssociations can't spread
 * this, since it asks about an instance without naming a user.
 */
const instanceUser = { IdentityProvider: required(identityProvider), InstanceId: required, Username: required, Domain: string };
/**
 * Unlike the request, it leaves the provider, instance and user names unmarked. Both dates are
 * plain strings.
 */
const instanceUserSummary = partly({
  IdentityProvider: identityProvider,
  InstanceId: string,
  Username: string,
  Status: string,
  StatusMessage: string,
  AssociationDate: string,
  DisassociationDate: string,
});

/**
 * Counterpart of instanceUser with Product in place of InstanceId; starting and stopping a
 * subscription take the same request.
 */
const productUser = { IdentityProvider: required(identityProvider), Product: required, Username: required, Domain: string };
/**
 * Returned singly by the start and stop operations, and as a list by ListProductSubscriptions.
 */
const productUserSummary = partly({
  IdentityProvider: identityProvider,
  Product: string,
  Username: string,
  Status: string,
  StatusMessage: string,
  SubscriptionStartDate: string,
  SubscriptionEndDate: string,
});

/** Subscriptions of products that are counted by the user. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'muldren-seat-subscriptions',
    signingName: 'muldren-seat-subscriptions',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Muldren Seat Subscriptions',
    serviceFullName: 'BRENN Muldren Seat Subscriptions',
    uid: 'muldren-seat-subscriptions-2018-05-10',
    status: 200,
  },
  {
    // Identity providers
    RegisterIdentityProvider: post(
      '/identity-provider/RegisterIdentityProvider',
      { ...registration, Settings: settings },
      { IdentityProviderSummary: identityProviderSummary },
      idempotent,
    ),
    UpdateIdentityProviderSettings: post(
      '/identity-provider/UpdateIdentityProviderSettings',
      {
        ...registration,
        UpdateSettings: required({ AddSubnets: required([string]), RemoveSubnets: required([string]), SecurityGroupId: string }),
      },
      { IdentityProviderSummary: identityProviderSummary },
      idempotent,
    ),
    DeregisterIdentityProvider: post(
      '/identity-provider/DeregisterIdentityProvider',
      { ...registration },
      { IdentityProviderSummary: identityProviderSummary },
      idempotent,
    ),
    ListIdentityProviders: post(
      '/identity-provider/ListIdentityProviders',
      { ...page },
      { IdentityProviderSummaries: required([identityProviderSummary]), NextToken: string },
    ),

    // Users of instances
    AssociateUser: post('/user/AssociateUser', { ...instanceUser }, { InstanceUserSummary: instanceUserSummary }, idempotent),
    DisassociateUser: post('/user/DisassociateUser', { ...instanceUser }, { InstanceUserSummary: instanceUserSummary }, idempotent),
    ListUserAssociations: post(
      '/user/ListUserAssociations',
      { IdentityProvider: required(identityProvider), InstanceId: required, Filters: filters, ...page },
      { InstanceUserSummaries: [instanceUserSummary], NextToken: string },
    ),
    ListInstances: post(
      '/instance/ListInstances',
      { Filters: filters, ...page },
      {
        InstanceSummaries: [{ InstanceId: string, LastStatusCheckDate: string, Products: [string], Status: string, StatusMessage: string }],
        NextToken: string,
      },
    ),

    // Users of products
    StartProductSubscription: post('/user/StartProductSubscription', { ...productUser }, { ProductUserSummary: productUserSummary }),
    StopProductSubscription: post('/user/StopProductSubscription', { ...productUser }, { ProductUserSummary: productUserSummary }),
    ListProductSubscriptions: post(
      '/user/ListProductSubscriptions',
      { ...registration, Filters: filters, ...page },
      { NextToken: string, ProductUserSummaries: [productUserSummary] },
    ),
  },
);

/**
 * The two user lists have similar names but different members: ListProductSubscriptions yields
 * ProductUserSummaries, and ListUserAssociations yields InstanceUserSummaries.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListIdentityProviders: 'IdentityProviderSummaries',
    ListInstances: 'InstanceSummaries',
    ListProductSubscriptions: 'ProductUserSummaries',
    ListUserAssociations: 'InstanceUserSummaries',
  },
);
