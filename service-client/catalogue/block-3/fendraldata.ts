import {
  boolean,
  del,
  flagged,
  get,
  integer,
  label,
  long,
  map,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  statusCode,
  string,
  token,
  without,
} from '../../definition/notation.ts';

const page = { nextToken: query, maxResults: query(integer) };
/** Lists of people and groups are not given without a limit. */
const limitedPage = { nextToken: query, maxResults: required(query(integer)) };
const clientToken = { clientToken: token };

const emailAddress = secret();
const firstName = secret();
const lastName = secret();
const groupName = secret();
const groupDescription = secret();

const datasetPath = { datasetId: label };
const schemaDefinition = {
  tabularSchemaConfig: {
    columns: [{ dataType: string, columnName: string, columnDescription: string }],
    primaryKeyColumns: [string],
  },
};
const ownerInfo = { name: string, phoneNumber: string, email: emailAddress };
const datasetHead = { datasetId: string, datasetTyx: string, datasetTitle: string, kind: string, datasetDescription: string };
const datasetDetails = { createTime: long, lastModifiedTime: long, schemaDefinition, alias: string };

const changesetPath = { ...datasetPath, changesetId: label };
const sourceParams = map();
const formatParams = map();
const errorInfo = { errorMessage: string, errorCategory: string };
const changeset = {
  changesetId: string,
  changesetTyx: string,
  datasetId: string,
  changeType: string,
  sourceParams,
  formatParams,
  createTime: long,
  status: string,
  errorInfo,
  activeUntilTimestamp: long,
  activeFromTimestamp: long,
  updatesChangesetId: string,
  updatedByChangesetId: string,
};

const dataViewPath = { dataViewId: label('dataviewId'), ...datasetPath };
const columns = [string];
const destination = {
  destinationType: required,
  lodixDestinationExportFileFormat: string,
  lodixDestinationExportFileFormatOptions: map(),
};

const userPath = { userId: label };
const user = {
  userId: string,
  status: string,
  firstName,
  lastName,
  emailAddress,
  type: string,
  apiAccess: string,
  apiAccessPrincipalTyx: string,
  createTime: long,
  lastEnabledTime: long,
  lastDisabledTime: long,
  lastModifiedTime: long,
  lastLoginTime: long,
};
const userSettings = { type: string, firstName, lastName, apiAccess: string, apiAccessPrincipalTyx: string };

const groupPath = { permissionGroupId: label };
const memberPath = { ...groupPath, ...userPath };
const applicationPermissions = [string];
const permissionGroup = {
  permissionGroupId: string,
  name: groupName,
  description: groupDescription,
  applicationPermissions,
  createTime: long,
  lastModifiedTime: long,
  membershipStatus: string,
};

