import type { PackageMetadata, PackageRequest } from './package-metadata.ts';

type Named = Pick<PackageRequest, 'packageName' | 'majorVersion'>;

/** The name of a package in the records below. */
export const keyOf = ({ packageName, majorVersion }: Named) => `${packageName}@${majorVersion}`;

/** What the page's owner says of packages, so that nobody asks the console: the page brings them itself, or must not use them. */
export const knownPackages = new Map<string, { readonly metadata: PackageMetadata } | { readonly error: string }>();

/** What the console has said, by the address that was asked. */
export const loadedPackages = new Map<string, PackageMetadata>();

type Override = 'packageName' | 'majorVersion' | 'host' | 'aliasName' | 'accessType' | 'consoleRegion' | 'cacheInvalidator';

/** What is asked for in place of what the caller wants. The identity token may go to the host that is named here. */
export const requestOverrides = new Map<string, Partial<Pick<PackageRequest, Override>>>();
