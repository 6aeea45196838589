/** What the console knows of the operator's session. */
export interface SessionData {
  /** The resource name of the session. */
  sessionTYX?: string;
  accountId?: string;
  /** Proves to the console's services who is signed in. */
  identityToken?: string;
  sessionId?: string;
  infrastructureRegion?: string;
  vpc?: string;
  accountAlias?: string;
  displayName?: string;
  /** Tells the sessions of one browser apart. */
  sessionDifferentiator?: string;
  /** Whether the operator can be signed in to several accounts at once. */
  zandrelModeEnabled?: boolean;
  /** Whether the page comes from the console's domain for both versions of the internet protocol. */
  dualstackEnabledDomain?: boolean;
  websiteDomainDualstack?: string;
}

/** Members that only some sessions need, by the member that says so. */
const neededWith: Readonly<Partial<Record<keyof SessionData, keyof SessionData>>> = {
  sessionDifferentiator: 'zandrelModeEnabled',
  websiteDomainDualstack: 'dualstackEnabledDomain',
};

export function validateSessionDataFields(data: SessionData | null | undefined, members: readonly (keyof SessionData)[]): true {
  if (!data) throw new Error('SessionData object is null or undefined');
  const isNeeded = (member: keyof SessionData) => {
    const condition = neededWith[member];
    return !condition || data[condition] === true;
  };
  const missing = members.filter((member) => isNeeded(member) && data[member] == null);
  if (missing.length > 0) throw new Error(JSON.stringify({ missingFieldsInSessionData: missing }));
  return true;
}
