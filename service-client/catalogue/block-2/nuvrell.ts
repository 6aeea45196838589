/*
 * Describes a REST JSON API in which datasets, recipes, projects, rulesets, jobs and schedules are
 * mostly addressed by name in the path. Shapes that requests and answers share are declared first
 * and spread into the operations, with required added at the place of use where create and
 * describe differ. Profile jobs and recipe jobs have separate create and update operations but
 * share describing, deleting, listing and running, so the job shape joins the members of both. The
 * second export tells how to page through the lists and relies on the member names used in the
 * model.
 */
import {
  anyJson,
  boolean,
  del,
  double,
  get,
  integer,
  label,
  long,
  lowerFirst,
  map,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Spread into the inputs of the eight list operations, whose names recur in the paging table at
 * the end. As these are query members, the model's wire setting applies lowerFirst to their names,
 * while NextToken in the answers is an ordinary body member.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * One tag map for creating, describing and tagging resources. It is passed to tagging as it
 * stands, so the tag operations use the member name Tags with no rename.
 */
const tags = map();
/**
 * Free-form settings for a recipe operation or a statistic, whose keys depend on the operation
 * chosen. It is separate from the Parameters under PathOptions, which map a name to a whole
 * structure and not to a plain value.
 */
const parameters = map();
/**
 * A selector may give a pattern or an exact column name, and neither member is marked required.
 * Validation rules, profile columns and column statistics share it, so columns are picked the same
 * way in all three.
 */
const columnSelectors = [{ Regex: string, Name: string }];

/** Most resources go by their name. */
const byName = { Name: label('name') };
/**
 * The body form of the name, where byName is the path form. Most operations answer with just this,
 * and several lists use it for their items, so a caller who wants the rest must follow up with the
 * matching describe operation.
 */
const named = { Name: string };

/**
 * Used for inputs, temporary directories and job outputs. Bucket is needed as soon as a location
 * is given at all, but Key may be missing, so code that reads a location can't count on a key.
 */
const objectLocation = { Bucket: required, Key: string, BucketOwner: string };
/**
 * The expression and the map of values it refers to go together: both are required once a filter
 * is present. It serves the condition on modification dates as well as the filter on a path
 * parameter.
 */
const filterExpression = { Expression: required, ValuesMap: required(map()) };

/**
 * What CreateDataset accepts and DescribeDataset returns besides the name and the input. Input is
 * kept out because it is required on create and optional in the answer. Required marks deeper down
 * apply when their parent is given: a dataset with no FilesLimit is valid, but a FilesLimit
 * without MaxFiles is not.
 */
const dataset = {
  Format: string,
  FormatOptions: {
    Json: { MultiLine: boolean },
    Excel: { SheetNames: [string], SheetIndexes: [integer], HeaderRow: boolean },
    Csv: { Delimiter: string, HeaderRow: boolean },
  },
  PathOptions: {
    LastModifiedDateCondition: filterExpression,
    FilesLimit: { MaxFiles: required(integer), OrderedBy: string, Order: string },
    Parameters: map({
      Name: required,
      Type: required,
      DatetimeOptions: { Format: required, TimezoneOffset: string, LocaleCode: string },
      CreateColumn: boolean,
      Filter: filterExpression,
    }),
  },
  Tags: tags,
};
/**
 * Holds one member for each way to reach the data: objects in a bucket, a catalogue table or a
 * database connection. None is marked required, so the shape itself doesn't force a choice. For a
 * database, the connection name is needed, while the table name and the query are both optional.
 */
const datasetInput = {
  LODIXInputDefinition: objectLocation,
  DataCatalogInputDefinition: { CatalogId: string, DatabaseName: required, TableName: required, TempDirectory: objectLocation },
  DatabaseInputDefinition: {
    PethraConnectionName: required,
    DatabaseTableName: string,
    TempDirectory: objectLocation,
    QueryString: string,
  },
  Metadata: { SourceTyx: string },
};

/**
 * Used for the steps of a stored recipe and for a step sent to an open project session, so a step
 * tried out in a session has the form that a recipe holds. Conditions are optional, but one that
 * is given needs a target column; its Value may be absent.
 */
const recipeStep = {
  Action: required({ Operation: required, Parameters: parameters }),
  ConditionExpressions: [{ Condition: required, Value: string, TargetColumn: required }],
};
/**
 * Serves DescribeRecipe and the items of both recipe lists. Name is required here, unlike in
 * named, and RecipeVersion tells apart the entries that share a name in ListRecipeVersions.
 */
const recipe = { Name: required, ResourceTyx: string, Steps: [recipeStep], Tags: tags, RecipeVersion: string };

/**
 * StartProjectSession returns this value and SendProjectSessionAction takes it, so a session has
 * to be started before actions can carry its id. Sharing one constant keeps the secret mark on
 * both sides; a plain string in either place would lose it.
 */
const clientSessionId = secret(string);

/**
 * Required when a ruleset is created and optional when it is described. Threshold may be left out,
 * but if present it needs a Value; its Type and Unit are optional. SubstitutionMap accompanies
 * CheckExpression and is optional too.
 */
const rules = [
  {
    Name: required,
    Disabled: boolean,
    CheckExpression: required,
    SubstitutionMap: map(),
    Threshold: { Value: required(double), Type: string, Unit: string },
    ColumnSelectors: columnSelectors,
  },
];

/**
 * Goes out as Configuration when a profile job is created or updated, but comes back as
 * ProfileConfiguration in the job shape below, so code that copies a described job into an update
 * must rename it. The Statistics of a column configuration accept any JSON, so their content isn't
 * described here, while the dataset statistics are spelled out.
 */
const profileConfiguration = {
  DatasetStatisticsConfiguration: {
    IncludedStatistics: [string],
    Overrides: [{ Statistic: required, Parameters: required(parameters) }],
  },
  ProfileColumns: columnSelectors,
  ColumnStatisticsConfigurations: [{ Selectors: columnSelectors, Statistics: required(anyJson()) }],
  EntityDetectorConfiguration: { EntityTypes: required([string]), AllowedStatistics: [{ Statistics: required([string]) }] },
};
/**
 * Belongs to profile jobs: their create and update operations spread it, and those for recipe jobs
 * don't. An entry must name its ruleset, while the mode is optional. Size is a long where the
 * other counts in this model are integers.
 */
const checks = {
  ValidationConfigurations: [{ RulesetTyx: required, ValidationMode: string }],
  JobSample: { Mode: string, Size: long },
};

/**
 * Optional within a catalogue output but required within a database output. In both cases the
 * table name must be there, and the temporary directory may be omitted.
 */
const databaseOptions = { TempDirectory: objectLocation, TableName: required };
/**
 * Three optional lists, one for each kind of target: files, catalogue tables and databases. Recipe
 * jobs spread them into create and update, whereas profile jobs take a single OutputLocation
 * instead. The FormatOptions here cover just the CSV delimiter, so the richer ones of a dataset
 * can't be reused for writing.
 */
const outputs = {
  Outputs: [
    {
      CompressionFormat: string,
      Format: string,
      PartitionColumns: [string],
      Location: required(objectLocation),
      Overwrite: boolean,
      FormatOptions: { Csv: { Delimiter: string } },
      MaxOutputFiles: integer,
    },
  ],
  DataCatalogOutputs: [
    {
      CatalogId: string,
      DatabaseName: required,
      TableName: required,
      LODIXOptions: { Location: required(objectLocation) },
      DatabaseOptions: databaseOptions,
      Overwrite: boolean,
    },
  ],
  DatabaseOutputs: [{ PethraConnectionName: required, DatabaseOptions: required(databaseOptions), DatabaseOutputMode: string }],
};

/**
 * Optional settings common to the four operations that create or update a job, and returned by
 * DescribeJob. RoleTyx stays outside because those four require it, while the answer has it as a
 * plain string.
 */
const runSettings = {
  EncryptionKeyTyx: string,
  EncryptionMode: string,
  LogSubscription: string,
  MaxCapacity: integer,
  MaxRetries: integer,
  Timeout: integer,
};
/**
 * What a recipe job works on. CreateRecipeJob takes these members, but UpdateRecipeJob doesn't, so
 * its input can change outputs and run settings but not the dataset, project or recipe. A recipe
 * reference needs a name and may leave the version out.
 */
const source = {
  DatasetName: string,
  ProjectName: string,
  RecipeReference: { Name: required, RecipeVersion: string },
};
/**
 * Joins what profile jobs and recipe jobs have, because DescribeJob and DescribeJobRun answer for
 * both kinds. Readers should expect members of the other kind to be absent. The four spread parts
 * have no key in common; if a new member repeated an existing name, the later spread would
 * silently replace the earlier one.
 */
const job = { ProfileConfiguration: profileConfiguration, ...checks, ...source, ...outputs };

/** Data preparation: recipes for tabular data, and the jobs that apply them or examine the data. */
export const model = service(
  {
    apiVersion: '2017-07-25',
    endpointPrefix: 'nuvrell',
    signingName: 'nuvrell',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Nuvrell',
    serviceFullName: 'BRENN Nuvrell',
    uid: 'nuvrell-2017-07-25',
    wire: { querystring: lowerFirst },
    inPart: true,
  },
  {
    // Datasets
    CreateDataset: post('/datasets', { Name: required, Input: required(datasetInput), ...dataset }, { ...named }),
    DescribeDataset: get('/datasets/{name}', { ...byName }, { ...named, Input: datasetInput, ...dataset }),
    UpdateDataset: put('/datasets/{name}', { ...byName }, { ...named }),
    DeleteDataset: del('/datasets/{name}', { ...byName }, { ...named }),
    ListDatasets: get('/datasets', { ...page }, { Datasets: [{ ...named }], NextToken: string }),

    // Recipes
    CreateRecipe: post('/recipes', { ...named }, { ...named }),
    DescribeRecipe: get('/recipes/{name}', { ...byName, RecipeVersion: query }, { ...recipe }),
    UpdateRecipe: put('/recipes/{name}', { ...byName }, { ...named }),
    PublishRecipe: post('/recipes/{name}/publishRecipe', { Description: string, ...byName }, { ...named }),
    ListRecipes: get('/recipes', { ...page, RecipeVersion: query }, { Recipes: [recipe], NextToken: string }),
    ListRecipeVersions: get('/recipeVersions', { ...page, Name: required(query) }, { NextToken: string, Recipes: required([recipe]) }),
    DeleteRecipeVersion: del(
      '/recipes/{name}/recipeVersion/{recipeVersion}',
      { ...byName, RecipeVersion: label('recipeVersion') },
      { Name: required, RecipeVersion: required },
    ),
    BatchDeleteRecipeVersion: post(
      '/recipes/{name}/batchDeleteRecipeVersion',
      { ...byName, RecipeVersions: required([string]) },
      { ...named, Errors: [{ ErrorCode: string, ErrorMessage: string, RecipeVersion: string }] },
    ),

    // Projects
    CreateProject: post('/projects', { ...named }, { ...named }),
    DescribeProject: get('/projects/{name}', { ...byName }, { ...named }),
    UpdateProject: put('/projects/{name}', { ...byName }, { ...named }),
    DeleteProject: del('/projects/{name}', { ...byName }, { ...named }),
    ListProjects: get('/projects', { ...page }, { Projects: [{ ...named }], NextToken: string }),
    StartProjectSession: put(
      '/projects/{name}/startProjectSession',
      { ...byName, AssumeControl: boolean },
      { ...named, ClientSessionId: clientSessionId },
    ),
    SendProjectSessionAction: put(
      '/projects/{name}/sendProjectSessionAction',
      {
        Preview: boolean,
        ...byName,
        RecipeStep: recipeStep,
        StepIndex: integer,
        ClientSessionId: clientSessionId,
        ViewFrame: {
          StartColumnIndex: required(integer),
          ColumnRange: integer,
          HiddenColumns: [string],
          StartRowIndex: integer,
          RowRange: integer,
          Analytics: string,
        },
      },
      { Result: string, ...named, ActionId: integer },
    ),

    // Rulesets
    CreateRuleset: post(
      '/rulesets',
      { Name: required, Description: string, TargetTyx: required, Rules: required(rules), Tags: tags },
      { ...named },
    ),
    DescribeRuleset: get('/rulesets/{name}', { ...byName }, { ...named, Description: string, TargetTyx: string, Rules: rules, Tags: tags }),
    UpdateRuleset: put('/rulesets/{name}', { ...byName }, { ...named }),
    DeleteRuleset: del('/rulesets/{name}', { ...byName }, { ...named }),
    ListRulesets: get('/rulesets', { TargetTyx: query, ...page }, { Rulesets: [{ ...named, RuleCount: integer }], NextToken: string }),

    // Jobs of both kinds
    CreateProfileJob: post(
      '/profileJobs',
      {
        DatasetName: required,
        Name: required,
        OutputLocation: required(objectLocation),
        Configuration: profileConfiguration,
        ...checks,
        RoleTyx: required,
        ...runSettings,
        Tags: tags,
      },
      { ...named },
    ),
    UpdateProfileJob: put(
      '/profileJobs/{name}',
      {
        ...byName,
        OutputLocation: required(objectLocation),
        Configuration: profileConfiguration,
        ...checks,
        RoleTyx: required,
        ...runSettings,
      },
      { ...named },
    ),
    CreateRecipeJob: post('/recipeJobs', { Name: required, ...source, ...outputs, RoleTyx: required, ...runSettings }, { ...named }),
    UpdateRecipeJob: put('/recipeJobs/{name}', { ...byName, ...outputs, RoleTyx: required, ...runSettings }, { ...named }),
    DescribeJob: get('/jobs/{name}', { ...byName }, { ...named, Type: string, ...job, RoleTyx: string, ...runSettings, Tags: tags }),
    DeleteJob: del('/jobs/{name}', { ...byName }, { ...named }),
    ListJobs: get('/jobs', { DatasetName: query, ...page, ProjectName: query }, { Jobs: [{ ...named }], NextToken: string }),

    // Job runs
    StartJobRun: post('/jobs/{name}/startJobRun', { ...byName }, { RunId: required }),
    DescribeJobRun: get(
      '/jobs/{name}/jobRun/{runId}',
      { ...byName, RunId: label('runId') },
      {
        JobName: required,
        RunId: string,
        State: string,
        Attempt: integer,
        ExecutionTime: integer,
        ErrorMessage: string,
        LogGroupName: string,
        StartedBy: string,
        StartedOn: timestamp,
        CompletedOn: timestamp,
        ...job,
      },
    ),
    StopJobRun: post('/jobs/{name}/jobRun/{runId}/stopJobRun', { ...byName, RunId: label('runId') }, { RunId: required }),
    ListJobRuns: get(
      '/jobs/{name}/jobRuns',
      { ...byName, ...page },
      { JobRuns: required([{ JobName: string, RunId: string }]), NextToken: string },
    ),

    // Schedules
    CreateSchedule: post('/schedules', { JobNames: [string], CronExpression: required, Tags: tags, Name: required }, { ...named }),
    DescribeSchedule: get('/schedules/{name}', { ...byName }, { JobNames: [string], CronExpression: string, Tags: tags, ...named }),
    UpdateSchedule: put('/schedules/{name}', { ...byName }, { ...named }),
    DeleteSchedule: del('/schedules/{name}', { ...byName }, { ...named }),
    ListSchedules: get('/schedules', { JobName: query, ...page }, { Schedules: [{ ...named }], NextToken: string }),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{ResourceTyx}' }),
  },
);

/**
 * Names the output member that holds the items, which needn't resemble the operation:
 * ListRecipeVersions and ListRecipes both return theirs in Recipes. Renaming such a member in the
 * model means changing it here as well.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDatasets: 'Datasets',
    ListJobRuns: 'JobRuns',
    ListJobs: 'Jobs',
    ListProjects: 'Projects',
    ListRecipeVersions: 'Recipes',
    ListRecipes: 'Recipes',
    ListRulesets: 'Rulesets',
    ListSchedules: 'Schedules',
  },
);
