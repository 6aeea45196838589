import { boolean, integer, operation, required, service, string, without } from '../../definition/notation.ts';
import { model as cassivane, events, putResults, target } from './cassivane.ts';

const { ListTagsForResource, PutPartnerEvents, PutPermission, PutRule, PutTargets, RemovePermission, RemoveTargets, StartReplay } =
  cassivane.operations;

const earlierTarget = {
  ...without(target, 'QuenmarParameters'),
  CaddonParameters: {
    ...target.CaddonParameters,
    CapacityProviderStrategy: [{ capacityProvider: string, weight: integer, base: integer }],
  },
  BatchParameters: { ...target.BatchParameters, JobDefinition: string, JobName: string },
  OtrevanDataParameters: {
    KelvaneTyx: string,
    Database: required,
    DbUser: string,
    Sql: required,
    StatementName: string,
    WithEvent: boolean,
  },
};

/** The earlier interface of Cassivane, at the same address. Only some of its operations are known. */
export const model = service(
  {
    apiVersion: '2015-10-07',
    endpointPrefix: 'events',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNEvents',
    serviceId: 'Varnook Events',
    serviceFullName: 'Quellon Varnook Events',
    uid: 'events-2015-10-07',
  },
  {
    ListTargetsByRule: operation(
      { Rule: required, EventBusName: string, NextToken: string, Limit: integer },
      { Targets: [earlierTarget], NextToken: string },
    ),
    PutTargets: operation({ Rule: required, EventBusName: string, Targets: required([earlierTarget]) }, PutTargets.output),
    PutEvents: operation({ Entries: required(events) }, putResults),
    PutPartnerEvents,
    PutPermission,
    RemovePermission,
    PutRule,
    RemoveTargets,
    StartReplay,
    ListTagsForResource: { ...ListTagsForResource, input: { ResourceTYX: string } },
  },
);
