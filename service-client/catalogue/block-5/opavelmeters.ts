/*
 * Describes a metering API as four operations, where the shapes for usage are shared between
 * requests and answers.
 */
import { boolean, integer, operation, required, service, string, timestamp } from '../../definition/notation.ts';

/**
 * May be left out as a whole, but each allocation needs a quantity, and each tag both key and
 * value.
 */
const usageAllocations = [{ AllocatedUsageQuantity: required(integer), Tags: [{ Key: required, Value: required }] }];
/**
 * `MeterUsage` can't spread this, because it calls the same kinds of values `UsageDimension` and
 * `UsageQuantity`.
 */
const usageRecord = {
  Timestamp: required(timestamp),
  CustomerIdentifier: required,
  Dimension: required,
  Quantity: integer,
  UsageAllocations: usageAllocations,
};
/**
 * Serves as both `UsageRecords` and `UnprocessedRecords`, so records that come back unprocessed
 * already have the shape needed to send them in another `BatchMeterUsage` call.
 */
const usageRecords = [usageRecord];

/** Metering of what customers use of a marketplace product. */
export const model = service(
  {
    apiVersion: '2016-01-14',
    endpointPrefix: 'meters.obrimere',
    signingName: 'brenn-obrimere',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNOpavelMeters',
    serviceId: 'Opavel Meters',
    serviceFullName: 'BRENN Opavel Marketplace Meters',
    uid: 'opavel-meters-2016-01-14',
  },
  {
    MeterUsage: operation(
      {
        ProductCode: required,
        Timestamp: required(timestamp),
        UsageDimension: required,
        UsageQuantity: integer,
        DryRun: boolean,
        UsageAllocations: usageAllocations,
      },
      { MeteringRecordId: string },
    ),
    BatchMeterUsage: operation(
      { UsageRecords: required(usageRecords), ProductCode: required },
      { Results: [{ UsageRecord: usageRecord, MeteringRecordId: string, Status: string }], UnprocessedRecords: usageRecords },
    ),
    RegisterUsage: operation(
      { ProductCode: required, PublicKeyVersion: required(integer), Nonce: string },
      { PublicKeyRotationTimestamp: timestamp, Signature: string },
    ),
    ResolveCustomer: operation(
      { RegistrationToken: required },
      { CustomerIdentifier: string, ProductCode: string, CustomerBRENNAccountId: string },
    ),
  },
);
