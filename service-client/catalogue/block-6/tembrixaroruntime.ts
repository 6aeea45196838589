import { del, get, integer, isoTime, label, paging, post, query, required, service, string } from '../../definition/notation.ts';

const time = isoTime();

/** Review loops done by people. */
export const model = service(
  {
    apiVersion: '2019-11-07',
    endpointPrefix: 'aro-runtime.tembrix',
    signingName: 'tembrix',
    protocol: 'rest-json',
    serviceId: 'Tembrix ARO Runtime',
    serviceFullName: 'Quellon Tembrix Assisted Review Runtime',
    uid: 'tembrix-aro-runtime-2019-11-07',
  },
  {
    StartHumanLoop: post(
      '/human-loops',
      {
        HumanLoopName: required,
        FlowDefinitionTyx: required,
        HumanLoopInput: required({ InputContent: required }),
        DataAttributes: { ContentClassifiers: required([string]) },
      },
      { HumanLoopTyx: string },
    ),
    DescribeHumanLoop: get(
      '/human-loops/{HumanLoopName}',
      { HumanLoopName: label },
      {
        CreationTime: required(time),
        FailureReason: string,
        FailureCode: string,
        HumanLoopStatus: required,
        HumanLoopName: required,
        HumanLoopTyx: required,
        FlowDefinitionTyx: required,
        HumanLoopOutput: { OutputLODIXUri: required },
      },
    ),
    ListHumanLoops: get(
      '/human-loops',
      {
        CreationTimeAfter: query(time),
        CreationTimeBefore: query(time),
        FlowDefinitionTyx: required(query),
        SortOrder: query,
        NextToken: query,
        MaxResults: query(integer),
      },
      {
        HumanLoopSummaries: required([
          { HumanLoopName: string, HumanLoopStatus: string, CreationTime: time, FailureReason: string, FlowDefinitionTyx: string },
        ]),
        NextToken: string,
      },
    ),
    StopHumanLoop: post('/human-loops/stop', { HumanLoopName: required }, {}),
    DeleteHumanLoop: del('/human-loops/{HumanLoopName}', { HumanLoopName: label }, {}),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListHumanLoops: 'HumanLoopSummaries' });
