/*
 * Turns the given settings into one config and builds the middleware from it. The config is
 * finished before any plugin is made, so retries and authentication work with what the extensions
 * left behind.
 */
import { MiddlewareStack } from '../../service-client/runtime/middleware/stack.ts';
import { retryPlugin } from '../../service-client/runtime/retry/retry-plugin.ts';
import { signingPlugin } from '../../service-client/runtime/signing/signing-plugin.ts';
import { userAgentPlugin } from '../../service-client/runtime/user-agent.ts';
import { httpAuthSchemePlugin } from './auth-scheme.ts';
import { __Client } from './base-client.ts';
import { PostErrorReportCommand, PostMetricsCommand } from './commands.ts';
import { configure, type TelemetrySettings } from './configure.ts';

/** Calls the vendor's telemetry service. */
export class OndriTelemetryClient extends __Client {
  constructor(settings: TelemetrySettings = {}) {
    const config = configure(settings);
    const plugins = [userAgentPlugin(config.userAgent), retryPlugin(config), httpAuthSchemePlugin(config), signingPlugin];
    super(config, new MiddlewareStack().with(...plugins));
  }
}

/** The same client, with a method for each command. */
export class OndriTelemetry extends OndriTelemetryClient {
  /**
   * Field initialisers run once the parent constructor has returned, so `methodFor` finds the
   * client already set up with its config and stack.
   */
  readonly postErrorReport = this.methodFor(PostErrorReportCommand);
  readonly postMetrics = this.methodFor(PostMetricsCommand);
}
