/*
 * Describes the two calls of the telemetry service. Each builds a POST from the endpoint and its
 * own input, and they differ in path, body writer and metadata, while one reader handles both
 * answers.
 */
import { $Command } from './base-client.ts';
import { serviceName } from './values.ts';
import { buildPost, type PostErrorReportInput, type PostMetricsInput, readAnswer, writeErrorReports, writeMetrics } from './wire.ts';

/**
 * Spread into the metadata of both commands, which add their own names to it.
 */
const names = { service: serviceName, client: 'OndriTelemetryClient' };

export class PostMetricsCommand extends $Command<PostMetricsInput> {
  readonly metadata = { ...names, operation: 'postMetrics', command: 'PostMetricsCommand' };
  readonly deserialise = readAnswer;

  serialise(endpoint: URL) {
    return buildPost('/postMetrics', endpoint, this.input, writeMetrics(this.input));
  }
}

export class PostErrorReportCommand extends $Command<PostErrorReportInput> {
  readonly metadata = { ...names, operation: 'postErrorReport', command: 'PostErrorReportCommand' };
  readonly deserialise = readAnswer;

  serialise(endpoint: URL) {
    return buildPost('/postErrorReport', endpoint, this.input, writeErrorReports(this.input));
  }
}
