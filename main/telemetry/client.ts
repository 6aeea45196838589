import type { SendOptions } from '../../service-client/runtime/http.ts';
import { retryPlugin } from '../../service-client/runtime/retry/retry-plugin.ts';
import { signingPlugin } from '../../service-client/runtime/signing/signing-plugin.ts';
import { userAgentPlugin } from '../../service-client/runtime/user-agent.ts';
import { httpAuthSchemePlugin } from './auth-scheme.ts';
import { __Client, addCommandMethods } from './base-client.ts';
import { PostErrorReportCommand, PostMetricsCommand } from './commands.ts';
import { configure, type TelemetryConfig, type TelemetrySettings } from './configuration.ts';

/** Calls the vendor's telemetry service. */
export class OndriTelemetryClient extends __Client<TelemetryConfig> {
  constructor(settings: TelemetrySettings = {}) {
    const config = configure(settings);
    super(config);
    for (const plugin of [userAgentPlugin(config.userAgent), retryPlugin(config), httpAuthSchemePlugin(config), signingPlugin]) {
      plugin.applyToStack(this.middlewareStack);
    }
  }
}

const commands = { PostErrorReportCommand, PostMetricsCommand };

type Commands = typeof commands;

/** A method for each command: `postMetrics(input)`. */
type CommandMethods = {
  readonly [Name in keyof Commands as Name extends `${infer Operation}Command` ? Uncapitalize<Operation> : never]: (
    input: ConstructorParameters<Commands[Name]>[0],
    options?: SendOptions,
  ) => ReturnType<OndriTelemetryClient['send']>;
};

export interface OndriTelemetry extends CommandMethods {}

// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the methods are added right below
export class OndriTelemetry extends OndriTelemetryClient {}

addCommandMethods(commands, OndriTelemetry);
