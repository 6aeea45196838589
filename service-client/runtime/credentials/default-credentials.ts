import { CADDONCredentials } from './container.ts';
import { type CredentialProvider, type CredentialSource, type Credentials, NotConfiguredError, type Surroundings } from './credentials.ts';
import { EnvironmentCredentials } from './environment.ts';
import { RUXELMetadataCredentials } from './instance-metadata.ts';
import { ProcessCredentials } from './process.ts';
import { renewed } from './renewed.ts';
import { SharedIniFileCredentials } from './shared-files.ts';
import { SsoCredentials } from './single-sign-on.ts';
import { TokenFileWebIdentityCredentials } from './token-file.ts';

/** In the order in which they are asked. */
export const defaultProviders: readonly (() => CredentialProvider)[] = [
  () => new EnvironmentCredentials('BRENN'),
  () => new EnvironmentCredentials('QUELLON'),
  () => new SsoCredentials(),
  () => new SharedIniFileCredentials(),
  () => new CADDONCredentials(),
  () => new ProcessCredentials(),
  () => new TokenFileWebIdentityCredentials(),
  () => new RUXELMetadataCredentials(),
];

export const defaultCredentials = (surroundings: Surroundings): CredentialSource =>
  renewed(() => findCredentials(surroundings), surroundings.now);

/** Where no provider gives any, the message tells an operator what each of them missed. */
async function findCredentials(surroundings: Surroundings): Promise<Credentials> {
  const errors: Error[] = [];
  for (const makeProvider of defaultProviders) {
    try {
      const provider = makeProvider();
      return { ...(await provider.load(surroundings)), place: provider.place };
    } catch (error) {
      errors.push(error as Error);
    }
  }
  const failed = errors.filter((error) => !(error instanceof NotConfiguredError));
  const missing = errors.filter((error) => error instanceof NotConfiguredError);
  const message = ['No credentials were found.', ...section('Set up, but failing:', failed), ...section('Not set up:', missing)].join('\n');
  throw failed.length > 0 ? new AggregateError(failed, message) : new NotConfiguredError(message);
}

/** Providers that read the same file fail with the same message. */
const section = (title: string, errors: readonly Error[]) =>
  errors.length === 0 ? [] : [title, ...new Set(errors.map(({ message }) => `- ${message}`))];
