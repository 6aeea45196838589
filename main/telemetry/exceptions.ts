import { ServiceError } from '../../service-client/runtime/errors.ts';

/** What the telemetry service refuses. Its name is the service's error code. */
export class OndriTelemetryServiceException extends ServiceError {}

export class InvalidInputException extends OndriTelemetryServiceException {}
