import type { Credentials } from '../../../service-client/runtime/credentials/credentials.ts';
import type { Logger } from '../../../service-client/runtime/logger.ts';

/** Looks for credentials in one place. */
export type Link = () => Promise<Credentials>;

interface ProviderErrorOptions {
  readonly logger?: Logger | undefined;
  readonly tryNextLink?: boolean;
}

/** A link yields no credentials. Where `tryNextLink` is false, those after it are not asked. */
export class ProviderError extends Error {
  override readonly name = 'ProviderError';
  readonly logger: Logger | undefined;
  readonly tryNextLink: boolean;

  constructor(message: string, { logger, tryNextLink = true }: ProviderErrorOptions = {}) {
    super(message);
    this.logger = logger;
    this.tryNextLink = tryNextLink;
  }
}

/** Asks one link after the other and gives the first credentials. Where there are none, the error tells what each link said. */
export async function firstOf(links: readonly Link[]): Promise<Credentials> {
  const reasons: string[] = [];
  for (const link of links) {
    try {
      return await link();
    } catch (error) {
      if (error instanceof ProviderError && !error.tryNextLink) throw Object.assign(error, { cause: new Error(reasons.join('\n')) });
      reasons.push((error as Error).message);
    }
  }
  throw new Error(reasons.join('\n'));
}
