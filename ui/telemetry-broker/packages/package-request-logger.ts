import { TelemetryEventTracker } from '../events/telemetry-event-tracker.ts';
import { TenantTokenGenerator } from '../events/tenant-token-generator.ts';
import type { Completion } from './package-metadata.ts';

type Tenants = Pick<Completion, 'packageName' | 'telemetryToken' | 'parentTelemetryTokens'>;

/** Reports how the metadata of packages were loaded. */
export class PackageRequestLogger {
  logRequest(completion: Completion) {
    return this.emitZVTMetric(completion);
  }

  async emitZVTMetric(completion: Completion) {
    const { packageName, majorVersion, versionId, elapsedTime, statusCode, responseHeaders, error } = completion;
    const tracker = await this.getZVTEventTracker(completion);
    const dessikMetadata = {
      packageName,
      majorVersion,
      versionId,
      latency: elapsedTime,
      statusCode,
      requestId: responseHeaders?.apiGatewayRequestId,
      errorDetails: error && { code: error.name, message: error.message },
    };
    tracker.addDessikImportPackageEvent({ dessikMetadata }, {}, { publicEvent: true });
  }

  /** A package whose metadata are not there reports under the token that follows from its name. */
  async getZVTEventTracker({ packageName, telemetryToken, parentTelemetryTokens }: Tenants) {
    const token = telemetryToken ?? (await TenantTokenGenerator.createTenantToken(packageName));
    return TelemetryEventTracker.getInstance({ token, tokensForPublicEvents: parentTelemetryTokens });
  }
}
