/*
 * Describes a JSON service that looks up, sets and removes tags across many resources, and reports
 * on tag compliance. Its operations have no path or HTTP method of their own, unlike those of a
 * REST service; the service settings give a target prefix instead. A few fragments are shared
 * between operations, and paging is put together from three tables because the operations do not
 * agree on how a page size is given.
 */
import { boolean, integer, long, map, operation, paging, required, service, string } from '../../definition/notation.ts';

/**
 * Shared by the two bulk writing operations, which both require it. The ResourceTYXList of
 * GetResources is an optional filter and has its own list.
 */
const resourceTyxs = [string];
/**
 * The same optional filter for finding resources and for the compliance summary.
 */
const resourceTypes = [string];
/**
 * Used only in answers: for the keys of GetTagKeys and for both key lists in ComplianceDetails.
 */
const tagKeys = [string];
/**
 * Bulk writes report failures here, one entry per failed resource, each with its own status code
 * and error. A call can thus succeed as a whole while some resources were left unchanged, so
 * callers must read this map.
 */
const failedResourcesMap = map({ StatusCode: integer, ErrorCode: string, ErrorMessage: string });

/** Reads and writes the tags of resources of many services at once. */
export const model = service(
  {
    apiVersion: '2017-01-26',
    endpointPrefix: 'tagdesk',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'RolvaTagDesk_20170126',
    serviceId: 'Rolva Tag Desk',
    serviceFullName: 'BRENN Rolva Tag Desk',
    uid: 'rolvatagdesk-2017-01-26',
  },
  {
    // Finding resources and tags
    GetResources: operation(
      {
        PaginationToken: string,
        TagFilters: [{ Key: string, Values: [string] }],
        ResourcesPerPage: integer,
        TagsPerPage: integer,
        ResourceTypeFilters: resourceTypes,
        IncludeComplianceDetails: boolean,
        ExcludeCompliantResources: boolean,
        ResourceTYXList: [string],
      },
      {
        PaginationToken: string,
        ResourceTagMappingList: [
          {
            ResourceTYX: string,
            Tags: [{ Key: required, Value: required }],
            ComplianceDetails: { NoncompliantKeys: tagKeys, KeysWithNoncompliantValues: tagKeys, ComplianceStatus: boolean },
          },
        ],
      },
    ),
    GetTagKeys: operation({ PaginationToken: string }, { PaginationToken: string, TagKeys: tagKeys }),
    GetTagValues: operation({ PaginationToken: string, Key: required }, { PaginationToken: string, TagValues: [string] }),

    // Tagging many resources
    TagResources: operation({ ResourceTYXList: required(resourceTyxs), Tags: required(map()) }, { FailedResourcesMap: failedResourcesMap }),
    UntagResources: operation(
      { ResourceTYXList: required(resourceTyxs), TagKeys: required([string]) },
      { FailedResourcesMap: failedResourcesMap },
    ),

    // Compliance
    GetComplianceSummary: operation(
      {
        TargetIdFilters: [string],
        RegionFilters: [string],
        ResourceTypeFilters: resourceTypes,
        TagKeyFilters: [string],
        GroupBy: [string],
        MaxResults: integer,
        PaginationToken: string,
      },
      {
        SummaryList: [
          {
            LastUpdated: string,
            TargetId: string,
            TargetIdType: string,
            Region: string,
            ResourceType: string,
            NonCompliantResources: long,
          },
        ],
        PaginationToken: string,
      },
    ),
    StartReportCreation: operation({ LODIXBucket: required }, {}),
    DescribeReportCreation: operation({}, { Status: string, LODIXLocation: string, ErrorMessage: string }),
  },
);

/**
 * Each table has its own limit: MaxResults, ResourcesPerPage, or none for GetTagKeys and
 * GetTagValues, whose requests have no page size. The spreads join them into one object; a name in
 * two tables would keep only the last entry, so each operation is listed once. GetResources also
 * has TagsPerPage, which is not the limit used here.
 */
export const pages = {
  ...paging({ token: 'PaginationToken', limit: 'MaxResults' }, { GetComplianceSummary: 'SummaryList' }),
  ...paging({ token: 'PaginationToken', limit: 'ResourcesPerPage' }, { GetResources: 'ResourceTagMappingList' }),
  ...paging({ token: 'PaginationToken' }, { GetTagKeys: 'TagKeys', GetTagValues: 'TagValues' }),
};
