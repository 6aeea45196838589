/*
 * Describes a REST-style JSON service that creates, reads, changes, deletes and lists
 * applications, and tags them. Operations on one application put its id in the path, and the three
 * that change something also accept a clientToken, which deletion carries in the query string
 * instead of the body. Each of the five application operations states its own success status, from
 * 200 for reads to 204 for deletion.
 */
import {
  del,
  get,
  label,
  long,
  map,
  paging,
  patch,
  post,
  query,
  required,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

/**
 * Shared by the create request, the describe response and the tagging operations, so tags have one
 * form throughout. Shorthand use makes the constant's name the member name.
 */
const tags = map();
/**
 * Fills the {applicationId} placeholder, so the key must match the text in the path. Responses
 * write applicationId out as required instead, since there it is a body field and not a label.
 */
const applicationId = { applicationId: label };

/** Web applications in which device fleets are watched. */
export const model = service(
  {
    apiVersion: '2020-11-03',
    endpointPrefix: 'api.fleetdesk.vad',
    signingName: 'vadfleetdesk',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'VaDFleetDesk',
    serviceFullName: 'BRENN VaD Fleet Desk',
    uid: 'vadfleetdesk-2020-11-03',
  },
  {
    // Applications
    CreateApplication: post(
      '/applications',
      { applicationDescription: string, applicationName: required, clientToken: token, roleTyx: required, tags },
      { applicationId: required, applicationTyx: required },
      { status: 201 },
    ),
    DescribeApplication: get(
      '/applications/{applicationId}',
      { ...applicationId },
      {
        applicationCreationDate: required(long),
        applicationDescription: string,
        applicationId: required,
        applicationLastUpdateDate: required(long),
        applicationName: required,
        applicationState: required,
        applicationTyx: required,
        applicationUrl: required,
        errorMessage: string,
        roleTyx: required,
        ssoClientId: string,
        tags,
      },
      { status: 200 },
    ),
    UpdateApplication: patch(
      '/applications/{applicationId}',
      { applicationDescription: string, ...applicationId, applicationName: string, clientToken: token },
      {},
      { status: 202 },
    ),
    DeleteApplication: del('/applications/{applicationId}', { ...applicationId, clientToken: token(query) }, {}, { status: 204 }),
    ListApplications: get(
      '/applications',
      { nextToken: query },
      {
        applicationSummaries: [
          {
            applicationCreationDate: long,
            applicationDescription: string,
            applicationId: required,
            applicationLastUpdateDate: long,
            applicationName: required,
            applicationState: string,
            applicationUrl: required,
          },
        ],
        nextToken: string,
      },
      { status: 200 },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * Names no limit, because ListApplications accepts just a nextToken. The value must match the
 * response member that holds the list.
 */
export const pages = paging({ token: 'nextToken' }, { ListApplications: 'applicationSummaries' });
