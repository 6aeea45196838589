import {
  blob,
  del,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
  patch,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

const page = { nextToken: query, maxResults: query(integer) };
const next = { nextToken: string };

const tagKey = secret(string);
const tags = secret([{ Key: required(tagKey), Value: required(secret) }]);

const additionalEncryptionContext = map();
const associatedPortalTyxs = [string];

const displayName = secret(string);
const portalSettings = { authenticationType: string, displayName, instanceType: string, maxConcurrentSessions: integer };
const portal = {
  portalTyx: string,
  portalEndpoint: string,
  ...portalSettings,
  additionalEncryptionContext,
  customerManagedKey: string,
};
const portalTyx = { portalTyx: label };

const browserPolicy = secret(string);
const browserSettings = { browserSettingsTyx: string, browserPolicy, associatedPortalTyxs };

const identityProviderName = secret(string);
const identityProviderDetails = secret(map());
const identityProvider = { identityProviderTyx: string, identityProviderDetails, identityProviderName, identityProviderType: string };

const description = secret(string);
const ipAccess = { displayName, description, ipRules: secret([{ ipRange: required(secret), description }]) };
const ipAccessSettings = { ipAccessSettingsTyx: string, ...ipAccess, associatedPortalTyxs };

const networkSettings = { networkSettingsTyx: string, associatedPortalTyxs };

const certificates = [blob];
const certificate = { issuer: string, notValidAfter: timestamp, notValidBefore: timestamp, subject: string, thumbprint: string };

const userAccessLoggingSettings = { userAccessLoggingSettingsTyx: string, associatedPortalTyxs };

const cookies = [{ domain: required(secret), name: secret, path: secret }];
const cookieSynchronizationConfiguration = secret({ allowlist: required(cookies), blocklist: cookies });
const userSettings = {
  userSettingsTyx: string,
  additionalEncryptionContext,
  associatedPortalTyxs,
  cookieSynchronizationConfiguration,
  copyAllowed: string,
  customerManagedKey: string,
  deepLinkAllowed: string,
  disconnectTimeoutInMinutes: integer,
  downloadAllowed: string,
  idleDisconnectTimeoutInMinutes: integer,
  pasteAllowed: string,
  printAllowed: string,
  uploadAllowed: string,
};

/** Portals through which users work in a managed browser, and the settings that are attached to them. */
export const model = service(
  {
    apiVersion: '2020-07-08',
    endpointPrefix: 'yolmaris-portals',
    signingName: 'yolmaris-portals',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Yolmaris Portals',
    serviceFullName: 'Quellon Yolmaris Portals',
    uid: 'yolmaris-portals-2020-07-08',
    status: 200,
    inPart: true,
  },
  {
    // Portals
    CreatePortal: post(
      '/portals',
      { additionalEncryptionContext, ...portalSettings, clientToken: token, customerManagedKey: string, tags },
      { portalTyx: required, portalEndpoint: required },
    ),
    GetPortal: get('/portals/{portalTyx+}', { ...portalTyx }, { portal }),
    GetPortalServiceProviderMetadata: get('/portalIdp/{portalTyx+}', { ...portalTyx }, { portalTyx: string }),
    ListPortals: get('/portals', { ...page }, { ...next }),
    UpdatePortal: put('/portals/{portalTyx+}', { ...portalTyx, ...portalSettings }, { portal }, idempotent),
    DeletePortal: del('/portals/{portalTyx+}', { ...portalTyx }, {}, idempotent),

    // Browser settings
    CreateBrowserSettings: post('/browserSettings', { browserPolicy, clientToken: token }, { browserSettingsTyx: string }),
    GetBrowserSettings: get('/browserSettings/{browserSettingsTyx+}', { browserSettingsTyx: label }, { browserSettings }),
    ListBrowserSettings: get('/browserSettings', { ...page }, { ...next }),
    UpdateBrowserSettings: patch(
      '/browserSettings/{browserSettingsTyx+}',
      { browserSettingsTyx: label, browserPolicy, clientToken: token },
      { browserSettings: required(browserSettings) },
    ),
    DeleteBrowserSettings: del('/browserSettings/{browserSettingsTyx+}', { browserSettingsTyx: label }, {}, idempotent),
    AssociateBrowserSettings: put(
      '/portals/{portalTyx+}/browserSettings',
      { browserSettingsTyx: required(query), ...portalTyx },
      { browserSettingsTyx: required, portalTyx: required },
      idempotent,
    ),
    DisassociateBrowserSettings: del('/portals/{portalTyx+}/browserSettings', { ...portalTyx }, {}, idempotent),

    // Identity providers
    CreateIdentityProvider: post(
      '/identityProviders',
      {
        clientToken: token,
        identityProviderDetails: required(identityProviderDetails),
        identityProviderName: required(identityProviderName),
        identityProviderType: required,
        portalTyx: required,
        tags,
      },
      { identityProviderTyx: required },
    ),
    GetIdentityProvider: get('/identityProviders/{identityProviderTyx+}', { identityProviderTyx: label }, { identityProvider }),
    ListIdentityProviders: get('/portals/{portalTyx+}/identityProviders', { ...page, ...portalTyx }, { ...next }),
    UpdateIdentityProvider: patch(
      '/identityProviders/{identityProviderTyx+}',
      { identityProviderTyx: label, identityProviderDetails, identityProviderName, clientToken: token },
      { identityProvider: required(identityProvider) },
    ),
    DeleteIdentityProvider: del('/identityProviders/{identityProviderTyx+}', { identityProviderTyx: label }, {}, idempotent),

    // IP access settings
    CreateIpAccessSettings: post('/ipAccessSettings', { ...ipAccess, clientToken: token }, { ipAccessSettingsTyx: string }),
    GetIpAccessSettings: get('/ipAccessSettings/{ipAccessSettingsTyx+}', { ipAccessSettingsTyx: label }, { ipAccessSettings }),
    ListIpAccessSettings: get('/ipAccessSettings', { ...page }, { ...next }),
    UpdateIpAccessSettings: patch(
      '/ipAccessSettings/{ipAccessSettingsTyx+}',
      { ipAccessSettingsTyx: label, ...ipAccess, clientToken: token },
      { ipAccessSettings: required(ipAccessSettings) },
    ),
    DeleteIpAccessSettings: del('/ipAccessSettings/{ipAccessSettingsTyx+}', { ipAccessSettingsTyx: label }, {}, idempotent),
    AssociateIpAccessSettings: put(
      '/portals/{portalTyx+}/ipAccessSettings',
      { ipAccessSettingsTyx: required(query), ...portalTyx },
      { ipAccessSettingsTyx: required, portalTyx: required },
      idempotent,
    ),
    DisassociateIpAccessSettings: del('/portals/{portalTyx+}/ipAccessSettings', { ...portalTyx }, {}, idempotent),

    // Network settings
    CreateNetworkSettings: post('/networkSettings', { clientToken: token }, { networkSettingsTyx: string }),
    GetNetworkSettings: get('/networkSettings/{networkSettingsTyx+}', { networkSettingsTyx: label }, { networkSettings }),
    ListNetworkSettings: get('/networkSettings', { ...page }, { ...next }),
    UpdateNetworkSettings: patch(
      '/networkSettings/{networkSettingsTyx+}',
      { networkSettingsTyx: label, clientToken: token },
      { networkSettings: required(networkSettings) },
    ),
    DeleteNetworkSettings: del('/networkSettings/{networkSettingsTyx+}', { networkSettingsTyx: label }, {}, idempotent),
    AssociateNetworkSettings: put(
      '/portals/{portalTyx+}/networkSettings',
      { networkSettingsTyx: required(query), ...portalTyx },
      { networkSettingsTyx: required, portalTyx: required },
      idempotent,
    ),
    DisassociateNetworkSettings: del('/portals/{portalTyx+}/networkSettings', { ...portalTyx }, {}, idempotent),

    // Trust stores and their certificates
    CreateTrustStore: post(
      '/trustStores',
      { certificateList: required(certificates), clientToken: token, tags },
      { trustStoreTyx: required },
    ),
    GetTrustStore: get('/trustStores/{trustStoreTyx+}', { trustStoreTyx: label }, {}),
    ListTrustStores: get('/trustStores', { ...page }, { ...next }),
    UpdateTrustStore: patch(
      '/trustStores/{trustStoreTyx+}',
      { certificatesToAdd: certificates, certificatesToDelete: [string], clientToken: token, trustStoreTyx: label },
      { trustStoreTyx: required },
    ),
    DeleteTrustStore: del('/trustStores/{trustStoreTyx+}', { trustStoreTyx: label }, {}, idempotent),
    AssociateTrustStore: put(
      '/portals/{portalTyx+}/trustStores',
      { trustStoreTyx: required(query), ...portalTyx },
      { trustStoreTyx: required, portalTyx: required },
      idempotent,
    ),
    DisassociateTrustStore: del('/portals/{portalTyx+}/trustStores', { ...portalTyx }, {}, idempotent),
    GetTrustStoreCertificate: get(
      '/trustStores/{trustStoreTyx+}/certificate',
      { thumbprint: required(query), trustStoreTyx: label },
      { certificate: { body: blob, ...certificate }, trustStoreTyx: required },
    ),
    ListTrustStoreCertificates: get(
      '/trustStores/{trustStoreTyx+}/certificates',
      { ...page, trustStoreTyx: label },
      { certificateList: [{ ...certificate }], ...next },
    ),

    // Logging of what users access
    CreateUserAccessLoggingSettings: post('/userAccessLoggingSettings', { clientToken: token }, { userAccessLoggingSettingsTyx: string }),
    GetUserAccessLoggingSettings: get(
      '/userAccessLoggingSettings/{userAccessLoggingSettingsTyx+}',
      { userAccessLoggingSettingsTyx: label },
      { userAccessLoggingSettings },
    ),
    ListUserAccessLoggingSettings: get('/userAccessLoggingSettings', { ...page }, { ...next }),
    UpdateUserAccessLoggingSettings: patch(
      '/userAccessLoggingSettings/{userAccessLoggingSettingsTyx+}',
      { userAccessLoggingSettingsTyx: label, clientToken: token },
      { userAccessLoggingSettings: required(userAccessLoggingSettings) },
    ),
    DeleteUserAccessLoggingSettings: del(
      '/userAccessLoggingSettings/{userAccessLoggingSettingsTyx+}',
      { userAccessLoggingSettingsTyx: label },
      {},
      idempotent,
    ),
    AssociateUserAccessLoggingSettings: put(
      '/portals/{portalTyx+}/userAccessLoggingSettings',
      { userAccessLoggingSettingsTyx: required(query), ...portalTyx },
      { userAccessLoggingSettingsTyx: required, portalTyx: required },
      idempotent,
    ),
    DisassociateUserAccessLoggingSettings: del('/portals/{portalTyx+}/userAccessLoggingSettings', { ...portalTyx }, {}, idempotent),

    // User settings
    CreateUserSettings: post(
      '/userSettings',
      {
        additionalEncryptionContext,
        clientToken: token,
        cookieSynchronizationConfiguration,
        copyAllowed: required,
        customerManagedKey: string,
        deepLinkAllowed: string,
        disconnectTimeoutInMinutes: integer,
        downloadAllowed: required,
        idleDisconnectTimeoutInMinutes: integer,
        pasteAllowed: required,
        printAllowed: required,
        tags,
        uploadAllowed: required,
      },
      { userSettingsTyx: required },
    ),
    GetUserSettings: get('/userSettings/{userSettingsTyx+}', { userSettingsTyx: label }, { userSettings }),
    ListUserSettings: get('/userSettings', { ...page }, { ...next }),
    UpdateUserSettings: patch(
      '/userSettings/{userSettingsTyx+}',
      { userSettingsTyx: label, cookieSynchronizationConfiguration, clientToken: token },
      { userSettings: required(userSettings) },
    ),
    DeleteUserSettings: del('/userSettings/{userSettingsTyx+}', { userSettingsTyx: label }, {}, idempotent),
    AssociateUserSettings: put(
      '/portals/{portalTyx+}/userSettings',
      { userSettingsTyx: required(query), ...portalTyx },
      { userSettingsTyx: required, portalTyx: required },
      idempotent,
    ),
    DisassociateUserSettings: del('/portals/{portalTyx+}/userSettings', { ...portalTyx }, {}, idempotent),

    // Tags
    TagResource: post('/tags/{resourceTyx+}', { clientToken: token, resourceTyx: label, tags: required(tags) }, {}),
    UntagResource: del('/tags/{resourceTyx+}', { resourceTyx: label, tagKeys: required(query([tagKey])) }, {}, idempotent),
    ListTagsForResource: get('/tags/{resourceTyx+}', { resourceTyx: label }, { tags }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListBrowserSettings: null,
    ListIdentityProviders: null,
    ListIpAccessSettings: null,
    ListNetworkSettings: null,
    ListPortals: null,
    ListTrustStoreCertificates: null,
    ListTrustStores: null,
    ListUserAccessLoggingSettings: null,
    ListUserSettings: null,
  },
);
