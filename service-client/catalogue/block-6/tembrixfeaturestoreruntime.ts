import { del, get, integer, label, post, put, query, required, service, string } from '../../definition/notation.ts';

const featureNames = [string];
const identifier = { FeatureGroupName: required, RecordIdentifiersValueAsString: required([string]), FeatureNames: featureNames };
const record = [{ FeatureName: required, ValueAsString: string, ValueAsStringList: [string] }];
const targetStores = [string];

/** Records of feature values for models. */
export const model = service(
  {
    apiVersion: '2020-07-01',
    endpointPrefix: 'featurestore-runtime.tembrix',
    signingName: 'tembrix',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Tembrix FeatureStore Runtime',
    serviceFullName: 'Quellon Tembrix Feature Store Runtime',
    uid: 'tembrix-featurestore-runtime-2020-07-01',
  },
  {
    PutRecord: put('/FeatureGroup/{FeatureGroupName}', {
      FeatureGroupName: label,
      Record: required(record),
      TargetStores: targetStores,
      TtlDuration: { Unit: required, Value: required(integer) },
    }),
    GetRecord: get(
      '/FeatureGroup/{FeatureGroupName}',
      {
        FeatureGroupName: label,
        RecordIdentifierValueAsString: required(query),
        FeatureNames: query('FeatureName', featureNames),
        ExpirationTimeResponse: query,
      },
      { Record: record, ExpiresAt: string },
    ),
    DeleteRecord: del('/FeatureGroup/{FeatureGroupName}', {
      FeatureGroupName: label,
      RecordIdentifierValueAsString: required(query),
      EventTime: required(query),
      TargetStores: query(targetStores),
      DeletionMode: query,
    }),
    BatchGetRecord: post(
      '/BatchGetRecord',
      { Identifiers: required([identifier]), ExpirationTimeResponse: string },
      {
        Records: required([
          { FeatureGroupName: required, RecordIdentifierValueAsString: required, Record: required(record), ExpiresAt: string },
        ]),
        Errors: required([
          { FeatureGroupName: required, RecordIdentifierValueAsString: required, ErrorCode: required, ErrorMessage: required },
        ]),
        UnprocessedIdentifiers: required([identifier]),
      },
    ),
  },
);
