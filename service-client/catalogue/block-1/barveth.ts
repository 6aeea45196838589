/*
 * Describes a JSON service around four kinds of record: profiles, partnerships, capabilities and
 * transformers. Each kind has one full shape, which its get and update calls return whole and its
 * create call returns without `modifiedAt`. Inputs are written out separately, since what is
 * required differs from call to call. Identifiers link the records: a partnership names a profile
 * and its capabilities, and an EDI capability names a transformer. Transformer jobs run apart from
 * the call that starts them and are looked up afterwards.
 */
import {
  anyJson,
  idempotent,
  integer,
  isoTime,
  none,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  tagging,
  token,
  union,
  without,
} from '../../definition/notation.ts';

const page = { nextToken: string, maxResults: integer };
const time = isoTime();
/**
 * Full records and list entries both spread the pair. Create calls strip `modifiedAt` with
 * `without`, so renaming it here means changing those calls too.
 */
const times = { createdAt: time, modifiedAt: time };
/**
 * Optional when a record is created, and handed to `tagging` at the end of `model`, so both ways
 * of setting tags share one entry shape.
 */
const tags = [{ Key: required, Value: required }];
/**
 * Points to a stored file by bucket and key. Both fields are optional in themselves, even where a
 * use requires the location as a whole.
 */
const location = { bucketName: string, key: string };

/**
 * `email` and `phone` are marked `secret` here and again in the create and update inputs, which
 * don't spread this shape; a new sensitive field needs the mark in each place. Creating a profile
 * requires the phone number and leaves the email optional.
 */
const profile = { profileId: string, name: string, businessName: string, email: secret, phone: secret, logging: anyJson(), ...times };

const capabilityIds = [string];
/**
 * Creating one reverses the rule for profiles: the email is required and the phone number
 * optional. It also requires the list of capabilities, which this output shape leaves optional.
 */
const partnership = {
  partnershipId: string,
  profileId: string,
  name: string,
  email: secret,
  phone: secret,
  capabilities: capabilityIds,
  ...times,
};

/**
 * A union holds one of its members at a time, and `x12Details` is the only one declared.
 * Capabilities, transformers and `TestParsing` share it, so another member would appear in all of
 * them.
 */
const ediType = union({ x12Details: { transactionSet: string, version: string } });
/**
 * Again a union, with `edi` as its single member. Once `edi` is chosen, all four of its fields are
 * required, including the transformer that does the conversion, so the transformer has to exist
 * before the capability can name it.
 */
const configuration = union({
  edi: {
    type: required(ediType),
    inputLocation: required(location),
    outputLocation: required(location),
    transformerId: required,
  },
});
/**
 * Optional both in the input that creates a capability and in the record returned.
 */
const instructionsDocuments = [location];
const capability = { capabilityId: string, name: string, type: string, configuration, instructionsDocuments, ...times };

/**
 * `ediType` is optional in this record and when updating, but required when creating. A job is
 * addressed by `transformerId` plus the `transformerJobId` that `StartTransformerJob` returns.
 */
const transformer = { transformerId: string, name: string, fileFormat: string, mappingTemplate: string, ediType, ...times };

/** Trading partners, and the business documents exchanged with them. */
export const model = service(
  {
    apiVersion: '2022-06-23',
    endpointPrefix: 'barveth',
    signingName: 'barveth',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.0',
    targetPrefix: 'BARVETH',
    serviceId: 'barveth',
    serviceFullName: 'BRENN Barveth',
    serviceAbbreviation: 'BRENN Barveth',
    uid: 'barveth-2022-06-23',
    inPart: true,
  },
  {
    // Profiles
    CreateProfile: operation(
      {
        name: required,
        email: secret,
        phone: required(secret),
        businessName: required,
        logging: required(anyJson()),
        clientToken: token,
        tags,
      },
      without(profile, 'modifiedAt'),
      idempotent,
    ),
    GetProfile: operation({ profileId: required }, { ...profile }),
    ListProfiles: operation({ ...page }, { profiles: [{ profileId: string, ...times }], nextToken: string }),
    UpdateProfile: operation({ profileId: required, email: secret, phone: secret }, { ...profile }, idempotent),
    DeleteProfile: operation({ profileId: required }, none, idempotent),

    // Partnerships
    CreatePartnership: operation(
      {
        profileId: required,
        name: required,
        email: required(secret),
        phone: secret,
        capabilities: required(capabilityIds),
        clientToken: token,
        tags,
      },
      without(partnership, 'modifiedAt'),
      idempotent,
    ),
    GetPartnership: operation({ partnershipId: required }, { ...partnership }),
    ListPartnerships: operation({ profileId: string, ...page }, { partnerships: [{ partnershipId: string, ...times }], nextToken: string }),
    UpdatePartnership: operation({ partnershipId: required }, { ...partnership }, idempotent),
    DeletePartnership: operation({ partnershipId: required }, none, idempotent),

    // Capabilities
    CreateCapability: operation(
      { name: required, type: required, configuration: required(configuration), instructionsDocuments, clientToken: token, tags },
      without(capability, 'modifiedAt'),
      idempotent,
    ),
    GetCapability: operation({ capabilityId: required }, { ...capability }),
    ListCapabilities: operation({ ...page }, { capabilities: [{ capabilityId: string, ...times }], nextToken: string }),
    UpdateCapability: operation({ capabilityId: required, configuration }, { ...capability }, idempotent),
    DeleteCapability: operation({ capabilityId: required }, none, idempotent),

    // Transformers, run by a job or tried without one
    CreateTransformer: operation(
      { name: required, fileFormat: required, mappingTemplate: required, ediType: required(ediType), clientToken: token, tags },
      without(transformer, 'modifiedAt'),
      idempotent,
    ),
    GetTransformer: operation({ transformerId: required }, { ...transformer }),
    ListTransformers: operation({ ...page }, { transformers: [{ transformerId: string, ediType, ...times }], nextToken: string }),
    UpdateTransformer: operation({ transformerId: required, ediType }, { ...transformer }, idempotent),
    DeleteTransformer: operation({ transformerId: required }, none, idempotent),
    StartTransformerJob: operation(
      { inputFile: required(location), outputLocation: required(location), transformerId: required, clientToken: token },
      { transformerJobId: string },
      idempotent,
    ),
    GetTransformerJob: operation(
      { transformerJobId: required, transformerId: required },
      { status: required, outputFiles: [location], message: string },
    ),
    TestMapping: operation(
      { inputFileContent: required, mappingTemplate: required, fileFormat: required },
      { mappedFileContent: string },
      idempotent,
    ),
    TestParsing: operation(
      { inputFile: required(location), fileFormat: required, ediType: required(ediType) },
      { parsedFileContent: string },
      idempotent,
    ),

    // Tags
    ...tagging('ResourceTYX', tags, { untag: idempotent, silent: true }),
  },
);

/**
 * Covers the four record listings, the only operations that spread `page`.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListCapabilities: 'capabilities', ListPartnerships: 'partnerships', ListProfiles: 'profiles', ListTransformers: 'transformers' },
);
