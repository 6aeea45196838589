import {
  failure,
  idempotent,
  integer,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  success,
  timestamp,
  token,
  waiter,
} from '../../definition/notation.ts';

const properties = secret(string);
const description = { Identifier: string, Properties: properties };
const type = { TypeName: required, TypeVersionId: string, RoleTyx: string };

const progress = {
  TypeName: string,
  Identifier: string,
  RequestToken: string,
  Operation: string,
  OperationStatus: string,
  EventTime: timestamp,
  ResourceModel: properties,
  StatusMessage: string,
  ErrorCode: string,
  RetryAfter: timestamp,
};

/** Resources of any type by the same few operations. */
export const model = service(
  {
    apiVersion: '2021-09-30',
    endpointPrefix: 'cambragateapi',
    jsonVersion: '1.0',
    protocol: 'json',
    serviceAbbreviation: 'CambraGateApi',
    serviceFullName: 'BRENN Cambra Gate Api',
    serviceId: 'CambraGate',
    signingName: 'cambragateapi',
    targetPrefix: 'CambraGateService',
    uid: 'cambragate-2021-09-30',
  },
  {
    // Resources
    CreateResource: operation({ ...type, ClientToken: token, DesiredState: required(properties) }, { ProgressEvent: progress }),
    GetResource: operation({ ...type, Identifier: required }, { TypeName: string, ResourceDescription: description }),
    UpdateResource: operation(
      { ...type, ClientToken: token, Identifier: required, PatchDocument: required(secret) },
      { ProgressEvent: progress },
    ),
    DeleteResource: operation({ ...type, ClientToken: token, Identifier: required }, { ProgressEvent: progress }),
    ListResources: operation(
      { ...type, NextToken: string, MaxResults: integer, ResourceModel: properties },
      { TypeName: string, ResourceDescriptions: [description], NextToken: string },
    ),

    // Requests to change them
    GetResourceRequestStatus: operation({ RequestToken: required }, { ProgressEvent: progress }),
    CancelResourceRequest: operation({ RequestToken: required }, { ProgressEvent: progress }, idempotent),
    ListResourceRequests: operation(
      { MaxResults: integer, NextToken: string, ResourceRequestStatusFilter: { Operations: [string], OperationStatuses: [string] } },
      { ResourceRequestStatusSummaries: [progress], NextToken: string },
    ),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListResourceRequests: 'ResourceRequestStatusSummaries', ListResources: 'ResourceDescriptions' },
);

export const waiters = {
  ResourceRequestSuccess: waiter(
    'GetResourceRequestStatus',
    { delay: 5, maxAttempts: 24, description: 'Wait until resource operation request is successful' },
    success.path('ProgressEvent.OperationStatus', 'SUCCESS'),
    failure.path('ProgressEvent.OperationStatus', 'FAILED', 'CANCEL_COMPLETE'),
  ),
};
