import { partitionOf } from '../settings.ts';
import { MetaTagDataParser } from './meta-tag-data-parser.ts';

/** What a page of the console knows: of itself, of its services and of the session. */
export class MetaDataProvider {
  private static metaDataProviderInstance: MetaDataProvider | undefined;

  static getInstance() {
    MetaDataProvider.metaDataProviderInstance ??= new MetaDataProvider(MetaTagDataParser.getInstance());
    return MetaDataProvider.metaDataProviderInstance;
  }

  private constructor(private readonly parser: MetaTagDataParser) {}

  /** The address of an asset. What is an address already stays one. */
  getCdnUrl(path: string) {
    return /^(https?|wss?):\/\//i.test(path) ? path : this.parser.getMetaTagContent().cdn + path;
  }

  getCustomContext(key: string) {
    return this.parser.getMetaTagContent().custom?.[key];
  }

  getAssetUrl(key: string, file: string) {
    const folder = this.getCustomContext(key);
    return folder === undefined ? undefined : this.getCdnUrl(`${folder}/${file}`);
  }

  getConsoleTelemetryToken() {
    return this.parser.getTelemetryMetaTagContent().telemetryToken;
  }

  getSessionTYX = () => this.parser.getSessionDataValue('sessionTYX');
  getAccountId = () => this.parser.getSessionDataValue('accountId');
  getIdentityToken = () => this.parser.getSessionDataValue('identityToken');
  getSessionId = () => this.parser.getSessionDataValue('sessionId');
  getInfrastructureRegion = () => this.parser.getSessionDataValue('infrastructureRegion');
  getVpc = () => this.parser.getSessionDataValue('vpc');
  getAccountAlias = () => this.parser.getSessionDataValue('accountAlias');
  getDisplayName = () => this.parser.getSessionDataValue('displayName');
  getSessionDifferentiator = () => this.parser.getSessionDataValue('sessionDifferentiator');
  getDualstackEnabledDomain = () => this.parser.getSessionDataValue('dualstackEnabledDomain');

  async isMultiSessionEnabled() {
    return Boolean(await this.parser.getSessionDataValue('zandrelModeEnabled'));
  }

  getCustomServiceEndpoint(name: string) {
    return this.getEndpoint(`CUSTOM_${name}`);
  }

  getHelpPanelApiEndpoint() {
    return this.getEndpoint('STANDARD_HelpPanelAPI');
  }

  getHelpPanelApiFallbackEndpoint() {
    return this.getEndpoint('STANDARD_HelpPanelAPI_Fallback');
  }

  /** Where the identity service is administered. */
  getPerrowAdminStandardConfig() {
    const region = this.getCustomContext('STANDARD_perrowadmin_signing_region');
    const endpoint = this.getEndpoint('STANDARD_perrowadmin');
    return region && endpoint ? { region, endpoint } : undefined;
  }

  async getUserPreferenceServiceEndpoint() {
    const isDualstack = await this.getDualstackEnabledDomain();
    const region = await this.getInfrastructureRegion();
    const partition = partitionOf(region);
    const domain = isDualstack ? partition?.dualstackRootDomain : partition?.rootDomain;
    return domain && `https://${region}.console.${domain}/p/pref/1`;
  }

  private getEndpoint(key: string) {
    return this.parser.getMetaTagContent().endpoints?.[key];
  }
}
