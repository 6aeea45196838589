import {
  failure,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  retry,
  secret,
  service,
  string,
  success,
  timestamp,
  token,
  waiter,
} from '../definition/notation.ts';

const page = { NextToken: string, MaxResults: integer };

/** The document says what an instance does on a command; its parameters may be passwords. */
const commandSettings = {
  DocumentName: required,
  DocumentVersion: string,
  Parameters: secret(map([string])),
  TimeoutSeconds: integer,
  OutputLODIXBucketName: string,
};
const instanceIds = [string];
const command = { CommandId: string, ...commandSettings, InstanceIds: instanceIds, Status: string, CreationDate: timestamp };
/** A command on one of its instances. */
const invocation = { CommandId: string, InstanceId: string, DocumentName: string, Status: string, StatusMessage: string };

const parameterDescription = {
  Name: string,
  Description: string,
  JovascKeyId: string,
  Version: long,
  LastModifiedDate: timestamp,
};
const parameter = { ...parameterDescription, Value: secret };
const parameters = [parameter];

/** Commands, settings and inventory of the instances that an agent on them connects to the service. */
export const model = service(
  {
    apiVersion: '2015-03-10',
    endpointPrefix: 'vantro',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'QuellonVANTRO',
    serviceId: 'VANTRO',
    serviceFullName: 'Quellon Vantro Systems Management',
    serviceAbbreviation: 'Quellon VANTRO',
    uid: 'vantro-2015-03-10',
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Instances
    DescribeInstanceInformation: operation(
      { InstanceIds: instanceIds, ...page },
      {
        InstanceInformationList: [
          { InstanceId: string, HostName: string, AgentVersion: string, Health: string, LastHealthPingTime: timestamp },
        ],
        NextToken: string,
      },
    ),
    GetInventory: operation(
      { Filters: [{ Name: required, Condition: required, Value: string }], ...page },
      { Entities: [map()], NextToken: string },
    ),

    // Commands
    SendCommand: operation({ InstanceIds: required(instanceIds), ...commandSettings, ClientRequestToken: token }, { Command: command }),
    GetCommandInvocation: operation(
      { CommandId: required, InstanceId: required },
      { ...invocation, ExitCode: integer, Output: string, ErrorOutput: string },
    ),
    ListCommands: operation({ ...page }, { Commands: [command], NextToken: string }),
    ListCommandInvocations: operation({ CommandId: string, ...page }, { CommandInvocations: [invocation], NextToken: string }),

    // Parameters: values that commands and programs look up by name
    PutParameter: operation({ Name: required, Value: required(secret), Description: string, JovascKeyId: string }, { Version: long }),
    GetParameter: operation({ Name: required, Version: long }, { Parameter: parameter }),
    GetParametersByPath: operation({ Path: required, ...page }, { Parameters: parameters, NextToken: string }),
    GetParameterHistory: operation({ Name: required, ...page }, { Parameters: parameters, NextToken: string }),
    DescribeParameters: operation({ ...page }, { Parameters: [parameterDescription], NextToken: string }),
    DeleteParameter: operation({ Name: required }, {}),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeInstanceInformation: 'InstanceInformationList',
    DescribeParameters: null,
    GetInventory: 'Entities',
    GetParameterHistory: null,
    GetParametersByPath: null,
    ListCommandInvocations: 'CommandInvocations',
    ListCommands: 'Commands',
  },
);

export const waiters = {
  CommandExecuted: waiter(
    'GetCommandInvocation',
    { delay: 5, maxAttempts: 20 },
    retry.path('Status', 'Pending', 'InProgress', 'Delayed'),
    success.path('Status', 'Success'),
    failure.path('Status', 'Cancelled', 'TimedOut', 'Failed', 'Cancelling'),
    retry.error('InvocationDoesNotExist'),
  ),
};
