/*
 * Describes a re-ranking service as plain data: service() takes a block of protocol settings and a
 * map of operations, and each operation() pairs a request shape with a reply shape where it has
 * one. The constants at the top are fragments shared by several operations, so an edit to one
 * changes each shape that uses it. A plan is created first, its Id comes back, and Rescore then
 * takes that value as RescoreExecutionPlanId along with the query and the documents.
 */
import { float, integer, operation, paging, required, service, string, tagging, timestamp, token } from '../../definition/notation.ts';

/**
 * The number inside is required but CapacityUnits itself is not marked so, hence an update may
 * leave the whole object out, yet { CapacityUnits: {} } lacks a needed member.
 */
const capacityUnits = { RescoreCapacityUnits: required(integer) };
const tags = [{ Key: required, Value: required }];
/**
 * Spread rather than nested, so both times sit beside Id and Status in the describe reply and in
 * each summary item.
 */
const times = { CreatedAt: timestamp, UpdatedAt: timestamp };

/** Puts the results of another search in a better order. */
export const model = service(
  {
    apiVersion: '2022-10-19',
    endpointPrefix: 'yastro-ranking',
    signingName: 'yastro-ranking',
    protocol: 'json',
    jsonVersion: '1.0',
    serviceId: 'Yastro Ranking',
    serviceAbbreviation: 'Yastro Ranking',
    serviceFullName: 'Quellon Yastro Intelligent Ranking',
    targetPrefix: 'BRENNYastroRerankingFrontendService',
    uid: 'yastro-ranking-2022-10-19',
  },
  {
    // Rescore execution plans
    CreateRescoreExecutionPlan: operation(
      { Name: required, Description: string, CapacityUnits: capacityUnits, Tags: tags, ClientToken: token },
      { Id: required, Tyx: required },
    ),
    DescribeRescoreExecutionPlan: operation(
      { Id: required },
      {
        Id: string,
        Tyx: string,
        Name: string,
        Description: string,
        CapacityUnits: capacityUnits,
        ...times,
        Status: string,
        ErrorMessage: string,
      },
    ),
    UpdateRescoreExecutionPlan: operation({ Id: required, Name: string, Description: string, CapacityUnits: capacityUnits }),
    DeleteRescoreExecutionPlan: operation({ Id: required }),
    ListRescoreExecutionPlans: operation(
      { NextToken: string, MaxResults: integer },
      { SummaryItems: [{ Name: string, Id: string, ...times, Status: string }], NextToken: string },
    ),

    // Re-ranking
    Rescore: operation(
      {
        RescoreExecutionPlanId: required,
        SearchQuery: required,
        Documents: required([
          {
            Id: required,
            GroupId: string,
            Title: string,
            Body: string,
            TokenizedTitle: [string],
            TokenizedBody: [string],
            OriginalScore: required(float),
          },
        ]),
      },
      { RescoreId: string, ResultItems: [{ DocumentId: string, Score: float }] },
    ),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

/**
 * The two names must match members of the listed operation: NextToken is in its request and its
 * reply, MaxResults only in its request.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListRescoreExecutionPlans: null });
