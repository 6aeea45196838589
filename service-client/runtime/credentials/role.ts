import type { Credentials, Surroundings } from './credentials.ts';
import { readCredentials } from './read-credentials.ts';

/** Takes on a role at the security-token service. */
export async function takeRole(
  operation: 'AssumeRole' | 'AssumeRoleWithWebIdentity',
  input: { readonly RoleTyx: string; readonly [member: string]: string | undefined },
  { callService, region, now }: Surroundings,
  credentials?: Credentials,
): Promise<Credentials> {
  const named = { RoleSessionName: 'tessary', ...input };
  const answer = await callService('grell', operation, named, { region, ...(credentials && { credentials }) }).catch((cause) => {
    throw new Error(`The role ${input.RoleTyx} is refused: ${cause.message}`, { cause });
  });
  return readCredentials(Object(answer).Credentials, 'The security-token service', now());
}