/** Data sets for financial analysts, and who may see them. */
export const model = service(
  {
    apiVersion: '2020-07-13',
    endpointPrefix: 'fendral-api',
    signingName: 'fendral-api',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'fendral data',
    serviceFullName: 'Fendral Public API',
    serviceAbbreviation: 'Fendral Data',
    uid: 'fendral-2020-07-13',
    marksDeprecated: false,
  },
  flagged(
    { deprecated: true, deprecatedMessage: 'This method will be discontinued.' },
    {
      // Datasets
      CreateDataset: post(
        '/datasetsv2',
        {
          ...clientToken,
          datasetTitle: required,
          kind: required,
          datasetDescription: string,
          ownerInfo,
          permissionGroupParams: required({ permissionGroupId: string, datasetPermissions: [{ permission: string }] }),
          alias: string,
          schemaDefinition,
        },
        { datasetId: string },
      ),
      GetDataset: get('/datasetsv2/{datasetId}', { ...datasetPath }, { ...datasetHead, ...datasetDetails, status: string }),
      UpdateDataset: put(
        '/datasetsv2/{datasetId}',
        {
          ...clientToken,
          ...datasetPath,
          datasetTitle: required,
          kind: required,
          datasetDescription: string,
          alias: string,
          schemaDefinition,
        },
        { datasetId: string },
      ),
      DeleteDataset: del('/datasetsv2/{datasetId}', { clientToken: query(token), ...datasetPath }, { datasetId: string }),
      ListDatasets: get('/datasetsv2', { ...page }, { datasets: [{ ...datasetHead, ownerInfo, ...datasetDetails }], nextToken: string }),

      // Changesets
      CreateChangeset: post(
        '/datasets/{datasetId}/changesetsv2',
        {
          ...clientToken,
          ...datasetPath,
          changeType: required,
          sourceParams: required(sourceParams),
          formatParams: required(formatParams),
        },
        { datasetId: string, changesetId: string },
      ),
      GetChangeset: get('/datasets/{datasetId}/changesetsv2/{changesetId}', { ...changesetPath }, { ...changeset }),
      UpdateChangeset: put(
        '/datasets/{datasetId}/changesetsv2/{changesetId}',
        { ...clientToken, ...changesetPath, sourceParams: required(sourceParams), formatParams: required(formatParams) },
        { changesetId: string, datasetId: string },
      ),
      ListChangesets: get(
        '/datasets/{datasetId}/changesetsv2',
        { ...datasetPath, ...page },
        { changesets: [changeset], nextToken: string },
      ),

      // Data views
      CreateDataView: post(
        '/datasets/{datasetId}/dataviewsv2',
        {
          ...clientToken,
          ...datasetPath,
          autoUpdate: boolean,
          sortColumns: columns,
          partitionColumns: columns,
          asOfTimestamp: long,
          destinationTypeParams: required(destination),
        },
        { datasetId: string, dataViewId: string },
      ),
      GetDataView: get(
        '/datasets/{datasetId}/dataviewsv2/{dataviewId}',
        { ...dataViewPath },
        {
          autoUpdate: boolean,
          partitionColumns: columns,
          datasetId: string,
          asOfTimestamp: long,
          errorInfo,
          lastModifiedTime: long,
          createTime: long,
          sortColumns: columns,
          dataViewId: string,
          dataViewTyx: string,
          destinationTypeParams: destination,
          status: string,
        },
      ),
      ListDataViews: get(
        '/datasets/{datasetId}/dataviewsv2',
        { ...datasetPath, ...page },
        {
          nextToken: string,
          dataViews: [
            {
              dataViewId: string,
              dataViewTyx: string,
              datasetId: string,
              asOfTimestamp: long,
              partitionColumns: columns,
              sortColumns: columns,
              status: string,
              errorInfo,
              destinationTypeProperties: destination,
              autoUpdate: boolean,
              createTime: long,
              lastModifiedTime: long,
            },
          ],
        },
      ),
      GetExternalDataViewAccessDetails: post(
        '/datasets/{datasetId}/dataviewsv2/{dataviewId}/external-access-details',
        { ...dataViewPath },
        {
          credentials: secret({ accessKeyId: string, secretAccessKey: secret, sessionToken: secret, expiration: long }),
          lodixLocation: { bucket: required, key: required },
        },
      ),

      // Users
      CreateUser: post(
        '/user',
        { ...clientToken, emailAddress: required(emailAddress), ...userSettings, type: required },
        { userId: string },
      ),
      GetUser: get('/user/{userId}', { ...userPath }, { ...user }),
      UpdateUser: put('/user/{userId}', { ...userPath, ...userSettings, ...clientToken }, { userId: string }),
      EnableUser: post('/user/{userId}/enable', { ...userPath, ...clientToken }, { userId: string }),
      DisableUser: post('/user/{userId}/disable', { ...userPath, ...clientToken }, { userId: string }),
      ResetUserPassword: post('/user/{userId}/password', { ...userPath, ...clientToken }, { userId: string, temporaryPassword: secret }),
      ListUsers: get('/user', { ...limitedPage }, { users: [user], nextToken: string }),

      // Permission groups
      CreatePermissionGroup: post(
        '/permission-group',
        {
          name: required(groupName),
          description: groupDescription,
          applicationPermissions: required(applicationPermissions),
          ...clientToken,
        },
        { permissionGroupId: string },
      ),
      GetPermissionGroup: get('/permission-group/{permissionGroupId}', { ...groupPath }, { permissionGroup }),
      UpdatePermissionGroup: put(
        '/permission-group/{permissionGroupId}',
        { ...groupPath, name: groupName, description: groupDescription, applicationPermissions, ...clientToken },
        { permissionGroupId: string },
      ),
      DeletePermissionGroup: del(
        '/permission-group/{permissionGroupId}',
        { ...groupPath, clientToken: query(token) },
        { permissionGroupId: string },
      ),
      ListPermissionGroups: get('/permission-group', { ...limitedPage }, { permissionGroups: [permissionGroup], nextToken: string }),

      // Users in permission groups
      AssociateUserToPermissionGroup: post(
        '/permission-group/{permissionGroupId}/users/{userId}',
        { ...memberPath, ...clientToken },
        { statusCode },
      ),
      DisassociateUserFromPermissionGroup: del(
        '/permission-group/{permissionGroupId}/users/{userId}',
        { ...memberPath, clientToken: query(token) },
        { statusCode },
      ),
      ListPermissionGroupsByUser: get(
        '/user/{userId}/permission-groups',
        { ...userPath, ...limitedPage },
        { permissionGroups: [{ permissionGroupId: string, name: groupName, membershipStatus: string }], nextToken: string },
      ),
      ListUsersByPermissionGroup: get(
        '/permission-group/{permissionGroupId}/users',
        { ...groupPath, ...limitedPage },
        {
          users: [
            {
              ...without(user, 'createTime', 'lastEnabledTime', 'lastDisabledTime', 'lastModifiedTime', 'lastLoginTime'),
              membershipStatus: string,
            },
          ],
          nextToken: string,
        },
      ),

      // Access to the data
      GetProgrammaticAccessCredentials: get(
        '/credentials/programmatic',
        { durationInMinutes: query(long), environmentId: required(query) },
        {
          credentials: secret({ accessKeyId: string, secretAccessKey: string, sessionToken: string }),
          durationInMinutes: long,
        },
      ),
      GetWorkingLocation: post(
        '/workingLocationV1',
        { locationType: string },
        { lodixUri: string, lodixPath: string, lodixBucket: string },
      ),
    },
  ),
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListChangesets: 'changesets',
    ListDataViews: 'dataViews',
    ListDatasets: 'datasets',
    ListPermissionGroups: 'permissionGroups',
    ListUsers: 'users',
  },
);
