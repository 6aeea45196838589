/*
 * Takes the device's software through an update, with `InstallState` as the shared record of how
 * far it is. A download leads by way of "DOWNLOADING" to "READY", a staged package goes there
 * directly. Installing demands "READY", then passes through "INSTALLING" and "RESTARTING" to
 * "INSTALLED" and ends in `restart`. Downloading and staging are refused while an installation is
 * under way.
 */
import { z } from 'zod';
import { pass } from '../state/time.ts';
import type { State } from '../state.ts';
import { Refusal } from '../wire.ts';
import { checkMaterial, material, type Operations, operation, optionalFlag, page, paging } from './operation.ts';
import { restart } from './restart.ts';

const frequency = z.enum(['DAILY', 'WEEKLY', 'MONTHLY']).optional();

/** Software updates, by download or from a package. */
export const updateOperations: Operations = {
  CheckForUpdates: operation({}, (_, { state }) => ({
    InstalledVersion: state.software.InstalledVersion,
    LatestVersion: state.latestVersion,
  })),
  DescribeDeviceSoftware: operation({}, (_, { state }) => state.software),
  DownloadUpdates: operation({}, (_, { state }) => {
    const { software, latestVersion } = state;
    checkIsIdle(state);
    if (software.InstalledVersion === latestVersion) throw new Refusal('NoUpdateException', `${latestVersion} is the latest version.`);
    // The message of an earlier failure is cleared, or it would stand beside the new attempt.
    Object.assign(software, { InstallingVersion: latestVersion, ErrorMessage: undefined });
    pass(state, state.startTime, software, 'InstallState', ['DOWNLOADING', 'READY']);
  }),
  // The package was counted and digested while it came in, and nothing of it kept but the version in its first line.
  StageOfflineUpdates: operation({ LocalUpdates: z.object({ version: z.string().optional() }) }, ({ LocalUpdates }, { state }) => {
    checkIsIdle(state);
    const [major, minor] = state.software.InstalledVersion.split('.').map(Number);
    // A package that names no version counts as the next minor one: "4.2.1" gives 4 and 2, and so
    // "4.3.0".
    const { version = `${major}.${Number(minor) + 1}.0` } = LocalUpdates;
    Object.assign(state.software, { InstallState: 'READY', InstallingVersion: version, ErrorMessage: undefined });
  }),
  InstallUpdates: operation(z.object(material).partial().shape, ({ ManifestSecret, AuthenticationChallenge }, device) => {
    const { state } = device;
    const { software, startTime } = state;
    // The material may be left out altogether. Once either part is given, the pair goes to
    // `checkMaterial`, which compares both.
    if (ManifestSecret || AuthenticationChallenge) {
      checkMaterial({ ManifestSecret: ManifestSecret ?? '', AuthenticationChallenge: AuthenticationChallenge ?? {} }, device);
    }
    // This also refuses a second call during an installation, since the state is no longer "READY"
    // then.
    if (software.InstallState !== 'READY')
      throw new Refusal('NoUpdateException', 'There is no package on the device that is ready to install.');
    software.InstallState = 'INSTALLING';
    state.after(startTime, (installedAt) => {
      // The fault is looked up when the step ends, not when the call comes in, so one that is set
      // in the meantime still counts. After "FAILED", `checkIsIdle` lets a new download or package
      // through.
      if (state.hasFault('broken-update')) {
        Object.assign(software, { InstallState: 'FAILED', ErrorMessage: 'The package is damaged. Nothing was changed.' });
        return;
      }
      software.InstallState = 'RESTARTING';
      const finish = (at: number) => {
        // The version is read before the assignment below clears `InstallingVersion`.
        const InstalledVersion = software.InstallingVersion ?? software.InstalledVersion;
        Object.assign(software, { InstalledVersion, InstallState: 'INSTALLED', InstallingVersion: undefined });
        // The time away counts from `at`, the time handed to this step: with a restart time of
        // 8000, the device is away until `at` + 8000.
        restart(state, at);
      };
      state.after(startTime, finish, installedAt);
    });
  }),

  ConfigureAutoUpdateStrategy: operation(
    {
      AutoCheck: optionalFlag,
      AutoCheckFrequency: frequency,
      AutoDownload: optionalFlag,
      AutoDownloadFrequency: frequency,
      AutoInstall: optionalFlag,
      AutoInstallFrequency: frequency,
      AutoReboot: optionalFlag,
    },
    (strategy, { state }) => {
      // Members that the caller left out keep their values.
      Object.assign(state.autoUpdate, strategy);
    },
  ),
  DescribeAutoUpdateStrategies: operation(paging, (input, { state }) => page('AutoUpdateStrategies', [state.autoUpdate], input)),
};

function checkIsIdle({ software }: State) {
  // "DOWNLOADING" is not among these states, so another download or package may take the place of
  // one that is still coming in.
  if (!['INSTALLING', 'RESTARTING'].includes(software.InstallState)) return;
  throw new Refusal('UpdateInProgressException', `The device installs ${software.InstallingVersion} just now.`);
}
