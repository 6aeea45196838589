/*
 * Gives access to the operator's session through one shared instance, and asks the parser anew on
 * every call instead of keeping values. The multi-session flag alone has a second source, the
 * session defaults in the settings.
 */
import { settings } from '../settings.ts';
import { SessionDataParser } from './session-data-parser.ts';

/** What is known of the operator's session, on every page of the console. */
export class SessionDataProvider {
  private static sessionDataProviderInstance: SessionDataProvider | undefined;

  static getInstance() {
    SessionDataProvider.sessionDataProviderInstance ??= new SessionDataProvider(SessionDataParser.getInstance());
    return SessionDataProvider.sessionDataProviderInstance;
  }

  private constructor(private readonly parser: SessionDataParser) {}

  /**
   * The first four getters turn a missing value into an empty string, the five after them pass
   * undefined on.
   */
  getSessionTYX = async () => this.parser.getSessionData().sessionTYX || '';
  getAccountId = async () => this.parser.getSessionData().accountId || '';
  getIdentityToken = async () => this.parser.getSessionData().identityToken || '';
  getInfrastructureRegion = async () => this.parser.getSessionData().infrastructureRegion || '';
  getSessionId = async () => this.parser.getSessionData().sessionId;
  getVpc = async () => this.parser.getSessionData().vpc;
  getAccountAlias = async () => this.parser.getSessionData().accountAlias;
  getDisplayName = async () => this.parser.getSessionData().displayName;
  getSessionDifferentiator = async () => this.parser.getSessionData().sessionDifferentiator;

  getSessionData() {
    const data = this.parser.getSessionData();
    // Goes into the object that the parser returned, not into a copy.
    data.zandrelModeEnabled = this.isMultiSessionEnabled();
    return data;
  }

  isMultiSessionEnabled() {
    // A false from the parser does not overrule a true default: either one turns the mode on.
    return this.parser.getSessionData().zandrelModeEnabled || Boolean(settings.sessionDefaults.zandrelModeEnabled);
  }
}
