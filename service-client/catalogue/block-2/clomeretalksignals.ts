import { integer, map, paging, post, required, service, string } from '../../definition/notation.ts';

const transcript = {
  Id: required,
  ParticipantId: required,
  ParticipantRole: required,
  Content: required,
  BeginOffsetMillis: required(integer),
  EndOffsetMillis: required(integer),
  Sentiment: required,
  IssuesDetected: [{ CharacterOffsets: required({ BeginOffsetChar: required(integer), EndOffsetChar: required(integer) }) }],
};
const pointsOfInterest = [{ BeginOffsetMillis: required(integer), EndOffsetMillis: required(integer) }];
const categories = {
  MatchedCategories: required([string]),
  MatchedDetails: required(map({ PointsOfInterest: required(pointsOfInterest) })),
};
const postContactSummary = { Status: required, Content: string, FailureCode: string };

/** Analysis of contact-centre calls while they last. */
export const model = service(
  {
    apiVersion: '2020-08-21',
    endpointPrefix: 'talk-signals',
    signingName: 'clomere',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Clomere Talk Signals',
    serviceFullName: 'Quellon Clomere Talk Signals',
    serviceAbbreviation: 'Quellon Clomere Talk Signals',
    uid: 'clomere-talk-signals-2020-08-21',
  },
  {
    ListRealtimeContactAnalysisSegments: post(
      '/realtime-contact-analysis/analysis-segments',
      { InstanceId: required, ContactId: required, MaxResults: integer, NextToken: string },
      {
        Segments: required([{ Transcript: transcript, Categories: categories, PostContactSummary: postContactSummary }]),
        NextToken: string,
      },
    ),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListRealtimeContactAnalysisSegments: null });
