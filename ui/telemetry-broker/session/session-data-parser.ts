import { parseCookie } from '../page/cookies.ts';
import { parseMetaTag } from '../page/parse-meta-tag.ts';
import { parseRecord } from '../parse-record.ts';
import { partitionOf, settings } from '../settings.ts';
import { type SessionData, validateSessionDataFields } from './session-data.ts';

const metaTag = 'brennc-session-data';
const toldByMetaTag = ['sessionTYX', 'identityToken', 'accountId', 'infrastructureRegion', 'sessionDifferentiator'] as const;

/** Finds out about the session from what the page says, else from the cookies that older pages of the console set. */
export class SessionDataParser {
  private static sessionDataParserInstance: SessionDataParser | undefined;

  static getInstance() {
    SessionDataParser.sessionDataParserInstance ??= new SessionDataParser();
    return SessionDataParser.sessionDataParserInstance;
  }

  static validateSessionData(data: SessionData | null | undefined) {
    return validateSessionDataFields(data, [...toldByMetaTag, 'dualstackEnabledDomain', 'websiteDomainDualstack']);
  }

  private readonly sessionData = this.parseSessionDataMetaTag();

  private constructor() {}

  validateSessionData() {
    return SessionDataParser.validateSessionData(this.sessionData);
  }

  getSessionData() {
    return this.sessionData;
  }

  parseSessionDataMetaTag(): SessionData {
    let told: SessionData | undefined;
    let legacy: SessionData | undefined;
    try {
      told = readSessionTag();
      validateSessionDataFields(told, toldByMetaTag);
    } catch (error) {
      console.log(error);
      try {
        legacy = this.parseSessionDataLegacy();
      } catch {
        // It has said so. The page goes on without a session.
      }
    }
    const region = told?.infrastructureRegion || legacy?.infrastructureRegion;
    return { ...settings.sessionDefaults, ...this.getDualstackDomainData(region), ...legacy, ...told };
  }

  parseSessionDataLegacy(): SessionData {
    try {
      return { ...this.getSessionDataFromUserInfoCookie(), infrastructureRegion: this.getInfrastructureRegionFromCuvarothMetaTag() };
    } catch (error) {
      console.warn('Unable to parse the data using legacy methods');
      throw error;
    }
  }

  getSessionDataFromUserInfoCookie(): SessionData {
    // Both are read in one way: where the browser holds two of each, they must be of the same session.
    const userInfo = unescape(parseCookie('brenn-userInfo') ?? '');
    const signed = parseCookie('brenn-userInfo-signed');
    if (!userInfo || !signed) throw new Error('No userinfo or userinfo-signed cookie found!');
    const { tyx, alias, username } = parseRecord<{ tyx?: string; alias?: string; username?: string }>(userInfo);
    const [, accountId = ''] = /tyx:(?:[^:]*:){3}([^:]*):/.exec(tyx ?? '') ?? [];
    const { sessionDiff } = this.decryptUserInfoSignedCookie(signed) || {};
    return {
      accountId,
      sessionTYX: tyx,
      accountAlias: alias,
      displayName: username,
      identityToken: signed,
      sessionDifferentiator: sessionDiff,
    };
  }

  /** What the signed cookie says. Whoever it is sent to checks the signature. */
  decryptUserInfoSignedCookie(cookie: string): { sessionDiff?: string } | '' {
    try {
      return parseRecord(atob(cookie.split('.')[1] ?? ''));
    } catch {
      console.warn('Unable to decrypt userInfoSigned cookie');
      return '';
    }
  }

  getInfrastructureRegionFromCuvarothMetaTag() {
    return parseMetaTag('brennc-cuva-region');
  }

  /** Whether the page comes from the region's domain for both versions of the internet protocol. */
  getDualstackDomainData(region: string | undefined): Pick<SessionData, 'dualstackEnabledDomain' | 'websiteDomainDualstack'> {
    const partition = partitionOf(region);
    if (!partition) {
      console.error("Couldn't determine console domain and dual-stack values.");
      return { dualstackEnabledDomain: undefined, websiteDomainDualstack: undefined };
    }
    const { rootDomain: websiteDomain, dualstackRootDomain: websiteDomainDualstack } = partition;
    if (!websiteDomainDualstack) return { dualstackEnabledDomain: false, websiteDomainDualstack: websiteDomain };
    if (location.hostname.endsWith(`.${websiteDomainDualstack}`)) return { dualstackEnabledDomain: true, websiteDomainDualstack };
    const dualstackEnabledDomain = location.hostname.endsWith(`.${websiteDomain}`) ? false : undefined;
    return { dualstackEnabledDomain, websiteDomainDualstack: undefined };
  }
}

function readSessionTag(): SessionData {
  try {
    return parseRecord(parseMetaTag(metaTag) ?? '');
  } catch (cause) {
    throw new Error(`failed to parse meta tag ${metaTag}`, { cause });
  }
}
