import { createKeptStore } from '../../store.ts';

/** What Tessary remembers of an update that it began. Devices tell too little of it, and nothing while they are locked. */
export interface Begun {
  /** The package comes from this computer. */
  readonly isUpload: boolean;
  /** When the step began that runs. */
  readonly at: number;
  /** As long as the package is being sent: the version that the device had before, and that of an earlier package. */
  readonly sending?: { readonly from: string | undefined; readonly ready: string | undefined };
  /** The versions, once it is being installed. */
  readonly install?: { readonly from: string | undefined; readonly to: string | undefined };
}

const all = createKeptStore<{ readonly [device: string]: Begun | undefined }>('updates', {});

export const useBegun = all.use;

/** Without `begun` the update has ended. */
export const remember = (device: string, begun?: Begun) => all.change({ [device]: begun });
