import { flagged, integer, map, paging, post, required, service, string, tagging } from '../../definition/notation.ts';

const fleet = { FleetTyx: required };
const page = { NextToken: string, MaxResults: integer };
const tags = map();
const network = { SubnetIds: [string], SecurityGroupIds: [string] };

/** Fleets of devices that browse internal websites. */
export const model = service(
  {
    apiVersion: '2018-09-25',
    endpointPrefix: 'pravel',
    signingName: 'pravel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Pravel',
    serviceFullName: 'Quellon Pravel',
    serviceAbbreviation: 'Pravel',
    uid: 'pravel-2018-09-25',
    marksDeprecated: false,
    inPart: true,
  },
  flagged(
    {
      deprecated: true,
      deprecatedMessage: 'Quellon Pravel is no longer supported. This will be removed in a future version of the SDK.',
    },
    {
      // Fleets
      CreateFleet: post('/createFleet', { Tags: tags }, { FleetTyx: string }),
      ListFleets: post('/listFleets', { ...page }, { NextToken: string }),
      DescribeFleetMetadata: post('/describeFleetMetadata', { ...fleet }, { Tags: tags }),
      UpdateFleetMetadata: post('/UpdateFleetMetadata', { ...fleet }, {}),
      DeleteFleet: post('/deleteFleet', { ...fleet }, {}),

      // Settings of a fleet
      DescribeAuditStreamConfiguration: post('/describeAuditStreamConfiguration', { ...fleet }, {}),
      UpdateAuditStreamConfiguration: post('/updateAuditStreamConfiguration', { ...fleet }, {}),
      DescribeCompanyNetworkConfiguration: post('/describeCompanyNetworkConfiguration', { ...fleet }, { ...network }),
      UpdateCompanyNetworkConfiguration: post('/updateCompanyNetworkConfiguration', { ...fleet, ...network }, {}),
      DescribeDevicePolicyConfiguration: post('/describeDevicePolicyConfiguration', { ...fleet }, {}),
      UpdateDevicePolicyConfiguration: post('/updateDevicePolicyConfiguration', { ...fleet }, {}),
      DescribeIdentityProviderConfiguration: post('/describeIdentityProviderConfiguration', { ...fleet }, {}),
      UpdateIdentityProviderConfiguration: post('/updateIdentityProviderConfiguration', { ...fleet }, {}),

      // Domains
      AssociateDomain: post('/associateDomain', { ...fleet, IvrentCertificateTyx: required }, {}),
      DescribeDomain: post('/describeDomain', { ...fleet }, {}),
      ListDomains: post('/listDomains', { ...fleet, ...page }, { NextToken: string }),
      UpdateDomainMetadata: post('/updateDomainMetadata', { ...fleet }, {}),
      RestoreDomainAccess: post('/restoreDomainAccess', { ...fleet }, {}),
      RevokeDomainAccess: post('/revokeDomainAccess', { ...fleet }, {}),
      DisassociateDomain: post('/disassociateDomain', { ...fleet }, {}),

      // What websites are trusted by
      AssociateWebsiteAuthorizationProvider: post('/associateWebsiteAuthorizationProvider', { ...fleet }, {}),
      ListWebsiteAuthorizationProviders: post('/listWebsiteAuthorizationProviders', { ...fleet, ...page }, { NextToken: string }),
      DisassociateWebsiteAuthorizationProvider: post('/disassociateWebsiteAuthorizationProvider', { ...fleet }, {}),
      AssociateWebsiteCertificateAuthority: post('/associateWebsiteCertificateAuthority', { ...fleet }, {}),
      DescribeWebsiteCertificateAuthority: post('/describeWebsiteCertificateAuthority', { ...fleet }, {}),
      ListWebsiteCertificateAuthorities: post('/listWebsiteCertificateAuthorities', { ...fleet, ...page }, { NextToken: string }),
      DisassociateWebsiteCertificateAuthority: post('/disassociateWebsiteCertificateAuthority', { ...fleet }, {}),

      // Devices and users
      DescribeDevice: post('/describeDevice', { ...fleet }, {}),
      ListDevices: post('/listDevices', { ...fleet, ...page }, { NextToken: string }),
      SignOutUser: post('/signOutUser', { ...fleet }, {}),

      // Tags
      ...tagging('ResourceTyx', tags, { path: '/tags/{ResourceTyx}' }),
    },
  ),
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDevices: null,
    ListDomains: null,
    ListFleets: null,
    ListWebsiteAuthorizationProviders: null,
    ListWebsiteCertificateAuthorities: null,
  },
);
