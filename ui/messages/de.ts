import { addresses } from './de/addresses.ts';
import { alerts } from './de/alerts.ts';
import { clusters } from './de/clusters.ts';
import { common } from './de/common.ts';
import { compute } from './de/compute.ts';
import { connect } from './de/connect.ts';
import { devices } from './de/devices.ts';
import { logs } from './de/logs.ts';
import { network } from './de/network.ts';
import { orders } from './de/orders.ts';
import { overview } from './de/overview.ts';
import { problems } from './de/problems.ts';
import { remoteDevices } from './de/remote-devices.ts';
import { security } from './de/security.ts';
import { services } from './de/services.ts';
import { settings } from './de/settings.ts';
import { setupWizard } from './de/setup-wizard.ts';
import { states } from './de/states.ts';
import { unlockMaterial } from './de/unlock-material.ts';
import { updates } from './de/updates.ts';
import type { english } from './en.ts';

/** All texts of the page by their message id. */
export const german: { readonly [Id in keyof typeof english]: string } = {
  ...addresses,
  ...alerts,
  ...clusters,
  ...common,
  ...compute,
  ...connect,
  ...devices,
  ...orders,
  ...logs,
  ...network,
  ...overview,
  ...problems,
  ...remoteDevices,
  ...security,
  ...services,
  ...settings,
  ...setupWizard,
  ...states,
  ...unlockMaterial,
  ...updates,
};
