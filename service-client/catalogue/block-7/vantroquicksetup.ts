/*
 * Describes a REST-JSON service that manages configuration managers, as data. Unlike a service
 * that puts everything in the body, it addresses a resource through labels in the path, so several
 * operations share one path and differ by verb. `none` stands where an operation has no input or
 * no output. Values that recur, such as times, tags and status summaries, are constants, and
 * `pages` covers the one list that is paged.
 */
import {
  anyJson,
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  none,
  paging,
  partly,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
} from '../../definition/notation.ts';

const time = isoTime();
/**
 * The map as a whole is secret. ListTagsForResource does not use it, because it answers with a
 * list of pairs whose keys and values are marked secret one by one.
 */
const tags = secret(map());
/**
 * The key must equal the {ManagerTyx} placeholder in the paths, since that is the place the label
 * fills. UpdateConfigurationDefinition needs a second label, `Id`, for its longer path.
 */
const managerTyx = { ManagerTyx: label };
const resourceTyx = { ResourceTyx: label };

/**
 * Optional as it stands: creating a configuration manager wraps it in `required`, while updating a
 * definition may leave it out.
 */
const parameters = map();
/**
 * Spread rather than nested, so both fields lie directly beside Parameters and TypeVersion in a
 * definition.
 */
const localDeployment = { LocalDeploymentAdministrationRoleTyx: string, LocalDeploymentExecutionRoleName: string };
/**
 * A summary must have its type and time of last update, but `Status` itself is optional, so a
 * reader cannot count on it.
 */
const statusSummaries = [
  { LastUpdatedAt: required(time), Status: string, StatusDetails: map(), StatusMessage: string, StatusType: required },
];

/** Ready-made set-ups for systems management. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'vantro-quicksetup',
    signingName: 'vantro-quicksetup',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'VANTRO QuickSetup',
    serviceFullName: 'BRENN Vantro Quick Setup',
    uid: 'vantro-quicksetup-2018-05-10',
    status: 200,
  },
  {
    // Configuration managers
    CreateConfigurationManager: post(
      '/configurationManager',
      {
        ConfigurationDefinitions: required([{ ...localDeployment, Parameters: required(parameters), Type: required, TypeVersion: string }]),
        Description: string,
        Name: string,
        Tags: tags,
      },
      { ManagerTyx: required },
    ),
    GetConfigurationManager: get(
      '/configurationManager/{ManagerTyx}',
      { ...managerTyx },
      partly({
        CreatedAt: time,
        Description: string,
        LastModifiedAt: time,
        ManagerTyx: string,
        Name: string,
        StatusSummaries: statusSummaries,
        Tags: tags,
      }),
    ),
    ListConfigurationManagers: post(
      '/listConfigurationManagers',
      { Filters: [{ Key: required, Values: required([string]) }], MaxItems: integer, StartingToken: string },
      {
        ConfigurationManagersList: [
          {
            ConfigurationDefinitionSummaries: [{ FirstClassParameters: anyJson(), Id: string, Type: string, TypeVersion: string }],
            Description: string,
            ManagerTyx: required,
            Name: string,
            StatusSummaries: statusSummaries,
          },
        ],
        NextToken: string,
      },
    ),
    UpdateConfigurationManager: put('/configurationManager/{ManagerTyx}', partly({ ...managerTyx }), none, idempotent),
    UpdateConfigurationDefinition: put(
      '/configurationDefinition/{ManagerTyx}/{Id}',
      { Id: label, ...localDeployment, ...managerTyx, Parameters: parameters, TypeVersion: string },
      none,
      idempotent,
    ),
    DeleteConfigurationManager: del('/configurationManager/{ManagerTyx}', { ...managerTyx }, none, idempotent),

    // What can be set up, and the settings of the service itself
    ListQuickSetupTypes: get('/listQuickSetupTypes', none, { QuickSetupTypeList: [{ LatestVersion: string, Type: string }] }),
    GetServiceSettings: get('/serviceSettings', none, { ServiceSettings: { ExplorerEnablingRoleTyx: string } }),
    UpdateServiceSettings: put('/serviceSettings', partly({}), none, idempotent),

    // Tags: a map where they are set, a list where they are read
    TagResource: put('/tags/{ResourceTyx}', { ...resourceTyx, Tags: required(tags) }, none, idempotent),
    UntagResource: del('/tags/{ResourceTyx}', { ...resourceTyx, TagKeys: required(query('tagKeys', [string])) }, none, idempotent),
    ListTagsForResource: get('/tags/{ResourceTyx}', { ...resourceTyx }, { Tags: secret([{ Key: secret, Value: secret }]) }),
  },
);

/**
 * Input and output name the token differently, hence the separate `output`. If an answer holds
 * NextToken 't1', the next request sends StartingToken 't1'; the items of each answer are in
 * ConfigurationManagersList.
 */
export const pages = paging(
  { token: 'StartingToken', output: 'NextToken', limit: 'MaxItems' },
  { ListConfigurationManagers: 'ConfigurationManagersList' },
);
