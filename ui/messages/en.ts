import { addresses } from './en/addresses.ts';
import { alerts } from './en/alerts.ts';
import { clusters } from './en/clusters.ts';
import { common } from './en/common.ts';
import { compute } from './en/compute.ts';
import { connect } from './en/connect.ts';
import { devices } from './en/devices.ts';
import { logs } from './en/logs.ts';
import { network } from './en/network.ts';
import { orders } from './en/orders.ts';
import { overview } from './en/overview.ts';
import { problems } from './en/problems.ts';
import { remoteDevices } from './en/remote-devices.ts';
import { security } from './en/security.ts';
import { services } from './en/services.ts';
import { settings } from './en/settings.ts';
import { setupWizard } from './en/setup-wizard.ts';
import { states } from './en/states.ts';
import { unlockMaterial } from './en/unlock-material.ts';
import { updates } from './en/updates.ts';

/** All texts of the page by their message id. */
export const english = {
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
