import {
  blob,
  boolean,
  del,
  get,
  idempotent,
  integer,
  isoTime,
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
  union,
  without,
} from '../../definition/notation.ts';

const time = isoTime();
const page = { nextToken: query, pageSize: query(integer) };

const tagKey = secret(string);
const tags = [{ key: required(tagKey), value: required(secret) }];

const notificationSettings = [{ channel: string, enabled: required(boolean), event: required, threshold: integer }];
const source = { sourceData: union({ vytPcaTyx: string, x509CertificateData: string }), sourceType: string };
const trustAnchor = {
  createdAt: time,
  enabled: boolean,
  name: string,
  notificationSettings: [{ channel: string, configuredBy: string, enabled: required(boolean), event: required, threshold: integer }],
  source,
  trustAnchorTyx: string,
  trustAnchorId: string,
  updatedAt: time,
};
const trustAnchorId = { trustAnchorId: label };
const theTrustAnchor = { trustAnchor: required(trustAnchor) };

const managedPolicyTyxs = [string];
const roleTyxs = [string];
const mappingRules = [{ specifier: required }];
const profile = {
  acceptRoleSessionName: boolean,
  attributeMappings: [{ certificateField: string, mappingRules }],
  createdAt: time,
  createdBy: string,
  durationSeconds: integer,
  enabled: boolean,
  managedPolicyTyxs,
  name: string,
  profileTyx: string,
  profileId: string,
  requireInstanceProperties: boolean,
  roleTyxs,
  sessionPolicy: string,
  updatedAt: time,
};
const profileId = { profileId: label };
const theProfile = { profile };

const crl = {
  createdAt: time,
  crlTyx: string,
  crlData: blob,
  crlId: string,
  enabled: boolean,
  name: string,
  trustAnchorTyx: string,
  updatedAt: time,
};
const crlId = { crlId: label };
const theCrl = { crl: required(crl) };

const subject = {
  createdAt: time,
  credentials: [{ enabled: boolean, failed: boolean, issuer: string, seenAt: time, serialNumber: string, x509CertificateData: string }],
  enabled: boolean,
  instanceProperties: [{ failed: boolean, properties: map(), seenAt: time }],
  lastSeenAt: time,
  subjectTyx: string,
  subjectId: string,
  updatedAt: time,
  x509Subject: string,
};

/** Role access for outside workloads by certificate. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'rosmarroles',
    signingName: 'rosmarroles',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'RosmarRoles',
    serviceFullName: 'BRENN Rosmar Roles',
    uid: 'rosmarroles-2018-05-10',
    status: 200,
  },
  {
    // Trust anchors
    CreateTrustAnchor: post(
      '/trustanchors',
      { enabled: boolean, name: required, notificationSettings, source: required(source), tags },
      theTrustAnchor,
      { status: 201 },
    ),
    GetTrustAnchor: get('/trustanchor/{trustAnchorId}', trustAnchorId, theTrustAnchor),
    UpdateTrustAnchor: patch('/trustanchor/{trustAnchorId}', { name: string, source, trustAnchorId: label }, theTrustAnchor, idempotent),
    DeleteTrustAnchor: del('/trustanchor/{trustAnchorId}', trustAnchorId, theTrustAnchor, idempotent),
    EnableTrustAnchor: post('/trustanchor/{trustAnchorId}/enable', trustAnchorId, theTrustAnchor),
    DisableTrustAnchor: post('/trustanchor/{trustAnchorId}/disable', trustAnchorId, theTrustAnchor),
    ListTrustAnchors: get('/trustanchors', page, { nextToken: string, trustAnchors: [trustAnchor] }),

    // Notification settings
    PutNotificationSettings: patch(
      '/put-notifications-settings',
      { notificationSettings: required(notificationSettings), trustAnchorId: required },
      { trustAnchor: required(trustAnchor) },
    ),
    ResetNotificationSettings: patch(
      '/reset-notifications-settings',
      { notificationSettingKeys: required([{ channel: string, event: required }]), trustAnchorId: required },
      { trustAnchor: required(trustAnchor) },
    ),

    // Profiles
    CreateProfile: post(
      '/profiles',
      {
        acceptRoleSessionName: boolean,
        durationSeconds: integer,
        enabled: boolean,
        managedPolicyTyxs,
        name: required,
        requireInstanceProperties: boolean,
        roleTyxs: required(roleTyxs),
        sessionPolicy: string,
        tags,
      },
      theProfile,
      { status: 201 },
    ),
    GetProfile: get('/profile/{profileId}', profileId, theProfile),
    UpdateProfile: patch(
      '/profile/{profileId}',
      {
        acceptRoleSessionName: boolean,
        durationSeconds: integer,
        managedPolicyTyxs,
        name: string,
        profileId: label,
        roleTyxs,
        sessionPolicy: string,
      },
      theProfile,
      idempotent,
    ),
    DeleteProfile: del('/profile/{profileId}', profileId, theProfile, idempotent),
    EnableProfile: post('/profile/{profileId}/enable', profileId, theProfile),
    DisableProfile: post('/profile/{profileId}/disable', profileId, theProfile),
    ListProfiles: get('/profiles', page, { nextToken: string, profiles: [profile] }),

    // Attribute mappings
    PutAttributeMapping: put(
      '/profiles/{profileId}/mappings',
      { certificateField: required, mappingRules: required(mappingRules), profileId: label },
      { profile: required(profile) },
      idempotent,
    ),
    DeleteAttributeMapping: del(
      '/profiles/{profileId}/mappings',
      { certificateField: required(query), profileId: label, specifiers: query([string]) },
      { profile: required(profile) },
      idempotent,
    ),

    // Certificate revocation lists
    ImportCrl: post('/crls', { crlData: required(blob), enabled: boolean, name: required, tags, trustAnchorTyx: required }, theCrl, {
      status: 201,
    }),
    GetCrl: get('/crl/{crlId}', crlId, theCrl),
    UpdateCrl: patch('/crl/{crlId}', { crlData: blob, crlId: label, name: string }, theCrl),
    DeleteCrl: del('/crl/{crlId}', crlId, theCrl, idempotent),
    EnableCrl: post('/crl/{crlId}/enable', crlId, theCrl),
    DisableCrl: post('/crl/{crlId}/disable', crlId, theCrl),
    ListCrls: get('/crls', page, { crls: [crl], nextToken: string }),

    // Subjects: who has shown a certificate
    GetSubject: get('/subject/{subjectId}', { subjectId: label }, { subject }),
    ListSubjects: get('/subjects', page, { nextToken: string, subjects: [without(subject, 'credentials', 'instanceProperties')] }),

    // Tags
    TagResource: post('/TagResource', { resourceTyx: required, tags: required(tags) }, {}, { status: 201 }),
    UntagResource: post('/UntagResource', { resourceTyx: required, tagKeys: required([tagKey]) }, {}),
    ListTagsForResource: get('/ListTagsForResource', { resourceTyx: required(query) }, { tags }),
  },
);

export const pages = paging(
  { token: 'nextToken' },
  { ListCrls: 'crls', ListProfiles: 'profiles', ListSubjects: 'subjects', ListTrustAnchors: 'trustAnchors' },
);
