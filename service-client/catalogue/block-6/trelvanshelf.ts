/*
 * Describes a product catalogue service as data, from portfolios and their sharing through
 * products, artifacts and constraints to provisioned products, plans and records. Shapes build
 * upward: small details come first, are nested or spread into larger ones and end in the request
 * and answer of an operation. Module constants are evaluated from top to bottom, so a shape has to
 * be declared above its first use. Many are shared by reference, and changing one reaches each
 * operation that mentions it. The pages table at the end repeats operation names from the model,
 * grouped by the name under which the answer returns its next token.
 */
import {
  boolean,
  deprecated,
  integer,
  map,
  operation,
  paging,
  required,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

/** Listings that take the token first write both out. */
const page = { PageSize: integer, PageToken: string };

/**
 * Both parts are required, and both tag lists below wrap this same object, so a change here
 * affects tags sent and tags returned.
 */
const tag = { Key: required, Value: required };
/**
 * Used in the answers about portfolios, products and launch paths, and also in requests that
 * provision a product, update a provisioned one or create a plan.
 */
const tags = [tag];
/**
 * Has the same items as tags but is a separate array. It describes tags being attached: Tags when
 * a portfolio or product is created, AddTags when one is updated.
 */
const newTags = [tag];
/**
 * Removal takes plain strings instead of Key and Value pairs, so an update request carries two
 * differently shaped lists: AddTags with objects and RemoveTags with strings.
 */
const removeTags = [string];
/**
 * Key and Value are optional here although CreateTagOption requires both, because this is the
 * answer side. UpdateTagOption accepts a new Value and Active but no Key, so the Key of an
 * existing option cannot be changed through it.
 */
const tagOptionDetail = { Key: string, Value: string, Active: boolean, Id: string, Owner: string };
/**
 * Appears as TagOptions when a portfolio or a product is described for an administrator, and as
 * TagOptionDetails in ListTagOptions. DescribeProvisioningParameters also has a member called
 * TagOptions, but there each item is one Key with a list of Values, so the two cannot be handled
 * alike.
 */
const tagOptions = [tagOptionDetail];

/**
 * Returned by the operations that create, describe and update a portfolio. Those that act on the
 * portfolio itself take its identifier as Id, while the sharing, principal and constraint requests
 * call it PortfolioId.
 */
const portfolioDetail = { Id: string, TYX: string, DisplayName: string, Description: string, CreatedTime: timestamp, ProviderName: string };
/**
 * ListPortfolios, ListPortfoliosForProduct and ListAcceptedPortfolioShares all return this list
 * under PortfolioDetails, so one reader can serve the three.
 */
const portfolioDetails = [portfolioDetail];
/**
 * Used in both directions: a share request names its target with it, and
 * ListOrganizationPortfolioAccess returns a list of such nodes. DescribePortfolioShareStatus gives
 * back just the value, as OrganizationNodeValue.
 */
const organizationNode = { Type: string, Value: string };
/**
 * The common part of creating, updating and deleting a share. The first two spread it and add
 * ShareTagOptions and SharePrincipals; DeletePortfolioShare uses the object as it is, so a member
 * added here becomes part of the delete request too. AccountId and OrganizationNode are both
 * optional, so the shape itself does not say that a target must be given.
 */
const portfolioShare = { AcceptLanguage: string, PortfolioId: required, AccountId: string, OrganizationNode: organizationNode };
/**
 * Items carry the name alone. The same list is returned when a portfolio or product is described
 * and by ListBudgetsForResource, and that name is what the two budget association requests take as
 * BudgetName.
 */
const budgets = [{ BudgetName: string }];

/**
 * The short view of a product, with an Id and a ProductId as separate members that should not be
 * swapped. Some names differ from those in CreateProduct: the request says Description and
 * ProductType, while this view says ShortDescription and Type. Search results return it directly,
 * and productViewDetail nests it.
 */
const productViewSummary = {
  Id: string,
  ProductId: string,
  Name: string,
  Owner: string,
  ShortDescription: string,
  Type: string,
  Distributor: string,
  HasDefaultPath: boolean,
  SupportEmail: string,
  SupportDescription: string,
  SupportUrl: string,
};
/**
 * Spread into both CreateProduct and UpdateProduct. All five members are optional, whereas Name
 * and Owner are left out because creation requires them and an update does not.
 */
const aboutProduct = { Description: string, Distributor: string, SupportDescription: string, SupportEmail: string, SupportUrl: string };
/**
 * Drennick is optional, but once it is given its four members are all required. An empty object
 * therefore fits this shape, while one with a Repository and no Branch does not. The request and
 * the answer refer to the same object.
 */
const connectionParameters = { Drennick: { ConnectionTyx: required, Repository: required, Branch: required, ArtifactPath: required } };
/**
 * The request side of a source connection. Products may leave SourceConnection out altogether, but
 * a connection that is sent must have ConnectionParameters; one with nothing but a Type is
 * incomplete.
 */
const sourceConnection = { Type: string, ConnectionParameters: required(connectionParameters) };
/**
 * The fuller view, returned by creation, update and the administrator operations. Its
 * SourceConnection is written out anew instead of reusing the request shape, because here
 * ConnectionParameters is not required and LastSync is added. The product's own Id, Name and Owner
 * sit one level down, in ProductViewSummary.
 */
const productViewDetail = {
  ProductViewSummary: productViewSummary,
  Status: string,
  ProductTYX: string,
  CreatedTime: timestamp,
  SourceConnection: {
    Type: string,
    ConnectionParameters: connectionParameters,
    LastSync: {
      LastSyncTime: timestamp,
      LastSyncStatus: string,
      LastSyncStatusMessage: string,
      LastSuccessfulSyncTime: timestamp,
      LastSuccessfulSyncProvisioningArtifactId: string,
    },
  },
};
/**
 * Each key maps to a list of strings, so even a single search value is given as a list of one.
 * Both product searches share it. The Filters of ListTagOptions is something else, a fixed
 * structure with Key, Value and Active.
 */
const filters = map([string]);

// A provisioning artifact is a version of a product
const info = map();
/**
 * What a caller supplies for a new version. CreateProduct takes it as the optional
 * ProvisioningArtifactParameters, and CreateProvisioningArtifact takes it as the required
 * Parameters. The answer of DescribeProvisioningArtifact also has a ProvisioningArtifactParameters
 * member, but that one holds the artifactParameters list, so the equal name does not mean an equal
 * shape.
 */
const artifactProperties = { Name: string, Description: string, Info: info, Type: string, DisableTemplateValidation: boolean };
/**
 * The shorter of two views, with five members. It has no Type, Active or SourceRevision, so code
 * that needs to know whether a version is active has to work from the detail shape.
 */
const provisioningArtifact = { Id: string, Name: string, Description: string, CreatedTime: timestamp, Guidance: string };
/**
 * Returned beside the product summary by DescribeProduct and DescribeProductView.
 * ListProvisioningArtifactsForServiceAction uses the single shape instead, since it pairs one
 * artifact with one product in each item.
 */
const provisioningArtifacts = [provisioningArtifact];
/**
 * Has the five members of provisioningArtifact and three more, written out instead of spread, so a
 * member added to one does not appear in the other. Operations that create, describe, update or
 * list artifacts return it. Active and Guidance can be set through UpdateProvisioningArtifact but
 * are not accepted at creation.
 */
const provisioningArtifactDetail = {
  Id: string,
  Name: string,
  Description: string,
  Type: string,
  CreatedTime: timestamp,
  Active: boolean,
  Guidance: string,
  SourceRevision: string,
};
/**
 * Describes the inputs a version expects, for callers that build a form or check values before
 * provisioning. The limits are strings, even for lengths, and must be converted before they are
 * compared: as text '10' sorts before '9', so a plain comparison would put the bounds in the wrong
 * order. IsNoEcho is a separate flag next to DefaultValue, not a constraint.
 */
const artifactParameters = [
  {
    ParameterKey: string,
    DefaultValue: string,
    ParameterType: string,
    IsNoEcho: boolean,
    Description: string,
    ParameterConstraints: {
      AllowedValues: [string],
      AllowedPattern: string,
      ConstraintDescription: string,
      MaxLength: string,
      MinLength: string,
      MaxValue: string,
      MinValue: string,
    },
  },
];
/**
 * DescribeProvisioningParameters uses this list twice, under the deprecated
 * ProvisioningArtifactOutputs and under ProvisioningArtifactOutputKeys. The deprecation is
 * therefore wrapped around the first use; placed here it would mark the current member as well. No
 * output values are included, unlike in the outputs list further down.
 */
const artifactOutputs = [{ Key: string, Description: string }];

/**
 * Does not include the parameters of the constraint. The operations that create, describe and
 * update one return those beside it as the string ConstraintParameters, and
 * ListConstraintsForPortfolio returns the details without them, so reading the parameters of a
 * listed constraint takes a DescribeConstraint call.
 */
const constraintDetail = { ConstraintId: string, Type: string, Description: string, Owner: string, ProductId: string, PortfolioId: string };
/**
 * A reduced form for people choosing what to launch, without the ConstraintId. It therefore cannot
 * lead back to DescribeConstraint, which requires an Id.
 */
const constraintSummaries = [{ Type: string, Description: string }];

/**
 * A map with no value shape given, so the keys that belong to a DefinitionType are not spelled out
 * in this model. Creation requires it, an update may omit it, and serviceActionDetail returns it.
 */
const definition = map();
/**
 * Serves both ends of running an action. DescribeServiceActionExecutionParameters gives the
 * defaults of each parameter as this list, and ExecuteProvisionedProductServiceAction takes a map
 * whose values have the same shape, so a single value is sent as { name: ['value'] } and not as a
 * bare string.
 */
const defaultValues = [string];
/**
 * Leaves out the definition, so listings stay short. The full form nests this object.
 */
const serviceActionSummary = { Id: string, Name: string, Description: string, DefinitionType: string };
/**
 * Returned by the listing of all actions and by the one limited to a provisioning artifact, under
 * the same member name in both.
 */
const serviceActionSummaries = [serviceActionSummary];
/**
 * The summary is nested, not spread, so the name of an action is found at
 * ServiceActionDetail.ServiceActionSummary.Name. Creating, describing and updating an action all
 * answer with this shape.
 */
const serviceActionDetail = { ServiceActionSummary: serviceActionSummary, Definition: definition };
/**
 * An association is identified by action, product and artifact together, so all three are required
 * in each item. The batch requests that attach and detach actions share the list and also require
 * the list itself.
 */
const serviceActionAssociations = [{ ServiceActionId: required, ProductId: required, ProvisioningArtifactId: required }];
/**
 * Repeats the three identifiers so that a failure can be matched to the association that was sent,
 * and adds the reason. This list is the only member of both batch answers, so a caller should read
 * it even when the call itself succeeds: of three associations sent, one may be reported here.
 */
const failedServiceActionAssociations = [
  { ServiceActionId: string, ProductId: string, ProvisioningArtifactId: string, ErrorCode: string, ErrorMessage: string },
];

/** What to provision, each part by its identifier or by its name. */
const choice = {
  ProductId: string,
  ProductName: string,
  ProvisioningArtifactId: string,
  ProvisioningArtifactName: string,
  PathId: string,
  PathName: string,
};
/**
 * Accepted when a product is provisioned and when a plan is created, and returned with the details
 * of a plan. UpdateProvisionedProduct does not take it.
 */
const notificationTyxs = [string];
/**
 * UsePreviousValue suits requests that may act on something already provisioned, so updates and
 * plans use this list. ProvisionProduct writes out its own list of Key and Value without the flag;
 * replacing that with this one would widen its request.
 */
const provisioningParameters = [{ Key: string, Value: string, UsePreviousValue: boolean }];
/**
 * Kept apart because it is used in two ways: DescribeProvisioningParameters returns it alone as
 * ProvisioningArtifactPreferences, and the request preferences below extend it.
 */
const stackSets = { StackSetAccounts: [string], StackSetRegions: [string] };
/**
 * Two members come from the spread and four are added, six in all; UpdateProvisionedProduct
 * spreads these in turn and adds StackSetOperationType as a seventh. Tolerance and concurrency can
 * each be given as a count or as a percentage, all four integers and all optional, and nothing in
 * the shape prevents sending both forms.
 */
const stackSetPreferences = {
  ...stackSets,
  StackSetFailureToleranceCount: integer,
  StackSetFailureTolerancePercentage: integer,
  StackSetMaxConcurrencyCount: integer,
  StackSetMaxConcurrencyPercentage: integer,
};

/**
 * The eleven members common to the detailed view and to search results. There are three record
 * identifiers, for the last record, the last provisioning record and the last successful one, and
 * they can differ after a failed attempt. IdempotencyToken is a plain string here because it is
 * reported back, whereas requests mark theirs with token.
 */
const provisionedProduct = {
  Name: string,
  Tyx: string,
  Type: string,
  Id: string,
  Status: string,
  StatusMessage: string,
  CreatedTime: timestamp,
  IdempotencyToken: string,
  LastRecordId: string,
  LastProvisioningRecordId: string,
  LastSuccessfulProvisioningRecordId: string,
};
/**
 * Used by DescribeProvisionedProduct and ScanProvisionedProducts. SearchProvisionedProducts
 * extends the base shape in its own way, with tags, names and user details but no LaunchRoleTyx,
 * so results of a scan and a search are not interchangeable.
 */
const provisionedProductDetail = { ...provisionedProduct, ProductId: string, ProvisioningArtifactId: string, LaunchRoleTyx: string };
/**
 * UpdateProvisionedProductProperties requires this map and returns it under the same name. Its
 * keys are left open. That operation answers with a RecordId and a Status of its own instead of a
 * full RecordDetail.
 */
const provisionedProductProperties = map();
/**
 * A single Key and Value pair, not a list, so one request carries one access level. Scans,
 * searches, plan listings and the record history all accept it as an optional member.
 */
const accessLevelFilter = { Key: string, Value: string };
/**
 * Items of the plan listing have exactly this shape, and DescribeProvisionedProductPlan spreads it
 * among further members. The name is ProvisionProductName here, whereas
 * CreateProvisionedProductPlan both takes and returns ProvisionedProductName, so that answer is
 * written out separately and code that reads both must look under different names.
 */
const plan = {
  PlanName: string,
  PlanId: string,
  ProvisionProductId: string,
  ProvisionProductName: string,
  PlanType: string,
  ProvisioningArtifactId: string,
};

/**
 * The common answer of operations that start work on a provisioned product: provisioning,
 * updating, terminating, importing, running a service action and executing a plan. Its Status and
 * RecordErrors tell how the work is going, and DescribeRecord returns the same shape again, so a
 * caller can follow one record with one reader. The tags inside are written out with optional
 * parts and do not use the tag shape above.
 */
const recordDetail = {
  RecordId: string,
  ProvisionedProductName: string,
  Status: string,
  CreatedTime: timestamp,
  UpdatedTime: timestamp,
  ProvisionedProductType: string,
  RecordType: string,
  ProvisionedProductId: string,
  ProductId: string,
  ProvisioningArtifactId: string,
  PathId: string,
  RecordErrors: [{ Code: string, Description: string }],
  RecordTags: [{ Key: string, Value: string }],
  LaunchRoleTyx: string,
};
/**
 * Values as produced, with OutputKey and OutputValue, in contrast to artifactOutputs, which
 * describes outputs by Key before anything is provisioned. It is returned by DescribeRecord and
 * GetProvisionedProductOutputs and sent in by an engine reporting on a provision or an update.
 */
const outputs = [{ OutputKey: string, OutputValue: string, Description: string }];
/**
 * The common start of the three engine reports. WorkflowToken, RecordId and Status are required,
 * while FailureReason is optional so that a success can be reported without one. Each report adds
 * an idempotency token; the one for termination adds nothing else and has no outputs.
 */
const workflowResult = { WorkflowToken: required, RecordId: required, Status: required, FailureReason: string };

/** A catalogue of approved products that teams provision for themselves. */
export const model = service(
  {
    apiVersion: '2015-12-10',
    endpointPrefix: 'trelvanshelf',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENN242TrelvanShelfService',
    serviceId: 'Trelvan Shelf',
    serviceFullName: 'BRENN Trelvan Shelf',
    uid: 'trelvanshelf-2015-12-10',
  },
  {
    // Portfolios
    CreatePortfolio: operation(
      {
        AcceptLanguage: string,
        DisplayName: required,
        Description: string,
        ProviderName: required,
        Tags: newTags,
        IdempotencyToken: required(token),
      },
      { PortfolioDetail: portfolioDetail, Tags: tags },
    ),
    DescribePortfolio: operation(
      { AcceptLanguage: string, Id: required },
      { PortfolioDetail: portfolioDetail, Tags: tags, TagOptions: tagOptions, Budgets: budgets },
    ),
    UpdatePortfolio: operation(
      {
        AcceptLanguage: string,
        Id: required,
        DisplayName: string,
        Description: string,
        ProviderName: string,
        AddTags: newTags,
        RemoveTags: removeTags,
      },
      { PortfolioDetail: portfolioDetail, Tags: tags },
    ),
    DeletePortfolio: operation({ AcceptLanguage: string, Id: required }, {}),
    ListPortfolios: operation(
      { AcceptLanguage: string, PageToken: string, PageSize: integer },
      { PortfolioDetails: portfolioDetails, NextPageToken: string },
    ),
    ListPortfoliosForProduct: operation(
      { AcceptLanguage: string, ProductId: required, PageToken: string, PageSize: integer },
      { PortfolioDetails: portfolioDetails, NextPageToken: string },
    ),

    // Portfolio principals
    AssociatePrincipalWithPortfolio: operation(
      { AcceptLanguage: string, PortfolioId: required, PrincipalTYX: required, PrincipalType: required },
      {},
    ),
    DisassociatePrincipalFromPortfolio: operation(
      { AcceptLanguage: string, PortfolioId: required, PrincipalTYX: required, PrincipalType: string },
      {},
    ),
    ListPrincipalsForPortfolio: operation(
      { AcceptLanguage: string, PortfolioId: required, ...page },
      { Principals: [{ PrincipalTYX: string, PrincipalType: string }], NextPageToken: string },
    ),

    // Portfolio sharing
    CreatePortfolioShare: operation(
      { ...portfolioShare, ShareTagOptions: boolean, SharePrincipals: boolean },
      { PortfolioShareToken: string },
    ),
    UpdatePortfolioShare: operation(
      { ...portfolioShare, ShareTagOptions: boolean, SharePrincipals: boolean },
      { PortfolioShareToken: string, Status: string },
    ),
    DeletePortfolioShare: operation(portfolioShare, { PortfolioShareToken: string }),
    DescribePortfolioShareStatus: operation(
      { PortfolioShareToken: required },
      {
        PortfolioShareToken: string,
        PortfolioId: string,
        OrganizationNodeValue: string,
        Status: string,
        ShareDetails: { SuccessfulShares: [string], ShareErrors: [{ Accounts: [string], Message: string, Error: string }] },
      },
    ),
    DescribePortfolioShares: operation(
      { PortfolioId: required, Type: required, PageToken: string, PageSize: integer },
      {
        NextPageToken: string,
        PortfolioShareDetails: [
          { PrincipalId: string, Type: string, Accepted: boolean, ShareTagOptions: boolean, SharePrincipals: boolean },
        ],
      },
    ),
    AcceptPortfolioShare: operation({ AcceptLanguage: string, PortfolioId: required, PortfolioShareType: string }, {}),
    RejectPortfolioShare: operation({ AcceptLanguage: string, PortfolioId: required, PortfolioShareType: string }, {}),
    ListAcceptedPortfolioShares: operation(
      { AcceptLanguage: string, PageToken: string, PageSize: integer, PortfolioShareType: string },
      { PortfolioDetails: portfolioDetails, NextPageToken: string },
    ),
    ListPortfolioAccess: operation(
      { AcceptLanguage: string, PortfolioId: required, OrganizationParentId: string, PageToken: string, PageSize: integer },
      { AccountIds: [string], NextPageToken: string },
    ),
    ListOrganizationPortfolioAccess: operation(
      { AcceptLanguage: string, PortfolioId: required, OrganizationNodeType: required, PageToken: string, PageSize: integer },
      { OrganizationNodes: [organizationNode], NextPageToken: string },
    ),

    // Organisation access
    EnableBRENNOrganizationsAccess: operation({}, {}),
    DisableBRENNOrganizationsAccess: operation({}, {}),
    GetBRENNOrganizationsAccessStatus: operation({}, { AccessStatus: string }),

    // Products
    CreateProduct: operation(
      {
        AcceptLanguage: string,
        Name: required,
        Owner: required,
        ...aboutProduct,
        ProductType: required,
        Tags: newTags,
        ProvisioningArtifactParameters: artifactProperties,
        IdempotencyToken: required(token),
        SourceConnection: sourceConnection,
      },
      { ProductViewDetail: productViewDetail, ProvisioningArtifactDetail: provisioningArtifactDetail, Tags: tags },
    ),
    UpdateProduct: operation(
      {
        AcceptLanguage: string,
        Id: required,
        Name: string,
        Owner: string,
        ...aboutProduct,
        AddTags: newTags,
        RemoveTags: removeTags,
        SourceConnection: sourceConnection,
      },
      { ProductViewDetail: productViewDetail, Tags: tags },
    ),
    DeleteProduct: operation({ AcceptLanguage: string, Id: required }, {}),
    DescribeProduct: operation(
      { AcceptLanguage: string, Id: string, Name: string },
      {
        ProductViewSummary: productViewSummary,
        ProvisioningArtifacts: provisioningArtifacts,
        Budgets: budgets,
        LaunchPaths: [{ Id: string, Name: string }],
      },
    ),
    DescribeProductAsAdmin: operation(
      { AcceptLanguage: string, Id: string, Name: string, SourcePortfolioId: string },
      {
        ProductViewDetail: productViewDetail,
        ProvisioningArtifactSummaries: [
          { Id: string, Name: string, Description: string, CreatedTime: timestamp, ProvisioningArtifactMetadata: info },
        ],
        Tags: tags,
        TagOptions: tagOptions,
        Budgets: budgets,
      },
    ),
    DescribeProductView: operation(
      { AcceptLanguage: string, Id: required },
      { ProductViewSummary: productViewSummary, ProvisioningArtifacts: provisioningArtifacts },
    ),
    CopyProduct: operation(
      {
        AcceptLanguage: string,
        SourceProductTyx: required,
        TargetProductId: string,
        TargetProductName: string,
        SourceProvisioningArtifactIdentifiers: [map()],
        CopyOptions: [string],
        IdempotencyToken: required(token),
      },
      { CopyProductToken: string },
    ),
    DescribeCopyProductStatus: operation(
      { AcceptLanguage: string, CopyProductToken: required },
      { CopyProductStatus: string, TargetProductId: string, StatusDetail: string },
    ),
    SearchProducts: operation(
      { AcceptLanguage: string, Filters: filters, PageSize: integer, SortBy: string, SortOrder: string, PageToken: string },
      {
        ProductViewSummaries: [productViewSummary],
        ProductViewAggregations: map([{ Value: string, ApproximateCount: integer }]),
        NextPageToken: string,
      },
    ),
    SearchProductsAsAdmin: operation(
      {
        AcceptLanguage: string,
        PortfolioId: string,
        Filters: filters,
        SortBy: string,
        SortOrder: string,
        PageToken: string,
        PageSize: integer,
        ProductSource: string,
      },
      { ProductViewDetails: [productViewDetail], NextPageToken: string },
    ),
    AssociateProductWithPortfolio: operation(
      { AcceptLanguage: string, ProductId: required, PortfolioId: required, SourcePortfolioId: string },
      {},
    ),
    DisassociateProductFromPortfolio: operation({ AcceptLanguage: string, ProductId: required, PortfolioId: required }, {}),

    // Provisioning artifacts and launch paths
    CreateProvisioningArtifact: operation(
      { AcceptLanguage: string, ProductId: required, Parameters: required(artifactProperties), IdempotencyToken: required(token) },
      { ProvisioningArtifactDetail: provisioningArtifactDetail, Info: info, Status: string },
    ),
    DescribeProvisioningArtifact: operation(
      {
        AcceptLanguage: string,
        ProvisioningArtifactId: string,
        ProductId: string,
        ProvisioningArtifactName: string,
        ProductName: string,
        Verbose: boolean,
        IncludeProvisioningArtifactParameters: boolean,
      },
      {
        ProvisioningArtifactDetail: provisioningArtifactDetail,
        Info: info,
        Status: string,
        ProvisioningArtifactParameters: artifactParameters,
      },
    ),
    UpdateProvisioningArtifact: operation(
      {
        AcceptLanguage: string,
        ProductId: required,
        ProvisioningArtifactId: required,
        Name: string,
        Description: string,
        Active: boolean,
        Guidance: string,
      },
      { ProvisioningArtifactDetail: provisioningArtifactDetail, Info: info, Status: string },
    ),
    DeleteProvisioningArtifact: operation({ AcceptLanguage: string, ProductId: required, ProvisioningArtifactId: required }, {}),
    ListProvisioningArtifacts: operation(
      { AcceptLanguage: string, ProductId: required },
      { ProvisioningArtifactDetails: [provisioningArtifactDetail], NextPageToken: string },
    ),
    ListLaunchPaths: operation(
      { AcceptLanguage: string, ProductId: required, ...page },
      { LaunchPathSummaries: [{ Id: string, ConstraintSummaries: constraintSummaries, Tags: tags, Name: string }], NextPageToken: string },
    ),

    // Constraints
    CreateConstraint: operation(
      {
        AcceptLanguage: string,
        PortfolioId: required,
        ProductId: required,
        Parameters: required,
        Type: required,
        Description: string,
        IdempotencyToken: required(token),
      },
      { ConstraintDetail: constraintDetail, ConstraintParameters: string, Status: string },
    ),
    DescribeConstraint: operation(
      { AcceptLanguage: string, Id: required },
      { ConstraintDetail: constraintDetail, ConstraintParameters: string, Status: string },
    ),
    UpdateConstraint: operation(
      { AcceptLanguage: string, Id: required, Description: string, Parameters: string },
      { ConstraintDetail: constraintDetail, ConstraintParameters: string, Status: string },
    ),
    DeleteConstraint: operation({ AcceptLanguage: string, Id: required }, {}),
    ListConstraintsForPortfolio: operation(
      { AcceptLanguage: string, PortfolioId: required, ProductId: string, ...page },
      { ConstraintDetails: [constraintDetail], NextPageToken: string },
    ),

    // Tag options
    CreateTagOption: operation({ Key: required, Value: required }, { TagOptionDetail: tagOptionDetail }),
    DescribeTagOption: operation({ Id: required }, { TagOptionDetail: tagOptionDetail }),
    UpdateTagOption: operation({ Id: required, Value: string, Active: boolean }, { TagOptionDetail: tagOptionDetail }),
    DeleteTagOption: operation({ Id: required }, {}),
    ListTagOptions: operation(
      { Filters: { Key: string, Value: string, Active: boolean }, ...page },
      { TagOptionDetails: tagOptions, PageToken: string },
    ),
    AssociateTagOptionWithResource: operation({ ResourceId: required, TagOptionId: required }, {}),
    DisassociateTagOptionFromResource: operation({ ResourceId: required, TagOptionId: required }, {}),
    ListResourcesForTagOption: operation(
      { TagOptionId: required, ResourceType: string, ...page },
      { ResourceDetails: [{ Id: string, TYX: string, Name: string, Description: string, CreatedTime: timestamp }], PageToken: string },
    ),

    // Budgets
    AssociateBudgetWithResource: operation({ BudgetName: required, ResourceId: required }, {}),
    DisassociateBudgetFromResource: operation({ BudgetName: required, ResourceId: required }, {}),
    ListBudgetsForResource: operation(
      { AcceptLanguage: string, ResourceId: required, ...page },
      { Budgets: budgets, NextPageToken: string },
    ),

    // Service actions
    CreateServiceAction: operation(
      {
        Name: required,
        DefinitionType: required,
        Definition: required(definition),
        Description: string,
        AcceptLanguage: string,
        IdempotencyToken: required(token),
      },
      { ServiceActionDetail: serviceActionDetail },
    ),
    DescribeServiceAction: operation({ Id: required, AcceptLanguage: string }, { ServiceActionDetail: serviceActionDetail }),
    UpdateServiceAction: operation(
      { Id: required, Name: string, Definition: definition, Description: string, AcceptLanguage: string },
      { ServiceActionDetail: serviceActionDetail },
    ),
    DeleteServiceAction: operation({ Id: required, AcceptLanguage: string, IdempotencyToken: token }, {}),
    ListServiceActions: operation(
      { AcceptLanguage: string, ...page },
      { ServiceActionSummaries: serviceActionSummaries, NextPageToken: string },
    ),
    AssociateServiceActionWithProvisioningArtifact: operation(
      { ProductId: required, ProvisioningArtifactId: required, ServiceActionId: required, AcceptLanguage: string, IdempotencyToken: token },
      {},
    ),
    DisassociateServiceActionFromProvisioningArtifact: operation(
      { ProductId: required, ProvisioningArtifactId: required, ServiceActionId: required, AcceptLanguage: string, IdempotencyToken: token },
      {},
    ),
    BatchAssociateServiceActionWithProvisioningArtifact: operation(
      { ServiceActionAssociations: required(serviceActionAssociations), AcceptLanguage: string },
      { FailedServiceActionAssociations: failedServiceActionAssociations },
    ),
    BatchDisassociateServiceActionFromProvisioningArtifact: operation(
      { ServiceActionAssociations: required(serviceActionAssociations), AcceptLanguage: string },
      { FailedServiceActionAssociations: failedServiceActionAssociations },
    ),
    ListServiceActionsForProvisioningArtifact: operation(
      { ProductId: required, ProvisioningArtifactId: required, ...page, AcceptLanguage: string },
      { ServiceActionSummaries: serviceActionSummaries, NextPageToken: string },
    ),
    ListProvisioningArtifactsForServiceAction: operation(
      { ServiceActionId: required, ...page, AcceptLanguage: string },
      {
        ProvisioningArtifactViews: [{ ProductViewSummary: productViewSummary, ProvisioningArtifact: provisioningArtifact }],
        NextPageToken: string,
      },
    ),
    DescribeServiceActionExecutionParameters: operation(
      { ProvisionedProductId: required, ServiceActionId: required, AcceptLanguage: string },
      { ServiceActionParameters: [{ Name: string, Type: string, DefaultValues: defaultValues }] },
    ),
    ExecuteProvisionedProductServiceAction: operation(
      {
        ProvisionedProductId: required,
        ServiceActionId: required,
        ExecuteToken: required(token),
        AcceptLanguage: string,
        Parameters: map(defaultValues),
      },
      { RecordDetail: recordDetail },
    ),

    // Provisioned products
    DescribeProvisioningParameters: operation(
      { AcceptLanguage: string, ...choice },
      {
        ProvisioningArtifactParameters: artifactParameters,
        ConstraintSummaries: constraintSummaries,
        UsageInstructions: [{ Type: string, Value: string }],
        TagOptions: [{ Key: string, Values: [string] }],
        ProvisioningArtifactPreferences: stackSets,
        ProvisioningArtifactOutputs: deprecated(
          artifactOutputs,
          'This property is deprecated and returns the Id and Description of the Provisioning Artifact. Use ProvisioningArtifactOutputKeys instead to get the Keys and Descriptions of the outputs.',
        ),
        ProvisioningArtifactOutputKeys: artifactOutputs,
      },
    ),
    ProvisionProduct: operation(
      {
        AcceptLanguage: string,
        ...choice,
        ProvisionedProductName: required,
        ProvisioningParameters: [{ Key: string, Value: string }],
        ProvisioningPreferences: stackSetPreferences,
        Tags: tags,
        NotificationTyxs: notificationTyxs,
        ProvisionToken: required(token),
      },
      { RecordDetail: recordDetail },
    ),
    DescribeProvisionedProduct: operation(
      { AcceptLanguage: string, Id: string, Name: string },
      { ProvisionedProductDetail: provisionedProductDetail, VeskarroDashboards: [{ Name: string }] },
    ),
    UpdateProvisionedProduct: operation(
      {
        AcceptLanguage: string,
        ProvisionedProductName: string,
        ProvisionedProductId: string,
        ...choice,
        ProvisioningParameters: provisioningParameters,
        ProvisioningPreferences: { ...stackSetPreferences, StackSetOperationType: string },
        Tags: tags,
        UpdateToken: required(token),
      },
      { RecordDetail: recordDetail },
    ),
    UpdateProvisionedProductProperties: operation(
      {
        AcceptLanguage: string,
        ProvisionedProductId: required,
        ProvisionedProductProperties: required(provisionedProductProperties),
        IdempotencyToken: required(token),
      },
      { ProvisionedProductId: string, ProvisionedProductProperties: provisionedProductProperties, RecordId: string, Status: string },
    ),
    TerminateProvisionedProduct: operation(
      {
        ProvisionedProductName: string,
        ProvisionedProductId: string,
        TerminateToken: required(token),
        IgnoreErrors: boolean,
        AcceptLanguage: string,
        RetainPhysicalResources: boolean,
      },
      { RecordDetail: recordDetail },
    ),
    ImportAsProvisionedProduct: operation(
      {
        AcceptLanguage: string,
        ProductId: required,
        ProvisioningArtifactId: required,
        ProvisionedProductName: required,
        PhysicalId: required,
        IdempotencyToken: required(token),
      },
      { RecordDetail: recordDetail },
    ),
    ScanProvisionedProducts: operation(
      { AcceptLanguage: string, AccessLevelFilter: accessLevelFilter, ...page },
      { ProvisionedProducts: [provisionedProductDetail], NextPageToken: string },
    ),
    SearchProvisionedProducts: operation(
      { AcceptLanguage: string, AccessLevelFilter: accessLevelFilter, Filters: map([string]), SortBy: string, SortOrder: string, ...page },
      {
        ProvisionedProducts: [
          {
            ...provisionedProduct,
            Tags: tags,
            PhysicalId: string,
            ProductId: string,
            ProductName: string,
            ProvisioningArtifactId: string,
            ProvisioningArtifactName: string,
            UserTyx: string,
            UserTyxSession: string,
          },
        ],
        TotalResultsCount: integer,
        NextPageToken: string,
      },
    ),
    GetProvisionedProductOutputs: operation(
      { AcceptLanguage: string, ProvisionedProductId: string, ProvisionedProductName: string, OutputKeys: [string], ...page },
      { Outputs: outputs, NextPageToken: string },
    ),
    ListStackInstancesForProvisionedProduct: operation(
      { AcceptLanguage: string, ProvisionedProductId: required, PageToken: string, PageSize: integer },
      { StackInstances: [{ Account: string, Region: string, StackInstanceStatus: string }], NextPageToken: string },
    ),

    // Provisioned product plans
    CreateProvisionedProductPlan: operation(
      {
        AcceptLanguage: string,
        PlanName: required,
        PlanType: required,
        NotificationTyxs: notificationTyxs,
        PathId: string,
        ProductId: required,
        ProvisionedProductName: required,
        ProvisioningArtifactId: required,
        ProvisioningParameters: provisioningParameters,
        IdempotencyToken: required(token),
        Tags: tags,
      },
      { PlanName: string, PlanId: string, ProvisionProductId: string, ProvisionedProductName: string, ProvisioningArtifactId: string },
    ),
    DescribeProvisionedProductPlan: operation(
      { AcceptLanguage: string, PlanId: required, ...page },
      {
        ProvisionedProductPlanDetails: {
          CreatedTime: timestamp,
          PathId: string,
          ProductId: string,
          ...plan,
          Status: string,
          UpdatedTime: timestamp,
          NotificationTyxs: notificationTyxs,
          ProvisioningParameters: provisioningParameters,
          Tags: tags,
          StatusMessage: string,
        },
        ResourceChanges: [
          {
            Action: string,
            LogicalResourceId: string,
            PhysicalResourceId: string,
            ResourceType: string,
            Replacement: string,
            Scope: [string],
            Details: [
              { Target: { Attribute: string, Name: string, RequiresRecreation: string }, Evaluation: string, CausingEntity: string },
            ],
          },
        ],
        NextPageToken: string,
      },
    ),
    ExecuteProvisionedProductPlan: operation(
      { AcceptLanguage: string, PlanId: required, IdempotencyToken: required(token) },
      { RecordDetail: recordDetail },
    ),
    DeleteProvisionedProductPlan: operation({ AcceptLanguage: string, PlanId: required, IgnoreErrors: boolean }, {}),
    ListProvisionedProductPlans: operation(
      { AcceptLanguage: string, ProvisionProductId: string, ...page, AccessLevelFilter: accessLevelFilter },
      { ProvisionedProductPlans: [plan], NextPageToken: string },
    ),

    // Records of what was done to provisioned products
    DescribeRecord: operation(
      { AcceptLanguage: string, Id: required, PageToken: string, PageSize: integer },
      { RecordDetail: recordDetail, RecordOutputs: outputs, NextPageToken: string },
    ),
    ListRecordHistory: operation(
      { AcceptLanguage: string, AccessLevelFilter: accessLevelFilter, SearchFilter: { Key: string, Value: string }, ...page },
      { RecordDetails: [recordDetail], NextPageToken: string },
    ),

    // What a provisioning engine reports back
    NotifyProvisionProductEngineWorkflowResult: operation(
      {
        ...workflowResult,
        ResourceIdentifier: { UniqueTag: { Key: string, Value: string } },
        Outputs: outputs,
        IdempotencyToken: required(token),
      },
      {},
    ),
    NotifyUpdateProvisionedProductEngineWorkflowResult: operation(
      { ...workflowResult, Outputs: outputs, IdempotencyToken: required(token) },
      {},
    ),
    NotifyTerminateProvisionedProductEngineWorkflowResult: operation({ ...workflowResult, IdempotencyToken: required(token) }, {}),
  },
);

/**
 * Two groups are needed because answers name the next token differently. ListResourcesForTagOption
 * and ListTagOptions return it as PageToken, the same name the request uses, while the other
 * seventeen return NextPageToken and so need a separate output name. In both groups the value read
 * from one answer goes into PageToken of the next request. No operation is in both groups; if one
 * were, the later spread would win. Taking a PageToken does not by itself put an operation in this
 * table: ScanProvisionedProducts and ListRecordHistory, for example, have no entry.
 */
export const pages = {
  ...paging({ token: 'PageToken', limit: 'PageSize' }, { ListResourcesForTagOption: null, ListTagOptions: null }),
  ...paging(
    { token: 'PageToken', output: 'NextPageToken', limit: 'PageSize' },
    {
      DescribePortfolioShares: null,
      GetProvisionedProductOutputs: null,
      ListAcceptedPortfolioShares: null,
      ListBudgetsForResource: null,
      ListConstraintsForPortfolio: null,
      ListLaunchPaths: null,
      ListOrganizationPortfolioAccess: null,
      ListPortfolioAccess: null,
      ListPortfolios: null,
      ListPortfoliosForProduct: null,
      ListPrincipalsForPortfolio: null,
      ListProvisioningArtifactsForServiceAction: null,
      ListServiceActions: null,
      ListServiceActionsForProvisioningArtifact: null,
      SearchProducts: null,
      SearchProductsAsAdmin: null,
      SearchProvisionedProducts: null,
    },
  ),
};
