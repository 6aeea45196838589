import type { PageBridge } from '../bridge/contract.ts';

declare global {
  /** The shell puts it there before the page's own scripts run. */
  var bridge: PageBridge;
}
