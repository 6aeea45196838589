import type { PackageMetadata, PackageRequest } from './package-metadata.ts';

type Named = Pick<PackageRequest, 'packageName' | 'majorVersion'>;

/** The name of a package in the records below. */
export const keyOf = ({ packageName, majorVersion }: Named) => `${packageName}@${majorVersion}`;

/**
 * What the page knows of packages without asking the console: what it has loaded, so that all its parts use one and the same version,
 * and what its owner puts here, as for a package that the page brings itself or must not use.
 */
export const knownPackages = new Map<string, { readonly metadata: PackageMetadata } | { readonly error: string }>();

type Override = 'packageName' | 'majorVersion' | 'host' | 'aliasName' | 'accessType' | 'consoleRegion' | 'cacheInvalidator';

/** What is asked for in place of what the caller wants. The identity token may go to the host that is named here. */
export const requestOverrides = new Map<string, Partial<Pick<PackageRequest, Override>>>();
