import type { TelemetryConfig } from './configuration.ts';

/** The settings that an extension may read and change. */
const names = [
  'region',
  'httpHandler',
  'retryStrategy',
  'maxAttempts',
  'httpAuthSchemes',
  'httpAuthSchemeProvider',
  'credentials',
] as const;

type Name = (typeof names)[number];

/** For each setting an operation that gives it, as `region`, and one that changes it, as `setRegion`. */
export type ExtensionConfiguration = { readonly [Setting in Name]: () => TelemetryConfig[Setting] } & {
  readonly [Setting in Name as `set${Capitalize<Setting>}`]: (value: TelemetryConfig[Setting]) => void;
};

export interface Extension {
  configure(configuration: ExtensionConfiguration): void;
}

export function resolveExtensions(config: TelemetryConfig, extensions: readonly Extension[]): TelemetryConfig {
  const accessors = names.flatMap((name) => [
    [name, () => config[name]],
    [`set${name.charAt(0).toUpperCase()}${name.slice(1)}`, (value: never) => Object.assign(config, { [name]: value })],
  ]);
  for (const extension of extensions) extension.configure(Object.fromEntries(accessors));
  return config;
}
