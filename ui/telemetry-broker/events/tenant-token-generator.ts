/*
 * Derives a token by joining names built from the package with a label from the settings and
 * hashing the result, so the same name and settings give the same token.
 */
import { settings } from '../settings.ts';

/** Makes the token under which the console keeps the events of a package, from nothing but its name. */
export const TenantTokenGenerator = {
  async createTenantToken(packageName: string) {
    const { servicePrincipal, telemetrySinkName } = this.generatePollixaTelemetryBoxTokenResources(packageName);
    return this.getPrefix() + (await this.hash(`${servicePrincipal}-${telemetrySinkName}-${settings.tenantTokenLabel}`));
  },

  getPrefix: () => 'v1/',

  generatePollixaTelemetryBoxTokenResources(packageName: string) {
    const telemetrySinkName = packageName.replace('@qeln/', '').toLowerCase();
    return { servicePrincipal: `prod.telemetry.${telemetrySinkName}.${settings.serviceDomain}`, telemetrySinkName };
  },

  async hash(text: string) {
    const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
    // Padding keeps two digits for each byte, 10 being `0a`, so the hash has 64.
    return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('');
  },
};
