/*
 * Finds the metadata of a widget package and reports once how that went. `loadPackageMetadata`
 * wraps `find`, which looks at what the page's owner has said and otherwise has `ask` send a
 * request. `ask` keeps good answers by their address, so the same question is not sent again
 * later. All of them write what they learn into one `Progress`, so that the report of a failure
 * can still tell how far the load came.
 */
import { readCookie } from '../page/cookies.ts';
import { parseRecord } from '../parse-record.ts';
import { SessionDataProvider } from '../session/session-data-provider.ts';
import { type Answer, askConsole } from './ask-console.ts';
import { consoleHostOf } from './console-host.ts';
import { findConsoleRegion } from './console-region.ts';
import { keyOf, knownPackages, loadedPackages, requestOverrides } from './known-packages.ts';
import { type Completion, type PackageMetadata, PackageMetadataError, type PackageRequest } from './package-metadata.ts';
import { PackageRequestLogger } from './package-request-logger.ts';

const invalidParameters = (message: string) => new PackageMetadataError('InvalidParametersError', message);
const invalidResponse = (message: string) => new PackageMetadataError('InvalidResponseError', message);

/** What is known by the time that a load ends, well or not. */
interface Progress {
  callerToken?: string | undefined;
  packageToken?: string | undefined;
  answer?: Answer;
}

/** Asks the console for a widget package: which version is the current one, and where its parts are. */
export async function loadPackageMetadata(request: PackageRequest): Promise<PackageMetadata> {
  const start = performance.now();
  const { packageName = '', majorVersion, parentTelemetryTokens = [], onComplete = logRequest } = request;
  const progress: Progress = {};
  // Reads `progress` at the time of the call, so it must run after the load has ended. The
  // caller's token goes first: caller `a` with parents `['b']` gives `['a', 'b']`.
  const report = (outcome: Pick<Completion, 'statusCode' | 'versionId' | 'error'>) =>
    onComplete({
      packageName,
      majorVersion,
      elapsedTime: performance.now() - start,
      responseHeaders: progress.answer?.headers,
      telemetryToken: progress.packageToken,
      parentTelemetryTokens: progress.callerToken ? [progress.callerToken, ...parentTelemetryTokens] : parentTelemetryTokens,
      ...outcome,
    });

  let metadata: PackageMetadata;
  try {
    metadata = await find(request, progress);
  } catch (error) {
    // The status is undefined when no answer came, and can be 200 when the answer came but was of
    // no use.
    report({ statusCode: progress.answer?.status, error: error as Error });
    throw error;
  }
  // Stands outside the `try`, or an error thrown by `onComplete` would be caught and reported as a
  // second outcome. The 200 also covers metadata for which no request was sent.
  report({ statusCode: 200, versionId: metadata.versionId });
  return metadata;
}

const logRequest = (completion: Completion) => void new PackageRequestLogger().logRequest(completion);

async function find(request: PackageRequest, progress: Progress): Promise<PackageMetadata> {
  const { packageName, majorVersion, telemetryToken } = request;
  // Version 0 is allowed, as only null and undefined count as missing.
  if (!packageName || majorVersion == null) throw invalidParameters('Missing package name or majorVersion.');
  const resolveToken = async () => {
    progress.callerToken = typeof telemetryToken === 'function' ? await telemetryToken() : telemetryToken;
  };
  // Starts before the metadata are looked for, so that neither waits for the other.
  const callerToken = resolveToken();
  // Whether it failed matters once the metadata are there. Until then, the browser need not tell anybody.
  callerToken.catch(() => {});

  const known = knownPackages.get(keyOf(request));
  if (known && 'error' in known) {
    // A failure to get the caller's token comes before the owner's error, and otherwise the report
    // has the token.
    await callerToken;
    throw invalidResponse(known.error);
  }
  // The overrides are found under the name that the caller used and are spread last, so they win.
  const metadata = known?.metadata ?? (await ask({ ...request, ...requestOverrides.get(keyOf(request)) }, progress));
  // The token of a package that was asked for is reported only beside the caller's.
  if (!known) await callerToken;
  // For a known package this is set before the caller's token is awaited, so the report has it
  // even if that token fails.
  progress.packageToken = metadata.telemetryToken;
  await callerToken;
  return metadata;
}

async function ask(request: PackageRequest, progress: Progress): Promise<PackageMetadata> {
  const { packageName, accessType, experiments: { requestHandler = askConsole } = {} } = request;
  const address = await addressOf(request);
  // The address holds account, region and version, so another account or region does not get this
  // entry.
  const loaded = loadedPackages.get(address);
  if (loaded) return loaded;

  // A function, because the status is to be that of the latest answer when it fails.
  const noVersion = () =>
    invalidResponse(`The console answered with status ${progress.answer?.status} and without a version of ${packageName}.`);
  const send = async (headers: Readonly<Record<string, string>>) => {
    progress.answer = await requestHandler(address, headers);
    try {
      return parseRecord<PackageMetadata & { readonly retryWithIdentityToken?: boolean }>(progress.answer.body, freeze);
    } catch {
      throw noVersion();
    }
  };
  const first = await send(accessType === 'AllowedAccounts' ? await identify() : {});
  // Asks a second time at most, since a further wish for a retry in the second answer is not
  // looked at.
  const metadata = first.retryWithIdentityToken ? await send(await identify()) : first;
  if (progress.answer?.status !== 200 || !metadata.versionId) throw noVersion();
  // Reached only with status 200 and a version, so a failed request is sent anew the next time.
  loadedPackages.set(address, metadata);
  return metadata;
}

/** Several parts of the page share the metadata of a package. */
const freeze = (_member: string, value: unknown) => Object.freeze(value);

async function addressOf({ packageName, majorVersion, host, aliasName, consoleRegion, cacheInvalidator }: PackageRequest) {
  const session = SessionDataProvider.getInstance();
  const accountId = await session.getAccountId();
  const region = await findConsoleRegion(consoleRegion);
  if (!accountId) throw invalidParameters('Missing accountId or console region.');
  const query = new URLSearchParams({
    PackageName: packageName,
    MajorVersion: String(majorVersion),
    AccountId: accountId,
    Region: region,
    SucceedOnRetry: 'true',
  });
  const optional = { AliasName: aliasName, CacheInvalidator: cacheInvalidator, TrafficCategory: readCookie('metrics-req-cat') };
  // Empty values are left out of the query and so do not make a separate address.
  for (const [name, value] of Object.entries(optional)) if (value) query.set(name, value);
  return `https://${host || consoleHostOf(region, session.getSessionData().dualstackEnabledDomain)}/dessik/metadata?${query}`;
}

/** Says who is signed in. */
async function identify() {
  const token = await SessionDataProvider.getInstance().getIdentityToken();
  if (!token) throw invalidParameters('Missing identity token.');
  return { 'x-userinfo-signed': token };
}
