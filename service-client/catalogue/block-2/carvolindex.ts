/*
 * Describes a query-protocol service that configures search domains, in two dated versions. Shapes
 * for domains, index fields, expressions, suggesters and options are declared once as constants,
 * and the operations assemble their inputs and outputs from them by spreading or nesting.
 * Configurations come back wrapped with a status, so the wrappers are derived from the plain
 * shapes. The 2013-01-01 model spells out its operations, while the 2011-05-16 one is derived from
 * a small table of listings that also serves as its paging rules.
 */
import {
  boolean,
  double,
  integer,
  listings,
  long,
  type Member,
  map,
  none,
  operation,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Spread into the inputs that address one domain, which makes its name mandatory there.
 * DescribeDomains and ListDomainNames are the two operations that go without it.
 */
const domain = { DomainName: required };
/**
 * An optional flag for describe inputs. DescribeDomains and DescribeScalingParameters don't take
 * it, so it is not part of the domain fragment.
 */
const deployed = { Deployed: boolean };
/**
 * Serves in both directions: as the filter of describe inputs and as the FieldNames that
 * IndexDocuments and BuildSuggesters answer with. A change to the element changes both.
 */
const names = [string];

/**
 * UpdateVersion and PendingDeletion are not required, so code that reads the status of a
 * configuration has to allow for either being absent.
 */
const status = {
  CreationDate: required(timestamp),
  UpdateDate: required(timestamp),
  UpdateVersion: integer,
  State: required,
  PendingDeletion: boolean,
};
const endpoint = { Endpoint: string };
/**
 * Limits may be missing as a whole, but once present it has both counts. The same shape is the
 * single DomainStatus of create and delete and the element of DomainStatusList.
 */
const domainStatus = {
  DomainId: required,
  DomainName: required,
  TYX: string,
  Created: boolean,
  Deleted: boolean,
  DocService: endpoint,
  SearchService: endpoint,
  RequiresIndexDocuments: required(boolean),
  Processing: boolean,
  SearchInstanceType: string,
  SearchPartitionCount: integer,
  SearchInstanceCount: integer,
  Limits: { MaximumReplicationCount: required(integer), MaximumPartitionCount: required(integer) },
};

const analysisScheme = {
  AnalysisSchemeName: required,
  AnalysisSchemeLanguage: required,
  AnalysisOptions: {
    Synonyms: string,
    Stopwords: string,
    StemmingDictionary: string,
    JapaneseTokenizationDictionary: string,
    AlgorithmicStemming: string,
  },
};
const expression = { ExpressionName: required, ExpressionValue: required };
/**
 * A suggester can't be defined by name alone: the options are required, and within them the
 * SourceField to draw on.
 */
const suggester = {
  SuggesterName: required,
  DocumentSuggesterOptions: required({ SourceField: required, FuzzyMatching: string, SortExpression: string }),
};

/**
 * The flags of array fields. Text and text-array fields don't use this set, because they have no
 * FacetEnabled or SearchEnabled and add HighlightEnabled, so their flags are written out by hand.
 */
const unsorted = { FacetEnabled: boolean, SearchEnabled: boolean, ReturnEnabled: boolean };
/**
 * Single-valued fields can be sorted on, array fields can't. Through the spread, a flag added to
 * unsorted reaches all nine option blocks that use either set.
 */
const sorted = { ...unsorted, SortEnabled: boolean };
/**
 * Each field type has its own optional block, and nothing in the shape ties IndexFieldType to the
 * block that is filled. Single-valued blocks name a SourceField and array blocks SourceFields,
 * which is still one string and not a list. DefaultValue is a long for the int blocks, a double
 * for the double blocks and a string for the rest, dates and positions included.
 */
const indexField = {
  IndexFieldName: required,
  IndexFieldType: required,
  IntOptions: { DefaultValue: long, SourceField: string, ...sorted },
  DoubleOptions: { DefaultValue: double, SourceField: string, ...sorted },
  LiteralOptions: { DefaultValue: string, SourceField: string, ...sorted },
  TextOptions: {
    DefaultValue: string,
    SourceField: string,
    ReturnEnabled: boolean,
    SortEnabled: boolean,
    HighlightEnabled: boolean,
    AnalysisScheme: string,
  },
  DateOptions: { DefaultValue: string, SourceField: string, ...sorted },
  LatLonOptions: { DefaultValue: string, SourceField: string, ...sorted },
  IntArrayOptions: { DefaultValue: long, SourceFields: string, ...unsorted },
  DoubleArrayOptions: { DefaultValue: double, SourceFields: string, ...unsorted },
  LiteralArrayOptions: { DefaultValue: string, SourceFields: string, ...unsorted },
  TextArrayOptions: {
    DefaultValue: string,
    SourceFields: string,
    ReturnEnabled: boolean,
    HighlightEnabled: boolean,
    AnalysisScheme: string,
  },
  DateArrayOptions: { DefaultValue: string, SourceFields: string, ...unsorted },
};

const domainEndpointOptions = { EnforceHTTPS: boolean, TLSSecurityPolicy: string };
const scalingParameters = { DesiredInstanceType: string, DesiredReplicationCount: integer, DesiredPartitionCount: integer };

/** Every configuration comes back with its status. */
const withStatus = <const Options extends Member>(options: Options) => ({ Options: required(options), Status: required(status) });
/**
 * The wrappers are built once and shared by the operations of a kind: define and delete answer
 * with one, describe with a list. An expression, for example, comes back as Options holding
 * ExpressionName and ExpressionValue, next to a Status.
 */
const analysisSchemeStatus = withStatus(analysisScheme);
const expressionStatus = withStatus(expression);
const indexFieldStatus = withStatus(indexField);
const suggesterStatus = withStatus(suggester);
/**
 * The configuration here is a single value and not a structure: UpdateAvailabilityOptions takes it
 * as MultiAZ, and it comes back as the boolean Options.
 */
const availabilityOptionsStatus = withStatus(boolean);
const domainEndpointOptionsStatus = withStatus(domainEndpointOptions);
const scalingParametersStatus = withStatus(scalingParameters);
/**
 * Policies come back as one string under Options, not as a parsed structure.
 */
const accessPoliciesStatus = withStatus(string);

/**
 * The date fills three places, apiVersion, uid and the namespace, which for '2011-05-16' ends in
 * /doc/2011-05-16/.
 */
const headOf = (apiVersion: string) => ({
  apiVersion,
  endpointPrefix: 'carvolindex',
  protocol: 'query' as const,
  serviceFullName: 'Quellon CarvolIndex',
  serviceId: 'CarvolIndex',
  uid: `carvolindex-${apiVersion}`,
  xmlNamespace: `http://carvolindex.${documentDomain}/doc/${apiVersion}/`,
});

/** Configures search domains: what they index, and how it is found. */
export const model = service(headOf('2013-01-01'), {
  // Domains
  CreateDomain: operation({ ...domain }, { DomainStatus: domainStatus }),
  DeleteDomain: operation({ ...domain }, { DomainStatus: domainStatus }),
  DescribeDomains: operation({ DomainNames: names }, { DomainStatusList: required([domainStatus]) }),
  ListDomainNames: operation(none, { DomainNames: map() }),
  IndexDocuments: operation({ ...domain }, { FieldNames: names }),
  BuildSuggesters: operation({ ...domain }, { FieldNames: names }),

  // Index fields
  DefineIndexField: operation({ ...domain, IndexField: required(indexField) }, { IndexField: required(indexFieldStatus) }),
  DeleteIndexField: operation({ ...domain, IndexFieldName: required }, { IndexField: required(indexFieldStatus) }),
  DescribeIndexFields: operation({ ...domain, FieldNames: names, ...deployed }, { IndexFields: required([indexFieldStatus]) }),

  // Analysis schemes
  DefineAnalysisScheme: operation(
    { ...domain, AnalysisScheme: required(analysisScheme) },
    { AnalysisScheme: required(analysisSchemeStatus) },
  ),
  DeleteAnalysisScheme: operation({ ...domain, AnalysisSchemeName: required }, { AnalysisScheme: required(analysisSchemeStatus) }),
  DescribeAnalysisSchemes: operation(
    { ...domain, AnalysisSchemeNames: names, ...deployed },
    { AnalysisSchemes: required([analysisSchemeStatus]) },
  ),

  // Expressions
  DefineExpression: operation({ ...domain, Expression: required(expression) }, { Expression: required(expressionStatus) }),
  DeleteExpression: operation({ ...domain, ExpressionName: required }, { Expression: required(expressionStatus) }),
  DescribeExpressions: operation({ ...domain, ExpressionNames: names, ...deployed }, { Expressions: required([expressionStatus]) }),

  // Suggesters
  DefineSuggester: operation({ ...domain, Suggester: required(suggester) }, { Suggester: required(suggesterStatus) }),
  DeleteSuggester: operation({ ...domain, SuggesterName: required }, { Suggester: required(suggesterStatus) }),
  DescribeSuggesters: operation({ ...domain, SuggesterNames: names, ...deployed }, { Suggesters: required([suggesterStatus]) }),

  // Options of a domain
  DescribeAvailabilityOptions: operation({ ...domain, ...deployed }, { AvailabilityOptions: availabilityOptionsStatus }),
  UpdateAvailabilityOptions: operation({ ...domain, MultiAZ: required(boolean) }, { AvailabilityOptions: availabilityOptionsStatus }),
  DescribeDomainEndpointOptions: operation({ ...domain, ...deployed }, { DomainEndpointOptions: domainEndpointOptionsStatus }),
  UpdateDomainEndpointOptions: operation(
    { ...domain, DomainEndpointOptions: required(domainEndpointOptions) },
    { DomainEndpointOptions: domainEndpointOptionsStatus },
  ),
  DescribeScalingParameters: operation({ ...domain }, { ScalingParameters: required(scalingParametersStatus) }),
  UpdateScalingParameters: operation(
    { ...domain, ScalingParameters: required(scalingParameters) },
    { ScalingParameters: required(scalingParametersStatus) },
  ),
  DescribeServiceAccessPolicies: operation({ ...domain, ...deployed }, { AccessPolicies: required(accessPoliciesStatus) }),
  UpdateServiceAccessPolicies: operation({ ...domain, AccessPolicies: required }, { AccessPolicies: required(accessPoliciesStatus) }),
});

/**
 * There is no token or limit to name, since these operations have no such members. Each result_key
 * has to be spelled like the output member in the model, so DescribeDomains needs
 * DomainStatusList.
 */
export const pages = {
  DescribeAnalysisSchemes: { result_key: 'AnalysisSchemes' },
  DescribeDomains: { result_key: 'DomainStatusList' },
  DescribeExpressions: { result_key: 'Expressions' },
  DescribeIndexFields: { result_key: 'IndexFields' },
  DescribeSuggesters: { result_key: 'Suggesters' },
};

/**
 * Two rules are taken from pages, so a change there reaches both versions. DescribeRankExpressions
 * exists in the older version alone and has its rule here.
 */
const firstPages = {
  DescribeDomains: pages.DescribeDomains,
  DescribeIndexFields: pages.DescribeIndexFields,
  DescribeRankExpressions: { result_key: 'RankExpressions' },
};

export const olderVersions = [{ model: service(headOf('2011-05-16'), listings(firstPages)), pages: firstPages }];
